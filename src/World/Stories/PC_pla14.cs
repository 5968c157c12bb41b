/*
 * Runs an errand that ends in a ground battle on an empty planet near the player. FindBattlefield
 * supplies the planet, and the constructor lets the player accept either with bought robots or
 * without. Both ways go through Begin, and the only trace of the choice is robots_purchased, which
 * Land later reads to pick the map. News hands the base class the numbers of the texts for each
 * outcome.
 */
namespace Vexils.World.Stories;

/// <summary>Klings have moved into the government's summer house. Leaven buys robots against them.</summary>
public sealed class PC_pla14 : GroundBattle
{
    private const int RobotsCost = 300;

    private int robots_purchased;

    public PC_pla14()
        : base(nameof(PC_pla14))
    {
        State("StateNew");
        Talk("DialogPlanet", message: 0);
        Talk("DialogPlanetCancel", message: 2);
        Talk("DialogReplace", () => ReplaceByFirst(leadsTo: 3));
        Talk("DialogPlanetComplete", () => Tell(leadsTo: 1));

        // The list of answers is built when the message is shown: with 300 nodes or more the
        // robots are offered as answer 0, with 299 only answers 1 and 4 remain.
        Says(0, () => Say(Text(83, Player.Name, Name(quest_planet), Name(quest_planet?.star), Player.Name, RobotsCost),
            GetNodesFromShip(Player) >= RobotsCost ? [0, 1, 4] : [1, 4]));
        Says(1, () => Say(Text(84, Player.Name), 2));
        Says(2, () => Say(Text(97, Player.Name), 3));
        Says(3, text: 98, 5);

        Reply(0, text: 88, () => $"planet~{Text(88, RobotsCost)}", () =>
        {
            SetNodesFromShip(Player, RobotsCost);
            // Land sees only this flag, so it has to be set on this path and left at 0 on the one
            // through answer 4.
            robots_purchased = 1;
            Begin();
        });
        TakeLeave(1, text: 68);
        TakeLeave(2, text: 96);
        TakeLeave(3, text: 99);
        TakeLeave(4, text: 86, Begin);
        BackToPort(5);
    }

    protected override (int Won, int Lost, int Late, int Told) News => (90, 91, 89, 94);

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "DialogPlanetCancel", "DialogPlanetComplete", "DialogReplace", "EndState");
        archive.Value(ref GroupNew);
        archive.Unused("max_days", "nodes_req");
        archive.Value(ref PB_status);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Ref(ref quest_planet);
        archive.Unused("quest_star");
        archive.Value(ref quest_started);
        // Saved because the battle may come long after the purchase, and the map depends on it.
        archive.Value(ref robots_purchased);
        archive.Value(ref script_num);
        archive.Unused("script_replace");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.UnusedArrays("locations");
        archive.UnusedTexts("pb_lose_text", "pb_params", "pb_start_text", "pb_win_text", "robots_location");
    }

    protected override Planet? FindBattlefield()
    {
        var places = newarray(0);
        // An empty list gives null before places[0] is touched, as there would be no first element
        // to read.
        return BuildListOfQuestPossibleLocations(places, ShipStar(Player), 1, 50) == 0 ? null
            : FindEmptyPlanet((Star?)places[0]);
    }

    /// <summary>
    /// Without robots the map is the one marked H, with them the one marked E; the texts and the
    /// last argument are the same for both.
    /// </summary>
    protected override void Land() => Fight(robots_purchased == 0 ? "Mansion (H).cmap" : "Mansion (E).cmap",
        Text(81), Text(80, Name(PlanetNew)), Text(79),
        Text(93) + Name(quest_planet) + Text(92) + Name(quest_planet?.star), "621");

    private void Begin() => Accept(Text(95, Name(PlanetNew), Name(StarNew), Name(quest_planet),
        Name(quest_planet?.star), Deadline), quest_planet, since: CurTurn());
}
