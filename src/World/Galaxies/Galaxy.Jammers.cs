namespace Vexils.World.Galaxies;

// The stars' jammer stations, and the programs that the science bases make for them out of kling material.
public sealed partial class Galaxy
{
    public int rurerJammerProgramInScienceBaseStorage;

    public bool IsJammerProgramReady =>
        rurerJammerProgramInScienceBaseStorage >= GetNeedRurerToJammerProgramReserchCount();

    /// <summary>The dearer the next repair and the next level, the more jammers have ever worked.</summary>
    public int JammersEverRepaired => techLevelStations.Count(station => station.WasJammerRepairedOnce());

    private static Player ThePlayer => GameController.Instance.player!;

    public void AddTechlevelStation(Star star)
    {
        if (star.techLevelStation is not null)
            throw new InvalidOperationException("Cannot build more than 1 tech station");

        TechLevelStation station = new TechLevelStation().Init(star);
        station.SetIndexInGalaxy(techLevelStations.Count);
        star.AddTechLevelStation(station);
        techLevelStations.Add(station);
    }

    /// <summary>The factor on the planets' extra research: from 0.02 up to 1 as the last stations come alive.</summary>
    public float TechLevelStationBonus() =>
        Math.Max(100f / Math.Max(1, starList.Count - GetAliveScienceModul()), 2) * 0.01f;

    public int GetActivatedTechLevelStationsCount() =>
        techLevelStations.Count(station => station.GetDownloadProgramType() != 0);

    /// <summary>The jammers that are on; with true, also those that would be if they were repaired.</summary>
    public int GetActiveJammersCount(bool isNeedReapairJammer = false) =>
        techLevelStations.Count(station => station.IsJammerTurnedOn(isNeedReapairJammer));

    public int GetRepairedJammersCount() =>
        techLevelStations.Count(station => station.IsJammerRepaired() && !station.IsJammerTurnedOn());

    public int GetAliveScienceModul() => techLevelStations.Count(station => station.isAlive);

    public int GetBrokenJammersCount() => techLevelStations.Count(station => !station.IsJammerRepaired());

    public void GiveRurerToJammerProgramReserch(int inSize) => rurerJammerProgramInScienceBaseStorage += inSize;

    public int GetRurerToJammerProgramReserchCount() => rurerJammerProgramInScienceBaseStorage;

    public int GetNeedRurerToJammerProgramReserchCount() =>
        JammerConfig.Instance.GetCountNeedToGetProgram(GetActiveJammersCount(true));

    /// <summary>
    /// Trades stored material for a program. Whoever asks for it saves, or the draw could be taken back.
    /// </summary>
    public Item? GiveRandomJammerProgram()
    {
        if (!IsJammerProgramReady)
            return null;

        rurerJammerProgramInScienceBaseStorage -= GetNeedRurerToJammerProgramReserchCount();
        Item program = GenerateJammerProgram();
        ThePlayer.AddToStorage(program);
        ThePlayer.jammerProgramgetCount++;
        return program;
    }

    public Item GenerateJammerProgram() => CreateProgram(fromLootBox: false, default);

    public JammerProgram GenerateLootBoxProgram(LootBoxProgramType inType)
    {
        var program = (JammerProgram)CreateProgram(fromLootBox: true, inType);
        ThePlayer.AddToStorage(program);
        ThePlayer.UpdateInventory();
        Front.Notices.ShowPopupMessage(MessagePopup.POSITIVE, "UI_YouGetJammerProgramFromLootBox".Translate());
        return program;
    }

    private static Item CreateProgram(bool fromLootBox, LootBoxProgramType box) => ServiceLocator.Get<IItemService>()
        .CreatItemJummerProgram(ItemType.JammerProgram, fromLootBox, ThePlayer.jammerProgramgetCount, box)!;
}
