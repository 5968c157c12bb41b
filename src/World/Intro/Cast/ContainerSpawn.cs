namespace Vexils.World.Intro.Cast;

/// <summary>Something that floats about until it is taken.</summary>
public sealed class ContainerSpawn : AbstractSpawn
{
    public ItemType Item = ItemType.Medicine;
    public int Size = 1;
    public int Level = 1;
    public OwnerType Owner = OwnerType.People;

    public override SpaceContainer Spawn(Star star, bool warp)
    {
        var item = ServiceLocator.Get<IItemService>().CreateItem(Item, Size, Level, Owner, false);
        var container = new SpaceContainer(star, item, SpaceContainer.EndlessLife);
        container.SetDirectPosition(Place);
        star.AddDropItem(container);
        Front.Movie.AddEvent(new DropContainerEvent(IMovieService.STEP_NOW, container));
        return container;
    }

    public override void Remove(Star star, ITargetObject spawned)
    {
        var container = (SpaceContainer)spawned;
        container.isAlive = false;
        star.RemoveDropItem(container);
    }
}
