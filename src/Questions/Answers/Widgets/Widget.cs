using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>
/// Draws the lines, table cells and single digits of a widget. Positions are measured from the widget's centre, and y grows upwards.
/// </summary>
sealed class WidgetDrawing : IDrawing
{
    public readonly List<(Vec Position, double Width)> HorizontalLines = [];
    public readonly List<(Vec TopLeft, Vec Size, bool IsHeader)> Cells = [];
    public readonly List<(Vec Position, string Digit, double FontSize)> Digits = [];
    public double Scale = 1;

    public void Draw(ICanvas canvas, Vec size)
    {
        using var _ = canvas.PushTransform(size * .5, 0, Scale, Scale);
        foreach (var (topLeft, cellSize, isHeader) in Cells)
            canvas.Rectangle(
                (topLeft.X, -topLeft.Y),
                cellSize,
                isHeader ? Colours.FieldBackground : Colours.CardBackground,
                Colours.Outline,
                3
            );
        foreach (var (position, width) in HorizontalLines)
            canvas.Line((position.X, -position.Y), (position.X + width, -position.Y), Colours.Text, 5);
        foreach (var (position, digit, fontSize) in Digits)
            canvas.Text(digit, (position.X, -position.Y), fontSize);
    }
}

/// <summary>
/// An exercise with boxes to fill in, such as "5 + [] = 8". Its first child has the labels, the second the boxes in the order of the answers. If the
/// exercise is too wide for the screen, the boxes get narrower first, and then everything is made smaller.
/// </summary>
public sealed class Widget : Component
{
    const double FontSize = 60,
        MaxWidth = QuestionLayout.ContentWidth;

    /// <summary>The space around the widget for check marks and crosses on its boxes, and the space above the right answer for its tab.</summary>
    const double Margin = 12,
        TabSpace = AnswerTab.Height;
    const double MinBoxWidth = 110,
        BoxWidthStep = 16;

    /// <summary>Boxes get wider for texts of up to this length. No right answer is longer.</summary>
    const int MaxCharacters = 10;

    /// <summary>The root of the widget's pieces: a line, a table, or lines one below the other.</summary>
    Piece rootPiece = null!;

    /// <summary>The texts for which the widget was last laid out. When they change, it is laid out again.</summary>
    string? arrangedTexts;
    double topMargin = Margin;

    /// <summary>Makes the widget that shows the right answer, with a green background and the tab "Right answer".</summary>
    static SceneObject MakeForRightAnswer(string notation)
    {
        var (widget, colours) = ((Picture)Make(notation), VerdictColours.For(Verdict.Right));
        (widget.Colour, widget.BorderColour, widget.CornerRadius, widget.GetRequired<Widget>().topMargin) = (
            colours.Background,
            colours.Border,
            28,
            TabSpace
        );
        widget.AddTab(AnswerTab.RightAnswerTerm);
        return widget;
    }

    public static SceneObject Make(string notation)
    {
        SceneObject labels = new("labels") { Placement = Placement.Fill() },
            boxes = new("boxes") { Placement = Placement.Fill() },
            fixedTexts = new("signs") { Placement = Placement.Fill() };
        var widget = new Widget { rootPiece = new WidgetReader(labels, boxes, fixedTexts).Parse(notation) };
        return new Picture
        {
            Colour = "",
            AcceptsClicks = false,
            Components = [widget],
            Children = [labels, boxes, fixedTexts],
        };
    }

    IEnumerable<string> BoxValues => Owner.Children[1].Children.OfType<InputField>().Select(box => box.Value);

    /// <summary>Lays the widget out again if its texts have changed since the last frame.</summary>
    protected override void OnLateFrame()
    {
        var labelTexts = Owner.Children[0].Children.Select(label => ((Text)label).Value);
        var currentTexts = string.Join(
            '\n',
            topMargin != Margin ? labelTexts.Concat(BoxValues) : labelTexts.Append(NumberText.Format(LongestValueLength))
        );
        if (currentTexts != arrangedTexts)
            Arrange();
        arrangedTexts = currentTexts;
    }

