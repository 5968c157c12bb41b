using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.NewPlayer;

/// <summary>A row of faces that turns round; the one in the middle is chosen.</summary>
public sealed class FaceChoice : Column
{
    public const float RowHeight = 96;

    private const int Reach = 2;
    private const float FaceWidth = RowHeight * .8f, ArrowWidth = 30, FaceGap = 4;

    private static readonly Colour aside = Colour.White.Mix(Colour.Black, .4f);

    private readonly Caption caption = new("UI_NewPlayer_Face");
    private readonly Row strip = new() { Anchor = Anchor.Centre, Gap = FaceGap };
    private readonly Face[] faces;
    private Owner race;

    public FaceChoice()
    {
        (Width, Gap) = (Length.Fill, Sizes.SmallGap);
        faces = [.. Enumerable.Range(-Reach, 2 * Reach + 1)
            .Select(step => new Face(step) { Click = () => Turn(step) })];
        strip.Add(faces);
        Add(caption, new Row
        {
            Width = Length.Fill, IsSolid = true,
            Items =
            [
                Arrow(Icon.Back, Key.Left, -1),
                new Widget { Width = Length.Fill, Clips = true, Margin = (FaceGap, 0), Items = [strip] },
                Arrow(Icon.Forward, Key.Right, 1),
            ],
        });
    }

    /// <summary>Counted from 0.</summary>
    public int Chosen { get; private set; }

    public Action<Owner, int>? Changed { get; set; }

    private int Count => SpeakerModels.FaceCount(race);

    public void Show(Owner shown, int face = 0)
    {
        (race, Chosen) = (shown, face);
        Turn(0);
    }

    protected override bool OnWheel(float notches)
    {
        Turn(-Math.Sign(notches));
        return true;
    }

    protected override void Update() =>
        strip.X = MathF.Abs(strip.X) < .5f ? 0 : strip.X * MathF.Exp(-4 * Clock.UnscaledDelta / Pace.AimTightens);

    private void Turn(int steps)
    {
        Chosen = After(steps);
        strip.X = steps * (FaceWidth + FaceGap);
        Changed?.Invoke(race, Chosen);
        caption.Value = "UI_NewPlayer_FaceCount".Localize("<Number>", $"{Chosen + 1}", "<Count>", $"{Count}");
        foreach (var face in faces)
            face.Picture.Still = Pictures.Face($"{race}_{After(face.Step) + 1}");
    }

    private int After(int steps) => (Chosen + steps + Count) % Count;

    private IconButton Arrow(Icon icon, Key key, int steps) =>
        new(icon) { Width = ArrowWidth, Height = RowHeight, Shortcut = key, Click = () => Turn(steps) };

    private sealed class Face : Button
    {
        public Face(int step)
        {
            (Step, Width, Height) = (step, FaceWidth, RowHeight);
            Add(Picture);
        }

        /// <summary>How far to the right of the chosen one it stands.</summary>
        public int Step { get; }

        public StillView Picture { get; } = new() { Width = Length.Fill, Height = Length.Fill };

        private bool IsLit => Step == 0 || IsHovered;

        protected override void Update() => Picture.Tint = IsLit ? Colour.White : aside;

        protected override void Draw(Canvas canvas) => canvas.Fill(Bounds, Palette.Cloth);

        protected override void DrawOver(Canvas canvas) => canvas.Box(Bounds, new Paint(Colour.Clear)
        {
            Border = IsLit ? Palette.Gold : Palette.Thread.Fade(.3f), BorderWidth = Step == 0 ? 3 : 1,
        });
    }
}
