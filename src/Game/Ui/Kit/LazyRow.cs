namespace Vexils.Game.Ui.Kit;

/// <summary>A row of a long list. Out of sight, only its height is left of it.</summary>
public sealed class LazyRow : Widget
{
    private const float Ahead = 300;

    private readonly Widget content;
    private float shownWidth;

    public LazyRow(Widget content)
    {
        (this.content, Width) = (content, Length.Fill);
        Add(content);
    }

    protected override void Update()
    {
        if (Bounds.Width != shownWidth)
        {
            // In another width it has another height, for which it has to be laid out once.
            (shownWidth, Height, content.IsActive) = (Bounds.Width, Length.Auto, true);
            return;
        }

        if (GetAbove<ScrollView>() is not { } view)
            return;
        bool isSeen = view.Bounds.Grown(Ahead).Overlaps(Bounds);
        if (isSeen == content.IsActive)
            return;
        (Height, content.IsActive) = (isSeen ? Length.Auto : Bounds.Height, isSeen);
    }
}
