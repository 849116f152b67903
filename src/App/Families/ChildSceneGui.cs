namespace Vantoq.App;

/// <summary>
/// The home of a child that practises at home. It looks like every pupil's home; a child that comes in through its family's
/// account finds the way back there.
/// </summary>
public static class ChildSceneGui
{
    /// <summary>From now on results belong to this child.</summary>
    public static void Take(ChildRow child)
    {
        var account = SignedIn.Account;
        SignedIn.PupilRows =
        [
            [
                child.Id,
                account["id"] ?? "",
                child.Name,
                "",
                child.Grade,
                NumberText.Of(child.Avatar),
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
        (SignedIn.PupilId, SignedIn.Grade, SignedIn.IsOnTour) = (child.Id, child.Grade, false);
        SignedIn.IsAtChildsHome = true;
    }

    public static void BackToFamily() => Screens.Open(Screens.FamilyHome);
}
