using Vexils.Game.Intro;

namespace Vexils.Game.Contexts;

public sealed partial class ContextManager
{
    /// <summary>Every place that can be switched to. A new one is one more line here.</summary>
    private static IGameContext? Create(GameContext context) => context switch
    {
        GameContext.MAIN_MENU => new MainMenuContext(),
        GameContext.INTRO => new IntroContext(),
        GameContext.CREATE_PLAYER => new CreatePlayerContext(),
        GameContext.SPACE => new SpaceContext(),
        GameContext.PLANET or GameContext.STATION or GameContext.PLANET_EXPLORATION => new PortContext(),
        >= GameContext.COMICS_REGEN_FIRST and <= GameContext.COMICS_FINAL => new ComicsContext(context),
        _ => null,
    };
}
