/*
 * Describes lessons in landing, jumping, opening a sector and reaching a war base. Each pairs a
 * condition on the player's surroundings with the event that completes it and a Next that is
 * worked out afresh on each call. The two jump lessons share QuestStar, which tries the goals of
 * unfinished quests in turn and takes the first that yields a star; only if none does do they fall
 * back on the stars around the player.
 */
namespace Vexils.World.Tutorial.Tasks;

internal sealed class FlyingTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("PlanetLanding")
        {
            // Next keeps to the town that the player has already ordered a flight to, and only
            // otherwise picks the nearest. The cast to Planet holds because IsTown is true for
            // nothing else.
            Event = "ContextTask2400_FlightToPlanet",
            Fits = () => !IsTown(Port) && NearestTown() is not null,
            Done = On<PlayerLandedEvent>(landed => IsTown(landed.Port)),

            // On a long flight another one may come nearer.
            Next = () => WayTo(IsTown(Player.GetOrderObject()) ? (Planet)Player.GetOrderObject()! : NearestTown()),
        },
        new("Jump")
        {
            Event = "ContextTask2600_JumpToAnotherSystem",
            Fits = () => IsInSpace && Here.NearestStar(IsInReach) is not null,
            Done = On<PlayerJumpEvent>(_ => true),
            Next = () => WayTo(Goal ?? QuestStar(IsInReach, orNearby: true) ?? Here.NearestStar(IsInReach)),
        },
        new("PremiumJump")
        {
            Event = "ContextTask2700_InstantJump", After = [("Jump", 30)],
            Fits = () => IsInSpace && Here.NearestStar(IsOutOfReach) is not null
                && (Affords(IAPManager.InstantJump)
                    || ServiceLocator.Get<IBoosterService>().HasCharges(BoosterType.Nanowarp)),
            Done = On<PlayerJumpEvent>(jump => jump.Instant),
            Next = () => (QuestStar(IsOutOfReach, orNearby: false)
                ?? Here.starDist.Select(entry => entry.star).LastOrDefault(IsOutOfReach)) is { } star
                    ? new(SpotName.JumpAtOnce, star) : null,
        },
        new("OpenSector")
        {
            Event = "ContextTask4500_SectorOpen", After = [("Jump", 0)],
            Fits = () => IsInSpace && SectorForSale() is not null && FreeSky.Count().AllowsCharting,
            Done = On<UnlockMapSectorEvent>(_ => true),
            Next = () => new(SpotName.Chart, SectorForSale()),
        },
        new("FlightToWarBase")
        {
            Event = "ContextTask4800_FlightToWarBase", IsUrgent = true,
            Fits = () => IsInSpace && IsSentToWarBase && WarBase() is not null,

            // A far one takes a landing for fuel.
            GoesOn = () => IsSentToWarBase && WarBase() is not null,
            Done = On<PlayerLandedEvent>(landed => landed.Port is SpaceBase { shipType: TShipType.WarBase }),
            IsLongDone = () => JammerLesson > JammerQuestStartStates.GoToWB,
            Next = () => WayTo(WarBase()),
        },
    ];

    /// <summary>
    /// The order of the states matters, not just their names: IsLongDone compares with &gt;, so a
    /// state placed after GoToWB counts the flight to the war base as done.
    /// </summary>
    private static JammerQuestStartStates JammerLesson =>
        ServiceLocator.Get<IAccountService>().GetAccountInfo().JammerQuestState;

    /// <summary>
    /// True in this one state only. Once the lesson moves on, Fits and GoesOn turn false while
    /// IsLongDone turns true.
    /// </summary>
    private static bool IsSentToWarBase => JammerLesson == JammerQuestStartStates.GoToWB;

    /// <summary>
    /// Takes any object, so that a port and the target of an order can both be tested. Null and
    /// stations give false, so PlanetLanding also fits a player who is in no port.
    /// </summary>
    private static bool IsTown(object? place) => place is Planet { inNormalOwner: true };

    /// <summary>Not the one where the player is, and one that was just left only if there is no other.</summary>
    private static Planet? NearestTown() => Here.planetList
        .Where(planet => IsTown(planet) && planet != Port && IsOpenTo(planet))
        .MinBy(planet => (planet == Player.prevPort, Away(planet.Position)));

    /// <summary>
    /// The counterpart of IsOutOfReach: CanJumpTo has opposite answers in the two, so no star suits
    /// both jump lessons at once. Stars that are deadly to the player are left out of both.
    /// </summary>
    private static bool IsInReach(Star star) =>
        star.AllowedForJump(Player) && Player.CanJumpTo(star, verbose: false) && !Player.IsDeadly(star);

    /// <summary>
    /// PremiumJump takes the last such star in starDist, the list from which WarBase takes the
    /// first as the nearest. Without a suitable quest goal, the instant jump is thus shown on the
    /// farthest star.
    /// </summary>
    private static bool IsOutOfReach(Star star) =>
        star.VisibleOnMap && star.AllowedForJump(Player) && !Player.CanJumpTo(star, verbose: false)
        && !Player.IsDeadly(star);

    /// <summary>The star of the first quest to which such a jump leads, or at least leads nearer.</summary>
    private static Star? QuestStar(Func<Star, bool> suits, bool orNearby) =>
        ServiceLocator.Get<IQuestService>().GetActorQuests(Player)
            .Where(quest => !quest.complete)
            .Select(quest => quest.Whereabouts).OfType<Star>()
            .Select(goal => orNearby ? goal.NearestStar(suits) : suits(goal) ? goal : null)
            .FirstOrDefault(star => star is not null);

    /// <summary>
    /// Looks at one candidate only: if NextChart offers a constellation that the player can't
    /// afford, the result is null and no cheaper one is sought.
    /// </summary>
    private static Constellation? SectorForSale() =>
        NextChart.Find() is { } next && Affords(IAPManager.GetMapSectorItemId(next.storeId)) ? next : null;

    /// <summary>Of the nearest charted star that has one.</summary>
    private static SpaceBase? WarBase() => Here.starDist.Where(entry => entry.star.VisibleOnMap)
        .SelectMany(entry => entry.star.spaceBases).FirstOrDefault(station => station.shipType == TShipType.WarBase);
}
