using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How the pupils of one class stand in an event.</summary>
static class EventClassBoard
{
    static AS_AccountInfo Account => SignedIn.Account;
    static bool IsPupil => SignedIn.IsPupil;

    public static void Open(ErrorProvider panel, SchoolEvent shown, ClassScoreRow group) =>
        panel.Ask(
            (rows, callback) =>
            {
                if (IsPupil)
                    EventsController.TryGetEventClassStudents(Account, shown.Id, group.Class, SignedIn.Pupil.Account, rows, callback);
                else
                    EventsController.TryGetStudentsEventClass(Account, shown.Id, group.Class, rows, callback);
            },
            rows => Show(shown, group, rows.ConvertAll(row => new PupilScoreRow(row)))
        );

    static void Show(SchoolEvent shown, ClassScoreRow group, List<PupilScoreRow> pupils)
    {
        var board = new Board("NoPupils", "pupil");
        var name = SchoolClass.FullNameOf(group.Grade, group.Name);
        Action? CertificateOf(PupilScoreRow one) =>
            shown.State == EventState.Over ? () => EventCertificate.Of(shown, one, name, isForStaff: false).Open() : null;
        // the server puts the pupil's own row last; here it stands at its place
        board.Show(pupils.OrderByDescending(one => one.Points).Select(one => LineOf(one, "", CertificateOf(one))));
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                name.AsWritten(),
                () => Close(sheet),
                new SceneObject("Class")
                {
                    Components = [new FillColumn(board) { Spacing = (0, 20) }],
                    Children =
                    [
                        Beside(
                            StatTile(
                                "EventPlace",
                                group.Place == 0 ? "–" : NumberText.Of(group.Place),
                                group.Place == 0 ? Colours.Faint : Medals.InkOf(group.Place)
                            ),
                            StatTile("Points", NumberText.Of(group.Points)),
                            StatTile("EventAverageShort", NumberText.Of(group.Average), Colours.Green),
                            StatTile("Pupils", NumberText.Of(group.Pupils), Colours.Purple)
                        ),
                        board,
                    ],
                }
            )
        );
    }

    /// <summary>Pupils see certificates of their own only.</summary>
    public static BoardLine LineOf(PupilScoreRow one, string detail, Action? certificate)
    {
        var isOwn = IsPupil && one.Id == SignedIn.Pupil.Id;
        var about =
            one.Place == 0 || one.HasLeft ? BadgeInfoMgr.HasLeft(one.HasLeft) : Terms.Filled("EventRight", NumberText.Of(one.Right));
        return new(one.Place, one.Name, Side.Joined(about, detail), BadgeInfoMgr.AvatarPicture(one.Avatar), NumberText.Of(one.Points))
        {
            IsOwn = isOwn,
            Award = isOwn || !IsPupil ? certificate : null,
        };
    }
}
