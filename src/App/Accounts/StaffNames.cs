namespace Vantoq.App;

/// <summary>What the homes of a school's staff call people and the school. Names come in the language of the moment, which may have changed since signing in.</summary>
static class StaffNames
{
    /// <summary>How the keys of texts about somebody end, such as "TeacherShe". The first avatar is a man.</summary>
    public static string KindOf(AccountType? type, string? avatar) =>
        (type == AccountType.Supervisor ? "Supervisor" : "Teacher") + (avatar == "0" ? "He" : "She");

    /// <summary>Asks for the names again in the background.</summary>
    public static void AskAnew(SceneObject home, Action show)
    {
        var (me, id) = (SignedIn.Account, SignedIn.Account.Id);
        ReplyRows rows = [];
        GeneralModel.generalGet(me, "accounts", StaffNameRow.Columns, Conditions.OfAccount(id), rows, message =>
        {
            // the answer may come after somebody has signed out
            if (AS_ErrorHandling.IsAnError(message) || home.IsDestroyed || me.Id != id || rows.Count == 0)
                return;
            var names = new StaffNameRow(rows[0]);
            (me["displayname"], SignedIn.SchoolName) = (names.Name, names.School);
            show();
        });
    }
}
