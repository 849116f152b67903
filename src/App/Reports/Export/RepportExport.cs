using System.Text;
using System.Text.RegularExpressions;
using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// Saves reports for spreadsheet programs and says where they lie. A report is rows of texts: the first row holds only its title,
/// which also names the file, and <see cref="BlankRow"/> leaves a row free.
/// </summary>
public static partial class RepportExport
{
    public static readonly IReadOnlyList<string> BlankRow = ["new_line"];

    public static string getDownloadFolderPath() => Directory.CreateDirectory(Documents.Folder).FullName;

    /// <param name="areOwnTexts">Whether all texts are the program's own. Others are protected from being calculated as formulas.</param>
    public static void ExportToCSV(
        IReadOnlyList<IReadOnlyList<string>> data,
        bool includeNameInsideFile = true,
        bool areOwnTexts = false
    ) =>
        Save(data[0][0], ".csv", file =>
            File.WriteAllText(file, Csv(includeNameInsideFile ? data : [.. data.Skip(1)], areOwnTexts ? Quoted : Escape), Encoding.UTF8)
        );

    /// <summary>Here the title only names the file.</summary>
    public static void ExportToExcel(
        IReadOnlyList<IReadOnlyList<string>> data,
        bool specialReport = false,
        string placeTerm = "ExportPlace"
    ) => Save(data[0][0], ".xlsx", file => SimpleExcelExporter.Export(file, [.. data.Skip(1)], specialReport), placeTerm);

    // ---- the file

    static void Save(string title, string ending, Action<string> write, string placeTerm = "ExportPlace")
    {
        try
        {
            getDownloadFolderPath();
            var file = Documents.FreeName(FileName(title), ending);
            try
            {
                write(file);
            }
            catch
            {
                File.Delete(file); // half a report would look like a whole one
                throw;
            }
            Popup.Show(
                Message(
                    "ExportDone",
                    Terms.Filled(placeTerm, Path.GetFileNameWithoutExtension(file), Documents.FolderName),
                    Illustration("paper", 170)
                )
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"\"{title}\" could not be saved.", e);
            Popup.Show(Message("ExportFailed", "ExportFailedText", Illustration("paper", 170)));
        }
    }

    /// <summary>Titles hold names of lessons and schools, and those any character.</summary>
    static string FileName(string title)
    {
        const int longest = 100; // letters; a file system counts two or three bytes for an Arabic one
        var name = string.Concat(title.Select(letter => letter < ' ' || "/\\:*?\"<>|".Contains(letter) ? '-' : letter));
        return (name.Length > longest ? name[..longest] : name).Trim(' ', '.') is { Length: > 0 } left ? left : Documents.FolderName;
    }

    // ---- CSV

    static string Csv(IReadOnlyList<IReadOnlyList<string>> data, Func<string, string> written)
    {
        var rows = data.Select(row => SimpleExcelExporter.isEmptyRow(row) ? [] : row).ToList();
        if (rows is [.., []])
            rows.RemoveAt(rows.Count - 1);
        var width = rows.Select(row => row.Count).DefaultIfEmpty().Max();
        return string.Concat(
            rows.Select(row =>
                string.Join(Platform.ListSeparator, row.Select(written).Concat(Enumerable.Repeat("", width - row.Count))) + "\n"
            )
        );
    }

    /// <summary>A field of the file. A text that a spreadsheet program would calculate as a formula gets a sign before it that prevents this.</summary>
    public static string Escape(string s) =>
        Quoted(
            Decimal().IsMatch(s) ? s.Replace(".", Platform.DecimalSign)
            : s is ['=' or '+' or '-' or '@' or '\t' or '\r', ..] && !SimpleExcelExporter.IsNumber(s) ? "'" + s
            : s
        );

    [GeneratedRegex(@"^-?[0-9]+\.[0-9]+%?\z")]
    private static partial Regex Decimal();

    /// <summary>Some programs split lines at all of these signs, whatever the region says.</summary>
    static string Quoted(string text) => text.AsSpan().IndexOfAny("\"\r\n,;\t") < 0 ? text : $"\"{text.Replace("\"", "\"\"")}\"";
}
