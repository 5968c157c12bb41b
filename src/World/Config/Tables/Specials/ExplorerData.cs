namespace Vexils.World.Config.Tables.Specials;

public sealed class ExplorerData
{
    public float hp;
    public float speed;
    public float brokeFactor;
    public StandartCount Cost;
    public int Size;
    public StandartCount Wear;
}
