namespace Vexils.World.Tests.Foundation;

public sealed class SafeFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexils-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Elsewhere than on Windows a reader bars nobody's way.</summary>
    [Fact]
    public async Task A_file_that_a_scanner_holds_for_a_moment_is_replaced_all_the_same()
    {
        string path = Path.Combine(folder, "save");
        SafeFile.Write(path, [1]);
        var scanner = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read);
        var letGo = Task.Run(async () =>
        {
            await Task.Delay(300);
            scanner.Dispose();
        }, TestContext.Current.CancellationToken);

        SafeFile.Write(path, [2]);

        Assert.Equal([2], SafeFile.Read(path));
        await letGo;
    }
}
