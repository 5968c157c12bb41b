namespace Vexils.Game.Ui.Journal;

/// <summary>What a probe above a planet is doing, in a word and a colour.</summary>
public sealed record ProbeState(string Word, Colour Colour)
{
    public static readonly ProbeState Working = new("UI_Exploration_Working", Palette.Cubits);
    public static readonly ProbeState Broken = new("UI_Exploration_Broken", Palette.Hostile);
    public static readonly ProbeState Done = new("UI_Exploration_Done", Palette.Friendly);

    public static ProbeState Of(Explorer probe) => probe.propBroken ? Broken : probe.propIdle ? Done : Working;
}
