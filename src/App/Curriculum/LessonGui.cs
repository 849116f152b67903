namespace Vantoq.App;

/// <summary>The lessons of a unit. A press on one starts its practice.</summary>
public sealed class LessonGui : CurriculumScreen
{
    const string Lessons = "Lessons_Data",
        Preparation = "LessonsPrepare_Data",
        Taught = "TaughtLessons_Data",
        Closed = "CloasedLessons_Data";

    /// <summary>The unit whose lessons are shown, and its name.</summary>
    public static string unitChosenid
    {
        get => unit.Value;
        set => unit.Value = value;
    }
    public static string unitName
    {
        get => nameOfUnit.Value;
        set => nameOfUnit.Value = value;
    }
    static readonly PerUser<string> unit = new(() => ""),
        nameOfUnit = new(() => "");

    /// <summary>Where the pupil was in which unit, for coming back to it.</summary>
    static readonly PerUser<(string Unit, double Place, string Next)> last = new(() => ("", 1, ""));

    readonly List<string> allLessonsId = [];
    Dictionary<string, ReplyRows> sections = [];
    List<LessonRow> rows = [];

    protected override string PeriodKey => "BadgeInfoReseted_LessonsScene";
    static string School => SignedIn.IsTeacher ? SignedIn.SchoolId : "";

    protected override void Start()
    {
        base.Start();
        panel.Send(
            callback =>
                LessonController.TryToGetLessons(
                    SignedIn.Account,
                    SignedIn.PupilId,
                    unitChosenid,
                    SignedIn.Grade,
                    SignedIn.Country,
                    School,
                    results,
                    callback
                ),
            Take,
            back.PerformTransition
        );
    }

    protected override void Hidden() => last.Value = (unitChosenid, list.VerticalPosition, next);

    void Take()
    {
        sections = ReplySections.Split(results, Points, Lessons, Preparation, Taught, Closed);
        rows = sections[Lessons].ConvertAll(row => new LessonRow(row));
        allLessonsId.AddRange(rows.SkipLast(1).Select(lesson => lesson.Id));
        LessonDownload.Update(Drawings(rows), Show);
    }

    static IEnumerable<ArchiveRow> Drawings(params IEnumerable<LessonRow> lessons) =>
        lessons.Select(lesson => lesson.Archive).OfType<ArchiveRow>();

    protected override void Show()
    {
        var closed = sections[Closed].ToDictionary(row => row[0], ClosedBy);
        var taught = sections[Taught].Select(row => new TaughtLessonRow(row)).ToDictionary(row => row.Lesson);
        var open = rows.SkipLast(1).Where(lesson => lesson.State == PublishState.Published).ToList();
        if (open.Count > 0 && open.TrueForAll(lesson => closed.ContainsKey(lesson.Id)))
            closed[rows[^1].Id] = closed[open[0].Id]; // where all lessons are closed, the row for the whole unit is closed, too
        var mayPractise = rows.Where(lesson => lesson.State == PublishState.Published && !closed.ContainsKey(lesson.Id)).ToList();
        var goOn = Next(mayPractise, lesson => lesson.LastPractice, lesson => lesson.IsPassed);
        next = "Lesson" + goOn?.Id;
        var preparation =
            SchoolsFeaturesSettings.MayPrepare && sections[Preparation] is [var prepare, ..] ? LessonRow.Preparation(prepare) : null;
        if (preparation != null)
            list.Content.Add(
                LessonItem.Make(
                    preparation,
                    "",
                    isNext: false,
                    StartPreparation,
                    row => ShowSkills(row, withPractices: true),
                    ReportOn(preparation, Screens.PreparationReport, OfUnit(preparation)),
                    () => ShowSkills(preparation),
                    taught: taught.GetValueOrDefault(preparation.Id)
                )
            );
        foreach (var lesson in rows.SkipLast(1).Where(lesson => lesson.State != PublishState.Hidden || SignedIn.IsStaff))
            list.Content.Add(
                LessonItem.Make(
                    lesson,
                    closed.GetValueOrDefault(lesson.Id, ""),
                    lesson == goOn,
                    StartLesson,
                    ShowPractices,
                    ReportOn(lesson, Screens.LessonReport, Terms.Get(lesson.NameKey)),
                    preparation != null && lesson.HasPreparation ? () => Prepare(lesson, preparation) : null,
                    WayToGet(Drawings(lesson)),
                    taught.GetValueOrDefault(lesson.Id)
                )
            );
        if (rows is [.., var unit] && unit.State != PublishState.Hidden)
            list.Content.Add(
                LessonItem.Make(
                    unit,
                    closed.GetValueOrDefault(unit.Id, ""),
                    unit == goOn,
                    StartUnit,
                    ShowPractices,
                    ReportOn(unit, Screens.LessonReport, OfUnit(unit)),
                    preparation != null && unit.HasPreparation ? () => ShowSkills(preparation) : null,
                    taught: taught.GetValueOrDefault(unit.Id)
                )
            );
        OfferAll(Drawings(rows));

        ShowBadge(sections[Points]);
        ShowList(last.Value.Unit == unitChosenid, last.Value);
        if (SignedIn.CollectsPoints && goOn == null)
            FillWayBack();
    }

