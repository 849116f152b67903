/*
 * Builds an .xlsx file, which is a zip archive of XML parts, by joining strings. Export writes the
 * parts one by one: GenerateSheetXml makes the sheet from the rows through AppendRow, and the
 * other Generate methods return the parts around it. The parts refer to each other by path, by
 * relationship id and by style index, so a change to one of these has to be made wherever it is
 * used. isEmptyRow and IsNumber also serve RepportExport when it writes CSV.
 */
using System.IO.Compression;
using System.Security;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;

namespace Vantoq.App;

/// <summary>
/// Writes a workbook (.xlsx) with one sheet: a row of headings, then data, with blue rows between groups. In Arabic, it runs from right to left.
/// </summary>
public static partial class SimpleExcelExporter
{
    // the indices of the cell styles in GenerateStylesXml; GapCellCount is the number of cells in a blank row
    const int DataStyle = 1,
        HeadingStyle = 2,
        GapStyle = 4,
        CodeStyle = 5,
        GapCellCount = 8;
    /// <summary>
    /// Nothing, not even white space, may come before the declaration in an XML part, so the text
    /// of each part starts with it.
    /// </summary>
    const string XmlDeclaration = "<?xml version=\"1.0\" encoding=\"UTF-8\" standalone=\"yes\"?>\r\n",
        SpreadsheetNamespace = "http://schemas.openxmlformats.org/spreadsheetml/2006/main",
        RelationshipsNamespace = "http://schemas.openxmlformats.org/officeDocument/2006/relationships";
    static readonly double[] specialReportColumnWidths = [25, 12, 7, 8, 14, 12, 11, 10];

    /// <summary>Writes the workbook. An existing file of that name is replaced.</summary>
    public static void Export(string filePath, IReadOnlyList<IReadOnlyList<string>> rows, bool specialReport)
    {
        // Disposing the archive writes the zip directory and closes the file, so the workbook is
        // complete only when this method has returned.
        using var archive = new ZipArchive(File.Create(filePath), ZipArchiveMode.Create);
        // The entry names have to match the paths in GenerateContentTypes, GenerateRels and
        // GenerateWorkbookRels, or a spreadsheet program can't find the parts.
        AddEntry(archive, "[Content_Types].xml", GenerateContentTypes());
        AddEntry(archive, "_rels/.rels", GenerateRels());
        AddEntry(archive, "xl/workbook.xml", GenerateWorkbook());
        AddEntry(archive, "xl/_rels/workbook.xml.rels", GenerateWorkbookRels());
        AddEntry(
            archive,
            "xl/worksheets/sheet1.xml",
            GenerateSheetXml(rows, specialReport ? specialReportColumnWidths : CalculateColumnWidths(rows))
        );
        AddEntry(archive, "xl/styles.xml", GenerateStylesXml());
    }

    static void AddEntry(ZipArchive archive, string entryName, string content)
    {
        // An archive in Create mode allows only one open entry at a time, so the writer has to be
        // closed before the next call.
        using var writer = new StreamWriter(archive.CreateEntry(entryName).Open()); // UTF-8 without a byte order mark
        writer.Write(content);
    }

    static double[] CalculateColumnWidths(IReadOnlyList<IReadOnlyList<string>> rows)
    {
        // No rows give 0 columns. Then the range below is empty, and MaxLengthOf, whose Max would
        // throw without rows, isn't called.
        var columnCount = rows.Select(row => row.Count).DefaultIfEmpty().Max();
        int MaxLengthOf(int column) => rows.Max(row => row.ElementAtOrDefault(column)?.Length ?? 0);
        // Two characters of margin, then at least 8 and at most 60: a longest text of 3 characters
        // gives 8, 20 gives 22 and 100 gives 60.
        return [.. Enumerable.Range(0, columnCount).Select(column => Math.Clamp(MaxLengthOf(column) + 2, 8, 60.0))];
    }

    // ---- the sheet

