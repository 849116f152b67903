namespace Vantoq.Wire;

/// <summary>The downloadable drawings that the server has for a lesson (<see cref="LessonArchive"/>).</summary>
/// <param name="HasChanges">Whether the server has drawings that replace those built into the program.</param>
/// <param name="IsForced">Whether programs with older drawings download these without asking the user.</param>
public sealed record ArchiveRow(int LessonId, string NameKey, bool HasChanges, int Version, bool IsForced, string DownloadAddress)
{
    /// <summary>Reads the record's six fields from consecutive columns, beginning with the given one.</summary>
    public static ArchiveRow Read(IReadOnlyList<string> row, int firstColumn) =>
        new(
            ReplyRow.ParseInteger(row[firstColumn]),
            row[firstColumn + 1],
            row[firstColumn + 2] == "1",
            ReplyRow.ParseInteger(row[firstColumn + 3]),
            row[firstColumn + 4] == "1",
            row[firstColumn + 5]
        );
}
