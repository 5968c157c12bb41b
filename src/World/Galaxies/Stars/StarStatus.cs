namespace Vexils.World.Galaxies.Stars;

/// <summary>The political state of a star.</summary>
public sealed class StarStatus : ISerializable
{
    /// <summary>How dangerous its ships are; despite the name, more is worse.</summary>
    public Percent safety;
    public Percent overLoading;
    public StarOwners owners;
    public StarOwners lastOwners;
    public bool battle;
    public RurerSeries series;
    public float[] factionStrengthInSystem = new float[3];
    public int lastTurnStrengthCheck;

    public void Serialize(SaveArchive archive)
    {
        archive.DroppedBytes(2 * sizeof(float), lastVersion: 14);
        if (archive.Version >= 15)
        {
            archive.Value(ref safety);
            archive.Value(ref overLoading);
        }

        archive.Value(ref battle);
        archive.Value(ref lastTurnStrengthCheck);
        archive.Value(ref owners);
        archive.Value(ref series);
        archive.Value(ref lastOwners);
        archive.Values(ref factionStrengthInSystem);
    }
}
