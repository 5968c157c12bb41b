namespace Vexils.World.Config.Kinds.Deeds;

public enum MedalType
{
    Effort,
    Task,
    System,
    Secret,
    BossRavuvu,
    BossRuvaru,
    BossZodire,
    Fail,
    KillMilitary,
    KillPirate,
    KillPacific,
}
