using Vexils.Game.Contexts;
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.NewPlayer;

namespace Vexils.Game.Ui.Drawer;

/// <summary>Shortcuts that concern the program around the world.</summary>
public static class ProgramShortcuts
{
    public static readonly Shortcut[] Rows =
    [
        new("A new galaxy at once", AtTitle, () => Session.StartNewGame(UsualCaptain())),
        new("Twice as fast", () => Clock.TimeScale > 1 ? "It is" : null, () => Clock.TimeScale = 2),
        new("As fast as usual", () => Clock.TimeScale > 1 ? null : "It is", () => Clock.TimeScale = 1),
        new("Without the interface", () => !Ui.UIRoot.IsActive ? "It is away"
            : ContextManager.Instance.Current != GameContext.SPACE ? "You have to be in space"
            : null, () => Ui.EnableUI(false)),
        new("The interface again", () => Ui.UIRoot.IsActive ? "It is there" : null, () => Ui.EnableUI(true)),
        new("Food for the selected ship", () => Selected is null ? "You have to select a ship" : null, () =>
            Selected!.AddToStorage(ServiceLocator.Get<IItemService>().CreateGoods(ItemType.Food, 100))),
        new("An error in the log", Always, () => Log.Exception(
            LogCategoryType.HostLog, new InvalidOperationException("Nothing is wrong."), "Test of the error log")),
        new("Crash", Always, () => new Thread(() => throw new InvalidOperationException("Asked for.")).Start()),
    ];

    private static UIManager Ui => UIManager.Instance;

    private static Character? Selected => SpaceSelection.Selected as Character;

    private static string? Always() => null;

    private static string? AtTitle() =>
        ContextManager.Instance.Current == GameContext.MAIN_MENU ? null : "You have to be in main menu";

    private static PlayerChoices UsualCaptain()
    {
        const CharacterType Type = CharacterType.Trader;
        return new PlayerChoices("Tester", RaceType.People, Type)
        {
            ShipColor = PlayerConfig.Instance.ShipColorsList[0],
            Skills = [.. SkillConfig.Instance.TypeSkills[(int)Type]], BonusItems = [.. ClassPanel.GiftsOf(Type)],
        };
    }
}
