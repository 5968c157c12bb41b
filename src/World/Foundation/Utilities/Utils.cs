using System.Security.Cryptography;
using System.Text;

namespace Vexils.World.Foundation.Utilities;

/// <summary>Small operations on files, colours, shapes and bytes that know nothing of the game.</summary>
public static partial class Utils
{
    /// <summary>The area of a triangle.</summary>
    public static float square(float x1, float y1, float x2, float y2, float x3, float y3) =>
        Maths.Abs((x2 - x3) * (y1 - y3) - (x1 - x3) * (y2 - y3)) / 2;

    /// <summary>The centre of mass of a polygon that lies in the x-z plane.</summary>
    public static Vector3 CalcPolygonCenter(IReadOnlyList<Vector3> vertices)
    {
        Vector3 mean = vertices.Aggregate(Vector3.Zero, Vector3.Add) / vertices.Count;
        Vector3 weighted = Vector3.Zero;
        float total = 0;
        for (int i = 0; i < vertices.Count; i++)
        {
            Vector3 from = vertices[i];
            Vector3 to = vertices[(i + 1) % vertices.Count];
            float area = square(mean.X, mean.Z, from.X, from.Z, to.X, to.Z);
            weighted += area * (mean + from + to) / 3;
            total += area;
        }

        return new Vector3(weighted.X / total, 0, weighted.Z / total);
    }

    public static void Try(Action func, Action<Exception>? onFail = null) =>
        func.SafeCall(error => onFail?.Invoke(error));

    public static T? Try<T>(Func<T> func, Action<Exception>? onFail = null)
    {
        try
        {
            return func();
        }
        catch (Exception error)
        {
            onFail?.Invoke(error);
            return default;
        }
    }

    public static string EscapeURL(string url) => Uri.EscapeDataString(url);

    /// <summary>The id in groups of four characters.</summary>
    public static string GetReadableUID(string? uid) =>
        string.Join('-', (uid ?? "").Chunk(4).Select(group => new string(group)));

    /// <summary>A fingerprint for telling contents apart; it is no protection.</summary>
    public static string? CalculateMD5(byte[]? input) =>
        input is null ? null : Convert.ToHexStringLower(MD5.HashData(input));

    public static bool StringToIntCompare(string? value1, int value2) =>
        !string.IsNullOrEmpty(value1) && int.Parse(value1) == value2;

    /// <summary>Obscures bytes, and restores them when applied again; it is no protection.</summary>
    public static byte[] EncryptXOR(byte[] input, string keyText)
    {
        ArgumentException.ThrowIfNullOrEmpty(keyText);
        byte[] key = Encoding.ASCII.GetBytes(keyText);
        return [.. input.Select((value, i) => (byte)(value ^ key[i % key.Length]))];
    }

    public static string ByteArrayToString(byte[] bytes) => Encoding.Unicode.GetString(bytes);

    public static byte[] StringToByteArray(string str) => Encoding.Unicode.GetBytes(str);
}
