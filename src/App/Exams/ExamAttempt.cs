namespace Vantoq.App;

/// <summary>The announcements that an exam makes about its time.</summary>
public enum ExamAlert
{
    None,
    NearEnd,
    ExtraTime,
    TimeUp,
}

/// <summary>A question of an exam with the pupil's answer, which can be changed until the exam is handed in.</summary>
public sealed class ExamQuestionSlot(int mark, string summaryLine, AnswerDraft answerDraft)
{
    readonly string drawnValues = answerDraft.AnsweredQuestion.DrawnValues;

    public int Mark => mark;

    /// <summary>The beginning of the question's text, for the list of questions.</summary>
    public string SummaryLine => summaryLine;

    /// <summary>The pupil's current answer. A new answer keeps the original numbers of the question.</summary>
    public AnswerDraft AnswerDraft
    {
        get;
        set => field = value with { AnsweredQuestion = value.AnsweredQuestion with { DrawnValues = drawnValues } };
    } = answerDraft;
    public bool IsFlagged { get; set; }

    /// <summary>The states of the tools on the question's figures, such as a protractor's position. They aren't saved on the disk.</summary>
    public IReadOnlyList<object> ToolStates { get; set; } = [];

    /// <summary>
    /// The answer in the form in which it is sent to the server: without the right answer, which follows from the question's numbers.
    /// </summary>
    public AnsweredQuestion AnswerToSend => AnswerDraft.AnsweredQuestion.WithExamValues(mark, IsFlagged) with { RightAnswer = "" };
}

/// <summary>A pupil's attempt at an exam: its questions, answers and remaining time. It can be saved as text and continued later.</summary>
public sealed class ExamAttempt : ExerciseProgress
{
    readonly List<ExamQuestionSlot> slots;

    // a monotonic clock measures when the pupil's time and the exam end, so setting the computer's clock doesn't change the remaining time
    TimeSpan monotonicEndTime;
    TimeSpan? monotonicClosingTime;

    /// <summary>The extra minutes that the pupil gets once, after the exam's time is up; 0 as soon as they have begun.</summary>
    int extraMinutes;
    bool isWarningAnnounced,
        isEndAnnounced;

    /// <param name="closingTime">When the exam ends for everybody, by this computer's clock; null if it has no fixed end.</param>
    public ExamAttempt(string examId, ExamInfo settings, IEnumerable<ExamQuestionSlot> slots, DateTime? closingTime = null)
        : this(examId, settings, slots, closingTime, TimeSpan.FromMinutes(settings.ExamTime), settings.ExtraPeriod) => Position = 1;

    ExamAttempt(
        string examId,
        ExamInfo settings,
        IEnumerable<ExamQuestionSlot> slots,
        DateTime? closingTime,
        TimeSpan remainingTime,
        int extraMinutes
    )
    {
        (ExamId, Settings, this.slots, ClosingTime, this.extraMinutes) = (examId, settings, [.. slots], closingTime, extraMinutes);
        QuestionCount = this.slots.Count;
        SetRemainingTime(remainingTime);
    }

    public string ExamId { get; }
    public ExamInfo Settings { get; private set; }

    /// <summary>When the exam ends for everybody, by this computer's clock; null if it has no fixed end. The exam's author can change it.</summary>
    public DateTime? ClosingTime
    {
        get;
        set => monotonicClosingTime = Clock.MonotonicTime + ((field = value) - Clock.Now);
    }

    /// <summary>Whether the server still accepts the answers, which it does for a short grace period after the exam's end.</summary>
    public bool CanBeHandedIn => !(ClosingTime + ExamRefusals.GracePeriod < Clock.Now);

    /// <summary>Whether a teacher has ended or stopped the exam early.</summary>
    public bool IsEndedEarly { get; private set; }

    /// <summary>Whether pupils can already see their marks in this exam.</summary>
    public bool IsMarkShown { get; private set; }

    /// <summary>The server's id of this attempt; empty if the exam's author is trying the exam out.</summary>
    public string AttemptId { get; init; } = "";

