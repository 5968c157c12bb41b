namespace Vexils.World.Foundation.Utilities;

public static partial class Utils
{
    public static bool DeleteFileIfExists(string path)
    {
        if (!File.Exists(path))
            return false;

        File.Delete(path);
        return true;
    }

    public static void DeleteRecursively(string path)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
    }

    public static string TempFileName(string baseName) => $"{baseName}.tmp.{Path.GetRandomFileName().Replace(".", "")}";

    public static string MakeFileNameFromDate(string prefix, string suffix, string ext, DateTime time) =>
        $"{prefix}-{time.ToLocalTime():yyyy-MM-dd_HH-mm-ss}{(string.IsNullOrEmpty(suffix) ? "" : "-")}{suffix}.{ext}";

    public static string CanonicalizePath(string path) =>
        string.IsNullOrEmpty(path) ? path : Path.GetFullPath(path).Replace('\\', '/');
}
