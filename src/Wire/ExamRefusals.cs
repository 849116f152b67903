namespace Vantoq.Wire;

/// <summary>
/// The server's reasons for refusing a pupil's answers in an exam or a teacher's change to an exam. The program compares replies with them.
/// </summary>
public static class ExamRefusals
{
    public const string AlreadyHandedIn = "handed in before",
        TooLate = "too late";

    /// <summary>The server doesn't know the attempt, because the school has restored a backup that is older than the attempt.</summary>
    public const string UnknownAttempt = "unknown attempt";

    /// <summary>How long after an exam's end the server still accepts answers, in case a connection was lost.</summary>
    public static readonly TimeSpan GracePeriod = TimeSpan.FromMinutes(15);

    /// <summary>
    /// The last field of the reply to <see cref="ExamEndpoints.CheckMayBegin"/>, if the pupil's last attempt isn't handed in yet and no further one
    /// is allowed.
    /// </summary>
    public const string AttemptUnfinished = "unfinished";

    /// <summary>
    /// The last field of the reply to <see cref="ExamEndpoints.CheckMayBegin"/>, if the pupil's last attempt isn't handed in yet and a new attempt
    /// would discard its answers.
    /// </summary>
    public const string DiscardsAnswers = "gives up";

    public const string HasBegun = "it has begun",
        HasBeenTaken = "pupils have taken it",
        StartHasPassed = "its start has passed";
    public const string IsForOtherClasses = "it is for others' classes";
}
