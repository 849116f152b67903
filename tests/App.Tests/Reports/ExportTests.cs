/*
 * Exports small reports to CSV and Excel files in a temporary documents folder, then reads the
 * files back and compares their exact content. One shared report of awkward values feeds most
 * tests, so a changed row alters the expected text, cell addresses and sheet size in several
 * places. Settings, Platform and Language are static state, which the tests change and put back.
 * Each export is preceded by showing a test window.
 */
using System.IO.Compression;
using System.Xml.Linq;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class ExportTests : IDisposable
{
    readonly string documents = Directory.CreateTempSubdirectory("documents-").FullName;
    string Folder => Path.Combine(documents, "VantoqExcels");

    /// <summary>
    /// xUnit builds a new instance for every test case, so each one gets its own empty folder. File
    /// names such as the one starting with (1) depend on that.
    /// </summary>
    public ExportTests() => Settings.Set("DocumentsFolder", documents);

    public void Dispose()
    {
        Settings.Set("DocumentsFolder", "");
        Directory.Delete(documents, recursive: true);
    }

    /// <summary>What people call themselves and their classes must not turn into formulas, dates of 1900 or shorter codes.</summary>
    static readonly string[][] report =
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
        // The same report is exported twice: the second file must get the prefix (1) instead of
        // overwriting the first, and must differ only in lacking the title line. In both names the
        // characters / : and " become hyphens.
        RepportExport.ExportToCSV(report);
        RepportExport.ExportToCSV(report, includeNameInsideFile: false);
        var file = File.ReadAllBytes(Path.Combine(Folder, "نتائج 3-أ- -الكسور-.csv"));
        // The UTF-8 byte order mark is checked on the raw bytes, because File.ReadAllText would
        // drop it silently.
        Assert.Equal([0xEF, 0xBB, 0xBF], file[..3]);
        var text = System.Text.Encoding.UTF8.GetString(file[3..]);
        // Rows are padded to three columns, so the new_line row in the middle becomes two commas,
        // while the one at the end writes nothing. Text starting with =, + or @ gets an
        // apostrophe, but -2 is a number and stays bare. The § stands in for the invisible control
        // character, which CSV keeps.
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
        Assert.Equal(text[(text.IndexOf('\n') + 1)..], File.ReadAllText(Path.Combine(Folder, "(1)نتائج 3-أ- -الكسور-.csv")));
    }

    [AvaloniaFact]
    public void A_csv_file_is_split_where_the_computers_region_says_and_has_its_decimal_point()
    {
        TestWindow.Show(new Picture("Canvas"));
        (Platform.ListSeparator, Platform.DecimalSign) = (";", ",");
        // These separators are static, so they are restored even when the export throws; otherwise
        // later tests would write semicolons.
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
            (Platform.ListSeparator, Platform.DecimalSign) = (",", ".");
        }
        // Only numbers and percentages take the decimal comma: c.d keeps its point. Every value
        // holding a comma is quoted, although the separator here is a semicolon.
        Assert.Equal(
            "\"a;b\";\"a,b\";c.d;\"-2,5\";\"12,5%\";\"7,617363344051447\"\n",
            File.ReadAllText(Path.Combine(Folder, "Report.csv"))
        );
    }

    [AvaloniaFact]
    public void A_workbook_has_numbers_as_numbers_and_everything_else_as_it_was_written()
    {
        TestWindow.Show(new Picture("Canvas"));
        RepportExport.ExportToExcel(report, specialReport: true);
        using var book = ZipFile.OpenRead(Directory.GetFiles(Folder, "*.xlsx").Single());
        Assert.Equal(
            [
                "[Content_Types].xml",
                "_rels/.rels",
                "xl/workbook.xml",
                "xl/_rels/workbook.xml.rels",
                "xl/worksheets/sheet1.xml",
                "xl/styles.xml",
            ],
            book.Entries.Select(part => part.FullName)
        );
        var parts = book.Entries.Select(part => XDocument.Load(part.Open())).ToList(); // each part is valid XML
        var sheet = parts[4].Root!;
        var main = sheet.Name.Namespace;
        // The title takes no row in this sheet: the header is row 1, and the closing new_line,
        // unlike in CSV, counts as row 7.
        Assert.Equal("A1:H7", sheet.Element(main + "dimension")!.Attribute("ref")!.Value);

        var cells = sheet.Descendants(main + "c").ToDictionary(cell => cell.Attribute("r")!.Value);
        // Joins a cell's type, style index and value, so "n1 8.5" is a number in style 1. A
        // missing cell or attribute fails the test here.
        string Cell(string at) => $"{cells[at].Attribute("t")!.Value}{cells[at].Attribute("s")!.Value} {cells[at].Value}";
        Assert.Equal(
            ["inlineStr2 الاسم", "n1 8.5", "n1 -2", "inlineStr1 =HYPERLINK(\"http://x\")", "inlineStr1 ", "inlineStr1 +5"],
            new[] { "A1", "B2", "C2", "A3", "B3", "C3" }.Select(Cell)
        );
        // U+0001 is gone from A5 because XML 1.0 cannot hold it. 007, 1,200 and 5E3 stay text,
        // since as numbers they would lose their written form.
        Assert.Equal(
            ["inlineStr4 ", "inlineStr1 Omar & <Co>", "inlineStr1 007", "inlineStr1 1,200", "inlineStr5 5E3", "inlineStr5 NaN"],
            new[] { "H4", "A5", "B5", "C5", "B6", "C6" }.Select(Cell)
        );
        // The index counts from zero and there is no zero digit: 26 one-letter and 676 two-letter
        // names end at 701 with ZZ, so 702 is AAA.
        Assert.Equal(["A", "Z", "AA", "ZZ", "AAA"], new[] { 0, 25, 26, 701, 702 }.Select(SimpleExcelExporter.GetExcelColumnName));
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void The_user_learns_where_a_report_lies_or_that_there_is_none(bool arabic, string name)
    {
        Language.Choose(arabic);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        RepportExport.ExportToCSV(report);
        window.Pass(.5);
        window.Save("export-" + name);
        Looks.AreFine(window);
        Assert.Contains(window.StageOf().Root.All<Text>(), text => text.Value.Contains(Documents.FolderName));

        // Folder is built from the documents field, not from the setting, so it still finds the
        // first export, and Dispose still deletes the right directory.
        Settings.Set("DocumentsFolder", Directory.GetFiles(Folder)[0]); // no folder can be made in a file
        TestWindow.Expect(e => e is IOException);
        RepportExport.ExportToCSV(report);
        window.Pass(.5);
        Assert.Equal(Terms.Get("ExportFailed"), window.StageOf().Root.All<Popup>().Last().Object.Find<Text>()!.Value);
        Language.Choose(true);
    }
}
