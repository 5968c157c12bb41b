using Vexils.Game.Sound;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Intro;

/// <summary>
/// What there is of the bar in the battle: the button for the next day, where it always is. The film starts the day.
/// </summary>
public sealed class TurnBar : Menu
{
    private static int NextDay => GameTimeController.Instance.totalDaysPast + 1;

    public TurnBar() => Add(new MainButton("UI_BottomBar_NextDay".Translate(), Icon.NextDay)
    {
        Shortcut = GameKeys.NextDay,
        Click = () => SoundManager.Play(SFXType.NewDay, volume: .6f),
        Face = { Note = "UI_BottomBar_NextDayHint".Localize("<Day>", $"{NextDay}") },
    }.AsSpot(SpotName.NextDay));
}
