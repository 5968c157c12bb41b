namespace Vexils.Game.Ui.Windows;

/// <summary>Two saved games side by side, of which the player picks one and then says to keep it.</summary>
public sealed class SaveCompareWindow : MessageWindow
{
    /// <summary>A copy without a game has no figures.</summary>
    private const string Unknown = "—";

    private readonly Label hint = new NoteLabel("UI_CloudSave_Pick".Translate()) { Anchor = Anchor.Centre };
    private readonly PennantButton keep;
    private SavedGameConflictResolution picked;

    public SaveCompareWindow(SaveConflict conflict, Action<SavedGameConflictResolution> answered)
        : base(MyPrefabType.UI_CloudSaveCompare, "UI_CloudSave_Title".Translate(),
            $"{conflict.HeaderText}\n{"UI_CloudSave_Hint".Translate()}", Icon.Saved)
    {
        (Panel.Width, Answers.Gap) = (880, Sizes.Gap);
        Answers.Add(Card(conflict.Left, SavedGameConflictResolution.Left),
            Card(conflict.Right, SavedGameConflictResolution.Right));
        keep = Answer("UI_CloudSave_Keep".Translate(), PennantKind.Gold, Key.Enter, () => answered(picked));
        keep.IsActive = false;
        Panel.Add(new Widget { Width = Length.Fill, Height = Sizes.ButtonHeight, Items = [hint, keep] });
    }

    private Toggle Card(SaveCard card, SavedGameConflictResolution side)
    {
        var mark = new IconView(Icon.Check, 24, Palette.Gold) { IsActive = false };
        var place = new TitleLabel(
            (card.IsLocalGame ? "UI_CloudSave_Here" : "UI_Settings_Cloud").Translate(), TitleSize.Small)
        {
            Width = Length.Fill, Anchor = Anchor.Left,
        };
        var facts = new Column
        {
            Width = Length.Fill, Gap = Sizes.SmallGap,
            Items =
            [
                new Row { Width = Length.Fill, Height = 26, Items = [place, mark] },
                new SavedPicture(card.Meta) { Width = Length.Fill, Height = 204 },
                new StrongLabel(card.DeviceName) { Width = Length.Fill },
                new Fact("UI_CloudSave_Saved".Translate(), card.SaveDate),
                new Fact("UI_CloudSave_GameDate".Translate(), card.GameDate),
                new Fact("UI_CloudSave_Credits".Translate(), card.Meta.Credits < 0 ? Unknown : card.Credits),
                new Fact("UI_CloudSave_Purchases".Translate(), card.Meta.Purchases < 0 ? Unknown : card.Purchases),
            ],
        };
        return new CardToggle
        {
            Width = Length.Fill, Padding = 16, Group = 1, Items = [facts], Changed = isOn => mark.IsActive = isOn,
            Chosen = () => (picked, keep.IsActive, hint.IsActive) = (side, true, false),
        };
    }

    private sealed class CardToggle : Toggle
    {
        protected override void Draw(Canvas canvas) =>
            canvas.Box(Bounds, IsOn ? Cloths.Hover with { BorderWidth = 3 } : IsHovered ? Cloths.Hover : Cloths.Normal);
    }
}
