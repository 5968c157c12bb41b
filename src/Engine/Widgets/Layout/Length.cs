namespace Vexils.Engine.Widgets.Layout;

/// <summary>A width or height: a number of units, as much as the content needs, or the room that is left.</summary>
public readonly record struct Length(float? Units, float Weight)
{
    public static Length Auto => default;
    public static Length Fill => Share(1);

    public bool Fills => Weight > 0;

    /// <summary>Fills, and divides the room with its neighbours by weight.</summary>
    public static Length Share(float weight) => new(null, weight);

    public static implicit operator Length(float units) => new(units, 0);
}
