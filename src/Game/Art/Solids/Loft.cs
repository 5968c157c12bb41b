namespace Vexils.Game.Art.Solids;

/// <summary>One cross-section of a loft: where it stands, how wide and high it is, and how far it is lifted.</summary>
public readonly record struct Section(float Z, float HalfWidth, float HalfHeight, float Lift);

/// <summary>
/// A spindle along z, drawn through cross-sections: noses, seeds, needles and shoulders.
/// Squareness 2 makes round sections, more makes them boxy, less makes them diamonds.
/// </summary>
public sealed class Loft : Solid
{
    private readonly Section[] sections;
    private readonly float squareness;

    public Loft(Vector3 centre, float squareness, Section[] sections) : base(centre)
    {
        this.squareness = squareness;
        this.sections = sections;
    }

    protected override float DistanceFromCentre(Vector3 point)
    {
        float back = sections[0].Z, front = sections[^1].Z;
        float z = Math.Clamp(point.Z, back, front);
        var section = SectionAt(z);

        float across = MathF.Abs(point.X) / section.HalfWidth;
        float upwards = MathF.Abs(point.Y - section.Lift) / section.HalfHeight;
        float scaledLength = MathF.Pow(MathF.Pow(across, squareness) + MathF.Pow(upwards, squareness), 1 / squareness);

        // Scaled down a little, because along a slope the true surface is nearer than it looks across it.
        float sideways = (scaledLength - 1) * MathF.Min(section.HalfWidth, section.HalfHeight) * 0.8f;
        float pastTheEnd = MathF.Abs(point.Z - z);
        return pastTheEnd > 0
            ? MathF.Sqrt(MathF.Max(sideways, 0) * MathF.Max(sideways, 0) + pastTheEnd * pastTheEnd)
            : MathF.Max(sideways, MathF.Max(back - point.Z, point.Z - front));
    }

    private Section SectionAt(float z)
    {
        int i = 0;
        while (i < sections.Length - 2 && z > sections[i + 1].Z)
            i++;
        Section from = sections[i], to = sections[i + 1];
        Section before = i > 0 ? sections[i - 1] : from, after = i < sections.Length - 2 ? sections[i + 2] : to;
        float length = to.Z - from.Z;
        float t = (z - from.Z) / length;
        float stretchBefore = length / (to.Z - before.Z), stretchAfter = length / (after.Z - from.Z);

        float Blend(float previous, float start, float end, float next)
        {
            // A curve through the sections that never swings past them: flat where the values turn round.
            float startSlope = (end - start) * (start - previous) <= 0 ? 0 : (end - previous) * stretchBefore;
            float endSlope = (next - end) * (end - start) <= 0 ? 0 : (next - start) * stretchAfter;
            float t2 = t * t, t3 = t2 * t;
            return (2 * t3 - 3 * t2 + 1) * start + (t3 - 2 * t2 + t) * startSlope
                 + (3 * t2 - 2 * t3) * end + (t3 - t2) * endSlope;
        }

        return new Section(z,
            MathF.Max(Blend(before.HalfWidth, from.HalfWidth, to.HalfWidth, after.HalfWidth), 1e-3f),
            MathF.Max(Blend(before.HalfHeight, from.HalfHeight, to.HalfHeight, after.HalfHeight), 1e-3f),
            Blend(before.Lift, from.Lift, to.Lift, after.Lift));
    }
}
