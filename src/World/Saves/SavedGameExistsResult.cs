namespace Vexils.World.Saves;

public enum SavedGameExistsResult
{
    NotExists,
    Exists,
    Broken,
}
