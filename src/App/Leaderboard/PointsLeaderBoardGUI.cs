using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Who has earned most points this week, or last week: in the class, the grade, the school or the country.</summary>
public sealed class PointsLeaderBoardGUI : Component
{
    const string Time = "RemainingTime_Data",
        Leaders = "LeaderBoard_Data",
        Own = "User_LeaderBoard_Data",
        Classes = "Classes_Data",
        Grades = "Grades_Data";

    /// <summary>From the nearest to the widest.</summary>
    static readonly LeaderboardFilter[] filters =
    [
        LeaderboardFilter.Class,
        LeaderboardFilter.Grade,
        LeaderboardFilter.School,
        LeaderboardFilter.Country,
    ];

    readonly ToggleGroup week = new(),
        filter = new();
    readonly Dropdown choice;
    readonly Board board = new("EventNoResults");
    readonly Text time;
    readonly Picture clock;
    ErrorProvider panel = null!;

    /// <summary>What staff can choose from.</summary>
    List<(string Id, string Name)> grades = [],
        classes = [],
        offered = [];

    /// <summary>The places of the chosen grade and class in their lists, kept while staff look at something else.</summary>
    int chosenGrade,
        chosenClass;

    /// <summary>Whether the pupil was congratulated since last week's board was opened, whichever of its lists is on show.</summary>
    bool isCelebrated;

    static bool IsStaff => SignedIn.IsTeacher;

    /// <summary>Children who practise at home have neither class nor school.</summary>
    static bool HasSchool => IsStaff || SignedIn.IsSchoolPupil;
    static PupilRow Pupil => SignedIn.Pupil;
    bool IsLastWeek => week.ChosenIndex == 1;
    LeaderboardFilter Filter => HasSchool ? filters[filter.ChosenIndex] : LeaderboardFilter.Country;

    PointsLeaderBoardGUI()
    {
        choice = Choice("choice").With(one => one.Size = (0, Sizes.Touch)).Hide();
        (clock, time) = (Illustration("hourglass", 64), Label("", Sizes.Text, bold: true, align: Side.AtStart));
    }

