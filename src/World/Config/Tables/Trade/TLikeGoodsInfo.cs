namespace Vexils.World.Config.Tables.Trade;

/// <summary>How a race shifts the price and the stock of some goods.</summary>
public sealed class TLikeGoodsInfo(float Cost, float Cnt)
{
    public float Cost = Cost;
    public float Cnt = Cnt;
}
