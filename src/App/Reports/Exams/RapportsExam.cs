using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How the opened exam went, on one page: on the whole, then the lessons that its pupils need again, then what the marks say together.</summary>
public sealed class RapportsExam : Component
{
    ErrorProvider panel = null!;
    ScrollView page = null!;
    StatisticalReportExam statistics = null!;

    static ReportedExam Reported => ReportedExam.Opened;

    public Picture Make() =>
        new("Canvas")
        {
            Colour = Colours.Background,
            Components = [this],
            Children =
            [
                Header(Reported.Exam.Name.AsWritten(), Leave, IconButton("export", Save).With(button => button.Name = "ExportButton"))
                    .With(ScreenshotMgr.OfferIn),
                (page = List("Report")).Placed(Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header)),
                LoadingCanvas(out panel),
            ],
        };

    protected override void Start()
    {
        statistics = new(panel);
        panel.SendInTurn([.. Reported.Requests, .. statistics.Requests], Show, Leave);
    }

    void Show()
    {
        var logo = Illustration("school", 200);
        page.Content.DestroyChildren();
        foreach (var part in Parts(logo))
            page.Content.Add(part);
        if (Reported.Summary.PictureAddress is var address and not "-")
            Run(SchoolImageDownloader.Show(logo, address));
    }

    IEnumerable<SceneObject> Parts(Picture logo) =>
        [
            .. Reported.Parts(logo, ShowAbsent),
            MainButton("ExamPupils", () => Screens.Open(Screens.PupilsOfExam)),
            .. Reported.HidesMarks ? [SecondButton("ShowExamResults", AnnounceMarks)] : Array.Empty<SceneObject>(),
            .. Reported.WasTaken ? statistics.Parts() : [],
        ];

    void ShowAbsent() =>
        panel.Ask(
            (pupils, callback) => ExamController.GetStudentNotTakeTest(SignedIn.Account, Reported.Exam.Id, pupils, callback),
            pupils =>
            {
                var list = new Listing<AbsentPupilRow>(
                    new()
                    {
                        Term = "Pupils",
                        KeepsOrder = true,
                        EmptyTerm = "NoPupils",
                        EmptyIllustration = "pupil",
                        Row = pupil =>
                            new(pupil.Name, SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName), BadgeInfoMgr.AvatarPicture(pupil.Avatar)),
                    }
                );
                list.Show(pupils.ConvertAll(row => new AbsentPupilRow(row)));
                SceneObject sheet = null!;
                sheet = Popup.Show(Sheet("ExamAbsent", () => Close(sheet), list));
            }
        );

    void AnnounceMarks()
    {
        Exams.AnnounceMarks(Reported.Exam, (request, then) => panel.Send(request, () => GoOn(then)));

        void GoOn(Action then)
        {
            Reported.AreMarksAnnounced = true;
            Show();
            then();
        }
    }

    void Save() =>
        Popup.Show(
            Menu(
                Localised.Words("ExamReport"),
                [
                    new("SaveSummary", () => RepportExport.ExportToCSV(Reported.Table("ExamReport"))),
                    new("SaveStatistics", statistics.Save),
                    new("SaveStatisticsWithSkills", statistics.SaveWithSkills),
                ]
            )
        );

    static void Leave() => Screens.Open(Screens.Exams);
}
