using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Hud.Feed;

/// <summary>In flight: a sign each for quests, probes and news while there are any. A click opens the list.</summary>
public sealed class MessageGroups : Row
{
    private const float ReadsAgainAfter = .3f;

    private readonly UIGroupParent[] groups =
    [
        new(PlayerMsgType.Quest, Icon.Journal, "UI_BottomBar_TipQuests", Palette.Gold),
        new(PlayerMsgType.Explorers, Icon.Explore, "UI_BottomBar_TipProbes", Palette.Cubits),
        new(PlayerMsgType.News, Icon.Flag, "UI_BottomBar_TipNews", Palette.Thread) { Shortcut = GameKeys.News },
    ];

    private double readsAgain;

    public MessageGroups()
    {
        (Anchor, Gap) = (Anchor.Left, 4);
        Add(groups);
        foreach (var group in groups)
            group.AsSpot(SpotName.Messages, group.MessageType).Click = () => MessageGroupClick(group.MessageType);
    }

    /// <summary>Hangs at the upper left; whoever has the signs has to find it a place.</summary>
    public UIDropDownParent DropDown { get; } = new() { IsActive = false };

    public bool IsOpen => DropDown.Opened is not null;

    /// <summary>The player can take off what stands there. The journal keeps it.</summary>
    public static bool IsEmpty(PlayerMsgType type) => Listed(type).Count == 0;

    /// <summary>It speaks of a quest that was lost or paid.</summary>
    public static bool IsOver(PlayerMessage message) => message is QuestMessage quest
        && ServiceLocator.Get<IQuestService>().GetPlayerQuestStatus(
            quest.questNumber, quest.deadline, quest.typeQuest) != QuestStatus.InProgress;

    /// <summary>Opens a list, or closes it if it is open. All that stands in it counts as read.</summary>
    public void MessageGroupClick(PlayerMsgType type)
    {
        bool wasOpen = DropDown.Opened == type;
        HideMessageGroup();
        if (!wasOpen && !GameTimeController.Instance.IsDayRunning)
            DropDown.OpenList(type, Listed(type));
        UpdateMessages();
    }

    /// <summary>True if one was open.</summary>
    public bool HideMessageGroup()
    {
        bool wasOpen = IsOpen;
        DropDown.Close();
        return wasOpen;
    }

    protected override void Update()
    {
        if (GameTimeController.Instance.IsDayRunning)
        {
            HideMessageGroup();
            return;
        }

        // Entries come from any thread, are read on other screens, and go with what they speak of.
        if (Clock.UnscaledTime >= readsAgain && GameController.Instance.IsGalaxyAtRest())
            UpdateMessages();
    }

    /// <summary>The latest first. Quests that are over have no entry in flight.</summary>
    private static List<PlayerMessage> Listed(PlayerMsgType type)
    {
        var all = ServiceLocator.Get<IPlayerMessageService>().GetMessages().GetValueOrDefault(type, []);
        all.RemoveAll(IsOver);
        all.Reverse();
        return [.. all.OrderByDescending(message => message.turn)];
    }

    private void UpdateMessages()
    {
        readsAgain = Clock.UnscaledTime + ReadsAgainAfter;
        foreach (var group in groups)
        {
            var messages = Listed(group.MessageType);
            group.IsActive = messages.Count > 0;
            group.SetCount(messages.Count(message => !message.isRead));
            group.Face.IsSelected = DropDown.Opened == group.MessageType;
        }
    }
}
