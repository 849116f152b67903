using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// How a pupil practises: a summary, and below it more if it is asked for. Pupils see their own, parents their children's, staff its pupils'.
/// </summary>
public sealed partial class StudentDashboardReportGUI : DashboardScreen
{
    const int HighestMark = 100;

    /// <summary>Whose dashboard it is, and where the way back leads.</summary>
    static readonly PerUser<(string Pupil, string Home, ChosenDays? Days)> opened = new(() => ("", "", null));

    public static void Open(string pupil, ChosenDays? chosen = null)
    {
        opened.Value = (pupil, Stage.Current.SceneName, chosen);
        Screens.Open(Screens.PupilDashboard);
    }

    protected override string TitleTerm => "PupilDashboard";
    protected override ChosenDays? FirstDays => opened.Value.Days;

    protected override void Leave() => Screens.Open(opened.Value.Home);

    protected override void Load() => Ask(PupilSections.Summary, ShowSummary, Leave);

    void Ask(string kind, Action<ReplyRows> show, Action? cancel = null) =>
        panel.Ask(
            (results, callback) =>
                ReportsController.TryGetStudentDashboardInfo(opened.Value.Pupil, period.From, period.Until, kind, results, callback),
            show,
            cancel
        );

    void ShowSummary(ReplyRows results)
    {
        var sections = ReplySections.Split(
            results,
            PupilSections.About,
            PupilSections.Averages,
            PupilSections.Marks,
            PupilSections.PracticeMarks,
            PupilSections.ExamMarks,
            PupilSections.RevisionMarks,
            PupilSections.Counts
        );
        if (sections[PupilSections.About] is not [[var name, var last, var until, var from, var place, ..], ..])
            return;
        period.Take(from, until);
        var counts = sections[PupilSections.Counts][0].ConvertAll(ReplyRow.Whole);
        List<(DateOnly Day, int? Mark)> marks = [.. BySpan(sections[PupilSections.Marks])];
        List<double> Shares(string section) => sections[section][0].ConvertAll(share => NumberText.Read(share) ?? 0);
        Fill(
            Card(
                    Label(name, Sizes.Title, bold: true),
                    Words("MarkAverages", Sizes.SmallText, Colours.Faint),
                    Averages(sections[PupilSections.Averages]),
                    Fact("LastPractice", last == "" ? "NotYet" : TimeText.Moment(Times.Read(last))),
                    Fact(PlaceTerm(Times.ReadDay(until)), place == "-1" ? "NotYet" : place),
                    Words("MarksOfSchoolElsewhere", Sizes.SmallText, Colours.Faint)
                        .With(hint => hint.Active = SignedIn.Type == AccountType.Family && last == "")
                )
                .With(card => card.Need<Column>().Spacing = (0, 14)),
            MainButton("DashboardDetails", () => Ask(PupilSections.Details, ShowDetails)),
            Line("MarksInPeriod", "ChartFrom", "ChartMarks", marks, HighestMark)
                .With(line => line.Active = marks.Count(part => part.Mark != null) > 1), // a single mark is the average
            ChartsFillerTest.Make(
                Words("MarksSpread", bold: true, align: Side.AtStart),
                HighestMark,
                ("MarksOfPractices", Shares(PupilSections.PracticeMarks)),
                ("MarksOfExams", Shares(PupilSections.ExamMarks)),
                ("MarksOfRevisions", Shares(PupilSections.RevisionMarks))
            ),
            BarFiller.Make("PracticesAndExams", "", [.. kinds.Select(Localised.Words).Zip(counts)])
        );
    }

    /// <summary>The name of the pupil's place, which is that of the report's last week.</summary>
    static string PlaceTerm(DateOnly last)
    {
        var term = SignedIn.Type is AccountType.Family or AccountType.Child ? "PlaceInGrade" : "PlaceInClass";
        var today = ServerClock.Today;
        return last >= today.AddDays(-(int)today.DayOfWeek) ? term : Terms.Filled(term + "Then", TimeText.Day(last));
    }

    static readonly string[] kinds = ["PracticesDone", "ExamsDone", "RevisionsDone"];

    /// <summary>The average marks, which everybody asks for first, each with the number of marks behind it.</summary>
    static SceneObject Averages(ReplyRows marks) =>
        Beside([.. kinds.Select((term, i) => Average(Localised.Words(term), marks[0][i], marks[1][i]))]);

    static SceneObject Average(string name, string mark, string count) =>
        new("Average")
        {
            Size = (0, 210),
            Children =
            [
                Label(mark == "" ? "–" : mark + "%", 92, mark == "" ? Colours.Faint : Colours.OfMark(ReplyRow.Whole(mark)), bold: true)
                    .Placed(Place.Fill(0, 90))
                    .With(text => text.LargestSize = 92),
                Label(mark == "" ? name : $"{name} ({count})", Sizes.SmallText)
                    .Placed(Place.Fill(0, 30, 0, 120))
                    .With(text => text.LargestSize = Sizes.SmallText),
            ],
        };
}
