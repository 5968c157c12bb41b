using System.Text;

namespace Vexils.World.Config.Reading;

/// <summary>
/// Reads a table from JSON with comments. A stored field replaces its default; a field or a name that the table does
/// not know is an error.
/// </summary>
public static class ConfigFile
{
    public const string ResourceFolder = "TQConfigs/";

    public static string DataFolder => Path.Combine(AppContext.BaseDirectory, "data");

    public static T Load<T>()
        where T : new()
    {
        string resource = ResourceFolder + typeof(T).Name;
        bool optional = Attribute.IsDefined(typeof(T), typeof(CompleteByDefaultAttribute));
        return optional && !File.Exists(PathOf(resource)) ? new T() : Read<T>(resource);
    }

    /// <summary>Reads a file named by its path under data/, without the extension.</summary>
    public static T Read<T>(string resource) => Parse<T>(ReadText(resource), $"{Path.GetFileName(resource)}.json");

    public static string ReadText(string resource)
    {
        try
        {
            return File.ReadAllText(PathOf(resource));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            string reason = File.Exists(PathOf(resource)) ? error.Message : "the file is missing";
            throw new DataException($"data/{resource}.json: {reason}", error);
        }
    }

    public static T Parse<T>(string json, string fileName) =>
        (T)new TableReader(Encoding.UTF8.GetBytes(json), fileName).ReadFile(typeof(T));

    private static string PathOf(string resource) => Path.Combine(DataFolder, $"{resource}.json");
}
