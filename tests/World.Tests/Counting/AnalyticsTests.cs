namespace Vexils.World.Tests.Counting;

public sealed class AnalyticsTests
{
    private readonly List<string> sent = [];

    [Fact]
    public void Whatever_happens_is_written_down_and_only_some_of_it_may_be_sent()
    {
        using var game = TestGame.Start();
        using (var analytics = new Analytics { MaySend = sent.Add })
        {
            Front.Telemetry = analytics;
            Front.Telemetry.LogEvent("NEW_GAME");
            Front.Telemetry.LogBattleEvent("Player won.", TShipType.Rurer);
            Front.Telemetry.LogEvent("TOPPANEL_PUSH_NODICON");
            Front.Telemetry.LogEvent("STARTSCREEN_PRESSEDPLAYBUTTON");
            Front.Telemetry.LogEvent("ContextTask1100_WeaponBuying_Shown");
            Front.FallSilent();
        }

        string[][] lines = [.. File.ReadLines(UserFolders.EventsFile).Select(line => line.Split('\t'))];
        Assert.Equal(
            ["NEW_GAME", "RegularGameplay_Fight", "TopPanel_Push_NodIcon", "StartScreen_PressedPlayButton",
                "ContextTask1100_WeaponBuying_Shown", "GAME_LEFT"],
            lines.Select(line => line[3]));
        Assert.Equal("""{"battle_result":"Player won.","opponent":"Dominator"}""", lines[1][4]);
        Assert.Equal(["1", "1"], lines[0][1..3]);
        Assert.Contains("\"currency_balance_common_currency\":", lines[^1][4]);
        Assert.Equal(
            ["StartScreen_PressedPlayButton", "ContextTask1100_WeaponBuying_Shown", "GAME_LEFT"],
            sent.Select(line => line.Split('\t')[3]));
    }

    [Fact]
    public void The_file_keeps_the_newest_lines()
    {
        using var game = TestGame.Empty();
        string path = Path.Combine(game.Folder, "events.tsv");
        for (int run = 0; run < 10; run++)
        {
            using var file = new EventFile(path, mostBytes: 1000);
            for (int line = 0; line < 20; line++)
                file.Add($"{run * 20 + line:0000} a line");
        }

        string[] lines = File.ReadAllLines(path);
        Assert.InRange(lines.Length, 30, 85);
        Assert.Equal(Enumerable.Range(200 - lines.Length, lines.Length).Select(line => $"{line:0000} a line"), lines);
    }

    [Fact]
    public void A_disk_that_refuses_costs_the_lines_and_nothing_else()
    {
        using var game = TestGame.Empty();
        string path = Directory.CreateDirectory(Path.Combine(game.Folder, "events.tsv")).FullName;
        using (var file = new EventFile(path))
            file.Add("lost");
        Assert.Single(game.TakeErrors());
    }
}
