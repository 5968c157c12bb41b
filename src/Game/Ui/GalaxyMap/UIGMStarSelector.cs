namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>A charted star on the map: its name, and the marks of what goes on in it.</summary>
public sealed class UIGMStarSelector : Widget
{
    private const float NameDrop = 21, MarkedNameDrop = 36;

    private readonly Label label;
    private float markAside;

    public UIGMStarSelector(Star star)
    {
        (this.star, Name, Place, Width, Height) = (star, star.name, MapPlaces.Of(star), 0, 0);
        Light = Pictures.KindOf(star).Inks[1];
        Radius = Pictures.KindOf(star).Radius * 19;
        Add(label = new PlainLabel(star.name) { Floats = true, Pivot = Anchor.Centre, Outline = Palette.Outline });
    }

    public Star star { get; }

    /// <summary>On the screen, its name included.</summary>
    public Rect Outline => label.Bounds.With(Rect.Around(Position, new Vector2(18)));

    /// <summary>In the map's units.</summary>
    public Vector2 Place { get; }

    public Colour Light { get; }

    public float Radius { get; }

    /// <summary>Whose flag flies here.</summary>
    public Owner? Holder { get; private set; }

    /// <summary>For a star whose name would lie on a neighbour below it.</summary>
    public bool IsNameAbove { get; set; }

    public StarMark? WarMark { get; private set; }

    public StarMark? JammerMark { get; private set; }

    /// <summary>Set on a way that can't be flown without filling the tank here.</summary>
    public StarMark? FuelMark { get; set; }

    public void Refresh(Player player)
    {
        (IsActive, Holder, label.Text) = (star.VisibleOnMap, Allegiance.OfStar(star), star.name);
        WarMark = StarMark.OfWar(star, player);
        JammerMark = star.IsJammed ? StarMark.Jammer : null;
    }

    /// <param name="isMarked">Name and marks make way for the ring around the star.</param>
    public void Stress(bool isStressed, bool isMarked)
    {
        label.Style = isStressed ? Fonts.Strong(TextSize.Note) : Fonts.Plain(TextSize.Label);
        label.Colour = isStressed ? Palette.Bone : Palette.Bone.Mix(Palette.Dim, .5f);
        markAside = isMarked ? 36 : 23;
        label.Y = (isMarked ? MarkedNameDrop : NameDrop) * (IsNameAbove ? -1 : 1);
    }

    protected override void Draw(Canvas canvas)
    {
        float rise = IsNameAbove ? 8 : -8;
        WarMark?.Draw(canvas, Bounds.Corner + new Vector2(markAside, rise));
        JammerMark?.Draw(canvas, Bounds.Corner + new Vector2(-markAside, rise));
        if (FuelMark is not { } fuel)
            return;
        var place = Bounds.Corner + new Vector2(0, IsNameAbove ? markAside : -markAside);
        canvas.Disc(place, 13, Palette.Ink.Fade(.8f));
        fuel.Draw(canvas, place);
    }
}
