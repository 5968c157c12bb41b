namespace Vexils.World.Fronts;

public enum MessagePopup
{
    NEUTRAL,
    NEGATIVE,
    POSITIVE,
    HIGHLIGHT,
}
