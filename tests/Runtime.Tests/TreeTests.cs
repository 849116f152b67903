namespace Vantoq.Runtime.Tests;

public class TreeTests
{
    sealed class Mark : Component
    {
        public int Number;
    }

    [Fact]
    public void Objects_are_found_by_name_path_kind_and_tag()
    {
        var stage = new Stage();
        stage.Show(
            new SceneObject("Canvas")
            {
                Children =
                [
                    new SceneObject("SoundButton") { Components = [new Mark { Number = 1 }] },
                    new SceneObject("SoundButton")
                    {
                        Tag = "Loading",
                        Active = false,
                        Children = [new Button("Button") { Components = [new Mark { Number = 2 }] }],
                    },
                    new Text("x"),
                ],
            }
        );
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

    /// <summary>A late answer of the server may still fill an area whose scene was destroyed.</summary>
    [Fact]
    public void An_ended_object_can_be_emptied_and_filled()
    {
        var area = new SceneObject("area") { Children = [new SceneObject("old")] };
        area.Destroy();
        area.DestroyChildren();
        area.Add(new SceneObject("new"));
        Assert.Equal("new", Assert.Single(area.Children).Name);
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

    /// <summary>Puts the child in <see cref="Last"/> below the others.</summary>
    sealed class Below : Layout
    {
        public SceneObject Last = null!;

        protected internal override void Adopt(Func<SceneObject, SceneObject> cloneOf) => Last = cloneOf(Last);

        protected override double LayOut(Vec size, bool place)
        {
            foreach (var item in Items)
                Put(item, (0, item == Last ? -size.Y / 2 : 0), (size.X, size.Y / 2));
            return size.Y;
        }
    }

    [Fact]
    public void A_clone_looks_and_arranges_itself_like_its_original_and_does_nothing()
    {
        var group = new ToggleGroup();
        var (pressed, below) = (0, new Below());
        var row = new Button("row")
        {
            Size = (200, 100),
            OnPress = () => pressed++,
            Components = [below, new Mark()],
            Children =
            [
                below.Last = new Toggle("choice")
                {
                    Group = group,
                    On = true,
                    Colour = "#0779AC",
                },
                new SceneObject("hidden") { Active = false },
            ],
        };
        var clone = row.Clone();
        clone.Height = 400;
        var choice = clone.Find<Toggle>()!;
        Assert.Equal(("#0779AC", true, -200.0, 200.0), (choice.Colour, choice.On, choice.Position.Y + choice.Height / 2, choice.Height));
        Assert.Equal((100.0, -50.0), (row.Height, below.Last.Position.Y + below.Last.Height / 2));
        Assert.Null(clone.Get<Mark>());
        Assert.False(clone.Find("hidden")!.Active);
        clone.Destroy();
        Assert.Same(below.Last, Assert.Single(group.Members));
        Assert.Same(row, below.Last.Parent);
    }
}
