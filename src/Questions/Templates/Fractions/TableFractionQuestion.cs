namespace Vantoq.Questions;

/// <summary>
/// A fraction question with a table. textsTable holds the title, the headings and up to four rows; empty rows are hidden. With inTextBoxs, the
/// answers are the addresses of cells that the pupil fills in: "2,0" is row 2, column 0. The title is row 0, the headings are row 1.
/// </summary>
public class TableFractionQuestion(Template template, List<List<string>> textsTable, bool inTextBoxs) : FractionQuestion(template)
{
    /// <summary>The number of rows above the body: the title and the headings.</summary>
    const int HeaderRowCount = 2;

    public readonly List<List<string>> textsTable = textsTable;

    /// <summary>Whether the pupil fills in cells of the table.</summary>
    public readonly bool inboxTable = inTextBoxs;

    /// <summary>Whether the first column is on the right in English, too. In Arabic it always is.</summary>
    public bool FromRight { get; init; }
    readonly List<(int Row, int Column)> boxCells = inTextBoxs
        ?
        [
            .. new[] { template.firstAnswer, template.answer0, template.answer1, template.answer2, template.answer3, template.answer4 }
                .Take(template.answersCount)
                .Select(ParseCellAddress),
        ]
        : [];

    public override void getLimitations()
    {
        base.getLimitations();
        // this question's screen letter; it is only stored
        questionState = "A";
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        answerNum = boxCells.Count;
        if (textQuestion == null || IQuestionScreen.Current?.GetTables(textsTable[1].Count) is not ({ } pupilTable, { } rightAnswerTable))
            return;
        foreach (var table in new[] { pupilTable, rightAnswerTable })
            table.Show(textsTable[0][0], textsTable[1], BodyRows(), FromRight);
        rightAnswerTable.Active = false; // hidden until the screen shows the right answer
    }

    public override IEnumerable<IEnumerable<string?>> TableRows => [.. textsTable.Take(HeaderRowCount), .. BodyRows()];
    public override IEnumerable<string?> AdditionalContent => BodyRows().SelectMany(row => row);
    public override bool OffersChoices => !inboxTable;

    /// <summary>Returns the rows below the headings. Null cells are answer boxes.</summary>
    public List<List<string?>> BodyRows() =>
        [
            .. textsTable
                .Skip(HeaderRowCount)
                .Select(
                    (row, rowIndex) =>
                        row.Select(
                                (cell, columnIndex) =>
                                    boxCells.Contains((rowIndex + HeaderRowCount, columnIndex)) ? null : convertStringToFrac(cell)
                            )
                            .ToList()
                ),
        ];

    /// <summary>
    /// Returns the heading of the column with an answer's box. The heading can include a unit, which pupils may then write after their number.
    /// </summary>
    public string HeadingOf(int answerIndex) => textsTable[1][boxCells[answerIndex].Column];

    static (int, int) ParseCellAddress(string cell) =>
        cell.Split(',') is [var row, var column]
            ? (int.Parse(row), int.Parse(column))
            : throw new FormatException($"\"{cell}\" names no cell.");

    public override void checkAnswer()
    {
        base.checkAnswer();
        if (inboxTable)
            theCorrectAnswer = string.Join('!', boxCells.Select(box => convertStringToFrac(textsTable[box.Row][box.Column])));
    }

    public override string getQuestionString(bool withTextAndImage) =>
        string.Join(
            '#',
            base.getQuestionString(withTextAndImage),
            string.Concat(textsTable.SelectMany(row => row).Select(cell => $"({cell})")),
            inboxTable ? "true" : "false"
        );

    public override string getQuestionWithOutImageAndI2Text() => getQuestionString(false);
}
