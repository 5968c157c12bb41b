namespace Vexils.Bench;

internal static class Arguments
{
    /// <summary>The number that follows a name on the command line.</summary>
    public static int Option(this string[] args, string name, int otherwise) =>
        Array.IndexOf(args, name) is >= 0 and int at && at + 1 < args.Length ? int.Parse(args[at + 1]) : otherwise;
}
