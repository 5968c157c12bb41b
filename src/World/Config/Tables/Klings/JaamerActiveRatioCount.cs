namespace Vexils.World.Config.Tables.Klings;

/// <summary>How many useless items buy one program while that many jammers are active.</summary>
public sealed class JaamerActiveRatioCount
{
    public int JammerCount;
    public int UselessItemCount;
}
