namespace Vexils.Game.Sound.Music;

/// <summary>Holds the chords. Notes that two chords share are not struck again.</summary>
public sealed record Held(string Name, Instrument Instrument, double Gain, string When)
    : Figure(Name, Instrument, Gain, When)
{
    /// <summary>The last of every so many chords is left to the room. 0: never.</summary>
    public int Silence { get; init; }

    public override IEnumerable<Played> Write(Section section)
    {
        for (var chord = 0; chord < section.Chords.Length; chord++)
        {
            if (Silent(chord))
                continue;
            foreach (var pitch in section.Voicings[chord])
            {
                // Chords go in pairs; nothing is held longer than two of them.
                var second = chord % 2 == 1;
                if (second && section.Voicings[chord - 1].Contains(pitch))
                    continue;
                var stays = !second && chord + 1 < section.Chords.Length && !Silent(chord + 1)
                    && section.Voicings[chord + 1].Contains(pitch);
                yield return new(chord * section.StepsPerChord, section.StepsPerChord * (stays ? 2 : 1), pitch, 0.75);
            }
        }
    }

    private bool Silent(int chord) => Silence > 0 && chord % Silence == Silence - 1;
}
