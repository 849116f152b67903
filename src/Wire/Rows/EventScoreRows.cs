namespace Vantoq.Wire;

/// <summary>The points that a class has collected in an event (<see cref="EventEndpoints.ClassScores"/>).</summary>
public sealed class ClassScoreRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string ClassId => TextAt(1);
    public string Grade => TextAt(2);
    public string ClassName => TextAt(3);

    /// <summary>The name of the class's teacher; empty for a class without a teacher, for which the server sends "1".</summary>
    public string TeacherName => TextAt(5) == "1" ? "" : TextAt(5);
    public int PupilCount => NumberAt(6);

    /// <summary>The class's rank in the event. Classes with equal points share a rank; a class without points has 0.</summary>
    public int Rank => NumberAt(7);
    public int Points => NumberAt(8);

    /// <summary>The class's points divided by its number of pupils, rounded.</summary>
    public int AveragePoints => PupilCount == 0 ? 0 : (int)Math.Round((double)Points / PupilCount, MidpointRounding.AwayFromZero);
}

/// <summary>
/// The points that a pupil has collected in an event (<see cref="EventEndpoints.BestPupils"/>, <see cref="EventEndpoints.PupilsOfClass"/>).
/// </summary>
public sealed class PupilScoreRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public int Avatar => NumberAt(2);
    public string ClassId => TextAt(3);
    public string Grade => TextAt(4);
    public string ClassName => TextAt(5);
    public int Points => NumberAt(6);

    /// <summary>The percentage of the pupil's answers that were right.</summary>
    public int RightPercent => NumberAt(7);

    /// <summary>The pupil's rank. Pupils with equal points share a rank; a pupil without points has 0.</summary>
    public int Rank => NumberAt(8);

    /// <summary>
    /// Whether this row is about the pupil who sent the request. Only <see cref="EventEndpoints.PupilsOfClassForPupil"/> sets this column.
    /// </summary>
    public bool IsCurrentPupil => FlagAt(9);

    /// <summary>Whether the pupil is no longer at the school.</summary>
    public bool HasLeft => FlagAt(10);
    public bool HasPractised => FlagAt(11);
}
