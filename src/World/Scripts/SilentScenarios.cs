namespace Vexils.World.Scripts;

public sealed class SilentScenarios : IScenarioService;
