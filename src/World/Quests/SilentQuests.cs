namespace Vexils.World.Quests;

public sealed class SilentQuests : IQuestService;
