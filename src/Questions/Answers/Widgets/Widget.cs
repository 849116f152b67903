using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>The drawn parts of a widget, measured from its middle: fraction bars, the cells of tables, single digits.</summary>
sealed class WidgetSketch : IDrawing
{
    public readonly List<(Vec At, double Width)> Bars = [];
    public readonly List<(Vec Corner, Vec Size, bool IsHead)> Cells = [];
    public readonly List<(Vec At, string Digit, double Letters)> Digits = [];
    public double Scale = 1;

    public void Draw(ICanvas canvas, Vec size)
    {
        using var _ = canvas.Shift(size * .5, 0, Scale, Scale);
        foreach (var (corner, extent, isHead) in Cells)
            canvas.Rectangle((corner.X, -corner.Y), extent, isHead ? Colours.Field : Colours.Card, Colours.Line, 3);
        foreach (var (at, width) in Bars)
            canvas.Line((at.X, -at.Y), (at.X + width, -at.Y), Colours.Text, 5);
        foreach (var (at, digit, letters) in Digits)
            canvas.Text(digit, (at.X, -at.Y), letters);
    }
}

/// <summary>
/// Boxes to fill in, among the numbers and words of an exercise. Its first child holds the labels, the second one the boxes
/// in the order of the answers. It is as large as what it holds; a wide one gets narrower boxes, and then becomes smaller.
/// </summary>
public sealed class Widget : Component
{
    const double Letters = 60,
        MostWidth = QuestionLayout.Width;

    /// <summary>Room around the widget for the check marks and crosses on its boxes, and above the right answer for its tab.</summary>
    const double Margin = 12,
        TabRoom = AnswerTab.Height;
    const double NarrowestBox = 110,
        BoxStep = 16;

    /// <summary>Boxes grow up to this number of characters. No right answer is longer, so only nonsense doesn't fit.</summary>
    const int MostCharacters = 10;

    Piece content = null!;
    string? arranged;
    double above = Margin;

    /// <summary>The right answer has a background and a tab of its own.</summary>
    static SceneObject MakeForRightAnswer(string notation)
    {
        var (widget, look) = ((Picture)Make(notation), VerdictLook.Of(Verdict.Right));
        (widget.Colour, widget.Border, widget.Radius, widget.Need<Widget>().above) = (look.Background, look.Edge, 28, TabRoom);
        widget.AddTab(AnswerTab.Right);
        return widget;
    }

    public static SceneObject Make(string notation)
    {
        SceneObject labels = new("labels") { At = Place.Fill() },
            boxes = new("boxes") { At = Place.Fill() },
            signs = new("signs") { At = Place.Fill() };
        var widget = new Widget { content = new WidgetReader(labels, boxes, signs).Read(notation) };
        return new Picture
        {
            Colour = "",
            TakesClicks = false,
            Components = [widget],
            Children = [labels, boxes, signs],
        };
    }

    IEnumerable<string> InBoxes => Object.Children[1].Children.OfType<InputField>().Select(box => box.Value);

    /// <summary>Lays the widget out again when its texts have changed: labels get theirs after it was made, and so do the boxes of the right answer.</summary>
    protected override void LateFrame()
    {
        var texts = Object.Children[0].Children.Select(label => ((Text)label).Value);
        var now = string.Join('\n', above != Margin ? texts.Concat(InBoxes) : texts.Append(NumberText.Of(Longest)));
        if (now != arranged)
            Arrange();
        arranged = now;
    }

    void Arrange()
    {
        var box = BoxWidths().MinBy(width => Math.Max(MostWidth, WidthWith(width))); // narrow boxes help nobody where something else is too wide
        var sketch = new WidgetSketch { Scale = Math.Min(1, MostWidth / WidthWith(box)) };
        if (AnswerBox.Height * sketch.Scale < Sizes.Touch)
            WidthWith(box, Sizes.Touch / sketch.Scale); // boxes stay large enough for a finger
        content.Put((-content.Width / 2, (content.Down - content.Up - above + Margin) / 2), sketch);
        foreach (var holder in Object.Children.Take(3))
            holder.Scale = (sketch.Scale, sketch.Scale);
        Object.Need<Picture>().Drawing = sketch;
        Object.Size = (
            Math.Max((content.Width + 2 * Margin) * sketch.Scale, AnswerTab.WidthFor(Object)),
            (content.Height + above + Margin) * sketch.Scale
        );
    }

    double WidthWith(double box, double height = AnswerBox.Height)
    {
        content.Measure(new(Letters, (box, height)));
        return content.Width;
    }

    /// <summary>
    /// The widths to try, from comfortable boxes down to the narrowest in which everything can still be read. Boxes grow with what is typed: with
    /// room for the right answer from the start, they would tell how long it is.
    /// </summary>
    IEnumerable<double> BoxWidths()
    {
        var narrowest = Math.Max(NarrowestBox, AnswerBox.WidthFor(Longest, AnswerBox.SmallestLetters));
        for (var width = Math.Max(AnswerBox.Width, AnswerBox.WidthFor(Longest, AnswerBox.EasyLetters)); width > narrowest; width -= BoxStep)
            yield return width;
        yield return narrowest;
    }

