namespace Vexils.Game.Ui.Hud.Overlay;

// Rings that the panels at the right edge ask for.
public sealed partial class UISpace
{
    private HashSet<ILogicObject> programTargets = [], highlighted = [];
    private double highlightEnds;

    public void SetProgramTargets(IEnumerable<ILogicObject> klings) => programTargets = [.. klings];

    /// <summary>Takes the place of the highlight before it.</summary>
    public void Highlight(IEnumerable<ILogicObject> things, float seconds) =>
        (highlighted, highlightEnds) = ([.. things], Clock.UnscaledTime + seconds);

    public void DropHighlight() => highlighted.Clear();

    private bool IsHighlighted(Sign sign) =>
        Clock.UnscaledTime < highlightEnds && highlighted.Contains(sign.Visual.logic);
}
