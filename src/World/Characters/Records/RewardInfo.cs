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

    /// <summary>The clan promised it, and not the flags.</summary>
    public bool byClan;

    /// <summary>The planet may have changed sides before the player comes to be thanked.</summary>
    public bool IsFrom(Planet planet) =>
        planet.HasCouncil && byClan == (planet.owner == OwnerType.PirateClan);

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
        if (archive.Version >= 62)
            archive.Value(ref byClan);
    }
}