    int Longest => Math.Min(MostCharacters, InBoxes.Select(text => text.Length).DefaultIfEmpty().Max());

    /// <summary>
    /// Puts the widget of a question into the answer area, if it has one, and behind it a hidden one for the right answer, which it gives back.
    /// The picture that the widget may bring along stands below the text.
    /// </summary>
    public static SceneObject? Show(Question question, SceneObject? textQuestion)
    {
        if (textQuestion == null || question.WidgetNumber < 0 || IQuestionScreen.Current?.AnswerArea is not { } answerArea)
            return null;
        if (QuestionPicture.OfWidget(question.WidgetNumber, question.PictureValues) is { } picture)
            textQuestion.Add(Figure.Shown(picture));
        answerArea.DestroyChildren();
        answerArea.Active = true;
        foreach (var part in "QA")
        {
            var widget = answerArea.Add(Resources.Make($"{Family}{question.WidgetNumber}{part}"));
            ShowLabels(widget, question, question.Labels);
            foreach (var figure in widget.All<IQuestionFigure>())
                figure.Show(question.PictureValues);
        }
        CorrectCopy.Active = false;
        return CorrectCopy;
    }

    public static SceneObject PupilsCopy => IQuestionScreen.Current!.AnswerArea!.Children[^2];
    public static SceneObject CorrectCopy => IQuestionScreen.Current!.AnswerArea!.Children[^1];

    /// <summary>The fields for labels are the children of the first child, in order.</summary>
    public static void ShowLabels(SceneObject picture, Question question, IReadOnlyList<string> labels)
    {
        if (picture.Children is not [var fields, ..])
            return;
        foreach (var (field, label) in fields.Children.Zip(labels))
            if (field.Find<Text>() is { } text)
                text.Value = NumberText.Grouped(question.replaceMinusForIOS(label));
    }

    // ---- templates "TFPrefab_" n "Q" for the pupil and "A" for the right answer

    const string Family = "TFPrefab_";

    /// <summary>Widgets without boxes, for the pupil or for the right answer.</summary>
    static readonly Dictionary<string, Func<JsonElement, bool, SceneObject>> kinds = new()
    {
        ["sort"] = (_, forRightAnswer) => forRightAnswer ? SortedOrder.Make() : ArrangeItemsControl.Make(),
        ["circle"] = imageChoiceAnswerMgr.Make,
    };

    public static SceneObject? Template(string name)
    {
        if (
            !name.StartsWith(Family, StringComparison.Ordinal)
            || name.Length == Family.Length
            || !int.TryParse(name[Family.Length..^1], out var number)
        )
            return null;
        if (Terms.Widget(number) is { ValueKind: JsonValueKind.Object } written && written.TryGetProperty("kind", out var kind))
            return kinds.TryGetValue(kind.GetString()!, out var make)
                ? make(written, name[^1] == 'A')
                : throw new FormatException($"Widget {number}: there is no kind \"{kind}\".");
        if (number == 0)
            return new SceneObject { Size = (0, 0), Children = [new("labels"), new("boxes")] }; // for answers that are drawn elsewhere
        return (Terms.Widget(number) is { } entry ? Notation(entry) : Provisional(number)) is not { } notation ? null
            : name[^1] == 'A' ? MakeForRightAnswer(WithBoxes(notation))
            : Make(WithBoxes(notation));
    }

    /// <summary>One line for both languages, or one for each; where a picture stands beside them, they are its "boxes". Other entries aren't laid out by lines.</summary>
    public static string? Notation(JsonElement entry) =>
        entry switch
        {
            { ValueKind: JsonValueKind.Object } pictured when pictured.TryGetProperty("boxes", out var boxes) => Notation(boxes),
            { ValueKind: JsonValueKind.String } line => line.GetString(),
            { ValueKind: JsonValueKind.Object } lines when lines.TryGetProperty(Language.IsArabic ? "ar" : "en", out var line) =>
                line.GetString(),
            _ => null,
        };

    /// <summary>"[...]" stands for as many boxes as the right answer has parts, "[...×]" for their product.</summary>
    static string WithBoxes(string notation)
    {
        const int inARow = 4;
        if (!notation.Contains("[..."))
            return notation;
        List<string[]> rows = [.. Enumerable.Repeat("[]", IQuestionScreen.Current!.Question!.answerNum).Chunk(inARow)];
        return notation
            .Replace("[...]", string.Join('\n', rows.Select(row => string.Join("  ", row))))
            .Replace("[...×]", string.Join("\n× ", rows.Select(row => string.Join(" × ", row))));
    }

    /// <summary>
    /// Labels in rows and numbered boxes, for those who write and check questions. Pupils don't meet a question whose widget is still to be written.
    /// </summary>
    static string? Provisional(int number)
    {
        const int inARow = 4;
        if (IQuestionScreen.Current?.Question is not { } question || question.WidgetNumber != number)
            return null;
        var labels = Enumerable.Range(0, question.Labels.Count).Where(i => !question.HiddenLabels.Contains(i)).Select(i => $"{{{i}}}");
        var boxes = Enumerable.Range(1, question.answerNum).Select(i => $"({i}) []");
        return string.Join('\n', labels.Chunk(inARow).Concat(boxes.Chunk(inARow)).Select(row => string.Join("  ", row)));
    }
}
