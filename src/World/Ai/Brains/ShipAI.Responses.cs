/*
 * Collects the answers to the ship's requests and turns them into today's actions. PutResponse
 * queues them, and HandleResponses works through the queue by kind and then empties it. Answers
 * about a truce or an attack also set the decision, which Ask left waiting, back to OK. Depending
 * on the answer the ship gets a new goal, or only an action for the day.
 */
namespace Vexils.World.Ai.Brains;

public abstract partial class ShipAI
{
    private readonly List<AIResponse> responses = [];

    public void PutResponse(AIResponse response) => responses.Add(response);

    public AIResponse GetResponse(int index) => responses[index];

    private void HandleResponses()
    {
        // Counting by index lets an answer that arrives during handling be dealt with in the same
        // pass; a foreach would throw. Answers without a sender are dropped by the Clear below.
        for (int i = 0; i < responses.Count; i++)
        {
            if (responses[i].sender is not null)
                HandleResponse(responses[i]);
        }

        responses.Clear();
    }

    private void HandleResponse(AIResponse response)
    {
        switch (response)
        {
            case MoneyRobberyResponse or GoodsRobberyResponse:
                HandleRobberyResponse(response);
                break;
            case TruceResponse:
                decision.state = DecisionState.OK;
                // Either answer leads here: the goal is chosen afresh and acted on at once.
                ChooseGoal();
                globalTask?.GetTodayAction(actor, decision);
                break;
            // Must stand before the plain AttackResponse case, which then catches refusals only.
            case AttackResponse { answer: true }:
                decision.state = DecisionState.OK;
                AttackWithHelp();
                break;
            case AttackResponse:
                decision.state = DecisionState.OK;
                RetreatAlone();
                break;
            case ScenarioResponse:
                decision.state = DecisionState.OK;
                break;
            case not DismissMissilesResponse:
                Log.Debug(LogCategoryType.AI, "unknown response {0}", response);
                break;
        }
    }

    private void HandleRobberyResponse(AIResponse response)
    {
        Character victim = response.sender;
        if (response.answer)
        {
            CompleteGlobalTask();
            // Goods to collect replace the chase. Paid in money, or with no goods dropped, the
            // ship goes on following the victim, as it does after a refusal.
            if (response is GoodsRobberyResponse goods && !GoForBooty(goods.drop))
                return;
        }
        else if (GameUtils.Dist(actor.Position, victim.Position) <= actor.maxWeaponRange)
        {
            decision.FireAllWeapons(actor, victim);
        }

        decision.Add(new FollowAction(victim, FollowType.Max));
    }

    private bool GoForBooty(List<SpaceContainer> booty)
    {
        if (booty.Count == 0)
            return false;

        booty.ForEach(drop => MarkForPickUp(drop));
        // Index 0 exists because the booty is not empty and MarkForPickUp finds or adds a mark for
        // each drop.
        SetMoveTask(pickUpMarks[0].position);
        return true;
    }

    private void AttackWithHelp()
    {
        // A running attack keeps its target, even if the present enemy is another.
        if (OrderType != GlobalTaskType.Attack)
        {
            if (GetEnemy() is not { } foe)
            {
                decision.Add(RandomMove());
                return;
            }

            SetAttackTask(foe);
        }

        globalTask?.GetTodayAction(actor, decision);
    }

    /// <summary>Heads for a port today only, without making that the goal.</summary>
    private void RetreatAlone()
    {
        // With a battle in the star no port is sought. Otherwise a station, or a ship that finds
        // no loyal port, adds nothing.
        if (CurrentStar.status.battle)
            decision.Add(RandomMove());
        else if (!actor.IsSpaceBase() && CurrentStar.FindNearestLoyalPort(actor) is { } port)
            new LandTask(port).GetTodayAction(actor, decision);
    }
}
