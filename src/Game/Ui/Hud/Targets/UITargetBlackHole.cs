namespace Vexils.Game.Ui.Hud.Targets;

public sealed class UITargetBlackHole : TargetPanel
{
    public UITargetBlackHole(BlackHole hole)
    {
        bool isOpen = hole.Type == BlackHole.Ordinary;
        var beyond = hole.BeyondFrom(Player.CurrentStar);
        var flag = isOpen ? Allegiance.OfStar(beyond) : null;
        Rod = isOpen ? RodOf(flag) : Palette.Hostile;
        SetHead(Mark(Icon.BlackHole), "UI_Target_BlackHole".Translate(), isOpen
            ? "UI_Target_BlackHoleHint".Localize("<Star>", beyond.name)
            : "UI_Target_BlackHoleGuarded".Translate(), flag);
        Actions.ShowForBlackHole(hole);
    }
}
