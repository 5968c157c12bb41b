using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vexils.World.Tests.Serialization;

/// <summary>
/// Whoever changes what a class saves is told so here. Layouts.txt holds a number for each saved class and version in
/// which its layout changed; with VEXILS_WRITE_LAYOUTS set, the lines of the version in the making are written anew.
/// </summary>
public sealed class SaveLayoutTests
{
    private const string Command = "VEXILS_WRITE_LAYOUTS=1 dotnet run -c Release --project tests/World.Tests -- "
        + "-class '*SaveLayoutTests'";

    private static readonly int Current = SerializationSettings.Version;

    private static Dictionary<Type, SuperClass> withId = [];

    private static string ListPath { get; } = Path.Combine(SourceFolder(), "Layouts.txt");

    private static bool IsReleased =>
        File.Exists(Path.Combine(SourceFolder(), "..", "Saves", "Samples", $"{Current}.save"));

    [Fact]
    public void Every_layout_is_the_one_that_its_version_stands_for()
    {
        using var game = TestGame.Empty();
        withId = SavedClasses.WithId();
        var known = File.ReadLines(ListPath).Select(Line.Parse).ToList();
        if (Environment.GetEnvironmentVariable("VEXILS_WRITE_LAYOUTS") is not null && !IsReleased)
            known = WriteAnew(known);

        Assert.Multiple([.. SavedClasses.All.Select<Type, Action>(type => () => Check(type, known))]);
    }

    private static void Check(Type type, List<Line> known)
    {
        string name = SavedClasses.NameOf(type);
        var lines = known.FindAll(line => line.Class == name);
        var former = lines.Select(line => line.Version).Append(Current - 1).Where(version => version < Current);
        foreach (var version in former)
        {
            var frozen = lines.FindLast(line => line.Version <= version);
            Assert.True(frozen is null || frozen.Number == Fold(type, version),
                $"{name} no longer reads saves of version {version}, which players have. Put the new member at the end "
                + $"of Serialize, behind: if (archive.Version >= {(IsReleased ? Current + 1 : Current)})");
        }

        Assert.True(lines.LastOrDefault()?.Number == Fold(type, Current),
            $"{name} saves other members than Layouts.txt knows. " + (IsReleased
                ? $"Version {Current} is released: "
                    + "raise SerializationSettings.Version, put the new member behind it, and run"
                : "If that is meant, run") + $"\n{Command}\nand commit Layouts.txt.");
    }

    private static List<Line> WriteAnew(List<Line> known)
    {
        var older = known.FindAll(line => line.Version < Current);
        List<Line> all = [];
        foreach (var type in SavedClasses.All)
        {
            string name = SavedClasses.NameOf(type);
            var lines = older.FindAll(line => line.Class == name);
            string number = Fold(type, Current);
            all.AddRange(lines);
            if (lines.LastOrDefault()?.Number != number)
                all.Add(new Line(name, Current, number));
        }

        File.WriteAllLines(ListPath, all.Select(line => line.ToString()));
        return all;
    }

    private static string Fold(Type type, int version)
    {
        uint number = 2166136261;
        foreach (var letter in Layout(type, version))
            number = (number ^ letter) * 16777619;

        return number.ToString("X8");
    }

    private static string Layout(Type type, int version)
    {
        try
        {
            return SaveArchive.LayoutOf(Fresh(type), version);
        }
        catch (NullReferenceException error)
        {
            throw new InvalidOperationException(
                $"{SavedClasses.NameOf(type)}.Serialize looks into an object that a load may not have filled yet. "
                + "Work out only what is written: archive.Value(archive.IsReading ? default : ...)", error);
        }
    }

    private static ISerializable Fresh(Type type)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        bool canBeMade = type.IsValueType || type.GetConstructor(Any, []) is not null;
        return withId.GetValueOrDefault(type) ?? (ISerializable)(canBeMade
            ? Activator.CreateInstance(type, nonPublic: true)! : RuntimeHelpers.GetUninitializedObject(type));
    }

    private static string SourceFolder([CallerFilePath] string path = "") => Path.GetDirectoryName(path)!;

    private sealed record Line(string Class, int Version, string Number)
    {
        public static Line Parse(string line) =>
            line.Split(' ') is [var name, var version, var number] ? new Line(name, int.Parse(version), number)
                : throw new FormatException($"Layouts.txt: '{line}'");

        public override string ToString() => $"{Class} {Version} {Number}";
    }
}
