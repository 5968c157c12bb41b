namespace Vexils.Game.Ui.Kit;

/// <summary>A column that scrolls when it is longer than its room. Add rows to <see cref="Rows"/>.</summary>
public class ScrollList : ScrollView
{
    private const float RoomForBar = 16;

    public ScrollList()
    {
        (Width, Height) = (Length.Fill, Length.Fill);
        Add(Rows, new Thread(this));
    }

    public Column Rows { get; } = new() { Width = Length.Fill, Gap = 6 };

    protected override void Update()
    {
        base.Update();
        Rows.Margin = Rows.Margin with { Right = MostOffset > .5f ? RoomForBar : 0 };
    }

    private sealed class Thread(ScrollView view) : ScrollBar(view)
    {
        protected override void Draw(Canvas canvas)
        {
            if (!IsNeeded)
                return;
            canvas.Line(Bounds.At(Anchor.Top), Bounds.At(Anchor.Bottom), 1, Palette.Thread.Fade(.3f),
                new Dash(9, .62f));
            canvas.Fill(Thumb.Inside((4, 0)), IsHovered ? Palette.Gold : Palette.Thread);
        }
    }
}
