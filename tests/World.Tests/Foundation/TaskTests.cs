namespace Vexils.World.Tests.Foundation;

public sealed class TaskTests : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_workers_finish_is_heard_on_the_main_thread_at_its_next_pass()
    {
        List<(int Result, bool OnMain)> heard = [];
        var task = new BasicAsyncTask<int>(work => work.Finish(true, 7));
        task.OnFinish += done => heard.Add((done.Result, ThreadHelper.IsMainThread));
        task.Start();

        Assert.True(SpinWait.SpinUntil(() => !ThreadHelper.IsWorking, Patience));
        Assert.Empty(heard);
        ThreadHelper.Tick();
        Assert.Equal([(7, true)], heard);
    }

    [Fact]
    public void An_error_on_the_worker_fails_the_task_instead_of_hanging_it()
    {
        bool failed = false;
        BasicAsyncTask.Run(_ => throw new IOException("disk")).OnFail(_ => failed = true);
        Assert.True(ThreadHelper.PumpUntil(() => failed, Patience));
        Assert.IsType<IOException>(Assert.Single(game.TakeErrors()).Exception);
    }

    [Fact]
    public void Only_the_first_finish_of_a_started_task_counts_and_a_bad_handler_stops_no_other()
    {
        string heard = "";
        var task = new BasicTask(_ => { });
        TaskHandler<ITask> removed = _ => heard += "removed";
        task.OnFinish += _ => throw new InvalidOperationException();
        task.OnFinish += removed;
        task.OnFinish += done => heard += done.Success;
        task.OnFinish -= removed;

        task.Fail();
        task.Start();
        task.Finish(true);
        task.Fail();
        task.OnFinish += _ => heard += " late";
        Assert.Equal("True late", heard);
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void Only_the_handler_that_restarts_a_task_hears_its_next_finish()
    {
        var task = new ThirdTimeLucky();
        int bystanderCalls = 0;
        task.OnFinish += _ => bystanderCalls++;
        task.OnFail(failed => failed.Restart(0.001f));
        task.Start();

        Assert.True(ThreadHelper.PumpUntil(() => task.Success, Patience));
        Assert.Equal((2, 1), (task.RestartsCount, bystanderCalls));
    }

    [Fact]
    public void Combined_tasks_finish_with_the_last_and_fail_with_any()
    {
        var pending = new MediatorTask();
        var both = new SimultaneousTasksCombiner(new FailedTask(), pending);
        Assert.False(both.Finished);
        pending.Finish(true);
        Assert.True(both is { Finished: true, Success: false });
    }

    [Fact]
    public void Delayed_actions_run_by_due_time_and_what_they_queue_waits_a_pass()
    {
        string order = "";
        ThreadHelper.InvokeAfter(() => order += "b", -1);
        ThreadHelper.InvokeAfter(() => ThreadHelper.InvokeAfter(() => order += "c", -999), -1);
        ThreadHelper.InvokeAfter(() => order += "a", -500);
        ThreadHelper.Tick();
        Assert.Equal("ab", order);
        ThreadHelper.Tick();
        Assert.Equal("abc", order);
    }

    [Fact]
    public void Waiting_for_workers_serves_those_that_wait_for_the_main_thread()
    {
        ThreadHelper.CreateSafeTaskAndDispatch(() =>
            ThreadHelper.ExecuteOnMainThread(() => throw new IOException()), "t");
        Assert.True(ThreadHelper.AwaitForThreads());
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void One_long_routine_runs_at_a_time()
    {
        using var release = new ManualResetEventSlim();
        var runner = new ThreadRoutine();
        bool calledBack = false;
        Assert.True(runner.StartThread(release.Wait, () => calledBack = ThreadHelper.IsMainThread));
        Assert.False(runner.StartThread(() => throw new InvalidOperationException()));

        release.Set();
        Assert.True(ThreadHelper.PumpUntil(() => calledBack, Patience));
        Assert.False(runner.IsWorking());
    }

    private sealed class ThirdTimeLucky : RestartableTaskBase
    {
        protected override void StartTask() => Finish(RestartsCount == 2);
    }
}
