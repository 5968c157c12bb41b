namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>Two ways to fly faster, of which one runs at a time. Both can be switched in the middle of a day.</summary>
public sealed class UIOverdrivePanel : SidePanel
{
    private const int Pack = PlayerController.OverdriveChargesInPack;

    public UIOverdrivePanel(Player player) : base(player, "UI_ShortcutPanel_Speed")
    {
        ordinaryOverdrive.Click = ToggleForsage;
        premiumOverdrive.Click = TogglePremiumOverdrive;
        premiumOverdriveBuyBtn.Click = InstantlyBuyOverdrive;
        Rows.Add(ordinaryOverdrive, premiumOverdrive, premiumOverdriveBuyBtn);
    }

    public OverdriveSlot ordinaryOverdrive { get; } = new(Icon.Engine);

    public OverdriveSlot premiumOverdrive { get; } = new(Icon.Boost);

    public PennantButton premiumOverdriveBuyBtn { get; } = new()
    {
        Width = Length.Fill, Height = 42, IgnoresDoubleClick = true,
    };

    protected override bool IsEmpty => false;

    private static int Price => IAPManager.GetPremiumItemPrice(IAPManager.InstantOverdrive, GameCurrency.CUBITS_REAL);

    protected override void Read()
    {
        bool burns = Player.IsForsageEnabled(), drives = Player.IsPremiumOverdriveActive();
        string condition = Drives.EngineConditionText(Player), charges = Drives.OverdriveChargesText;
        bool hasAfterburner = ordinaryOverdrive.IsEnabled = Drives.HasAfterburner(Player);
        ordinaryOverdrive.Hint = hasAfterburner ? "UI_ShortcutPanel_AfterburnerHint".Translate() : null;
        ordinaryOverdrive.Show(
            "UI_ShortcutPanel_AfterburnerName",
            burns ? "UI_ShortcutPanel_SpeedOn"
                : hasAfterburner ? "UI_ShortcutPanel_AfterburnerNote" : "UI_ShortcutPanel_AfterburnerNoSlot",
            hasAfterburner ? condition : "", hasAfterburner ? Drives.EngineCondition(Player) / 100 : 0, burns);
        premiumOverdrive.Show(
            "UI_ShortcutPanel_OverdriveName",
            drives ? "UI_ShortcutPanel_SpeedOn" : "UI_ShortcutPanel_OverdriveNote", charges,
            Drives.OverdriveCharges / (float)OverdriveSlot.Stitches, drives);
        premiumOverdriveBuyBtn.Face.Text = "UI_ShortcutPanel_OverdriveBuy".Localize("<Count>", $"{Pack}");
        (premiumOverdriveBuyBtn.IsEnabled, premiumOverdriveBuyBtn.Hint) = (true, null);
        premiumOverdriveBuyBtn.SetCost(Price);

        Say(Drives.HasOverdrive(Player) ? "" : "UI_ShortcutPanel_OverdriveEmpty".Translate());
        if (burns)
            Pennant.Show(Icon.Engine, condition, isRunning: true);
        else
            Pennant.Show(Icon.Boost, Drives.HasOverdrive(Player) ? charges : "", drives);
    }

    protected override void Forget()
    {
        if (Drives.HasAfterburner(Player))
            Novelty.End(Novelty.Afterburner);
    }

    private void ToggleForsage()
    {
        ReportUse();
        Orders.SwitchForsage();
    }

    private void TogglePremiumOverdrive()
    {
        ReportUse();
        if (Drives.HasOverdrive(Player))
            Orders.SetPremiumOverdriveEnabled(!Player.IsPremiumOverdriveActive());
        else if (Player.propPlatinum < Price)
            InstantlyBuyOverdrive();
        else
            ShowInstantBuyOverdriveWindow();
    }

    private void ShowInstantBuyOverdriveWindow() => UIManager.Instance.ShowYesNoWindow(
        "UI_CubitBuy_OverdriveTitle".Translate(),
        "UI_CubitBuy_OverdriveDesc".Localize("<Turns>", $"{Pack}", "<Cubits>", $"{Price}"),
        HandleBuyOverdriveAnswer,
        yes: "UI_ResurrectionWindow_Instant".Translate(),
        icon: Icon.Boost)?.Yes.Face.SetPrice(Icon.Cubits, Price);

    private void HandleBuyOverdriveAnswer(bool answer)
    {
        if (answer)
            InstantlyBuyOverdrive();
    }

    private void InstantlyBuyOverdrive()
    {
        Orders.BuyInstantOverdrive();
        UpdatePanel();
    }
}
