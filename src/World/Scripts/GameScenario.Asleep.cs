using System.Runtime.CompilerServices;

namespace Vexils.World.Scripts;

// What stories ask for and the game doesn't have: battles on planets, quests in text, films, faces. Each does nothing
// but say so in the log, and gives what its stories then go on with.
public abstract partial class GameScenario
{
    protected static int StartTextQuest(string quest, string won = "", string lost = "") => Asleep(0);

    protected static void StartRobots(params string[] battle) => Asleep();

    protected static bool RobotSupport() => Asleep(false);

    protected static void StartAB(string battle, object? with = null) => Asleep();

    protected static void CreateABShip(string name, params object?[] kind) => Asleep();

    protected static void ConvertToABShip(Character ship) => Asleep();

    protected static void StartVideo(string film, string music) => Asleep();

    protected static bool IsFilm() => Asleep(false);

    protected static void Sound(string name) => Asleep();

    protected static void EndGame(int ending) => Asleep();

    protected static void ScriptRun(Star star, Planet planet, string story) => Asleep();

    protected static int GCntRun(string story) => Asleep(0);

    protected static int PlayerQuestInProgress() => Asleep(0);

    protected static int EtherState(string id) => Asleep(2);

    protected static void EtherIdAdd(string id) => Asleep();

    protected static void EtherIdDelete(string id) => Asleep();

    protected static void SFT(string text) => Asleep();

    protected static int GalaxyShipId() => Asleep(57005);

    protected static int ShipFace(Character ship, int face) => Asleep(0);

    protected static void Chameleon(Character ship, string looks) => Asleep();

    protected static int ShipOrderData1(Character ship, int value = -1) => Asleep(0);

    protected static bool ShipInFear(Character ship) => Asleep(false);

    protected static bool ShipInHyperSpace(Character ship) => Asleep(false);

    protected static void ShipChangeStar(Character ship, Star star) => Asleep();

    protected static void ShipFreeFlight(Character ship) => Asleep();

    protected static int OrderLock(Character? ship, int days) => Asleep(ship is null ? -1 : 0);

    protected static void NoJump(int days) => Asleep();

    protected static void NoLanding(object where, int days) => Asleep();

    protected static void NoComeRurerToStar(Star? star, int days) => Asleep();

    protected static void NoTalkToShip(Character ship, int days) => Asleep();

    protected static void NoScanToShip(Character ship, int days) => Asleep();

    protected static void NoDropToShip(Character ship, int days) => Asleep();

    protected static void NoDropItem(object item, int days) => Asleep();

    protected static void AddItemToPlanet(Planet planet, Item item) => Asleep();

    protected static int GetRelationPlanet(Planet planet, Player player) => Asleep(0);

    protected static int RelationToVexil(object whose, Character ship) => Asleep(0);

    protected static int SetRelationToVexil(object whose, Character ship, int value) => Asleep(0);

    protected static void GetAchievementSHU() => Asleep();

    private static void Asleep([CallerMemberName] string function = "") => Asleep(0, function);

    private static T Asleep<T>(T result, [CallerMemberName] string function = "")
    {
        Log.Debug(LogCategoryType.HostLog, "<color=blue>Function {0} called</color>", function);
        return result;
    }
}
