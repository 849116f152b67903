using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The leaderboard of a class, a grade, a school or a country: for this week, or for the last earlier week in which the school earned points.
/// </summary>
public sealed class PointsLeaderBoardGUI : Component
{
    const string RemainingTimeSection = "RemainingTime_Data",
        LeadersSection = "LeaderBoard_Data",
        OwnPointsSection = "User_LeaderBoard_Data",
        ClassesSection = "Classes_Data",
        GradesSection = "Grades_Data";

    /// <summary>The filters in the order of their tabs, from the smallest group to the largest.</summary>
    static readonly LeaderboardFilter[] filters =
    [
        LeaderboardFilter.Class,
        LeaderboardFilter.Grade,
        LeaderboardFilter.School,
        LeaderboardFilter.Country,
    ];

    readonly ToggleGroup weekTabs = new(),
        filterTabs = new();
    readonly Dropdown groupDropdown;
    readonly Leaderboard board = new("EventNoResults");
    readonly Text timeText;
    readonly Picture timeIcon;
    ErrorProvider loadingPanel = null!;

    /// <summary>The grades and the classes from which staff can choose, and the options that the dropdown shows now.</summary>
    List<(string Id, string Name)> grades = [],
        classes = [],
        currentOptions = [];

    /// <summary>The indices of the chosen grade and class, kept while another tab is open.</summary>
    int chosenGradeIndex,
        chosenClassIndex;

    /// <summary>
    /// Whether last week's tab has already congratulated the pupil. The popup isn't repeated when the pupil chooses another filter.
    /// </summary>
    bool hasCongratulated;

    static bool IsStaff => CurrentUser.IsTeacher;

    /// <summary>Whether the user belongs to a school. Children who practise at home have neither class nor school.</summary>
    static bool HasSchool => IsStaff || CurrentUser.IsSchoolPupil;
    static PupilRow Pupil => CurrentUser.Pupil;
    bool IsLastWeek => weekTabs.SelectedIndex == 1;
    LeaderboardFilter CurrentFilter => HasSchool ? filters[filterTabs.SelectedIndex] : LeaderboardFilter.Country;

    PointsLeaderBoardGUI()
    {
        groupDropdown = DropdownField("choice").Configure(dropdown => dropdown.Size = (0, Sizes.TouchTarget)).Hide();
        (timeIcon, timeText) = (Illustration("hourglass", 64), Label("", Sizes.FontSize, bold: true, align: LayoutDirection.AlignStart));
    }

