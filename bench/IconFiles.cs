using System.Buffers.Binary;
using Vexils.Game.Art.Flags;

namespace Vexils.Bench;

/// <summary>Writes the program's icon as the files that ./pack needs.</summary>
public static class IconFiles
{
    /// <summary>What macOS calls the sizes that it asks for.</summary>
    private static readonly (string Kind, int Size)[] macSizes =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    /// <summary>icons FOLDER</summary>
    public static void Run(string[] args)
    {
        string folder = Directory.CreateDirectory(args[0]).FullName;
        File.WriteAllBytes(Path.Combine(folder, "vexils.png"), ProgramIcon.Draw(256).ToPng());
        File.WriteAllBytes(Path.Combine(folder, "vexils.ico"), ForWindows(16, 24, 32, 48, 64, 256));
        File.WriteAllBytes(Path.Combine(folder, "vexils.icns"), ForMac());
    }

    private static byte[] ForWindows(params int[] sizes)
    {
        byte[][] pictures = [.. sizes.Select(size => ProgramIcon.Draw(size).ToPng())];
        const int headLength = 6, entryLength = 16;
        using var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write([0, 0, 1, 0, (byte)sizes.Length, 0]);
        int place = headLength + entryLength * sizes.Length;
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            // 256 is written as 0. Then come no palette, one plane and 32 bits a pixel.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(place);
            place += picture.Length;
        }

        foreach (byte[] picture in pictures)
            file.Write(picture);
        return bytes.ToArray();
    }

    private static byte[] ForMac()
    {
        const int headLength = 8;
        const float usualMargin = .1f;
        using var bytes = new MemoryStream();
        void WriteHead(string kind, int length)
        {
            bytes.Write([.. kind.Select(letter => (byte)letter)]);
            Span<byte> number = stackalloc byte[sizeof(int)];
            BinaryPrimitives.WriteInt32BigEndian(number, length);
            bytes.Write(number);
        }

        (string Kind, byte[] Png)[] pictures =
            [.. macSizes.Select(entry => (entry.Kind, ProgramIcon.Draw(entry.Size, usualMargin).ToPng()))];
        WriteHead("icns", headLength + pictures.Sum(picture => headLength + picture.Png.Length));
        foreach (var (kind, png) in pictures)
        {
            WriteHead(kind, headLength + png.Length);
            bytes.Write(png);
        }

        return bytes.ToArray();
    }
}
