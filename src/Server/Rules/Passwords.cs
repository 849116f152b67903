namespace Vantoq.Server;

/// <summary>
/// Passwords come in the form in which programs send them, see <see cref="AesEncryption"/>, and are stored as a <see cref="PasswordHash"/>. No reply holds either.
/// </summary>
static class Passwords
{
    public static Refusal TooMany => new($"{Reasons.TooManyPasswords}, {Reasons.Later}");

    public static bool Right(Request r, long account, string stored, string given)
    {
        var guesses = GuessesOf(r, account);
        if (!guesses.All(one => r.LetsThrough(one.Limit, one.Key) || r.LetsThrough(r.School.Limits.LateGuesses, one.Key)))
            throw TooMany;
        // earlier versions stored blanks at the ends, too
        if (!r.Passwords.IsRight(stored, Typed(given)) && !r.Passwords.IsRight(stored, WithPlainDigits(AesEncryption.Decrypt(given))))
            return false;
        foreach (var (limit, key) in guesses)
            limit.TakeBack(key);
        return true;
    }

    /// <summary>
    /// A computer where the account has signed in before has tries of its own; all others share some, of which no address gets more than a part: whoever
    /// guesses at one place keeps nobody out at another. Where the tries are used up, there is still one a minute.
    /// </summary>
    static (Throttle Limit, string Key)[] GuessesOf(Request r, long account) =>
        KnownComputers.Have(r, account)
            ? [(r.School.Limits.GuessesOfPlace, $"{account} at computer {r.Computer}")]
            : [(r.School.Limits.GuessesOfPlace, $"{account} from {r.From}"), (r.School.Limits.Guesses, $"{account}")];

    /// <summary>Whoever came in with the old password is out again, and whoever has the new one comes in, however many wrong ones there were.</summary>
    public static void Change(Request r, long account, string? given)
    {
        r.Db.Run($"UPDATE accounts SET password_hash = {(given == null ? null : New(r, given))} WHERE id = {account}");
        Sessions.EndOthers(r, account);
        KnownComputers.Forget(r.Db, account);
        MailLinks.End(r.Db, account, LinkKind.Password);
        r.School.Limits.ForgetGuesses(account, r.Now);
    }

    /// <summary>
    /// For somebody who has forgotten it. Parents may have forgotten their own, too, and choose another one when they come in. Those who come through another
    /// service have no other than their own.
    /// </summary>
    public static void Replace(Database db, long account, string password)
    {
        var (own, parents) = OutsideSignIn.InPlaceOfPassword(db, account) == "" ? (Hash(password), null) : ((string?)null, Hash(password));
        db.Run($"UPDATE accounts SET password_hash = {own}, internal_hash = {parents} WHERE id = {account}");
        db.Run($"DELETE FROM sessions WHERE account_id = {account}");
        KnownComputers.Forget(db, account);
        MailLinks.End(db, account, LinkKind.Password);
        MailLinks.End(db, account, LinkKind.ParentsPassword);
    }

    /// <summary>Children who have seen the old one stay outside.</summary>
    public static void ChangeParents(Request r, long account, string given)
    {
        r.Db.Run($"UPDATE accounts SET internal_hash = {New(r, given, LinkKind.ParentsPassword)} WHERE id = {account}");
        r.Db.Run($"UPDATE sessions SET unlocked = 0 WHERE account_id = {account}");
        MailLinks.End(r.Db, account, LinkKind.ParentsPassword);
    }

    /// <summary>The form in which a new one is stored.</summary>
    public static string New(Request r, string given, LinkKind kind = LinkKind.Password) =>
        IsStorable(given) ? r.Passwords.Hash(Typed(given), kind) : throw new Refusal($"{Reasons.PasswordNotStored}, choose another one");

    public static bool IsStorable(string given) => given.Length <= 1000 && Typed(given) != "";

    /// <summary>The form in which a password is stored that was typed at the server's computer.</summary>
    public static string Hash(string password) => PasswordHash.Of(Counting(password));

    /// <summary>Nothing, if it wasn't enciphered with this school's keys: only what somebody has typed counts.</summary>
    static string Typed(string given) => Counting(AesEncryption.Decrypt(given));

    /// <summary>Nobody sees a blank at the end of a password.</summary>
    static string Counting(string password) => WithPlainDigits(password.Trim());

    /// <summary>١٢٣٤ is 1234 on an Arabic keyboard.</summary>
    public static string WithPlainDigits(string text) =>
        string.Concat(text.Select(sign => char.IsDigit(sign) ? (char)('0' + (int)char.GetNumericValue(sign)) : sign));
}
