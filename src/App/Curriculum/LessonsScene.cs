using static Vantoq.App.Parts;

namespace Vantoq.App;

public static class LessonsScene
{
    public static SceneObject Make()
        => CurriculumScreen.Make(new LessonGui { back = { scene = Screens.Units } }, "Lessons", "nolessons").With(canvas =>
        {
            if (LessonGui.unitName != "") Localised.Replace(canvas.Find("Header")!.Find<Text>()!, LessonGui.unitName);
        });
}

static class LessonItem
{
    const int FullPoints = 30;
    const double Height = 230, DateWidth = 220;

    /// <param name="closed">Says that the school keeps it closed.</param>
    /// <param name="showPupils">Opens the report on the pupils of whoever has some.</param>
    /// <param name="prepare">Leads to what the lesson builds on.</param>
    /// <param name="download">Gets its newer drawings, if there are some.</param>
    public static SceneObject Make(LessonRow lesson, string closed, Action<LessonRow> start, Action<LessonRow> showPractices, Action? showPupils = null,
        Action? prepare = null, Action? download = null)
    {
        var banner = lesson.State switch { PublishState.ComingSoon => "soon", PublishState.Hidden => "HiddenLesson", _ => SignedIn.IsStaff ? "" : closed };
        var isOpen = banner == "" || SignedIn.IsStaff || SignedIn.IsTeacher && banner == closed; // it is closed for pupils only
        var row = new SpecialButton("Lesson" + lesson.Id) { Size = (0, Height), Colour = Colours.Card, Border = Colours.CardEdge, BorderWidth = 3, Radius = Sizes.Radius, DelayNextClick = true, Interactable = isOpen, OnPress = () => start(lesson) };
        List<(string Name, string Icon, Action? Open)> ways = [("Pupils", "people", showPupils), ("Prepare", "flag", prepare), ("Download", "export", download)];
        ways.RemoveAll(way => way.Open == null);
        var end = 190 + ways.Count * 110;
        row.Add(Label(Terms.Get(lesson.NameKey), 46, bold: true, align: Side.AtStart).Placed(Line(22, 62, end)).With(t => t.LargestSize = 46));
        row.Add(Label(Terms.Get(lesson.DescriptionKey), 34, Colours.Faint, align: Side.AtStart).Placed(Line(84, 52, end)).With(t => t.LargestSize = 34));
        foreach (var (place, way) in ways.Index())
            row.Add(IconButton(way.Icon, way.Open!).Placed(Side.End(185 + place * 110, Sizes.Touch, Sizes.Touch, 50))).Name = way.Name;
        if (isOpen) AddPlay(row, lesson);
        if (banner == "") AddResult(row, lesson, showPractices);
        else row.Add(Words(banner, 36, Colours.Orange, bold: true, align: Side.AtStart).Placed(Line(146, 56)));
        return row;
    }
    static Place Line(double below, double height, double end = 190) => Side.Fill(40, Height - below - height, end, below);

    static void AddPlay(SceneObject row, LessonRow lesson)
    {
        var points = SignedIn.CollectsPoints ? lesson.Points : null;
        row.Add(new Picture("Play") { At = Side.End(40, 116, 116, points == null ? 0 : 26), Colour = Colours.Blue, Radius = 58, TakesClicks = false, Children = [Icon("play", "#FFFFFF").Placed(Place.Fill(32, 32, 32, 32))] });
        if (points is { } won)
        {
            row.Add(Label($"{Math.Min(won, FullPoints)}/{FullPoints}", 32, Colours.Orange, bold: true).Placed(Side.End(74, 96, 46, -74)));
            row.Add(Icon("star", Colours.Orange).Placed(Side.End(34, 38, 38, -72)));
        }
    }
    static void AddResult(SceneObject row, LessonRow lesson, Action<LessonRow> showPractices)
    {
        if (lesson.Questions == 0) { row.Add(Words("notyet", 34, Colours.Faint, align: Side.AtStart).Placed(Line(150, 50))); return; }
        row.Add(new ProgressBar { Value = (double)lesson.Right / lesson.Questions }.Placed(Side.Fill(40, 38, 350 + DateWidth, Height - 74)));
        row.Add(Label(TimeText.Day(Times.Read(lesson.LastPractice)), 34, Colours.Faint, align: Side.AtEnd).Placed(Side.End(350, DateWidth - 20, 50, -59)))
            .Name = "LastPractice";
        row.Add(new SpecialButton("Practices")
        {
            At = Side.End(185, 140, 90, -59), Colour = Colours.PaleBlue, Radius = 45, DelayNextClick = true, OnPress = () => showPractices(lesson),
            Children = [Label($"{lesson.Right}/{lesson.Questions}", 36, Colours.Green, bold: true)],
        });
    }
}
