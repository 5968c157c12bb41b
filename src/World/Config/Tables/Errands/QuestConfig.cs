namespace Vexils.World.Config.Tables.Errands;

/// <summary>The quests that governments hand out: their terms by kind, and every single one.</summary>
public sealed class QuestConfig : Config<QuestConfig>
{
    public static readonly QuestType[] SetTypeQuestAll =
        [QuestType.SendLetter, QuestType.KillShip, QuestType.PlanetQuest, QuestType.DefSystem, QuestType.DefShip];

    public int TimeForNewQuest = 10;

    // The shares by which the player may bargain over the days and the pay. Harder letters and hunts take their days
    // from the way there instead.
    public float ChangeTurnForQuest = 0.5f;
    public float ChangeSumForQuest = 0.3f;
    public int MinStepForQuest = -1;
    public int MaxStepForQuest = 1;
    public int DefaultQuestDifficulty;

    public QuestTypeList QuestTypeInfoList =
        new([new(7, 10, 1400), new(13, 30, 3000), new(10, 50, 2100), new(9, 20, 1800), new(7, 20, 1400)]);

    public SendLetterData[] sendLetterDataList = [];
    public DefShipData[] defShipDataList = [];
    public DefSystemData[] defSystemDataList = [];
    public KillShipData[] killShipDataList = [];
    public PrisonQuestData[] prisonQuestDataList = [];
    public JammerActivateData[] jammerActivateDataList = [];
    public int[] QuestPoints = [300, 600, 500, 300, 400, 0, 300];

    public QuestTypeInfo GetInfo(QuestType qt) => QuestTypeInfoList[qt];

    public int GetQuestPoints(QuestType type) => QuestPoints[(int)type];

    public SendLetterData GetSendLetterQuest(int questNum) => sendLetterDataList[questNum];

    public KillShipData GetKillShipQuest(int num) => killShipDataList[num];

    public DefSystemData GetDefSystemQuest(int num) => defSystemDataList[num];

    public DefShipData GetDefShipQuest(int num) => defShipDataList[num];

    public PrisonQuestData GetPrisonQuestData(int index) => prisonQuestDataList[index];

    public JammerActivateData GetJammerActivateData(int index) => jammerActivateDataList[index];

    public sealed class QuestTypeList(QuestTypeInfo[] values)
        : EnumBasedArray<QuestTypeInfo, QuestType>(values, QuestType.SendLetter, QuestType.DefShip);
}
