using System.ComponentModel;
using System.Diagnostics;

namespace Vexils.Engine.Platform;

/// <summary>Hands web and mail addresses to the desktop.</summary>
public static class Addresses
{
    /// <summary>
    /// False if nothing opened. Other kinds of address are refused, since they could start a program.
    /// </summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
            return false;
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception error)
        {
            Problems.Report($"Nothing on this machine opens {uri.Scheme} addresses.", error);
            return false;
        }
    }
}
