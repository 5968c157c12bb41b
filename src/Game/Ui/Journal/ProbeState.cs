namespace Vexils.Game.Ui.Journal;

/// <summary>What a probe above a planet is doing, in a word and a colour.</summary>
public sealed record ProbeState(string Word, Colour Colour)
{
    public static readonly ProbeState Working = new("UI_Exploration_Working", Palette.Cubits);
    public static readonly ProbeState Broken = new("UI_Exploration_Broken", Palette.Hostile);
    public static readonly ProbeState Done = new("UI_Exploration_Done", Palette.Friendly);

    public static ProbeState Of(Explorer probe) => probe.propBroken ? Broken : probe.propIdle ? Done : Working;

    /// <summary>Until everything is explored, or why that day never comes.</summary>
    public static string DaysLeft(Planet planet)
    {
        var probes = ServiceLocator.Get<IExplorerService>();
        string left = probes.DaysLeftStr(planet);
        return probes.DaysLeft(planet) < 0 ? left : "UI_Exploration_DaysLeft".Localize("<Day>", left);
    }
}
