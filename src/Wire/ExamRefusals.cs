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

    /// <summary>Comes behind the checks of a pupil without another try whose last one still waits for its answers, mostly on another computer.</summary>
    public const string Unfinished = "unfinished";

    /// <summary>Comes behind the checks of a pupil with another try whose last one still waits: whoever begins again gives its answers up.</summary>
    public const string GivesUp = "gives up";

    public const string HasBegun = "it has begun",
        WasTaken = "pupils have taken it",
        StartHasPassed = "its start has passed";
    public const string ForOthers = "it is for others' classes";
}
