namespace Vexils.Game.Ui.Kit.Buttons;

public sealed partial class PennantFace
{
    private Look look, leaving, wanted;
    private float changed;

    /// <summary>How deep the free end is cut. It stays so where a long note makes the button higher.</summary>
    private float tail;

    private readonly record struct Look(Paint Cloth, Colour Text, Colour Note, Colour Icon)
    {
        public Look Mix(in Look to, float share) => new(Cloth.Mix(to.Cloth, share), Text.Mix(to.Text, share),
            Note.Mix(to.Note, share), Icon.Mix(to.Icon, share));
    }

    private bool IsLight => IsSelected || Kind == PennantKind.Gold;

    protected override void OnEnabled() => wanted = default;

    protected override void Draw(Canvas canvas)
    {
        var box = canvas.Snap(Bounds);
        Vector2 top = box.At(Anchor.TopRight), tip = box.At(Anchor.Right), bottom = box.At(Anchor.BottomRight);
        var cut = new Vector2(note.Wraps ? tail : Cut(box.Height), 0);
        if (Kind >= PennantKind.Straight)
            canvas.Box(box, look.Cloth);
        else if (Kind == PennantKind.Gold)
            canvas.Polygon(
                [box.Corner, top - cut * 1.5f, tip, bottom - cut * 1.5f, box.At(Anchor.BottomLeft)], look.Cloth);
        else
            canvas.Polygon([box.Corner, top, tip - cut, bottom, box.At(Anchor.BottomLeft)], look.Cloth);

        if (Kind == PennantKind.Hostile && button.IsEnabled)
            canvas.Fill(box with { Width = 3 }, Palette.Hostile);
    }

    protected override void DrawOver(Canvas canvas)
    {
        if (!HasNews)
            return;
        var corner = (Icon is null ? label : (Widget)icon).Bounds.At(Anchor.TopRight);
        canvas.Diamond(corner, 5.5f, new Paint(Palette.Gold) { Border = Palette.Ink.Fade(.6f) });
    }

    private static float Cut(float height) => MathF.Round(height * .24f);

    private void FollowState()
    {
        var state = button.State;
        var now = LookIn(state);
        if (now != wanted)
        {
            // A new or a disabled button looks so at once.
            changed = wanted == default || state == ButtonState.Disabled ? 1 : 0;
            (leaving, wanted) = (look, now);
        }
        changed += Clock.UnscaledDelta / (state == ButtonState.Pressed ? Pace.Press : Pace.Hover);
        look = changed >= 1 ? wanted : leaving.Mix(wanted, Ease.Out(changed));
    }

    private Look LookIn(ButtonState state)
    {
        var cloth = ClothIn(state);
        if (state == ButtonState.Disabled)
            return new Look(cloth, Palette.Faint, Palette.Faint, Palette.Faint);
        if (IsLight)
            return new Look(cloth, Palette.OnLight, Palette.NoteOnLight, Palette.OnLight);
        return new Look(cloth, Palette.Bone, Palette.Dim,
            Kind == PennantKind.Hostile ? Palette.Hostile : state == ButtonState.Normal ? Palette.Straw : Palette.Gold);
    }

    private Paint ClothIn(ButtonState state) => (Kind, state) switch
    {
        (PennantKind.Bare, ButtonState.Disabled) => Cloths.Bare,
        (_, ButtonState.Disabled) => Cloths.Disabled,
        _ when IsSelected => state == ButtonState.Hover ? Cloths.SelectedHover : Cloths.Selected,
        (PennantKind.Gold, ButtonState.Hover) => Cloths.GoldHover,
        (PennantKind.Gold, ButtonState.Pressed) => Cloths.GoldPressed,
        (PennantKind.Gold, _) => Cloths.Gold,
        (PennantKind.Hostile, ButtonState.Hover) => Cloths.HostileHover,
        (PennantKind.Hostile, ButtonState.Pressed) => Cloths.HostilePressed,
        (PennantKind.Hostile, _) => Cloths.Hostile,
        (_, ButtonState.Hover) => Cloths.Hover,
        (_, ButtonState.Pressed) => Cloths.Pressed,
        (PennantKind.Bare, _) => Cloths.Bare,
        _ => Cloths.Normal,
    };
}
