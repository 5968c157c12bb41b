namespace Vexils.World.Foundation.Timers;

/// <summary>What is timed for the developers' drawer.</summary>
public enum PerfTimerType
{
    NotPlayersTurn, GlobalEvents, CalculateStarTurn, CharacterTurn, StarExecuteDay, PlanetTurn, Refit, Save, Load,
}
