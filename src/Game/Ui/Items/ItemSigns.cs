namespace Vexils.Game.Ui.Items;

/// <summary>
/// Behind an item's name: a diamond for each upgrade, a hexagon for a micro-module, a page if somebody waits for it.
/// </summary>
public sealed class ItemSigns : Widget
{
    private const float Step = 13;

    public ItemSigns() => (Height, Anchor) = (20, Anchor.Left);

    public int Upgrades { get; set; }
    public bool HasModule { get; set; }
    public bool IsForQuest { get; set; }

    public bool IsEmpty => Upgrades == 0 && !HasModule && !IsForQuest;

    /// <summary>On light cloth both are brown.</summary>
    public bool IsOnLight { get; set; }

    protected override void Update() => Width = Upgrades * Step + (HasModule || IsForQuest ? 20 : 0);

    protected override void Draw(Canvas canvas)
    {
        var place = canvas.Snap(Bounds.At(Anchor.Left)) + new Vector2(5, 0);
        for (int i = 0; i < Upgrades; i++, place.X += Step)
            canvas.Diamond(place, 4.5f, IsOnLight ? Palette.NoteOnLight : Palette.Gold);
        if (HasModule || IsForQuest)
            canvas.DrawIcon(HasModule ? Icon.MicroModule : Icon.Journal, place + new Vector2(4, 0), 18,
                IsOnLight ? Palette.NoteOnLight : HasModule ? Palette.Nodes : Palette.Gold);
    }
}
