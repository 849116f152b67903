/*
 * Opens the widget scene in Arabic and in English and saves it as a picture, before and after a
 * click on "start" has opened the popup.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class WidgetSceneTests
{
    [AvaloniaTheory]
    [InlineData(true, 2277)]
    [InlineData(false, 2277)]
    public void A_person_fills_in_the_widgets(bool arabic, double height)
    {
        var scene = arabic ? WidgetScene.Arabic() : WidgetScene.English();
        var name = arabic ? "widgets-ar" : "widgets-en";
        var window = Screens.Show(scene, height);
        window.Save(name);
        window.Click(scene.Find("start")!);
        window.Save(name + "-popup");
    }
}
