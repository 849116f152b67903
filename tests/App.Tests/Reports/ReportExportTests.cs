/*
 * Exports one sample report as CSV and as a workbook and compares the files with the exact content
 * expected. The constructor points the static setting "DocumentsFolder" at a new temporary folder,
 * the exporter writes to a subfolder of it, and the tests read the files back from there. Dispose
 * undoes both. Exports are made while a test window is shown, and the last test reads the messages
 * that appear in it.
 */
using System.IO.Compression;
using System.Xml.Linq;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class ReportExportTests : IDisposable
{
    readonly string documentsFolder = Directory.CreateTempSubdirectory("documents-").FullName;
    string ExportFolder => Path.Combine(documentsFolder, "VantoqExcels");

    public ReportExportTests() => Settings.Set("DocumentsFolder", documentsFolder);

    public void Dispose()
    {
        // The setting outlives the test, so it is emptied before the folder it names is deleted.
        Settings.Set("DocumentsFolder", "");
        Directory.Delete(documentsFolder, recursive: true);
    }

    /// <summary>Some texts look like formulas, dates or numbers. Spreadsheet programs must show them as they were written.</summary>
    static readonly string[][] sampleReport =
    [
        ["نتائج 3/أ: \"الكسور\""],
        ["الاسم", "العلامة", "الفرق"],
        ["سلمى, علي", "8.5", "-2"],
        ["=HYPERLINK(\"http://x\")", "", "+5"],
        ["new_line"],
        ["Omar & <Co>\u0001", "007", "1,200"],
        ["@home", "5E3", "NaN"],
        ["new_line"],
    ];

    [AvaloniaFact]
    public void A_csv_file_keeps_every_column_and_holds_no_formulas()
    {
        TestWindow.Show(new Picture("Canvas"));
        RepportExport.ExportToCSV(sampleReport);
        // The second export has the same title as the first. It must not overwrite that file, and
        // gets "(1)" in front of its name.
        RepportExport.ExportToCSV(sampleReport, includeNameInsideFile: false);
        // Characters that file names can't hold become hyphens: the slash, the colon and both
        // quotation marks of the title.
        var file = File.ReadAllBytes(Path.Combine(ExportFolder, "نتائج 3-أ- -الكسور-.csv"));
        // The file starts with the UTF-8 byte order mark. GetString would keep it as a character,
        // so the text is decoded from the fourth byte on.
        Assert.Equal([0xEF, 0xBB, 0xBF], file[..3]);
        var text = System.Text.Encoding.UTF8.GetString(file[3..]);
        // Rows are filled up to three columns. An apostrophe goes before "=", "@" and "+5", but
        // not before the plain number -2. The "new_line" in the middle becomes an empty row, while
        // the one at the end leaves nothing. The sign § stands in for the control character, which
        // would be invisible here.
        Assert.Equal(
            """"
            "نتائج 3/أ: ""الكسور""",,
            الاسم,العلامة,الفرق
            "سلمى, علي",8.5,-2
            "'=HYPERLINK(""http://x"")",,'+5
            ,,
            Omar & <Co>§,007,"1,200"
            '@home,5E3,NaN

            """".Replace('§', '\u0001').ReplaceLineEndings("\n"),
            text
        );
        // Without the name inside the file, just the first line is missing. ReadAllText drops the
        // byte order mark, so both sides start with the headings.
        Assert.Equal(text[(text.IndexOf('\n') + 1)..], File.ReadAllText(Path.Combine(ExportFolder, "(1)نتائج 3-أ- -الكسور-.csv")));
    }

    [AvaloniaFact]
    public void A_csv_file_has_the_separator_and_decimal_point_of_the_computers_region()
    {
        TestWindow.Show(new Picture("Canvas"));
        (Platform.CsvSeparator, Platform.CsvDecimalPoint) = (";", ",");
        // Separator and decimal point are static, so they are restored even if the export throws.
        try
        {
            RepportExport.ExportToCSV(
                [
                    ["Report"],
                    ["a;b", "a,b", "c.d", "-2.5", "12.5%", "7.617363344051447"],
                ],
                includeNameInsideFile: false
            );
        }
        finally
        {
            (Platform.CsvSeparator, Platform.CsvDecimalPoint) = (",", ".");
        }
        // Numbers get the decimal comma, also before a percent sign, and "c.d" keeps its point
        // because it is no number. Texts with a comma are quoted although the separator is a
        // semicolon.
        Assert.Equal(
            "\"a;b\";\"a,b\";c.d;\"-2,5\";\"12,5%\";\"7,617363344051447\"\n",
            File.ReadAllText(Path.Combine(ExportFolder, "Report.csv"))
        );
    }

    [AvaloniaFact]
    public void A_workbook_has_numbers_as_numbers_and_everything_else_as_it_was_written()
    {
        TestWindow.Show(new Picture("Canvas"));
        RepportExport.ExportToExcel(sampleReport, specialReport: true);
        using var workbook = ZipFile.OpenRead(Directory.GetFiles(ExportFolder, "*.xlsx").Single());
        Assert.Equal(
            [
                "[Content_Types].xml",
                "_rels/.rels",
                "xl/workbook.xml",
                "xl/_rels/workbook.xml.rels",
                "xl/worksheets/sheet1.xml",
                "xl/styles.xml",
            ],
            workbook.Entries.Select(part => part.FullName)
        );
        var parts = workbook.Entries.Select(part => XDocument.Load(part.Open())).ToList(); // each part is valid XML
        // The fifth entry is the sheet, as the list of names above has just confirmed.
        var sheet = parts[4].Root!;
        var sheetNamespace = sheet.Name.Namespace;
        // The title has no row of its own: the headings are row 1, and the seven rows after the
        // title end at row 7. The empty rows reach to column H, although the data has three
        // columns.
        Assert.Equal("A1:H7", sheet.Element(sheetNamespace + "dimension")!.Attribute("ref")!.Value);

        var cells = sheet.Descendants(sheetNamespace + "c").ToDictionary(cell => cell.Attribute("r")!.Value);
        // Gives type, style number and value, so "n1 8.5" is a number in style 1.
        string FormatCell(string address) =>
            $"{cells[address].Attribute("t")!.Value}{cells[address].Attribute("s")!.Value} {cells[address].Value}";
        Assert.Equal(
            ["inlineStr2 الاسم", "n1 8.5", "n1 -2", "inlineStr1 =HYPERLINK(\"http://x\")", "inlineStr1 ", "inlineStr1 +5"],
            new[] { "A1", "B2", "C2", "A3", "B3", "C3" }.Select(FormatCell)
        );
        // XML 1.0 can't hold the control character, so it is dropped. "007", "1,200" and "5E3"
        // stay texts, because as numbers they would be shown differently.
        Assert.Equal(
            ["inlineStr4 ", "inlineStr1 Omar & <Co>", "inlineStr1 007", "inlineStr1 1,200", "inlineStr5 5E3", "inlineStr5 NaN"],
            new[] { "H4", "A5", "B5", "C5", "B6", "C6" }.Select(FormatCell)
        );
        // Column names have no zero digit: 25 is Z, 26 is AA, and after the 26 + 676 names of one
        // or two letters, 702 is AAA.
        Assert.Equal(["A", "Z", "AA", "ZZ", "AAA"], new[] { 0, 25, 26, 701, 702 }.Select(SimpleExcelExporter.GetExcelColumnName));
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Users_learn_where_a_report_was_saved_or_that_saving_failed(bool isArabic, string languageCode)
    {
        Language.SetLanguage(isArabic);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        RepportExport.ExportToCSV(sampleReport);
        window.RunFor(.5);
        window.SavePicture("export-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
        Assert.Contains(window.StageOf().Root.FindAll<Text>(), text => text.Value.Contains(Documents.FolderName));

        Settings.Set("DocumentsFolder", Directory.GetFiles(ExportFolder)[0]); // saving fails, because no folder can be created in a file
        TestWindow.AllowErrors(e => e is IOException);
        RepportExport.ExportToCSV(sampleReport);
        window.RunFor(.5);
        // The message of the first export may still be in the tree, so the last popup is read.
        Assert.Equal(Terms.Get("ExportFailed"), window.StageOf().Root.FindAll<Popup>().Last().Owner.Find<Text>()!.Value);
        // The language is static and Dispose doesn't reset it.
        Language.SetLanguage(true);
    }
}
