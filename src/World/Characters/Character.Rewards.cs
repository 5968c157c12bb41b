namespace Vexils.World.Characters;

public partial class Character
{
    public bool AddMedal(MedalInfo? medal)
    {
        if (medal is null or { status: MedalStatus.NONE } || medals.Contains(medal))
            return false;

        medals.Add(medal);
        return true;
    }

    public bool HaveMedal(MedalType type) => medals.Exists(medal => medal.type == type);

    /// <summary>The best grade held of that medal.</summary>
    public MedalStatus HaveMedalStatus(MedalType type, OwnerType owner)
    {
        var best = MedalStatus.NONE;
        foreach (var medal in medals)
        {
            if (medal.type == type && medal.owner == owner && medal.status < best)
                best = medal.status;
        }

        return best;
    }

    public bool CheckKillMedal(MedalType medalType, OwnerType owner, int curKill, string msgTag)
    {
        if (curKill == int.MaxValue)
            return false;

        var next = RewardConfig.Instance.GetNextMedalStatus(
            medalType, owner, HaveMedalStatus(medalType, owner), curKill);
        if (next == MedalStatus.NONE)
            return false;

        var medal = new MedalInfo(owner, medalType, next);
        var isNew = AddMedal(medal);
        if (isNew && isPlayer)
        {
            var text = msgTag.Translate().Replace("<Player>", name);
            Journal.AddNewsMessage(text.Replace("<Reward>", medal.propName));
        }

        return isNew;
    }

    public MedalInfo? GiveRewardForZodireWin() => GiveStationMedal(MedalType.BossZodire);

    public MedalInfo? GiveRewardForRuvaruWin() => GiveStationMedal(MedalType.BossRuvaru);

    public MedalInfo? GiveRewardForRavuvuWin() => GiveStationMedal(MedalType.BossRavuvu);

    /// <summary>A star may be freed twice before the player comes to be thanked, and was promised both.</summary>
    public void AddActorReward(RewardInfo reward)
    {
        if (!isPlayer && GetActorReward(reward.planetId) is { } waiting)
            waiting.medal ??= reward.medal;
        else
            rewards.Add(reward);
    }

    public RewardInfo? GetActorReward(long planetId) => rewards.Find(reward => reward.planetId == planetId);

    public RewardInfo? GetActorReward(Planet planet) => GetActorReward(planet.id);

    public bool CheckLiberationReward() => port is Planet planet && GetActorReward(planet) is not null;

    /// <summary>Pays out what the planet at which the actor is landed owes it.</summary>
    public RewardInfo? GiveLiberationRewards()
    {
        if (port is not Planet planet || GetActorReward(planet) is not { } reward)
            return null;

        if (reward.rewardMoney != -1)
            propMoney += reward.rewardMoney;

        AddMedal(reward.medal);
        if (reward.programType != -1)
            RurerProgramms[(ProgramType)reward.programType] += reward.programCount;

        if (reward.item is not null)
            Receive(reward.item);

        if (isPlayer && !reward.IsFrom(planet))
            reward.dialogText = new LiberationReward(this, planet).SpeechForOthers(reward);

        rewards.Remove(reward);
        return reward;
    }

    /// <summary>
    /// Grants the experience for freeing the planet's star and settles what else the planet owes, a medal included: by
    /// the next visit more stars may have been freed.
    /// </summary>
    public RewardInfo CongratulationsLiberator(Planet liberationPlanet)
    {
        var reward = new LiberationReward(this, liberationPlanet).Build();
        ServiceLocator.Get<IRewardService>().GiveMedal(this, liberationPlanet, MedalType.System, out reward.medal);
        IncPoints(reward.points, ExpType.Misc);
        liberationKills = 0;
        return reward;
    }

    private MedalInfo? GiveStationMedal(MedalType type)
    {
        var medal = port is SpaceBase station ? ServiceLocator.Get<IRewardService>().GetMedal(station, type) : null;
        AddMedal(medal);
        return medal;
    }
}
