namespace Vexils.World.Characters.Records;

public struct CharacterSkill(SkillType type, int value) : ISerializable
{
    public SkillType type = type;
    public int value = value;

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref type);
        archive.Value(ref value);
    }
}
