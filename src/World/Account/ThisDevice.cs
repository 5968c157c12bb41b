using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Vexils.World.Account;

/// <summary>How this computer signs its saves.</summary>
internal static class ThisDevice
{
    /// <summary>
    /// Good only for telling devices apart: a save travels in bug reports and must not hold a way to log in.
    /// </summary>
    public static readonly string Uid = Convert.ToHexStringLower(
        SHA256.HashData(Encoding.UTF8.GetBytes($"saved game\n{Environment.MachineName}\n{Environment.UserName}")), 0,
            12);

    public static string Name => Environment.MachineName;

    public static string Model => RuntimeInformation.OSDescription;
}
