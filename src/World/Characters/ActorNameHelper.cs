namespace Vexils.World.Characters;

/// <summary>
/// Names new actors so that two living ones rarely share a name. Pilots are told apart like kings, warriors and klings
/// by a number. It asks the galaxy who is alive and keeps no list of its own, so a loaded game names its ships as the
/// unsaved one would.
/// </summary>
public static class ActorNameHelper
{
    private static readonly string[] numerals = ["", " II", " III", " IV", " V", " VI", " VII", " VIII", " IX", " X"];

    public static string GetName(Character actor)
    {
        int count = Math.Max(1, LocalizationManager.GetNamesCount(actor.owner, actor.shipType));
        if (actor.shipType == TShipType.Warrior)
            return NameAt(MyRnd.RndOut(1, count, ref actor.rndOut), actor.idCounter);

        var taken = NamesInUse(actor);
        int rounds = actor.shipType == TShipType.Rurer ? 1 : numerals.Length;

        // Half of the names have to be free. With few, one would soon be that of whoever has just been shot.
        List<string> free = [];
        for (int round = 0; round < rounds && free.Count <= count / 2; round++)
        {
            for (int i = 1; i <= count; i++)
            {
                string name = NameAt(i, -1) + numerals[round];
                if (!taken.Contains(name))
                    free.Add(name);
            }
        }

        return free.Count > 0
            ? free[MyRnd.Rnd(0, free.Count - 1, actor.rndOut)]
            : NameAt(MyRnd.Rnd(1, count, actor.rndOut), actor.idCounter);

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

        // Whoever the player was sent after would seem to have come back to life.
        if (GameController.Instance.player is { } player)
        {
            names.UnionWith(
                ServiceLocator.Get<IQuestService>().GetActorQuests(player).Select(static quest => quest.shipName));
        }

        return names;
    }
}
