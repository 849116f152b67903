/*
 * Checks the geometry of scene objects: how anchors, offsets, pivot and size follow from each
 * other, how points convert between an object and the screen, and where layouts put children. The
 * y axis points up, while FormatTopLeftCorners turns it round and measures downwards. The tests
 * run no frames: sizes and positions must be right as soon as they are read after a change.
 * AssertNear allows for rounding errors.
 */
namespace Vantoq.Runtime.Tests;

public class RectangleTests
{
    readonly SceneObject screen = new("screen") { Size = (1000, 2000) };

    static void AssertNear(Vec expected, Vec actual) =>
        Assert.True((expected - actual).Length < 1e-6, $"expected {expected}, got {actual}");

    [Fact]
    public void Anchors_offsets_and_pivot_describe_one_rectangle()
    {
        var child = screen.Add(new SceneObject { Placement = Placement.Fill(left: 100, bottom: 380, right: 50, top: 450) });
        // 1000 − 100 − 50 = 850 and 2000 − 380 − 450 = 1170. OffsetMax is measured from the upper
        // right anchor, so the distances at the right and the top become negative.
        Assert.Equal(((Vec)(850, 1170), (Vec)(100, 380), (Vec)(-50, -450)), (child.Size, child.OffsetMin, child.OffsetMax));
        screen.Size = (1100, 2100);
        AssertNear((950, 1270), child.Size);
        child.OffsetMin = (0, 0);
        AssertNear((1050, 1650), child.Size);
        AssertNear((-50, -450), child.OffsetMax);
        (child.AnchorMin, child.AnchorMax) = ((.5, .5), (.5, .5));
        AssertNear((1050, 1650), child.Size); // new anchors don't change the size
        (child.Pivot, child.Position, child.Size) = ((0, 1), (-200, 300), (400, 100));
        AssertNear((-200, 200), child.OffsetMin);
        AssertNear((-200, 300), child.LocalPosition);
        // The parent's centre is at (550, 1050) from its new pivot, which gives 550 − 200 and 1050
        // + 300.
        screen.Pivot = (0, 0);
        AssertNear((350, 1350), child.LocalPosition); // LocalPosition is measured from the parent's pivot
    }

