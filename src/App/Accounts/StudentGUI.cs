using System.Text.RegularExpressions;
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Fills the pupil's home screen with name, points, level and notifications.</summary>
public sealed partial class StudentGUI : Component
{
    public static ReplyRows studentInfo
    {
        get => CurrentUser.PupilReply;
        set => CurrentUser.PupilReply = value;
    }
    static PupilRow Pupil => CurrentUser.Pupil;
    static AS_AccountInfo Account => CurrentUser.Account;

    public Text sceneTitle = null!,
        greeting = null!;

    /// <summary>The school's logo, and the badges that announce exams, events, a new level group and a new leaderboard.</summary>
    public Picture iconImgs = null!,
        Notification = null!,
        NotificationEvent = null!,
        levelsNotification = null!,
        LeaderBoardNotification = null!;
    public SceneObject levelBox = null!;
    public BadgeInfoMgr badgeInfoMgr = null!;
    public ErrorProvider panel = null!;

    /// <summary>Shows the pupil's name, avatar, grade and class on a badge. Points and ranks follow later.</summary>
    internal static void FillBadge(BadgeInfoMgr badge)
    {
        var grade = BadgeInfoMgr.GradeName(Pupil.Grade);
        badge.studentID = Pupil.Id;
        badge.setAvatar(Pupil.Avatar);
        badge.setStudentName(Pupil.Name);
        badge.setGradeAndClass(Pupil.ClassName == "" ? grade : $"{grade} – {Pupil.ClassName}");
    }

    /// <summary>
    /// Returns the first name, which can have several words, such as "Abd Al Rahman" or عبد الرحمن. Its first word alone would be rude.
    /// </summary>
    public static string FirstNameOf(string name) => FirstNamePattern().Match(name).Value;

    // matches the first word, and prefixes such as "Abu" together with the word after them: "Sara", "Abu Bakr", "Abd Al Rahman", "عبد الرحمن"
    [GeneratedRegex(@"^(?:(?:عبد|[أا]بو|Abd(?:ul|el)?|Abu) (?:[AE]l )?)?\S*", RegexOptions.IgnoreCase)]
    private static partial Regex FirstNamePattern();

    protected override void OnStart()
    {
        ShowNames();
        if (Pupil is { SchoolName: not "", SchoolLogoAddress: not "" and var logo })
            StartTask(SchoolImageDownloader.ShowPicture(iconImgs, logo));
        UnsentPractices.ResendAll(onAllSent: LoadNotificationsAndPoints);
        if (UnfinishedExamStore.HasAny)
            CompleteExamPopup.OfferUnfinishedExam(Owner);
        LoadNotificationsAndPoints();
        if (CurrentUser.IsPupil)
            RefreshPupil();
        if (CurrentUser.IsSchoolPupil && Pupil is { SchoolId: not "", Grade: not "", ClassId: not "" })
            FirebaseNotification.Subscribe($"Exam_{Pupil.SchoolId}_{Pupil.Grade}_{Pupil.ClassId}");
    }

    /// <summary>Loads notifications and points. If this screen was opened from the family's home screen, only the points are loaded.</summary>
    void LoadNotificationsAndPoints()
    {
        if (CurrentUser.IsViewingChild)
            GetStudentPointsAndLevel();
        else
            GetExamNotification();
    }

    void ShowNames()
    {
        greeting.Value = Terms.Format("Hello", FirstNameOf(Pupil.Name));
        FillBadge(badgeInfoMgr);
        if (Pupil.SchoolName != "")
            TextLocaliser.ReplaceWithLiteral(sceneTitle, Pupil.SchoolName);
    }

    /// <summary>Loads the pupil's data again in the background. The class may have changed, and some names depend on the language.</summary>
    void RefreshPupil()
    {
        ReplyRows rows = [];
        StudentsController.TryToGetStudentinfo(Account, Pupil.Id, CurrentUser.AccountTypeNumber, rows, message =>
        {
            if (AS_ErrorHandling.IsAnError(message) || Owner.IsDestroyed)
                return;
            if (CurrentUser.PupilReply is not [var currentRow, ..] || currentRow.SequenceEqual(rows[0]))
                return;
            CurrentUser.PupilReply = rows;
            CurrentUser.Grade = Pupil.Grade;
            ShowNames();
        });
    }

