namespace Vexils.World.Intro.Cast;

/// <summary>A planet that keeps still, so that the film can be shot around it.</summary>
public sealed class PlanetDesc
{
    public string Name = "";
    public OwnerType Owner = OwnerType.People;
    public RaceType Race = RaceType.People;
    public float X;
    public float Y;
    public float Size = 1;
    public MyPrefabType Model = MyPrefabType.Planet_Earth01;

    internal Planet Create(Star star, int planetsInStar)
    {
        var planet = new Planet();
        planet.Init(star, planetsInStar, Planet.HomeSystem);
        (planet.name, planet.owner, planet.race, planet.size) = (Name.Translate(), Owner, Race, Size);
        planet.planetType = Model;
        planet.CalcParam();
        var place = new Vector2(X, Y);
        planet.polarPos = new TPolar(GameUtils.AngleCalc(Vector2.Zero, place), place.Length() * GameConst.scene2elf);
        planet.angle = 0;
        return planet;
    }
}
