namespace Vexils.Game.Ui.Items;

/// <summary>A place of a ship beside it: a small case with what is fitted there, its name and its condition.</summary>
public sealed class PlaceMark : Button
{
    public const float Size = 56;

    private readonly ItemPicture picture = new(Size) { Anchor = Anchor.Centre };
    private readonly Label name = new StrongLabel(size: TextSize.Small)
    {
        Floats = true, Outline = Palette.Outline, MaxWidth = 138,
    };
    private readonly Meter condition = new() { Floats = true, Width = 48, Height = 4, Count = 8 };
    private readonly bool isBroken;

    /// <param name="isAbove">The name stands above, where the thread leaves downwards.</param>
    /// <param name="unseen">In place of a name, for what a scanner doesn't show.</param>
    public PlaceMark(ShipPlace place, bool isAbove, string? unseen = null)
    {
        (Place, IsSeen, Width, Height) = (place, unseen is null, Size, Size);
        var item = unseen is null ? place.Item : null;
        (picture.Item, picture.Level) = (item, item?.techLevel ?? 0);
        picture.Awaited = IconResolver.GetSlotIcon(place.Kind);
        name.Text = unseen ?? (item is null ? "UI_Fitting_Empty".Translate()
            : place.Kind is SlotType.Weapon or SlotType.Artefact ? item.propName
            : ItemCard.KindOf(place.Kind));
        (name.Anchor, name.Pivot, name.Y) =
            isAbove ? (Anchor.Top, Anchor.Bottom, -4f) : (Anchor.Bottom, Anchor.Top, 3f);
        (condition.Anchor, condition.Pivot, condition.Y) =
            isAbove ? (Anchor.Bottom, Anchor.Top, 6f) : (Anchor.Bottom, Anchor.Top, 26f);
        isBroken = (item as Equipment)?.Broken() == true;
        condition.IsActive = item is not null;
        condition.Value = item is null ? 1 : ItemFacts.ConditionOf(item) / 100;
        Add(picture, name, condition);
    }

    public ShipPlace Place { get; }
    public bool IsSeen { get; }
    public bool IsChosen { get; set; }

    /// <summary>The open tab speaks of it.</summary>
    public bool IsLit { get; set; } = true;

    protected override void Update()
    {
        picture.Frame = IsChosen || State == ButtonState.Hover ? Palette.Gold
            : isBroken ? Palette.Hostile : Palette.Thread.Fade(IsLit ? .8f : .3f);
        picture.IsFaint = !IsLit;
        name.Colour = isBroken ? Palette.Hostile : IsChosen ? Palette.Gold
            : IsLit && picture.Item is not null ? Palette.Bone : Palette.Dim;
        condition.Colour = Meter.ColourOfWear(condition.Value).Fade(IsLit ? 1 : .6f);
    }

    protected override void Draw(Canvas canvas)
    {
        if (IsChosen)
            canvas.Fill(canvas.Snap(Bounds).Grown(3), Palette.Gold);
    }

    protected override bool OnRightClick(Vector2 point)
    {
        if (picture.Item is Equipment item)
            UIManager.Instance.ShowItemInfoWindow(item);
        return true;
    }
}
