using System.Globalization;

namespace Vantoq.Wire;

/// <summary>How long a new password has to be. The program checks this before it sends the password, and the server before it stores it.</summary>
public static class PasswordRule
{
    public const int MinimumLength = 8;

    /// <summary>
    /// Pupils and children may choose any password, since the youngest are seven. So may parents for the parental lock (null), which keeps out only
    /// their own children.
    /// </summary>
    public static bool IsTooShort(string password, AccountType? owner = AccountType.Family) =>
        owner is not (null or AccountType.Child or AccountType.Pupil)
        && new StringInfo(password.Trim()).LengthInTextElements < MinimumLength;
}
