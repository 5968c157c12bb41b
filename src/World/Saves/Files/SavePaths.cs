namespace Vexils.World.Saves.Files;

/// <summary>Where the saved game and its copies lie.</summary>
public sealed class SavePaths(string baseFolder)
{
    public string BaseFolder { get; } = baseFolder;

    public string SaveFolder => Path.Combine(BaseFolder, "saves");

    public string SaveFilePath => Path.Combine(SaveFolder, "save");

    public string TmpFilePath => SaveFilePath + ".tmp";

    public string this[SaveFileType type] => SaveFilePath + Suffix(type);

    /// <summary>Where a copy lies while its captain waits for another to come back.</summary>
    public string this[SaveFileType type, Guid game] =>
        Path.Combine(FolderOf(game), Path.GetFileName(this[type]));

    public string FolderOf(Guid game) => Path.Combine(SaveFolder, $"{game}");

    public string Broken(SaveFileType type) => this[type] + ".broken";

    private static string Suffix(SaveFileType type) => type switch
    {
        SaveFileType.Main => "",
        SaveFileType.Backup => ".bak",
        SaveFileType.LastGood => ".good",
        SaveFileType.Cloud => ".cloud",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
