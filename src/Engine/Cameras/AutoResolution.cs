namespace Vexils.Engine.Cameras;

/// <summary>
/// Finds the finest resolution at which frames still come in time. Nothing tells beforehand what a step will cost, so
/// each is tried for a moment, and taken back if it didn't help.
/// </summary>
public static class AutoResolution
{
    private const int FramesJudged = 100;
    private const float SlowFrame = 1 / 40f, SwiftFrame = 1 / 55f;

    /// <summary>
    /// A lower resolution must save this share of a frame, or it isn't the pixels that take the time.
    /// </summary>
    private const float LeastSaving = .1f;

    private const double SecondsBeforeTryingAgain = 120;

    private static readonly float[] steps = [.5f, .75f, 1, 1.5f];
    private static readonly float[] frames = new float[FramesJudged];
    private static int count, step;
    private static (int Step, float Frame)? before;
    private static (int Step, double Until) inVain;

    public static bool IsOn { get; private set; }

    /// <param name="first">Where to begin.</param>
    public static void Start(float first)
    {
        step = Math.Max(0, Array.FindLastIndex(steps, share => share <= first));
        (Camera.Resolution, count, before, inVain) = (steps[step], 0, null, default);
        if (!IsOn)
            Frame.Updated += Watch;
        IsOn = true;
    }

    public static void Stop()
    {
        Frame.Updated -= Watch;
        IsOn = false;
    }

    private static void Watch()
    {
        // Frames that nobody watches, or in which pictures are being made, say nothing of those to come.
        if (Baking.IsBusy || !GameWindow.HasFocus || GameWindow.IsPaused)
        {
            count = 0;
            return;
        }

        frames[count++] = Clock.UnscaledDelta;
        if (count < FramesJudged)
            return;
        count = 0;
        Array.Sort(frames);
        Judge(frames[FramesJudged / 2]);
    }

    private static void Judge(float frame)
    {
        if (before is { } former)
        {
            before = null;
            bool isWorthIt = step > former.Step ? frame < SwiftFrame : frame < former.Frame * (1 - LeastSaving);
            if (!isWorthIt)
            {
                inVain = (step, Clock.UnscaledTime + SecondsBeforeTryingAgain);
                Take(former.Step);
            }

            return;
        }

        int next = frame > SlowFrame ? step - 1 : frame < SwiftFrame ? step + 1 : step;
        if (next == step || next < 0 || next == steps.Length
            || (next == inVain.Step && Clock.UnscaledTime < inVain.Until))
            return;
        before = (step, frame);
        Take(next);
    }

    private static void Take(int next) => Camera.Resolution = steps[step = next];
}
