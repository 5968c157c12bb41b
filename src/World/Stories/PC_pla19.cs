/*
 * Runs a ground battle on a planet of the klings, with a talk before it and another after a
 * defeat. FindBattlefield supplies the planet, and Speak picks the talk there by PB_status, which
 * is shared with the base class. The cellar's message 3 leads to answer 4, which starts the battle
 * through Fight. The reward is fixed in the ruler's first talk and paid in DialogPlanetComplete.
 */
namespace Vexils.World.Stories;

/// <summary>
/// The rivals at tug-of-war sit in a cellar on a planet of the klings, who have to be driven off. Their words after a
/// defeat wait for whoever wakes the battle: the errand ends with it.
/// </summary>
public sealed class PC_pla19 : GroundBattle
{
    private int reward_money;

    public PC_pla19()
        : base(nameof(PC_pla19))
    {
        State("StateNew");
        Talk("DialogPlanet", () =>
        {
            // Fixed before message 0 is shown, as that message names the sum; the same value is
            // paid at the end.
            reward_money = GalaxyMoney(4);
            DChange(0);
        });
        Talk("DialogPlanetCancel", message: 2);
        Talk("DialogPlanetPB", message: 3);
        Talk("DialogPlanetLose", message: 4);
        Talk("DialogReplace", () => ReplaceByFirst(leadsTo: 5));
        Talk("DialogPlanetComplete", () =>
        {
            // The money comes first, then Tell leads on to message 1, which names the sum again.
            AddMoney(Player, reward_money);
            Tell(leadsTo: 1);
        });

        Says(0, () => Say(Text(99, Name(quest_planet?.star), Name(quest_planet?.star), Name(quest_planet), MostDays,
            reward_money), 0, 1));
        Says(1, () => Say(Text(100, reward_money), 2));
        Says(2, () => Say(Text(107, Player.Name), 3));
        Says(3, () => Say(Text(94, Name(PlanetNew), Name(StarNew)), 4));
        Says(4, text: 88, 5);
        Says(5, text: 108, 6);

        TakeLeave(0, text: 73, () =>
        {
            // If no bomb can be made, the errand is accepted all the same, only without the gift.
            if (CreateArt(ItemType.ArtefactBomb, OwnerType.None) is { } bomb)
                AddItemToShip(Player, bomb);
            Accept(Text(101, Name(PlanetNew), Name(StarNew), Name(quest_planet), Name(quest_planet?.star), Deadline),
                quest_planet, since: CurTurn());
        });
        TakeLeave(1, text: 91);
        TakeLeave(2, text: 92);
        TakeLeave(3, text: 106);
        // The last argument is the race's number plus one, followed by 21: race 2 gives "321". A
        // missing planet counts as race 0 and gives "121".
        TakeLeave(4, text: 102, () => Fight("Core.cmap", Text(105), Text(82), Text(81),
            Text(104) + Name(quest_planet) + Text(103) + Name(quest_planet?.star),
            $"{(int)(quest_planet?.race ?? default) + 1}21"));
        TakeLeave(5, text: 90);
        BackToPort(6);
    }

    /// <summary>
    /// These are numbers of texts, as in Text(95), not of the messages set up by Says.
    /// </summary>
    protected override (int Won, int Lost, int Late, int Told) News => (95, 96, 97, 98);

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "DialogPlanetCancel", "DialogPlanetComplete", "DialogPlanetLose",
            "DialogPlanetPB", "DialogReplace", "EndState");
        archive.Value(ref GroupNew);
        archive.Unused("max_days");
        // Saved so that after loading Speak still knows whether the battle is to come or was lost.
        archive.Value(ref PB_status);
        archive.Ref(ref PlanetNew);
        archive.Unused("quest_failed");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref quest_planet);
        archive.UnusedRefs("quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref reward_money);
        archive.Value(ref script_num);
        archive.Unused("script_replace");
        archive.Ref(ref StarNew);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedArrays("locations");
        archive.UnusedTexts("pb_lose_text", "pb_params", "pb_start_text", "pb_win_text", "robots_location");
    }

    /// <summary>
    /// Takes the first planet in the star's list that has an owner. The result is null if no star
    /// is found or none of its planets is owned.
    /// </summary>
    protected override Planet? FindBattlefield() =>
        FindOccupied(isCharted: false)?.planetList.Find(planet => planet.owner != OwnerType.None);

    protected override void Speak()
    {
        // The base class speaks first, and this method adds only the two talks in the cellar. Any
        // other value of PB_status adds nothing.
        base.Speak();
        if (IsAtBattlefield && PB_status == 0)
            TakeWord("DialogPlanetPB");
        else if (IsAtBattlefield && PB_status == Failed)
            TakeWord("DialogPlanetLose");
    }

    /// <summary>The cellar has something to say first.</summary>
    protected override void Land() => GotoGov(2);
}
