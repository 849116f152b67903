using System.IO.Compression;
using System.Security;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;

namespace Vantoq.App;

/// <summary>Writes a workbook with one sheet that reads from right to left: a heading row, then data, with blue rows between its groups.</summary>
public static partial class SimpleExcelExporter
{
    const int Data = 1,
        Heading = 2,
        Gap = 4,
        CodeData = 5,
        GapCells = 8;
    const string Declaration = "<?xml version=\"1.0\" encoding=\"UTF-8\" standalone=\"yes\"?>\r\n",
        Main = "http://schemas.openxmlformats.org/spreadsheetml/2006/main",
        Office = "http://schemas.openxmlformats.org/officeDocument/2006/relationships";
    static readonly double[] specialWidths = [25, 12, 7, 8, 14, 12, 11, 10];

    /// <summary>Replaces a file of that name.</summary>
    public static void Export(string filePath, IReadOnlyList<IReadOnlyList<string>> rows, bool specialReport)
    {
        using var archive = new ZipArchive(File.Create(filePath), ZipArchiveMode.Create);
        AddEntry(archive, "[Content_Types].xml", GenerateContentTypes());
        AddEntry(archive, "_rels/.rels", GenerateRels());
        AddEntry(archive, "xl/workbook.xml", GenerateWorkbook());
        AddEntry(archive, "xl/_rels/workbook.xml.rels", GenerateWorkbookRels());
        AddEntry(archive, "xl/worksheets/sheet1.xml", GenerateSheetXml(rows, specialReport ? specialWidths : FittingWidths(rows)));
        AddEntry(archive, "xl/styles.xml", GenerateStylesXml());
    }

    static void AddEntry(ZipArchive archive, string entryName, string content)
    {
        using var part = new StreamWriter(archive.CreateEntry(entryName).Open()); // UTF-8 without a byte order mark
        part.Write(content);
    }

    static double[] FittingWidths(IReadOnlyList<IReadOnlyList<string>> rows)
    {
        var columns = rows.Select(row => row.Count).DefaultIfEmpty().Max();
        int LongestIn(int column) => rows.Max(row => row.ElementAtOrDefault(column)?.Length ?? 0);
        return [.. Enumerable.Range(0, columns).Select(column => Math.Clamp(LongestIn(column) + 2, 8, 60.0))];
    }

    // ---- the sheet

    public static string GenerateSheetXml(IReadOnlyList<IReadOnlyList<string>> rows, IReadOnlyList<double> columnWidths)
    {
        var sheet = new StringBuilder(Declaration).Append($"<worksheet xmlns=\"{Main}\">\r\n");
        sheet.Append($"  <dimension ref=\"A1:{GetExcelColumnName(Math.Max(0, columnWidths.Count - 1))}{rows.Count}\"/>");
        sheet.Append(
            "<sheetViews><sheetView rightToLeft=\"1\" workbookViewId=\"0\"/></sheetViews><sheetFormatPr defaultRowHeight=\"15\"/>"
        );
        var columns = columnWidths.Select(
            (width, i) => $"<col min=\"{i + 1}\" max=\"{i + 1}\" width=\"{NumberText.Of(width)}\" customWidth=\"1\"/>"
        );
        sheet.Append("<cols>").AppendJoin("", columns).Append("</cols><sheetData>");
        for (int r = 0; r < rows.Count; r++)
            AppendRow(sheet, rows[r], r + 1);
        return sheet.Append("</sheetData></worksheet>").ToString();
    }

    static void AppendRow(StringBuilder sheet, IReadOnlyList<string> row, int number)
    {
        var isGap = isEmptyRow(row);
        var style =
            isGap ? Gap
            : number == 1 ? Heading
            : Data;
        sheet.Append($"<row r=\"{number}\" ht=\"{(style == Heading ? 42 : 22)}\" customHeight=\"1\">");
        for (int i = 0; i < (isGap ? GapCells : row.Count); i++)
        {
            var text = isGap ? "" : row[i];
            if (text.Any(char.IsAsciiLetter) && text.Any(char.IsDigit))
                style = CodeData; // this style stays for the rest of the row
            var content = IsNumber(text)
                ? $"t=\"n\" s=\"{style}\"><v>{text}</v></c>"
                : $"t=\"inlineStr\" s=\"{style}\"><is><t>{Written(text)}</t></is></c>";
            sheet.Append($"<c r=\"{GetExcelColumnName(i)}{number}\" {content}");
        }
        sheet.Append("</row>");
    }

    /// <summary>People's texts can hold characters that no XML file may.</summary>
    static string Written(string text)
    {
        var allowed = text.EnumerateRunes().Where(rune => rune.Value > char.MaxValue || XmlConvert.IsXmlChar((char)rune.Value));
        return SecurityElement.Escape(string.Concat(allowed));
    }

    public static bool isEmptyRow(IReadOnlyList<string> row) => row is [var text] && text == RepportExport.BlankRow[0];

    /// <summary>A number as the program writes it. "007", "1E5" and "1,200" are names, codes and the like, and so are numbers too long to keep.</summary>
    public static bool IsNumber(string text) => text.Length <= 16 && PlainNumber().IsMatch(text);

