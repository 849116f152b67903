using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.Runtime.Tests;

public class PointerTests
{
    readonly List<string> log = [];

    Button Make(string name, double x, double y, double width = 300, double height = 100) =>
        new(name)
        {
            At = Place.Centre(x, y, width, height),
            Colour = "#0779AC",
            OnPress = () => log.Add(name),
        };

    static Picture Canvas(params SceneObject[] children) => new("Canvas") { Children = children };

    [AvaloniaFact]
    public void Clicks_follow_turns_scales_and_what_lies_on_top()
    {
        var turned = Make("turned", -250, 500).With(b => b.Rotation = 45);
        var flipped = Make("flipped", 250, 500).With(b => b.Scale = (-1, 1));
        var flat = Make("flat", 250, 0).With(b => b.Scale = (0, 0));
        var under = Make("under", -250, 0);
        var outside = Make("outside its parent", 0, -200);
        var veil = new Picture("veil")
        {
            At = Place.Centre(-250, 0, 400, 200),
            Colour = "#60A6529A",
            TakesClicks = false,
            Children = [outside],
        };
        var window = TestWindow.Show(Canvas(turned, flipped, flat, under, veil));
        window.Click(turned, (120, 0));
        window.Click(turned, (130, 130)); // beside the turned object
        window.Click(flipped, (100, 0));
        window.Click(flat);
        window.Click(under);
        window.Click(outside);
        Assert.Equal(["turned", "flipped", "under", "outside its parent"], log);
    }

    [AvaloniaTheory]
    [InlineData(1400, 700, 2000)]
    [InlineData(360, 900, 2436)]
    [InlineData(500, 1012, 2277)]
    public void The_canvas_fits_any_window(double width, double height, double canvasHeight)
    {
        var stage = new Stage();
        var (top, bottom) = (
            new Button { At = Place.Top(0, 200, 100), OnPress = () => log.Add("top") },
            new Button { At = Place.Bottom(0, 200, 100), OnPress = () => log.Add("bottom") }
        );
        stage.Show(Canvas(top, bottom));
        var window = TestWindow.ShowIn(stage, width, height);
        window.Click(top);
        window.Click(bottom);
        Assert.Equal(["top", "bottom"], log);
        Assert.Equal(canvasHeight, stage.Root.Height, tolerance: 5); // the height is rounded to whole pixels, and these are large here
    }

    [AvaloniaFact]
    public void Forbidden_input_goes_to_what_lies_behind()
    {
        var behind = Make("behind", 0, 0, 600, 600);
        var (closed, open) = (Make("closed", 0, 100), Make("open", 0, -100));
        open.Attach(new CanvasGroup { IgnoresAbove = true });
        var group = new CanvasGroup { TakesInput = false, Opacity = .5 };
        var window = TestWindow.Show(
            Canvas(
                behind,
                new Picture("front")
                {
                    At = Place.Fill(),
                    Components = [group],
                    Children = [closed, open],
                }
            )
        );
        window.Click(closed);
        window.Click(open);
        group.TakesInput = true;
        window.Settle();
        window.Click(closed);
        Assert.Equal(["behind", "open", "closed"], log);
    }

    [AvaloniaFact]
    public void A_picture_can_take_clicks_by_its_shape()
    {
        var behind = Make("behind", 0, 0, 400, 400);
        var round = new Button("round")
        {
            At = Place.Centre(0, 0, 400, 400),
            Radius = 200,
            TakesClicksByShape = true,
            OnPress = () => log.Add("round"),
        };
        var window = TestWindow.Show(Canvas(behind, round));
        window.Click(round);
        window.Click(round, (190, 190));
        window.Click(round, (135, -135));
        Assert.Equal(["round", "behind", "round"], log);
    }

    sealed class Item(List<string> log) : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
    {
        public void PointerDown(Pointer pointer) => log.Add("down");

        public void PointerUp(Pointer pointer) => log.Add("up");

        public void PointerClick(Pointer pointer) => log.Add("click");

        public void DragBegin(Pointer pointer)
        {
            log.Add("begin");
            ((Picture)Object).TakesClicks = false;
        }

        public void Drag(Pointer pointer) => Object.LocalPosition = Object.Parent!.FromScreen(pointer.Position);

        public void DragEnd(Pointer pointer)
        {
            log.Add("end");
            ((Picture)Object).TakesClicks = true;
        }
    }

    sealed class Slot(List<string> log) : Component, IPointerEnter, IPointerLeave, IDrop
    {
        public void PointerEnter(Pointer pointer) => log.Add($"enter {Object.Name}");

        public void PointerLeave(Pointer pointer) => log.Add($"leave {Object.Name}");

        public void Drop(Pointer pointer) => log.Add($"{pointer.Dragged!.Name} on {Object.Name}");
    }

