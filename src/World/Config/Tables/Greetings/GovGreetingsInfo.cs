namespace Vexils.World.Config.Tables.Greetings;

/// <summary>A government's special greeting and its conditions; a list that is left out sets no condition.</summary>
public sealed class GovGreetingsInfo
{
    public string Text = "";
    public int BlockNum;
    public int Priority;
    public RaceType[]? PlayerRace;
    public StatusType[]? PlayerStatus;
    public StandartCount[]? PlayerRating;
    public RankType[]? PlayerRank;
    public ItemType Goods;
    public RaceType[]? CurPlanetRace;
    public TalkYesNoAny CurPlanetRaceIsPlayerRace;
    public RelationType[]? CurPlanetRelations;
    public TalkYesNoAny CurPlanetGoodsPermit;
    public StandartCount[]? CurPlanetGoodsCount;
    public StandartCount[]? CurPlanetGoodsSale;
    public StandartCount[]? CurPlanetGoodsBuy;
    public EconomyType[]? CurPlanetEconomy;
    public GovermentType[]? CurPlanetGoverment;
    public Talk10[]? VexilInCurStar;
    public Talk10[]? PirateInCurStar;
    public Talk10[]? RurerInCurStar;
    public Talk10[]? WarriorInCurStar;
    public Talk10[]? TransportInCurStar;
    public TalkYesNoAny CurStarInBattle;
    public RaceType[]? ToPlanetRace;
    public TalkYesNoAny ToPlanetRaceIsPlayerRace;
    public TalkYesNoAny ToPlanetRaceIsCurrentPlanetRace;
    public RelationType[]? ToPlanetRelations;
    public TalkYesNoAny ToPlanetGoodsPermit;
    public StandartCount[]? ToPlanetGoodsCount;
    public StandartCount[]? ToPlanetGoodsSale;
    public StandartCount[]? ToPlanetGoodsBuy;
    public EconomyType[]? ToPlanetEconomy;
    public GovermentType[]? ToPlanetGoverment;
    public TalkYesNoAny ToPlanetInCurrentStar;
    public Talk10[]? VexilInToStar;
    public Talk10[]? PirateInToStar;
    public Talk10[]? RurerInToStar;
    public Talk10[]? WarriorInToStar;
    public Talk10[]? TransportInToStar;
    public TalkYesNoAny ToStarControlByRurer;
    public TalkYesNoAny ToStarInBattle;
    public TalkYesNoAny CurPlanetPirateClan;
    public TalkYesNoAny CurStarInBattlePirates;
    public Talk10[]? PirateClanInCurrentStar;
    public Talk10[]? PirateClanInToStar;
    public TalkYesNoAny ToStarControlByPirates;
    public TalkYesNoAny CoalitionAlreadyDefeated;
    public TalkYesNoAny DominatorsAlreadyDefeated;
    public PirateRankType[]? PlayerPirateRank;
}
