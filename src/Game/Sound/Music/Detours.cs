using static Vexils.Game.Sound.Music.Orchestra;

namespace Vexils.Game.Sound.Music;

/// <summary>
/// Three pieces of the flight that have nothing of what the others stand on, no pad and no wind, so that an hour among
/// the stars has more than one face.
/// </summary>
public static class Detours
{
    /// <summary>A slow waltz, all plucked and blown: somebody dances with the laundry in the cargo bay.</summary>
    public static readonly Style Waltz = new("Drifting flags", new Key(60, Key.Major), 84, 3, 2)
    {
        Form = "ABACA", TuneCentre = 72, Chord = (55, 74), RoomSeconds = 2.4, Human = 11, EchoSteps = 3,
        Chords = new()
        {
            ['A'] = "19 5/7 67 37 49 1/3 27 5s 19 5/7 67 37 49 57 19 19",
            ['B'] = "67 37 49 1/3 67 37 27 5s 49 4m6 1/5 67 27 5s 19 57",
            ['C'] = "49 49 1/3 1/3 27 27 67 67 49 5/4 37 67 27 57 19 5s",
        },
        Rhythms = ["x---x-", "x-x-x-", "x-----", "x--xx-"], Rests = ["x-----", "x---..", "x-...."],
        Lines =
        [
            new Low("one", Harp, 0, "57825", "1.....") { Floor = 36, Room = 0.15 },
            new Broken("two", Harp, -4, "35814", "..1.1.") { Pan = -0.5, Ring = 2 },
            new Broken("three", Harp, -4, "35814", "..2.2.") { Pan = 0.5, Ring = 2, Skips = 0 },
            new Broken("spark", Kalimba, -5, "04077", "....3. ..4...") { Pan = 0.6, Echo = 0.2 },
            new Tune("flute", Flute, -2, "70806") { Room = 0.4, Echo = 0.12, Pan = 0.1 },
            new Tune("reed", Reed, -6, "07740") { Shift = -12, Room = 0.35, Pan = 0.3 },
            new Held("strings", Violins, -15, "00805") { Room = 0.5 },
        ],
    };

    /// <summary>One piano, one pilot awake. The two strokes on top are the ship's bell.</summary>
    public static readonly Style Alone = new("Night watch", new Key(71, Key.Minor), 63, 4, 2)
    {
        Form = "ABACBA", TuneCentre = 71, Chord = (47, 66), RoomSeconds = 2.8, RoomBrightness = 3600, Human = 22,
        EchoSteps = 4,
        Chords = new()
        {
            ['A'] = "19 6 3 7 47 1/3 6 5s", ['B'] = "6 7 19 3 6 7 47 5s", ['C'] = "47 47 6 6 3 7/2 47 5s",
        },
        Rhythms = ["x-----x-", "x---x---", "..x-x-x-", "x-x-x---"], Rests = ["x---....", "x-------", "x-......"],
        Lines =
        [
            new Low("left hand", Felt, -5, "677576", "1...5...") { Floor = 35, Pan = -0.2, Room = 0.25 },
            new Broken("thumb", Felt, -7, "356475", "..1...2. ..2.3.2.") { Pan = -0.1, Room = 0.25, Ring = 5 },
            new Tune("right hand", Felt, 0, "787086") { Pan = 0.15, Room = 0.3, Legato = 1.5 },
            new Broken("bell", Felt, -10, "500705", "......55 ........ ........ ........")
                { Shift = 12, Pan = 0.35, Room = 0.5, Echo = 0.3, Skips = 0 },
        ],
    };

    /// <summary>A bass goes for a walk between pipes that tick as they cool. Swung, and in no hurry.</summary>
    public static readonly Style Stroll = new("Inside the hull", new Key(62, Key.Dorian), 88, 4, 2)
    {
        Form = "AABACABA", TuneCentre = 67, Chord = (53, 72), Swing = 0.3, RoomSeconds = 1.4, RoomBrightness = 3400,
        Human = 9, EchoSteps = 3,
        Chords = new()
        {
            ['A'] = "17 4 17 57 37 27 57 17", ['B'] = "37 7 4 17 37 7 27 57", ['C'] = "4 4 17 17 7 7 27 57",
        },
        Rhythms = ["x--x-x--", "..xx-x--", "x-x--x--", "...x-xx-"], Rests = ["x-......", "x--x....", "x---...."],
        Lines =
        [
            new Low("walk", Harp, -3, "67782785", "1.5.8.7. 1.8.5.7.") { Floor = 33, Room = 0.08 },
            new Broken("comping", Marimba, -4, "05650674", "...2.... ...3..2.") { Pan = -0.6, Ring = 2 },
            new Broken("comping too", Marimba, -5, "05650674", "...1.... ...1..1.") { Pan = 0.5, Ring = 2, Skips = 0 },
            new Tune("reed", Reed, -4, "07800080") { Room = 0.35, Echo = 0.1, Pan = 0.15 },
            new Tune("thumbs", Kalimba, -2, "00075706") { Shift = 12, Room = 0.3, Echo = 0.15, Pan = 0.35 },
            new Beat("brush", Shaker, -17, "24450563", 0, "..5..35.") { Pan = 0.25, Room = 0.1 },
            new Beat("pipe", Knock, -13, "50405045", 69, "......4. ........ ...3.... ........")
                { Pan = -0.6, Room = 0.5 },
        ],
    };
}
