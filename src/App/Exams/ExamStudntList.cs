using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A pupil's exams: those to take now come first, then those ahead, the next one first, then what is over.</summary>
public sealed class ExamStudntList : ListScreen<PupilExamRow>
{
    static AS_AccountInfo Account => SignedIn.Account;

    protected override TermOrName TitleTerm => "Exams";
    protected override string Home => Screens.PupilHome;

    protected override void Ask(Action<string> callback) =>
        ServerClock.Ask(callback, next =>
            ExamController.TryToGetStudentExam(Account, SignedIn.Pupil.Account, SignedIn.TypeNumber, results, next)
        );

    protected override IEnumerable<PupilExamRow> Read(ReplyRows rows) =>
        rows.Select(row => new PupilExamRow(row))
            .OrderByDescending(IsWaiting)
            .ThenBy(exam => Order(exam.State))
            .ThenBy(exam => exam.State == ExamState.Ahead ? exam.Starts : default);

    static int Order(ExamState state) =>
        state switch
        {
            ExamState.Running => 0,
            ExamState.Ahead => 1,
            _ => 2,
        };

    protected override ListPlan<PupilExamRow> Plan =>
        new()
        {
            Term = "Exams",
            KeepsOrder = true,
            HasLineBelow = true,
            EmptyTerm = "NoExams",
            EmptyIllustration = "pencil",
            SettingsKey = Screens.ExamsOfPupil,
            Row = exam =>
                new(exam.Name, LeftOf(exam), IllustrationOf(exam), StateOf(exam), ColourOf(exam))
                {
                    Below = ExamWords.TimeOf(exam.Starts, exam.Ends, exam.OpenEnd),
                },
            Columns = [new("ExamMark", MarkOf) { Width = 190 }],
            Filters = [new("AllStates", exam => ExamWords.Of(exam.State)) { Order = exam => Order(exam.State) }],
            Open = Open,
        };

    static string IllustrationOf(PupilExamRow exam) =>
        exam.State switch
        {
            ExamState.Running when !IsDone(exam) => "hourglass",
            ExamState.Ahead => "calendar",
            _ => exam.WasTaken ? "paper" : "pencil",
        };

    static string ColourOf(PupilExamRow exam) =>
        IsWaiting(exam) ? Colours.Red
        : IsDone(exam) ? Colours.Faint
        : ExamWords.ColourOf(exam.State);

    static bool IsWaiting(PupilExamRow exam) => exam.WaitsForAnswers(ServerClock.Now);

    /// <summary>Whether this pupil is done with the exam, even if others are still taking it.</summary>
    static bool IsDone(PupilExamRow exam) => exam.WasTaken && !exam.CanBeTakenAgain && !IsWaiting(exam);

    static string StateOf(PupilExamRow exam) =>
        IsWaiting(exam) ? Terms.Get("ExamNotHandedIn")
        : exam.CanBeTakenAgain ? Terms.Get("ExamOnceMore")
        : ExamWords.Of(exam.State);

    static string LeftOf(PupilExamRow exam) =>
        exam is { State: ExamState.Running, OpenEnd: false } ? TimeText.Left(exam.Ends - ServerClock.Now) : "";

    static string MarkOf(PupilExamRow exam) =>
        !exam.WasTaken ? ""
        : exam.Visibility.Results ? MarkIn(exam)
        : Terms.Get("ExamTaken");

    static string MarkIn(PupilExamRow exam) => $"{NumberText.Of(exam.Mark)}/{exam.TotalMark}";

    protected override Func<PupilExamRow, DateTime[]> ChangeTimes => exam => [exam.Starts, exam.Ends, exam.Ends + ExamRefusals.Grace];

    /// <summary>Offers an unfinished attempt, unless it is too late and another one was handed in. Otherwise shows what can be done with the exam.</summary>
    void Open(PupilExamRow exam)
    {
        if (UnfinishedExam.Of(exam).FirstOrDefault() is { } unfinished && (unfinished.CanBeHandedIn || !exam.WasTaken))
        {
            Popup.Show(CompleteExamPopup.Make(unfinished, Screens.ExamsOfPupil));
            return;
        }
        if (exam.State != ExamState.Running || !exam.WasTaken && !IsWaiting(exam))
        {
            Offer(exam, exam.State == ExamState.Running);
            return;
        }
        panel.Ask(
            (checks, callback) => ExamController.TryGetAttemptExamCheck(Account, SignedIn.PupilId, exam.Id, checks, callback),
            checks => Offer(exam, mayBegin: checks is [var row, ..] && !row.Contains("0"))
        );
    }

    void Offer(PupilExamRow exam, bool mayBegin)
    {
        List<MenuEntry> ways = [];
        if (mayBegin)
            ways.Add(new("ExamStart", () => Begin(exam)));
        else if (IsWaiting(exam))
            ways.Add(
                new("ExamNotHandedIn", () => Popup.Show(Message(exam.Name.AsWritten(), WhereItWaits(exam), Illustration("clock", 170))))
            );
        if (exam.WasTaken && exam.Visibility.Answers)
            ways.Add(new("ExamMyAnswers", () => ShowAnswers(exam)));
        if (ways.Count == 1 && (mayBegin || IsWaiting(exam)))
            ways[0].Do();
        else if (ways.Count > 0)
            Popup.Show(Menu(exam.Name, ways));
        else
            Popup.Show(
                Message(
                    exam.Name.AsWritten(),
                    HowItStands(exam),
                    Illustration(exam.WasTaken && exam.Visibility.Results ? "paper" : "clock", 170)
                )
            );
    }

    void ShowAnswers(PupilExamRow exam) =>
        new PracticeReport(panel, Screens.ExamsOfPupil, isExam: true).Open(exam.Name, (rows, callback) =>
            ExamController.TryToGetExamAttempts(Account, SignedIn.PupilId, exam.Id, rows, callback)
        );

    /// <summary>The message for an exam with which nothing can be done now.</summary>
    static string HowItStands(PupilExamRow exam)
    {
        if (exam.State == ExamState.Ahead)
            return Terms.Get("ExamNotYet") + (exam.Description == "" ? "" : "\n" + exam.Description);
        if (!exam.WasTaken)
            return "AttemptTimeEndError";
        if (!exam.Visibility.Results)
            return ExamWords.LaterTermOf(exam.Visibility.When);
        var mark = $"{Terms.Get("ExamYourMark")}: {MarkIn(exam)}";
        return exam.AnswersWait ? $"{mark}\n{Terms.Get("ExamAnswersWait")}" : mark;
    }

    /// <summary>Says that an unfinished attempt is at another computer. One on this computer would have been offered before.</summary>
    static string WhereItWaits(PupilExamRow exam) =>
        exam.State == ExamState.Running
            ? "AttemptUnfinished"
            : Terms.Filled("ExamWaitsElsewhere", ServerClock.Time(End(exam) + ExamRefusals.Grace));

    /// <summary>When the exam ends, by this computer's clock.</summary>
    static DateTime? End(PupilExamRow exam) => exam.OpenEnd ? null : ServerClock.ToLocal(exam.Ends);

    void Begin(PupilExamRow exam)
    {
        void Start() => ExerciseSceneMode.Open(new Exam(exam.Id, End(exam)), Screens.ExamsOfPupil);
        if (UnfinishedExam.NextOf(results.ConvertAll(row => new PupilExamRow(row))) is { } unfinished)
            Popup.Show(CompleteExamPopup.Make(unfinished, Screens.ExamsOfPupil, startOther: Start));
        else
            Start();
    }
}
