/*
 * Lists the pupils of a lesson with their marks, opens the practices of one pupil and exports the
 * list. Callers use the static Open, which stores the lesson and then opens a scene; the screen
 * reads it back through CurrentLesson. A derived class supplies the request, the practice type and
 * the text keys, while the base class turns reply rows into pupils, describes the list and its
 * columns, and combines the summary tiles with the list for the export.
 */
namespace Vantoq.App;

/// <summary>The report on a lesson: the pupils of the user's classes, each with the last mark.</summary>
public abstract class LessonReport : ListScreen<LessonPupilRow>
{
    /// <summary>The lesson whose report is open, and the report's title, such as the lesson's name.</summary>
    protected static (string Id, string Name) CurrentLesson => current.Value;
    /// <summary>
    /// Static, because Open runs without an instance and the screen reads the value later. Until
    /// Open has set it, id and name are empty.
    /// </summary>
    static readonly PerUser<(string Id, string Name)> current = new(() => ("", ""));

    public static void Open(string scene, string lessonId, string name)
    {
        // The lesson has to be stored before the scene opens, because the new screen takes its
        // title and request from it.
        current.Value = (lessonId, name);
        Screens.Open(scene);
    }

    /// <summary>
    /// Set when WidgetsAboveList is read, which has to happen before CreateTable uses it.
    /// </summary>
    MarkSummaryTiles<LessonPupilRow> summaryTiles = null!;

    protected abstract string SceneName { get; }
    protected abstract PracticeType PracticeType { get; }

    /// <summary>The key of the text for pupils without a practice.</summary>
    protected virtual string NoPracticeTerm => "HasNotPractised";

    /// <summary>The key of the exported file's title, which has a placeholder for the lesson's name.</summary>
    protected abstract string FileTitleTerm { get; }

    protected override TermOrLiteral Title => CurrentLesson.Name;
    protected override string ReturnScene => Screens.Lessons;
    /// <summary>
    /// Each read creates new tiles and replaces summaryTiles, so this is more than a plain getter.
    /// The tiles get PupilListDefinition without the search, filter and export of the main list.
    /// </summary>
    protected override IReadOnlyList<SceneObject> WidgetsAboveList =>
        [
            summaryTiles = new(
                list,
                PupilListDefinition with
                {
                    OnOpen = ShowPractices,
                },
                pupil => pupil.Mark,
                "HavePractised",
                countsOnlyPupilsWithMark: true
            ),
        ];
    protected override ListDefinition<LessonPupilRow> Definition =>
        PupilListDefinition with
        {
            SearchTextOf = pupil => pupil.Name,
            StateKey = SceneName,
            OnOpen = ShowPractices,
            OnExport = _ => RepportExport.ExportToCSV(CreateTable()),
            Filters = [new("AllClasses", ClassOf) { SortKeyOf = pupil => SchoolClass.SortKeyOf(pupil.Grade, pupil.ClassName) }],
        };
    /// <summary>
    /// In the mark column a pupil without a mark shows a dash but sorts as -1, which is below a
    /// mark of 0.
    /// </summary>
    ListDefinition<LessonPupilRow> PupilListDefinition =>
        new()
        {
            Term = "Pupils",
            EmptyListTerm = "NoPupils",
            EmptyListIllustration = "pupil",
            ContentOf = pupil =>
                new(
                    pupil.Name,
                    LayoutDirection.JoinTexts(ClassOf(pupil), pupil.HasPractised ? LastDayOf(pupil) : ""),
                    BadgeInfoMgr.AvatarIllustration(pupil.Avatar),
                    pupil.HasPractised ? "" : Terms.Get(NoPracticeTerm)
                ),
            Columns =
            [
                new("ExamAttempts", pupil => NumberText.Format(pupil.AttemptCount), pupil => pupil.AttemptCount) { Width = 170 },
                new("ExamMark", pupil => pupil.Mark is { } mark ? NumberText.Format(mark) : "–", pupil => pupil.Mark ?? -1)
                {
                    // For the colour, the mark is multiplied by 10 to reach the scale up to 100
                    // that the exam report also passes to Colours.ForMark: 7 becomes 70.
                    Width = 130,
                    ColourOf = pupil => pupil.Mark is { } mark ? Colours.ForMark(mark * 10) : Colours.Muted,
                },
            ],
        };