    /// <summary>Says who has closed a lesson. Only teachers get the names: "name,account type,avatar" for each, with "#" between them.</summary>
    static string ClosedBy(List<string> row) =>
        !SignedIn.IsTeacher
            ? Localised.Words("ClosedBySchool2")
            : Terms.Filled(
                "ClosedBySchool",
                string.Join(Terms.Get("ListComma"), row.ElementAtOrDefault(1)?.Split('#').Select(WithTitle) ?? [])
            );

    static string WithTitle(string who)
    {
        var parts = who.Split(',');
        var type = (AccountType)ReplyRow.Whole(parts[1]);
        return type is AccountType.Teacher or AccountType.Supervisor
            ? Terms.Filled("Titled" + StaffNames.KindOf(type, parts[2]), parts[0])
            : parts[0];
    }

    /// <summary>What the pupil has done of a lesson so far, to look at question by question.</summary>
    void ShowPractices(LessonRow lesson) =>
        new PracticeReport(panel, Screens.Lessons).Open(Terms.Get(lesson.NameKey), (practices, callback) =>
            ExerciseController.TryToGetExerciseResult(
                SignedIn.Account,
                SignedIn.PupilId,
                lesson.Id,
                NumberText.Of((int)PracticeType.Lesson),
                SignedIn.Grade,
                practices,
                callback
            )
        );

    /// <summary>Teachers see how their pupils did, too.</summary>
    static Action? ReportOn(LessonRow lesson, string scene, string name) =>
        SignedIn.IsTeacher && lesson.State == PublishState.Published ? () => LessonReport.Open(scene, lesson.Id, name) : null;

    /// <summary>The unit's name with the row's own, which is the same in every unit.</summary>
    static string OfUnit(LessonRow row) => $"{unitName}: {Terms.Get(row.NameKey)}";

    // ---- starting an exercise

    static void StartLesson(LessonRow lesson) => ExerciseSceneMode.Open(Practice.OfLesson(lesson.Id));

    static void StartUnit(LessonRow unit) => ExerciseSceneMode.Open(Practice.OfUnit(unitChosenid, unit.Id));

    /// <summary>Asks about everything that the unit's lessons build on.</summary>
    void StartPreparation(LessonRow preparation) =>
        ExerciseSceneMode.Open(Practice.Preparation(preparation.Id, before: string.Join(',', allLessonsId)));

    void ShowSkills(LessonRow preparation, bool withPractices = false) =>
        new LessonPreparePopupMgr(Terms.Get(preparation.NameKey), string.Join(',', allLessonsId), preparation.Id)
        {
            BeginsWithPractices = withPractices,
            ShowPupils = ReportOn(preparation, Screens.PreparationReport, OfUnit(preparation)),
        }.Open(panel);

    /// <summary>Shows the skills for one lesson. Practising them counts for the whole unit's preparation, too.</summary>
    void Prepare(LessonRow lesson, LessonRow unit) =>
        new LessonPreparePopupMgr(Terms.Get(lesson.NameKey), lesson.Id, lesson.Id, unit.Id)
        {
            ShowPupils = ReportOn(lesson, Screens.PreparationReport, $"{Terms.Get(unit.NameKey)}: {Terms.Get(lesson.NameKey)}"),
        }.Open(panel);
}
