namespace Vantoq.Wire;

/// <summary>What the server offers of a lesson's drawings (<see cref="LessonArchive"/>).</summary>
/// <param name="IsThere">There are changed drawings.</param>
/// <param name="IsForced">Whether programs with older drawings load these without asking.</param>
public sealed record ArchiveRow(int Lesson, string NameKey, bool IsThere, int Version, bool IsForced, string Address)
{
    /// <summary>Six fields in this order, from a column on.</summary>
    public static ArchiveRow Of(IReadOnlyList<string> row, int from) =>
        new(
            ReplyRow.Whole(row[from]),
            row[from + 1],
            row[from + 2] == "1",
            ReplyRow.Whole(row[from + 3]),
            row[from + 4] == "1",
            row[from + 5]
        );
}
