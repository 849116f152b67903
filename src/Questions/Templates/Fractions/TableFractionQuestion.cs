namespace Vantoq.Questions;

/// <summary>
/// A fraction question with a table: its title, its headings and up to four rows, of which empty ones are hidden. When its
/// answers name cells ("2,0": row and column, the title being row 0), these are boxes to fill in.
/// </summary>
public class TableFractionQuestion(Template template, List<List<string>> textsTable, bool inTextBoxs) : FractionQuestion(template)
{
    /// <summary>The title and the headings.</summary>
    const int RowsAbove = 2;

    public readonly List<List<string>> textsTable = textsTable;
    public readonly bool inboxTable = inTextBoxs;

    /// <summary>The first column stands on the right in English, too.</summary>
    public bool FromRight { get; init; }
    readonly List<(int Row, int Column)> boxes = inTextBoxs
        ?
        [
            .. new[] { template.firstAnswer, template.answer0, template.answer1, template.answer2, template.answer3, template.answer4 }
                .Take(template.answersCount)
                .Select(Address),
        ]
        : [];

    public override void getLimitations()
    {
        base.getLimitations();
        questionState = "A";
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        answerNum = boxes.Count;
        if (textQuestion == null || IQuestionScreen.Current?.Tables(textsTable[1].Count) is not ({ } pupils, { } right))
            return;
        foreach (var table in new[] { pupils, right })
            table.Show(textsTable[0][0], textsTable[1], Body(), FromRight);
        right.Active = false; // until it is wanted
    }

    public override IEnumerable<IEnumerable<string?>> OwnTable => [.. textsTable.Take(RowsAbove), .. Body()];
    public override IEnumerable<string?> AlsoShown => Body().SelectMany(row => row);
    public override bool OffersChoices => !inboxTable;

    /// <summary>The rows below the headings; null stands for a box.</summary>
    public List<List<string?>> Body() =>
        [
            .. textsTable
                .Skip(RowsAbove)
                .Select(
                    (row, r) => row.Select((cell, c) => boxes.Contains((r + RowsAbove, c)) ? null : convertStringToFrac(cell)).ToList()
                ),
        ];

    /// <summary>The heading above an answer's box. It may name a measure, which pupils then write behind the number, too.</summary>
    public string HeadingOf(int answer) => textsTable[1][boxes[answer].Column];

    static (int, int) Address(string cell) =>
        cell.Split(',') is [var row, var column]
            ? (int.Parse(row), int.Parse(column))
            : throw new FormatException($"\"{cell}\" names no cell.");

    public override void checkAnswer()
    {
        base.checkAnswer();
        if (inboxTable)
            theCorrectAnswer = string.Join('!', boxes.Select(box => convertStringToFrac(textsTable[box.Row][box.Column])));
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
