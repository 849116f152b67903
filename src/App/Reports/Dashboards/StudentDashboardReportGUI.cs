using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The dashboard of a pupil: a summary of the practices, and details if the user asks for them.
/// Pupils see their own dashboard, parents those of their children, and staff those of their pupils.
/// </summary>
public sealed partial class StudentDashboardReportGUI : DashboardScreen
{
    const int HighestMark = 100;

    /// <summary>
    /// The pupil whose dashboard is open, the scene to which the user returns, and the days that the user had chosen in that scene.
    /// </summary>
    static readonly PerUser<(string PupilId, string PreviousScene, ChosenDays? Days)> currentDashboard = new(() => ("", "", null));

    public static void Open(string pupilId, ChosenDays? chosenDays = null)
    {
        currentDashboard.Value = (pupilId, Stage.Current.SceneName, chosenDays);
        Screens.Open(Screens.PupilDashboard);
    }

    protected override string TitleTerm => "PupilDashboard";
    protected override ChosenDays? InitialDays => currentDashboard.Value.Days;

    protected override void GoBack() => Screens.Open(currentDashboard.Value.PreviousScene);

    protected override void Load() => FetchSections(PupilDashboardSections.SummaryRequest, ShowSummary, GoBack);

    void FetchSections(string summaryOrDetails, Action<ReplyRows> onFetched, Action? onCancel = null) =>
        loadingPanel.FetchRows(
            (results, callback) =>
                ReportsController.TryGetStudentDashboardInfo(
                    currentDashboard.Value.PupilId,
                    period.RequestedStart,
                    period.RequestedEnd,
                    summaryOrDetails,
                    results,
                    callback
                ),
            onFetched,
            onCancel
        );

    void ShowSummary(ReplyRows results)
    {
        var sections = ReplySections.Split(
            results,
            PupilDashboardSections.NameAndLastPractice,
            PupilDashboardSections.AverageMarks,
            PupilDashboardSections.MarksOverTime,
            PupilDashboardSections.PracticeMarks,
            PupilDashboardSections.ExamMarks,
            PupilDashboardSections.RevisionMarks,
            PupilDashboardSections.PracticeCounts
        );
        if (
            sections[PupilDashboardSections.NameAndLastPractice]
            is not [[var name, var lastPractice, var lastDay, var firstDay, var rank, ..], ..]
        )
            return;
        period.ShowDays(firstDay, lastDay);
        var counts = sections[PupilDashboardSections.PracticeCounts][0].ConvertAll(ReplyRow.ParseInteger);
        List<(DateOnly Day, int? Mark)> marks = [.. ReadPeriodValues(sections[PupilDashboardSections.MarksOverTime])];
        List<double> PercentagesOf(string section) => sections[section][0].ConvertAll(share => NumberText.ParseOrNull(share) ?? 0);
        ShowWidgets(
            Card(
                    Label(name, Sizes.TitleFontSize, bold: true),
                    TranslatedText("MarkAverages", Sizes.SmallFontSize, Colours.Muted),
                    CreateAverageMarks(sections[PupilDashboardSections.AverageMarks]),
                    LabelledValue("LastPractice", lastPractice == "" ? "NotYet" : TimeText.DateAndTime(Times.Parse(lastPractice))),
                    LabelledValue(CreateRankLabel(Times.ParseDay(lastDay)), rank == "-1" ? "NotYet" : rank),
                    TranslatedText("MarksOfSchoolElsewhere", Sizes.SmallFontSize, Colours.Muted)
                        .Configure(hint => hint.Active = CurrentUser.Type == AccountType.Family && lastPractice == "")
                )
                .Configure(card => card.GetRequired<Column>().Spacing = (0, 14)),
            PrimaryButton("DashboardDetails", () => FetchSections(PupilDashboardSections.DetailsRequest, ShowDetails)),
            CreateLineChart("MarksInPeriod", "ChartFrom", "ChartMarks", marks, HighestMark)
                // a single mark needs no chart, because the average already shows it
                .Configure(line => line.Active = marks.Count(point => point.Mark != null) > 1),
            ChartsFillerTest.Create(
                TranslatedText("MarksSpread", bold: true, align: LayoutDirection.AlignStart),
                HighestMark,
                ("MarksOfPractices", PercentagesOf(PupilDashboardSections.PracticeMarks)),
                ("MarksOfExams", PercentagesOf(PupilDashboardSections.ExamMarks)),
                ("MarksOfRevisions", PercentagesOf(PupilDashboardSections.RevisionMarks))
            ),
            BarFiller.Create("PracticesAndExams", "", [.. practiceKindTerms.Select(TextLocaliser.Translate).Zip(counts)])
        );
    }

    /// <summary>
    /// The label of the pupil's place on the leaderboard. If the report ends before this week, the label includes the report's last day.
    /// </summary>
    static string CreateRankLabel(DateOnly lastDay)
    {
        var term = CurrentUser.Type is AccountType.Family or AccountType.Child ? "PlaceInGrade" : "PlaceInClass";
        var today = ServerClock.Today;
        return lastDay >= today.AddDays(-(int)today.DayOfWeek) ? term : Terms.Format(term + "Then", TimeText.Date(lastDay));
    }

    static readonly string[] practiceKindTerms = ["PracticesDone", "ExamsDone", "RevisionsDone"];

    /// <summary>Creates the average marks, each with the number of marks. The first row holds the averages, the second row the numbers.</summary>
    static SceneObject CreateAverageMarks(ReplyRows marks) =>
        SideBySide([.. practiceKindTerms.Select((term, i) => CreateAverageMark(TextLocaliser.Translate(term), marks[0][i], marks[1][i]))]);

    static SceneObject CreateAverageMark(string name, string mark, string count) =>
        new("Average")
        {
            Size = (0, 210),
            Children =
            [
                Label(
                        mark == "" ? "–" : mark + "%",
                        92,
                        mark == "" ? Colours.Muted : Colours.ForMark(ReplyRow.ParseInteger(mark)),
                        bold: true
                    )
                    .WithPlacement(Placement.Fill(0, 90))
                    .Configure(text => text.MaxFontSize = 92),
                Label(mark == "" ? name : $"{name} ({count})", Sizes.SmallFontSize)
                    .WithPlacement(Placement.Fill(0, 30, 0, 120))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
            ],
        };
}
