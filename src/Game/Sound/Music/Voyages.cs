using static Vexils.Game.Sound.Music.Orchestra;

namespace Vexils.Game.Sound.Music;

/// <summary>
/// One recipe for all music between the stars and in ports that belong to nobody: a floor, something that moves,
/// something that sings.
/// A scale, a pair of instruments, a road of chords and an arc make it a piece of its own.
/// </summary>
public static class Voyages
{
    /// <summary>Chords that suit a scale: home, then the view out of the window. Two roads each.</summary>
    private static readonly Dictionary<int[], (string Home, string Away)[]> Roads = new()
    {
        [Key.Major] = [("19 37 49 1/3 27 49 67 5s", "67 49 1/3 5 67 37 49 5s"),
            ("19 1/3 49 49 67 5/7 49 5s", "49 1/3 27 67 49 1/3 27 5s")],
        [Key.Lydian] = [("19 2/1 19 67 2/1 57 37 19", "67 2 37 19 67 2 57 2/1"),
            ("17 2/1 37 67 17 2/1 57 67", "37 67 2 19 37 67 57 2")],
        [Key.Mixolydian] =
            [("19 7/1 4/1 19 7 4 19 5t", "4 7 19 57 4 7 27 19"), ("19 19 7 4/1 19 57 7 4", "67 4 19 7 67 4 57 7")],
        [Key.Dorian] = [("19 4/1 19 7 3 4 19 57", "3 7 4 19 3 7 27 4"), ("17 27 17 4 17 3 4 7", "4 17 4 17 3 7 57 27")],
        [Key.Minor] = [("19 6 3 7 19 6 47 5s", "6 7 19 3 6 7 47 57"), ("19 47 6 7 19 3 6 5s", "6 3 7 19 6 3 47 7")],
    };

    /// <summary>Who plays when. Every arc has a place where almost nothing happens.</summary>
    private sealed record Arc(
        string Form, string Floor, string Strings, string Voices, string Bass, string Moves, string Sings,
        string Bells);

    private static readonly Arc
        Bloom = new("AABAB", "67786", "00480", "40063", "05780", "56785", "08096", "00705"),
        Tide = new("ABABA", "57685", "05070", "50603", "06080", "47586", "07090", "60706"),
        Walk = new("AABCBA", "667585", "004063", "000505", "067086", "670476", "078098", "000850");

    /// <param name="root">Pitch of the key, 60 to 71.</param>
    /// <param name="moves">Instrument of the accompaniment.</param>
    /// <param name="pattern">Its way through the chord, one sign a step.</param>
    /// <param name="sings">Instrument of the tune.</param>
    private static Style Voyage(
        string title, int root, int[] scale, int road, double bpm, int beats, int steps, Arc arc,
        Instrument moves, string pattern, Instrument sings, bool pulse = false)
    {
        var bar = beats * steps;
        var (home, away) = Roads[scale][road];
        return new Style(title, new Key(root, scale), bpm, beats, steps)
        {
            Form = arc.Form, TuneCentre = sings == Cellos || sings == Horn ? 62
                : 72, Chord = (50, 71), RoomSeconds = 4.6, EchoSteps = steps * 1.5, Human = 10,
            Hold = beats == 2 ? 2 : 1,
            Chords = new() { ['A'] = home, ['B'] = away, ['C'] = home },
            Rhythms = bar == 8 ? ["x--xx---", "x---x-x-", "x-----xx", "..x-x---", "x-x-x---"]
                : ["x--x--", "x---x-", "x-xx--", "x----x"],
            Rests = bar == 8 ? ["x-------", "x---....", "x-x-----"] : ["x-----", "x--..."],
            Lines =
            [
                new Held("pad", Pad, -11, arc.Floor) { Room = 0.5 },
                new Held("strings", Violins, -15, arc.Strings) { Room = 0.5 },
                new Held("voices", Voices, -15, arc.Voices) { Room = 0.7 },
                new Held("shimmer", Violins, -20, arc.Bells) { Shift = 12, Room = 0.8 },
                new Low("bass", Bass, -5, arc.Bass, "1".PadRight(bar, '.')) { Floor = 33, Room = 0.05 },
                new Broken("moves", moves, -7, arc.Moves, pattern) { Pan = -0.3, Room = 0.4, Echo = 0.2,
                    Ring = steps * 3 },
                new Tune("sings", sings, sings is Struck ? 0
                    : -5, arc.Sings) { Room = 0.45, Echo = 0.2, Pan = 0.1, Legato = sings is Struck ? 1.4 : 1 },
                new Tune("far bell", Glass, -13, arc.Bells) { Shift = 12, Room = 0.7, Echo = 0.4, Pan = 0.5,
                    Follow = steps },
                new Gust("cloth", Cloth, -14, "888888", 60, beats == 2 ? 4 : 2) { Room = 0.4 },
                new Beat("heart", Heart, -10, pulse ? arc.Bass : "000000", 0, "7".PadRight(bar, '.')) { Room = 0.1 },
            ],
        };
    }

    public static readonly Style[] Space =
    [
        Voyage("First light", 62, Key.Lydian, 0, 54, 4, 2, Bloom, Harp, "0.2.3.1.", Felt),
        Voyage("Out of reach", 67, Key.Major, 0, 50, 4, 2, Tide, Felt, "0.213.2.", Violins),
        Voyage("Small engine", 69, Key.Dorian, 0, 66, 4, 2, Walk, Marimba, "02130213", Felt, pulse: true),
        Voyage("Seventy-three", 64, Key.Dorian, 1, 62, 3, 2, Walk, Harp, "023142", Glass),
        Voyage("Sleep between stars", 65, Key.Lydian, 1, 44, 4, 2, Tide, Glass, "0...3...", Voices),
        Voyage("The long way", 62, Key.Mixolydian, 0, 56, 2, 3, Bloom, Felt, "023432", Horn, pulse: true),
        Detours.Waltz,
        Detours.Alone,
        Detours.Stroll,
        Voyage("Scrap and gold", 67, Key.Mixolydian, 1, 70, 4, 2, Walk, Kalimba, "02.3.12.", Harp, pulse: true),
    ];

    public static readonly Style[] Ports =
    [
        Voyage("Shelter", 69, Key.Minor, 1, 50, 4, 2, Tide, Felt, "0...2.1.", Cellos),
        Voyage("Open port", 60, Key.Major, 1, 64, 4, 2, Bloom, Kalimba, "0.2.3.2.", Felt, pulse: true),
        Voyage("Customs hall", 62, Key.Mixolydian, 1, 60, 3, 2, Walk, Marimba, "0.2131", Reed, pulse: true),
        Voyage("Machines at rest", 62, Key.Dorian, 1, 72, 4, 2, Walk, Marimba, "00200030", Glass, pulse: true),
    ];
}
