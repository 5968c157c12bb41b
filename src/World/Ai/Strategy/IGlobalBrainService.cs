namespace Vexils.World.Ai.Strategy;

/// <summary>Decides the day of every star, runs the galaxy's daily events and keeps the partnerships.</summary>
public interface IGlobalBrainService : IService, ISerializable
{
    void CalculateNotPlayerStarNextTurn(Star? playerStar, int day, CancellationToken limit = default);
    void CalculatePlayerStarTurn(Star playerStar, int day, bool visible);

    /// <summary>False when the day must wait, because somebody waits for the player's answer.</summary>
    bool FinalizePlayerDecision(Star playerStar, int day, bool simulation);

    void VexilCenterWork(Galaxy galaxy);

    void SetPartner(Character master, Character? actor, int dayleft);
    void LeaveFromMaster(Character master, Character slave);
    void DismissAllMySlaves(Character master);
    bool IsMySlave(Character master, Character slave);
    int PartnerCount(Character master);
    int PartnerDayLeft(Character master, Character slave);
    int PartnerInCurrentStar(Character master);
    PartnerDesc[]? GetPartners(Character master);
    List<Character> GetConvictedPartnersList(Character actor, IHasSpaceport prison);
}
