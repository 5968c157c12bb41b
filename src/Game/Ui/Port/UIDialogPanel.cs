using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Ui.Port;

/// <summary>
/// A port's talk that waits until the player begins it, unless a government has something to say at once. What has been
/// asked is not offered again before the next talk.
/// </summary>
public sealed class UIDialogPanel : PortHall
{
    private readonly Panel welcome;

    public UIDialogPanel(IHasSpaceport port, Player player) : base(port, player)
    {
        Add(welcome = Welcome(new PennantButton("UI_Target_Talk".Translate(), Icon.Talk, PennantKind.Gold)
        {
            Width = 220, Shortcut = Key.D1, Click = OnButtonTalk,
        }));
        welcome.Width = TalkPage.PageWidth;
        if (port is not Planet planet || !IsExpectedBy(planet))
            return;

        Orders.GotoGov = false;
        OnButtonTalk();
    }

    protected override void OnFinished()
    {
        ClosePage();
        welcome.IsActive = true;
    }

    private void OnButtonTalk()
    {
        if (PortDialog.Of(port) is not { } talk)
            return;

        welcome.IsActive = false;
        Open(talk, asksOnce: true);
    }

    private bool IsExpectedBy(Planet planet) =>
        Orders.GotoGov
        || planet.RelationToActorType(player) == RelationType.War || player.CheckLiberationReward();
}
