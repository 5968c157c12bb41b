using Vexils.Game.Ui.Port;
using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Tests.Ui.Talks;

public sealed class DialogPanelTests
{
    [Theory]
    [InlineData(Language.English, Screen.DesignHeight)]
    [InlineData(Language.Russian, 720)]
    public void A_talk_begins_at_the_players_word_and_nothing_is_asked_twice_in_it(Language language, int height) =>
        Landed(RelationType.Normal, () =>
        {
            string begin = "UI_Target_Talk".Translate(), work = "FormGov_I_QueryQuest".Translate();
            TestScreen.Keep("dialog-panel-before");
            Assert.Empty(SceneObject.GetAll<TalkPage>());
            TestHand.Click(begin);
            TestWindow.StepSeconds(1);
            TestScreen.Keep("dialog-panel");
            TestHand.Click(work);
            TestWindow.Step();
            Assert.DoesNotContain(work, TestHand.Texts());
            Assert.NotEmpty(SceneObject.GetAll<AnswerButton>());

            ServiceLocator.Get<IDialogService>().GetDialog()!.SetFinished();
            TestHand.Strike(Key.D1);
            TestWindow.Step();
            Assert.Empty(SceneObject.GetAll<TalkPage>());
            TestHand.Click(begin);
            TestWindow.Step();
            Assert.Contains(work, TestHand.Texts());
        }, height, language);

    [Fact]
    public void A_government_at_war_begins_by_itself() => Landed(RelationType.War, () =>
        Assert.True(DialogContext.propMandatoryDialog));

    [Fact]
    public void A_government_that_expects_the_player_begins_by_itself_once() => Landed(RelationType.Normal, () =>
    {
        var orders = ServiceLocator.Get<IPlayerControllerService>();
        for (int landing = 1; landing <= 2; landing++)
        {
            if (landing == 1)
                orders.GotoGov = true;
            var player = GameController.Instance.player!;
            UIManager.Instance.LoadMenu(UIManager.landChatKey, new UIDialogPanel(player.port!, player));
            TestWindow.Step();
            Assert.Equal(landing == 1, SceneObject.GetAll<TalkPage>().Any());
        }
    });

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.Russian)]
    public void An_offer_has_room_for_all_that_a_hunter_wants_to_know(Language language) =>
        Landed(RelationType.Good, () =>
        {
            var galaxy = Galaxy.Instance;
            var planet = (Planet)GameController.Instance.player!.port!;
            planet.currentQuest = new QuestInfo
            {
                type = QuestType.KillShip, planet = planet, summ = 12800, endTurn = galaxy.turn + 112,
                obj = galaxy.allActors.Where(ship => ship is { shipType: TShipType.Transport, Mourner: not null })
                    .MaxBy(ship => ship.Name.Length),
            };
            planet.isQuestGivenAtThisDay = true;
            TestHand.Click("UI_Target_Talk".Translate());
            TestWindow.StepSeconds(1);
            TestHand.Click("FormGov_I_QueryQuest".Translate());
            TestWindow.StepSeconds(1);
            TestScreen.Keep($"dialog-panel-offer-{language}");
            Assert.Contains("UI_Port_Fight".Translate(), TestHand.Texts());
            Assert.Contains(((Character)planet.currentQuest.obj!).Mourner!.name, TestHand.Texts());
            TestHand.Click("FormGov_I_QuestDifficult".Translate());
            TestWindow.StepSeconds(1);
            TestScreen.Keep($"dialog-panel-harder-{language}");
        }, 720, language);

    private static void Landed(
        RelationType relation, Action test, int height = Screen.DesignHeight, Language language = Language.English) =>
        GameFixture.InGame(
            game =>
            {
                UIManager.Instance.LoadMenu(
                    UIManager.landChatKey, new UIDialogPanel(game.Player.port!, game.Player));
                TestWindow.StepSeconds(1);
                test();
            },
            game =>
            {
                var planet = game.Player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize);
                planet.SetRelationTypeToActor(game.Player, relation);
                game.Player.SetPort(planet);
            },
            height: height, language: language);
}
