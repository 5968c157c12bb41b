namespace Vexils.Game.Ui.Hud.Feed;

/// <summary>The sign of one kind of entries, with the number of those that were not read yet.</summary>
public sealed class UIGroupParent : PennantButton
{
    private readonly NewsMark mark = new() { X = -10, Y = 9 };

    public UIGroupParent(PlayerMsgType type, Icon icon, string hintKey, Colour colour)
        : base("", icon, PennantKind.Bare)
    {
        (MessageType, Width, Height, Hint, mark.Colour) = (type, 52, 44, hintKey.Translate(), colour);
        Face.IconSize = 24;
        Add(mark);
    }

    public PlayerMsgType MessageType { get; }

    public void SetCount(int count) => mark.Count = count;
}
