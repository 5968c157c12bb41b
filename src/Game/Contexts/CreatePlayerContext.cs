namespace Vexils.Game.Contexts;

public sealed class CreatePlayerContext : IGameContext
{
    public void OnLoad() => UIManager.Instance.LoadMenu(UIManager.newCharacterKey);

    public void OnUnload() => UIManager.Instance.UnloadMenu(UIManager.newCharacterKey);
}
