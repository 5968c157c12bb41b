namespace Vexils.World.Config.Tables.Errands;

public sealed record TutorialTaskReward(string Id, int RewardValue, RewardCurrency RewardCurrency);
