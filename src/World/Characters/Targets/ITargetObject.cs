namespace Vexils.World.Characters.Targets;

/// <summary>Anything that can be shot or picked.</summary>
public interface ITargetObject : ILogicObject
{
    bool isAlive { get; }

    bool inSpace { get; }

    Vector2 Position { get; }

    Star CurrentStar { get; }

    TargetType GetTargetType();

    /// <returns>True when the target is dead afterwards.</returns>
    bool TakeDamage(ShotDamage shotDamage, bool visible, out int finalDamage);

    void SetNoTarget(bool value);
}
