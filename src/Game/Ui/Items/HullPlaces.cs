namespace Vexils.Game.Ui.Items;

/// <summary>How many things of each kind a hull takes. Places that a change costs are red, new ones green.</summary>
public sealed class HullPlaces : Grid
{
    /// <summary>Every ship has an engine and a tank, so nothing is said of them.</summary>
    private static readonly SlotType[] kinds =
    [
        SlotType.Weapon, SlotType.RepairRobot, SlotType.Artefact, SlotType.CargoHook, SlotType.Radar,
        SlotType.DefGenerator, SlotType.Scaner, SlotType.Forsage,
    ];

    public HullPlaces() => (Columns, Gap) = (2, 6);

    public void Show(Hull old, Hull now) => Replace(kinds
        .Select(kind => (Kind: kind, Old: old.SlotCount(kind, TRurerType.K0), Now: now.SlotCount(kind, TRurerType.K0)))
        .Where(places => places.Old + places.Now > 0)
        .Select(places => new Row
        {
            Width = Length.Fill, Height = 32, Gap = 2,
            Items =
            [
                new NoteLabel(NameOf(places.Kind)) { Width = 104, Anchor = Anchor.Left },
                new Places(IconResolver.GetSlotIcon(places.Kind), places.Old, places.Now),
            ],
        }));

    private static string NameOf(SlotType kind) => kind switch
    {
        SlotType.Weapon => "UI_Tabs_Weapons".Translate(),
        SlotType.Artefact => "UI_Tabs_Artefacts".Translate(),
        SlotType.Forsage => "UI_ShortcutPanel_AfterburnerName".Translate(),
        _ => ItemCard.KindOf(kind),
    };

    private sealed class Places(Icon icon, int old, int now) : Widget
    {
        private const float Step = 34;

        protected override void Update() => (Width, Height) = (Math.Max(old, now) * Step, 32);

        protected override void Draw(Canvas canvas)
        {
            for (int i = 0; i < Math.Max(old, now); i++)
            {
                var colour = i >= now ? Palette.Hostile : i >= old ? Palette.Friendly : Palette.Straw;
                var centre = canvas.Snap(Bounds.At(Anchor.Left) + new Vector2((i + .5f) * Step, 0));
                canvas.Diamond(centre, 15, new Paint(Palette.Ink) { Border = colour.Fade(.5f) });
                canvas.DrawIcon(icon, centre, 16, colour);
            }
        }
    }
}
