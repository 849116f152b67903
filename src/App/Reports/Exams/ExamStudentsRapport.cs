using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Who has taken the opened exam and who hasn't, with marks, standard scores and answers. Somebody can get one more try.</summary>
public sealed class ExamStudentsRapport : ListScreen<ExamStudentsRapport.Item>
{
    /// <param name="Score">How many deviations the mark lies above the mean of all, or below it.</param>
    public sealed record Item(ExamPupilRow Pupil, double Score);

    static AS_AccountInfo Me => SignedIn.Account;
    static ExamRow Exam => ReportedExam.Opened.Exam;

    protected override TermOrName TitleTerm => Exam.Name.AsWritten();
    protected override string Home => Screens.ExamReport;
    protected override ListPlan<Item> Plan =>
        new()
        {
            Term = "Pupils",
            KeepsOrder = true,
            EmptyTerm = "NoPupils",
            EmptyIllustration = "pupil",
            SettingsKey = Screens.PupilsOfExam,
            SearchText = item => item.Pupil.Name,
            IsNumbered = true,
            Row = item =>
                new(
                    item.Pupil.Name,
                    Side.Joined(item.Pupil.ClassName, SpanOf(item.Pupil)),
                    BadgeInfoMgr.AvatarPicture(item.Pupil.Avatar),
                    WhatIsUnusual(item.Pupil)
                ),
            Columns =
            [
                new("ExamAttempts", item => NumberText.Of(item.Pupil.Attempts), item => item.Pupil.Attempts) { Width = 170 },
                new(
                    "ExamMark",
                    item => item.Pupil.WasTaken ? NumberText.Of(item.Pupil.Mark) : "–",
                    item => item.Pupil.WasTaken ? item.Pupil.Mark : -1
                )
                {
                    Width = 120,
                    Colour = item => item.Pupil.WasTaken ? ColourOf(item.Pupil.Mark) : Colours.Faint,
                },
                new(
                    "StandardScore",
                    item => item.Pupil.WasTaken ? Statistics.Rounded(item.Score) : "–",
                    item => item.Pupil.WasTaken ? item.Score : double.MinValue
                )
                {
                    Width = 180,
                    Colour = _ => Colours.Faint,
                },
            ],
            Filters = [new("AllStates", item => StateOf(item.Pupil)), new("AllClasses", item => item.Pupil.ClassName)],
            Open = item =>
            {
                if (item.Pupil.WasTaken)
                    ShowAnswers(item.Pupil);
            },
            Menu = item =>
                [
                    .. item.Pupil.WasTaken ? [new("ExamHerAnswers", () => ShowAnswers(item.Pupil))] : Array.Empty<MenuEntry>(),
                    .. item.Pupil.MayTryAgain ? MoreTries(item.Pupil) : [],
                ],
            Export = _ => Save(),
        };

    static string ColourOf(int mark) => ReportedExam.Opened.Summary.HasPassed(mark) ? Colours.Green : Colours.Red;

    MenuEntry[] MoreTries(ExamPupilRow pupil) =>
        pupil.Attempts > 0 ? [new("ExamOneMoreTry", () => AddTry(pupil))]
        : ReportedExam.Opened.IsOpen || Exam.State == ExamState.Stopped ? []
        : [new("ExamExtend", () => GiveTime(Load))];

    static string WhatIsUnusual(ExamPupilRow pupil) =>
        pupil.HasLeft ? Terms.Get("HasLeft")
        : !pupil.WasTaken ? StateOf(pupil)
        : "";

    /// <summary>When the pupil took the exam. For one who has left the school only the day, as there is no room for more.</summary>
    static string SpanOf(ExamPupilRow pupil) =>
        !pupil.WasTaken ? ""
        : pupil.HasLeft ? TimeText.Day(pupil.TakenAt)
        : TimeText.FromTo(pupil.BegunAt, pupil.TakenAt);

    static string StateOf(ExamPupilRow pupil) =>
        Terms.Get(
            pupil.WasTaken ? "ExamTaken"
            : pupil.Attempts > 0 ? "ExamOnlyBegun"
            : "ExamNotTaken"
        );

    static string TimeOf(ExamPupilRow pupil) => pupil.WasTaken ? TimeText.Long(Math.Max(1, pupil.Minutes)) : "";

    protected override void Ask(Action<string> callback)
    {
        if (Exam.ForPicked)
            ReportsController.TryGetExamSpecificStudentsRapport(Me, Exam.Id, results, callback);
        else
            ReportsController.TryGetExamStudentsRapport(Me, Exam.Id, results, callback);
    }

