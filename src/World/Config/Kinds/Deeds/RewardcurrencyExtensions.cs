namespace Vexils.World.Config.Kinds.Deeds;

public static class RewardcurrencyExtensions
{
    public static GameCurrency ToGameCurrency(this RewardCurrency that) =>
        that == RewardCurrency.Credits ? GameCurrency.CREDITS : GameCurrency.CUBITS_REAL;
}
