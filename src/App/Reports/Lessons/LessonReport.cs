namespace Vantoq.App;

/// <summary>How the pupils of somebody's classes did in one lesson, each with its last mark.</summary>
public abstract class LessonReport : ListScreen<LessonPupilRow>
{
    /// <summary>The lesson whose report is open, and the report's title, such as the lesson's name.</summary>
    protected static (string Id, string Name) Lesson => opened.Value;
    static readonly PerUser<(string Id, string Name)> opened = new(() => ("", ""));

    public static void Open(string scene, string lesson, string name)
    {
        opened.Value = (lesson, name);
        Screens.Open(scene);
    }

    MarkStats<LessonPupilRow> stats = null!;

    protected abstract string Scene { get; }
    protected abstract PracticeType Practices { get; }

    /// <summary>The title of the file, with a place for the lesson's name.</summary>
    protected abstract string FileTerm { get; }

    protected override TermOrName TitleTerm => Lesson.Name;
    protected override string Home => Screens.Lessons;
    protected override IReadOnlyList<SceneObject> Above =>
        [stats = new(list, OfPupils with { Open = ShowPractices }, pupil => pupil.Mark, "HavePractised", onlyMarked: true)];
    protected override ListPlan<LessonPupilRow> Plan =>
        OfPupils with
        {
            SearchText = pupil => pupil.Name,
            SettingsKey = Scene,
            Open = ShowPractices,
            Export = _ => RepportExport.ExportToCSV(Table()),
            Filters = [new("AllClasses", ClassOf) { Order = pupil => SchoolClass.OrderOf(pupil.Grade, pupil.ClassName) }],
        };
    static ListPlan<LessonPupilRow> OfPupils =>
        new()
        {
            Term = "Pupils",
            EmptyTerm = "NoPupils",
            EmptyIllustration = "pupil",
            Row = pupil =>
                new(
                    pupil.Name,
                    Side.Joined(ClassOf(pupil), pupil.HasPractised ? DayOf(pupil) : ""),
                    BadgeInfoMgr.AvatarPicture(pupil.Avatar),
                    pupil.HasPractised ? "" : Terms.Get("HasNotPractised")
                ),
            Columns =
            [
                new("ExamAttempts", pupil => NumberText.Of(pupil.Attempts), pupil => pupil.Attempts) { Width = 170 },
                new("ExamMark", pupil => pupil.Mark is { } mark ? NumberText.Of(mark) : "–", pupil => pupil.Mark ?? -1)
                {
                    Width = 130,
                    Colour = pupil => pupil.Mark is { } mark ? Colours.OfMark(mark * 10) : Colours.Faint,
                },
            ],
        };

    static string ClassOf(LessonPupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);

    static string DayOf(LessonPupilRow pupil) => TimeText.Day(pupil.LastAttempt);

    protected override IEnumerable<LessonPupilRow> Read(ReplyRows rows) => rows.Select(row => new LessonPupilRow(row));

    void ShowPractices(LessonPupilRow pupil)
    {
        if (!pupil.HasPractised)
            Popup.Show(Parts.Message(pupil.Name.AsWritten(), "HasNotPractised", Parts.Illustration("open-book", 170)));
        else
            new PracticeReport(panel, Scene).Open(pupil.Name, (practices, callback) =>
                ExerciseController.TryToGetExerciseResult(
                    SignedIn.Account,
                    pupil.Id,
                    Lesson.Id,
                    NumberText.Of((int)Practices),
                    pupil.Grade,
                    practices,
                    callback
                )
            );
    }

    /// <summary>Everybody, in the order of the rows, below the figures of all, whatever the list shows.</summary>
    ReportTable Table()
    {
        var values = stats.Of(list.Items);
        return new ReportTable(Terms.Filled(FileTerm, Lesson.Name))
            .Facts(("PracticeCount", values[0]), ("MarkAverage", values[1]), ("HighestMark", values[2]), ("LowestMark", values[3]))
            .Group(["PupilName", "GradeAndClass", "ExamMark", "AttemptCount", "LastAttempt"], list.AllInOrder.Select(LineOf));
    }

    static string[] LineOf(LessonPupilRow pupil) =>
        [
            pupil.Name,
            ClassOf(pupil),
            pupil.Mark is { } mark ? NumberText.Of(mark) : Terms.Get("HasNotPractised"),
            NumberText.Of(pupil.Attempts),
            pupil.HasPractised ? ReportTable.DayOf(pupil.LastAttempt) : Terms.Get("HasNotPractised"),
        ];
}

/// <summary>The report on a lesson's own practices.</summary>
public sealed class ChildrenLessonsGUI : LessonReport
{
    protected override string Scene => Screens.LessonReport;
    protected override PracticeType Practices => PracticeType.Lesson;
    protected override string FileTerm => "LessonReportFile";

    protected override void Ask(Action<string> callback) =>
        LessonController.TryToGetChildrenLessons(SignedIn.Account, SignedIn.Account.Id, "", Lesson.Id, SignedIn.Grade, results, callback);
}

/// <summary>The report on how pupils got ready for a unit's lessons.</summary>
public sealed class StudentsLessonPrepareSceneGUI : LessonReport
{
    protected override string Scene => Screens.PreparationReport;
    protected override PracticeType Practices => PracticeType.Preparation;
    protected override string FileTerm => "PreparationReportFile";

    protected override void Ask(Action<string> callback) =>
        LessonController.TryToGetStudentsLessonPrepareResults(
            SignedIn.Account,
            SignedIn.Account.Id,
            "",
            Lesson.Id,
            SignedIn.Grade,
            results,
            callback
        );
}
