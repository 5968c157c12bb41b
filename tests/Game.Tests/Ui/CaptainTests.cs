/*
 * Tests the captain's page, the purchase windows and the purse in the top bar as a player would
 * use them. The game is brought into the wanted state by setting the player's values, then the
 * page is opened with C and worked by keys and clicks. Results are read both from the player and
 * from the texts on the screen, and pictures are kept along the way. Where a second function is
 * handed to GameFixture.InGame, it prepares the game before the first one runs.
 */
using Vexils.Game.Ui.Captain;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.NewPlayer;

namespace Vexils.Game.Tests.Ui;

public sealed class CaptainTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void The_captain_learns_changes_looks_and_sees_medals_and_ranking(int height, Language language) =>
        GameFixture.InGame(
            game =>
            {
                var player = game.Player;
                player.propFreePoints = 3_900;
                player.debt = 5_500;
                player.SetInfection(Illness.Slepoy, 30);
                player.RurerProgramms[ProgramType.Shock] = 2;
                ServiceLocator.Get<IBoosterService>().AddCharges(BoosterType.Overdrive, 12);
                player.statistic.LiberationSystem[OwnerType.People] = 8;
                player.SetOwner(OwnerType.PirateClan);
                player.IncPirateRankPoints(40);
                player.AddMedal(new MedalInfo(OwnerType.People, MedalType.System, MedalStatus.Silver));
                player.AddMedal(new MedalInfo(OwnerType.PirateClan, MedalType.KillMilitary));
                player.AddMedal(new MedalInfo(OwnerType.Rurer, MedalType.BossZodire));

                TestHand.Strike(Key.C);
                TestWindow.StepSeconds(1);
                TestScreen.Keep("captain-skills");
                // The 40 are the pirate points added above. They are what counts here because the
                // player has been made a member of the clan.
                Assert.Contains(
                    "UI_Captain_RankPoints".Localize("<Count>", "40", "<Next>", "100"), TestHand.Texts());

                var skill = player.FirstIncreasableSkill()!.Value;
                int level = player.SkillBase(skill).value;
                // The rows follow the numbers of the skill type and the first press reaches row 0,
                // so one press more than the number is needed: skill 2 takes three.
                for (int i = 0; i <= (int)skill; i++)
                    TestHand.Strike(Key.Down);
                TestScreen.Keep("captain-next-level");
                TestHand.Strike(Key.Enter);
                Assert.Equal(level + 1, player.SkillBase(skill).value);
                TestWindow.Step(2);
                // The description is built for the level after the raise, so the page must have
                // renewed its text and not only the player's value. Markup is stripped because the
                // screen's texts come without it.
                Assert.Contains(
                    Markup.Strip(LocalizationManager.GetSkillDescription(
                        skill, level + 1, player.SkillCur(skill), choosingCaptain: true)),
                    TestHand.Texts());

                TestHand.Click("UI_Captain_ChangeLooks".Translate());
                TestWindow.StepSeconds(1);
                TestScreen.Keep("captain-looks");
                TestHand.Click(RacePanel.NameOf(RaceType.Zur));
                TestHand.Strike(Key.Enter);
                Assert.Equal((RaceType.Zur, "Zur_1", "Tess"), (player.pilotRace, player.propAvatar, player.name));

                TestHand.Strike(Key.D2);
                TestWindow.StepSeconds(1);
                TestScreen.Keep("captain-medals");
                // The board also holds views that are not enabled, so the first enabled one is
                // looked for.
                TestHand.Click(SceneObject.GetAll<MedalView>().First(medal => medal.IsEnabled));
                TestWindow.StepSeconds(1);
                TestScreen.Keep("captain-medal");
                // Escape leaves the single medal, so that the next key reaches the page and its
                // third tab.
                TestHand.Strike(Key.Escape);

                TestHand.Strike(Key.D3);
                TestHand.Click("UI_Ranking_FindMe".Translate());
                TestWindow.StepSeconds(1);
                TestScreen.Keep("captain-ranking");
            },
            height: height,
            language: language);

    /// <summary>The clan has no medal for pirates, but nearly all others have three for ships shot down.</summary>
    [Fact]
    public void The_board_has_room_for_what_each_medal_takes() => GameFixture.InGame(
        _ =>
        {
            TestHand.Strike(Key.C);
            TestWindow.StepSeconds(1);
            TestHand.Strike(Key.D2);
            TestScreen.Keep("captain-no-medals");
        },
        height: 720,
        language: Language.Russian);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_rank_that_waits_says_where(int height, Language language) => GameFixture.InGame(
        game =>
        {
            // Built before any points are added, so that the same words are first looked for in
            // vain and later found.
            string news = "UI_Captain_RankWaits".Localize("<Rank>", game.Player.NextRankName);
            // One point less than needed must not bring the news; the 30 added later carry the
            // player over the mark.
            game.Player.IncRankPoints(game.Player.NeedPointsForNewRank - 1);
            TestHand.Strike(Key.C);
            TestWindow.StepSeconds(1);
            Assert.DoesNotContain(news, TestHand.Texts());

            // C also closes the page. It is opened anew after the points have changed, so it has
            // to show the new state.
            TestHand.Strike(Key.C);
            game.Player.IncRankPoints(30);
            TestHand.Strike(Key.C);
            TestWindow.StepSeconds(1);
            TestScreen.Keep("captain-rank-waits");
            Assert.Contains(news, TestHand.Texts());
        },
        height: height,
        language: language);

    [Fact]
    public void What_is_missing_for_a_purchase_stands_above_the_answers() => GameFixture.InGame(game =>
    {
        game.Orders.Do(game.Orders.TakingCubits(1));
        // With an empty purse the price of 2 cannot be paid, whatever the player owned before, and
        // the window has to give the reason.
        game.Player.propPlatinum = 0;
        Front.Notices.ShowYesNoWindow(
            "BoosterName_1".Translate(), "BoosterText_1".Localize("<Count>", "10"), _ => { },
            "UI_Market_Buy".Translate(), "UI_Window_NotNow".Translate(), cubits: 2);
        TestScreen.Keep("purchase-too-dear");
        Assert.Contains(IAPManager.WhyTooFewCubits(), TestHand.Texts());
        TestHand.Strike(Key.Enter);
        TestWindow.StepSeconds(.5f);

        // This second window offers a thing sold under an item id, and only its picture is kept.
        UIManager.Instance.ShowWindow(new UIBuyPremiumItem(
            "UI_BottomBar_Map".Translate(), "", Icon.Map, IAPManager.GetMapSectorItemId(2), _ => { }));
        TestScreen.Keep("purchase-two-ways");
    });

    [Fact]
    public void A_cubit_waits_in_the_top_bar_until_a_click_takes_it() => GameFixture.InGame(game =>
    {
        TestWindow.StepSeconds(1);
        // Taken before the first click, so that the comparison at the end counts only what the
        // clicks brought.
        int cubits = game.Player.propPlatinum;
        var purse = SceneObject.GetAll<CubitPurse>().Single();
        TestHand.Hover(purse);
        TestWindow.StepSeconds(1);
        TestScreen.Keep("cubit");

        TestHand.Click(purse);
        GameFixture.Settle();
        // The cubit is already taken by now. This click must add nothing, so the sum ends at one
        // more and not at two.
        TestHand.Click(purse);
        Assert.Equal(cubits + 1, game.Player.propPlatinum);
    });

    [Fact]
    public void A_hasty_second_click_raises_no_second_level() => GameFixture.InGame(game =>
    {
        // Far more points than one level costs, so a lack of points cannot be what stops the
        // second click.
        game.Player.propFreePoints = 100_000;
        TestHand.Strike(Key.C);
        TestWindow.StepSeconds(1);
        var raise = SceneObject.GetAll<SkillRow>().First().GetAllBelow<PennantButton>().Single();
        // Holds the level before the click. The first row on the page is taken to be Accuracy, so
        // a new order of the rows would break the test.
        int spent = game.Player.SkillBase(SkillType.Accuracy).value;
        TestHand.Hover(raise);
        // Both clicks land on the same spot in quick succession, and together they may raise the
        // skill by one level only.
        TestHand.Do(hand => hand.DoubleClick(TestHand.Pixel(raise.Bounds.Centre)));
        Assert.Equal(spent + 1, game.Player.SkillBase(SkillType.Accuracy).value);
    });

    [Fact]
    public void Whoever_has_a_lot_with_him_scrolls_through_it() => GameFixture.InGame(
        game =>
        {
            TestHand.Strike(Key.C);
            TestWindow.StepSeconds(1);
            TestScreen.Keep("captain-laden");

            Assert.Contains(TestHand.Texts(), text => text.StartsWith("Zodire disguise", StringComparison.Ordinal));
            var list = SceneObject.GetAll<ConditionPanel>().Single();
            // No part may reach below the list, and the list itself has to end above the panels at
            // the foot of the screen. The second check matters because a list that simply grew
            // with its contents would pass the first.
            Assert.All(list.Children.OfType<Widget>(), part => Assert.True(part.Bounds.Bottom <= list.Bounds.Bottom));
            Assert.True(list.Bounds.Bottom <= Screen.Height - Sizes.BelowPanels);
        },
        game =>
        {
            game.Player.SetChameleonCount(RurerSeries.Zodire, 1);
            game.Player.AddAllKilngsPrograms(2);
        });
}
