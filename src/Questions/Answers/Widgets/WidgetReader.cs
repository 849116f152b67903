using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Reads the notation of widgets, and makes their texts and boxes. {0} is a label, [] the next box, [2] the second box, []/[] a fraction, {0}^[] a
/// power, &lt;key&gt; a word, and | separates the cells of a table; > before a table keeps its first column on the left. Rows with a line "---" are
/// written arithmetic, whose boxes are numbered from right to left.
/// </summary>
sealed partial class WidgetReader(SceneObject labels, SceneObject boxes, SceneObject fixedTexts)
{
    const string ResultLine = "---";
    int lastTabIndex;

    public Piece Parse(string notation)
    {
        var rows = notation.ReplaceLineEndings("\n").Split('\n');
        if (rows.Contains(ResultLine))
            return new ColumnArithmeticPiece(
                [.. rows.Where(row => row != ResultLine).Select(ParseArithmeticRow)],
                [.. RowsBelowLine(rows)]
            );
        List<Piece> lines = [];
        List<List<Piece>> table = [];
        foreach (var line in rows)
        {
            if (!line.Contains('|'))
                lines.Add(ParseLine(line));
            else
            {
                if (table.Count == 0)
                    lines.Add(new TablePiece(table, isLeftToRight: line.StartsWith('>')));
                table.Add([.. line.TrimStart('>').Split('|').Select(ParseLine)]);
                continue;
            }
            table = [];
        }
        return lines is [var onlyLine] ? onlyLine : new StackPiece(lines);
    }

    /// <summary>The indices of the rows of written arithmetic that have a line above them. The lines "---" aren't counted as rows.</summary>
    static IEnumerable<int> RowsBelowLine(string[] rows) =>
        rows.Index().Where(row => row.Item == ResultLine).Select((row, linesBefore) => row.Index - linesBefore);

    LinePiece ParseLine(string text)
    {
        List<Piece> pieces = [];
        var tokens = TokenPattern().Matches(text.Trim()).Select(match => match.Value).ToArray();
        for (int i = 0; i < tokens.Length; i++)
            if (tokens[i] == "/" && i > 0 && i + 1 < tokens.Length && IsNumber(tokens[i - 1]) && IsNumber(tokens[i + 1]))
                pieces[^1] = new FractionPiece(pieces[^1], ParseToken(tokens[++i]));
            else if (tokens[i] == "^" && i > 0 && i + 1 < tokens.Length)
                pieces[^1] = new PowerPiece(pieces[^1], ParseToken(tokens[++i]));
            else
                pieces.Add(ParseToken(tokens[i], tokens[(i + 1)..] is [" ", ":", ..] ? AnswerBox.MoveFocusAtColon : null));
        return new(pieces);
    }

    /// <summary>Reads a row of written arithmetic, such as "+ {0}[]". Words in it are names of place values, such as "tens".</summary>
    List<Piece> ParseArithmeticRow(string row)
    {
        var tokens = TokenPattern().Matches(row.Replace(" ", "")).Select(match => match.Value).Reverse();
        return
        [
            .. tokens
                .Select(token =>
                    token[0] switch
                    {
                        '{' => new DigitsPiece(GetLabelPiece(int.Parse(token[1..^1], NumberText.Culture)).Text),
                        '<' => new PlaceValuePiece(AddText(Terms.Get(token[1..^1]))),
                        >= '0' and <= '9' => new DigitsPiece(AddText(token)),
                        _ => ParseToken(token, AnswerBox.LimitToOneDigit),
                    }
                )
                .Reverse(),
        ];
    }

    /// <summary>
    /// Matches a token: a label, a box, a word such as "&lt;key&gt;", a sign, blanks, a number or other text. "&lt;" before a blank is a comparison.
    /// </summary>
    [GeneratedRegex(@"\{\d+\}|\[\d*\]|<[^<>\s]+>|\^|/|\s+|\d+(?:\.\d+)?|[^\s{}\[\]^/<\d]+|.")]
    private static partial Regex TokenPattern();

    static bool IsNumber(string token) => token[0] is '{' or '[' || char.IsAsciiDigit(token[0]);

    Piece ParseToken(string token, Action<InputField>? configureBox = null) =>
        token switch
        {
            "[]" => MakeBoxPiece(boxes.Add(AnswerBox.Make()), configureBox),
            ['[', _, ..] => MakeBoxPiece(GetBox(int.Parse(token[1..^1], NumberText.Culture)), configureBox),
            ['{', _, ..] => GetLabelPiece(int.Parse(token[1..^1], NumberText.Culture)),
            ['<', _, ..] => new TextPiece(AddText(Terms.Get(token[1..^1]))),
            _ when string.IsNullOrWhiteSpace(token) => new GapPiece(token.Length),
            _ => new TextPiece(AddText(token)),
        };

    /// <summary>Makes the piece of a box. The tab key goes through the boxes in the order in which they are read.</summary>
    BoxPiece MakeBoxPiece(InputField box, Action<InputField>? configureBox)
    {
        configureBox?.Invoke(box);
        box.TabIndex = ++lastTabIndex;
        return new(box);
    }

    /// <summary>The box for the answer with this number, counted from 1. It is made if it doesn't exist yet.</summary>
    InputField GetBox(int number)
    {
        while (boxes.Children.Count < number)
            boxes.Add(AnswerBox.Make());
        return (InputField)boxes.Children[number - 1];
    }

    /// <summary>The piece of the label with this number. Labels that the notation leaves out are made, too, but stay hidden.</summary>
    TextPiece GetLabelPiece(int number)
    {
        while (labels.Children.Count <= number)
            labels.Add(Widgets.Label("").Hide());
        var label = (Text)labels.Children[number];
        if (label.Active)
            return new(AddText(""), label);
        label.Active = true;
        return new(label);
    }

    Text AddText(string text) => fixedTexts.Add(Widgets.Label(text));
}
