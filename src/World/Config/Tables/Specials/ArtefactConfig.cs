namespace Vexils.World.Config.Tables.Specials;

/// <summary>How strong each artefact is. A field ending in Ex is what one unit of boost adds to its namesake.</summary>
public sealed class ArtefactConfig : Config<ArtefactConfig>
{
    public int kArtefactHull;
    public float kArtefactHullShockDissipation;
    public int kArtefactFuel;
    public float kArtefactSpeed;
    public int kArtefactPower;
    public int kArtefactRadar;
    public int kArtefactScaner;
    public int kArtefactDroid;
    public float kArtefactDroidWear;
    public float kArtefactDroidAcidClean;
    public int kArtefactNano;
    public float kArtefactDef;
    public float kArtefactAntigrav;
    public int kArtefactHook;
    public int kArtefactHookRaduis;
    public int kArtefactHookSpeed;
    public int kArtWeaponToSpeed;
    public float kArtDefToEnergyUp;
    public float kArtDefToEnergyMin;
    public float kArtDefToEnergyPenalty;
    public float kArtDefToArms1Penalty;
    public float kArtEnergyPulse;
    public float kArtEnergyPulseChance;
    public float kArtSplinter;
    public int kArtGiperJump;
    public float kArtPowerSunProtection;
    public float kArtFastRacksChance;

    public int kArtefactHullEx;
    public float kArtefactHullShockDissipationEx;
    public int kArtefactFuelEx;
    public float kArtefactSpeedEx;
    public int kArtefactPowerEx;
    public int kArtefactRadarEx;
    public int kArtefactScanerEx;
    public int kArtefactDroidEx;
    public float kArtefactDroidWearEx;
    public float kArtefactDroidAcidCleanEx;
    public int kArtefactNanoEx;
    public float kArtefactDefEx;
    public float kArtefactAntigravEx;
    public int kArtefactHookEx;
    public int kArtefactHookRaduisEx;
    public int kArtefactHookSpeedEx;
    public int kArtWeaponToSpeedEx;
    public float kArtDefToEnergyUpEx;
    public float kArtDefToEnergyMinEx;
    public float kArtDefToEnergyPenaltyEx;
    public float kArtEnergyPulseEx;
    public float kArtSplinterEx;
    public int kArtGiperJumpEx;
    public float kArtPowerSunProtectionEx;
    public float kArtFastRacksChanceEx;

    public int kMinTransmitterPower;
    public int kAverageTransmitterPower;
    public int kMaxTransmitterPower;
    public int kTransmitterPenaltySameSystem;
    public int kTransmitterPenaltyAnySystem;
    public int kTransmitterPenaltySameSystemDuration;
    public int kTransmitterPenaltyAnySystemDuration;
    public int kSubportalPenalty;
    public int kSubportalPenaltyDuration;
    public int kBombPower;
    public int kBombPowerMin;
    public int kBombPowerMax;
    public int kBombRadius;
    public int kBombRadius2;
    public int kPDTurretCountShots;
    public int kPDTurretRange;
    public int kPDTurretRangeEx;

    public int MaxArtefactSlotCount = 4;
    public float kArtMissileDefDamageFactorMin = 0.6f;
    public float kArtMissileDefDamageFactorMax = 0.9f;
    public string artSysName = "Artefact";
    public List<InitData> initData = [];

    /// <summary>The kind's own row, or else the row of the plain artefact.</summary>
    public InitData GetInitData(ItemType it) =>
        initData.Find(row => row.type == it) ?? initData.Find(row => row.type == ItemType.Artefact) ?? new InitData();

    /// <summary>The ranges from which a new artefact draws its size (ks, scaled by ksm) and cost (by kc).</summary>
    public sealed class InitData
    {
        public ItemType type;
        public int ks1;
        public int ks2;
        public int ksm1;
        public int ksm2;
        public int kc1;
        public int kc2;
        public int cost1;
        public int cost2;
    }
}
