using static Vantoq.Common.Parts;

namespace Vantoq.App;

public static class LessonsScene
{
    public static SceneObject Make() =>
        CurriculumScreen
            .Make(new LessonGui { back = { scene = Screens.Units } }, "Lessons", "nolessons")
            .With(canvas =>
            {
                if (LessonGui.unitName != "")
                    Localised.Replace(canvas.Find("Header")!.Find<Text>()!, LessonGui.unitName);
            });
}

static class LessonItem
{
    const double AtEnd = 185,
        Height = 240,
        HeightWithWays = 264,
        WayWidth = 232,
        Gap = 14;

    /// <param name="closed">The text that says that the school has closed the lesson; empty if it hasn't.</param>
    /// <param name="isNext">Whether this is where the pupil goes on.</param>
    /// <param name="showPupils">Opens the report on a teacher's pupils; null for everybody else.</param>
    /// <param name="prepare">Opens the skills that the lesson builds on.</param>
    /// <param name="download">Downloads newer drawings of the lesson; null if there are none.</param>
    /// <param name="taught">How far the pupils of a teacher are in it.</param>
    public static SceneObject Make(
        LessonRow lesson,
        string closed,
        bool isNext,
        Action<LessonRow> start,
        Action<LessonRow> showPractices,
        Action? showPupils = null,
        Action? prepare = null,
        Action? download = null,
        TaughtLessonRow? taught = null
    )
    {
        var banner = lesson.State switch
        {
            PublishState.ComingSoon => "soon",
            PublishState.Hidden => "HiddenLesson",
            _ => SignedIn.IsStaff ? "" : closed,
        };
        var isClosed = banner != "" && banner == closed; // what the pupil has done of a closed lesson stays visible
        var isOpen = banner == "" || SignedIn.IsStaff || SignedIn.IsTeacher && isClosed; // the school closes lessons for pupils only
        var hasResult = (banner == "" || isClosed) && lesson.Questions > 0;
        var ways = Ways(showPupils, prepare, lesson.HasPreparation ? "GetReady" : "Skills", download).ToList();
        var above = hasResult && showPupils != null ? Sizes.Touch + Gap : 0; // the row gets higher, as so many buttons don't fit beside the result
        var row = new SpecialButton("Lesson" + lesson.Id)
        {
            Size = (0, (hasResult || ways.Count > 0 ? HeightWithWays : Height) + above),
            DelayNextClick = true,
            Interactable = isOpen,
            OnPress = () => start(lesson),
        }.AsCard();
        row.FadesWhenOff = !hasResult && ways.Count == 0; // a row with buttons that can be pressed isn't faded
        row.Add(
            Label(Terms.Get(lesson.NameKey), 46, bold: true, align: Side.AtStart).Placed(Line(row, 18, 68)).With(t => t.LargestSize = 46)
        );
        var description = isClosed
            ? Label(Localised.Words(banner), 38, Colours.Orange, bold: true, align: Side.AtStart)
            : Label(Terms.Get(lesson.DescriptionKey), 38, Colours.Faint, align: Side.AtStart);
        row.Add(description.Placed(Line(row, 84, 56)).With(t => t.LargestSize = 38));
        var inside = hasResult && above == 0 ? WayWidth + Gap : 0;
        foreach (var way in ways)
        {
            row.Add(way.Placed(Below(row, inside, way.Size.X)));
            inside += way.Size.X + Gap;
        }
        if (isOpen)
            AddPlay(row, lesson, isNext);
        if (hasResult)
            AddResult(row, lesson, showPractices, AtEnd + (above == 0 ? inside : WayWidth + Gap), above);
        else if (banner != "" && !isClosed)
            row.Add(Words(banner, 36, Colours.Orange, bold: true, align: Side.AtStart).Placed(Line(row, row.Size.Y - 84, 56)));
        else if (showPupils == null)
            row.Add(Words("notyet", 38, Colours.Faint, align: Side.AtStart).Placed(Line(row, row.Size.Y - 84, 56)));
        if (showPupils != null && taught is { Pupils: > 0 })
            AddPupils(row, taught, AtEnd + inside);
        return row;
    }

