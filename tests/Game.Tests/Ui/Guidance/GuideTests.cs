/*
 * Plays a running game through scripted input and checks what the guiding needle points at, what
 * the veil lets through and when the needle stays away. A test hands the guide a lesson with Lead,
 * which sets the leader and steps half a second. Await then returns the place once the needle has
 * rested there, while Follow clicks place after place until a condition holds and returns the
 * names in click order. Await and Follow throw if the needle fails to come, so a call without an
 * assertion is a check too. The game passed to the tests is changed by their setup before the
 * steps begin.
 */
using Vexils.Game.Space.Hand;
using Vexils.Game.Tests.Space;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.GalaxyMap;
using Vexils.Game.Ui.Hud.Targets;
using Vexils.World.Tests;
using static Vexils.Game.Tests.Ui.Guidance.LedHand;
using static Vexils.World.Tutorial.SpotName;

namespace Vexils.Game.Tests.Ui.Guidance;

public sealed class GuideTests
{
    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Only_what_is_lit_can_be_used(int height, Language language) => GameFixture.InGame(game =>
    {
        var ship = Scenery.Ships(game)[0];
        Lead(Approach, ship, "UI_NewTutor_Attack".Translate(), isVeiled: true);
        // The lesson asks for Approach, but nothing is selected yet, so the needle has to begin
        // with the ship itself, in space.
        Assert.Equal(InSpace, Await().Spot.Name);
        TestWindow.StepSeconds(1);
        TestScreen.Keep("guide-ship");

        int day = game.Galaxy.turn;
        TestHand.Click(new Vector2(500, 300));
        TestHand.Do(hand => hand.RightClick(TestHand.Pixel(new Vector2(500, 300))));
        TestHand.Strike(Key.Space);
        TestHand.Strike(Key.M);
        TestHand.Do(hand => hand.TurnWheel(-5));
        TestWindow.StepSeconds(.5f);
        // A click, a right click, two keys and the wheel have gone to places outside the lit ship.
        // One tuple shows that none got through: no order, the same day, no map and no far view.
        Assert.Equal((GlobalTaskType.None, day, false, false), (game.Player.OrderType, game.Galaxy.turn,
            GameScreens.Instance.Current is MapScreen, Scenery.Eye.IsFarView));

        var seen = Scenery.Seen(ship);
        TestHand.Drag(new Vector2(500, 300), new Vector2(420, 300));
        // Looking around stays possible under the veil. The pull is 80 units long and the ship has
        // to move by more than 40 on the screen, without the pull being taken for an order.
        Assert.True(Vector2.Distance(seen, Scenery.Seen(ship)) > 40, "Dragging doesn't look around.");
        Assert.Equal(GlobalTaskType.None, game.Player.OrderType);

        Follow(() => game.Player.OrderType != GlobalTaskType.None);
        Lead(NextDay, isVeiled: true, text: "UI_Tutorial_TakeOff".Translate());
        Await();
        TestWindow.StepSeconds(1);
        TestScreen.Keep("guide-next-day");
        TestHand.Strike(Key.M);
        Assert.False(GameScreens.Instance.Current is MapScreen);
        // The same key was swallowed while the ship was lit. Now that the next day is lit it has
        // to work, whereas M, struck just before, still opens no map.
        TestHand.Strike(Key.Space);
        TestWindow.StepUntil(() => game.Galaxy.turn > day);
    }, Scenery.InTheOpen, height: height, language: language);

    [Fact]
    public void The_needle_leaves_the_card_readable_where_there_is_room_beside_it() => GameFixture.InGame(
        game =>
        {
            var (foe, words) = (Scenery.Ships(game)[0], "UI_Tutorial_AutoAttack".Translate());
            // Selected before the lesson starts, so that the target card is already open when the
            // needle has to find room for its words.
            SpaceSelection.Select(foe);
            TestWindow.StepSeconds(1.5f);
            Lead(AutoAttack, foe, words, isVeiled: true);
            Await();
            TestWindow.StepSeconds(1);
            TestScreen.Keep("guide-card");
            var label = SceneObject.GetAll<Label>().Single(label => label.Text == words).Bounds;
            var card = SceneObject.GetAll<TargetMenu>().Single().Panel!.Bounds;
            // Within gives the part that both rectangles share, and an empty one means that the
            // label leaves the card uncovered.
            Assert.True(label.Within(card).IsEmpty, $"{label} lies on {card}.");
        },
        game =>
        {
            Scenery.InTheOpen(game);
            var foe = Scenery.Ships(game)[0];
            // Puts the foe four units to one side of the player and two along the other axis, so
            // that the layout under test doesn't depend on where the ship happened to be.
            foe.ship.position = game.Player.Position + new Vector2(-4, 2);
            foe.relations.SetValueToCalculated(game.Player, new Percent(0));
        },
        language: Language.Russian);

    [Fact]
    public void Enter_gives_the_order_that_the_needle_points_at() => GameFixture.InGame(game =>
    {
        Lead(Approach, Scenery.Ships(game)[0], isVeiled: true);
        // Follow asks its condition before each click, so it stops with the needle on Approach and
        // leaves that button unclicked. The order can then come from Enter alone.
        Follow(() => Guide.Instance.Place?.Spot.Name == Approach);
        TestHand.Strike(Key.Enter);
        Assert.Equal(GlobalTaskType.Follow, game.Player.OrderType);
    }, Scenery.InTheOpen);

