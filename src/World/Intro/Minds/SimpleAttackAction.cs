/*
 * Fires one weapon at a fixed target in the course of a day's steps and reports the shot. Actions
 * of the same actor share its lastShot, which keeps the shots of its weapons apart.
 */
namespace Vexils.World.Intro.Minds;

/// <summary>Fires one weapon once a day, whatever the distance and whoever is meant.</summary>
public sealed class SimpleAttackAction(ITargetObject target, Weapon weapon, Action fired)
    : AIAction(Ids.idSubMaskAttackAction, ActionType.Attack)
{
    private const int StepsBetweenShots = 4;

    public override void Step(int step, bool visible)
    {
        // With lastShot at -1 nothing is cooling. After a shot at step 10, steps 11 to 13 are
        // passed over and the next weapon can fire at 14.
        bool isCooling = exeActor.lastShot != -1 && step - exeActor.lastShot < StepsBetweenShots;
        if (isCooling || weapon.isShootToday)
            return;

        weapon.Shot(target, exeActor, step, visible);
        exeActor.lastShot = step;
        fired();
    }

    public override string ToString() =>
        $"Task attack character #{target} name: {target} position: {target.Position}";
}
