namespace Vexils.World.Account;

/// <summary>The machine on which the game runs.</summary>
public static class Device
{
    private const string BoardFile = "/sys/class/dmi/id/board_name";

    /// <summary>Empty where the system doesn't tell it, as outside Linux.</summary>
    public static string Board { get; } = ReadBoard();

    /// <summary>One of the partner's, on which governments have an errand more.</summary>
    public static bool IsQuorlDevice => GameConst.Instance.QuorlBoards.Contains(Board);

    private static string ReadBoard()
    {
        try
        {
            return File.Exists(BoardFile) ? File.ReadAllText(BoardFile).Trim() : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }
}