    public static string GenerateSheetXml(IReadOnlyList<IReadOnlyList<string>> rows, IReadOnlyList<double> columnWidths)
    {
        var sheet = new StringBuilder(XmlDeclaration).Append($"<worksheet xmlns=\"{SpreadsheetNamespace}\">\r\n");
        // The last column comes from the widths, not from the rows: 5 widths and 12 rows give
        // "A1:E12".
        sheet.Append($"  <dimension ref=\"A1:{GetExcelColumnName(Math.Max(0, columnWidths.Count - 1))}{rows.Count}\"/>");
        // The schema of worksheets fixes the order of these elements: dimension, sheetViews,
        // sheetFormatPr, cols, then sheetData.
        sheet.Append(
            $"<sheetViews><sheetView rightToLeft=\"{(Language.IsArabic ? 1 : 0)}\" workbookViewId=\"0\"/></sheetViews><sheetFormatPr defaultRowHeight=\"15\"/>"
        );
        var columns = columnWidths.Select(
            (width, i) => $"<col min=\"{i + 1}\" max=\"{i + 1}\" width=\"{NumberText.Format(width)}\" customWidth=\"1\"/>"
        );
        sheet.Append("<cols>").AppendJoin("", columns).Append("</cols><sheetData>");
        for (int rowIndex = 0; rowIndex < rows.Count; rowIndex++)
            AppendRow(sheet, rows[rowIndex], rowIndex + 1);
        return sheet.Append("</sheetData></worksheet>").ToString();
    }

    static void AppendRow(StringBuilder sheet, IReadOnlyList<string> row, int rowNumber)
    {
        var isGap = isEmptyRow(row);
        // Only the very first row can be a heading. If it is blank, the sheet has none, because
        // the gap is tested first.
        var style =
            isGap ? GapStyle
            : rowNumber == 1 ? HeadingStyle
            : DataStyle;
        sheet.Append($"<row r=\"{rowNumber}\" ht=\"{(style == HeadingStyle ? 42 : 22)}\" customHeight=\"1\">");
        // A blank row gets eight empty cells, whatever the number of columns, because the blue
        // fill is a style of cells and needs cells to show.
        for (int i = 0; i < (isGap ? GapCellCount : row.Count); i++)
        {
            var text = isGap ? "" : row[i];
            // Text such as "7B" counts as a code, whereas digits beside Arabic letters don't,
            // because only ASCII letters are looked for.
            if (text.Any(char.IsAsciiLetter) && text.Any(char.IsDigit))
                style = CodeStyle; // the style also applies to all following cells of the row
            // A number is written unescaped, which works because IsNumber admits only digits, a
            // minus and a point. Other text, such as "007", is stored inline in the cell and keeps
            // its zeros, so the workbook needs no part for shared strings.
            var content = IsNumber(text)
                ? $"t=\"n\" s=\"{style}\"><v>{text}</v></c>"
                : $"t=\"inlineStr\" s=\"{style}\"><is><t>{EscapeXml(text)}</t></is></c>";
            sheet.Append($"<c r=\"{GetExcelColumnName(i)}{rowNumber}\" {content}");
        }
        sheet.Append("</row>");
    }

    /// <summary>Escapes a text for XML, and removes characters that XML doesn't allow, because people's texts can hold any.</summary>
    static string EscapeXml(string text)
    {
        // Runes above char.MaxValue are tested first, since the cast would cut them to 16 bits and
        // judge a wrong character. EnumerateRunes turns a lone half of a surrogate pair into
        // U+FFFD, which XML allows and which therefore stays.
        var allowedCharacters = text.EnumerateRunes().Where(rune => rune.Value > char.MaxValue || XmlConvert.IsXmlChar((char)rune.Value));
        return SecurityElement.Escape(string.Concat(allowedCharacters));
    }

    public static bool isEmptyRow(IReadOnlyList<string> row) => row is [var text] && text == RepportExport.BlankRow[0];

    /// <summary>Whether a text is a number in the program's format. "007", "1E5", "1,200" and numbers of more than 16 characters aren't.</summary>
    public static bool IsNumber(string text) => text.Length <= 16 && PlainNumberPattern().IsMatch(text);

    /// <summary>
    /// The pattern ends with \z because $ would also accept a line break at the end, and uses [0-9]
    /// because \d would also match Arabic digits.
    /// </summary>
    [GeneratedRegex(@"^-?(0|[1-9][0-9]*)(\.[0-9]+)?\z")]
    private static partial Regex PlainNumberPattern();

    /// <summary>The letters of a column, by its index: A to Z, then AA, AB and so on.</summary>
    public static string GetExcelColumnName(int columnIndex) =>
        (columnIndex < 26 ? "" : GetExcelColumnName(columnIndex / 26 - 1)) + (char)('A' + columnIndex % 26);

