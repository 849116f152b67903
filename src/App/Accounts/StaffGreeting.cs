namespace Vantoq.App;

/// <summary>The names of the user and the school on the home screens of staff. They depend on the current language.</summary>
static class StaffGreeting
{
    /// <summary>
    /// The end of the key of a text for a user, such as "TeacherShe" in "HelloTeacherShe". The avatar 0 is a man, the others are women.
    /// </summary>
    public static string TermSuffixOf(AccountType? type, string? avatar) =>
        (type == AccountType.Supervisor ? "Supervisor" : "Teacher") + (avatar == "0" ? "He" : "She");

    /// <summary>Loads the names again in the background, because the language may have changed since the user signed in.</summary>
    public static void RefreshNames(SceneObject home, Action onRefreshed)
    {
        var (account, accountId) = (CurrentUser.Account, CurrentUser.Account.Id);
        ReplyRows rows = [];
        GeneralModel.generalGet(account, "accounts", StaffNameRow.Columns, Conditions.ForAccount(accountId), rows, message =>
        {
            // the user may have signed out before the reply
            if (AS_ErrorHandling.IsAnError(message) || home.IsDestroyed || account.Id != accountId || rows.Count == 0)
                return;
            var names = new StaffNameRow(rows[0]);
            (account["displayname"], CurrentUser.SchoolName) = (names.Name, names.SchoolName);
            onRefreshed();
        });
    }
}
