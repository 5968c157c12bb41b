namespace Vexils.World.Tutorial.Tasks;

internal sealed class TradeTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("BuyWeapon")
        {
            Event = "ContextTask1100_WeaponBuying",
            Fits = () => Port?.GetEquipmentList().Any(ware => ware is Weapon) == true,
            Done = On<PlayerBoughtItemEvent>(bought => bought.Item is Weapon),
            Next = () => new(SpotName.Buy, BestWeapon()),
        },
    ];

    /// <summary>
    /// The hardest hitting one that the player can pay, and that has room. The shop itself finds it the empty mount, or
    /// else that of the weakest.
    /// </summary>
    private static Weapon? BestWeapon()
    {
        var wares = Port?.GetEquipmentList().OfType<Weapon>().ToList() ?? [];
        Narrow(ware => Orders.BuyCost(ware) <= Player.propMoney);
        Narrow(ware => ware.GetSize() < Ship.FreeSpace());
        return wares.MaxBy(ware => ware.maxDamage);

        void Narrow(Predicate<Weapon> isBetter) => wares = wares.Exists(isBetter) ? wares.FindAll(isBetter) : wares;
    }
}
