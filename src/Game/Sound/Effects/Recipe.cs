using Vexils.Game.Sound.Synthesis;

namespace Vexils.Game.Sound.Effects;

/// <summary>How one clip is made: the family sets how loud it is, the name is the seed.</summary>
public sealed record Recipe(string Name, Family Family, Func<Dice, Waveform> Make)
{
    /// <param name="take">0 is the clip of the game; every other number is another of the same kind.</param>
    public Waveform Render(int take = 0) => Make(new Dice(Name, take)).Finish(Family.Loudness + Louder, Family.Loops);

    /// <summary>Decibels against the rest of the family.</summary>
    public double Louder { get; init; }
}
