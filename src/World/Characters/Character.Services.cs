namespace Vexils.World.Characters;

public partial class Character
{
    protected const int GoodsKinds = TShopGoods.LineCount;

    /// <summary>The step of a film event that is played at once.</summary>
    protected const int Now = IMovieService.STEP_NOW;

    protected static int Today => Galaxy.Instance.turn;

    protected static Player? ThePlayer => GameController.Instance.player;

    protected static IItemService Items => ServiceLocator.Get<IItemService>();

    protected static IPlayerMessageService Journal => ServiceLocator.Get<IPlayerMessageService>();

    protected static IQuestService Quests => ServiceLocator.Get<IQuestService>();

    protected static IAchievementService Achievements => ServiceLocator.Get<IAchievementService>();

    protected static IDominatorService Dominators => ServiceLocator.Get<IDominatorService>();

    protected static IGlobalBrainService GlobalBrain => ServiceLocator.Get<IGlobalBrainService>();

    protected bool IsShown => Sight.IsVisible(this);
}