    [GeneratedRegex(@"^-?(0|[1-9][0-9]*)(\.[0-9]+)?\z")]
    private static partial Regex PlainNumber();

    /// <summary>A to Z, then AA, AB and so on.</summary>
    public static string GetExcelColumnName(int columnIndex) =>
        (columnIndex < 26 ? "" : GetExcelColumnName(columnIndex / 26 - 1)) + (char)('A' + columnIndex % 26);

    // ---- the fixed parts

    public static string GenerateContentTypes() =>
        Part(
            """
            <Types xmlns="http://schemas.openxmlformats.org/package/2006/content-types">
              <Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>
              <Default Extension="xml" ContentType="application/xml"/>
              <Override PartName="/xl/workbook.xml" ContentType="application/vnd.openxmlformats-officedocument.spreadsheetml.sheet.main+xml"/>
              <Override PartName="/xl/worksheets/sheet1.xml" ContentType="application/vnd.openxmlformats-officedocument.spreadsheetml.worksheet+xml"/>
              <Override PartName="/xl/styles.xml" ContentType="application/vnd.openxmlformats-officedocument.spreadsheetml.styles+xml"/>
            </Types>
            """
        );

    public static string GenerateRels() => Part(Relationships(("officeDocument", "xl/workbook.xml")));

    public static string GenerateWorkbookRels() => Part(Relationships(("worksheet", "worksheets/sheet1.xml"), ("styles", "styles.xml")));

    static string Relationships(params IEnumerable<(string Type, string Target)> all)
    {
        var each = all.Select((to, i) => $"  <Relationship Id=\"rId{i + 1}\" Type=\"{Office}/{to.Type}\" Target=\"{to.Target}\"/>");
        return $"""
            <Relationships xmlns="http://schemas.openxmlformats.org/package/2006/relationships">
            {string.Join("\n", each)}
            </Relationships>
            """;
    }

    public static string GenerateWorkbook() =>
        Part(
            $"""
            <workbook xmlns="{Main}" xmlns:r="{Office}">
              <sheets>
                <sheet name="Sheet1" sheetId="1" r:id="rId1"/>
              </sheets>
            </workbook>
            """
        );

    static string Part(string text) => Declaration + text.ReplaceLineEndings("\r\n");

    public static string GenerateStylesXml() =>
        Part(
            $"""
            <styleSheet xmlns="{Main}">
              <fonts count="3">
                <font><b/><sz val="10"/><color rgb="FF0563C1"/><name val="Calibri"/></font>
                <font><b/><sz val="11"/><color rgb="FF444444"/><name val="Arial"/></font>
                <font><sz val="11"/><name val="Arial"/></font>
              </fonts>
              <fills count="3">
                <fill><patternFill patternType="none"/></fill>
                {BlueFill}
                {BlueFill}
              </fills>
              <borders count="3">
                <border><left/><right/><top/><bottom/><diagonal/></border>
                <border><left style="thin"/><right style="thin"/><top style="thin"/><bottom style="thin"/><diagonal/></border>
                <border><left/><right/><top style="thin"/><bottom style="thin"/><diagonal/></border>
              </borders>
              <cellStyleXfs count="1">
                <xf numFmtId="0" fontId="0" fillId="0" borderId="0"/>
              </cellStyleXfs>
              <cellXfs count="6">
                <!-- Style 0: Normal background fill (for empty rows) -->
                {FilledCell(1)}
                <!-- Style 1: Data; numbers show the decimals that they have -->
                {DataCell}
                <!-- Style 2: Header bold with wrap -->
                <xf numFmtId="0" fontId="0" fillId="0" borderId="1" xfId="0" applyFont="1" applyBorder="1" applyAlignment="1">{Wrapped}</xf>
                <!-- Style 3: Optional alternate row fill -->
                {FilledCell(1)}
                <!-- Style 4: Optional alternate row fill #2 -->
                {FilledCell(2)}
                <!-- Style 5: Data with number formatting and text direction right to left -->
                {DataCell}
              </cellXfs>
            </styleSheet>
            """
        );

    const string BlueFill =
        """<fill><patternFill patternType="solid"><fgColor rgb="FFD9E1F2"/><bgColor rgb="FFD9E1F2"/></patternFill></fill>""";

    static string Centred(string more = "") => $"""<alignment horizontal="center" vertical="center"{more}/>""";

    static string Wrapped => Centred(" wrapText=\"1\"");
    static string RightToLeft => Centred(" textRotation=\"0\" readingOrder=\"2\"");

    static string FilledCell(int fill) =>
        $"""
            <xf numFmtId="0" fontId="2" fillId="{fill}" borderId="2" xfId="0" applyFont="1" applyFill="1" applyBorder="1" applyAlignment="1">{Centred()}</xf>
            """;

    static string DataCell =>
        $"""
            <xf numFmtId="0" fontId="1" fillId="0" borderId="1" xfId="0" applyFont="1" applyBorder="1" applyAlignment="1">{RightToLeft}</xf>
            """;
}