    static string ClassOf(LessonPupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);

    static string LastDayOf(LessonPupilRow pupil) => TimeText.Date(pupil.LastAttemptTime);

    protected override IEnumerable<LessonPupilRow> ReadItems(ReplyRows rows) => rows.Select(row => new LessonPupilRow(row));

    void ShowPractices(LessonPupilRow pupil)
    {
        // Without a practice there is nothing to request, so a message appears instead. The name
        // is passed as a literal because it isn't the key of a text.
        if (!pupil.HasPractised)
            Popup.Show(Widgets.MessagePopup(pupil.Name.AsLiteral(), NoPracticeTerm, Widgets.Illustration("open-book", 170)));
        else
            new PracticeReport(loadingPanel, SceneName).Open(pupil.Name, (practices, callback) =>
                ExerciseController.TryToGetExerciseResult(
                    CurrentUser.Account,
                    pupil.Id,
                    CurrentLesson.Id,
                    NumberText.Format((int)PracticeType),
                    pupil.Grade,
                    practices,
                    callback
                )
            );
    }

    /// <summary>
    /// Creates the table for the export: figures, then the pupils in the order of the list. Both are about all pupils, whatever the filters hide.
    /// </summary>
    ReportTable CreateTable()
    {
        // The figures are taken by position below, so CalculateFigures has to return them in the
        // order count, average, highest and lowest mark.
        var figures = summaryTiles.CalculateFigures(list.Items);
        return new ReportTable(Terms.Format(FileTitleTerm, CurrentLesson.Name))
            .AddFigures(("PracticeCount", figures[0]), ("MarkAverage", figures[1]), ("HighestMark", figures[2]), ("LowestMark", figures[3]))
            .AddGroup(["PupilName", "GradeAndClass", "ExamMark", "AttemptCount", "LastAttempt"], list.SortedItems.Select(TableRowOf));
    }

    /// <summary>
    /// The cells follow the order of the headings in CreateTable. Mark and last attempt are checked
    /// separately, so a pupil who has practised but has no mark gets the text only in the mark
    /// column.
    /// </summary>
    string[] TableRowOf(LessonPupilRow pupil) =>
        [
            pupil.Name,
            ClassOf(pupil),
            pupil.Mark is { } mark ? NumberText.Format(mark) : Terms.Get(NoPracticeTerm),
            NumberText.Format(pupil.AttemptCount),
            pupil.HasPractised ? ReportTable.FormatDate(pupil.LastAttemptTime) : Terms.Get(NoPracticeTerm),
        ];
}

/// <summary>The report on the practices of a lesson or of a whole unit.</summary>
public sealed class ChildrenLessonsGUI : LessonReport
{
    protected override string SceneName => Screens.LessonReport;
    protected override PracticeType PracticeType => PracticeType.Lesson;
    protected override string FileTitleTerm => "LessonReportFile";

    /// <summary>
    /// Passes the same arguments as the preparation report; only the controller method differs, and
    /// with it the rows that fill the inherited replyRows.
    /// </summary>
    protected override void SendRequest(Action<string> callback) =>
        LessonController.TryToGetChildrenLessons(
            CurrentUser.Account,
            CurrentUser.Account.Id,
            "",
            CurrentLesson.Id,
            CurrentUser.Grade,
            replyRows,
            callback
        );
}

/// <summary>The report on the practices with which pupils prepare for a lesson or a whole unit.</summary>
public sealed class StudentsLessonPrepareSceneGUI : LessonReport
{
    protected override string SceneName => Screens.PreparationReport;
    protected override PracticeType PracticeType => PracticeType.Preparation;
    /// <summary>
    /// Replaces the text in the list, the popup and the export alike, because the base class reads
    /// it through this property in all three.
    /// </summary>
    protected override string NoPracticeTerm => "HasNotPrepared";
    protected override string FileTitleTerm => "PreparationReportFile";

    protected override void SendRequest(Action<string> callback) =>
        LessonController.TryToGetStudentsLessonPrepareResults(
            CurrentUser.Account,
            CurrentUser.Account.Id,
            "",
            CurrentLesson.Id,
            CurrentUser.Grade,
            replyRows,
            callback
        );
}
