/*
 * Draws each nozzle's flame as a glowing line through thirteen screen points, then a short white
 * core over it. Thrust, Dive and colour are read from the HullLook at each draw, so nothing is
 * kept between frames.
 */
namespace Vexils.Game.Art.Hulls;

/// <summary>A ribbon of light behind every engine, bent by the turn, with a short white core.</summary>
internal sealed class EngineFlames(HullLook ship) : Renderer
{
    private const float FullLength = 2.4f;
    private const int Pieces = 12, CorePieces = 4;

    private static readonly float[] fading = [.85f, .62f, .43f, .26f, .13f, .04f, 0];
    private static readonly float[] widths = [1, .28f], coreWidths = [1, .4f];
    private static readonly Colour[] core = [Colour.White.AsLight(.9f), Colour.Black];

    public override bool IsThread => true;

    protected override void Draw(View view)
    {
        if (ship.Thrust <= 0 || !ship.IsSeen)
            return;
        var place = ship.Place;
        // The X row's length is the ship's scale, which the dive shrinks while the flame
        // stretches: at scale 1, full thrust and Dive .5, it is 2.4 * .625 * 6.5 = 9.75.
        float size = place.X.Length(), length = FullLength * ship.Thrust * size * (1 + 11 * ship.Dive);
        if (!view.Sees(place.Translation, length + size))
            return;

        // Both buffers are taken once, outside the nozzle loop, because stackalloc memory is only
        // given back when the method returns.
        Span<Colour> colours = stackalloc Colour[fading.Length];
        var flame = ship.FlameColour ?? ship.Hull.Livery.Light;
        for (int i = 0; i < fading.Length; i++)
            colours[i] = flame.AsLight(fading[i]);
        Span<Vector2> points = stackalloc Vector2[Pieces + 1];
        var backwards = -Transform.Forward * length;
        // M12 over the scale is how far the ship's side axis tips up or down, from -1 to 1. A
        // level ship gets a straight flame.
        var bend = Vector3.Cross(Vector3.UnitY, backwards) * (place.M12 / size * 1.1f);

        for (int n = 0; n < ship.Hull.Nozzles.Count; n++)
        {
            var nozzle = ship.Hull.Nozzles[n];
            var start = Vector3.Transform(nozzle.Place, place);
            for (int i = 0; i <= Pieces; i++)
            {
                float way = i / (float)Pieces;
                // The cube keeps the root in line with the nozzle: half way along, only an eighth
                // of the bend shows.
                points[i] = view.ToScreen(start + backwards * way + bend * (way * way * way));
            }
            float width = nozzle.Radius * size * view.PixelsPerUnit(start) * 1.25f;
            ThreadLine.DrawGlow(points, width, colours, widths);
            // The core follows the first five points, a third of the flame, and is left out where
            // the flame is too thin to show it.
            if (width > 2)
                ThreadLine.DrawGlow(points[..(CorePieces + 1)], width * .55f, core, coreWidths);
        }
    }
}