    void Arrange()
    {
        // The widest boxes with which the widget isn't too wide. If it always is, the widest ones among those that make it narrowest.
        var boxWidth = CandidateBoxWidths().MinBy(width => Math.Max(MaxWidth, MeasureWidth(width)));
        var drawing = new WidgetDrawing { Scale = Math.Min(1, MaxWidth / MeasureWidth(boxWidth)) };
        if (AnswerBox.Height * drawing.Scale < Sizes.TouchTarget)
            MeasureWidth(boxWidth, Sizes.TouchTarget / drawing.Scale); // the whole widget is made smaller, so the boxes are made higher, to stay large enough for a finger
        rootPiece.PlaceAt((-rootPiece.Width / 2, (rootPiece.Descent - rootPiece.Ascent - topMargin + Margin) / 2), drawing);
        foreach (var layer in Owner.Children.Take(3))
            layer.Scale = (drawing.Scale, drawing.Scale);
        Owner.GetRequired<Picture>().Drawing = drawing;
        Owner.Size = (
            Math.Max((rootPiece.Width + 2 * Margin) * drawing.Scale, AnswerTab.MinWidthFor(Owner)),
            (rootPiece.Height + topMargin + Margin) * drawing.Scale
        );
    }

    double MeasureWidth(double boxWidth, double boxHeight = AnswerBox.Height)
    {
        rootPiece.Measure(new(FontSize, (boxWidth, boxHeight)));
        return rootPiece.Width;
    }

    /// <summary>
    /// The box widths to try, from comfortable to the narrowest in which the typed text can be read. They depend on the length of the typed text. If
    /// they depended on the right answer, they would give away its length.
    /// </summary>
    IEnumerable<double> CandidateBoxWidths()
    {
        var minWidth = Math.Max(MinBoxWidth, AnswerBox.WidthFor(LongestValueLength, AnswerBox.MinFontSize));
        for (
            var width = Math.Max(AnswerBox.Width, AnswerBox.WidthFor(LongestValueLength, AnswerBox.ComfortableFontSize));
            width > minWidth;
            width -= BoxWidthStep
        )
            yield return width;
        yield return minWidth;
    }

    /// <summary>The length of the longest text in a box, up to the limit.</summary>
    int LongestValueLength => Math.Min(MaxCharacters, BoxValues.Select(text => text.Length).DefaultIfEmpty().Max());

    /// <summary>
    /// Shows the question's widget in the answer area, and adds a hidden second one for the right answer. Returns the second one, or null for a
    /// question without a widget.
    /// </summary>
    /// <param name="textQuestion">The area for the question's pictures and figures.</param>
    public static SceneObject? Show(Question question, SceneObject? textQuestion)
    {
        if (textQuestion == null || question.WidgetNumber < 0 || IQuestionScreen.Current?.AnswerArea is not { } answerArea)
            return null;
        if (QuestionPicture.CreateFigureForWidget(question.WidgetNumber, question.PictureValues) is { } picture)
            textQuestion.Add(Figure.CreateWidget(picture));
        answerArea.DestroyChildren();
        answerArea.Active = true;
        // "Q" makes the pupil's widget, "A" the one for the right answer
        foreach (var suffix in "QA")
        {
            var widget = answerArea.Add(SceneTemplates.Create($"{NamePrefix}{question.WidgetNumber}{suffix}"));
            ShowLabels(widget, question, question.Labels);
            foreach (var figure in widget.FindAll<IQuestionFigure>())
                figure.Show(question.PictureValues);
        }
        RightAnswerWidget.Active = false;
        return RightAnswerWidget;
    }

    public static SceneObject PupilsWidget => IQuestionScreen.Current!.AnswerArea!.Children[^2];
    public static SceneObject RightAnswerWidget => IQuestionScreen.Current!.AnswerArea!.Children[^1];

    /// <summary>Writes the question's labels into a widget or picture, whose first child has a text object for each label.</summary>
    public static void ShowLabels(SceneObject picture, Question question, IReadOnlyList<string> labels)
    {
        if (picture.Children is not [var labelFields, ..])
            return;
        foreach (var (field, label) in labelFields.Children.Zip(labels))
            if (field.Find<Text>() is { } text)
                text.Value = NumberText.GroupDigits(question.replaceMinusForIOS(label));
    }

