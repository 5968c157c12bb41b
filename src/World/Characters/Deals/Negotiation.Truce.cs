namespace Vexils.World.Characters.Deals;

public static partial class Negotiation
{
    public static bool TalkTruce(Character? queryable, Character? requester, ref string txt, int money)
    {
        var agrees = AgreesToTruce(queryable, requester, ref txt, money);
        if (agrees)
            TruceOk(queryable, requester, money);

        return agrees;
    }

    public static bool AgreesToTruce(Character? queryable, Character? requester, ref string txt, int money)
    {
        if (queryable is not { isAlive: true } || requester is not { isAlive: true })
            return false;

        // Machines have no use for money, and stations no way to keep a truce.
        if (!queryable.IsNormalShip())
        {
            txt = TR($"Talk_Truce_{queryable.VoiceName}No", requester.name);
            return false;
        }

        if (requester.shipType == TShipType.Vexil)
            requester.AddStatusOperation(StatusType.Trader, 1);

        if (requester.isPlayer ? requester.HasTruceWith(queryable) : requester.IsAlly(queryable))
        {
            txt = TR("Talk_Truce_WeAlreadyHavePact", requester.name);
            return false;
        }

        var agrees = IsEnoughForTruce(queryable, requester, money);
        txt = TR($"Talk_Truce_{queryable.SysTypeName}{(agrees ? "Ok" : "No")}", requester.name);
        if (queryable.ship.homePlanet is { } home)
            txt = txt.Replace("<HomePlanet>", home.Name);

        return agrees;
    }

    public static void TruceOk(Character? receiver, Character? requester, int money)
    {
        if (receiver is null || requester is null || !receiver.IsNormalShip())
            return;

        if (receiver.shipType == TShipType.Vexil)
            CreditExtortion(receiver, requester);
        else if (receiver.shipType == TShipType.Pirate)
            AppeasePirates(receiver, requester, isPaid: money > 0);

        money = Math.Min(money, requester.propMoney);
        requester.propMoney -= money;
        receiver.propMoney += money;
        receiver.TruceWithActor(requester);

        if (receiver.shipType == TShipType.Warrior)
            AppeaseWarriors(receiver, requester);

        if (requester.isPlayer)
            Front.Telemetry.LogBattleEvent("Player gave money to opponent", receiver.shipType);
    }

    /// <summary>
    /// Whether the asked ship is on duty against the other and will not hear of a truce at any price.
    /// </summary>
    public static bool RefusesAnyTruce(Character queryable, Character? requestor) =>
        requestor is not null && queryable.shipType switch
        {
            TShipType.Warrior => RefuseTruceWarrior(queryable, requestor),
            TShipType.Pirate => RefuseTrucePirate(queryable, requestor),
            _ => false,
        };

    private static Planet? ClanCapital => ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet;

    private static bool RefuseTruceWarrior(Character queryable, Character requestor) =>
        requestor.credo == CredoType.PirateMilitary
        || (requestor.credo == CredoType.PirateActive && queryable.CurrentStar.status.owners != StarOwners.Normals);

    private static bool RefuseTrucePirate(Character queryable, Character requestor) =>
        queryable.pirateType != PirateType.Scavenger
        && !(queryable.CurrentStar.status.owners == StarOwners.Pirates && ClanCapital is not null)
        && requestor.credo is CredoType.CoalMilitary or CredoType.CoalActive;

    private static bool IsEnoughForTruce(Character asked, Character payer, int money)
    {
        var hugeShare = EconomyConfig.Instance.MoneyHuge;
        var payerIsInClan = payer.owner == OwnerType.PirateClan;
        if (!payerIsInClan && OwesBloodMoneyToClan(payer, asked))
            return money > 2f * payer.capital * hugeShare;

        if (asked.shipType == TShipType.Warrior)
        {
            var isRaider = payerIsInClan && HasKilledHere(payer, StarOwners.Normals);
            return money > (isRaider ? 2f : 1f) * asked.capital * hugeShare;
        }

        var chance = asked.ChanceToWin(payer);
        var price = GameUtils.PortionInDiapason(
            (int)asked.ChanceToWinInPercent(payer),
            0,
            100,
            asked.SumTypeToInt(StandartCount.Mini),
            asked.SumTypeToInt(StandartCount.Big));
        return price < money || chance < 0.2f || (chance < 1 && asked.HPPercent < 40) || asked.inFear;
    }

    private static bool HasKilledHere(Character actor, StarOwners side) =>
        GameConst.Instance.CanBeRobbed(actor.shipType) && actor.KillsHere[(int)side] > 0;

    private static bool OwesBloodMoneyToClan(Character payer, Character asked) =>
        asked is { shipType: TShipType.Pirate, owner: OwnerType.PirateClan }
        && payer.CurrentStar.status.owners == StarOwners.Pirates
        && HasKilledHere(payer, StarOwners.Pirates);

    /// <summary>Blood money is for the whole clan here, and so is whatever the player pays.</summary>
    private static void AppeasePirates(Character receiver, Character payer, bool isPaid)
    {
        bool isForBlood = OwesBloodMoneyToClan(payer, receiver);
        if (isForBlood)
            payer.KillsHere[(int)StarOwners.Pirates] = 0;
        if (isForBlood || (isPaid && payer.isPlayer))
            AppeaseClan(receiver, payer);

        if (payer.shipType != TShipType.Vexil)
            return;

        if (ClanCapital is { } capital)
            payer.ChangePlanetRelation(capital, RelationChange.RelationsPercentAdd, 10);

        payer.AddStatusOperation(StatusType.Trader, 1);
    }

    /// <summary>All others of the clan here keep the receiver's truce, with the payer's partners too.</summary>
    private static void AppeaseClan(Character receiver, Character payer)
    {
        if (receiver.owner != OwnerType.PirateClan)
            return;

        foreach (var member in receiver.CurrentStar.allActorsReadOnly)
        {
            if (member.owner != OwnerType.PirateClan || member == payer || member.masterPartner == payer)
                continue;

            if (member != receiver)
                member.TruceWithActor(payer);
            (member.brain as PirateAI)?.TakePayment(payer);
        }
    }

    private static void AppeaseWarriors(Character receiver, Character payer)
    {
        payer.KillsHere[(int)StarOwners.Normals] = 0;
        if (payer.shipType != TShipType.Vexil)
            return;

        payer.AddStatusOperation(StatusType.Trader, 1);
        var comrades = receiver.CurrentStar.allActorsReadOnly.Where(other =>
            other != receiver && other.shipType == TShipType.Warrior
                && other.ship.homePlanet == receiver.ship.homePlanet);
        foreach (var comrade in comrades.ToList())
        {
            comrade.CompleteTask();
            comrade.relations.ChangeRelationAndUpdateCache(payer, 30);
            if (payer.isPlayer)
                comrade.TruceWithActor(payer);
            comrade.DecideAnew(Sight.IsVisible(comrade));
        }
    }
}
