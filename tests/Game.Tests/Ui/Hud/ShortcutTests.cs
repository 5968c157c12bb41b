/*
 * Plays the side strip of the space view by simulated mouse and keyboard, and checks both the
 * widgets and the game state behind them. A test hands its body to GameFixture.InGame, and where
 * it needs a stocked player it also passes a preparing delegate, mostly Equip, whose goods and
 * partners the body then counts on. Bodies reach panels through their pennants with Open, press
 * widgets with Click and things in space with ClickOn. These helpers let game time pass after the
 * input, so an assertion that follows sees the settled result.
 */
using Vexils.Game.Space;
using Vexils.Game.Space.Hand;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Tests.Space;
using Vexils.Game.Ui.Hud.Overlay;
using Vexils.Game.Ui.Hud.Shortcuts;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui.Hud;

public class ShortcutTests
{
    /// <summary>
    /// Looked up anew at each use, so it follows the controller of the running game. It can be used
    /// only inside InGame, once an instance exists.
    /// </summary>
    private static ShortcutPanelController Edge => ShortcutPanelController.Instance!;

    /// <summary>
    /// The order matters to the test that walks through them: the partners panel comes last and is
    /// therefore still open when its first slot is clicked.
    /// </summary>
    private static SidePanel[] Panels => [Edge.programsPanel, Edge.camoPanel, Edge.overdrivePanel, Edge.partnersPanel];

    private static IBoosterService Boosters => ServiceLocator.Get<IBoosterService>();

    [Theory]
    [InlineData(1080, Language.English)]
    [InlineData(720, Language.Russian)]
    public void Each_pennant_opens_its_panel_and_closes_the_one_before(int height, Language language) =>
        GameFixture.InGame(game =>
        {
            // ElementAt throws when the strip has fewer than three slots, so this needs the
            // artefacts and charges from Equip.
            TestHand.Hover(Edge.Strip.Slots.ElementAt(2));
            TestWindow.StepSeconds(.6f);
            TestScreen.Keep("side-strip");
            foreach (var panel in Panels)
            {
                Open(panel);
                // The loop closes nothing itself. Exactly one active panel here means that opening
                // this one has shut the one before.
                Assert.Equal([panel], Panels.Where(other => other.IsActive));
                // Cuts two characters from the front of the type's name and five from its end, so
                // UICamoPanel is kept as "side-camo".
                TestScreen.Keep($"side-{panel.GetType().Name[2..^5].ToLowerInvariant()}");
            }

            Click(Edge.partnersPanel.GetAllBelow<PartnerSlot>().First());
            TestScreen.Keep("side-partner-orders");
            TestHand.Strike(Key.Escape);
            Assert.Null(Edge.Opened);
        },
        Equip,
        height: height,
        language: language);

    [Fact]
    public void A_new_player_sees_one_pennant_and_the_others_come_with_what_they_show() => GameFixture.InGame(game =>
    {
        // No Equip here: the player has no programs, charges or partners yet, and overdrive alone
        // has something to offer.
        Assert.Equal([Edge.overdrivePanel], Panels.Where(panel => panel.Pennant.IsActive));
        Assert.False(Edge.Strip.IsActive);
        Open(Edge.overdrivePanel);
        TestScreen.Keep("side-new-player");
        Assert.False(Edge.overdrivePanel.premiumOverdriveBuyBtn.IsEnabled);
        game.Player.propPlatinum = 50;
        TestWindow.StepSeconds(.1f);
        Assert.True(Edge.overdrivePanel.premiumOverdriveBuyBtn.IsEnabled);

        // The next three calls supply one thing for each pennant still missing: a program, a
        // camouflage charge and a partner. The star is picked by a test for Any, because Hire
        // takes the first Vexil there and would throw on none.
        game.Player.IncProgram(ProgramType.Shock, 1);
        game.Player.SetChameleonCount(RurerSeries.Zodire, 1);
        Hire(game, game.Galaxy.starList.First(star => star != game.Player.CurrentStar && VexilsIn(star).Any()));
        TestWindow.StepSeconds(.1f);

        Assert.All(Panels, panel => Assert.True(panel.Pennant.IsActive));
    });

