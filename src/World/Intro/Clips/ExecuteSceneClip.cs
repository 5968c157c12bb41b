namespace Vexils.World.Intro.Clips;

/// <summary>
/// A day begins, and others follow without a gap while the clip lasts. Its end cuts none short: the film waits for the
/// last one.
/// </summary>
public sealed class ExecuteSceneClip : IntroClip
{
    public override void Start(IntroScene scene) => scene.ExecuteGame(true);

    public override void Stop(IntroScene scene) => scene.ExecuteGame(false);
}
