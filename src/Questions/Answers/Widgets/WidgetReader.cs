using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Reads the notation of widgets and makes their texts and boxes: {0} a label, [] the next box, [2] the second one, []/[] a fraction, {0}^[] a power,
/// &lt;key&gt; a word, | the border of cells, a new line a new row. A table that begins with > keeps its first column on the left, as
/// place values do. With lines "---" the rows are written arithmetic, whose boxes count from the ones leftwards.
/// </summary>
sealed partial class WidgetReader(SceneObject labels, SceneObject boxes, SceneObject signs)
{
    const string ResultLine = "---";
    int lastTabIndex;

    public Piece Read(string notation)
    {
        var rows = notation.ReplaceLineEndings("\n").Split('\n');
        if (rows.Contains(ResultLine))
            return new ColumnPiece([.. rows.Where(row => row != ResultLine).Select(Digits)], [.. LinesIn(rows)]);
        List<Piece> lines = [];
        List<List<Piece>> table = [];
        foreach (var line in rows)
        {
            if (!line.Contains('|'))
                lines.Add(Line(line));
            else
            {
                if (table.Count == 0)
                    lines.Add(new TablePiece(table, leftToRight: line.StartsWith('>')));
                table.Add([.. line.TrimStart('>').Split('|').Select(Line)]);
                continue;
            }
            table = [];
        }
        return lines is [var only] ? only : new StackPiece(lines);
    }

    /// <summary>The rows of written arithmetic that have a line above them.</summary>
    static IEnumerable<int> LinesIn(string[] rows) =>
        rows.Index().Where(row => row.Item == ResultLine).Select((row, linesBefore) => row.Index - linesBefore);

    LinePiece Line(string text)
    {
        List<Piece> pieces = [];
        var marks = Marks().Matches(text.Trim()).Select(match => match.Value).ToArray();
        for (int i = 0; i < marks.Length; i++)
            if (marks[i] == "/" && i > 0 && i + 1 < marks.Length && IsNumber(marks[i - 1]) && IsNumber(marks[i + 1]))
                pieces[^1] = new FractionPiece(pieces[^1], Single(marks[++i]));
            else if (marks[i] == "^" && i > 0 && i + 1 < marks.Length)
                pieces[^1] = new PowerPiece(pieces[^1], Single(marks[++i]));
            else
                pieces.Add(Single(marks[i], marks[(i + 1)..] is [" ", ":", ..] ? AnswerBox.GoOnAtColon : null));
        return new(pieces);
    }

    /// <summary>A row of written arithmetic: "+ {0}[]". Words name the places.</summary>
    List<Piece> Digits(string row)
    {
        var marks = Marks().Matches(row.Replace(" ", "")).Select(match => match.Value).Reverse();
        return
        [
            .. marks
                .Select(mark =>
                    mark[0] switch
                    {
                        '{' => new DigitsPiece(Label(int.Parse(mark[1..^1], NumberText.Culture)).Text),
                        '<' => new PlacePiece(Sign(Terms.Get(mark[1..^1]))),
                        >= '0' and <= '9' => new DigitsPiece(Sign(mark)),
                        _ => Single(mark, AnswerBox.TakeDigit),
                    }
                )
                .Reverse(),
        ];
    }

    /// <summary>The signs of the notation. "&lt;" begins a word such as "&lt;key&gt;" if no blank follows; otherwise it is a comparison.</summary>
    [GeneratedRegex(@"\{\d+\}|\[\d*\]|<[^<>\s]+>|\^|/|\s+|\d+(?:\.\d+)?|[^\s{}\[\]^/<\d]+|.")]
    private static partial Regex Marks();

    static bool IsNumber(string mark) => mark[0] is '{' or '[' || char.IsAsciiDigit(mark[0]);

    Piece Single(string mark, Action<InputField>? made = null) =>
        mark switch
        {
            "[]" => InTurn(boxes.Add(AnswerBox.Make()), made),
            ['[', _, ..] => InTurn(Box(int.Parse(mark[1..^1], NumberText.Culture)), made),
            ['{', _, ..] => Label(int.Parse(mark[1..^1], NumberText.Culture)),
            ['<', _, ..] => new TextPiece(Sign(Terms.Get(mark[1..^1]))),
            _ when string.IsNullOrWhiteSpace(mark) => new GapPiece(mark.Length),
            _ => new TextPiece(Sign(mark)),
        };

    BoxPiece InTurn(InputField box, Action<InputField>? made)
    {
        made?.Invoke(box);
        box.TabIndex = ++lastTabIndex;
        return new(box);
    }

    /// <summary>The box with this number, for widgets whose answers have another order than the boxes on the screen.</summary>
    InputField Box(int number)
    {
        while (boxes.Children.Count < number)
            boxes.Add(AnswerBox.Make());
        return (InputField)boxes.Children[number - 1];
    }

    /// <summary>Labels keep their numbers, also when some of them aren't shown.</summary>
    TextPiece Label(int number)
    {
        while (labels.Children.Count <= number)
            labels.Add(Parts.Label("").Hide());
        var label = (Text)labels.Children[number];
        if (label.Active)
            return new(Sign(""), label);
        label.Active = true;
        return new(label);
    }

    Text Sign(string text) => signs.Add(Parts.Label(text));
}
