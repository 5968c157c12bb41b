using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>Vize: a bird with a beak, folded feathers and a pleated collar.</summary>
public static class VizeSpeaker
{
    public static SpeakerPlan Plan()
    {
        var speaker = new SpeakerPlan(new SpeakerColours(
            Skin: Rgb(0xD8D6C4), Crest: Rgb(0x2F8F84), Robe: Rgb(0x22403F),
            Eye: Rgb(0x0E2A2A), Metal: Rgb(0xD9C07A), Sash: Rgb(0x6FA8A0)));

        speaker.Grow(Skin, .07, Egg(At(0, 1.08, 0), Size(.165, .235, .215)), Egg(At(0, 1, .13), Size(.095, .12, .13)));
        speaker.Grow(Skin, .03, Spike(At(0, 1, .2), At(0, .87, .36), .062, .014));
        speaker.Grow(Skin, .06, Spike(At(0, .95, -.03), At(0, .2, -.07), .07, .105));
        speaker.Press(Skin, .035, Egg(At(.135, 1.085, .17), Size(.065, .055, .08)).Turned(0, 42, 18));
        speaker.Add(Eye, Egg(At(.108, 1.083, .118), Size(.056, .05, .052)).Turned(0, 42, 18));

        for (int i = 0; i < 6; i++)
        {
            double length = .74 - .055 * i;
            var root = At(.02 + .022 * i, 1.22 - .032 * i, -.06 - .022 * i);
            speaker.Add(i % 2 == 0 ? Crest : Sash, Slab(root, .008, .003,
                (-.028, 0), (.065, length * .55), (.012, length), (-.045, length * .5)).Turned(-72, 0, -4 - i * 19));
        }

        speaker.AddTorso(.92, .95, 1.8, .95);
        for (int i = 0; i < 4; i++)
        {
            double reach = .34 + .04 * i;
            speaker.Add(i % 2 == 0 ? Sash : Robe, Slab(At(.03 + .03 * i, .285 - .085 * i, .075 + .035 * i), .012, .004,
                (-.05, -.04), (reach, -.22), (reach + .1, -.15), (.18, .06), (-.03, .13)).Turned(-6, 0, -24 - 3 * i));
        }
        speaker.Add(Metal,
            Slab(At(0, .1, .255), .012, .003, (-.04, 0), (0, .07), (.04, 0), (0, -.07)).Turned(-70, 0, 0));
        return speaker;
    }
}
