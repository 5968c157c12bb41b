namespace Vexils.World.Scripts.Declarations;

/// <summary>Ships that must be in a declared star when the story starts; as a rule the player.</summary>
public sealed class ScenarioActorFilter : ShipDemands, ISerializable
{
    public int count = 1;
    public bool player = true;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref count);
        archive.Value(ref player);
        archive.Value(ref speedMin);
        archive.Value(ref speedMax);
        archive.Value(ref weapon);
        archive.Value(ref cargohook);
        archive.Value(ref emptySpace);
        archive.Value(ref ratingMin);
        archive.Value(ref ratingMax);
        archive.Value(ref traderMin);
        archive.Value(ref traderMax);
        archive.Value(ref warriorMin);
        archive.Value(ref warriorMax);
        archive.Value(ref pirateMin);
        archive.Value(ref pirateMax);
        archive.Value(ref scoreMin);
        archive.Value(ref scoreMax);
        strengthMin = archive.Value((int)strengthMin);
        strengthMax = archive.Value((int)strengthMax);
        archive.Values(ref owner);
        archive.Values(ref type);
        archive.Text(ref ruins);
        archive.Values(ref klings);
    }
}
