namespace Vexils.World.Journal;

public sealed class DialogLog : IDialogLogService
{
    private List<ChatLogData> chatsList = [];

    public IReadOnlyList<ChatLogData> GetChatsLogs() => chatsList;

    public void AddMessage(string text, ILogicObject speaker, ILogicObject listener)
    {
        var chat = chatsList.Find(chat => chat.IsBetween(speaker.id, listener.id));
        if (chat is null)
            chatsList.Add(chat = new ChatLogData(new(speaker), new(listener)));

        chat.Add(text, new DialogParticipant(speaker), StarOf(speaker));
    }

    public void RemoveOldTalks()
    {
        const int Year = 365;
        long? player = GameController.Instance.player?.id;
        chatsList.RemoveAll(chat => chat.initiator.id != player && chat.reciever.id != player
            && Galaxy.Instance.turn - chat.messages[^1].turn > Year);
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Blocks(ref chatsList);
        if (archive.IsReading)
            chatsList.RemoveAll(chat => !chat.IsComplete);
    }

    internal static Star StarOf(ILogicObject participant) =>
        participant is Character ship ? ship.CurrentStar : ((IHasSpaceport)participant).GetStar();
}
