namespace Vexils.Game.Space.Visuals;

/// <summary>Ships fly in the same plane as stations and belts, and should pass over them, not through.</summary>
internal sealed class ShipsOverStations : Renderer
{
    /// <summary>The place in the picture's order for solids that ships fly over.</summary>
    public const int Below = DrawOrder.Belts + 1;

    public ShipsOverStations() => Order = Below + 2;

    protected override void Draw(View view) => View.ClearDepth();
}
