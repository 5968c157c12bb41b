namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>The one way by which buttons are heard.</summary>
public static class UIButtonSound
{
    /// <summary>A button that makes the same sound again within this time stays silent.</summary>
    private const float TimeDelay = .1f;

    private static (Button? Button, ButtonNotice Notice, double Time) last;

    static UIButtonSound() => Button.Noticed += Hear;

    /// <summary>Set by whoever has the sounds.</summary>
    public static Action<ButtonNotice>? Play { get; set; }

    private static void Hear(Button button, ButtonNotice notice)
    {
        if (notice == ButtonNotice.Pressed) return;
        if (button == last.Button && notice == last.Notice && Clock.UnscaledTime - last.Time <= TimeDelay) return;
        last = (button, notice, Clock.UnscaledTime);
        Play?.Invoke(notice);
    }
}
