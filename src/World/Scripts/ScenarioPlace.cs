namespace Vexils.World.Scripts;

public abstract class ScenarioPlace
{
    public const int AtPort = 2;
    public const int AtItem = 4;

    /// <summary>2 is a port, 4 a story's item, anything else a stretch of space.</summary>
    public int type;
    public object? obj;
    public int radius;

    public abstract Vector2 GetPos(int seed);

    public abstract bool ActorInPlace(Character actor);
}
