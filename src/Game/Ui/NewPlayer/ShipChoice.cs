using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.NewPlayer;

/// <summary>A race's first ship on its hoop, and the colours in which it can be painted.</summary>
public sealed class ShipChoice : Column
{
    private const int SwatchesInRow = 6;

    private readonly StandView stand = new() { Width = 700, Height = 560, Anchor = Anchor.Centre, Floats = true };
    private readonly Caption caption = new("UI_NewPlayer_ShipColour") { Margin = (0, 12, 0, Sizes.SmallGap) };
    private readonly Swatch[] swatches;
    private HullLook? look;
    private HullModel? wanted;
    private Owner builder;

    public ShipChoice()
    {
        swatches =
        [
            .. PlayerConfig.Instance.ShipColorsList.Select((colour, i) =>
                new Swatch(colour.ToColour()) { Group = 1, Chosen = () => Paint(i) }),
        ];
        Add(
            new Widget { Width = Length.Fill, Height = Length.Fill, Items = [stand] },
            new TitleLabel("UI_NewPlayer_Hull".Translate(), TitleSize.Panel) { Anchor = Anchor.Top },
            new NoteLabel("UI_NewPlayer_HullHint".Translate()) { Anchor = Anchor.Top },
            caption,
            new Grid { Columns = SwatchesInRow, Gap = Sizes.SmallGap, Items = swatches });
    }

    /// <summary>The colour's place among the player's ship colours.</summary>
    public int Chosen { get; private set; }

    public HullModel HullOf(Owner race, int colour) => Shipyard.Ship(race, HullRole.Vexil, swatches[colour].Colour);

    public void Show(RaceType race, int colour)
    {
        builder = (Owner)race;
        Paint(colour);
    }

    /// <summary>Each colour is a mesh of its own, so the ship keeps its old paint until the new one is dry.</summary>
    protected override void Update()
    {
        if (look is not null && wanted is not null && look.Hull != wanted && wanted.Model.Prepare(Grade.Near))
            look.Hull = wanted;
    }

    private void Paint(int colour)
    {
        (Chosen, swatches[colour].IsOn) = (colour, true);
        caption.Value = $"UI_NewPlayer_Colour_{colour + 1}".Translate();
        wanted = HullOf(builder, colour);
        if (look is not null)
            return;

        stand.Show(look = new HullLook(wanted) { Flag = Owner.You, FlagSize = .62f, FixedGrade = Grade.Near },
            radius: 1.42f, lean: .72f);
        (stand.Stand!.Turn, stand.Stand.Film.Exposure) = (.9f, .64f);
        stand.Stand.Spawn(new HoopLook(1.18f) { Order = DrawOrder.Orbits }, new Vector3(0, -.16f, 0));
    }

    private sealed class Swatch : Toggle
    {
        public Swatch(Colour colour) =>
            (Colour, Width, Height) = (colour, Length.Fill, (FaceChoice.RowHeight - Sizes.SmallGap) / 2);

        public Colour Colour { get; }

        protected override void Draw(Canvas canvas)
        {
            canvas.Box(Bounds, new Paint(Colour)
            {
                Bottom = Colour.Mix(Palette.Ink, .18f), Weave = .03f,
                Border = IsOn || IsHovered ? Palette.Bone : Palette.Ink.Fade(.5f), BorderWidth = IsOn ? 3 : 1,
            });
            if (IsOn)
                canvas.DrawIcon(Icon.Check, canvas.Snap(Bounds.Centre), 26, Palette.OnLight);
        }
    }
}
