namespace Vantoq.App;

/// <summary>The screen with the lessons of a unit. Clicking a lesson starts a practice.</summary>
public sealed class LessonGui : CurriculumScreen
{
    const string LessonsSection = "Lessons_Data",
        PreparationSection = "LessonsPrepare_Data",
        TaughtSection = "TaughtLessons_Data",
        ClosedSection = "CloasedLessons_Data";

    /// <summary>The id of the unit whose lessons are shown.</summary>
    public static string unitChosenid
    {
        get => chosenUnitId.Value;
        set => chosenUnitId.Value = value;
    }
    public static string unitName
    {
        get => chosenUnitName.Value;
        set => chosenUnitName.Value = value;
    }
    static readonly PerUser<string> chosenUnitId = new(() => ""),
        chosenUnitName = new(() => "");

    /// <summary>The unit that the pupil last saw, and the list's scroll position, which is restored if the pupil opens the same unit again.</summary>
    static readonly PerUser<(string UnitId, double ScrollPosition, string NextRowName)> lastView = new(() => ("", 1, ""));

    /// <summary>The ids of the unit's lessons.</summary>
    readonly List<string> allLessonsId = [];
    Dictionary<string, ReplyRows> sections = [];

    /// <summary>The lessons of the unit. The last row is the unit itself, for a practice of all its lessons.</summary>
    List<LessonRow> lessonRows = [];

    protected override string PeriodSettingsKey => "BadgeInfoReseted_LessonsScene";
    static string TeachersSchoolId => CurrentUser.IsTeacher ? CurrentUser.SchoolId : "";

    protected override void OnStart()
    {
        base.OnStart();
        loadingPanel.Send(
            callback =>
                LessonController.TryToGetLessons(
                    CurrentUser.Account,
                    CurrentUser.PupilId,
                    unitChosenid,
                    CurrentUser.Grade,
                    CurrentUser.Country,
                    TeachersSchoolId,
                    results,
                    callback
                ),
            ReadSections,
            backTransition.PerformTransition
        );
    }

    protected override void OnHidden() => lastView.Value = (unitChosenid, list.VerticalPosition, nextRowName);

    void ReadSections()
    {
        sections = ReplySections.Split(results, PointsSection, LessonsSection, PreparationSection, TaughtSection, ClosedSection);
        lessonRows = sections[LessonsSection].ConvertAll(row => new LessonRow(row));
        allLessonsId.AddRange(lessonRows.SkipLast(1).Select(lesson => lesson.Id));
        LessonDownload.UpdateDownloaded(DrawingArchivesOf(lessonRows), Show);
    }

    static IEnumerable<ArchiveRow> DrawingArchivesOf(params IEnumerable<LessonRow> lessons) =>
        lessons.Select(lesson => lesson.Archive).OfType<ArchiveRow>();

    protected override void Show()
    {
        var closedTextsByLesson = sections[ClosedSection]
            .Select(row => new ClosedLessonRow(row))
            .ToDictionary(row => row.LessonId, ClosedTextOf);
        var pupilProgressByLesson = sections[TaughtSection].Select(row => new PupilProgressRow(row)).ToDictionary(row => row.LessonId);
        var publishedLessons = lessonRows.SkipLast(1).Where(lesson => lesson.State == PublishState.Published).ToList();
        if (publishedLessons.Count > 0 && publishedLessons.TrueForAll(lesson => closedTextsByLesson.ContainsKey(lesson.Id)))
            // if the school has closed all published lessons of the unit, the row for the whole unit is closed, too
            closedTextsByLesson[lessonRows[^1].Id] = closedTextsByLesson[publishedLessons[0].Id];
        var openLessons = lessonRows
            .Where(lesson => lesson.State == PublishState.Published && !closedTextsByLesson.ContainsKey(lesson.Id))
            .ToList();
        var nextLesson = FindNext(openLessons, lesson => lesson.LastPracticeTime, lesson => lesson.IsPassed);
        nextRowName = "Lesson" + nextLesson?.Id;
        var preparation =
            SchoolsFeaturesSettings.HasPreparation && sections[PreparationSection] is [var preparationRow, ..]
                ? LessonRow.ReadPreparation(preparationRow)
                : null;
        if (preparation != null)
            list.Content.Add(
                LessonItem.Make(
                    preparation,
                    "",
                    isNext: false,
                    StartPreparation,
                    row => ShowSkills(row, beginsWithPractices: true),
                    ReportActionFor(preparation, Screens.PreparationReport, WithUnitName(preparation)),
                    () => ShowSkills(preparation),
                    pupilProgress: pupilProgressByLesson.GetValueOrDefault(preparation.Id)
                )
            );
        foreach (var lesson in lessonRows.SkipLast(1).Where(lesson => lesson.State != PublishState.Hidden || CurrentUser.IsStaff))
            list.Content.Add(
                LessonItem.Make(
                    lesson,
                    closedTextsByLesson.GetValueOrDefault(lesson.Id, ""),
                    lesson == nextLesson,
                    StartLesson,
                    ShowPractices,
                    ReportActionFor(lesson, Screens.LessonReport, Terms.Get(lesson.NameKey)),
                    preparation != null && lesson.HasPreparation ? () => ShowSkillsOfLesson(lesson, preparation) : null,
                    DownloadActionFor(DrawingArchivesOf(lesson)),
                    pupilProgressByLesson.GetValueOrDefault(lesson.Id)
                )
            );
        if (lessonRows is [.., var unit] && unit.State != PublishState.Hidden)
            list.Content.Add(
                LessonItem.Make(
                    unit,
                    closedTextsByLesson.GetValueOrDefault(unit.Id, ""),
                    unit == nextLesson,
                    StartUnit,
                    ShowPractices,
                    ReportActionFor(unit, Screens.LessonReport, WithUnitName(unit)),
                    preparation != null && unit.HasPreparation ? () => ShowSkills(preparation) : null,
                    pupilProgress: pupilProgressByLesson.GetValueOrDefault(unit.Id)
                )
            );
        AddDownloadAllRow(DrawingArchivesOf(lessonRows));

        ShowBadge(sections[PointsSection]);
        UpdateMessageAndScroll(lastView.Value.UnitId == unitChosenid, lastView.Value);
        if (CurrentUser.CanCollectPoints && nextLesson == null)
            HighlightBackButton();
    }

