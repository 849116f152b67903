/*
 * Shows small scenes in a headless window and checks what reaches them: clicks, typed Arabic and
 * line breaks. Handlers write to a log that starts empty for each test, because xUnit makes a new
 * instance of the class per test. The saved pictures are for looking at; the assertions cover the
 * log, the field's value and the number of lines.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.Runtime.Tests;

public class ViewTests
{
    readonly List<string> log = [];

    [AvaloniaFact]
    public void Clicks_follow_turns_scales_and_what_lies_on_top()
    {
        var scene = new Picture("Canvas");
        Button Make(string name, double x, double y, string colour) => new(name) { At = Place.Centre(x, y, 300, 100), Colour = colour, OnPress = () => log.Add(name) };
        var turned = scene.Add(Make("turned", -250, 500, "#E73A33"));
        turned.Rotation = 45;
        var flipped = scene.Add(Make("flipped", 250, 500, "#0779AC"));
        flipped.Scale = (-1, 1);
        var flat = scene.Add(Make("flat", 250, 0, "#000000"));
        // A scale of zero leaves the button no area to hit, so its name must be missing from the
        // log.
        flat.Scale = (0, 0);
        var under = scene.Add(Make("under", -250, 0, "#F8D039"));
        // The veil is added after "under" and covers it, but lets clicks through to it.
        var veil = scene.Add(new Picture("veil") { At = Place.Centre(-250, 0, 400, 200), Colour = "#60A6529A", TakesClicks = false });
        var outside = veil.Add(Make("outside", 0, -200, "#EE7231")); // of its parent's rectangle
        var window = Screens.Show(scene);
        // The button reaches 150 to each side and 50 up and down along its own turned axes. So
        // (120, 0) hits it and (130, 130) misses, and the log has "turned" once.
        window.Click(turned, (120, 0));
        window.Click(turned, (130, 130));
        window.Click(flipped, (100, 0));
        window.Click(flat);
        window.Click(under);
        window.Click(outside);
        window.Save("clicks");
        Assert.Equal(["turned", "flipped", "under", "outside"], log);
    }

    [AvaloniaFact]
    public void Arabic_is_typed_into_a_field()
    {
        var field = new InputField("name") { At = Place.Top(100, 900, 120), RightToLeft = true, OnEdit = () => log.Add("edited"), Border = "#0779AC", Radius = 24 };
        var window = Screens.Show(new Picture("Canvas") { Children = [field] });
        window.Type(field, "ليلى 25");
        window.Save("field");
        Assert.Equal("ليلى 25", field.Value);
        // OnEdit runs once per typed character: four letters, a space and two digits.
        Assert.Equal(7, log.Count);
    }

    [AvaloniaFact]
    public void Texts_break_where_they_are_measured()
    {
        const string shaped = "\uFEE6\uFEF4\uFE98\uFEE8\uFE9B\uFE8D (3) \uFEE6\uFEF4\uFEDF\uFE8E\uFE98\uFEDF\uFE8D \uFEF5\uFE8D\uFE86\uFEB4\uFEDF\uFE8D \uFEDE\uFEA3";
        var first = new Text(shaped) { At = Place.Centre(0, 500, 420, 300), FontSize = 60 };
        var starts = first.LineStarts;
        // Cuts the string at the measured line starts, the last piece ending at the string's end,
        // and reverses the order. Starts of 0 and 8 in 20 characters would give 8..20 as the top
        // line and 0..8 below it.
        var lines = starts.Select((start, i) => shaped[start..(i + 1 < starts.Count ? starts[i + 1] : shaped.Length)].Trim()).Reverse();
        var scene = new Picture("Canvas")
        {
            Children = [first, new Text(string.Join("\n", lines)) { At = Place.Centre(0, 100, 420, 300), FontSize = 60 },
                new Text("حل السؤال <b>التالي</b> <color=#E73A33>(3)</color> اثنين") { At = Place.Centre(0, -300, 420, 300), FontSize = 60, Script = Script.RightToLeft }],
        };
        Screens.Show(scene).Save("texts");
        Assert.True(starts.Count > 1);
    }
}
