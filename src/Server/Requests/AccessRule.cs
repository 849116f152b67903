namespace Vantoq.Server;

/// <summary>Who may make a request: which kinds of accounts at all, and under which condition. The same object decides, and tells it in the table of <see cref="Rights"/>.</summary>
/// <param name="kinds">Whether a kind of account may do so. Takes the kind, or null for whoever isn't signed in, and whether the request changes anything.</param>
/// <param name="condition">In words, what <paramref name="isMet"/> looks at.</param>
sealed class AccessRule(Func<AccountType?, bool, bool> kinds, string condition = "", Func<Request, bool>? isMet = null)
{
    /// <summary>For whoever is signed in.</summary>
    public AccessRule(string condition, Func<Request, bool> isMet)
        : this((kind, _) => kind != null, condition, isMet) { }

    public AccessRule(params AccountType[] kinds)
        : this((kind, _) => kind is { } one && kinds.Contains(one)) { }

    public string Condition => condition;

    public bool AllowsKind(AccountType? kind, bool writes) => kinds(kind, writes);

    public bool Allows(Request r) => AllowsKind(r.Caller?.Type, r.Writes) && isMet?.Invoke(r) != false;

    public void Check(Request r)
    {
        if (!Allows(r))
            throw new Refusal(r.Caller == null ? Reasons.NotSignedIn : Reasons.NotAllowed);
    }

    public AccessRule And(AccessRule other) =>
        new(
            (kind, writes) => AllowsKind(kind, writes) && other.AllowsKind(kind, writes),
            string.Join(" and ", new[] { Condition, other.Condition }.Where(words => words != "")),
            r => Allows(r) && other.Allows(r)
        );

    public AccessRule And(string condition, Func<Request, bool> isMet) => And(new AccessRule(condition, isMet));

    public AccessRule Or(AccessRule other) =>
        new(
            (kind, writes) => AllowsKind(kind, writes) || other.AllowsKind(kind, writes),
            $"{Condition}, or {other.Condition}",
            r => Allows(r) || other.Allows(r)
        );
}
