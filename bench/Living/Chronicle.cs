namespace Vexils.Bench.Living;

/// <summary>
/// A galaxy that is played without a window while the player, who cannot be hurt, sits in the home port.
/// </summary>
internal sealed class Chronicle : IDisposable
{
    public const int DaysInYear = 365;

    private readonly string folder = Directory.CreateTempSubdirectory("vexils-bench-").FullName;
    private readonly List<LogData> errors = [];

    public Chronicle(int seed)
    {
        UserFolders.Root = folder;
        Log.ErrorReported += errors.Add;
        ThreadHelper.Create();
        LocalizationManager.LoadMain(Language.English);
        GameData.Load();
        WorldStart.SetupServices();
        GameController.CreateNewGame(new PlayerChoices("Bench", RaceType.People, default), seed);
        GameController.Instance.player!.isGod = true;
    }

    public static int Option(string[] args, string name, int usual) =>
        Array.IndexOf(args, name) is >= 0 and var place ? int.Parse(args[place + 1]) : usual;

    public static void PlayYear(Action afterEachDay)
    {
        for (int day = 0; day < DaysInYear; day++)
        {
            if (!GameTimeController.Instance.PlayDay())
                throw new InvalidOperationException($"Day {Galaxy.Instance.turn} does not start");

            ThreadHelper.Tick();
            afterEachDay();
        }
    }

    public void Dispose()
    {
        GameController.ResetGame();
        Log.ErrorReported -= errors.Add;
        Log.Instance.Deinit();
        Directory.Delete(folder, recursive: true);

        Console.WriteLine($"errors: {errors.Count}");
        foreach (LogData error in errors.DistinctBy(error => error.Exception?.StackTrace).Take(5))
            Console.Error.WriteLine($"{error} {error.Exception}");
        if (errors.Count > 0)
            Environment.ExitCode = 1;
    }
}
