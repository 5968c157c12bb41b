namespace Vexils.Engine.Sound;

/// <summary>The machine's sound output. Without one, everything in this room is silent and harmless.</summary>
public static class SoundCard
{
    public static bool IsOpen { get; private set; }

    /// <summary>Where the player's ears are, or none when no sound has a place.</summary>
    public static Scenes.Transform? Listener { get; set; }

    public static void Open()
    {
        if (IsOpen)
            return;

        Raylib.InitAudioDevice();
        IsOpen = Raylib.IsAudioDeviceReady();
    }

    public static void Close()
    {
        if (IsOpen)
            Raylib.CloseAudioDevice();
        IsOpen = false;
    }
}
