namespace Vexils.World.Ai;

public enum DecisionState
{
    NONE,
    OK,

    /// <summary>The goal needs another actor to decide first.</summary>
    WAITING_ACTOR,

    /// <summary>A request has gone out and its answer is awaited.</summary>
    WAITING_RESPONSE,
}
