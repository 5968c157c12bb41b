namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    /// <summary>Whether an enemy of the planet is in the star's space.</summary>
    public bool Alert()
    {
        foreach (var actor in star.allActorsList)
        {
            if (IsHostileInSpace(actor))
                return true;
        }

        return false;
    }

    public void SendWarriorsAttackChar(Character actor)
    {
        if (actor.noTarget)
            return;

        foreach (var warrior in warriors)
        {
            if (warrior.OrderType is not (GlobalTaskType.Attack or GlobalTaskType.WarriorAttack)
                && !warrior.KeepsPeaceWith(actor))
            {
                warrior.SetEnemy(actor);
            }
        }
    }

    private bool IsHostileInSpace(Character actor) => !actor.IsLanded() && (int)RelationToActor(actor) < Relation.Bad;

    private void AttackFirstIntruder()
    {
        if (warriors.Count == 0)
            return;

        foreach (var actor in star.allActorsList)
        {
            if (actor.shipType <= TShipType.Zavudidozozi && IsHostileInSpace(actor) && !actor.noTarget)
            {
                SendWarriorsAttackChar(actor);
                return;
            }
        }
    }

    private void ScrambleWarriors()
    {
        foreach (var warrior in warriors)
        {
            if (warrior.port == this && !warrior.Repair())
                warrior.SetTakeOff();
        }
    }

    // From the last to the first, because a flagship that moves house leaves the list.
    private void KeepUpWarriors()
    {
        for (int i = warriors.Count - 1; i >= 0; i--)
        {
            Character warrior = warriors[i];
            if (warrior.scriptShip is null && warrior.propGroup is null && warrior.port == this)
                KeepUp(warrior);
        }
    }

    private void KeepUp(Character warrior)
    {
        int freePercent = Galaxy.Instance.PercentOwnersSystem(StarOwners.Normals);
        StandDown(warrior);
        if (Draw() < 0.2f)
            warrior.Refit();
        if (Draw() < 0.02f)
            Overhaul(warrior, isLastStand: freePercent <= 5);
        if (freePercent <= 5 && Draw() < 0.05f)
            warrior.ImproveItems();
        if (freePercent <= 2 && Draw() < 0.05f)
        {
            warrior.Refit();
            warrior.FixInsufficientEquip();
            warrior.ImproveItems();
        }

        if (warrior.NeedToPatrol)
            SendOnPatrol(warrior);
    }

    private static void StandDown(Character warrior)
    {
        warrior.SetEnemy(null);

        // Whom the player has paid goes on keeping the truce after a night at home.
        if (warrior.GetAlly()?.Leader.isPlayer != true)
            warrior.SetAlly(null);
        warrior.BreakPartner();
        warrior.RestoreFullHealth(false);
    }

    private static void SendOnPatrol(Character warrior)
    {
        warrior.Refit();
        warrior.Refit();
        warrior.SetTakeOff();
        if (warrior.IsFlagman)
            warrior.Rebasing();
    }

    private void Overhaul(Character warrior, bool isLastStand)
    {
        int richest = Galaxy.Instance.vexilMaxCapital;
        if (warrior.capital < richest * 0.3f || warrior.strengthInAverageVexil < 0.7f)
        {
            warrior.propMoney +=
                Draw() < 0.8f ? Math.Clamp(richest / 15, 1000, 5000) : Math.Clamp(richest / 7, 2000, 10000);
        }

        if (isLastStand && richest * 0.6f > warrior.capital)
            warrior.propMoney += Math.Clamp(richest / 7, 3000, 15000);

        warrior.FixInsufficientEquip();
        if ((!warrior.IsFlagman && warrior.strengthInBestVexil < 0.2f) || Draw() < 0.1f)
            warrior.GiveCoolWeapon();
        if (warrior.strengthInBestVexil < 0.5f && Draw() < 0.2f)
            warrior.ImproveItems();
        if (warrior.strengthInBestVexil < 0.3f && Draw() < 0.1f)
        {
            var points = PointsConfig.Instance;
            warrior.IncPoints(MyRnd.RndOut(points.AveragePoints, points.HugePoints, ref rndOut), ExpType.Misc);
        }
    }
}
