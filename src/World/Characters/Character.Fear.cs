using System.Diagnostics.CodeAnalysis;

namespace Vexils.World.Characters;

public partial class Character
{
    private float Fearfulness => OwnerConfig.Instance.GetOwnerInfo(owner).kFear;

    /// <summary>
    /// Whether this actor yields to a threat from the other. A pirate that yields to its enemy wants no fight any more.
    /// </summary>
    public virtual bool Fear(Character? another)
    {
        bool isAfraid = IsAfraidOf(another);
        if (isAfraid && shipType == TShipType.Pirate && another == GetEnemy())
            FDesireConflict = 0;

        return isAfraid;
    }

    /// <summary>Whether it would yield. Asking changes nothing.</summary>
    public bool IsAfraidOf(Character? another)
    {
        if (another is null)
            return false;

        var isLicensed = another is Player { PirateLicense: > 0 };
        return shipType switch
        {
            TShipType.Vexil => VexilFears(another, isLicensed ? 1.15f : 1),
            TShipType.Transport => TransportFears(another, isLicensed ? 1.2f : 1),
            TShipType.Pirate => IsHullBelow(0.6f * Fearfulness)
                && ChanceToWin(another) * (FDesireConflict + 1) < 0.5f * Fearfulness,
            TShipType.Warrior => IsHullBelow(0.5f * Fearfulness) && IsOutgunnedBy(another),
            _ => false,
        };
    }

    public bool InFear() => ship.curStar is not null && shipType switch
    {
        TShipType.Vexil => VexilInFear(),
        TShipType.Transport => TransportInFear(),
        TShipType.Pirate => PirateInFear(),
        TShipType.Warrior => WarriorInFear(),
        _ => false,
    };

    public bool WarriorInFear()
    {
        var enemy = GetEnemy();
        var hitPoints = FittedHull.hitPoints;
        return IsDefencelessAgainst(enemy)
            || (IsHullBelow(0.3f) && hitPoints < 200)
            || hitPoints < 130
            || IsLosingTo(enemy, 0.5f);
    }

    public bool VexilInFear()
    {
        var enemy = GetEnemy();
        if ((IsLanded() && SharesStarWith(enemy) && enemy.strength > strength) || IsDefencelessAgainst(enemy))
            return true;

        var courage = GameUtils.PortionInDiapason(courageous, 0, 100, 0, 1);
        var isAfraid = IsHullBelow(1 - GameUtils.PortionInDiapason(courageous, 0, 100, 0.7f, 0.9f))
            || enemy?.GetOrderObject() == this
            || (enemy is { isPlayer: true } && Fear(enemy))
            || IsOutnumbered(enemy, 0.3f, courage);
        var isReassured = masterPartner is { isPlayer: true } && HPPercent > 35 && SharesStarWith(masterPartner);
        return isAfraid && !isReassured;
    }

    public bool TransportInFear()
    {
        var enemy = GetEnemy();
        return IsDefencelessAgainst(enemy) || IsHullBelow(0.2f) || FearsPursuer(enemy) || IsOutnumbered(enemy, 0.5f, 0);
    }

    public bool PirateInFear()
    {
        var enemy = GetEnemy();
        if (IsDefencelessAgainst(enemy))
            return true;

        var hitPoints = FittedHull.hitPoints;
        var isAfraid = IsInClan && pirateType != PirateType.Scavenger
            ? (IsHullBelow(0.15f) && hitPoints < 100) || hitPoints < 65 || IsLosingTo(enemy, 0.25f)
            : IsHullBelow(0.2f) || FearsPursuer(enemy) || IsOutnumbered(enemy, 0.33f, 0);
        if (isAfraid)
            FDesireConflict *= 0.5f;

        return isAfraid;
    }

