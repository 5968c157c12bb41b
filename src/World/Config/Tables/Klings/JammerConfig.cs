namespace Vexils.World.Config.Tables.Klings;

/// <summary>Which jammer program the player gets, and how much kling material one costs.</summary>
public sealed class JammerConfig : Config<JammerConfig>
{
    public List<ProgramImpactCount> programsImapctCount = [];
    public string spriteShipwreckName = "Program_EmergencySignal";
    public string spriteWeaponBlockingName = "Program_W-Koder";
    public string spriteInsanityName = "Program_GMatrix";
    public string spriteSelfDestructionName = "Program_AbsolutWeapon";
    public string spriteShockName = "Program_Shoker-5300";
    public string spriteDisconnectionName = "Program_SystemOff";

    /// <summary>The percentage of days on which a jammer that broadcasts Shipwreck acts at all.</summary>
    public int chanceImapctShipwreck = 20;

    public string PathDropProgramLootboxConfig = "";
    public string PathDropProgramUslessItemConfig = "";
    public string PathDropProgramUslessNeedCount = "";

    public ProgramDropChances progDropChance { get; private set; } = new();
    public ProgramDropChancesLootBox progDropChanceLootBox { get; private set; } = new();
    public UslessItemNeedToProgram progUslesNeedCount { get; private set; } = new();

    public override void Constructor() => LoadConfigs();

    public void LoadConfigs()
    {
        progDropChance = ConfigFile.Read<ProgramDropChances>(PathDropProgramUslessItemConfig);
        progDropChanceLootBox = ConfigFile.Read<ProgramDropChancesLootBox>(PathDropProgramLootboxConfig);
        progUslesNeedCount = ConfigFile.Read<UslessItemNeedToProgram>(PathDropProgramUslessNeedCount);
    }

    /// <summary>Draws the next program that research yields, by how many the player has had.</summary>
    public ProgramType GetRndProgramCredidts(int JammerProgramGetCount, ref int rnd) =>
        Draw(progDropChance.GetChance(JammerProgramGetCount), ref rnd) ?? ProgramType.Shock;

    public ProgramType GetRndProgramCubits(LootBoxProgramType inLootBoxType, ref int rnd)
    {
        LootboxChances box = GetLootboxProbability(inLootBoxType)
            ?? throw new DataException($"{PathDropProgramLootboxConfig}.json has no row for {inLootBoxType}");
        return Draw(box.ProgramsProbabilities, ref rnd) ?? ProgramType.ZodireCall;
    }

    public int GetCountNeedToGetProgram(int inActiveJammer) =>
        progUslesNeedCount.ratioJammerUseless.First(row => row.JammerCount == inActiveJammer).UselessItemCount;

    public LootboxChances? GetLootboxProbability(LootBoxProgramType inType) =>
        progDropChanceLootBox.ProgramsProbabilitiesLootbox.Find(row => row.type == inType);

    private static ProgramType? Draw(List<ProgramProbability> chances, ref int rnd)
    {
        int roll = MyRnd.RndOut(0, 100, ref rnd);
        int sum = 0;
        foreach (var program in chances)
        {
            sum += program.chance;
            if (sum >= roll)
                return program.type;
        }

        return null;
    }
}
