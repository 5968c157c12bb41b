namespace Vexils.World.Serialization;

// An id is a class mask (top byte), a sub-mask for the kind within a family (next byte) and a counter (low 32 bits).
public static class Ids
{
    public const long idMaskAsteroid = 0x01L << MaskShift;
    public const long idMaskBlackHole = 0x02L << MaskShift;
    public const long idMaskCharacter = 0x03L << MaskShift;
    public const long idMaskMissile = 0x04L << MaskShift;
    public const long idMaskPlanet = 0x05L << MaskShift;
    public const long idMaskSpaceContainer = 0x06L << MaskShift;
    public const long idMaskStar = 0x07L << MaskShift;
    public const long idMaskItem = 0x08L << MaskShift;
    public const long idMaskScenarioItem = 0x09L << MaskShift;
    public const long idMaskScenarioGroup = 0x0AL << MaskShift;
    public const long idMaskLiberatorGroup = 0x0BL << MaskShift;
    public const long idMaskScenarioActor = 0x0CL << MaskShift;
    public const long idMaskActionAI = 0x0DL << MaskShift;
    public const long idMaskTaskAI = 0x0EL << MaskShift;
    public const long idMaskActorState = 0x0FL << MaskShift;
    public const long idMaskScenarioPlace = 0x10L << MaskShift;
    public const long idMaskAIRequest = 0x11L << MaskShift;
    public const long idMaskAIResponse = 0x12L << MaskShift;
    public const long idMaskShipAI = 0x13L << MaskShift;
    public const long idMaskTechLevelStation = 0x14L << MaskShift;
    public const long idMaskPlayerMessage = 0x15L << MaskShift;
    public const long idMaskDeadActor = 0x16L << MaskShift;
    public const long idMaskDeadSpaceContainer = 0x17L << MaskShift;

    public const long idSubMaskAsteroidDefault = 0x01L << SubMaskShift;

    public const long idSubMaskEquipment = 0x01L << SubMaskShift;
    public const long idSubMaskCargoHook = 0x02L << SubMaskShift;
    public const long idSubMaskProtoplasm = 0x03L << SubMaskShift;
    public const long idSubMaskDefGenerator = 0x04L << SubMaskShift;
    public const long idSubMaskEngine = 0x05L << SubMaskShift;
    public const long idSubMaskFuelTank = 0x06L << SubMaskShift;
    public const long idSubMaskHull = 0x07L << SubMaskShift;
    public const long idSubMaskMicroModule = 0x08L << SubMaskShift;
    public const long idSubMaskRadar = 0x09L << SubMaskShift;
    public const long idSubMaskRepairRobot = 0x0AL << SubMaskShift;
    public const long idSubMaskScaner = 0x0BL << SubMaskShift;
    public const long idSubMaskUselessItem = 0x0CL << SubMaskShift;
    public const long idSubMaskWeapon = 0x0DL << SubMaskShift;
    public const long idSubMaskMissileWeapon = 0x0EL << SubMaskShift;
    public const long idSubMaskArtefact = 0x0FL << SubMaskShift;
    public const long idSubMaskArtefactTranclucato = 0x10L << SubMaskShift;
    public const long idSubMaskArtefactTransmitter = 0x11L << SubMaskShift;
    public const long idSubMaskGoods = 0x12L << SubMaskShift;
    public const long idSubMaskExplorer = 0x13L << SubMaskShift;
    public const long idSubMaskCistern = 0x14L << SubMaskShift;
    public const long idSubMaskArtefactBomb = 0x15L << SubMaskShift;
    public const long idSubMaskJammerProgram = 0x16L << SubMaskShift;

    public const long idSubMaskMoneyRobberyResponse = 0x01L << SubMaskShift;
    public const long idSubMaskAttackResponse = 0x02L << SubMaskShift;
    public const long idSubMaskGoodsRobberyResponse = 0x03L << SubMaskShift;
    public const long idSubMaskTruceResponse = 0x04L << SubMaskShift;
    public const long idSubMaskBreakPartnerResponse = 0x05L << SubMaskShift;
    public const long idSubMaskPartnerTheEndResponse = 0x06L << SubMaskShift;
    public const long idSubMaskPartnerAssaultResponse = 0x07L << SubMaskShift;
    public const long idSubMaskScenarioResponse = 0x08L << SubMaskShift;
    public const long idSubMaskDismissMissilesResponse = 0x09L << SubMaskShift;

    public const long idSubMaskMoneyRobberyRequest = 0x01L << SubMaskShift;
    public const long idSubMaskAttackRequest = 0x02L << SubMaskShift;
    public const long idSubMaskGoodsRobberyRequest = 0x03L << SubMaskShift;
    public const long idSubMaskTruceRequest = 0x04L << SubMaskShift;
    public const long idSubMaskBreakPartnerRequest = 0x05L << SubMaskShift;
    public const long idSubMaskPartnerTheEndRequest = 0x06L << SubMaskShift;
    public const long idSubMaskPartnerAssaultRequest = 0x07L << SubMaskShift;
    public const long idSubMaskScenarioRequest = 0x08L << SubMaskShift;
    public const long idSubMaskDismissMissilesRequest = 0x09L << SubMaskShift;

