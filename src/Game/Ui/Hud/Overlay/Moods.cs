namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>How things in space stand to the player.</summary>
public static class Moods
{
    private const int HostileBelow = 30;

    public static UIInfoType Of(ILogicObject thing, Player player) => thing switch
    {
        Star { propStarOwners: StarOwners.Klings } or Star { status.battle: true } => UIInfoType.WARNING,
        Star { propStarOwners: StarOwners.Pirates } => UIInfoType.HIGHLIGHT,
        Planet { owner: OwnerType.None } => UIInfoType.NEUTRAL,
        Planet or SpaceBase when player.CurrentStar.propStarOwners == StarOwners.Klings => UIInfoType.WARNING,
        Planet planet => Of(planet.RelationToActorType(player)),
        SpaceBase station => Of(station.relations.ToActorType(player)),
        Player => UIInfoType.SUGGEST,
        Character ship when RobberyTask.IsRobbing(ship, player) => UIInfoType.WARNING,
        Character ship when ship.IsRurer() || ship.relations.ToActor(player) < HostileBelow => UIInfoType.WARNING,
        Character ship when ship.HasPriceOnHead() => UIInfoType.HIGHLIGHT,
        Character ship when ship.masterPartner == player => UIInfoType.SUGGEST,
        _ => UIInfoType.NEUTRAL,
    };

    private static UIInfoType Of(RelationType relation) => relation switch
    {
        RelationType.War or RelationType.Bad => UIInfoType.WARNING,
        RelationType.Good or RelationType.Best => UIInfoType.SUGGEST,
        _ => UIInfoType.NEUTRAL,
    };
}
