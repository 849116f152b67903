/*
 * Checks the widgets' behaviour without a window: the tests press them or set their properties in
 * code and let the stage run frames where time matters. Callbacks write to a log, and its order
 * and length show which changes were reported, and when. Stage and log are new for each test,
 * because xUnit makes an instance of the class per test.
 */
namespace Vantoq.Runtime.Tests;

public class WidgetTests
{
    readonly Stage stage = new();
    readonly List<string> log = [];

    [Fact]
    public void Input_can_be_disabled_for_an_object_and_its_descendants()
    {
        Button groupButton,
            independentButton;
        // The outer group refuses input for what lies below it. The second button's own group
        // ignores its parents, so that button still works.
        var (group, independentGroup) = (new CanvasGroup { AcceptsInput = false }, new CanvasGroup { IgnoresParentGroups = true });
        stage.ShowScene(
            new SceneObject
            {
                Components = [group],
                Children =
                [
                    groupButton = new Button { OnPress = () => log.Add("inner") },
                    independentButton = new Button { OnPress = () => log.Add("open"), Components = [independentGroup] },
                ],
            }
        );
        // Refused, as is the last press, after the group accepts input again but the button itself
        // is not interactable. So "inner" is logged once, after "open".
        groupButton.Press();
        independentButton.Press();
        group.AcceptsInput = true;
        groupButton.Press();
        groupButton.Interactable = false;
        groupButton.Press();
        Assert.Equal(["open", "inner"], log);
    }

    /// <summary>
    /// The owl takes two UTF-16 characters, so the text has five. A limit of 4 would cut the owl in
    /// half, so it is dropped whole; a limit of 5 keeps it.
    /// </summary>
    [Theory]
    [InlineData(4, "abc")]
    [InlineData(5, "abc🦉")]
    public void Text_cut_at_the_maximum_length_never_ends_in_half_an_emoji(int maxLength, string expected) =>
        Assert.Equal(expected, new InputField { MaxLength = maxLength }.ApplyFilter("", 0, "abc🦉"));

    [Fact]
    public void One_toggle_of_a_group_is_on_at_a_time()
    {
        var group = new ToggleGroup();
        Toggle CreateToggle(string name) =>
            new(name)
            {
                Group = group,
                OnToggle = () => log.Add(name + (group.Members.Find(t => t.Name == name)!.IsOn ? " on" : " off")),
                OnPress = () => log.Add(name + " clicked"),
            };
        var (a, b) = (CreateToggle("a"), CreateToggle("b"));
        stage.ShowScene(new SceneObject { Components = [group], Children = [a, b] });
        a.Press();
        // Turning b on first turns a off, and both are reported, though nobody pressed anything.
        b.IsOn = true;
        b.Press(); // pressing the toggle that is on doesn't turn it off, because it belongs to a group
        Assert.Equal(["a on", "a clicked", "a off", "b on", "b clicked"], log);
        log.Clear();
        // Also turns b off, and neither change is reported.
        a.SetWithoutNotifying(true);
        Assert.Equal((0, false), (group.SelectedIndex, b.IsOn));
        group.SelectedIndex = 1;
        // Turns b off silently: the log ends with "b on".
        group.TurnAllOff();
        Assert.Equal(-1, group.SelectedIndex);
        Assert.Equal(["a off", "b on"], log);
    }

    [Fact]
    public void A_switch_is_animated_only_while_it_is_shown()
    {
        var lightSwitch = new Switch { IsOn = true };
        // Before it is shown, the switch puts its knob in place at once; 1 is the side for on.
        Assert.Equal((1, "#0779AC"), (lightSwitch.Knob.AnchorMin.X, lightSwitch.Knob.Colour));
        stage.ShowScene(new SceneObject { Children = [lightSwitch] });
        lightSwitch.Press();
        // The value changes with the press, while the knob waits for the next frames. It is on its
        // way after 0.05 seconds and has arrived after 0.25.
        Assert.Equal((false, 1), (lightSwitch.IsOn, lightSwitch.Knob.AnchorMin.X));
        stage.RunFrame(.05);
        Assert.InRange(lightSwitch.Knob.AnchorMin.X, .1, .9);
        stage.RunFrame(.2);
        Assert.Equal(0, lightSwitch.Knob.AnchorMin.X);
    }

    [Fact]
    public void A_dropdown_always_selects_one_of_its_options_and_reports_only_changes()
    {
        var dropdown = new Dropdown
        {
            SelectedIndex = 2,
            InitialOptions = ["a", "b", "c"],
            OnSelectionChange = () => log.Add("chosen"),
        };
        Assert.Equal("c", dropdown.Caption.Value);
        // 9 is past the last index, 2, and leaves the selection unchanged, so nothing is reported.
        // Of the four calls only the next one is.
        dropdown.SelectedIndex = 9;
        dropdown.SelectedIndex = 1;
        dropdown.SetWithoutNotifying(-1);
        dropdown.SetOptions(["x"]);
        Assert.Equal((0, "x", 1), (dropdown.SelectedIndex, dropdown.Caption.Value, log.Count));
    }
}
