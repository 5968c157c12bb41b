namespace Vexils.World.Items.Weapons;

public partial class Weapon
{
    private const float ReachBeyondRange = 1.3f;

    // Taken out while in use, because a hit can set off another shot on the same thread.
    [ThreadStatic]
    private static List<SecondaryDamage>? tlsSecondaryTargets;

    public static bool NeedPowerUp(Character? attacker) =>
        attacker is Rurer { series: RurerSeries.Ravuvu } kling && kling.PoweredUp();

    /// <summary>Fires once; true when that destroyed the target.</summary>
    public virtual bool Shot(ITargetObject? target, Character attacker, int step, bool visible)
    {
        if (target is not { isAlive: true })
            return false;

        isShootToday = true;
        var rolled = RollDamage(target, attacker);
        var damage = Maths.Round(rolled * attacker.ship.ArtDamageModValue(this));
        var hit = new ShotDamage(attacker, damage, DamageType | attacker.ship.AddedDamage(this), step, type);
        var died = target.TakeDamage(hit, visible, out var taken);
        if (visible)
            Front.Movie.AddEvent(new ShootEvent(step, attacker, target, type, died));

        if (target is Character victim)
        {
            HitSecondaryTargets(victim, attacker, hit, visible);
            if (damage >= 1 && Reflects(victim))
                Strike(attacker, new ShotDamage(victim, taken, hit.dmgType, step, type), visible);
        }

        return died;
    }

    public void FindSecondaryTargets(Character mainTarget, Character attacker, List<SecondaryDamage> list)
    {
        list.Clear();
        switch (Info.ShotType)
        {
            case ShotType.Chain when mainTarget.isAlive:
                FindChain(mainTarget, attacker, list);
                break;
            case ShotType.Splash:
                FindAround(mainTarget, GameUtils.Sqr(Info.SecondaryDamageRadius * Ship.RangeUnit));
                break;
            case ShotType.AreaDamage:
                FindAround(attacker,
                    GameUtils.Sqr(attacker.ship.WeaponRangeScene(this)) * ReachBeyondRange);
                break;
        }

        void FindAround(Character centre, float radius2)
        {
            var star = attacker.CurrentStar;
            foreach (var actor in star.allActorsList)
            {
                if (IsBystander(actor, mainTarget, attacker)
                    && GameUtils.Dist2(actor.Position, centre.Position) <= radius2)
                {
                    list.Add(new SecondaryDamage(actor, centre, 1f, false));
                }
            }

            if (star.techLevelStation is { } station
                && GameUtils.Dist2(station.Position, mainTarget.Position) <= radius2)
            {
                list.Add(new SecondaryDamage(station, attacker, 1f, false));
            }
        }
    }

    /// <summary>What its one shot of the day takes off an ordinary hull, when all of a salvo hits.</summary>
    internal float MeanDailyDamage(Character attacker, Character victim)
    {
        var (from, to) = (attacker.WeaponMinDamage(this), attacker.WeaponMaxDamage(this));
        float mean = FiresMissiles ? (from + to) / 2f : MeanRoll(from, to, Edge(attacker, victim));
        return Math.Max(1, mean * victim.Protectability - victim.HullDef) * (FiresMissiles ? GetShotCount() : 1);
    }

    private static bool Reflects(Character victim) =>
        victim.ship.IsArtefactExplotable(ItemType.ArtefactDef) && victim.Protectability < MyRnd.RndOut01();

    private static void Strike(ITargetObject target, ShotDamage hit, bool visible)
    {
        if (target.TakeDamage(hit, visible, out _) && visible)
            Front.Movie.AddEvent(new DeathEvent(hit.step, target));
    }

    private static bool IsBystander(Character actor, Character mainTarget, Character attacker) =>
        actor != attacker && actor != mainTarget && actor.inSpace && actor.isAlive;

    private static bool ChainMayJumpTo(Character actor, Character attacker)
    {
        var atPeace = attacker.relations.ToActorType(actor) != RelationType.War
            && actor.relations.ToActorType(attacker) != RelationType.War
            && !attacker.IsEnemy(actor) && !actor.IsEnemy(attacker);
        var disguised = (actor.chameleon && attacker.IsDominator()) || (attacker.chameleon && actor.IsDominator());
        return !atPeace && !disguised;
    }

