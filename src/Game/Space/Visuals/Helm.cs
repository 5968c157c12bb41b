using Vexils.Game.Art.Hulls;

namespace Vexils.Game.Space.Visuals;

/// <summary>Turns a hull the way it glides, leans it into the bend, and lets its flames follow its speed.</summary>
internal sealed class Helm(Glide glide, HullLook? hull = null) : Component
{
    /// <summary>The speed of an ordinary ship, in units of the scene a second.</summary>
    private const float CruisingSpeed = 2.4f * LayerManager.Scale;

    /// <summary>Engines never quite go out: a standing ship would look like a wreck.</summary>
    private const float IdleThrust = .16f, MostThrust = 1.25f;

    private const float BankPerTurn = -.24f, MostBank = .6f, BankLag = .15f;

    /// <summary>Hulls rock a little, each in its own time, so that a star at rest doesn't look frozen.</summary>
    private const float Sway = .07f, SecondsOfSway = 4;

    private readonly float swayBegan = Random.Shared.NextSingle() * SecondsOfSway;
    private float bank;

    protected override void OnCreated() => Update();

    protected override void Update()
    {
        float wanted = Math.Clamp(glide.TurnRate * BankPerTurn, -MostBank, MostBank);
        bank = float.Lerp(wanted, bank, MathF.Exp(-Clock.Delta / BankLag));
        float sway = hull is null ? 0
            : Sway * MathF.Sin((float)(Clock.Time % SecondsOfSway + swayBegan) * MathF.Tau / SecondsOfSway);
        Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(glide.Yaw, 0, bank + sway);
        hull?.Thrust = MathF.Min(float.Lerp(IdleThrust, 1, glide.Speed / CruisingSpeed), MostThrust);
    }
}
