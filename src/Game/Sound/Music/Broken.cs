namespace Vexils.Game.Sound.Music;

/// <summary>Walks through the notes of the chord: 0 is the lowest, 4 and more go on over the top.</summary>
public sealed record Broken(string Name, Instrument Instrument, double Gain, string When, string Pattern)
    : Figure(Name, Instrument, Gain, When)
{
    public override double Skips { get; init; } = 0.08;

    /// <summary>Steps a note rings. Nothing rings into the next chord; the room does that.</summary>
    public double Ring { get; init; } = 6;

    public override IEnumerable<Played> Write(Section section)
    {
        var pattern = Pattern.Replace(" ", "");
        for (var step = 0; step < section.Steps; step++)
        {
            var mark = pattern[step % pattern.Length];
            if (mark == '.')
                continue;
            var ladder = section.Ladder(step);
            var accent = step % section.StepsPerBar == 0 ? 0.68 : 0.48 + 0.08 * (step % 2);
            var swell = 0.88 + 0.24 * Math.Sin(Math.PI * (step / (4.0 * section.StepsPerBar) % 1));
            yield return new(step, Math.Min(Ring, section.StepsPerChord - step % section.StepsPerChord),
                ladder[Math.Min(mark - '0', ladder.Length - 1)], accent * swell);
        }
    }
}
