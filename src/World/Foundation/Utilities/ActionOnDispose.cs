namespace Vexils.World.Foundation.Utilities;

/// <summary>Runs an action whenever it is disposed.</summary>
public sealed class ActionOnDispose(Action? action) : IDisposable
{
    public void Dispose() => action?.Invoke();
}
