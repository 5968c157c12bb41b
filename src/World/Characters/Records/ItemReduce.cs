namespace Vexils.World.Characters.Records;

public enum ItemReduce
{
    InBattle,
    InUse,
    ByForce,
    ByForsage,
}
