namespace Vexils.Game.Space;

/// <summary>A hit at the moment in which the film shows it.</summary>
/// <param name="Place">Where in the scene the target is seen, or would be.</param>
public readonly record struct ShownDamage(Character Target, int Damage, Vector3 Place, ITargetObject? Damager);
