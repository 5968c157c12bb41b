using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Talks;

public sealed partial class SpaceTalk
{
    /// <summary>From the left edge and the middle of the screen's height.</summary>
    public static readonly Vector2 HoopPlace = new(506, -60);

    public const float HoopRadius = 346;

    private Hoop Hoop(out Manners? manners)
    {
        manners = null;
        var hoop = new Hoop(HoopRadius)
        {
            HasCloth = talk.propTalkType == TalkType.OrderToAllPartners,
            Anchor = Anchor.Left, X = HoopPlace.X - HoopRadius, Y = HoopPlace.Y,
        };
        if (talk.propTalkType == TalkType.OrderToAllPartners)
        {
            hoop.Add(new FlagView(Owner.You, HoopRadius) { Anchor = Anchor.Centre });
            return hoop;
        }

        var stage = OtherShip is { } ship
            ? Pictures.StageOf(ship) : new PilotStage(SpeakerModels.Ship(), Owner.You) { Film = { IsRound = true } };
        manners = (stage as PilotStage)?.Manners;
        hoop.Add(new CameraView { Camera = stage.Camera, Width = Length.Fill, Height = Length.Fill });
        return hoop;
    }

    /// <summary>Whom else one could talk to, and in space a closer look at this one.</summary>
    private Widget BelowHoop()
    {
        var row = new Row { Anchor = Anchor.Centre, Gap = 48 };
        if (partners is not null)
            row.Add(partners);
        if (OtherShip is { } ship && !player.IsLanded())
        {
            row.Add(new PennantButton("UI_Talk_Scan".Translate(), Icon.Scan)
            {
                Width = 164, Height = 44, Anchor = Anchor.Left, Click = () => Orders.SetOrderScanCharacter(ship),
            });
        }

        return new Widget
        {
            Anchor = Anchor.Left, X = HoopPlace.X - HoopRadius, Y = HoopPlace.Y + HoopRadius + 78,
            Width = 2 * HoopRadius, Height = 76, Items = [row],
        };
    }

    private TalkHead Head() =>
        OtherShip is null && talk.propTalkType != TalkType.OrderToAllPartners
            ? TalkHead.OfAdviser()
            : TalkHead.Of(OtherShip, player, threatens: talk.propTalkType is TalkType.Money or TalkType.Goods);
}
