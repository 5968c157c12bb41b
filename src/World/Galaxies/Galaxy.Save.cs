namespace Vexils.World.Galaxies;

// Stars, constellations, planets, holes and actors have sections of their own in a save.
public sealed partial class Galaxy
{
    public void Serialize(SaveArchive archive)
    {
        SerializeCounters(archive);
        SerializeStory(archive);
        SerializeCustomFactors(archive);
        SerializeCustomSwitches(archive);
        SerializeStatistics(archive);
        SerializeTables(archive);
    }

    public void PostProcess(SaveFileContent content) => RemoveBadActors();

    private void SerializeCounters(SaveArchive archive)
    {
        archive.Value(ref rndOut);
        archive.Value(ref rnd);
        archive.Value(ref customRuleAsteroidMod);
        archive.Value(ref playerNo);
        archive.Value(ref pirateCnt);
        archive.Value(ref piratesClanCnt);
        archive.Value(ref transportCnt);
        archive.Value(ref turn);
        archive.Value(ref planetNewsId);
        archive.Ref(ref zodireAttackStar);
        archive.Value(ref zodireAttackState);
        archive.Value(ref showPanelSpaceUp);
        archive.Value(ref openCommunicator);
        archive.Value(ref sbWorkPercent);
        techLevel = archive.Value(techLevel);
    }

    private void SerializeStory(SaveArchive archive)
    {
        archive.Value(ref ruvaruWeaponLockTurn);
        archive.Value(ref ruvaruGrowLockTurn);
        archive.Value(ref ruvaruLandingLockTurn);
        archive.Value(ref ruvaruToStar);
        archive.Value(ref zodireLeave);
        archive.Value(ref zodireNewResearch);
        archive.Value(ref ravuvuLanding);
        archive.Value(ref ravuvuSelfDestruction);
        archive.Value(ref ruvaruTurnWin);
        archive.Value(ref zodireTurnWin);
        archive.Value(ref ravuvuTurnWin);
        archive.Value(ref pirateTurnWin);
        archive.Value(ref pirateWinType);
        archive.Value(ref coalitionDefeatedTurn);
        archive.Value(ref graphDominator);
        archive.Value(ref gluk);
        archive.Value(ref constellationCount);
        archive.Value(ref prepareToDump);
    }

    private void SerializeCustomFactors(SaveArchive archive)
    {
        archive.Value(ref customRules);
        archive.Value(ref customRurerStr);
        archive.Value(ref customRurerAggro);
        archive.Value(ref customRurerSpawn);
        archive.Value(ref customPirateAggro);
        archive.Value(ref customCoalAggro);
        archive.Value(ref customAsteroidMod);
        archive.Value(ref customSunDamageMod);
        archive.Value(ref customExtraInventions);
        archive.Value(ref customAkrinMod);
        archive.Value(ref customNodeDropMod);
        archive.Value(ref customABDropValueMod);
        archive.Value(ref customDropValueMod);
        archive.Value(ref customAgPlanets);
        archive.Value(ref customMiPlanets);
        archive.Value(ref customInPlanets);
        archive.Value(ref customExtraVexils);
        archive.Value(ref customABHitpointsMod);
        archive.Value(ref customABDamageMod);
        archive.Value(ref customAITolerateJunk);
    }

    private void SerializeCustomSwitches(SaveArchive archive)
    {
        archive.Value(ref customRuleRnd);
        archive.Value(ref customRuleDrop);
        archive.Value(ref customRuleRuinsPos);
        archive.Value(ref customRuleRuinsTargetting);
        archive.Value(ref customRuleSpecilShips);
        archive.Value(ref customRuleZeroExp);
        archive.Value(ref customRuleABattleRoyale);
        archive.Value(ref customRuleRurerRacialWeapons);
        archive.Value(ref customRuleStartCenter);
        archive.Value(ref customRuleMaxRangeMissiles);
        archive.Value(ref customRuleOldHyper);
        archive.Value(ref customRulePirateNodes);
        archive.Value(ref customRuleAIBuysEqFromShops);
        archive.Value(ref customRuleRuinsUsingShop);
    }

    private void SerializeStatistics(SaveArchive archive)
    {
        archive.Value(ref nextSpecilShipTurn);
        archive.Value(ref okToFreePlayer);
        archive.Value(ref galaxyDestroyInProgress);
        archive.Value(ref createdOnSystemCrc);
        archive.Ref(ref strongestVexil);
        archive.Ref(ref richVexil);
        archive.Value(ref vexilMaxCapital);
        archive.Value(ref vexilAverageCapital);
        archive.Value(ref vexilAverageStrength);
        archive.Value(ref vexilMaxStrength);
    }

    private void SerializeTables(SaveArchive archive)
    {
        archive.Refs(ref spaceBaseList);
        archive.Values(ref difLevelsArray);
        archive.Block(ref warDeltaWin);
        archive.Values(ref flagmansToBuild);
        archive.Text(ref dumpName);
        archive.Refs(ref allVexils);
        archive.Refs(ref allPirats);
        archive.Refs(ref allWarriors);
        archive.Values(ref galaxyBound);
        archive.Block(ref shipTypeCount);
        archive.Blocks(ref goodsInfoArray);
        archive.Values(ref rurerResearch);
        archive.Block(ref starOwnersCount);
        archive.Block(ref goodsCountList);
        archive.Value(ref rurerJammerProgramInScienceBaseStorage);
        archive.Value(ref newsId);
        archive.Values(claimedPathEnds);
    }
}
