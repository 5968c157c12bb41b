namespace Vexils.World.Items.Exploring;

/// <summary>What was found on a fully explored planet and has not been taken yet.</summary>
public sealed class PlanetsLostItem : ISerializable
{
    public Planet planet = null!;
    public List<Equipment> itemList = [];

    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref planet);
        archive.Refs(ref itemList);
    }
}
