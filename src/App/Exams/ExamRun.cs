namespace Vantoq.App;

/// <summary>What an exam's clock has to say.</summary>
public enum ExamAlert
{
    None,
    NearEnd,
    ExtraTime,
    TimeUp,
}

/// <summary>One question of an exam: drawn before the first is shown, answered in any order, and open until everything is handed in.</summary>
public sealed class ExamSlot(int mark, string line, AnswerDraft kept)
{
    readonly string values = kept.Result.Values;

    public int Mark => mark;

    /// <summary>Its text, for the list of questions.</summary>
    public string Line => line;

    /// <summary>The pupil's answer. The question's numbers stay those that were drawn first, whatever the screen reports later.</summary>
    public AnswerDraft Kept
    {
        get;
        set => field = value with { Result = value.Result with { Values = values } };
    } = kept;
    public bool IsFlagged { get; set; }

    /// <summary>What the pupil has done with the tools on the question's figures. It isn't stored.</summary>
    public IReadOnlyList<object> ToolStates { get; set; } = [];

    /// <summary>The answer as it is sent. The right one isn't sent with it, as it follows from the drawn numbers.</summary>
    public AnsweredQuestion Answer => Kept.Result.InExam(mark, IsFlagged) with { Right = "" };
}

/// <summary>An attempt at an exam. Its clock runs towards an end time, and all of it can be written down and taken up again.</summary>
public sealed class ExamRun : ExerciseRun
{
    readonly List<ExamSlot> slots;

    // by a clock that only counts up: setting the computer's clock gives nobody more time, or less
    TimeSpan timeUp;
    TimeSpan? closing;
    int extraMinutes;
    bool hasWarned,
        isOver;

    /// <param name="closes">When the exam itself ends, by this computer's clock: nobody goes on after that.</param>
    public ExamRun(string exam, ExamInfo info, IEnumerable<ExamSlot> slots, DateTime? closes = null)
        : this(exam, info, slots, closes, TimeSpan.FromMinutes(info.ExamTime), info.ExtraPeriod) => Position = 1;

    ExamRun(string exam, ExamInfo info, IEnumerable<ExamSlot> slots, DateTime? closes, TimeSpan left, int extraMinutes)
    {
        (Exam, Info, this.slots, Closes, this.extraMinutes) = (exam, info, [.. slots], closes, extraMinutes);
        Count = this.slots.Count;
        RunFor(left);
    }

    public string Exam { get; }
    public ExamInfo Info { get; private set; }

    /// <summary>When the exam ends, by this computer's clock. Its author can end it early, or give more time.</summary>
    public DateTime? Closes
    {
        get;
        set => closing = Clock.Steady + ((field = value) - Clock.Now);
    }

    /// <summary>Whether the server still takes the answers. Some time after the exam's end it refuses them.</summary>
    public bool CanBeHandedIn => !(Closes + ExamRefusals.Grace < Clock.Now);

    /// <summary>Its teacher has ended or stopped it before its time.</summary>
    public bool IsEndedEarly { get; private set; }

    /// <summary>Its teacher has announced the marks already.</summary>
    public bool IsMarkShown { get; private set; }

    /// <summary>Which attempt it is, by the server's count.</summary>
    public string Attempt { get; init; } = "";

    /// <summary>The server's key for what this computer stores of the exam. The key itself is never stored.</summary>
    public string Key { get; set; } = "";

    /// <summary>Whether it was sent, even if no reply has come. What somebody changed now could be lost.</summary>
    public bool IsSent { get; set; }

    /// <summary>The language in which it was begun. Answers in words are only found again in that one.</summary>
    public bool IsArabic { get; private init; } = Language.IsArabic;
    public IReadOnlyList<ExamSlot> Slots => slots;
    public ExamSlot Slot => slots[Position - 1];

    public void GoTo(int position) => Position = Math.Clamp(position, 1, Count);

    /// <summary>
    /// The seed for the order of a question's choices. It is the same when a pupil comes back, and in some exams for everybody. The question's numbers
    /// are part of it: otherwise the right choice could stand at the same place in every question.
    /// </summary>
    public int OrderOfChoices(int position, string pupil)
    {
        var asked = slots[position - 1].Kept.Result;
        var own = Info.UseSameOrderForChoices ? "" : $"!{Attempt}!{pupil}!{position}";
        return Chance.SeedOf($"{Exam}!{asked.Number}!{asked.Values}{own}");
    }

    // ---- time

    public TimeSpan Left => Until(closing < timeUp ? closing.Value : timeUp);

    static TimeSpan Until(TimeSpan end) => end - Clock.Steady is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    public override string Time
    {
        get
        {
            var seconds = Math.Ceiling(Left.TotalSeconds);
            return $"{NumberText.Of(Math.Floor(seconds / 60), "00")}:{NumberText.Of(seconds % 60, "00")}";
        }
    }

