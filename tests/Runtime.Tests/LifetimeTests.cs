/*
 * Checks when a stage calls the callbacks of components, also when components destroy objects or
 * throw, and when scenes are replaced. A test builds a small tree, hands it to ShowScene and lets
 * time pass with RunFrame. LoggingComponent writes its calls to the static list log, and TakeLog
 * returns the entries and empties it, so that an assertion sees just the calls since the last one.
 */
namespace Vantoq.Runtime.Tests;

public class LifetimeTests
{
    /// <summary>
    /// Static because the nested components write to it without a reference to the test. xUnit
    /// creates a new LifetimeTests for each test, so the constructor empties the list in between.
    /// </summary>
    static readonly List<string> log = [];
    readonly Stage stage = new();

    public LifetimeTests() => log.Clear();

    sealed class LoggingComponent(string name) : Component
    {
        public Action? WakeAction;

        protected internal override void OnWake()
        {
            log.Add(name + " wakes");
            WakeAction?.Invoke();
        }

        protected internal override void OnShown() => log.Add(name + " shown");

        protected internal override void OnStart() => log.Add(name + " starts");

        protected internal override void OnFrame() => log.Add(name + " frame");

        protected internal override void OnLateFrame() => log.Add(name + " late");

        protected internal override void OnHidden() => log.Add(name + " hidden");

        protected internal override void OnDestroyed() => log.Add(name + " destroyed");
    }

    static SceneObject CreateObject(Component component, params SceneObject[] children) =>
        new() { Components = [component], Children = children };

    /// <summary>
    /// The entries are copied first, as clearing the list would empty the result too.
    /// </summary>
    static string[] TakeLog()
    {
        var entries = log.ToArray();
        log.Clear();
        return entries;
    }

    [Fact]
    public void All_components_of_a_scene_wake_before_any_starts()
    {
        var inner = CreateObject(new LoggingComponent("b"));
        var hidden = CreateObject(new LoggingComponent("c"));
        hidden.Active = false;
        // c is inactive and gets no call yet. Waking goes down the tree, with each object shown
        // right after it wakes, while starts, frames and late frames are separate passes over the
        // active objects.
        stage.ShowScene(CreateObject(new LoggingComponent("a"), inner, hidden));
        stage.RunFrame();
        Assert.Equal(
            ["a wakes", "a shown", "b wakes", "b shown", "a starts", "b starts", "a frame", "b frame", "a late", "b late"],
            TakeLog()
        );
        // Activating an object wakes its component at once, but its start waits for the next
        // frame.
        hidden.Active = true;
        inner.Active = false;
        inner.Active = true;
        Assert.Equal(["c wakes", "c shown", "b hidden", "b shown"], TakeLog());
        stage.RunFrame();
        Assert.Equal(["c starts", "a frame", "b frame", "c frame", "a late", "b late", "c late"], TakeLog()); // each component is called once, also b, which was hidden and shown again
        stage.Scene!.Destroy();
        Assert.Equal(["a hidden", "b hidden", "c hidden", "a destroyed", "b destroyed", "c destroyed"], TakeLog());
    }

    [Fact]
    public void A_component_may_destroy_its_object_and_others_while_the_scene_wakes()
    {
        var first = CreateObject(new LoggingComponent("first"));
        var destroyer = new LoggingComponent("single");
        var second = CreateObject(destroyer);
        // Runs between the waking of first and last: first is already shown, second is the
        // destroyer's own object.
        destroyer.WakeAction = () =>
        {
            first.Destroy();
            second.Destroy();
        };
        stage.ShowScene(new SceneObject { Children = [first, second, CreateObject(new LoggingComponent("last"))] });
        stage.RunFrame();
        // single is destroyed before it was shown, so it gets neither shown nor hidden, while
        // first gets hidden before destroyed.
        Assert.Equal(
            [
                "first wakes",
                "first shown",
                "single wakes",
                "first hidden",
                "first destroyed",
                "single destroyed",
                "last wakes",
                "last shown",
                "last starts",
                "last frame",
                "last late",
            ],
            TakeLog()
        );
        Assert.Single(stage.Scene!.Children);
    }

