namespace Vexils.World.Items.Exploring;

/// <summary>A probe at work on a planet.</summary>
public sealed class PlanetExploring : ISerializable
{
    public int exploreStart;
    public Explorer explorer = null!;
    public Planet planet = null!;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref exploreStart);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref explorer);
        archive.Ref(ref planet);
    }
}
