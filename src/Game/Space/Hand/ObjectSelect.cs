using Vexils.Game.Space.Paths;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space.Hand;

/// <summary>
/// What a selection does in space: ranges are drawn, and the camera goes to what can't be seen well. It ends when a day
/// starts or the thing is gone.
/// </summary>
public sealed class ObjectSelect : Component
{
    /// <summary>The camera waits out a double click, or it would pull the thing from under the second one.</summary>
    public const float FollowsAfter = .45f;

    private MovieObject? selected;
    private RangeCircle? blastRange;
    private double? followAt;

    private static TheMovie Movie => TheMovie.Instance;

    protected override void OnEnabled()
    {
        SpaceSelection.Changed += OnSelectionChanged;
        Movie.Removed += OnVisibleObjHide;
    }

    protected override void OnDisabled()
    {
        SpaceSelection.HideSelection();
        SpaceSelection.Changed -= OnSelectionChanged;
        Movie.Removed -= OnVisibleObjHide;
    }

    protected override void Update()
    {
        if (!GameTimeController.Instance.dayFinished)
            SpaceSelection.HideSelection();

        // Whoever has taken hold of the view in the meantime keeps it.
        if (selected is null || !(Clock.UnscaledTime >= followAt))
            return;
        followAt = null;
        if (!Mouse.IsDown || Mouse.IsOnWidget)
            SpaceCameraController.Instance?.SetFollowTarget(selected.gameObject);
    }

    private void OnVisibleObjHide(MovieObject visual)
    {
        if (visual == selected)
            SpaceSelection.HideSelection();
    }

    private void OnSelectionChanged()
    {
        var next = Movie.FindMovieObject(SpaceSelection.Selected as ILogicObject);
        followAt = next is null || SpaceCameraController.Instance?.Shows(next.Place) == true
            ? null
            : Clock.UnscaledTime + FollowsAfter;
        if (next == selected)
            return;

        if (selected is not null)
            Drop(selected);
        selected = next;
        Movie.moviePlayer?.SetScanerRadiusActive(next is not null);
        if (next is not null)
            Take(next);
    }

    private void Take(MovieObject visual)
    {
        if (visual.logic is SpaceContainer { item: ArtefactBomb bomb })
            blastRange = visual.gameObject.Spawn(new RangeCircle(bomb.Radius * LayerManager.Scale, Palette.Hostile));
        EventManager.FireEvent(new SpaceObjectSelectedEvent(visual.logic));
    }

    private void Drop(MovieObject visual)
    {
        blastRange?.Object.Destroy();
        blastRange = null;
        EventManager.FireEvent(new SpaceObjectDeselectedEvent(visual.logic));
    }
}
