namespace Vexils.World.Tests.Config;

public sealed class PreferenceTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Settings_are_on_the_disk_at_once_and_survive_initialize()
    {
        GameSettings.SetMusicVolume(0.25f);
        GameSettings.EnableCasualAttackMode(false);
        string written = UserFolders.PreferencesFile;

        UserFolders.Root = Directory.CreateDirectory(Path.Combine(game.Folder, "next run")).FullName;
        File.Copy(written, UserFolders.PreferencesFile);
        GameSettings.Initialize();

        Assert.Equal((0.25f, 1), (GameSettings.GetMusicVolume(), GameSettings.GetSFXVolume()));
        Assert.False(GameSettings.IsCasualAttackMode());
    }

    [Fact]
    public void Whoever_reads_a_setting_does_not_wait_for_the_disk()
    {
        var writer = new Thread(() => GameSettings.SetMusicVolume(.25f));
        var reader = new Thread(() => SpinWait.SpinUntil(() => GameSettings.GetMusicVolume() == .25f));
        using (FileLock.AcquireWriterLock(UserFolders.PreferencesFile))
        {
            writer.Start();
            reader.Start();
            Assert.True(reader.Join(TimeSpan.FromSeconds(10)));
            Assert.True(writer.IsAlive);
        }

        writer.Join();
    }

    [Theory]
    [InlineData("{ \"MusicVolume\": 0.")]
    [InlineData("[1, 2]")]
    [InlineData("{ \"MusicVolume\": \"loud\" }")]
    public void A_damaged_file_gives_the_defaults(string contents)
    {
        UserFolders.Root = Directory.CreateDirectory(Path.Combine(game.Folder, "next run")).FullName;
        File.WriteAllText(UserFolders.PreferencesFile, contents);

        Assert.Equal(1, GameSettings.GetMusicVolume());
    }

    [Fact]
    public void The_intro_gives_the_attack_mode_back_once()
    {
        GameSettings.EnableCasualAttackMode(false);
        GameSettings.ChangeAttackTypeOnIntroStart();
        GameSettings.ChangeAttackTypeOnIntroStart();
        Assert.True(GameSettings.IsCasualAttackMode());

        GameSettings.RestoreAttackTypeAfterIntro();
        Assert.False(GameSettings.IsCasualAttackMode());

        GameSettings.EnableCasualAttackMode(true);
        GameSettings.RestoreAttackTypeAfterIntro();
        Assert.True(GameSettings.IsCasualAttackMode());
    }
}
