using System.Globalization;

namespace Vantoq.Wire;

/// <summary>A unit and a pupil's progress in it (<see cref="CurriculumEndpoints.Units"/>). For staff it is the progress of their pupils.</summary>
public sealed class UnitRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string NameKey => TextAt(1);
    public int IconNumber => NumberAt(2);
    public string DescriptionKey => TextAt(3);
    public int Position => NumberAt(4);
    public int LessonCount => NumberAt(5);
    public int FinishedLessonCount => NumberAt(6);

    /// <summary>Whether a member of staff has pupils in this grade. If not, the server sends "-" instead of their progress.</summary>
    public bool HasPupils => TextAt(6) != "-";

    /// <summary>The average mark of the unit's lessons, out of 100; null before the first practice.</summary>
    public int? AverageMark => double.TryParse(TextAt(7), CultureInfo.InvariantCulture, out var average) ? (int)average : null;
    public PublishState State => ParseState(TextAt(8));
    public string LastPracticeTime => TextAt(9);

    /// <summary>Whether the unit has an open lesson that the pupil hasn't passed yet.</summary>
    public bool HasUnfinishedLessons => TextAt(10) == "1";

    /// <summary>Whether the unit is only announced: it has no published lesson yet, or its state says so.</summary>
    public bool IsComingSoon => LessonCount == 0 || State == PublishState.ComingSoon;

    public static PublishState ParseState(string text) =>
        text switch
        {
            "-1" => PublishState.Hidden,
            "0" => PublishState.ComingSoon,
            _ => PublishState.Published,
        };
}
