namespace Vexils.Game.Ui.Shell;

/// <summary>Hides what belongs to the place below a screen: all but the two bars.</summary>
public sealed class SceneCover
{
    private readonly List<SceneObject> covered = [];

    private static UIManager Ui => UIManager.Instance;

    /// <summary>May be called again, when the place below has changed.</summary>
    public void Spread()
    {
        var menus = Ui.UIRoot.Children.Where(menu =>
            menu.Name is not (UIManager.topPanelKey or UIManager.bottomPanelKey));
        foreach (var shown in menus.Append(Ui.SpaceUI).Append(Ui.MinimapUI).Where(layer => layer.IsActive))
        {
            shown.IsActive = false;
            covered.Add(shown);
        }
    }

    public void Lift()
    {
        foreach (var hidden in covered.Where(hidden => hidden.Exists()))
            hidden.IsActive = true;
        covered.Clear();
    }
}
