/*
 * Keeps three scores for how the player lives: attack, defence and movement. GiveMender hands over
 * the droid with equal scores. BalanceMender then lets WatchOwner add the day's deeds, compares
 * the shares of the scores with the table of characters and gives the droid the nearest one. Days
 * on which the droid is not in use do not count.
 */
namespace Vexils.World.Stories;

// The last gift: a repair droid that takes after its owner, and changes its character when the owner does.
public sealed partial class PC_fem_vexils
{
    private const int FirstScore = 300;

    /// <summary>
    /// The three numbers are percentages of the total score, and the last is the number of the text
    /// that names the character.
    /// </summary>
    private static readonly (string Mark, int Attack, int Defence, int Movement, int Name)[] Characters =
    [
        ("A3", 100, 0, 0, 332),
        ("D3", 0, 100, 0, 331),
        ("M3", 0, 0, 100, 330),
        ("A2D2", 45, 45, 10, 329),
        ("A2M2", 45, 10, 45, 328),
        ("D2M2", 10, 45, 45, 327),
        ("A1D1M1", 33, 33, 33, 326),
    ];

    private int att_bonus = FirstScore;
    private int def_bonus = FirstScore;
    private int mov_bonus = FirstScore;
    /// <summary>
    /// An index into Characters.
    /// </summary>
    private int last_bonus = 1;
    private int last_turn_adjust;

    private void GiveMender()
    {
        var droid = CreateEquipment(ItemType.RepairRobot, 20, 8, OwnerType.People)!;
        // A bonus that is not found gives a negative number and is passed over.
        if (FindBonusByCustomTag("A1D1M1") is >= 0 and var mark)
            SpecialToEquipment(mark, droid);
        if (FindBonusByName(Text(361)) is >= 0 and var module)
            ModuleToEquipment(module, droid);
        ItemImprovement(droid, ImproveLevel.Max);
        LinkItemToScript(droid, HybridDroid!);
        Give(droid);
        (gov_reward2, shu_state) = (1, 1);
        (att_bonus, def_bonus, mov_bonus) = (FirstScore, FirstScore, FirstScore);
        Achieve(AchievementType.GIRLSQUEST);
        DChange(120);
    }

    private void BalanceMender()
    {
        if (HybridDroid is null || CurTurn() <= last_turn_adjust || !ItemIn(HybridDroid, Player)
            || !ItemIsInUse(HybridDroid) || ItemIsBroken(HybridDroid))
        {
            return;
        }

        last_turn_adjust = CurTurn();
        WatchOwner();
        // At least 1, as it is a divisor below.
        int sum = Math.Max(1, att_bonus + def_bonus + mov_bonus);
        // Adds up the distances of the three shares, and the smallest sum wins. Scores of 500, 300
        // and 200 are 50, 30 and 20 percent: A2D2 is 5 + 15 + 10 = 30 away and A1D1M1 is 33, so
        // A2D2 is chosen.
        int nearest = Characters.Index().MinBy(each => Math.Abs(each.Item.Attack - att_bonus * 100 / sum)
            + Math.Abs(each.Item.Defence - def_bonus * 100 / sum)
            + Math.Abs(each.Item.Movement - mov_bonus * 100 / sum)).Index;
        var (character, droid) = (Characters[nearest], (Equipment)HybridDroid.item!);
        int mark = FindBonusByCustomTag(character.Mark);
        if (nearest == last_bonus && mark == droid.special)
            return;

        last_bonus = nearest;
        if (mark >= 0)
        {
            SpecialToEquipment(mark, droid);
            // Moves the scores halfway to the new character, so that a small change does not turn
            // it back at once. In the example above, attack becomes 225 + 250 = 475.
            att_bonus = sum * character.Attack / 200 + att_bonus / 2;
            def_bonus = sum * character.Defence / 200 + def_bonus / 2;
            mov_bonus = sum * character.Movement / 200 + mov_bonus / 2;
        }

        Ether(Text(325, Text(character.Name)), isAnew: true);
    }

    private void WatchOwner()
    {
        att_bonus += 100 * DeedsOfToday().Count(IsKill);
        def_bonus += HullDamage(Player);
        for (int goods = 0; goods < 8; goods++)
            mov_bonus += GoodsCount(Player, (ItemType)goods) / 20;
        int speed = ShipSpeed(Player);
        // Being slower than the opponent counts as movement: 400 against 600 adds 150.
        if (speed > 0 && ShipSpeed(ShipGetBad(Player)) is var other && other > speed)
            mov_bonus += other * 100 / speed;
        // Above 1000 in all, each score loses a hundredth a day, so old deeds fade.
        if (att_bonus + def_bonus + mov_bonus > 1000)
            (att_bonus, def_bonus, mov_bonus) = (att_bonus * 99 / 100, def_bonus * 99 / 100, mov_bonus * 99 / 100);
    }
}