    [Fact]
    public void No_name_is_written_over_a_pennant() => GameFixture.InGame(
        _ =>
        {
            TestWindow.StepSeconds(1);
            TestScreen.Keep("side-names");
            // Captions that are fully transparent are left out, since they may lie over the
            // pennant without being seen.
            var names = UISpace.Instance!.Signs
                .Where(sign => sign.Caption.Opacity > 0).Select(sign => sign.Caption.Box);
            Assert.DoesNotContain(names, name => name.Overlaps(Edge.overdrivePanel.Pennant.Reach));
        },
        game =>
        {
            // Its name would stand below it, and there hangs the pennant.
            game.Player.CheatTakeOff();
            game.Player.CurrentStar.spaceBases[0].ship.SetPosition(game.Player.Position + new Vector2(7.6f, -2.6f), 0);
        });

    [Fact]
    public void A_black_hole_that_was_just_opened_is_shown() => GameFixture.InGame(
        game =>
        {
            Assert.True(game.Orders.CreateBlackHole());
            TestWindow.StepSeconds(3);
            TestScreen.Keep("side-black-hole");

            // Nothing was clicked, so the hole must have been selected by the order that created
            // it.
            var hole = Assert.IsType<BlackHole>(SpaceSelection.Selected);
            Assert.True(new Rect(Vector2.Zero, Screen.Size).Contains(Scenery.Seen(hole)), "It lies off the screen.");
        },
        Equip);

    [Fact]
    public void An_armed_program_takes_the_clicks_until_it_has_run() => GameFixture.InGame(
        game =>
        {
            // Single also guards the setup: a second Rurer in this star would make it unclear
            // which one the clicks are meant for.
            var kling = game.Player.CurrentStar.allActorsList.OfType<Rurer>().Single();
            Open(Edge.programsPanel);
            Click(Edge.programsPanel.GetSlotByType(ProgramType.Shock).InfoButton);
            TestScreen.Keep("side-program-explained");
            Click(Edge.programsPanel.GetSlotByType(ProgramType.Shock).MainButton);
            Assert.Equal(MarkerLook.Warning, UISpace.Instance!.SignOf(kling)!.Marker.Look);
            TestScreen.Keep("side-armed");

            // The own ship is no target for Shock. The click is still swallowed: the program stays
            // armed and the ship does not become selected, as it would by an ordinary click.
            ClickOn(game.Player);
            Assert.Equal((ProgramType.Shock, null), (Edge.propActiveProgram, SpaceSelection.Selected));

            ClickOn(kling);
            Assert.True(kling.ActiveProgramm(ProgramType.Shock));
            Assert.Null(Edge.propActiveProgram);
            Assert.NotNull(UISpace.Instance.SignOf(kling)!.Program);
            TestScreen.Keep("side-program-runs");

            Open(Edge.programsPanel);
            Click(Edge.programsPanel.GetSlotByType(ProgramType.SelfDestruction).MainButton);
            kling.runProgrammDate = 0;
            ClickOn(kling);
            TestWindow.StepSeconds(1);
            Assert.Null(TheMovie.Instance.FindMovieObject(kling));
            // No assertion follows. The day has to play through without an exception although the
            // ship has just been destroyed.
            GameFixture.PlayDay();
        },
        Equip);

