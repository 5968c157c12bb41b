using System.Text.Json.Nodes;

namespace Vexils.World.Config.Import;

/// <summary>
/// The files of the older, block-structured configuration under data/Configs. The game ships none and reads none:
/// they only feed <see cref="TextImport"/>.
/// </summary>
public sealed class ConfigManager(Func<string, string> readFile) : Singleton<ConfigManager>
{
    public const int ConfigVersion = 1;
    public const string ConfigDir = "Configs/";

    private readonly Dictionary<ConfigName, ConfigBlock> files = [];

    public ConfigManager()
        : this(ConfigFile.ReadText)
    {
    }

    public ConfigBlock this[ConfigName file] =>
        files.TryGetValue(file, out ConfigBlock? root) ? root : files[file] = ReadFile(FileName(file));

    public ConfigBlock GetConfigBlock(ConfigName file, string name) => this[file][name];

    private ConfigBlock ReadFile(string name) =>
        new(name, ConfigFile.Parse<JsonObject>(readFile(ConfigDir + name), $"{name}.json"), sort: true);

    private static string FileName(ConfigName file) => file switch
    {
        ConfigName.Player => "player",
        ConfigName.Data => "CachedData",
        ConfigName.ShipEquipment => "BaseShipEquipment",
        _ => file.ToString(),
    };
}
