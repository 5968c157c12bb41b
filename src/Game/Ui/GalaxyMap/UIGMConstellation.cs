using Vexils.Game.Art.Territories;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>
/// A constellation on the map. Until it is charted it is a dark patch, with a price once it is next in line.
/// </summary>
public sealed class UIGMConstellation : Column
{
    private const float ButtonHeight = 34, ButtonWidth = 276, NearEnough = 1.05f;

    private static readonly Dash tacking = new(10, .55f);

    private readonly Vector2[] patch, stars;
    private readonly Label label;
    private readonly PriceView price = new() { IsChoice = true };
    private bool isForSale, isCramped;

    public UIGMConstellation(Constellation sector, Action<Constellation> buy)
    {
        (Constellation, Name, Pivot, Gap) = (sector, sector.FName, Anchor.Centre, 4);
        patch = PolygonGenerator.Generate(BorderOf(sector), 5, 26);
        stars = [.. sector.Stars.Select(MapPlaces.Of)];
        label = new TitleLabel(sector.FName)
        {
            Style = Fonts.Title(TitleSize.Tiny) with { Tracking = .36f }, Anchor = Anchor.Top,
        };
        buyButton = new PennantButton("UI_Map_Chart".Translate(), Icon.Lock, PennantKind.Straight)
        {
            Height = ButtonHeight, Anchor = Anchor.Top, IsActive = false, Click = () => buy(sector),
            Face = { IconColour = Palette.Gold, IconSize = 17, End = price },
        };
        buyButton.AsSpot(SpotName.Chart, about => about == sector && buyButton.IsEnabled);
        Add(label, buyButton);
    }

    public Constellation Constellation { get; }

    public PennantButton buyButton { get; }

    public bool Visible { get; private set; }

    /// <summary>Of its name, in the map's units.</summary>
    public Vector2 Place => NameArea.Centre;

    /// <summary>What its name takes of the map from afar.</summary>
    public Rect NameArea { get; private set; }

    /// <param name="otherNames">Of those that have found their places already.</param>
    /// <returns>Where its name is.</returns>
    public Rect Refresh(IEnumerable<MapStar> allStars, List<Rect> otherNames)
    {
        var look = (Constellation.FVisible, Constellation.CanBePurchased());
        if (Place != default && look == (Visible, isForSale))
            return NameArea;

        (Visible, isForSale) = look;
        label.Colour = Palette.Bone.Fade(Visible ? .55f : isForSale ? .7f : .26f);
        buyButton.IsActive = isForSale;
        if (isForSale)
            price.Price = new Price(Constellation.ChartPrice, Constellation.ChartPriceInCubits);

        float width = label.MeasureText().X;
        var size = isForSale ? new Vector2(MathF.Max(width, ButtonWidth), 60) : new Vector2(width, 16);
        NameArea = CalmSpot.Find(Constellation, patch, allStars, otherNames, size);
        isCramped = Visible && CalmSpot.HidesStar(NameArea, allStars);
        return NameArea;
    }

    /// <summary>Whether it isn't charted, and its name or its patch is there.</summary>
    public bool IsClosedAt(Vector2 point, GalaxyMapCameraController camera) =>
        !Visible && (Bounds.Contains(point)
            || patch.Length > 0 && Polygon.Distance(camera.ToMap(point), patch) < 0);

    /// <summary>A name without room waits until one comes nearer.</summary>
    public void Follow(GalaxyMapCameraController camera)
    {
        Position = camera.ToScreen(Place);
        label.IsActive = !isCramped || camera.Zoom > NearEnough;
    }

    /// <summary>Lies under the owners' cloth, and so is not drawn with the name.</summary>
    public void DrawPatch(Canvas canvas, GalaxyMapCameraController camera)
    {
        if (Visible || patch.Length == 0)
            return;

        Span<Vector2> outline = stackalloc Vector2[patch.Length + 1];
        for (int i = 0; i < outline.Length; i++)
            outline[i] = camera.ToScreen(patch[i % patch.Length]);
        canvas.Polygon(outline[..^1], isForSale ? Palette.LitCloth.Fade(.34f) : Palette.Ink.Fade(.3f));
        canvas.Line(outline, 1.2f, Palette.Thread.Fade(isForSale ? .42f : .15f), tacking);
        foreach (var star in stars)
            canvas.Disc(camera.ToScreen(star), isForSale ? 2.6f : 2, Palette.Bone.Fade(isForSale ? .6f : .3f));
    }

    public void DrawLinks(Canvas canvas, GalaxyMapCameraController camera)
    {
        if (!Visible && !isForSale)
            return;

        var colour = Palette.Bone.Fade(Visible ? .28f : .1f);
        foreach (var line in Constellation.FLines)
            canvas.DrawLink(camera.ToScreen(stars[line.S1]), camera.ToScreen(stars[line.S2]), colour);
    }

    /// <summary>
    /// A border that comes back to a corner also crosses itself; going round the middle, it does not.
    /// </summary>
    private static Vector2[] BorderOf(Constellation sector)
    {
        Vector2[] corners = [.. sector.FPBound.Select(line => Vector2.Round(MapPlaces.Of(line.P1)))];
        Vector2[] once = [.. corners.Distinct()];
        if (once.Length == corners.Length)
            return corners;

        var middle = once.Aggregate(Vector2.Add) / once.Length;
        return [.. once.OrderBy(corner => MathF.Atan2(corner.Y - middle.Y, corner.X - middle.X))];
    }
}
