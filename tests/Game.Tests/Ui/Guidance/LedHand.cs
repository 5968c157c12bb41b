using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Tests.Ui.Guidance;

/// <summary>Leads a <see cref="LedCaptain"/> to whatever a test wants to be found.</summary>
internal static class LedHand
{
    public static void Lead(SpotName name, object? about = null, string text = "", bool isVeiled = false)
    {
        Guide.Instance.Leader = () => new Lesson(new Spot(name, about)) { LabelOf = _ => text, IsVeiled = isVeiled };

        // Until the needle has left what it pointed at before.
        TestWindow.StepSeconds(.5f);
    }

    public static Place Await() => new LedCaptain().Await();

    public static SpotName Click() => new LedCaptain().Click();

    /// <summary>Clicks on until something is true. Returns the way there.</summary>
    /// <param name="pictures">If given, a picture is kept of each step.</param>
    public static List<SpotName> Follow(Func<bool> isThere, string? pictures = null)
    {
        int step = 0;
        return new LedCaptain
        {
            Sees = place =>
            {
                if (pictures is null)
                    return;
                TestWindow.StepSeconds(.5f);
                TestScreen.Keep($"{pictures}-{++step}-{place.Spot.Name}");
            },
        }.Follow(isThere);
    }
}
