using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Items;

/// <summary>
/// What one more upgrade would give a thing, feature by feature; one of them can be marked. The workshop puts its
/// button into <see cref="Actions"/>.
/// </summary>
public sealed class UpgradePanel : Panel
{
    private readonly Label title = new TitleLabel(size: TitleSize.Panel) { Wraps = true, Width = Length.Fill };
    private readonly Label kind = new NoteLabel { Width = Length.Fill };
    private readonly Label hint = new PlainLabel { Margin = (0, 4) };
    private readonly Column plates = new() { Width = Length.Fill, Gap = Sizes.SmallGap };
    private readonly Column facts = new() { Width = Length.Fill, Gap = 4 };
    private readonly UpgradeMarks marks = new();
    private FeaturePlate? markedPlate;

    public UpgradePanel()
    {
        IsActive = false;
        Add(new Row { Width = Length.Fill, Items = [title, new HelpButton(Explain)] },
            new Row
            {
                Width = Length.Fill, Gap = 10,
                Items = [kind, new NoteLabel("UI_Workshop_Upgraded".Translate()), marks],
            },
            new Rule(), hint, plates, new Rule { Margin = (0, 8) }, facts, new Spacer(), Actions);
    }

    public Equipment? Item { get; private set; }

    /// <summary>None until one is marked.</summary>
    public UpgradeItemFeature? Marked { get; private set; }

    public Action? MarkChanged { get; set; }

    /// <summary>Where a thread to what is marked ends.</summary>
    public Rect? MarkedPlace => markedPlate is { IsOn: true, IsActiveInHierarchy: true } ? markedPlate.Bounds : null;

    public Column Actions { get; } = new() { Width = Length.Fill, Gap = Sizes.SmallGap };

    /// <param name="features">What can be upgraded: one or two.</param>
    public void Show(Equipment item, IEnumerable<UpgradeItemFeature> features, SpecialistLevel specialist)
    {
        if (Item is null)
            Unroll();
        var card = ItemCard.Of(item, GameController.Instance.player?.ship);

        // The specialists are there to be compared, but an upgrade that is done is no wish for the next.
        var kept = Item == item && marks.Count == card.Upgrades ? Marked : null;
        (Item, Marked, markedPlate) = (item, null, null);
        (title.Text, marks.Count) = (card.Name, card.Upgrades);
        kind.Text = card.Kind;
        hint.Text = (item.IsUpgradable() ? "UI_Workshop_WhatToUpgrade" : "UI_Item_NoMoreUpgrades").Translate();

        List<string> raised = [];
        plates.DestroyChildren();
        if (item.IsUpgradable())
            foreach (var feature in features)
            {
                var gain = ItemComparison.WithUpgrade(item, feature, specialist)!.First(row => row.Old != row.New);
                raised.Add(gain.Key);
                var plate = new FeaturePlate(gain);
                plate.AsSpot(SpotName.Feature, about =>
                    specialist > SpecialistLevel.Low && Equals(about, (item, feature)));
                plate.Changed = isOn => Mark(isOn ? feature : null, plate);
                plates.Add(plate);
                if (feature == kept)
                    (Marked, markedPlate, plate.IsOn) = (feature, plate, true);
            }
        facts.Replace(card.Facts.Where(fact => !raised.Contains(fact.Key))
            .Select(fact => new Fact(fact.Name, fact.ValueText())));
    }

    public void Close()
    {
        if (Item is not null)
            RollUp();
        (Item, Marked, markedPlate) = (null, null, null);
    }

    private void Mark(UpgradeItemFeature? feature, FeaturePlate marked)
    {
        (Marked, markedPlate) = (feature, marked);
        foreach (var other in plates.GetAllBelow<FeaturePlate>())
            other.IsOn = other == marked && feature is not null;
        MarkChanged?.Invoke();
    }

    private void Explain()
    {
        if (Item is not null)
            UIManager.Instance.ShowItemInfoWindow(Item);
    }
}
