namespace Vexils.World.Research;

/// <summary>What a specialist's work does to a piece of equipment, and what it costs.</summary>
public interface IResearchService : IService
{
    /// <summary>The gain of one step, at least 1.</summary>
    int GetAfterResearchValue(Equipment item, UpgradeItemFeature feature, SpecialistLevel specialist);

    /// <summary>The share of damage that a generator lets through after one step.</summary>
    float GetDefFactorAfterResearch(DefGenerator generator, SpecialistLevel specialist);

    int GetPrice(UpgradeItemFeature feature, Equipment item, SpecialistLevel specialist);
}
