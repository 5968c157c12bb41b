using System.Text.RegularExpressions;
using Vexils.World.Foundation.Inspection;

namespace Vexils.World.Tests.Foundation;

public sealed partial class InspectionTests
{
    [Fact]
    public void Each_object_stands_on_the_page_once_and_every_link_leads_somewhere()
    {
        var (one, other) = (new Node("<b>&"), new Node("other"));
        one.Next = other;
        other.Next = one;
        other.Many = [one, other, null];
        using var page = new StringWriter();
        HTMLHelper.Write(page, "<t>", one, found => found is Node);
        string text = $"{page}";
        Assert.Contains("<title>&lt;t&gt;</title>", text);
        Assert.DoesNotContain("<b>&<", text);
        Assert.Equal(["0", "1"], Sections().Matches(text).Select(match => match.Groups[1].Value));
        Assert.Equal(["1", "0", "0", "1"], Links().Matches(text).Select(match => match.Groups[1].Value));
        Assert.DoesNotContain("://", text);
    }

    [Fact]
    public void The_whole_galaxy_fits_on_a_page_and_is_the_same_afterwards()
    {
        using var game = TestGame.Start();
        ulong before = WorldHash.Of(game.Galaxy);
        string page = File.ReadAllText(GalaxyPage.DumpGalaxyToHTML());
        Assert.Contains(game.Player.CurrentStar.name, page);
        var sections = Sections().Matches(page).Select(match => match.Groups[1].Value).ToHashSet();
        Assert.True(sections.Count > 5000);
        Assert.Empty(Links().Matches(page).Select(match => match.Groups[1].Value).Except(sections));
        Assert.InRange(page.Length, 1 << 20, 40 << 20);
        Assert.Equal(before, WorldHash.Of(game.Galaxy));
    }

    [GeneratedRegex("<section id=\"(\\d+)\"")]
    private static partial Regex Sections();

    [GeneratedRegex("<a href=\"#(\\d+)\"")]
    private static partial Regex Links();

    private sealed class Node(string name)
    {
        public Node? Next { get; set; }

        public List<Node?> Many { get; set; } = [];

        public override string ToString() => name;
    }
}