    protected override IEnumerable<Item> Read(ReplyRows rows)
    {
        List<ExamPupilRow> pupils = [.. rows.Select(row => new ExamPupilRow(row))];
        var scoreOf = Statistics.StandardScoreAmong([.. pupils.Where(pupil => pupil.WasTaken).Select(pupil => pupil.Mark)]);
        return pupils.Select(pupil => new Item(pupil, pupil.WasTaken ? scoreOf(pupil.Mark) : 0));
    }

    /// <summary>Keeps the marks up to date as long as somebody can hand in.</summary>
    protected override Func<Item, DateTime[]>? ChangeTimes => list.Items.Any(item => item.Pupil.CanHandIn) ? _ => [] : null;

    void ShowAnswers(ExamPupilRow pupil) =>
        new PracticeReport(panel, Screens.PupilsOfExam, isExam: true, isMarkedHere: true).Open(pupil.Name, (answers, callback) =>
            ExamController.TryToGetExamAttempts(Me, pupil.Id, Exam.Id, answers, callback)
        );

    void AddTry(ExamPupilRow pupil) =>
        Popup.Show(
            Question(
                "ExamOneMoreTry",
                Terms.Filled("AddTryDesc", pupil.Name),
                "ExamOneMoreTry",
                () =>
                    panel.Send(
                        callback => ExamController.AddOneMoreTryForUser(Exam.Id, pupil.Id, callback),
                        () => ShowAnew(() => TellOfTry(pupil.Name))
                    ),
                picture: Illustration("gift", 170)
            )
        );

    /// <summary>Says that the pupil has another attempt. An exam that is over needs more time for that, which is offered.</summary>
    void TellOfTry(string name)
    {
        void Say(string term) => Popup.Show(Message("ExamOneMoreTry", Terms.Filled(term, name), Illustration("gift", 170)));
        if (ReportedExam.Opened.IsOpen)
            Say("AddTrySuccess");
        else if (Exam.State == ExamState.Stopped)
            Say("AddTryStopped");
        else
            Popup.Show(
                Question(
                    "ExamOneMoreTry",
                    Terms.Filled("AddTryOver", name),
                    "ExamExtend",
                    () => GiveTime(() => ShowAnew(() => Say("AddTrySuccess"))),
                    "Later",
                    Illustration("hourglass", 170)
                )
            );
    }

    void GiveTime(Action then)
    {
        MoreTime.Offer(Exam, (request, end) => panel.Send(request, () => OpenAgain(end), refused: StoredExam.Explains));

        void OpenAgain(DateTime end)
        {
            ReportedExam.Opened.OpenAgainUntil = end;
            then();
        }
    }

    void ShowAnew(Action then)
    {
        Load();
        then();
    }

    /// <summary>Pupils hand in while the list is open, so rows and summary are asked for together.</summary>
    void Save() => panel.SendInTurn([.. ReportedExam.Opened.Requests, Ask], Write);

    void Write()
    {
        Show();
        RepportExport.ExportToCSV(Table());
    }

    /// <summary>Everybody, in the order of the rows, below what the exam's summary says.</summary>
    ReportTable Table() =>
        ReportedExam
            .Opened.Table("ExamStudentsReport")
            .Group(
                [
                    "PupilName",
                    "GradeAndClass",
                    "ExamBegunOn",
                    "ExamTakenOn",
                    "ExamTakenIn",
                    "AttemptCount",
                    "ExamMark",
                    "StandardScore",
                    "AttemptCounted",
                ],
                list.AllInOrder.Select(LineOf)
            );

    static string[] LineOf(Item item)
    {
        var pupil = item.Pupil;
        return
        [
            ReportTable.NameOf(pupil.Name, pupil.HasLeft),
            SchoolClass.FullNameOf(Exam.Grade, pupil.ClassName),
            pupil.WasTaken ? ReportTable.MomentOf(pupil.BegunAt) : "",
            pupil.WasTaken ? ReportTable.MomentOf(pupil.TakenAt) : StateOf(pupil),
            TimeOf(pupil),
            NumberText.Of(pupil.Attempts),
            .. pupil.WasTaken ? ResultOf(item) : [""],
        ];
    }

    static string[] ResultOf(Item item) =>
        [NumberText.Of(item.Pupil.Mark), Statistics.Rounded(item.Score), NumberText.Of(item.Pupil.CountedAttempt)];
}
