namespace Vexils.World.Config.Tables.Specials;

/// <param name="Name">Only where it is not the key in capitals.</param>
public sealed record EventParams(int Number, string Key, string Category, string? Name = null)
{
    private const int FirstSent = 34;

    public bool IsSent => Number >= FirstSent && Category is not ("Interface" or "Gameplay");
}
