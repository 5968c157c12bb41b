using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Effects.Shots;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using Vexils.Game.Space.Effects;

namespace Vexils.Game.Intro.Shots;

// Whoever and whatever is seen.
public sealed partial class IntroShot
{
    /// <summary>What lies so far away keeps its size in units of the picture.</summary>
    private const float SkyDepth = 90;

    /// <param name="length">In units of the picture.</param>
    /// <param name="yaw">Radians: 0 comes towards the viewer, a quarter turn flies to the right.</param>
    public HullLook Fly(HullModel hull, float x, float y, float length, float yaw, float pitch = 0, float bank = 0,
        float thrust = 0, float depth = Distance)
    {
        var place = At(x, y, depth);
        var ship = Spawn(new HullLook(hull) { Thrust = thrust }, place);
        ship.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(yaw, pitch, bank);
        ship.Transform.LocalScale = new Vector3(length / 2 / Camera.View.PixelsPerUnit(place));
        return ship;
    }

    /// <param name="way">In units of the picture a second, down the second.</param>
    public void Drift(Renderer thing, Vector2 way)
    {
        var (start, view) = (thing.Transform.Position, Camera.View);
        var step = (view.Right * way.X - view.Up * way.Y) / view.PixelsPerUnit(start);
        Moves += seconds => thing.Transform.Position = start + step * seconds;
    }

    public T PutInSky<T>(T look, float x, float y) where T : Component
    {
        Spawn(look);
        var body = look.Object.Transform;
        body.Position = At(x, y, SkyDepth);
        body.LocalScale = new Vector3(1 / Camera.View.PixelsPerUnit(body.Position));
        return look;
    }

    public void AddSunrise(float radius, float glow, float x, float y) =>
        PutInSky(new SunLook(StarKind.All[3], radius), x, y).Object
            .AddComponent(new GlowLook(Colour.Rgb(0xA8603A), glow) { Order = DrawOrder.Suns });

    public GlowLook AddGlow(int colour, float radius, float x, float y) =>
        PutInSky(new GlowLook(Colour.Rgb(colour), radius) { Order = DrawOrder.Suns }, x, y);

    public void Shoot(ItemType weapon, HullLook shooter, HullLook target) =>
        Spawn(new Shot(ShotStyles.Of(weapon)!, shooter.Object, target.Object));

    /// <param name="size">Counted in ordinary ships.</param>
    public void BlowUp(HullLook ship, Owner builder, float size, int pieces)
    {
        var (plating, accent) = (ship.Hull.Livery.Plating, ship.Hull.Livery.Accent);
        var blast = Blasts.OfHull(builder, plating, accent) with { Pieces = pieces, Rings = 2, Lasts = 1 };
        var fire = Spawn(new Explosion(blast), ship.Transform.Position);
        fire.Transform.LocalScale = new Vector3(size);
        Delay(fire.HullIsGoneAfter, ship.Object.Destroy);
    }

    /// <summary>A drawing in the pixels of the picture, or, if it is solid, in the world's coordinates.</summary>
    public Renderer Draw(int order, Action<View> draw, bool isSolid = false) =>
        Spawn(new Drawing(draw, isSolid) { Order = order });

    private sealed class Drawing(Action<View> draw, bool isSolid) : Renderer
    {
        public override bool IsSolid => isSolid;

        protected override void Draw(View view) => draw(view);
    }
}
