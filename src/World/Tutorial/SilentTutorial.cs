namespace Vexils.World.Tutorial;

public sealed class SilentTutorial : ITutorialService;
