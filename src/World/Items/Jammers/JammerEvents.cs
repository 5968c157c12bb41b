namespace Vexils.World.Items.Jammers;

public sealed record JammerActivateEvent(TechLevelStation Station, int Sector, int Level) : IGameEvent;

public sealed record JammerRepairEvent(TechLevelStation Station, int Sector, int Level) : IGameEvent;

public sealed record JammerUpgradeEvent(TechLevelStation Station, int Sector, int Level) : IGameEvent;