    /// <summary>The key with which this computer encrypts the saved exam. The server sends it, and it is never stored here.</summary>
    public string EncryptionKey { get; set; } = "";

    /// <summary>Whether the answers were sent to the server, even if no reply has come. They can't be changed any more then.</summary>
    public bool IsSent { get; set; }

    /// <summary>Whether the exam was started in Arabic. Answers in words can only be restored in the language in which they were given.</summary>
    public bool IsArabic { get; private init; } = Language.IsArabic;
    public IReadOnlyList<ExamQuestionSlot> Slots => slots;
    public ExamQuestionSlot CurrentSlot => slots[Position - 1];

    public void GoTo(int position) => Position = Math.Clamp(position, 1, QuestionCount);

    /// <summary>
    /// The random seed for the order of a question's choices. The order stays the same when the pupil returns to the question. If the exam's settings
    /// say so, the order is also the same for all pupils. The seed includes the question's numbers, so that the right choice isn't at the same
    /// position in every question.
    /// </summary>
    public int ChoiceOrderSeed(int position, string pupilId)
    {
        var question = slots[position - 1].AnswerDraft.AnsweredQuestion;
        var pupilPart = Settings.UseSameOrderForChoices ? "" : $"!{AttemptId}!{pupilId}!{position}";
        return RandomSource.SeedOf($"{ExamId}!{question.QuestionId}!{question.DrawnValues}{pupilPart}");
    }

    // ---- the remaining time

    public TimeSpan RemainingTime => TimeUntil(monotonicClosingTime < monotonicEndTime ? monotonicClosingTime.Value : monotonicEndTime);

    static TimeSpan TimeUntil(TimeSpan endTime) => endTime - Clock.MonotonicTime is { Ticks: > 0 } remaining ? remaining : TimeSpan.Zero;

    public override string ClockText
    {
        get
        {
            var seconds = Math.Ceiling(RemainingTime.TotalSeconds);
            return $"{NumberText.Format(Math.Floor(seconds / 60), "00")}:{NumberText.Format(seconds % 60, "00")}";
        }
    }

    void SetRemainingTime(TimeSpan time) => monotonicEndTime = Clock.MonotonicTime + time;

    /// <summary>Updates the exam's end and minutes from the server's data. An exam that the server doesn't list any more (null) is over.</summary>
    public void UpdateFrom(PupilExamRow? exam)
    {
        DateTime? closingTime =
            exam == null ? DateTime.MinValue
            : exam.HasOpenEnd ? null
            : ServerClock.ToLocal(exam.EndTime);
        IsEndedEarly = closingTime <= Clock.Now && (IsEndedEarly || !(monotonicClosingTime <= Clock.MonotonicTime));
        ClosingTime = closingTime;
        IsMarkShown = exam?.Visibility.ShowsResults == true;
        ExtendTo(exam?.DurationMinutes ?? 0);
    }

    /// <summary>Extends the attempt if the exam's author has increased the exam's time to this many minutes.</summary>
    public void ExtendTo(int minutes)
    {
        if (minutes <= Settings.ExamTime)
            return;
        SetRemainingTime(TimeUntil(monotonicEndTime) + TimeSpan.FromMinutes(minutes - Settings.ExamTime));
        Settings = Settings.WithMinutes(minutes);
    }

    /// <summary>
    /// Returns the announcement that is due now, if any. An announcement is only returned again if the pupil gets more time afterwards.
    /// </summary>
    public ExamAlert NextAlert()
    {
        if (RemainingTime > TimeSpan.Zero)
        {
            isEndAnnounced = false; // if the pupil gets more time after the end, the new end is announced as well
            var (isNear, wasAnnounced) = (RemainingTime <= TimeSpan.FromMinutes(Settings.EndAlertDuration), isWarningAnnounced);
            isWarningAnnounced = isNear;
            return isNear && !wasAnnounced ? ExamAlert.NearEnd : ExamAlert.None;
        }
        if (isEndAnnounced)
            return ExamAlert.None;
        if (extraMinutes > 0 && !(monotonicClosingTime <= Clock.MonotonicTime))
        {
            SetRemainingTime(TimeSpan.FromMinutes(extraMinutes));
            extraMinutes = 0;
            return ExamAlert.ExtraTime;
        }
        isEndAnnounced = true;
        return ExamAlert.TimeUp;
    }

