/*
 * Shows one pilot's bust before a banner and a glow, placed wherever the caller's layout puts the
 * waist. Show only notes the wanted model and recolours the backdrop; Arrange, called in every
 * frame, moves everything and swaps the bust once its mesh is prepared. Until then the earlier
 * pilot stays, already before the new race's banner.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Flags;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Speakers;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Stages;

/// <summary>A pilot before their race's banner, in a quiet sky.</summary>
public sealed class CaptainStage : Stage
{
    private const float ScreenUnitsPerUnit = 400, Turn = .36f;

    private static readonly Nebula sky = new()
    {
        Inks = [Rgb(0x141B28), Rgb(0x1C283A), Rgb(0x2A344A), Rgb(0x5A4A4C)],
        Seed = 14, Detail = .7f, Density = .6f, StarDensity = 0, GlowPlace = new(.25f, .2f),
    };

    private readonly Banner banner;
    private readonly GlowLook glow;
    private SpeakerLook? pilot;
    /// <summary>
    /// Set by Show and compared with the pilot's model in Arrange; while they differ, the swap is
    /// still due.
    /// </summary>
    private Model? wanted;
    private (float Size, float Lift) pose;

    public CaptainStage() : base("Captain")
    {
        (Film.Bloom, Film.BloomFrom, Film.Vignette, Film.Exposure) = (.3f, 1.15f, .5f, 1.05f);
        Aim(new Vector3(0, 0, 14), Vector3.Zero);
        Spawn(new NebulaLook(sky));
        banner = Spawn(new Banner { Order = DrawOrder.Dust });
        glow = Spawn(new GlowLook(Black, .95f) { Order = DrawOrder.Suns });
    }

    /// <summary>The pilot before stays until this one's mesh is there.</summary>
    public void Show(Owner race, int face)
    {
        (wanted, banner.Race) = (SpeakerModels.Pilot(race, face), race);
        glow.Colour = Palette.Of(race).Mix(Black, .66f);
    }

    /// <summary>To be called in every frame.</summary>
    /// <param name="waist">Where on the screen the bust is cut off, in units.</param>
    public void Arrange(Vector2 waist)
    {
        // Keeps one world unit at 400 screen units whatever the window's height, so the division
        // below holds.
        Camera.ParallelHeight = Screen.Height / ScreenUnitsPerUnit;
        var aside = (waist - Screen.Size / 2) / ScreenUnitsPerUnit;
        // Screen heights grow downwards and world heights upwards, hence the minus: a waist 200
        // right of and 300 below the centre lands at (.5, -.75).
        var place = new Vector3(aside.X, -aside.Y, 0);
        banner.Transform.Position = place;
        glow.Transform.Position = place + Vector3.UnitY * .8f;
        if (pilot?.Model != wanted && wanted?.Prepare(Grade.Near) == true)
            Present(wanted);
        if (pilot is null)
            return;

        // Wrapped as a double before the cast, so that a long-running clock doesn't make the
        // motion coarse. The wrap is seamless only because the sines below take whole multiples of
        // breath, 1 and 3.
        float breath = (float)(Clock.Time * .45 % Math.Tau);
        pilot.Transform.Position = place + Vector3.UnitY * (pose.Lift + .004f * MathF.Sin(3 * breath));
        pilot.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(Turn + .05f * MathF.Sin(breath), 0, 0);
    }

    /// <summary>
    /// Takes the race from the banner, which Show sets together with the wanted model, so size,
    /// lift and tint match the bust.
    /// </summary>
    private void Present(Model bust)
    {
        // Broad shoulders and high crests stand farther away.
        pose = banner.Race switch
        {
            Owner.Dirud => (.68f, .42f),
            Owner.Duvivu => (.8f, .22f),
            Owner.People => (.98f, .14f),
            _ => (.86f, .22f),
        };
        pilot?.Object.Destroy();
        pilot = Spawn(new SpeakerLook(bust, Palette.Of(banner.Race))
        {
            FixedGrade = Grade.Near, Ripens = true, Brightness = 1.1f,
        });
        pilot.Transform.LocalScale = new Vector3(pose.Size);
    }

    private sealed class Banner : Renderer
    {
        public Owner Race { get; set; }

        protected override void Draw(View view)
        {
            var foot = view.ToScreen(Transform.Position);
            float width = 300 * view.Scale, sway = (float)(Clock.Time * .5 % Math.Tau);
            // Hangs from the top edge of the screen to 6% below the waist: with the foot at 500 it
            // reaches 530.
            HallBanner.Draw(Race, foot.X - width / 2, 0, width, foot.Y * 1.06f, 2.2f - sway, brightness: .34f);
        }
    }
}
