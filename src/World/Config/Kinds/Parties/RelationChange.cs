namespace Vexils.World.Config.Kinds.Parties;

public enum RelationChange
{
    RelationsToMin,
    RelationsToMax,
    RelationsPercentAdd,
    RelationsPercentDec,
    RelationsPercentDecToBad,
}
