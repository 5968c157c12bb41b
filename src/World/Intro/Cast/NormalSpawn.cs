namespace Vexils.World.Intro.Cast;

/// <summary>A ship of one of the races.</summary>
public class NormalSpawn : ActorSpawn
{
    public RaceType Race = RaceType.People;
    public HullType Hull = HullType.Vexil;

    /// <summary>How it feels about the captain, in percent; below 0 the rules say.</summary>
    public int Trust = -1;

    protected override Character CreateActor(Star star) => Enter(new Character(), star);

    /// <summary>Only a vexil flies a flag.</summary>
    protected Character Enter(Character actor, Star star)
    {
        var type = Hull switch
        {
            HullType.Vexil => TShipType.Vexil,
            HullType.Transport or HullType.Liner or HullType.Diplomat => TShipType.Transport,
            _ => TShipType.Warrior,
        };
        actor.InitBaseActor(null, Race, Hull, type, star);
        return actor;
    }
}