    sealed class PressCounter : Component
    {
        public static int SeenPresses;

        protected internal override void OnFrame()
        {
            if (Owner.Stage!.Pointer.WentDownThisFrame)
                SeenPresses++;
        }
    }

    [Fact]
    public void Objects_created_by_a_press_do_not_receive_that_press()
    {
        PressCounter.SeenPresses = 0;
        var scene = stage.ShowScene(CreateObject(new PressCounter()));
        stage.RunFrame();
        stage.Pointer.WentDownThisFrame = true;
        // Added after the press but before the frame that handles it: only the older counter may
        // see it.
        scene.Add(CreateObject(new PressCounter()));
        stage.RunFrame();
        Assert.Equal(1, PressCounter.SeenPresses);
        stage.Pointer.WentDownThisFrame = true;
        stage.RunFrame();
        // Both counters see the second press: 1 + 2 = 3.
        Assert.Equal(3, PressCounter.SeenPresses);
    }

    sealed class FixedStepCounter : Component
    {
        public int StepCount;

        protected internal override void OnFixedStep() => StepCount++;
    }

    [Theory, InlineData(.004, 250), InlineData(.1, 10)]
    public void Fixed_steps_keep_their_pace_at_any_frame_rate(double frameSeconds, int frameCount)
    {
        // Both rows last one second, 250 × .004 and 10 × .1, so a step comes about every .02 s,
        // and a frame of .1 s must make about five. 49 is accepted because the summed frame times
        // may fall just short of the last step.
        var counter = new FixedStepCounter();
        stage.ShowScene(CreateObject(counter));
        for (int i = 0; i < frameCount; i++)
            stage.RunFrame(frameSeconds);
        Assert.InRange(counter.StepCount, 49, 50);
    }

    sealed class Broken : Component
    {
        protected internal override void OnWake() => throw new InvalidOperationException("wake");

        protected internal override void OnFrame() => throw new InvalidOperationException("frame");
    }

    [Fact]
    public void An_error_is_logged_with_its_object_and_stops_no_other_component()
    {
        var errors = new List<string>();
        void RecordError(LogLevel level, string text) => errors.Add(text);
        Log.OnWrite += RecordError;
        stage.ShowScene(
            new SceneObject("Canvas")
            {
                Children = [new SceneObject("bad") { Components = [new Broken()] }, CreateObject(new LoggingComponent("good"))],
            }
        );
        stage.RunFrame();
        Log.OnWrite -= RecordError;
        // One error from OnWake and one from OnFrame: a component that failed to wake still gets
        // its frames.
        Assert.Equal(2, errors.Count);
        Assert.All(errors, e => Assert.Contains("Broken on Stage/Canvas/bad failed.", e));
        Assert.Contains("good frame", log);
    }

    [Fact]
    public void A_scene_is_replaced_after_the_frame_and_persistent_objects_stay()
    {
        stage.Scenes["one"] = () => new SceneObject("Canvas");
        stage.Scenes["two"] = () => new SceneObject("Canvas");
        stage.Scenes["broken"] = () => throw new InvalidOperationException("no");
        stage.ShowScene(stage.Scenes["one"](), "one");
        var (firstScene, persistentObject) = (stage.Scene!, stage.AddPersistent(new SceneObject("music")));
        // This only requests the scene; the old one stays until the next RunFrame.
        stage.LoadScene("two");
        Assert.Equal(("one", false), (stage.SceneName, firstScene.IsDestroyed));
        stage.RunFrame();
        Assert.Equal(("two", true, false), (stage.SceneName, firstScene.IsDestroyed, persistentObject.IsDestroyed));
        Assert.Equal("Canvas", stage.Root.Children[0].Name);
        // A scene whose function throws leaves the current one in place, whereas an unknown name
        // is refused by LoadScene itself.
        stage.LoadScene("broken");
        stage.RunFrame();
        Assert.Equal(("two", false), (stage.SceneName, stage.Scene!.IsDestroyed));
        Assert.Throws<ArgumentException>(() => stage.LoadScene("three"));
    }
}
