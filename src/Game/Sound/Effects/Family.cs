namespace Vexils.Game.Sound.Effects;

/// <param name="Loudness">LUFS of the loudest 400 ms; of the whole clip when it loops.</param>
/// <param name="Mono">Has a place on the screen and is panned by the game.</param>
public sealed record Family(double Loudness, bool Mono = false, bool Loops = false)
{
    public static readonly Family
        Touch = new(-35, Mono: true),
        Answer = new(-28),
        Shot = new(-23, Mono: true),
        Hit = new(-25, Mono: true),
        Explosion = new(-18),
        Ship = new(-23),
        Engine = new(-32, Mono: true, Loops: true),
        Space = new(-35),
        Hangar = new(-32),
        Voice = new(-29);
}
