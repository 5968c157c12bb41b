namespace Vexils.World.Characters.Records;

public sealed class RewardManager : IRewardService
{
    public MedalInfo GetMedal(SpaceBase station, MedalType type) => new(station.owner, type);

    public MedalInfo GetRandomMedal()
    {
        var status = (MedalStatus)FreeRandom.Range(0, (int)MedalStatus.Bronze + 1);
        var type = (MedalType)FreeRandom.Range(0, (int)MedalType.KillPacific + 1);
        var owner = (OwnerType)FreeRandom.Range(0, (int)OwnerType.PirateClan + 1);
        return new MedalInfo(owner, type, status);
    }

    public bool GiveMedal(Character actor, Planet planet, MedalType type, out MedalInfo? medal)
    {
        var status = planet.owner == OwnerType.PirateClan
            ? MedalStatus.NONE
            : RewardConfig.Instance.GetMedalStatus(
                MedalType.System, planet.owner, actor.statistic.LiberationSystem[planet.owner]);
        medal = status == MedalStatus.NONE ? null : new MedalInfo(planet.owner, type, status);
        return medal is not null;
    }
}
