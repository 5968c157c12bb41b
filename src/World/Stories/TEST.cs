namespace Vexils.World.Stories;

/// <summary>
/// For whoever works on stories: it uses stations, groups, places and items once each. It starts only in a game that
/// says so itself.
/// </summary>
public sealed class TEST : GameScenario
{
    private const int RC_Out = 0;
    private const int MostStationTests = 3;
    private const int BeaconDays = 6;

    private Star? Star1;
    private Planet? Planet1 { get; set; }
    private ScenarioPlace? PlaceNew;
    private ScenarioItem? ItemNew { get; set; }
    private ScenarioItem? ItemInPlanet;
    private Item? beacon;
    private int GroupRC, GroupPirate, GroupWarrior, GroupTransport, GroupLiner, GroupDiplomat;
    private int st_Turn;

    /// <summary>How often the station has been tested.</summary>
    private int vt2;

    public TEST()
        : base("TEST.SCR")
    {
        State("WaitRC", turn: Hail);
        State("StateNew", ActorState.GoToPlace, nameof(PlaceNew));
        Talk("RC_Out", message: 0);
        Talk("RC_In", () => TestAgain(message: 2));
        Talk("Planet_In", () => TestAgain(message: 4));
        Talk("DialogTestItem", LookForWeapon);

        Says(0, text: 0, 1);
        Says(1, text: 1, 0);
        Says(2, text: 2, 2);
        Says(3, text: 3, 0);
        Says(4, text: 4, 3);
        Says(5, text: 5, 0);
        Says(6, text: 6, 4);
        Says(7, text: 7, 4);
        Says(8, text: 8, 4);

        Farewell(0, text: 9);
        Reply(1, text: 10, () => Report(text: 11, leadsTo: 1));
        Reply(2, text: 12, () =>
        {
            vt2++;
            Report(text: 13, leadsTo: 3);
        });
        Reply(3, text: 14, () => Report(text: 15, leadsTo: 5));
        Reply(4, text: 16, () => $"takeoff~{Text(16)}", static () => { });
    }

    protected override string TextName => "test";

    public override bool ReadyToRun() => Globals.GRunFrom == 1 && GCntRun(Globals.GScriptName ?? "") < 1;

    public override void Init()
    {
        st_Turn = CurTurn();
        beacon = ItemNew?.item;
    }

    public override void NextTurn()
    {
        if (CurTurn() - st_Turn > BeaconDays)
            ItemDestroy(beacon);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Dropped<long>(lastVersion: 2);
        archive.Ref(ref beacon);
        archive.Ref(ref Star1);
        archive.Unused("DialogTestItem", "EndState");
        archive.Value(ref GroupDiplomat);
        archive.Value(ref GroupLiner);
        archive.Value(ref GroupPirate);
        archive.Value(ref GroupRC);
        archive.Value(ref GroupTransport);
        archive.Value(ref GroupWarrior);
        archive.Value(0L);
        archive.Unused("Planet_In", "Planet1", "RC_In", "RC_Out");
        archive.Value(ref st_Turn);
        archive.Value(ref vt2);
        archive.Owned(ref ItemInPlanet);

        // Its number in the record is too little for the ships that are on their way there.
        PlaceNew ??= placeList.FirstOrDefault();
    }

    private void Hail()
    {
        if (ShipInStar(Player, Star1) && ShipInNormalSpace(Player) && Globals.vt1 == 0 && CurTurn() != st_Turn)
            Dialog(RC_Out, GroupRC);
    }

    private void TestAgain(int message)
    {
        if (vt2 <= MostStationTests)
            DChange(message);
    }

    private void LookForWeapon()
    {
        if (GetShipPlanet(Player) is { } planet && ItemIn(ItemInPlanet!, planet))
            DChange(6);
        else if (ItemIn(ItemInPlanet!, Player))
            DChange(7);
        else if (!ItemExist(ItemInPlanet!))
            DChange(8);
    }

    private void Report(int text, int leadsTo)
    {
        Ether(Text(text));
        DChange(leadsTo);
    }
}
