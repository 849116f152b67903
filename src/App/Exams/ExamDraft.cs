namespace Vantoq.App;

/// <summary>Tells the program that the draft has unsaved changes while its author tries the exam out on the exercise scene.</summary>
sealed class UnsavedDraftCheck : Component, IHasUnsavedChanges
{
    public bool HasUnsavedChanges => ExamDraft.Current is { IsChanged: true };
}

/// <summary>An exam that its author is editing. The draft stays in memory while the author tries the exam out on another scene.</summary>
public sealed class ExamDraft(IReadOnlyList<SchoolClass> classes, ExamContent content)
{
    /// <summary>
    /// The open drafts by their authors' account ids. An author who was signed out while editing finds the draft again after signing in.
    /// </summary>
    public static Dictionary<string, ExamDraft> DraftsByAuthor { get; } = [];

    /// <summary>The draft that the signed-in user is editing; null if there is none.</summary>
    public static ExamDraft? Current
    {
        get => DraftsByAuthor.GetValueOrDefault(CurrentUser.AccountId);
        set
        {
            if (value == null)
                DraftsByAuthor.Remove(CurrentUser.AccountId);
            else
                DraftsByAuthor[CurrentUser.AccountId] = value;
        }
    }

    /// <summary>The exam's id; empty until the exam is stored on the server.</summary>
    public string Id { get; set; } = "";
    public ExamStatus Status { get; init; } = ExamStatus.Draft;
    public bool IsReadOnly { get; init; }

    /// <summary>Whether pupils have already taken the exam. Questions and other settings on which their marks depend can't be changed then.</summary>
    public bool WasTaken { get; init; }

    /// <summary>Whether the questions, and the settings on which marks depend, can't be changed.</summary>
    public bool IsLocked => IsReadOnly || WasTaken;

    /// <summary>The form's scroll position when the author tried the exam out; null if the author hasn't done so.</summary>
    public double? ScrollPositionBeforeTrial { get; set; }
    public bool IsNew => Id == "";

    /// <summary>The classes that the form offers: those for which the author can create exams or, in a read-only form, those of the exam.</summary>
    public IReadOnlyList<SchoolClass> Classes => classes;
    public ExamContent Content { get; set; } = content;

    /// <summary>The exam's content when the author opened the form.</summary>
    public ExamContent InitialContent { get; } = content;

    /// <summary>The content that was last sent to the server, which may have stored it even if its reply was lost.</summary>
    public ExamContent LastSentContent { get; set; } = content;

    /// <summary>Gives repeated requests to store this new exam the same id, so that the server stores the exam only once.</summary>
    public UserAction StoreAction { get; } = new();
    public bool IsChanged => !IsReadOnly && !(Content.HasSameContentAs(InitialContent) && LastSentContent.HasSameContentAs(InitialContent));
    public ExamSettings Settings
    {
        get => Content.Settings;
        set => Content = Content with { Settings = value };
    }

    public static ExamDraft Create(ExamDefaultsRow defaults, IReadOnlyList<SchoolClass> classes)
    {
        var nextDay = NextSchoolDay;
        var grade = classes[0].Grade;
        return new(
            classes,
            new(
                Terms.Format("ExamName_New", NumberText.Format(defaults.OwnExamCount + 1)),
                ExamType.Normal,
                SchoolClass.ParseGradeNumber(grade),
                nextDay.AddHours(8),
                nextDay.AddHours(14),
                defaults.Settings
            )
            {
                ClassIds =
                [
                    .. classes
                        .Where(schoolClass => schoolClass.Grade == grade)
                        .Select(schoolClass => long.Parse(schoolClass.Id, NumberText.Culture)),
                ],
                MasteryLevels = [1, 2, 3, 4],
            }
        );
    }

    /// <summary>The next school day from tomorrow on. There is no school on Fridays and Saturdays.</summary>
    public static DateTime NextSchoolDay =>
        Enumerable
            .Range(1, 3)
            .Select(days => ServerClock.Now.Date.AddDays(days))
            .First(day => day.DayOfWeek is not (DayOfWeek.Friday or DayOfWeek.Saturday));

    /// <summary>The number of questions that the author has chosen, in all sections.</summary>
    public int PickedQuestionCount => Content.Sections.Sum(section => section.Questions.Count);

    /// <summary>
    /// If the program has chosen the questions, and the author has neither opened them nor decided to keep them: the number of questions and the lessons
    /// for which they were chosen. Otherwise null.
    /// </summary>
    public string? UnopenedSuggestions { get; set; }

    public void RemoveQuestions()
    {
        Content = Content with { Sections = [.. Content.Sections.Select(section => section with { Questions = [] })] };
        UnopenedSuggestions = null;
    }

    public void ChangePicks(Func<PickedQuestion, PickedQuestion> transform) =>
        Content = Content with
        {
            Sections = [.. Content.Sections.Select(section => section with { Questions = [.. section.Questions.Select(transform)] })],
        };

    /// <summary>Generates the numbers of all chosen questions that have none yet, if all pupils are to get the same numbers.</summary>
    public void GenerateMissingValues()
    {
        if (Settings.IsEnabled(ExamOption.UseSameValuesForQus))
            ChangePicks(pick =>
                pick.DrawnValues != ""
                    ? pick
                    : pick with
                    {
                        DrawnValues = ExamQuestionPool.GenerateValuesOrReport(pick.QuestionId, pick.Variant),
                    }
            );
    }

