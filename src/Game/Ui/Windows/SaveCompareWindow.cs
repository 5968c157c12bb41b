using Raylib_cs;

namespace Vexils.Game.Ui.Windows;

/// <summary>Two saved games side by side, of which the player keeps one.</summary>
public sealed class SaveCompareWindow : MessageWindow
{
    private readonly List<Texture2D> screenshots = [];

    public SaveCompareWindow(SaveConflict conflict, Action<SavedGameConflictResolution> answered)
        : base(MyPrefabType.UI_CloudSaveCompare, "UI_CloudSave_Title".Translate(),
            $"{conflict.HeaderText}\n{"UI_CloudSave_Hint".Translate()}", Icon.Saved)
    {
        (Panel.Width, Answers.Gap) = (860, 36);
        Answers.Add(Card(conflict.Left, () => answered(SavedGameConflictResolution.Left)),
            Card(conflict.Right, () => answered(SavedGameConflictResolution.Right)));
    }

    protected override void OnDestroyed() => screenshots.ForEach(Raylib.UnloadTexture);

    private Column Card(SaveCard card, Action kept) => new()
    {
        Width = Length.Fill, Gap = Sizes.SmallGap,
        Items =
        [
            new Heading((card.IsLocalGame ? "UI_CloudSave_Here" : "UI_Settings_Cloud").Translate()),
            new Plate(Cloths.Patch) { Width = Length.Fill, Height = 216, Padding = 1, Items = [Screenshot(card.Meta)] },
            new StrongLabel(card.DeviceName),
            new Fact("UI_CloudSave_Saved".Translate(), card.SaveDate),
            new Fact("UI_CloudSave_GameDate".Translate(), card.GameDate),
            new Fact("UI_CloudSave_Credits".Translate(), card.Credits),
            new Fact("UI_CloudSave_Purchases".Translate(), card.Purchases) { Margin = (0, 0, 0, 10) },
            Answer("UI_CloudSave_Keep".Translate(), PennantKind.Plain, Key.None, kept),
        ],
    };

    private Widget Screenshot(SavedGameMeta meta)
    {
        if (meta.Screenshot.ToJPG() is not { } jpeg || Picture.FromJpeg(jpeg) is not { } picture)
            return new IconView(Icon.Flag, 56, Palette.Faint) { Anchor = Anchor.Centre };
        screenshots.Add(picture.ToTexture());
        return new TextureView { Texture = screenshots[^1], Crops = true, Width = Length.Fill, Height = Length.Fill };
    }
}
