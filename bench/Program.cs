using Vexils.Bench;
using Vexils.Bench.Saves;

var benches = new Dictionary<string, Action<string[]>>
{
    ["frame"] = FrameBench.Run,
    ["effects"] = EffectsBench.Run,
    ["widgets"] = WidgetBench.Run,
    ["film"] = FilmBench.Run,
    ["galaxy"] = GalaxyBench.Run,
    ["refit"] = RefitBench.Run,
    ["stream"] = StreamBench.Run,
    ["kills"] = KillsBench.Run,
    ["damages"] = DamagesBench.Run,
    ["draws"] = Draws.Run,
    ["economy"] = Vexils.Bench.Living.EconomyBench.Run,
    ["war"] = Vexils.Bench.Living.WarBench.Run,
    ["ships"] = ShipsBench.Run,
    ["draws"] = Vexils.Bench.Draws.Run,
    ["layouts"] = Vexils.Bench.Layouts.Run,
};

if (args.Length == 0 || !benches.TryGetValue(args[0], out var run))
{
    Console.Error.WriteLine($"Name one of: {string.Join(", ", benches.Keys)}");
    return 2;
}

run(args[1..]);
return Environment.ExitCode;
