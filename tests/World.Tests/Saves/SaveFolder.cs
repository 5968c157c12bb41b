namespace Vexils.World.Tests.Saves;

/// <summary>Short ways to fill, spoil and look at the save folder of the running test.</summary>
internal static class SaveFolder
{
    public static IBinarySaveService Service => ServiceLocator.Get<IBinarySaveService>();

    public static string Main => PathOf(SaveFileType.Main);

    public static string PathOf(SaveFileType copy) => Service.GetSavedGamePath(copy);

    /// <summary>A save whose game is one byte, by which it can be told from others.</summary>
    public static SaveSnapshot Marked(byte mark) =>
        new(SavedGameMeta.CreateNew() with { Played = true }, new[] { mark }, null, null);

    public static byte MarkOf(string path) => SolidSavedGameFile.OpenForRead(path).ReadGame().Single();

    public static TextureHolder Picture(int length) =>
        TextureHolder.FromJPG([0xFF, 0xD8, 0xFF, 0xE0, 0, 0, .. "JFIF"u8, .. new byte[length - 10]]);

    public static void Spoil(string path, Index offset)
    {
        byte[] bytes = File.ReadAllBytes(path);
        bytes[offset] ^= 1;
        File.WriteAllBytes(path, bytes);
    }

    public static TTask Completed<TTask>(this TTask task)
        where TTask : IStartableTask
    {
        task.Start();
        Assert.True(ThreadHelper.PumpUntil(() => task.Finished && !ThreadHelper.IsWorking, TimeSpan.FromMinutes(1)));
        return task;
    }
}
