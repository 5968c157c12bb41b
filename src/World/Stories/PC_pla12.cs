/*
 * Runs an errand in which the player brings 1000 units each of food and technics to a planet
 * before a deadline. The constructor ties messages and answers to their code. Speak offers a
 * delivery for each good still short, and choosing one runs Deliver, which moves goods from the
 * hold into that good's counter and ends the errand once both are full. NextDay keeps the planet's
 * own stock at zero and fails the errand when it is late.
 */
namespace Vexils.World.Stories;

/// <summary>A planet has run out of food and electronics, and takes them in any number of deliveries.</summary>
public sealed class PC_pla12 : TimedErrand
{
    private const int Required = 1000;
    private const int MostDays = 120;

    /// <summary>
    /// Both counters stop at Required, because Deliver never takes more than is still missing.
    /// </summary>
    private int food_collected;
    private int tech_collected;

    public PC_pla12()
        : base(nameof(PC_pla12))
    {
        State("StateNew");
        TalkOfTask(MostDays);
        Talk("DialogPlanetFood", () => Deliver(ItemType.Food, ref food_collected, nothing: 2, some: 4, all: 5));
        Talk("DialogPlanetTech", () => Deliver(ItemType.Technics, ref tech_collected, nothing: 3, some: 6, all: 7));

        Says(0, () => Say(Text(104, Player.Name, Player.Name, Required, Deadline), 0, 2));
        Says(1, () => Say(Text(91, Player.Name), 1));
        Says(2, text: 92, 3);
        Says(3, text: 93, 3);
        Says(4, () => Say(Text(94, food_collected, Required - food_collected), 4));
        Says(5, () => Say(Text(95, food_collected), 4));
        Says(6, () => Say(Text(98, tech_collected, Required - tech_collected), 5));
        Says(7, () => Say(Text(99, tech_collected), 5));

        TakeLeave(0, text: 85, () =>
        {
            ClearShelves();
            DecayGoods(PlanetNew!, ItemType.Food);
            DecayGoods(PlanetNew!, ItemType.Technics);
            Accept(Text(105, Name(PlanetNew), Name(StarNew), Required, Deadline), PlanetNew);
        });
        TakeLeave(1, text: 86);
        TakeLeave(2, text: 87);
        TakeLeave(3, text: 96);
        TakeLeave(4, text: 97);
        TakeLeave(5, text: 97);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("cargo_food", "cargo_tech", "counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "DialogPlanetFood", "DialogPlanetTech", "EndState");
        archive.Value(ref food_collected);
        archive.Value(ref GroupNew);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Value(ref quest_started);
        archive.Unused("req_count");
        archive.Value(ref script_num);
        archive.Ref(ref StarNew);
        archive.Value(ref tech_collected);
        archive.Dropped<int>(lastVersion: 2);
    }

    protected override void Speak()
    {
        if (!IsAtRuler || quest_failed != 0)
            return;

        // A full counter withdraws its own offer while the other stays open, and after success
        // neither is made.
        if (food_collected < Required)
            Offer("DialogPlanetFood", text: 102);
        if (tech_collected < Required)
            Offer("DialogPlanetTech", text: 101);
    }

    protected override void NextDay()
    {
        ClearShelves();
        if (IsLate)
            Fail(Text(100, Name(PlanetNew)));
    }

    private void ClearShelves()
    {
        PlanetSetGoods(PlanetNew!, ItemType.Food, 0);
        PlanetSetGoods(PlanetNew!, ItemType.Technics, 0);
    }

    private void Deliver(ItemType goods, ref int collected, int nothing, int some, int all)
    {
        // With 300 collected and 900 aboard, min(900, 1000 - 300) takes 700 and leaves 200 in the
        // hold. With none aboard the delivery is 0 and the answer is the one for nothing.
        int delivery = Math.Min(GoodsCount(Player, goods), Required - collected);
        collected += delivery;
        ShipGoods(Player, goods, -delivery);
        // collected refers to one of these two fields, so the sum already holds this delivery.
        // Neither can pass Required, so 2000 means that both are full; one full and one short
        // gives the answer for all.
        if (food_collected + tech_collected < 2 * Required)
        {
            DChange(delivery == 0 ? nothing : collected < Required ? some : all);
            return;
        }

        Succeed(Text(103, Name(PlanetNew)));
        DChange(1);
    }
}
