namespace Vexils.World.Config.Kinds.Deeds;

public enum RewardCurrency { Credits, Cubits }