    // ---- making widgets by name: "TFPrefab_12Q" is the pupil's widget number 12, "TFPrefab_12A" the one for the right answer

    const string NamePrefix = "TFPrefab_";

    /// <summary>Functions that make the widgets without boxes. The bool says whether the widget is for the right answer.</summary>
    static readonly Dictionary<string, Func<JsonElement, bool, SceneObject>> makersByKind = new()
    {
        ["sort"] = (_, forRightAnswer) => forRightAnswer ? SortedOrder.Make() : ArrangeItemsControl.Make(),
        ["circle"] = imageChoiceAnswerMgr.Make,
    };

    public static SceneObject? MakeByName(string name)
    {
        if (
            !name.StartsWith(NamePrefix, StringComparison.Ordinal)
            || name.Length == NamePrefix.Length
            || !int.TryParse(name[NamePrefix.Length..^1], out var number)
        )
            return null;
        if (Terms.FindWidget(number) is { ValueKind: JsonValueKind.Object } definition && definition.TryGetProperty("kind", out var kind))
            return makersByKind.TryGetValue(kind.GetString()!, out var make)
                ? make(definition, name[^1] == 'A')
                : throw new FormatException($"Widget {number}: there is no kind \"{kind}\".");
        if (number == 0)
            // Widget 0 is empty. It is for questions whose answers are drawn somewhere else.
            return new SceneObject { Size = (0, 0), Children = [new("labels"), new("boxes")] };
        return (Terms.FindWidget(number) is { } entry ? NotationOf(entry) : PlaceholderNotation(number)) is not { } notation ? null
            : name[^1] == 'A' ? MakeForRightAnswer(ExpandBoxes(notation))
            : Make(ExpandBoxes(notation));
    }

    /// <summary>
    /// The notation in a widget's entry: a text for both languages, or {"ar": …, "en": …}. An entry with a picture has it under "boxes". Returns null
    /// for widgets without a notation.
    /// </summary>
    public static string? NotationOf(JsonElement entry) =>
        entry switch
        {
            { ValueKind: JsonValueKind.Object } withPicture when withPicture.TryGetProperty("boxes", out var boxes) => NotationOf(boxes),
            { ValueKind: JsonValueKind.String } notation => notation.GetString(),
            { ValueKind: JsonValueKind.Object } textsByLanguage
                when textsByLanguage.TryGetProperty(Language.IsArabic ? "ar" : "en", out var notation) => notation.GetString(),
            _ => null,
        };

    /// <summary>Replaces "[...]" by a box for each part of the right answer, and "[...×]" by the same boxes with × between them.</summary>
    static string ExpandBoxes(string notation)
    {
        const double maxBoxesPerRow = 4;
        if (!notation.Contains("[..."))
            return notation;
        var boxCount = IQuestionScreen.Current!.Question!.answerNum;
        var rowCount = Math.Ceiling(boxCount / maxBoxesPerRow);
        List<string[]> rows = [.. Enumerable.Repeat("[]", boxCount).Chunk((int)Math.Ceiling(boxCount / rowCount))]; // 6 boxes are 3 and 3, not 4 and 2
        return notation
            .Replace("[...]", string.Join('\n', rows.Select(row => string.Join("  ", row))))
            .Replace("[...×]", string.Join("\n× ", rows.Select(row => string.Join(" × ", row))));
    }

    /// <summary>
    /// A notation with all labels and numbered boxes, for questions whose widget hasn't been written yet. Only the authors of questions see it.
    /// </summary>
    static string? PlaceholderNotation(int number)
    {
        const int itemsPerRow = 4;
        if (IQuestionScreen.Current?.Question is not { } question || question.WidgetNumber != number)
            return null;
        var labels = Enumerable
            .Range(0, question.Labels.Count)
            .Where(i => !question.HiddenLabelIndices.Contains(i))
            .Select(i => $"{{{i}}}");
        var boxes = Enumerable.Range(1, question.answerNum).Select(i => $"({i}) []");
        return string.Join('\n', labels.Chunk(itemsPerRow).Concat(boxes.Chunk(itemsPerRow)).Select(row => string.Join("  ", row)));
    }
}
