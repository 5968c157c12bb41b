using Vexils.Game.Sound.Synthesis;
using static Vexils.Game.Sound.Synthesis.Envelopes;
using static Vexils.Game.Sound.Synthesis.Sources;

namespace Vexils.Game.Sound.Music;

/// <summary>Anything that is hit or plucked and then left alone: strings, bars, bells, drums.</summary>
/// <param name="modes">The ringing frequencies for a pitch in Hz and a force.</param>
/// <param name="attack">Seconds; a felt hammer needs four milliseconds, a finger one.</param>
/// <param name="knock">Loudness of the hammer itself.</param>
/// <param name="damping">Seconds to fall silent once the note is let go.</param>
public sealed class Struck(Func<double, double, IEnumerable<Mode>> modes, double attack, double knock, double damping)
    : Instrument
{
    public override Waveform Play(Note note, Dice dice)
    {
        var hertz = Hertz(note.Pitch);
        Mode[] body = [.. modes(hertz, note.Force)];
        var length = Math.Min(note.Length + damping * 5, body.Max(mode => mode.Decay) * 8);
        // Force is more colour than loudness, or the quiet sections would be lost behind a fan.
        var loud = Math.Pow(note.Force, 0.6);
        double Gain(double t) => loud * (t < note.Length ? 1 : Math.Exp((note.Length - t) / damping));
        // The two sides are a hair out of tune, like the two strings of one piano note.
        float[] Side(double detune)
        {
            var side = Sources.Struck(length, body.Select(mode => mode with { Hertz = mode.Hertz * detune }), attack);
            if (knock > 0)
                side.Plus(Noise(0.08, dice, t => knock * note.Force * Hit(t, attack, 0.014))
                    .Low(Math.Clamp(hertz * 2, 400, 2600)));
            return side.Times(Gain);
        }
        return new Waveform(Side(0.99985), Side(1.00015));
    }
}
