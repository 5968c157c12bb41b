namespace Vexils.Game.Sound.Music;

/// <summary>
/// The bass. 1 is the root, 5 the fifth over it, 8 the octave, 7 a half step under the next root;
/// a note lasts until the next mark, - ends it.
/// </summary>
public sealed record Low(string Name, Instrument Instrument, double Gain, string When, string Pattern)
    : Figure(Name, Instrument, Gain, When)
{
    /// <summary>Lowest note it may play.</summary>
    public int Floor { get; init; } = 28;

    public override IEnumerable<Played> Write(Section section)
    {
        var pattern = Pattern.Replace(" ", "");
        for (var step = 0; step < section.Steps; step++)
        {
            var mark = pattern[step % pattern.Length];
            if (mark is '.' or '-')
                continue;
            var until = step + 1;
            while (until % section.StepsPerChord != 0 && pattern[until % pattern.Length] == '.')
                until++;
            var chord = section.ChordAt(step);
            var pitch = mark switch
            {
                '5' => Fifth(chord),
                '7' => Root(section.ChordAt(step + section.StepsPerChord)) - 1,
                '8' => Root(chord) + 12,
                _ => Root(chord),
            };
            yield return new(step, until - step, pitch, step % section.StepsPerChord == 0 ? 0.8 : 0.6);
        }
    }

    private int Root(Chord chord) => Floor + (chord.Bass - Floor % 12 + 12) % 12;

    /// <summary>The fifth over the bass, or what the chord has instead of it.</summary>
    private int Fifth(Chord chord) =>
        Root(chord) + new[] { 7, 8, 5, 9, 4 }.FirstOrDefault(step => chord.Has(Root(chord) + step), 12);
}
