/*
 * Fetches the pupils of one class in an event and shows them as a ranking below four figures about
 * the class. Open sends the request that suits the user and passes the parsed rows to Show, which
 * sorts them and builds the popup. CreateEntry is shared with EventsScoreboard, so both rankings
 * follow the same rule about who may open which certificate.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup with the results of one class in an event: its rank, its points, and a ranking of its pupils.</summary>
static class EventClassBoard
{
    static AS_AccountInfo Account => CurrentUser.Account;
    static bool IsPupil => CurrentUser.IsPupil;

    public static void Open(ErrorProvider loadingPanel, SchoolEvent schoolEvent, ClassScoreRow classScore) =>
        loadingPanel.FetchRows(
            (rows, callback) =>
            {
                // Pupils have a request of their own, which also takes their account id. Both
                // requests fill the same rows, so the code after them needn't know which one was
                // sent.
                if (IsPupil)
                    EventsController.TryGetEventClassStudents(
                        Account,
                        schoolEvent.Id,
                        classScore.ClassId,
                        CurrentUser.Pupil.AccountId,
                        rows,
                        callback
                    );
                else
                    EventsController.TryGetStudentsEventClass(Account, schoolEvent.Id, classScore.ClassId, rows, callback);
            },
            rows => Show(schoolEvent, classScore, rows.ConvertAll(row => new PupilScoreRow(row)))
        );

    /// <summary>
    /// The sort is stable: pupils with equal points keep the server's order, so the signed-in
    /// pupil's row comes after others with the same points.
    /// </summary>
    static void Show(SchoolEvent schoolEvent, ClassScoreRow classScore, List<PupilScoreRow> pupils)
    {
        var board = new Leaderboard("NoPupils", "pupil");
        // Also passed to the certificates, which then speak of the rank within this class instead
        // of the whole event.
        var className = SchoolClass.FullNameOf(classScore.Grade, classScore.ClassName);
        Action? CertificateActionFor(PupilScoreRow pupil) =>
            schoolEvent.State == EventState.Over
                ? () => EventCertificate.Create(schoolEvent, pupil, className, isForStaff: false).Open()
                : null;
        // the server sends the signed-in pupil's own row last; sorting moves it to its position
        board.Show(pupils.OrderByDescending(pupil => pupil.Points).Select(pupil => CreateEntry(pupil, "", CertificateActionFor(pupil))));
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                className.AsLiteral(),
                () => Close(popup),
                new SceneObject("Class")
                {
                    Components = [new FillColumn(board) { Spacing = (0, 20) }],
                    Children =
                    [
                        SideBySide(
                            StatTile(
                                "EventPlace",
                                classScore.Rank == 0 ? "–" : NumberText.Format(classScore.Rank),
                                classScore.Rank == 0 ? Colours.Muted : Medals.TextColourOf(classScore.Rank)
                            ),
                            StatTile("Points", NumberText.Format(classScore.Points)),
                            StatTile("EventAverageShort", NumberText.Format(classScore.AveragePoints), Colours.Green),
                            StatTile("Pupils", NumberText.Format(classScore.PupilCount), Colours.Purple)
                        ),
                        board,
                    ],
                }
            )
        );
    }

    /// <summary>Creates a pupil's entry in a ranking. Signed-in pupils can only open their own certificates.</summary>
    public static LeaderboardEntry CreateEntry(PupilScoreRow pupil, string detail, Action? onShowCertificate)
    {
        // IsPupil is tested first, so the pupil row is read only for signed-in pupils, and no
        // entry is marked as own for staff.
        var isOwn = IsPupil && pupil.Id == CurrentUser.Pupil.Id;
        // The share of right answers is shown only for ranked pupils who are still there; the
        // others get a note in its place.
        var result =
            pupil.Rank == 0 || pupil.HasLeft
                ? BadgeInfoMgr.LeftSchoolNote(pupil.HasLeft)
                : Terms.Format("EventRight", NumberText.Format(pupil.RightPercent));
        // The action for the certificate can be null already, as it is before the event is over.
        // Here it is also dropped for pupils who look at somebody else's entry.
        return new(
            pupil.Rank,
            pupil.Name,
            LayoutDirection.JoinTexts(result, detail),
            BadgeInfoMgr.AvatarIllustration(pupil.Avatar),
            NumberText.Format(pupil.Points)
        )
        {
            IsOwn = isOwn,
            OnShowCertificate = isOwn || !IsPupil ? onShowCertificate : null,
        };
    }
}
