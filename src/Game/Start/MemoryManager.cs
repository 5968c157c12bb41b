namespace Vexils.Game.Start;

public static class MemoryManager
{
    public static void WarnOfLowMemory(long megabytesLeft)
    {
        UIManager.Instance.ShowPopupMessage(
            MessagePopup.NEGATIVE, "UI_LowMemory".Localize("<Size>", $"{megabytesLeft}"));
        Log.Error(LogCategoryType.HostLog, "Low memory: {0} MB", megabytesLeft);
    }
}