    public const long idSubMaskZavudidozozi = 0x01L << SubMaskShift;
    public const long idSubMaskPlayer = 0x02L << SubMaskShift;
    public const long idSubMaskSpaceBase = 0x03L << SubMaskShift;
    public const long idSubMaskRurer = 0x04L << SubMaskShift;
    public const long idSubMaskActor = 0x05L << SubMaskShift;

    public const long idSubMaskNoneTask = 0x01L << SubMaskShift;
    public const long idSubMaskAttackTask = 0x02L << SubMaskShift;
    public const long idSubMaskFollowTask = 0x03L << SubMaskShift;
    public const long idSubMaskHealTask = 0x04L << SubMaskShift;
    public const long idSubMaskJumpBlackholeTask = 0x05L << SubMaskShift;
    public const long idSubMaskJumpStarTask = 0x06L << SubMaskShift;
    public const long idSubMaskLandTask = 0x07L << SubMaskShift;
    public const long idSubMaskMoveTask = 0x08L << SubMaskShift;
    public const long idSubMaskRobberyTask = 0x09L << SubMaskShift;
    public const long idSubMaskSmartAttackTask = 0x0AL << SubMaskShift;
    public const long idSubMaskTakeLootTask = 0x0BL << SubMaskShift;
    public const long idSubMaskTakeOffTask = 0x0CL << SubMaskShift;
    public const long idSubMaskTradeTask = 0x0DL << SubMaskShift;
    public const long idSubMaskWarriorAttackTask = 0x0EL << SubMaskShift;
    public const long idSubMaskMoveAlongPathTask = 0x0FL << SubMaskShift;
    public const long idSubMaskTrancBackToMasterTask = 0x10L << SubMaskShift;

    public const long idSubMaskAttackAction = 0x01L << SubMaskShift;
    public const long idSubMaskRavuvuFullRepairAction = 0x02L << SubMaskShift;
    public const long idSubMaskRavuvuShyRepairAction = 0x03L << SubMaskShift;
    public const long idSubMaskFollowAction = 0x04L << SubMaskShift;
    public const long idSubMaskHealAction = 0x05L << SubMaskShift;
    public const long idSubMaskJumpStarAction = 0x06L << SubMaskShift;
    public const long idSubMaskJumpBlackholeAction = 0x07L << SubMaskShift;
    public const long idSubMaskZodireRepairAction = 0x08L << SubMaskShift;
    public const long idSubMaskLandAction = 0x09L << SubMaskShift;
    public const long idSubMaskMoveAction = 0x0AL << SubMaskShift;
    public const long idSubMaskSellAction = 0x0BL << SubMaskShift;
    public const long idSubMaskTakeLootAction = 0x0CL << SubMaskShift;
    public const long idSubMaskTakeOffAction = 0x0DL << SubMaskShift;
    public const long idSubMaskRuvaruRepairAction = 0x0EL << SubMaskShift;
    public const long idSubMaskUseForsageAction = 0x0FL << SubMaskShift;
    public const long idSubMaskWarriorMaintenance = 0x10L << SubMaskShift;
    public const long idSubMaskMoveAlongPathAction = 0x11L << SubMaskShift;
    public const long idSubMaskTrancBackToMaster = 0x12L << SubMaskShift;

    public const long idSubMaskWarriorAI = 0x01L << SubMaskShift;
    public const long idSubMaskPirateAI = 0x02L << SubMaskShift;
    public const long idSubMaskStationAI = 0x03L << SubMaskShift;
    public const long idSubMaskZavudidozoziAI = 0x04L << SubMaskShift;
    public const long idSubMaskTransportAI = 0x05L << SubMaskShift;
    public const long idSubMaskVexilAI = 0x06L << SubMaskShift;
    public const long idSubMaskRavuvuAI = 0x07L << SubMaskShift;
    public const long idSubMaskZodireAI = 0x08L << SubMaskShift;
    public const long idSubMaskRuvaruAI = 0x09L << SubMaskShift;
    public const long idSubMaskDominatorAI = 0x0AL << SubMaskShift;
    public const long idSubMaskDebugAI = 0x0BL << SubMaskShift;

    public const long idSubMaskNewsMessage = 0x01L << SubMaskShift;
    public const long idSubMaskExploreMessage = 0x02L << SubMaskShift;
    public const long idSubMaskQuestMessage = 0x03L << SubMaskShift;

    private const int MaskShift = 56;
    private const int SubMaskShift = 48;
    private const long MaskBits = 0xFFL << MaskShift;
    private const long SubMaskBits = 0xFFL << SubMaskShift;
    private const long CounterBits = 0xFFFFFFFFL;

    public static long GetMask(long id) => id & MaskBits;

    public static long GetSubMask(long id) => id & SubMaskBits;

    public static int GetCounter(long id) => (int)id;

    public static void ChangeMask(ref long id, long newMask) => Replace(ref id, MaskBits, newMask);

    public static void ChangeMaskPart(ref long id, long newMaskPart) =>
        Replace(ref id, MaskBits | SubMaskBits, newMaskPart);

    public static string LogicIdToString(long id) =>
        $"{(byte)(id >> MaskShift):X2}.{(byte)(id >> SubMaskShift):X2}.{GetCounter(id):X8}";

    private static void Replace(ref long id, long bits, long value) =>
        id = (id & ~bits) | (value & (bits | CounterBits));
}
