using Vexils.Game.Art.Flags;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>
/// How a thing is signed from afar: square patches stand still, diamonds fly, and a name is beside each.
/// </summary>
internal static class UIMinimapBadge
{
    private const float LootMark = 6, SmallPatch = 14, LargePatch = 21;
    private const float LineHeight = Caption.LineHeight, ChargeRoom = 17;

    private static readonly TextStyle shipName = Fonts.Strong(TextSize.Small);
    private static readonly TextStyle placeName = Fonts.Strong(TextSize.Note);
    private static readonly TextStyle note = Fonts.Plain(TextSize.Small);

    /// <summary>Suns and planets are large enough to stand for themselves.</summary>
    public static bool HasPatch(MovieObject visual) =>
        visual is MovieActor or MovieTechLevelStation or MovieSpaceContainer;

    /// <summary>From the middle to the edge of its patch, or of the body itself.</summary>
    public static float ReachOf(Sign sign) => !HasPatch(sign.Visual) ? sign.Radius
        : sign.Visual is MovieSpaceContainer ? LootMark
        : sign.IsBoss || sign.Visual is MoviePlayer ? LargePatch
        : SmallPatch;

    public static void PlaceName(Sign sign, List<Rect> taken, bool isPlanning)
    {
        float noteWidth = note.ShownWidth(sign.Note) + (sign.Holder is null ? 0 : ChargeRoom);
        var size = new Vector2(
            MathF.Max(StyleOf(sign).ShownWidth(sign.Name), noteWidth), LineHeight * (sign.Note == "" ? 1 : 2));
        var away = size / 2 + new Vector2(ReachOf(sign)) + new Vector2(sign.IsShip ? 6 : 9, 3);
        Rect At(float x, float y) => Rect.Around(sign.Centre + new Vector2(x, y), size);

        bool isWanted = !sign.IsSelected && (sign.IsPlace || sign.IsHovered || (sign.IsShip && isPlanning));
        float slant = away.Y - LineHeight / 2;
        ReadOnlySpan<Rect> spots =
        [
            At(away.X, 0), At(-away.X, 0), At(0, away.Y), At(0, -away.Y),
            At(away.X, slant), At(away.X, -slant), At(-away.X, slant), At(-away.X, -slant),
        ];
        // A ship's name that stood any farther off could be taken for its neighbour's.
        sign.Caption.Place(taken, sign.IsShip ? spots[..2] : spots, isWanted, sign.IsHovered);
    }

    public static void DrawPatch(Canvas canvas, Sign sign, float opacity)
    {
        float reach = ReachOf(sign);
        if (sign.Visual is MovieSpaceContainer)
        {
            canvas.Diamond(sign.Centre, reach + 2, Palette.Ink.Fade(.7f * opacity));
            canvas.Diamond(sign.Centre, reach, (sign.IsHovered ? Palette.Bone : Palette.Credits).Fade(opacity));
            return;
        }

        var colour = sign.IsHovered ? sign.Colour.Mix(Palette.Bone, .6f) : sign.Colour;
        if (sign.IsShip)
            canvas.Diamond(sign.Centre, reach, Needlework.Patch(colour, opacity));
        else
            canvas.Box(Rect.Around(sign.Centre, new Vector2(2 * reach)), Needlework.Patch(colour, opacity));

        if (sign.Visual is not MoviePlayer)
            canvas.DrawIcon(sign.Icon, sign.Centre, sign.IsShip ? reach * 1.1f : 19, colour.Fade(opacity));
        else if (opacity > .5f)
            canvas.DrawFlag(Owner.You, Rect.Around(sign.Centre + Vector2.UnitX, new Vector2(20, 12)));
    }

    public static void DrawName(Canvas canvas, Sign sign)
    {
        if (sign.Caption is not { Opacity: > 0 and var opacity, Box: var box })
            return;

        // Lines lean towards their patch.
        float lean = Math.Clamp(.5f + (sign.Centre.X - box.Centre.X) / box.Width, 0, 1);
        Vector2 Start(float width, int line) =>
            box.Corner + new Vector2((box.Width - width) * lean, (line + .5f) * LineHeight);

        var colour = sign.IsHovered ? Palette.Bone : sign.IsShip ? sign.Colour : sign.Colour.Mix(Palette.Bone, .35f);
        var style = StyleOf(sign);
        canvas.DrawOutlined(style, sign.Name, Start(style.ShownWidth(sign.Name), 0), Anchor.Left, colour.Fade(opacity));

        var start = Start(note.ShownWidth(sign.Note) + (sign.Holder is null ? 0 : ChargeRoom), 1);
        if (sign.Holder is { } owner)
        {
            canvas.DrawOutlined(Icons.ChargeOf(owner), start + new Vector2(6, 0), 12, Palette.Of(owner).Fade(opacity));
            start.X += ChargeRoom;
        }

        canvas.DrawOutlined(note, sign.Note, start, Anchor.Left, Palette.Dim.Fade(opacity));
    }

    private static TextStyle StyleOf(Sign sign) => sign.IsShip && !sign.IsBoss ? shipName : placeName;
}
