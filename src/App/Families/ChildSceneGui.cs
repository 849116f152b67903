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
        var account = LoginManager.accountInfo;
        StudentGUI.studentInfo = [[child.Id, account["id"] ?? "", child.Name, child.PasswordCipher, child.Grade, NumberText.Of(child.Avatar), "0",
            child.Username, "-1", "", "", "", account["country"] ?? "", ""]];
        (StudentEnterGUI.studid, UnitsViewer.gradechosenID, UnitsViewer.isTour) = (child.Id, child.Grade, false);
        UserRolesAndPermissions.studentFromParentScene = true;
    }
    public static void BackToFamily()
    {
        StudentGUI.studentInfo = [];
        Transition.LoadLevel(StudentEnterGUI.Scene);
    }
}
