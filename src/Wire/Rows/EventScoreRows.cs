namespace Vantoq.Wire;

/// <summary>What a class has collected in an event (<see cref="EventEndpoints.Classes"/>).</summary>
public sealed class ClassScoreRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Class => Text(1);
    public string Grade => Text(2);
    public string Name => Text(3);

    /// <summary>Empty for a class without one.</summary>
    public string Teacher => Text(5) == "1" ? "" : Text(5);
    public int Pupils => Number(6);

    /// <summary>Classes with equal points share it; 0 without points.</summary>
    public int Place => Number(7);
    public int Points => Number(8);

    /// <summary>Points for each pupil, as a whole number.</summary>
    public int Average => Pupils == 0 ? 0 : (int)Math.Round((double)Points / Pupils, MidpointRounding.AwayFromZero);
}

/// <summary>What a pupil has collected in an event (<see cref="EventEndpoints.BestPupils"/>, <see cref="EventEndpoints.PupilsOfClass"/> and those for pupils).</summary>
public sealed class PupilScoreRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public int Avatar => Number(2);
    public string Class => Text(3);
    public string Grade => Text(4);
    public string ClassName => Text(5);
    public int Points => Number(6);

    /// <summary>How much of its answers was right, of 100.</summary>
    public int Right => Number(7);

    /// <summary>Pupils with equal points share it; 0 without points.</summary>
    public int Place => Number(8);

    /// <summary>The pupil who asks; this row comes last.</summary>
    public bool IsOwn => Flag(9);

    /// <summary>No longer at the school.</summary>
    public bool HasLeft => Flag(10);
    public bool HasPractised => Flag(11);
}
