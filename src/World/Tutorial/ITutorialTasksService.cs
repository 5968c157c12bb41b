namespace Vexils.World.Tutorial;

/// <summary>
/// The guided tasks that teach one feature each. Until there are any, it keeps only its place in a save.
/// </summary>
public interface ITutorialTasksService : IService;
