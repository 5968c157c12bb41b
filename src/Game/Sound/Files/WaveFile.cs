using Vexils.Game.Sound.Synthesis;

namespace Vexils.Game.Sound.Files;

public static class WaveFile
{
    /// <summary>16 bits a sample. A trace of noise before rounding keeps quiet tails smooth.</summary>
    public static byte[] Encode(Waveform sound, bool mono)
    {
        int channels = mono ? 1 : 2;
        int bytes = sound.Left.Length * 2 * channels;
        using var stream = new MemoryStream(44 + bytes);
        using var file = new BinaryWriter(stream);
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(Sources.Rate);
        file.Write(Sources.Rate * 2 * channels);
        file.Write((short)(2 * channels));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);

        var dice = new Dice("rounding");
        for (int i = 0; i < sound.Left.Length; i++)
        {
            file.Write(Round(mono ? (sound.Left[i] + sound.Right[i]) / 2 : sound.Left[i]));
            if (!mono)
                file.Write(Round(sound.Right[i]));
        }

        return stream.GetBuffer();

        short Round(float sample) =>
            (short)Math.Clamp(Math.Round(sample * 32767 + dice.Unit() - dice.Unit()), -32768, 32767);
    }

    public static bool IsWhole(ReadOnlySpan<byte> file) =>
        file.Length >= 44 && file.StartsWith("RIFF"u8) && BitConverter.ToInt32(file[4..]) == file.Length - 8;
}
