namespace Vexils.World.Bodies.Bases;

public sealed partial class SpaceBase
{
    public override void Turn(int day, bool visibleInFilm)
    {
        if (!isAlive)
            return;

        if (autoDestroy)
        {
            SelfDestruct(visibleInFilm);
            return;
        }

        if (LogicDisabled())
            ScriptNextDay();
        if (RO(1, 60) == 1)
            KeepUp();
        ClearTodayActions();
        if (scriptShip is not null && !LogicDisabled())
            ScriptNextDay();

        GoodsCostCnt();
        ChangeEquipmentsInEquipmentShop(day);
        RecalculateState();
        RunRepairRobot(visibleInFilm);
        GetTodayDecision(day, visibleInFilm);
        if (RO(1, 17) == 1)
            ChangeSatellite();
        decisionState = DecisionState.OK;
    }

    public override void CalcCredo()
    {
        var rules = GameConst.Instance;
        credo = (rules.RuinsAllowed(shipType, StarOwners.Pirates),
            rules.RuinsAllowed(shipType, StarOwners.Normals)) switch
        {
            (true, true) => CredoType.Neutral,
            (true, false) => CredoType.PirateMilitary,
            (false, true) => CredoType.CoalMilitary,
            (false, false) => CredoType.None,
        };
    }

    public override void SendPathToMovie(int day)
    {
    }

    public override bool Fear(Character? another) => false;

    public void RepairEquipments()
    {
        foreach (var item in ship.GetEquipmentList())
        {
            if (!IsRepairedWithNodes(item) && IsWornOut(item))
                Mend(item);
        }
    }

    public void RestoreAmmunition()
    {
        foreach (var weapon in ship.GetEquipedWeapons())
        {
            if (weapon.Info.ShotType == ShotType.Missile && weapon.ammunition < weapon.maxAmmunition)
                weapon.ammunition = hasSponsor ? weapon.maxAmmunition : weapon.ammunition + 1;
        }
    }

    private static bool IsWornOut(Equipment item) => item.broken || item.propDuration < 1;

    private void Mend(Equipment item)
    {
        item.broken = false;
        if (hasSponsor)
            item.propDuration = 1;
        else
            item.RestoreDuration();
    }

    private void KeepUp()
    {
        RepairEquipments();
        RestoreAmmunition();
        if (Galaxy.Instance.CustomRuleRuinsUsingShop && !hasSponsor)
        {
            Refit();
            RepairEquipments();
        }
    }
}
