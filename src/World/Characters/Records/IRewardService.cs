namespace Vexils.World.Characters.Records;

public interface IRewardService : IService
{
    MedalInfo GetMedal(SpaceBase station, MedalType type);

    MedalInfo GetRandomMedal();

    /// <summary>The medal for a star freed today, if the actor's count of them has just reached a grade.</summary>
    bool GiveMedal(Character actor, Planet planet, MedalType type, out MedalInfo? medal);
}
