using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup with the rankings of an event's classes and best pupils, each with a podium for the first three. After the event, staff can open all
/// certificates, and pupils their own and that of their class.
/// </summary>
public sealed class EventsScoreboard
{
    readonly ErrorProvider loadingPanel;
    readonly SchoolEvent schoolEvent;
    readonly Action reloadEvents;
    readonly ReplyRows rows = [];
    List<ClassScoreRow> classes = [];

    /// <summary>The id of the class for which the signed-in pupil has collected points. The pupil may be in another class now.</summary>
    string ownClassId = "";

    static AS_AccountInfo Account => CurrentUser.Account;
    static PupilRow Pupil => CurrentUser.Pupil;
    static bool IsPupil => CurrentUser.IsPupil;
    bool HasCertificates => schoolEvent.State == EventState.Over;

    /// <param name="reloadEvents">Reloads the list of events from which the popup was opened.</param>
    public static void Open(ErrorProvider loadingPanel, SchoolEvent schoolEvent, Action reloadEvents) =>
        _ = new EventsScoreboard(loadingPanel, schoolEvent, reloadEvents);

    EventsScoreboard(ErrorProvider loadingPanel, SchoolEvent schoolEvent, Action reloadEvents)
    {
        (this.loadingPanel, this.schoolEvent, this.reloadEvents) = (loadingPanel, schoolEvent, reloadEvents);
        SendRequest(callback => EventsController.UpdateResultsEvents(Account, schoolEvent.Id, rows, callback), RequestClasses);
    }

    void RequestClasses() =>
        SendRequest(
            callback => EventsController.EventScoresClasses(Account, schoolEvent.Id, rows, callback),
            () =>
            {
                classes = rows.ConvertAll(row => new ClassScoreRow(row));
                RequestPupils();
            }
        );

    void RequestPupils() =>
        SendRequest(
            callback =>
            {
                if (IsPupil)
                    EventsController.TryGetTopEventStudents(Account, schoolEvent.Id, Pupil.Id, rows, callback);
                else
                    EventsController.TryGetTopStudentsEvent(Account, schoolEvent.Id, rows, callback);
            },
            () => Show(rows.ConvertAll(row => new PupilScoreRow(row)))
        );

    void SendRequest(Action<Action<string>> request, Action onDone) =>
        loadingPanel.Send(request, onDone, handleRefusal: message => HandleMissingEvent(message, reloadEvents));

    /// <summary>
    /// If the server has refused a request because the event was deleted or the user may no longer change it, shows a message and reloads the list.
    /// Returns false for other messages.
    /// </summary>
    public static bool HandleMissingEvent(string message, Action reloadEvents)
    {
        if (!message.Contains(RefusalReasons.NotAllowed))
            return false;
        Popup.Show(MessagePopup("Events", "EventGone", Illustration("calendar", 170), onClosed: reloadEvents));
        return true;
    }

    void Show(List<PupilScoreRow> pupils)
    {
        // for pupils, the server adds their own row at the end, even if they are also among the best
        var ownScore = IsPupil && pupils.Count > 0 ? pupils[^1] : null;
        ownClassId = ownScore?.ClassId ?? "";
        var tabs = Tabs(
            (
                "EventClasses",
                CreatePage(classes.Select(CreateEntry), null, TranslatedText("EventPlaces", Sizes.SmallFontSize, Colours.Muted))
            ),
            (
                "EventPupils",
                CreatePage(
                    (ownScore == null ? pupils : pupils.SkipLast(1)).Select(CreateEntry),
                    ownScore == null ? null : CreateEntry(ownScore)
                )
            )
        );
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                schoolEvent.Name.AsLiteral(),
                () => Close(popup),
                new SceneObject("Results")
                {
                    Components = [new FillColumn(tabs) { Spacing = (0, 16) }],
                    Children = [CreateTimeInfo(schoolEvent), tabs],
                }
            )
        );
    }

    /// <summary>Creates the line with the event's state, its remaining time, and its start and end.</summary>
    static SceneObject CreateTimeInfo(SchoolEvent schoolEvent) =>
        new("Time")
        {
            Size = (0, 114),
            Children =
            [
                Illustration(schoolEvent.State == EventState.Running ? "hourglass" : "calendar", 64)
                    .WithPlacement(LayoutDirection.AtStart(10, 64, 64)),
                Label(
                        LayoutDirection.JoinTexts(schoolEvent.StateText, schoolEvent.RemainingTimeText),
                        Sizes.FontSize,
                        bold: true,
                        align: LayoutDirection.AlignStart
                    )
                    .WithPlacement(LayoutDirection.Fill(96, 50))
                    .Configure(text =>
                    {
                        text.MaxFontSize = Sizes.FontSize;
                        text.Attach(
                            new EveryFrame(() =>
                                text.Value = LayoutDirection.JoinTexts(schoolEvent.StateText, schoolEvent.RemainingTimeText)
                            )
                        );
                    }),
                Label(schoolEvent.TimeRangeText, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)
                    .WithPlacement(LayoutDirection.Fill(96, 0, 0, 60))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
            ],
        };

    SceneObject CreatePage(IEnumerable<LeaderboardEntry> entries, LeaderboardEntry? ownEntry, params IEnumerable<SceneObject> notes)
    {
        var emptyTerm = schoolEvent.State == EventState.Over ? "EventNoResults" : "EventNoResultsYet";
        var board = new Leaderboard(emptyTerm);
        List<LeaderboardEntry> allEntries = [.. entries],
            podiumEntries = [.. allEntries.Where(entry => Medals.IsMedalPlace(entry.Place))];
        board.Show(allEntries, ownEntry);
        SceneObject[] header = podiumEntries.Count switch
        {
            // the list has entries but no winners: classes are listed even if they have no points
            0 when allEntries.Count > 0 => [TranslatedText(emptyTerm, colour: Colours.Muted)],
            > 0 and <= Podium.MaxWinners => [Podium.Create(podiumEntries)],
            _ => [],
        };
        return new SceneObject("Page")
        {
            Components = [new FillColumn(board) { Spacing = (0, 20) }],
            Children = [.. header, .. notes, board],
        };
    }

    LeaderboardEntry CreateEntry(ClassScoreRow score) =>
        new(
            score.Rank,
            SchoolClass.FullNameOf(score.Grade, score.ClassName),
            LayoutDirection.JoinTexts(
                CountableText.Format("CountPupils", score.PupilCount),
                Terms.Format("EventAverage", NumberText.Format(score.AveragePoints))
            ),
            "school",
            NumberText.Format(score.Points)
        )
        {
            IsOwn = score.ClassId == ownClassId,
            OnOpen = () => EventClassBoard.Open(loadingPanel, schoolEvent, score),
            OnShowCertificate =
                HasCertificates && (!IsPupil || score.ClassId == ownClassId)
                    ? () => EventCertificate.Create(schoolEvent, score).Open()
                    : null,
        };

    LeaderboardEntry CreateEntry(PupilScoreRow score) =>
        EventClassBoard.CreateEntry(
            score,
            SchoolClass.FullNameOf(score.Grade, score.ClassName),
            HasCertificates ? () => EventCertificate.Create(schoolEvent, score, "", isForStaff: !IsPupil).Open() : null
        );
}
