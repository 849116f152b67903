namespace Vantoq.Server;

/// <summary>Opens an existing school for commands that are typed at the server's computer, also while its server runs.</summary>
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
            if (db.Version != Schema.Newest)
                throw new InvalidDataException($"{db.File} comes from another version of the server. Let this one run once first.");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public IEnumerable<string> Administrators =>
        db.Read($"SELECT username FROM accounts WHERE type = {AccountType.Administrator} AND active ORDER BY id").Select(row => row[0]);

    /// <summary>Sets a new password, without asking for the old one or that of the parents. Returns the account's name.</summary>
    /// <param name="name">A user name or a mail address, or the number that the program shows to families without a user name.</param>
    /// <param name="password">Asks for the new password, once the account is found.</param>
    public string GivePassword(string name, Func<string, string> password)
    {
        var account = db.First(
            $"""
            SELECT id, coalesce(username, display_name) FROM accounts
            WHERE username = {name.Trim()} OR email = {name.Trim()} OR username IS NULL AND active AND id = {name.Trim()} ORDER BY username = {name.Trim()} DESC
            """
        ) ?? throw new ArgumentException($"There is no account with the user name \"{name}\". {WhoAdministers}");
        var typed = password(account[1]);
        db.InTransaction(() => Passwords.Replace(db, account.Number(0), typed));
        return account[1];
    }

    public string WhoAdministers => $"The school's administrators are: {string.Join(", ", Administrators)}.";

    public void Dispose() => WriteAheadLog.Leave(db);
}
