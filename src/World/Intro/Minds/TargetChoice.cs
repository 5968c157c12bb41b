namespace Vexils.World.Intro.Minds;

/// <summary>Whom an actor shoots at: the first of several that is still alive.</summary>
/// <param name="checkDistance">Weapons that don't reach the target today are silent.</param>
/// <param name="excepts">Kinds of weapon that are silent anyway.</param>
/// <param name="fired">Hears of every shot.</param>
public sealed class TargetChoice(ITargetObject?[] targets, bool checkDistance, ItemType[] excepts, Action fired)
{
    public ITargetObject? Current => Array.Find(targets, static target => target is { isAlive: true });

    public void AddShots(Character actor, DecisionAI decision)
    {
        if (Current is not { } target)
            return;

        float distance = GameUtils.Dist(actor.Position, target.Position);
        foreach (var weapon in actor.ship.GetEquipedWeapons())
        {
            if (!excepts.Contains(weapon.type)
                && !(checkDistance && distance > actor.ship.WeaponRangeScene(weapon)))
                decision.Add(new SimpleAttackAction(target, weapon, fired));
        }
    }
}
