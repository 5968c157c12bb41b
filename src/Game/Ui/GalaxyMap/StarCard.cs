/*
 * Gives the cards of the galaxy map their common frame and the pieces they are built from, most of
 * them worked out from a Journey. AddHead and AddWarningOf put their pieces into the panel
 * themselves, so the order of calls is the order on the card. The static methods only return
 * theirs, for the derived card to place.
 */
using Vexils.Game.Art.Views;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>A panel at the right of the galaxy map that tells of a star and the way to it.</summary>
public abstract class StarCard : Panel
{
    public const float CardWidth = 384;

    protected StarCard() => (Width, Anchor, Padding, Margin) =
        (CardWidth, Anchor.TopRight, (22, 20, 22, 28), (0, Sizes.AbovePanels, Sizes.Margin, 0));

    protected Row AddHead(Star star, string note, Colour noteColour)
    {
        // May be null for a star that nobody holds; the rod then takes the neutral thread colour.
        var holder = Allegiance.OfStar(star);
        Rod = holder is { } owner ? Palette.Of(owner) : Palette.Thread;
        var words = new Column
        {
            Width = Length.Fill, Gap = 2,
            Items = [new TitleLabel(star.name, TitleSize.Panel), new Paragraph(note, TextSize.Note, noteColour)],
        };
        var flag = new FlagView(holder, 60) { Y = 6 };
        return AddChild(new Row { Width = Length.Fill, Gap = 18, Items = [flag, words] });
    }

    protected static Column Figure(string key, string value) => new()
    {
        Width = Length.Fill, Gap = -3,
        Items = [new NoteLabel(key.Translate(), TextSize.Label), new StrongLabel(value, TextSize.Value)],
    };

    /// <summary>
    /// Days are added to the player's own day: on day 40 a journey of 3 days shows 43, and one of 0
    /// days a dash. A journey without stops has no figures.
    /// </summary>
    protected static Column[] FiguresOf(Journey journey) => FiguresOf(journey, "UI_Map_Arrival", journey.Days);

    /// <param name="key">What happens after those days.</param>
    protected static Column[] FiguresOf(Journey journey, string key, int days) => journey.Stops.Count == 0 ? [] :
    [
        Figure("UI_Map_Jumps", $"{journey.Stops.Count}"),
        Figure(key, days == 0 ? "-"
            : "UI_Map_ArrivalDay".Localize("<Day>", $"{GameTimeController.Instance.PlayerDay + days}")),
    ];

    /// <summary>
    /// Only a real shortage is coloured as a warning: 5 / 5 is still plain, 6 / 5 is not.
    /// </summary>
    protected static Fact FuelFor(Journey journey) =>
        new("UI_Map_Fuel".Translate(), $"{journey.FuelNeeded} / {journey.FuelAboard}", TextSize.Note)
        {
            Value = { Colour = journey.FuelNeeded > journey.FuelAboard ? Palette.Warning : Palette.Bone },
        };

    /// <summary>To the star without the way there, for one of the charges aboard or for cubits.</summary>
    protected static PennantButton JumpTo(Star star, Action jumpAtOnce)
    {
        var jump = new PennantButton("UI_Map_JumpAtOnce".Translate(), Icon.Jump)
        {
            Width = Length.Fill, Height = 42, Click = jumpAtOnce, Hint = "UI_Map_JumpAtOnceHint".Translate(),
        };
        // With charges aboard the button shows their number and no price, since one of them will
        // be used; at 0 it shows the cost in cubits.
        int charges = ServiceLocator.Get<IBoosterService>().GetChargeCount(BoosterType.Nanowarp);
        if (charges > 0)
            jump.Face.Detail = $"× {charges}";
        else
            jump.SetCost(IAPManager.GetPremiumItemPrice(IAPManager.InstantJump, GameCurrency.CUBITS_REAL));
        return jump.AsSpot(SpotName.JumpAtOnce, star);
    }

    protected void AddWarningOf(Journey journey, Player player)
    {
        // Independent of the warnings below, so a card may show both a danger and a lack of fuel.
        if (journey is { Risk: JourneyRisk.Klings or JourneyRisk.Clan, Threat: { } threat })
        {
            // The wording differs for a threat at the goal and one on the way. Taking the last
            // stop requires that a journey with a threat has stops.
            string danger = threat == journey.Stops[^1] ? player.WhyDeadly(threat) : player.TellOfDeadly(threat);
            Warn($"{danger} {player.WayIntoDeadly(threat)}");
        }

        // Only the first case that applies is told, the gravest first: no way at all, no fuel for
        // even the first jump, a stop where the tank can't be filled, and last the plain list of
        // stops for fuel. If one of two such stops is dry, only that one is named.
        if (journey.Stops.Count == 0)
            Warn("FormGalaxy_RouteFailed".Translate());
        else if (journey.FuelledJumps == 0)
            Warn(player.HowToRefuel(journey.Stops));
        else if (journey.Refuels.FirstOrDefault(star => !Journey.CanRefuel(player, star)) is { } dry)
            Warn("UI_Map_NoRefuel".Localize("<Star>", dry.name));
        else if (journey.Refuels.Count > 0)
            Warn("UI_Map_Refuel".Localize("<Star>", string.Join(", ", journey.Refuels.Select(star => star.name))));
    }

    private void Warn(string text) => Add(new Paragraph(text, TextSize.Label, Palette.Warning));
}
