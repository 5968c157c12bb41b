namespace Vexils.World.Foundation.Utilities;

public static class RewardcurrencyExtensions
{
    public static GameCurrency ToGameCurrency(this RewardCurrency that) =>
        that == RewardCurrency.Credits ? GameCurrency.CREDITS : GameCurrency.CUBITS_REAL;
}
