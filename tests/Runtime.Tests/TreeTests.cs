namespace Vantoq.Runtime.Tests;

public class TreeTests
{
    sealed class Mark : Component { public int Number; }

    [Fact]
    public void Objects_are_found_by_name_path_kind_and_tag()
    {
        var stage = new Stage();
        stage.Show(new SceneObject("Canvas") { Children = [
            new SceneObject("SoundButton") { Components = [new Mark { Number = 1 }] },
            new SceneObject("SoundButton") { Tag = "Loading", Active = false, Children = [new Button("Button") { Components = [new Mark { Number = 2 }] }] },
            new Text("x") ] });
        Assert.Equal("Stage/Canvas/SoundButton/Button", stage.Find("SoundButton/Button")!.Path);
        Assert.Equal(1, stage.Find<Mark>()!.Number);
        Assert.Equal([1, 2], stage.Root.All<Mark>().Select(m => m.Number));
        Assert.Equal([1], stage.Root.All<Mark>(shownOnly: true).Select(m => m.Number));
        Assert.Same(stage.Scene!.Children[1], stage.FindTagged("Loading"));
        Assert.Same(stage.Scene, stage.Find<Button>()!.Top);
        Assert.Equal(2, stage.Find<Button>()!.Need<Mark>().Number);
        Assert.Null(stage.Scene.Child("Button"));
        Assert.Null(stage.Find("SoundButton/Nothing"));
    }

    [Fact]
    public void Destroyed_objects_are_gone_at_once()
    {
        var (a, b, c) = (new SceneObject("a"), new SceneObject("b") { Components = [new Mark()] }, new SceneObject("c"));
        var parent = new SceneObject { Children = [a, b, c] };
        var mark = b.Need<Mark>();
        b.Destroy();
        b.Destroy();
        Assert.Equal([a, c], parent.Children);
        Assert.Null(b.Alive());
        Assert.Null(mark.Alive());
        Assert.Same(a, a.Alive());
        Assert.Throws<InvalidOperationException>(() => parent.Add(b));
        Assert.Throws<InvalidOperationException>(() => a.Add(parent));
        c.PutFirst();
        Assert.Equal((0, 1), (c.SiblingIndex, a.SiblingIndex));
    }

    sealed class StudentRow : Component
    {
        public Text Name = null!, Mark = null!;
        public SceneObject Screen = null!;
        public List<Text> Texts = [];
        public (Text Label, int Number) Pair;
        public IReadOnlyList<Text> Fixed = [];
        public SceneTask? Blinking;
        public int Id;
        public void Open() => Mark.Value = "opened " + Id;
    }
    static Button Row(SceneObject screen, int number, List<string> pressed)
    {
        var row = new StudentRow { Screen = screen, Id = number };
        Text caught;
        var made = new Button("StudentRow") { Components = [row], OnPress = row.Open, Children = [row.Name = new Text("ليلى"), row.Mark = caught = new Text("7%")] };
        row.Texts = [row.Name, row.Mark];
        row.Fixed = [row.Name, row.Mark];
        row.Pair = (row.Mark, 3);
        made.Children[0].Attach(new Mark());
        made.Add(new Button("info") { OnPress = () => { pressed.Add("info"); caught.Value += "!"; } });
        return made;
    }

    [Fact]
    public void References_inside_a_copy_lead_into_it()
    {
        var stage = new Stage();
        var screen = stage.Show(new SceneObject("Canvas"));
        var pressed = new List<string>();
        var original = screen.Add(Row(screen, 7, pressed));
        var mine = original.Need<StudentRow>();
        mine.Blinking = mine.Run([Wait.Frame]);
        original.Pressed.Add(() => pressed.Add("added by code"));
        mine.Name.Value = "سارة"; // live values go along

        var copy = original.CopyUnder(screen);
        var its = copy.Need<StudentRow>();
        Assert.Equal(("StudentRow(Clone)", "سارة"), (copy.Name, its.Name.Value));
        Assert.Same(copy, its.Object);
        Assert.Same(copy.Children[1], its.Mark);
        Assert.Same(its.Mark, its.Texts[1]);
        Assert.Same(its.Mark, its.Fixed[1]);
        Assert.Same(its.Mark, its.Pair.Label);
        Assert.Same(screen, its.Screen);
        Assert.Null(its.Blinking);

        copy.Press();
        copy.Find<Button>("info")!.Press();
        Assert.Equal(("7%", "opened 7!"), (mine.Mark.Value, its.Mark.Value));
        Assert.Equal(["info"], pressed); // what lies outside stays shared; what code has added stays behind
    }

    [Fact]
    public void A_copied_toggle_joins_its_group()
    {
        var group = new ToggleGroup();
        var first = new Toggle("a") { Group = group };
        var list = new SceneObject { Components = [group], Children = [first] };
        var second = first.CopyUnder(list);
        first.On = true;
        second.Press();
        Assert.Equal((false, true, 1), (first.On, second.On, group.ChosenIndex));
        second.Destroy();
        Assert.Equal(-1, group.ChosenIndex);
    }
}
