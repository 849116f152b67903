using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// The levels challenge: the pupil's jewels, and the group in which it competes. Who stands above rises at the end of the week, who stands below falls.
/// </summary>
public sealed class StudentsLevelsScoreboard : Component
{
    readonly Dictionary<int, LevelRow> levels = [];
    readonly JewelStrip jewels = new();
    readonly Board board = new("LevelNoGroup", "rocket");
    readonly Text name = Label("", 52, bold: true, align: Side.AtStart),
        time = Label("", 36, Colours.Faint, align: Side.AtStart);
    readonly SpecialButton pyramid,
        result;
    ErrorProvider panel = null!;
    List<LevelPeriodRow> periods = [];
    LevelPeriodRow? chosen;
    TimeSpan? left;

    static AS_AccountInfo Account => SignedIn.Account;
    static PupilRow Pupil => SignedIn.Pupil;
    static string JewelSeen => "JewelNotificationSeen_" + Pupil.Id;

    StudentsLevelsScoreboard()
    {
        pyramid = IconButton("list", () => LevelsPyramidScript.Open(levels, periods.LastOrDefault()?.Level ?? 0))
            .With(button => button.Name = "Pyramid");
        result = IconButton("trophy", ShowResult, "#FFFFFF", Colours.Orange).With(button => button.Name = "Result").Hide();
    }

