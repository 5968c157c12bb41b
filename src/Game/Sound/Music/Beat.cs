namespace Vexils.Game.Sound.Music;

/// <summary>Strikes one pitch; the digits are forces.</summary>
public sealed record Beat(string Name, Instrument Instrument, double Gain, string When, double Pitch, string Pattern)
    : Figure(Name, Instrument, Gain, When)
{
    /// <summary>Steps a note is held, for sounds that have a length.</summary>
    public double Hold { get; init; } = 1;

    public override IEnumerable<Played> Write(Section section)
    {
        var pattern = Pattern.Replace(" ", "");
        for (var step = 0; step < section.Steps; step++)
            if (pattern[step % pattern.Length] is not '.' and var mark)
                yield return new(step, Hold, Pitch, (mark - '0') / 9.0);
    }
}
