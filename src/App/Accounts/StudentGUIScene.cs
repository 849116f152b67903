using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>The pupil's home. The largest thing on it is the way to the lessons.</summary>
public static class StudentGUIScene
{
    public static SceneObject Make()
    {
        var home = new StudentGUI();
        return new Picture("Canvas") { Colour = Colours.Ground, Components = [home], Children = [
            Header("ProductName", atEnd: AccountMenu.Button()),
            new SceneObject("Middle") { At = Place.Centre(0, -60, Stage.CanvasWidth - 2 * Sizes.Margin, 0), Components = [new Column { FitHeight = true, Spacing = (0, 44) }], Children = [
                home.greeting = Label("", 64, bold: true),
                home.Lessons = Way("Practise", "rocket", Colours.Blue, "UnitsScene")] },
            LoadingCanvas(out home.panel)] };
    }

    /// <summary>A large card that leads to another scene; it is there once that scene is.</summary>
    static SpecialButton Way(string term, string thing, string colour, string scene) => new(term)
    {
        Size = (0, 420), Colour = colour, Radius = 60, DelayNextClick = true, OnPress = () => Transition.LoadLevel(scene), Active = Stage.Current.Scenes.ContainsKey(scene), Children = [
            Thing(thing).Placed(Place.Top(50, 220, 220)), Words(term, 72, "#FFFFFF", bold: true).Placed(Place.Bottom(30, 900, 110))],
    };
}
