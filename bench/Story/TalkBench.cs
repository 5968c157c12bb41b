using Vexils.Engine.Text;
using Vexils.World.Tests.Scripts;

namespace Vexils.Bench.Story;

/// <summary>
/// Prints a story as a play: <c>talk PC_part1</c>. Whoever changes what it says reads it here, in both languages, with
/// where each answer leads.
/// </summary>
internal static class TalkBench
{
    public static void Run(string[] args)
    {
        if (args is not [var name, ..] || !ScenarioFilterConfig.Instance.scripts.ContainsKey(name))
        {
            Console.Error.WriteLine("Name a story: talk PC_part1");
            Environment.ExitCode = 2;
            return;
        }

        var (russian, english) = (Read(name, Language.Russian), Read(name, Language.English));
        foreach (var (talk, page) in english.Openings)
            Console.WriteLine($"{talk} begins with {Place(page)}");
        foreach (var (page, same) in russian.Pages.Zip(english.Pages))
        {
            Console.WriteLine($"\n[{page.Number}]\n{Words(page.Text)}\n{Words(same.Text)}");
            foreach (var (way, other) in page.Ways.Zip(same.Ways))
                Console.WriteLine($"    - {Words(way.Text)} / {Words(other.Text)} -> {Place(other.LeadsTo)}");
        }
    }

    private static StoryWalk.Play Read(string name, Language language)
    {
        using var world = new HeadlessWorld();
        LocalizationManager.LoadMain(language);
        world.NewGame(seed: 1);
        return StoryWalk.Read(name);
    }

    private static string Words(string text) => Markup.Strip(text).Trim();

    private static string Place(int page) => page switch
    {
        StoryWalk.Way.House => "the house",
        StoryWalk.Way.Away => "the end",
        StoryWalk.Way.Nowhere => "A BLANK PAGE",
        _ => $"[{page}]",
    };
}
