namespace Vexils.World.Config;

/// <summary>A configuration class, whatever its type.</summary>
public interface IPostCreate
{
    void Constructor();
}
