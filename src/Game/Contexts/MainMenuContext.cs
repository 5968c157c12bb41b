using Vexils.Game.Art.Stages;

namespace Vexils.Game.Contexts;

public sealed class MainMenuContext : IGameContext
{
    private TitleScene? scene;

    public void OnLoad()
    {
        // At start-up the scene is there before the menu's texts are.
        scene = SceneObject.Roots.OfType<TitleScene>().FirstOrDefault() ?? new TitleScene();
        UIManager.Instance.LoadMenu(UIManager.mainMenuKey);
    }

    public void OnUnload() => scene?.Destroy();
}
