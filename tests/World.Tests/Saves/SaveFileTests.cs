using static Vexils.World.Tests.Saves.SaveFolder;

namespace Vexils.World.Tests.Saves;

public sealed class SaveFileTests : IDisposable
{
    private const int InScreenshot = 400;

    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Sections_stand_at_their_places()
    {
        Assert.True(Service.SaveAll(Marked(1) with { Account = [1], RateGame = [2] }));
        Assert.True(Service.SaveScreenshot(Picture(81900)));

        string hex = Convert.ToHexString(File.ReadAllBytes(Main));
        Assert.StartsWith("01BA6CAC83C4FAB94782DACCD0468317B1020000000101010101", hex);
        Assert.All([64, 320, 82240, 82768, 83296], at =>
            Assert.Equal("2C9280C0760E0C4190D1EACEACE89E69", hex.Substring(2 * at, 32)));
        Assert.Equal(81900, Service.LoadScreenshot(Main)!.ToJPG()!.Length);
        Assert.Equal(1, MarkOf(Main));
    }

    [Fact]
    public void Every_fifth_save_keeps_its_predecessor_and_all_are_one_game()
    {
        Service.SaveAll(Marked(0));
        var first = Service.LoadMetadata(SaveFileType.Main, false)!;
        var backups = new List<int>();
        for (byte mark = 1; mark <= 10; mark++)
        {
            Service.SaveAll(Marked(mark));
            backups.Add(Service.IsSavedGameFileExists(SaveFileType.Backup) ? MarkOf(PathOf(SaveFileType.Backup)) : -1);
        }

        var last = Service.LoadMetadata(SaveFileType.Main, false)!;
        Assert.Equal([-1, -1, -1, -1, 4, 4, 4, 4, 4, 9], backups);
        Assert.Equal((1, 11, first.Uid), (first.Version, last.Version, last.Uid));
    }

