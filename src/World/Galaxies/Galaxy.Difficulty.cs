namespace Vexils.World.Galaxies;

public sealed partial class Galaxy
{
    /// <summary>The distance between two anchors on the scale of difficulty, and the grade of a normal game.</summary>
    private const int GradeStep = 8;

    public DifLevel[] difLevelsArray = new DifLevel[8];

    /// <summary>Switches the custom rules on. A factor among them is a byte, of which 8 changes nothing.</summary>
    public bool customRules;
    public byte customRurerStr;
    public byte customRurerAggro;
    public byte customRurerSpawn;
    public byte customPirateAggro;
    public byte customCoalAggro;
    public byte customAsteroidMod;
    public byte customSunDamageMod;
    public byte customExtraInventions;
    public byte customAkrinMod;
    public byte customNodeDropMod;
    public byte customABDropValueMod;
    public byte customDropValueMod;
    public byte customAgPlanets;
    public byte customMiPlanets;
    public byte customInPlanets;
    public byte customExtraVexils;
    public byte customABHitpointsMod;
    public byte customABDamageMod;
    public byte customAITolerateJunk;
    public bool customRuleRnd;
    public bool customRuleDrop;
    public bool customRuleRuinsPos;
    public bool customRuleRuinsTargetting;
    public bool customRuleSpecilShips;
    public bool customRuleZeroExp;
    public bool customRuleABattleRoyale;
    public bool customRuleRurerRacialWeapons;
    public bool customRuleStartCenter;
    public bool customRuleMaxRangeMissiles;
    public bool customRuleOldHyper;
    public bool customRulePirateNodes;
    public bool customRuleAIBuysEqFromShops;
    public bool customRuleRuinsUsingShop;

    public DifLevel RurerDiffInGrades => DifLevel.Normal;

    public int PirateAggroDiff => DifficultyLevel(DifficultyItem.dPirate) switch
    {
        DifLevel.Easy => 1,
        DifLevel.Normal => GradeStep,
        DifLevel.Hard => 2 * GradeStep,
        DifLevel.Expert => 3 * GradeStep,
        _ => -1,
    };

    /// <summary>
    /// The days between two looks at whether a liberator group is needed. Their fleets mostly win: with more of them
    /// the flags would sweep the galaxy.
    /// </summary>
    public int DayWarriorsGroup => Maths.Round(82 / CustomFactor(customCoalAggro));

    public bool CustomRuleRuinsUsingShop => customRules && customRuleRuinsUsingShop;

    public float CustomRuleNodeDrop => CustomFactor(customNodeDropMod);

    public float CustomRuleNormalDropValue => CustomFactor(customDropValueMod);

    public DifLevel DifficultyLevel(DifficultyItem item) => difLevelsArray[(int)item];

    public DifLevelInfo DifficultyInfo(DifficultyItem item) =>
        DifficultyConfig.Instance.DifficultyLevelInfo(DifficultyLevel(item));

    public void SetDifficulty(DifLevel[] levels) => difLevelsArray = levels;

    /// <summary>Interpolates between the values at grades 0, 8, 16 and 24; a negative grade is the game's.</summary>
    public float GetDifValueByLinearLaw(float val1, float val2, float val3, float val4, int grade = -1) => grade switch
    {
        < 0 => GetDifValueByLinearLaw(val1, val2, val3, val4, FullDiff()),
        <= GradeStep => GameUtils.PortionInDiapason(grade, 0, GradeStep, val1, val2),
        <= 2 * GradeStep => GameUtils.PortionInDiapason(grade, GradeStep, 2 * GradeStep, val2, val3),
        _ => GameUtils.PortionInDiapason(grade, 2 * GradeStep, 3 * GradeStep, val3, val4),
    };

    public int FullDiff() => GradeStep;

    public int RurerSpawnDiff() => GradeStep;

    public int RurerAggroDiff() => GradeStep;

    /// <summary>The percentage of stars that the dominators hold in a new game.</summary>
    public int PercentRurerStars() => 57;

    public float BossHPModifier() => GameUtils.PortionInDiapason(FullDiff(), 0, GradeStep, 0.8f, 1);

    public float CalcRurerExpModifier() => 1;

    public bool CustomRuleRnd() => customRules && customRuleRnd;

    public bool CustomRuleAIBuysEqFromShops() => customRules && customRuleAIBuysEqFromShops;

    public bool CustomRuleMaxRangeMissiles() => customRules && customRuleMaxRangeMissiles;

    public bool CustomRuleRuinsCloseToStar() => customRules && customRuleRuinsPos;

    public float CustomRuleAsteroidMod() => CustomFactor(customAsteroidMod);

    public int CustomRuleAgPlanets() => 1;

    public int CustomRuleMiPlanets() => 1;

    public int CustomRuleInPlanets() => 1;

    private float CustomFactor(byte setting) => customRules ? setting * 0.0625f + 0.5f : 1;
}
