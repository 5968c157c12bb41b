namespace Vexils.Engine.Sound;

/// <summary>One fader for many sounds.</summary>
public sealed class MixerGroup
{
    public const float Silent = -80;

    public float Decibels { get; set; }

    public float Gain => Decibels <= Silent ? 0 : MathF.Pow(10, Decibels / 20);
}
