namespace Vexils.World.Characters.Records;

/// <summary>How far one illness or stimulant has taken hold of a pilot.</summary>
public struct Infections : ISerializable
{
    /// <summary>The level at which an illness acts on the skills.</summary>
    public const float FullLevel = 100f;

    public float infection;
    public int infectionDay;
    public int infectionEndDay;
    public int infectionCount;
    public Illness illness;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref illness);
        archive.Value(ref infection);
        archive.Value(ref infectionDay);
        archive.Value(ref infectionEndDay);
        archive.Value(ref infectionCount);
    }
}
