namespace Vantoq.Server;

/// <summary>Opens an existing school for commands at the server's computer, even while its server runs.</summary>
sealed class ExistingSchool : IDisposable
{
    readonly Database db;

    public ExistingSchool(ServerSettings settings)
    {
        if (!SchoolDatabase.ExistsIn(settings.DataFolder))
            throw new FileNotFoundException($"There is no school in {settings.DataFolder}. If it lies elsewhere, add --DataFolder.");
        db = new(SchoolDatabase.PathIn(settings.DataFolder));
        try
        {
            if (db.SchemaVersion != Schema.NewestVersion)
                throw new InvalidDataException($"{db.FilePath} comes from another version of the server. Let this one run once first.");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public IEnumerable<string> Administrators =>
        db.Query($"SELECT username FROM accounts WHERE type = {AccountType.Administrator} AND active ORDER BY id").Select(row => row[0]);

    /// <summary>Sets a new password without asking for the old one. Returns the account's name.</summary>
    /// <param name="accountName">A user name, an email address or, for families without a user name, the number that the program shows them.</param>
    /// <param name="askForPassword">Called with the account's name and type to ask for the new password.</param>
    public string SetPassword(string accountName, Func<string, AccountType, string> askForPassword)
    {
        var account = db.QueryFirst(
            $"""
            SELECT id, coalesce(username, display_name), type FROM accounts
            WHERE username = {accountName.Trim()} OR email = {accountName.Trim()} OR username IS NULL AND active AND id = {accountName.Trim()} ORDER BY username = {accountName.Trim()} DESC
            """
        ) ?? throw new ArgumentException($"There is no account with the user name \"{accountName}\". {ListOfAdministrators}");
        var newPassword = askForPassword(account[1], (AccountType)account.NumberAt(2));
        db.InTransaction(() => Passwords.Reset(db, account.NumberAt(0), newPassword));
        return account[1];
    }

    public string ListOfAdministrators => $"The school's administrators are: {string.Join(", ", Administrators)}.";

    public void Dispose() => WriteAheadLog.CloseDatabase(db);
}
