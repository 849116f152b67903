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

    /// <summary>By its own word, another version of the program has drawn its questions.</summary>
    public bool IsDrawnElsewhere => Flag(9);
    /// <summary>Everybody gets the numbers that the exam's author has drawn.</summary>
    public bool HasSameValues => Flag(10);
    /// <summary>How many answers of the attempt stand for questions that couldn't be shown.</summary>
    public int Substitutes => Number(11);
    /// <summary>What the attempt was asked of this question, as often as it was. Nothing, where the server hasn't said what to draw from.</summary>
    public IEnumerable<AskedRow> Asked => ValueList.ReadRows(Text(12)).Select(asked => AskedOf(Text(4), asked));
    /// <summary>What the attempt was asked and has no answer to, because others stand for it.</summary>
    public IEnumerable<AskedRow> Replaced => ValueList.ReadRows(Text(13)).Select(asked => AskedOf(asked[3]!, asked));
    static AskedRow AskedOf(string question, List<string?> drawnFrom)
        => new(["-", question, "", "-", "", drawnFrom[0]!, drawnFrom[1]!, "", "", "", drawnFrom[2]!]);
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
    /// <summary>How many right answers are to something else than was asked.</summary>
    public int NotAsked => Number(12);
    /// <summary>How many are to questions that another version of the program has drawn, so that nobody can tell whether they were asked.</summary>
    public int DrawnElsewhere => Number(13);
    /// <summary>How many stand for questions that the pupil's program couldn't show, by its own word, though others can.</summary>
    public int InPlaceOfOthers => Number(14);
    /// <summary>Some of what counts as right wasn't found to be right.</summary>
    public bool IsLeft => CanBeJudged || DrawnElsewhere > 0;
    /// <summary>It can be judged together with others.</summary>
    public bool CanBeJudged => NotDrawn + NoChoice + Elsewhere + Unmarked + InPlaceOfOthers > 0;
}
