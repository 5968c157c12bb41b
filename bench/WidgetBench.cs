using Vexils.Game.Ui;
using Vexils.Game.Ui.Kit;
using Vexils.Game.Ui.Kit.Buttons;
using Vexils.Game.Ui.Kit.Readouts;
using Vexils.Game.Ui.Lettering;

namespace Vexils.Bench;

/// <summary>What a crowded screen costs in a frame in which nothing changes.</summary>
public static class WidgetBench
{
    private const int Count = 200;

    public static void Run(string[] args)
    {
        GameWindow.Open("Widgets", Screen.DesignWidth, Screen.DesignHeight, isHidden: true);
        var panels = new Row { Width = Length.Fill, Gap = 30, Padding = 30,
            Items = Enumerable.Range(0, 4).Select(Crowd) };
        var root = new WidgetRoot { Items = [panels] };
        Frame.Step(1);
        Console.WriteLine($"{root.GetAllBelow<Widget>().Count()} widgets shown");

        Frames.Measure("input, update and layout", Count, Frames.Update);
        var canvas = new Canvas();
        Frames.Measure("making triangles", Count, () => root.Paint(canvas), canvas.Flush);
        Frames.Measure("whole frame with the graphics driver", Count, Frames.Draw);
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
}
