namespace Vexils.World.Characters.Records;

/// <summary>An actor's kills and deeds.</summary>
public sealed class CharacterStatistic : ISerializable
{
    public int killAllShip;
    public int killPirate;
    public int killDominator;
    public int killPacific;
    public int killWarrior;
    public int killVexils;
    public int shipsDestroyedWithBomb;

    public int killDirud;
    public int killDuvivu;
    public int killPeople;
    public int killZur;
    public int killVize;
    public int killRurer;
    public int killPirateClan;

    public OwnerTypeIntSet LiberationSystem = new();
    public OwnerTypeIntSet completedQuests = new();
    public OwnerTypeIntSet failedQuests = new();
    public OwnerTypeIntSet secretMissionComplited = new();

    public void AddKillByOwner(OwnerType owner)
    {
        switch (owner)
        {
            case OwnerType.Dirud:
                killDirud++;
                break;
            case OwnerType.Duvivu:
                killDuvivu++;
                break;
            case OwnerType.People:
                killPeople++;
                break;
            case OwnerType.Zur:
                killZur++;
                break;
            case OwnerType.Vize:
                killVize++;
                break;
            case OwnerType.Rurer:
                killRurer++;
                break;
            case OwnerType.PirateClan:
                killPirateClan++;
                break;
        }
    }

    public void AddKillByShipType(TShipType shipType)
    {
        switch (shipType)
        {
            case TShipType.Rurer:
                killDominator++;
                break;
            case TShipType.Vexil:
                killVexils++;
                break;
            case TShipType.Pirate:
                killPirate++;
                break;
            case TShipType.Warrior:
                killWarrior++;
                break;
            default:
                killPacific++;
                break;
        }
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref killAllShip);
        archive.Value(ref killPirate);
        archive.Value(ref killDominator);
        archive.Value(ref killPacific);
        archive.Value(ref killWarrior);
        archive.Value(ref killVexils);
        archive.Value(ref shipsDestroyedWithBomb);
        archive.Block(ref LiberationSystem);
        archive.Block(ref completedQuests);
        archive.Block(ref failedQuests);
        archive.Block(ref secretMissionComplited);
        if (archive.Version >= 7)
        {
            archive.Value(ref killDirud);
            archive.Value(ref killDuvivu);
            archive.Value(ref killPeople);
            archive.Value(ref killZur);
            archive.Value(ref killVize);
            archive.Value(ref killRurer);
            archive.Value(ref killPirateClan);
        }
    }
}
