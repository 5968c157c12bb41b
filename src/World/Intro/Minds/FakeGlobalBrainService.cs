namespace Vexils.World.Intro.Minds;

/// <summary>
/// Leaves the galaxy alone, and lets everybody decide when the day begins: the film's orders come just before that, and
/// the game's own ships plan the evening before.
/// </summary>
public sealed class FakeGlobalBrainService : IGlobalBrainService
{
    public bool FinalizePlayerDecision(Star playerStar, int day, bool simulation)
    {
        foreach (var actor in playerStar.allActorsList.ToArray())
        {
            actor.ResetWeaponsState();
            actor.Turn(day, !simulation);
        }

        return true;
    }

    public void CalculateNotPlayerStarNextTurn(Star? playerStar, int day, CancellationToken limit = default) { }

    public void CalculatePlayerStarTurn(Star playerStar, int day, bool visible) { }

    public void VexilCenterWork(Galaxy galaxy) { }

    public void SetPartner(Character master, Character? actor, int dayleft) { }

    public void LeaveFromMaster(Character master, Character slave) { }

    public void DismissAllMySlaves(Character master) { }

    public bool IsMySlave(Character master, Character slave) => false;

    public int PartnerCount(Character master) => 0;

    public int PartnerDayLeft(Character master, Character slave) => 0;

    public int PartnerInCurrentStar(Character master) => 0;

    public PartnerDesc[] GetPartners(Character master) => [];

    public List<Character> GetConvictedPartnersList(Character actor, IHasSpaceport prison) => [];

    public void Serialize(SaveArchive archive) { }
}
