/*
 * Builds the screen of the weekly levels and fills it in a chain of requests: first the level
 * definitions, then the pupil's periods, then the group of one period. Each reply starts the next
 * request, because the later steps look up what the earlier ones stored in levels and periods.
 * Choosing a jewel enters the chain again at its last step, ShowPeriod. The remaining time comes
 * from a separate request that may finish at any point, so the code that writes the period text
 * runs after either reply.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The levels challenge: the pupil's jewels, and the group in which the pupil competes.
/// At the end of the week the best of the group rise by a level, and the last ones fall.
/// </summary>
public sealed class StudentsLevelsScoreboard : Component
{
    /// <summary>
    /// Levels by their number. LevelsPyramidScript counts down from a number it derives from Count,
    /// so the keys have to run from 1 to Count without gaps.
    /// </summary>
    readonly Dictionary<int, LevelRow> levels = [];
    readonly JewelStrip jewels = new();
    readonly Leaderboard board = new("LevelNoGroup", "rocket");
    readonly Text levelNameText = Label("", 52, bold: true, align: LayoutDirection.AlignStart),
        periodText = Label("", 36, Colours.Muted, align: LayoutDirection.AlignStart);
    readonly SpecialButton pyramidButton,
        resultButton;
    /// <summary>
    /// Stays null until Create assigns it through the out parameter, so the constructor must not
    /// start a request.
    /// </summary>
    ErrorProvider loadingPanel = null!;
    List<LevelPeriodRow> periods = [];
    /// <summary>
    /// Null until ShowPeriod runs for the first time, and for good if the pupil has no periods;
    /// ShowPeriodText then writes an empty text.
    /// </summary>
    LevelPeriodRow? selectedPeriod;
    /// <summary>
    /// Null until the background request has delivered a time. Until then a running period shows no
    /// remaining time.
    /// </summary>
    TimeSpan? timeLeft;

    static AS_AccountInfo Account => CurrentUser.Account;
    static PupilRow Pupil => CurrentUser.Pupil;
    static string JewelSeenKey => "JewelNotificationSeen_" + Pupil.Id;

    StudentsLevelsScoreboard()
    {
        // The last period counts as the pupil's own level. Without periods the level is 0, so
        // every level with a positive number appears locked.
        pyramidButton = IconButton("list", () => LevelsPyramidScript.Open(levels, periods.LastOrDefault()?.Level ?? 0))
            .Configure(button => button.Name = "Pyramid");
        resultButton = IconButton("trophy", ShowResult, "#FFFFFF", Colours.Orange).Configure(button => button.Name = "Result").Hide();
    }

    public static Picture Create()
    {
        var screen = new StudentsLevelsScoreboard();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen],
            Children =
            [
                Header("LevelsChallenge", GoBack, screen.pyramidButton),
                new SceneObject("Room")
                {
                    Placement = Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight),
                    Components = [new FillColumn(screen.board) { Spacing = (0, 20) }],
                    Children =
                    [
                        new SceneObject("Strip")
                        {
                            // The strip takes its height from the jewels. The negative margins
                            // below cancel those of the room, so the jewels reach the edges of the
                            // screen.
                            Size = screen.jewels.Size,
                            Children = [screen.jewels.WithPlacement(Placement.Fill(-Sizes.Margin, 0, -Sizes.Margin, 0))],
                        },
                        new SceneObject("Level")
                        {
                            Size = (0, 132),
                            Children =
                            [
                                screen
                                    .levelNameText.WithPlacement(LayoutDirection.Fill(10, 56, 130))
                                    .Configure(text => text.MaxFontSize = 52),
                                screen
                                    .periodText.WithPlacement(LayoutDirection.Fill(10, 0, 130, 76))
                                    .Configure(text => text.MaxFontSize = 36),
                                screen.resultButton.WithPlacement(LayoutDirection.AtEnd(10, Sizes.TouchTarget, Sizes.TouchTarget)),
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
        Preferences.Set("LevelNotificationSeen_" + Pupil.Id, 1);
        loadingPanel.FetchRows(
            (names, callback) => EventsController.TryGetJewelsName(Account, names, callback),
            names =>
            {
                // The indexer replaces an entry if a level number occurs twice, where Add would
                // throw.
                foreach (var level in names.Select(row => new LevelRow(row)))
                    levels[level.Level] = level;
                // Must come after the loop: FetchPeriods filters by the keys of levels and would
                // drop every period while the dictionary is empty.
                FetchPeriods();
            },
            GoBack
        );
        // loads the remaining time in the background, without a message if that fails
        ReplyRows times = [];
        EventsController.GetDataLeaderBoard(Account, CurrentUser.Country, times, _ =>
        {
            // The pupil may have left the screen before the reply arrives. A reply without a first
            // field leaves timeLeft null.
            if (Owner.IsDestroyed || times is not [[var text, ..], ..])
                return;
            timeLeft = CompetitionText.ParseTimeLeft(text);
            ShowPeriodText();
        });
    }

    void FetchPeriods() =>
        loadingPanel.FetchRows(
            (rows, callback) => EventsController.StudentLevelsSemester(Account, Pupil.Id, CurrentUser.Country, rows, callback),
            rows =>
            {
                // Periods with an unknown level are dropped, so the lookups levels[period.Level]
                // in ShowGroup and ShowResult find their key. The order of the reply is kept, and
                // the last period is treated as the newest.
                periods = [.. rows.Select(row => new LevelPeriodRow(row)).Where(period => levels.ContainsKey(period.Level))];
                ShowJewels();
            },
            GoBack
        );

    void ShowJewels()
    {
        jewels.Show(periods, levels, OnPeriodSelected);
        // Returns early because periods[^1] below would throw on an empty list.
        if (periods.Count == 0)
        {
            levelNameText.Value = Terms.Get("NoLevel");
            jewels.Select(0);
            board.Show([]);
            return;
        }
        // Compares the last two periods, so a single period never counts as a rise. With levels 3,
        // 4 and 5 in three periods, the badge goes to index 1, the period in which the pupil
        // earned the rise.
        var hasRisen = periods is [.., var previousPeriod, var currentPeriod] && currentPeriod.Level > previousPeriod.Level;
        // Has is asked as well, so that a key that was never stored isn't taken for a stored 0.
        if (hasRisen && Preferences.Has(JewelSeenKey) && Preferences.GetNumber(JewelSeenKey) == 0)
            jewels.AddBadge(periods.Count - 2);
        // Calls ShowPeriod directly: opening the newest period this way doesn't mark the badge as
        // seen, as OnPeriodSelected does.
        ShowPeriod(periods[^1]);
    }

    void OnPeriodSelected(LevelPeriodRow period)
    {
        Preferences.Set(JewelSeenKey, 1);
        ShowPeriod(period);
    }

    void ShowPeriod(LevelPeriodRow period)
    {
        selectedPeriod = period;
        jewels.Select(periods.IndexOf(period));
        loadingPanel.FetchRows(
            (rows, callback) =>
            {
                // The running period is requested without an id, an earlier one by its PeriodId.
                if (period.IsRunning)
                    EventsController.TryGetStudentsLevels(Account, Pupil.Id, CurrentUser.Country, Pupil.Grade, rows, callback);
                else
                    EventsController.TryGetStudentsLevelsHistory(Account, Pupil.Id, Pupil.Grade, period.PeriodId, rows, callback);
            },
            rows => ShowGroup(period, rows.ConvertAll(row => new LevelMemberRow(row)))
        );
    }

    /// <summary>
    /// The position in the group is the ranking: nothing is sorted here, so the rows must arrive
    /// with the best pupil first.
    /// </summary>
    void ShowGroup(LevelPeriodRow period, List<LevelMemberRow> group)
    {
        var level = levels[period.Level];
        levelNameText.Value = Terms.Format("LevelName", level.Name);
        ShowPeriodText();
        var countWithPoints = group.Count(member => member.Points > 0);
        var hasHolidays = group.Exists(member => member.Id == Pupil.Id && member.HasHolidays);
        // If the pupil has holidays, the limits for the whole list are computed with no falling
        // places, not just those for the pupil's own row.
        var limits = (hasHolidays ? level.Rule with { FallingPlaces = 0 } : level.Rule).LimitsOf(group.Count, countWithPoints);
        board.Show(group.SelectMany((member, index) => EntriesOf(member, index, limits)));
        // in the highest level nobody rises, but pupils are congratulated whose place would be enough to rise from the level below
        var limitsWithRising = (level.Rule with { Level = Math.Min(level.Level, LevelRule.HighestLevel - 1) }).LimitsOf(
            group.Count,
            countWithPoints
        );
        // Depends on board.Show having run above. OwnEntry is tested because ShowResult uses it
        // without a null check. The limits here come from the unchanged rule, without the
        // exception for holidays.
        resultButton.Active =
            !period.IsRunning
            && board.OwnEntry != null
            && limitsWithRising.StandingAt(group.FindIndex(member => member.Id == Pupil.Id)) == LevelStanding.Rising;
    }

    /// <summary>Shows how much time is left in the current period, or on which days an earlier period was.</summary>
    void ShowPeriodText() =>
        periodText.Value = selectedPeriod switch
        {
            null => "",
            { IsRunning: false } => CompetitionText.FormatDays(selectedPeriod.StartDate, selectedPeriod.EndDate),
            _ => timeLeft is { } remainingTime ? TimeText.TimeRemaining(remainingTime) : "",
        };

    /// <summary>The entry of a pupil. A divider comes before the first pupil who rises, the first who stays, and the first who falls.</summary>
    static IEnumerable<LeaderboardEntry> EntriesOf(LevelMemberRow member, int index, LevelLimits limits)
    {
        var standing = limits.StandingAt(index);
        // With the standings Rising, Rising, Staying, dividers come before index 0 and index 2.
        // Index 0 is tested first, so StandingAt isn't asked about -1.
        if (index == 0 || limits.StandingAt(index - 1) != standing)
            yield return LeaderboardEntry.CreateDivider("Level" + standing, Levels.IconOf(standing), ColourOf(standing));
        // A pupil without points gets place 0, which Medals.Show writes as a dash, whatever the
        // position in the list. Pupils who stay get no marker.
        yield return new(
            member.Points == 0 ? 0 : index + 1,
            member.Name,
            BadgeInfoMgr.LeftSchoolNote(member.HasLeft),
            BadgeInfoMgr.AvatarIllustration(member.Avatar),
            NumberText.Format(member.Points)
        )
        {
            IsOwn = member.Id == Pupil.Id,
            Marker = standing == LevelStanding.Staying ? default : (Levels.IconOf(standing), ColourOf(standing)),
        };
    }

    static string ColourOf(LevelStanding standing) => standing == LevelStanding.Staying ? "#2196D2" : Levels.ColourOf(standing);

    /// <summary>Shows the pupil's result in an earlier period.</summary>
    void ShowResult()
    {
        // Relies on the button being hidden until ShowGroup activates it for a finished period
        // with an own entry; otherwise both null-forgiving operators would fail.
        var (ownEntry, level) = (board.OwnEntry!, levels[selectedPeriod!.Level]);
        // Falls back to the level itself if there is no higher one, and nextLevel == level is then
        // the sign for that. With levels 1 to 10, level 9 leads to 10, while level 10 gives the
        // text "LevelKept" and a path without a second jewel.
        var nextLevel = levels.GetValueOrDefault(level.Level + 1, level);
        Popup.Show(
            MessagePopup(
                ownEntry.Name.AsLiteral(),
                Terms.Format(
                    nextLevel == level ? "LevelKept" : "LevelResult",
                    CompetitionText.OrdinalOf(ownEntry.Place),
                    level.Name,
                    CompetitionText.FormatPoints(ReplyRow.ParseInteger(ownEntry.Points)),
                    nextLevel.Name,
                    CompetitionText.FormatDays(selectedPeriod.StartDate, selectedPeriod.EndDate)
                ),
                CreateLevelPath(level, nextLevel)
            )
        );
    }

    /// <summary>Creates a row of pictures: the level's jewel, the pupil, and the jewel of the next level if there is one.</summary>
    static SceneObject CreateLevelPath(LevelRow level, LevelRow nextLevel)
    {
        const double pictureSize = 220;
        List<SceneObject> pictures =
        [
            Jewel.Create(level, pictureSize),
            Illustration(BadgeInfoMgr.AvatarIllustration(Pupil.Avatar), pictureSize),
        ];
        if (nextLevel != level)
            pictures.Add(Jewel.Create(nextLevel, pictureSize));
        // The width counts one spacing for each picture: three pictures need 3 × (220 + spacing),
        // two need 2 × (220 + spacing).
        return new()
        {
            Size = (pictures.Count * (pictureSize + Sizes.Spacing), pictureSize),
            Components = [LayoutDirection.Row(Sizes.Spacing, equalWidths: false)],
            Children = pictures,
        };
    }

    static void GoBack()
    {
        // fromScene counts only if the last recorded transition led to this screen; otherwise the
        // way back is the home screen. It has to be read before the next line clears both fields.
        var previousScene = SceneTransitionsMgr.nextScene == Screens.Levels ? SceneTransitionsMgr.fromScene : "";
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = ("", "");
        Screens.Open(previousScene == "" ? Screens.Home : previousScene);
    }
}
