namespace Vexils.Game.Ui.Items;

/// <summary>How the figures of an item are written.</summary>
public static class FactTexts
{
    /// <summary>The value, and behind it in green or red what a micro-module adds. What is broken is red too.</summary>
    public static string ValueText(this ItemFact fact) => fact is { Key: ItemFacts.Condition, Worth: 0 }
        ? fact.Value.Coloured(Palette.Hostile)
        : WithBonus(fact.Value, fact.Bonus);

    public static string WithBonus(string value, int bonus) => bonus == 0 ? value
        : $"{value} {bonus.ToString("+0;−0").Coloured(bonus > 0 ? Palette.Friendly : Palette.Hostile)}";
}
