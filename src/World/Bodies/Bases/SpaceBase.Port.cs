namespace Vexils.World.Bodies.Bases;

public sealed partial class SpaceBase
{
    public SpaceportType PortType() => SpaceportType.SpaceBase;

    public Character[] GetLandedActors() => [.. landedActors];

    public List<Character> GetLandedActorsList() => landedActors;

    public bool IsLandingAllowed(Character actor)
    {
        bool isOneOfTheirs = actor.owner == OwnerType.PirateClan || (!actor.isPlayer && actor.IsPirate());
        return !noLand && (shipType != TShipType.Dominion || isOneOfTheirs) && Docking.Admits(owner, actor);
    }

    public void SetLanded(ICanLand landing)
    {
        var actor = (Character)landing;
        if (!landedActors.Contains(actor))
            landedActors.Add(actor);
        Docking.RefuelAndRearm(actor.ship);
    }

    public void SetTakeOff(ICanLand takingOff) => landedActors.Remove((Character)takingOff);

    /// <summary>A ship that a planet has just built starts its life here instead.</summary>
    internal void TakeOverNewborn(Character newborn)
    {
        newborn.port?.SetTakeOff(newborn);
        newborn.ship.SetPosition(Position, newborn.ship.angle);
        newborn.SetPort(this);
    }

    public override bool IsLanded() => false;

    public override void Land(IHasSpaceport spacePort, int step, bool visible) =>
        throw new InvalidOperationException("SpaceBase cannot land!!");

    public override void TakeOff(int step) => throw new InvalidOperationException("SpaceBase cannot take off!!");
}
