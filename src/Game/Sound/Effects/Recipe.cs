using Vexils.Game.Sound.Synthesis;

namespace Vexils.Game.Sound.Effects;

/// <summary>How one clip is made: the family sets how loud it is, the name is the seed.</summary>
public sealed record Recipe(string Name, Family Family, Func<Dice, Waveform> Make)
{
    public Waveform Render() => Make(new Dice(Name)).Finish(Family.Loudness + Louder, Family.Loops);

    /// <summary>Decibels against the rest of the family.</summary>
    public double Louder { get; init; }
}
