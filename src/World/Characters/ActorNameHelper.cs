namespace Vexils.World.Characters;

/// <summary>
/// Names new actors so that two living ones rarely share a name. Pilots are told apart like kings, warriors and klings by
/// a number. It asks the galaxy who is alive and keeps no list of its own, so a loaded game names its ships as the unsaved
/// one would.
/// </summary>
public static class ActorNameHelper
{
    private static readonly string[] numerals = ["", " II", " III", " IV", " V", " VI", " VII", " VIII", " IX", " X"];

    public static string GetName(Character actor)
    {
        int count = Math.Max(1, LocalizationManager.GetNamesCount(actor.owner, actor.shipType));
        if (actor.shipType == TShipType.Warrior)
            return NameAt(MyRnd.RndOut(1, count, ref actor.rndOut), actor.idCounter);

        int start = MyRnd.Rnd(0, count - 1, actor.rndOut);
        var taken = NamesInUse(actor);
        int rounds = actor.shipType == TShipType.Rurer ? 1 : numerals.Length;
        for (int i = 0; i < rounds * count; i++)
        {
            string name = NameAt((start + i) % count + 1, -1) + numerals[i / count];
            if (!taken.Contains(name))
                return name;
        }

        return NameAt(start + 1, actor.idCounter);

        string NameAt(int index, int id) =>
            LocalizationManager.GetCharacterName(actor.owner, actor.shipType, index, id);
    }

    private static HashSet<string> NamesInUse(Character newcomer)
    {
        HashSet<string> names = [];
        foreach (var other in Galaxy.Instance.allActors)
        {
            if (other.shipType == newcomer.shipType && other != newcomer)
                names.Add(other.name);
        }

        return names;
    }
}
