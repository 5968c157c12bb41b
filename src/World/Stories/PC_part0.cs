namespace Vexils.World.Stories;

/// <summary>
/// Joining the pirate clan. Any of its bases snips the promise off a captain's flag, and gives a used hull in return.
/// </summary>
public sealed class PC_part0 : GameScenario
{
    private int GroupNew;
    private Planet? PlanetNew;
    private Star? StarNew;

    public PC_part0()
        : base(nameof(PC_part0))
    {
        State("StateNew");
        Talk("DialogPB", message: 0);
        Talk("DialogPirate", message: 9);

        Says(0, text: 21, 0, 1);
        Says(1, text: 81, 3, 4);
        Says(2, text: 24, 2);
        Says(3, () => Invite(text: 110, 5, 6));
        Says(4, text: 26, 2);
        Says(5, text: 115, 7);
        Says(6, text: 111, 2);
        Says(7, text: 112, 8);
        Says(8, () => Say(Text(119, new Plain(CT("FormRuins.PB.RankPoints.RankPoints"))), 9));
        Says(9, () => Invite(text: 42, 10, 11));
        Says(10, text: 43, 13, 14);
        Says(11, text: 44, 12);
        Says(12, text: 114, 15);
        Says(13, text: 46, 8);

        Reply(0, text: 32, leadsTo: 1);
        Reply(1, text: 33, leadsTo: 2);
        ToHangar(2, text: 75);
        Reply(3, text: 35, leadsTo: 3);
        Reply(4, text: 36, leadsTo: 4);
        Reply(5, text: 37, () => Join(leadsTo: 5));
        Reply(6, text: 38, leadsTo: 6);
        Reply(7, text: 39, leadsTo: 7);
        Reply(8, text: 40, leadsTo: 8);
        BackToHall(9, text: 41);
        Reply(10, text: 47, () => Join(leadsTo: 10));
        Reply(11, text: 84, leadsTo: 11);
        ToHangar(12, text: 50);
        Reply(13, text: 51, leadsTo: 12);
        Reply(14, text: 52, leadsTo: 13);
        BackToHall(15, text: 53);
    }

    public override bool ReadyToRun() => !ShipInPirateClan(Player);

    public override void DialogBegin()
    {
        if (Player.owner != OwnerType.PirateClan && GetShipRuins(Player) is { shipType: TShipType.PirateBase })
        {
            AddDialogInject(Player.moral == StatusType.Pirate ? "DialogPirate" : "DialogPB", "",
                "FormRuins_PB_Career_Join", priority: 1, replace: false);
        }
    }

    /// <summary>
    /// On the day after joining there is one of the clan more, and on the next nothing is left to tell.
    /// </summary>
    public override void NextTurn()
    {
        if (ShipInPirateClan(Player))
            ShipOut(Player);
        else
            Player.pirateClanReal = Player.owner == OwnerType.PirateClan;
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPB", "DialogPirate", "EndState");
        archive.Value(ref GroupNew);
        archive.UnusedRefs("hull_gift");
        archive.Ref(ref PlanetNew);
        archive.Ref(ref StarNew);
        archive.UnusedTexts("points");
    }

    /// <summary>
    /// Whoever is about to join hears what will be different. The yes stands where the answers before it only led on,
    /// so it has to be confirmed.
    /// </summary>
    private void Invite(int text, int join, int refuse)
    {
        Say(Text(text, new Plain(CT("FormRuins.PB.Career.SmallPrint"))), join, refuse);
        OpenDialog?.Answers[0].Question = CT("FormRuins.PB.Career.Sure");
    }

    private static void Join(int leadsTo)
    {
        var hull = CreateHull(HullType.Pirate, size: 400, level: 1, OwnerType.People);
        ItemCost(hull, 800);
        AddItemToStorage(hull);

        // Whom he shot down under the old flag would make him an invader in their star under the new one.
        foreach (int[] kills in Player.killInCurSystem)
            kills[(int)StarOwners.Normals] = 0;
        ShipJoinsClan(Player);
        DChange(leadsTo);
    }
}