    /// <summary>The highest possible mark in the exam. Depending on the settings, a question's mark follows from its difficulty.</summary>
    public int TotalMark =>
        Settings.TotalMark(
            Content
                .Sections.SelectMany(section => section.Questions)
                .Select(pick => (ExamQuestionPool.DifficultyOf(pick.QuestionId), pick.Mark))
        );

    public int MarkOf(PickedQuestion pick) => Settings.MarkOfQuestion(ExamQuestionPool.DifficultyOf(pick.QuestionId), pick.Mark);

    /// <summary>Sorts questions by lesson, by difficulty, by both, or not at all, as the exam's settings say.</summary>
    public IEnumerable<PickedQuestion> OrderForPupils(IEnumerable<PickedQuestion> picks) =>
        picks
            .OrderBy(pick =>
                Settings.IsEnabled(ExamOption.OrderByLessons) ? ExamQuestionPool.Find(pick.QuestionId)?.LessonPosition ?? 0 : 0
            )
            .ThenBy(pick => Settings.IsEnabled(ExamOption.OrderBySimplicity) ? ExamQuestionPool.DifficultyOf(pick.QuestionId) : 0);

    /// <summary>Changes the settings so that all pupils get the questions in the order that the author has arranged.</summary>
    public void FixOrder() =>
        Settings = Settings.With(ExamOption.UseSameOrderForQus, 1).With(ExamOption.OrderByLessons, 0).With(ExamOption.OrderBySimplicity, 0);

    /// <summary>Whether all pupils get the same questions, but each pupil in a different order.</summary>
    public bool HasOrderPerPupil =>
        Settings.IsEnabled(ExamOption.DisplaySameQus) && !Settings.IsEnabled(ExamOption.UseSameOrderForQus) && PickedQuestionCount > 1;

    IEnumerable<PickedQuestion> ShuffleUnlessFixed(IEnumerable<PickedQuestion> picks)
    {
        var shuffled = picks.ToArray();
        if (!Settings.IsEnabled(ExamOption.UseSameOrderForQus))
            RandomSource.Shuffle(shuffled);
        return OrderForPupils(shuffled);
    }

    /// <summary>The questions in the format in which the server sends them to a pupil, as <see cref="AskedQuestionRow"/> reads it.</summary>
    public IEnumerable<List<string>> QuestionRows =>
        Content
            .Sections.SelectMany(section => ShuffleUnlessFixed(section.Questions))
            .Select(pick => new List<string>
            {
                "-",
                NumberText.Format(pick.QuestionId),
                NumberText.Format((int)ExamQuestionPool.DifficultyOf(pick.QuestionId)),
                "-",
                NumberText.Format(MarkOf(pick)),
                pick.DrawnValues,
                pick.AnswerMethods,
            });

    // ---- whether the exam can be stored

    public bool HasEnded => !Content.HasOpenEnd && Content.EndTime <= ServerClock.Now;

    /// <summary>The first problem that prevents the exam from being stored, as a text or its key; null if there is none.</summary>
    public string? StoringProblem
    {
        get
        {
            if (Content is { HasOpenStart: true } && Status == ExamStatus.Active)
                return "ExamWaitsForStart";
            if (!Content.HasOpenStart && Status != ExamStatus.Stopped && Content.StartTime < ServerClock.Now)
                return "alreadyStarted";
            if (Content is { HasOpenStart: false, HasOpenEnd: false } && Content.EndTime <= Content.StartTime)
                return "longerTime";
            if (WasTaken)
                return null;
            var hasSameQuestions = Settings.IsEnabled(ExamOption.DisplaySameQus);
            if (hasSameQuestions && PickedQuestionCount < Settings.QuestionCount)
                return "ExamNotEnoughText";
            if (hasSameQuestions && PickedQuestionCount > Settings.QuestionCount)
                return "ExamTooManyText";
            if (hasSameQuestions && EmptySectionNames is [_, ..] emptySections)
                return Terms.Format("ExamEmptySections", string.Join(TextLocaliser.Translate("ListComma"), emptySections));
            // leaves out questions that the exam's lessons no longer contain, because their difficulty, and so their mark, is unknown
            var picksWithLevel = Content
                .Sections.SelectMany(section => section.Questions)
                .Where(pick => ExamQuestionPool.Find(pick.QuestionId) != null);
            if (hasSameQuestions && picksWithLevel.Any(pick => MarkOf(pick) == 0))
                return "zeroQuestionMark";
            if (
                Content.PickedPupilIds is { Count: 0 }
                || Content.PickedPupilIds == null && (Content.ClassIds.Count == 0 || Content.MasteryLevels.Count == 0)
            )
                return "ExamNobody";
            if (HasEnded)
                return "alreadyEnd";
            var startTime = Content.HasOpenStart || Content.StartTime < ServerClock.Now ? ServerClock.Now : Content.StartTime;
            if (!Content.HasOpenEnd && Content.EndTime < startTime.AddMinutes(Settings[ExamOption.ExamTime]))
                return "longerTime";
            return ExamSettingEntries.FindProblemTerm(Settings);
        }
    }

    string[] EmptySectionNames => [.. Content.Sections.Where(section => section.Questions.Count == 0).Select(section => section.Name)];
}
