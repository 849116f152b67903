namespace Vantoq.Server;

/// <summary>Passwords are stored as the program has enciphered them, since screens need them back: see <see cref="AesEncryption"/>.</summary>
static class Passwords
{
    public static Refusal TooMany => new("too many wrong passwords, try again in a minute");

    /// <summary>
    /// After five wrong ones in a row the account takes none from this computer for the rest of the minute. Those that it hasn't signed in on
    /// share a few tries more, since a thief can name as many computers as he likes.
    /// </summary>
    public static bool Right(Request r, long account, string stored, string given)
    {
        var here = $"{account} from {r.From}{(r.Computer == "" ? "" : $", computer {r.Computer}")}";
        if (!r.School.WrongPasswords.LetsThrough(here, r.Now)) throw TooMany;
        var isRight = KnownComputers.Have(r, account) ? AesEncryption.IsRight(stored, given) : IsGuessed(r.School, $"{account}", r.Now, stored, given);
        if (isRight) r.School.WrongPasswords.Forget(here);
        return isRight;
    }
    static bool IsGuessed(SchoolState school, string account, DateTime now, string stored, string given)
    {
        // after a day's tries there is one a minute
        var share = school.GuessesOfDay.LetsThrough(account, now) ? 1 : SchoolState.GuessesOfMinute;
        if (!school.GuessedPasswords.LetsThrough(account, now, share)) throw TooMany;
        if (!AesEncryption.IsRight(stored, given)) return false;
        school.GuessedPasswords.TakeBack(account, share);
        school.GuessesOfDay.TakeBack(account);
        return true;
    }

    /// <summary>
    /// Comes with an account's other data, from a screen behind the family's lock. Everybody else must know the old password to get another one, and so sends both elsewhere.
    /// </summary>
    public static void Give(Request r, string cipher)
    {
        var account = r.Db.First($"SELECT password_cipher, internal_cipher FROM accounts WHERE id = {r.Me.Id}")!;
        var isOpen = r.Me.Type == AccountType.Family && (account[1] == "" || Sessions.IsUnlocked(r));
        if (!isOpen && account[0] != "" && account[0] != cipher) throw new Refusal("the old password is needed");
        Change(r, r.Me.Id, cipher);
    }

    /// <summary>Whoever came in with the old password is out again.</summary>
    public static void Change(Request r, long account, string? cipher)
    {
        if (cipher != null) Storable(cipher);
        if (r.Db.Run($"UPDATE accounts SET password_cipher = {cipher} WHERE id = {account} AND password_cipher IS NOT {cipher}") == 1)
        {
            Sessions.EndOthers(r, account);
            KnownComputers.Forget(r.Db, account);
        }
        MailLinks.End(r.Db, account, LinkKind.Password);
    }

    /// <summary>For somebody who has forgotten it. Parents may have forgotten their own, too, and choose another one when they come in.</summary>
    public static void Replace(Database db, long account, string cipher)
    {
        db.Run($"UPDATE accounts SET password_cipher = {Storable(cipher)}, internal_cipher = NULL WHERE id = {account}");
        db.Run($"DELETE FROM sessions WHERE account_id = {account}");
        KnownComputers.Forget(db, account);
        MailLinks.End(db, account, LinkKind.Password);
        MailLinks.End(db, account, LinkKind.ParentsPassword);
    }

    /// <summary>Children who have seen the old one stay outside.</summary>
    public static void ChangeParents(Request r, long account, string cipher)
    {
        r.Db.Run($"UPDATE accounts SET internal_cipher = {Storable(cipher)} WHERE id = {account}");
        r.Db.Run($"UPDATE sessions SET unlocked = 0 WHERE account_id = {account}");
        MailLinks.End(r.Db, account, LinkKind.ParentsPassword);
    }

    /// <summary>A cipher text can't be changed on its way out, so one that the program would take for a failure isn't stored.</summary>
    public static string Storable(string cipher) => IsStorable(cipher) ? cipher : throw new Refusal("this password can't be stored, choose another one");
    public static bool IsStorable(string cipher)
        => cipher.Length is > 0 and <= 1000 && Convert.TryFromBase64String(cipher, new byte[cipher.Length], out _)
            && !cipher.Contains("error", StringComparison.OrdinalIgnoreCase);
}
