namespace Vexils.Game.Ui.Hud.Feed;

/// <summary>One kind of entries. A click on a row opens it in the journal; its arrow lays the route.</summary>
public sealed class UIDropDownParent : Panel
{
    /// <summary>Down to the sign of the ship's voice.</summary>
    private const float MostHeight = 490;

    private readonly Label title = new TitleLabel(size: TitleSize.Item) { Anchor = Anchor.Left };
    private readonly ScrollList list = new() { Height = Length.Auto, MaxHeight = MostHeight };

    public UIDropDownParent()
    {
        (X, Y, Width, Padding) = (Sizes.Margin, 88, 560, (14, 14, 14, 26));
        Add(new Row
        {
            Width = Length.Fill, Margin = (8, 0, 2, 4),
            Items = [title, new Spacer(), new IconButton(Icon.Close, 38) { Click = Close }],
        }, list);
    }

    /// <summary>Which list is open, if any.</summary>
    public PlayerMsgType? Opened { get; private set; }

    public void OpenList(PlayerMsgType type, List<PlayerMessage> messages)
    {
        Opened = type;
        title.Text = (type switch
        {
            PlayerMsgType.Quest => "UI_BottomBar_TipQuests",
            PlayerMsgType.Explorers => "UI_BottomBar_TipProbes",
            _ => "UI_BottomBar_TipNews",
        }).Translate();
        list.Rows.Replace(messages.Select(message => new MessageRow(message, () => Delete(message))));
        list.ResetPosition();
        messages.ForEach(message => message.isRead = true);
        Unroll();
    }

    public void Close()
    {
        if (Opened is null)
            return;
        Opened = null;
        RollUp();
    }

    /// <summary>The quest or probe itself stays.</summary>
    private void Delete(PlayerMessage message)
    {
        ServiceLocator.Get<IPlayerMessageService>().DeleteMessage(message);
        list.Rows.Children.OfType<MessageRow>().FirstOrDefault(row => row.Message == message)?.Destroy();
        if (list.Rows.Children.Length == 0)
            Close();
    }
}
