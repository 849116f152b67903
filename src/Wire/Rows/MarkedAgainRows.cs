namespace Vantoq.Wire;

/// <summary>
/// An answer that a pupil's program has called right, for staff's program to mark again (<see cref="ExamForms.ToMarkAgain"/>). Answers come attempt by attempt.
/// </summary>
public sealed class AnswerToMarkRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>How many attempts are left, with this one.</summary>
    public int Left => Number(0);
    public int Attempt => Number(1);
    public int Place => Number(2);
    /// <summary>Answers in words count in the language in which they were given.</summary>
    public bool IsArabic => !Flag(3);
    /// <summary>By its own word, another version of the program has marked it.</summary>
    public bool IsFromElsewhere => Flag(8);
    public AnsweredQuestion Answer => new AnsweredQuestion(Number(4), Text(5), Text(6), Right: "", IsRight: true, Number(7)).OutOfExam();
}

/// <summary>
/// An attempt in which something was found (<see cref="ExamForms.MarkedAgain"/>): answers that were sent as right and aren't, or some that were left alone.
/// </summary>
public sealed class MarkedAgainRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Attempt => Text(0);
    public string Pupil => Text(1);
    public DateTime TakenAt => Times.Read(Text(2));
    public int SentMark => Number(3);
    public int FoundMark => Number(4);
    /// <summary>The found mark counts, not the one that was sent.</summary>
    public bool FoundCounts => Flag(5);
    public int Wrong => Number(6);
    public int NotDrawn => Number(7);
    public int NoChoice => Number(8);
    /// <summary>How many answers only another version of the program calls right.</summary>
    public int Elsewhere => Number(9);
    /// <summary>How many nobody has marked again yet.</summary>
    public int Unmarked => Number(10);
    /// <summary>By its own word, another version of the program has marked it.</summary>
    public bool IsFromElsewhere => Flag(11);
    /// <summary>Some of what counts as right wasn't found to be right.</summary>
    public bool IsLeft => NotDrawn + NoChoice + Elsewhere + Unmarked > 0;
}
