using Vexils.Game.Space;
using Vexils.Game.Space.Hand;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Shortcuts;

namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>All that is written and stitched over the player's star, from near by and from afar.</summary>
public sealed partial class UISpace : Menu
{
    private readonly List<Sign> signs = [];
    private readonly List<UIHitText> hitTexts = [];
    private readonly Player player;
    private readonly SpaceCameraController eye;
    private readonly SpaceHand hand;
    private readonly float rim;
    private bool isPlanning;
    private float dailyReach;

    /// <summary>From 0 in the near view to 1 in the far one.</summary>
    private float farness;

    private UISpace(Player player, SpaceCameraController eye)
    {
        (Name, this.player, this.eye) = (nameof(UISpace), player, eye);
        rim = LayerManager.RangeToScene(player.CurrentStar.diametr / 2f);
        hand = eye.Object.AddComponent(new SpaceHand(FindSigned));
        eye.Object.AddComponent(new ObjectSelect());
        Minimap = new Minimap(eye, signs, rim);
        PlayerPointer = new UIObjectPointer(eye, static () => Movie.moviePlayer);
        StarPointer = new UIObjectPointer(eye, static () =>
            Movie.visibleStar is { logic.showPointer: true } sun ? sun : null)
        {
            Senior = PlayerPointer,
        };
        SoughtPointer = new UIObjectPointer(eye, () => Sought)
        {
            Senior = PlayerPointer, IsForGuide = true,
        };
        Add(PlayerPointer, StarPointer, SoughtPointer);
        this.AsSpot(SpotName.InSpace, OutlineOf);
        this.AsSpot(SpotName.RunProgram,
            kling => ShortcutPanelController.Instance?.propActiveProgram is null ? null : OutlineOf(kling));
    }

    public static UISpace? Instance { get => field.OrNull(); private set; }

    public IReadOnlyList<Sign> Signs => signs;

    public IReadOnlyList<UIHitText> HitTexts => hitTexts;

    public Minimap Minimap { get; }

    public UIObjectPointer PlayerPointer { get; }

    public UIObjectPointer StarPointer { get; }

    /// <summary>Leads to what the guide means, while that is out of the picture.</summary>
    public UIObjectPointer SoughtPointer { get; }

    public bool IsMinimapEnabled { get; private set; }

    /// <summary>Where a small task stands.</summary>
    internal static Rect TaskCorner => PanelBottomController.Loaded?.TaskCorner.Taken ?? default;

    private static TheMovie Movie => TheMovie.Instance;

    /// <summary>Lays itself over the star that the film shows, under every panel, and takes the mouse.</summary>
    public static void Init(Player player)
    {
        var overlay = Instance = new UISpace(player, SpaceCameraController.Instance!);
        UIManager.Instance.SpaceUI.AddChild(overlay).SiblingIndex = 0;
        UIManager.Instance.MinimapUI.Add(overlay.Minimap);
        foreach (var visual in Movie.Visuals)
            overlay.OnAdded(visual);
        Movie.Added += overlay.OnAdded;
        Movie.Removed += overlay.OnRemoved;
        Movie.Changed += overlay.OnChanged;
        Movie.Damaged += overlay.ShowDamage;
    }

    public static void DeInit() => Instance?.Destroy();

    public Sign? SignOf(ILogicObject? logic)
    {
        foreach (var sign in signs)
        {
            if (sign.Visual.logic == logic)
                return sign;
        }

        return null;
    }

    protected override void OnDestroyed()
    {
        Movie.Added -= OnAdded;
        Movie.Removed -= OnRemoved;
        Movie.Changed -= OnChanged;
        Movie.Damaged -= ShowDamage;
        Minimap.Destroy();
    }

