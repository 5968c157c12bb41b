using Vexils.Game.Sound;
using Vexils.Game.Ui.Explorations;
using Vexils.Game.Ui.Port;

namespace Vexils.Game.Contexts;

/// <summary>The planet or station on which the player has landed.</summary>
public sealed class PortContext : IGameContext
{
    private readonly IHasSpaceport port = GameController.Instance.player!.port!;

    private bool IsInhabited => port.Owner != OwnerType.None;

    public void OnLoad()
    {
        UIManager.Instance.LoadMenu<Widget>(UIManager.landChatKey, port is Planet { owner: OwnerType.None } planet
            ? new Exploration(planet)
            : new PortScreen(port, GameController.Instance.player!));
        UIManager.Instance.LoadMenus(UIManager.topPanelKey, UIManager.bottomPanelKey);
        MusicPlayer.GoOn(port is Planet
            ? MusicPlayer.GetMusicTrack((Planet)port)
            : MusicPlayer.GetMusicTrack((SpaceBase)port));
    }

    public void OnShown() => Orders.EnterPort();

    public void Tick()
    {
        if (IsInhabited)
            SoundManager.PlayGovermentSound(port is Planet planet ? planet.race : ((SpaceBase)port).pilotRace);
    }

    public void OnUnload() => UIManager.Instance.UnloadMenu(UIManager.landChatKey);
}
