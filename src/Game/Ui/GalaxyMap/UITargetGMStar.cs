/*
 * Fills a card about one star of the map while it is constructed: the head, the way there, fuel
 * and liberators, a list of ports, the jammer and the orders. Static helpers turn the star, its
 * ports and the prices the player knows into texts and colours, and each port becomes a row of its
 * own. The card lays no route itself. It hands that to the callbacks it was given: one for the
 * star, one for a port and one for the jump at once.
 */
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Targets;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>
/// The chosen star: whose it is, how far, what is there, and the two ways to get there. A click on a port leads to it.
/// </summary>
public sealed class UITargetGMStar : StarCard
{
    private const float PictureSize = 44;

    public UITargetGMStar(Star star, Player player, Journey journey, Action layRoute, Action jumpAtOnce,
        Action<IHasSpaceport> layRouteTo, Action close)
    {
        // Keeps the card between what hangs at the top and the bottom of the screen; a long list
        // of ports scrolls instead of pushing the orders out.
        MaxHeight = Screen.DesignHeight - Sizes.AbovePanels - Sizes.BelowPanels;
        var (note, colour) = StateOf(star, player);
        AddHead(star, note, colour).Add(new IconButton(Icon.Close, 32, PennantKind.Bare) { Click = close });

        bool isHere = star == player.CurrentStar;
        string parsecs = "UI_Map_Parsecs".Localize("<Count>", $"{Star.Distance(player.CurrentStar, star)}");
        Widget way = isHere
            ? new StrongLabel("UI_GMYouAreHere".Translate(), TextSize.Value, Palette.Gold)
            : new Row { Width = Length.Fill, Items = [Figure("UI_GMStarDistance", parsecs), .. FiguresOf(journey)] };
        var ports = new ScrollList(); // gets the room that the buttons and warnings leave
        ports.Rows.Gap = 1;
        // Grouped by port once for the whole list. A lookup gives an empty group for a key it
        // doesn't hold, so a port without known prices gets an empty text, and its row leaves that
        // line out.
        var known = KnownPrice.Elsewhere(player).ToLookup(price => price.Port);
        ports.Rows.Add(UITargetStarPortView.SortObjects(star).Select(port =>
            new PortRow(port, PricesFor(player, known[port]))
            {
                Click = () => layRouteTo(port), Hint = "UI_Map_LayRoute".Translate(),
            }));
        Add(new Rule(), way);
        // No stops means no way to reckon fuel for; the same test disables the route button below.
        if (journey.Stops.Count > 0)
            Add(FuelFor(journey));
        // Liberators() yields only groups whose two stars are both visible on the map, so
        // normalStar can't be null here.
        Add(UIGalaxyMapGenerator.Liberators().Where(group => group.enemyStar == star).Select(group => new Paragraph(
            "UI_Map_LiberatorsCome".Localize("<Star>", group.normalStar!.name, "<Date>", group.FlyDateTxt()),
            TextSize.Label, Palette.Friendly)));
        Add(new Rule(), ports);
        if (star.techLevelStation is { } station)
            Add(JammerInfo(station));
        // The warnings are added with the orders, so the card of the current star has neither.
        if (!isHere)
            AddOrders(star, player, journey, layRoute, jumpAtOnce);
    }

    private static (string Text, Colour Colour) StateOf(Star star, Player player)
    {
        string holder = Allegiance.OfStar(star) is { } owner ? MapLegend.NameOf(owner) : star.constellation.FName;
        // The first match wins: a star with a war mark shows the meaning of that war, even if its
        // owner isn't Normals. Without a mark, the owner decides between occupied and free.
        var (state, colour) =
            StarMark.OfWar(star, player) is { } war ? (war.Meaning.Translate(), war.Colour)
            : star.GetOwner() != StarOwners.Normals ? ("UI_Map_Occupied".Translate(), Palette.Hostile)
            : ("UI_Map_Free".Translate(), Palette.Friendly);
        return ($"{holder} · {state}", colour);
    }

