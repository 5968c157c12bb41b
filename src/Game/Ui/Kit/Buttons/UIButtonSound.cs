using Vexils.Game.Sound;

namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>The one way by which buttons are heard.</summary>
public static class UIButtonSound
{
    /// <summary>A button that makes the same sound again within this time stays silent.</summary>
    private const float TimeDelay = .1f;

    private static (Button? Button, SFXType Sound, double Time) last;

    /// <summary>From now on every button sounds. Twice is harmless.</summary>
    public static void Install()
    {
        Button.Noticed -= Hear;
        Button.Noticed += Hear;
    }

    private static void Hear(Button button, ButtonNotice notice)
    {
        if (SoundOf(button, notice) is not { } sound)
            return;
        if (button == last.Button && sound == last.Sound && Clock.UnscaledTime - last.Time <= TimeDelay)
            return;
        last = (button, sound, Clock.UnscaledTime);
        SoundManager.Play(sound);
    }

    private static SFXType? SoundOf(Button button, ButtonNotice notice) => (notice, button) switch
    {
        (ButtonNotice.Hovered, _) => SFXType.Ui_Hover,
        (ButtonNotice.Refused, _) => SFXType.Ui_Error,
        (ButtonNotice.Clicked, Toggle) => SFXType.Ui_Toggle,
        (ButtonNotice.Clicked, PennantButton { Face.Kind: PennantKind.Gold }) => SFXType.Ui_Confirm,
        (ButtonNotice.Clicked, { Shortcut: Key.Escape }) => SFXType.Ui_Cancel,
        (ButtonNotice.Clicked, _) => SFXType.ButtonClick,
        _ => null,
    };
}
