using System.Text;
using System.Text.RegularExpressions;
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// Saves reports as files for spreadsheet programs, and shows where the files are. A report consists of rows of texts:
/// the first row holds only the title, which also names the file, and <see cref="BlankRow"/> stands for a blank row.
/// </summary>
public static partial class RepportExport
{
    public static readonly IReadOnlyList<string> BlankRow = ["new_line"];

    public static string getDownloadFolderPath() => Directory.CreateDirectory(Documents.Folder).FullName;

    /// <param name="areOwnTexts">
    /// Whether all texts are the program's own. Other texts are escaped, so that no spreadsheet program runs them as formulas.
    /// </param>
    public static void ExportToCSV(
        IReadOnlyList<IReadOnlyList<string>> data,
        bool includeNameInsideFile = true,
        bool areOwnTexts = false
    ) =>
        SaveFile(data[0][0], ".csv", file =>
            File.WriteAllText(file, ToCsv(includeNameInsideFile ? data : [.. data.Skip(1)], areOwnTexts ? Quote : Escape), Encoding.UTF8)
        );

    /// <summary>Exports a report as a workbook. The title names the file, and isn't written into the sheet.</summary>
    /// <param name="specialReport">Whether the columns get the widths of the school's monthly report. Otherwise they fit their texts.</param>
    public static void ExportToExcel(
        IReadOnlyList<IReadOnlyList<string>> data,
        bool specialReport = false,
        string savedMessageTerm = "ExportPlace"
    ) => SaveFile(data[0][0], ".xlsx", file => SimpleExcelExporter.Export(file, [.. data.Skip(1)], specialReport), savedMessageTerm);

    // ---- the file

    static void SaveFile(string title, string extension, Action<string> writeFile, string savedMessageTerm = "ExportPlace")
    {
        try
        {
            getDownloadFolderPath();
            var file = Documents.UnusedPath(FileNameFor(title), extension);
            try
            {
                writeFile(file);
            }
            catch
            {
                File.Delete(file); // after an error the incomplete file is deleted, because it would look like a complete report
                throw;
            }
            Popup.Show(
                MessagePopup(
                    "ExportDone",
                    Terms.Format(savedMessageTerm, Path.GetFileNameWithoutExtension(file), Documents.FolderName),
                    Illustration("paper", 170)
                )
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"\"{title}\" could not be saved.", e);
            Popup.Show(MessagePopup("ExportFailed", "ExportFailedText", Illustration("paper", 170)));
        }
    }

    /// <summary>Makes a file name from a title. Each character that isn't allowed in file names is replaced by "-".</summary>
    static string FileNameFor(string title)
    {
        // the largest number of characters. File systems limit the bytes of a name, and an Arabic character needs two or three bytes.
        const int maxLength = 100;
        var name = string.Concat(title.Select(character => character < ' ' || "/\\:*?\"<>|".Contains(character) ? '-' : character));
        return (name.Length > maxLength ? name[..maxLength] : name).Trim(' ', '.') is { Length: > 0 } trimmedName
            ? trimmedName
            : Documents.FolderName;
    }

    // ---- CSV

    static string ToCsv(IReadOnlyList<IReadOnlyList<string>> data, Func<string, string> formatField)
    {
        var rows = data.Select(row => SimpleExcelExporter.isEmptyRow(row) ? [] : row).ToList();
        if (rows is [.., []])
            rows.RemoveAt(rows.Count - 1);
        var columnCount = rows.Select(row => row.Count).DefaultIfEmpty().Max();
        return string.Concat(
            rows.Select(row =>
                string.Join(Platform.CsvSeparator, row.Select(formatField).Concat(Enumerable.Repeat("", columnCount - row.Count))) + "\n"
            )
        );
    }

    /// <summary>
    /// Formats a field of a CSV file. A text that spreadsheet programs would run as a formula, such as "=A1", gets an apostrophe before it.
    /// </summary>
    public static string Escape(string text) =>
        Quote(
            DecimalPattern().IsMatch(text) ? text.Replace(".", Platform.CsvDecimalPoint)
            : text is ['=' or '+' or '-' or '@' or '\t' or '\r', ..] && !SimpleExcelExporter.IsNumber(text) ? "'" + text
            : text
        );

    /// <summary>Matches a number with decimals, such as "-3.25" or "12.5%".</summary>
    [GeneratedRegex(@"^-?[0-9]+\.[0-9]+%?\z")]
    private static partial Regex DecimalPattern();

    /// <summary>
    /// Puts a text with a separator into quotation marks. Some programs split at commas, semicolons and tabs alike, whatever the region uses.
    /// </summary>
    static string Quote(string text) => text.AsSpan().IndexOfAny("\"\r\n,;\t") < 0 ? text : $"\"{text.Replace("\"", "\"\"")}\"";
}
