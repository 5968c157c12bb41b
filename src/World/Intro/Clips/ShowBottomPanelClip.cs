namespace Vexils.World.Intro.Clips;

/// <summary>The player may act: the bands draw back and the bar comes. Or the other way round.</summary>
public sealed class ShowBottomPanelClip : IntroClip
{
    public bool Hide;

    public override void Start(IntroScene scene) => scene.View.ShowBottomPanel(!Hide);
}
