namespace Vexils.World.Account;

/// <summary>The charges that the player holds of each booster.</summary>
public interface IBoosterService : IService, ISerializable
{
    int GetChargeCount(BoosterType type);

    bool HasCharges(BoosterType type) => GetChargeCount(type) > 0;

    /// <summary>False when there was no charge to use.</summary>
    bool Use(BoosterType type);

    void AddCharges(BoosterType type, int count);

    /// <summary>Its name, and on the next line what it does and how much of it is left.</summary>
    string GetBoosterText(BoosterType type) =>
        $"BoosterName_{(int)type}".Translate() + "\n"
        + $"BoosterText_{(int)type}".Localize("<Count>", $"{GetChargeCount(type)}");

    float GetPremiumOverdriveFactor() => 2;

    float GetMoneyBoostFactor() => 2;
}
