namespace Vexils.World.Stories;

// The informer: a captain like any other, then a capsule that pleads with whoever comes near.
public sealed partial class PC_part2
{
    private const int DaysAdrift = 3;
    private const int Paid = 2;

    /// <summary>In map units.</summary>
    private const int Earshot = 1000;

    // The groups of the informer while he flies, and of the ship through which he speaks from the capsule.
    private int Stukach, Dummy;

    private ScenarioItem? Stukach_Capsule;
    private string stukach_name = "";
    private RaceType stukach_race;

    // Where he was last seen, in map units, and 1 if the player was his enemy.
    private Star? quest_star;
    private int itemlocx, itemlocy;
    private int player_kills_stukach;

    /// <summary>The day on which he was found gone.</summary>
    private int stukach_killed_date;

    /// <summary>1 once the capsule was in the player's hold.</summary>
    private int stukach_picked;

    /// <summary>1 once he has pleaded, and <see cref="Paid"/> once the player has his money.</summary>
    private int stukach_talk;

    /// <summary>1 once nobody will find him any more.</summary>
    private int stukach_dead;

    private Character? Informer => GroupToShip(Stukach);

    private bool IsAdrift => ItemExist(Stukach_Capsule!) && !ItemIn(Stukach_Capsule!, Player);

    public override void DelShip(Character actor)
    {
        if (actor == Informer)
        {
            quest_star = ShipStar(actor);
            (itemlocx, itemlocy) = (CoordX(actor), CoordY(actor));
            player_kills_stukach = ShipGetBad(actor) == Player ? 1 : 0;
        }

        base.DelShip(actor);
    }

    protected override void NextDay()
    {
        if (quest_taken == 0)
            return;

        base.NextDay();
        if (Informer is not null)
            return;

        if (stukach_killed_date == 0)
        {
            stukach_killed_date = CurTurn();
            if (ShipInNormalSpace(Player) && ShipInStar(Player, quest_star))
                DropCapsule();
        }

        if (stukach_dead == 0)
            WatchCapsule();
        if (stukach_talk == 0 && IsInEarshot())
            Speak();
    }

    private void AddStates()
    {
        State("StateNew");
        State("StateStukach", ActorState.BrainFirst);
        State("StateNone", turn: PleadOrLeave);
    }

    private void DropCapsule()
    {
        var capsule = CreateQuestItem("Usl_Capsule");
        LinkItemToScript(capsule, Stukach_Capsule!);
        DropItemInSystem(quest_star!, capsule, itemlocx, itemlocy, itemlocx, itemlocy);
    }

    private void WatchCapsule()
    {
        if (stukach_picked == 0 && ItemIn(Stukach_Capsule!, Player))
        {
            stukach_picked = 1;
            Ether(Text(114));
        }

        if (IsAdrift && (CurTurn() > stukach_killed_date + DaysAdrift || !ItemIn(Stukach_Capsule!, ShipStar(Player))))
        {
            ItemDestroy(Stukach_Capsule!);
            ReleaseItemFromScript(Stukach_Capsule!);
            if (stukach_picked != 0)
                Ether(Text(168));
        }

        if (ItemExist(Stukach_Capsule!) || completion_type != Outcome.None)
            return;

        stukach_dead = 1;
        if (stukach_resqued == 0)
            Ether(Text(150, stukach_name));
        Ether(Text(89));
    }

    private bool IsInEarshot() => !CoalitionDefeated() && ShipInNormalSpace(Player)
        && ItemIn(Stukach_Capsule!, ShipStar(Player)) && DistActorToItem(Player, Stukach_Capsule!) < Earshot;

    /// <summary>
    /// A capsule can't call anybody, so a ship of his name does. It stays in port, where nobody gets to see it, and has
    /// nothing aboard that could be left of it.
    /// </summary>
    private void Speak()
    {
        var star = ShipStar(Player);
        if ((FindPlanet(star, NotOfRacesOrClan) ?? StarPlanets(star, 0)) is not { } planet)
            return;

        var ship = BuyAs(planet, planet.owner, stukach_race, () => BuyPirate(planet)!);
        foreach (var item in ship.ship.GetAllItems().Where(item => item is not Hull).ToList())
            GetItemFromShip(ship, item)?.Destroy();
        SetName(ship, stukach_name);
        ShipJoin(Dummy, ship);
    }

    private void PleadOrLeave()
    {
        if (stukach_talk == 0)
            Dialog(DialogStukach, currentShip);
        else
            ShipDestroy(currentShip);
    }

    private void Plead()
    {
        stukach_talk = 1;
        DChange(player_kills_stukach != 0 ? 7 : 25);
    }
}
