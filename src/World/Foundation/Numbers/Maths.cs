namespace Vexils.World.Foundation.Numbers;

/// <summary>The arithmetic of the rules: single precision, halves round to even, nothing throws.</summary>
public static class Maths
{
    public const float PI = 3.1415927f;
    public const float Deg2Rad = 0.017453292f;
    public const float Rad2Deg = 57.29578f;

    public static int Round(float value) => (int)MathF.Round(value);

    public static int Floor(float value) => (int)MathF.Floor(value);

    public static int Ceil(float value) => (int)MathF.Ceiling(value);

    /// <summary>The smallest int stays as it is.</summary>
    public static int Abs(int value) => value < 0 ? -value : value;

    public static float Abs(float value) => MathF.Abs(value);

    public static int Min(int a, int b) => a < b ? a : b;

    public static float Min(float a, float b) => a < b ? a : b;

    public static int Max(int a, int b) => a > b ? a : b;

    public static float Max(float a, float b) => a > b ? a : b;

    /// <summary>The lower bound is tested first, so crossed bounds are no error.</summary>
    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    /// <inheritdoc cref="Clamp(int, int, int)"/>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    public static float Clamp01(float value) => Clamp(value, 0f, 1f);

    public static float Lerp(float from, float to, float share) => from + (to - from) * Clamp01(share);

    public static float Sqrt(float value) => MathF.Sqrt(value);

    // The float forms of these differ in their last bit between operating systems; a rounded double does not.
    public static float Sin(float radians) => (float)Math.Sin(radians);

    public static float Cos(float radians) => (float)Math.Cos(radians);

    public static float Acos(float value) => (float)Math.Acos(value);

    public static float Atan2(float y, float x) => (float)Math.Atan2(y, x);

    public static float Pow(float value, float power) => (float)Math.Pow(value, power);

    public static float Exp(float power) => (float)Math.Exp(power);

    public static float Ln(float value) => (float)Math.Log(value);

    /// <summary>The unit vector, or zero for a vector too short to have a direction.</summary>
    public static Vector2 Normalized(this Vector2 vector)
    {
        float length = vector.Length();
        return length > 1e-5f ? vector / length : Vector2.Zero;
    }

    /// <summary>The vector, shortened to the length if it is longer.</summary>
    public static Vector2 Limited(this Vector2 vector, float length) =>
        vector.Length() > length ? vector.Normalized() * length : vector;

    /// <summary>Whether two points differ by rounding noise at most.</summary>
    public static bool Approximately(Vector2 a, Vector2 b) => (a - b).LengthSquared() < 1e-10f;
}
