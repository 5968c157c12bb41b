namespace Vexils.World.Config.Kinds.Scales;

/// <summary>The danger class of a constellation.</summary>
public enum DangerType
{
    Small,
    Normal,
    Large,
    Huge,
}