    public static Picture Make()
    {
        var screen = new PointsLeaderBoardGUI();
        var tabs = Beside([.. filters.Select(one => Option((IsStaff ? "LeadersOf" : "LeadersOfMy") + one, screen.filter))])
            .With(row => row.Active = HasSchool);
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen, screen.week, screen.filter],
            Children =
            [
                Header("LeaderBoard", screen.Leave, SignedIn.IsAtChildsHome ? null : MyAccountPopupMgr.Button()),
                new SceneObject("Room")
                {
                    At = Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header),
                    Components = [new FillColumn(screen.board) { Spacing = (0, 24) }],
                    Children =
                    [
                        Beside(Option("ThisWeek", screen.week), Option("LastWeek", screen.week)),
                        tabs,
                        screen.choice,
                        new SceneObject("Time")
                        {
                            Size = (0, 76),
                            Children = [screen.clock.Placed(Side.Start(10, 64, 64)), screen.time.Placed(Side.Fill(96))],
                        },
                        screen.board,
                    ],
                },
                LoadingCanvas(out screen.panel),
            ],
        };
    }

    protected override void Start()
    {
        week.Members[0].SetQuietly(true);
        filter.Members[0].SetQuietly(true);
        foreach (var option in week.Members)
            option.Pressed.Add(Load);
        foreach (var option in filter.Members)
            option.Pressed.Add(() =>
            {
                OfferChoices();
                Load();
            });
        choice.Chosen.Add(() =>
        {
            if (offered == classes)
                chosenClass = choice.Index;
            else
                chosenGrade = choice.Index;
            Load();
        });
        Load();
    }

    void Load()
    {
        string Chosen(LeaderboardFilter of) => Filter == of && offered.Count > 0 ? offered[choice.Index].Id : "all";
        var grade = Filter == LeaderboardFilter.Country ? Chosen(LeaderboardFilter.Country) : Chosen(LeaderboardFilter.Grade);
        panel.Ask(
            (results, callback) =>
                LeaderBoardController.TryToGetLeaderBoard(
                    SignedIn.Country,
                    IsStaff ? "-1" : Pupil.Id,
                    IsStaff ? grade : Pupil.Grade,
                    IsLastWeek ? LeaderBoardController.LastWeek : LeaderBoardController.ThisWeek,
                    NumberText.Of((int)Filter),
                    IsStaff ? "1" : "0",
                    IsStaff ? Chosen(LeaderboardFilter.Class) : "all",
                    SignedIn.Account.Id,
                    results,
                    callback
                ),
            Show
        );
    }

    // ---- what the server tells

    void Show(ReplyRows results)
    {
        var sections = ReplySections.Split(results, Time, Leaders, Own, Classes, Grades);
        if (sections[Time] is [[var left, var end, var start], ..])
            ShowTime(left, end, start);
        if (IsStaff && grades.Count == 0)
            TakeChoices(sections);
        var own = !IsStaff && sections[Own] is [var row, ..] ? new PointsRow(row) : null;
        // a pupil who is new this week has no board for the last one, even if others earned points then
        board.EmptyTerm =
            IsStaff ? "EventNoResults"
            : IsLastWeek ? "LeaderBoard_NothingThen"
            : "LeaderBoard_NoData";
        board.Show(sections[Leaders].Select((one, i) => LineOf(new(one), i + 1, own)), own == null ? null : LineOf(own));
        if (own != null)
            TellNews(own);
    }

    /// <param name="end">"-" where no earlier week has brought points, such as in a school's first one.</param>
    void ShowTime(string left, string end, string start)
    {
        clock.Source = IsLastWeek ? "things/calendar" : "things/hourglass";
        time.Value =
            !IsLastWeek ? TimeText.Left(CompetitionText.Left(left))
            : end == "-" ? Terms.Get("NoWeekBefore")
            : CompetitionText.Days(Times.ReadDay(start), Times.ReadDay(end));
    }

    /// <summary>A line of the board. Only the pupil's own one also shows the points of all weeks.</summary>
    static BoardLine LineOf(LeaderRow one, int place, PointsRow? own)
    {
        var isOwn = own != null && one.Id == Pupil.Id;
        var detail = isOwn ? TotalOf(own!) : Side.Joined(GroupOf(one), BadgeInfoMgr.HasLeft(one.HasLeft));
        return new(place, NameOf(one.Name), detail, BadgeInfoMgr.AvatarPicture(one.Avatar), NumberText.Of(one.Points)) { IsOwn = isOwn };
    }

    static string GroupOf(LeaderRow one) =>
        one.ClassName == "" ? BadgeInfoMgr.GradeName(one.Grade) : SchoolClass.FullNameOf(one.Grade, one.ClassName);

    static string TotalOf(PointsRow own) => Terms.Filled("TotalPoints", own.TotalPoints);

    BoardLine LineOf(PointsRow own) =>
        new(RankOf(own), NameOf(own.Name), TotalOf(own), BadgeInfoMgr.AvatarPicture(own.Avatar), own.Points) { IsOwn = true };

    /// <summary>The server's name for a family's own account.</summary>
    static string NameOf(string name) => name.Contains("Perant") ? Terms.Get("CurrentUser") : name;

    int RankOf(PointsRow own) =>
        ReplyRow.Whole(
            Filter switch
            {
                LeaderboardFilter.Class => own.RankInClass,
                LeaderboardFilter.Grade => own.RankInGrade,
                LeaderboardFilter.School => own.RankInSchool,
                _ => own.RankInCountry,
            }
        );

    // ---- staff chooses a grade or a class

    void TakeChoices(Dictionary<string, ReplyRows> sections)
    {
        grades = sections[Grades].ConvertAll(row => (row[0], BadgeInfoMgr.GradeName(row[0])));
        if (grades.Count != 1)
            grades.Insert(0, ("all", Terms.Get("AllGrades"))); // no "all" where there is only one grade
        classes = [("all", Terms.Get("AllClasses")), .. sections[Classes].Select(row => (row[0], SchoolClass.FullNameOf(row[2], row[1])))];
        OfferChoices();
    }

    void OfferChoices()
    {
        if (!IsStaff)
            return;
        offered = Filter switch
        {
            LeaderboardFilter.Class => classes,
            LeaderboardFilter.School => [],
            _ => grades,
        };
        choice.Active = offered.Count > 1;
        choice.SetOptions(offered.Select(one => one.Name));
        choice.SetQuietly(offered == classes ? chosenClass : chosenGrade);
    }

    // ---- a pupil hears what has happened since the last visit

    static string KnownPeriod => BadgeInfoMgr.KnownPeriod(Pupil.Id);

    void TellNews(PointsRow own)
    {
        var known = Preferences.Number(KnownPeriod);
        if (known == 0 || known < own.Period)
        {
            Preferences.Set(KnownPeriod, own.Period);
            Preferences.Set(BadgeInfoMgr.ToldOfPeriod(Pupil.Id), 0);
            BadgeInfoMgr.Forget(Pupil.Id);
            // in a new week the pupil sees first how the last one ended
            if (known > 0)
            {
                week.Members[1].SetQuietly(true);
                Load();
                return;
            }
        }
        if (IsLastWeek)
        {
            TellResult(own);
            return;
        }
        isCelebrated = false;
        TellFall(own);
        if (own.Period == Preferences.Number(KnownPeriod))
            CountUp(own);
    }

    void TellFall(PointsRow own)
    {
        var key = Pupil.Id + "_InTopThree";
        if (Preferences.Text(key) != "1" || ReplyRow.Whole(HasSchool ? own.RankInClass : own.RankInCountry) <= 3)
            return;
        Preferences.Delete(key);
        Popup.Show(Message("RankDownTitle", "RankDownText", Illustration("rocket", 170)));
    }

    /// <summary>Only the first three places are celebrated.</summary>
    void TellResult(PointsRow own)
    {
        var rank = RankOf(own);
        if (!Medals.Has(rank) || isCelebrated)
            return;
        isCelebrated = true;
        Popup.Show(
            Message(
                NameOf(own.Name).AsWritten(),
                $"{Terms.Filled("LeaderBoardResultPopup_Desc", CompetitionText.Ordinal(rank))}\n{time.Value}",
                Illustration("trophy", 200)
            )
        );
    }

    void CountUp(PointsRow own)
    {
        var key = Pupil.Id + "_TotalPointsLeaderBoard";
        int before = Preferences.Number(key),
            now = ReplyRow.Whole(own.Points);
        Preferences.Set(key, now);
        if (before < now)
            Run(BadgeInfoMgr.Count(board.OwnValue, before, now));
    }

    void Leave()
    {
        var to = SceneTransitionsMgr.fromScene;
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = ("", "");
        Screens.Open(to == "" ? Screens.Home : to);
    }
}
