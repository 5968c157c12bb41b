using Vexils.Game.Ui.Journal;

namespace Vexils.Game.Ui.Hud.Feed;

/// <summary>An entry in flight. Under the pointer it has a cross that takes it off.</summary>
public sealed class MessageRow : Row, IHintedAtRight
{
    private readonly IconButton cross = new(Icon.Close, 24)
    {
        Floats = true, Anchor = Anchor.TopRight, IsActive = false, Face = { IconSize = 14 },
    };

    private readonly Action delete;

    public MessageRow(PlayerMessage message, Action delete)
    {
        (Message, this.delete, Width, Gap) = (message, delete, Length.Fill, 6);
        var (row, route) = Parts(message);
        row.Click = () => GameScreens.Instance.Toggle(ScreenType.LOG, message);
        row.Add(cross);
        cross.Click = delete;
        cross.Hint = "UI_BottomBar_TakeOffList".Translate();
        Hint = $"{"UI_BottomBar_OpenEntry".Translate()}\n{"UI_BottomBar_TakeOffList".Translate()}";
        Add(row);
        if (route is not null)
            Add(route);
    }

    public PlayerMessage Message { get; }

    protected override void Update() => cross.IsActive = IsHovered;

    protected override bool OnKey(Key key)
    {
        if (key != Key.Delete || !IsHovered)
            return false;
        delete();
        return true;
    }

    private static (Button Row, Widget? Route) Parts(PlayerMessage message)
    {
        if (message is ExploreMessage { planetExploring: var planet })
            return (JournalRows.Of(planet), JournalRows.RouteButton(() => JournalRoutes.ToPort(planet), 88));
        var quest = message is QuestMessage { questNumber: var number, deadline: var deadline, typeQuest: var type }
            ? ServiceLocator.Get<IQuestService>().GetPlayerQuestInfo(number, deadline, type) : null;
        return quest is null
            ? (new NewsLine(message), JournalRows.RouteButton(message))
            : (JournalRows.Of(quest), JournalRows.RouteButton(quest));
    }

    /// <summary>News is read where it stands.</summary>
    private sealed class NewsLine : Button
    {
        public NewsLine(PlayerMessage message)
        {
            Width = Length.Fill;
            Add(
                new PennantFace(this) { Kind = PennantKind.Straight },
                new MessageLine(message) { Padding = (14, 10, 24, 12) });
        }
    }
}
