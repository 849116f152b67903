using System.Globalization;

namespace Vantoq.Wire;

/// <summary>A unit and how far a pupil has come in it (<see cref="CurriculumEndpoints.Units"/>).</summary>
public sealed class UnitRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string NameKey => Text(1);
    public int Icon => Number(2);
    public string DescriptionKey => Text(3);
    public int Place => Number(4);
    public int Lessons => Number(5);
    public int Done => Number(6);

    /// <summary>Staff can have no pupils in a grade.</summary>
    public bool HasPupils => Text(6) != "-";

    /// <summary>Of 100; nothing before the first practice.</summary>
    public int? Average => double.TryParse(Text(7), CultureInfo.InvariantCulture, out var average) ? (int)average : null;
    public PublishState State => StateOf(Text(8));
    public string LastPractice => Text(9);

    /// <summary>The pupil may practise a lesson that isn't passed yet.</summary>
    public bool HasMore => Text(10) == "1";

    /// <summary>There is nothing to open yet.</summary>
    public bool IsComing => Lessons == 0 || State == PublishState.ComingSoon;

    public static PublishState StateOf(string text) =>
        text switch
        {
            "-1" => PublishState.Hidden,
            "0" => PublishState.ComingSoon,
            _ => PublishState.Published,
        };
}
