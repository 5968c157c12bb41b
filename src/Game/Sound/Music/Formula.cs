using Vexils.Game.Sound.Synthesis;

namespace Vexils.Game.Sound.Music;

/// <summary>An instrument that is one formula.</summary>
public sealed class Formula(Func<Note, Dice, Waveform> play) : Instrument
{
    public override Waveform Play(Note note, Dice dice) => play(note, dice);
}
