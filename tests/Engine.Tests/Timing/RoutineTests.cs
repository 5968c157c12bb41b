/*
 * Tests the timing, clean-up and failure of routines, which are iterators that yield waits. The
 * tests start them through Say, step the window and compare the shared log. A word in the log
 * means that its iterator reached the end, while "cleaned" alone means that it was stopped or
 * failed.
 */
namespace Vexils.Engine.Tests.Timing;

public class RoutineTests
{
    private sealed class Idle : Component;

    private readonly List<string> log = [];

    /// <summary>
    /// The waits come as functions, each called only when the routine reaches it, so a test can act
    /// or throw from inside a running routine. The finally block also runs when the iterator is
    /// disposed midway.
    /// </summary>
    private IEnumerator<Wait> Say(string word, params Func<Wait>[] waits)
    {
        try
        {
            foreach (var wait in waits)
                yield return wait();
            log.Add(word);
        }
        finally
        {
            log.Add(word + " cleaned");
        }
    }

    [Fact]
    public void Waits_that_are_over_cost_no_frame() => TestWindow.Run(() =>
    {
        // Each of these waits is over as soon as it is asked for, so the routine ends inside
        // Start, without a step.
        var routine = Routines.Start(Say("outer",
            () => Wait.Seconds(0), () => Wait.Until(() => true), () => Wait.For(Say("inner"))));

        Assert.False(routine.IsRunning);
        Assert.Equal(["inner", "inner cleaned", "outer", "outer cleaned"], log);
    });

    [Fact]
    public void Only_real_seconds_pass_while_time_is_halted() => TestWindow.Run(() =>
    {
        Clock.TimeScale = 0;
        var game = Routines.Start(Say("game", () => Wait.Seconds(.5f)));
        var real = Routines.Start(Say("real", () => Wait.RealSeconds(.5f)));
        TestWindow.StepSeconds(.45f);
        Assert.True(real.IsRunning);
        TestWindow.StepSeconds(.1f);
        Assert.Equal((true, false), (game.IsRunning, real.IsRunning));
    });

    [Fact]
    public void Next_frame_and_once_never_mean_the_present_frame() => TestWindow.Run(() =>
    {
        // Makes the three calls from within a frame: EndOfFrame still ends in that step, the other
        // two only in the following one.
        Frame.Once(() =>
        {
            Routines.Start(Say("next", () => Wait.NextFrame));
            Routines.Start(Say("end", () => Wait.EndOfFrame));
            Frame.Once(() => log.Add("once"));
        });
        TestWindow.Step();
        Assert.Equal(["end", "end cleaned"], log);
        TestWindow.Step();
        Assert.Equal(["once", "next", "next cleaned"], log[2..]);
    });

    [Theory]
    [InlineData("handle")]
    [InlineData("component")]
    [InlineData("hide")]
    [InlineData("destroy")]
    public void Stopping_runs_the_clean_up_from_the_inside_out(string how) => TestWindow.Run(() =>
    {
        var parent = new SceneObject();
        var owner = parent.Spawn(new Idle());
        var routine = owner.StartRoutine(Say("outer", () => Wait.For(Say("inner", () => Wait.NextFrame))));
        switch (how)
        {
            case "handle": routine.Stop(); break;
            case "component": owner.StopRoutines(); break;
            case "hide": parent.IsActive = false; break;
            default: parent.Destroy(); break;
        }
        parent.IsActive = true;
        // A routine that had survived would log its words within these two frames.
        TestWindow.Step(2);

        Assert.Equal(["inner cleaned", "outer cleaned"], log);
    });

    [Fact]
    public void A_routine_may_destroy_its_own_object() => TestWindow.Run(() =>
    {
        var host = new SceneObject();
        host.StartRoutine(Say("end", () => Wait.NextFrame, () =>
        {
            // Destroys the host while the iterator is executing. Seconds(0) alone would cost no
            // frame, so the missing "end" shows that the routine does not go on.
            host.Destroy();
            return Wait.Seconds(0);
        }));
        TestWindow.Step(2);
        Assert.Equal(["end cleaned"], log);
    });

    [Fact]
    public void A_failure_inside_ends_the_whole_routine_and_is_reported() => TestWindow.Run(() =>
    {
        // The exception passes the inner finally first, then the outer one, and is reported once.
        var routine = Routines.Start(Say("outer", () => Wait.For(Say("inner", () => throw new FormatException()))));

        Assert.False(routine.IsRunning);
        Assert.Equal(["inner cleaned", "outer cleaned"], log);
        Assert.Single(TestWindow.TakeProblems());
    });
}
