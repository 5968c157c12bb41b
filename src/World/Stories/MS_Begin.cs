namespace Vexils.World.Stories;

/// <summary>
/// The first steps as they once were: fly home, trade medicine, pick up a rock, jump, drive off a zavu and take on a
/// partner. Only old games hold it; the government lets it go once the player needs no guide. Here are its talks.
/// </summary>
public sealed partial class MS_Begin : GameScenario
{
    private const int Yearlong = 365;

    public MS_Begin()
        : base(nameof(MS_Begin))
    {
        AddStates();
        Talk("dRC", Greet);
        Talk("dPlanetPlayer", MeetAtHome);
        Talk("dMC", SellMedicine);
        Talk("dPlanetOther", AskForMedicine);
        Talk("dPlanet2", MeetAbroad);
        Talk("dDron", message: 18);
        Talk("dPartner", () => DChange(IsDroneAround ? 19 : 20));

        Says(0, () => Say(Text(64, ShortName(Centre)), 0));
        Says(1, text: 65, 1);
        Says(2, Nothing);
        Says(3, () => Say(Text(10, Name(playerPlanet)), 4));
        Says(4, Nothing);
        Says(5, () => Say(Text(56, ShortName(Clinic), Name(otherPlanet)), 6));
        Says(6, () => Say(Text(17, Name(otherPlanet)), 7));
        Says(7, () => Say(Text(18, Name(otherPlanet)), 8));
        Says(8, () => Say(Text(19, Name(otherPlanet)), 9));
        Says(9, text: 79, 10);
        Says(10, () => Say(Text(21, Name(playerPlanet)), 11));
        Says(11, text: 22, 12);
        Says(12, text: 23, 13);
        Says(13, () => Say(Text(24, Name(Star2), Name(Planet2)), 14));
        Says(14, () => Say(Text(25, Name(Star2), Name(Planet2)), 14));
        Says(15, Nothing);
        Says(16, () => Say(Text(59, Name(playerPlanet)), 16));
        Says(17, () => Say(Text(60, Name(playerPlanet)), 16));
        Says(18, text: 61, 17);
        Says(19, text: 30, 18);
        Says(20, text: 63, 19, 21);
        Says(21, text: 32, 20);
        Says(22, text: 33, 22);
        Says(23, text: 34, 23);
        Says(24, text: 35, 24);
        Says(25, () => Say(Text(36, ShortName(Scientists)), 25));
        Says(26, text: 80, 26);
        Says(27, text: 70, 27);
        Says(28, () =>
        {
            LayOutAsteroid();
            Say(77, 28);
        });
        Says(29, text: 92, 29);
        Says(30, () => Say(Text(90, Name(playerStar)), 30));

        Reply(0, text: 78, leadsTo: 26);
        Reply(1, text: 4, SendHome);
        Reply(2, text: 4, Nothing);
        Reply(3, text: 4, Nothing);
        ToHangar(4, text: 11);
        Reply(5, text: 4, Nothing);
        ToHangar(6, text: 37, () =>
        {
            dGoodsQuestBegin = CurTurn();
            Ether(Text(13, ShortName(Clinic), Name(otherPlanet), Name(playerPlanet)), Clinic);
        });
        TakeLeave(7, text: 37);
        ToGoods(8, text: 39, () => Tips(7));
        ToHangar(9, text: 40);
        ToGoods(10, text: 41, Nothing);
        TakeLeave(11, text: 42, () => dGoodsQuestEnd = true);
        ToHangar(12, text: 43, () =>
        {
            Ether(Text(14, Name(playerPlanet)), playerPlanet);
            LayOutAsteroid();
        });
        ToHangar(13, text: 43);
        ToHangar(14, text: 40, () =>
        {
            dJumpQuestBegin = true;
            Ether(Text(15, Name(Star2), Name(Planet2)), Planet2);
        });
        Reply(15, text: 4, Nothing);
        ToHangar(16, text: 45, CallDrone);
        Farewell(17, text: 62, () =>
        {
            dKillQuestTalkOk = true;
            GiveTips(14, 15, 16);
        });
        Farewell(18, text: 48);
        Reply(19, text: 49, leadsTo: 21);
        Reply(20, text: 50, SeeYou, () => TakePartner(Yearlong));
        Reply(21, text: 51, leadsTo: 22);
        Reply(22, text: 52, leadsTo: 23);
        Reply(23, text: 50, SeeYou, () => TakePartner(2 * Yearlong));
        Reply(24, text: 53, leadsTo: 25);
        Reply(25, text: 54, () => $"planet~{Text(54, ShortName(Scientists))}", () =>
        {
            Globals.MS_Begin_GoSB = 1;
            Ether(Text(6, ShortName(Scientists)), Scientists);
        });
        Reply(26, text: 73, () =>
        {
            Globals.MS_Begin_FirstOk = 1;
            DChange(1);
        });
        Reply(27, text: 74, leadsTo: 28);
        ToHangar(28, text: 40);
        ToHangar(29, text: 11, () => activateTechStation = true);
        Reply(30, text: 91, static () => Front.Flow.OpenScreen(ScreenType.GALAXY_MAP));
    }

