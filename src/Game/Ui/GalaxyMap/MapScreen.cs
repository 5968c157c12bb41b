/*
 * Runs the galaxy map screen and turns clicks and keys on it into orders. Choosing a star goes
 * through Select to ShowCard, which works out a Journey, hands it to the map and the legend and
 * builds the card anew. The card's buttons call back into LayRoute, LayRouteTo, JumpAtOnce, SetOff
 * and GiveUp, and those that leave the map open end in Deselect or Refresh, so that a new card
 * shows the outcome. Map.Selected and Map.Route hold what is chosen; the card is only derived from
 * them.
 */
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;
using Vexils.Game.Sound;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Bars;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>The galaxy map with its panels, and the orders that are given on it.</summary>
public sealed class MapScreen : GameScreen
{
    private static readonly Nebula sky = Nebula.Quiet(seed: 12.4f, density: .9f, starDensity: .3f) with
    {
        GlowPlace = new(-.2f, .05f),
    };

    private readonly Player player = Player;
    private readonly MapLegend legend = new();
    private readonly Label hint = new PlainLabel("UI_Map_ChooseStar".Translate());
    private StarCard? card;
    /// <summary>
    /// What the guide last had brought into view. Without it Update would pull the map back there
    /// every time, and nobody could scroll away during a lesson.
    /// </summary>
    private object? led;

    public MapScreen() : base(ScreenType.GALAXY_MAP)
    {
        Map = new UIGalaxyMapGenerator(player, OnBuyConstellationClick) { Clicked = Choose };
        Map.AsSpot(SpotName.Star, about => about is Star star ? Map.OutlineOf(star) : null);
        (hint.Anchor, hint.Y, hint.Outline) = (Anchor.Bottom, -(Sizes.BelowPanels - 32), Palette.Outline);
        Add(Map, new Shade(Anchor.Top, 130, .9f), new Shade(Anchor.Bottom, 190, .9f), legend, hint);

        // It may be opened in the middle of a day, and has to have something to show until that is over.
        GameController.Instance.WaitForOtherStars();
        Refresh();
        Map.ShowWhatIsKnown();
    }

    public override bool StaysInFlight => true;

    public UIGalaxyMapGenerator Map { get; }

    /// <summary>Opens the panel of a star. With none chosen, a course that is set takes its place.</summary>
    public void Choose(Star? star)
    {
        // Also catches a click on nothing while nothing is chosen, which would otherwise play the
        // closing sound.
        if (star == Map.Selected)
            return;

        SoundManager.Play(star is null ? SFXType.Ui_Close : SFXType.Ui_Open);
        Select(star);
    }

    protected internal override Stage CreateStage()
    {
        var stage = new Stage("Galaxy map");
        stage.Spawn(new NebulaLook(sky));
        return stage;
    }

    protected override void Refresh()
    {
        Map.Refresh();
        ShowCard(Map.Selected, unroll: false);
    }

    protected override void Update()
    {
        base.Update();
        if (Guide.Instance.Lesson?.Spot.About is { } sought && sought != led)
            Map.BringIntoView(led = sought);
        hint.IsActive = card is null && !Orders.IsUnderWay && Guide.Instance.Lesson is null
            && !Map.HasAnythingAt(hint.Bounds);

        // The panel of a star needs the whole edge, and says itself whose sky that is and where to refuel. A course
        // with long warnings may need it too.
        legend.IsActive = Map.Selected is null && card?.Bounds.Overlaps(legend.Bounds) != true;
        // OnKey reads this same flag, so Enter is as dead as the button while an order is under
        // way.
        if (card is CourseCard course)
            course.SetOffButton.IsActive = course.JumpButton.IsActive = !Orders.IsUnderWay;
    }

    protected override bool OnKey(Key key)
    {
        // Whoever has just laid the route with Enter will press it again to set off.
        if (key == Key.Enter && card is CourseCard { SetOffButton.IsActive: true })
        {
            SetOff();
            return true;
        }

        if (key != Key.Space)
            return false;

        // Space stops a flight if there is one, and only otherwise sets off. The key counts as
        // used even when the player is landed and nothing happens.
        if (!Orders.StopFlight() && !player.IsLanded())
            SetOff();
        return true;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TellDeselected();
    }

    /// <summary>
    /// Going straight from one star to another fires only the event for the new one. TellDeselected
    /// has to come before ShowCard, which replaces the selection it reads.
    /// </summary>
    private void Select(Star? star)
    {
        GameController.Instance.WaitForOtherStars();
        if (star is not null)
            EventManager.FireEvent(new SpaceObjectSelectedEvent(star));
        else
            TellDeselected();
        ShowCard(star, unroll: true);
    }

    private void TellDeselected()
    {
        if (Map.Selected is { } former)
        {
            // The event goes out later, when Map.Selected may have changed already, so it carries
            // the star that was caught here.
            GameTimeController.Instance.AddRealtimeEvent(() =>
                EventManager.FireEvent(new SpaceObjectDeselectedEvent(former)));
        }
    }

    private void Deselect() => Select(null);

