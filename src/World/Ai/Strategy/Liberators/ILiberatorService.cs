namespace Vexils.World.Ai.Strategy.Liberators;

/// <summary>Forms and keeps the groups of warriors that the coalition sends to free occupied stars.</summary>
public interface ILiberatorService : IService, ISerializable
{
    int GroupCount();
    bool InGroupOrder(Star star);
    void Add(LiberatorGroupAI group);
    LiberatorGroupAI Find(long id);
    List<LiberatorGroupAI> GetLiberationGroupList();
    void Remove(LiberatorGroupAI group);
    bool WarriorsFlyTo(Star star);
    void Turn(int day);
    LiberatorGroupAI? CreateLiberatorGroup(Galaxy galaxy);
    LiberatorGroupAI? ForceCreateLiberatorGroup(Star star);

    /// <summary>
    /// Against the nearest occupied star on the map for which the garrisons around can muster twice its strength.
    /// </summary>
    LiberatorGroupAI? HireSquad(Star from);

    /// <summary>Where a squad hired there goes, if the garrisons around are strong enough.</summary>
    Star? NextTarget(Star from);

    /// <summary>Adds warriors from the garrisons around until the group is a match for its target.</summary>
    /// <returns>Whether it is one now.</returns>
    bool Reinforce(LiberatorGroupAI group);

    int GetLastGroupCreationTurn();
}
