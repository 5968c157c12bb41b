using Vexils.World.Talks.Ports;

namespace Vexils.Bench.Story;

// What he does in port, all from his own purse.
internal sealed partial class ClanCaptain
{
    private int visited;

    private static List<Item> Hold =>
        [.. Player.ship.storage.HoldContents(), .. Player.ship.storage.HoldContents(ToggleEquipGroups.Hull)];

    private void VisitPort()
    {
        visited = Galaxy.turn;
        if (Player.port is { } port && Player.IsWantedAt(port))
            FaceTheLaw(Receive());

        foreach (var find in Hold.OfType<Equipment>().Where(find => Gain(find) > 1))
            Orders.Do(Orders.Fitting(find, Replaced(find)));
        foreach (var thing in Hold)
            Orders.Do(thing is Goods goods ? Orders.SellingGoods(goods.type, goods.count) : Orders.Selling(thing));
        Mend();
        Shop();
        while (Player.FirstIncreasableSkill() is { } skill)
            Orders.Do(Orders.RaisingSkill(skill));
    }

    /// <summary>Who can't easily pay bail serves the sentence: nobody trades with him for that time.</summary>
    private static void FaceTheLaw(DialogContext talk)
    {
        const int PartForBail = 2;
        const string Bail = "FormGov_Prison_PlayerPayDeposit", Agreement = "UI_PlanetDialog_PlayerAgreeConviction";
        if (Array.Find(talk.GetAnswers(), answer => answer.key == Bail) is { } bail)
            talk.Choose(bail.Deed!.Price.Credits < Player.propMoney / PartForBail ? bail : talk.GetAnswers()[0]);

        // He is reminded of the sentence whenever he lands there.
        if (Array.Find(talk.GetAnswers(), answer => answer.key == Agreement) is { } agreement)
            talk.Choose(agreement);
    }

    /// <summary>
    /// What he can fly without and can't afford to mend is sold while it is worth something. Then the cheapest first,
    /// as long as the money lasts.
    /// </summary>
    private static void Mend()
    {
        foreach (var luxury in Orders.WornPartsToRepair().Where(part => part is RepairRobot or DefGenerator))
        {
            if (luxury.PriceRepair() > Player.propMoney)
                Orders.Do(Orders.Selling(luxury));
        }

        foreach (var part in Orders.WornPartsToRepair().OrderBy(part => part.PriceRepair()))
            Orders.Do(Orders.Repairing(part));
    }
}
