using Vexils.Game.Art.Models;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Halls;

/// <summary>What falls on the ships in a hangar.</summary>
public sealed record HangarLight(Vector3 Sun, Vector3 Sky, Vector3 Ground, Vector3 Rim)
{
    public Vector3 SunPosition { get; init; } = new(-9, 9, 6);

    public void ShineFrom(Daylight daylight)
    {
        (daylight.SunPosition, daylight.Sun) = (SunPosition, Sun);
        (daylight.Sky, daylight.Ground, daylight.Rim) = (Sky, Ground, Rim);
    }
}

/// <summary>Where ships stand in port. Each has a shader of its own, and all of them share hangar.glsl.</summary>
public sealed record Hangar(string Shader, HallColours Colours, HangarLight Light)
{
    private static readonly HangarLight evening =
        new(Sun: new(1.05f, .92f, .76f), Sky: new(.20f, .22f, .26f), Ground: new(.13f, .09f, .07f),
            Rim: new(.95f, .58f, .34f));

    /// <summary>Every race opens its hangar to the weather.</summary>
    public static Hangar Of(Owner race) => race switch
    {
        Owner.Dirud => Open("dirud-hangar", race, 0x5A4A40, evening),
        Owner.Duvivu => Open("duvivu-hangar", race, 0x3A4C50, evening),
        Owner.Zur => Open("zur-hangar", race, 0x403A5C,
            new(new(.92f, .88f, 1.02f), new(.20f, .18f, .32f), new(.10f, .07f, .14f), new(.80f, .58f, .90f))),
        Owner.Vize => Open("vize-hangar", race, 0x3E5C5A,
            new(new(1.05f, 1, .88f), new(.20f, .28f, .28f), new(.07f, .11f, .10f), new(.85f, .90f, .72f))),
        _ => Open("people-hangar", Owner.People, 0x44505E,
            new(new(.95f, .96f, 1), new(.22f, .26f, .32f), new(.08f, .09f, .11f), new(.75f, .72f, .70f))),
    };

    /// <summary>Stations share a closed one, in the colours of the house.</summary>
    public static Hangar Of(StationKind kind)
    {
        var colours = StationHalls.Of(kind).Colours;
        return new Hangar("closed-hangar",
            colours with { Wall = colours.Wall.Mix(White, .12f), Lamp = colours.Lamp.Mix(White, .35f) },
            evening with { SunPosition = new(-3, 12, 5), Sun = new(.92f, .94f, 1) });
    }

    /// <summary>The same hangar below the sky that another room of the port looks out on.</summary>
    public Hangar Under(HallColours sky) => this with
    {
        Colours = Colours with { SkyLow = sky.SkyLow, SkyMiddle = sky.SkyMiddle, SkyHigh = sky.SkyHigh },
    };

    private static Hangar Open(string shader, Owner race, int wall, HangarLight light) =>
        new(shader, CouncilHalls.Of(race).Colours with { Wall = Rgb(wall) }, light);
}
