namespace Vexils.World.Account;

public enum DeviceType
{
    Unknown,
    Handheld,
    Console,
    Desktop,
}
