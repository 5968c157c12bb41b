namespace Vexils.World.Config;

// The system names from which keys of texts are built.
public sealed partial class GameConst
{
    /// <summary>By item type. Jammer programs have none: they are named after their program.</summary>
    public static readonly string[] ItemSysName =
    [
        "Food", "Medicine", "Technics", "Luxury", "Minerals", "Alcohol", "Arms", "Narcotics",
        "Artefact", "ArtHull", "ArtFuel", "ArtSpeed", "ArtPower", "ArtRadar", "ArtScaner", "ArtDroid", "ArtNano",
        "ArtHook", "ArtDef", "ArtAnalyzer", "ArtMiniExpl", "ArtAntigrav", "ArtTransmitter", "ArtBomb",
        "ArtZavudidozozi", "ArtDefToEnergy", "ArtEnergyPulse", "ArtEnergyDef", "ArtSplinter", "ArtDecelerate",
        "ArtMissileDef", "ArtForsage", "ArtWeaponToSpeed", "ArtGiperJump", "ArtBlackHole", "ArtDefToArms1",
        "ArtDefToArms2", "ArtArtefactor", "ArtBio", "ArtPDTurret", "ArtFastRacks",
        "Hull", "FuelTanks", "Engine", "Radar", "Scaner", "RepairRobot", "CargoHook", "DefGenerator",
        "W01", "W02", "W03", "W04", "W05", "W06", "W07", "W08", "W09",
        "W10", "W11", "W12", "W13", "W14", "W15", "W16", "W17", "W18", "CustomWeapon",
        "Protoplasm", "UselessItem", "Nod", "Cistern", "Satellite", "TreasureMap", "UselessCountableItem",
    ];

    public static readonly string[] ownerSysName = Enum.GetNames<OwnerType>();
    public static readonly string[] skillSysName = Enum.GetNames<SkillType>();

    public static readonly BonusItemSkillTypeSet mBonToSkill =
        new(Enum.GetValues<SkillType>().ToDictionary(skill => BonusItem.Skill1 + (int)skill));

    public string[] SysShipType =
    [
        "Rurer", "Vexil", "Transport", "Pirate", "Warrior", "Zavudidozozi", "RC", "PB", "WB", "SB", "BK", "MC", "CB",
    ];

    public string GetShipTypeSysName(TShipType type) => SysShipType[(int)type];
}
