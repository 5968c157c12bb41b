/*
 * Takes single tutorial tasks from the offer to the reward, with the needle as the only guide
 * between them. HearOut leaves one task on offer and accepts it by its sign, FollowToTheEnd clicks
 * what the needle shows until the task counts as completed, and Collect takes the reward and
 * compares the purse. They have to run in this order, because the second reads the task being led
 * and the third the completed one. Two more tests cover what interrupts the leading: a caller, a
 * refusal, the end of its time and the advice setting.
 */
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Talks;
using Vexils.World.Tests;
using Vexils.World.Tests.Tutorial;
using static Vexils.Game.Tests.Ui.Guidance.LedHand;
using static Vexils.World.Tutorial.SpotName;

namespace Vexils.Game.Tests.Ui.Guidance;

/// <summary>Each small task as a player meets it: offered, led by the needle alone, done and paid.</summary>
public sealed class TaskTests
{
    /// <summary>
    /// Serves both as the money given in the setup and as the base of the expected range, so the
    /// two can't drift apart.
    /// </summary>
    private const int Purse = 900;

    private static ITutorialTasksService Tasks => ServiceLocator.Get<ITutorialTasksService>();

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_weapon_is_bought(int height, Language language) => GameFixture.InGame(game =>
    {
        HearOut("BuyWeapon");
        // Finding the ware may take several clicks that scroll the list, hence Distinct.
        Assert.Equal([BarButton, MarketGroup, Ware, Buy], FollowToTheEnd().Distinct());
        TestWindow.StepSeconds(1.5f);
        TestScreen.Keep("task-BuyWeapon-2-told");
        Assert.Contains("UI_Tutorial_RewardWaits".Translate(), TestHand.Texts());
        Collect(game, new Price(Credits: 300));
    }, game =>
    {
        game.Player.propMoney = 5000;
        // The planet has to have a weapon on sale already, since this setup adds none. First
        // throws if no such planet exists.
        game.Player.SetPort(game.Player.CurrentStar.planetList.First(planet =>
            planet.inNormalOwner && planet.GetEquipmentList().Any(ware => ware is Weapon)));
    }, height: height, language: language);

    [Fact]
    public void Goods_are_bought_for_half_of_the_purse() => GameFixture.InGame(game =>
    {
        HearOut("BuyGoods");
        // Compared without Distinct: one click each has to be enough here.
        Assert.Equal([BarButton, Ware, Buy], FollowToTheEnd());
        // With 900 in the purse, 450 to 899 may be left. The upper end proves that something was
        // paid, the lower that no more than half was spent.
        Assert.InRange(game.Player.propMoney, Purse / 2, Purse - 1);
    }, game =>
    {
        var town = game.Player.CurrentStar.planetList.First(planet => planet.inNormalOwner);
        for (int i = 0; i < town.shopGoods.Length; i++)
            town.shopGoods[i].count = 100;
        game.Player.propMoney = Purse;
        game.Player.SetPort(town);
    });

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_jump_is_made(int height, Language language) => GameFixture.InGame(game =>
    {
        HearOut("Jump");
        // The way isn't compared here, but Follow still throws if the needle vanishes or leads in
        // a circle.
        FollowToTheEnd();
        Collect(game, new Price(Credits: 300));
    }, height: height, language: language);

    [Fact]
    public void A_planet_is_landed_on() => GameFixture.InGame(game =>
    {
        HearOut("PlanetLanding");
        // The player starts docked at a base, so the way begins with taking off. Distinct allows
        // for a flight that needs more than one click on the next day.
        Assert.Equal([TakeOff, InSpace, Land, NextDay], FollowToTheEnd().Distinct());
        Collect(game, new Price(Credits: 300));
    }, game => game.Player.SetPort(game.Player.CurrentStar.spaceBases[0]));

    [Fact]
    public void Whoever_calls_is_answered_first() => GameFixture.InGame(game =>
    {
        HearOut("Jump");
        Assert.NotNull(Guide.Instance.Place);
        game.Orders.RiredazGreetsPlayer();
        TestWindow.StepSeconds(2);
        Assert.NotNull(TalkPage.Current);
        // The task goes on, but the needle has to leave while the talk is open. It returns once
        // Escape has ended the talk.
        Assert.Null(Guide.Instance.Place);

        TestHand.Strike(Key.Escape);
        TestWindow.StepSeconds(2);
        Assert.NotNull(Guide.Instance.Place);
    }, game => game.Player.CheatTakeOff());

