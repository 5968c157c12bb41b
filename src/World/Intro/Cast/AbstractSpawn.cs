namespace Vexils.World.Intro.Cast;

/// <summary>A part in the battle: who or what comes in, and where. It makes a new one at every call.</summary>
public abstract class AbstractSpawn
{
    /// <summary>On the star's map: x to the right, y down, the sun in the middle.</summary>
    public float X;

    public float Y;

    protected Vector2 Place => new(X, Y);

    /// <param name="warp">It leaps in; otherwise it is simply there.</param>
    public abstract ITargetObject Spawn(Star star, bool warp);

    /// <summary>Takes what was spawned out of the star again. What is seen of that is the film's business.</summary>
    public abstract void Remove(Star star, ITargetObject spawned);
}
