namespace Vantoq.Runtime.Tests;

public class RectangleTests
{
    readonly SceneObject screen = new("screen") { Size = (1000, 2000) };

    static void Near(Vec expected, Vec actual) => Assert.True((expected - actual).Length < 1e-6, $"expected {expected}, got {actual}");

    [Fact]
    public void Anchors_offsets_and_pivot_describe_one_rectangle()
    {
        var o = screen.Add(new SceneObject { At = Place.Fill(left: 100, bottom: 380, right: 50, top: 450) });
        Assert.Equal(((Vec)(850, 1170), (Vec)(100, 380), (Vec)(-50, -450)), (o.Size, o.OffsetMin, o.OffsetMax));
        screen.Size = (1100, 2100);
        Near((950, 1270), o.Size);
        o.OffsetMin = (0, 0);
        Near((1050, 1650), o.Size);
        Near((-50, -450), o.OffsetMax);
        (o.AnchorMin, o.AnchorMax) = ((.5, .5), (.5, .5));
        Near((1050, 1650), o.Size); // new anchors don't change the size
        (o.Pivot, o.Position, o.Size) = ((0, 1), (-200, 300), (400, 100));
        Near((-200, 200), o.OffsetMin);
        Near((-200, 300), o.LocalPosition);
        screen.Pivot = (0, 0);
        Near((350, 1350), o.LocalPosition); // measured from the parent's pivot
    }

    [Fact]
    public void Points_go_to_the_screen_and_back_through_turns_scales_and_pivots()
    {
        var turned = screen.Add(
            new SceneObject
            {
                At = Place.Held((0, 0), (0, 1), (300, 500), (400, 200)),
                Rotation = 90,
                Scale = (2, -.5),
            }
        );
        var inner = turned.Add(new SceneObject { At = Place.Right(10, 50, 50), Rotation = -30 });
        // 10 to the right of the pivot is 20 upwards on the screen
        Near(turned.ToScreen((0, 0)) + (0, 20), turned.ToScreen((10, 0)));
        Near((7, -3), inner.FromScreen(inner.ToScreen((7, -3))));
        Assert.True(inner.Covers(inner.ToScreen((-49, 24))));
        Assert.False(inner.Covers(inner.ToScreen((-51, 0))));
        turned.Scale = (1, 0);
        Assert.False(inner.Covers(inner.ToScreen((-25, 0)))); // scaled to nothing, the object can't be hit
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Another_parent_keeps_the_place_on_screen_or_the_place_among_the_anchors(bool onScreen)
    {
        var a = screen.Add(
            new SceneObject
            {
                At = Place.Top(100, 400, 400),
                Scale = (.5, .5),
                Rotation = 30,
            }
        );
        var b = screen.Add(new SceneObject { At = Place.Bottom(10, 600, 300), Rotation = -45 });
        var o = a.Add(new SceneObject { At = Place.Centre(50, 70, 100, 100) });
        var (corner, turn) = (o.ToScreen((50, 50)), o.ScreenRotation);
        o.Move(b, onScreen);
        if (!onScreen)
        {
            Assert.Equal(Place.Centre(50, 70, 100, 100), o.At);
            return;
        }
        Near(corner, o.ToScreen((50, 50)));
        Assert.Equal(turn, o.ScreenRotation, 6);
    }

    static SceneObject[] Boxes(int count, double width = 100) =>
        [.. Enumerable.Range(0, count).Select(_ => new SceneObject { Size = (width, 80) })];

    /// <summary>The upper left corners of the layout's children, measured from the layout's.</summary>
    static string Corners(SceneObject o) =>
        string.Join(
            " ",
            o.Children.Where(c => c.Active)
                .Select(c => $"{c.Position.X - c.Size.X * c.Pivot.X:0},{-c.Position.Y - c.Size.Y * (1 - c.Pivot.Y):0}")
        );

    public static TheoryData<Layout, string> Arrangements =>
        new()
        {
            {
                new Grid
                {
                    Cell = (100, 50),
                    Spacing = (10, 20),
                    Columns = 3,
                    Padding = (5, 0, 0, 7),
                },
                "5,7 115,7 225,7 5,77 115,77"
            },
            {
                new Grid { Cell = (100, 50), Spacing = (10, 20) },
                "0,0 110,0 220,0 0,70 110,70"
            },
            {
                new Grid
                {
                    Cell = (100, 50),
                    Spacing = (-20, 0),
                    Columns = 3,
                    From = Corner.LowerRight,
                },
                "160,50 80,50 0,50 160,0 80,0"
            },
            {
                new Grid
                {
                    Cell = (100, 50),
                    Rows = 2,
                    DownFirst = true,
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
                    ChildWidth = false,
                    Spacing = (-50, 0),
                    Align = Align.Right,
                    Reverse = true,
                },
                "220,0 170,0 120,0 70,0 20,0"
            },
            {
                new Column
                {
                    ChildWidth = false,
                    Spacing = (0, 5),
                    Align = Align.Left,
                    Padding = (3, 0, 0, 2),
                },
                "3,2 3,87 3,172 3,257 3,342"
            },
        };

    [Theory, MemberData(nameof(Arrangements), DisableDiscoveryEnumeration = true)]
    public void Layouts_place_their_children(Layout layout, string corners) =>
        Assert.Equal(
            corners,
            Corners(
                new SceneObject
                {
                    Size = (320, 300),
                    Components = [layout],
                    Children = Boxes(5),
                }
            )
        );

    [Fact]
    public void A_layout_follows_what_happens_to_its_children()
    {
        var inner = new SceneObject { Components = [new Column { FitHeight = true }], Children = Boxes(2) };
        var outer = new SceneObject
        {
            Size = (300, 10),
            Components = [new Column { FitHeight = true, Spacing = (0, 10) }],
            Children = [inner, .. Boxes(2)],
        };
        Assert.Equal((340, "0,0 0,170 0,260"), (outer.Height, Corners(outer)));
        inner.Children[0].Height = 100;
        outer.Children[1].Active = false;
        outer.Children[2].Attach(new IgnoresLayout());
        inner.Add(new SceneObject { Size = (1, 20) });
        Assert.Equal((200, 200), (inner.Height, outer.Height));
        inner.Need<Column>().Enabled = false;
        inner.Height = 50;
        inner.Children[0].Position = (7, 7);
        Assert.Equal((50, (Vec)(7, 7)), (outer.Height, inner.Children[0].Position)); // a disabled layout changes nothing
    }
}
