namespace Vexils.World.Scripts;

// How the three dominators are dealt with. The galaxy notes the day; their brains and the war's end follow from that.
public abstract partial class GameScenario
{
    protected static Rurer? Zodire() => Dominators.zodire;

    protected static Rurer? Ruvaru() => Dominators.ruvaru;

    private static IDominatorService Dominators => ServiceLocator.Get<IDominatorService>();

    /// <summary>Whether the war with all three is over.</summary>
    protected static bool DomiksDefeated() => !Galaxy.DominatorBossInWar();

    protected static void RavuvuSelfDestruction() => Galaxy.ravuvuSelfDestruction = CurTurn();

    /// <summary>Peace with Ravuvu, who settles on the planet of that id.</summary>
    protected static void RavuvuLanding(long planet)
    {
        Galaxy.ravuvuLanding = planet;
        MakePeace(Dominators.ravuvu);
    }

    /// <summary>All of Ravuvu's klings but himself blow up at the start of their next day.</summary>
    protected static void DestroyRavuvuKlings()
    {
        foreach (var kling in Galaxy.allActors.OfType<Rurer>().Where(kling => kling.series == RurerSeries.Ravuvu))
            kling.autoDestroy |= kling.rurerType != TRurerType.K0;
    }

    protected static void ZodireLeave()
    {
        Galaxy.zodireLeave = CurTurn();
        MakePeace(Zodire());
    }

    protected static void ZodireKill() => ShipDestroy(Zodire());

    /// <summary>Zodire turns to the star of that number in the galaxy's list.</summary>
    protected static void ZodireNewResearch(int star) => Galaxy.zodireNewResearch = star;

    protected static void RuvaruGrowLock() => Galaxy.ruvaruGrowLockTurn = CurTurn();

    protected static void RuvaruLandingLock() => Galaxy.ruvaruLandingLockTurn = CurTurn();

    protected static void RuvaruWeaponLock()
    {
        Galaxy.ruvaruWeaponLockTurn = CurTurn();
        CallOff(Ruvaru());
    }

    protected static void RuvaruToStar()
    {
        Galaxy.ruvaruToStar = CurTurn();
        MakePeace(Ruvaru());
    }

    /// <summary>Ends the fight for both sides: a shot that nobody wants any more could still kill him.</summary>
    private static void MakePeace(Rurer? boss)
    {
        if (boss is null)
            return;

        CallOff(boss);
        boss.CalcCredo();
        foreach (var other in boss.CurrentStar.allActorsList)
        {
            other.SetNotEnemy(boss);
            boss.SetNotEnemy(other);
            other.NotAttack(boss);
            other.DismissMissiles(boss);
            boss.DismissMissiles(other);
        }
    }

    /// <summary>Else a boss would first fight the running fight to its end, which may be the player's.</summary>
    private static void CallOff(Rurer? boss)
    {
        boss?.SetEnemy(null);
        boss?.SetOrderNone();
        boss?.brain?.ClearAttack();
        boss?.ClearTodayActions();
    }
}
