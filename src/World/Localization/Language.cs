namespace Vexils.World.Localization;

public enum Language
{
    Russian,
    English,
}
