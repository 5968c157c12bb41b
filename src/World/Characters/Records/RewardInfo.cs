namespace Vexils.World.Characters.Records;

/// <summary>What a planet holds ready for an actor's next visit.</summary>
public sealed class RewardInfo : ISerializable
{
    public Item? item;
    public long planetId;
    public int programType;
    public int programCount;
    public int points;
    public int rewardMoney;
    public string dialogText = "";
    public MedalInfo? medal;

    /// <summary>
    /// Whether the planet is still on the side that promised it. The clan's words begin with a line break, and those of
    /// the flags never do.
    /// </summary>
    public bool IsFrom(Planet planet) =>
        planet.HasCouncil && dialogText.StartsWith('\n') == (planet.owner == OwnerType.PirateClan);

    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref item);
        archive.Value(ref planetId);
        archive.Value(ref programType);
        archive.Value(ref programCount);
        archive.Value(ref points);
        archive.Value(ref rewardMoney);
        archive.Text(ref dialogText);
        archive.Optional(ref medal);
    }
}
