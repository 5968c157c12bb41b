/*
 * Plays the film that opens a new game as a player would, from the title screen with keys and
 * clicks, and checks where it leads. Enter starts it, and from there the helpers Watch and Click
 * step the window until a line of text or a guided spot shows up. Their calls must therefore stand
 * in the order in which the film brings these things. The other tests stop the film with a
 * question, begin after the tutorial is done, or break a ship of the film to see that the game
 * goes on.
 */
using Vexils.Game.Contexts;
using Vexils.Game.Sound;
using Vexils.Game.Tests.Ui;
using Vexils.Game.Tests.Ui.Guidance;
using Vexils.Game.Ui.Guidance;
using static Vexils.World.Tutorial.SpotName;

namespace Vexils.Game.Tests.Intro;

public sealed class IntroFilmTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_new_captain_clicks_through_the_battle_and_wakes_in_the_ward(int height, Language language) =>
        GameFixture.AtTitle(_ =>
        {
            // A set is enough, because the asserts at the end ask whether a sound was wanted, not
            // how often.
            HashSet<SFXType> heard = [];
            // A named function, so that the removal at the end takes away the same handler that
            // was added here.
            void Hear(SFXType sound) => heard.Add(sound);
            SoundManager.Asked += Hear;
            TestHand.Strike(Key.Enter);
            Watch("Intro_Ravuvu", after: 4.3f, "intro-1");
            Watch("Intro_Tordag1", after: 1.5f, "intro-2");
            Click(InSpace, "intro-3a");
            Click(Approach, "intro-3b");
            Click(NextDay, "intro-3c");
            Watch("Intro_Sonira", after: 1.2f, "intro-3d");
            Watch("Intro_Zodire1", after: 1.5f, "intro-4a");
            // Waits for the spot without clicking it, so that Escape comes while the film itself
            // waits for the player. The first Escape brings up the question about skipping, the
            // second takes it away, and the click on the same spot then shows that the film kept
            // its place.
            TestWindow.StepUntil(() => Guide.Instance.Place?.Spot.Name == SpotName.Answer);
            TestHand.Strike(Key.Escape);
            Assert.Contains("Intro_Skip".Translate(), TestHand.Texts());
            TestHand.Strike(Key.Escape);
            Click(SpotName.Answer, "intro-4b");
            Click(InSpace, "intro-5a");
            Click(Attack, "intro-5b");
            Click(NextDay, "intro-5c");
            Watch("Intro_Tordag5", after: 1.3f, "intro-5d");
            Watch("Intro_Zodire2", after: 1.2f, "intro-6");
            Watch("Intro_Ruvaru", after: 3.2f, "intro-7");
            GameFixture.Arrive(GameContext.COMICS_REGEN_FIRST);
            SoundManager.Asked -= Hear;
            Assert.Contains(SFXType.Voice_Ravuvu, heard);
            Assert.Contains(SFXType.ShootLaserManufactured, heard);
            Assert.Contains(SFXType.NewDay, heard);
            // One explosion of the range will do. The comparison goes by the numeric values of the
            // enum, so the explosion sounds must stay next to each other there.
            Assert.Contains(heard, sound => sound is >= SFXType.Explosion_00 and <= SFXType.Explosion_05);
        }, height, language);

    [Fact]
    public void Escape_asks_and_the_film_stands_still_until_it_is_answered() => GameFixture.AtTitle(game =>
    {
        GameSettings.EnableCasualAttackMode(false);
        TestHand.Strike(Key.Enter);
        Watch("Intro_Ravuvu", after: 1, "intro-begins");
        TestHand.Strike(Key.Escape);
        // If the film ran on behind the question, twenty seconds would carry it past its first
        // line. That line is still among the texts afterwards, so the film stood still.
        TestWindow.StepSeconds(20);
        TestScreen.Keep("intro-skip");
        Assert.Contains("Intro_Ravuvu".Translate(), TestHand.Texts());

        // Escape also answers the question with a no: the film continues and reaches its second
        // line.
        TestHand.Strike(Key.Escape);
        TestWindow.StepUntil(() => TestHand.Texts().Contains("Intro_Tordag1".Translate()));
        // Set just before the frame is cleared, so that the asserts below tell whether leaving in
        // mid-film marks the tutorial as complete.
        GameSettings.TutorialComplete(false);
        Frame.Clear();
        Assert.False(GameSettings.IsCasualAttackMode());
        Assert.False(GameSettings.IsTutorialComplete());
        Assert.False(LoadGameCommand.IsSavedGameExists);
    });

    [Fact]
    public void Who_has_seen_the_battle_is_asked_and_may_turn_back_or_begin_with_name_and_face() =>
        GameFixture.AtTitle(_ =>
        {
            // The text of this answer serves twice: while it is on the screen the question is
            // open, and it is also what gets clicked in the end.
            string straight = "Intro_AskNo".Translate();
            // With the tutorial marked as complete, Enter brings up a question instead of the
            // film.
            GameSettings.TutorialComplete(true);
            TestHand.Strike(Key.Enter);
            TestWindow.StepUntil(() => TestHand.Texts().Contains(straight));
            TestWindow.StepSeconds(.5f);
            TestScreen.Keep("intro-again");
            TestHand.Strike(Key.Escape);
            TestWindow.StepUntil(() => !TestHand.Texts().Contains(straight));
            Assert.Equal(GameContext.MAIN_MENU, ContextManager.Instance.Current);

            TestHand.Strike(Key.Enter);
            TestWindow.StepUntil(() => TestHand.Texts().Contains(straight));
            TestWindow.StepSeconds(.5f);
            TestHand.Click(straight);
            GameFixture.Arrive(GameContext.CREATE_PLAYER);

            // Nobody has flown yet, so this was no word against the first flight.
            Assert.True(ServiceLocator.Get<ITutorialService>().playerAgreedToStartTutorial);
        });

    [Fact]
    public void A_film_that_breaks_leads_on_to_the_ward() => GameFixture.AtTitle(game =>
    {
        // The configuration is reached through a static instance and outlives the test, so the
        // finally block empties the weapons again even if the ward is never reached.
        var samovar = IntroConfig.Instance.Ships["samovar"];
        samovar.Weapons = [new() { Type = ItemType.Medicine }];
        try
        {
            TestHand.Strike(Key.Enter);
            GameFixture.Arrive(GameContext.COMICS_REGEN_FIRST);
        }
        finally
        {
            samovar.Weapons = [];
        }

        // Proves that the film really broke. Without this the test would also pass if a medicine
        // among the weapons did no harm.
        Assert.NotEmpty(TestWindow.TakeProblems());
        game.TakeErrors();
    });

    /// <summary>Waits for a line and then watches on.</summary>
    private static void Watch(string line, float after, string picture)
    {
        // Translated on each call, so the same test works in whichever language the fixture has
        // set.
        string text = line.Translate();
        TestWindow.StepUntil(() => TestHand.Texts().Contains(text));
        TestWindow.StepSeconds(after);
        TestScreen.Keep(picture);
    }

    /// <summary>
    /// Waits until the guide points at the spot, gives it another second and takes the picture. The
    /// hand gets no position: it clicks where the guide leads and returns the spot it hit, which
    /// must be the expected one.
    /// </summary>
    private static void Click(SpotName spot, string picture)
    {
        TestWindow.StepUntil(() => Guide.Instance.Place?.Spot.Name == spot);
        TestWindow.StepSeconds(1);
        TestScreen.Keep(picture);
        Assert.Equal(spot, LedHand.Click());
    }
}
