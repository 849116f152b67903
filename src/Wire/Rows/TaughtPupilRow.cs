namespace Vantoq.Wire;

/// <summary>A pupil of the teacher's classes with its practices of a period (<see cref="ReportEndpoints.PupilsOfTeacher"/>).</summary>
public sealed class TaughtPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>The lesson that was practised last; "-1" if there was none, such as for somebody who has only revised.</summary>
    public string Lesson => Text(0);
    public bool HasLesson => Lesson != "-1";
    public string Id => Text(1);
    public string Name => Text(2);
    public int Avatar => Number(3);
    public bool HasPractised => Text(4) != "-1";
    public int Practices => HasPractised ? Number(4) : 0;
    public DateTime LastPractice => Times.Read(Text(5));
    public int OutOf => Number(6);
    public int Mark => HasPractised ? Number(7) : 0;
    public string ClassName => Text(8);
    public string Account => Text(9);
    public string Grade => Text(10);
    public string Username => Text(11);
    public int Mastery => Number(12);
    public int Points => Number(13);
    public string LevelName => Level == 0 ? "" : Text(14);
    public string LevelColour => ColourOf(Text(15));

    /// <summary>0 for a pupil who doesn't compete yet.</summary>
    public int Level => Number(16);
}
