/*
 * Checks how tasks, written as iterators of Wait values, start, wait, fail and end on components.
 * A test starts an iterator, moves time on with stage.RunFrame, and compares the shared log with
 * the lines the iterator wrote. xUnit creates a new instance of the class for each test, so the
 * log starts empty and the first RunFrame is frame 1.
 */
namespace Vantoq.Runtime.Tests;

public class TaskTests
{
    readonly Stage stage = new();
    readonly List<string> log = [];

    sealed class TaskHost : Component;

    TaskHost ShowHost()
    {
        var host = new TaskHost();
        stage.ShowScene(new SceneObject("host") { Components = [host] });
        return host;
    }

    /// <summary>
    /// The finally block writes "ends" after the last wait and also when the enumerator is disposed
    /// early, so a stopped task leaves a trace too.
    /// </summary>
    IEnumerable<Wait> LogAfterEachWait(params Wait[] waits)
    {
        try
        {
            log.Add("begins");
            foreach (var wait in waits)
            {
                yield return wait;
                log.Add($"runs on in frame {stage.FrameNumber}");
            }
        }
        finally
        {
            log.Add("ends");
        }
    }

    /// <summary>
    /// Frame 1 fulfils Wait.Frame and Wait.FrameEnd. The half second starts after them, so the .4
    /// of frame 2 is too short and .4 + .2 ends it in frame 3. The external work is complete by
    /// then, yet its wait lasts until frame 4.
    /// </summary>
    [Fact]
    public void A_task_starts_immediately_and_waits_for_frames_seconds_and_other_work()
    {
        var externalWork = new TaskCompletionSource();
        ShowHost().StartTask(LogAfterEachWait(Wait.Frame, Wait.FrameEnd, Wait.Seconds(.5), Wait.For(externalWork.Task)));
        Assert.Equal(["begins"], log);
        stage.RunFrame(.1);
        stage.RunFrame(.4);
        Assert.Equal(["begins", "runs on in frame 1", "runs on in frame 1"], log);
        externalWork.SetResult();
        stage.RunFrame(.2);
        Assert.Equal("runs on in frame 3", log[^1]);
        stage.RunFrame();
        Assert.Equal(["runs on in frame 4", "ends"], log[^2..]);
    }

    sealed class FrameTaskStarter : Component
    {
        public Func<IEnumerable<Wait>>? TaskBody;

        protected internal override void OnFrame()
        {
            if (TaskBody is { } taskBody)
            {
                // Cleared first, because OnFrame runs again in the next frame and would start a
                // second task.
                TaskBody = null;
                StartTask(taskBody());
            }
        }
    }

    [Fact]
    public void A_task_started_during_a_frame_waits_for_the_next_frame()
    {
        stage.ShowScene(
            new SceneObject
            {
                Components = [new FrameTaskStarter { TaskBody = () => LogAfterEachWait(Wait.Frame, Wait.Until(() => true)) }],
            }
        );
        stage.RunFrame();
        Assert.Equal(["begins"], log);
        stage.RunFrame();
        stage.RunFrame();
        Assert.Equal(["begins", "runs on in frame 2", "runs on in frame 3", "ends"], log);
    }

    /// <summary>
    /// Three frames of .02 hold 60 waits of .001, and "begins" adds one line. Time left over must
    /// carry into the next wait: one wait per frame would give 4 lines.
    /// </summary>
    [Fact]
    public void Waits_shorter_than_a_frame_keep_their_total_duration()
    {
        ShowHost().StartTask(LogAfterEachWait([.. Enumerable.Repeat(Wait.Seconds(.001), 100)]));
        for (int i = 0; i < 3; i++)
            stage.RunFrame(.02);
        Assert.Equal(1 + 60, log.Count);
    }

    /// <summary>
    /// The conditions below overlap: "hide, destroy" does both, and must still write "ends" once.
    /// IsFinished is read before a frame runs, so the ending has to be immediate.
    /// </summary>
    [Theory, InlineData("hide"), InlineData("hide above"), InlineData("destroy"), InlineData("hide, destroy"), InlineData("stop")]
    public void A_task_ends_with_its_object_or_when_it_is_stopped(string ending)
    {
        var host = ShowHost();
        var parent = stage.ShowScene(new SceneObject { Children = [new SceneObject { Components = [host = new TaskHost()] }] });
        var task = host.StartTask(LogAfterEachWait(Wait.Frame));
        if (ending == "hide above")
            parent.Active = false;
        if (ending.StartsWith("hide"))
            host.Owner.Active = false;
        if (ending.EndsWith("destroy"))
            host.Owner.Destroy();
        if (ending == "stop")
            task.Stop();
        Assert.True(task.IsFinished);
        stage.RunFrame();
        Assert.Equal(["begins", "ends"], log);
    }

    [Fact]
    public void A_task_that_destroys_its_own_object_runs_to_its_next_wait()
    {
        var host = ShowHost();
        IEnumerable<Wait> DestroyOwnObject()
        {
            host.Owner.Destroy();
            log.Add("still here");
            yield return Wait.Frame;
            log.Add("never");
        }
        Assert.True(host.StartTask(DestroyOwnObject()).IsFinished);
        stage.RunFrame();
        Assert.Equal(["still here"], log);
        // On a destroyed object a new task doesn't even take its first step, or "begins" would
        // join the log.
        host.StartTask(LogAfterEachWait());
        Assert.Single(log);
    }

    [Fact]
    public void A_task_can_wait_for_another_task_and_an_error_ends_only_the_task_that_failed()
    {
        var host = ShowHost();
        IEnumerable<Wait> WaitThenFail()
        {
            yield return Wait.For(host.StartTask(LogAfterEachWait(Wait.Seconds(1))));
            log.Add("outer");
            yield return Wait.Until(() => throw new InvalidOperationException("condition"));
            log.Add("never");
        }
        var failingTask = host.StartTask(WaitThenFail());
        new TaskHost().StartTask(LogAfterEachWait(Wait.Frame)); // a component that belongs to no object runs its tasks on the scene
        stage.RunFrame(1);
        stage.RunFrame();
        stage.RunFrame();
        Assert.True(failingTask.IsFinished);
        Assert.Equal("outer", log[^1]);
        // One "ends" comes from the awaited task, the other from the task without an object, which
        // the exception must not stop.
        Assert.Equal(2, log.Count(line => line == "ends"));
    }
}
