using Vexils.Game.Sound.Synthesis;
using static Vexils.Game.Sound.Synthesis.Sources;

namespace Vexils.Game.Sound.Music;

/// <summary>
/// Plays a score block by block, for ever. It only keeps the next twenty seconds in memory: a note is rendered whole
/// when its turn comes and laid over what is still to be heard. A game can hand the blocks straight to the sound card.
/// </summary>
public sealed class Performance
{
    public const int Block = 4800;
    private const int Ahead = 1 << 20;
    private const double Tail = 16;

    /// <summary>Seconds a note may be held. It must have faded before the loop is round.</summary>
    public const double Longest = 12;

    private readonly Score score;
    private readonly List<(int At, Note Note, int Part)> notes;
    private readonly Func<double, double>[] levels;
    private readonly int length;
    private readonly Bus dry = new(), room = new(), echo = new();
    private readonly Reverb hall;
    private readonly float[] repeatLeft, repeatRight;
    private readonly Hand hand = new();
    private readonly Tape tape;
    private float dullLeft, dullRight;
    private int now, next;
    private long played;

    public Performance(Score score)
    {
        this.score = score;
        // The room moves in steps of 32 samples; with a part of a step left over, the second round would differ from
        // the first.
        length = Samples(score.Seconds) / 32 * 32;
        notes = [.. score.Parts.SelectMany((part, n) =>
            part.Notes.Select(note => (At: Samples(Math.Max(0, note.Start)) % length, note, n)))
            .OrderBy(note => note.At)];
        levels = [.. score.Parts.AsParallel().AsOrdered().Select(Level)];
        // Everything that sways must have done so a whole number of times when the loop ends.
        double Whole(double period) => (double)length / Rate / Math.Round(score.Seconds / period);
        hall = new Reverb(score.RoomSeconds, 1, score.RoomBrightness, 0.025, Whole(7));
        tape = new Tape(Whole(2.3));
        repeatLeft = new float[Samples(score.EchoTime)];
        repeatRight = new float[repeatLeft.Length];

        // Start a little before the end, so that the first bar already hears the last one ring.
        now = length - Math.Min(length, Samples(Tail) / Block * Block);
        next = notes.FindIndex(note => note.At >= now) is var first and >= 0 ? first : notes.Count;
        float[] unheard = new float[Block], unheardToo = new float[Block];
        while (now != 0)
        {
            var size = Math.Min(Block, length - now);
            Fill(unheard.AsSpan(0, size), unheardToo.AsSpan(0, size));
        }
    }

    /// <summary>Of the loop, in samples.</summary>
    public int Length => length;

    /// <summary>The next samples; a block must not reach over the end of the loop.</summary>
    public void Fill(Span<float> left, Span<float> right)
    {
        for (; next < notes.Count && notes[next].At < now + left.Length; next++)
            Start(notes[next].At, notes[next].Note, notes[next].Part);

        Span<float> roomLeft = new float[left.Length], roomRight = new float[left.Length],
            echoLeft = new float[left.Length], echoRight = new float[left.Length];
        dry.Take(played, left, right);
        room.Take(played, roomLeft, roomRight);
        echo.Take(played, echoLeft, echoRight);
        for (var i = 0; i < left.Length; i++)
        {
            var slot = (int)((played + i) % repeatLeft.Length);
            dullLeft += 0.24f * (repeatLeft[slot] - dullLeft);
            dullRight += 0.24f * (repeatRight[slot] - dullRight);
            repeatLeft[slot] = echoLeft[i] + dullRight * 0.42f;
            repeatRight[slot] = echoRight[i] * 0.3f + dullLeft * 0.42f;
            left[i] += dullLeft;
            right[i] += dullRight;
            roomLeft[i] += dullLeft * 0.5f;
            roomRight[i] += dullRight * 0.5f;
        }
        hall.Process(roomLeft, roomRight);
        for (var i = 0; i < left.Length; i++)
        {
            left[i] += roomLeft[i];
            right[i] += roomRight[i];
        }
        hand.Process(left, right);
        tape.Process(left, right);
        played += left.Length;
        now += left.Length;
        if (now == length)
            (now, next) = (0, 0);
    }

    /// <summary>
    /// Instruments, and their high and low notes, differ in loudness by far more than a mix can bear. Each part first
    /// plays its lowest, middle and highest note and is brought to one level; only then its gain counts.
    /// </summary>
    /// <returns>Gain for a pitch.</returns>
    private static Func<double, double> Level(Part part)
    {
        if (part.Notes.Count == 0)
            return _ => 0;
        var notes = part.Notes.OrderBy(note => note.Pitch).ToArray();
        double Weigh(Note note)
        {
            var clip = part.Instrument.Play(note with { Force = 0.6 }, new Dice(part.Name));
            return part.Gain - 20 - Loudness.Momentary(clip.Left, clip.Right);
        }
        Note low = notes[0], middle = notes[notes.Length / 2], high = notes[^1];
        double atLow = Weigh(low), atMiddle = Weigh(middle), atHigh = Weigh(high);
        double Between(double pitch, Note from, Note to, double atFrom, double atTo) =>
            to.Pitch == from.Pitch ? atTo : atFrom + (atTo - atFrom) * (pitch - from.Pitch) / (to.Pitch - from.Pitch);
        return pitch =>
            Envelopes.Decibels(pitch < middle.Pitch ? Between(pitch, low, middle, atLow, atMiddle)
                : Between(pitch, middle, high, atMiddle, atHigh));
    }