    protected override void Update()
    {
        if (!GameController.Instance.IsGameStarted())
            return;

        FollowDays();
        FollowView();
        var view = eye.Camera.View;
        foreach (var sign in signs)
        {
            sign.Locate(view);
            (sign.IsSelected, sign.IsHovered) =
                (sign.Visual.logic == SpaceSelection.Selected, sign.Visual == hand.Hovered);
            sign.Marker.SetMarker(MarkerOf(sign));
        }

        PlaceNames(view);
        AdvanceHitTexts(view);
    }

    /// <summary>Who is named first where room is short, and drawn over the others.</summary>
    private static int RankOf(Sign sign) => sign.Visual switch
    {
        MovieStar or MoviePlanet => 0,
        MovieStation => 1,
        MoviePlayer => 2,
        MovieActor => sign.IsBoss ? 3 : 4,
        _ => 5,
    };

    private void OnAdded(MovieObject visual)
    {
        var sign = new Sign(visual);
        sign.Read(player);
        signs.Insert(signs.FindLastIndex(other => RankOf(other) <= RankOf(sign)) + 1, sign);
    }

    private void OnRemoved(MovieObject visual) => signs.RemoveAll(sign => sign.Visual == visual);

    private void OnChanged(MovieObject visual) => SignOf(visual.logic)?.Read(player);

    private void ShowDamage(ShownDamage hit)
    {
        var target = SignOf(hit.Target);
        if (hit.Target == player && SignOf(hit.Damager) is { IsShip: true } shooter)
            shooter.NoteShotAt(player);
        var type = hit.Target == player ? HitTextType.PLAYER
            : (target?.Mood ?? Moods.Of(hit.Target, player)) == UIInfoType.WARNING ? HitTextType.ENEMY
            : HitTextType.NEUTRAL;
        hitTexts.Add(new UIHitText(hit.Damage, type, hit.Place, target?.Visual));
    }

    private void FollowDays()
    {
        var days = GameTimeController.Instance;
        bool wasPlanning = isPlanning;
        isPlanning = days.dayFinished && !days.IsAutoStartNewDay();

        // The afterburner is lit between days, and every port is nearer at once.
        float reach = player.ship.DailyReach;
        if (!isPlanning || (wasPlanning && reach == dailyReach))
            return;
        dailyReach = reach;

        radarRange = LayerManager.RangeToScene(player.ship.RadarRange);
        foreach (var sign in signs)
            sign.Read(player);
    }

    private void FollowView()
    {
        if (IsMinimapEnabled != eye.IsFarView)
            signs.ForEach(static sign => sign.Caption.Reset());
        IsMinimapEnabled = eye.IsFarView;
        farness = farness.FadedTo(IsMinimapEnabled);
        radarOpacity = radarOpacity.FadedTo(IsMinimapEnabled && isPlanning);
    }

    /// <summary>While a day plays only ships keep their marks.</summary>
    private MarkerLook MarkerOf(Sign sign) => sign switch
    {
        { Visual.IsMarked: true } when isPlanning || sign.IsShip => MarkerLook.Warning,
        { Visual: MovieSpaceContainer { IsPickUpMarked: true } } when isPlanning => MarkerLook.Highlight,
        _ when isPlanning && programTargets.Contains(sign.Visual.logic) => MarkerLook.Warning,
        _ when IsHighlighted(sign) => MarkerLook.Highlight,
        { IsSelected: true } => MarkerLook.Normal,
        { IsHovered: true } => MarkerLook.Hover,
        { Visual: MoviePlayer } when !IsMinimapEnabled => MarkerLook.Own,
        _ => MarkerLook.None,
    };

    private void AdvanceHitTexts(View view)
    {
        foreach (var text in hitTexts)
            text.Advance(view);
        hitTexts.RemoveAll(static text => text.IsOver);
        hitTexts.Sort(static (a, b) => a.Age.CompareTo(b.Age));
        for (int earlier = 1; earlier < hitTexts.Count; earlier++)
        {
            for (int later = 0; later < earlier; later++)
                hitTexts[earlier].GiveWayTo(hitTexts[later]);
        }
    }
}
