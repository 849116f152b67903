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
        b.Press(); // b stays on, because one of the group has to be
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
}
