using Vexils.Game.Art.Territories;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>
/// The map of the galaxy and the hand on it. It shows what it last read from the world, so that it can stay open while
/// days are played.
/// </summary>
public sealed partial class UIGalaxyMapGenerator : Menu
{
    /// <summary>A click this near to a star, in units, means that star.</summary>
    private const float ClickReach = 44;

    /// <summary>Kept while the map is closed, for it takes some frames to make.</summary>
    private static TerritoryMap? territories;

    private readonly Galaxy galaxy = Galaxy.Instance;
    private readonly Player player;
    private readonly Action<Constellation> buy;
    private readonly UIGMStarSelector[] stars;
    private readonly UIGMConstellation[] uiConstellations;
    private readonly Vector2 clothSize;
    private readonly List<(Vector2 From, Vector2 To)> libertyOpsArrows = [];
    private UIGMStarSelector playerStar = null!;
    private UIGMStarSelector? hovered, selected;
    private Star[] route = [], preview = [];
    private float jumpRange, aimTightness, clothOpacity;

    /// <param name="buy">Also asked for a closed constellation, to say what opens it.</param>
    public UIGalaxyMapGenerator(Player player, Action<Constellation> buy)
    {
        (this.player, this.buy, IsSolid, Clips) = (player, buy, true, true);
        var whole = MapPlaces.Around(galaxy);
        Camera = new GalaxyMapCameraController(whole);
        clothSize = whole.Corner + whole.Size + new Vector2(MapPlaces.Hem);
        if (territories?.Size != clothSize)
        {
            territories?.Dispose();
            territories = new TerritoryMap(clothSize);
        }

        clothOpacity = territories.IsBaked ? 1 : 0;
        uiConstellations = [.. galaxy.constellationList.Select(sector => new UIGMConstellation(sector, buy))];
        stars = [.. galaxy.starList.Select(star => new UIGMStarSelector(star))];
        foreach (var star in stars)
            star.IsNameAbove = Crowding(star, 1) > Crowding(star, -1);
        Add([.. uiConstellations, .. stars]);
    }

    /// <summary>Told of every click on the map: the nearest star, or none.</summary>
    public Action<Star?>? Clicked { get; init; }

    public GalaxyMapCameraController Camera { get; }

    public Star? Selected => selected?.star;

    /// <summary>The stars that are still to be jumped to.</summary>
    public IReadOnlyList<Star> Route => route;

    public IEnumerable<Owner> Holders =>
        stars.Where(star => star.IsActive).Select(star => star.Holder).OfType<Owner>();

    public IEnumerable<StarMark> Marks => stars.Where(star => star.IsActive)
        .SelectMany(star => new[] { star.WarMark, star.JammerMark, star.FuelMark }).OfType<StarMark>();

    public bool HasOpsArrows => libertyOpsArrows.Count > 0;

    /// <summary>Those that will still set out, from and to stars that the player knows.</summary>
    public static IEnumerable<LiberatorGroupAI> Liberators() =>
        ServiceLocator.Get<ILiberatorService>().GetLiberationGroupList().Where(group =>
            group is { normalStar: { VisibleOnMap: true } from, enemyStar: { VisibleOnMap: true } to }
            && from != to && group.JumpDate() >= Galaxy.Instance.turn);

    public UIGMStarSelector GetStarGameObject(Star star) => stars.First(selector => selector.star == star);

    /// <summary>Round a star, its name and its marks; none while it isn't charted.</summary>
    public Hole? OutlineOf(Star star) =>
        GetStarGameObject(star) is { IsActive: true } selector ? Hole.Round(selector.Position, ClickReach) : null;

    /// <summary>Glides to a star or constellation that is off the screen, or under what hangs at its edges.</summary>
    public void BringIntoView(object sought)
    {
        const float card = 440;
        var room = new Rect(Vector2.Zero, Screen.Size)
            .Inside((Sizes.Margin, Sizes.AbovePanels, card, Sizes.BelowPanels));
        Vector2? place = sought is Star { VisibleOnMap: true } star ? MapPlaces.Of(star)
            : Array.Find(uiConstellations, view => view.Constellation == sought)?.Place;
        if (place is { } there && !room.Contains(Camera.ToScreen(there)))
            Camera.SetFocusOnWorldPosition(there);
    }

    /// <summary>Whether a star, a name or a price stands there.</summary>
    public bool HasAnythingAt(Rect area)
    {
        bool hasAny = false;
        foreach (var sector in uiConstellations)
            hasAny |= sector.Bounds.Overlaps(area);
        foreach (var star in stars)
            hasAny |= star.IsActive && area.Grown(ClickReach).Contains(star.Position);
        return hasAny;
    }

    public PennantButton GetConstellationBuyButton(Constellation sector) =>
        uiConstellations.First(view => view.Constellation == sector).buyButton;

