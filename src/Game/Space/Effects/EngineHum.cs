using Vexils.Engine.Sound;
using Vexils.Game.Sound;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space.Effects;

/// <summary>What the player hears of the own ship: a hum that follows the flames, and the afterburner.</summary>
public sealed class EngineHum(MoviePlayer ship) : Component
{
    /// <summary>Hulls from this size on have the deep voice.</summary>
    private const int HeavyFrom = 700;

    private const float SwellsIn = .15f;

    /// <summary>Two that fade into each other: a clip can only start anew with a frame, which leaves a gap.</summary>
    private readonly AudioSource[] voices = [new(SoundManager.Effects), new(SoundManager.Effects)];

    private bool isBurning = ship.logic.IsForsageEnabled();
    private float loudness, played = 1;

    protected override void OnCreated() => Array.ForEach(voices, voice => Object.AddComponent(voice));

    protected override void Update()
    {
        if (isBurning != ship.logic.IsForsageEnabled())
        {
            isBurning = !isBurning;
            SoundManager.Play(isBurning ? SFXType.ForsageOn : SFXType.ForsageOff);
        }

        float thrust = ship.Look.IsSeen ? MathF.Min(ship.Look.Thrust, 1) * (1 - ship.Look.Descent) : 0;
        loudness = float.Lerp(thrust, loudness, MathF.Exp(-Clock.Delta / SwellsIn));
        if (SoundManager.ClipOf(ship.hullSize >= HeavyFrom ? SFXType.Engine_Heavy : SFXType.Engine_Light) is { } clip)
            Hum(clip, pitch: .85f + loudness * (isBurning ? .45f : .2f));
    }

    private void Hum(AudioClip clip, float pitch)
    {
        played += Clock.UnscaledDelta * pitch / (clip.Seconds / 2);
        if (played >= 1)
        {
            (voices[0], voices[1], played) = (voices[1], voices[0], 0);
            voices[0].Volume = 0;
            voices[0].Play(clip, pitch);
        }

        var (rising, falling) = MathF.SinCos(played * MathF.PI / 2);
        (voices[0].Volume, voices[0].Pitch) = (loudness * rising, pitch);
        (voices[1].Volume, voices[1].Pitch) = (loudness * falling, pitch);
    }
}
