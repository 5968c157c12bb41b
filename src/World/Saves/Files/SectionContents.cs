using System.Buffers.Binary;
using System.IO.Compression;

namespace Vexils.World.Saves.Files;

/// <summary>What the sections of a save file hold.</summary>
public static class SectionContents
{
    private const int MaxGameLength = 256 << 20;

    /// <summary>No gzip stream unpacks to more than this many times its size.</summary>
    private const int MaxCompressionRatio = 1032;

    extension(SolidSavedGameFile file)
    {
        public SavedGameMeta ReadMeta() => SavedGameMeta.DecodeFromBinary(file.ReadSection(SavedGameFileSection.Meta));

        public void WriteMeta(SavedGameMeta meta) =>
            file.WriteSection(SavedGameFileSection.Meta, meta.EncodeToBinary());

        public TextureHolder ReadScreenshot()
        {
            if (!file.SectionExists(SavedGameFileSection.Screenshot))
                return TextureHolder.None;

            var archive = SaveArchive.ForReading(file.ReadSection(SavedGameFileSection.Screenshot));
            return TextureHolder.FromJPG(archive.Values(Array.Empty<byte>()));
        }

        public TextureHolder ReadScreenshotIfIntact()
        {
            try
            {
                return file.ReadScreenshot();
            }
            catch (Exception error) when (error is InvalidDataException or ArgumentException)
            {
                Log.ExceptionWarning(
                    LogCategoryType.BinSaveManager, error, "Screenshot loading from '{0}' failed", file.Path);
                return TextureHolder.None;
            }
        }

        public void WriteScreenshot(TextureHolder screenshot)
        {
            file.RemoveSection(SavedGameFileSection.Screenshot);
            if (screenshot.ToJPG() is { } picture)
            {
                var archive = SaveArchive.ForWriting();
                archive.Values(picture);
                file.WriteSection(SavedGameFileSection.Screenshot, archive.Written.Span);
            }
        }

        /// <summary>Only a later version of this program can read the game.</summary>
        public bool IsGameNewer
        {
            get
            {
                if (!file.IsIntact(SavedGameFileSection.Game)
                    || file.ReadSection(SavedGameFileSection.Game) is not { Length: > sizeof(int) } packed)
                {
                    return false;
                }

                try
                {
                    Span<byte> head = stackalloc byte[GameHead.Length];
                    using var gzip = Unpack(packed);
                    return GameHead.IsNewer(head[..gzip.ReadAtLeast(head, head.Length, throwOnEndOfStream: false)]);
                }
                catch (InvalidDataException)
                {
                    return false;
                }
            }
        }

        public byte[] ReadGame()
        {
            byte[] packed = file.ReadSection(SavedGameFileSection.Game);
            int length = SaveArchive.ForReading(packed).Value(0);
            if (length is < 0 or > MaxGameLength || length > (long)packed.Length * MaxCompressionRatio)
                throw new InvalidDataException($"Impossible length of the game: {length}");

            byte[] game = GC.AllocateUninitializedArray<byte>(length);
            using var gzip = Unpack(packed);
            if (gzip.ReadAtLeast(game, length, throwOnEndOfStream: false) < length || gzip.ReadByte() >= 0)
                throw new InvalidDataException($"The game does not unpack to its {length} bytes");

            if (!file.GameHadNoChecksum)
                GameHead.RenameLayoutWithChecksum(game);

            return game;
        }

        /// <summary>The length of the game, then the game packed with gzip.</summary>
        public void WriteGame(ReadOnlySpan<byte> game, CompressionLevel level = CompressionLevel.Fastest)
        {
            var packed = new MemoryStream(game.Length / 2);
            Span<byte> length = stackalloc byte[sizeof(int)];
            BinaryPrimitives.WriteInt32LittleEndian(length, game.Length);
            packed.Write(length);
            using (var gzip = new GZipStream(packed, level, leaveOpen: true))
            {
                gzip.Write(game);
            }

            file.WriteSection(SavedGameFileSection.Game, packed.GetBuffer().AsSpan(0, (int)packed.Length));
        }
    }

    private static GZipStream Unpack(byte[] packed) =>
        new(new MemoryStream(packed, sizeof(int), packed.Length - sizeof(int)), CompressionMode.Decompress);
}
