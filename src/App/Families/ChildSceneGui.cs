namespace Vantoq.App;

/// <summary>
/// Prepares the home screen of a child of a family. The screen is the same as for other pupils, with a button that leads back to the family's home.
/// </summary>
public static class ChildSceneGui
{
    /// <summary>Makes the child the current pupil, to whom results belong from now on.</summary>
    public static void SelectChild(ChildRow child)
    {
        var account = CurrentUser.Account;
        // columns as in PupilRow: 0 pupil's id, 1 account's id, 2 name, 4 grade, 5 avatar, 7 user name, 8 school's id ("-1" for none), 12 country
        CurrentUser.PupilReply =
        [
            [
                child.Id,
                account["id"] ?? "",
                child.Name,
                "",
                child.Grade,
                NumberText.Format(child.Avatar),
                "0",
                child.Username,
                "-1",
                "",
                "",
                "",
                account["country"] ?? "",
                "",
            ],
        ];
        (CurrentUser.PupilId, CurrentUser.Grade, CurrentUser.IsBrowsingLessons) = (child.Id, child.Grade, false);
        CurrentUser.IsViewingChild = true;
    }

    public static void OpenFamilyHome() => Screens.Open(Screens.FamilyHome);
}
