namespace Vexils.Game.Ui.Hud.Targets;

public sealed class UITargetStation : TargetPanel
{
    public UITargetStation(SpaceBase station)
    {
        var flag = Allegiance.OfPort(station);
        Rod = RodOf(flag, station.relations.ToActor(Player).Value);
        SetHead(Mark(IconResolver.GetStationsIcon(station.shipType)), station.Name,
            LocalizationManager.GetSpaceBaseType(station.shipType), flag);
        if (IsOnRadar(station))
        {
            AddHull(station.HullHitPoints(), station.ship.HullSize);
            AddFacts(("UI_Target_Armour", Percents(1 - (station.ship.DefGenerator?.defFactor ?? 1))));
        }

        Actions.ShowForStation(station);
    }
}
