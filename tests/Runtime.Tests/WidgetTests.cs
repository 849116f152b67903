namespace Vantoq.Runtime.Tests;

public class WidgetTests
{
    readonly Stage stage = new();
    readonly List<string> log = [];

    [Fact]
    public void Input_can_be_forbidden_for_a_whole_branch()
    {
        Button inner,
            open;
        var (outer, free) = (new CanvasGroup { TakesInput = false }, new CanvasGroup { IgnoresAbove = true });
        stage.Show(
            new SceneObject
            {
                Components = [outer],
                Children =
                [
                    inner = new Button { OnPress = () => log.Add("inner") },
                    open = new Button { OnPress = () => log.Add("open"), Components = [free] },
                ],
            }
        );
        inner.Press();
        open.Press();
        outer.TakesInput = true;
        inner.Press();
        inner.Interactable = false;
        inner.Press();
        Assert.Equal(["open", "inner"], log);
    }

    [Theory]
    [InlineData(4, "abc")]
    [InlineData(5, "abc🦉")]
    public void A_full_field_takes_no_half_sign(int longest, string taken) =>
        Assert.Equal(taken, new InputField { MaxLength = longest }.Filtered("", 0, "abc🦉"));

    [Fact]
    public void Of_a_group_of_toggles_one_is_on()
    {
        var group = new ToggleGroup();
        Toggle Option(string name) =>
            new(name)
            {
                Group = group,
                OnSwitch = () => log.Add(name + (group.Members.Find(t => t.Name == name)!.On ? " on" : " off")),
                OnPress = () => log.Add(name + " clicked"),
            };
        var (a, b) = (Option("a"), Option("b"));
        stage.Show(new SceneObject { Components = [group], Children = [a, b] });
        a.Press();
        b.On = true;
        b.Press(); // stays on: one has to be
        Assert.Equal(["a on", "a clicked", "a off", "b on", "b clicked"], log);
        log.Clear();
        a.SetQuietly(true);
        Assert.Equal((0, false), (group.ChosenIndex, b.On));
        group.ChosenIndex = 1;
        group.AllOff();
        Assert.Equal(-1, group.ChosenIndex);
        Assert.Equal(["a off", "b on"], log);
    }

    [Fact]
    public void A_switch_slides_when_it_is_seen_and_jumps_when_not()
    {
        var light = new Switch { On = true };
        Assert.Equal((1, "#0779AC"), (light.Knob.AnchorMin.X, light.Knob.Colour));
        stage.Show(new SceneObject { Children = [light] });
        light.Press();
        Assert.Equal((false, 1), (light.On, light.Knob.AnchorMin.X));
        stage.Frame(.05);
        Assert.InRange(light.Knob.AnchorMin.X, .1, .9);
        stage.Frame(.2);
        Assert.Equal(0, light.Knob.AnchorMin.X);
    }

    [Fact]
    public void A_choice_stays_inside_its_options_and_tells_only_of_changes()
    {
        var grade = new Dropdown
        {
            Index = 2,
            Choices = ["a", "b", "c"],
            OnChoice = () => log.Add("chosen"),
        };
        Assert.Equal("c", grade.Caption.Value);
        grade.Index = 9;
        grade.Index = 1;
        grade.SetQuietly(-1);
        grade.SetOptions(["x"]);
        Assert.Equal((0, "x", 1), (grade.Index, grade.Caption.Value, log.Count));
    }

    static void Drag(Stage stage, SceneObject o, params double[] shares)
    {
        foreach (var share in shares)
        {
            stage.Pointer.Position = o.ToScreen(((share - o.Pivot.X) * o.Size.X, 0));
            if (share == shares[0])
                foreach (var part in o.Components.OfType<IPointerDown>())
                    part.PointerDown(stage.Pointer);
            else
                foreach (var part in o.Components.OfType<IDrag>())
                    part.Drag(stage.Pointer);
        }
    }

    [Fact]
    public void A_slider_keeps_its_bounds_and_whole_steps()
    {
        var slider = new Slider
        {
            Maximum = 10,
            WholeSteps = true,
            Value = 12,
            OnMove = () => log.Add("moved"),
        };
        Assert.Equal((10, 1), (slider.Value, slider.Handle.AnchorMin.X));
        log.Clear();
        stage.Show(new SceneObject { Children = [slider] });
        Drag(stage, slider, .31, .32, .5, -3);
        Assert.Equal((0, 3), (slider.Value, log.Count)); // 3, 5 and 0
        slider.Interactable = false;
        Drag(stage, slider, .5);
        slider.SetQuietly(4);
        Assert.Equal((4, 3), (slider.Value, log.Count));
        slider.Minimum = 6;
        Assert.Equal((6, 0), (slider.Value, slider.Share));
    }

    [Fact]
    public void The_handles_of_a_range_never_pass_each_other()
    {
        var range = new RangeSlider { Maximum = 20, WholeSteps = true };
        stage.Show(new SceneObject { Children = [range] });
        Assert.Equal((0, 20), (range.Low.Value, range.High.Value));
        Drag(stage, range, .2, .3);
        Drag(stage, range, .8, .1);
        Assert.Equal((6, 6), (range.Low.Value, range.High.Value));
        Drag(stage, range, .3, .9); // both stand there: it takes the one with room
        Assert.Equal((6, 18), (range.Low.Value, range.High.Value));
        Assert.Equal((.3, .9), (range.High.Filled.AnchorMin.X, range.High.Filled.AnchorMax.X));
        range.High.Active = false;
        Drag(stage, range, .95);
        Assert.Equal(19, range.Low.Value);
    }
}
