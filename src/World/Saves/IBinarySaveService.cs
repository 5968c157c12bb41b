namespace Vexils.World.Saves;

/// <summary>
/// The saved game and its copies. A failure is logged and answered with false, none or <c>Broken</c>.
/// </summary>
public interface IBinarySaveService : IService
{
    string GetSavedGamePath(SaveFileType saveType);

    /// <summary>Nothing may change the game meanwhile.</summary>
    SaveSnapshot? TakeSnapshot(SavedGameMeta meta);

    bool SaveAll(SaveSnapshot snapshot);

    bool SaveMetadata(SavedGameMeta metadata, bool withScreenshot = false);

    bool SaveScreenshot(TextureHolder screenshot);

    bool SaveAccountInfo(byte[] data);

    bool SaveRateGameManager(byte[] data);

    bool IsSavedGameFileExists(SaveFileType saveType);

    SavedGameExistsResult IsSavedGameExistsInFile(SaveFileType saveType);

    bool IsSavedGameFileNewerThan(SaveFileType saveFile1, SaveFileType saveFile2);

    /// <summary>Makes a copy the running game.</summary>
    LoadGameResult LoadAll(out SavedGameMeta meta, SaveFileType saveType);

    /// <summary>Reads a copy into a world of its own, to look at; only while no game runs.</summary>
    SaveFileContent? LoadGame(SaveFileType saveType);

    /// <summary>A look into a copy may still be under way when the player has turned to something else.</summary>
    void AwaitReading();

    SavedGameMeta? LoadMetadata(SaveFileType saveType, bool withScreenshot);

    /// <summary>Like <see cref="LoadMetadata"/>, but a missing file or section is no error.</summary>
    SavedGameMeta? LoadMetadataIfExists(SaveFileType saveType, bool withScreenshot);

    TextureHolder? LoadScreenshot(string path);

    bool LoadAccountInfoIfExists(SaveFileType saveType);

    bool LoadRateGameManager(SaveFileType saveType);

    void LoadPostProcessEngineMain();

    bool CopyMainTo(SaveFileType saveFileType);

    bool CopyToMain(SaveFileType saveFileType);

    /// <summary>The game that is pushed aside becomes the backup.</summary>
    bool MoveToMain(SaveFileType saveFileType);

    bool CopyToBroken(SaveFileType saveFileType);

    /// <summary>Works where a copy fails: on a full disk, and for a file that cannot be read.</summary>
    bool MoveToBroken(SaveFileType saveFileType);

    /// <summary>Takes the game out of the main file; its identity and the account statistics stay.</summary>
    bool RemoveSavedGame();

    bool RemoveSaveGameFileByType(SaveFileType type);

    /// <summary>The captains who wait while another flies, the one who flew last first.</summary>
    List<SavedGameMeta> FindWaiting();

    /// <summary>The game is played or waits here.</summary>
    bool Keeps(Guid game);

    /// <summary>Lets the game of a whole save file wait here.</summary>
    bool AddWaiting(byte[] saveFile);

    /// <summary>The game and its copies make room for another's, and wait in a folder of their own.</summary>
    bool SetAside();

    /// <summary>Changes places with the game that is being played.</summary>
    bool BringBack(Guid game);

    /// <summary>Deletes a game that waits.</summary>
    bool RemoveWaiting(Guid game);
}
