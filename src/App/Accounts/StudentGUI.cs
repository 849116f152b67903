using System.Text.RegularExpressions;
using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Fills the pupil's home: who it is, how the points stand, and what is new.</summary>
public sealed partial class StudentGUI : Component
{
    public static ReplyRows studentInfo
    {
        get => SignedIn.PupilRows;
        set => SignedIn.PupilRows = value;
    }
    static PupilRow Pupil => SignedIn.Pupil;
    static AS_AccountInfo Account => SignedIn.Account;

    public Text sceneTitle = null!,
        greeting = null!;
    public Picture iconImgs = null!,
        Notification = null!,
        NotificationEvent = null!,
        levelsNotification = null!,
        LeaderBoardNotification = null!;
    public SceneObject levelBox = null!;
    public BadgeInfoMgr badgeInfoMgr = null!;
    public ErrorProvider panel = null!;

    /// <summary>Puts the pupil on a badge, still without points and ranks.</summary>
    internal static void Fill(BadgeInfoMgr badge)
    {
        var grade = BadgeInfoMgr.GradeName(Pupil.Grade);
        badge.studentID = Pupil.Id;
        badge.setAvatar(Pupil.Avatar);
        badge.setStudentName(Pupil.Name);
        badge.setGradeAndClass(Pupil.ClassName == "" ? grade : $"{grade} – {Pupil.ClassName}");
    }

    /// <summary>Names such as عبد الرحمن and "Abd Al Rahman" consist of several words, and the first alone would offend.</summary>
    public static string FirstNameOf(string name) => FirstName().Match(name).Value;

    [GeneratedRegex(@"^(?:(?:عبد|[أا]بو|Abd(?:ul|el)?|Abu) (?:[AE]l )?)?\S*", RegexOptions.IgnoreCase)]
    private static partial Regex FirstName();

    protected override void Start()
    {
        ShowNames();
        if (Pupil is { SchoolName: not "", LogoAddress: not "" and var logo })
            Run(SchoolImageDownloader.Show(iconImgs, logo));
        UnsentPractices.SendAgain(arrived: AskForPoints);
        if (UnfinishedExam.IsThere)
            CompleteExamPopup.Offer(Object);
        AskForPoints();
        if (SignedIn.IsPupil)
            SeeWhatIsNew();
        if (SignedIn.IsSchoolPupil && Pupil is { School: not "", Grade: not "", Class: not "" })
            FirebaseNotification.Join($"Exam_{Pupil.School}_{Pupil.Grade}_{Pupil.Class}");
    }

    /// <summary>A family's account may ask for its children's points, but has no exams and events.</summary>
    void AskForPoints()
    {
        if (SignedIn.IsAtChildsHome)
            GetStudentPointsAndLevel();
        else
            GetExamNotification();
    }

    void ShowNames()
    {
        greeting.Value = Terms.Filled("Hello", FirstNameOf(Pupil.Name));
        Fill(badgeInfoMgr);
        if (Pupil.SchoolName != "")
            Localised.Replace(sceneTitle, Pupil.SchoolName);
    }

    /// <summary>Asks for the pupil's record again in the background: the school may have changed the class, and some names depend on the language.</summary>
    void SeeWhatIsNew()
    {
        ReplyRows rows = [];
        StudentsController.TryToGetStudentinfo(Account, Pupil.Id, SignedIn.TypeNumber, rows, message =>
        {
            if (AS_ErrorHandling.IsAnError(message) || Object.IsDestroyed)
                return;
            if (SignedIn.PupilRows is not [var known, ..] || known.SequenceEqual(rows[0]))
                return;
            SignedIn.PupilRows = rows;
            SignedIn.Grade = Pupil.Grade;
            ShowNames();
        });
    }

    // ---- what the server tells, one after the other

    public void GetExamNotification() =>
        panel.Ask(
            AskForExams,
            rows =>
            {
                var sections = Notices(rows);
                ShowNotice(Notification, sections.Items.Count);
                if (sections.Points is { } points)
                    ShowPoints(points);
                GetStudentPointsAndLevel();
            },
            Leave
        );

    /// <summary>Counts the exams again when one has begun while the pupil is here.</summary>
    public void CountExams()
    {
        ReplyRows rows = [];
        AskForExams(rows, message =>
        {
            if (!AS_ErrorHandling.IsAnError(message) && !Object.IsDestroyed)
                ShowNotice(Notification, Notices(rows).Items.Count);
        });
    }

    static void AskForExams(ReplyRows rows, Action<string> callback) =>
        ExamController.GetExamNotification(
            Account,
            Pupil.Account,
            Pupil.Id,
            Pupil.Country,
            FirebaseNotification.Token,
            "0",
            rows,
            callback
        );

    public void GetStudentPointsAndLevel() =>
        panel.Ask(
            (rows, callback) => StudentsController.GetStudentPointsAndLevels(Account, Pupil.Id, Pupil.Grade, rows, callback),
            rows =>
            {
                if (rows is [var row, ..])
                    ShowPointsAndLevel(new(row));
                if (!SignedIn.IsAtChildsHome)
                    GetEventNotification();
            },
            Leave
        );

    /// <summary>Asks for the events in the background, without a message if that fails.</summary>
    public void GetEventNotification()
    {
        ReplyRows rows = [];
        EventsController.GetEventNotification(
            Account,
            Pupil.Account,
            Pupil.Id,
            Pupil.Country,
            FirebaseNotification.Token,
            "0",
            rows,
            message =>
            {
                if (!AS_ErrorHandling.IsAnError(message) && !Object.IsDestroyed)
                    ShowNotice(NotificationEvent, EventNotices.Count(Pupil.Id, Notices(rows).Items.Select(row => row[0])));
            }
        );
    }