    void RunFor(TimeSpan time) => timeUp = Clock.Steady + time;

    /// <summary>Takes over from the server when the exam ends now. One that the server doesn't list any more is over.</summary>
    public void Take(PupilExamRow? exam)
    {
        DateTime? closes =
            exam == null ? DateTime.MinValue
            : exam.OpenEnd ? null
            : ServerClock.ToLocal(exam.Ends);
        IsEndedEarly = closes <= Clock.Now && (IsEndedEarly || !(closing <= Clock.Steady));
        Closes = closes;
        IsMarkShown = exam?.Visibility.Results == true;
        Lengthen(exam?.Minutes ?? 0);
    }

    /// <summary>Adds the minutes that the author has given everybody since this attempt began.</summary>
    public void Lengthen(int minutes)
    {
        if (minutes <= Info.ExamTime)
            return;
        RunFor(Until(timeUp) + TimeSpan.FromMinutes(minutes - Info.ExamTime));
        Info = Info.Lasting(minutes);
    }

    /// <summary>What the clock has to say now. It says each thing once.</summary>
    public ExamAlert NextAlert()
    {
        if (Left > TimeSpan.Zero)
        {
            isOver = false; // if there was more time, its end is announced again
            var (isNear, isKnown) = (Left <= TimeSpan.FromMinutes(Info.EndAlertDuration), hasWarned);
            hasWarned = isNear;
            return isNear && !isKnown ? ExamAlert.NearEnd : ExamAlert.None;
        }
        if (isOver)
            return ExamAlert.None;
        if (extraMinutes > 0 && !(closing <= Clock.Steady))
        {
            RunFor(TimeSpan.FromMinutes(extraMinutes));
            extraMinutes = 0;
            return ExamAlert.ExtraTime;
        }
        isOver = true;
        return ExamAlert.TimeUp;
    }

    // ---- the result

    public int Right => slots.Count(slot => slot.Kept.Result.IsRight);
    public int Score => slots.Where(slot => slot.Kept.Result.IsRight).Sum(slot => slot.Mark);
    public int Total => slots.Sum(slot => slot.Mark);

    public PracticeRecord Record(int pupil, int grade) =>
        new(pupil, PracticeType.Exam, grade, Score, Count, Right, (int)Seconds, int.Parse(Exam, NumberText.Culture))
        {
            Answers = [.. slots.Select(slot => slot.Answer)],
            Attempt = Attempt,
        };

    // an unfinished exam as text: without the right answers, which follow from the drawn numbers

    public string Write() =>
        ValueList.Rows([
            ValueList.Row(
                Exam,
                Closes is { } closes ? Times.Text(closes) : null,
                (int)Until(timeUp).TotalSeconds,
                extraMinutes,
                hasWarned,
                (int)Seconds,
                Position,
                IsArabic,
                Attempt,
                IsSent
            ),
            ValueList.Row([.. Info.Fields]),
            .. slots.Select(slot =>
                ValueList.Row(
                    slot.Mark,
                    slot.Line,
                    slot.IsFlagged,
                    slot.Kept.Text,
                    slot.Kept.IsComplete,
                    slot.Kept.Result.Number,
                    slot.Kept.Result.Values,
                    slot.Kept.Result.Method
                )
            ),
        ]);

    /// <summary>Null if the text is damaged.</summary>
    public static ExamRun? Read(string text)
    {
        try
        {
            if (ValueList.ReadRows(text) is not [var run, var info, .. { Count: > 0 } slots])
                return null;
            if (run is not [var exam, var closes, var left, var extra, var warned, var spent, var at, var arabic, var attempt, var sent])
                return null;
            return new(
                exam!,
                new([.. info.Select(field => field ?? "")]),
                slots.Select(ReadSlot),
                closes == null ? null : Times.Read(closes),
                TimeSpan.FromSeconds(Whole(left)),
                Whole(extra)
            )
            {
                hasWarned = warned == "True",
                IsArabic = arabic == "True",
                Attempt = attempt ?? "",
                IsSent = sent == "True",
                Seconds = Whole(spent),
                Position = Math.Clamp(Whole(at), 1, slots.Count),
            };
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            Log.Error("The unfinished exam can't be read.", e);
            return null;
        }
    }

    static ExamSlot ReadSlot(List<string?> row) =>
        row is [var mark, var line, var flagged, var kept, var isComplete, var number, var values, var method]
            ? new(
                Whole(mark),
                line ?? "",
                new(kept ?? "", isComplete == "True", new(Whole(number), values ?? "", kept ?? "", "", false, Whole(method)))
            )
            {
                IsFlagged = flagged == "True",
            }
            : throw new FormatException("A question has eight values.");

    static int Whole(string? text) => int.Parse(text ?? "", NumberText.Culture);
}
