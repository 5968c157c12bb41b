using System.Diagnostics;

namespace Vexils.World.Tests.Saves;

public class KilledWhileSavingTests
{
    private const string FolderVariable = "VEXILS_SAVE_FOREVER_IN";
    private const int GameLength = 300_000;

    [Fact]
    public void The_last_completed_save_survives()
    {
        using var game = TestGame.Empty();
        string completedPath = Path.Combine(game.Folder, "completed");
        for (int attempt = 0; attempt < 4; attempt++)
        {
            File.WriteAllBytes(completedPath, []);
            int before = new BinSaveManager().LoadMetadataIfExists(SaveFileType.Main, false)?.Version ?? 0;
            using var child = StartSaving(game.Folder);
            bool isSaving = SpinWait.SpinUntil(() => new FileInfo(completedPath).Length > 0, TimeSpan.FromMinutes(1));
            Thread.Sleep(7 * attempt);
            child.Kill();
            child.WaitForExit();

            Assert.True(isSaving);
            var file = SolidSavedGameFile.OpenForRead(new BinSaveManager().GetSavedGamePath(SaveFileType.Main));
            Assert.InRange(file.ReadMeta().Version - before - new FileInfo(completedPath).Length, 0, 1);
            Assert.Equal(GameLength, file.ReadGame().Length);
        }
    }

    /// <summary>The process to be killed. It notes each completed save with one byte.</summary>
    [Fact(Explicit = true)]
    public void Save_forever()
    {
        string folder = Environment.GetEnvironmentVariable(FolderVariable)!;
        ServiceLocator.Set<IDateTimeProvider>(new DateTimeProvider());
        var saves = new BinSaveManager(folder);
        var snapshot = new SaveSnapshot(
            SavedGameMeta.CreateNew(), new Random(1).GetItems<byte>([1, 2, 3], GameLength), null, null);
        while (saves.SaveAll(snapshot))
            File.AppendAllBytes(Path.Combine(folder, "completed"), [1]);
    }

    private static Process StartSaving(string folder)
    {
        string program = Path.ChangeExtension(
            typeof(KilledWhileSavingTests).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null);
        string[] arguments = ["-explicit", "only", "-method", $"*.{nameof(Save_forever)}"];
        return Process.Start(new ProcessStartInfo(program, arguments)
        {
            RedirectStandardOutput = true,
            Environment = { [FolderVariable] = folder },
        })!;
    }
}