    public bool MayRunAway(Character from)
    {
        var daysLeft = TurnBeforeEndOrder();
        if ((daysLeft == 2 && HitPoints() > 0.9f) || (daysLeft == 1 && HitPoints() > 0.5f))
            return true;

        var distance = Vector2.Distance(Position, from.Position);
        foreach (var weapon in from.ship.GetEquipedWeapons())
        {
            if (!weapon.broken && distance < from.ship.WeaponRangeScene(weapon))
                return false;
        }

        var chaserSpeed = from.ship.Speed();
        if (distance < 2 * chaserSpeed)
            return false;

        if ((ship.Speed() > chaserSpeed && distance > 2 * chaserSpeed) || distance > 6 * chaserSpeed)
            return true;

        return OrderType != GlobalTaskType.Land
            || GetOrderObject() is not IHasSpaceport refuge
            || Vector2.Distance(Position, refuge.Position) / (ship.Speed() + 1) <= 3;
    }

    private bool VexilFears(Character another, float awe)
    {
        var chance = ChanceToWin(another);
        return ((int)HPPercent < 80 * awe && chance + 0.005f * courageous < awe) || chance < 0.2f * awe;
    }

    private bool TransportFears(Character another, float awe) =>
        hullHp < (0.5f * awe * Fearfulness + 0.2f) * hullSize && ChanceToWin(another) < awe * Fearfulness;

    private bool IsHullBelow(float share) => FittedHull.hitPoints < share * FittedHull.GetSize();

    private bool IsOutgunnedBy(Character another) => ChanceToWin(another) < 0.5f * Fearfulness;

    private bool SharesStarWith([NotNullWhen(true)] Character? other) => other?.CurrentStar == CurrentStar;

    private bool IsDefencelessAgainst(Character? enemy) => SharesStarWith(enemy) && HaveNoUsableWeapons();

    private bool IsLosingTo(Character? enemy, float hullShare) =>
        enemy?.GetOrderObject() == this && IsHullBelow(hullShare * Fearfulness) && IsOutgunnedBy(enemy);

    private bool FearsPursuer(Character? enemy) =>
        enemy is not null && (enemy.isPlayer || enemy.GetOrderObject() == this) && Fear(enemy);

    /// <summary>Weighs everybody in the star who is after this actor against what its hull can bear.</summary>
    private bool IsOutnumbered(Character? enemy, float weightOfNumbers, float courage)
    {
        var isVexil = shipType == TShipType.Vexil;
        var danger = 0f;
        var foes = 0;
        var actors = CurrentStar.allActorsReadOnly;
        for (var i = 0; i < actors.Count; i++)
        {
            var other = actors[i];
            if (other == this || (other != enemy && !IsThreatenedBy(other)))
                continue;

            danger += other.ChanceToWin(this);
            foes += isVexil || other == enemy ? 1 : 0;
            if (IsMorePressing(other, enemy))
                enemy = other;
        }

        var bearable = GameUtils.PortionInDiapason(FittedHull.hitPoints, 50, FittedHull.GetSize(), 0, 3);
        return danger + danger * (foes - 1) * weightOfNumbers > bearable + courage;
    }

    private bool IsThreatenedBy(Character other)
    {
        const float SquaredWatchRange = 92.5f;
        const float SquaredAlarmRange = 23.5f;
        const float SquaredSystemRange = 250000f;
        var isHunter = other.GetEnemy() == this && other.GetOrderObject() == this;
        var distance = SquaredDistanceTo(other);
        if (shipType != TShipType.Vexil)
            return isHunter || (distance < SquaredSystemRange && IsHatedBy(other));

        return isHunter || other.owner == OwnerType.Rurer
            ? distance < SquaredWatchRange
            : distance < SquaredAlarmRange && IsHatedBy(other);
    }

    private bool IsHatedBy(Character other) => other.relations.ToActorType(this) == RelationType.War;

    private bool IsMorePressing(Character threat, Character? current) =>
        !SharesStarWith(current)
            || (current != GetOrderObject() && SquaredDistanceTo(threat) < SquaredDistanceTo(current));
}
