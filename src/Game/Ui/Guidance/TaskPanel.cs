using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Guidance;

/// <summary>One task: what to do and what it brings; once it is done, the reward to take.</summary>
public sealed class TaskPanel : Panel
{
    private TaskPanel(Widget words, Widget below)
    {
        (Width, Rod, Padding, Gap) = (440, Palette.Gold, (16, 18, 16, 24), 14);
        Add(new Row
        {
            Width = Length.Fill, Gap = 16,
            Items = [new StillView(Pictures.Face("AI_Girl")) { Width = 64, Height = 80 }, words],
        }, below);
    }

    /// <summary>While the thread leads.</summary>
    public static TaskPanel Leading(TutorialTask task, Action putAway, Action skip)
    {
        var words = new Column
        {
            Width = Length.Fill, Gap = 4, Anchor = Anchor.Left,
            Items =
            [
                new Paragraph(task.Text, TextSize.Value)
                {
                    Style = Fonts.Strong(TextSize.Value), Padding = (0, 0, 30, 0),
                },
                new Row { Gap = Sizes.SmallGap, Items = RewardOf(task) },
            ],
        };
        var below = new Row { Width = Length.Fill, Gap = 12, Items = [new ThreadNote()] };
        if (task.MayBeSkipped)
            below.Add(new PennantButton("UI_Tutorial_Skip".Translate())
            {
                Width = 132, Height = Sizes.SmallButtonHeight, Click = skip, Hint = "UI_Tutorial_SkipHint".Translate(),
            });
        return new TaskPanel(words, below)
        {
            Items =
            [
                new IconButton(Icon.Minus, 30)
                {
                    Click = putAway, Anchor = Anchor.TopRight, Floats = true, X = -10, Y = 12, Face = { IconSize = 16 },
                    Hint = "UI_Tutorial_Later".Translate(),
                },
            ],
        };
    }

    public static TaskPanel Done(TutorialTask task, Action take)
    {
        var head = new Row
        {
            Gap = 10,
            Items =
            [
                new SewnTick { Anchor = Anchor.Left },
                new TitleLabel("UI_Tutorial_Done".Translate(), TitleSize.Small, Palette.Friendly),
            ],
        };
        var button = new PennantButton("UI_Tutorial_TakeReward".Translate(), null, PennantKind.Gold)
        {
            Width = Length.Fill, Click = take,
        };
        (button.Face.DetailIcon, button.Face.Detail) = (Currency(task), Sum(task));
        return new TaskPanel(new Column
        {
            Width = Length.Fill, Gap = 2, Anchor = Anchor.Left,
            Items = [head, new Paragraph(task.Text, TextSize.Row, Palette.Dim)],
        }, button);
    }

    public static Icon Currency(TutorialTask task) => task.Reward.Cubits > 0 ? Icon.Cubits : Icon.Credits;

    public static string Sum(TutorialTask task) =>
        $"+{Numbers.Grouped(Math.Max(task.Reward.Cubits, task.Reward.Credits))}";

    private static Widget[] RewardOf(TutorialTask task)
    {
        var colour = task.Reward.Cubits > 0 ? Palette.Cubits : Palette.Credits;
        return [new IconView(Currency(task), 20, colour), new StrongLabel(Sum(task), colour: colour)];
    }

    /// <summary>A few stitches of gold thread, and what they mean.</summary>
    private sealed class ThreadNote : Widget
    {
        private const float Seam = 60;

        public ThreadNote()
        {
            (Width, Height, Anchor) = (Length.Fill, Sizes.SmallButtonHeight, Anchor.Left);
            Add(new NoteLabel("UI_Tutorial_Follow".Translate()) { Anchor = Anchor.Left, X = Seam + 20 });
        }

        protected override void Draw(Canvas canvas)
        {
            var from = Bounds.At(Anchor.Left) + new Vector2(4, 0);
            canvas.DrawSeam(from, from + new Vector2(Seam, 0));
        }
    }

    /// <summary>A tick that is sewn in two threads.</summary>
    private sealed class SewnTick : Widget
    {
        private const float Knee = 1 / 3f;

        private float age;

        public SewnTick() => (Width, Height) = (26, 22);

        protected override void Update() => age += Clock.UnscaledDelta;

        protected override void Draw(Canvas canvas)
        {
            float share = Ease.Share(age, .2f, .35f);
            Vector2 a = Bounds.Corner + new Vector2(2, 11), b = a + new Vector2(7, 8), c = b + new Vector2(14, -17);
            Sew(a, Vector2.Lerp(a, b, MathF.Min(1, share / Knee)));
            if (share > Knee)
                Sew(b, Vector2.Lerp(b, c, (share - Knee) / (1 - Knee)));

            void Sew(Vector2 from, Vector2 to) =>
                canvas.Line([from, to], 3.4f, Palette.Friendly, new Dash(5.5f, .72f));
        }
    }
}
