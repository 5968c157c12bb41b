namespace Vexils.World.Config.Tables.Trade;

/// <summary>The terms on which things bought for cubits are sold again.</summary>
public sealed class PremiumItemsConfig : Config<PremiumItemsConfig>
{
    public int itemSaleCost;
}
