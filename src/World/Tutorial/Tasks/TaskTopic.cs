namespace Vexils.World.Tutorial.Tasks;

/// <summary>The small tasks of one kind, with what all kinds ask about and the ways that many of them share.</summary>
internal abstract class TaskTopic
{
    public abstract TutorialTask[] All { get; }

    protected static Player Player => GameController.Instance.player!;

    protected static Ship Ship => Player.ship;

    protected static Star Here => Player.CurrentStar;

    /// <summary>Where the player has landed, and somebody lives.</summary>
    protected static IHasSpaceport? Port => Landed is Planet { owner: OwnerType.None } ? null : Landed;

    /// <summary>The planet of nobody on which the player has landed.</summary>
    protected static Planet? EmptyPlanet => Landed is Planet { owner: OwnerType.None } planet ? planet : null;

    protected static bool IsInSpace => !Player.IsLanded() && !Player.inWarp;

    /// <summary>Where the laid route ends, also one that begins in a port.</summary>
    protected static Star? Goal => Player.GetStarRouteArray().LastOrDefault();

    /// <summary>The talk that the player is in.</summary>
    protected static DialogContext? Talk =>
        ServiceLocator.Get<IDialogService>().GetDialog() is { finished: false } talk ? talk : null;

    protected static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static IHasSpaceport? Landed => Player.IsLanded() ? Player.port : null;

    /// <summary>Done by an event of this kind, and by no other.</summary>
    protected static Func<Action, IDisposable> On<T>(Func<T, bool> completes) where T : IGameEvent => done =>
    {
        void Hear(T heard)
        {
            if (completes(heard))
                done();
        }

        // Some come from the day thread.
        EventManager.AddListener<T>(Hear, runOnMainThread: true);
        return new ActionOnDispose(() => EventManager.RemoveListener<T>(Hear));
    };

    protected static bool Affords(int credits) => credits <= Player.propMoney;

    /// <summary>In one currency or the other.</summary>
    protected static bool Affords(string item)
    {
        int credits = IAPManager.GetPremiumItemPrice(item, GameCurrency.CREDITS);
        int cubits = IAPManager.GetPremiumItemPrice(item, GameCurrency.CUBITS_REAL);
        return (credits >= 0 && Affords(credits)) || (cubits >= 0 && cubits <= Player.propPlatinum);
    }

    /// <summary>A station of that kind that lets the player land: where the player is, or else in this star.</summary>
    protected static SpaceBase? Station(TShipType kind) => Landed is SpaceBase host && host.shipType == kind ? host
        : Here.spaceBases.Find(station => station.shipType == kind && station.IsLandingAllowed(Player));

    /// <summary>The player may land there, and isn't arrested for it.</summary>
    protected static bool IsOpenTo(IHasSpaceport port) => port.IsLandingAllowed(Player) && !Player.IsWantedAt(port);

    /// <summary>The player is there, or out in space with nothing in between.</summary>
    protected static bool IsAtOrNear(TShipType kind) =>
        Station(kind) is { } station && (IsInSpace || station == Landed);

    protected static bool HasFreePlace(Equipment item) =>
        Ship.storage.Places(ItemConfig.Instance.ItemTypeToSlotType(item.type)).Any(place => place.Item is null);

    /// <summary>The player flies there or shoots at it.</summary>
    protected static bool IsSought(ITargetObject thing) =>
        Player.GetOrderObject() == thing || Orders.IsPlayerTarget(thing);

    /// <summary>To compare distances from the player.</summary>
    protected static float Away(Vector2 place) => Vector2.DistanceSquared(place, Player.Position);

    /// <summary>The next thing on the way to a star: fuel, the route, or once that is laid the next day.</summary>
    protected static Spot? WayTo(Star? star) =>
        star is null ? null
        : star == Goal ? new(SpotName.NextDay)
        : Journey.To(Player, star).Refuels.Contains(Here) && Journey.NearestFuel(Player, Here) is { } port
            ? WayTo(port)
        : new(SpotName.Route, star);

    /// <summary>The next thing on the way into a port, also from another one or from another star.</summary>
    protected static Spot? WayTo(IHasSpaceport? port) =>
        port is null ? null
        : port.GetStar() != Here ? WayTo(port.GetStar())
        : Player.OrderType == GlobalTaskType.Land && Player.GetOrderObject() == port ? new(SpotName.NextDay)
        : new(SpotName.Land, port);

    /// <summary>At a science base, which makes a jammer program of it.</summary>
    protected static Spot? HandInScrap() =>
        KlingScrap.Aboard(Ship).MaxBy(find => find.GetSize()) is { } largest ? new(SpotName.HandIn, largest) : null;

    /// <summary>The next thing on the way to an offer that is made in a port, see <see cref="Say"/>.</summary>
    protected static Spot? WayToOffer(IHasSpaceport? port, params string[] answers) =>
        port is not null && port == Landed ? Say(answers) : WayTo(port);

    /// <summary>
    /// What to say next on the way to an offer. Stories and replies come first: they leave only one answer.
    /// </summary>
    /// <param name="answers">
    /// Their keys, from the offer back to the talk's first page. The cheapest offer counts.
    /// </param>
    protected static Spot? Say(params string[] answers)
    {
        var offered = Talk?.GetAnswers() ?? [];
        var next = offered is [var only] ? only : answers
            .Select(key => offered.Where(answer => answer.key == key).MinBy(PriceOf))
            .FirstOrDefault(found => found is not null);
        return offered.Length == 0 ? null
            : new(SpotName.Answer, next is null ? answers[^1] : next.Subject ?? next.key);
    }

    private static int PriceOf(Answer answer) =>
        answer.Deed is { Price: var price } ? price.Credits + price.Cubits + price.Nodes : 0;
}
