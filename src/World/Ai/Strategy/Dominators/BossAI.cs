namespace Vexils.World.Ai.Strategy.Dominators;

/// <summary>The brain of a boss, who also directs the war of all the klings of its series.</summary>
public abstract class BossAI : DominatorAI
{
    protected BossAI()
    {
    }

    protected BossAI(long subMask, Rurer boss) : base(subMask, boss)
    {
    }

    protected Rurer boss => Kling;

    protected bool IsPlayerHere => GameController.Instance.player?.CurrentStar == boss.CurrentStar;

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Dropped<long>(lastVersion: 54);
        archive.Dropped<long>(lastVersion: 54);
    }

    protected static bool IsLairOf(Rurer? other, Star star) => other?.CurrentStar == star;

    protected void BossSendShipsToWar() => new KlingWar(boss).SendShips();
}
