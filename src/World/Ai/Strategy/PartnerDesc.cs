namespace Vexils.World.Ai.Strategy;

/// <summary>One ship following another for an agreed number of days.</summary>
public sealed class PartnerDesc : ISerializable
{
    public Character master = null!;
    public Character slave = null!;
    public int startTurn;

    /// <summary>The length of the partnership, counted from <see cref="startTurn"/>.</summary>
    public int dayLeft;

    public void Serialize(SaveArchive archive)
    {
        if (archive.Version < 20)
            return;

        archive.Ref(ref master);
        archive.Ref(ref slave);
        archive.Value(ref startTurn);
        archive.Value(ref dayLeft);
    }
}
