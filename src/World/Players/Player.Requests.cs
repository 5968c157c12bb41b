namespace Vexils.World.Players;

public sealed partial class Player
{
    private const int QuietDaysAfterRefusedTruce = 3;

    /// <summary>Who has demanded something in this call and heard a no.</summary>
    private Character? refusedRobber;

    public override bool hasRequests => requestList.Count > 0 || HasNotAnsweredRequests();

    public bool HasNotAnsweredRequests() => notAnswered.Count > 0;

    public void AddInteraction() => activeInteractions++;

    public void RemoveInteraction() => activeInteractions = Math.Max(0, activeInteractions - 1);

    public bool MayInteract() => activeInteractions < 1;

    /// <summary>Why nothing is known of what is beyond it. Nobody is sent closer who would still be blind.</summary>
    public string ExplainRadar(string tooFar) =>
        ship.Radar?.Broken() == true ? "Items_Radar_BrokenInUse" : tooFar;

    /// <summary>Whose radar is broken or sold can still call whoever is near, and ask for peace.</summary>
    public float Earshot => Math.Max(RadarRange, EquipmentConfig.Instance.MinRadarRange * GameConst.elf2scene);

    /// <summary>
    /// One robber at a time, some quiet days after the start and after every call, and none for whoever has nothing.
    /// </summary>
    public bool MayBeRobbed() => MayInteract() && (propMoney > 1 || HasAnyGoods)
        && Today >= Math.Max(lastCallDay, GameController.DaysBeforePlayer) + GameTimeConfig.Instance.QuietDaysAfterCall;

    public void AddActorToIgnore(Character actor) =>
        ignoreActors.Add(new ActorsAgreement(actor, GameTimeConfig.Instance.PlayerIgnoresActorDays));

    public override void HandleRequests()
    {
        for (var i = 0; i < requestList.Count; i++)
        {
            var request = requestList[i];
            if (request.requester is { } requester && ignoreActors.ContainsKey(requester.id)
                && request is not (PartingRequest or PartnerAssaultRequest))
            {
                request.SetRespondent(this);
                request.SendResponse(false);
            }
            else
            {
                request.Handle(this);
            }
        }

        requestList.Clear();
    }

    /// <summary>Queues the request for a conversation; no day starts until it is answered.</summary>
    public bool AskPlayer(AIRequest request)
    {
        ClearNulledRequesterFromNotAnswered();
        if (!isAlive || !CanAsk(request))
            return false;

        notAnswered.Add(request);
        lastCallDay = Galaxy.Instance.turn;
        if (notAnswered.Count == 1)
        {
            GameTimeController.Instance.StopAutoStartNewDay();
            ShowNextRequest();
        }

        return true;
    }

    public void ShowNextRequest()
    {
        ClearNulledRequesterFromNotAnswered();
        if (notAnswered is [{ } request, ..])
            Orders.ActorTalksToPlayer(request.AsCall(PlayerAnswer));
    }

    public void PlayerAnswer(bool answer)
    {
        if (notAnswered is not [var request, ..])
            return;

        // A truce may put a new question; it must queue up behind this one and not open by itself.
        request.SendResponse(answer);
        notAnswered.Remove(request);
        if (!answer && request is TruceRequest { requester: { } loser } && !ignoreActors.ContainsKey(loser.id))
            ignoreActors.Add(new ActorsAgreement(loser, QuietDaysAfterRefusedTruce));
        if (!answer && request is MoneyRobberyRequest or GoodsRobberyRequest)
            refusedRobber = request.requester;
        ClearNulledRequesterFromNotAnswered();
        if (HasNotAnsweredRequests())
            ShowNextRequest();
        else
            FlyOn();
    }

    /// <summary>Forgets the requests of those who can no longer talk; they would hold up the day for ever.</summary>
    public void ClearNulledRequesterFromNotAnswered() => notAnswered.RemoveAll(static request => !CanAsk(request));

    /// <summary>
    /// Unless the flight had been stopped already. Whoever has refused a robber may want to aim, run or call for help
    /// first.
    /// </summary>
    private void FlyOn()
    {
        var robber = refusedRobber;
        refusedRobber = null;

        // The answer may have ended the attack, and a route out of port is laid after the evening's plans.
        autoStartNextDay = HasPlans;
        if (!GameController.Instance.MayAutoStartNewDay() || GameTimeController.Instance.IsForcePause())
            return;

        if (robber is null)
            Orders.StartMovie();
        else
            WhyStopped = "UI_Flight_Refused".Localize("<Name>", robber.Name);
    }

    private static bool CanAsk(AIRequest request) => request.requester is { isAlive: true, noTalk: false };
}
