namespace Vexils.World.Players;

/// <summary>One weapon aimed at one target until further notice.</summary>
public sealed class AttackMark : ISerializable
{
    public ITargetObject target = null!;
    public Weapon weapon = null!;
    public int turn;
    public Star? starStart;
    public bool breakOnChangeStar = true;

    public AttackMark()
    {
    }

    public AttackMark(ITargetObject target, Weapon weapon, bool breakStar)
    {
        this.target = target;
        this.weapon = weapon;
        turn = Galaxy.Instance.turn;
        starStart = target.CurrentStar;
        breakOnChangeStar = breakStar;
    }

    public bool Valid() =>
        target is { inSpace: true, isAlive: true } && (!breakOnChangeStar || target.CurrentStar == starStart);

    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref target);
        archive.Ref(ref weapon);
        archive.Value(ref turn);
        archive.Ref(ref starStart);
        archive.Value(ref breakOnChangeStar);
    }
}
