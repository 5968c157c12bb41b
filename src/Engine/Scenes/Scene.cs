namespace Vexils.Engine.Scenes;

/// <summary>
/// A world of its own: its cameras see, and its rays hit, only what stands in it. A scene inside another is apart
/// from it, so a model in a panel needs no hiding from the camera of space.
/// </summary>
public class Scene(string name, SceneObject? parent = null) : SceneObject(name, parent)
{
    /// <summary>Adds the running components of a kind, in hierarchy order, without making garbage.</summary>
    public void Collect<T>(List<T> found) where T : Component => Collect(this, found);

    private static void Collect<T>(SceneObject holder, List<T> found) where T : Component
    {
        foreach (var component in holder.Components)
            if (component is T { IsRunning: true } match)
                found.Add(match);
        foreach (var child in holder.Children)
            if (child.IsActive && child is not Scene)
                Collect(child, found);
    }
}
