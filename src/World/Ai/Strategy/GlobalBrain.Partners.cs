namespace Vexils.World.Ai.Strategy;

public sealed partial class GlobalBrain
{
    private readonly OrderedDictionary<Character, List<PartnerDesc>> PartnersList = [];

    /// <summary>For a pair that exists already, the new length counts from the day on which it began.</summary>
    public void SetPartner(Character master, Character? actor, int dayleft)
    {
        PartnersList.TryAdd(master, []);
        if (actor is null || dayleft < 1)
        {
            Log.Error(
                LogCategoryType.HostLog,
                actor is null ? "SetPartner actor is null" : "SetPartner invalid day left value");
            return;
        }

        if (Find(master, actor) is not { } partnership)
        {
            partnership = new PartnerDesc { master = master, slave = actor, startTurn = Galaxy.Instance.turn };
            PartnersList[master].Add(partnership);
        }

        partnership.dayLeft = dayleft;
        actor.SetMaster(master);
        Announce(master);
    }

    public void LeaveFromMaster(Character master, Character slave)
    {
        if (!PartnersList.TryGetValue(master, out var partners))
            Log.Error(LogCategoryType.HostLog, $"LeaveFromMaster Master has no slaves. {master.id} {master.name}");
        else if (partners.RemoveAll(partnership => partnership.slave == slave) > 0)
            Announce(master);
    }

    /// <summary>Partners part only face to face, so those of the dead must be set free here.</summary>
    public void DismissAllMySlaves(Character master)
    {
        if (PartnersList.Remove(master, out var partners))
            partners.ForEach(partnership => partnership.slave.SetMaster(null));
    }

    public bool IsMySlave(Character master, Character slave) => Find(master, slave) is not null;

    public int PartnerCount(Character master) => PartnersList.GetValueOrDefault(master)?.Count ?? 0;

    public int PartnerDayLeft(Character master, Character slave) =>
        Find(master, slave) is { } partnership ? partnership.startTurn + partnership.dayLeft - Galaxy.Instance.turn : 0;

    public int PartnerInCurrentStar(Character master) =>
        Slaves(master).Count(slave => slave.CurrentStar == master.CurrentStar && !slave.IsLanded());

    public PartnerDesc[]? GetPartners(Character master) => PartnersList.GetValueOrDefault(master)?.ToArray();

    public List<Character> GetConvictedPartnersList(Character actor, IHasSpaceport prison) =>
        [.. Slaves(actor).Where(slave => slave.GetInPrison() && slave.port == prison)];

    public void Serialize(SaveArchive archive)
    {
        int masters = archive.Count(PartnersList.Count);
        for (int i = 0; i < masters; i++)
        {
            (Character master, List<PartnerDesc> partners) = archive.IsReading ? default : PartnersList.GetAt(i);
            archive.Ref(ref master);
            archive.Optionals(ref partners);
            if (master is not null)
                PartnersList[master] = partners;
        }
    }

    private static void Announce(Character master)
    {
        if (master.isPlayer && GameController.Instance.IsGameStarted() && !master.IsLanded())
            Front.Readouts.UpdatePartnersPanel();
    }

    private IEnumerable<Character> Slaves(Character master) =>
        PartnersList.GetValueOrDefault(master)?.Select(partnership => partnership.slave) ?? [];

    private PartnerDesc? Find(Character master, Character slave)
    {
        if (!PartnersList.TryGetValue(master, out var partners))
            return null;

        foreach (var partnership in partners)
        {
            if (partnership.slave == slave)
                return partnership;
        }

        return null;
    }
}
