namespace Vexils.World.Players;

// What the player did or suffered. Listeners hear of it at once, on the sender's thread.

public sealed record ChangeCurrencyBalanceEvent(GameCurrency currency, int diff, int totalBalance) : IGameEvent;

public sealed record ChangeNodeBalanceEvent(int amount) : IGameEvent;

public sealed record UpdatePlayerExpEvent(int Exp) : IGameEvent;

public sealed record PlayerSkillEvent(SkillType Skill) : IGameEvent;

public sealed record PlayerTookQuestEvent(int questNumber, QuestType questType) : IGameEvent;

public sealed record PlayerDiedEvent(TShipType killerShip) : IGameEvent;

public sealed record PlayerResurrectEvent : IGameEvent;

public sealed record PlayerRessurrectionEvent : IGameEvent;

public sealed record PlayerLandedEvent(IHasSpaceport Port) : IGameEvent;

public sealed record PlayerTakeOffEvent : IGameEvent;

public sealed record PlayerJumpEvent(Star SrcStar, Star DstStar, bool Instant) : IGameEvent;

public sealed record PlayerSpaceOrderChangedEvent : IGameEvent;

public sealed record PlayerIllnessEvent(Illness Illness, bool Added, bool SelfHealing) : IGameEvent;

public sealed record PlayerProgramRunEvent(bool Immune) : IGameEvent;

public sealed record PlayerSpendUselessItemForProgramEvent(int Count) : IGameEvent;

public sealed record BuyChameleonEvent : IGameEvent;

public sealed record BuyProgramEvent : IGameEvent;

public sealed record ActivateTechlevelStationEvent(TechLevelStation station) : IGameEvent;

public sealed record JointAttackOfferEvent(Character Requester, Character Receiver, Character Target) : IGameEvent;
