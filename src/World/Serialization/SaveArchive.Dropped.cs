namespace Vexils.World.Serialization;

public sealed partial class SaveArchive
{
    /// <summary>Passes over a member that saves held up to that version.</summary>
    public void Dropped<T>(int lastVersion)
        where T : unmanaged
    {
        if (Version <= lastVersion)
            Value(default(T));
    }

    public void DroppedBytes(int count, int lastVersion) => Skip(Version <= lastVersion ? count : 0);

    public void DroppedList<T>(int lastVersion)
        where T : unmanaged
    {
        if (Version <= lastVersion)
            Values(new List<T>());
    }
}