    private void ShowCard(Star? star, bool unroll)
    {
        var journey = star is null ? Journey.Along(player, Map.Route) : Journey.To(player, star);
        // With no star chosen the journey follows the laid route, which the map draws by itself,
        // so there is no preview to hand over.
        Map.Select(star, star is null ? [] : journey.Stops, journey.Refuels);
        legend.Show(Map);

        // Asked before the card is replaced. A refresh over an open card shows the new one at
        // once, while a first card or a fresh choice unrolls.
        bool wasOpen = card is not null;
        card?.Destroy();
        // A chosen star gets its card even if no way leads there; a course gets one only if it has
        // stops.
        card = star is not null
            ? new UITargetGMStar(star, player, journey,
                () => JumpQuestion.Ask(journey.Risk, star, () => LayRoute(journey), SpotName.Route, journey.Threat),
                () => JumpAtOnce(star, journey),
                port => JumpQuestion.Ask(journey.Risk, star, () => LayRouteTo(port), threat: journey.Threat),
                Deselect)
            : journey.Stops.Count > 0 ? new CourseCard(
                journey, player, SetOff, () => JumpAtOnce(journey.Stops[^1], journey), GiveUp)
            : null;
        if (card is null)
            return;

        AddChild(card);
        if (wasOpen && !unroll)
            card.SkipUnrolling();
    }

    /// <summary>
    /// Needs a journey with at least one stop, since the last one becomes the goal.
    /// </summary>
    private void LayRoute(Journey journey)
    {
        var star = journey.Stops[^1];
        // NoJump alone is no failure: if the star has become the goal all the same, the route is
        // laid.
        if (Orders.SetJumpToStar(star, verbose: true) == LayRouteResult.NoJump && player.Goal != star)
        {
            // While days go by only a jump can be changed, and only into another single one.
            Orders.CanSetDecision(verbose: true);
            return;
        }

        Orders.TakeOff();
        // Has to precede Deselect, which builds the course card from Map.Route.
        Map.SetPlayerTargetStar(journey.Stops);
        Deselect();
    }

    private void LayRouteTo(IHasSpaceport port)
    {
        if (!Orders.CanSetDecision(verbose: true))
            return;

        JournalRoutes.ToPort(port);
        // If the port is in another star that has not become the goal, neither branch runs and the
        // card stays as it is.
        if (port.GetStar() == player.CurrentStar)
        {
            // The way is in sight there, while the map's button would lead on to another star.
            GameScreens.Instance.Close(this);
        }
        else if (player.Goal == port.GetStar())
        {
            Map.Refresh();
            Deselect();
        }
    }

    /// <summary>
    /// Nothing is burnt on the way, so the risk is judged at the star itself with all the fuel now
    /// aboard, and not taken from the journey.
    /// </summary>
    private void JumpAtOnce(Star star, Journey journey) => JumpQuestion.Ask(
        Journey.RiskAt(player, star, journey.FuelAboard), star, () => BoosterRoute(star), SpotName.JumpAtOnce);

    private void BoosterRoute(Star star)
    {
        // A charge is used up before anything is bought. The map closes only if the jump comes
        // about.
        bool jumps = ServiceLocator.Get<IBoosterService>().HasCharges(BoosterType.Nanowarp)
            ? Orders.PremiumJumpToStar(star) : Orders.BuyInstantJump(star);
        if (jumps)
            GameScreens.Instance.Close(this);
    }

    private void SetOff()
    {
        if (UIManager.Instance.TransitionPanel.IsActive)
            return;

        // From the ground this does what the flight button does, and the map is not closed here.
        if (player.IsLanded())
        {
            PanelBottomController.Loaded?.OnFlightBtn();
        }
        else if (player.Goal is null || player.OrderType == GlobalTaskType.JumpToStar || Orders.GoOnToGoal())
        {
            GameScreens.Instance.Close(this);
            Orders.StartMovie();
        }
    }

    private void GiveUp()
    {
        SoundManager.Play(SFXType.Ui_Close);
        Orders.GiveUpGoal();
        Refresh();
    }

    private void OnBuyConstellationClick(Constellation sector)
    {
        GameController.Instance.WaitForOtherStars();
        // Hides the nebula field of the same name; here it is the count of stars that decides
        // whether charting is allowed.
        var sky = FreeSky.Count();
        var before = sector.ChartedBefore();
        string name = LocalizationManager.GetMapSectorPurchaseName(sector.FName).Coloured(Palette.Straw);
        string text = before.Count > 0
            ? "UI_Map_ChartFirst".Localize(
                "<Name>", name, "<Next>", string.Join(", ", before.Select(static next => next.FName)))
            : sky.AllowsCharting
            ? "UI_Map_ChartText".Localize("<Name>", name, "<Count>", $"{sector.Stars.Count}",
                "<Klings>", HeldBy(StarOwners.Klings), "<Clan>", HeldBy(StarOwners.Pirates))
            : "UI_NotEnoughPlanetUnderControl".Localize("<X>", $"{sky.Needed}", "<Y>", $"{sky.Free}");
        // The window opens even if the sector can't be bought, to say why. The two refusals in the
        // text match the condition below, under which there is no purchase to call.
        UIManager.Instance.ShowWindow(new UIBuyPremiumItem(
            "UI_GalaxyMap_BuySectorTitle".Translate(), text, Icon.Map, IAPManager.GetMapSectorItemId(sector.storeId),
            before.Count == 0 && sky.AllowsCharting ? currency => Buy(sector, currency) : null,
            new Spot(SpotName.Chart, sector)));

        string HeldBy(StarOwners side) => $"{sector.Stars.Count(star => star.GetOwner() == side)}";
    }

    private void Buy(Constellation sector, GameCurrency currency)
    {
        // A purchase that fails leaves map and card untouched.
        if (!Orders.BuyMapSector(sector, currency))
            return;

        SoundManager.Play(SFXType.Buy);
        Refresh();
    }
}
