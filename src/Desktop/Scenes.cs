namespace Vantoq.Desktop;

/// <summary>Puts the program's scenes on a stage, and the first of them on show.</summary>
static class Scenes
{
    public static Stage Open()
    {
        var stage = new Stage();
        stage.Scenes["ExerciseScene"] = ExerciseScene.Make;
        stage.Scenes["Widgets"] = WidgetScene.Arabic;
        stage.Scenes["WidgetsInEnglish"] = WidgetScene.English;

        var first = Settings.Text("FirstScene", "Widgets");
        stage.Show(stage.Scenes[first](), first);
        return stage;
    }
}
