namespace Vexils.World.Bodies.Shops;

/// <summary>One line of a goods market.</summary>
public struct TShopGoods
{
    public const int LineCount = 8;

    public int count;

    /// <summary>The running price, from which the two quoted prices follow.</summary>
    public float costReal;

    /// <summary>What a buyer pays for one unit.</summary>
    public int costSale;

    /// <summary>What a seller gets for one unit.</summary>
    public int costBuy;

    internal static TShopGoods Opening(int count, int price) => new()
    {
        count = count,
        costReal = price,
        costSale = price,
        costBuy = Maths.Round(price * 0.98f - 1),
    };

    internal void ForcePrice(float price)
    {
        costReal = price;
        costSale = Maths.Round(price);
        costBuy = Math.Max(1, Maths.Round(price * 0.98f - 1));
    }

    /// <summary>Moves the price one step: mostly towards the target, now and then away from it.</summary>
    internal void DriftPrice(float target, in GoodsInfo info, float minPace, float maxPace, ref int rndOut)
    {
        target = target > info.MinCost ? Math.Min(target, info.MaxCost + 1) : Math.Max(target, info.MinCost - 1);
        float step = target * MyRnd.RndFloatOut(minPace, maxPace, ref rndOut);
        if (costReal < target)
            step = -step;

        int roll = MyRnd.RndOut(1, 100, ref rndOut);
        if (roll <= 70)
            costReal -= step;
        else if (roll >= 91)
            costReal += step;

        costReal = Maths.Clamp(costReal, info.MinCost / 2, 2 * info.MaxCost);
    }

    internal void Quote(float shareForSeller)
    {
        costSale = Math.Max(2, Maths.Round(costReal));
        costBuy = Math.Max(costSale / 2 + 1, Maths.Round(costReal * shareForSeller - 1));
    }

    /// <summary>Moves the stock on one day in four: mostly towards the normal stock, now and then away.</summary>
    internal void DriftStock(int normal, bool overstocked, ref int rndOut)
    {
        float amount = normal * MyRnd.RndFloatOut(0.0025f, 0.005f, ref rndOut) + MyRnd.RndOut01(ref rndOut);
        int surplus = Maths.Round(overstocked ? amount : -amount);

        int roll = MyRnd.RndOut(1, 100, ref rndOut);
        if (roll <= 20)
            count -= surplus;
        else if (roll >= 96)
            count += surplus;

        count = Math.Max(0, count);
    }

    internal bool TryTake(int units)
    {
        if (count < units)
            return false;

        count -= units;
        return true;
    }

    /// <summary>The market as things to look at.</summary>
    internal static Goods[] AsItems(TShopGoods[] market) => SuperClass.MakeToShow<Goods[]>(() =>
        [.. market.Select((line, type) => new Goods((ItemType)type, line.count))]);
}
