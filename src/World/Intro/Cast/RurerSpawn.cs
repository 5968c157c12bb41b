namespace Vexils.World.Intro.Cast;

/// <summary>A kling, large or small.</summary>
public sealed class RurerSpawn : ActorSpawn
{
    public TRurerType Type = TRurerType.K0;
    public RurerSeries Series = RurerSeries.Ravuvu;

    protected override Character CreateActor(Star star)
    {
        // The hold's slots and the portrait depend on these two.
        var kling = new Rurer { rurerType = Type, series = Series };
        kling.InitBaseActor(null, RaceType.Dirud, HullType.Rurer, TShipType.Rurer, star);
        kling.InitCommon(Type, Series);
        return kling;
    }
}
