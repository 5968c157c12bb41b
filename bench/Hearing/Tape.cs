using System.Runtime.InteropServices;
using Vexils.Game.Sound.Synthesis;

namespace Vexils.Bench.Hearing;

/// <summary>
/// A sound card that keeps what is played, and takes only as much as is asked of it: the game's own mixer plays an hour
/// in minutes, or in an hour. Linux only.
/// </summary>
internal sealed class Tape : IDisposable
{
    private const int BytesPerMoment = 2 * sizeof(float);

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vexils-tape-");
    private readonly FileStream pipe;

    public Tape()
    {
        string path = Path.Combine(folder.FullName, "tape"), config = Path.Combine(folder.FullName, "alsa.conf");
        if (mkfifo(path, Convert.ToUInt32("600", 8)) != 0)
            throw new IOException($"No pipe could be made in {folder}");
        File.WriteAllText(config, $$"""
            pcm.!default { type file slave.pcm { type null } file "{{path}}" format raw }
            """);
        setenv("ALSA_CONFIG_PATH", config, 1);

        // Open to both sides, or opening it would wait for the card, and the card's end would end it.
        pipe = new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0);
    }

    /// <summary>Waits until the card has played so much.</summary>
    public Waveform Play(double seconds)
    {
        byte[] bytes = new byte[Sources.Samples(seconds) * BytesPerMoment];
        pipe.ReadExactly(bytes);
        var samples = MemoryMarshal.Cast<byte, float>(bytes);
        var heard = new Waveform(seconds);
        for (int i = 0; i < heard.Left.Length; i++)
            (heard.Left[i], heard.Right[i]) = (samples[2 * i], samples[2 * i + 1]);
        return heard;
    }

    /// <summary>From now on it takes what comes, so that the card can be closed.</summary>
    public void RunOut() => new Thread(() => pipe.CopyTo(Stream.Null)) { IsBackground = true }.Start();

    public void Dispose()
    {
        folder.Delete(recursive: true);
    }

    [DllImport("libc")]
    private static extern int mkfifo(string path, uint mode);

    [DllImport("libc")]
    private static extern int setenv(string name, string value, int overwrite);
}
