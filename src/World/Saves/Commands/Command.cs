namespace Vexils.World.Saves.Commands;

/// <summary>
/// A task whose steps are written one after the other. They run on the main thread and await tasks, workers and the
/// player; an error in any of them fails the command.
/// </summary>
public abstract class Command : TaskBase
{
    protected static IBinarySaveService Saves => ServiceLocator.Get<IBinarySaveService>();

    protected abstract Task<bool> RunAsync();

    protected sealed override async void StartTask()
    {
        bool success = false;
        try
        {
            success = await RunAsync();
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.BinSaveManager, error, "{0} failed", TaskName);
        }

        Finish(success);
    }
}