    public static Picture Create()
    {
        var screen = new PointsLeaderBoardGUI();
        var tabs = SideBySide([
                .. filters.Select(filter => OptionButton((IsStaff ? "LeadersOf" : "LeadersOfMy") + filter, screen.filterTabs)),
            ])
            .Configure(row => row.Active = HasSchool);
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen, screen.weekTabs, screen.filterTabs],
            Children =
            [
                Header("LeaderBoard", screen.GoBack, CurrentUser.IsViewingChild ? null : MyAccountPopupMgr.CreateMenuButton()),
                new SceneObject("Room")
                {
                    Placement = Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight),
                    Components = [new FillColumn(screen.board) { Spacing = (0, 24) }],
                    Children =
                    [
                        SideBySide(OptionButton("ThisWeek", screen.weekTabs), OptionButton("LastWeek", screen.weekTabs)),
                        tabs,
                        screen.groupDropdown,
                        new SceneObject("Time")
                        {
                            Size = (0, 76),
                            Children =
                            [
                                screen.timeIcon.WithPlacement(LayoutDirection.AtStart(10, 64, 64)),
                                screen.timeText.WithPlacement(LayoutDirection.Fill(96)),
                            ],
                        },
                        screen.board,
                    ],
                },
                ScreenLoadingPanel(out screen.loadingPanel),
            ],
        };
    }

    protected override void OnStart()
    {
        weekTabs.Members[0].SetWithoutNotifying(true);
        filterTabs.Members[0].SetWithoutNotifying(true);
        foreach (var option in weekTabs.Members)
            option.Pressed.Add(Load);
        foreach (var option in filterTabs.Members)
            option.Pressed.Add(() =>
            {
                UpdateDropdown();
                Load();
            });
        groupDropdown.SelectionChanged.Add(() =>
        {
            if (currentOptions == classes)
                chosenClassIndex = groupDropdown.SelectedIndex;
            else
                chosenGradeIndex = groupDropdown.SelectedIndex;
            Load();
        });
        Load();
    }

    void Load()
    {
        string SelectedIdFor(LeaderboardFilter requiredFilter) =>
            CurrentFilter == requiredFilter && currentOptions.Count > 0 ? currentOptions[groupDropdown.SelectedIndex].Id : "all";
        var gradeId =
            CurrentFilter == LeaderboardFilter.Country ? SelectedIdFor(LeaderboardFilter.Country) : SelectedIdFor(LeaderboardFilter.Grade);
        loadingPanel.FetchRows(
            (results, callback) =>
                LeaderBoardController.TryToGetLeaderBoard(
                    CurrentUser.Country,
                    IsStaff ? "-1" : Pupil.Id,
                    IsStaff ? gradeId : Pupil.Grade,
                    IsLastWeek ? LeaderBoardController.LastWeek : LeaderBoardController.ThisWeek,
                    NumberText.Format((int)CurrentFilter),
                    IsStaff ? "1" : "0",
                    IsStaff ? SelectedIdFor(LeaderboardFilter.Class) : "all",
                    CurrentUser.Account.Id,
                    results,
                    callback
                ),
            ShowReply
        );
    }

    // ---- the server's reply

    void ShowReply(ReplyRows results)
    {
        var sections = ReplySections.Split(results, RemainingTimeSection, LeadersSection, OwnPointsSection, ClassesSection, GradesSection);
        if (sections[RemainingTimeSection] is [[var timeLeft, var endExclusive, var firstDay], ..])
            ShowTime(timeLeft, endExclusive, firstDay);
        if (IsStaff && grades.Count == 0)
            ReadOptions(sections);
        var ownRow = !IsStaff && sections[OwnPointsSection] is [var row, ..] ? new PointsRow(row) : null;
        // a pupil who is new this week sees no list for last week, so that text must not say that nobody earned points
        board.EmptyTerm =
            IsStaff ? "EventNoResults"
            : IsLastWeek ? "LeaderBoard_NothingThen"
            : "LeaderBoard_NoData";
        board.Show(
            sections[LeadersSection].Select((fields, i) => EntryOf(new(fields), i + 1, ownRow)),
            ownRow == null ? null : EntryOf(ownRow)
        );
        if (ownRow != null)
            ShowNews(ownRow);
    }

    /// <param name="endExclusive">The day after the week, or "-" if the school hasn't earned points in any earlier week.</param>
    void ShowTime(string timeLeft, string endExclusive, string firstDay)
    {
        timeIcon.ImageName = IsLastWeek ? "things/calendar" : "things/hourglass";
        timeText.Value =
            !IsLastWeek ? TimeText.TimeRemaining(CompetitionText.ParseTimeLeft(timeLeft))
            : endExclusive == "-" ? Terms.Get("NoWeekBefore")
            : CompetitionText.FormatDays(Times.ParseDay(firstDay), Times.ParseDay(endExclusive));
    }

    /// <summary>Creates an entry of the leaderboard. Only the pupil's own entry also shows the points of all weeks.</summary>
    static LeaderboardEntry EntryOf(LeaderboardPupilRow leader, int place, PointsRow? ownRow)
    {
        var isOwn = ownRow != null && leader.Id == Pupil.Id;
        var detail = isOwn
            ? TotalPointsOf(ownRow!)
            : LayoutDirection.JoinTexts(ClassOrGradeOf(leader), BadgeInfoMgr.LeftSchoolNote(leader.HasLeft));
        return new(
            place,
            DisplayNameOf(leader.Name),
            detail,
            BadgeInfoMgr.AvatarIllustration(leader.Avatar),
            NumberText.Format(leader.Points)
        )
        {
            IsOwn = isOwn,
        };
    }

    static string ClassOrGradeOf(LeaderboardPupilRow leader) =>
        leader.ClassName == "" ? BadgeInfoMgr.GradeName(leader.Grade) : SchoolClass.FullNameOf(leader.Grade, leader.ClassName);

    static string TotalPointsOf(PointsRow ownRow) => Terms.Format("TotalPoints", ownRow.TotalPoints);

    LeaderboardEntry EntryOf(PointsRow ownRow) =>
        new(
            RankOf(ownRow),
            DisplayNameOf(ownRow.Name),
            TotalPointsOf(ownRow),
            BadgeInfoMgr.AvatarIllustration(ownRow.Avatar),
            ownRow.Points
        )
        {
            IsOwn = true,
        };

    /// <summary>
    /// The name to show. A name that contains "Perant" is replaced by the text "Current user".
    /// </summary>
    static string DisplayNameOf(string name) => name.Contains("Perant") ? Terms.Get("CurrentUser") : name;

    int RankOf(PointsRow ownRow) =>
        ReplyRow.ParseInteger(
            CurrentFilter switch
            {
                LeaderboardFilter.Class => ownRow.RankInClass,
                LeaderboardFilter.Grade => ownRow.RankInGrade,
                LeaderboardFilter.School => ownRow.RankInSchool,
                _ => ownRow.RankInCountry,
            }
        );

    // ---- staff chooses a grade or a class

    void ReadOptions(Dictionary<string, ReplyRows> sections)
    {
        grades = sections[GradesSection].ConvertAll(row => (row[0], BadgeInfoMgr.GradeName(row[0])));
        if (grades.Count != 1)
            grades.Insert(0, ("all", Terms.Get("AllGrades"))); // staff with a single grade need no option "all grades"
        classes =
        [
            ("all", Terms.Get("AllClasses")),
            .. sections[ClassesSection]
                .Select(row => new ClassRow(row))
                .Select(row => (row.Id, SchoolClass.FullNameOf(row.Grade, row.Name))),
        ];
        UpdateDropdown();
    }

    void UpdateDropdown()
    {
        if (!IsStaff)
            return;
        currentOptions = CurrentFilter switch
        {
            LeaderboardFilter.Class => classes,
            LeaderboardFilter.School => [],
            _ => grades,
        };
        groupDropdown.Active = currentOptions.Count > 1;
        groupDropdown.SetOptions(currentOptions.Select(option => option.Name));
        groupDropdown.SetWithoutNotifying(currentOptions == classes ? chosenClassIndex : chosenGradeIndex);
    }

    // ---- news since the pupil's last visit

    static string LastSeenPeriodKey => BadgeInfoMgr.SeenPeriodKey(Pupil.Id);

    void ShowNews(PointsRow ownRow)
    {
        var lastSeenPeriod = Preferences.GetNumber(LastSeenPeriodKey);
        if (lastSeenPeriod == 0 || lastSeenPeriod < ownRow.PeriodId)
        {
            Preferences.Set(LastSeenPeriodKey, ownRow.PeriodId);
            Preferences.Set(BadgeInfoMgr.AnnouncedPeriodKey(Pupil.Id), 0);
            BadgeInfoMgr.ForgetPointsAndRanks(Pupil.Id);
            // a pupil who was here in an earlier week first sees last week's result
            if (lastSeenPeriod > 0)
            {
                weekTabs.Members[1].SetWithoutNotifying(true);
                Load();
                return;
            }
        }
        if (IsLastWeek)
        {
            ShowLastWeekResult(ownRow);
            return;
        }
        hasCongratulated = false;
        ShowRankLoss(ownRow);
        if (ownRow.PeriodId == Preferences.GetNumber(LastSeenPeriodKey))
            AnimatePoints(ownRow);
    }

    void ShowRankLoss(PointsRow ownRow)
    {
        var key = Pupil.Id + "_InTopThree";
        if (Preferences.GetText(key) != "1" || ReplyRow.ParseInteger(HasSchool ? ownRow.RankInClass : ownRow.RankInCountry) <= 3)
            return;
        Preferences.Delete(key);
        Popup.Show(MessagePopup("RankDownTitle", "RankDownText", Illustration("rocket", 170)));
    }

    /// <summary>Congratulates a pupil who was among the first three in the earlier week that the leaderboard shows.</summary>
    void ShowLastWeekResult(PointsRow ownRow)
    {
        var rank = RankOf(ownRow);
        if (!Medals.IsMedalPlace(rank) || hasCongratulated)
            return;
        hasCongratulated = true;
        Popup.Show(
            MessagePopup(
                DisplayNameOf(ownRow.Name).AsLiteral(),
                $"{Terms.Format("LeaderBoardResultPopup_Desc", CompetitionText.OrdinalOf(rank))}\n{timeText.Value}",
                Illustration("trophy", 200)
            )
        );
    }

    void AnimatePoints(PointsRow ownRow)
    {
        var key = Pupil.Id + "_TotalPointsLeaderBoard";
        int previousPoints = Preferences.GetNumber(key),
            currentPoints = ReplyRow.ParseInteger(ownRow.Points);
        Preferences.Set(key, currentPoints);
        if (previousPoints < currentPoints)
            StartTask(BadgeInfoMgr.AnimateNumber(board.OwnPointsText, previousPoints, currentPoints));
    }

    void GoBack()
    {
        var previousScene = SceneTransitionsMgr.fromScene;
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = ("", "");
        Screens.Open(previousScene == "" ? Screens.Home : previousScene);
    }
}
