var benches = new Dictionary<string, Action<string[]>>
{
    ["frame"] = Vexils.Bench.FrameBench.Run,
    ["widgets"] = Vexils.Bench.WidgetBench.Run,
};

if (args.Length == 0 || !benches.TryGetValue(args[0], out var run))
{
    Console.Error.WriteLine($"Name one of: {string.Join(", ", benches.Keys)}");
    return 2;
}

run(args[1..]);
return Environment.ExitCode;
