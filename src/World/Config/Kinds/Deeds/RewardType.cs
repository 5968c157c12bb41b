namespace Vexils.World.Config.Kinds.Deeds;

/// <summary>The reason of a government's reward or penalty.</summary>
public enum RewardType
{
    LiberationSystem,
    Accomplishment,
    SecretMission,
    Cowardice,
    Perfidy,
    PlanetBattle,
}
