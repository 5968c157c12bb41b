using Vexils.Game.Art.Stages;

namespace Vexils.Game.Ui.Hangar;

/// <summary>A ship in its berth, with its name over it. A click scans it; the player's own can be turned.</summary>
public sealed class Mooring : Widget
{
    private const float RadiansPerUnit = .01f, PlateHeight = 38, Room = 26;

    private readonly HangarStage stage;
    private readonly int berth;
    private readonly Character actor;
    private readonly Button ship, plate;
    private readonly IconView sign = new(Icon.Scan, 20) { Anchor = Anchor.Left };
    private readonly Label name = new StrongLabel { Anchor = Anchor.Left };
    private readonly Icon? kind;

    public Mooring(HangarStage stage, int berth, Character actor)
    {
        (this.stage, this.berth, this.actor, kind) = (stage, berth, actor, KindOf(actor));
        (Width, Height) = (Length.Fill, Length.Fill);
        ship = new Hull(this) { Floats = true, Click = Scan };
        plate = new Button
        {
            Floats = true, Pivot = Anchor.Bottom, Height = PlateHeight, Click = Scan,
            Items =
            [
                new Sketch(DrawPlate) { Width = Length.Fill, Height = Length.Fill },
                new Row { Anchor = Anchor.Left, Gap = 10, Padding = (14, 2, 14, 0), Items = [sign, name] },
            ],
        };
        Add(ship, plate);
    }

    /// <summary>Told by how much the player turns the own ship, in radians.</summary>
    public Action<float>? Turned { get; init; }

    private bool IsOwn => berth == 0;

    private bool IsLit => ship.IsHovered || plate.IsHovered;

    protected override void Update()
    {
        var area = stage.AreaOf(berth);
        (ship.Position, ship.Width, ship.Height) = (area.Corner, area.Width, area.Height);
        plate.Position = stage.TopOf(berth) - new Vector2(0, Room);
        name.Text = IsLit ? "UI_Hangar_Scan".Localize("<Ship>", actor.Name) : actor.Name;
        name.Colour = IsOwn || IsLit ? Palette.Gold : Palette.Bone;
        sign.IsActive = IsLit || kind is not null;
        (sign.Icon, sign.Colour) = (IsLit ? Icon.Scan : kind ?? default, IsOwn || IsLit ? Palette.Gold : Palette.Straw);
    }

    protected override bool OnRightClick(Vector2 point)
    {
        Scan();
        return true;
    }

    /// <summary>Traders are the rule, and carry no sign.</summary>
    private static Icon? KindOf(Character actor) => actor switch
    {
        { shipType: TShipType.Warrior } => Icon.Armour,
        { shipType: TShipType.Pirate } => Icon.Skull,
        { shipType: TShipType.Vexil } => Icon.Flag,
        { characterType: HullType.AST } => Icon.Partner,
        _ => null,
    };

    private void Scan() => Front.Flow.OpenScreen(ScreenType.SCAN_SHIP, actor);

    private void DrawPlate(Canvas canvas, Rect box)
    {
        var thread = IsOwn || IsLit ? Palette.Gold : Palette.Thread;
        canvas.Line(box.At(Anchor.Bottom), box.At(Anchor.Bottom) + new Vector2(0, Room), 1.4f, thread.Fade(.8f));
        canvas.Box(box, Cloths.Banner with { Border = thread.Fade(IsLit ? .9f : .3f), ShadowWidth = 12 });
        var rod = IsOwn ? Palette.Gold : IconResolver.GetFlag(actor.owner) is { } flag ? Palette.Of(flag) : thread;
        canvas.Fill(canvas.Snap(box) with { Height = 3 }, rod);
    }

    private sealed class Hull(Mooring mooring) : Button
    {
        protected override bool TakesDrag(Vector2 way) => mooring.IsOwn;

        protected override void OnDrag(Vector2 point, Vector2 step) => mooring.Turned?.Invoke(step.X * RadiansPerUnit);
    }
}
