namespace Vexils.Game.Ui.Kit;

/// <summary>The moods in which a text or a whole slot can be shown.</summary>
public static class ColorPresets
{
    public static Colour ToColour(this ColorPreset preset) => preset switch
    {
        ColorPreset.Highlight => Palette.Gold,
        ColorPreset.Warning => Palette.Hostile,
        ColorPreset.Suggest => Palette.Friendly,
        _ => Palette.Bone,
    };

    /// <summary>Paints all labels and icons in and below a widget.</summary>
    public static void SetColorRecursively(this Widget widget, ColorPreset preset)
    {
        foreach (var label in widget.GetAllBelow<Label>(includeInactive: true))
            label.Colour = preset.ToColour();
        foreach (var icon in widget.GetAllBelow<IconView>(includeInactive: true))
            icon.Colour = preset.ToColour();
    }
}
