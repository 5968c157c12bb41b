namespace Vexils.World.Scripts;

/// <summary>What kind of ships a story asks for.</summary>
public sealed partial class ScenarioGroup : ISerializable
{
    public OwnerType[]? owner;
    public HullType[]? type;

    /// <summary>The series that will do, for each size of kling.</summary>
    public RurerSeries[]?[]? klings;

    public int cargohook, weapon, emptySpace;
    public int speedMin, speedMax;
    public float strengthMin, strengthMax;
    public int traderMin, traderMax;
    public int pirateMin, pirateMax;
    public int warriorMin, warriorMax;

    /// <summary>The kinds of station that will do, separated by commas.</summary>
    public string? ruins;

    /// <summary>Where to look, and how far around it; 10000 is anywhere.</summary>
    public Planet? planet;
    public int distSearch;

    public void Serialize(SaveArchive archive)
    {
        archive.Values(ref owner);
        archive.Values(ref type);
        klings = archive.Each(klings, static (archive, ref series) => archive.Values(ref series));
        archive.Value(ref cargohook);
        archive.Value(ref weapon);
        archive.Value(ref emptySpace);
        archive.Value(ref speedMin);
        archive.Value(ref speedMax);
        archive.Value(ref strengthMin);
        archive.Value(ref strengthMax);
        archive.Value(ref traderMin);
        archive.Value(ref traderMax);
        archive.Value(ref pirateMin);
        archive.Value(ref pirateMax);
        archive.Value(ref warriorMin);
        archive.Value(ref warriorMax);
        archive.Text(ref ruins);
        archive.Ref(ref planet);
        archive.Value(ref distSearch);
    }
}
