/*
 * Turns the current order of a liberator group into a goal for this ship. NextDayInGroup picks the
 * order by the ship's own orderNum and passes it to the jump, move or land step, which either sets
 * a task or counts the order as done. Ships of one group may therefore stand at different orders.
 * MoveOnToNextOrder advances the number and takes the ship out of the group after the last order.
 */
namespace Vexils.World.Ai.Brains;

public abstract partial class ShipAI
{
    private const float GroupArrivalDistance = 300;
    private const float GroupScatter = 100;
    private const int DaysNeededForSkirmish = 7;

    /// <summary>Works on the current order of the actor's liberator group.</summary>
    public void NextDayInGroup()
    {
        if (actor.liberatorGroup is not { } group)
            return;

        // orderNum has to be a valid index here; MoveOnToNextOrder keeps it so by leaving the
        // group at the end of the list.
        GroupOrder order = group.orderList[actor.orderNum];
        switch (order.order)
        {
            // Comes before the other cases because a landed ship must first take off; it gets its
            // jump or move on a later call. Land is left out, since being landed may already
            // fulfil it.
            case GlobalTaskType.JumpToStar or GlobalTaskType.Move when actor.IsLanded():
                actor.SetTakeOff();
                break;
            case GlobalTaskType.JumpToStar when order.orderObject is Star star:
                JumpWithGroup(group, star);
                break;
            case GlobalTaskType.Move:
                MoveWithGroup(group, order);
                break;
            case GlobalTaskType.Land when order.orderObject is Planet planet:
                LandWithGroup(group, planet);
                break;
        }
    }

    private void JumpWithGroup(LiberatorGroupAI group, Star star)
    {
        if (CurrentStar != star)
        {
            // At the rim the jump starts from the ship's present position and skips the checks of
            // SetJumpTask.
            if (group.IsAtRim(actor))
                SetNewGlobalTask(new JumpTask(CurrentStar, star, actor.Position, fuel: true));
            else
                SetJumpTask(star, CurrentStar);
            return;
        }

        // Arrival takes no day of its own: the next order is begun in the same call.
        MoveOnToNextOrder(group);
        NextDayInGroup();
    }

    private void MoveWithGroup(LiberatorGroupAI group, GroupOrder order)
    {
        int today = Galaxy.Instance.turn;
        bool endsAtDate = order.orderEnd == TGroupOrderEnd.t_EndGroupAtDate;
        // A ship outside the group's star returns there before any end condition is looked at.
        if (CurrentStar != group.normalStar)
        {
            SetJumpTask(group.normalStar!, CurrentStar);
        }
        else if (order.orderEnd == TGroupOrderEnd.t_EndNormal
            && GameUtils.Dist(actor.Position, order.destination) < GroupArrivalDistance)
        {
            MoveOnToNextOrder(group);
        }
        else if (order.orderEnd == TGroupOrderEnd.t_EndGroupInPlace && group.GroupWaitInPlace())
        {
            // Advances through the group, not through this ship's orderNum alone.
            group.NextOrder();
        }
        else if (endsAtDate && today >= order.endTime)
        {
            MoveOnToNextOrder(group);
            // The date has come, so the next order starts today.
            NextDayInGroup();
        }
        else if (endsAtDate && today + DaysNeededForSkirmish < order.endTime
            && GetEnemy() is { inSpace: true } foe && foe.CurrentStar == CurrentStar)
        {
            RallyGroupAgainst(foe);
            SetAttackGlobalTask();
        }
        else
        {
            float dx = MyRnd.RndFloatOut(-GroupScatter, GroupScatter, ref actor.rndOut);
            float dy = MyRnd.RndFloatOut(-GroupScatter, GroupScatter, ref actor.rndOut);
            // Scatter keeps the ships from crowding one point. At most 100 on each axis is about
            // 141 away, well inside the arrival distance of 300.
            SetMoveTask(order.destination + new Vector2(dx, dy));
        }
    }

    private void LandWithGroup(LiberatorGroupAI group, Planet planet)
    {
        if (actor.port == planet)
            MoveOnToNextOrder(group);
        else if (CurrentStar != planet.star)
            SetJumpTask(planet.star, CurrentStar);
        else if (planet.inNormalOwner && !CurrentStar.status.battle)
            SetLandTask(planet);
        else
            MoveOnToNextOrder(group);
    }

    private void RallyGroupAgainst(Character foe)
    {
        foreach (var mate in CurrentStar.allActorsList)
        {
            // Mates that already have an enemy keep it, which also passes over the actor, whose
            // enemy is the foe.
            if (!mate.IsLanded() && mate.liberatorGroup == actor.liberatorGroup && mate.GetEnemy() is null
                && mate.GetAlly() != foe && mate.orderNum == actor.orderNum)
            {
                mate.SetEnemy(foe);
            }
        }
    }

    private void MoveOnToNextOrder(LiberatorGroupAI group)
    {
        // With three orders, going from index 2 to 3 ends the membership.
        if (++actor.orderNum >= group.orderList.Count)
            actor.DeleteFromGroup();
    }
}
