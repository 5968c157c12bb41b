namespace Vexils.World.Foundation.Utilities;

public static partial class GameUtils
{
    private const int TopTechLevel = 6;

    /// <summary>Maps a..b onto fromA..toB, and holds the end values outside that range.</summary>
    public static float PortionInDiapason(float cur, float a, float b, float fromA, float toB)
    {
        if (cur <= a)
            return fromA;

        return cur >= b ? toB : (cur - a) / (b - a) * (toB - fromA) + fromA;
    }

    public static int RoundPortionInDiapason(float cur, float a, float b, float fromA, float toB) =>
        Maths.Round(PortionInDiapason(cur, a, b, fromA, toB));

    /// <summary>The value at a tech level, from a at the first to b at the top.</summary>
    public static int LvInt(int fTechlevel, int a, int b) => RoundPortionInDiapason(fTechlevel, 1, TopTechLevel, a, b);

    /// <summary>Scales by a difficulty level of which 8, or any negative one, gives min × mult.</summary>
    public static float GetDifValueByGeomLaw(float min, float mult, int param) =>
        mult * min * (param < 0 ? 8 : param) * 0.125f;

    /// <summary>Steps i forward in the circle min..max.</summary>
    public static int NextI(ref int i, int min, int max) => i = i + 1 > max ? min : i + 1;
}
