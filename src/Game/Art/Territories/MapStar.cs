namespace Vexils.Game.Art.Territories;

/// <summary>What the cloth of the galaxy map knows of a star. Nobody holds one that hasn't been charted.</summary>
public readonly record struct MapStar(Vector2 Place, int Constellation, Owner? Owner);
