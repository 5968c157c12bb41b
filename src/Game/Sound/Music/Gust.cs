namespace Vexils.Game.Sound.Music;

/// <summary>
/// A breath of wind that is strongest when the next section begins: the listener is carried over the join.
/// </summary>
public sealed record Gust(string Name, Instrument Instrument, double Gain, string When, double Pitch, double Bars)
    : Figure(Name, Instrument, Gain, When)
{
    public override IEnumerable<Played> Write(Section section)
    {
        var length = Bars * section.StepsPerBar;
        yield return new(section.Steps - length * 0.45, length, Pitch, 0.8);
    }
}
