namespace Vexils.World.Config.Tables.Trade;

/// <summary>How a government or a kind of station shifts the price and the stock of some goods.</summary>
public struct GoodsLikeInfo(string name, float cost, float count) : ISerializable
{
    public string Name = name;
    public float Cost = cost;
    public float Count = count;

    public void Serialize(SaveArchive archive)
    {
        archive.Text(ref Name);
        archive.Value(ref Cost);
        archive.Value(ref Count);
    }
}
