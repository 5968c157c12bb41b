using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vexils.World.Config.Preferences;

/// <summary>
/// The player's own settings by key, in one JSON file. Every change is on the disk when its call returns; a file that
/// can't be read or written costs the settings, never the game.
/// </summary>
public static class PreferenceStore
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    // Each save also writes here, on a worker. Frames read settings meanwhile and must not wait for the disk, so only
    // changes hold this one, from before the other until they are written.
    private static readonly Lock Disk = new();
    private static readonly Lock Gate = new();

    private static JsonObject values = [];
    private static string? loadedFrom;

    private static JsonObject Values
    {
        get
        {
            if (loadedFrom != UserFolders.PreferencesFile)
                values = Read(loadedFrom = UserFolders.PreferencesFile);
            return values;
        }
    }

    public static bool HasKey(string key)
    {
        lock (Gate)
            return Values.ContainsKey(key);
    }

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public static string GetString(string key, string fallback = "") => Get(key, fallback);

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, float.IsFinite(value) ? value : 0);

    public static void SetString(string key, string value) => Set(key, value);

    public static void DeleteKey(string key) => Change(settings => settings.Remove(key));

    private static T Get<T>(string key, T fallback)
    {
        lock (Gate)
            return Values[key] is JsonValue stored && stored.TryGetValue(out T? value) ? value : fallback;
    }

    private static void Set(string key, JsonNode value) => Change(settings =>
    {
        if (JsonNode.DeepEquals(settings[key], value))
            return false;
        settings[key] = value;
        return true;
    });

    /// <param name="change">Returns whether it has changed anything.</param>
    private static void Change(Func<JsonObject, bool> change)
    {
        lock (Disk)
        {
            string text;
            lock (Gate)
            {
                if (!change(Values))
                    return;
                text = values.ToJsonString(Indented);
            }

            Write(text);
        }
    }

    private static JsonObject Read(string path)
    {
        try
        {
            var strict = new JsonDocumentOptions { AllowDuplicateProperties = false };
            return File.Exists(path) ? JsonNode.Parse(File.ReadAllText(path), null, strict) as JsonObject ?? [] : [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning(LogCategoryType.Utilities, "The preferences could not be read: {0}", error.Message);
            return [];
        }
    }

    private static void Write(string text)
    {
        string path = UserFolders.PreferencesFile;
        try
        {
            SafeFile.Write(path, Encoding.UTF8.GetBytes(text), temporary: path + ".tmp");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Exception(LogCategoryType.Utilities, error, "The preferences could not be written");
        }
    }
}
