namespace Vexils.World.Characters.Deals;

public static partial class Negotiation
{
    public static bool TalkMoney(Character? talker, Character? actor, ref string txt, int money)
    {
        var agrees = AgreesToPay(talker, actor, ref txt, money);
        if (agrees)
            GiveMoneyOk(talker, actor, money);

        return agrees;
    }

    public static bool AgreesToPay(Character? talker, Character? actor, ref string txt, int money)
    {
        if (talker is null || actor is null)
            return false;

        Resent(talker, actor);
        var refusal = RefusalToPay(talker, actor, money);
        txt = TR($"Talk_Money_{refusal ?? $"{actor.SysTypeName}Ok"}", actor.name);
        return refusal is null;
    }

    public static void GiveMoneyOk(Character? respondent, Character? requester, int money)
    {
        if (respondent is null || requester is null || !GameConst.Instance.CanBeRobbed(respondent.shipType))
            return;

        money = Math.Min(money, respondent.propMoney);
        if (respondent.shipType != TShipType.Pirate && requester is Player { PirateLicense: > 0 } licensee)
        {
            licensee.propMoney += Maths.Round(0.9f * money);
            licensee.AddPirateNewPiratePoints(Maths.Round(0.1f * money));
        }
        else
        {
            requester.propMoney += money;
        }

        respondent.propMoney -= money;
        Front.Telemetry.Earned(requester, IncomeSource.Robbery, money);
        requester.TruceWithActor(respondent);
        SettleRobbery(respondent, requester);
    }

    public static bool ExtortGoods(Character? receiver, Character? requester, ref string txt)
    {
        var agrees = AgreesToDropGoods(receiver, requester, ref txt);
        if (agrees)
            GoodsOk(receiver, requester, []);

        return agrees;
    }

    public static bool AgreesToDropGoods(Character? receiver, Character? requester, ref string txt)
    {
        if (receiver is null || requester is null)
            return false;

        Resent(receiver, requester);
        var refusal = RefusalToDropGoods(receiver, requester);
        txt = TR($"Talk_Goods_{refusal ?? $"{receiver.SysTypeName}Ok"}", requester.name);
        return refusal is null;
    }

    public static void GoodsOk(Character? receiver, Character? requester, List<SpaceContainer> dropList)
    {
        if (receiver is null || requester is null || !GameConst.Instance.CanBeRobbed(receiver.shipType))
            return;

        DropGoods(receiver, dropList);
        receiver.TruceWithActor(requester);
        requester.SetMoveOrder(receiver.Position.X, receiver.Position.Y);
        SettleRobbery(receiver, requester);
    }

    public static void DropGoods(Character receiver, List<SpaceContainer> dropList)
    {
        var visible = Sight.IsVisible(receiver);
        foreach (var (type, count) in BootyOf(receiver))
            dropList.Add(receiver.DropGoods(-1, visible, type, count));
    }

    /// <summary>At average prices.</summary>
    public static int WorthOfBooty(Character receiver) =>
        BootyOf(receiver).Sum(part => part.Count * Galaxy.Instance.GetGoodsInfo(part.Type).AverageCost);

    /// <summary>A part of every kind of goods, twice over, until it comes to a big sum.</summary>
    private static List<(ItemType Type, int Count)> BootyOf(Character receiver)
    {
        const int Kinds = (int)ItemType.Narcotics + 1;
        var mini = receiver.SumTypeToInt(StandartCount.Mini);
        var big = receiver.SumTypeToInt(StandartCount.Big);
        List<(ItemType Type, int Count)> booty = [];
        var worth = 0;
        for (var i = 0; i < 2 * Kinds && worth <= big; i++)
        {
            var type = (ItemType)(i % Kinds);
            var held = receiver.ship.GetGoods(type).count
                - booty.Where(part => part.Type == type).Sum(part => part.Count);
            if (held < 1)
                continue;

            var price = Galaxy.Instance.GetGoodsInfo(type).AverageCost;
            var count = Math.Max(1, Maths.Round(held / GameUtils.PortionInDiapason(held * price, mini, big, 2, 8)));
            booty.Add((type, count));
            worth += count * price;
        }

        return booty;
    }

    /// <summary>A demand is held against whoever makes it, whatever the answer.</summary>
    private static void Resent(Character victim, Character robber)
    {
        if (robber.isPlayer)
            victim.MoneyGoodsChangeRelation(robber);
        else if (victim.GetEnemy()?.CurrentStar != victim.CurrentStar)
            victim.SetEnemy(robber);
    }

    private static string? RefusalToPay(Character victim, Character robber, int money)
    {
        var kind = robber.SysTypeName;
        return victim.shipType == TShipType.Warrior ? $"{kind}No"
            : victim.IsAlly(robber) ? RefusalOfAlly(victim, robber, kind)
            : !victim.Fear(robber) ? $"{kind}No"
            : victim.MayRunAway(robber) ? $"{kind}LongDistance"
            : MostItPays(victim, robber) < money ? $"{kind}SumIsVeryBig"
            : victim.propMoney < money ? "AnswerNotMoney"
            : null;
    }

    /// <summary>Nobody speaks of a pact under fire.</summary>
    private static string RefusalOfAlly(Character victim, Character robber, string kind) =>
        robber.isPlayer && !robber.HasTruceWith(victim) ? $"{kind}No" : "WeAlreadyHavePact";

    private static float MostItPays(Character victim, Character robber)
    {
        var chance = (int)victim.ChanceToWinInPercent(robber) * (robber is Player { PirateLicense: > 0 } ? 1.2f : 1);
        var big = victim.SumTypeToInt(StandartCount.Big);
        return GameUtils.PortionInDiapason(chance, 0, 100, big, victim.SumTypeToInt(StandartCount.Small));
    }

    private static string? RefusalToDropGoods(Character victim, Character robber)
    {
        var kind = victim.SysTypeName;
        var isSpellbound = (robber.isPlayer && robber.IllStimCur(Illness.Xamas))
            || (MyRnd.Rnd01(victim.rnd) < 0.5f && robber.IllStimCur(Illness.Ragobam));
        return victim.shipType == TShipType.Warrior ? $"{kind}No"
            : robber.IsAlly(victim) ? RefusalOfAlly(victim, robber, kind)
            : !isSpellbound && !victim.Fear(robber) ? $"{kind}No"
            : !isSpellbound && victim.MayRunAway(robber) ? $"{kind}LongDistance"
            : !victim.HasAnyGoods ? "AnswerNotGoods"
            : null;
    }

    private static void SettleRobbery(Character victim, Character robber)
    {
        if (victim.isPlayer)
            AppeaseClan(robber, victim);
        if (victim.shipType == TShipType.Pirate)
            return;

        if (victim.shipType == TShipType.Vexil)
            victim.AddStatusOperation(StatusType.Trader, 4);

        if (robber.shipType == TShipType.Vexil)
            robber.ExtortionAndChangeRelations(victim);

        CreditExtortion(robber, victim);
    }

    private static void CreditExtortion(Character robber, Character victim)
    {
        if (robber.owner == OwnerType.PirateClan)
        {
            robber.IncPirateRankPoints(victim.shipType switch
            {
                TShipType.Vexil => RankConfig.Instance.RankPointsForExortsVexil,
                TShipType.Transport => RankConfig.Instance.RankPointsForExortsTransport,
                _ => 0,
            });
        }
    }
}
