namespace Vantoq.Server;

/// <summary>
/// Replaces the passwords of the first release by hashes before anybody signs in: they were only encrypted, and the school's keys open them. Nothing is left
/// of them in the school's file. An interrupted start goes on where it was.
/// </summary>
sealed class PasswordMigration(Database db, Action<string> log)
{
    /// <summary>A setting that exists as long as the school's file may hold a trace of readable passwords.</summary>
    const string Check = "cipher_check";
    const int AtOnce = 100;

    public static bool IsNeeded(Database db) => db.Any($"SELECT 1 FROM settings WHERE name = {Check}");

    /// <summary>With another school's keys nobody could sign in any more.</summary>
    public static bool KeysFit(Database db) =>
        !IsNeeded(db) || db.Text($"SELECT value FROM settings WHERE name = {Check}") == AesEncryption.Encrypt("");

    /// <summary>Removes the passwords from a copy that is kept beside the school. Whoever goes back to it sets new ones.</summary>
    public static void RemovePasswords(Database copy)
    {
        if (copy.Any($"SELECT 1 FROM pragma_table_info('accounts') WHERE name = 'password_cipher'"))
            copy.Run($"UPDATE accounts SET password_cipher = NULL, internal_cipher = NULL");
        else
            copy.Run($"UPDATE accounts SET password_hash = NULL, internal_hash = NULL"); // an earlier start was interrupted after it had renamed the columns
        copy.Run($"VACUUM");
    }

    public void Replace()
    {
        ReplaceThoseOfDemonstration();
        Replace($"password_hash", "passwords");
        Replace($"internal_hash", "parents' passwords");
        // what was replaced or deleted lies in the file until its place is needed
        db.Run($"VACUUM");
        db.Run($"PRAGMA wal_checkpoint(TRUNCATE)");
        db.Run($"DELETE FROM settings WHERE name = {Check}");
    }

    /// <summary>Replaces the passwords that came with the demonstration school. All are the same, so one hash does.</summary>
    void ReplaceThoseOfDemonstration() =>
        db.InTransaction(() =>
        {
            const string password = "1234";
            FormattableString theirs =
                $"password_hash = {AesEncryption.Encrypt(password)} AND created = (SELECT min(created) FROM accounts)";
            if (!db.Any($"SELECT 1 FROM accounts WHERE username = 'salma' AND {theirs}"))
                return;
            var hash = Passwords.Hash(password);
            db.Run($"UPDATE accounts SET password_hash = {hash} WHERE {theirs}");
            db.Run($"INSERT INTO settings (name, value) VALUES ({DemonstrationPeople.PasswordSetting}, {hash})");
        });

    void Replace(FormattableString column, string what)
    {
        var left = db.Read($"SELECT id, {column} FROM accounts WHERE {column} IS NOT NULL").Where(row => !PasswordHash.Is(row[1])).ToList();
        for (int done = 0; done < left.Count; done += AtOnce)
        {
            log($"Passwords get a safer form, which takes a while once: {done} of {left.Count} {what}.");
            var hashed = left.Skip(done)
                .Take(AtOnce)
                .AsParallel()
                .Select(row => (Id: row.Number(0), Hash: Passwords.Hash(Typed(row[1]))))
                .ToList();
            db.InTransaction(() => hashed.ForEach(one => db.Run($"UPDATE accounts SET {column} = {one.Hash} WHERE id = {one.Id}")));
        }
    }

    /// <summary>The password as it was typed. Some very old ones were stored like that.</summary>
    static string Typed(string stored) => AesEncryption.Decrypt(stored) is { Length: > 0 } password ? password : stored;
}
