using static Vexils.Game.Sound.Synthesis.Sources;

namespace Vexils.Game.Sound.Synthesis;

/// <summary>A finished or growing stereo sound.</summary>
public sealed class Waveform(double seconds)
{
    public float[] Left { get; private set; } = new float[Samples(seconds)];
    public float[] Right { get; private set; } = new float[Samples(seconds)];

    public Waveform(float[] left, float[] right) : this(0) => (Left, Right) = (left, right);

    /// <summary>Lays a mono layer into the clip; pan goes from -1 (left) to 1 (right).</summary>
    public Waveform Add(float[] sound, double gain = 1, double at = 0, double pan = 0)
    {
        var l = (float)(gain * Math.Cos((pan + 1) * Math.PI / 4) * Math.Sqrt(2));
        var r = (float)(gain * Math.Sin((pan + 1) * Math.PI / 4) * Math.Sqrt(2));
        var start = Samples(at);
        for (var i = 0; i < sound.Length && start + i < Left.Length; i++)
        {
            Left[start + i] += sound[i] * l;
            Right[start + i] += sound[i] * r;
        }
        return this;
    }

    /// <summary>Puts the clip into a room: <paramref name="wet"/> of it is added as reverb.</summary>
    public Waveform Room(double wet, double seconds, double size = 0.5, double brightness = 4500, double wait = 0.008)
    {
        float[] left = [.. Left], right = [.. Right];
        new Reverb(seconds, size, brightness, wait).Process(left, right);
        for (var i = 0; i < left.Length; i++)
        {
            Left[i] += (float)(left[i] * wet);
            Right[i] += (float)(right[i] * wet);
        }
        return this;
    }

    /// <summary>Single, fading repeats that change sides.</summary>
    public Waveform Echo(double seconds, double feedback, double wet, double brightness = 2500)
    {
        var back = Samples(seconds);
        var keep = (float)(1 - Math.Exp(-2 * Math.PI * brightness / Rate));
        float[] left = new float[Left.Length], right = new float[Left.Length];
        float dullLeft = 0, dullRight = 0;
        for (var i = back; i < Left.Length; i++)
        {
            dullLeft += keep * (Left[i - back] + right[i - back] * (float)feedback - dullLeft);
            dullRight += keep * (left[i - back] * (float)feedback - dullRight);
            left[i] = dullLeft;
            right[i] = dullRight;
        }
        for (var i = 0; i < left.Length; i++)
        {
            Left[i] += left[i] * (float)wet;
            Right[i] += right[i] * (float)wet;
        }
        return this;
    }

    public Waveform Each(Func<float[], float[]> change)
    {
        change(Left);
        change(Right);
        return this;
    }

    /// <summary>Gives a sound that fills its whole length a start that continues its end.</summary>
    public Waveform Loop(double overlap)
    {
        var blend = Samples(overlap);
        var count = Left.Length - blend;
        float[] Turn(float[] sound)
        {
            var turned = sound[..count];
            for (var i = 0; i < blend; i++)
            {
                var x = (double)i / blend;
                turned[i] = (float)(sound[i] * Math.Sin(x * Math.PI / 2)
                    + sound[count + i] * Math.Cos(x * Math.PI / 2));
            }
            return turned;
        }
        (Left, Right) = (Turn(Left), Turn(Right));
        return this;
    }

    /// <summary>
    /// Makes the clip ready to play: no rumble, no treble that bites, the wanted loudness, no peak over the ceiling,
    /// no silence at the end and no click at either end.
    /// </summary>
    public Waveform Finish(double loudness, bool loops = false)
    {
        if (!loops)
            Each(side => side.High(30));
        Loudness.Normalise(Left, Right, loudness, loops);
        Limiter.Apply(Left, Right, -2, loops);
        if (loops)
            return this;
        var end = Left.Length;
        while (end > Samples(0.05) && Math.Abs(Left[end - 1]) < 0.0006 && Math.Abs(Right[end - 1]) < 0.0006)
            end--;
        (Left, Right) = (Left[..end], Right[..end]);
        var fade = Math.Min(end / 4, Samples(0.03));
        for (var i = 0; i < fade; i++)
        {
            var gain = (float)Envelopes.Smooth((double)i / fade);
            Left[end - 1 - i] *= gain;
            Right[end - 1 - i] *= gain;
        }
        return this;
    }
}
