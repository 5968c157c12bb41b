using Vexils.Game.Art.Views;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Journal;

/// <summary>The rows that stand for quests and probes, in the journal as in the lists of the bar.</summary>
public static class JournalRows
{
    private const int FewDays = 5;
    private const float RouteWidth = 58;

    private static IExplorerService Probes => ServiceLocator.Get<IExplorerService>();

    public static EntryRow Of(QuestInfo quest)
    {
        var emblem = new IconPatch(IconResolver.GetQuestIcon(quest.type), 56);
        if (quest.complete)
        {
            var (word, icon, colour) = quest.successful
                ? ("UI_Journal_Done", Icon.Check, Palette.Friendly)
                : ("UI_Journal_Failed", Icon.Close, Palette.Hostile);
            return new EntryRow(emblem, quest.propName, Arrows(QuestGoals.Address(quest)))
            {
                IsFaint = true, Value = word.Translate(), ValueSize = TextSize.Note, ValueColour = colour,
                End = new IconView(icon, 20, colour) { Anchor = Anchor.Left },
            };
        }

        if (QuestGoals.IsRewardWaiting(quest))
        {
            int reward = ServiceLocator.Get<IQuestService>().GetReward(GameController.Instance.player!, quest);
            return new EntryRow(emblem, quest.propName,
                "QuestTask_GetReward".Localize("<Planet>", QuestGoals.Payer(quest)))
            {
                NoteColour = Palette.Gold, Value = $"+{Numbers.Grouped(reward)}", ValueColour = Palette.Friendly,
                Signs =
                [
                    new IconView(Icon.Credits, 20, Palette.Credits) { Anchor = Anchor.Left, Margin = (0, 0, -8, 0) },
                ],
            };
        }

        bool hasDeadline = quest.endTurn != QuestInfo.NoDeadline;
        return new EntryRow(emblem, quest.propName, Arrows(QuestGoals.Address(quest)))
        {
            Value = hasDeadline ? DaysLeft(quest) : "",
            ValueColour = quest.endTurn - Galaxy.Instance.turn < FewDays ? Palette.Warning : null,
        };
    }

    public static string DaysLeft(QuestInfo quest) => (quest.endTurn - Galaxy.Instance.turn) switch
    {
        < 0 => "UI_Journal_Overdue".Translate(),
        0 => "UI_Journal_Today".Translate(),
        var days => "UI_Journal_InDays".Localize("<Count>", $"{days}"),
    };

    /// <summary>A planet with the player's probes, and how each of them does.</summary>
    public static EntryRow Of(Planet planet)
    {
        int finds = Probes.GetLostItems(planet)?.Count ?? 0;
        return new EntryRow(new PlanetCase(planet), planet.Name, $"{planet.star.name}  ›  {planet.Name}", 88)
        {
            Value = Probes.PercentLeftStr(planet),
            Detail = finds > 0 ? "UI_Journal_Finds".Localize("<Count>", $"{finds}") : "",
            Signs = Probes.GetExplorers(planet).Select(probe => StateMark(ProbeState.Of(probe).Colour)),
        };
    }

    /// <summary>None for what is over, and for a sentence, which has no one place.</summary>
    public static IconButton? RouteButton(QuestInfo quest) => !JournalRoutes.IsOpen(quest) ? null
        : RouteButton(() => JournalRoutes.ToQuest(quest), 78).AsSpot(SpotName.QuestRoute, quest);

    /// <summary>None for an entry that is about no place.</summary>
    public static IconButton? RouteButton(PlayerMessage entry) =>
        JournalRoutes.GoalOf(entry) is null ? null : RouteButton(() => JournalRoutes.ToEntry(entry), 78);

    public static IconButton RouteButton(Action layRoute, float height) => new(Icon.Route)
    {
        Width = RouteWidth, Height = height, Click = layRoute, Hint = "UI_Journal_LayRoute".Translate(),
        Face = { IconColour = Palette.Gold, IconSize = 24 },
    };

    public static Sketch StateMark(Colour colour) => new((canvas, box) =>
        canvas.Diamond(canvas.Snap(box.Centre), 7, colour)) { Width = 18, Height = 18, Anchor = Anchor.Left };

    /// <summary>The world separates places by a plain sign.</summary>
    public static string Arrows(string address) => address.Replace(" > ", "  ›  ");

    private sealed class PlanetCase : Widget
    {
        public PlanetCase(Planet planet)
        {
            (Width, Height) = (72, 72);
            Add(new StillView(Pictures.Of(planet)) { Width = 66, Height = 66, Anchor = Anchor.Centre });
        }

        protected override void Draw(Canvas canvas) => canvas.Box(Bounds, Cloths.Patch);
    }
}