    /// <summary>The text that says who has closed a lesson. Only teachers see the names.</summary>
    static string ClosedTextOf(ClosedLessonRow lesson) =>
        !CurrentUser.IsTeacher
            ? TextLocaliser.Translate("ClosedBySchool2")
            : Terms.Format(
                "ClosedBySchool",
                string.Join(
                    Terms.Get("ListComma"),
                    lesson.ClosedBy.Select(person => NameWithTitle(person.Name, person.Type, person.Avatar))
                )
            );

    static string NameWithTitle(string name, AccountType type, string avatar) =>
        type is AccountType.Teacher or AccountType.Supervisor
            ? Terms.Format("Titled" + StaffGreeting.TermSuffixOf(type, avatar), name)
            : name;

    /// <summary>Shows the pupil's earlier practices of a lesson, with their answers.</summary>
    void ShowPractices(LessonRow lesson) =>
        new PracticeReport(loadingPanel, Screens.Lessons).Open(Terms.Get(lesson.NameKey), (practices, callback) =>
            ExerciseController.TryToGetExerciseResult(
                CurrentUser.Account,
                CurrentUser.PupilId,
                lesson.Id,
                NumberText.Format((int)PracticeType.Lesson),
                CurrentUser.Grade,
                practices,
                callback
            )
        );

    /// <summary>Returns an action that opens the report on a teacher's pupils in a published lesson; null for other users and lessons.</summary>
    static Action? ReportActionFor(LessonRow lesson, string scene, string title) =>
        CurrentUser.IsTeacher && lesson.State == PublishState.Published ? () => LessonReport.Open(scene, lesson.Id, title) : null;

    /// <summary>
    /// Returns the row's name with the unit's name before it. Rows such as the one for the whole unit have the same name in every unit.
    /// </summary>
    static string WithUnitName(LessonRow row) => $"{unitName}: {Terms.Get(row.NameKey)}";

    // ---- starting an exercise

    static void StartLesson(LessonRow lesson) => ExerciseSceneMode.Open(Practice.ForLesson(lesson.Id));

    static void StartUnit(LessonRow unit) => ExerciseSceneMode.Open(Practice.ForUnit(unitChosenid, unit.Id));

    /// <summary>Starts a practice of all skills that the unit's lessons require.</summary>
    void StartPreparation(LessonRow preparation) =>
        ExerciseSceneMode.Open(Practice.ForPreparation(preparation.Id, lessonsToPrepare: string.Join(',', allLessonsId)));

    void ShowSkills(LessonRow preparation, bool beginsWithPractices = false) =>
        new LessonPreparePopupMgr(Terms.Get(preparation.NameKey), string.Join(',', allLessonsId), preparation.Id)
        {
            BeginsWithPractices = beginsWithPractices,
            OnShowPupils = ReportActionFor(preparation, Screens.PreparationReport, WithUnitName(preparation)),
        }.Open(loadingPanel);

    /// <summary>Shows the skills that a lesson requires. Practising them also counts as preparation for the whole unit.</summary>
    void ShowSkillsOfLesson(LessonRow lesson, LessonRow unitPreparation) =>
        new LessonPreparePopupMgr(Terms.Get(lesson.NameKey), lesson.Id, lesson.Id, unitPreparation.Id)
        {
            OnShowPupils = ReportActionFor(
                lesson,
                Screens.PreparationReport,
                $"{Terms.Get(unitPreparation.NameKey)}: {Terms.Get(lesson.NameKey)}"
            ),
        }.Open(loadingPanel);
}
