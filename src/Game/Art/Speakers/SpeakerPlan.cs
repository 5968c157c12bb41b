using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Solids;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Speakers.SpeakerPaint;

namespace Vexils.Game.Art.Speakers;

/// <summary>The colours of one race's speakers. Eyes that glow take the metal's.</summary>
public sealed record SpeakerColours(Colour Skin, Colour Crest, Colour Robe, Colour Eye, Colour Metal, Colour Sash)
{
    private static readonly Colour dark = Colour.Rgb(0x1C1818);

    private const float EmberGlow = 2.4f;

    public Coat CoatOf(int paint) => paint switch
    {
        SpeakerPaint.Skin => new Coat(Skin),
        SpeakerPaint.Crest => new Coat(Crest),
        SpeakerPaint.Robe => new Coat(Robe),
        SpeakerPaint.Eye => new Coat(Eye),
        SpeakerPaint.Metal => new Coat(Metal),
        SpeakerPaint.Sash => new Coat(Sash),
        SpeakerPaint.Ember => new Coat(Metal, EmberGlow),
        _ => new Coat(dark),
    };
}

/// <summary>A speaker on the drawing board: a head and shoulders, about two units high.</summary>
public sealed class SpeakerPlan(SpeakerColours colours) : Sculpture
{
    public SpeakerColours Colours => colours;

    /// <summary>Stone keeps its edges; everyone else is soft.</summary>
    public bool IsSoft { get; init; } = true;

    /// <summary>The shoulders that four races share, tapering into a neck.</summary>
    /// <param name="squareness">2 is round; less slopes like a tent, more stands like a uniform.</param>
    /// <param name="lift">Raises the shoulders; long necks are for Zur and Vize.</param>
    public void AddTorso(double width, double depth, double squareness, double neck, double lift = 0) =>
        Grow(Robe, .02, Spindle(At(0, lift, -.05), squareness,
            (-1.1, .6 * width, .34 * depth, 0),
            (-.55, .62 * width, .34 * depth, 0),
            (-.12, .66 * width, .31 * depth, 0),
            (.06, .6 * width, .27 * depth, 0),
            (.19, .38 * width, .21 * depth, 0),
            (.31, .19 * neck, .17 * neck, 0),
            (.42, .13 * neck, .13 * neck, 0)).Turned(-90, 0, 0));
}