    [Fact]
    public void Points_convert_to_the_screen_and_back_despite_rotation_scale_and_pivot()
    {
        var rotated = screen.Add(
            new SceneObject
            {
                Placement = Placement.AnchoredAt((0, 0), (0, 1), (300, 500), (400, 200)),
                Rotation = 90,
                Scale = (2, -.5),
            }
        );
        var child = rotated.Add(new SceneObject { Placement = Placement.Right(10, 50, 50), Rotation = -30 });
        // the object is rotated by 90° and twice as wide: 10 to the right of its pivot is 20 upwards on the screen
        AssertNear(rotated.ToScreen((0, 0)) + (0, 20), rotated.ToScreen((10, 0)));
        AssertNear((7, -3), child.FromScreen(child.ToScreen((7, -3))));
        // The child reaches from (-50, -25) to (0, 25) around its pivot at the right edge: the
        // first point is just inside, the next just outside.
        Assert.True(child.ContainsScreenPoint(child.ToScreen((-49, 24))));
        Assert.False(child.ContainsScreenPoint(child.ToScreen((-51, 0))));
        rotated.Scale = (1, 0);
        Assert.False(child.ContainsScreenPoint(child.ToScreen((-25, 0)))); // an object that is scaled to nothing can't be clicked
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_object_with_a_new_parent_keeps_its_screen_position_or_its_placement(bool keepScreenPosition)
    {
        var oldParent = screen.Add(
            new SceneObject
            {
                Placement = Placement.Top(100, 400, 400),
                Scale = (.5, .5),
                Rotation = 30,
            }
        );
        var newParent = screen.Add(new SceneObject { Placement = Placement.Bottom(10, 600, 300), Rotation = -45 });
        var child = oldParent.Add(new SceneObject { Placement = Placement.Centre(50, 70, 100, 100) });
        // A corner stays in place only if scale and rotation are carried over too: the old parent
        // halves its children and is turned by 30°, the new one by −45°.
        var (screenCorner, screenRotation) = (child.ToScreen((50, 50)), child.ScreenRotation);
        child.ChangeParent(newParent, keepScreenPosition);
        if (!keepScreenPosition)
        {
            Assert.Equal(Placement.Centre(50, 70, 100, 100), child.Placement);
            return;
        }
        AssertNear(screenCorner, child.ToScreen((50, 50)));
        Assert.Equal(screenRotation, child.ScreenRotation, 6);
    }

    static SceneObject[] CreateBoxes(int count, double width = 100) =>
        [.. Enumerable.Range(0, count).Select(_ => new SceneObject { Size = (width, 80) })];

    /// <summary>Formats the top left corners of the active children, measured from the parent's top left corner, such as "0,0 110,0".</summary>
    static string FormatTopLeftCorners(SceneObject parent) =>
        string.Join(
            " ",
            parent
                .Children.Where(child => child.Active)
                .Select(child =>
                    $"{child.Position.X - child.Size.X * child.Pivot.X:0},{-child.Position.Y - child.Size.Y * (1 - child.Pivot.Y):0}"
                )
        );

    /// <summary>
    /// Pairs of a layout and the expected corners of five boxes of 100 × 80 in a parent of 320 ×
    /// 300. A grid without Columns puts as many cells in a row as fit: 3 × 100 + 2 × 10 = 320. A
    /// plain Row divides its width: (320 − 4 × 10) / 5 = 56, hence steps of 66.
    /// </summary>
    public static TheoryData<Layout, string> LayoutExamples =>
        new()
        {
            {
                new Grid
                {
                    CellSize = (100, 50),
                    Spacing = (10, 20),
                    Columns = 3,
                    Padding = (5, 0, 0, 7),
                },
                "5,7 115,7 225,7 5,77 115,77"
            },
            {
                new Grid { CellSize = (100, 50), Spacing = (10, 20) },
                "0,0 110,0 220,0 0,70 110,70"
            },
            {
                new Grid
                {
                    // Negative spacing makes the cells overlap, with steps of 80. The block is 260
                    // wide and stays at the left; filling begins in its lower right cell, at 260 −
                    // 100 = 160.
                    CellSize = (100, 50),
                    Spacing = (-20, 0),
                    Columns = 3,
                    FirstCorner = Corner.LowerRight,
                },
                "160,50 80,50 0,50 160,0 80,0"
            },
            {
                new Grid
                {
                    // Five cells in two rows need three columns: 300 wide, centred at (320 − 300)
                    // / 2 = 10, and 100 high, so they begin at 200.
                    CellSize = (100, 50),
                    Rows = 2,
                    FillsColumnsFirst = true,
                    Align = Align.Centre,
                    VerticalAlign = VerticalAlign.Bottom,
                },
                "10,200 10,250 110,200 110,250 210,200"
            },
            {
                new Row { Spacing = (10, 0) },
                "0,0 66,0 132,0 198,0 264,0"
            },
            {
                new Row
                {
                    // The boxes keep their width and overlap by 50, so they take up 5 × 100 − 4 ×
                    // 50 = 300 and begin at 20. The reversed order puts the first child at the
                    // right end.
                    ChildrenShareWidth = false,
                    Spacing = (-50, 0),
                    Align = Align.Right,
                    IsReversed = true,
                },
                "220,0 170,0 120,0 70,0 20,0"
            },
            {
                new Column
                {
                    // The last box ends at 422, below the parent's 300: the column doesn't shrink
                    // its children.
                    ChildrenFillWidth = false,
                    Spacing = (0, 5),
                    Align = Align.Left,
                    Padding = (3, 0, 0, 2),
                },
                "3,2 3,87 3,172 3,257 3,342"
            },
        };

    [Theory, MemberData(nameof(LayoutExamples), DisableDiscoveryEnumeration = true)]
    public void Layouts_place_their_children(Layout layout, string expectedCorners) =>
        Assert.Equal(
            expectedCorners,
            FormatTopLeftCorners(
                new SceneObject
                {
                    Size = (320, 300),
                    Components = [layout],
                    Children = CreateBoxes(5),
                }
            )
        );

    [Fact]
    public void A_layout_is_updated_when_its_children_change()
    {
        var inner = new SceneObject { Components = [new Column { FitsHeightToChildren = true }], Children = CreateBoxes(2) };
        var outer = new SceneObject
        {
            Size = (300, 10),
            Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 10) }],
            Children = [inner, .. CreateBoxes(2)],
        };
        // inner is 2 × 80 = 160 high and has to be measured first: 160 + 10 + 80 + 10 + 80 = 340.
        Assert.Equal((340, "0,0 0,170 0,260"), (outer.Height, FormatTopLeftCorners(outer)));
        inner.Children[0].Height = 100;
        outer.Children[1].Active = false;
        outer.Children[2].Attach(new IgnoresLayout());
        inner.Add(new SceneObject { Size = (1, 20) });
        // inner is now 100 + 80 + 20. In outer only inner still counts, so no spacing is added
        // either.
        Assert.Equal((200, 200), (inner.Height, outer.Height));
        inner.GetRequired<Column>().Enabled = false;
        inner.Height = 50;
        inner.Children[0].Position = (7, 7);
        Assert.Equal((50, (Vec)(7, 7)), (outer.Height, inner.Children[0].Position)); // a disabled layout changes nothing
    }
}
