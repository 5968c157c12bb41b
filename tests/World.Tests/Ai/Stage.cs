namespace Vexils.World.Tests.Ai;

/// <summary>A calm star, emptied of ships, in which a test places a few of its own and plays their days.</summary>
internal sealed class Stage : IDisposable
{
    public Stage()
    {
        FreeRandom.Seed(1);
        Star = Game.Galaxy.starList.First(star =>
            star != Game.Player.CurrentStar && star.status is { owners: StarOwners.Normals, battle: false }
            && star.planetList.Count(planet => planet.inNormalOwner) >= 2);
        Star.allActorsList.ToList().ForEach(actor => actor.Die(0, false, null));
        Star.itemsDrop.ToList().ForEach(drop => Star.RemoveDropItem(drop));
    }

    public TestGame Game { get; } = TestGame.Start();

    public Star Star { get; }

    public Planet Home => Star.planetList.First(planet => planet.inNormalOwner);

    public void Dispose() => Game.Dispose();

    public Character Transport(Vector2 place) => Launch(Home.BuyTransport(HullType.Transport, 100), place);

    public Character Pirate(Vector2 place) => Launch(Home.BuyPirate(), place);

    public Character Warrior(Vector2 place) => Launch(Home.BuyWarrior(100), place);

    public Character Vexil(Vector2 place) => Launch(Home.BuyVexil(100), place);

    /// <summary>Leaves the ship a tenth of its hull and no working weapon.</summary>
    public static void Cripple(Character actor)
    {
        actor.ship.GetEquipedWeapons().ForEach(weapon => weapon.broken = true);
        actor.ship.propHull.hitPoints = actor.hullSize / 10;
        actor.RecalculateState();
    }

    /// <summary>Makes the ship's weapons overwhelming, or harmless.</summary>
    public static void Arm(Character actor, bool deadly) =>
        actor.ship.GetEquipedWeapons().ForEach(weapon => weapon.minDamage = weapon.maxDamage = deadly ? 200 : 0);

    /// <summary>Decides the actor's day as the star's turn would.</summary>
    public DecisionAI Decide(Character actor)
    {
        actor.TurnEnd();
        actor.ResetWeaponsState();
        actor.Turn(Game.Galaxy.turn, false);
        return actor.brain!.decision;
    }

    /// <summary>Decides the day and takes every step of it, or every fifth as distant stars do.</summary>
    public void Play(Character actor, int stride = 1)
    {
        Decide(actor);
        for (int step = 0; step < 50; step += stride)
            actor.Step(step, false);
    }

    private static Character Launch(Character actor, Vector2 place)
    {
        actor.TakeOff(-1);
        actor.ship.SetPosition(place, 0);
        actor.RecalculateState();
        return actor;
    }
}
