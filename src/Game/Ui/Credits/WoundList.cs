namespace Vexils.Game.Ui.Credits;

/// <summary>
/// A list that is wound from the lower roll to the upper one, and begins again. The wheel and a drag wind it by hand.
/// </summary>
public sealed class WoundList : ScrollView
{
    private const float Speed = 30, RestsAfterHand = 1.5f;

    /// <summary>How far below the upper roll it is first seen.</summary>
    private const float Beginning = 84;

    private bool hasBegun;
    private float rest;

    public WoundList(Widget content)
    {
        Add(new Column { Width = Length.Fill, Items = [content] });
        content.Margin = content.Margin with { Top = Screen.Height, Bottom = Screen.Height };
    }

    protected override void Update()
    {
        base.Update();
        if (MostOffset == 0)
            return;
        if (!hasBegun)
        {
            hasBegun = true;
            Value = (Screen.Height - Beginning) / MostOffset;
        }

        rest -= Clock.UnscaledDelta;
        if (rest > 0)
            return;
        if (Offset >= MostOffset)
            Value = 0;
        else
            Value += Speed * Clock.UnscaledDelta / MostOffset;
    }

    protected override bool OnWheel(float notches)
    {
        rest = RestsAfterHand;
        return base.OnWheel(notches);
    }

    protected override void OnDrag(Vector2 point, Vector2 step)
    {
        rest = RestsAfterHand;
        base.OnDrag(point, step);
    }
}
