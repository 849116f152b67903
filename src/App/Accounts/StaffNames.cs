namespace Vantoq.App;

/// <summary>What the homes of a school's staff call people and the school. Names come in the language of the moment, which may have changed since signing in.</summary>
static class StaffNames
{
    /// <summary>Texts about somebody end so in their keys. The first avatar is a man.</summary>
    public static string KindOf(AccountType? type, string? avatar) =>
        (type == AccountType.Supervisor ? "Supervisor" : "Teacher") + (avatar == "0" ? "He" : "She");

    /// <summary>Nobody needs to wait for this.</summary>
    public static void AskAnew(SceneObject home, Action show)
    {
        var (me, id) = (SignedIn.Account, SignedIn.Account.Id);
        ReplyRows rows = [];
        GeneralModel.generalGet(me, "accounts", StaffNameRow.Columns, Conditions.OfAccount(id), rows, message =>
        {
            // whoever has signed out meanwhile leaves nothing behind
            if (AS_ErrorHandling.IsAnError(message) || home.IsDestroyed || me.Id != id || rows.Count == 0)
                return;
            var names = new StaffNameRow(rows[0]);
            (me["displayname"], SignedIn.SchoolName) = (names.Name, names.School);
            show();
        });
    }
}
