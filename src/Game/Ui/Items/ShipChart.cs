using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Items;

/// <summary>
/// A ship on its hoop with all that it carries around it, each part tied by a thread to where it sits: weapons above,
/// artefacts below, everything else at the sides.
/// </summary>
public sealed class ShipChart : Widget
{
    private const float SideColumn = 482, SideTop = -100, RowStep = 105;
    private const float TopRow = -200, BottomRow = 190, ColumnStep = 146;

    private static readonly SlotType[] left =
        [SlotType.Engine, SlotType.FuelTanks, SlotType.CargoHook, SlotType.RepairRobot];
    private static readonly SlotType[] right = [SlotType.Radar, SlotType.Scaner, SlotType.DefGenerator];

    private readonly StandView stand = new() { Width = Length.Fill, Height = Length.Fill, Spin = 0, IsSolid = false };
    private readonly Widget marks = new() { Width = Length.Fill, Height = Length.Fill };
    private readonly Dictionary<(SlotType, int), Vector3> knots = [];
    private PlaceMark[] placed = [];
    private float turn = UsualTurn;
    private (HullModel Hull, bool IsScanned)? shown;

    public ShipChart()
    {
        (Width, Height) = (1060, 600);
        Add(stand, new Sketch(DrawThreads) { Width = Length.Fill, Height = Length.Fill }, marks);
    }

    /// <summary>Half from the side, with the nose to the right.</summary>
    public const float UsualTurn = 1.1f;

    public ShipPlace? Chosen { get; set; }

    /// <summary>If set, only these places are bright.</summary>
    public ToggleEquipGroups? Lit { get; set; }

    public Action<ShipPlace>? Clicked { get; set; }

    /// <summary>Where the ship's nose points, in radians; it turns there without haste.</summary>
    public float Turn { get; set; } = UsualTurn;

    /// <param name="isScanned">Seen through, as by a scanner, which shows no artefacts.</param>
    public void Show(Ship ship, bool isScanned = false)
    {
        var hull = Pictures.HullOf(ship.actor);
        if (shown != (hull, isScanned))
            ShowHull(hull, isScanned ? null : Pictures.FlagOf(ship.actor), isScanned);
        shown = (hull, isScanned);

        var places = Enum.GetValues<SlotType>().SelectMany(ship.storage.Places).ToLookup(place => place.Kind);
        knots.Clear();
        foreach (var place in places.SelectMany(kind => kind))
            knots[(place.Kind, place.Number)] = KnotOn(hull, place);
        placed =
        [
            .. Column(left.SelectMany(kind => places[kind]), -SideColumn),
            .. Column(right.SelectMany(kind => places[kind]), SideColumn),
            .. Row(places[SlotType.Weapon], TopRow, isAbove: true),
            .. Row(places[SlotType.Artefact], BottomRow, unseen: isScanned ? "UI_Scan_Unseen".Translate() : null),
        ];
        marks.Replace(placed);
    }

    protected override void Update()
    {
        if (stand.Stand is { } stage)
            stage.Turn = turn = float.Lerp(Turn, turn, MathF.Exp(-9 * Clock.UnscaledDelta));
        foreach (var mark in placed)
        {
            mark.IsChosen = (mark.Place.Kind, mark.Place.Number) == (Chosen?.Kind, Chosen?.Number);
            mark.IsLit = Lit is null || Lit == GroupOf(mark.Place.Kind);
        }
    }

    public static ToggleEquipGroups GroupOf(SlotType kind) => kind switch
    {
        SlotType.Weapon => ToggleEquipGroups.Weapons,
        SlotType.Engine or SlotType.FuelTanks => ToggleEquipGroups.Engine,
        SlotType.Artefact => ToggleEquipGroups.Artefacts,
        SlotType.Radar or SlotType.Scaner => ToggleEquipGroups.Radar,
        _ => ToggleEquipGroups.MiscEquip,
    };

