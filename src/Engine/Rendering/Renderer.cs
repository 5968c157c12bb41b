namespace Vexils.Engine.Rendering;

/// <summary>A component that the cameras of its scene draw.</summary>
public abstract class Renderer : Component
{
    /// <summary>Higher numbers are drawn later; equal ones in hierarchy order.</summary>
    public int Order { get; set; }

    /// <summary>Solids draw in the world's coordinates with depth; all others flat, in the view's pixels.</summary>
    public virtual bool IsSolid => false;

    /// <summary>Draws nothing but lines, and so in one draw with its neighbours that do too.</summary>
    public virtual bool IsThread => false;

    /// <summary>What it drew last will not get any better: nothing of it is still being made.</summary>
    public virtual bool IsWhole => true;

    /// <summary>From the same place it would look the same again, so that the picture can be kept.</summary>
    public virtual bool StandsStill => false;

    protected abstract void Draw(View view);

    internal void DrawGuarded(View view)
    {
        try
        {
            Draw(view);
        }
        catch (Exception error)
        {
            IsEnabled = false;
            Problems.Report($"{GetType().Name} on '{Object}' failed to draw and was switched off.", error);
        }
    }
}
