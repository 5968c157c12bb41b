namespace Vexils.World.Items.Weapons;

/// <summary>A weapon whose shot is a salvo of missiles, which hit on a later step.</summary>
public sealed class MissileWeapon() : Weapon(ItemClass.MissileWeapon)
{
    public MissileWeapon(ItemType type, int size, int techLevel, OwnerType owner) : this() =>
        Init(type, size, techLevel, owner);

    public override bool Shot(ITargetObject? target, Character attacker, int step, bool visible)
    {
        isShootToday = true;
        if (target is null)
            return false;

        if (ammunition > 0)
        {
            Launch(target, attacker, step, visible);
            isShootToday = !attacker.ship.ReloadsAtOnce(this);
        }
        else if (attacker is Player { autoAttackStarted: false })
            Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, "UI_Warning_NoAmmo".Translate());

        return false;
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);

        // The count of a list of missiles that was always empty.
        archive.Dropped<int>(lastVersion: 54);
    }

    private void Launch(ITargetObject target, Character attacker, int step, bool visible)
    {
        if (owner != OwnerType.Rurer || (attacker.isPlayer && Galaxy.modAmmo == 1))
            ammunition--;
        if (ammunition == 0)
            (attacker as Player)?.ReportEmptyWeapon();

        // Number 0 flies straight ahead, so only an odd salvo has it.
        var count = GetShotCount();
        var first = count % 2 == 0 ? 1 : 0;
        var poweredUp = NeedPowerUp(attacker);
        for (var i = 0; i < count; i++)
        {
            var missile = new Missile(step, this, target, attacker, first + i, visible);
            if (poweredUp)
                missile.PowerUp();
        }
    }
}
