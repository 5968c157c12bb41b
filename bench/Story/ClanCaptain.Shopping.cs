using Drive = Vexils.World.Items.Devices.Engine;

namespace Vexils.Bench.Story;

// How he comes to a better ship: piece by piece, off the shelves of the ports that he can reach.
internal sealed partial class ClanCaptain
{
    /// <summary>What he leaves free for loot.</summary>
    private const int Room = 40;

    /// <summary>With fewer stars to fly to he is shut in, and a drive that reaches more of them may be slower.</summary>
    private const int Choice = 3;

    /// <summary>What he keeps of all he has, for repairs.</summary>
    private static int Reserve => Player.capital / 15;

    private IEnumerable<IHasSpaceport> Shops => Player.CurrentStar.starDist.Select(near => near.star)
        .Where(star => IsInReach(star) && !IsWantedIn(star)).SelectMany(star => star.GetAllPorts());

    /// <summary>Whatever the port has that makes the ship much better.</summary>
    internal static void Shop()
    {
        while (Wish([Player.port!]) is var (_, ware) && Orders.Do(ware is Hull hull
            ? Orders.BuyingHull(hull) : Orders.BuyingAndFitting(ware, Replaced(ware), fate: OldItem.IsSold)))
        {
        }
    }

    /// <summary>The ware that would improve his ship most, of those that he can pay for.</summary>
    private static (IHasSpaceport Port, Equipment Ware)? Wish(IEnumerable<IHasSpaceport> shops)
    {
        const float WorthIt = 1.2f;
        var wish = shops.SelectMany(port => port.GetEquipmentList(), (port, ware) => (Port: port, Ware: ware))
            .Where(offer => Gain(offer.Ware) > WorthIt && CanPay(offer.Ware))
            .OrderByDescending(offer => Gain(offer.Ware)).ThenByDescending(offer => Use(offer.Ware)).FirstOrDefault();
        return wish.Ware is null ? null : wish;
    }

    private static bool CanPay(Equipment ware) => ware.PriceBuy() <= Share(ware) && ware.PriceBuy()
        <= Player.propMoney - Reserve + (Replaced(ware) is { } old ? Orders.SellCost(old) : 0);

    /// <summary>Who puts all he has into one piece can't mend it, and keeps his first guns for ever.</summary>
    private static int Share(Equipment ware) =>
        Player.capital / (ware is Hull or Weapon ? 2 : ware is Drive ? 3 : 6);

    private static Equipment? Replaced(Equipment ware) => ware switch
    {
        Hull => Player.ship.propHull,
        Weapon when Player.ship.GetEquipedWeapons().Count < Player.ship.SlotCount(SlotType.Weapon) => null,
        Weapon => Player.ship.GetEquipedWeapons().MinBy(Use),
        _ => Player.ship.GetEquiped(ware.type),
    };

    /// <summary>How many times better it is than what it replaces; 0 if there is no place for it.</summary>
    private static float Gain(Equipment ware)
    {
        const float OfSomethingNew = 2;
        if (Use(ware) == 0 || (ware is not Hull && Player.ship.SlotCount(ware.type) == 0))
            return 0;

        var old = Replaced(ware);
        int more = ware.size - (old?.size ?? 0);
        if (Player.ship.FreeSpace() < (ware is Hull ? -more : more + Room))
            return 0;

        float gain = old is null || old.Broken() ? OfSomethingNew : Use(ware) / Use(old);
        return ware is Hull ? gain : gain * Pace(more);
    }

    /// <summary>What so much more weight leaves of the speed, which counts twice. Without a drive there is none.</summary>
    private static float Pace(int weight) =>
        Player.ship.dSpeed() is var speed and > 0 ? MathF.Pow((float)Player.ship.SpeedWith(weight) / speed, 2) : 1;

    /// <summary>Speed counts twice, for most prey is lost by being late.</summary>
    private static float Use(Equipment ware) => ware switch
    {
        Hull hull => MathF.Pow(Player.ship.CalculateSpeed(hull), 2) * hull.size * (hull.hitProtect + 5)
            * (1 + Slots(hull, SlotType.Weapon) + 2 * Slots(hull, SlotType.Forsage)),
        Drive drive => drive.speed * drive.speed * (1 + StarsWithin(drive.parsec)),
        DefGenerator shield => 1 / shield.defFactor,
        FuelTank tank => tank.capacity,
        CargoHook hook => hook.pickUpSize,
        RepairRobot mender => mender.recoverHitPoints,
        Weapon { FiresMissiles: false } weapon => weapon.minDamage + weapon.maxDamage,
        _ => 0,
    };

    /// <summary>The stars with prey that he could get to, one jump after the other, up to <see cref="Choice"/>.</summary>
    private static int StarsWithin(int parsec)
    {
        int reach = Math.Min(parsec, Player.ship.FuelTankCapacity);
        List<Star> stars = [Player.CurrentStar];
        for (int i = 0; i < stars.Count && stars.Count <= Choice; i++)
        {
            stars = [.. stars.Union(stars[i].starDist.Where(near => near.dist <= reach).Select(near => near.star)
                .Where(star => IsQuiet(star, StarOwners.Normals)))];
        }

        return Math.Min(Choice, stars.Count - 1);
    }

    private static int Slots(Hull hull, SlotType slot) => hull.SlotCount(slot, default);
}