    private static bool IsListed(Character actor, List<SecondaryDamage> list)
    {
        foreach (var entry in list)
        {
            if (entry.Target == actor)
                return true;
        }

        return false;
    }

    /// <summary>Against a ship, the attacker's accuracy and the target's mobility shift and narrow the roll.</summary>
    private float RollDamage(ITargetObject target, Character attacker)
    {
        var from = attacker.WeaponMinDamage(this);
        var to = attacker.WeaponMaxDamage(this);
        if (target is not Character victim)
            return MyRnd.Rnd(from, to);

        var edge = Edge(attacker, victim);
        var spread = Maths.Round((to - from) / 12f * (GameConst.Instance.SkillsCnt - Math.Abs(edge)));
        var centre = MeanRoll(from, to, edge);
        var roll = MyRnd.RndOut(
            Math.Max(from, centre - spread), Math.Min(to, centre + spread), ref Galaxy.Instance.rndOut);
        if (NeedPowerUp(attacker))
            roll = Maths.Round(roll * RurerConfig.Instance.kAuraExtraDamage);

        return roll * victim.Protectability - victim.HullDef;
    }

    private static int Edge(Character attacker, Character victim) =>
        attacker.SkillCur(SkillType.Accuracy, false, false) - victim.SkillCur(SkillType.Mobility, false, false);

    private static int MeanRoll(int from, int to, int edge) =>
        GameUtils.RoundPortionInDiapason(edge, -GameConst.Instance.SkillsCnt, GameConst.Instance.SkillsCnt, from, to);

    private void HitSecondaryTargets(Character mainTarget, Character attacker, ShotDamage hit, bool visible)
    {
        var list = tlsSecondaryTargets ?? [];
        tlsSecondaryTargets = null;

        // The search ends before the first hit, because a death changes the star's list of actors.
        FindSecondaryTargets(mainTarget, attacker, list);
        foreach (var (target, from, share, hidden) in list)
        {
            if (visible && !hidden)
                Front.Movie.AddEvent(new ShootEvent(hit.step, from, target, type, false));

            Strike(target, hit with { damage = (int)(hit.damage * share) }, visible);
        }

        list.Clear();
        tlsSecondaryTargets = list;
    }

    private void FindChain(Character mainTarget, Character attacker, List<SecondaryDamage> list)
    {
        var links = Info.ShotCount;
        var reach = attacker.ship.WeaponRangeScene(this) * ReachBeyondRange;
        var loss = 1f / (links + 1);
        var share = 1f;
        var (last, beforeLast) = (mainTarget, attacker);
        for (var link = 1; link < links; link++)
        {
            reach = reach * links / (links + 3);
            share -= loss;
            if (reach <= 0f || share <= 0f)
                return;

            if (NextLink(last.Position, reach) is not { } next)
            {
                // With nowhere to go, the rest of the charge hits the last link again.
                list.Add(new SecondaryDamage(last, beforeLast, share - loss, true));
                return;
            }

            list.Add(new SecondaryDamage(next, last, share, false));
            (last, beforeLast) = (next, last);
        }

        Character? NextLink(Vector2 from, float within)
        {
            Character? nearest = null;
            var nearest2 = within * within;
            foreach (var actor in attacker.CurrentStar.allActorsList)
            {
                var distance2 = GameUtils.Dist2(actor.Position, from);
                if (distance2 < nearest2 && IsBystander(actor, mainTarget, attacker) && !IsListed(actor, list)
                    && ChainMayJumpTo(actor, attacker))
                {
                    (nearest, nearest2) = (actor, distance2);
                }
            }

            return nearest;
        }
    }

    /// <summary>A further hit of a shot: whom, seen coming from whom, and with what share of the damage.</summary>
    public readonly record struct SecondaryDamage(
        ITargetObject Target, Character From, float DamagePercent, bool Hidden);
}
