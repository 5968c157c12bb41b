namespace Vexils.World.Stories;

/// <summary>
/// An amulet in three fragments, each on an empty planet of another sector, or it would be, if items could be laid
/// there. Of two planets only the sector is known; two pirates know the rest, and lose their notes when they are shot
/// down.
/// </summary>
public sealed class PC_pla21 : TimedErrand
{
    private const int MostDays = 240;
    private const int FewestPlaces = 13;
    private const int FewestPlanets = 7;
    private const int Fragments = 3;

    // Of each fragment, and in the record by their names.
    private readonly ScenarioItem?[] pieces = new ScenarioItem?[Fragments];
    private readonly Planet?[] places = new Planet?[Fragments];
    private readonly int[] found = new int[Fragments];
    private readonly int[] told = new int[Fragments];

    // Of the pirate who knows of the fragment with that number.
    private readonly long[] ids = new long[Fragments];
    private readonly int[] killed = new int[Fragments];
    private readonly long[] stars = new long[Fragments];
    private readonly string[] names = ["", "", ""];

    private int GroupNedrug1, GroupNedrug2;

    /// <summary>Where the two pirates come from.</summary>
    private Planet? nedrug_planet1, nedrug_planet2;

    public PC_pla21()
        : base(nameof(PC_pla21))
    {
        State("StateNew");
        State("StateFree", ActorState.BrainFirst);
        TalkOfTask(MostDays);
        Talk("DialogComplete", message: 1);
        Talk("DialogPlanetCancel", message: 2);
        Talk("DialogNedrug", message: 5);

        Says(0, text: 96, 0, 2);
        Says(1, text: 108, 1);
        Says(2, () => Say(Text(126, Player.Name), 3));
        Says(3, () => Say(Text(109, Name(places[0]), Name(places[0]?.star), Sector(1), Sector(2), names[1], names[2]),
            4));
        Says(4, () => Say(Text(110, Player.Name), 7, 8));
        Says(5, text: 111, 6);
        Says(6, text: 112, 5);

        Reply(0, text: 74, Begin);
        Reply(1, text: 102, Deliver);
        TakeLeave(2, text: 76);
        TakeLeave(3, text: 127);
        TakeLeave(4, text: 103);
        TakeLeave(5, text: 125);
        Farewell(6, text: 115);
        TakeLeave(7, text: 116);
        Reply(8, text: 117, leadsTo: 6);
    }

    private ScenarioItem? AmuletPiece1 { get => pieces[0]; set => pieces[0] = value; }

    private ScenarioItem? AmuletPiece2 { get => pieces[1]; set => pieces[1] = value; }

