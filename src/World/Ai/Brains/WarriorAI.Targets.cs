namespace Vexils.World.Ai.Brains;

public sealed partial class WarriorAI
{
    public override Character? FindAttackTarget()
    {
        Character? foe = GetEnemy();
        if (foe is { noTarget: true })
            return null;

        if (FindGreatestThreat() is { } threat && HasLeader())
            return threat;

        bool keepsEnemy = foe?.CurrentStar == CurrentStar || actor.shootingWeaponsCount == 0;
        return keepsEnemy ? foe : FindEasyTarget() ?? foe;
    }

    private static bool IsOutOfAmmunition(Weapon weapon) => weapon.FiresMissiles && weapon.ammunition == 0;

    private bool IsFairGame(Character other) => actor.relations.ToActor(other) < HostileBelow && !IsAlly(other);

    /// <summary>Only a flagman, or a warrior with a comrade's radar over it, goes for the most dangerous foe.</summary>
    private bool HasLeader() =>
        actor.warriorType == WarriorType.Flagman
        || (FindClosestBigWarrior() is { } leader
            && GameUtils.Sqr(leader.RadarRange) > GameUtils.Dist2(actor.Position, leader.Position));

    private Character? FindClosestBigWarrior()
    {
        Character? nearest = null;
        float least = float.MaxValue;
        foreach (var other in CurrentStar.allActorsList)
        {
            if (other == actor || !other.inSpace
                || (other.shipType != TShipType.Warrior && other.warriorType != WarriorType.Flagman))
            {
                continue;
            }

            float distance = GameUtils.Dist2(actor.Position, other.Position);
            if (distance < least && other.relations.ToActorType(actor) > RelationType.War)
                (nearest, least) = (other, distance);
        }

        return nearest;
    }

    private Character? FindGreatestThreat()
    {
        if (actor.ship.propHull.shipType == HullType.SpaceBase)
            return null;

        (float Shortest, float Longest)? reach = null;
        Character? greatest = null;
        float best = -1;
        foreach (var other in CurrentStar.allSpaceActorsList)
        {
            if (IsFairGame(other) && Threat(other, reach ??= WeaponReach()) is var score && score > best)
                (greatest, best) = (other, score);
        }

        return greatest;
    }

    private (float Shortest, float Longest) WeaponReach()
    {
        (float shortest, float longest) = (-1, -1);
        foreach (var weapon in actor.ship.GetEquipedWeapons())
        {
            if (!weapon.broken && !IsOutOfAmmunition(weapon))
            {
                float range = actor.ship.WeaponRangeScene(weapon);
                shortest = shortest < 0 ? range : Maths.Min(shortest, range);
                longest = Maths.Max(longest, range);
            }
        }

        return (shortest, longest);
    }

    private float Threat(Character other, (float Shortest, float Longest) reach)
    {
        float danger = other.attackStrength * Maths.Max(1, actor.attackStrength / other.defenceStrength);
        float distance = GameUtils.Dist(actor.Position, other.Position);
        float ownSpeed = actor.ship.Speed() + 1;
        float nearness = distance < reach.Longest
            ? GameUtils.PortionInDiapason(distance, reach.Shortest, reach.Longest, 1.5f, 1)
            : distance / ownSpeed * GameUtils.PortionInDiapason(ownSpeed / (other.ship.Speed() + 1), 0.5f, 2, 0.25f, 1);
        return danger * nearness * other switch
        {
            Rurer { rurerType: TRurerType.K6 } => 5,
            Rurer { rurerType: TRurerType.K7 } => 0.25f,
            _ => 1,
        };
    }

    /// <summary>Klings come before all others, then the clan; of the rest, the one soonest beaten.</summary>
    private Character? FindEasyTarget()
    {
        bool klingsPresent = CurrentStar.RurerInSystem();
        Character? target = null;
        float best = -1;
        foreach (var other in CurrentStar.allActorsList)
        {
            if (other.noTarget || !other.inSpace || (klingsPresent && other.owner != OwnerType.Rurer)
                || !IsFairGame(other))
            {
                continue;
            }

            if (klingsPresent || (other.shipType == TShipType.Pirate && other.IsClanFighter))
            {
                target = other;
                if (actor.ChanceToWin(other) > 1)
                    break;
            }
            else if (actor.propGroup is null && ChancePerDay(other) is var ratio && ratio > best)
            {
                (target, best) = (other, ratio);
            }
        }

        return target;
    }

    private float ChancePerDay(Character other) =>
        actor.ChanceToWin(other) / (GameUtils.Dist(actor.Position, other.Position) / (actor.ship.Speed() + 1) + 0.1f);

    /// <summary>
    /// Spends the weapons of the list on the invaders in space, first come first served. Members of the clan with whom
    /// there is no quarrel are spared.
    /// </summary>
    private void MarkInvaders(List<Weapon> weapons, bool inRangeOnly)
    {
        List<Character> actors = CurrentStar.allActorsList;
        for (int i = 0; i < actors.Count && weapons.Count > 0; i++)
        {
            if (actors[i].IsInvader && !actors[i].IsLanded()
                && (actors[i].owner == OwnerType.Rurer || IsFairGame(actors[i])))
                SpendWeapons(weapons, actors[i], inRangeOnly);
        }
    }

    private void SpendWeapons(List<Weapon> weapons, Character target, bool inRangeOnly)
    {
        for (int i = 0; i < weapons.Count; i++)
        {
            if (!IsOutOfAmmunition(weapons[i]) && (!inRangeOnly || actor.MayReachToday(weapons[i], target)))
            {
                MarkForAttack(target, weapons[i]);
                weapons.RemoveAt(i--);
            }
        }
    }

    private void DestroyClosestLoot(List<Weapon> idle, List<AIAction> actions)
    {
        float reach = GameUtils.Sqr(2 * actor.maxWeaponRange);
        int spent = 0;
        foreach (var drop in CurrentStar.itemsDrop)
        {
            if (spent < idle.Count && GameUtils.Dist2(actor.Position, drop.Position) < reach && !drop.IsNoTarget()
                && !doNotDestroy.Contains(drop) && !IsLeftToPlayer(drop))
            {
                actions.Add(new AttackAction(drop, idle[spent++]));
            }
        }
    }

    /// <summary>
    /// Who has no quarrel with the player leaves them time to fetch what a fight has left.
    /// </summary>
    private bool IsLeftToPlayer(SpaceContainer drop) =>
        drop.IsFresh && GameController.Instance.player is { } player && player.CurrentStar == CurrentStar
        && actor.relations.ToActorType(player) >= RelationType.Normal;
}
