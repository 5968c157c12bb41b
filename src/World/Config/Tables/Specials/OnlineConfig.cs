namespace Vexils.World.Config.Tables.Specials;

/// <summary>
/// Whom the game may speak to. Whoever publishes it fills this in; as long as it is empty, to nobody.
/// </summary>
[CompleteByDefault]
public sealed class OnlineConfig : Config<OnlineConfig>
{
    public string Server = "";
    public string SupportMail = "";
    public string SupportPage = "";

    /// <summary>Where players give the game a mark.</summary>
    public string MarkPage = "";
}
