using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Jammers;

/// <summary>The jammer of a star: research is what all of them do together, the rest concerns this one.</summary>
public sealed class ScienceModulePanelController : GameScreen
{
    /// <summary>Where the jammer's core is, from the middle of the screen.</summary>
    private const float CoreX = 93, CoreY = -69;

    private readonly TechLevelStation station;
    private readonly Label state = new PlainLabel(colour: Palette.Straw)
    {
        Anchor = Anchor.Top, X = CoreX, Y = 158, Outline = Palette.Outline,
    };
    private readonly StitchedRing sparks = new() { Anchor = Anchor.Centre, X = CoreX, Y = CoreY };
    private readonly ResearchBoostPanel boost = new();
    private readonly RepairPanel repair;
    private readonly LoadPanel load;
    private readonly UIJammerActivityPanel activity;
    private readonly JammerPanel jammer;
    private JammerStage? stage;
    private (bool IsRepaired, bool IsRunning)? shown;

    public ScienceModulePanelController(TechLevelStation station) : base(ScreenType.SCIENCE_MODULE)
    {
        this.station = station;
        (repair, load, activity) = (new(station), new(station), new(station));
        jammer = new JammerPanel(station, sparks.Run);
        var tabs = new SideTabs();
        Add(new TitleLabel("UI_Jammer_Title".Localize("<Star>", station.star.name), TitleSize.Panel)
        {
            Anchor = Anchor.Top, X = CoreX, Y = 118, Outline = Palette.Outline,
        }, state, sparks, boost, repair, load, activity, jammer, tabs);
        var research = tabs.AddTab(
            "UI_Jammer_TabResearch".Translate(), Icon.Boost, () => Open(ScreenType.SCIENCE_MODULE));
        tabs.AddTab("UI_Jammer_TabJammer".Translate(), Icon.Program, () => Open(ScreenType.JAMMER))
            .AsSpot(SpotName.Tab, station);
        research.Set(true);
    }

    protected internal override Stage CreateStage()
    {
        shown = null;
        stage = new JammerStage(Pictures.SkyOf(station.star), Pictures.KindOf(station.star));
        ShowJammer();
        return stage;
    }

    protected override void Refresh()
    {
        bool isOpen = Type == ScreenType.JAMMER, isRepaired = station.IsJammerRepaired();
        bool isRunning = station.IsJammerTurnedOn();
        (boost.IsActive, jammer.IsActive) = (!isOpen, isOpen);
        repair.IsActive = isOpen && !isRepaired;
        load.IsActive = isOpen && isRepaired && !isRunning;
        activity.IsActive = isOpen && isRunning;
        state.Text = (!isRepaired ? "UI_Jammer_StateBroken"
            : isRunning ? "UI_Jammer_StateOn"
            : "UI_Jammer_StateRepaired").Translate();
        boost.Refresh();
        repair.Refresh();
        load.Refresh();
        activity.Refresh();
        jammer.Refresh();
        ShowJammer();
    }

    private void Open(ScreenType tab)
    {
        using var _ = UIManager.Instance.GuardScreen();
        Type = tab;
        RefreshSoon();
    }

    private void ShowJammer()
    {
        var now = (station.IsJammerRepaired(), station.IsJammerTurnedOn());
        if (shown == now)
            return;
        shown = now;
        stage?.Show(now.Item1, now.Item2);
    }
}
