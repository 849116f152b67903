using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What the screens of units and of lessons share: a list that the server fills, below the badge of whoever collects points.</summary>
public abstract class CurriculumScreen : Component
{
    protected const string Points = "User_LeaderBoard_Data";

    public ErrorProvider panel = null!;
    public readonly SceneTransition back = new();
    public ScrollView list = null!;
    public BadgeInfoMgr badge = null!;
    public Text message = null!;

    protected readonly ReplyRows results = [];

    /// <summary>Under this name the screen remembers that it has noticed a new period of the points.</summary>
    protected abstract string PeriodKey { get; }

    internal static Picture Make(CurriculumScreen screen, string titleTerm, string emptyTerm) =>
        new("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen, screen.back],
            Children =
            [
                Header(titleTerm, screen.back.PerformTransition, Ways()),
                new SceneObject("Middle")
                {
                    At = Place.Fill(Sizes.Margin, 0, Sizes.Margin, Sizes.Header),
                    Components = [new BadgeAndList()],
                    Children = [BadgeInfoMgr.Make(out screen.badge), screen.list = List()],
                },
                screen.message = Words(emptyTerm, colour: Colours.Faint).Placed(Place.Centre(0, 0, 800, 200)).Hide(),
                LoadingCanvas(out screen.panel),
            ],
        };

    /// <summary>The header's buttons. At a child's home there is no account menu, as the account is the family's.</summary>
    static SceneObject Ways()
    {
        SpecialButton[] ways =
        [
            .. SignedIn.CollectsPoints
                ? [IconButton("trophy", () => Screens.Visit(Screens.Leaderboard)).With(button => button.Name = "LeaderBoard")]
                : Array.Empty<SpecialButton>(),
            .. SignedIn.IsStaff ? new[] { IconButton("pencil", () => PopupQATest.Open()).With(button => button.Name = "QAButton") } : [],
            .. SignedIn.IsAtChildsHome ? [] : new[] { MyAccountPopupMgr.Button() },
        ];
        return Beside(ways).With(row => row.Size = (ways.Length * (Sizes.Touch + Sizes.Gap) - Sizes.Gap, Sizes.Touch));
    }

    protected override void Start() => badge.Object.Active = SignedIn.CollectsPoints;

    /// <summary>Fills the list from what the server has answered.</summary>
    protected abstract void Show();

    void ShowAgain()
    {
        Hidden(); // notes where the pupil is, to come back to it
        list.Content.DestroyChildren();
        Show();
    }

    /// <summary>The action that downloads newer drawings of these lessons; null if there are none.</summary>
    protected Action? WayToGet(IEnumerable<ArchiveRow> lessons) =>
        LessonDownload.New(lessons) is [_, ..] newer ? () => LessonDownload.Get(newer, ShowAgain) : null;

    /// <summary>Offers newer drawings for the whole list, above it.</summary>
    protected void OfferAll(IEnumerable<ArchiveRow> lessons)
    {
        if (WayToGet(lessons) is not { } get)
            return;
        string title = Localised.Words("LessonDownloadAll"),
            detail = Localised.Words("LessonDownloadAll_d");
        var row = ListRow(title, detail, Icon("export", Colours.Blue, 84), press: get);
        row.Name = "DownloadAll";
        list.Content.Add(row).PutFirst();
    }

    /// <summary>Where a pupil goes on: at the first that isn't passed, from the one practised last onwards; what was left out before comes in the end.</summary>
    protected static T? Next<T>(List<T> open, Func<T, string> lastPractice, Func<T, bool> isPassed)
        where T : class
    {
        var last = open.MaxBy(lastPractice);
        return SignedIn.CollectsPoints ? open.SkipWhile(one => one != last).Concat(open).FirstOrDefault(one => !isPassed(one)) : null;
    }

    /// <summary>The row where the pupil goes on.</summary>
    protected string next = "";

    /// <summary>
    /// Shows the message if the list is empty. The same list keeps its scroll position, unless the pupil now goes on at another row: that is brought into
    /// view.
    /// </summary>
    protected void ShowList(bool isSameList, (string List, double Place, string Next) last)
    {
        message.Active = list.Content.Children.Count == 0;
        if (isSameList)
            list.VerticalPosition = last.Place;
        if ((!isSameList || next != last.Next) && list.Content.Find(next) is { } row)
            list.BringIntoSight(row);
    }

    /// <summary>The sign on a row, in full colour only where the pupil goes on.</summary>
    internal static Picture PlaySign(bool isNext) =>
        new("Play")
        {
            Size = (116, 116),
            Colour = isNext ? Colours.Blue : Colours.PaleBlue,
            Radius = 58,
            TakesClicks = false,
            Children = [Icon("play", isNext ? "#FFFFFF" : Colours.Blue).Placed(Place.Fill(32, 32, 32, 32))],
        };

    /// <summary>Highlights the way back once everything here is done.</summary>
    protected void FillWayBack()
    {
        var button = Object.Find<SpecialButton>("BackBtn")!;
        button.Colour = Colours.Blue;
        button.Find<Picture>("back")!.Colour = "#FFFFFF";
    }

    protected void ShowBadge(ReplyRows rows)
    {
        if (!badge.Object.Active || rows is not [var row, ..])
            return;
        var points = new PointsRow(row);
        StudentGUI.Fill(badge);
        badge.Show(points);
        badge.checkForAnimations();
        BadgeInfoMgr.ForgetWhenPeriodIsNew(points.Period, PeriodKey);
    }

    /// <summary>The badge above, if it is shown, and the list in the rest.</summary>
    sealed class BadgeAndList : Layout
    {
        protected override double LayOut(Vec size, bool place)
        {
            if (!place)
                return size.Y;
            double y = 0;
            foreach (var part in Object.Children.Where(part => part.Active))
            {
                var height = part is ScrollView ? size.Y - y : part.Size.Y;
                part.At = new((0, 1), (1, 1), (.5, 1), (0, -y), (0, height));
                y += height + 24;
            }
            return size.Y;
        }
    }
}
