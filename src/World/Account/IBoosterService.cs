namespace Vexils.World.Account;

/// <summary>The charges that the player holds of each booster.</summary>
public interface IBoosterService : IService, ISerializable
{
    int GetChargeCount(BoosterType type);

    bool HasCharges(BoosterType type) => GetChargeCount(type) > 0;

    /// <summary>False when there was no charge to use.</summary>
    bool Use(BoosterType type);

    void AddCharges(BoosterType type, int count);

    float GetPremiumOverdriveFactor() => 2;

    float GetMoneyBoostFactor() => 2;
}
