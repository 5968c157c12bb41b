namespace Vexils.World.Tests.Journal;

public sealed class JournalTests
{
    private static IPlayerMessageService Journal => ServiceLocator.Get<IPlayerMessageService>();

    [Fact]
    public void A_load_keeps_the_last_fifty_news_those_of_a_season_and_all_that_is_still_going_on()
    {
        using var game = TestGame.Start();
        var planet = game.Galaxy.planetList[0];
        var probes = Journal.AddExplorerMessage(planet, planet, null);
        Assert.Same(probes, Journal.AddExplorerMessage(planet, planet, null));
        var quest = new QuestInfo { planet = planet, questNumber = 3 };
        Journal.AddQuestMessage(QuestState.InProgress, "taken", quest);
        Journal.AddQuestMessage(QuestState.Done, "done", quest);
        for (int i = 0; i < 60; i++)
            Journal.AddNewsMessageWithTurn($"{i}", game.Galaxy.turn - (i < 6 ? 90 : 89), planet).isRead = i == 59;

        game.SaveAndLoad();

        var entries = Journal.GetMessages();
        var news = entries[PlayerMsgType.News].FindAll(entry => int.TryParse(entry.text, out _));
        Assert.Equal((54, "6", true), (news.Count, news[0].text, news[^1].isRead));
        Assert.Same(game.Galaxy.planetList[0], ((NewsMessage)news[0]).sourceObject);
        Assert.Equal("done", Assert.Single(entries[PlayerMsgType.Quest]).text);
        Assert.Single(entries[PlayerMsgType.Explorers]);
    }

    [Fact]
    public void A_load_forgets_what_others_said_to_each_other_more_than_a_year_ago()
    {
        using var game = TestGame.Start();
        var (log, today) = (ServiceLocator.Get<IDialogLogService>(), game.Galaxy.turn);
        var ships = game.Galaxy.allVexils.Where(vexil => vexil != game.Player).Take(3).ToList();
        game.Galaxy.turn = today - 366;
        log.AddMessage("forgotten", ships[0], ships[1]);
        log.AddMessage("to the player", ships[0], game.Player);
        log.AddMessage("by the player", game.Player, ships[1]);
        log.AddMessage("long ago", ships[1], ships[2]);
        game.Galaxy.turn = today;
        log.AddMessage("again", ships[2], ships[1]);

        game.SaveAndLoad();

        var lines = ServiceLocator.Get<IDialogLogService>().GetChatsLogs().SelectMany(talk => talk.messages)
            .Select(line => line.text).ToList();
        Assert.Equal(["to the player", "by the player", "long ago", "again"], lines.TakeLast(4));
        Assert.DoesNotContain("forgotten", lines);
    }

    [Fact]
    public void The_last_thousand_deeds_are_remembered_across_a_load()
    {
        using var game = TestGame.Start();
        for (int i = 0; i <= 1000; i++)
            ServiceLocator.Get<IPlayerEventService>().NewEvent("TakeLoot").Add(i);

        game.SaveAndLoad();

        var deeds = ServiceLocator.Get<IPlayerEventService>();
        List<PlayerEvent> loot = [];
        deeds.QueryEvents(loot, deed => deed.type == "TakeLoot");
        Assert.Equal(1000, deeds.GetEventsCount());
        Assert.Equal(Enumerable.Range(1001 - loot.Count, loot.Count), loot.Select(deed => (int)deed.data[0]));
    }

    [Fact]
    public void What_was_told_once_is_remembered_through_years_of_trade()
    {
        using var game = TestGame.Start();
        ToldNews.Tell("Once", "text", source: null);
        for (int i = 0; i <= 1000; i++)
            ServiceLocator.Get<IPlayerEventService>().NewEvent("PlayerSellsGoodsToPlanet");

        Assert.True(ToldNews.WasTold("Once"));
        Assert.Equal(1000, ServiceLocator.Get<IPlayerEventService>().GetEventsCount());
    }
}