    private void Start(int at, Note note, int number)
    {
        var part = score.Parts[number];
        var clip = part.Instrument.Play(note, new Dice(part.Name, at));
        var gain = levels[number](note.Pitch);
        var turn = part.Pan * Math.PI / 4;
        var (l, r) = ((float)(gain * (Math.Cos(turn) - Math.Sin(turn))),
            (float)(gain * (Math.Cos(turn) + Math.Sin(turn))));
        var start = played + at - now;
        dry.Lay(start, clip, l, r);
        if (part.Room > 0)
            room.Lay(start, clip, l * (float)part.Room, r * (float)part.Room);
        if (part.Echo > 0)
            echo.Lay(start, clip, l * (float)part.Echo, r * (float)part.Echo);
    }

    /// <summary>Sound that is still to come, in a ring.</summary>
    private sealed class Bus
    {
        private readonly float[] left = new float[Ahead], right = new float[Ahead];

        public void Lay(long at, Waveform clip, float l, float r)
        {
            for (var i = 0; i < Math.Min(clip.Left.Length, Ahead - Block); i++)
            {
                var slot = (int)(at + i) & (Ahead - 1);
                left[slot] += clip.Left[i] * l;
                right[slot] += clip.Right[i] * r;
            }
        }

        public void Take(long at, Span<float> l, Span<float> r)
        {
            for (var i = 0; i < l.Length; i++)
            {
                var slot = (int)(at + i) & (Ahead - 1);
                (l[i], r[i]) = (left[slot], right[slot]);
                (left[slot], right[slot]) = (0, 0);
            }
        }
    }

    /// <summary>
    /// A hand on the fader: what gets louder than usual is slowly held back by half. Bass doesn't move it.
    /// </summary>
    private sealed class Hand
    {
        private const double Usual = 0.0085;
        private double bassLeft, bassRight, power, wanted = 1, gain = 1;

        public void Process(Span<float> left, Span<float> right)
        {
            for (var i = 0; i < left.Length; i++)
            {
                bassLeft += 0.026 * (left[i] - bassLeft);
                bassRight += 0.026 * (right[i] - bassRight);
                power += 0.0001 * ((Math.Pow(left[i] - bassLeft, 2) + Math.Pow(right[i] - bassRight, 2)) / 2 - power);
                if (i % 32 == 0)
                    wanted = power > Usual ? Math.Pow(power / Usual, -0.25) : 1;
                gain += 0.00008 * (wanted - gain);
                left[i] *= (float)gain;
                right[i] *= (float)gain;
            }
        }
    }

    /// <summary>
    /// An old tape machine: pitch drifts by two or three cents, bass stays in the middle, rumble is cut.
    /// </summary>
    private sealed class Tape(double period)
    {
        private const int Size = 512;
        private readonly float[] left = new float[Size], right = new float[Size];
        private readonly double turn = 2 * Math.PI / (period * Rate), cut = 1 - Math.Exp(-2 * Math.PI * 28 / Rate),
            narrow = 1 - Math.Exp(-2 * Math.PI * 130 / Rate);
        private double rumble, rumbleToo, side, sideToo;
        private long time;

        public void Process(Span<float> l, Span<float> r)
        {
            for (var i = 0; i < l.Length; i++, time++)
            {
                double middle = (l[i] + r[i]) * 0.5, apart = (l[i] - r[i]) * 0.5;
                side += narrow * (apart - side);
                apart -= side;
                sideToo += narrow * (apart - sideToo);
                apart -= sideToo;
                rumble += cut * (middle - rumble);
                middle -= rumble;
                rumbleToo += cut * (middle - rumbleToo);
                middle -= rumbleToo;
                var slot = (int)time & (Size - 1);
                left[slot] = (float)(middle + apart);
                right[slot] = (float)(middle - apart);
                var back = 60 + 26 * Math.Sin(turn * time) + 9 * Math.Sin(3 * turn * time + 1);
                l[i] = Read(left, time - back);
                r[i] = Read(right, time - back);
            }
        }

        /// <summary>Between two samples, on a curve through four.</summary>
        private static float Read(float[] line, double at)
        {
            var whole = (long)Math.Floor(at);
            var x = (float)(at - whole);
            float a = line[(whole - 1) & (Size - 1)], b = line[whole & (Size - 1)], c = line[(whole + 1) & (Size - 1)],
                d = line[(whole + 2) & (Size - 1)];
            return b + 0.5f * x * (c - a + x * (2 * a - 5 * b + 4 * c - d + x * (3 * (b - c) + d - a)));
        }
    }
}
