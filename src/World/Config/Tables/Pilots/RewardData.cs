namespace Vexils.World.Config.Tables.Pilots;

public sealed record RewardData(OwnerType[] Owner, StatusType[] Status, RewardType Type, TShipType Kill = default);
