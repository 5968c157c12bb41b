using Vexils.Game.Art.Stages;

namespace Vexils.Game.Ui.Talks;

/// <summary>The stitches that lead from the two ships to the hoop between them.</summary>
/// <param name="other">The colour of the other ship's; none when there is no other.</param>
public sealed class TalkThreads(Colour? other) : Menu
{
    private const float FromShip = 84;

    protected override void Draw(Canvas canvas)
    {
        DrawThread(canvas, TalkStage.OwnPlace, Palette.Gold);
        if (other is { } colour)
            DrawThread(canvas, TalkStage.OtherPlace, colour);
    }

    private static void DrawThread(Canvas canvas, Vector2 ship, Colour colour)
    {
        var hoop = SpaceTalk.HoopPlace + new Vector2(0, Screen.Height / 2);
        var towards = Vector2.Normalize(hoop - ship);
        var end = hoop - towards * (SpaceTalk.HoopRadius + 4);
        canvas.Line(ship + towards * FromShip, end, 2.2f, colour, new Dash(9, .6f));
    }
}
