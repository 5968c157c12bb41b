namespace Vexils.Game.Start;

public static class MemoryManager
{
    public static void ReceivedMemoryWarning(string message)
    {
        string text = $"WARNING! Low memory: {message}";
        UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, text);
        Log.Error(LogCategoryType.HostLog, text);
    }
}
