namespace Vantoq.Wire;

/// <summary>A lesson and its unit (<see cref="CurriculumEndpoints.UnitsWithLessons"/>, <see cref="CurriculumEndpoints.LessonsOfSchool"/>).</summary>
public sealed class UnitLessonRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string UnitId => TextAt(0);
    public string UnitNameKey => TextAt(1);
    public string UnitDescriptionKey => TextAt(2);
    public PublishState UnitState => UnitRow.ParseState(TextAt(4));
    public string Id => TextAt(5);
    public string NameKey => TextAt(7);
    public string DescriptionKey => TextAt(8);

    /// <summary>The lesson's state, or the unit's state if that is lower: the lessons of a hidden unit are hidden, too.</summary>
    public PublishState State => (PublishState)Math.Min((int)UnitRow.ParseState(TextAt(9)), (int)UnitState);

    /// <summary>
    /// Whether the school has closed the lesson for its pupils. Only <see cref="CurriculumEndpoints.LessonsOfSchool"/> sends this column.
    /// </summary>
    public bool IsClosed => FlagAt(10);

    /// <summary>The unit's grade. Only <see cref="CurriculumEndpoints.LessonsOfSchool"/> sends this column.</summary>
    public string Grade => TextAt(11);

    /// <summary>
    /// Whether the lesson builds on skills that pupils can practise first. Only <see cref="CurriculumEndpoints.UnitsWithLessons"/> sends this column.
    /// </summary>
    public bool HasPreparation => TextAt(13) != "0";
}
