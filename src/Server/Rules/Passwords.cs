namespace Vantoq.Server;

/// <summary>
/// Passwords come in the form in which programs send them, see <see cref="AesEncryption"/>, and are stored as a <see cref="PasswordHash"/>. No reply holds either.
/// </summary>
static class Passwords
{
    public static Refusal TooMany => new($"{Reasons.TooManyPasswords}, {Reasons.Later}");

    public static bool IsRight(Request r, long account, string stored, string given)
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
    static (RateLimit Limit, string Key)[] GuessesOf(Request r, long account) =>
        KnownComputers.Have(r, account)
            ? [(r.School.Limits.GuessesOfPlace, $"{account} at computer {r.Computer}")]
            : [(r.School.Limits.GuessesOfPlace, $"{account} from {r.ClientAddress}"), (r.School.Limits.Guesses, $"{account}")];

    /// <summary>
    /// Stores a new password. Whoever signed in with the old one is signed out, and wrong passwords that were counted no longer keep anybody out.
    /// </summary>
    public static void Change(Request r, long account, string? given)
    {
        r.Db.Run($"UPDATE accounts SET password_hash = {(given == null ? null : New(r, given))} WHERE id = {account}");
        Sessions.EndOthers(r, account);
        KnownComputers.Forget(r.Db, account);
        MailLinks.End(r.Db, account, LinkKind.Password);
        r.School.Limits.ForgetGuesses(account, r.Now);
    }

    /// <summary>
    /// Replaces a forgotten password. The parents' one goes, too, and they choose another when they come in. Families that sign in through Facebook or Apple
    /// only have the parents' password, so that one is replaced.
    /// </summary>
    public static void Replace(Database db, long account, string password)
    {
        var (own, parents) = ProviderSignIn.InPlaceOfPassword(db, account) == "" ? (Hash(password), null) : ((string?)null, Hash(password));
        db.Run($"UPDATE accounts SET password_hash = {own}, internal_hash = {parents} WHERE id = {account}");
        db.Run($"DELETE FROM sessions WHERE account_id = {account}");
        KnownComputers.Forget(db, account);
        MailLinks.End(db, account, LinkKind.Password);
        MailLinks.End(db, account, LinkKind.ParentsPassword);
    }

    /// <summary>Stores a new parents' password, and closes the parents' lock everywhere: children may have seen the old one.</summary>
    public static void ChangeParents(Request r, long account, string given)
    {
        r.Db.Run($"UPDATE accounts SET internal_hash = {New(r, given, LinkKind.ParentsPassword)} WHERE id = {account}");
        r.Db.Run($"UPDATE sessions SET unlocked = 0 WHERE account_id = {account}");
        MailLinks.End(r.Db, account, LinkKind.ParentsPassword);
    }

    /// <summary>The hash for a new password that a program has sent.</summary>
    public static string New(Request r, string given, LinkKind kind = LinkKind.Password) =>
        IsStorable(given) ? r.Passwords.Hash(Typed(given), kind) : throw new Refusal($"{Reasons.PasswordNotStored}, choose another one");

    public static bool IsStorable(string given) => given.Length <= 1000 && Typed(given) != "";

    /// <summary>The form in which a password is stored that was typed at the server's computer.</summary>
    public static string Hash(string password) => PasswordHash.Of(Counting(password));

    /// <summary>The password that a program has sent; empty if it wasn't encrypted with this school's keys.</summary>
    static string Typed(string given) => Counting(AesEncryption.Decrypt(given));

    /// <summary>Nobody sees a blank at the end of a password.</summary>
    static string Counting(string password) => WithPlainDigits(password.Trim());

    /// <summary>١٢٣٤ is 1234 on an Arabic keyboard.</summary>
    public static string WithPlainDigits(string text) =>
        string.Concat(text.Select(sign => char.IsDigit(sign) ? (char)('0' + (int)char.GetNumericValue(sign)) : sign));
}
