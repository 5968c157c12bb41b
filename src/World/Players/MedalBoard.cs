namespace Vexils.World.Players;

/// <summary>A place on the board: a medal that is there, or one that can still be won.</summary>
/// <param name="Held">The best grade won so far.</param>
/// <param name="Count">The deeds that count towards it. Stewards fall only once.</param>
public sealed record MedalPlace(MedalType Type, OwnerType Owner, MedalStatus Held, int Count)
{
    public bool IsWon => Held != MedalStatus.NONE;

    /// <summary>What hangs there, or else what will hang there first.</summary>
    public MedalInfo Medal => new(Owner, Type, IsWon ? Held : Next?.Grade ?? MedalStatus.Bronze);

    /// <summary>Grades are won by an exact count, so one that was passed is passed for good.</summary>
    public (MedalStatus Grade, int Count)? Next
    {
        get
        {
            var row = RewardConfig.Instance.GetMedalsInfo(Type)?.FirstOrDefault(row => row.owner == Owner);
            for (int grade = Math.Min((int)Held, row?.count.Length ?? 0) - 1; grade >= 0; grade--)
            {
                if (row!.count[grade] > Count)
                    return ((MedalStatus)grade, row.count[grade]);
            }

            return null;
        }
    }
}

/// <summary>The medals that a captain has or can win, and no others.</summary>
public static class MedalBoard
{
    public static IReadOnlyList<MedalPlace> FreedSystems(Character captain) =>
    [
        .. Enumerable.Range((int)OwnerType.Dirud, 5).Select(owner => Place(
            captain, MedalType.System, (OwnerType)owner, captain.statistic.LiberationSystem[(OwnerType)owner])),
    ];

    public static IReadOnlyList<MedalPlace> Kills(Character captain)
    {
        List<MedalPlace> places = [];
        foreach (var type in (MedalType[])[MedalType.KillPirate, MedalType.KillMilitary, MedalType.KillPacific])
        {
            if (captain.GiverOfKillMedal(type) is { } giver)
                places.Add(Place(captain, type, giver, captain.KillsForMedal(type)));
        }

        return places;
    }

    public static IReadOnlyList<MedalPlace> Stewards(Character captain) =>
    [
        .. new[] { MedalType.BossRavuvu, MedalType.BossZodire, MedalType.BossRuvaru }.Select(type => new MedalPlace(
            type, OwnerType.Rurer, captain.HaveMedal(type) ? MedalStatus.Gold : MedalStatus.NONE, 0)),
    ];

    private static MedalPlace Place(Character captain, MedalType type, OwnerType owner, int count) =>
        new(type, owner, captain.HaveMedalStatus(type, owner), count);
}