    [Fact]
    public void A_slot_goes_only_when_its_thing_is_used() => GameFixture.InGame(
        game =>
        {
            game.Player.SetExtraInfection(
                IllnessConfig.EXTRA_ILL_RADIATION, 30, Infections.FullLevel, Illness.EIllRadiation);
            Click(Slots(Icon.Beacon).Single());
            Click(Slots(Icon.Bomb).First());
            var zodire = Slots(Icon.ZodireCharge).Single();
            Click(zodire);
            // The single Zodire charge is in use now, yet its slot stays and is marked. The icon
            // is compared too, because the same slot object could have been given to another
            // charge.
            Assert.Equal((Icon.ZodireCharge, true), (zodire.Icon, zodire.Face.IsSelected));
            Click(Slots(Icon.RavuvuCharge).First());

            // The beacon's slot outlives its click, while one of the two bombs is gone. The Zodire
            // slot goes only now that Ravuvu is worn in its place.
            Assert.Single(Slots(Icon.Beacon));
            Assert.Single(Slots(Icon.Bomb));
            Assert.Empty(Slots(Icon.ZodireCharge));
            Assert.Equal(RurerSeries.Ravuvu, UICamoPanel.WornBy(game.Player));
            Open(Edge.camoPanel);
            TestScreen.Keep("side-camo-worn");
        },
        Equip);

    [Fact]
    public void A_hasty_second_click_drops_no_second_bomb_and_buys_nothing_twice() => GameFixture.InGame(
        game =>
        {
            // Equip stores two bombs, so one must be left. Had both clicks counted, there would be
            // none.
            DoubleClick(Slots(Icon.Bomb).First());
            Assert.Single(Slots(Icon.Bomb));

            game.Player.propPlatinum = 50;
            // Read before the purchase, so that the check measures one pack's growth, whatever
            // Equip added.
            int charges = Boosters.GetChargeCount(BoosterType.Overdrive);
            Open(Edge.overdrivePanel);
            DoubleClick(Edge.overdrivePanel.premiumOverdriveBuyBtn);
            Assert.Equal(
                charges + PlayerController.OverdriveChargesInPack, Boosters.GetChargeCount(BoosterType.Overdrive));
        },
        Equip);

    [Fact]
    public void The_last_overdrive_charge_is_switched_off_without_buying_more() => GameFixture.InGame(game =>
    {
        game.Player.propPlatinum = 50;
        // The charge has to be there before overdrive is enabled. Playing a day then brings it
        // into the state of a last charge in use.
        Boosters.AddCharges(BoosterType.Overdrive, 1);
        game.Orders.SetPremiumOverdriveEnabled(true);
        GameFixture.PlayDay();
        Assert.True(game.Player.IsPremiumOverdriveActive());

        Open(Edge.overdrivePanel);
        Click(Edge.overdrivePanel.premiumOverdrive);
        // The unchanged 50 shows that the click switched off and did not buy.
        Assert.Equal((false, 50), (game.Player.IsPremiumOverdriveActive(), game.Player.propPlatinum));

        Open(Edge.overdrivePanel);
        // With overdrive off, the same button leads to an offer, and the purchase waits for "At
        // once".
        Click(Edge.overdrivePanel.premiumOverdrive);
        TestScreen.Keep("side-overdrive-offer");
        TestHand.Click("At once");
        GameFixture.Settle();
        Assert.Equal(10, Boosters.GetChargeCount(BoosterType.Overdrive));
    });

    [Fact]
    public void A_partners_face_leads_the_camera_and_all_together_marks_them_for_a_while() => GameFixture.InGame(
        game =>
        {
            // Must be the partner whom Equip puts near the player, since the other one stays in a
            // different star and the sign is taken from the current view.
            var partner = game.Player.PartnersArray()[0].slave;
            var (eye, sign) = (SpaceCameraController.Instance!, UISpace.Instance!.SignOf(partner)!);
            Open(Edge.partnersPanel);
            Click(Edge.partnersPanel.GetSlotByActor(partner)!);
            TestWindow.StepSeconds(2);
            Assert.InRange(Vector2.Distance(sign.Centre, Screen.Size / 2), 0, 60);
            TestScreen.Keep("side-partner-chosen");

            TestHand.Click("Show them all");
            TestWindow.StepSeconds(4);
            // The highlight is still there after 4 seconds and gone after 5.5, so its length has
            // to stay between the two.
            Assert.Equal((true, MarkerLook.Highlight), (eye.IsFarView, sign.Marker.Look));
            TestWindow.StepSeconds(1.5f);
            Assert.Equal(MarkerLook.None, sign.Marker.Look);
            TestScreen.Keep("side-partners-all");

            TestHand.Click("Talk to them all");
            TestWindow.StepSeconds(.5f);
            Assert.Equal(ScreenType.SPACE_CHAT, GameScreens.Instance.Current?.Type);
        },
        Equip);