    /// <summary>What is known to be paid there for the goods that are aboard now, by the day on which it was.</summary>
    private static string PricesFor(Player player, IEnumerable<KnownPrice> known) => string.Join("\n", known
        .Where(price => player.ship.GetGoodsCount(price.Goods) > 0).GroupBy(price => price.Day)
        .OrderByDescending(prices => prices.Key).Select(prices => "UI_Map_BuysAt".Localize(
            "<When>", GoodsNews.When(prices.Key),
            "<Prices>", string.Join(", ", prices.Select(price =>
                $"{ItemTexts.GetGoodsName((int)price.Goods + 1).ToLowerInvariant()}\u00A0{price.Pays}")))));

    /// <summary>
    /// Planets without an owner and those of Rurer are taken out before the general case, which
    /// names race, government and tech level. Exploration is kept as a share, so 0.4 is shown as
    /// 40. Whatever isn't a Planet is cast to SpaceBase, so a new kind of port needs an arm of its
    /// own or the cast throws.
    /// </summary>
    private static (string Note, string Detail) NotesOn(IHasSpaceport port) => port switch
    {
        Planet { owner: OwnerType.None } planet => ("UI_Map_Uninhabited".Translate(),
            "UI_Map_Explored".Localize("<Percent>", $"{Maths.Round(planet.propExplorationProgress * 100)}")),
        Planet { owner: OwnerType.Rurer } => (LocalizationManager.RaceName(OwnerType.Rurer), ""),
        Planet planet => (
            $"{LocalizationManager.RaceName(planet.owner)} · {LocalizationManager.GetGovermentName(planet.goverment)}",
            "UI_Map_Tech".Localize("<Level>", $"{planet.scientificProgress[Invention.TechLevel]}")),
        _ => (LocalizationManager.GetSpaceBaseType(((SpaceBase)port).shipType), ""),
    };

    private static Row JammerInfo(TechLevelStation station)
    {
        // Repair is asked first: a broken jammer reads as broken, whatever its switch says.
        var (key, colour) = !station.IsJammerRepaired() ? ("UI_Map_JammerBroken", Palette.Faint)
            : station.IsJammerTurnedOn() ? ("UI_Map_JammerOn", Palette.Cubits)
            : ("UI_Map_JammerOff", Palette.Dim);
        return new Row
        {
            Gap = 14,
            Items =
            [
                new IconView(Icon.Shield, 18, colour) { Margin = (13, 0) },
                new PlainLabel(key.Translate(), TextSize.Label, colour),
            ],
        };
    }

    private void AddOrders(Star star, Player player, Journey journey, Action layRoute, Action jumpAtOnce)
    {
        var route = new PennantButton("UI_Map_LayRoute".Translate(), Icon.Route, PennantKind.Gold)
        {
            Width = Length.Fill, Shortcut = Key.Enter, Click = layRoute, IsEnabled = journey.Stops.Count > 0,
        };
        Add(new Rule(), route.AsSpot(SpotName.Route, star), JumpTo(star, jumpAtOnce));
        AddWarningOf(journey, player);
    }

    private sealed class PortRow : Button, IHintedAtLeft
    {
        /// <summary>
        /// The prices come as one text with a line for each day, the latest first, or empty if
        /// nothing aboard has a known price there.
        /// </summary>
        public PortRow(IHasSpaceport port, string prices)
        {
            (Width, Padding) = (Length.Fill, (6, 2));
            var (note, detail) = NotesOn(port);
            var head = new Row
            {
                Width = Length.Fill, Gap = Sizes.SmallGap,
                Items =
                [
                    new StrongLabel(port.Name, TextSize.Button) { Width = Length.Fill },
                    new NoteLabel(detail, TextSize.Label) { Anchor = Anchor.Left },
                ],
            };
            var words = new Column
            {
                Width = Length.Fill, Gap = -4, Items = [head, new NoteLabel(note, TextSize.Label)],
            };
            if (prices != "")
                words.Add(new Paragraph(prices, TextSize.Label, Palette.Credits));
            var picture = UITargetStarPortView.PictureOf(port, PictureSize);
            Add(new Row { Width = Length.Fill, Gap = 14, Items = [picture, words] });
        }

        protected override void Draw(Canvas canvas)
        {
            if (State != ButtonState.Normal)
                canvas.Box(Bounds, Cloths.Hover);
        }
    }
}
