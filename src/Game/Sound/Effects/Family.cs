namespace Vexils.Game.Sound.Effects;

/// <param name="Loudness">LUFS of the loudest 400 ms; of the whole clip when it loops.</param>
/// <param name="Mono">Has a place on the screen and is panned by the game.</param>
public sealed record Family(string Name, double Loudness, bool Mono = false, bool Loops = false)
{
    public static readonly Family
        Touch = new("touch", -35, Mono: true),
        Answer = new("answer", -28),
        Shot = new("shot", -23, Mono: true),
        Hit = new("hit", -25, Mono: true),
        Explosion = new("explosion", -18),
        Ship = new("ship", -23),
        Engine = new("engine", -32, Mono: true, Loops: true),
        Space = new("space", -35),
        Hangar = new("hangar", -32),
        Voice = new("voice", -29);
}