    public void Refresh()
    {
        GameController.Instance.WaitForOtherStars();
        foreach (var star in stars)
            star.Refresh(player);
        playerStar = GetStarGameObject(player.CurrentStar);
        jumpRange = Math.Max(1, player.MaxJumpDistance()) * MapPlaces.UnitsPerParsec;
        SetInfluenceZones();
        UpdateOpsArrows();
        SetPlayerTargetStar(player.Goal is { } goal ? Journey.To(player, goal).Stops : []);
    }

    /// <summary>The stars and, clear of what hangs at the edges, the names of their constellations.</summary>
    public void ShowWhatIsKnown()
    {
        var known = stars.Where(star => star.IsActive || star == playerStar).Select(star => star.Place).ToList();
        var area = Rect.Between(known.Aggregate(Vector2.Min), known.Aggregate(Vector2.Max));
        foreach (var sector in uiConstellations.Where(sector => sector.Visible))
            area = area.With(sector.NameArea);
        Camera.Show(area, playerStar.Place);
    }

    public void SetStarInFocus(Star star) => Camera.SetPosition(MapPlaces.Of(star));

    public void SetPlayerTargetStar(IEnumerable<Star> stops) => route = Ahead(stops);

    /// <param name="way">How the player would get there; it is tacked on until the route is laid.</param>
    /// <param name="refuels">Where that needs fuel, or else the route that is laid.</param>
    public void Select(Star? star, IEnumerable<Star> way, IReadOnlyList<Star> refuels)
    {
        preview = Ahead(way);
        foreach (var stop in stars)
            stop.FuelMark = refuels.Contains(stop.star) ? StarMark.OfFuel(stop.star, player) : null;
        if (star == Selected)
            return;

        selected = star is null ? null : GetStarGameObject(star);
        this.Animate("aim", 0, 1, Pace.AimTightens, share => aimTightness = Ease.Out(share));
        foreach (var sector in uiConstellations)
            sector.buyButton.IsEnabled = star is null;

        // The next star should still be where the hand aims.
        if (star is not null)
            BringIntoView(star);
    }

    protected override void Update()
    {
        Camera.Follow(Clock.UnscaledDelta);
        if (territories!.IsBaked)
            clothOpacity = MathF.Min(1, clothOpacity + Clock.UnscaledDelta / Pace.Fade);
        hovered = Root?.Hovered == this ? StarAt(WidgetRoot.Pointer) : null;
        foreach (var sector in uiConstellations)
            sector.Follow(Camera);
        foreach (var star in stars)
        {
            bool isMarked = star == selected || (route.Length > 0 && route[^1] == star.star);
            star.Position = Camera.ToScreen(star.Place);
            star.Stress(isMarked || star == hovered || star == playerStar || route.Contains(star.star), isMarked);
        }
    }

    protected override bool OnClick(Vector2 point)
    {
        var star = StarAt(point)?.star;
        if (star is null && selected is null && ClosedAt(point) is { } sector)
            buy(sector);
        else
            Clicked?.Invoke(star);
        return true;
    }

    protected override bool TakesDrag(Vector2 way) => true;

    protected override void OnDrag(Vector2 point, Vector2 step) => Camera.Pan(step);

    protected override void OnDragEnd() => Camera.GestureEnd();

    protected override bool OnWheel(float notches)
    {
        Camera.TurnWheel(notches, WidgetRoot.Pointer);
        return true;
    }

    protected override void OnDisabled() => Camera.GestureEnd();

    private Star[] Ahead(IEnumerable<Star> stops) => [.. stops.SkipWhile(stop => stop == playerStar.star)];

    private Constellation? ClosedAt(Vector2 point) =>
        Array.Find(uiConstellations, sector => sector.IsClosedAt(point, Camera))?.Constellation;

    private UIGMStarSelector? StarAt(Vector2 point)
    {
        UIGMStarSelector? nearest = null;
        float least = ClickReach;
        foreach (var star in stars)
        {
            float distance = Vector2.Distance(Camera.ToScreen(star.Place), point);
            if (star.IsActive && distance < least)
                (nearest, least) = (star, distance);
        }

        return nearest;
    }

    /// <summary>How many stars stand where the name would, below (1) or above (-1).</summary>
    private int Crowding(UIGMStarSelector star, int side)
    {
        var room = Rect.Around(star.Place + new Vector2(0, 28 * side), new Vector2(120, 56));
        return stars.Count(other => other != star && room.Contains(other.Place));
    }

    private void SetInfluenceZones()
    {
        MapStar[] held =
        [
            .. stars.Select(star =>
                new MapStar(star.Place, star.star.constellation.FId, star.IsActive ? star.Holder : null)),
        ];
        territories!.Show(held);
        List<Rect> names = [];
        foreach (var sector in uiConstellations.OrderByDescending(view => view.Constellation.CanBePurchased()))
            names.Add(sector.Refresh(held, names));
    }

    private void UpdateOpsArrows()
    {
        libertyOpsArrows.Clear();
        libertyOpsArrows.AddRange(Liberators().Select(group =>
            (MapPlaces.Of(group.normalStar!), MapPlaces.Of(group.enemyStar!))));
    }
}
