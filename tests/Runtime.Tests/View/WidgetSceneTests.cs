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
        window.Type(scene.Find<InputField>("number")!, "4x2");
        window.Click(scene.Find<Toggle>()!);
        window.Click(scene.Find<Switch>()!);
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
}
