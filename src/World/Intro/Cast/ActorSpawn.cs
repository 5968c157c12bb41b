using Vexils.World.Intro.Minds;

namespace Vexils.World.Intro.Cast;

/// <summary>A ship that does what the film says.</summary>
public abstract class ActorSpawn : AbstractSpawn
{
    private const int NoSeries = 255;

    /// <summary>The key of the pilot's name; without one the pilot draws a name.</summary>
    public string Name = "";

    /// <summary>The pilot's face; without one the pilot draws a face.</summary>
    public string Avatar = "";

    /// <summary>Where the nose points, in degrees from the top of the map.</summary>
    public float Heading = 90;

    public int HullSize;
    public int HpPercents = 100;
    public int TechLevel = 1;

    /// <summary>Below 0 these three are what the equipment itself has.</summary>
    public int Speed = -1;

    public int RadarRadius = -1;
    public WeaponDesc[] Weapons = [];

    public override Character Spawn(Star star, bool warp)
    {
        var actor = CreateActor(star);
        Equip(actor.ship, actor.owner, actor.characterType);
        if (Name != "")
            actor.name = Name.Translate();
        if (Avatar != "")
            actor.propAvatar = Avatar;
        actor.ship.propHull.hitPoints = HullSize * HpPercents / 100;
        actor.ship.SetPosition(Place, Heading);
        actor.SetBrain(new IntroAI(actor));
        actor.CalcCredo();
        actor.RecalculateFullState();
        Front.Movie.AddEvent(warp
            ? new CreateWarp(IMovieService.STEP_NOW, actor, WarpType.OUT, Place, Heading)
            : new EnterEvent(IMovieService.STEP_NOW, actor));
        return actor;
    }

    public override void Remove(Star star, ITargetObject spawned)
    {
        var actor = (Character)spawned;
        star.RemoveCharacter(actor);
        Galaxy.Instance.RemoveActor(actor);

        // A dead captain would be asked how to come back.
        actor.isAlive = actor.isPlayer;
    }

    /// <summary>Somebody of the right kind, known to the star and the galaxy, with an empty ship.</summary>
    protected abstract Character CreateActor(Star star);

    private void Equip(Ship ship, OwnerType maker, HullType hull)
    {
        ship.AddHull(HullSize, TechLevel, maker, hull, NoSeries, false);
        var engine = ship.AddEngine(1, TechLevel, maker);
        if (Speed >= 0)
            engine.speed = Speed;
        ship.AddFuelTanks(1, TechLevel, maker);
        var radar = ship.AddRadar(1, TechLevel, maker);
        if (RadarRadius >= 0)
            radar.radius = RadarRadius;
        foreach (var weapon in Weapons)
            weapon.Fit(ship, TechLevel, maker);
    }
}
