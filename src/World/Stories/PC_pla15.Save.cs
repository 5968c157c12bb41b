/*
 * Stores the progress of the errand, its ship groups and its places. The values are passed without
 * names, so the order of the calls is what ties each one to its place in a save; a new value in
 * the middle would shift all that follow.
 */
namespace Vexils.World.Stories;

public sealed partial class PC_pla15
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref camera_start);
        archive.Unused("counter", "counter2");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogAdvisor", "DialogAdvisor2", "DialogBambai", "DialogBambaiKill", "DialogBusy",
            "DialogCancelPirate", "DialogContinue", "DialogZur", "DialogVize", "DialogLiner", "DialogDirud",
            "DialogDirudNo", "DialogDirudYes", "DialogOnAWay", "DialogDuvivu", "DialogPeople", "DialogPeopleAttack",
            "DialogPlanet", "DialogPlanetCancel", "DialogRuler", "DialogRulerHelp", "DialogRulerStart",
            "DialogRulerWin", "EndState");
        // The elements of hired are passed one by one because they don't lie together: Zur and
        // Vize come here, Dirud, Duvivu and People after the knock counters.
        archive.Value(ref hired[Zur]);
        archive.Value(ref hired[Vize]);
        archive.Value(ref GroupAdvisor);
        archive.Value(ref GroupBambai);
        archive.Value(ref GroupZur);
        archive.Value(ref GroupVize);
        archive.Value(ref GroupLiner);
        archive.Value(ref GroupDirud);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupDuvivu);
        archive.Value(ref GroupPeople);
        archive.Value(ref GroupPirate);
        archive.Value(ref GroupRuler);
        archive.Value(ref kill_pirate);
        // Must survive a load, or a liner that has already left would count as lost.
        archive.Value(ref linerOut);
        // These two hold a duel in progress; with dirud_start_hp at 0 CountKnocks takes it that
        // there is none.
        archive.Value(ref dirud_start_hp);
        archive.Value(ref dirud_test_date);
        archive.Value(ref hired[Dirud]);
        archive.Value(ref hired[Duvivu]);
        archive.Value(ref hired[People]);
        archive.Unused("planet_owner");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref prepare_turn);
        // Keeps a lost errand lost after loading, since NextDay stops on it.
        archive.Value(ref quest_failed);
        archive.UnusedRefs("quest_planet", "quest_ship", "quest_ship2", "quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref quest_state);
        archive.Unused("req_money");
        archive.Value(ref ruler_greeting);
        archive.Value(ref script_num);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.Unused("tmp_cos", "tmp_sin", "tmp_x", "tmp_y");
        archive.UnusedArrays("locations", "members_status");
        // The three places close the list and go through Optional, unlike the values before them.
        archive.Optional(ref PlaceCamera);
        archive.Optional(ref PlaceGroup);
        archive.Optional(ref PlaceStart);
    }
}
