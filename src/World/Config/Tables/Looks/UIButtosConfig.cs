namespace Vexils.World.Config.Tables.Looks;

/// <summary>The ship colour that each race starts with, as an index into the player's ship colours.</summary>
public sealed class UIButtosConfig : Config<UIButtosConfig>
{
    public RaceToButton[] raceToButton = [];

    public int GetButtonNum(RaceType type) => Array.Find(raceToButton, row => row.race == type)?.buttonNum ?? 0;

    public sealed record RaceToButton(RaceType race, int buttonNum);
}
