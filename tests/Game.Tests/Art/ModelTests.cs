using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Tests.Art;

public sealed class ModelTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexils-meshes").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static Casting Ball(double radius, int colour = 0x808080)
    {
        var ball = new Sculpture();
        ball.Add(1, Egg(At(0, 0, 0), Size(radius)));
        return new Casting(ball, new Bounds(new(-1), new(1)), _ => new Coat(Colour.Rgb(colour)));
    }

    private static double VolumeOf(MeshData[] pieces) =>
        pieces.Sum(piece => piece.Indices.Select(i => piece.Vertices[i].Position).Chunk(3)
            .Sum(corners => Vector3.Dot(corners[0], Vector3.Cross(corners[1], corners[2])) / 6.0));

    [Theory]
    [InlineData(Grade.Coarse)]
    [InlineData(Grade.Flight)]
    [InlineData(Grade.Fine)]
    public void Every_grade_is_closed_and_faces_outwards(Grade grade) =>
        Assert.Equal(1, VolumeOf(Ball(.6).Cast(grade)) / (4 * Math.PI / 3 * .6 * .6 * .6), .02);

    [Fact]
    public void The_coarse_grade_has_a_fraction_of_the_triangles() =>
        Assert.True(Ball(.6).Cast(Grade.Coarse)[0].Indices.Length * 5 < Ball(.6).Cast(Grade.Flight)[0].Indices.Length);

    [Fact]
    public void Any_change_of_shape_or_colour_changes_the_name_on_disk()
    {
        Assert.Equal(Ball(.5).Fingerprint(), Ball(.5).Fingerprint());
        Assert.Distinct([Ball(.5).Fingerprint(), Ball(.501).Fingerprint(), Ball(.5, 0x808081).Fingerprint()]);
    }

    [Fact]
    public void A_kept_mesh_is_used_instead_of_meshing() => TestWindow.Run(() =>
    {
        var casting = Ball(.31);
        Model.Cache = new MeshCache(folder);
        Model.Cache.Write($"{casting.Fingerprint()}-{Grade.Flight}", [MeshData.Disc(7)]);

        Assert.Equal(7, Made(casting).TriangleCount);
    });

    [Theory]
    [InlineData("emptied", .32)]
    [InlineData("cut", .33)]
    [InlineData("flipped", .34)]
    public void A_damaged_file_is_made_anew(string damage, double radius) => TestWindow.Run(() =>
    {
        var casting = Ball(radius);
        string name = $"{casting.Fingerprint()}-{Grade.Flight}";
        Model.Cache = new MeshCache(folder);
        Model.Cache.Write(name, [MeshData.Disc(7)]);
        string file = Assert.Single(Directory.GetFiles(folder));
        byte[] bytes = File.ReadAllBytes(file);
        if (damage == "flipped")
            bytes[100] ^= 1;
        File.WriteAllBytes(file, damage switch { "emptied" => [], "cut" => bytes[..^9], _ => bytes });

        Assert.Equal(radius, Made(casting).Bounds.High.X, .01);
        Assert.Equal(casting.Cast(Grade.Flight)[0].Indices, new MeshCache(folder).Read(name)![0].Indices);
    });

    [Fact]
    public void A_folder_that_cannot_be_written_costs_no_model() => TestWindow.Run(() =>
    {
        string obstacle = Path.Combine(folder, "file");
        File.WriteAllText(obstacle, "");
        Model.Cache = new MeshCache(obstacle);

        Assert.True(Made(Ball(.35)).TriangleCount > 100);
        Assert.Single(TestWindow.TakeProblems());
    });

    [Fact]
    public void What_was_ordered_before_the_cache_changed_leaves_the_new_one_alone() => TestWindow.Run(() =>
    {
        Model.Of(Ball(.37)).Prepare(Grade.Flight);
        Model.Cache = new MeshCache(folder);

        Made(Ball(.37));
        Assert.Empty(Directory.GetFiles(folder));
    });

    [Fact]
    public void A_full_cache_lets_go_of_what_was_not_used_for_longest()
    {
        new MeshCache(folder).Write("first", [MeshData.Disc(7)]);
        var cache = new MeshCache(folder, mostBytes: 2 * new FileInfo(Directory.GetFiles(folder)[0]).Length);
        cache.Write("second", [MeshData.Disc(7)]);
        File.SetLastWriteTimeUtc(Path.Combine(folder, "first.mesh"), DateTime.UtcNow.AddDays(-2));
        File.SetLastWriteTimeUtc(Path.Combine(folder, "second.mesh"), DateTime.UtcNow.AddDays(-1));

        cache.Read("first");
        cache.Write("third", [MeshData.Disc(7)]);

        Assert.Equal(["first", "third"], Directory.GetFiles(folder).Select(Path.GetFileNameWithoutExtension).Order());
    }

    [Fact]
    public void A_model_that_was_asked_for_once_does_not_wait_in_memory_for_ever() => TestWindow.Run(() =>
    {
        var model = Model.Of(Ball(.36));
        model.Prepare(Grade.Coarse);
        TestWindow.StepUntil(() => model.Holds(Grade.Coarse));
    });

    private static Mesh Made(Casting casting)
    {
        var model = Model.Of(casting);
        TestWindow.StepUntil(() => model.Prepare(Grade.Flight));
        Model.Cache = null;
        return model.MeshFor(Grade.Flight)!;
    }
}