    private Character? Centre => GroupToShip(grRC);

    private SpaceBase? Clinic => GroupToShip(grMC) as SpaceBase;

    private Character? Scientists => IdToShip(vSBId);

    private bool IsDroneAround => CountIn(grDron, Star2) > 0;

    private void Greet()
    {
        SkipGreeting();
        if (Globals.MS_Begin_FirstOk is 0 or 1)
            DChange(Globals.MS_Begin_FirstOk);
    }

    private void MeetAtHome()
    {
        SkipGreeting();
        if (dFlyQuestBegin && !dGoodsQuestEnd && !dGoodsQuestSell)
        {
            if (dGoodsQuestBegin == 0)
                SetUpMarkets();
            DChange(dGoodsQuestBegin == 0 ? 5 : 6);
        }
        else if ((dGoodsQuestEnd || dGoodsQuestSell) && !dJumpQuestBegin)
        {
            dGoodsQuestEnd = true;
            DChange(dAsteroidQuestBegin ? ItemExist(ItemEA!) ? 12 : 13
                : !dFakeAsteroidQuestBegin ? 11 : ast_damaged == 0 ? 12 : 27);
        }
        else if (dJumpQuestBegin && !dKillQuestBegin)
        {
            DChange(14);
        }
        else if (!buyConstellation && (activateTechStation || (dKillQuestBegin && !IsDroneAround)))
        {
            DChange(29);
        }
        else if (buyConstellation && Globals.MS_Begin_GoSB == 0)
        {
            DChange(Galaxy.constellationList.Count(SectorVisible) < 2 ? 30 : 24);
        }
    }

    private void SetUpMarkets()
    {
        if (Clinic is null
            && (StarRuins(playerStar!, "MC") ?? BuildRuins(playerStar, TShipType.MedicalCenter)) is { } clinic)
            ShipJoin(grMC, clinic);
        if (vInitOk)
            return;

        vInitOk = true;
        DecayGoods(playerPlanet!, ItemType.Technics);
        UpsurgeGoods(otherPlanet!, ItemType.Technics);
        PlanetSetGoods(otherPlanet!, ItemType.Technics, 30);
        AddPlanetNews(Text(38, Name(otherPlanet), Name(playerStar)));
        DecayGoods(otherPlanet!, ItemType.Medicine);
    }

    private void SellMedicine()
    {
        SkipGreeting();
        if (dGoodsQuestBegin == 0 || dGoodsQuestEnd || Clinic is not { } clinic)
            return;

        // No more than the player can carry and pay for.
        GoodsRuinsForBuy(clinic, ItemType.Medicine);
        var offer = clinic.GetGoods(ItemType.Medicine);
        int affordable = ShipMoney(Player) / Math.Max(1, offer.costSale);
        RuinsSetGoods(clinic, ItemType.Medicine, Math.Min(offer.count, Math.Min(ShipFreeSpace(Player), affordable)));
        if (GoodsCount(Player, ItemType.Medicine) == 0)
            Tips(6);
        DChange(GoodsCount(Player, ItemType.Medicine) == 0 ? 7 : 8);
    }

    private void AskForMedicine()
    {
        SkipGreeting();
        if (dGoodsQuestBegin == 0 || dGoodsQuestEnd)
            return;

        dGoodsQuestSell |= HasSoldMedicine();
        DChange(dGoodsQuestSell ? 10 : 9);
    }

    private void MeetAbroad()
    {
        SkipGreeting();
        if (dJumpQuestBegin)
            DChange(dKillQuestBegin ? 17 : 16);
    }

    private void SendHome()
    {
        Globals.MS_Begin_FirstOk = 2;
        dFlyQuestBegin = true;
        if (ServiceLocator.Get<ITutorialService>().IsTutorialActive())
            ServiceLocator.Get<IQuestService>().GiveTutorialFlyToHomePlanetQuest();
        DChange(3);
    }

    private void LayOutAsteroid()
    {
        (dAsteroidQuestBegin, dFakeAsteroidQuestBegin) = (true, false);
        if (!ItemExist(ItemEA!))
            UselessItemCreate("ExampleAsteroid", ItemEA!, PlaceEA!);
    }

    private void CallDrone()
    {
        if (!dKillQuestBegin && BuyZavudidozozi(Planet2, small: true) is { } drone)
        {
            ShipJoin(grDron, drone);
            SetName(drone, Text(58));
        }

        (dKillQuestBegin, dKillQuestTurn) = (true, CurTurn());
        Ether(Text(55, Name(playerStar), Name(playerPlanet)), playerPlanet);
    }

    private string SeeYou() => Leaving(Text(50, Name(playerStar)));

    private void TakePartner(int days)
    {
        if (GroupToShip(grPartner) is { } partner)
            ShipSetPartner(partner, Player, days);
        dKillQuestPartnerOk = true;
        Tips(17);
    }

    private void ToGoods(int number, int text, Action code) => Reply(number, text, () => $"goods~{Text(text)}", code);

    // Some numbers of the tables are free.
    private static void Nothing() { }
}
