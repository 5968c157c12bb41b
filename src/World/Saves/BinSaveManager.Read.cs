using System.Diagnostics;

namespace Vexils.World.Saves;

public sealed partial class BinSaveManager
{
    private const int LastVersionWithOldTutorial = 26;

    // What is being read stands in for the running world, and there is only one.
    private static readonly Lock Reading = new();

    private int versionLoaded = SerializationSettings.Version;

    public LoadGameResult LoadAll(out SavedGameMeta meta, SaveFileType saveType)
    {
        using var timed = PerfTimerManager.Measure(PerfTimerType.Load);
        meta = new SavedGameMeta();
        var watch = Stopwatch.StartNew();
        var result = LoadGameResult.Broken;
        try
        {
            var file = Open(saveType);
            var outcome = InstallGame(file);
            meta = LoadSmallSections(file);
            result = outcome;
        }
        catch (NewerVersionException error)
        {
            result = LoadGameResult.Newer;
            Log.Warning(Category, "'{0}' is left alone: {1}", paths[saveType], error.Message);
        }
        catch (Exception error)
        {
            if (error is OutOfMemoryException)
                Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, "Out of memory");

            Log.Exception(Category, error, "Load all from '{0}' failed:", paths[saveType]);
        }

        Log.Debug(Category, "Load all result: {0} Time: {1}ms", result, watch.ElapsedMilliseconds);
        return result;
    }

    public SaveFileContent? LoadGame(SaveFileType saveType) =>
        Try("Game reading from '{0}' failed:", paths[saveType], () =>
    {
        using var one = Reading.EnterScope();
        var content = SaveFileContent.Apart();
        content.Load(Open(saveType).ReadGame());
        return content;
    });

    public void AwaitReading() => Reading.EnterScope().Dispose();

    public SavedGameMeta? LoadMetadata(SaveFileType saveType, bool withScreenshot) =>
        Try("Metadata reading from '{0}' failed", paths[saveType], () => ReadMeta(Open(saveType), withScreenshot));

    public SavedGameMeta? LoadMetadataIfExists(SaveFileType saveType, bool withScreenshot) =>
        Try("Metadata reading from '{0}' failed", paths[saveType], () =>
            OpenIfExists(paths[saveType]) is { } file && file.SectionExists(SavedGameFileSection.Meta)
                ? ReadMeta(file, withScreenshot)
                : null);

    public TextureHolder? LoadScreenshot(string path) =>
        Try("Screenshot reading from '{0}' failed", path, () => SolidSavedGameFile.OpenForRead(path).ReadScreenshot());

    public bool LoadAccountInfoIfExists(SaveFileType saveType) => !IsSavedGameFileExists(saveType) || Try(
        "AccountInfo reading from '{0}' failed", paths[saveType],
        () => ReadSection(Open(saveType), SavedGameFileSection.AccountInfo, Account));

    public bool LoadRateGameManager(SaveFileType saveType) => Try(
        "Rate game reading from '{0}' failed", paths[saveType],
        () => ReadSection(Open(saveType), SavedGameFileSection.RateGame, RateGame));

    public void LoadPostProcessEngineMain() => LoadRepairs.FixTutorialNotEndedProperly(versionLoaded);

    private static SavedGameMeta ReadMeta(SolidSavedGameFile file, bool withScreenshot) =>
        withScreenshot ? file.ReadMeta() with { Screenshot = file.ReadScreenshotIfIntact() } : file.ReadMeta();

    private static void ReadSection(SolidSavedGameFile file, SavedGameFileSection section, ISaveSectionOwner owner)
    {
        if (file.SectionExists(section))
        {
            owner.Serialize(SaveArchive.ForReading(file.ReadSection(section)));
            owner.Saved();
        }
    }

    // None of these is worth refusing a good game for.
    private static SavedGameMeta LoadSmallSections(SolidSavedGameFile file)
    {
        Try("AccountInfo loading from '{0}' failed", file.Path, () =>
            ReadSection(file, SavedGameFileSection.AccountInfo, Account));
        Try("Rate game loading from '{0}' failed", file.Path, () =>
            ReadSection(file, SavedGameFileSection.RateGame, RateGame));
        var meta = Try("Metadata loading from '{0}' failed", file.Path, () => file.ReadMeta()) ?? new SavedGameMeta();
        return meta with { Screenshot = file.ReadScreenshotIfIntact() };
    }

    private SolidSavedGameFile Open(SaveFileType saveType) =>
        OpenIfExists(paths[saveType]) ?? throw new IOException($"{saveType} saved game is not exists");

    private LoadGameResult InstallGame(SolidSavedGameFile file)
    {
        using var one = Reading.EnterScope();
        var content = SaveFileContent.Fresh(GameController.Instance, GameTimeController.Instance);
        content.Load(file.ReadGame());
        if (content.galaxy.allActors.FirstOrDefault() is not Player)
            throw new InvalidDataException("The first actor of the galaxy is not the player.");

        content.Install();
        versionLoaded = content.Version;
        if (LoadRepairs.Run(versionLoaded))
            GameController.Instance.Save(null, null, true);

        if (versionLoaded <= LastVersionWithOldTutorial && ServiceLocator.Get<ITutorialService>().IsTutorialActive())
            return LoadGameResult.OldTutorial;

        return content.servicesLoadSuccess ? LoadGameResult.Ok : LoadGameResult.OkNoServices;
    }
}
