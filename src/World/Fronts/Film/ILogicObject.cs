namespace Vexils.World.Fronts.Film;

/// <summary>A thing of the world that can appear in the film.</summary>
public interface ILogicObject
{
    long id { get; }

    int idCounter { get; }

    MovieObjectType movieType { get; }
}
