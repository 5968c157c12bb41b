/*
 * Has the view show the shortcuts panel, at once and with no end of its own.
 */
namespace Vexils.World.Intro.Clips;

public sealed class ShowShortcutsPanelClip : IntroClip
{
    public override void Start(IntroScene scene) => scene.View.ShowShortcutsPanel();
}
