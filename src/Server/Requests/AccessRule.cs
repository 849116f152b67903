namespace Vantoq.Server;

/// <summary>Decides who may make a request: by the type of the account, and by a further condition. <see cref="RightsTable"/> lists both.</summary>
/// <param name="allowsType">
/// Whether accounts of a type may make the request. The first parameter is the type, or null if nobody is signed in; the second is whether the
/// request changes data.
/// </param>
/// <param name="condition">What <paramref name="isMet"/> checks, in words, for the table of rights.</param>
sealed class AccessRule(Func<AccountType?, bool, bool> allowsType, string condition = "", Func<Request, bool>? isMet = null)
{
    /// <summary>Allows every signed-in account for which the condition is met.</summary>
    public AccessRule(string condition, Func<Request, bool> isMet)
        : this((accountType, _) => accountType != null, condition, isMet) { }

    public AccessRule(params AccountType[] accountTypes)
        : this((accountType, _) => accountType is { } signedInType && accountTypes.Contains(signedInType)) { }

    public string Condition => condition;

    public bool AllowsAccountType(AccountType? accountType, bool writes) => allowsType(accountType, writes);

    public bool Allows(Request r) => AllowsAccountType(r.Caller?.Type, r.Writes) && isMet?.Invoke(r) != false;

    /// <summary>Refuses the request if this rule doesn't allow it.</summary>
    public void Enforce(Request r)
    {
        if (!Allows(r))
            throw new RequestRefusedException(r.Caller == null ? RefusalReasons.NotSignedIn : RefusalReasons.NotAllowed);
    }

    public AccessRule And(AccessRule other) =>
        new(
            (accountType, writes) => AllowsAccountType(accountType, writes) && other.AllowsAccountType(accountType, writes),
            string.Join(" and ", new[] { Condition, other.Condition }.Where(conditionText => conditionText != "")),
            r => Allows(r) && other.Allows(r)
        );

    public AccessRule And(string condition, Func<Request, bool> isMet) => And(new AccessRule(condition, isMet));

    public AccessRule Or(AccessRule other) =>
        new(
            (accountType, writes) => AllowsAccountType(accountType, writes) || other.AllowsAccountType(accountType, writes),
            $"{Condition}, or {other.Condition}",
            r => Allows(r) || other.Allows(r)
        );
}
