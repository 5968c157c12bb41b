using Vexils.World.Foundation.Inspection;

namespace Vexils.World.Galaxies;

/// <summary>The whole galaxy as a page for developers.</summary>
public static class GalaxyPage
{
    private static string Path => System.IO.Path.Combine(UserFolders.Root, "dump", "GalaxyDump.html");

    /// <returns>Where the page is.</returns>
    public static string DumpGalaxyToHTML()
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(Path)!);
        using var page = new StreamWriter(Path, append: false, System.Text.Encoding.UTF8);
        HTMLHelper.Write(page, "Galaxy", Galaxy.Instance, IsOfGalaxy);
        return Path;
    }

    /// <summary>Tables are the same in every galaxy, and services are not of it.</summary>
    private static bool IsOfGalaxy(object found) =>
        found is not (IService or IPostCreate) && found.GetType() is { IsValueType: false, Namespace: { } room }
        && room.StartsWith("Vexils.World.") && !room.StartsWith("Vexils.World.Config");
}
