namespace Vexils.World.Account;

public enum BoosterType
{
    MoneyBoost,
    Overdrive,
    Nanowarp,
    Autoclone,
    DropRate,
    DoomsdayWeapon,
}