    /// <summary>
    /// Filters the strip's slots afresh at each call, so calls before and after a click can give
    /// different results.
    /// </summary>
    private static IEnumerable<UIShortcutsSlot> Slots(Icon icon) => Edge.Strip.Slots.Where(slot => slot.Icon == icon);

    private static void Open(SidePanel panel) => Click(panel.Pennant);

    private static void Click(Widget widget)
    {
        TestHand.Click(widget);
        TestWindow.StepSeconds(.5f);
    }

    /// <summary>
    /// Sends both clicks with no game time between them, which two calls of Click cannot do because
    /// each waits half a second. Only two frames follow.
    /// </summary>
    private static void DoubleClick(Widget widget)
    {
        TestHand.Hover(widget);
        TestHand.Do(hand => hand.DoubleClick(TestHand.Pixel(widget.Bounds.Centre)));
        TestWindow.Step(2);
    }

    /// <summary>
    /// Aims at the centre of the thing's sign, so the thing must have one in the current view.
    /// </summary>
    private static void ClickOn(ILogicObject thing)
    {
        TestHand.Click(UISpace.Instance!.SignOf(thing)!.Centre);
        TestWindow.StepSeconds(.6f);
    }

    private static IEnumerable<Character> VexilsIn(Star star) =>
        star.allActorsList.Where(actor => actor is { shipType: TShipType.Vexil, isPlayer: false });

    private static void Hire(TestGame game, Star from) => Hire(game, VexilsIn(from).First());

    private static void Hire(TestGame game, Character vexil) =>
        ServiceLocator.Get<IGlobalBrainService>().SetPartner(game.Player, vexil, 100);

    /// <summary>
    /// Stocks the player for the tests that count things. Changing a number here changes what they
    /// expect: two bombs, two Ravuvu charges and one Zodire charge are all relied on.
    /// </summary>
    private static void Equip(TestGame game)
    {
        var (player, items) = (game.Player, ServiceLocator.Get<IItemService>());
        int charges = 1;
        // The count grows within the argument, so the first program gets 3 charges, the second 5
        // and the third 7.
        foreach (var program in ProgramsConfig.Instance.BattlePrograms)
            player.SetProgram(program, charges += 2);
        player.SetChameleonCount(RurerSeries.Ravuvu, 2);
        player.SetChameleonCount(RurerSeries.Zodire, 1);
        Boosters.AddCharges(BoosterType.Overdrive, 12);
        game.Orders.SetPremiumOverdriveEnabled(true);
        ItemType[] artefacts =
        [
            ItemType.ArtefactBomb, ItemType.ArtefactBomb, ItemType.ArtBlackHole, ItemType.ArtefactTransmitter,
            ItemType.ArtefactZavudidozozi,
        ];
        foreach (var type in artefacts)
            player.AddToStorage(items.CreateArtefact(type, OwnerType.People));

        game.BringKling();
        // Compares enum values, so the choice depends on the order in which OwnerType declares its
        // members.
        var near = player.CurrentStar.planetList.First(planet => planet.owner <= OwnerType.Vize).BuyVexil(100);
        // Takes off at once and is then placed to the upper left of the player, where its sign can
        // be found.
        near.TakeOff(IMovieService.STEP_NOW);
        near.ship.SetPosition(player.Position + new Vector2(-4, 2), 0);
        Hire(game, near);
        Hire(game, game.Galaxy.starList.First(star => star != player.CurrentStar && VexilsIn(star).Any()));
    }
}
