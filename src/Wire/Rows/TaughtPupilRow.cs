namespace Vantoq.Wire;

/// <summary>
/// A pupil of the teacher's classes, with the pupil's practices in a range of days (<see cref="ReportEndpoints.PupilsOfTeacher"/>).
/// </summary>
public sealed class TaughtPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>The id of the lesson that the pupil practised last; "-1" for none, for example if the pupil has only revised.</summary>
    public string LastLessonId => TextAt(0);
    public bool HasLastLesson => LastLessonId != "-1";
    public string Id => TextAt(1);
    public string Name => TextAt(2);
    public int Avatar => NumberAt(3);
    public bool HasPractised => TextAt(4) != "-1";
    public int PracticeCount => HasPractised ? NumberAt(4) : 0;
    public DateTime LastPracticeTime => Times.Parse(TextAt(5));
    public int HighestPossibleMark => NumberAt(6);
    public int Mark => HasPractised ? NumberAt(7) : 0;
    public string ClassName => TextAt(8);
    public string AccountId => TextAt(9);
    public string Grade => TextAt(10);
    public string Username => TextAt(11);
    public int MasteryLevel => NumberAt(12);
    public int Points => NumberAt(13);
    public string LevelName => CompetitionLevel == 0 ? "" : TextAt(14);
    public string CompetitionLevelColour => ParseColour(TextAt(15));

    /// <summary>The pupil's level in the weekly competition; 0 for a pupil who doesn't take part yet.</summary>
    public int CompetitionLevel => NumberAt(16);
}
