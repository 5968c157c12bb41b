namespace Vexils.World.Items.Cargo;

/// <summary>How a race shifts the price and the stock of some goods.</summary>
public sealed class TLikeGoodsInfo(float Cost, float Cnt)
{
    public float Cost = Cost;
    public float Cnt = Cnt;
}
