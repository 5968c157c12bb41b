namespace Vexils.World.Bodies.Relations;

public sealed partial class Relation : ISerializable
{
    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref actor);
        archive.Ref(ref planet);
        archive.Values(ref calculcatedRelation);
        archive.Value(ref isPlanetRelations);
    }

    public void FixReferences(SaveFileContent content) => InitProvider();

    /// <summary>Takes over the memories of a loaded game.</summary>
    public static void LoadPostProcess(SaveFileContent content)
    {
        actorToVexilRelations = content.actorToVexilRelations;
        planetToVexilRelations = content.planetToVexilRelations;
    }
}
