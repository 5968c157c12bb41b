using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Captain;

/// <summary>A medal that a click opens, or the place where one will hang.</summary>
public sealed class MedalView : Button
{
    private const float Size = 210, Radius = 78;

    private readonly MedalPlace place;

    /// <param name="deeds">What is counted for it; of a steward, the name.</param>
    public MedalView(MedalPlace place, string deeds)
    {
        (this.place, Width, Height, IsEnabled) = (place, Length.Fill, Length.Fill, place.IsWon);
        bool isSteward = place.Type is MedalType.BossRavuvu or MedalType.BossZodire or MedalType.BossRuvaru;

        // Two lines even where one is empty, or the medals of a row would hang at different heights.
        string note = (isSteward ? deeds : $"{deeds}: {Numbers.Grouped(place.Count)}") + "\n";
        if (place.Next is var (grade, count))
        {
            note += "UI_Medals_NextAt".Localize(
                "<Grade>", $"UI_Medals_{grade}".Translate(), "<Count>", Numbers.Grouped(count));
        }

        // Stewards keep theirs to themselves.
        string name = place.Medal.propName;
        if (isSteward && !place.IsWon)
            (name, note) = (deeds, "\n");
        Add(new Column
        {
            Width = Length.Fill, Anchor = Anchor.Centre, Gap = 2,
            Items =
            [
                place.IsWon
                    ? new StillView(Pictures.Of(place.Medal)) { Width = Size, Height = Size, Anchor = Anchor.Top }
                    : new Sketch(DrawPlace) { Width = Size, Height = Size, Anchor = Anchor.Top },
                new StrongLabel(name, colour: place.IsWon ? Palette.Bone : Palette.Dim)
                {
                    Anchor = Anchor.Top, Align = Anchor.Centre,
                },
                new NoteLabel(note, TextSize.Label) { Anchor = Anchor.Top, Align = Anchor.Centre },
            ],
        });
        Click = () => UIManager.Instance.ShowWindow(new UIRewardPanel(place.Medal));
    }

    /// <summary>By the arrows, as if the pointer rested on it.</summary>
    public bool IsChosen { get; set; }

    protected override void Draw(Canvas canvas)
    {
        if (IsChosen || IsHovered && IsEnabled)
            canvas.Box(Bounds, Cloths.Hover with { Top = Cloths.Hover.Top.Fade(.4f), Bottom = null });
    }

    private void DrawPlace(Canvas canvas, Rect box)
    {
        Span<Vector2> ring = stackalloc Vector2[73];
        for (int i = 0; i < ring.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (ring.Length - 1));
            ring[i] = box.Centre + new Vector2(cos, sin) * Radius;
        }

        for (int i = 1; i < ring.Length; i += 2)
            canvas.Line(ring[i - 1], ring[i], 1, Palette.Thread.Fade(.4f));
        canvas.DrawIcon(Icons.ChargeOf(GiverOf(place)), box.Centre, Radius * .8f, Palette.Thread.Fade(.2f));
    }

    private static Owner GiverOf(MedalPlace place) => place.Type switch
    {
        MedalType.BossRavuvu => Owner.Ravuvu,
        MedalType.BossZodire => Owner.Zodire,
        MedalType.BossRuvaru => Owner.Ruvaru,
        _ => IconResolver.GetFlag(place.Owner) ?? Owner.Clan,
    };
}
