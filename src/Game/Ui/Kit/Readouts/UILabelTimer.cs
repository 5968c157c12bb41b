namespace Vexils.Game.Ui.Kit.Readouts;

/// <summary>The time that is left, in its three largest units.</summary>
public sealed class UILabelTimer() : StrongLabel
{
    public void UpdateState(TimeSpan left)
    {
        if (left < TimeSpan.Zero)
            left = TimeSpan.Zero;
        Text = left.Days > 0 ? $"{left.Days}d:{left.Hours:00}h:{left.Minutes:00}m"
            : left.Hours > 0 ? $"{left.Hours:00}h:{left.Minutes:00}m:{left.Seconds:00}s"
            : $"{left.Minutes:00}m:{left.Seconds:00}s";
    }
}
