namespace Vexils.World.Ai.Strategy.Liberators;

/// <summary>When the members of a group move on to the next order.</summary>
public enum TGroupOrderEnd
{
    /// <summary>Each by itself, when it has done this one.</summary>
    t_EndNormal,

    t_EndGroupNearest,

    /// <summary>All together, once all stand at the point.</summary>
    t_EndGroupInPlace,

    /// <summary>On the appointed day.</summary>
    t_EndGroupAtDate,
}