    // ---- the result

    public int RightCount => slots.Count(slot => slot.AnswerDraft.AnsweredQuestion.IsRight);
    public int Score => slots.Where(slot => slot.AnswerDraft.AnsweredQuestion.IsRight).Sum(slot => slot.Mark);
    public int MaximumScore => slots.Sum(slot => slot.Mark);

    public PracticeRecord ToRecord(int pupilId, int grade) =>
        new(pupilId, PracticeType.Exam, grade, Score, QuestionCount, RightCount, (int)ElapsedSeconds, int.Parse(ExamId, NumberText.Culture))
        {
            Answers = [.. slots.Select(slot => slot.AnswerToSend)],
            AttemptId = AttemptId,
        };

    // ---- saving an unfinished exam as text; right answers aren't saved, because they follow from the questions' numbers

    public string Serialize() =>
        ValueList.JoinRows([
            ValueList.FormatRow(
                ExamId,
                ClosingTime is { } closingTime ? Times.Format(closingTime) : null,
                (int)TimeUntil(monotonicEndTime).TotalSeconds,
                extraMinutes,
                isWarningAnnounced,
                (int)ElapsedSeconds,
                Position,
                IsArabic,
                AttemptId,
                IsSent
            ),
            ValueList.FormatRow([.. Settings.Fields]),
            .. slots.Select(slot =>
                ValueList.FormatRow(
                    slot.Mark,
                    slot.SummaryLine,
                    slot.IsFlagged,
                    slot.AnswerDraft.Text,
                    slot.AnswerDraft.IsComplete,
                    slot.AnswerDraft.AnsweredQuestion.QuestionId,
                    slot.AnswerDraft.AnsweredQuestion.DrawnValues,
                    slot.AnswerDraft.AnsweredQuestion.AnswerMethod
                )
            ),
        ]);

    /// <summary>Restores an exam from its saved text. Returns null if the text is damaged.</summary>
    public static ExamAttempt? Deserialize(string text)
    {
        try
        {
            if (ValueList.ParseRows(text) is not [var attemptFields, var settingsFields, .. { Count: > 0 } slotRows])
                return null;
            if (
                attemptFields
                is not [
                    var examId,
                    var closingTime,
                    var remainingSeconds,
                    var extraMinutes,
                    var hasWarned,
                    var elapsedSeconds,
                    var position,
                    var isArabic,
                    var attemptId,
                    var isSent,
                ]
            )
                return null;
            return new(
                examId!,
                new([.. settingsFields.Select(field => field ?? "")]),
                slotRows.Select(DeserializeSlot),
                closingTime == null ? null : Times.Parse(closingTime),
                TimeSpan.FromSeconds(ParseInteger(remainingSeconds)),
                ParseInteger(extraMinutes)
            )
            {
                isWarningAnnounced = hasWarned == "True",
                IsArabic = isArabic == "True",
                AttemptId = attemptId ?? "",
                IsSent = isSent == "True",
                ElapsedSeconds = ParseInteger(elapsedSeconds),
                Position = Math.Clamp(ParseInteger(position), 1, slotRows.Count),
            };
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            Log.Error("The unfinished exam can't be read.", e);
            return null;
        }
    }

    static ExamQuestionSlot DeserializeSlot(List<string?> row) =>
        row is [var mark, var summaryLine, var isFlagged, var answerText, var isComplete, var questionId, var drawnValues, var method]
            ? new(
                ParseInteger(mark),
                summaryLine ?? "",
                new(
                    answerText ?? "",
                    isComplete == "True",
                    new(ParseInteger(questionId), drawnValues ?? "", answerText ?? "", "", false, ParseInteger(method))
                )
            )
            {
                IsFlagged = isFlagged == "True",
            }
            : throw new FormatException("A question has eight values.");

    static int ParseInteger(string? text) => int.Parse(text ?? "", NumberText.Culture);
}
