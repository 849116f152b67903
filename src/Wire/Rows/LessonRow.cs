namespace Vantoq.Wire;

/// <summary>
/// A lesson and the pupil's last practice of it (<see cref="CurriculumEndpoints.Lessons"/>). The preparation for a unit is listed as a lesson, too,
/// but earns no points.
/// </summary>
public sealed record LessonRow(
    string Id,
    string NameKey,
    string DescriptionKey,
    string LastPracticeTime,
    int QuestionCount,
    int RightAnswerCount,
    PublishState State,
    int? EarnedPoints
)
{
    /// <summary>Whether the lesson builds on earlier lessons, whose questions pupils can practise as a preparation.</summary>
    public bool HasPreparation { get; private init; }

    /// <summary>Whether at least half of the answers in the last practice were right.</summary>
    public bool IsPassed => QuestionCount > 0 && RightAnswerCount * 2 >= QuestionCount;

    /// <summary>The downloadable drawings of the lesson's questions; null for a preparation.</summary>
    public ArchiveRow? Archive { get; private init; }

    /// <summary>
    /// Reads a row of the reply. Columns: 0 id, 1 name, 2 icon, 3 description, 4 unused, 5 "1" if the pupil has practised the lesson. If so, the
    /// date, the number of questions and the number of right answers follow. The last seven columns are always there: state, "1" for changed
    /// drawings, their version, points, "1" if the drawings are downloaded without asking, their address, "1" if the lesson has a preparation.
    /// </summary>
    public LessonRow(IReadOnlyList<string> row)
        : this(row[0], row[1], row[3], "", 0, 0, UnitRow.ParseState(row[6]), ReplyRow.ParseInteger(row[9]))
    {
        HasPreparation = row[^1] == "1";
        // counted from the end of the row, because the columns about the last practice can be missing
        Archive = new(ReplyRow.ParseInteger(Id), NameKey, row[^6] == "1", ReplyRow.ParseInteger(row[^5]), row[^3] == "1", row[^2]);
        if (row[5] == "0")
            return;
        (LastPracticeTime, QuestionCount, RightAnswerCount) = (row[6], ReplyRow.ParseInteger(row[7]), ReplyRow.ParseInteger(row[8]));
        (State, EarnedPoints) = (UnitRow.ParseState(row[9]), ReplyRow.ParseInteger(row[12]));
    }

    /// <summary>
    /// Reads the row of a unit's preparation. Columns: 0 "-1" if there was no practice, 1 name, 2 description, 3 date of the last practice, 5 number
    /// of questions, 6 number of right answers, 9 the id, "@" and a 0.
    /// </summary>
    public static LessonRow ReadPreparation(IReadOnlyList<string> row)
    {
        var wasPractised = row[0] != "-1";
        return new(
            row[9].Split('@')[0],
            row[1],
            row[2],
            wasPractised ? row[3] : "",
            wasPractised ? ReplyRow.ParseInteger(row[5]) : 0,
            wasPractised ? ReplyRow.ParseInteger(row[6]) : 0,
            PublishState.Published,
            null
        );
    }
}
