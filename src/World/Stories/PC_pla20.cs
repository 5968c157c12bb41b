namespace Vexils.World.Stories;

/// <summary>
/// Forty people went to a sanatorium for a week. Then klings came, and nobody is discharged any more.
/// </summary>
public sealed class PC_pla20 : GroundBattle
{
    public PC_pla20()
        : base(nameof(PC_pla20))
    {
        State("StateNew");
        Talk("DialogPlanet", message: 0);
        Talk("DialogPlanetCancel", message: 2);
        Talk("DialogReplace", () => ReplaceByFirst(leadsTo: 3));
        Talk("DialogPlanetComplete", () => Tell(leadsTo: 1));

        Says(0, () => Say(Text(83, Player.Name, Player.Name, Name(quest_planet?.star), Name(quest_planet)), 0, 1));
        Says(1, () => Say(Text(84, Player.Name), 2));
        Says(2, () => Say(Text(99, Player.Name), 3));
        Says(3, text: 100, 4);

        TakeLeave(0, text: 73, () => Accept(Text(97, Name(PlanetNew), Name(StarNew), Name(quest_planet),
            Name(quest_planet?.star), Deadline), quest_planet, since: CurTurn()));
        TakeLeave(1, text: 86);
        TakeLeave(2, text: 87);
        TakeLeave(3, text: 98);
        BackToPort(4);
    }

    protected override (int Won, int Lost, int Late, int Told) News => (92, 93, 91, 96);

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "DialogPlanetCancel", "DialogPlanetComplete", "DialogReplace", "EndState");
        archive.Value(ref GroupNew);
        archive.Unused("max_days");
        archive.Value(ref PB_status);
        archive.Ref(ref PlanetNew);
        archive.Unused("quest_failed");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref quest_planet);
        archive.UnusedRefs("quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref script_num);
        archive.Unused("script_replace");
        archive.Ref(ref StarNew);
        archive.UnusedArrays("locations");
        archive.UnusedTexts("pb_lose_text", "pb_params", "pb_start_text", "pb_win_text", "robots_location");
    }

    protected override Planet? FindBattlefield() => FindEmptyPlanet(FindOccupied(isCharted: true));

    protected override void Land() => Fight("Sanatory.cmap", Text(90, Name(quest_planet)), Text(89), Text(88),
        Text(95) + Name(quest_planet) + Text(94) + Name(quest_planet?.star), "621");
}
