using Vexils.Game.Sound;
using Vexils.Game.Ui.NewPlayer;

namespace Vexils.Game.Contexts;

public sealed class CreatePlayerContext : IGameContext
{
    public void OnLoad()
    {
        UIManager.Instance.LoadMenu(UIManager.newCharacterKey);
        MusicPlayer.Play(MusicTrack.MAIN_MENU);
    }

    public void OnShown() => UIManager.Instance.Menu<UINewPlayerPanel>(UIManager.newCharacterKey).StockModels();

    public void OnUnload() => UIManager.Instance.UnloadMenu(UIManager.newCharacterKey);
}
