namespace Vexils.Bench;

internal static class Arguments
{
    /// <summary>The number that follows a name on the command line.</summary>
    public static int Option(this string[] args, string name, int otherwise) =>
        Array.IndexOf(args, name) is >= 0 and int at && at + 1 < args.Length ? int.Parse(args[at + 1]) : otherwise;

    /// <summary>The galaxies to play, as <c>--seed</c> and <c>--seeds</c> ask for them.</summary>
    public static IEnumerable<int> Seeds(this string[] args, int count = 1) =>
        Enumerable.Range(args.Option("--seed", 1), args.Option("--seeds", count));
}
