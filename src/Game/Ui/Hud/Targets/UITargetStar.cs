using Vexils.Game.Space.Hand;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>The player's star with its planets and stations. A click on one of them selects it.</summary>
public sealed class UITargetStar : TargetPanel
{
    public UITargetStar(Star star)
    {
        var flag = Allegiance.OfStar(star);
        Rod = RodOf(flag);
        SetHead(new BodyDisc(star), star.name, "UI_Target_StarHint".Localize("<Name>", star.constellation.FName), flag);
        Details.Margin = 0;
        Details.Add(UITargetStarPortView.SortObjects(star).Select(port => new UITargetStarPortView(port)
        {
            Click = () => SpaceSelection.Select(port),
        }));
    }
}
