using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A report on the opened exam: a page to scroll through, which is filled once the server has told all of it.</summary>
public abstract class ExamReportScreen : Component
{
    protected ErrorProvider panel = null!;
    ScrollView page = null!;

    protected static AS_AccountInfo Me => SignedIn.Account;
    protected static ReportedExam Reported => ReportedExam.Opened;

    protected abstract string TitleTerm { get; }
    protected abstract string Home { get; }

    /// <summary>What this report asks for beyond what all of them tell.</summary>
    protected virtual IReadOnlyList<Action<Action<string>>> Requests => [];

    /// <param name="pupils">The way to the exam's pupils, which stands where it suits the report.</param>
    protected abstract IEnumerable<SceneObject> PartsWith(SceneObject pupils);
    protected abstract void Export();

    public Picture Make() =>
        new("Canvas")
        {
            Colour = Colours.Ground,
            Components = [this],
            Children =
            [
                Header(TitleTerm, Leave, IconButton("export", Export).With(button => button.Name = "ExportButton"))
                    .With(ScreenshotMgr.OfferIn),
                (page = List("Report")).Placed(Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header)),
                LoadingCanvas(out panel),
            ],
        };

    protected override void Start() => Load();

    protected void Load() => panel.SendInTurn([.. Reported.Requests, .. Requests], Show, Leave);

    void Show()
    {
        var logo = Thing("school", 130);
        var pupils = MainButton("ExamPupils", () =>
        {
            Reported.Page = Object.Stage!.SceneName;
            Screens.Open(Screens.PupilsOfExam);
        });
        page.Content.DestroyChildren();
        foreach (var part in (IEnumerable<SceneObject>)[.. Reported.Parts(logo), .. PartsWith(pupils)])
            page.Content.Add(part);
        if (Reported.Summary.PictureAddress is var address and not "-")
            Run(SchoolImageDownloader.Show(logo, address));
    }

    void Leave() => Screens.Open(Home);
}
