using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>The stitched ring around a thing that is pointed at, selected, aimed at or to be picked up.</summary>
public sealed class UITargetMarker(MovieObject visual)
{
    private const float StartsAt = 1.25f, TurnsBy = .5f, Roominess = 1.32f;

    /// <summary>In units of the interface: around a patch, and around the smallest body.</summary>
    private const float AroundPatch = 36, Least = 26;

    private float arrival;

    public MarkerLook Look { get; private set; }

    /// <summary>The radius in the scene of the ring around a thing.</summary>
    public static float RadiusOf(MovieObject visual)
    {
        float radius = visual.Radius * Roominess;
        if (SpaceCameraController.Instance is not { } eye)
            return radius;
        float least = eye.IsFarView && visual is not MovieSpaceContainer && UIMinimapBadge.HasPatch(visual)
            ? AroundPatch : Least;
        return MathF.Max(radius, least / eye.Camera.View.PixelsPerUnit(visual.Place));
    }

    /// <summary>To be told in every frame.</summary>
    public void SetMarker(MarkerLook type)
    {
        arrival = type == Look ? arrival.FadedTo(true, Pace.AimTightens) : 0;
        Look = type;
    }

    public void Draw(Canvas canvas, View view, Colour mood)
    {
        if (Look == MarkerLook.None)
            return;

        float share = Ease.Out(arrival), radius = RadiusOf(visual);
        bool isQuiet = Look is MarkerLook.Hover or MarkerLook.Own;
        int stitches = Math.Clamp((int)(radius * view.PixelsPerUnit(visual.Place) / 14) * 8, 16, 128);
        radius *= isQuiet ? 1 : float.Lerp(StartsAt, 1, share);
        var colour = (Look switch
        {
            MarkerLook.Hover => mood.Mix(Palette.Bone, .6f).Fade(.6f),
            MarkerLook.Own => Palette.Gold.Fade(.5f),
            MarkerLook.Warning => Palette.Hostile,
            MarkerLook.Highlight => Palette.Friendly,
            _ => mood,
        }).Fade(share);

        canvas.DrawFlightCircle(view, visual.Place, radius, isQuiet ? 1.6f : 2.2f, colour, stitches);
        if (Look is MarkerLook.Warning or MarkerLook.Highlight)
            DrawArrowheads(canvas, view, radius, TurnsBy * (1 - share), colour);
    }

    private void DrawArrowheads(Canvas canvas, View view, float radius, float turn, Colour colour)
    {
        var centre = view.ToScreen(visual.Place);
        for (int i = 0; i < 4; i++)
        {
            var tip = view.ToScreen(visual.Place + Needlework.InPlane((i + .5f) * MathF.PI / 2 - turn) * radius * .93f);
            float length = Math.Clamp(Vector2.Distance(tip, centre) * .3f, 11, 20);
            canvas.DrawArrowhead(tip, Vector2.Normalize(centre - tip), length, colour);
        }
    }
}
