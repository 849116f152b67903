namespace Vantoq.Wire;

/// <summary>A lesson with its unit (<see cref="CurriculumEndpoints.UnitsWithLessons"/> and <see cref="CurriculumEndpoints.LessonsOfSchool"/>).</summary>
public sealed class UnitLessonRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Unit => Text(0);
    public string UnitNameKey => Text(1);
    public string UnitDescriptionKey => Text(2);
    public PublishState UnitState => UnitRow.StateOf(Text(4));
    public string Id => Text(5);
    public string NameKey => Text(7);
    public string DescriptionKey => Text(8);

    /// <summary>The lesson's state, but no further than its unit's: the lessons of a hidden unit are hidden, too.</summary>
    public PublishState State => (PublishState)Math.Min((int)UnitRow.StateOf(Text(9)), (int)UnitState);

    /// <summary>Only among the lessons of a school: it keeps this one closed.</summary>
    public bool IsClosed => Flag(10);

    /// <summary>Only among the lessons of a school.</summary>
    public string Grade => Text(11);

    /// <summary>Only among the lessons of a grade: there are questions on what this one builds on.</summary>
    public bool HasPreparation => Text(13) != "0";
}