    public static Picture Make()
    {
        var screen = new StudentsLevelsScoreboard();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen],
            Children =
            [
                Header("LevelsChallenge", Leave, screen.pyramid),
                new SceneObject("Room")
                {
                    At = Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header),
                    Components = [new FillColumn(screen.board) { Spacing = (0, 20) }],
                    Children =
                    [
                        new SceneObject("Strip")
                        {
                            Size = screen.jewels.Size,
                            Children = [screen.jewels.Placed(Place.Fill(-Sizes.Margin, 0, -Sizes.Margin, 0))],
                        },
                        new SceneObject("Level")
                        {
                            Size = (0, 132),
                            Children =
                            [
                                screen.name.Placed(Side.Fill(10, 56, 130)).With(text => text.LargestSize = 52),
                                screen.time.Placed(Side.Fill(10, 0, 130, 76)).With(text => text.LargestSize = 36),
                                screen.result.Placed(Side.End(10, Sizes.Touch, Sizes.Touch)),
                            ],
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
        Preferences.Set("LevelNotificationSeen_" + Pupil.Id, 1);
        panel.Ask(
            (names, callback) => EventsController.TryGetJewelsName(Account, names, callback),
            names =>
            {
                foreach (var level in names.Select(row => new LevelRow(row)))
                    levels[level.Level] = level;
                AskForPeriods();
            },
            Leave
        );
        // asks for the time in the background, without a message if that fails
        ReplyRows times = [];
        EventsController.GetDataLeaderBoard(Account, SignedIn.Country, times, _ =>
        {
            if (Object.IsDestroyed || times is not [[var text, ..], ..])
                return;
            left = CompetitionText.Left(text);
            ShowTime();
        });
    }

    void AskForPeriods() =>
        panel.Ask(
            (rows, callback) => EventsController.StudentLevelsSemester(Account, Pupil.Id, SignedIn.Country, rows, callback),
            rows =>
            {
                periods = [.. rows.Select(row => new LevelPeriodRow(row)).Where(period => levels.ContainsKey(period.Level))];
                ShowJewels();
            },
            Leave
        );

    void ShowJewels()
    {
        jewels.Show(periods, levels, Choose);
        if (periods.Count == 0)
        {
            name.Value = Terms.Get("NoLevel");
            jewels.Choose(0);
            board.Show([]);
            return;
        }
        var hasRisen = periods is [.., var before, var now] && now.Level > before.Level;
        if (hasRisen && Preferences.Has(JewelSeen) && Preferences.Number(JewelSeen) == 0)
            jewels.Mark(periods.Count - 2);
        Show(periods[^1]);
    }

    void Choose(LevelPeriodRow period)
    {
        Preferences.Set(JewelSeen, 1);
        Show(period);
    }

    void Show(LevelPeriodRow period)
    {
        chosen = period;
        jewels.Choose(periods.IndexOf(period));
        panel.Ask(
            (rows, callback) =>
            {
                if (period.Runs)
                    EventsController.TryGetStudentsLevels(Account, Pupil.Id, SignedIn.Country, Pupil.Grade, rows, callback);
                else
                    EventsController.TryGetStudentsLevelsHistory(Account, Pupil.Id, Pupil.Grade, period.Period, rows, callback);
            },
            rows => ShowGroup(period, rows.ConvertAll(row => new LevelMemberRow(row)))
        );
    }

    void ShowGroup(LevelPeriodRow period, List<LevelMemberRow> group)
    {
        var level = levels[period.Level];
        name.Value = Terms.Filled("LevelName", level.Name);
        ShowTime();
        var withPoints = group.Count(member => member.Points > 0);
        var hasHolidays = group.Exists(member => member.Id == Pupil.Id && member.HasHolidays);
        var limits = (hasHolidays ? level.Rule with { Down = 0 } : level.Rule).LimitsOf(group.Count, withPoints);
        board.Show(group.SelectMany((member, place) => LinesOf(member, place, limits)));
        // nobody rises from the highest level, but whoever would have is praised all the same
        var best = (level.Rule with { Level = Math.Min(level.Level, LevelRule.Highest - 1) }).LimitsOf(group.Count, withPoints);
        result.Active =
            !period.Runs && board.Own != null && best.At(group.FindIndex(member => member.Id == Pupil.Id)) == LevelStanding.Rising;
    }

    /// <summary>The running period says when it ends, an earlier one when that was.</summary>
    void ShowTime() =>
        time.Value = chosen switch
        {
            null => "",
            { Runs: false } => CompetitionText.Days(chosen.Starts, chosen.Ends),
            _ => left is { } span ? TimeText.Left(span) : "",
        };

    /// <summary>A pupil's line. Before the first one who rises, stays or falls there is a divider that says so.</summary>
    static IEnumerable<BoardLine> LinesOf(LevelMemberRow member, int place, LevelLimits limits)
    {
        var standing = limits.At(place);
        if (place == 0 || limits.At(place - 1) != standing)
            yield return BoardLine.Limit("Level" + standing, Levels.Icon(standing), ColourOf(standing));
        yield return new(
            member.Points == 0 ? 0 : place + 1,
            member.Name,
            BadgeInfoMgr.HasLeft(member.HasLeft),
            BadgeInfoMgr.AvatarPicture(member.Avatar),
            NumberText.Of(member.Points)
        )
        {
            IsOwn = member.Id == Pupil.Id,
            Sign = standing == LevelStanding.Staying ? default : (Levels.Icon(standing), ColourOf(standing)),
        };
    }

    static string ColourOf(LevelStanding standing) => standing == LevelStanding.Staying ? "#2196D2" : Levels.Colour(standing);

    /// <summary>What an earlier week has brought.</summary>
    void ShowResult()
    {
        var (own, level) = (board.Own!, levels[chosen!.Level]);
        var next = levels.GetValueOrDefault(level.Level + 1, level);
        Popup.Show(
            Message(
                own.Name.AsWritten(),
                Terms.Filled(
                    next == level ? "LevelKept" : "LevelResult",
                    CompetitionText.Ordinal(own.Place),
                    level.Name,
                    CompetitionText.Points(ReplyRow.Whole(own.Value)),
                    next.Name,
                    CompetitionText.Days(chosen.Starts, chosen.Ends)
                ),
                Way(level, next)
            )
        );
    }

    /// <summary>The pupil between its level and the next one. Nothing comes after the highest.</summary>
    static SceneObject Way(LevelRow level, LevelRow next)
    {
        const double size = 220;
        List<SceneObject> parts = [Jewel.Make(level, size), Illustration(BadgeInfoMgr.AvatarPicture(Pupil.Avatar), size)];
        if (next != level)
            parts.Add(Jewel.Make(next, size));
        return new()
        {
            Size = (parts.Count * (size + Sizes.Gap), size),
            Components = [Side.Row(Sizes.Gap, sameWidths: false)],
            Children = parts,
        };
    }

    static void Leave()
    {
        var to = SceneTransitionsMgr.nextScene == Screens.Levels ? SceneTransitionsMgr.fromScene : "";
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = ("", "");
        Screens.Open(to == "" ? Screens.Home : to);
    }
}
