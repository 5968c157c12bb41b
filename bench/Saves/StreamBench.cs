namespace Vexils.Bench.Saves;

/// <summary>
/// A million mixed values through the save archive, against the same bytes through .NET's own writer and reader.
/// </summary>
internal static class StreamBench
{
    private const int ValuesPerRecord = 8;
    private const int Records = 1_000_000 / ValuesPerRecord;
    private const int Capacity = 5 << 20;
    private const int Rounds = 60;

    public static void Run(string[] args)
    {
        var records = new Record[Records];
        for (int i = 0; i < Records; i++)
        {
            records[i] = new Record { id = i, count = -i, angle = i / 3f, alive = i % 2 == 0,
                kind = (ItemType)(i % 70) };
        }

        var archive = SaveArchive.ForWriting(Capacity);
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        Pass(archive, records);
        long allocated = GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
        byte[] bytes = archive.ToArray();
        var reader = SaveArchive.ForReading(bytes);
        allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        Pass(reader, records);
        allocated += GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;

        double write = Best(() => Pass(SaveArchive.ForWriting(Capacity), records));
        double read = Best(() => Pass(SaveArchive.ForReading(bytes), records));
        double plainWrite = Best(() => WritePlain(new BinaryWriter(new MemoryStream(Capacity)), records));
        double plainRead = Best(() => ReadPlain(new BinaryReader(new MemoryStream(bytes)), records));
        Console.WriteLine($"bytes: {bytes.Length}");
        Console.WriteLine($"allocated bytes: {allocated}");
        Console.WriteLine($"write ms: {write:F2}");
        Console.WriteLine($"read ms: {read:F2}");
        Console.WriteLine($"write speed against BinaryWriter: {plainWrite / write:F2}");
        Console.WriteLine($"read speed against BinaryReader: {plainRead / read:F2}");
    }

    private static double Best(Action work) => Enumerable.Range(0, Rounds).Min(_ => Frames.Milliseconds(work));

    private static void Pass(SaveArchive archive, Record[] records)
    {
        foreach (ref var record in records.AsSpan())
        {
            archive.Value(ref record.id);
            archive.Value(ref record.count);
            archive.Value(ref record.angle);
            archive.Value(ref record.alive);
            archive.Value(ref record.kind);
            archive.Value(ref record.level);
            archive.Value(ref record.seed);
            archive.Value(ref record.place);
        }
    }

    private static void WritePlain(BinaryWriter writer, Record[] records)
    {
        foreach (ref var record in records.AsSpan())
        {
            writer.Write(record.id);
            writer.Write(record.count);
            writer.Write(record.angle);
            writer.Write(record.alive);
            writer.Write((int)record.kind);
            writer.Write(record.level);
            writer.Write(record.seed);
            writer.Write(record.place.X);
            writer.Write(record.place.Y);
        }
    }

    private static void ReadPlain(BinaryReader reader, Record[] records)
    {
        foreach (ref var record in records.AsSpan())
        {
            record.id = reader.ReadInt64();
            record.count = reader.ReadInt32();
            record.angle = reader.ReadSingle();
            record.alive = reader.ReadBoolean();
            record.kind = (ItemType)reader.ReadInt32();
            record.level = reader.ReadByte();
            record.seed = reader.ReadUInt32();
            record.place = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        }
    }

    private struct Record
    {
        public long id;
        public int count;
        public float angle;
        public bool alive;
        public ItemType kind;
        public byte level;
        public uint seed;
        public Vector2 place;
    }
}
