namespace Vexils.World.Ports;

public enum MessagePopup
{
    NEUTRAL,
    NEGATIVE,
    POSITIVE,
    HIGHLIGHT,
}
