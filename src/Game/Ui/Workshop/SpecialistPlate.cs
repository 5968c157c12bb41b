namespace Vexils.Game.Ui.Workshop;

/// <summary>
/// A specialist's plate on the counter. Once it is clear what shall be upgraded, it tells gain and price; before that,
/// how much both are worth here.
/// </summary>
public sealed class SpecialistPlate : Toggle
{
    private static readonly string[] names = ["Apprentice", "Engineer", "Master"];

    private readonly Label name, rates, gain, price;
    private readonly IconView sign = new(Icon.Credits, 17);
    private readonly Row offer;

    public SpecialistPlate(SpecialistLevel level)
    {
        (Level, Width, Height, Group, Name) = (level, Length.Fill, Length.Fill, 1, $"{level}");
        name = new StrongLabel($"UI_Workshop_{names[(int)level]}".Translate()) { Anchor = Anchor.Centre };
        string factor = LocalizationManager.Decimal(ResearchConfig.Instance.GetSpecialistCoof(level));
        rates = new PlainLabel("UI_Workshop_Rates".Localize("<Gain>", factor, "<Price>", factor), TextSize.Label)
        {
            Anchor = Anchor.Centre,
        };
        gain = new StrongLabel(size: TextSize.Note) { Anchor = Anchor.Left, Margin = (0, 0, 18, 0) };
        price = new PlainLabel(size: TextSize.Note) { Anchor = Anchor.Left };
        offer = new Row { Gap = 6, Anchor = Anchor.Centre, Items = [gain, sign, price] };
        Add(new PennantFace(this) { Kind = PennantKind.Straight },
            new Column { Anchor = Anchor.Centre, Gap = -3, Items = [name, rates, offer] });
        Offer(null, null);
    }

    public SpecialistLevel Level { get; }

    /// <param name="what">None until something is marked.</param>
    public void Offer(Equipment? item, UpgradeItemFeature? what)
    {
        (rates.IsActive, offer.IsActive) = (what is null, what is not null);
        if (item is null || what is not { } feature)
            return;
        var research = ServiceLocator.Get<IResearchService>();
        gain.IsActive = sign.IsActive = !research.IsOverpaid(item, feature, Level);
        if (!gain.IsActive)
        {
            price.Text = "UI_Workshop_NoBetter".Translate();
            return;
        }

        gain.Text = item is DefGenerator shield
            ? "+" + LocalizationManager.Percents(
                shield.defFactor - research.GetDefFactorAfterResearch(shield, Level))
            : $"+{research.GetAfterResearchValue(item, feature, Level)}";
        price.Text = Numbers.Grouped(research.GetPrice(feature, item, Level));
    }

    protected override void Update()
    {
        name.Colour = IsOn ? Palette.OnLight : Palette.Bone;
        rates.Colour = price.Colour = sign.Colour = IsOn ? Palette.NoteOnLight : Palette.Dim;
        gain.Colour = IsOn ? Palette.GainOnLight : Palette.Friendly;
    }
}
