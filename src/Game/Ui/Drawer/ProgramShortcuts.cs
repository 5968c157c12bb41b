using Vexils.Game.Contexts;
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.NewPlayer;
using Vexils.World.Shortcuts;

namespace Vexils.Game.Ui.Drawer;

/// <summary>Shortcuts that concern the program around the world.</summary>
public static class ProgramShortcuts
{
    public static readonly Shortcut[] Rows =
    [
        new("A new galaxy at once", AtTitle, () => Session.StartNewGame(UsualCaptain())),
        new("Twice as fast, or as usual", Always, () => Clock.TimeScale = Clock.TimeScale > 1 ? 1 : 2),
        new("Without the interface, or with it", Always, () =>
            UIManager.Instance.EnableUI(!UIManager.Instance.UIRoot.IsActive)),
        new("Food for the selected ship", () => Selected is null ? "You have to select a ship" : null, () =>
            Selected!.AddToStorage(ServiceLocator.Get<IItemService>().CreateGoods(ItemType.Food, 100))),
        new("An error in the log", Always, () => Log.Exception(
            LogCategoryType.HostLog, new InvalidOperationException("Nothing is wrong."), "Test of the error log")),
        new("Crash", Always, () => new Thread(() => throw new InvalidOperationException("Asked for.")).Start()),
    ];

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
