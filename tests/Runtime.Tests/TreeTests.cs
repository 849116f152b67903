/*
 * Checks the tree of scene objects: finding, destroying, moving and cloning them. The trees are
 * built with object initializers and no test runs a frame, so what is asserted has to hold
 * directly after each call. The two nested types serve as markers to search for and as a layout
 * that refers to one of its children, which is the hard case for cloning.
 */
namespace Vantoq.Runtime.Tests;

public class TreeTests
{
    sealed class NumberedComponent : Component
    {
        public int Number;
    }

    [Fact]
    public void Objects_are_found_by_path_component_type_and_tag()
    {
        var stage = new Stage();
        stage.ShowScene(
            new SceneObject("Canvas")
            {
                Children =
                [
                    new SceneObject("SoundButton") { Components = [new NumberedComponent { Number = 1 }] },
                    new SceneObject("SoundButton")
                    {
                        Tag = "Loading",
                        Active = false,
                        Children = [new Button("Button") { Components = [new NumberedComponent { Number = 2 }] }],
                    },
                    new Text("x"),
                ],
            }
        );
        // Two children are called SoundButton and the first has no Button, so the search must go
        // on to the second one. It also finds objects that are hidden.
        Assert.Equal("Stage/Canvas/SoundButton/Button", stage.Find("SoundButton/Button")!.Path);
        Assert.Equal(1, stage.Find<NumberedComponent>()!.Number);
        Assert.Equal([1, 2], stage.Root.FindAll<NumberedComponent>().Select(m => m.Number));
        // Number 2 is left out although its own button is active, because the parent of that
        // button is hidden.
        Assert.Equal([1], stage.Root.FindAll<NumberedComponent>(shownOnly: true).Select(m => m.Number));
        Assert.Same(stage.Scene!.Children[1], stage.FindTagged("Loading"));
        Assert.Same(stage.Scene, stage.Find<Button>()!.SceneRoot);
        Assert.Equal(2, stage.Find<Button>()!.GetRequired<NumberedComponent>().Number);
        // FindChild looks at direct children, and Button is a grandchild of the scene.
        Assert.Null(stage.Scene.FindChild("Button"));
        Assert.Null(stage.Find("SoundButton/Nothing"));
    }

    /// <summary>When the server replies late, the object that shows the reply may already be destroyed. Filling it mustn't fail.</summary>
    [Fact]
    public void A_destroyed_object_can_still_be_emptied_and_filled()
    {
        var area = new SceneObject("area") { Children = [new SceneObject("old")] };
        area.Destroy();
        area.DestroyChildren();
        area.Add(new SceneObject("new"));
        Assert.Equal("new", Assert.Single(area.Children).Name);
    }

    [Fact]
    public void Destroyed_objects_leave_their_parent_immediately()
    {
        var (a, b, c) = (new SceneObject("a"), new SceneObject("b") { Components = [new NumberedComponent()] }, new SceneObject("c"));
        var parent = new SceneObject { Children = [a, b, c] };
        var component = b.GetRequired<NumberedComponent>();
        b.Destroy();
        // Destroying twice must neither throw nor take another child away.
        b.Destroy();
        Assert.Equal([a, c], parent.Children);
        Assert.Null(b.AliveOrNull());
        Assert.Null(component.AliveOrNull());
        Assert.Same(a, a.AliveOrNull());
        Assert.Throws<InvalidOperationException>(() => parent.Add(b));
        // The parent already contains a, so this would close a circle in the tree.
        Assert.Throws<InvalidOperationException>(() => a.Add(parent));
        c.MakeFirstChild();
        Assert.Equal((0, 1), (c.SiblingIndex, a.SiblingIndex));
    }

    /// <summary>A layout that gives <see cref="BottomChild"/> the lower half, and every other child the upper half.</summary>
    sealed class BottomHalfLayout : Layout
    {
        /// <summary>
        /// The owner sets this before it receives its children. Until then null does no harm, since
        /// the field is only compared.
        /// </summary>
        public SceneObject BottomChild = null!;

        /// <summary>
        /// Without this, the layout of a clone would still refer to the original child. No child of
        /// the clone would match it, and all would get the upper half.
        /// </summary>
        protected internal override void ReplaceChildReferences(Func<SceneObject, SceneObject> cloneOf) =>
            BottomChild = cloneOf(BottomChild);

        /// <summary>
        /// Y grows upwards from the top edge, so the lower half starts at a negative value: with a
        /// height of 100, at -50 and 50 high.
        /// </summary>
        protected override double ArrangeChildren(Vec size, bool movesChildren)
        {
            foreach (var child in ArrangedChildren)
                SetChildRectangle(child, (0, child == BottomChild ? -size.Y / 2 : 0), (size.X, size.Y / 2));
            return size.Y;
        }
    }

    [Fact]
    public void A_clone_copies_appearance_and_layout_but_no_behaviour()
    {
        var group = new ToggleGroup();
        var (pressCount, layout) = (0, new BottomHalfLayout());
        var original = new Button("row")
        {
            Size = (200, 100),
            OnPress = () => pressCount++,
            Components = [layout, new NumberedComponent()],
            Children =
            [
                layout.BottomChild = new Toggle("choice")
                {
                    Group = group,
                    IsOn = true,
                    Colour = "#0779AC",
                },
                new SceneObject("hidden") { Active = false },
            ],
        };
        var clone = original.Clone();
        clone.Height = 400;
        var clonedToggle = clone.Find<Toggle>()!;
        // Position is the middle of the toggle, so adding half its height gives the top edge. In
        // the clone, 400 high, that is -200; the original keeps its height of 100 and its edge at
        // -50.
        Assert.Equal(
            ("#0779AC", true, -200.0, 200.0),
            (clonedToggle.Colour, clonedToggle.IsOn, clonedToggle.Position.Y + clonedToggle.Height / 2, clonedToggle.Height)
        );
        Assert.Equal((100.0, -50.0), (original.Height, layout.BottomChild.Position.Y + layout.BottomChild.Height / 2));
        Assert.Null(clone.Get<NumberedComponent>());
        Assert.False(clone.Find("hidden")!.Active);
        clone.Destroy();
        // Once the clone is gone, the group must hold the original toggle alone.
        Assert.Same(layout.BottomChild, Assert.Single(group.Members));
        Assert.Same(original, layout.BottomChild.Parent);
    }
}
