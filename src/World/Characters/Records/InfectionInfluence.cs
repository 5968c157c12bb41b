namespace Vexils.World.Characters.Records;

public struct InfectionInfluence
{
    public int Value;
    public SkillType Skill;
}
