namespace Vexils.World.Account;

public sealed class BoosterService : IBoosterService
{
    private readonly List<BoosterInfo> boosters =
        [.. Enum.GetValues<BoosterType>().Select(type => new BoosterInfo { type = type })];

    public int GetChargeCount(BoosterType type) => boosters[(int)type].charge;

    public bool Use(BoosterType type)
    {
        if (GetChargeCount(type) <= 0)
            return false;

        boosters[(int)type].charge--;
        return true;
    }

    public void AddCharges(BoosterType type, int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        boosters[(int)type].charge += count;
    }

    public void Serialize(SaveArchive archive)
    {
        if (archive.Version < 16)
            return;

        archive.Optionals(boosters);
        if (boosters.Count != Enum.GetValues<BoosterType>().Length || boosters.Contains(null!))
            throw archive.Damaged("a booster is missing");
    }

    private sealed class BoosterInfo : ISerializable
    {
        public int charge;
        public BoosterType type;

        public void Serialize(SaveArchive archive)
        {
            archive.Value(ref charge);
            archive.Value(ref type);
        }
    }
}
