namespace Vexils.World.Saves.Legacy;

/// <summary>A saved game in the older form, where the account and five services had files of their own.</summary>
internal sealed class SeparatedSavedGameFiles(SavePaths paths)
{
    /// <summary>In the order in which their blocks follow the rest of the game.</summary>
    private static readonly string[] ServiceFileNames =
        ["questManager.bin", "partnerManager.bin", "explorerManager.bin", "playerMessages.bin", "dialogLog.bin"];

    private string GamePath => Path.Combine(paths.SaveFolder, "quicksave.bin");

    private string AccountPath => Path.Combine(paths.BaseFolder, "accountInfo.bin");

    private string RateGamePath => Path.Combine(paths.SaveFolder, "rateGame.bin");

    private IEnumerable<string> ServicePaths => ServiceFileNames.Select(name => Path.Combine(paths.SaveFolder, name));

    /// <summary>
    /// The old files go only when every copy has been converted; otherwise the next start tries again.
    /// </summary>
    public void MigrateToSolidFileformat()
    {
        string[] suffixes = ["", ".bak", ".tmp"];
        try
        {
            Array.ForEach(suffixes, suffix => Convert(GamePath + suffix, paths.SaveFilePath + suffix));
            string[] obsolete =
                [.. suffixes.Select(suffix => GamePath + suffix), AccountPath, RateGamePath, .. ServicePaths];
            Array.ForEach(obsolete, SafeFile.Delete);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Exception(LogCategoryType.BinSaveManager, error, "Main save migration to solid file format failed");
        }
    }

    private static void CopySection(string path, SolidSavedGameFile file, SavedGameFileSection section)
    {
        if (File.Exists(path) && new FileInfo(path).Length <= SolidSavedGameFile.Capacity(section))
            file.WriteSection(section, File.ReadAllBytes(path));
    }

    private void Convert(string oldPath, string newPath)
    {
        if (!File.Exists(oldPath) || File.Exists(newPath))
            return;

        Log.Info(LogCategoryType.BinSaveManager, "Migration from {0} to {1}", oldPath, newPath);
        var file = new SolidSavedGameFile();
        file.WriteMeta(SavedGameMeta.CreateNew() with { Played = true });
        file.WriteGame([.. ServicePaths.Where(File.Exists).Prepend(oldPath).SelectMany(File.ReadAllBytes)]);
        CopySection(AccountPath, file, SavedGameFileSection.AccountInfo);
        CopySection(RateGamePath, file, SavedGameFileSection.RateGame);
        SafeFile.Write(newPath, file.Bytes);
    }
}