    [Fact]
    public void What_does_not_fit_costs_neither_the_game_nor_the_old_section()
    {
        string longText = new('ж', 100);
        Service.SaveAll(Marked(1) with { Account = [7] });
        var snapshot = Marked(2) with { Account = new byte[513] };
        var meta = snapshot.Meta with
        {
            Screenshot = Picture(81901), DeviceUid = longText, DeviceName = longText, DeviceModel = longText,
                PlayFabID = longText,
        };

        Assert.True(Service.SaveAll(snapshot with { Meta = meta }));
        var read = Service.LoadMetadata(SaveFileType.Main, true)!;
        Assert.True(read.Screenshot.Empty);
        Assert.Equal(longText[..26], read.DeviceName);
        Assert.Equal(7, SolidSavedGameFile.OpenForRead(Main).ReadSection(SavedGameFileSection.AccountInfo)[0]);
        Assert.Equal(2, MarkOf(Main));
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void A_spoilt_picture_is_only_a_missing_picture()
    {
        Service.SaveAll(Marked(1));
        Service.SaveScreenshot(Picture(1000));
        Spoil(Main, InScreenshot);
        Assert.True(Service.LoadMetadata(SaveFileType.Main, true)!.Screenshot.Empty);
        Assert.Equal(1, MarkOf(Main));
        Assert.Single(game.TakeErrors());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(40)]
    public void A_small_write_leaves_a_damaged_file_alone_and_a_full_save_sets_it_aside(int bytesWiped)
    {
        const int Flags = 21;
        Service.SaveAll(Marked(1));
        byte[] damaged = File.ReadAllBytes(Main);
        Array.Clear(damaged, Flags, bytesWiped);
        File.WriteAllBytes(Main, damaged);

        Assert.False(Service.SaveScreenshot(Picture(100)));
        Assert.Equal(damaged, File.ReadAllBytes(Main));
        Assert.Equal(SavedGameExistsResult.Broken, Service.IsSavedGameExistsInFile(SaveFileType.Main));

        Assert.True(Service.SaveAll(Marked(2)));
        Assert.Equal(damaged, File.ReadAllBytes(Main + ".broken"));
        Assert.Equal(3, game.TakeErrors().Count);
    }

    [Fact]
    public void A_failed_write_is_reported_and_leaves_the_old_save()
    {
        Service.SaveAll(Marked(1));
        Directory.CreateDirectory(Main + ".tmp");
        Assert.False(Service.SaveAll(Marked(2)));
        Assert.Equal(1, MarkOf(Main));
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void A_small_write_starts_no_empty_file_in_front_of_a_copy_that_cannot_be_restored_now()
    {
        Service.SaveAll(Marked(1));
        File.Move(Main, PathOf(SaveFileType.Backup));
        using (File.Open(PathOf(SaveFileType.Backup), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.False(Service.SaveScreenshot(Picture(100)));

        Assert.True(LoadGameCommand.IsSavedGameExists);
        Assert.Single(game.TakeErrors());
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 2)]
    public void A_missing_main_file_comes_back_from_the_newest_whole_copy(bool isTmpWhole, int restored)
    {
        string[] copies = [PathOf(SaveFileType.LastGood), PathOf(SaveFileType.Backup), Main + ".tmp"];
        for (byte mark = 1; mark <= copies.Length; mark++)
        {
            Service.SaveAll(Marked(mark));
            File.WriteAllBytes(copies[mark - 1], File.ReadAllBytes(Main)[..^(mark == 3 && !isTmpWhole ? 5 : 0)]);
            File.SetLastWriteTimeUtc(copies[mark - 1], new DateTime(2020, 1, mark));
            File.Move(Main, Main + ".tmp.leftover", overwrite: true);
        }

        _ = new BinSaveManager();
        Assert.Equal(restored, MarkOf(Main));
        Assert.False(File.Exists(Main + ".tmp.leftover"));
    }

    [Fact]
    public void Removing_the_game_keeps_its_identity_and_the_account()
    {
        Service.SaveAll(Marked(1) with { Account = [7] });
        var before = Service.LoadMetadata(SaveFileType.Main, false)!;
        Service.CopyMainTo(SaveFileType.LastGood);

        long length = new FileInfo(Main).Length;
        Assert.True(Service.RemoveSavedGame());
        Assert.True(new FileInfo(Main).Length < length, "the room of the game is free again");
        var after = Service.LoadMetadata(SaveFileType.Main, false)!;
        Assert.Equal((before.Uid, 2, true), (after.Uid, after.Version, after.Played));
        Assert.True(SolidSavedGameFile.OpenForRead(Main).IsIntact(SavedGameFileSection.AccountInfo));
        Assert.False(LoadGameCommand.IsSavedGameExists);
    }

    [Fact]
    public void A_file_from_before_there_were_checksums_is_read_and_sealed_by_the_next_save()
    {
        const int Screenshot = 320, FirstScreenshotLength = 40960, Format = 17, Checksums = 26, HeaderLength = 64;
        Service.SaveAll(Marked(1) with { Account = [7] });
        byte[] bytes = File.ReadAllBytes(Main);
        bytes[Format] = 1;
        Array.Clear(bytes, Checksums, HeaderLength - Checksums);
        File.WriteAllBytes(Main,
            [.. bytes[..(Screenshot + FirstScreenshotLength)], .. bytes[(Screenshot + 2 * FirstScreenshotLength)..]]);

        Assert.Equal(1, MarkOf(Main));
        Assert.True(Service.SaveScreenshot(Picture(81900)));
        var file = SolidSavedGameFile.OpenForRead(Main);
        Assert.Equal((1, 7), (MarkOf(Main), file.ReadSection(SavedGameFileSection.AccountInfo)[0]));
        Assert.True(file.GameHadNoChecksum);
        Assert.True(Service.SaveAll(Marked(2)));
        Assert.False(SolidSavedGameFile.OpenForRead(Main).GameHadNoChecksum);
    }

    [Fact]
    public void Separate_files_become_one()
    {
        string folder = Path.GetDirectoryName(Main)!;
        File.WriteAllBytes(Path.Combine(folder, "quicksave.bin"), [1]);
        File.WriteAllBytes(Path.Combine(folder, "dialogLog.bin"), [3]);
        File.WriteAllBytes(Path.Combine(folder, "questManager.bin"), [2]);

        _ = new BinSaveManager();
        Assert.Equal([1, 2, 3], SolidSavedGameFile.OpenForRead(Main).ReadGame());
        Assert.Equal([Main], Directory.GetFiles(folder));
    }
}