    /// <summary>Where a part sits, in the hull's own units; the nose is at z = 1.</summary>
    private static Vector3 KnotOn(HullModel hull, ShipPlace place)
    {
        if (place.Kind == SlotType.Engine && hull.Nozzles.Count > 0)
            return hull.Nozzles.MaxBy(nozzle => nozzle.Radius).Place;
        if (place.Kind == SlotType.Weapon && place.Number < hull.Guns.Count)
            return hull.Guns[place.Number];

        // Seen from above, so what lies inside is marked on the back.
        int number = place.Number;
        float side = number % 2 == 0 ? 1 : -1;
        return hull.SkinNear(place.Kind switch
        {
            SlotType.FuelTanks => new(.1f, .35f, -.42f),
            SlotType.CargoHook => new(-.35f, .1f, -.5f),
            SlotType.RepairRobot => new(-.14f, .35f, -.12f),
            SlotType.Radar => new(0, .35f, .45f),
            SlotType.Scaner => new(0, .1f, 1.1f),
            SlotType.DefGenerator => new(.12f, .35f, .14f),
            SlotType.Weapon => new(.45f * side, .1f, .1f - .12f * (number - hull.Guns.Count)),
            _ => new(.16f * side, .35f, .3f - .16f * number),
        });
    }

    private void ShowHull(HullModel hull, Owner? flag, bool isScanned)
    {
        var look = new HullLook(hull)
        {
            Flag = flag, FlagSize = .62f, FixedGrade = Grade.Near,
            ScanLight = isScanned ? new Vector3(.2f, .66f, .8f) : null,
        };
        stand.Show(look, radius: 1.11f, lean: .6f);
        stand.Stand!.Spawn(new HoopLook(1.6f) { Order = DrawOrder.Orbits }, new Vector3(0, -.05f, 0));
        if (isScanned)
            stand.Stand.Spawn(new GlowLook(Palette.Cubits.Mix(Colour.Black, .72f), 1.5f) { Order = DrawOrder.Suns });
        stand.Stand.Turn = turn = Turn;
    }

    private IEnumerable<PlaceMark> Column(IEnumerable<ShipPlace> places, float x) =>
        places.Select((place, i) => Mark(place, x, SideTop + i * RowStep));

    private IEnumerable<PlaceMark> Row(
        IEnumerable<ShipPlace> places, float y, bool isAbove = false, string? unseen = null)
    {
        var row = places.ToList();
        return row.Select((place, i) => Mark(place, (i - (row.Count - 1) / 2f) * ColumnStep, y, isAbove, unseen));
    }

    private PlaceMark Mark(ShipPlace place, float x, float y, bool isAbove = false, string? unseen = null) =>
        new(place, isAbove, unseen)
        {
            Anchor = Anchor.Centre, X = x, Y = y, Click = () => Clicked?.Invoke(place),

            // Of another ship there is nothing to say where nothing is fitted.
            IsEnabled = unseen is null && (place.Item is not null || shown is not { IsScanned: true }),
        };

    private void DrawThreads(Canvas canvas, Rect area)
    {
        if (stand.Stand is not { } stage)
            return;
        // The camera draws into this widget, so that is its part of the window.
        stage.Camera.Viewport = new Rect(area.Corner / Screen.Size, area.Size / Screen.Size);
        foreach (var mark in placed)
        {
            if (!mark.IsSeen)
                continue;
            var knot = knots[(mark.Place.Kind, mark.Place.Number)];
            var end = stage.Camera.ToUnits(Vector3.Transform(knot, stage.Look.Transform.Matrix));
            var start = mark.Bounds.Centre;

            // It leaves the marks at the sides level, and those in a row upright, clear of their neighbours.
            var bend = mark.Place.Kind is SlotType.Weapon or SlotType.Artefact
                ? new Vector2(start.X, float.Lerp(start.Y, end.Y, .5f))
                : new Vector2(float.Lerp(start.X, end.X, .42f), start.Y);
            var colour = mark.IsChosen ? Palette.Gold : Palette.Thread.Fade(mark.IsLit ? .8f : .3f);
            canvas.Line([start, bend, end], mark.IsChosen ? 2.2f : 1.1f, colour);
            canvas.Diamond(end, mark.IsLit ? 5 : 3.5f, colour);
        }
    }
}
