
/*
 * Pins down the life of scene objects and components: callback order, destruction, failures,
 * lookups, nested transforms and the change of scenes. Several tests spawn a component that writes
 * its callbacks into a shared list, step the window and compare the list with the expected
 * sequence. xUnit makes a new instance of the class for each test, so the list starts empty.
 */
namespace Vexils.Engine.Tests.Scenes;

public class SceneTests
{
    /// <summary>
    /// Puts its name before each entry, so that several witnesses can share one list. InUpdate runs
    /// after "update" is logged, so the entry stands even if the action throws.
    /// </summary>
    private sealed class Witness(List<string> log, string name = "", int order = 0) : Component
    {
        public Action? InUpdate { get; set; }
        public override int UpdateOrder => order;

        protected override void OnCreated() => log.Add(name + "created");
        protected override void OnEnabled() => log.Add(name + "enabled");
        protected override void OnFirstFrame() => log.Add(name + "first");
        protected override void LateUpdate() => log.Add(name + "late");
        protected override void OnDisabled() => log.Add(name + "disabled");
        protected override void OnDestroyed() => log.Add(name + "destroyed");

        protected override void Update()
        {
            log.Add(name + "update");
            InUpdate?.Invoke();
        }
    }

    private readonly List<string> log = [];

    [Fact]
    public void A_component_has_its_moments_in_order_and_follows_its_ancestors() => TestWindow.Run(() =>
    {
        var parent = new SceneObject { IsActive = false };
        var witness = parent.Spawn(new Witness(log));
        TestWindow.Step();
        Assert.Equal(["created"], log);
        Assert.Equal((true, false), (witness.Object.IsActive, witness.Object.IsActiveInHierarchy));

        // Callbacks follow the activity in the hierarchy, so only "created" came while the parent
        // was off. Switching off and on between two steps logs disabled and enabled, but no second
        // "first".
        parent.IsActive = true;
        TestWindow.Step();
        parent.IsActive = false;
        parent.IsActive = true;
        TestWindow.Step();
        parent.Destroy();
        parent.Destroy();
        Assert.Equal("created enabled first update late disabled enabled update late disabled destroyed",
            string.Join(' ', log));
    });

    [Fact]
    public void What_is_destroyed_in_an_update_is_absent_at_once() => TestWindow.Run(() =>
    {
        var root = new SceneObject();
        var victim = root.Spawn(new Witness(log, "victim "));
        victim.Object.Name = "Victim";
        // Order -1 puts the killer's update before the victim's, although it was spawned later, so
        // the victim is gone before its turn in the same frame.
        var killer = root.Spawn(new Witness(log, order: -1) { InUpdate = victim.Object.Destroy });
        TestWindow.Step();

        Assert.DoesNotContain("victim update", log);
        Assert.Null(root.Find("Victim"));
        Assert.Null(victim.OrNull());
        Assert.Same(killer, root.GetBelow<Witness>());
    });

    [Fact]
    public void A_failing_component_is_reported_and_costs_the_others_nothing() => TestWindow.Run(() =>
    {
        var root = new SceneObject();
        root.Spawn(new Witness(log) { InUpdate = () => throw new FormatException() });
        root.Spawn(new Witness(log, "next "));
        TestWindow.Step();

        Assert.IsType<FormatException>(Assert.Single(TestWindow.TakeProblems()).InnerException);
        Assert.Contains("next update", log);
    });

    [Fact]
    public void Lookups_go_in_hierarchy_order_and_skip_the_hidden() => TestWindow.Run(() =>
    {
        var root = new SceneObject();
        var hidden = root.Spawn(new Witness(log));
        var deep = new SceneObject("Branch", root).Spawn(new Witness(log));
        var last = root.Spawn(new Witness(log));
        hidden.Object.IsActive = false;

        Assert.Same(deep, root.GetBelow<Witness>());
        Assert.Same(hidden, root.GetBelow<Witness>(includeInactive: true));
        // The order was hidden, Branch with deep, last. Index 0 moves last to the front, while
        // hidden stays out because it is inactive.
        last.Object.SiblingIndex = 0;
        Assert.Equal([last, deep], SceneObject.GetAll<Witness>());
        // The root cannot hang below its own descendant, as that would close a loop.
        Assert.Throws<InvalidOperationException>(() => root.Parent = deep.Object);
    });

    [Fact]
    public void A_child_moves_turns_and_grows_with_its_parent() => TestWindow.Run(() =>
    {
        var parent = new SceneObject { Transform = { LocalPosition = new(10, 0, 0), LocalScale = new(2) } };
        var child = new SceneObject("", parent) { Transform = { LocalPosition = Vector3.UnitZ } }.Transform;
        // Facing +X turns local +Z to world +X, so the child lies at 10 + 2 * 1 = 12. The way back
        // halves the world offset (0, 4, 6) to (0, 2, 3), and world +Z is local -X, which gives
        // (-3, 2, 0).
        parent.Transform.Face(Vector3.UnitX);

        Assert.Equal(0, Vector3.Distance(new(12, 0, 0), child.Position), 1e-4);
        Assert.Equal(0, Vector3.Distance(child.Matrix.Translation, child.Position), 1e-4);
        child.Position = new Vector3(10, 4, 6);
        Assert.Equal(0, Vector3.Distance(new(-3, 2, 0), child.LocalPosition), 1e-4);
    });

    [Fact]
    public void The_old_scene_goes_first_and_the_new_one_appears_whole() => TestWindow.Run(() =>
    {
        // Spawns before its first yield, so the witness exists when Load returns; the yielded
        // number is the progress.
        IEnumerable<float> Build(Scene scene)
        {
            scene.Spawn(new Witness(log, scene.Name + " "));
            yield return .5f;
        }

        var loader = new SceneLoader();
        loader.Register("old", Build);
        loader.Register("new", Build);
        loader.Load("old");
        TestWindow.Step();
        log.Clear();

        loader.Load("new");
        // There is no "new enabled" yet, because the scene stays inactive until its builder has
        // ended, one step later.
        Assert.Equal(["old disabled", "old destroyed", "new created"], log);
        Assert.Equal((true, .5f), (loader.IsLoading, loader.Progress));
        TestWindow.Step();
        Assert.Equal((false, true), (loader.IsLoading, loader.Current!.IsActive));
    });
}
