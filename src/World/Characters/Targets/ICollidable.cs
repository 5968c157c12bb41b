namespace Vexils.World.Characters.Targets;

public interface ICollidable
{
    Vector2 Position { get; }

    float Size { get; }
}
