namespace Vexils.World.Bodies.Relations;

public sealed partial class Relation : ISerializable
{
    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref actor);
        archive.Ref(ref planet);
        if (archive.Version <= 35)
        {
            archive.Block(new RaceTypeIntSet());
            archive.Block(new HullTypeIntSet());
        }

        archive.Values(ref calculcatedRelation);
        isPlanetRelations = archive.Flag(isPlanetRelations);
    }

    public void FixReferences(SaveFileContent content) => InitProvider();

    /// <summary>Takes over the memories of a loaded game.</summary>
    public static void LoadPostProcess(SaveFileContent content)
    {
        actorToVexilRelations = content.actorToVexilRelations;
        planetToVexilRelations = content.planetToVexilRelations;
    }
}
