namespace Vexils.Engine.Input;

/// <summary>What the player's hands do during one frame.</summary>
public sealed class HandState
{
    /// <summary>In pixels from the window's upper left corner.</summary>
    public Vector2 Pointer { get; set; } = new(-1);
    public bool IsButtonDown { get; set; }
    public bool IsRightButtonDown { get; set; }
    /// <summary>Notches; positive is away from the player.</summary>
    public float Wheel { get; set; }

    public HashSet<Key> HeldKeys { get; } = [];

    /// <summary>Held keys that the system strikes again.</summary>
    public List<Key> RepeatedKeys { get; } = [];
    public List<char> Typed { get; } = [];
}
