namespace Vantoq.Server;

/// <summary>
/// Replaces the passwords of the first release by hashes, before anybody signs in. The first release only encrypted passwords, so the school's keys
/// can decrypt them. If the server is stopped meanwhile, its next start replaces the remaining passwords.
/// </summary>
sealed class PasswordMigration(Database db, Action<string> log)
{
    /// <summary>The name of a setting that exists as long as the database may hold passwords that can be decrypted.</summary>
    const string KeyCheckSetting = "cipher_check";
    const int BatchSize = 100;

    public static bool IsNeeded(Database db) => db.Exists($"SELECT 1 FROM settings WHERE name = {KeyCheckSetting}");

    /// <summary>Whether the school's keys can decrypt its old passwords. With other keys, nobody could sign in any more.</summary>
    public static bool AreKeysRight(Database db) =>
        !IsNeeded(db) || db.QueryText($"SELECT value FROM settings WHERE name = {KeyCheckSetting}") == AesEncryption.Encrypt("");

    /// <summary>
    /// Removes all passwords from the copy of the database that is made before a migration. Whoever restores this copy has to set new passwords.
    /// </summary>
    public static void RemovePasswords(Database copy)
    {
        // if an earlier start was interrupted, the columns may already have their new names
        if (copy.Exists($"SELECT 1 FROM pragma_table_info('accounts') WHERE name = 'password_cipher'"))
            copy.Execute($"UPDATE accounts SET password_cipher = NULL, internal_cipher = NULL");
        else
            copy.Execute($"UPDATE accounts SET password_hash = NULL, internal_hash = NULL");
        copy.Execute($"VACUUM");
    }

    public void ReplaceAll()
    {
        ReplaceDemonstrationPasswords();
        ReplaceInColumn($"password_hash", "passwords");
        ReplaceInColumn($"internal_hash", "parents' passwords");
        // rebuilds the database file, which still contains parts of replaced and deleted passwords
        db.Execute($"VACUUM");
        db.Execute($"PRAGMA wal_checkpoint(TRUNCATE)");
        db.Execute($"DELETE FROM settings WHERE name = {KeyCheckSetting}");
    }

    /// <summary>Replaces the passwords that came with the demonstration school. They are all the same, so one hash is enough.</summary>
    void ReplaceDemonstrationPasswords() =>
        db.InTransaction(() =>
        {
            const string password = "1234";
            FormattableString demonstrationAccounts =
                $"password_hash = {AesEncryption.Encrypt(password)} AND created = (SELECT min(created) FROM accounts)";
            if (!db.Exists($"SELECT 1 FROM accounts WHERE username = 'salma' AND {demonstrationAccounts}"))
                return;
            var hash = Passwords.HashPlainText(password);
            db.Execute($"UPDATE accounts SET password_hash = {hash} WHERE {demonstrationAccounts}");
            db.Execute($"INSERT INTO settings (name, value) VALUES ({DemonstrationPeople.PasswordSetting}, {hash})");
        });

    void ReplaceInColumn(FormattableString column, string description)
    {
        var rowsToReplace = db.Query($"SELECT id, {column} FROM accounts WHERE {column} IS NOT NULL")
            .Where(row => !PasswordHash.IsHash(row[1]))
            .ToList();
        for (int doneCount = 0; doneCount < rowsToReplace.Count; doneCount += BatchSize)
        {
            log($"Passwords get a safer form, which takes a while once: {doneCount} of {rowsToReplace.Count} {description}.");
            var hashed = rowsToReplace
                .Skip(doneCount)
                .Take(BatchSize)
                .AsParallel()
                .Select(row => (Id: row.NumberAt(0), Hash: Passwords.HashPlainText(DecryptOrKeep(row[1]))))
                .ToList();
            db.InTransaction(() =>
                hashed.ForEach(account => db.Execute($"UPDATE accounts SET {column} = {account.Hash} WHERE id = {account.Id}"))
            );
        }
    }

    /// <summary>Decrypts a stored password. Some very old passwords weren't encrypted, and are returned as they are.</summary>
    static string DecryptOrKeep(string stored) => AesEncryption.Decrypt(stored) is { Length: > 0 } password ? password : stored;
}
