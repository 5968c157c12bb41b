/*
 * Paints the map from back to front: patches, the owners' cloth, links, arrows, jump range, routes
 * and the glow of the stars, with the player's flag in DrawOver. Places go through the camera to
 * the screen, and lengths that belong to the map are multiplied by its zoom, while line widths and
 * the flag keep their size.
 */
using Vexils.Game.Art.Flags;

namespace Vexils.Game.Ui.GalaxyMap;

public sealed partial class UIGalaxyMapGenerator
{
    private const float MastHeight = 50;

    private static readonly Dash reachStitch = new(11, .5f), laterJump = new(13, .62f), tacked = new(9, .5f);

    protected override void Draw(Canvas canvas)
    {
        foreach (var sector in uiConstellations)
            sector.DrawPatch(canvas, Camera);
        using (canvas.Directly())
        {
            // Origin and size both follow the camera, which keeps the cloth in step with the
            // stars.
            Vector2 corner = Camera.ToScreen(Vector2.Zero), size = clothSize * Camera.Zoom;
            territories!.Draw(corner.X, corner.Y, size.X, size.Y, clothOpacity);
        }

        foreach (var sector in uiConstellations)
            sector.DrawLinks(canvas, Camera);
        foreach (var (from, to) in libertyOpsArrows)
            canvas.DrawArrow(Camera.ToScreen(from), Camera.ToScreen(to), gap: 16);
        canvas.Ring(playerStar.Position, jumpRange * Camera.Zoom, 1.6f, Palette.Gold.Fade(.55f), reachStitch);
        DrawRoutes(canvas);
        DrawStars(canvas);
    }

    protected override void DrawOver(Canvas canvas)
    {
        var foot = canvas.Snap(playerStar.Position);
        // A name above the star needs room: the mast then runs from 62 to 32 above it, otherwise
        // from 50 to 6.
        float mast = MastHeight + (playerStar.IsNameAbove ? 12 : 0), clear = playerStar.IsNameAbove ? 32 : 6;
        canvas.Fill(new Rect(foot.X - 1, foot.Y - mast, 2, mast - clear), Palette.Thread);
        Rect right = new(foot.X + 1, foot.Y - mast, 40, 22), left = right with { X = foot.X - 41 };
        // Changes sides only if that helps; with stars on both sides the flag stays right.
        bool fliesLeft = HidesStar(right) && !HidesStar(left);
        canvas.DrawFlag(Owner.You, fliesLeft ? left : right, fliesLeft);
    }

    private bool HidesStar(Rect flag)
    {
        foreach (var star in stars)
        {
            if (star.IsActive && star != playerStar && star.Outline.Overlaps(flag))
                return true;
        }

        return false;
    }

    private void DrawRoutes(Canvas canvas)
    {
        var from = playerStar.Position;
        // A preview equal to the laid route would only be drawn underneath it.
        if (!preview.AsSpan().SequenceEqual(route))
        {
            // Arguments are evaluated from left to right, so the first is still the old point when
            // the second moves it on to this stop.
            foreach (var stop in preview)
                canvas.DrawJump(from, from = PointOf(stop), Palette.Gold.Fade(.8f), 2, tacked);
        }

        from = playerStar.Position;
        foreach (var stop in route)
            canvas.DrawJump(from, from = PointOf(stop), Palette.Gold, 3.4f, stop == route[0] ? default : laterJump);
        // By now this is the last stop, the goal.
        if (route.Length > 0)
            canvas.Ring(from, 17, 2.2f, Palette.Gold);
        if (hovered is not null && hovered != selected)
            canvas.Ring(hovered.Position, 13, 1.4f, Palette.Bone.Fade(.7f));
        if (selected is not null)
            canvas.DrawAim(selected.Position, aimTightness, Palette.Gold);
    }

    private void DrawStars(Canvas canvas)
    {
        using var directly = canvas.Directly();
        using var additive = Scope.Additive();
        var shader = ShaderProgram.Flat("map-star");
        foreach (var star in stars)
        {
            // The root lets glows grow more slowly than distances: at four times the zoom they are
            // twice as large.
            if (star.IsActive)
                Quad.DrawAround(shader, star.Position, star.Radius * MathF.Sqrt(Camera.Zoom), star.Light);
        }
    }

    private Vector2 PointOf(Star star) => Camera.ToScreen(MapPlaces.Of(star));
}