    // ---- requests to the server, one after the other

    public void GetExamNotification() =>
        panel.FetchRows(
            RequestExamNotifications,
            rows =>
            {
                var sections = SplitNotifications(rows);
                ShowCounter(Notification, sections.Notifications.Count);
                if (sections.Points is { } points)
                    ShowPoints(points);
                GetStudentPointsAndLevel();
            },
            GoBack
        );

    /// <summary>Updates the number of exams that the pupil can take, because another exam has started.</summary>
    public void UpdateExamCount()
    {
        ReplyRows rows = [];
        RequestExamNotifications(rows, message =>
        {
            if (!AS_ErrorHandling.IsAnError(message) && !Owner.IsDestroyed)
                ShowCounter(Notification, SplitNotifications(rows).Notifications.Count);
        });
    }

    static void RequestExamNotifications(ReplyRows rows, Action<string> callback) =>
        ExamController.GetExamNotification(
            Account,
            Pupil.AccountId,
            Pupil.Id,
            Pupil.Country,
            FirebaseNotification.Token,
            "0",
            rows,
            callback
        );

    public void GetStudentPointsAndLevel() =>
        panel.FetchRows(
            (rows, callback) => StudentsController.GetStudentPointsAndLevels(Account, Pupil.Id, Pupil.Grade, rows, callback),
            rows =>
            {
                if (rows is [var row, ..])
                    ShowPointsAndLevel(new(row));
                if (!CurrentUser.IsViewingChild)
                    GetEventNotification();
            },
            GoBack
        );

    /// <summary>Loads the number of new events in the background. Errors aren't shown.</summary>
    public void GetEventNotification()
    {
        ReplyRows rows = [];
        EventsController.GetEventNotification(
            Account,
            Pupil.AccountId,
            Pupil.Id,
            Pupil.Country,
            FirebaseNotification.Token,
            "0",
            rows,
            message =>
            {
                if (!AS_ErrorHandling.IsAnError(message) && !Owner.IsDestroyed)
                    ShowCounter(
                        NotificationEvent,
                        SeenEvents.CountNewEvents(Pupil.Id, SplitNotifications(rows).Notifications.Select(row => new EventRow(row).Id))
                    );
            }
        );
    }

    // ---- reloading on a new day, because the program can stay open for days

    /// <summary>The seconds between two attempts to reload the home screen while the server doesn't answer.</summary>
    const int RetrySeconds = 10;
    readonly DateOnly openingDay = ServerClock.Today;
    TimeSpan nextAttemptTime;

    /// <summary>
    /// Reloads the home screen on a new day, because a new week may have begun. Waits until the server answers, so that no error message appears
    /// while the pupil is away.
    /// </summary>
    protected override void OnFrame()
    {
        if (
            ServerClock.Today == openingDay
            || Clock.MonotonicTime < nextAttemptTime
            || Owner.Stage!.Root.FindAll<Popup>().Any(popup => popup.IsOpen)
        )
            return;
        nextAttemptTime = Clock.MonotonicTime + TimeSpan.FromSeconds(RetrySeconds);
        var scene = Owner.Stage.SceneName;
        ServerClock.Synchronize(
            _ => { },
            _ =>
            {
                if (!Owner.IsDestroyed)
                    Screens.Open(scene);
            }
        );
    }

    static void GoBack()
    {
        if (CurrentUser.IsViewingChild)
            ChildSceneGui.OpenFamilyHome();
        else
            MyAccountSettings.LogOut();
    }

    static (ReplyRows Notifications, PointsRow? Points) SplitNotifications(ReplyRows rows)
    {
        const string itemsSection = "Notification_Data",
            pointsSection = "User_LeaderBoard_Data";
        var sections = ReplySections.Split(rows, itemsSection, pointsSection);
        return (sections[itemsSection], sections[pointsSection] is [.., var ownRow] ? new(ownRow) : null);
    }

    // ---- showing the replies

    static void ShowCounter(Picture badge, int count)
    {
        badge.Active = count > 0;
        badge.Find<Text>()!.Value = NumberText.Format(count);
    }

    void ShowPoints(PointsRow points)
    {
        ShowNewPeriodBadges(points.PeriodId);
        badgeInfoMgr.ShowPointsAndRanks(points);
        badgeInfoMgr.levelBox.Active = false; // the home screen shows the level in a row of its own
        badgeInfoMgr.checkForAnimations();
    }

