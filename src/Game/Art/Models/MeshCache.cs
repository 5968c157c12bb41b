using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Vexils.Game.Art.Models;

/// <summary>Finished meshes on disk. A file that isn't exactly as it was written counts as missing.</summary>
/// <param name="mostBytes">Beyond this, the meshes that have not been used for longest are deleted.</param>
public sealed class MeshCache(string folder, long mostBytes = MeshCache.UsualRoom)
{
    private const long UsualRoom = 400L << 20;
    private const int SealLength = SHA256.HashSizeInBytes;

    public MeshData[]? Read(string name)
    {
        try
        {
            byte[] file = File.ReadAllBytes(PathOf(name));
            if (file.Length <= SealLength)
                return null;
            bool isWhole = SHA256.HashData(file.AsSpan(SealLength)).SequenceEqual(file.AsSpan(0, SealLength));
            if (!isWhole)
                return null;
            File.SetLastWriteTimeUtc(PathOf(name), DateTime.UtcNow);
            return Unpack(new MemoryStream(file, SealLength, file.Length - SealLength));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>
    /// A locked folder only costs time at the next start, so it is reported and no more. A disk that fills up is left
    /// to the saves.
    /// </summary>
    public void Write(string name, MeshData[] pieces)
    {
        if (!DiskRoom.IsAmple(folder))
            return;
        byte[] body = Pack(pieces);
        string draft = $"{PathOf(name)}.{Environment.ProcessId}";
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(draft, [.. SHA256.HashData(body), .. body]);
            File.Move(draft, PathOf(name), overwrite: true);
            Prune();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Problems.Report($"A mesh can't be kept in {folder}.", error);
        }
    }

    /// <summary>Drafts that a crash left behind grow old and go like any other file.</summary>
    private void Prune()
    {
        long kept = 0;
        var files = new DirectoryInfo(folder).GetFiles("*.mesh*");
        foreach (var file in files.OrderByDescending(file => file.LastWriteTimeUtc))
        {
            if (file.Exists && (kept += file.Length) > mostBytes)
                file.Delete();
        }
    }

    private string PathOf(string name) => Path.Combine(folder, name + ".mesh");

    private static byte[] Pack(MeshData[] pieces)
    {
        var body = new MemoryStream();
        using var writer = new BinaryWriter(body);
        writer.Write(pieces.Length);
        foreach (var piece in pieces)
        {
            writer.Write(piece.Vertices.Length);
            writer.Write(piece.Indices.Length);
            writer.Write(MemoryMarshal.AsBytes(piece.Vertices.AsSpan()));
            writer.Write(MemoryMarshal.AsBytes(piece.Indices.AsSpan()));
        }
        return body.ToArray();
    }

    private static MeshData[] Unpack(Stream body)
    {
        using var reader = new BinaryReader(body);
        var pieces = new MeshData[reader.ReadInt32()];
        for (int i = 0; i < pieces.Length; i++)
        {
            pieces[i] = new MeshData(new MeshVertex[reader.ReadInt32()], new ushort[reader.ReadInt32()]);
            body.ReadExactly(MemoryMarshal.AsBytes(pieces[i].Vertices.AsSpan()));
            body.ReadExactly(MemoryMarshal.AsBytes(pieces[i].Indices.AsSpan()));
        }
        return pieces;
    }
}
