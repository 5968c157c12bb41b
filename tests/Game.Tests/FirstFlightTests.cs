using Vexils.Game.Contexts;
using Vexils.Game.Space.Hand;
using Vexils.Game.Start;
using Vexils.Game.Tests.Ui;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.World.Tests;
using static Vexils.Game.Tests.Space.Scenery;

namespace Vexils.Game.Tests;

/// <summary>A new player's first days, from the title screen to the next evening, by mouse and keys alone.</summary>
public sealed class FirstFlightTests
{
    private const int MostDaysForOneThing = 25;

    private static Player Player => GameController.Instance.player!;

    private static GameContext Place => ContextManager.Instance.Current;

    [Fact]
    public void A_new_captain_flies_fights_loots_lands_jumps_and_comes_back_tomorrow() => GameFixture.AtTitle(game =>
    {
        BeginAGame();
        int firstDay = game.Galaxy.turn;
        FlyAStretch();
        Fight(Brigand());
        TakeLoot();
        LandAndTakeOff();
        Jump();
        while (game.Galaxy.turn < firstDay + 10)
            NextDay();

        ulong evening = WorldHash.Of(game.Galaxy);
        SaveAndQuit();
        StartAgain();
        Assert.Equal(evening, WorldHash.Of(game.Galaxy));
        TestScreen.Keep("flight-7-tomorrow");
        FlyAStretch();
    });

    /// <summary>As somebody who has had the first hour, with all its help, before.</summary>
    private static void BeginAGame()
    {
        GameSettings.TutorialComplete(true);
        ServiceLocator.Get<IAccountService>().GetAccountInfo().CountSession();
        TestHand.Click("Menu_Play".Translate());
        TestWindow.StepUntil(() => UIManager.Instance.HasOpenWindow);
        TestHand.Click("Intro_AskNo".Translate());
        GameFixture.Arrive(GameContext.CREATE_PLAYER);
        TestHand.Strike(Key.Space);
        GameFixture.SkipComic(GameContext.COMICS_MAIN);
        Arrive(GameContext.SPACE);
        TestScreen.Keep("flight-1-begin");
    }

    private static void FlyAStretch()
    {
        var start = Player.Position;
        var inward = Vector2.Normalize(-start);
        TestHand.Click(Seen(Player) + 260 * inward);
        Assert.Equal(GlobalTaskType.Move, Player.OrderType);
        DaysUntil(() => Player.OrderType == GlobalTaskType.None);
        Assert.True(Vector2.Distance(start, Player.Position) > 1);
    }

    /// <summary>
    /// The one thing that is staged: whether a beatable ship with cargo comes by in the first days is luck, and so is
    /// whether a pirate is about who is quicker to collect what it leaves.
    /// </summary>
    private static Character Brigand()
    {
        foreach (var rival in Player.CurrentStar.allActorsList.FindAll(actor => actor.shipType == TShipType.Pirate))
            rival.Die(0, false, null);

        var brigand = Player.CurrentStar.allActorsList.First(actor =>
            actor is { isPlayer: false, inSpace: true } and not SpaceBase);
        brigand.ship.position = Player.Position + new Vector2(1, .3f);
        brigand.ship.propHull.hitPoints = 1;
        brigand.AddGoodsTostorage(ItemType.Luxury, 8, 0);
        brigand.SetOrderNone();
        brigand.ship.ClearPath();
        ContextManager.Instance.SwitchTo(GameContext.SPACE);
        GameFixture.Settle();
        return brigand;
    }

    private static void Fight(Character enemy)
    {
        Select(enemy);
        TestScreen.Keep("flight-2-target");
        TestHand.Click("UI_Target_Auto".Translate());
        TestHand.Strike(Key.Space);
        TestWindow.StepUntil(() => !enemy.isAlive);
        TestWindow.StepSeconds(.15f);
        TestWindow.Keep("flight-3-kill");
        GameFixture.Settle();
    }

    private static void TakeLoot()
    {
        var orders = ServiceLocator.Get<IPlayerControllerService>();
        var loot = Player.CurrentStar.itemsDrop.Where(crate => orders.CanLift(crate.item!))
            .MinBy(crate => Vector2.Distance(crate.Position, Player.Position))!;
        int room = Player.ship.FreeSpace();
        TestWindow.StepSeconds(1);
        DoubleClick(Seen(loot));
        GameFixture.Settle();
        DaysUntil(() => Player.ship.FreeSpace() < room);
    }

    private static void LandAndTakeOff()
    {
        var station = Player.CurrentStar.allActorsList.OfType<SpaceBase>()
            .MinBy(port => Vector2.Distance(port.Position, Player.Position))!;
        TestHand.Do(hand => hand.TurnWheel(-30));
        TestWindow.StepSeconds(2.5f);
        TestScreen.Keep("flight-4-from-afar");
        Select(station);
        TestHand.Click("UI_Target_Land".Translate());
        DaysUntil(() => Place == GameContext.STATION);
        TestScreen.Keep("flight-5-port");

        TestHand.Strike(Key.Space);
        Arrive(GameContext.SPACE);
        Assert.False(Player.IsLanded());
    }

    private static void Jump()
    {
        var goal = Player.CurrentStar.starDist.Skip(1).Select(entry => entry.star)
            .First(star => Player.CanJumpTo(star, false));
        TestHand.Strike(Key.M);
        TestWindow.StepSeconds(1);
        TestHand.Click(GameScreens.Instance.Find<MapScreen>()!.Map.GetStarGameObject(goal).Position);
        TestHand.Click("UI_Map_LayRoute".Translate());
        TestScreen.Keep("flight-6-route");
        DaysUntil(() => Player.CurrentStar == goal);
        TestWindow.StepUntil(() => !Player.inWarp);
        GameFixture.Settle();
    }

    private static void SaveAndQuit()
    {
        TestWindow.StepSeconds(2);
        TestHand.Strike(Key.Escape);
        TestHand.Click("UI_Settings_SaveQuit".Translate());
        TestWindow.StepUntil(() => GameWindow.IsQuitting);
    }

    /// <summary>Nothing of the evening is left in memory but the tables and texts.</summary>
    private static void StartAgain()
    {
        Frame.Clear();
        WorldStart.SetupServices();
        MainGame.Create().ShowMainMenu();
        Arrive(GameContext.MAIN_MENU);
        TestHand.Click("Menu_Continue".Translate());
        Arrive(GameContext.SPACE);
    }

    private static void Select(ILogicObject thing)
    {
        TestWindow.StepSeconds(1);
        TestHand.Click(Seen(thing));
        Assert.Same(thing, SpaceSelection.Selected);
        TestWindow.StepSeconds(1);
    }

    private static void DaysUntil(Func<bool> done)
    {
        for (int presses = 0; !done(); presses++)
        {
            Assert.True(presses < MostDaysForOneThing && Player.isAlive, "The order was not carried out.");
            NextDay();
        }
    }

    private static void NextDay()
    {
        int today = Galaxy.Instance.turn;
        TestWindow.StepSeconds(1);
        TestHand.Strike(Key.Space);
        TestWindow.StepUntil(() =>
        {
            if (GameFixture.HangUp())
                ServiceLocator.Get<IPlayerControllerService>().StartMovie();
            return Galaxy.Instance.turn > today;
        });
        GameFixture.Settle();
    }

    private static void Arrive(GameContext place)
    {
        TestWindow.StepUntil(() => Place == place);
        GameFixture.Settle();
        TestWindow.StepSeconds(1);
    }
}
