namespace Vexils.World.Bodies.News;

public sealed class PlanetNews : ISerializable
{
    private static int curId;

    public int date;
    public DifferentSituationInPlanet type;
    public string messege = "";

    public int Id { get; } = Interlocked.Increment(ref curId) - 1;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref date);
        archive.Value(ref type);
        archive.Text(ref messege);
    }
}
