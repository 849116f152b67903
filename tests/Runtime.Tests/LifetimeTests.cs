namespace Vantoq.Runtime.Tests;

public class LifetimeTests
{
    static readonly List<string> log = [];
    readonly Stage stage = new();

    public LifetimeTests() => log.Clear();

    sealed class Teller(string name) : Component
    {
        public Action? AtWake;

        protected internal override void Wake()
        {
            log.Add(name + " wakes");
            AtWake?.Invoke();
        }

        protected internal override void Shown() => log.Add(name + " shown");

        protected internal override void Start() => log.Add(name + " starts");

        protected internal override void Frame() => log.Add(name + " frame");

        protected internal override void LateFrame() => log.Add(name + " late");

        protected internal override void Hidden() => log.Add(name + " hidden");

        protected internal override void Destroyed() => log.Add(name + " destroyed");
    }

    static SceneObject With(Component component, params SceneObject[] children) => new() { Components = [component], Children = children };

    static string[] Told()
    {
        var told = log.ToArray();
        log.Clear();
        return told;
    }

    [Fact]
    public void All_parts_of_a_scene_wake_before_any_starts()
    {
        var inner = With(new Teller("b"));
        var hidden = With(new Teller("c"));
        hidden.Active = false;
        stage.Show(With(new Teller("a"), inner, hidden));
        stage.Frame();
        Assert.Equal(
            ["a wakes", "a shown", "b wakes", "b shown", "a starts", "b starts", "a frame", "b frame", "a late", "b late"],
            Told()
        );
        hidden.Active = true;
        inner.Active = false;
        inner.Active = true;
        Assert.Equal(["c wakes", "c shown", "b hidden", "b shown"], Told());
        stage.Frame();
        Assert.Equal(["c starts", "a frame", "b frame", "c frame", "a late", "b late", "c late"], Told()); // each is called once, also b, which was hidden and shown again
        stage.Scene!.Destroy();
        Assert.Equal(["a hidden", "b hidden", "c hidden", "a destroyed", "b destroyed", "c destroyed"], Told());
    }

    [Fact]
    public void A_part_may_remove_itself_or_others_while_the_scene_wakes()
    {
        var first = With(new Teller("first"));
        var single = new Teller("single");
        var second = With(single);
        single.AtWake = () =>
        {
            first.Destroy();
            second.Destroy();
        };
        stage.Show(new SceneObject { Children = [first, second, With(new Teller("last"))] });
        stage.Frame();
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
            Told()
        );
        Assert.Single(stage.Scene!.Children);
    }

    sealed class Presser : Component
    {
        public static int Seen;

        protected internal override void Frame()
        {
            if (Object.Stage!.Pointer.WentDown)
                Seen++;
        }
    }

    [Fact]
    public void What_a_press_has_made_does_not_see_that_press()
    {
        Presser.Seen = 0;
        var scene = stage.Show(With(new Presser()));
        stage.Frame();
        stage.Pointer.WentDown = true;
        scene.Add(With(new Presser()));
        stage.Frame();
        Assert.Equal(1, Presser.Seen);
        stage.Pointer.WentDown = true;
        stage.Frame();
        Assert.Equal(3, Presser.Seen);
    }

    sealed class Clockwork : Component
    {
        public int Steps;

        protected internal override void FixedStep() => Steps++;
    }

    [Theory, InlineData(.004, 250), InlineData(.1, 10)]
    public void Fixed_steps_keep_their_pace_at_any_frame_rate(double frame, int frames)
    {
        var clockwork = new Clockwork();
        stage.Show(With(clockwork));
        for (int i = 0; i < frames; i++)
            stage.Frame(frame);
        Assert.InRange(clockwork.Steps, 49, 50);
    }

    sealed class Broken : Component
    {
        protected internal override void Wake() => throw new InvalidOperationException("wake");

        protected internal override void Frame() => throw new InvalidOperationException("frame");
    }

    [Fact]
    public void An_error_names_its_place_and_stops_nobody_else()
    {
        var errors = new List<string>();
        void Note(LogLevel level, string text) => errors.Add(text);
        Log.Written += Note;
        stage.Show(
            new SceneObject("Canvas") { Children = [new SceneObject("bad") { Components = [new Broken()] }, With(new Teller("good"))] }
        );
        stage.Frame();
        Log.Written -= Note;
        Assert.Equal(2, errors.Count);
        Assert.All(errors, e => Assert.Contains("Broken on Stage/Canvas/bad failed.", e));
        Assert.Contains("good frame", log);
    }

    [Fact]
    public void A_scene_changes_after_the_frame_and_leaves_what_is_kept()
    {
        stage.Scenes["one"] = () => new SceneObject("Canvas");
        stage.Scenes["two"] = () => new SceneObject("Canvas");
        stage.Scenes["broken"] = () => throw new InvalidOperationException("no");
        stage.Show(stage.Scenes["one"](), "one");
        var (first, kept) = (stage.Scene!, stage.Keep(new SceneObject("music")));
        stage.Load("two");
        Assert.Equal(("one", false), (stage.SceneName, first.IsDestroyed));
        stage.Frame();
        Assert.Equal(("two", true, false), (stage.SceneName, first.IsDestroyed, kept.IsDestroyed));
        Assert.Equal("Canvas", stage.Root.Children[0].Name);
        stage.Load("broken");
        stage.Frame();
        Assert.Equal(("two", false), (stage.SceneName, stage.Scene!.IsDestroyed));
        Assert.Throws<ArgumentException>(() => stage.Load("three"));
    }
}
