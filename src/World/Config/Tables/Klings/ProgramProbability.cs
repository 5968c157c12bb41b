namespace Vexils.World.Config.Tables.Klings;

/// <summary>A program's chance in percent.</summary>
public sealed record ProgramProbability(ProgramType name, int chance)
{
    public ProgramType type => name;
}
