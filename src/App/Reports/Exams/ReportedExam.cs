using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The exam whose report is open, and what it tells first: whose it is, who took it, and how it went on the whole.</summary>
public sealed class ReportedExam(ExamRow exam, IReadOnlyList<string> classes)
{
    static AS_AccountInfo Me => SignedIn.Account;
    public static ReportedExam Opened => opened.Value;
    static readonly PerUser<ReportedExam> opened = new(() => new(new([]), []));

    public static void Open(ExamRow exam, IReadOnlyList<string> classes)
    {
        opened.Value = new(exam, classes);
        Screens.Open(Screens.ExamReport);
    }

    readonly ReplyRows summary = [],
        counts = [];
    public ExamRow Exam => exam;

    /// <summary>The new end, if it was over and has got more time since.</summary>
    public DateTime OpenAgainUntil { get; set; }
    public bool IsOpen =>
        OpenAgainUntil > ServerClock.Now || exam.State == ExamState.Running && (exam.OpenEnd || exam.Ends > ServerClock.Now);
    public ExamSummaryRow Summary => new(summary.FirstOrDefault([]));

    /// <summary>Whether the exam is over, and its pupils don't see their marks yet.</summary>
    public bool HidesMarks => exam.HidesMarks && !AreMarksAnnounced && !IsOpen;

    /// <summary>Whether the marks were announced since the report was opened.</summary>
    public bool AreMarksAnnounced { get; set; }

    public IReadOnlyList<Action<Action<string>>> Requests =>
        [
            callback => ExamController.GetReportData(Me, exam.Id, summary, callback),
            callback => ExamController.GetStudentCountExam(Me, exam.Id, exam.ForPicked, counts, callback),
        ];

    // the first field of a row says whom it counts
    string Pupils => Count("1");
    string Taken => Count("2");
    string Absent => Count("3");

    public bool WasTaken => Taken != "0";

    string Count(string kind) => counts.Find(row => row[0] == kind)?[1] ?? "0";

    string Classes => exam.ForPicked ? Localised.Words("ExamForPicked") : string.Join(Localised.Words("ListComma"), classes);

    /// <summary>Spreadsheet programs would take a class 4/2 for a date.</summary>
    string ClassesInFile => exam.ForPicked || classes is not [var one] ? Classes : SchoolClass.FullNameOf(exam.Grade, one);

    string Date(Func<DateTime, string> written) => exam.HasStart ? written(exam.Starts) : Localised.Words("ExamNoStart");

    string TotalMark => NumberText.Of(Summary.TotalMark);
    public (string Term, string Value) Highest => ("BestMark", IfTaken(NumberText.Of(Summary.Highest)));
    public (string Term, string Value) Lowest => ("WorstMark", IfTaken(NumberText.Of(Summary.Lowest)));

    /// <summary>The average mark with all its decimals.</summary>
    public (string Term, string Value) Average => ("AverageMark", IfTaken(Summary.Average));

    string IfTaken(string mark) => WasTaken ? mark : "–";

    /// <param name="logo">The school's picture.</param>
    /// <param name="showAbsent">Tells who hasn't taken it.</param>
    public IReadOnlyList<SceneObject> Parts(Picture logo, Action showAbsent) =>
        [
            Card(
                new SceneObject
                {
                    Components = [Side.Row(Sizes.Margin, sameWidths: false, fitsHeight: true)],
                    Children =
                    [
                        logo,
                        new SceneObject
                        {
                            Size = (Stage.CanvasWidth - 5 * Sizes.Margin - logo.Size.X, 0),
                            Components = [new Column { FitHeight = true, Spacing = (0, 14) }],
                            Children =
                            [
                                Fact("Grade", BadgeInfoMgr.GradeName(exam.Grade)),
                                Fact("Classes", Classes.AsWritten()),
                                Fact("ExamTeacher", Summary.Author.AsWritten()),
                                Fact("ExamDate", Date(TimeText.Moment)),
                            ],
                        },
                    ],
                }
            ),
            Beside(
                StatTile("PupilCount", Pupils),
                StatTile("ExamTakers", Taken, Colours.Green),
                Absent == "0" ? StatTile("ExamAbsent", Absent, Colours.Text) : StatTile("ExamAbsent", Absent, Colours.Orange, showAbsent)
            ),
            Beside(
                StatTile("ExamTotalMark", TotalMark),
                StatTile(Average.Term, IfTaken(Statistics.Rounded(NumberText.Read(Summary.Average) ?? 0)), Colours.Green),
                StatTile(Highest.Term, Highest.Value, Colours.Purple),
                StatTile(Lowest.Term, Lowest.Value, Summary.HasPassed(Summary.Lowest) ? Colours.Text : Colours.Orange)
            ),
        ];

    /// <summary>The summary as a file; the list of its pupils begins with the same.</summary>
    public ReportTable Table(string titleTerm) => Table(titleTerm, Average, Lowest, Highest);

    public ReportTable Table(string titleTerm, params IReadOnlyList<(string Term, string Value)> marks) =>
        new ReportTable($"{Localised.Words(titleTerm)} - {exam.Name}")
            .Facts(
                ("Grade", exam.Grade),
                ("Classes", ClassesInFile),
                ("ExamTeacher", Summary.Author),
                ("ExamDate", Date(ReportTable.MomentOf))
            )
            .Facts([
                ("PupilCount", Pupils),
                ("ExamTakers", Taken),
                ("ExamAbsent", Absent),
                ("ExamTotalMark", TotalMark),
                .. marks,
                ("ExamCounts", Terms.Get(ExamWords.TermOf(Summary.Calculation))),
            ]);
}