    // ---- the program can stay open for days

    /// <summary>Seconds between two tries while the server doesn't answer.</summary>
    const int Pause = 10;
    readonly DateOnly day = ServerClock.Today;
    TimeSpan next;

    /// <summary>Opens the home again on a new day, which can bring a new week or class, once the server answers: nobody may be there to read errors.</summary>
    protected override void Frame()
    {
        if (ServerClock.Today == day || Clock.Steady < next || Object.Stage!.Root.All<Popup>().Any(popup => popup.IsOpen))
            return;
        next = Clock.Steady + TimeSpan.FromSeconds(Pause);
        var scene = Object.Stage.SceneName;
        ServerClock.Ask(
            _ => { },
            _ =>
            {
                if (!Object.IsDestroyed)
                    Screens.Open(scene);
            }
        );
    }

    static void Leave()
    {
        if (SignedIn.IsAtChildsHome)
            ChildSceneGui.BackToFamily();
        else
            MyAccountSettings.LogOut();
    }

    static (ReplyRows Items, PointsRow? Points) Notices(ReplyRows rows)
    {
        const string items = "Notification_Data",
            points = "User_LeaderBoard_Data";
        var sections = ReplySections.Split(rows, items, points);
        return (sections[items], sections[points] is [.., var own] ? new(own) : null);
    }

    // ---- showing it

    static void ShowNotice(Picture notice, int count)
    {
        notice.Active = count > 0;
        notice.Find<Text>()!.Value = NumberText.Of(count);
    }

    void ShowPoints(PointsRow points)
    {
        NoticeNewPeriod(points.Period);
        badgeInfoMgr.Show(points);
        badgeInfoMgr.levelBox.Active = false; // the level has a row of its own here
        badgeInfoMgr.checkForAnimations();
    }

    void ShowPointsAndLevel(PointsAndLevelRow row)
    {
        if (SchoolsFeaturesSettings.HasLevels)
            ShowLevel(row);
        if (SignedIn.IsAtChildsHome)
            ShowPointsOfChild(row);
    }

    void ShowPointsOfChild(PointsAndLevelRow row)
    {
        NoticeNewPeriod(row.Period);
        badgeInfoMgr.setPoints(row.Points);
        badgeInfoMgr.setGradeRank(row.RankInCountry);
        badgeInfoMgr.setClassRank(row.RankInClass);
        badgeInfoMgr.checkForAnimations();
    }

    /// <summary>Pupils without a level aren't told of a new group in it.</summary>
    bool hasLevel = true;

    void ShowLevel(PointsAndLevelRow row)
    {
        hasLevel = row.HasLevel;
        levelsNotification.Active &= hasLevel;
        var name = hasLevel ? Terms.Filled("LevelName", row.LevelName) : Terms.Get("NoLevel");
        var detail =
            !hasLevel ? ""
            : row.HasPoints ? Terms.Filled("PlaceInLevel", row.RankInLevel, NumberText.Of(row.GroupSize))
            : Terms.Get("NoPointsThisWeek");
        var jewel = hasLevel ? new Jewel(104).With(jewel => jewel.Show(row.Level, row.LevelColour)) : null;
        var end = new SceneObject
        {
            Size = (150, 90),
            Children = [Mark(row.Standing).Placed(Side.Start(0, 76, 76)), Icon("next", Colours.Faint).Placed(Side.End(10, 44, 44))],
        };
        levelBox.Active = true;
        levelBox.Find<SpecialButton>()?.Destroy();
        levelBox.Add(ListRow(name, detail, jewel, end, () => Screens.Visit(Screens.Levels)).Placed(Place.Fill())).PutFirst();
    }

    static Picture Mark(LevelStanding standing) =>
        new("Standing")
        {
            Colour = Levels.Colour(standing),
            Radius = 38,
            TakesClicks = false,
            Children = [Icon(Levels.Icon(standing), "#FFFFFF").Placed(Place.Fill(15, 15, 15, 15))],
        };

    /// <summary>A new period of the points brings a new group in the level and a new leaderboard. Their screens take the notices away again.</summary>
    void NoticeNewPeriod(int period)
    {
        string seenPeriod = BadgeInfoMgr.KnownPeriod(Pupil.Id),
            toldPeriod = BadgeInfoMgr.ToldOfPeriod(Pupil.Id);
        if (!Preferences.Has(seenPeriod))
        {
            Preferences.Set(seenPeriod, period);
            return;
        }

        string levelPeriod = "LevelLeaderBoardID_" + Pupil.Id,
            levelSeen = "LevelNotificationSeen_" + Pupil.Id;
        if (Preferences.Number(levelPeriod, -1) < period)
        {
            Preferences.Set(levelPeriod, period);
            Preferences.Set(levelSeen, 0);
            Preferences.Set("JewelNotificationSeen_" + Pupil.Id, 0);
        }
        ShowNotice(levelsNotification, hasLevel && Preferences.Number(levelSeen) == 0 ? 1 : 0);

        if (Preferences.Number(seenPeriod) is not (> 0 and var seen) || seen >= period || Preferences.Number(toldPeriod) != 0)
            return;
        ShowNotice(LeaderBoardNotification, 1);
        Preferences.Set(toldPeriod, 1);
        BadgeInfoMgr.Forget(Pupil.Id);
    }
}
