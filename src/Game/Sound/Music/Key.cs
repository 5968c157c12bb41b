namespace Vexils.Game.Sound.Music;

/// <summary>Seven notes to a key. Every key of the game holds D, A and E, the notes of the interface.</summary>
public sealed record Key(int Root, int[] Steps)
{
    public static readonly int[]
        Major = [0, 2, 4, 5, 7, 9, 11],
        Lydian = [0, 2, 4, 6, 7, 9, 11],
        Mixolydian = [0, 2, 4, 5, 7, 9, 10],
        Dorian = [0, 2, 3, 5, 7, 9, 10],
        Minor = [0, 2, 3, 5, 7, 8, 10];

    /// <summary>The pitch of a scale step; 0 is the root, 7 the root an octave higher.</summary>
    public int Pitch(int step)
    {
        var octave = (int)Math.Floor(step / 7.0);
        return Root + 12 * octave + Steps[step - 7 * octave];
    }
}
