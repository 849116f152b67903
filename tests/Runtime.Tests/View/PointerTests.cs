/*
 * Simulates clicks, drags and wheel steps in a headless window and checks which objects receive
 * them. Tests place named buttons on a canvas, show it in a TestWindow, aim at objects or at
 * offsets from their middle, and compare the log of callbacks with the expected names in order.
 * DraggableItem and DropSlot are components that write pointer events into the same log, so the
 * order of events between the dragged object and its targets can be checked. Where input changes
 * no callback, the tests read scroll offsets, text lines or the pointer's state instead.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.Runtime.Tests;

public class PointerTests
{
    readonly List<string> log = [];

    /// <summary>
    /// Positions count from the middle of the parent, with y growing upwards. A press logs the
    /// name, so the log tells which of several overlapping buttons was hit.
    /// </summary>
    Button CreateButton(string name, double x, double y, double width = 300, double height = 100) =>
        new(name)
        {
            Placement = Placement.Centre(x, y, width, height),
            Colour = "#0779AC",
            OnPress = () => log.Add(name),
        };

    static Picture CreateCanvas(params SceneObject[] children) => new("Canvas") { Children = children };

    [AvaloniaFact]
    public void Clicks_respect_rotation_scale_and_overlapping_objects()
    {
        var rotated = CreateButton("turned", -250, 500).Configure(b => b.Rotation = 45);
        var flipped = CreateButton("flipped", 250, 500).Configure(b => b.Scale = (-1, 1));
        var scaledToZero = CreateButton("flat", 250, 0).Configure(b => b.Scale = (0, 0));
        var covered = CreateButton("under", -250, 0);
        // Its position is relative to the veil: it lies 150 to 250 units below the veil's middle,
        // while the veil ends at 100. It must be clickable there, although its parent accepts no
        // clicks.
        var outsideParent = CreateButton("outside its parent", 0, -200);
        var overlay = new Picture("veil")
        {
            Placement = Placement.Centre(-250, 0, 400, 200),
            Colour = "#60A6529A",
            AcceptsClicks = false,
            Children = [outsideParent],
        };
        var window = TestWindow.Show(CreateCanvas(rotated, flipped, scaledToZero, covered, overlay));
        // Offsets follow the object's own axes. 120 units along the turned button are about 85
        // units sideways and 85 up or down, outside the rectangle it would cover without rotation.
        // At (130, 130) the distance across the button exceeds half its height of 100, so the next
        // click misses.
        window.Click(rotated, (120, 0));
        window.Click(rotated, (130, 130)); // beside the rotated object
        window.Click(flipped, (100, 0));
        // A scale of zero leaves no area to hit, so this click must log nothing and must not fail.
        window.Click(scaledToZero);
        window.Click(covered);
        window.Click(outsideParent);
        Assert.Equal(["turned", "flipped", "under", "outside its parent"], log);
    }

    /// <summary>
    /// The last case follows from a canvas 1125 units wide: 1125 * 1012 / 500 = 2277. The same sum
    /// gives 562.5 for the first window and 2812.5 for the second, where the height is held at 2000
    /// and 2436.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(1400, 700, 2000)]
    [InlineData(360, 900, 2436)]
    [InlineData(500, 1012, 2277)]
    public void The_canvas_fits_any_window(double width, double height, double expectedCanvasHeight)
    {
        var stage = new Stage();
        var (topButton, bottomButton) = (
            new Button { Placement = Placement.Top(0, 200, 100), OnPress = () => log.Add("top") },
            new Button { Placement = Placement.Bottom(0, 200, 100), OnPress = () => log.Add("bottom") }
        );
        stage.ShowScene(CreateCanvas(topButton, bottomButton));
        var window = TestWindow.ShowWithSize(stage, width, height);
        // Hitting the buttons at both ends shows that the canvas is inside the window from top to
        // bottom.
        window.Click(topButton);
        window.Click(bottomButton);
        Assert.Equal(["top", "bottom"], log);
        Assert.Equal(expectedCanvasHeight, stage.Root.Height, tolerance: 5); // the canvas's height is rounded to whole pixels of the window, which are several units high here
    }

    [AvaloniaFact]
    public void Clicks_on_disabled_buttons_reach_the_object_behind()
    {
        var behind = CreateButton("behind", 0, 0, 600, 600);
        var (groupButton, independentButton) = (CreateButton("closed", 0, 100), CreateButton("open", 0, -100));
        // Takes this button out of the group's rule, so it can be pressed while its sibling
        // cannot.
        independentButton.Attach(new CanvasGroup { IgnoresParentGroups = true });
        var group = new CanvasGroup { AcceptsInput = false, Opacity = .5 };
        var window = TestWindow.Show(
            CreateCanvas(
                behind,
                new Picture("front")
                {
                    Placement = Placement.Fill(),
                    Components = [group],
                    Children = [groupButton, independentButton],
                }
            )
        );
        // The group refuses input, so the click passes through both the button and the picture
        // that fills the canvas, and reaches "behind". The same click after the change gives
        // "closed".
        window.Click(groupButton);
        window.Click(independentButton);
        group.AcceptsInput = true;
        window.RunFrames();
        window.Click(groupButton);
        Assert.Equal(["behind", "open", "closed"], log);
    }

    /// <summary>
    /// A corner radius of 200 makes a circle of the 400-unit square. The point (190, 190) is about
    /// 269 units from the middle, outside the circle, and goes to the button behind; (135, -135) is
    /// about 191 units away and still hits.
    /// </summary>
    [AvaloniaFact]
    public void A_picture_can_accept_clicks_only_on_its_shape()
    {
        var behind = CreateButton("behind", 0, 0, 400, 400);
        var round = new Button("round")
        {
            Placement = Placement.Centre(0, 0, 400, 400),
            CornerRadius = 200,
            AcceptsClicksOnlyOnShape = true,
            OnPress = () => log.Add("round"),
        };
        var window = TestWindow.Show(CreateCanvas(behind, round));
        window.Click(round);
        window.Click(round, (190, 190));
        window.Click(round, (135, -135));
        Assert.Equal(["round", "behind", "round"], log);
    }

    sealed class DraggableItem(List<string> log) : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDragMove, IDragEnd
    {
        public void OnPointerDown(Pointer pointer) => log.Add("down");

        public void OnPointerUp(Pointer pointer) => log.Add("up");

        public void OnPointerClick(Pointer pointer) => log.Add("click");

        /// <summary>
        /// The item follows the pointer and would cover the slots, so it stops accepting clicks for
        /// the duration of the drag. OnDragEnd must undo this, or the item could not be picked up
        /// again.
        /// </summary>
        public void OnDragBegin(Pointer pointer)
        {
            log.Add("begin");
            ((Picture)Owner).AcceptsClicks = false;
        }

        /// <summary>
        /// LocalPosition counts in the parent's coordinates, so the pointer's screen position is
        /// converted by the parent and not by the item.
        /// </summary>
        public void OnDragMove(Pointer pointer) => Owner.LocalPosition = Owner.Parent!.FromScreen(pointer.Position);

        public void OnDragEnd(Pointer pointer)
        {
            log.Add("end");
            ((Picture)Owner).AcceptsClicks = true;
        }
    }

    sealed class DropSlot(List<string> log) : Component, IPointerEnter, IPointerLeave, IDrop
    {
        public void OnPointerEnter(Pointer pointer) => log.Add($"enter {Owner.Name}");

        public void OnPointerLeave(Pointer pointer) => log.Add($"leave {Owner.Name}");

        /// <summary>
        /// Relies on DraggedObject still being set, which holds because the drop is reported before
        /// the drag ends.
        /// </summary>
        public void OnDrop(Pointer pointer) => log.Add($"{pointer.DraggedObject!.Name} on {Owner.Name}");
    }

    [AvaloniaFact]
    public void An_item_is_dragged_over_slots_and_dropped()
    {
        SceneObject CreateSlot(string name, double x) =>
            new Picture(name)
            {
                Placement = Placement.Centre(x, 0, 200, 200),
                Colour = "#E3F1F8",
                Components = [new DropSlot(log)],
            };
        var item = new Picture("item")
        {
            Placement = Placement.Centre(-400, 0, 100, 100),
            Colour = "#EE7231",
            Components = [new DraggableItem(log)],
        };
        var (first, second) = (CreateSlot("first", 0), CreateSlot("second", 300));
        var window = TestWindow.Show(CreateCanvas(first, second, item));
        window.Click(item);
        Assert.Equal(["down", "up", "click"], log);
        log.Clear();
        // The way from x = -400 to 300 crosses the first slot, from -100 to 100, before it reaches
        // the second. After a drag there must be no "click", and "end" comes last.
        window.Drag(item, second);
        Assert.Equal(["down", "begin", "enter first", "leave first", "enter second", "item on second", "up", "end"], log);
        Assert.Equal(300, item.LocalPosition.X, 1);
    }

    [AvaloniaFact]
    public void A_list_scrolls_by_wheel_and_by_dragging_without_pressing_its_rows()
    {
        var list = new ScrollView("list", new Column { FitsHeightToChildren = true, ChildrenFitContent = false })
        {
            Placement = Placement.Fill(40, 200, 40, 200),
        };
        for (int i = 0; i < 1000; i++)
            list.Content.Add(CreateButton("row" + i, 0, 0));
        var window = TestWindow.Show(CreateCanvas(list));
        window.ScrollWheel(list, 2);
        // Two wheel steps of 120 units each.
        Assert.Equal(240, list.Content.Position.Y, 3);
        window.Drag(list, (0, 500));
        // 240 + 500 = 740 if the drag counts in full; the range allows a loss of up to 40 units.
        Assert.InRange(list.Content.Position.Y, 700, 740);
        Assert.Empty(log);
        Assert.InRange(list.Content.Children.Count(row => row.ViewControl != null), 15, 45); // only visible rows and their neighbours have controls in the window
        window.Click(list.Content.Children[12]);
        // Far more than the 1000 rows are high. The offset must stop at the end of the content, or
        // the last row would not be there to click.
        window.ScrollWheel(list, 1e6);
        window.Click(list.Content.Children[999]);
        Assert.Equal(["row12", "row999"], log);
        window.SavePicture("list");
    }

    [AvaloniaFact]
    public void A_drag_that_begins_above_a_list_also_scrolls_its_rows()
    {
        ScrollView CreateList(int count, Placement placement) =>
            new ScrollView("", new Column { FitsHeightToChildren = true, ChildrenFitContent = false }) { Placement = placement }.Configure(
                view =>
                {
                    for (int i = 0; i < count; i++)
                        view.Content.Add(CreateButton("row" + i, 0, 0));
                }
            );
        var (upperList, lowerList) = (CreateList(3, Placement.Top(900, 1000, 0)), CreateList(100, Placement.Fill(40, 100, 40, 1200)));
        // Links the lists, so that movement over the upper one is passed on to this one.
        lowerList.ScrollAfter(upperList);
        TestWindow.Show(CreateCanvas(upperList, lowerList)).Drag(upperList, (0, 500));
        Assert.InRange(lowerList.ScrollOffset, 460, 500);
    }

    [AvaloniaFact]
    public void A_long_dropdown_option_wraps_to_two_readable_lines()
    {
        const string longOption = "الصف الخامس – الموهوبون في الرياضيات والعلوم والتكنولوجيا";
        var dropdown = new Dropdown("class")
        {
            Placement = Placement.Top(300, 800, 110),
            InitialOptions = ["الصف الرابع – أ", longOption, "الصف الخامس – أ"],
        };
        var window = TestWindow.Show(CreateCanvas(dropdown));
        window.Click(dropdown);
        window.SavePicture("dropdown-long");
        // The option texts are inside a scroll view. This condition leaves out other texts on the
        // stage, such as the dropdown's own label, so index 1 is the long option.
        var optionTexts = window.StageOf().Root.FindAll<Text>().Where(text => text.FindClosest<ScrollView>() != null).ToList();
        Assert.Equal(2, optionTexts[1].LineStarts.Count);
        // A text height within the box of the text shows that neither of the two lines is cut off.
        Assert.All(optionTexts, optionText => Assert.InRange(optionText.TextHeight, 1, optionText.Size.Y));
        var list = optionTexts[0].FindClosest<ScrollView>()!;
        Assert.InRange(list.Content.Size.Y, 1, list.Size.Y); // all options fit without scrolling
    }

    [AvaloniaFact]
    public void An_option_of_a_dropdown_can_be_clicked()
    {
        var dropdown = new Dropdown("grade")
        {
            Placement = Placement.Bottom(20, 500, 110),
            InitialOptions = ["الأول", "الثاني", "الثالث"],
            OnSelectionChange = () => log.Add("chosen"),
        };
        var window = TestWindow.Show(CreateCanvas(dropdown));
        window.Click(dropdown);
        window.SavePicture("dropdown");
        window.Click(window.StageOf().Find("الثاني")!);
        Assert.Equal((1, false), (dropdown.SelectedIndex, dropdown.IsOpen));
        window.Click(dropdown);
        // Closes the reopened list without a choice, so the index stays and the callback has run
        // once in total.
        window.Press(PhysicalKey.Escape);
        Assert.Equal((1, false), (dropdown.SelectedIndex, dropdown.IsOpen));
        Assert.Single(log);
    }

    [AvaloniaFact]
    public void A_press_that_is_released_on_another_button_does_nothing()
    {
        var (button, other) = (CreateButton("button", 0, 200), CreateButton("other", 0, 0));
        var window = TestWindow.Show(CreateCanvas(button, other));
        // Pressing and releasing on different buttons must press neither, and the release must
        // still be registered, or the pointer would stay down for the next input.
        window.Drag(button, other);
        Assert.Empty(log);
        Assert.False(window.StageOf().Pointer.IsDown);
    }
}
