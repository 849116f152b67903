namespace Vantoq.Server;

/// <summary>Who may make a request: which kinds of accounts at all, and under which condition. The same object decides, and tells it in the table of <see cref="Rights"/>.</summary>
/// <param name="kinds">Whether a kind of account may do so. Takes the kind, or null for whoever isn't signed in, and whether the request changes anything.</param>
/// <param name="condition">In words, what <paramref name="isMet"/> looks at.</param>
sealed class Rule(Func<AccountType?, bool, bool> kinds, string condition = "", Func<Request, bool>? isMet = null)
{
    /// <summary>For whoever is signed in.</summary>
    public Rule(string condition, Func<Request, bool> isMet)
        : this((kind, _) => kind != null, condition, isMet) { }

    public Rule(params AccountType[] kinds)
        : this((kind, _) => kind is { } one && kinds.Contains(one)) { }

    public string Condition => condition;

    public bool Takes(AccountType? kind, bool writes) => kinds(kind, writes);

    public bool Lets(Request r) => Takes(r.Caller?.Type, r.Writes) && isMet?.Invoke(r) != false;

    public void Check(Request r)
    {
        if (!Lets(r))
            throw new Refusal(r.Caller == null ? Reasons.NotSignedIn : Reasons.NotAllowed);
    }

    public Rule And(Rule other) =>
        new(
            (kind, writes) => Takes(kind, writes) && other.Takes(kind, writes),
            string.Join(" and ", new[] { Condition, other.Condition }.Where(words => words != "")),
            r => Lets(r) && other.Lets(r)
        );

    public Rule And(string condition, Func<Request, bool> isMet) => And(new Rule(condition, isMet));

    public Rule Or(Rule other) =>
        new(
            (kind, writes) => Takes(kind, writes) || other.Takes(kind, writes),
            $"{Condition}, or {other.Condition}",
            r => Lets(r) || other.Lets(r)
        );
}
