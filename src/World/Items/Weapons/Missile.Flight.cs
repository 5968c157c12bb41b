namespace Vexils.World.Items.Weapons;

public sealed partial class Missile
{
    private const int MovesPerDay = 50;
    private const float SpeedUnit = 0.018f;
    private const float FirstDaySpeedShare = 0.3f;
    private const float SalvoSetBack = 0.064f;

    public Missile(int step, Weapon weapon, ITargetObject target, Character owner, int no, bool visible) : this()
    {
        var ship = owner.ship;
        var info = weapon.Info;
        this.target = target;
        this.owner = owner;
        this.no = no;
        star = owner.CurrentStar;
        shotType = info.ShotType;
        weaponType = weapon.type;
        damageKinds = weapon.DamageType;
        minDamage = owner.WeaponMinDamage(weapon);
        maxDamage = owner.WeaponMaxDamage(weapon);

        angle = GameUtils.AngleCorrect360(ship.Heading);
        position = ship.position;
        if (no > 0)
            FanOut(weapon.GetShotCount());

        var bonus = ship.CalcSpecialBonus(BonusItem.MissileSpeed) + weapon.ModuleBonus(BonusItem.MissileSpeed);
        var ownSpeed = GameUtils.PortionInDiapason(weapon.techLevel, 1, 8, info.MissileMinSpeed, info.MissileMaxSpeed);
        baseSpeed = (bonus + ownSpeed) * SpeedUnit;
        firstDaySpeed = FirstDaySpeedShare * baseSpeed;
        isAlive = true;
        TakeBearings();
        lastCalcStep = Math.Max(step, 0) - 1;
        star.AddMissile(this);
        if (visible)
            Front.Movie.AddEvent(new MissileShotEvent(step, this));
    }

    public void Turn(int day) => TakeBearings();

    /// <summary>
    /// Makes a move for each step since the last call, for far stars skip some, and tests for a hit at least once.
    /// </summary>
    public void Step(int step, float progress, bool visible)
    {
        if (!isAlive)
            return;

        if (target is not null && (!target.isAlive || !target.inSpace || target.CurrentStar != star))
            target = null;

        do
        {
            if (lastCalcStep < step)
                Move();
            if (target is not null && GameUtils.Dist2(target.Position, position) < missileRadius2)
                Hit(target, step, visible);
        }
        while (isAlive && lastCalcStep < step);

        if (isAlive && life > WeaponConfig.Instance.MissileLife)
            Die(step, true);

        if (visible)
        {
            Front.Movie.SetObjectPosition(this, GameUtils.VectorLerp(lastStepPosition, position, progress));
            var heading = GameUtils.LerpAngleUnclamped(lastStepAngle, angle, Maths.Clamp01(progress));
            Front.Movie.SetObjectRotation(this, Ship.AngleOf(heading));
        }
    }

    private void Move()
    {
        life++;
        lastCalcStep++;
        lastStepAngle = angle;
        lastStepPosition = position;
        MakeStep(ref angle, ref position);
    }

    public void MakeStep(ref float heading, ref Vector2 place)
    {
        var launching = life < MovesPerDay;
        heading = launching ? TurnedWithLauncher(heading) : TurnedToTarget(heading, place);
        place += Ship.DirectionOf(heading) * ((launching ? firstDaySpeed : baseSpeed) / MovesPerDay);
    }

    /// <param name="byItself">The missile explodes; one that is shot down is shown by whoever shot it.</param>
    public void Die(int step, bool byItself)
    {
        if (byItself && Sight.IsVisible(this))
            Front.Movie.AddEvent(new MissileDestroyEvent(step, this));

        star.RemoveMissile(this);
        isAlive = false;
    }

    public bool TakeDamage(ShotDamage shotDamage, bool visible, out int finalDamage)
    {
        finalDamage = shotDamage.damage;
        if (!isAlive)
            return false;

        Die(shotDamage.step, false);
        return true;
    }

    private void FanOut(int salvo)
    {
        var side = 2 * (no % 2) - 1;
        angle = GameUtils.AngleCorrect360(angle + (no + 1) * 0.5f * (-60f / (salvo + 3)) * side);
        position -= SalvoSetBack * Ship.DirectionOf(angle);
    }

    private void TakeBearings()
    {
        prevStepAngle = owner?.ship.angle ?? prevStepAngle;
        prevStepTargetPos = target?.Position ?? prevStepTargetPos;
        speed = baseSpeed;
        lastCalcStep = -1;
        lastStepPosition = position;
        lastStepAngle = angle;
    }

    private float TurnedWithLauncher(float heading)
    {
        if (owner is null)
            return heading;

        var turn = owner.ship.angle - prevStepAngle;
        prevStepAngle = owner.ship.angle;
        turn -= MathF.Sign(turn) * (0.1f * no + 0.1f);
        return GameUtils.AngleCorrect360(heading + Maths.Clamp(turn, -firstDayAngleSpeed, firstDayAngleSpeed));
    }

    private float TurnedToTarget(float heading, Vector2 place)
    {
        if (target is null)
            return heading;

        var aim = target.Position;
        if (Maths.Approximately(aim, prevStepTargetPos))
            lastDistMin = GameUtils.Dist(place, aim);

        prevStepTargetPos = aim;
        var wanted = GameUtils.AngleCalc(place, aim);
        var turn = GameUtils.AngleDist(heading, wanted);
        return MathF.Abs(turn) <= angleSpeed
            ? wanted
            : GameUtils.AngleCorrect360(heading + MathF.CopySign(angleSpeed, turn));
    }

    private void Hit(ITargetObject victim, int step, bool visible)
    {
        var damage = MyRnd.Rnd(minDamage, maxDamage);
        if (victim is Character actor)
            damage = Maths.Round(damage * actor.Protectability - actor.HullDef);

        var hit = new ShotDamage(owner, damage, damageKinds, step, weaponType);
        if (victim.TakeDamage(hit, visible, out _) && visible)
            Front.Movie.AddEvent(new DeathEvent(step, victim));

        Die(step, true);
    }
}
