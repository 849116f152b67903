/*
 * Drives the widget scene in a headless window with typing, clicks and drags, and saves pictures
 * between the steps. A second test checks the layout of a part that changed while it was hidden.
 * The steps build on each other: the popup can be answered only after "start" has opened it.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class WidgetSceneTests
{
    /// <summary>Uses every widget as a person would; the pictures are for people to look at.</summary>
    [AvaloniaTheory]
    [InlineData(true, 2277)]
    [InlineData(false, 2277)]
    [InlineData(false, 2000)]
    [InlineData(true, 2850)]
    public void Every_widget_works(bool arabic, double height)
    {
        var scene = arabic ? WidgetScene.Arabic() : WidgetScene.English();
        var window = TestWindow.Show(scene, height);
        var picture = $"widgets-{(arabic ? "ar" : "en")}-{height}";
        window.Save(picture);
        window.Type(scene.Find<InputField>("name")!, arabic ? "ليلى" : "Layla");
        window.Type(scene.Find<InputField>("password")!, "secret");
        // The number field drops what isn't a digit, so "4x2" becomes 42.
        window.Type(scene.Find<InputField>("number")!, "4x2");
        window.Click(scene.Find<Toggle>()!);
        window.Click(scene.Find<Switch>()!);
        // 1000 to the right is more than the slider's track needs, so the value stops at its upper
        // end, 10, in both languages.
        window.Drag(scene.Find<Slider>("slider")!.Handle, (1000, 0));
        Assert.Equal(10, scene.Find<Slider>("slider")!.Value);
        Assert.True(scene.Find<Switch>()!.On);
        Assert.Equal("42", scene.Find<InputField>("number")!.Value);
        Assert.True(scene.Find<Toggle>()!.On);
        window.Save(picture + "-filled");
        window.Click(scene.Find("start")!);
        window.Save(picture + "-popup");
        window.Click(scene.Find("yes")!);
        Assert.Null(scene.Find("Message"));
    }

    [AvaloniaFact]
    public void What_was_resized_while_it_was_hidden_is_shown_in_its_new_size()
    {
        // The edge hangs at the card's bottom, so it has to move when the card's height changes:
        // from 500 below the centre to 200.
        var edge = new Picture("edge") { At = Place.Bottom(0, 400, 100), Colour = "#0779AC" };
        var card = new Picture("card")
        {
            At = Place.Centre(0, 0, 400, 1000),
            Colour = "#FFFFFF",
            Children = [edge],
        };
        var window = TestWindow.Show(new Picture("Canvas") { Children = [card] });
        card.Active = false;
        window.Settle();
        card.Height = 400;
        window.Settle();
        card.Active = true;
        Assert.Equal("#0779AC", window.ColourAt(edge));
    }
}
