namespace Vexils.Tests.Shared;

/// <summary>Plays the player in the test window: each call steps the frames that its moves take.</summary>
public static class TestHand
{
    private static (Widget? Widget, Vector2 Place) lastClick;

    public static void Do(Action<ScriptedHand> moves)
    {
        var hand = (ScriptedHand)Hand.Current;
        moves(hand);
        while (!hand.IsIdle)
            TestWindow.Step();
    }

    public static Vector2 Pixel(Vector2 units) => units * Screen.PixelsPerUnit;

    /// <summary>Clicks into its middle, and fails if a player could not reach it there.</summary>
    public static void Click(Widget widget)
    {
        // What covers it may be fading away.
        double patience = Clock.UnscaledTime + 1;
        do Hover(widget);
        while (!widget.IsHovered && Clock.UnscaledTime < patience);
        Assert.True(widget.IsHovered, $"{widget.GetType().Name} '{widget}' is hidden or covered.");

        // What has just come under the hand ignores a hasty click.
        var place = widget.Bounds.Centre;
        if (widget != lastClick.Widget && Vector2.Distance(place, lastClick.Place) < 20)
            TestWindow.StepSeconds(.45f);
        lastClick = (widget, place);
        Do(hand => hand.Press().Release());
    }

    /// <summary>Clicks the foremost button that shows this text.</summary>
    public static void Click(string text)
    {
        TestWindow.Step();
        var button = SceneObject.GetAll<Label>().Where(label => Markup.Strip(label.Text) == text)
            .Select(label => label.GetAbove<Button>()).LastOrDefault(found => found is not null);
        Assert.True(button is not null, $"No button says '{text}'. There is: {string.Join(" | ", Texts())}");
        Click(button);
    }

    public static void Click(Vector2 units) => Do(hand => hand.Click(Pixel(units)));

    public static void Hover(Widget widget)
    {
        TestWindow.Step();
        Do(hand => hand.MoveTo(Pixel(widget.Bounds.Centre)));
    }

    public static void Drag(Vector2 fromUnits, Vector2 toUnits) =>
        Do(hand => hand.Drag(Pixel(fromUnits), Pixel(toUnits)));

    public static void Strike(Key key) => Do(hand => hand.Strike(key));

    public static void Type(string text) => Do(hand => hand.Type(text));

    /// <summary>What all shown labels say, without markup.</summary>
    public static string[] Texts() =>
        [.. SceneObject.GetAll<Label>().Select(label => Markup.Strip(label.Text)).Where(text => text != "")];
}
