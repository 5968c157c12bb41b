namespace Vexils.World.Config.Tables.Looks;

public enum ColorPreset
{
    Neutral,
    Highlight,
    Warning,
    Suggest,
}
