namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>
/// Whose kling the player looks like. Putting a disguise on takes a charge; dropping it returns none.
/// </summary>
public sealed class UICamoPanel : SidePanel
{
    private readonly Dictionary<RurerSeries, ChargeSlot> slots = [];
    private RurerSeries? explained;

    public UICamoPanel(Player player) : base(player, "UI_ShortcutPanel_Camo")
    {
        foreach (var series in Enum.GetValues<RurerSeries>())
        {
            slots[series] = Rows.AddChild(
                new ChargeSlot(IconOf(series), ColourOf(series), () => SetCamoCallback(series), () => Explain(series)));
        }
    }

    protected override bool IsEmpty => AllCamoCharges == 0 && !Player.chameleon;

    private int AllCamoCharges => slots.Keys.Sum(Player.GetChameleonCount);

    public static RurerSeries? WornBy(Player player) => player.chameleon ? player.chameleonSeries : null;

    public static string NameOf(RurerSeries series) => $"FormGalaxy_Boss{(int)series + 1}".Translate();

    public static Icon IconOf(RurerSeries series) => Icons.ChargeOf(IconResolver.GetFlag(series));

    public static Colour ColourOf(RurerSeries series) => Palette.Of(IconResolver.GetFlag(series));

    protected override void Forget() => explained = null;

    protected override void Read()
    {
        var worn = WornBy(Player);
        foreach (var (series, slot) in slots)
        {
            int charges = Player.GetChameleonCount(series);
            string? state = series == worn ? "UI_ShortcutPanel_CamoWorn"
                : Player.chameleonDetect[series] ? "UI_ShortcutPanel_CamoKnown"
                : null;
            string count = state is null ? $"{charges}" : $"{state.Translate()} · {charges}";
            slot.IsActive = charges > 0 || series == worn;
            slot.Show(NameOf(series), count, series == worn, series == explained);
        }

        Pennant.Show(Icon.Disguise, $"{AllCamoCharges}", isRunning: worn is not null);
        if (explained is { } asked)
            Say(About(asked, "UI_ShortcutPanel_CamoText"), Palette.Bone);
        else if (worn is not { } on)
            Say((IsEmpty ? "UI_ShortcutPanel_CamoEmpty" : "UI_ShortcutPanel_CamoHelp").Translate());
        else if (Player.chameleonDetect[on])
            Say(About(on, "UI_ShortcutPanel_CamoSeenThrough"), Palette.Warning);
        else
            Say(About(on, "UI_ShortcutPanel_CamoWornHelp"));
    }

    private static string About(RurerSeries series, string key) => key.Localize("<Name>", NameOf(series));

    private void SetCamoCallback(RurerSeries series)
    {
        if (Orders.SwitchChameleon(series))
            ReportUse();
    }

    private void Explain(RurerSeries series)
    {
        explained = series == explained ? null : series;
        UpdatePanel();
    }
}
