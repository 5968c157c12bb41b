namespace Vexils.World.Config.Tables.Specials;

/// <summary>The probes that explore planets.</summary>
public sealed class ExplorerConfig : Config<ExplorerConfig>
{
    public ExplorerInfo[] infoList = [];
    public ExplorerData[] explorerData = [];

    /// <summary>By Technical skill: how many probes a pilot can control.</summary>
    public byte[] skillExplorerControl = [2, 3, 4, 5, 6, 7, 8];

    public int ExplorersCount => infoList.Length;

    public ExplorerInfo GetInfo(int index) => infoList[index];

    public ExplorerData GetData(int index) => explorerData[index];

    public byte SkillExplorerControl(int skillLevel) => skillExplorerControl[skillLevel];
}
