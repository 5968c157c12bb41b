namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    public SpaceportType PortType() => SpaceportType.Planet;

    public Character[] GetLandedActors() => [.. landedActors];

    public List<Character> GetLandedActorsList() => landedActors;

    public bool IsLandingAllowed(Character actor) => Docking.Admits(owner, actor);

    public void SetLanded(ICanLand landing)
    {
        var actor = (Character)landing;
        if (landedActors.Contains(actor))
            return;

        landedActors.Add(actor);
        if (owner != OwnerType.None)
            Docking.RefuelAndRearm(actor.ship);
    }

    public void SetTakeOff(ICanLand takingOff) => landedActors.Remove((Character)takingOff);

    /// <summary>What the government says to the player today.</summary>
    public string GovGreeting() => new GovernmentGreeting(this, GameController.Instance.player!).Choose();

    /// <summary>The same, where it is about these goods.</summary>
    public string? GovTipOn(ItemType goods) =>
        new GovernmentGreeting(this, GameController.Instance.player!).TipOn(goods);

    /// <summary>What another planet pays, where it is about that.</summary>
    public KnownPrice? GovTipOnPrice() =>
        new GovernmentGreeting(this, GameController.Instance.player!).PriceElsewhere();
}
