using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A page of figures and charts about some days, which the user chooses above them.</summary>
public abstract class DashboardScreen : Component
{
    protected ErrorProvider panel = null!;
    protected ScrollView page = null!;
    protected ReportPeriod period = null!;

    protected abstract string TitleTerm { get; }
    protected virtual SceneObject? AtEnd => null;

    /// <summary>What else can be chosen above the page.</summary>
    protected virtual IReadOnlyList<SceneObject> Above => [];

    /// <summary>The days with which it begins; otherwise with the whole time.</summary>
    protected virtual ChosenDays? FirstDays => null;
    protected abstract void Load();
    protected abstract void Leave();

    public Picture Make()
    {
        page = List("Page");
        period = new ReportPeriod(Load, FirstDays);
        return new("Canvas")
        {
            Colour = Colours.Background,
            Components = [this],
            Children =
            [
                Header(TitleTerm, Leave, AtEnd).With(ScreenshotMgr.OfferIn),
                new SceneObject("Room")
                {
                    At = Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header),
                    Components = [new FillColumn(page) { Spacing = (0, 24) }],
                    Children = [period, .. Above, page],
                },
                LoadingCanvas(out panel),
            ],
        };
    }

    protected override void Start() => Load();

    /// <summary>Puts other parts on the page.</summary>
    protected void Fill(params IEnumerable<SceneObject> parts)
    {
        page.Content.DestroyChildren();
        foreach (var part in parts)
            page.Content.Add(part);
        page.VerticalPosition = 1;
    }
}
