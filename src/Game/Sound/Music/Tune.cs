namespace Vexils.Game.Sound.Music;

/// <summary>Sings the tune.</summary>
public sealed record Tune(string Name, Instrument Instrument, double Gain, string When)
    : Figure(Name, Instrument, Gain, When)
{
    /// <summary>
    /// Steps later than written: an answer, which leaves out what would not fit the chord it falls on.
    /// </summary>
    public int Follow { get; init; }

    /// <summary>
    /// How long notes are held against what is written; over 1 they run into each other, unless they are neighbours.
    /// </summary>
    public double Legato { get; init; } = 1;

    public override IEnumerable<Played> Write(Section section)
    {
        for (var i = 0; i < section.Tune.Count; i++)
        {
            var tone = section.Tune[i];
            if (Follow > 0 && !section.ChordAt(tone.Step + Follow).Has(tone.Pitch))
                continue;
            var neighbours = i + 1 < section.Tune.Count && Math.Abs(section.Tune[i + 1].Pitch - tone.Pitch) < 3;
            var force = 0.62 + 0.14 * Math.Sin(Math.PI * i / section.Tune.Count)
                + (tone.Step % section.StepsPerBar == 0 ? 0.08 : 0);
            yield return new(tone.Step + Follow, tone.Steps * (neighbours ? 1 : Legato), tone.Pitch, force);
        }
    }
}