    /// <summary>How many pupils have practised, and their average, beside the button that shows the pupils themselves.</summary>
    static void AddPupils(SceneObject row, TaughtLessonRow pupils, double end)
    {
        void Add(string term, double below, string colour, params IEnumerable<int> values) =>
            row.Add(
                Label(
                        Terms.Filled(term, [.. values.Select(value => NumberText.Of(value))]),
                        Sizes.SmallText,
                        colour,
                        bold: true,
                        align: Side.AtStart
                    )
                    .Placed(Line(row, below, 54, end))
                    .With(text => (text.LargestSize, text.Wraps) = (Sizes.SmallText, false))
            );
        if (pupils.Average is not { } average)
        {
            Add("PupilsPractised", row.Size.Y - 84, Colours.Faint, 0, pupils.Pupils);
            return;
        }
        Add("PupilsPractised", row.Size.Y - 120, Colours.Blue, pupils.Practised, pupils.Pupils);
        Add("UnitAverage", row.Size.Y - 68, Colours.OfMark(average), average);
    }

    static IEnumerable<SpecialButton> Ways(Action? showPupils, Action? prepare, string prepareTerm, Action? download)
    {
        if (showPupils != null)
            yield return WayInWords("Pupils", "Pupils", showPupils);
        if (prepare != null)
            yield return WayInWords("Prepare", prepareTerm, prepare);
        if (download != null)
            yield return IconButton("export", download).With(way => way.Name = "Download");
    }

    /// <summary>A button with a word on it, as no icon would say where it leads.</summary>
    static SpecialButton WayInWords(string name, string term, Action open) =>
        new(name)
        {
            Size = (WayWidth, Sizes.Touch),
            Colour = Colours.PaleBlue,
            Radius = Sizes.Touch / 2,
            OnPress = open,
            Children = [Words(term, Sizes.SmallText, Colours.Blue, bold: true)],
        };

    static Place Line(SceneObject row, double below, double height, double end = 190) =>
        Side.Fill(40, row.Size.Y - below - height, end, below);

    /// <summary>Something to press below the words, beside the way into the lesson.</summary>
    static Place Below(SceneObject row, double inside, double width, double above = 0) =>
        Side.End(AtEnd + inside, width, Sizes.Touch, 64 + above - row.Size.Y / 2);

    static void AddPlay(SceneObject row, LessonRow lesson, bool isNext)
    {
        var points = SignedIn.CollectsPoints ? lesson.Points : null;
        row.Add(CurriculumScreen.PlaySign(isNext).Placed(Side.End(40, 116, 116, points == null ? 0 : 26)));
        if (points is { } won)
        {
            row.Add(
                Label($"{Math.Min(won, PointsRule.Limit)}/{PointsRule.Limit}", Sizes.SmallText, Colours.Orange, bold: true)
                    .Placed(Side.End(68, 112, 54, -74))
            );
            row.Add(Icon("star", Colours.Orange).Placed(Side.End(26, 40, 40, -72)));
        }
    }

    static void AddResult(SceneObject row, LessonRow lesson, Action<LessonRow> showPractices, double end, double above)
    {
        var bar = row.Add(new ProgressBar().Placed(Line(row, 162, 28, end)));
        bar.ShowRight(lesson.Right, lesson.Questions);
        row.Add(
            Label(TimeText.Day(Times.Read(lesson.LastPractice)), Sizes.SmallText, Colours.Faint, align: Side.AtStart)
                .Placed(Line(row, 198, 54, end))
        ).Name = "LastPractice";
        row.Add(
            new SpecialButton("Practices")
            {
                At = Below(row, 0, WayWidth, above),
                Colour = Colours.PaleBlue,
                Radius = Sizes.Touch / 2,
                DelayNextClick = true,
                OnPress = () => showPractices(lesson),
                Children =
                [
                    Icon("eye", Colours.Blue).Placed(Side.Start(36, 48, 48)),
                    Label($"{lesson.Right}/{lesson.Questions}", Sizes.SmallText, bar.BarColour, bold: true, align: Side.AtStart)
                        .Placed(Side.Fill(98, 0, 16)),
                ],
            }
        );
    }
}
