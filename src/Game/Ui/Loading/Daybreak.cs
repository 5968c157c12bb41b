using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.MainMenu;

namespace Vexils.Game.Ui.Loading;

/// <summary>What is seen from the first frame on, until the title's picture has faded in.</summary>
public sealed class Daybreak : Widget
{
    /// <summary>What is sewn while tables and texts are read.</summary>
    private const float FirstStretch = .3f;

    private const float SecondsBehind = .9f;

    private readonly TitleScene scene;
    private readonly Horizon horizon = new() { Sewn = 0 };
    private readonly Logo logo = new();

    private Daybreak(TitleScene scene)
    {
        (this.scene, Width, Height, IgnoresInput) = (scene, Length.Fill, Length.Fill, true);
        Add(horizon, logo);
    }

    /// <summary>It lies under all that comes later, and goes by itself.</summary>
    public static void Before(TitleScene scene) => _ = new WidgetRoot { Items = [new Daybreak(scene)] };

    protected override void Update()
    {
        Opacity = scene.Exists() ? 1 - scene.Light : 0;
        if (Opacity <= 0)
        {
            ParentWidget!.Destroy();
            return;
        }

        float goal = FirstStretch + (1 - FirstStretch) * scene.Presence;
        horizon.Sewn = float.Lerp(goal, horizon.Sewn, MathF.Exp(-Clock.UnscaledDelta / SecondsBehind));
        logo.IsActive = logo.IsActive && !SceneObject.GetAll<UIMainMenu>().Any();
    }
}
