using Vexils.Game.Art.Flags;

namespace Vexils.Game.Art.Hulls;

/// <summary>A hull's flag in the wind.</summary>
internal sealed class FlagOnMast(HullLook ship) : Renderer
{
    /// <summary>Radians a second: a banner only sways.</summary>
    private const float BannerWave = -1.1f;

    /// <summary>A jumping ship strikes its flag this far into the dive.</summary>
    private const float StruckAt = .3f;

    private static readonly Vector2 pennantSize = new(1.42f, .43f), bannerSize = new(.52f, .86f);

    public override bool IsSolid => true;

    protected override void Draw(View view)
    {
        if (ship.Flag is not { } owner || !ship.IsSeen || ship.Dive > StruckAt)
            return;
        var place = ship.Place;
        var mastTop = Vector3.Transform(ship.Hull.MastTop, place);
        float size = place.X.Length() * ship.FlagSize;
        if (!view.Sees(mastTop, pennantSize.X * size))
            return;

        if (ship.Hull.HasCrossbar)
            Vexillum.Draw(owner, mastTop, Vector3.Normalize(place.X.AsVector3()), bannerSize * size, Phase(BannerWave));
        else
            Pennant.Draw(owner, mastTop, -Transform.Forward, view.Up, pennantSize * size, Phase(Pace.PennantWave));
    }

    /// <summary>Each flag has a phase of its own, or a fleet would wave in step.</summary>
    private float Phase(float speed) => (float)((Clock.Time * speed + Object.Id) % Math.Tau);
}
