using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// How an event stands: its classes and its best pupils, with the first three on a podium. Once it is over there are certificates: for staff
/// those of everybody, for a pupil its own and that of its class.
/// </summary>
public sealed class EventsScoreboard
{
    readonly ErrorProvider panel;
    readonly SchoolEvent shown;
    readonly Action reload;
    readonly ReplyRows rows = [];
    List<ClassScoreRow> classes = [];

    /// <summary>The class for which the pupil has collected points. The pupil may have moved to another one since.</summary>
    string ownClass = "";

    static AS_AccountInfo Account => SignedIn.Account;
    static PupilRow Pupil => SignedIn.Pupil;
    static bool IsPupil => SignedIn.IsPupil;
    bool HasCertificates => shown.State == EventState.Over;

    /// <param name="reload">Reads the list again from which the event was opened.</param>
    public static void Open(ErrorProvider panel, SchoolEvent shown, Action reload) => _ = new EventsScoreboard(panel, shown, reload);

    EventsScoreboard(ErrorProvider panel, SchoolEvent shown, Action reload)
    {
        (this.panel, this.shown, this.reload) = (panel, shown, reload);
        Ask(callback => EventsController.UpdateResultsEvents(Account, shown.Id, rows, callback), AskForClasses);
    }

    void AskForClasses() =>
        Ask(
            callback => EventsController.EventScoresClasses(Account, shown.Id, rows, callback),
            () =>
            {
                classes = rows.ConvertAll(row => new ClassScoreRow(row));
                AskForPupils();
            }
        );

    void AskForPupils() =>
        Ask(
            callback =>
            {
                if (IsPupil)
                    EventsController.TryGetTopEventStudents(Account, shown.Id, Pupil.Id, rows, callback);
                else
                    EventsController.TryGetTopStudentsEvent(Account, shown.Id, rows, callback);
            },
            () => Show(rows.ConvertAll(row => new PupilScoreRow(row)))
        );

    void Ask(Action<Action<string>> request, Action then) => panel.Send(request, then, refused: message => IsGone(message, reload));

    /// <summary>
    /// Whether the server refuses the request because the event was deleted, or the right to change it was taken away. Says so, and reads the list again.
    /// </summary>
    public static bool IsGone(string message, Action reload)
    {
        if (!message.Contains(Reasons.NotAllowed))
            return false;
        Popup.Show(Message("Events", "EventGone", Illustration("calendar", 170), then: reload));
        return true;
    }

    void Show(List<PupilScoreRow> pupils)
    {
        // a pupil's own row comes last, whether it is among the best or not
        var own = IsPupil && pupils.Count > 0 ? pupils[^1] : null;
        ownClass = own?.Class ?? "";
        var tabs = Tabs(
            ("EventClasses", Page(classes.Select(LineOf), null, Words("EventPlaces", Sizes.SmallText, Colours.Faint))),
            ("EventPupils", Page((own == null ? pupils : pupils.SkipLast(1)).Select(LineOf), own == null ? null : LineOf(own)))
        );
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                shown.Name.AsWritten(),
                () => Close(sheet),
                new SceneObject("Results") { Components = [new FillColumn(tabs) { Spacing = (0, 16) }], Children = [TimeLine(shown), tabs] }
            )
        );
    }

    /// <summary>How much time is left, and from when to when it lasts.</summary>
    static SceneObject TimeLine(SchoolEvent shown) =>
        new("Time")
        {
            Size = (0, 114),
            Children =
            [
                Illustration(shown.State == EventState.Running ? "hourglass" : "calendar", 64).Placed(Side.Start(10, 64, 64)),
                Label(Side.Joined(shown.StateWord, shown.Left), Sizes.Text, bold: true, align: Side.AtStart)
                    .Placed(Side.Fill(96, 50))
                    .With(text =>
                    {
                        text.LargestSize = Sizes.Text;
                        text.Attach(new Ticking(() => text.Value = Side.Joined(shown.StateWord, shown.Left)));
                    }),
                Label(shown.Time, Sizes.SmallText, Colours.Faint, align: Side.AtStart)
                    .Placed(Side.Fill(96, 0, 0, 60))
                    .With(text => text.LargestSize = Sizes.SmallText),
            ],
        };

    SceneObject Page(IEnumerable<BoardLine> lines, BoardLine? own, params IEnumerable<SceneObject> notes)
    {
        var nobodyTerm = shown.State == EventState.Over ? "EventNoResults" : "EventNoResultsYet";
        var board = new Board(nobodyTerm);
        List<BoardLine> all = [.. lines],
            best = [.. all.Where(line => Medals.Has(line.Place))];
        board.Show(all, own);
        SceneObject[] above = best.Count switch
        {
            0 when all.Count > 0 => [Words(nobodyTerm, colour: Colours.Faint)], // nobody has points, but classes are listed from the beginning
            > 0 and <= Podium.Most => [Podium.Make(best)],
            _ => [],
        };
        return new SceneObject("Page")
        {
            Components = [new FillColumn(board) { Spacing = (0, 20) }],
            Children = [.. above, .. notes, board],
        };
    }

    BoardLine LineOf(ClassScoreRow one) =>
        new(
            one.Place,
            SchoolClass.FullNameOf(one.Grade, one.Name),
            Side.Joined(CountableText.Of("CountPupils", one.Pupils), Terms.Filled("EventAverage", NumberText.Of(one.Average))),
            "school",
            NumberText.Of(one.Points)
        )
        {
            IsOwn = one.Class == ownClass,
            Open = () => EventClassBoard.Open(panel, shown, one),
            Award = HasCertificates && (!IsPupil || one.Class == ownClass) ? () => EventCertificate.Of(shown, one).Open() : null,
        };

    BoardLine LineOf(PupilScoreRow one) =>
        EventClassBoard.LineOf(
            one,
            SchoolClass.FullNameOf(one.Grade, one.ClassName),
            HasCertificates ? () => EventCertificate.Of(shown, one, "", isForStaff: !IsPupil).Open() : null
        );
}