    private ScenarioItem? AmuletPiece3 { get => pieces[2]; set => pieces[2] = value; }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref found[1]);
        archive.Value(ref found[2]);
        archive.Unused("counter", "counter2", "counter3");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogComplete", "DialogNedrug", "DialogPlanet", "DialogPlanetCancel", "EndState");
        archive.Value(ref GroupNedrug1);
        archive.Value(ref GroupNedrug2);
        archive.Value(ref GroupNew);
        archive.Value(ref told[1]);
        archive.Value(ref told[2]);
        archive.Value(ref ids[1]);
        archive.Value(ref ids[2]);
        archive.Value(ref killed[1]);
        archive.Value(ref killed[2]);
        archive.Ref(ref nedrug_planet1);
        archive.Ref(ref nedrug_planet2);
        archive.Value(ref stars[1]);
        archive.Value(ref stars[2]);
        archive.Unused("planet_num");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_item");
        archive.Ref(ref places[0]);
        archive.Ref(ref places[1]);
        archive.Ref(ref places[2]);
        archive.Unused("quest_sector", "quest_sector2");
        archive.Dropped<int>(lastVersion: 2);
        archive.Unused("quest_sector3");
        archive.UnusedRefs("quest_ship", "quest_star", "quest_star2", "quest_star3");
        archive.Value(ref quest_started);
        archive.Unused("req_planets");
        archive.Value(ref script_num);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.UnusedRefs("temp_planet");
        archive.Unused("temp_sector");
        archive.UnusedRefs("temp_star");
        archive.Owned(ref pieces[0]);
        archive.Owned(ref pieces[1]);
        archive.Owned(ref pieces[2]);
        archive.UnusedArrays("locations", "planet_list");
        archive.Text(ref names[1]);
        archive.Text(ref names[2]);
    }

    protected override string Propose()
    {
        var planets = newarray(0);
        BuildListOfQuestPossibleLocations(planets, StarNew!, 1, 255);
        if (StarListToTransitPlanetList(planets, StarNew!, StarNew!, tolerance: 140) < FewestPlaces)
            return "DialogPlanetCancel";

        (nedrug_planet1, nedrug_planet2) = (planets[0], planets[1]);
        List<List<Planet>> sectors = [.. StarNew!.starDist.Skip(1).Select(near => StarToCon(near.star)).Distinct()
            .Where(SectorVisible).Select(EmptyPlanets).Where(empty => empty.Count >= FewestPlanets).Take(Fragments)];
        for (int piece = 0; piece < sectors.Count; piece++)
            places[piece] = sectors[piece][Rnd(1, sectors[piece].Count - 1)];
        return sectors.Count < Fragments ? "DialogPlanetCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        if (quest_complete == 0 && GetTalkShip() is { } ship && ids.Contains(ship.id))
            Offer("DialogNedrug", text: 114);
        if (IsAtRuler && quest_complete == 0 && Array.TrueForAll(pieces, piece => ItemIn(piece!, Player)))
            TakeWord("DialogComplete");
    }

    protected override void NextDay()
    {
        for (int piece = 1; piece < Fragments; piece++)
            Watch(piece, piece == 1 ? GroupNedrug1 : GroupNedrug2);
        if (!Array.TrueForAll(pieces, piece => ItemExist(piece!)))
            Lose(text: 91);
        else if (IsLate)
            Lose(text: 119);
    }

    private List<Planet> EmptyPlanets(Constellation sector) =>
        [.. sector.Stars.Where(star => star != StarNew && StarOwner(star) == StarOwners.Normals)
            .SelectMany(star => star.planetList).Where(planet => planet.owner == OwnerType.None)];

    private string Sector(int piece) => places[piece] is { } planet ? Name(StarToCon(planet.star)) : "";

    private void Watch(int piece, int group)
    {
        if (found[piece] == 0 && ItemIn(pieces[piece]!, Player))
            found[piece] = 1;
        if (GroupToShip(group) is { } pirate)
        {
            stars[piece] = ShipStar(pirate).id;
        }
        else if (killed[piece] == 0)
        {
            killed[piece] = 1;
            bool isNear = ShipStar(Player).id == stars[piece];
            told[piece] = isNear && found[piece] == 0 ? 1 : 0;
            Ether(!isNear ? Text(120, names[piece])
                : found[piece] != 0 ? Text(121, names[piece], Name(PlanetNew))
                : Text(122, names[piece], Name(PlanetNew), Name(places[piece]?.star), Name(places[piece])),
                    places[piece]);
        }
    }

    private void Begin()
    {
        for (int piece = 0; piece < Fragments; piece++)
        {
            var fragment = CreateQuestItem($"Usl_AmuletFragment{piece + 1}");
            AddItemToPlanet(places[piece]!, fragment);
            LinkItemToScript(fragment, pieces[piece]!);
        }

        SendOut(1, GroupNedrug1, nedrug_planet1);
        SendOut(2, GroupNedrug2, nedrug_planet2);
        Accept(Text(124, Name(PlanetNew), Name(StarNew), Name(places[0]), Name(places[0]?.star), Sector(1), Sector(2),
            names[1], names[2], Deadline), places[0]);
        DChange(3);
    }

    private void SendOut(int piece, int group, Planet? home)
    {
        if (BuyPirate(home) is not { } pirate)
            return;

        NoTargetToShip(pirate, true);
        (names[piece], ids[piece]) = (Name(pirate), pirate.id);
        ShipJoin(group, pirate);
    }

    private void Lose(int text)
    {
        Array.ForEach(pieces, piece => ReleaseItemFromScript(piece!));
        Fail(Text(text, Name(PlanetNew)));
    }

    private void Deliver()
    {
        Array.ForEach(pieces, piece => GetItemFromShip(Player, piece)?.Destroy());
        Succeed(Text(93, Name(PlanetNew)));
        DChange(4);
    }
}
