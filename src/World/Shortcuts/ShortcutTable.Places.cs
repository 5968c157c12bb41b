namespace Vexils.World.Shortcuts;

public static partial class ShortcutTable
{
    private static Shortcut[] Places =>
    [
        new("Out into space", InPort, () =>
        {
            Player.CheatTakeOff();
            ShowPlaceAnew();
        }),
        new("To a council", InGame, () => Enter(Here.FindFirstNormalResidentalPlanet() ?? Player.ship.homePlanet)),
        ..Enumerable.Range((int)TShipType.VexilCenter, TShipType.Dominion - TShipType.VexilCenter + 1)
            .Select(kind => (TShipType)kind).Select(kind => new Shortcut($"To the nearest {kind}",
                () => InGame() ?? (Nearest(kind) is null ? $"There is no {kind}" : null),
                () => Enter(Nearest(kind)!))),
        new("Jump as ordered, at once", () => InSpace()
            ?? (Player.GetDestinationStar() is null ? "You have to order a jump" : null),
            () => Jump(Player.GetDestinationStar()!)),
        new("Jump anywhere", InSpace, () => Jump(AnyOtherStar())),
        Boss("Ravuvu", dominators => dominators.ravuvu),
        Boss("Zodire", dominators => dominators.zodire),
        Boss("Ruvaru", dominators => dominators.ruvaru),
        new("Jump into a battle", () => InSpace() ?? (Battle() is null ? "Nobody fights today" : null),
            () => Jump(Battle()!)),
        new("A black hole opens here", InSpace, () =>
        {
            Galaxy.CreateBlackHole(Here);
            ShowPlaceAnew();
        }),
        new("Open the whole map", InGame, () =>
            Galaxy.constellationList.ForEach(constellation => constellation.FVisible = true)),
    ];

    private static Shortcut Boss(string name, Func<IDominatorService, Rurer?> find)
    {
        return new($"Jump to {name}", () => InSpace() ?? (Find() is null ? $"{name} is no more" : null),
            () => Jump(Find()!.CurrentStar));

        Rurer? Find() => find(ServiceLocator.Get<IDominatorService>()) is { isAlive: true } boss ? boss : null;
    }

    private static SpaceBase? Nearest(TShipType kind) => Here.starDist.SelectMany(other => other.star.spaceBases)
        .FirstOrDefault(station => station.isAlive && station.shipType == kind);

    private static Star? Battle() =>
        Here.starDist.Select(other => other.star).FirstOrDefault(star => star != Here && star.status.battle);

    private static Star AnyOtherStar()
    {
        int index = MyRnd.RndOut(0, Galaxy.starList.Count - 1, ref Player.rndOut);
        var star = Galaxy.starList[index];
        return star == Here ? Here.starDist[Math.Max(1, index)].star : star;
    }

    private static void Jump(Star star)
    {
        if (star != Here)
            Player.JumpToStar(0, star, Vector2.Zero, new Vector2(5, 5), wasVisible: false, chargeFuel: false);
        Player.inWarp = false;
        ShowPlaceAnew();
    }

    private static void Enter(IHasSpaceport port)
    {
        Player.CheatTakeOff();
        if (port.GetStar() != Here)
            Player.JumpToStar(0, port.GetStar(), Vector2.Zero, port.Position, wasVisible: false, chargeFuel: false);
        Player.inWarp = false;
        Player.ResetDecision();
        Player.CheatLand(port);
        ShowPlaceAnew();
    }
}
