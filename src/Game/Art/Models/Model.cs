namespace Vexils.Game.Art.Models;

/// <summary>
/// A casting in all its grades, shared by everyone who shows it. Asking for a model costs next to nothing: a grade
/// is read from disk or meshed on a worker when it is first wanted.
/// </summary>
public sealed class Model
{
    private const int GradeCount = (int)Grade.Fine + 1;

    private static readonly Dictionary<string, Model> known = [];

    /// <summary>
    /// One at a time, so that the first to be wanted is the first to appear. Portraits and icons have a foundry of
    /// their own: until they are there, the interface shows an empty frame, and a full sky keeps the other one busy.
    /// </summary>
    private static readonly SemaphoreSlim foundry = new(1), smallFoundry = new(1);

    private readonly Casting casting;
    private readonly string fingerprint;
    private readonly Slot[] slots = new Slot[GradeCount];

    private Model(Casting casting, string fingerprint) => (this.casting, this.fingerprint) = (casting, fingerprint);

    /// <summary>Without one, every start meshes anew.</summary>
    public static MeshCache? Cache { get; set; }

    public Bounds Bounds => casting.Bounds;
    public float Plates => casting.Plates;

    public static Model Of(Casting casting)
    {
        string fingerprint = casting.Fingerprint();
        if (!known.TryGetValue(fingerprint, out var model))
            known[fingerprint] = model = new(casting, fingerprint);
        return model;
    }

    /// <summary>The grade whose triangles are a few pixels large.</summary>
    public static Grade GradeFor(float pixelsPerUnit) => pixelsPerUnit switch
    {
        < 50 => Grade.Coarse,
        < 90 => Grade.Small,
        < 160 => Grade.Flight,
        < 300 => Grade.Near,

        // Without a card, the finest grade alone costs more than all the rest of a frame.
        < 520 when !GameWindow.HasGraphicsCard => Grade.Near,
        _ => Grade.Fine,
    };

    /// <summary>Whether the grade is there, without asking for it.</summary>
    public bool Holds(Grade grade) => slots[(int)grade].Mesh is { IsDestroyed: false };

    /// <summary>Has the grade made if need be, and tells whether it is there.</summary>
    /// <param name="isForStill">Nothing else can be shown in its place.</param>
    public bool Prepare(Grade grade, bool isForStill = false)
    {
        ref var slot = ref slots[(int)grade];
        if (!Holds(grade) && slot.Work is null)
            Begin(grade, isForStill ? smallFoundry : foundry);
        return Take(ref slot) is not null;
    }

    /// <summary>The wanted grade; while that is being made the nearest one at hand, or none.</summary>
    public Mesh? MeshFor(Grade wanted)
    {
        Prepare(wanted);
        for (int step = 0; step < GradeCount; step++)
        {
            int coarser = (int)wanted - step, finer = (int)wanted + step;
            if (coarser >= 0 && Take(ref slots[coarser]) is { } coarse)
                return coarse;
            if (finer < GradeCount && Take(ref slots[finer]) is { } fine)
                return fine;
        }
        return null;
    }

    private static Mesh? Take(ref Slot slot)
    {
        if (slot.Work is { IsCompleted: true } work)
        {
            if (work.Exception is not null)
                Problems.Report("A model could not be meshed.", work.Exception);
            (slot.Mesh, slot.Work) = (new Mesh(work.IsCompletedSuccessfully ? work.Result : []), null);
        }
        if (slot.Mesh is not { IsDestroyed: false } mesh)
            return null;
        CardMemory.Use(mesh, mesh.Bytes);
        return mesh;
    }

    /// <summary>
    /// Whoever wants it may be gone once it is made, and only what has been taken is ever thrown away again.
    /// </summary>
    private void Begin(Grade grade, SemaphoreSlim maker)
    {
        var work = slots[(int)grade].Work = Order(grade, maker, Cache);
        work.ContinueWith(_ => Frame.Once(() => Take(ref slots[(int)grade])), TaskScheduler.Default);
    }

    /// <param name="cache">The one at the time of the order, whatever has taken its place since.</param>
    private Task<MeshData[]> Order(Grade grade, SemaphoreSlim maker, MeshCache? cache) => Baking.OnWorker(async () =>
    {
        string name = $"{fingerprint}-{grade}";
        if (cache?.Read(name) is { } kept)
            return kept;
        await maker.WaitAsync();
        try
        {
            var pieces = casting.Cast(grade);
            cache?.Write(name, pieces);
            return pieces;
        }
        finally
        {
            maker.Release();
        }
    });

    private record struct Slot(Mesh? Mesh, Task<MeshData[]>? Work);
}
