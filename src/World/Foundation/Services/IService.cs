namespace Vexils.World.Foundation.Services;

/// <summary>Marks an interface whose holder is found through the <see cref="ServiceLocator"/>.</summary>
public interface IService
{
    /// <summary>The place to subscribe to events: a load builds holders that may never be used.</summary>
    void OnInstalled()
    {
    }
}
