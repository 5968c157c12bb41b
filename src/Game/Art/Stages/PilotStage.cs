/*
 * Frames one pilot's bust in parallel projection, with a glow and a cockpit wall in the colours of
 * the race. All is set up in the constructor; callers use Manners afterwards, which sits on the
 * speaker's own object.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Speakers;

namespace Vexils.Game.Art.Stages;

/// <summary>A pilot in their cockpit before a banner, for the hoop in which a talk shows them.</summary>
public sealed class PilotStage : Stage
{
    /// <summary>
    /// Together these frame heights from .12 to 1.84.
    /// </summary>
    private const float Middle = .98f, Height = 1.72f;

    public PilotStage(Model bust, Owner race) : base("Pilot")
    {
        (Camera.ParallelHeight, Camera.Far) = (Height, 60);
        Camera.Background = Palette.Of(race).Mix(Palette.Ink, .86f);
        Aim(new Vector3(0, Middle, 14), new Vector3(0, Middle, 0));
        Spawn(new GlowLook(Palette.Of(race).Mix(Colour.Black, .5f), Height * .6f) { Order = DrawOrder.Suns },
            new Vector3(0, Middle + Height * .08f, 0));
        Spawn(new CockpitWall(race));
        Manners = Spawn(new SpeakerLook(bust, Palette.Of(race))
        {
            FixedGrade = Grade.Near, Ripens = true, Brightness = 1.1f,
        }).Object.AddComponent(new Manners(Vector3.Zero));
    }

    public Manners Manners { get; }
}
