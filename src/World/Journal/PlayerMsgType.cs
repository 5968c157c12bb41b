namespace Vexils.World.Journal;

public enum PlayerMsgType
{
    Quest,
    Chat,
    Explorers,
    News,
}
