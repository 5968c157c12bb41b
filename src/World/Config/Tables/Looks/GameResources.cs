namespace Vexils.World.Config.Tables.Looks;

/// <summary>The models of ships, for those that are shown when the ship itself is far away or gone.</summary>
public sealed class GameResources : Config<GameResources>
{
    /// <summary>By the owner that built the hull, then by <see cref="HullType"/>.</summary>
    public HullPrefabInfo[] hullPrefabList = [];

    /// <summary>By <see cref="RurerSeries"/>, then by <see cref="TRurerType"/>.</summary>
    public HullPrefabInfo[] rurerPrefabList = [];

    public MyPrefabType GetShipPrefabType(OwnerType owner, HullType kind) =>
        Array.Find(hullPrefabList, row => row.Name == $"{owner}")?.HullPrefab[(int)kind] ?? MyPrefabType.Missing;

    public MyPrefabType GetRurerPrefabType(RurerSeries series, TRurerType kind) =>
        rurerPrefabList[(int)series].HullPrefab[(int)kind];

    public sealed record HullPrefabInfo(string Name, MyPrefabType[] HullPrefab);
}
