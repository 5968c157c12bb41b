/*
 * Tests the screen where a new captain is made, from its first choices to the start of the game.
 * Open leads from the title to that screen and hands its panel to the test, which clicks and types
 * and then reads the result from Choices or, once the game has begun, from the player. Defaults
 * matter throughout: a new race resets portrait and ship colour, while a typed name stays.
 */
using Vexils.Game.Contexts;
using Vexils.Game.Ui.NewPlayer;

namespace Vexils.Game.Tests.Ui;

public sealed class NewPlayerTests
{
    /// <summary>
    /// Looked up anew on each use. Single expects exactly one text field on the screen.
    /// </summary>
    private static TextField Name => SceneObject.GetAll<TextField>().Single();

    [Theory]
    [InlineData(1080, Language.English, RaceType.People, CharacterType.Trader)]
    [InlineData(1080, Language.Russian, RaceType.Duvivu, CharacterType.Warrior)]
    [InlineData(GameWindow.SmallestHeight, Language.Russian, RaceType.Dirud, CharacterType.Mercenary)]
    [InlineData(720, Language.English, RaceType.Vize, CharacterType.Pirate)]
    public void The_screen_fits(int height, Language language, RaceType race, CharacterType type) => Open(_ =>
    {
        // The race's enum value serves as the toggle's position, so the toggles have to stand in
        // the order of RaceType.
        TestHand.Click(SceneObject.GetAll<RacePanel>().Single().Subtree().OfType<Toggle>().ElementAt((int)race));
        TestHand.Click($"UI_NewPlayer_Class_{type}".Translate());
        Baking.Finish();
        TestScreen.Keep("new-player");
    }, height, language);

    [Fact]
    public void Another_race_brings_its_own_face_colour_and_name() => Open(screen =>
    {
        var first = screen.Choices();
        Assert.Equal((RaceType.People, CharacterType.Trader, "People_1"), (first.Race, first.Type, first.Avatar));
        Assert.True(first is { IsDefaultName: true, IsDefaultPortrait: true, IsDefaultShipColor: true });

        // Going left from the first portrait wraps round to the last, from People_1 to People_20.
        TestHand.Strike(Key.Left);
        ClickColour(8);
        Assert.True(screen.Choices() is { Avatar: "People_20", IsDefaultPortrait: false, IsDefaultShipColor: false });

        TestHand.Click("Zur");
        var zur = screen.Choices();
        // The portrait and colour picked for the former race are gone, and the new race's own are
        // back.
        Assert.Equal(("Zur_1", PlayerConfig.Instance.ShipColors[4]), (zur.Avatar, zur.ShipColor));
        Assert.Contains(zur.Name,
            Enumerable.Range(1, 25)
                .Select(i => LocalizationManager.GetCharacterName(OwnerType.Zur, TShipType.Vexil, i)));
    });

    [Fact]
    public void A_typed_name_stays_has_no_markup_and_is_never_empty() => Open(screen =>
    {
        TestHand.Click(Name);
        // Brackets, angle marks and the space at the end are dropped, but the letters between the
        // brackets stay, which gives FF0000Ada.
        TestHand.Type("[FF0000]<Ada> ");
        TestHand.Click("Vize");
        TestHand.Click("Pirate");
        Assert.True(screen.Choices() is { Name: "FF0000Ada", IsDefaultName: false });

        TestHand.Click(Name);
        // Typing after a click replaces the old name. Blanks alone count as no name, so a default
        // one returns.
        TestHand.Type("  ");
        TestHand.Strike(Key.Enter);
        Assert.True(screen.Choices() is { Name.Length: > 0, IsDefaultName: true });
    });

    [Fact]
    public void Begin_takes_the_chosen_captain_into_space() => Open(_ =>
    {
        TestHand.Click("Dirud");
        TestHand.Click("Corsair");
        TestHand.Strike(Key.Right);
        // Portrait and colour are picked after the race, because choosing a race sets both back.
        ClickColour(9);
        TestHand.Click(Name);
        TestHand.Type("Ada");
        TestHand.Click("Begin");
        GameFixture.SkipComic(GameContext.COMICS_MAIN);
        TestWindow.StepUntil(() => ContextManager.Instance.Current == GameContext.SPACE);
        GameFixture.Settle();

        var player = GameController.Instance.player!;
        Assert.Equal(("Ada", RaceType.Dirud, "Dirud_2"), (player.name, player.pilotRace, player.propAvatar));
        Assert.Equal(PlayerConfig.Instance.ShipColors[9], player.ship.shipColor);
        Assert.Equal(1, player.SkillCur(SkillType.Mobility, true));
        // The comic was the context just before space, so it was played and skipped rather than
        // passed over.
        Assert.Equal(GameContext.COMICS_MAIN, ContextManager.Instance.Previous);
    });

    [Fact]
    public void Escape_leads_back_to_the_title() => Open(_ =>
    {
        TestHand.Strike(Key.Escape);
        GameFixture.Settle();
        Assert.Equal(GameContext.MAIN_MENU, ContextManager.Instance.Current);
    });

    /// <summary>
    /// The index counts from zero and matches the position in PlayerConfig.ShipColors.
    /// </summary>
    private static void ClickColour(int index) =>
        TestHand.Click(SceneObject.GetAll<ShipChoice>().Single().Subtree().OfType<Toggle>().ElementAt(index));

    /// <summary>
    /// Waits for the switch of context to finish before it looks for the panel, which does not
    /// exist at the title.
    /// </summary>
    private static void Open(Action<UINewPlayerPanel> test, int height = 1080, Language language = Language.English) =>
        GameFixture.AtTitle(_ =>
        {
            ContextManager.Instance.SwitchTo(GameContext.CREATE_PLAYER);
            GameFixture.Arrive(GameContext.CREATE_PLAYER);
            test(SceneObject.GetAll<UINewPlayerPanel>().Single());
        }, height, language);
}
