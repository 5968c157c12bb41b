namespace Vexils.Game.Sound.Music;

/// <summary>A chord as the notes it consists of (0 to 11, the root first) and the note in the bass.</summary>
public sealed record Chord(int Bass, int[] Notes)
{
    /// <summary>
    /// Reads a short name: the scale step the chord stands on, then what is special about it
    /// (7, 9, 6 added; s and t: fourth or second instead of the third; m: third lowered; 5: no third), then "/" and the
    /// step in the bass.
    /// </summary>
    public static Chord Read(string name, Key key)
    {
        var parts = name.Split('/');
        var step = parts[0][0] - '1';
        int Note(int above) => key.Pitch(step + above) % 12;
        var extra = parts[0][1..];
        List<int> notes = [Note(0)];
        if (extra.Contains('s'))
            notes.Add(Note(3));
        else if (extra.Contains('t'))
            notes.Add(Note(1));
        else if (!extra.Contains('5'))
            notes.Add(extra.Contains('m') ? (Note(0) + 3) % 12 : Note(2));
        notes.Add(Note(4));
        if (extra.Contains('6'))
            notes.Add(Note(5));
        if (extra.Contains('7'))
            notes.Add(Note(6));
        if (extra.Contains('9'))
            notes.Add(Note(8));
        return new Chord(parts.Length > 1 ? key.Pitch(parts[1][0] - '1') % 12 : notes[0], [.. notes]);
    }

    public bool Has(int pitch) => Notes.Contains(pitch % 12);

    /// <summary>
    /// Places the chord in a register so that every voice moves as little as possible from the chord before,
    /// low voices stay apart, and no two neighbours rub.
    /// </summary>
    public int[] Voice(int[]? before, int low, int high, int voices)
    {
        var choices = Enumerable.Range(low, high - low + 1).Where(Has).ToArray();
        voices = Math.Min(voices, choices.Length);
        int[] best = [], trial = new int[voices];
        var lowest = double.MaxValue;
        void Try(int voice, int from)
        {
            if (voice == voices)
            {
                var cost = Cost(trial, before, (low + high) / 2.0);
                if (cost < lowest)
                    (lowest, best) = (cost, (int[])trial.Clone());
                return;
            }
            for (var i = from; i < choices.Length; i++)
            {
                trial[voice] = choices[i];
                Try(voice + 1, i + 1);
            }
        }
        Try(0, 0);
        return best;
    }

    private double Cost(int[] voices, int[]? before, double middle)
    {
        double cost = Math.Abs(voices.Average() - middle) * 0.5;
        for (var i = 0; i < voices.Length; i++)
        {
            if (before is not null && i < before.Length)
                cost += Math.Abs(voices[i] - before[i]) * (i == voices.Length - 1 ? 1.3 : 1);
            if (i == 0)
                continue;
            var gap = voices[i] - voices[i - 1];
            cost += gap == 1 ? 6 : gap == 2 && voices[i] < 62 ? 3 : gap < 3 && voices[i] < 55 ? 5 : gap > 9 ? 2 : 0;
            // A half step an octave apart is sourer than the half step itself.
            cost += voices[..i].Count(lower => (voices[i] - lower) % 12 == 1) * 5;
        }
        // The root may be left to the bass; everything that gives the chord its colour must be there.
        return cost + Notes.Skip(1).Count(note => !voices.Any(voice => voice % 12 == note)) * 7;
    }
}
