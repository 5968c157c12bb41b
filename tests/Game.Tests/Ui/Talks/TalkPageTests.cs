using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Tests.Ui.Talks;

public sealed class TalkPageTests
{
    [Theory]
    [InlineData(Language.English, Screen.DesignHeight)]
    [InlineData(Language.Russian, 720)]
    public void Answers_are_chosen_by_click_digit_and_arrows_and_the_way_back_begins_anew(
        Language language, int height) => GameFixture.InGame(game =>
    {
        game.Player.propMoney = 2_000;
        var talk = new Haggling();
        bool isOver = false;
        var page = UIManager.Instance.UIRoot.AddChild(new TalkPage(
            talk, () => TalkHead.Of(game.Player.CurrentStar.planetList.First(planet => planet.owner != OwnerType.None),
                game.Player), Palette.Gold)
        {
            Finished = () => isOver = true,
        });
        TestWindow.StepSeconds(1);
        TestScreen.Keep($"talk-page-{language}");

        TestHand.Strike(Key.D2);
        Assert.Equal(1_500, game.Player.propMoney);
        TestHand.Strike(Key.D3);
        Assert.Equal(1_500, game.Player.propMoney);
        GameFixture.Settle();
        TestWindow.Step();
        Assert.True(SceneObject.GetAll<AnswerButton>().Single(button => button.Answer.key == "buy").IsEnabled);
        TestHand.Strike(Key.D0);
        Assert.Equal(2, talk.Begun);
        TestHand.Strike(Key.Down);
        TestHand.Strike(Key.Enter);
        TestWindow.Step();
        Assert.True(isOver);
        page.Destroy();
    }, height: height, language: language);

    private sealed class Haggling : DialogContext
    {
        private string words = "";

        public int Begun { get; private set; }

        public override string GetBigText() => words;

        public override void SetText(string text) => words = text;

        public override void M_Main(bool skiptext) => I_Start();

        public override void M_ScriptMain() { }

        protected override void I_Start()
        {
            Begun++;
            words = "UI_FitPanel_Pack_Text".Localize("<Name>", "Magpie");
            Facts.Clear();
            Facts.Add(new TalkFact("UI_Shop_Price", "4 800"));
            Facts.Add(new TalkFact("UI_Market_Stock", "23"));
            Answers.Clear();
            Answers.Add("UI_BottomBar_Back", SetFinished);
            Answers.Add(new Answer("UI_Market_Buy".Translate(), "buy")
            {
                Deed = new Deed(() => { }, new Price(500)) { IsSaved = true }, IsMain = true,
            });
            Answers.Add(new Answer("UI_Market_Sell".Translate(), "dear")
            {
                Deed = new Deed(() => { }, new Price(50_000)), Subject = ItemType.Engine,
                Details = "UI_Fitting_HoldEmpty".Translate(), Amount = "× 5",
            });
            Answers.Add(new Answer("UI_Fitting_Fit".Translate(), "note") { Note = "UI_Market_Wanted".Translate() });
        }
    }
}
