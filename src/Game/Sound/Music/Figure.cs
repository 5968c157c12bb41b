namespace Vexils.Game.Sound.Music;

/// <summary>What one player does.</summary>
/// <param name="Gain">Decibels; at 0 a single note of any instrument is as loud as one of any other.</param>
/// <param name="When">One digit a section: 0 is silent, 9 is all there is.</param>
public abstract record Figure(string Name, Instrument Instrument, double Gain, string When)
{
    public double Pan { get; init; }
    public double Room { get; init; } = 0.3;
    public double Echo { get; init; }

    /// <summary>Semitones up or down.</summary>
    public int Shift { get; init; }

    /// <summary>
    /// Share of the notes that are left out, never on the first beat. A pattern that breathes can be heard for an hour.
    /// </summary>
    public virtual double Skips { get; init; }

    public abstract IEnumerable<Played> Write(Section section);

    public readonly record struct Played(double Step, double Steps, double Pitch, double Force);
}
