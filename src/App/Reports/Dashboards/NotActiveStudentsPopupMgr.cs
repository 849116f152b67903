/*
 * Shows rows that the caller has already loaded as a searchable list in a full-screen popup. A
 * filter by class is offered only if the rows span at least two classes, as they can for a whole
 * grade.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup that lists the pupils of a grade or class who haven't practised, with their last visits.</summary>
static class NotActiveStudentsPopupMgr
{
    public static void Open(string groupName, List<InactivePupilRow> pupils)
    {
        var list = new SearchableList<InactivePupilRow>(
            new()
            {
                Term = "Pupils",
                EmptyListTerm = "AllHavePractised",
                EmptyListIllustration = "trophy",
                ContentOf = pupil =>
                    new(
                        pupil.Name,
                        LayoutDirection.JoinTexts(ClassOf(pupil), LastVisitOf(pupil)),
                        BadgeInfoMgr.AvatarIllustration(pupil.Avatar)
                    ),
                Filters =
                    pupils.DistinctBy(ClassOf).Count() < 2
                        ? []
                        : [new("AllClasses", ClassOf) { SortKeyOf = pupil => SchoolClass.SortKeyOf(pupil.Grade, pupil.ClassName) }],
            }
        );
        list.ShowItems(pupils);
        // Declared before it gets its value, because the action that closes the popup captures
        // this variable and reads it only when it runs.
        SceneObject popup = null!;
        popup = Popup.Show(FullScreenPopup(Terms.Format("InactiveOf", groupName), () => Close(popup), list));
    }

    /// <summary>
    /// The order matters: a pupil who has left gets that text whatever the last login is, and an
    /// empty login must not reach ParseDay.
    /// </summary>
    static string LastVisitOf(InactivePupilRow pupil) =>
        pupil.HasLeft ? Terms.Get("HasLeft")
        : pupil.LastLogin == "" ? Terms.Get("NeverSignedIn")
        : Terms.Format("LastVisit", TimeText.Date(Times.ParseDay(pupil.LastLogin)));

    static string ClassOf(InactivePupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);
}
