namespace Vexils.World.Config.Tables.Pilots;

public struct InfectionInfluence
{
    public int Value;
    public SkillType Skill;
}
