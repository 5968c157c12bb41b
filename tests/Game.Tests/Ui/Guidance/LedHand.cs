using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Tests.Ui.Guidance;

/// <summary>A player who knows nothing and clicks only what the needle points at.</summary>
internal static class LedHand
{
    private const int MostClicks = 30;
    private const float Patience = 3;

    public static void Lead(SpotName name, object? about = null, string text = "", bool isVeiled = false)
    {
        Guide.Instance.Leader = () => new Lesson(new Spot(name, about)) { Text = text, IsVeiled = isVeiled };

        // Until the needle has left what it pointed at before.
        TestWindow.StepSeconds(.5f);
    }

    /// <summary>Steps until the needle points at something, and fails if it never does.</summary>
    public static Place Await()
    {
        for (float waited = 0; waited < Patience; waited += TestWindow.FrameTime)
        {
            if (Guide.Instance is { Place: { } place, Waited: > .5f })
                return place;
            TestWindow.Step();
        }

        throw new Xunit.Sdk.XunitException($"The needle points at nothing. Led to: {Guide.Instance.Lesson}");
    }

    /// <summary>One click on whatever is framed; returns what that was.</summary>
    public static SpotName Click()
    {
        var place = Await();
        TestHand.Click(place.List == null ? place.Hole.Box.Centre : EdgeOf(place));
        TestWindow.StepSeconds(.5f);
        return place.Spot.Name;
    }

    /// <summary>Clicks on until something is true. Returns the way there.</summary>
    /// <param name="pictures">If given, a picture is kept of each step.</param>
    public static List<SpotName> Follow(Func<bool> isThere, string? pictures = null)
    {
        List<SpotName> way = [];
        while (!isThere())
        {
            Assert.True(way.Count < MostClicks, $"Led in a circle: {string.Join(", ", way)}");
            if (pictures != null)
            {
                var place = Await();
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep($"{pictures}-{way.Count + 1}-{place.Spot.Name}");
            }

            way.Add(Click());
            GameFixture.Settle();
        }

        return way;
    }

    private static Vector2 EdgeOf(Place place)
    {
        var list = place.List!.Bounds;
        bool isAbove = place.Hole.Box.Centre.Y < list.Centre.Y;
        return list.At(isAbove ? Anchor.Top : Anchor.Bottom) + new Vector2(0, isAbove ? 20 : -20);
    }
}
