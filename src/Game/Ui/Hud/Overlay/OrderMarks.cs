using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>
/// The row of patches over a thing: the weapons aimed at it, lit where they reach, the hook that will take it, and the
/// program that runs on it.
/// </summary>
internal static class OrderMarks
{
    private const float Size = 26, Step = 29;

    private static readonly TextStyle days = Fonts.Strong(TextSize.Small);

    /// <summary>Empty when there is nothing to show.</summary>
    public static Rect RowOf(Sign sign, View view)
    {
        int count = sign.Weapons.Count + (IsToBeTaken(sign) ? 1 : 0) + (sign.Program is null ? 0 : 2);
        if (count == 0)
            return default;
        var top = view.ToScreen(sign.Visual.Place - Vector3.UnitZ * UITargetMarker.RadiusOf(sign.Visual));
        return Rect.Around(new Vector2(sign.Centre.X, top.Y - Size / 2 - 9), new Vector2(count * Step, Size));
    }

    public static void Draw(Canvas canvas, Sign sign, View view)
    {
        var next = RowOf(sign, view).At(Anchor.Left) + new Vector2(Step / 2, 0);
        foreach (var (icon, isInRange) in sign.Weapons)
            DrawPatch(canvas, ref next, icon, isInRange ? Palette.Hostile : Palette.Faint);
        if (IsToBeTaken(sign))
            DrawPatch(canvas, ref next, Icon.Loot, Palette.Friendly);
        if (sign.Program is not { } program)
            return;
        DrawPatch(canvas, ref next, program.Icon, Palette.Cubits);
        canvas.DrawOutlined(days, program.DaysLeft, next - new Vector2(Size / 2, 0), Anchor.Left, Palette.Cubits);
    }

    private static bool IsToBeTaken(Sign sign) => sign.Visual is MovieSpaceContainer { IsPickUpMarked: true };

    private static void DrawPatch(Canvas canvas, ref Vector2 centre, Icon icon, Colour colour)
    {
        canvas.Box(canvas.Snap(Rect.Around(centre, new Vector2(Size))), Needlework.Patch(colour));
        canvas.DrawIcon(icon, centre, 18, colour.Mix(Palette.Bone, .3f));
        centre.X += Step;
    }
}
