namespace Vexils.World.Localization;

/// <summary>How many names each pool has, counted from the markers that stand beside them in the tables.</summary>
public sealed class NameCounts
{
    private static readonly string[] Races = ["TYPE_DIRUD", "TYPE_DUVIVU", "TYPE_PEOPLE", "TYPE_ZUR", "TYPE_VIZE"];
    private static readonly string[] Roles = ["TYPE_VEXIL", "TYPE_TRANSPORT", "TYPE_PIRATE", "TYPE_WARRIOR"];

    private static readonly string[] SpceBasesPrefix =
    [
        "TYPE_VEXILS_BASE", "TYPE_PIRATE_BASE", "TYPE_WAR_BASE", "TYPE_SIENCE_BASE", "TYPE_BUSINESS_BASE",
        "TYPE_MEDICAL_BASE", "TYPE_DOMINION_BASE",
    ];

    private readonly int[,] raceShipsCount = new int[Races.Length, Roles.Length];
    private readonly int[] spaceBaseNamesCount = new int[SpceBasesPrefix.Length];

    public int Klings { get; private set; }

    public int Stars { get; private set; }

    public int LiberationsFromKlings { get; private set; }

    public int LiberationsFromNormals { get; private set; }

    public int Of(OwnerType owner, TShipType kind)
    {
        if (owner == OwnerType.Rurer)
            return Klings;
        if (kind >= TShipType.VexilCenter)
            return spaceBaseNamesCount[kind - TShipType.VexilCenter];

        bool hasPool = (int)owner < Races.Length && kind is >= TShipType.Vexil and <= TShipType.Warrior;
        return hasPool ? raceShipsCount[(int)owner, kind - TShipType.Vexil] : 0;
    }

    public void CalculateCounts(string line)
    {
        if (!line.Contains("TYPE_"))
            return;

        for (int race = 0; race < Races.Length; race++)
        {
            for (int role = 0; role < Roles.Length; role++)
                raceShipsCount[race, role] += Marked(line, Races[race], Roles[role]);
        }

        for (int kind = 0; kind < SpceBasesPrefix.Length; kind++)
            spaceBaseNamesCount[kind] += Marked(line, "TYPE_SPACE_BASE", SpceBasesPrefix[kind]);

        Klings += Marked(line, "TYPE_SHIP", "TYPE_RURER");
        Stars += Marked(line, "TYPE_STAR");
        LiberationsFromKlings += Marked(line, "TYPE_STAR_LIBERATION_PIRAT_CLAN_FROM_RURER");
        LiberationsFromNormals += Marked(line, "TYPE_STAR_LIBERATION_PIRAT_CLAN_FROM_NORMALS");
    }

    private static int Marked(string line, string marker, string other = "") =>
        line.Contains(marker) && line.Contains(other) ? 1 : 0;
}
