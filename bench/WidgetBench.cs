using System.Diagnostics;
using Vexils.Game.Ui;
using Vexils.Game.Ui.Kit;
using Vexils.Game.Ui.Kit.Buttons;
using Vexils.Game.Ui.Kit.Readouts;
using Vexils.Game.Ui.Lettering;

namespace Vexils.Bench;

/// <summary>What a crowded screen costs in a frame in which nothing changes.</summary>
public static class WidgetBench
{
    private const float FrameTime = 1 / 60f;
    private const int Frames = 200;

    public static void Run(string[] args)
    {
        GameWindow.Open("Widgets", Screen.DesignWidth, Screen.DesignHeight, isHidden: true);
        var panels = new Row { Width = Length.Fill, Gap = 30, Padding = 30,
            Items = Enumerable.Range(0, 4).Select(Crowd) };
        var root = new WidgetRoot { Items = [panels] };
        Frame.Step(1);
        Console.WriteLine($"{root.GetAllBelow<Widget>().Count()} widgets shown");

        Measure("input, update and layout", () => Frame.StepUnseen(FrameTime));
        var canvas = new Canvas();
        Measure("making triangles", () => root.Paint(canvas), canvas.Flush);
        Measure("whole frame with the graphics driver", () => Frame.Step(FrameTime));
        GameWindow.Close();
    }

    private static Panel Crowd(int number) => new()
    {
        Width = Length.Fill, Gap = 3,
        Items = Enumerable.Range(0, 12).SelectMany(i => new Widget[]
        {
            new PennantButton(
                $"Order {number}.{i}", Icon.Route) { Width = Length.Fill, Height = 36, Face = { Detail = "640" } },
            new Fact("Hull and armour", "211 / 364"),
            new Meter { Value = i / 10f },
        }).Prepend(new Heading("A crowded panel")),
    };

    private static void Measure(string name, Action frame, Action? unmeasured = null)
    {
        var times = new double[Frames];
        long garbage = 0;
        // The first rounds let the compiler finish its work.
        for (int i = -2 * Frames; i < Frames; i++)
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread(), started = Stopwatch.GetTimestamp();
            frame();
            if (i >= 0)
                times[i] = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
            if (i >= 0)
                garbage += GC.GetAllocatedBytesForCurrentThread() - allocated;
            unmeasured?.Invoke();
        }
        Array.Sort(times);
        Console.WriteLine($"{name}: {times[Frames / 2]:0.00} ms, {garbage / Frames} bytes of garbage");
    }
}
