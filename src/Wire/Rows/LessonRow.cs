namespace Vantoq.Wire;

/// <summary>A lesson and its last practice (<see cref="CurriculumEndpoints.Lessons"/>). The preparation for a unit looks like one, but earns no points.</summary>
public sealed record LessonRow(
    string Id,
    string NameKey,
    string DescriptionKey,
    string LastPractice,
    int Questions,
    int Right,
    PublishState State,
    int? Points
)
{
    /// <summary>It builds on others, so there is something to get ready for.</summary>
    public bool HasPreparation { get; private init; }

    /// <summary>Half of the answers were right.</summary>
    public bool IsPassed => Questions > 0 && Right * 2 >= Questions;

    /// <summary>Its drawings; a preparation has none of its own.</summary>
    public ArchiveRow? Archive { get; private init; }

    /// <summary>
    /// 0 id, 1 name, 2 icon, 3 description, 5 "0" or "1" and then date, questions and right answers of the last practice;
    /// after that the state, what there is of changed drawings, with the points among it, and whether the lesson builds on others.
    /// </summary>
    public LessonRow(IReadOnlyList<string> row)
        : this(row[0], row[1], row[3], "", 0, 0, UnitRow.StateOf(row[6]), ReplyRow.Whole(row[9]))
    {
        HasPreparation = row[^1] == "1";
        Archive = new(ReplyRow.Whole(Id), NameKey, row[^6] == "1", ReplyRow.Whole(row[^5]), row[^3] == "1", row[^2]);
        if (row[5] == "0")
            return;
        (LastPractice, Questions, Right) = (row[6], ReplyRow.Whole(row[7]), ReplyRow.Whole(row[8]));
        (State, Points) = (UnitRow.StateOf(row[9]), ReplyRow.Whole(row[12]));
    }

    /// <summary>0 "-1" without a practice, 1 name, 2 description, 3 date, 5 questions, 6 right, 9 id@….</summary>
    public static LessonRow Preparation(IReadOnlyList<string> row)
    {
        var wasPractised = row[0] != "-1";
        return new(
            row[9].Split('@')[0],
            row[1],
            row[2],
            wasPractised ? row[3] : "",
            wasPractised ? ReplyRow.Whole(row[5]) : 0,
            wasPractised ? ReplyRow.Whole(row[6]) : 0,
            PublishState.Published,
            null
        );
    }
}
