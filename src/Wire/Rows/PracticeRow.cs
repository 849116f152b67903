using System.Globalization;

namespace Vantoq.Wire;

/// <summary>A finished practice, or an attempt at an exam, in a list (<see cref="PracticeEndpoints.OfLesson"/>, <see cref="ExamTables.Results"/>).</summary>
public sealed class PracticeRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public DateTime At => Times.Read(Text(0));
    public int Mark => Number(1);
    public int Questions => Number(2);
    public int Right => Number(3);

    /// <summary>How long it took, as hours, minutes and seconds.</summary>
    public string Time => Text(5);
    public int Seconds => TimeSpan.TryParse(Time, CultureInfo.InvariantCulture, out var time) ? (int)time.TotalSeconds : 0;
    public string Id => Text(6);
}
