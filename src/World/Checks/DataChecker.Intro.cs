using Vexils.World.Intro.Cast;
using Vexils.World.Intro.Clips;

namespace Vexils.World.Checks;

public sealed partial class DataChecker
{
    private void CheckIntro() => Check<IntroConfig>(intro =>
    {
        Positive(intro.StarRadius);
        Positive(intro.Length);
        CheckCast(intro);
        CheckFilm(intro);
    });

    private void CheckCast(IntroConfig intro)
    {
        var ships = intro.Ships.Select(part => (part.Key, Actor: (ActorSpawn)part.Value))
            .Concat(intro.Klings.Select(part => (part.Key, (ActorSpawn)part.Value)))
            .Append((IntroConfig.Captain, intro.You));
        foreach (var (who, actor) in ships)
        {
            Positive(actor.HullSize, who);
            Within(actor.HpPercents, 1, 100, who);
            Need(actor.Weapons.All(weapon => ItemKinds.IsWeaponType(weapon.Type)), who, "carries what is no weapon");
        }

        string[] names = [IntroConfig.Captain, .. intro.Ships.Keys, .. intro.Klings.Keys, .. intro.Loot.Keys];
        OneRowEach(names.Distinct(), names, "cast");
    }

    /// <summary>Goes through the film without playing it: who is there, whose turn it is, and when days run.</summary>
    private void CheckFilm(IntroConfig intro)
    {
        HashSet<string> present = [];
        bool mayAct = false;
        foreach (var (place, row) in intro.Film.Index().OrderBy(entry => entry.Item.At))
        {
            string name = $"Film[{place}]";
            if (!Need(row.Clips.Length == 1, name, $"{row.Clips.Length} clips instead of one"))
                continue;

            var clip = row.Clips[0];
            Within(row.At, 0, intro.Length, name);
            Need(row.Until == 0 || (row.Until > row.At && row.Until <= intro.Length), name,
                "ends before it begins, or after the film");
            foreach (string who in clip.Names.Where(who => !present.Contains(who)))
                Need(false, name, $"nobody has spawned \"{who}\"");
            switch (clip)
            {
                case ActorSpawnClip spawn when Need(intro.Part(spawn.Who) is not null, name, NotInCast(spawn.Who)):
                    present.Add(spawn.Who);
                    break;
                case ActorDestroyClip destroy:
                    present.Remove(destroy.Who);
                    break;
                case SubtitlesClip line:
                    Need(intro.Part(line.Who) is ActorSpawn, name, NotInCast(line.Who));
                    Need(row.Until > 0, name, "is never taken away");
                    break;
                case ShowBottomPanelClip panel:
                    mayAct = !panel.Hide;
                    break;
                case HighlightClip:
                    Need(mayAct, name, "waits for ever: the player can't act");
                    break;
                case WaitActorDieClip or WaitTaskClip:
                    Need(intro.Film.Any(day => day.ExecuteScene is not null && day.At <= row.At && day.Until > row.At),
                        name, "waits for ever: no day runs");
                    break;
                case ExecuteSceneClip:
                    Need(row.Until > 0, name, "has no end");
                    break;
            }
        }
    }

    private static string NotInCast(string who) => $"the cast has no \"{who}\"";
}
