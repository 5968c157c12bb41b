namespace Vexils.World.Config.Tables.Klings;

/// <summary>The price list of programs, in useless items.</summary>
public sealed class UslessItemNeedToProgram
{
    public List<JaamerActiveRatioCount> ratioJammerUseless = [];
}
