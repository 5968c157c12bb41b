namespace Vexils.Game.Ui.Drawer;

/// <summary>Where the time goes, since the drawer was opened or the button was pressed.</summary>
public sealed class TimersTab : Column
{
    private const float SecondsBetween = .2f;

    private static readonly string[] headings = ["", "total ms", "µs each", "times", "kB each"];

    private readonly Column table = new() { Width = Length.Fill, Gap = 6 };
    private double next;

    public TimersTab()
    {
        (Width, Height, Gap) = (Length.Fill, Length.Fill, 16);
        Add(new PennantButton("Begin anew") { Click = PerfTimerManager.Forget }, table);
    }

    protected override void Update()
    {
        if (Clock.RealTime < next)
            return;
        next = Clock.RealTime + SecondsBetween;
        var frames = new NoteLabel($"{1 / MathF.Max(Clock.UnscaledDelta, .001f):0} frames a second, "
            + $"{GC.GetTotalMemory(false) >> 20} MB on the heap");
        var clock = GameTimeController.Instance;
        var day = new NoteLabel($"day {clock.totalDaysPast}, step {clock.currentStep}, {clock.timeElapsed:0.00} s");
        table.Replace([Line(headings), .. Enum.GetValues<PerfTimerType>().Select(LineOf), frames, day]);
    }

    private static Row LineOf(PerfTimerType slot)
    {
        var timer = PerfTimerManager.Read(slot);
        double kilobytes = timer.Records == 0 ? 0 : timer.Bytes / 1024.0 / timer.Records;
        return Line(
        [
            $"{slot}", $"{timer.Milliseconds:0}", $"{timer.MicrosecondsEach:0}", $"{timer.Records}", $"{kilobytes:0}",
        ]);
    }

    private static Row Line(string[] cells) => new()
    {
        Width = Length.Fill,
        Items = cells.Index().Select(cell => new PlainLabel(cell.Item)
        {
            Width = cell.Index == 0 ? 240 : Length.Fill, Align = cell.Index == 0 ? Anchor.Left : Anchor.Right,
        }),
    };
}
