namespace Vexils.Game.Ui.Workshop;

/// <summary>The plates behind which specialists stand. Left and right choose between them.</summary>
public sealed class Counter : Bar
{
    public Counter()
    {
        (Width, Height, Anchor, X, Y) = (750, 82, Anchor.Centre, WorkshopPage.BenchX, -49);
        (Padding, Gap) = ((8, 10), 12);
    }

    protected override bool OnKey(Key key)
    {
        int step = key switch { Key.Left => -1, Key.Right => 1, _ => 0 };
        var plates = Children.OfType<Toggle>().ToList();
        if (step == 0 || plates.Count == 0)
            return false;
        int now = plates.FindIndex(plate => plate.IsOn);
        plates[Math.Clamp(now + step, 0, plates.Count - 1)].Press();
        return true;
    }
}
