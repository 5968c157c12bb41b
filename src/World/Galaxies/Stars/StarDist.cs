namespace Vexils.World.Galaxies.Stars;

/// <summary>An entry of a star's distance table.</summary>
public sealed class StarDist : ISerializable
{
    public int dist;
    public Star star = null!;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref dist);
        archive.Ref(ref star);
    }
}
