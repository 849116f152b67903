namespace Vantoq.Wire;

/// <summary>When and why the server doesn't take an exam's answers, or its author's changes, where the program acts on it.</summary>
public static class ExamRefusals
{
    public const string HandedIn = "handed in before",
        TooLate = "too late";

    /// <summary>The school has gone back to a copy of its data that is older than the attempt.</summary>
    public const string Unknown = "unknown attempt";

    /// <summary>Results are taken so long after an exam's end, for lost connections.</summary>
    public static readonly TimeSpan Grace = TimeSpan.FromMinutes(15);

    /// <summary>Follows the checks in the reply to <see cref="ExamEndpoints.MayBegin"/>: the last attempt isn't handed in yet, and no other is allowed.</summary>
    public const string Unfinished = "unfinished";

    /// <summary>Also follows the checks in that reply: the last attempt isn't handed in yet, and beginning another one gives its answers up.</summary>
    public const string GivesUp = "gives up";

    public const string HasBegun = "it has begun",
        WasTaken = "pupils have taken it",
        StartHasPassed = "its start has passed";
    public const string ForOthers = "it is for others' classes";
}
