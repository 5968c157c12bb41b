/*
 * Plays a full galaxy for 60 days and keeps a diary for each ship, with one Sighting per day that
 * it is alive. The diaries are then searched for ships that are stuck and for signs that each kind
 * does its work. The thresholds are shares of a kind and not exact counts, since the course of a
 * game varies.
 */
namespace Vexils.World.Tests.Ai;

/// <summary>Watches a whole galaxy for two months, as a player would, for ships that behave unbelievably.</summary>
public sealed class ShipLifeTests
{
    private const int Days = 60;
    /// <summary>
    /// Counted in days: 21 are still accepted, and the 22nd is a failure.
    /// </summary>
    private const int Weeks = 21;

    [Fact]
    public void Ships_trade_guard_and_get_where_they_are_going()
    {
        using var game = TestGame.Start();
        // The player, space bases and those for whom IsRurer holds are left out, as they are not
        // expected to travel like the rest.
        Dictionary<Character, List<Sighting>> diaries = game.Galaxy.allActors
            .Where(actor => !actor.isPlayer && !actor.IsSpaceBase() && !actor.IsRurer())
            .ToDictionary(actor => actor, _ => new List<Sighting>());
        for (int day = 0; day < Days; day++)
        {
            game.PlayDays(1);
            diaries.Where(ship => ship.Key.isAlive).ForEach(ship => ship.Value.Add(new Sighting(
                ship.Key.Position, ship.Key.port, ship.Key.brain!.globalTask, ship.Key.HasAnyGoods)));
        }

        Assert.DoesNotContain(diaries, ship => StandsStill(ship.Value));
        Assert.DoesNotContain(diaries, ship => NeverManagesToLand(ship.Value));

        List<Sighting>[] traders = OfKind(TShipType.Transport);
        Assert.True(traders.Count(DeliversCargo) > traders.Length / 4);

        List<Sighting>[] warriors = OfKind(TShipType.Warrior);
        Assert.True(warriors.Count(days => days.Any(day => day.Goal is MoveTask)) > warriors.Length / 4);
        Assert.True(warriors.Count(days => days.Any(day => day.Port is not null)) > warriors.Length / 2);

        Assert.Contains(OfKind(TShipType.Pirate), days => days.Any(day => day.Goal is RobberyTask));

        // Ships that died are included with their shorter diaries, so they count towards the
        // totals too.
        List<Sighting>[] OfKind(TShipType kind) =>
            [.. diaries.Where(ship => ship.Key.shipType == kind).Select(ship => ship.Value)];
    }

    /// <summary>
    /// Days at exactly the same place are added up even if they are not consecutive. Days in port
    /// or with an attack or robbery as the goal are ignored, since staying put is normal then.
    /// </summary>
    private static bool StandsStill(List<Sighting> days) => days
        .Where(day => day is { Port: null, Goal: not (AttackTask or RobberyTask or WarriorAttackTask) })
        .CountBy(day => day.Place)
        .Any(place => place.Value > Weeks);

    private static bool NeverManagesToLand(List<Sighting> days) =>
        days.Select(day => day.Goal).OfType<LandTask>().CountBy(landing => landing)
            .Any(landing => landing.Value > Weeks);

    /// <summary>
    /// The cargo must still be on board on a day spent at the very planet the trade was meant for.
    /// A ship that lands there empty has delivered nothing.
    /// </summary>
    private static bool DeliversCargo(List<Sighting> days) =>
        days.Any(day => day is { Goal: TradeTask trade, Laden: true } && day.Port == trade.planet);

    /// <summary>
    /// Holds one day's values, because the ship itself keeps changing as the game goes on.
    /// </summary>
    private readonly record struct Sighting(Vector2 Place, IHasSpaceport? Port, GlobalTask? Goal, bool Laden);
}
