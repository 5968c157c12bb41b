using Vexils.Game.Ui.GalaxyMap;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Ui;

/// <summary>The interface in the test window, with a world behind it.</summary>
public static class TestScreen
{
    /// <param name="start">Unless given, there are tables, texts and services, and no galaxy.</param>
    public static void Run(Action<UIManager> test, int width = Screen.DesignWidth, int height = Screen.DesignHeight,
        Func<TestGame>? start = null, Language language = Language.English) => TestWindow.Run(() =>
    {
        using var game = (start ?? TestGame.Empty)();
        GameFixture.Speak(language);
        Frame.Updating += TickWorld;
        try
        {
            test(UIManager.Instance);
        }
        finally
        {
            Frame.Updating -= TickWorld;
            Frame.Clear();
            GameFixture.Speak(Language.English);
        }
    }, width, height);

    /// <summary>Lets panels unroll, keeps a picture, and fails on what a player would take for a blunder.</summary>
    public static Picture Keep(string name)
    {
        TestWindow.StepSeconds(.5f);
        string language = LocalizationManager.GetCurrentLang() == Language.Russian ? "-ru" : "";
        var picture = TestWindow.Keep($"{name}-{Screen.PixelHeight}{language}");

        var window = new Rect(Vector2.Zero, Screen.Size).Grown(1);
        foreach (var label in SceneObject.GetAll<Label>().Where(label => label.Text != ""))
        {
            Assert.False(label.IsCut && !IsToldByHint(label), $"'{label.Text}' is cut off.");
            Assert.DoesNotMatch(@"^\w+_\w+$|<[A-Z]\w+>", label.Text);
            if (language != "")
                Assert.DoesNotMatch(@"(?<![\d.])\d+\.\d+(?![\d.])", label.Text); // a comma is right in Russian
            if (label.GetAbove<ScrollView>() is null && label.GetAbove<UIGalaxyMapGenerator>() is null)
                Assert.True(window.With(label.Bounds).Size == window.Size, $"'{label.Text}' is off the screen.");
        }

        foreach (var widget in SceneObject.GetAll<Widget>().Where(widget => widget is Label { Text: not "" } or Button))
        {
            if (CoverOf(widget) is { } cover)
                Assert.Fail($"{widget.GetType().Name} '{widget}' lies under {cover.GetType().Name} '{cover}'.");
        }

        return picture;
    }

    private static bool IsToldByHint(Label label)
    {
        for (var above = label.ParentWidget; above is not null; above = above.ParentWidget)
            if (above.Hint?.Contains(label.Text) == true)
                return true;
        return false;
    }

    /// <summary>Something of the same menu that lies over a text or a button. Menus may lie over each other.</summary>
    private static Widget? CoverOf(Widget widget)
    {
        var area = widget is Label label ? LettersOf(label) : widget.Bounds;
        foreach (var anchor in (Anchor[])[Anchor.Left, Anchor.Centre, Anchor.Right])
        {
            var point = area.Grown(-3).At(anchor);
            if (IsSeen(widget, point) && UIManager.Instance.Root.WidgetAt(point) is { } front
                && !widget.IsWithin(front) && !front.IsWithin(SolidPlaceOf(widget)) && MenuOf(front) == MenuOf(widget))
            {
                return front;
            }
        }

        return null;
    }

    private static Rect LettersOf(Label label)
    {
        var size = label.MeasureText(label.Bounds.Width);
        return new Rect(label.Bounds.At(label.Align) - size * label.Align.Share, size);
    }

    private static bool IsSeen(Widget widget, Vector2 point)
    {
        for (Widget? above = widget; above is not null; above = above.ParentWidget)
            if (above.Opacity <= 0 || above.IgnoresInput || above.Clips && !above.Bounds.Contains(point))
                return false;
        return true;
    }

    private static Widget SolidPlaceOf(Widget widget)
    {
        while (!widget.IsSolid && widget.ParentWidget is { } above)
            widget = above;
        return widget;
    }

    private static Widget? MenuOf(Widget widget) => widget as Menu ?? widget.GetAbove<Menu>();

    private static void TickWorld() => WorldStart.Tick(Clock.Delta);
}
