using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;
using Vexils.Game.Space.Paths;

namespace Vexils.Game.Space.Visuals;

/// <summary>Loot adrift, or on the hook of whoever takes it.</summary>
public sealed class MovieSpaceContainer(SpaceContainer container) : MovieObject(container)
{
    private const float Size = .5f, BombSize = .75f;
    private const float GlowRadius = 2.2f;
    private const float ShrinksTo = .6f, ShrinksIn = .6f, VanishesIn = .25f;

    /// <summary>Loot is small and mostly dark, and must not be missed.</summary>
    private static readonly Colour glow = Palette.Credits.Mix(Colour.Black, .55f);

    private RangeCircle? hookRange;

    public override SpaceContainer logic => container;

    /// <summary>The player means to take it; a circle shows from where the hook reaches it.</summary>
    public bool IsPickUpMarked
    {
        get;
        internal set
        {
            field = value;
            hookRange?.Object.Destroy();
            float reach = value ? ThePlayer?.ship.CalculateCargohookRadiusSelf() ?? 0 : 0;
            hookRange = reach > 0
                ? gameObject.Spawn(new RangeCircle(reach * LayerManager.Scale, Palette.Friendly))
                : null;
        }
    }

    protected override Vector2 LogicPosition => logic.Position;

    internal override void Create(SpaceStage stage)
    {
        base.Create(stage);
        IsPickUpMarked = ThePlayer?.pickUpMarks.Exists(mark => mark.spaceContainer == logic) ?? false;
    }

    internal override void OnTurnEnd() => hookRange?.IsEnabled = false;

    internal override bool OnTurnStart()
    {
        hookRange?.IsEnabled = true;
        return base.OnTurnStart();
    }

    internal override void Retire()
    {
        base.Retire();
        IsPickUpMarked = false;
    }

    /// <summary>Its pull is reported step by step, and the path is only the record of one that nobody saw.</summary>
    internal override void UpdatePath(List<Vector2> path) { }

    internal void StartMoving()
    {
        ResetView();
        Body.StartRoutine(Resize(1, ShrinksTo, ShrinksIn));
    }

    internal void ResetView()
    {
        Body.StopRoutines();
        Body.Transform.LocalScale = new Vector3(Radius);
    }

    internal void VanishInto(MovieObject? taker)
    {
        Glide.Leader = taker?.gameObject;
        Body.StopRoutines();
        Body.StartRoutine(Resize(1, 0, VanishesIn));
        gameObject.DestroyAfter(VanishesIn);
    }

    protected override void BuildBody()
    {
        Radius = logic.item?.type == ItemType.ArtefactBomb ? BombSize : Size;
        var model = Pictures.ContainerOf(logic.item);
        NearLook = Body.AddComponent(new ModelLook(model) { Spin = MovieAsteroid.Tumble() });
        Body.AddComponent(new GlowLook(glow, GlowRadius) { Order = DrawOrder.Trails });
        ResetView();
    }

    internal override bool GiveObviousOrder()
    {
        // A second order would take the first one back.
        if (ThePlayer!.GoingToTakeItem(logic))
            Orders.SetOrderTakeDrop(logic, withMove: false);
        return Orders.SetOrderTakeDrop(logic, withMove: true);
    }
}
