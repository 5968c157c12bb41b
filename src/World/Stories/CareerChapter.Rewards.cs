namespace Vexils.World.Stories;

// The clan pays in things. What it has given once it doesn't give again.
public abstract partial class CareerChapter
{
    private const int Marks = 7;

    /// <summary>A part with a mark of the clan, or of the Five Flags, as good as the times allow.</summary>
    /// <returns>Its name.</returns>
    /// <param name="isBest">Whatever the times allow, the mark is the best of its kind.</param>
    protected static string GiveEquipment(bool byGovernment, bool isBest = false)
    {
        var (sizes, clan, flags) = RewardsLeft();
        int kind = Rnd(0, 1000) % sizes.Length;
        int level = GalaxyTechLevel();
        string grade = isBest || level > 4 ? "III" : level > 2 ? "II" : "I";
        int mark = FindBonusByName($"{(string?)(byGovernment ? flags : clan)[kind]} {grade}");
        var maker = (byGovernment ? GetShipPlanet(Player)?.owner : GetShipRuins(Player)?.owner) ?? Player.owner;
        var gift = mark < 0
            ? CreateEquipment(Rnd(ItemType.FuelTank, ItemType.DefGenerator), size: 20, level, Player.owner)!
            : CreateEquipmentWithSpecial(mark, sizes[kind], level, maker)!;
        AddItemToShip(Player, gift);
        if (sizes.Length > 1)
            Array.ForEach([sizes, clan, flags], list => list.Remove(kind));
        return DeleteTags(Name(gift));
    }

    /// <summary>
    /// The ordinary modules of those priorities, in an order of their own. Grades of the same module would look alike
    /// in an answer, so only one of them is there.
    /// </summary>
    protected static ScriptArray Modules(int from, int to)
    {
        var (all, modules) = (newarray(0), newarray(0));
        BuildListOfMMByPriority(all, from, to);
        ArrayRandomize(50, all);
        foreach (var module in all.DistinctBy(static module => BonusName(module)))
            modules.Add(module);
        return modules;
    }

    /// <summary>Name and text of the first modules of a list, for a page on which the player chooses.</summary>
    protected static object[] Described(ScriptArray modules, int count) =>
        [.. modules.Take(count).SelectMany(module => new object[] { BonusName(module), new Plain(BonusText(module)) })];

    /// <summary>The share itself, and what the player has chosen with it.</summary>
    protected void GiveShare(int leadsTo, params IEnumerable<ScriptVar?> modules)
    {
        foreach (int module in modules)
            AddItemToShip(Player, CreateMM(module));
        RaiseRank();
        reward_received = 1;
        GotoGov(0);
        DChange(leadsTo);
    }

    private static (ScriptArray Sizes, ScriptArray Clan, ScriptArray Flags) RewardsLeft()
    {
        var memory = Globals;
        return (
            memory.reward_eq_size ??= new ScriptArray(0) { 30, 20, 15, 15, 20, 20, 20 },
            memory.pirate_mod ??= Stems(103), memory.gov_mod ??= Stems(96));

        static ScriptArray Stems(int firstText)
        {
            var stems = newarray(0);
            for (int mark = 0; mark < Marks; mark++)
                stems.Add(CT($"Script.PC_part0.{firstText - mark}"));
            return stems;
        }
    }
}
