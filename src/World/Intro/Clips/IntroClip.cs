namespace Vexils.World.Intro.Clips;

/// <summary>
/// One thing that happens in the film. A clip is a row of the table and keeps nothing of a showing, so that the film
/// can be played again.
/// </summary>
public abstract class IntroClip
{
    /// <summary>How long it lasts; 0 for what is done at once.</summary>
    public float Seconds { get; internal set; }

    /// <summary>Whom it names: all of them have to be there when it comes.</summary>
    public virtual IEnumerable<string> Names => [];

    /// <summary>The keys of what is said or written.</summary>
    public virtual IEnumerable<string> Texts => [];

    /// <summary>It holds the film until the player has done something.</summary>
    public virtual bool WaitsForPlayer => false;

    public abstract void Start(IntroScene scene);

    /// <summary>The film has come to the end of a clip that lasts.</summary>
    public virtual void Stop(IntroScene scene) { }
}
