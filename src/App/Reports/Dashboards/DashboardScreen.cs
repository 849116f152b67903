using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A screen with figures and charts about a period, which the user can choose at the top.</summary>
public abstract class DashboardScreen : Component
{
    protected ErrorProvider loadingPanel = null!;
    protected ScrollView page = null!;
    protected ReportPeriod period = null!;

    protected abstract string TitleTerm { get; }
    protected virtual SceneObject? HeaderEndWidget => null;

    /// <summary>Further widgets between the period and the page, such as a dropdown.</summary>
    protected virtual IReadOnlyList<SceneObject> WidgetsAbovePage => [];

    /// <summary>The days that are chosen when the screen opens; null for the whole time.</summary>
    protected virtual ChosenDays? InitialDays => null;
    protected abstract void Load();
    protected abstract void GoBack();

    public Picture Create()
    {
        page = ScrollableList("Page");
        period = new ReportPeriod(Load, InitialDays);
        return new("Canvas")
        {
            Colour = Colours.Background,
            Components = [this],
            Children =
            [
                Header(TitleTerm, GoBack, HeaderEndWidget).Configure(ScreenshotMgr.AddButtonTo),
                new SceneObject("Room")
                {
                    Placement = Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight),
                    Components = [new FillColumn(page) { Spacing = (0, 24) }],
                    Children = [period, .. WidgetsAbovePage, page],
                },
                ScreenLoadingPanel(out loadingPanel),
            ],
        };
    }

    protected override void OnStart() => Load();

    /// <summary>Replaces the content of the page by these widgets.</summary>
    protected void ShowWidgets(params IEnumerable<SceneObject> widgets)
    {
        page.Content.DestroyChildren();
        foreach (var widget in widgets)
            page.Content.Add(widget);
        page.VerticalPosition = 1;
    }
}
