namespace Vexils.World.Saves.Meta;

public enum DeviceType
{
    Unknown,
    Handheld,
    Console,
    Desktop,
}
