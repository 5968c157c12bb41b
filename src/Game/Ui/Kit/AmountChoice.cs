namespace Vexils.Game.Ui.Kit;

/// <summary>How many: a step less, a step more, a marker to pull, or a number to click and type.</summary>
public sealed class AmountChoice : Column
{
    private readonly Label number;
    private readonly Label limit = new NoteLabel(size: TextSize.Row) { Anchor = Anchor.Left, Y = 10 };
    private readonly StitchSlider slider = new();
    private readonly IconButton less, more;
    private int count = 1;

    public AmountChoice()
    {
        (Width, Gap, number) = (Length.Fill, 10, new Figures(this));
        less = new IconButton(Icon.Minus, 60) { Shortcut = Key.Minus, Click = () => Count-- };
        more = new IconButton(Icon.Plus, 60) { Shortcut = Key.Plus, Click = () => Count++ };
        slider.Changed = Pull;
        Add(new Row { Width = Length.Fill, Gap = 14, Items = [less, new Spacer(), number, limit, new Spacer(), more] },
            slider);
    }

    public int Most
    {
        get;
        set
        {
            field = Math.Max(0, value);
            (slider.Steps, limit.Text) = (field, "UI_Window_Of".Localize("<Count>", Numbers.Grouped(field)));
            Take(Math.Min(count, field));
        }
    } = 1;

    /// <summary>
    /// From 1 to <see cref="Most"/>, or 0 if there is nothing. Every real change is told, also one by the program.
    /// </summary>
    public int Count
    {
        get => count;
        set => Take(Math.Clamp(value, Math.Min(1, Most), Most));
    }

    public Action<int>? Changed { get; set; }

    /// <summary>There is no number until the player chooses one.</summary>
    public void Clear() => Take(0);

    protected override bool OnWheel(float notches)
    {
        Count += Math.Sign(notches);
        return true;
    }

    /// <summary>The slider also tells of what it was set to from here.</summary>
    private void Pull(float share)
    {
        int pulled = (int)MathF.Round(share * Most);
        if (pulled != count)
            Count = pulled;
    }

    private void Take(int chosen)
    {
        int before = count;
        count = chosen;
        (number.Text, less.IsEnabled, more.IsEnabled) = (Numbers.Grouped(count), count > 1, count < Most);
        slider.Value = count / MathF.Max(1, Most);
        if (count != before)
            Changed?.Invoke(count);
    }

    private sealed class Figures : TitleLabel
    {
        private readonly AmountChoice choice;
        private bool isFresh;

        public Figures(AmountChoice choice) : base("1", TitleSize.Amount) =>
            (this.choice, IsSolid, Anchor) = (choice, true, Anchor.Left);

        protected override void OnFocus(bool hasFocus) => isFresh = hasFocus;

        /// <summary>The first digit begins a new number.</summary>
        protected override void OnTyped(char letter)
        {
            if (!char.IsAsciiDigit(letter))
                return;
            choice.Count = (int)Math.Min(choice.Most, (isFresh ? 0 : 10L * choice.Count) + letter - '0');
            isFresh = false;
        }

        protected override bool OnFocusedKey(Key key)
        {
            if (key == Key.Backspace)
                (choice.Count, isFresh) = (choice.Count / 10, choice.Count < 10);
            return key is Key.Backspace or >= Key.D0 and <= Key.D9;
        }

        protected override void Draw(Canvas canvas)
        {
            base.Draw(canvas);
            if (HasFocus || IsHovered)
                canvas.Line(Bounds.At(Anchor.BottomLeft), Bounds.At(Anchor.BottomRight), 1.6f,
                    HasFocus ? Palette.Gold : Palette.Thread.Fade(.4f), new Dash(9, .62f));
        }
    }
}
