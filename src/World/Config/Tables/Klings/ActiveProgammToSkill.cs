namespace Vexils.World.Config.Tables.Klings;

public readonly record struct ActiveProgammToSkill(int Accuracy, int Mobility, int Technical);
