namespace Vexils.Game.Ui.Drawer;

/// <summary>F9 opens the drawer, but only for those who build the game.</summary>
public sealed class DrawerKey : Component
{
    private const string Variable = "VEXILS_DEV";

    public static void InstallIfWanted()
    {
        if (Environment.GetEnvironmentVariable(Variable) != "1")
            return;
        LogTab.Listen();
        new SceneObject("Drawer key").AddComponent<DrawerKey>();
    }

    protected override void Update()
    {
        if (Keyboard.WentDown(Key.F9))
            DrawerWindow.Toggle();
    }
}
