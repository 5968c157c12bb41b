namespace Vexils.World.Items.Jammers;

/// <summary>The price list of programs, in useless items.</summary>
public sealed class UslessItemNeedToProgram
{
    public List<JaamerActiveRatioCount> ratioJammerUseless = [];
}
