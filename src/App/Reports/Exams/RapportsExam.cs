/*
 * Loads an exam's summary, pupil counts and statistics, and then builds the report page from them.
 * Create has to come first, because it sets the panel and the page that OnStart and ShowReport
 * use. The exam's data stays in ReportedExam.Current, and StatisticalReportExam supplies its own
 * requests, widgets and exports. Announcing the marks changes that shared exam and draws the page
 * again without another load.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The report of an exam on one page: a summary, then the lessons with their skills, then statistics of the marks.</summary>
public sealed class RapportsExam : Component
{
    ErrorProvider loadingPanel = null!;
    ScrollView page = null!;
    /// <summary>
    /// Made in OnStart and not in a field initialiser, because it needs the loading panel that
    /// Create sets.
    /// </summary>
    StatisticalReportExam statistics = null!;

    static ReportedExam CurrentExam => ReportedExam.Current;

    public Picture Create() =>
        new("Canvas")
        {
            Colour = Colours.Background,
            Components = [this],
            Children =
            [
                Header(
                        CurrentExam.Exam.Name.AsLiteral(),
                        GoBack,
                        IconButton("export", ShowExportMenu).Configure(button => button.Name = "ExportButton")
                    )
                    .Configure(ScreenshotMgr.AddButtonTo),
                (page = ScrollableList("Report")).WithPlacement(Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight)),
                ScreenLoadingPanel(out loadingPanel),
            ],
        };

    protected override void OnStart()
    {
        statistics = new(loadingPanel);
        loadingPanel.SendSequentially([.. CurrentExam.Requests, .. statistics.Requests], ShowReport, GoBack);
    }

    /// <summary>
    /// Runs after loading and again after the marks are announced, so it clears the page first;
    /// otherwise the report would stand there twice.
    /// </summary>
    void ShowReport()
    {
        var logo = Illustration("school", 200);
        page.Content.DestroyChildren();
        foreach (var widget in CreateWidgets(logo))
            page.Content.Add(widget);
        // An address of "-" means that the school has no picture, and the illustration stays.
        // Otherwise the page is shown at once and the picture follows.
        if (CurrentExam.Summary.SchoolLogoAddress is var address and not "-")
            StartTask(SchoolImageDownloader.ShowPicture(logo, address));
    }

    /// <summary>
    /// Statistics are left out if nobody took the exam, which is also assumed if the reply has no
    /// count of takers.
    /// </summary>
    IEnumerable<SceneObject> CreateWidgets(Picture logo) =>
        [
            .. CurrentExam.CreateWidgets(logo, ShowAbsentPupils),
            PrimaryButton("ExamPupils", () => Screens.Open(Screens.PupilsOfExam)),
            .. CurrentExam.HidesMarks ? [SecondaryButton("ShowExamResults", AnnounceMarks)] : Array.Empty<SceneObject>(),
            .. CurrentExam.WasTaken ? statistics.CreateWidgets() : [],
        ];

    /// <summary>
    /// Reached from the tile of absent pupils, which can be pressed only if their count isn't "0".
    /// </summary>
    void ShowAbsentPupils() =>
        loadingPanel.FetchRows(
            (pupils, callback) => ExamController.GetStudentNotTakeTest(CurrentUser.Account, CurrentExam.Exam.Id, pupils, callback),
            pupils =>
            {
                var list = new SearchableList<AbsentPupilRow>(
                    new()
                    {
                        Term = "Pupils",
                        KeepsOrder = true,
                        EmptyListTerm = "NoPupils",
                        EmptyListIllustration = "pupil",
                        ContentOf = pupil =>
                            new(
                                pupil.Name,
                                SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName),
                                BadgeInfoMgr.AvatarIllustration(pupil.Avatar)
                            ),
                    }
                );
                list.ShowItems(pupils.ConvertAll(row => new AbsentPupilRow(row)));
                // The closing action refers to the popup before Popup.Show has returned it, hence
                // the separate declaration.
                SceneObject popup = null!;
                popup = Popup.Show(FullScreenPopup("ExamAbsent", () => Close(popup), list));
            }
        );

    void AnnounceMarks()
    {
        Exams.AnnounceMarks(CurrentExam.Exam, (request, onDone) => loadingPanel.Send(request, () => OnAnnounced(onDone)));

        void OnAnnounced(Action onDone)
        {
            // Has to be set before ShowReport, because HidesMarks reads it; otherwise the button
            // for announcing would be drawn again.
            CurrentExam.AreMarksAnnounced = true;
            ShowReport();
            onDone();
        }
    }

    /// <summary>
    /// The summary's table is built on the press from what is already loaded, so it sends no
    /// request. Both other entries are left to the statistics.
    /// </summary>
    void ShowExportMenu() =>
        Popup.Show(
            MenuPopup(
                TextLocaliser.Translate("ExamReport"),
                [
                    new("SaveSummary", () => RepportExport.ExportToCSV(CurrentExam.CreateTable("ExamReport"))),
                    new("SaveStatistics", statistics.ExportStatistics),
                    new("SaveStatisticsWithSkills", statistics.ExportWithSkills),
                ]
            )
        );

    static void GoBack() => Screens.Open(Screens.Exams);
}