    [Fact]
    public void She_takes_no_for_an_answer() => GameFixture.InGame(_ =>
    {
        HearOut("Jump");
        // The minus refuses the task: nothing is led and the panel closes, yet the sign has to
        // remain for the click further down.
        TestHand.Click(Button(Icon.Minus));
        TestWindow.StepSeconds(1);
        Assert.Null(Tasks.Led);
        Assert.Empty(SceneObject.GetAll<TaskPanel>());

        // Whoever thinks it over for longer than she leads is heard all the same.
        TestWindow.StepSeconds(TutorialTaskConfig.Instance._guidanceExpirationPeriod + 1);
        TestHand.Click(SceneObject.GetAll<TaskSign>().Single());
        TestWindow.StepSeconds(1);
        Assert.Equal("Jump", Tasks.Led?.Id);
        // One second more than the period of guidance, after which the leading ends by itself. The
        // offer outlives it, as the sign seen at the end shows.
        TestWindow.StepSeconds(TutorialTaskConfig.Instance._guidanceExpirationPeriod + 1);
        Assert.Null(Tasks.Led);

        GameSettings.SetAdvice(false);
        TestWindow.StepSeconds(1);
        Assert.Empty(SceneObject.GetAll<TaskSign>());
        GameSettings.SetAdvice(true);
        TestWindow.StepSeconds(1);
        Assert.Single(SceneObject.GetAll<TaskSign>());
    });

    /// <summary>
    /// Needs exactly one open task panel, and throws otherwise.
    /// </summary>
    private static PennantButton Button(Icon icon) => SceneObject.GetAll<TaskPanel>().Single()
        .GetAllBelow<PennantButton>().First(button => button.Face.Icon == icon);

    /// <summary>
    /// The name for the pictures is built before the first click, while a task is still being led.
    /// Follow adds step and spot, as in task-BuyWeapon-2-1-BarButton.
    /// </summary>
    private static List<SpotName> FollowToTheEnd() =>
        Follow(() => Tasks.Completed is not null, $"task-{Tasks.Led!.Id}-2");

    /// <summary>
    /// Brings a task to the point where it is led. The offer needs a few seconds to appear, and its
    /// id is checked before the click so that a wrong task fails here and not later on the way.
    /// </summary>
    private static void HearOut(string id)
    {
        TaskStages.LeaveOnly(id);
        TestWindow.StepSeconds(3);
        Assert.Equal(id, Tasks.Offered?.Id);
        TestScreen.Keep($"task-{id}-1-offered");
        TestHand.Click(SceneObject.GetAll<TaskSign>().Single());
        TestWindow.StepSeconds(1.5f);
        TestScreen.Keep($"task-{id}-2-led");
    }

    private static void Collect(TestGame game, Price reward)
    {
        // Purse and id are read before the reward is taken, because afterwards the purse has
        // changed and there is no completed task left to ask.
        int money = game.Player.propMoney, cubits = game.Player.propPlatinum;
        string id = Tasks.Completed!.Id;
        // Closes whatever screen the task ended on, so that the button for the reward can be
        // reached.
        GameScreens.Instance.CloseAll();
        GameFixture.Settle();
        TestWindow.StepSeconds(3);
        TestScreen.Keep($"task-{id}-3-done");
        TestHand.Click("UI_Tutorial_TakeReward".Translate());
        TestWindow.StepSeconds(.4f);
        TestWindow.Keep($"task-{id}-4-paid-{Screen.PixelHeight}");
        Assert.Equal(money + reward.Credits, game.Player.propMoney);
        Assert.Equal(cubits + reward.Cubits, game.Player.propPlatinum);
        TestWindow.StepSeconds(1);
        Assert.Null(Tasks.Completed);
        Assert.Empty(SceneObject.GetAll<TaskPanel>());
    }
}
