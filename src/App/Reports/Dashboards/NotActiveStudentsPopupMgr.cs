using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The pupils of a grade or a class who haven't practised, with their last visits.</summary>
static class NotActiveStudentsPopupMgr
{
    public static void Open(string group, List<InactivePupilRow> pupils)
    {
        var list = new Listing<InactivePupilRow>(
            new()
            {
                Term = "Pupils",
                EmptyTerm = "AllHavePractised",
                EmptyIllustration = "trophy",
                Row = pupil => new(pupil.Name, Side.Joined(ClassOf(pupil), LastVisitOf(pupil)), BadgeInfoMgr.AvatarPicture(pupil.Avatar)),
                Filters =
                    pupils.DistinctBy(ClassOf).Count() < 2
                        ? []
                        : [new("AllClasses", ClassOf) { Order = pupil => SchoolClass.OrderOf(pupil.Grade, pupil.ClassName) }],
            }
        );
        list.Show(pupils);
        SceneObject sheet = null!;
        sheet = Popup.Show(Sheet(Terms.Filled("InactiveOf", group), () => Close(sheet), list));
    }

    static string LastVisitOf(InactivePupilRow pupil) =>
        pupil.HasLeft ? Terms.Get("HasLeft")
        : pupil.LastLogin == "" ? Terms.Get("NeverSignedIn")
        : Terms.Filled("LastVisit", TimeText.Day(Times.ReadDay(pupil.LastLogin)));

    static string ClassOf(InactivePupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);
}
