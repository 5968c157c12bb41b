namespace Vexils.World.Ai.Brains;

public abstract partial class ShipAI
{
    private const int LeastTruceOffer = 100;
    private const int DaysBetweenCallsForHelp = 7;

    /// <summary>Offers money for a truce to a former victim that has turned the tables.</summary>
    public virtual bool InFearTalkTruce()
    {
        if (!actor.inFear || actor.shipType == TShipType.Warrior || actor.IsLanded()
            || GetLastAttackedChar() is not { } other || other.GetOrderObject() != actor || other.IsAlly(actor)
            || actor.money <= LeastTruceOffer || actor.MayRunAway(other) || actor.HPPercent >= 20)
        {
            return false;
        }

        Ask(other, new TruceRequest(actor, PriceOfPeace(other)));
        return true;
    }

    /// <summary>Once a week, calls for help against an enemy that is not clearly weaker.</summary>
    public virtual bool AskHelpAboutProblem() =>
        GetEnemy() is { } foe && !actor.IsLanded() && GetLastAttackedChar() == foe
        && (actor.rnd + Galaxy.Instance.turn) % DaysBetweenCallsForHelp == 0
        && actor.ChanceToWin(foe) < 1.3f && actor.HPPercent > 30
        && CallOtherActorsToAttack(foe);

    /// <summary>Asks one ship nearby to join the attack; false when there is none to ask.</summary>
    public virtual bool CallOtherActorsToAttack(Character foe)
    {
        float earshot = Maths.Max(actor.RadarRange, EquipmentConfig.Instance.MinRadarRange);
        if (foe.IsLanded() || actor.shipType == TShipType.Rurer
            || GameUtils.Dist2(actor.Position, foe.Position) > earshot * earshot)
        {
            return false;
        }

        if (actor.shipType == TShipType.Vexil)
            actor.AddStatusOperation(StatusType.Warrior, 1);

        if (FindHelperAgainst(foe) is not { } helper)
            return false;

        Ask(helper, new AttackRequest(actor, foe));
        return true;
    }

    /// <summary>A ship that the player guards calls him as soon as somebody comes for it.</summary>
    private bool CallGuard()
    {
        if (GameController.Instance.player is not { } guard || !actor.Meets(guard)
            || !ServiceLocator.Get<IQuestService>().GetActorQuests(guard).Any(watch => watch.Ward == actor)
            || (GetEnemy() is { } known && known.IsAfter(actor))
            || CurrentStar.allSpaceActorsList.Find(other => other.IsAfter(actor)) is not { } foe
            || !MayBeCalledAgainst(guard, foe))
        {
            return false;
        }

        SetEnemy(foe);
        Ask(guard, new AttackRequest(actor, foe));
        return true;
    }

    /// <summary>
    /// The player goes first: one ship among many, he would hardly ever be the one who is asked. Nobody calls him
    /// against a foe who was left behind in another star, or whose death his friends would hold against him.
    /// </summary>
    private Character? FindHelperAgainst(Character foe)
    {
        if (CurrentStar.allActorsReadOnly.FirstOrDefault(static other => other.isPlayer) is Player player
            && foe.CurrentStar == CurrentStar && player.IsMissedByNoFriend(foe)
            && actor.relations.ToActorType(player) > RelationType.War && MayBeCalledAgainst(player, foe))
        {
            return player;
        }

        foreach (var candidate in new ActorRound(CurrentStar, actor.rndOut))
        {
            if (!candidate.isPlayer && MayBeCalledAgainst(candidate, foe))
                return candidate;
        }

        return null;
    }

    private void Ask(Character respondent, AIRequest request)
    {
        respondent.PutRequest(request);
        decision.state = DecisionState.WAITING_RESPONSE;
    }

    /// <summary>The less hull is left, the more is offered.</summary>
    private int PriceOfPeace(Character other)
    {
        int low = Maths.Min(actor.money, actor.SumTypeToInt(StandartCount.Mini));
        int bigSums = actor.SumTypeToInt(StandartCount.Big) + other.SumTypeToInt(StandartCount.Big);
        float high = Maths.Min(actor.money, bigSums * 0.5f);
        int offer = GameUtils.RoundPortionInDiapason(actor.hullHp, 0, actor.hullSize, high, low);
        return Maths.Clamp(offer, LeastTruceOffer, actor.money);
    }

    private bool MayBeCalledAgainst(Character candidate, Character foe) =>
        candidate != foe && candidate != actor && !candidate.IsLanded()
        && GameConst.Instance.CanTalkTo(candidate.shipType)
        && candidate.GetOrderObject() != foe && !candidate.IsAttacking()
        && actor.MayTalkWith(candidate)
        && candidate.masterPartner != foe && foe.masterPartner != candidate
        && (candidate.isPlayer || MyRnd.RndOut01(ref actor.rndOut) <= 0.9f)
        && candidate.warriorType != WarriorType.Flagman;
}
