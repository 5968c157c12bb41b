using Vexils.Game.Ui.NewPlayer;

namespace Vexils.Game.Contexts;

public sealed class CreatePlayerContext : IGameContext
{
    public void OnLoad() => UIManager.Instance.LoadMenu(UIManager.newCharacterKey);

    public void OnShown() => UIManager.Instance.Menu<UINewPlayerPanel>(UIManager.newCharacterKey).StockModels();

    public void OnUnload() => UIManager.Instance.UnloadMenu(UIManager.newCharacterKey);
}
