/*
 * Sells a ruler's thanks for 300,000 in one talk: the constructor ties messages to answers, and
 * the paying answer runs Pay, which closes the errand at once.
 */
namespace Vexils.World.Stories;

/// <summary>The clan collects thanks. This ruler has no job for it, but sells some, read with feeling.</summary>
public sealed class PC_pla01 : Errand
{
    private const int RequiredMoney = 300_000;

    public PC_pla01()
        : base(nameof(PC_pla01))
    {
        State("StateNew");
        Talk("DialogPlanet", message: 0);

        // Answer 0 pays and is listed only when the money covers the price, exactly 300,000
        // included; Pay itself does not check again.
        Says(0, () => Say(Text(55, RequiredMoney), ShipMoney(Player) >= RequiredMoney ? [0, 1] : [1]));
        Says(1, text: 48, 2);
        Says(2, text: 49, 3);

        Reply(0, text: 51, Pay);
        Reply(1, text: 52, leadsTo: 2);
        TakeLeave(2, text: 53);
        TakeLeave(3, text: 54);
    }

    protected override IEnumerable<int> Numbers => NumbersOfPlanet;

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "EndState");
        // Fields go in by reference and without a name, so their place in this sequence matters.
        archive.Value(ref GroupNew);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Unused("required_money");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
    }

    private void Pay()
    {
        AddMoney(Player, -RequiredMoney);
        Succeed(Text(56, Name(PlanetNew)));
        DChange(1);
    }
}
