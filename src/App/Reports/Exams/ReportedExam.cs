using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The exam whose report is open, with the report's summary: the teacher and the classes, how many pupils took the exam, and the marks.
/// </summary>
public sealed class ReportedExam(ExamRow exam, IReadOnlyList<string> classes)
{
    static AS_AccountInfo Me => CurrentUser.Account;
    public static ReportedExam Current => current.Value;
    static readonly PerUser<ReportedExam> current = new(() => new(new([]), []));

    public static void OpenReport(ExamRow exam, IReadOnlyList<string> classes)
    {
        current.Value = new(exam, classes);
        Screens.Open(Screens.ExamReport);
    }

    readonly ReplyRows summaryRows = [],
        countRows = [];
    public ExamRow Exam => exam;

    /// <summary>The new end of the exam, if the exam was over and has been extended since the report was opened.</summary>
    public DateTime ReopenedUntil { get; set; }
    public bool IsOpen =>
        ReopenedUntil > ServerClock.Now || exam.State == ExamState.Running && (exam.HasOpenEnd || exam.EndTime > ServerClock.Now);
    public ExamSummaryRow Summary => new(summaryRows.FirstOrDefault([]));

    /// <summary>Whether the user's own exam is over, but pupils can't see their marks yet, because the user still has to announce them.</summary>
    public bool HidesMarks => exam.HidesMarks && !AreMarksAnnounced && !IsOpen;

    /// <summary>Whether the marks were announced since the report was opened.</summary>
    public bool AreMarksAnnounced { get; set; }

    public IReadOnlyList<Action<Action<string>>> Requests =>
        [
            callback => ExamController.GetReportData(Me, exam.Id, summaryRows, callback),
            callback => ExamController.GetStudentCountExam(Me, exam.Id, exam.IsForPickedPupils, countRows, callback),
        ];

    string PupilCount => PupilCountOf("1");
    string TakerCount => PupilCountOf("2");
    string AbsentCount => PupilCountOf("3");

    public bool WasTaken => TakerCount != "0";

    string PupilCountOf(string pupilKind) =>
        countRows.Select(row => new PupilCountRow(row)).FirstOrDefault(row => row.PupilKind == pupilKind)?.Count ?? "0";

    string ClassNames =>
        exam.IsForPickedPupils ? TextLocaliser.Translate("ExamForPicked") : string.Join(TextLocaliser.Translate("ListComma"), classes);

    /// <summary>
    /// The classes for a file. A single class has its grade before it, because spreadsheet programs would take a name such as "4/2" for a date.
    /// </summary>
    string ClassNamesInFile =>
        exam.IsForPickedPupils || classes is not [var className] ? ClassNames : SchoolClass.FullNameOf(exam.Grade, className);

    string FormatStart(Func<DateTime, string> format) =>
        exam.HasStartTime ? format(exam.StartTime) : TextLocaliser.Translate("ExamNoStart");

    string TotalMark => NumberText.Format(Summary.TotalMark);
    public (string Term, string Value) HighestMark => ("BestMark", MarkOrDash(NumberText.Format(Summary.HighestMark)));
    public (string Term, string Value) LowestMark => ("WorstMark", MarkOrDash(NumberText.Format(Summary.LowestMark)));

    /// <summary>The average mark with all its decimals.</summary>
    public (string Term, string Value) AverageMark => ("AverageMark", MarkOrDash(Summary.AverageMark));

    string MarkOrDash(string mark) => WasTaken ? mark : "–";

    /// <param name="logo">The school's picture.</param>
    /// <param name="onShowAbsentPupils">Shows the pupils who haven't taken the exam.</param>
    public IReadOnlyList<SceneObject> CreateWidgets(Picture logo, Action onShowAbsentPupils) =>
        [
            Card(
                new SceneObject
                {
                    Components = [LayoutDirection.Row(Sizes.Margin, equalWidths: false, fitsHeight: true)],
                    Children =
                    [
                        logo,
                        new SceneObject
                        {
                            Size = (Stage.CanvasWidth - 5 * Sizes.Margin - logo.Size.X, 0),
                            Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 14) }],
                            Children =
                            [
                                LabelledValue("Grade", BadgeInfoMgr.GradeName(exam.Grade)),
                                LabelledValue("Classes", ClassNames.AsLiteral()),
                                LabelledValue("ExamTeacher", Summary.AuthorName.AsLiteral()),
                                LabelledValue("ExamDate", FormatStart(TimeText.DateAndTime)),
                            ],
                        },
                    ],
                }
            ),
            SideBySide(
                StatTile("PupilCount", PupilCount),
                StatTile("ExamTakers", TakerCount, Colours.Green),
                AbsentCount == "0"
                    ? StatTile("ExamAbsent", AbsentCount, Colours.Text)
                    : StatTile("ExamAbsent", AbsentCount, Colours.Orange, onShowAbsentPupils)
            ),
            SideBySide(
                StatTile("ExamTotalMark", TotalMark),
                StatTile(
                    AverageMark.Term,
                    MarkOrDash(Statistics.FormatRounded(NumberText.ParseOrNull(Summary.AverageMark) ?? 0)),
                    Colours.Green
                ),
                StatTile(HighestMark.Term, HighestMark.Value, Colours.Purple),
                StatTile(LowestMark.Term, LowestMark.Value, Summary.HasPassed(Summary.LowestMark) ? Colours.Text : Colours.Orange)
            ),
        ];

    /// <summary>Creates the exam's summary for a file: for a file of its own, and for the beginning of the file with the exam's pupils.</summary>
    public ReportTable CreateTable(string titleTerm) => CreateTable(titleTerm, AverageMark, LowestMark, HighestMark);

    public ReportTable CreateTable(string titleTerm, params IReadOnlyList<(string Term, string Value)> marks) =>
        new ReportTable($"{TextLocaliser.Translate(titleTerm)} - {exam.Name}")
            .AddFigures(
                ("Grade", exam.Grade),
                ("Classes", ClassNamesInFile),
                ("ExamTeacher", Summary.AuthorName),
                ("ExamDate", FormatStart(ReportTable.FormatDateAndTime))
            )
            .AddFigures([
                ("PupilCount", PupilCount),
                ("ExamTakers", TakerCount),
                ("ExamAbsent", AbsentCount),
                ("ExamTotalMark", TotalMark),
                .. marks,
                ("ExamCounts", Terms.Get(ExamTexts.CalculationTermOf(Summary.GradeCalculation))),
            ]);
}