    void ShowPointsAndLevel(PointsAndLevelRow row)
    {
        if (SchoolsFeaturesSettings.HasLevels)
            ShowLevel(row);
        if (CurrentUser.IsViewingChild)
            ShowPointsOfChild(row);
    }

    void ShowPointsOfChild(PointsAndLevelRow row)
    {
        ShowNewPeriodBadges(row.PeriodId);
        badgeInfoMgr.setPoints(row.Points);
        badgeInfoMgr.setGradeRank(row.RankInCountry);
        badgeInfoMgr.setClassRank(row.RankInClass);
        badgeInfoMgr.checkForAnimations();
    }

    /// <summary>Whether the pupil is on a level. Pupils without a level get no badge that announces new groups.</summary>
    bool hasLevel = true;

    void ShowLevel(PointsAndLevelRow row)
    {
        hasLevel = row.HasLevel;
        levelsNotification.Active &= hasLevel;
        var name = hasLevel ? Terms.Format("LevelName", row.LevelName) : Terms.Get("NoLevel");
        var subtitle =
            !hasLevel ? ""
            : row.HasPoints ? Terms.Format("PlaceInLevel", row.RankInLevel, NumberText.Format(row.GroupSize))
            : Terms.Get("NoPointsThisWeek");
        var jewel = hasLevel ? new Jewel(104).Configure(jewel => jewel.ShowLevel(row.Level, row.LevelColour)) : null;
        var endWidget = new SceneObject
        {
            Size = (150, 90),
            Children =
            [
                CreateStandingIcon(row.Standing).WithPlacement(LayoutDirection.AtStart(0, 76, 76)),
                Icon("next", Colours.Muted).WithPlacement(LayoutDirection.AtEnd(10, 44, 44)),
            ],
        };
        levelBox.Active = true;
        levelBox.Find<SpecialButton>()?.Destroy();
        levelBox
            .Add(ListRow(name, subtitle, jewel, endWidget, () => Screens.OpenWithReturn(Screens.Levels)).WithPlacement(Placement.Fill()))
            .MakeFirstChild();
    }

    static Picture CreateStandingIcon(LevelStanding standing) =>
        new("Standing")
        {
            Colour = Levels.ColourOf(standing),
            CornerRadius = 38,
            AcceptsClicks = false,
            Children = [Icon(Levels.IconOf(standing), "#FFFFFF").WithPlacement(Placement.Fill(15, 15, 15, 15))],
        };

    /// <summary>
    /// Shows badges for the new groups and the new leaderboard if a new period of the points competition has begun. The badge for the groups comes
    /// back until the pupil has opened them. The badge for the leaderboard is shown on only one visit to the home screen.
    /// </summary>
    void ShowNewPeriodBadges(int periodId)
    {
        string seenPeriodKey = BadgeInfoMgr.SeenPeriodKey(Pupil.Id),
            announcedPeriodKey = BadgeInfoMgr.AnnouncedPeriodKey(Pupil.Id);
        if (!Preferences.Has(seenPeriodKey))
        {
            Preferences.Set(seenPeriodKey, periodId);
            return;
        }

        string levelPeriodKey = "LevelLeaderBoardID_" + Pupil.Id,
            levelSeenKey = "LevelNotificationSeen_" + Pupil.Id;
        if (Preferences.GetNumber(levelPeriodKey, -1) < periodId)
        {
            Preferences.Set(levelPeriodKey, periodId);
            Preferences.Set(levelSeenKey, 0);
            Preferences.Set("JewelNotificationSeen_" + Pupil.Id, 0);
        }
        ShowCounter(levelsNotification, hasLevel && Preferences.GetNumber(levelSeenKey) == 0 ? 1 : 0);

        if (
            Preferences.GetNumber(seenPeriodKey) is not (> 0 and var seenPeriod)
            || seenPeriod >= periodId
            || Preferences.GetNumber(announcedPeriodKey) != 0
        )
            return;
        ShowCounter(LeaderBoardNotification, 1);
        Preferences.Set(announcedPeriodKey, 1);
        BadgeInfoMgr.ForgetPointsAndRanks(Pupil.Id);
    }
}