    [Fact]
    public void Whoever_hesitates_is_helped_and_whoever_goes_on_briskly_is_not() => GameFixture.InGame(game =>
    {
        var steps = Scenery.Ships(game).Take(3).Select(ship => new Spot(InSpace, ship));
        foreach (var step in steps)
        {
            // Every new lesson starts the wait of 4 seconds again. Three lessons of 3 seconds make
            // 9 seconds in which the needle stays away, because no single one lasts long enough.
            Guide.Instance.Leader = () => new Lesson(step) { After = 4 };
            TestWindow.StepSeconds(3);
            Assert.Null(Guide.Instance.Place);
        }

        // The last lesson goes on: 3 + 1.5 = 4.5 seconds exceed its wait of 4, so now the needle
        // comes.
        TestWindow.StepSeconds(1.5f);
        Assert.NotNull(Guide.Instance.Place);
    }, Scenery.InTheOpen);

    [Fact]
    public void Escape_is_always_open_and_a_question_comes_first() => GameFixture.InGame(game =>
    {
        Lead(InSpace, Scenery.Ships(game)[0], isVeiled: true);
        Await();
        TestHand.Strike(Key.Escape);
        TestWindow.StepSeconds(.5f);
        // Escape got through the veil, and the needle has given way to what it opened. The second
        // Escape has to bring it back, or else Await throws.
        Assert.Null(Guide.Instance.Place);
        TestHand.Strike(Key.Escape);
        Await();
    }, Scenery.InTheOpen);

    [Fact]
    public void What_is_out_of_sight_is_led_to_as_well() => GameFixture.InGame(game =>
    {
        var (star, ship) = (game.Player.CurrentStar, Scenery.Ships(game)[0]);
        // Led returns one name per click without removing repeats, so this also proves that the
        // way takes exactly three clicks.
        Assert.Equal([BarButton, SpotName.Star, Route], Led(Route, Neighbour(game), () => game.Player.OrderType != 0));

        GameScreens.Instance.CloseAll();
        // Moves the view 50 units away, so that the needle has to lead to a ship that is out of
        // sight.
        Scenery.Eye.LookAt(Scenery.Eye.Position - new Vector3(50, 0, 0));
        TestWindow.StepSeconds(1);
        Lead(InSpace, ship);
        Await();
        TestScreen.Keep("guide-away");
        Follow(() => SpaceSelection.Selected == ship);

        var port = star.allActorsList.OfType<SpaceBase>().First(port => port.IsLandingAllowed(game.Player));
        Lead(Land, port);
        Await();
        TestScreen.Keep("guide-port");
        Follow(() => game.Player.OrderType == GlobalTaskType.Land);
    }, Scenery.InTheOpen);

    [Fact]
    public void A_quest_that_was_taken_off_the_list_in_flight_is_led_to_in_the_journal() => GameFixture.InGame(game =>
    {
        var quest = new QuestInfo
        {
            type = QuestType.SendLetter, planet = game.Player.CurrentStar.planetList[0],
            obj = Neighbour(game).planetList[0], endTurn = game.Galaxy.turn + 30, questNumber = 1,
        };
        ServiceLocator.Get<IQuestService>().QuestAccept(game.Player, quest, 0);
        var messages = ServiceLocator.Get<IPlayerMessageService>();
        // With the quest's messages gone from the list, the needle has to take the way over the
        // bar button.
        messages.GetMessages()[PlayerMsgType.Quest].ForEach(messages.DeleteMessage);

        Assert.Equal([BarButton, QuestRoute], Led(QuestRoute, quest, () => game.Player.OrderType != 0));
    }, Scenery.InTheOpen);

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void A_long_list_is_scrolled_where_the_needle_points(int height, Language language) => GameFixture.InGame(
        game =>
        {
            // The last weapon in the order of BestFirst, which is meant to lie below the visible
            // part of the list.
            var last = game.Player.port!.GetEquipmentList().OfType<Weapon>().BestFirst(game.Player.ship).Last();
            Lead(Buy, last);
            // A place with a list means that the needle points at its edge, since the ware is
            // further on. The condition waits for the needle itself and ends the walk before the
            // list is scrolled.
            Follow(() => Await().List is not null);
            TestScreen.Keep("guide-further");
            var way = Follow(() => game.Player.ship.Contains(last));
            // Each turn of the list is a click named Ware as well, so repeats are removed before
            // the way is compared.
            Assert.Equal([Ware, Buy], way.Distinct());
        }, game =>
        {
            var planet = game.Player.CurrentStar.planetList.First(planet => planet.inNormalOwner);
            // Adds twenty blasters, sizes 20 to 39, to make the list long enough to need
            // scrolling.
            for (int size = 20; size < 40; size++)
                planet.SellEquip(ServiceLocator.Get<IItemService>().CreateWeapon(
                    ItemType.Blaster, size, 1, OwnerType.People));
            game.Player.propMoney = 100_000;
            game.Player.SetPort(planet);
        }, height: height, language: language);

    private static List<SpotName> Led(SpotName name, object about, Func<bool> isThere)
    {
        Lead(name, about);
        return Follow(isThere);
    }

    /// <summary>
    /// Passes over the first entry of the distance list and takes the next star in its order that
    /// the player can jump to. Throws if there is none.
    /// </summary>
    private static Star Neighbour(TestGame game) => game.Player.CurrentStar.starDist.Skip(1)
        .Select(entry => entry.star).First(star => game.Player.CanJumpTo(star, false));
}
