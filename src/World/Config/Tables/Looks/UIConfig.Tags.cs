namespace Vexils.World.Config.Tables.Looks;

public sealed partial class UIConfig
{
    private static readonly string[] Tags =
    [
        "<disabled>", "<name>", "<update", "<error>", "<Achievement>", "<Star>", "<clr>", "<clrEnd>", "<ChanceToWin>",
        "<Name>", "<Power>", "<Number>", "<Count>", "<Speed>", "<CurPoints>", "<Day>", "<CheatPoints>", "<AllPoints>",
        "<Value>", "<Text>", "<Goods>", "<Cost>", "<Date>", "<Planet>", "<OldCost>", "<ll>", "<Player>", "<Money>",
        "<Ship>", "<CurPlanet>", "<val>", "<min>", "<max>", "<FragilityE>", "<FragilityS>", "<FragilityM>",
        "<FileName>", "<PlanetName>", "<SectorName>", "<StarName>", "<Angle>", "<Dist>", "<Val>", "<Names>",
        "<PartnerInfo>", "<Percent>", "<BK>", "<SendMoney>", "<AveMoney>", "<MaxMoney>", "<MinMoney>", "<BKInvestment>",
        "<InvestmentText>", "<InvestmentFullName>", "<InvestmentShortName>", "<Year>", "<CurYear>", "<MinDay>",
        "<MaxMoneyAdd>", "<AveDay>", "<AveMoneyAdd>", "<MaxDay>", "<MinMoneyAdd>", "<DebtMoney>", "<NeaMoney>",
        "<FarMoney>", "<BKFindTradePath>", "<Num>", "<FromPlanet>", "<FromStar>", "<Buy>", "<Cnt>", "<ToPlanet>",
        "<ToStar>", "<Sale>", "<Energy>", "<EnergyMax>", "<ShieldMode>", "<Strategy>", "<Duration>", "<DeployCost>",
        "<BHCost>", "<SwitchCost>", "<ShipList>", "<DurationMax>", "<DurationMin>", "<StrategyName>", "<PrevItem>",
        "<FullName>", "<CntMonth>", "<ItemName>", "<Size>", "<Stats>", "<ItemList>", "<TotalCost>", "<FreeSpace>",
        "<Radius>", "<PickUpSize>", "<Parsec>", "<Capacity>", "<HitProtect>", "<RecoverHitPoints>", "<SeriesName>",
        "<MinDamage>", "<MaxDamage>", "<PirateRank>", "<CB>", "<FlyToStar>", "<Discount>", "<MoneyDiscount>", "<Nodes>",
        "<NodesDiscount>", "<ListItems>", "<Days>", "<DiscountMoney>", "<WB>", "<BaseName>", "<StarEnemy>",
        "<PiratesPercent>", "<DominatorsPercent>", "<MC>", "<IllName>", "<CurrentYear>", "<MCSeeIll>", "<MCSeeIllType>",
        "<MaxStim>", "<Rank>", "<LawStim>", "<CurStim>", "<AddStim>", "<MCStimInfo>", "<StimName>", "<StimText>",
        "<Month>", "<List>", "<Series>", "<MoneyDirud>", "<MoneyDuvivu>", "<MoneyPeople>", "<MoneyZur>", "<MoneyVize>",
        "<CurName>", "<ToSector>", "<ToBase>", "<MoneyAll>", "<MoneyDec>", "<NodTrum>", "<NodAcc>", "<Nod>",
        "<NeedNode>", "<Price>", "<PirateComplate>", "<RankComplate>", "<KillCnt>", "<KillComplate>", "<Sector>",
        "<BaseNod>", "<RC>", "<NodCnt>", "<SB>", "<Attr>", "<ShortName>", "<Max>", "<Average>", "<Min>", "<MaxNode>",
        "<AverageNode>", "<MinNode>", "<EqMoney>", "<ArtMoney>", "<SatMoney>", "<SatName>", "<SatText>", "<SatSize>",
        "<SatCurCount>", "<SatMayCount>", "<SBSectionInfo>", "<SectionName>", "<Items>", "<ItemsCool>",
        "<SBAnswerInfoRavuvu>", "<SBAnswerInfoZodire>", "<SBAnswerInfoRuvaru>", "<QuestCnt>", "<QuestComplate>",
        "<MMName>", "<PredPoints>", "<N>", "<Ships>", "<NextRank>", "<NeedPoints>", "<Name6>", "<RankPointsForK6>",
        "<Name1>", "<RankPointsForK1>", "<Name2>", "<RankPointsForK2>", "<Name3>", "<RankPointsForK3>", "<Name4>",
        "<RankPointsForK4>", "<Name5>", "<RankPointsForK5>", "<Name7>", "<RankPointsForK7>",
        "<RankPointsForLiberationSystem>", "<RankPointsForDeadPirates>", "<Programms>", "<WarriorComplate>",
        "<DecMoney>", "<StarNormal>", "<Reward>", "<ShipName>", "<Ravuvu>", "<Exp>", "<Zodire>", "<LiberationSystem>",
        "<PlanetBattles>", "<Score>", "<Quests>", "<Rewards>", "<Ruvaru>", "<File>", "<WinGameDate>", "<Total>",
        "<Value1>", "<Value2>", "<NeedMoney>", "<Item>", "<Key>", "<Water>", "<Land>", "<Hill>", "<OldMoney>",
        "<Penalty>", "<NewDate>", "<BKName>", "<Star1>", "<Star2>", "<Points>", "<SectorNormal>", "<RuinsType>",
        "<RuinsName>", "<Relation>", "<RCName>", "<AttackCount>", "<Programm>", "<WBStar>", "<CurPlanetGoodsSale>",
        "<CurPlanetGoodsCnt>", "<CurPlanetGoodsBuy>", "<ToPlanetGoodsBuy>", "<ToPlanetGoodsSale>", "<CurStar>",
        "<PlayerRank>", "<WeaponName>", "<SelectKey>", "<Point>", "<ShipsName>", "<Type>", "<Fuel>", "<ShipType>",
        "<MaxSize>", "<WeaponType>", "<Damage>", "<Bonus>", "<MaxCount>", "<CntShots>", "<bonSpeed>", "<bonRadar>",
        "<bonWEnergy>", "<bonJump>", "<bonWSplinter>", "<bonWMissile>", "<bonHook>", "<bonHookRadius>", "<bonScan>",
        "<bonWRadius>", "<bonDef>", "<bonDroid>", "<bonFuel>", "<bonHull>", "<bonMass>", "<bonSkill2>", "<bonSkill5>",
        "<bonSkill3>", "<bonSkill1>", "<bonSkill4>", "<bonSkill6>", "<ModuleName>", "<Race>", "<Population>",
        "<Economy>", "<Goverment>", "<Artefact>", "<FullShip>", "<InStar>", "<System>", "<cle>", "<WarPoints>", "<0>",
        "<1>", "<2>", "<PlayerFull>", "<3>", "<4>", "<5>", "<6>", "<7>", "<8>", "<9>", "<10>", "<11>", "<12>", "<13>",
        "<14>", "<15>", "<16>", "<17>", "<18>", "<19>", "<20>", "<21>", "<22>", "<23>", "<24>", "<25>", "<LastPlanet>",
        "<LastPlanetStar>", "<HomePlanet>", "<LastPlanetGoodsSale>", "<ShipBad>", "<FullShipBad>", "<HomePlanetStar>",
        "<LastPlanetGoodsBuy>", "<ToShip>", "<PlayerPirateRank>", "<FullShipGood>", "<Sum>", "<PointForNextLevel>",
        "<SkillValue>", "<SkillValue2>", "<Target>", "<TalkShip>", "<Partner>", "<ObjectName>", "<Vexil>", "<Remains>",
        "<Numbers>", "<UIRed>", "<UIBlue>",
    ];

    private static string DefaultMarkup(string tag) => tag switch
    {
        "<disabled>" => "[1A4455]",
        "<Numbers>" => "[111111]",
        "<UIRed>" => "[FF0000]",
        "<UIBlue>" => "[3C6F80FF]",
        _ => "[00ff00]",
    };
}