    // ---- the files that are the same in every workbook

    public static string GenerateContentTypes() =>
        ToXmlPart(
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

    public static string GenerateRels() => ToXmlPart(CreateRelationships(("officeDocument", "xl/workbook.xml")));

    /// <summary>
    /// The order sets the ids: the sheet comes first and gets rId1, which GenerateWorkbook refers
    /// to.
    /// </summary>
    public static string GenerateWorkbookRels() =>
        ToXmlPart(CreateRelationships(("worksheet", "worksheets/sheet1.xml"), ("styles", "styles.xml")));

    static string CreateRelationships(params IEnumerable<(string Type, string Target)> relationships)
    {
        var elements = relationships.Select(
            (relationship, i) =>
                $"  <Relationship Id=\"rId{i + 1}\" Type=\"{RelationshipsNamespace}/{relationship.Type}\" Target=\"{relationship.Target}\"/>"
        );
        return $"""
            <Relationships xmlns="http://schemas.openxmlformats.org/package/2006/relationships">
            {string.Join("\n", elements)}
            </Relationships>
            """;
    }

    public static string GenerateWorkbook() =>
        ToXmlPart(
            $"""
            <workbook xmlns="{SpreadsheetNamespace}" xmlns:r="{RelationshipsNamespace}">
              <sheets>
                <sheet name="Sheet1" sheetId="1" r:id="rId1"/>
              </sheets>
            </workbook>
            """
        );

    /// <summary>
    /// Raw string literals take the line breaks of the source file, so they are made equal to the
    /// one in XmlDeclaration.
    /// </summary>
    static string ToXmlPart(string text) => XmlDeclaration + text.ReplaceLineEndings("\r\n");

    /// <summary>
    /// A cell's style index is the position of an xf in cellXfs, counted from 0, so entries can't
    /// be moved without changing the style constants. The fontId, fillId and borderId are positions
    /// too, and each count has to match its list.
    /// </summary>
    public static string GenerateStylesXml() =>
        ToXmlPart(
            $"""
            <styleSheet xmlns="{SpreadsheetNamespace}">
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
                {CreateFilledCell(1)}
                <!-- Style 1: Data; numbers show the decimals that they have -->
                {DataCell}
                <!-- Style 2: Header bold with wrap -->
                <xf numFmtId="0" fontId="0" fillId="0" borderId="1" xfId="0" applyFont="1" applyBorder="1" applyAlignment="1">{WrappedAlignment}</xf>
                <!-- Style 3: Optional alternate row fill -->
                {CreateFilledCell(1)}
                <!-- Style 4: Optional alternate row fill #2 -->
                {CreateFilledCell(2)}
                <!-- Style 5: Data with number formatting and the text direction of the language -->
                {DataCell}
              </cellXfs>
            </styleSheet>
            """
        );

    const string BlueFill =
        """<fill><patternFill patternType="solid"><fgColor rgb="FFD9E1F2"/><bgColor rgb="FFD9E1F2"/></patternFill></fill>""";

    /// <summary>
    /// The attributes are joined directly to the text before them, so they have to begin with a
    /// space.
    /// </summary>
    static string CreateCentredAlignment(string attributes = "") => $"""<alignment horizontal="center" vertical="center"{attributes}/>""";

    static string WrappedAlignment => CreateCentredAlignment(" wrapText=\"1\"");
    /// <summary>
    /// Reading order 2 is right to left and 1 is left to right. A property rather than a constant,
    /// so that each workbook follows the current language.
    /// </summary>
    static string DataAlignment => CreateCentredAlignment($" textRotation=\"0\" readingOrder=\"{(Language.IsArabic ? 2 : 1)}\"");

    static string CreateFilledCell(int fillIndex) =>
        $"""
            <xf numFmtId="0" fontId="2" fillId="{fillIndex}" borderId="2" xfId="0" applyFont="1" applyFill="1" applyBorder="1" applyAlignment="1">{CreateCentredAlignment()}</xf>
            """;

    /// <summary>
    /// Used for styles 1 and 5 alike, so a change here alters plain data and codes together.
    /// </summary>
    static string DataCell =>
        $"""
            <xf numFmtId="0" fontId="1" fillId="0" borderId="1" xfId="0" applyFont="1" applyBorder="1" applyAlignment="1">{DataAlignment}</xf>
            """;
}
