using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The base class of the screens with units and with lessons: a list from the server, below a badge with the pupil's points.</summary>
public abstract class CurriculumScreen : Component
{
    protected const string PointsSection = "User_LeaderBoard_Data";

    public ErrorProvider loadingPanel = null!;
    public readonly SceneTransition backTransition = new();
    public ScrollView list = null!;
    public BadgeInfoMgr badge = null!;
    public Text message = null!;

    /// <summary>The rows of the server's reply, with the units or lessons and the pupil's points.</summary>
    protected readonly ReplyRows results = [];

    /// <summary>
    /// The beginning of a settings key, before the pupil's id. The setting is the last period of the points competition for which the screen has
    /// deleted older points and ranks.
    /// </summary>
    protected abstract string PeriodSettingsKey { get; }

    internal static Picture Make(CurriculumScreen screen, string titleTerm, string emptyTerm) =>
        new("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen, screen.backTransition],
            Children =
            [
                Header(titleTerm, screen.backTransition.PerformTransition, CreateHeaderButtons()),
                new SceneObject("Middle")
                {
                    Placement = Placement.Fill(Sizes.Margin, 0, Sizes.Margin, Sizes.HeaderHeight),
                    Components = [new BadgeAndListLayout()],
                    Children = [BadgeInfoMgr.Create(out screen.badge), screen.list = ScrollableList()],
                },
                screen.message = TranslatedText(emptyTerm, colour: Colours.Muted).WithPlacement(Placement.Centre(0, 0, 800, 200)).Hide(),
                ScreenLoadingPanel(out screen.loadingPanel),
            ],
        };

    /// <summary>
    /// Creates the header's buttons. The account menu is missing while parents view a child's screens, because the account belongs to the family.
    /// </summary>
    static SceneObject CreateHeaderButtons()
    {
        SpecialButton[] buttons =
        [
            .. CurrentUser.CanCollectPoints
                ? [IconButton("trophy", () => Screens.OpenWithReturn(Screens.Leaderboard)).Configure(button => button.Name = "LeaderBoard")]
                : Array.Empty<SpecialButton>(),
            .. CurrentUser.IsStaff
                ? new[] { IconButton("pencil", () => PopupQATest.Open()).Configure(button => button.Name = "QAButton") }
                : [],
            .. CurrentUser.IsViewingChild ? [] : new[] { MyAccountPopupMgr.CreateMenuButton() },
        ];
        return SideBySide(buttons)
            .Configure(row => row.Size = (buttons.Length * (Sizes.TouchTarget + Sizes.Spacing) - Sizes.Spacing, Sizes.TouchTarget));
    }

    protected override void OnStart() => badge.Owner.Active = CurrentUser.CanCollectPoints;

    /// <summary>Fills the list with the rows that the server has sent.</summary>
    protected abstract void Show();

    void Rebuild()
    {
        OnHidden(); // saves the scroll position, so that the new list can restore it
        list.Content.DestroyChildren();
        Show();
    }

    /// <summary>Returns an action that downloads new versions of these archives with drawings, or null if there are no new versions.</summary>
    protected Action? DownloadActionFor(IEnumerable<ArchiveRow> archives) =>
        LessonDownload.FindOutdated(archives) is [_, ..] newerArchives ? () => LessonDownload.Download(newerArchives, Rebuild) : null;

    /// <summary>Adds a row at the top of the list that downloads the new drawings of all lessons, if there are any.</summary>
    protected void AddDownloadAllRow(IEnumerable<ArchiveRow> archives)
    {
        if (DownloadActionFor(archives) is not { } download)
            return;
        string title = TextLocaliser.Translate("LessonDownloadAll"),
            detail = TextLocaliser.Translate("LessonDownloadAll_d");
        var row = ListRow(title, detail, Icon("export", Colours.Blue, 84), onPress: download);
        row.Name = "DownloadAll";
        list.Content.Add(row).MakeFirstChild();
    }

    /// <summary>
    /// Returns the unit or lesson with which the pupil should continue: the last practised one or, if it is passed, the next one that isn't passed.
    /// Returns null if all are passed, and for users who don't collect points.
    /// </summary>
    protected static T? FindNext<T>(List<T> openItems, Func<T, string> lastPracticeTimeOf, Func<T, bool> isPassed)
        where T : class
    {
        var lastPractised = openItems.MaxBy(lastPracticeTimeOf);
        return CurrentUser.CanCollectPoints
            ? openItems.SkipWhile(item => item != lastPractised).Concat(openItems).FirstOrDefault(item => !isPassed(item))
            : null;
    }

    /// <summary>The name of the row with which the pupil should continue, such as "Lesson12".</summary>
    protected string nextRowName = "";

    /// <summary>
    /// Shows a message if the list is empty. Returns to the pupil's last scroll position if the same list was shown before. Scrolls to the row with
    /// which the pupil should continue if the list or this row has changed.
    /// </summary>
    protected void UpdateMessageAndScroll(bool isSameList, (string List, double ScrollPosition, string NextRowName) previousView)
    {
        message.Active = list.Content.Children.Count == 0;
        if (isSameList)
            list.VerticalPosition = previousView.ScrollPosition;
        if ((!isSameList || nextRowName != previousView.NextRowName) && list.Content.Find(nextRowName) is { } row)
            list.ScrollIntoView(row);
    }

    /// <summary>Creates a row's play icon, which is highlighted if the pupil should continue with this row.</summary>
    internal static Picture CreatePlayIcon(bool isNext) =>
        new("Play")
        {
            Size = (116, 116),
            Colour = isNext ? Colours.Blue : Colours.PaleBlue,
            CornerRadius = 58,
            AcceptsClicks = false,
            Children = [Icon("play", isNext ? "#FFFFFF" : Colours.Blue).WithPlacement(Placement.Fill(32, 32, 32, 32))],
        };

    /// <summary>Highlights the back button, because the pupil has passed all open lessons on this screen.</summary>
    protected void HighlightBackButton()
    {
        var button = Owner.Find<SpecialButton>("BackBtn")!;
        button.Colour = Colours.Blue;
        button.Find<Picture>("back")!.Colour = "#FFFFFF";
    }

    protected void ShowBadge(ReplyRows rows)
    {
        if (!badge.Owner.Active || rows is not [var row, ..])
            return;
        var points = new PointsRow(row);
        StudentGUI.FillBadge(badge);
        badge.ShowPointsAndRanks(points);
        badge.checkForAnimations();
        BadgeInfoMgr.ForgetRanksOfOldPeriod(points.PeriodId, PeriodSettingsKey);
    }

    /// <summary>Arranges the badge at the top, if it is visible, and the list in the remaining height.</summary>
    sealed class BadgeAndListLayout : Layout
    {
        protected override double ArrangeChildren(Vec size, bool movesChildren)
        {
            if (!movesChildren)
                return size.Y;
            double y = 0;
            foreach (var part in Owner.Children.Where(part => part.Active))
            {
                var height = part is ScrollView ? size.Y - y : part.Size.Y;
                part.Placement = new((0, 1), (1, 1), (.5, 1), (0, -y), (0, height));
                y += height + 24;
            }
            return size.Y;
        }
    }
}
