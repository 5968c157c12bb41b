namespace Vexils.World.Tutorial.Tasks;

internal sealed class FightingTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("DeastroyAsteroid")
        {
            Event = "ContextTask1800_AsteroidDestroed",
            Fits = () => IsInSpace && !IsCourier && FindAsteroid() is not null,

            // It flies on while the ship comes round.
            GoesOn = () => IsInSpace && Here.allAsteroids.Exists(Orders.IsPlayerTarget),
            Done = On<SpaceObjectDestroyedEvent>(loss => loss.Object is Asteroid && loss.Destroyer == Player),
            Next = () => Here.allAsteroids.Exists(Orders.IsPlayerTarget) ? new(SpotName.NextDay)
                : new(SpotName.Attack, FindAsteroid()),
        },
        new("KillDominator")
        {
            Event = "ContextTask3900_DominatorDestroy",
            Fits = () => IsInSpace && FindKling() is not null,
            Done = On<SpaceObjectDestroyedEvent>(loss => loss.Object is Rurer kling
                && (loss.Destroyer == Player || kling.PlayerWithShare() == Player)),
            Next = () => WayToKill(FindKling()),
        },
        new("KillAllPirates")
        {
            Event = "ContextTask4600_ClearPirates", After = [("OpenSector", 300)], IsBarred = () => !IsAgainstClan,
            Fits = () => IsInSpace && MayFreeFromPirates,

            // Also in a port, for fuel on the way.
            GoesOn = () => IsAgainstClan && (Here.propStarOwners == StarOwners.Pirates || MayFreeFromPirates),
            Done = On<StarChangeOwnerEvent>(change => IsFreed(change, StarOwners.Pirates)),
            Next = () => WayToFree(StarOwners.Pirates, IsPirateStar),
        },
        new("KillAllDominators")
        {
            Event = "ContextTask4700_ClearDominators",
            After = [("OpenSector", 0), ("KillDominator", 0), ("KillAllPirates", 0)],
            Fits = () => IsInSpace && MayFreeFromKlings,
            GoesOn = () => Here.propStarOwners == StarOwners.Klings || MayFreeFromKlings,
            Done = On<StarChangeOwnerEvent>(change => IsFreed(change, StarOwners.Klings)),
            Next = () => WayToFree(StarOwners.Klings, IsKlingStar),
        },
        new("UseProgram")
        {
            Event = "ContextTask4400_ProgrammsUse", After = [("BuyProgram", 0)],
            Fits = () => IsInSpace && ProgramsConfig.Instance.BattlePrograms.Any(Player.HaveProgram)
                && FarthestListener() is not null,
            Done = On<PlayerProgramRunEvent>(_ => true),
            Next = () => new(SpotName.RunProgram, FarthestListener()),
        },
    ];

    /// <summary>A parcel is under way, and nobody shoots at stones with it aboard.</summary>
    private static bool IsCourier => ServiceLocator.Get<IQuestService>().GetActorQuests(Player)
        .Any(quest => quest.type == QuestType.SendLetter && quest.GetStatus() == QuestStatus.InProgress);

    private static bool IsAgainstClan => Player.owner != OwnerType.PirateClan;

    private static bool MayFreeFromPirates =>
        IsAgainstClan && Here.NearestStar(IsPirateStar) is not null && Ship.CanAttackInTheory();

    /// <summary>Nobody has to do it alone: the coalition sends a squad there.</summary>
    private static bool MayFreeFromKlings => Here.NearestStar(star => IsKlingStar(star)
        && ServiceLocator.Get<ILiberatorService>().InGroupOrder(star)) is not null;

    private static Asteroid? FindAsteroid() => Here.allAsteroids.Find(asteroid => asteroid.isAlive
        && Away(asteroid.Position) <= GameUtils.Sqr(Player.maxWeaponRange) && Sight.IsVisible(asteroid));

    /// <summary>
    /// The one that the player is after, or else the nearest. Only one that falls before all klings here together could
    /// shoot the player down.
    /// </summary>
    private static Character? FindKling()
    {
        var klings = Here.allSpaceActorsReadOnly.Where(actor => actor.isAlive && actor.IsDominator()).ToList();
        int daysLeft = Player.DaysUnderFireOf(klings);
        return klings.Where(kling => !kling.IsRurerBoss() && Player.DaysToShootDown(kling) < daysLeft)
            .MinBy(kling => IsSought(kling) ? -1 : Away(kling.Position));
    }

    /// <summary>No squad comes along there, so the ship has to last.</summary>
    private static bool IsPirateStar(Star star) => IsHeld(star, StarOwners.Pirates) && !Player.IsDeadly(star);

    private static bool IsKlingStar(Star star) => IsHeld(star, StarOwners.Klings);

    private static bool IsHeld(Star star, StarOwners owners) =>
        star.VisibleOnMap && star.propStarOwners == owners && Holders(star, owners).Any();

    private static IEnumerable<Character> Holders(Star star, StarOwners owners) => star.allActorsList.Where(actor =>
        actor.isAlive && !actor.IsLanded()
        && (owners == StarOwners.Pirates ? actor.IsPirate() : actor.IsDominator()));

    private static bool IsFreed(StarChangeOwnerEvent change, StarOwners from) =>
        change.star == Here && change.oldOwners == from && change.newOwners != from;

    /// <summary>
    /// To the nearest star that has to be freed, and there to the weakest of those who hold it. Once they are gone, the
    /// next day brings other owners.
    /// </summary>
    private static Spot? WayToFree(StarOwners owners, Func<Star, bool> isHeld) =>
        Here.propStarOwners != owners ? WayTo(Goal is { } goal && isHeld(goal) ? goal : Here.NearestStar(isHeld))
        : WayToKill(Holders(Here, owners).MinBy(actor => IsSought(actor) ? -1 : actor.HullHitPoints()))
            ?? new(SpotName.NextDay);

    private static Spot? WayToKill(Character? enemy) =>
        enemy is null ? null
        : Orders.IsPlayerTarget(enemy) ? new(SpotName.NextDay)
        : Player.IsEnoughRadar(enemy) ? new(SpotName.AutoAttack, enemy)
        : IsSought(enemy) ? new(SpotName.NextDay)
        : new(SpotName.Approach, enemy);

    /// <summary>The farthest kling that still hears a program, so that there is time for another one.</summary>
    private static Rurer? FarthestListener() => Here.allSpaceActorsReadOnly.OfType<Rurer>()
        .Where(kling => kling is { isAlive: true, HasActiveProgramm: false } && !kling.IsRurerBoss()
            && Player.IsEnoughRadar(kling)
            && !RurerConfig.Instance.KlingsWithImmunityToProgramms.Contains(kling.rurerType))
        .MaxBy(kling => Away(kling.Position));
}
