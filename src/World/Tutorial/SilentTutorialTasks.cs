namespace Vexils.World.Tutorial;

public sealed class SilentTutorialTasks : ITutorialTasksService;
