namespace Vexils.World.Account;

/// <summary>The shop for map sectors, jammers and boosters. It is local: the purse is the player's own.</summary>
public static class IAPManager
{
    public const string Resurrection = "cubit_booster_resurrection";
    public const string InstantJump = "cubit_booster_jump";
    public const string InstantOverdrive = "cubit_booster_overdrive";
    public const string OverweightPickUp = "equipment_pickup_overweight";

    public const string EquipmentPacker = "equipment_packer";
    public const string RepairKit = "repair_kit";

    public static string GetMapSectorItemId(int sector) => $"map_sector_{sector}";

    /// <summary>-1 for what is not sold, or not for that currency.</summary>
    public static int GetPremiumItemPrice(string itemId, GameCurrency currency) =>
        PremiumCatalog.Instance.Catalog.FirstOrDefault(item => item.ItemId == itemId)?.VirtualCurrencyPrices
            .GetValueOrDefault(currency == GameCurrency.CREDITS ? PremiumCatalog.Credits : PremiumCatalog.Cubits, -1)
                ?? -1;

    public static bool CheckPlayerSolvency(string itemId, GameCurrency currency)
    {
        int price = GetPremiumItemPrice(itemId, currency);
        return price >= 0 && GameController.Instance.player is { } player
            && (currency == GameCurrency.CREDITS ? player.propMoney : player.propPlatinum) >= price;
    }

    /// <summary>Takes the price from the player; the caller hands over the goods. A purchase is saved.</summary>
    public static PurchaseErrorCode Purchase(string itemId, GameCurrency currency)
    {
        int price = GetPremiumItemPrice(itemId, currency);
        if (price < 0 || GameController.Instance.player is not { } player)
            return PurchaseErrorCode.InternalError;
        if (!CheckPlayerSolvency(itemId, currency))
            return PurchaseErrorCode.InsufficientFunds;

        player.SubstractCurrency(currency, price);
        GameController.Instance.AutoSave(true);
        return PurchaseErrorCode.Success;
    }
}
