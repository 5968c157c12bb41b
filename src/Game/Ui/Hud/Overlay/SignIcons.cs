namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>What stands on the patch of a thing, and for a program that runs on it.</summary>
public static class SignIcons
{
    public static Icon Of(ILogicObject thing) => thing switch
    {
        SpaceBase station => IconResolver.GetStationsIcon(station.shipType),
        TechLevelStation => Icon.Beacon,
        Rurer kling => Icons.ChargeOf(IconResolver.GetFlag(kling.series)),
        Character { shipType: TShipType.Pirate } pirate =>
            pirate.owner == OwnerType.PirateClan ? Icon.ClanCharge : Icon.Skull,
        Character { shipType: TShipType.Warrior } => Icon.Armour,
        Character { shipType: TShipType.Zavudidozozi } => Icon.Mender,
        Character { characterType: HullType.AST, isPlayer: false } => Icon.Eye,
        Character { shipType: TShipType.Vexil } => Icon.Flag,
        _ => Icon.Hold,
    };

    public static Icon Of(ProgramType program) => program switch
    {
        ProgramType.Shipwreck => Icon.Beacon,
        ProgramType.WeaponBlocking => Icon.Attack,
        ProgramType.Insanity => Icon.Automatic,
        ProgramType.Shock => Icon.Shock,
        ProgramType.SelfDestruction => Icon.Bomb,
        ProgramType.Disconnection => Icon.Exit,
        _ => Icon.Program,
    };
}
