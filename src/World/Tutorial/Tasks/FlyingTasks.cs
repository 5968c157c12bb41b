namespace Vexils.World.Tutorial.Tasks;

internal sealed class FlyingTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("PlanetLanding")
        {
            Event = "ContextTask2400_FlightToPlanet",
            Fits = () => NearestTown() != null,
            Done = On<PlayerLandedEvent>(landed => IsTown(landed.Port)),

            // On a long flight another one may come nearer.
            Next = () => WayTo(IsTown(Player.GetOrderObject()) ? (Planet)Player.GetOrderObject()! : NearestTown()),
        },
        new("Jump")
        {
            Event = "ContextTask2600_JumpToAnotherSystem",
            Fits = () => IsInSpace && Player.CurrentStar.NearestStar(IsInReach) != null,
            Done = On<PlayerJumpEvent>(_ => true),
            Next = () => WayTo(Goal ?? TowardsQuest() ?? Player.CurrentStar.NearestStar(IsInReach)),
        },
    ];

    private static bool IsTown(object? place) => place is Planet { inNormalOwner: true };

    /// <summary>Not the one where the player is.</summary>
    private static Planet? NearestTown() => Player.CurrentStar.planetList
        .Where(planet => IsTown(planet) && planet != Port && planet.IsLandingAllowed(Player))
        .MinBy(planet => Vector2.DistanceSquared(planet.Position, Player.Position));

    private static bool IsInReach(Star star) =>
        star.AllowedForJump(Player) && Player.CanJumpTo(star, verbose: false);

    /// <summary>The star of the first quest to which one jump leads, or at least leads nearer.</summary>
    private static Star? TowardsQuest() => ServiceLocator.Get<IQuestService>().GetActorQuests(Player)
        .Where(quest => !quest.complete)
        .Select(quest => GoalOf(quest)?.NearestStar(IsInReach))
        .FirstOrDefault(star => star != null);

    private static Star? GoalOf(QuestInfo quest) => (quest.type, quest.obj) switch
    {
        (QuestType.SendLetter, IHasSpaceport port) => port.GetStar(),
        (QuestType.KillShip or QuestType.DefShip, Character ship) => ship.CurrentStar,
        (QuestType.DefSystem, Star star) => star,
        _ => null,
    };
}
