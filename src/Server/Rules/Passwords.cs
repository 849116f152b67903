namespace Vantoq.Server;

/// <summary>
/// Checks, stores and replaces the passwords of accounts. Programs send passwords encrypted (see <see cref="AesEncryption"/>); the server stores only
/// a <see cref="PasswordHash"/>. Replies never contain a password or a hash.
/// </summary>
static class Passwords
{
    public static RequestRefusedException TooManyGuesses => new($"{RefusalReasons.TooManyPasswords}, {RefusalReasons.TryAgainLater}");

    public static bool IsRight(Request r, long accountId, string storedHash, string encryptedPassword)
    {
        var limits = GuessLimitsFor(r, accountId);
        if (!limits.All(limit => r.TryAcquire(limit.Limit, limit.Key) || r.TryAcquire(r.School.Limits.GuessesBeyondLimit, limit.Key)))
            throw TooManyGuesses;
        // earlier versions kept blanks at the ends of new passwords, so the password is also checked with its blanks
        if (
            !r.Passwords.IsRight(storedHash, DecryptAndNormalise(encryptedPassword))
            && !r.Passwords.IsRight(storedHash, WithWesternDigits(AesEncryption.Decrypt(encryptedPassword)))
        )
            return false;
        foreach (var (limit, key) in limits)
            limit.Decrement(key);
        return true;
    }

    /// <summary>
    /// Returns the limits that count a wrong password from this request. A computer on which the account has signed in before has its own limit. All
    /// other computers share a limit, of which each network address can use only a part, so that an attacker doesn't lock the owner out elsewhere.
    /// </summary>
    static (RateLimit Limit, string Key)[] GuessLimitsFor(Request r, long accountId) =>
        KnownComputers.Contains(r, accountId)
            ? [(r.School.Limits.GuessesPerPlace, $"{accountId} at computer {r.ComputerId}")]
            :
            [
                (r.School.Limits.GuessesPerPlace, $"{accountId} from {r.ClientAddress}"),
                (r.School.Limits.GuessesAtUnknownPlaces, $"{accountId}"),
            ];

    /// <summary>
    /// Stores a new password, or removes the password if the new one is null. Ends the account's other sessions, and resets the counts of wrong
    /// passwords.
    /// </summary>
    public static void Change(Request r, long accountId, string? encryptedPassword)
    {
        var owner = (AccountType)r.Db.QueryNumber($"SELECT type FROM accounts WHERE id = {accountId}");
        r.Db.Execute(
            $"UPDATE accounts SET password_hash = {(encryptedPassword == null ? null : HashNew(r, encryptedPassword, owner))} WHERE id = {accountId}"
        );
        Sessions.EndOthers(r, accountId);
        KnownComputers.RemoveAll(r.Db, accountId);
        MailLinks.Invalidate(r.Db, accountId, LinkKind.Password);
        r.School.Limits.ResetGuesses(accountId, r.Now);
    }

    /// <summary>
    /// Stores a new password for somebody who has forgotten the old one, and removes the parents' password. Families that sign in through Facebook or
    /// Apple have only a parents' password, so the new password replaces that.
    /// </summary>
    public static void Reset(Database db, long accountId, string password)
    {
        var (ownHash, parentsHash) =
            ProviderSignIn.PasswordPlaceholderOf(db, accountId) == ""
                ? (HashPlainText(password), null)
                : ((string?)null, HashPlainText(password));
        db.Execute($"UPDATE accounts SET password_hash = {ownHash}, internal_hash = {parentsHash} WHERE id = {accountId}");
        db.Execute($"DELETE FROM sessions WHERE account_id = {accountId}");
        KnownComputers.RemoveAll(db, accountId);
        MailLinks.Invalidate(db, accountId, LinkKind.Password);
        MailLinks.Invalidate(db, accountId, LinkKind.ParentsPassword);
    }

    /// <summary>Stores a new parents' password, and closes the parental lock in all sessions, since children may have seen the old one.</summary>
    public static void ChangeParentsPassword(Request r, long accountId, string encryptedPassword)
    {
        r.Db.Execute(
            $"UPDATE accounts SET internal_hash = {HashNew(r, encryptedPassword, kind: LinkKind.ParentsPassword)} WHERE id = {accountId}"
        );
        r.Db.Execute($"UPDATE sessions SET unlocked = 0 WHERE account_id = {accountId}");
        MailLinks.Invalidate(r.Db, accountId, LinkKind.ParentsPassword);
    }

    /// <summary>Returns the hash for a new password that a program has sent.</summary>
    public static string HashNew(
        Request r,
        string encryptedPassword,
        AccountType owner = AccountType.Family,
        LinkKind kind = LinkKind.Password
    )
    {
        if (!IsStorable(encryptedPassword))
            throw new RequestRefusedException($"{RefusalReasons.PasswordNotStored}, choose another one");
        var password = DecryptAndNormalise(encryptedPassword);
        return PasswordRule.IsTooShort(password, kind == LinkKind.ParentsPassword ? null : owner)
            ? throw new RequestRefusedException(RefusalReasons.PasswordTooShort)
            : r.Passwords.Hash(password, kind);
    }

    public static bool IsStorable(string encryptedPassword) =>
        encryptedPassword.Length <= 1000 && DecryptAndNormalise(encryptedPassword) != "";

    /// <summary>Returns the hash for a password that isn't encrypted, such as one that was typed at the server's computer.</summary>
    public static string HashPlainText(string password) => PasswordHash.Create(Normalise(password));

    /// <summary>Decrypts a password that a program has sent. The result is empty if the text can't be decrypted.</summary>
    static string DecryptAndNormalise(string encryptedPassword) => Normalise(AesEncryption.Decrypt(encryptedPassword));

    /// <summary>Removes blanks at the ends, which nobody sees, and replaces Arabic digits.</summary>
    static string Normalise(string password) => WithWesternDigits(password.Trim());

    /// <summary>Replaces the digits of other scripts: an Arabic keyboard types ١٢٣٤ for 1234.</summary>
    public static string WithWesternDigits(string text) =>
        string.Concat(text.Select(character => char.IsDigit(character) ? (char)('0' + (int)char.GetNumericValue(character)) : character));
}
