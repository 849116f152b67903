namespace Vantoq.Runtime.Tests;

public class TaskTests
{
    readonly Stage stage = new();
    readonly List<string> log = [];

    sealed class Host : Component;

    Host Show()
    {
        var host = new Host();
        stage.Show(new SceneObject("host") { Components = [host] });
        return host;
    }

    IEnumerable<Wait> Steps(params Wait[] waits)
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

    [Fact]
    public void A_task_starts_inside_the_call_and_waits_as_told()
    {
        var outside = new TaskCompletionSource();
        Show().Run(Steps(Wait.Frame, Wait.FrameEnd, Wait.Seconds(.5), Wait.For(outside.Task)));
        Assert.Equal(["begins"], log);
        stage.Frame(.1);
        stage.Frame(.4);
        Assert.Equal(["begins", "runs on in frame 1", "runs on in frame 1"], log);
        outside.SetResult();
        stage.Frame(.2);
        Assert.Equal("runs on in frame 3", log[^1]);
        stage.Frame();
        Assert.Equal(["runs on in frame 4", "ends"], log[^2..]);
    }

    sealed class Asker : Component
    {
        public Func<IEnumerable<Wait>>? Steps;

        protected internal override void Frame()
        {
            if (Steps is { } steps)
            {
                Steps = null;
                Run(steps());
            }
        }
    }

    [Fact]
    public void A_frame_waited_for_is_another_one_even_when_a_frame_hook_starts_the_task()
    {
        stage.Show(new SceneObject { Components = [new Asker { Steps = () => Steps(Wait.Frame, Wait.Until(() => true)) }] });
        stage.Frame();
        Assert.Equal(["begins"], log);
        stage.Frame();
        stage.Frame();
        Assert.Equal(["begins", "runs on in frame 2", "runs on in frame 3", "ends"], log);
    }

    [Fact]
    public void Short_waits_are_made_up_for()
    {
        Show().Run(Steps([.. Enumerable.Repeat(Wait.Seconds(.001), 100)]));
        for (int i = 0; i < 3; i++)
            stage.Frame(.02);
        Assert.Equal(1 + 60, log.Count);
    }

    [Theory, InlineData("hide"), InlineData("hide above"), InlineData("destroy"), InlineData("hide, destroy"), InlineData("stop")]
    public void A_task_ends_with_its_object_or_when_it_is_stopped(string how)
    {
        var host = Show();
        var above = stage.Show(new SceneObject { Children = [new SceneObject { Components = [host = new Host()] }] });
        var task = host.Run(Steps(Wait.Frame));
        if (how == "hide above")
            above.Active = false;
        if (how.StartsWith("hide"))
            host.Object.Active = false;
        if (how.EndsWith("destroy"))
            host.Object.Destroy();
        if (how == "stop")
            task.Stop();
        Assert.True(task.IsOver);
        stage.Frame();
        Assert.Equal(["begins", "ends"], log);
    }

    [Fact]
    public void A_task_that_destroys_its_own_object_runs_to_its_next_wait()
    {
        var host = Show();
        IEnumerable<Wait> Last()
        {
            host.Object.Destroy();
            log.Add("still here");
            yield return Wait.Frame;
            log.Add("never");
        }
        Assert.True(host.Run(Last()).IsOver);
        stage.Frame();
        Assert.Equal(["still here"], log);
        host.Run(Steps());
        Assert.Single(log);
    }

    [Fact]
    public void A_task_waits_for_others_and_an_error_ends_only_its_own()
    {
        var host = Show();
        IEnumerable<Wait> Outer()
        {
            yield return Wait.For(host.Run(Steps(Wait.Seconds(1))));
            log.Add("outer");
            yield return Wait.Until(() => throw new InvalidOperationException("condition"));
            log.Add("never");
        }
        var outer = host.Run(Outer());
        new Host().Run(Steps(Wait.Frame)); // a host without an object runs tasks on the scene
        stage.Frame(1);
        stage.Frame();
        stage.Frame();
        Assert.True(outer.IsOver);
        Assert.Equal("outer", log[^1]);
        Assert.Equal(2, log.Count(line => line == "ends"));
    }
}
