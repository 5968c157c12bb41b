namespace Vexils.Game.Ui.Journal;

/// <summary>Every planet that the player's probes explore.</summary>
public sealed class ProbePage : JournalPage
{
    private readonly JournalList list = new("JournalProbesList");
    private readonly EntryList<Planet> planets = new(JournalRows.Of);
    private readonly ProbePanel panel = new();

    public ProbePage()
    {
        list.Add(planets, new Row
        {
            Gap = 10, Margin = (14, 6, 0, 0),
            Items = new[] { ProbeState.Working, ProbeState.Broken, ProbeState.Done }.SelectMany(state => (Widget[])
            [
                JournalRows.StateMark(state.Colour),
                new NoteLabel(state.Word.Translate()) { Margin = (0, 0, 10, 0) },
            ]),
        });
        planets.ChoiceChanged = panel.SetData;
        planets.DoubleClicked = JournalRoutes.ToPort;
        Add(AtLeft(list), AtRight(panel));
    }

    public override bool HasEntries => ServiceLocator.Get<IExplorerService>().CountExplorersOverPlanets() > 0;

    public override void Refresh()
    {
        var running = ServiceLocator.Get<IExplorerService>().propExploringList;
        planets.Show(running.OrderByDescending(each => each.exploreStart).Select(each => each.planet).Distinct());
        list.Note = "UI_Journal_AbovePlanets".Localize("<Count>", $"{running.Count}");
        if (planets.Chosen is { } planet)
            panel.SetData(planet);
    }

    public override void Choose(object subject)
    {
        if ((subject as ExploreMessage)?.planetExploring is { } explored)
            planets.GoTo(explored);
        else if (subject is Planet planet)
            planets.GoTo(planet);
    }
}
