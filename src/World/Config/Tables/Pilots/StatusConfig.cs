namespace Vexils.World.Config.Tables.Pilots;

/// <summary>How much capital and strength an actor of each standing aims for.</summary>
[CompleteByDefault]
public sealed class StatusConfig : Config<StatusConfig>
{
    public static readonly StatusType[] AllStatuses = Enum.GetValues<StatusType>();

    public StatusInfo[] statusInfos =
    [
        new("Trader", 1.5f, 0.4f, 0.9f, 0.3f),
        new("Pirate", 0.9f, 0.35f, 1.1f, 0.5f),
        new("Warrior", 0.8f, 0.25f, 1.2f, 0.6f),
    ];

    public StatusInfo GetInfo(StatusType type) => statusInfos[(int)type];
}