    [AvaloniaFact]
    public void An_item_is_dragged_over_slots_and_dropped()
    {
        SceneObject NewSlot(string name, double x) =>
            new Picture(name)
            {
                At = Place.Centre(x, 0, 200, 200),
                Colour = "#E3F1F8",
                Components = [new Slot(log)],
            };
        var item = new Picture("item")
        {
            At = Place.Centre(-400, 0, 100, 100),
            Colour = "#EE7231",
            Components = [new Item(log)],
        };
        var (first, second) = (NewSlot("first", 0), NewSlot("second", 300));
        var window = TestWindow.Show(Canvas(first, second, item));
        window.Click(item);
        Assert.Equal(["down", "up", "click"], log);
        log.Clear();
        window.Drag(item, second);
        Assert.Equal(["down", "begin", "enter first", "leave first", "enter second", "item on second", "up", "end"], log);
        Assert.Equal(300, item.LocalPosition.X, 1);
    }

    [AvaloniaFact]
    public void A_list_scrolls_by_wheel_and_by_finger_and_a_drag_presses_nothing()
    {
        var list = new ScrollView("list", new Column { FitHeight = true, ChildHeight = false }) { At = Place.Fill(40, 200, 40, 200) };
        for (int i = 0; i < 1000; i++)
            list.Content.Add(Make("row" + i, 0, 0));
        var window = TestWindow.Show(Canvas(list));
        window.Wheel(list, 2);
        Assert.Equal(240, list.Content.Position.Y, 3);
        window.Drag(list, (0, 500));
        Assert.InRange(list.Content.Position.Y, 700, 740);
        Assert.Empty(log);
        Assert.InRange(list.Content.Children.Count(row => row.View != null), 15, 45); // only visible rows and their neighbours have views
        window.Click(list.Content.Children[12]);
        window.Wheel(list, 1e6);
        window.Click(list.Content.Children[999]);
        Assert.Equal(["row12", "row999"], log);
        window.Save("list");
    }

    [AvaloniaFact]
    public void Whoever_drags_what_stands_above_a_list_goes_on_to_drag_its_rows()
    {
        ScrollView Rows(int count, Place at) =>
            new ScrollView("", new Column { FitHeight = true, ChildHeight = false }) { At = at }.With(view =>
            {
                for (int i = 0; i < count; i++)
                    view.Content.Add(Make("row" + i, 0, 0));
            });
        var (above, list) = (Rows(3, Place.Top(900, 1000, 0)), Rows(100, Place.Fill(40, 100, 40, 1200)));
        list.Follow(above);
        TestWindow.Show(Canvas(above, list)).Drag(above, (0, 500));
        Assert.InRange(list.ScrollOffset, 460, 500);
    }

    [AvaloniaFact]
    public void Two_lines_of_a_long_choice_can_be_read_in_the_open_list()
    {
        const string longest = "الصف الخامس – الموهوبون في الرياضيات والعلوم والتكنولوجيا";
        var group = new Dropdown("class") { At = Place.Top(300, 800, 110), Choices = ["الصف الرابع – أ", longest, "الصف الخامس – أ"] };
        var window = TestWindow.Show(Canvas(group));
        window.Click(group);
        window.Save("dropdown-long");
        var lines = window.StageOf().Root.All<Text>().Where(text => text.Closest<ScrollView>() != null).ToList();
        Assert.Equal(2, lines[1].LineStarts.Count);
        Assert.All(lines, line => Assert.InRange(line.TextHeight, 1, line.Size.Y));
        var list = lines[0].Closest<ScrollView>()!;
        Assert.InRange(list.Content.Size.Y, 1, list.Size.Y); // all lines fit without scrolling
    }

    [AvaloniaFact]
    public void A_dropdown_chooses_with_real_clicks()
    {
        var grade = new Dropdown("grade")
        {
            At = Place.Bottom(20, 500, 110),
            Choices = ["الأول", "الثاني", "الثالث"],
            OnChoice = () => log.Add("chosen"),
        };
        var window = TestWindow.Show(Canvas(grade));
        window.Click(grade);
        window.Save("dropdown");
        window.Click(window.StageOf().Find("الثاني")!);
        Assert.Equal((1, false), (grade.Index, grade.IsOpen));
        window.Click(grade);
        window.Press(PhysicalKey.Escape);
        Assert.Equal((1, false), (grade.Index, grade.IsOpen));
        Assert.Single(log);
    }

    [AvaloniaFact]
    public void A_press_that_ends_elsewhere_does_nothing()
    {
        var (button, other) = (Make("button", 0, 200), Make("other", 0, 0));
        var window = TestWindow.Show(Canvas(button, other));
        window.Drag(button, other);
        Assert.Empty(log);
        Assert.False(window.StageOf().Pointer.Held);
    }
}
