using Vexils.Bench.Measuring;
using Vexils.World.Ai.Strategy.Liberators;

namespace Vexils.Bench.Story;

/// <summary>Finds out under fire how the clan keeps a peace, and the flags one with somebody of the clan.</summary>
internal sealed class StandingCaptain : StoryCaptain
{
    private const int QuietDays = 150, DaysOfTruce = 10, DaysAfterVictory = 15, Ransom = 1_000_000, HardestHit = 1000;

    private readonly int seed;

    private StandingCaptain(HeadlessWorld world, int seed) : base(world)
    {
        this.seed = seed;
        Player.isGod = true;
        Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
        for (int day = 0; day < QuietDays; day++)
            PlayDay();
        Player.isGod = false;
    }

    public static void Measure(int seed)
    {
        MeasureIn(seed, "clan.peace.damage", captain => captain.BuyPeace());
        MeasureIn(seed, "clan.beside.damage", captain => captain.FightBesideWarriors());
    }

    /// <summary>Where the clan is strongest, with a partner; and every third day another fighter arrives.</summary>
    /// <returns>What the clan has shot off them, in all the days that a truce lasts.</returns>
    private int? BuyPeace()
    {
        var ground = Galaxy.starList.Where(star => star.status.owners == StarOwners.Pirates)
            .MaxBy(star => star.allActorsList.Count(IsFighter));
        if (ground is null)
            return null;

        GoTo(ground);
        var partner = Galaxy.allVexils.First(captain => !IsOfClan(captain)
            && captain is { isPlayer: false, isAlive: true, masterPartner: null });
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(Player, partner, HeadlessWorld.DaysInYear);
        Bring(partner);
        PlayDay();

        string reply = "";
        Player.propMoney = 2 * Ransom;
        if (!ground.allSpaceActorsList.Exists(ship => ship.shipType == TShipType.Pirate && IsOfClan(ship)
            && Negotiation.TalkTruce(ship, Player, ref reply, Ransom)))
        {
            Console.WriteLine($"seed {seed}: nobody in {ground.name} takes money for peace");
            return null;
        }

        return Suffer(IsOfClan, DaysOfTruce, day =>
        {
            if (day % 3 == 1 && Galaxy.allActors.FirstOrDefault(ship => ship.CurrentStar != ground && IsFighter(ship))
                is { } latecomer)
            {
                Bring(latecomer);
            }

            if (ground.allSpaceActorsList.Find(IsOfClan) is { } neighbour)
                Orders.SetOrderFollow(neighbour, FollowType.Min);
        });
    }

    /// <summary>In a star of the klings, with a hired squad, and for some days after it has fallen.</summary>
    /// <returns>What the flags have shot off him.</returns>
    private int? FightBesideWarriors()
    {
        Outfit();
        Player.isGod = false;
        Player.SetOwner(OwnerType.PirateClan);
        foreach (var warrior in Galaxy.allActors.Where(ship => ship.shipType == TShipType.Warrior))
            warrior.relations.SetRelationToVexil(Player, Relation.AverageNormal);
        if (HireSquad() is not { enemyStar: { } front } squad)
            return null;

        // They do most of the work, and hit nobody else: who wounds the warriors has a quarrel with them.
        foreach (var gun in Player.ship.GetEquipedWeapons().ToList())
        {
            Player.RemoveFromStorage(gun, destroy: true);
            var blaster = Player.ship.AddWeapon(ItemType.Blaster, 40, 8, OwnerType.People);
            blaster.minDamage = blaster.maxDamage = HardestHit;
        }

        List<Character> company = [.. squad.actors];
        for (int day = 0; day < LongestTrip && !front.allActorsList.Exists(company.Contains); day++)
            PlayDay();
        GoTo(front);
        int victory = int.MaxValue;
        return Suffer(IsOfFlags, LongestTrip, _ =>
        {
            var kling = front.allSpaceActorsList.Where(ship => ship.IsRurer())
                .MinBy(ship => GameUtils.Dist(ship.Position, Player.Position));
            if (kling is null)
                victory = Math.Min(victory, Galaxy.turn);
            else if (!Player.autoAttackStarted)
                Orders.SetOrderAttackAuto(kling);
        }, () => Galaxy.turn - DaysAfterVictory > victory);
    }

    private static void MeasureIn(int seed, string figure, Func<StandingCaptain, int?> trial)
    {
        using var world = new HeadlessWorld();
        world.NewGame(seed);
        if (trial(new StandingCaptain(world, seed)) is { } damage)
            Figure.Print(seed, 0, figure, damage);
    }

    private int Suffer(Func<Character, bool> side, int days, Action<int> plan, Func<bool>? isOver = null)
    {
        var wounds = new Wounds();
        var usual = Front.Movie;
        Front.Movie = wounds;
        for (int day = 0; day < days && isOver?.Invoke() != true; day++)
        {
            Leave();
            plan(day);
            PlayDay();
        }

        Front.Movie = usual;
        return wounds.TakenFrom(side);
    }

    private static LiberatorGroupAI? HireSquad()
    {
        var service = ServiceLocator.Get<ILiberatorService>();
        foreach (var near in Player.CurrentStar.starDist.Where(near => near.star.status.owners == StarOwners.Klings))
        {
            if (service.HireSquad(near.star) is not { } squad)
                continue;
            if (squad.enemyStar!.status.owners == StarOwners.Klings)
            {
                // Whoever comes too late to shoot at anything is thanked for the order.
                FreedomFight.Remember(squad.enemyStar);
                return squad;
            }

            squad.Disband();
        }

        return null;
    }

    private static void Bring(Character ship) => ship.JumpToStar(0, Player.CurrentStar, ship.Position,
        Player.Position + Vector2.One, wasVisible: false, chargeFuel: false);

    private static bool IsOfClan(Character ship) => ship.owner == OwnerType.PirateClan;

    private static bool IsFighter(Character ship) => IsOfClan(ship)
        && ship is { shipType: TShipType.Pirate, inSpace: true, isAlive: true, pirateType: not PirateType.Scavenger };

    private static bool IsOfFlags(Character ship) => ship.credo == CredoType.CoalMilitary;
}
