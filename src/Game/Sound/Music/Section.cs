namespace Vexils.Game.Sound.Music;

/// <summary>Some chords with their notes in place, and the tune over them.</summary>
public sealed record Section(Chord[] Chords, int[][] Voicings, int StepsPerChord, int StepsPerBar, List<Tone> Tune)
{
    public int Steps => Chords.Length * StepsPerChord;

    public Chord ChordAt(int step) => Chords[step / StepsPerChord % Chords.Length];

    /// <summary>The notes of a chord as a ladder that goes on over the top, without steps that would rub.</summary>
    public int[] Ladder(int step)
    {
        var voicing = Voicings[step / StepsPerChord];
        var over = voicing.Select(pitch => pitch + 12)
            .Where(pitch => pitch > voicing[^1] && !voicing.Any(lower => (pitch - lower) % 12 is 1 or 11));
        return [.. voicing, .. over];
    }
}
