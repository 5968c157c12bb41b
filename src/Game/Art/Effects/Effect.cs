namespace Vexils.Game.Art.Effects;

/// <summary>
/// Light that plays once, in game seconds, and then destroys its object. The object's scale sizes it.
/// </summary>
public abstract class Effect : Renderer
{
    /// <summary>Effects are measured in the pixels of a view in which a ship is 130 of them long.</summary>
    public const float UsualPixelsPerUnit = 68;

    protected Effect(float duration) => (Duration, Order) = (duration, DrawOrder.Shots);

    public float Duration { get; init; }

    /// <summary>How much of it has played, from 0 to 1.</summary>
    public float Share => Ease.Share(Age, 0, Duration);

    /// <summary>Seconds since it began.</summary>
    protected float Age { get; private set; }

    /// <summary>How far from its object it may draw, in units of the scene.</summary>
    protected virtual float Reach => 5 * Transform.Size;

    /// <param name="centre">Where its object is in the picture.</param>
    /// <param name="scale">Pixels of the picture for one usual pixel.</param>
    protected abstract void Draw(View view, Vector2 centre, float scale);

    /// <summary>For effects that move something else; the last call has a share of 1.</summary>
    protected virtual void Advance() { }

    protected sealed override void Update()
    {
        Age += Clock.Delta;
        Advance();
        if (Age >= Duration)
            Object.Destroy();
    }

    protected sealed override void Draw(View view)
    {
        var place = Transform.Position;
        if (!view.Sees(place, Reach))
            return;
        Draw(view, view.ToScreen(place), view.PixelsPerUnit(place) * Transform.Size / UsualPixelsPerUnit);
    }
}
