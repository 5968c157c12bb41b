namespace Vexils.World.Ai.Strategy.Liberators;

/// <summary>Fills a new liberator group with warriors until it is a match for its target.</summary>
/// <param name="superiority">How many times as strong as the occupiers it has to be.</param>
internal sealed class Recruitment(LiberatorGroupAI group, float superiority)
{
    private const int MinMembers = 5;
    private const int MaxMembers = 30;

    private float enemyStrength = StrengthOfOccupiers(group.enemyStar!);
    private float strength = group.actors.Sum(Worth);
    private bool hasFlagship = group.actors.Exists(IsFlagship);

    /// <summary>With next to nothing left to lose, the coalition sends whatever it has.</summary>
    public static bool IsLastStand => Galaxy.Instance.PercentOwnersSystem(StarOwners.Normals) <= 5;

    public bool WantsMore => group.actors.Count < MaxMembers && strength <= superiority * enemyStrength;

    /// <summary>As many as may fly also beat a single great kling that is worth more than all of them.</summary>
    public bool MayWin => !WantsMore && strength > enemyStrength / 2;

    public bool IsComplete => group.actors.Count >= MinMembers && !WantsMore;

    public void EnlistDocked(Star star)
    {
        foreach (var planet in star.planetList)
        {
            if (planet.owner >= OwnerType.Rurer || IsComplete)
                continue;

            for (int i = MyRnd.RndOut(0, 1, ref planet.rndOut); i < planet.warriors.Count && !IsComplete; i++)
            {
                Character warrior = planet.warriors[i];
                if (warrior.port == planet && IsFree(warrior))
                    Enlist(warrior);
            }
        }
    }

    public void EnlistPatrols(Star star)
    {
        foreach (var actor in star.allActorsList)
        {
            if (actor.shipType == TShipType.Warrior
                && actor.ship.homePlanet?.star == star
                && !actor.IsLanded()
                && actor.OrderType is GlobalTaskType.None or GlobalTaskType.Move
                && IsFree(actor))
                group.AddActor(actor);
        }
    }

    /// <summary>Sends the group on its way, or home when it is too small.</summary>
    public LiberatorGroupAI? Close()
    {
        int members = group.actors.Count;
        if (members >= MinMembers
            || (members > 0 && IsLastStand && MyRnd.RndOut(1, 100, ref Galaxy.Instance.rndOut) <= 20 * members))
            return group.GiveOrders() ? group : null;

        group.Disband();
        return null;
    }

    private static bool IsFree(Character warrior) =>
        warrior is { isAlive: true, scriptShip: null, liberatorGroup: null };

    private static float StrengthOfOccupiers(Star star) => star.allActorsList
        .Where(actor => !actor.IsLanded() && actor.owner is OwnerType.Rurer or OwnerType.PirateClan)
        .Aggregate(0f, (sum, actor) => sum + actor.strength);

    private static bool IsFlagship(Character warrior) => warrior.warriorType == WarriorType.Flagman;

    private static float Worth(Character warrior) =>
        IsFlagship(warrior) ? warrior.strength / 2 : warrior.strength;

    /// <summary>A flagship is not to be risked lightly: it counts for half, and asks for a larger escort.</summary>
    private void Enlist(Character warrior)
    {
        group.AddActor(warrior);
        strength += Worth(warrior);
        if (IsFlagship(warrior) && !hasFlagship)
        {
            hasFlagship = true;
            enemyStrength *= 1.2f;
        }
    }
}
