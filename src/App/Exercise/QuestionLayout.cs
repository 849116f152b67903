namespace Vantoq.App;

/// <summary>
/// Shares out the middle of the exercise screen: the question with its figures on a card, the ways to answer below it.
/// Everything stands as large as the room allows. It works anew whenever a part comes, goes or grows, so nobody has to ask for it.
/// </summary>
public sealed class QuestionLayout : Group
{
    public const double LargestText = 66;
    /// <summary>Only what stands on a single line is larger than that.</summary>
    const double LargestLine = 110, ComfortableText = 46, SmallestText = 30, TextStep = 4, Gap = Sizes.Gap, Edge = 44;
    /// <summary>How much larger than drawn they may stand.</summary>
    const double FiguresGrowth = 1.5, AnswersGrowth = 1.35;
    /// <summary>What a text may take of the card beside a figure, with large letters or with comfortable ones, and what answers may take of the screen.</summary>
    const double TextPart = .28, LongTextPart = .55, AnswersPart = .56, AnswersPartWithFigure = .42;
    /// <summary>How much of their size answers keep beside a long question.</summary>
    const double KeptByAnswers = .8;
    /// <summary>How small figures may become so that the rest finds room.</summary>
    const double SmallestFigures = .45;
    /// <summary>Where this part of the screen is lower than that, figures can stand beside the text.</summary>
    const double LowScreen = 1000;
    /// <summary>How much of the room that nobody needs stays inside the card; the rest lies below the answers.</summary>
    const double AirInside = .7;

    public Picture card = null!;
    /// <summary>The text of the question; only one of them says something.</summary>
    public Text text = null!;
    public FormulaText formula = null!;
    /// <summary>From top to bottom, on the card and below it.</summary>
    public List<SceneObject> figures = [], answers = [];

    protected override void Adopt(Func<SceneObject, SceneObject> likenessOf)
        => (card, text, formula, figures, answers) = ((Picture)likenessOf(card), (Text)likenessOf(text), (FormulaText)likenessOf(formula), [.. figures.Select(likenessOf)], [.. answers.Select(likenessOf)]);

    sealed record Part(SceneObject Object, Vec Size);

    protected override double Run(Vec size, bool place)
    {
        if (!place || size.Y <= 0) return size.Y;
        List<Part> shown = Filled(figures), below = Filled(answers);
        double edge = Math.Min(Edge, size.Y * .027), width = size.X - 2 * Edge, free = size.Y - (below.Count > 0 ? Gap : 0) - 2 * edge;
        var isLow = size.Y < LowScreen && HasText && shown.Count > 0;
        var answersScale = ScaleOfAnswers(below, size, shown.Count > 0 ? AnswersPartWithFigure : AnswersPart, letters => free - LeastHeight(shown, width, letters, isLow));

        var room = free - Height(below, answersScale);
        var question = Below(shown, width, room);
        if (isLow && Beside(shown, width, room) is var beside && beside.Height <= room && beside.Legibility > question.Legibility) question = beside;
        var spare = Math.Max(0, room - question.Height);
        var inside = below.Count > 0 ? spare * AirInside : spare;
        Put(card, (0, 0), (size.X, question.Height + inside + 2 * edge));
        question.Place((Edge, edge + inside / 2));
        Stack(below, answersScale, (0, card.Height + Gap), size.X);
        return size.Y;
    }

    /// <summary>
    /// Answers take their part of the screen, and a little less beside a long question. Where a finger couldn't hit them,
    /// the question gives way to them. The function tells what a question with such letters leaves.
    /// </summary>
    static double ScaleOfAnswers(List<Part> below, Vec size, double part, Func<double, double> left)
    {
        double usual = Scale(below, size.X, size.Y * part, AnswersGrowth), needed = ScaleForFingers(below);
        return needed < usual ? Math.Max(Math.Max(needed, usual * KeptByAnswers), Scale(below, size.X, left(ComfortableText), usual)) : Math.Max(usual, Scale(below, size.X, left(SmallestText), needed));
    }

    // ---- text and figures; y is counted from the top

    readonly record struct Arranged(double Height, double Legibility, Action<Vec> Place);
    /// <summary>Letters that are large enough make up for no smaller figures.</summary>
    static double Legibility(Words words, double figuresScale) => Math.Min(words.Letters, ComfortableText) * figuresScale;

    Arranged Below(List<Part> shown, double width, double room)
    {
        var most = room - (shown.Count > 0 ? Gap + Height(shown, ScaleForFingers(shown)) : 0); // some figures have boxes to answer in
        var words = shown.Count == 0 ? FitText(width, most, most) : FitText(width, Math.Min(most, Math.Max(room * TextPart, room - Gap - Height(shown, 1))), Math.Min(most, room * LongTextPart));
        var top = words.Height + (HasText && shown.Count > 0 ? Gap : 0);
        var scale = Scale(shown, width, room - top, FiguresGrowth);
        return new(top + Height(shown, scale), Legibility(words, scale), corner =>
        {
            PutText(words, corner, width);
            Stack(shown, scale, corner + (0, top), width);
        });
    }
    /// <summary>The text stands where reading begins.</summary>
    Arranged Beside(List<Part> shown, double width, double room)
    {
        var half = (width - Gap) / 2;
        var words = FitText(half, room, room);
        double scale = Scale(shown, half, room, FiguresGrowth), height = Math.Max(words.Height, Height(shown, scale));
        var (textX, figureX) = Language.IsArabic ? (half + Gap, 0.0) : (0.0, half + Gap);
        return new(height, Legibility(words, scale), corner =>
        {
            PutText(words, corner + (textX, (height - words.Height) / 2), half);
            Stack(shown, scale, corner + (figureX, (height - Height(shown, scale)) / 2), half);
        });
    }
    /// <summary>What the question needs with such letters and with its figures as small as they may be.</summary>
    double LeastHeight(List<Part> shown, double width, double letters, bool isLow)
    {
        double drawn = Height(shown, Math.Max(SmallestFigures, ScaleForFingers(shown))), below = TextHeight(letters, width) + drawn + (HasText && shown.Count > 0 ? Gap : 0);
        return isLow ? Math.Min(below, Math.Max(TextHeight(letters, (width - Gap) / 2), drawn)) : below;
    }

    // ---- text

    readonly record struct Words(double Letters, double Height);

    bool HasText => text.Value != "" || formula.Value != "";
    bool IsFormula => formula.Value != "";
    /// <summary>A line of its own without words.</summary>
    bool HasCalculation => text.Value.Split('\n').Any(line => line != "" && !line.Any(char.IsLetter));
    double Letters { set { if (IsFormula) formula.FontSize = value; else text.FontSize = value; } }

    void PutText(Words words, Vec corner, double width)
    {
        Letters = words.Letters;
        text.Align = words.Height > words.Letters * 5 && !HasCalculation ? Side.AtStart : Align.Centre; // from four lines on a text reads better from a straight edge
        foreach (var line in new SceneObject[] { text, formula }) Put(line, (corner.X, -corner.Y), (width, words.Height));
    }
    double TextHeight(double letters, double width)
    {
        if (!HasText) return 0;
        Letters = letters;
        return (IsFormula ? formula : (SceneObject)text).Wanted(width).Y;
    }

    /// <summary>The largest letters with which the text keeps to its room. A long one takes more before its letters become small.</summary>
    Words FitText(double width, double room, double most)
    {
        for (var letters = LargestLine; ; letters -= TextStep)
        {
            var height = TextHeight(letters, width);
            if (letters > LargestText && height > letters * 2) continue;
            if (letters > SmallestText && height > (letters > ComfortableText ? room : Math.Max(room, most))) continue;
            return new(letters, height);
        }
    }

    // ---- figures and answers

    static List<Part> Filled(List<SceneObject> areas) => [.. areas.Where(area => area.Active).Select(area => new Part(area, Natural(area))).Where(part => part.Size is { X: > 0, Y: > 0 })];
    /// <summary>An area is as wide as its widest child, unless it arranges them in a grid.</summary>
    static Vec Natural(SceneObject area)
    {
        var isGrid = area.Get<Grid>() is { Enabled: true };
        if (area.Get<Column>() is { } column) column.Enabled = !isGrid; // repeated pictures
        return (isGrid ? area.Width : area.Children.Where(child => child.Active).Select(child => child.Width).DefaultIfEmpty().Max(), area.Wanted(area.Width).Y);
    }

    static double Height(List<Part> parts, double scale) => parts.Sum(part => part.Size.Y) * scale + Gap * Math.Max(0, parts.Count - 1);
    static double Scale(List<Part> parts, double width, double height, double mostGrowth)
        => parts.Count == 0 ? 1 : Math.Max(.1, Math.Min(mostGrowth, Math.Min(width / parts.Max(part => part.Size.X), (height - Height(parts, 0)) / parts.Sum(part => part.Size.Y))));

    /// <summary>With which the smallest button or box of the answers is still large enough for a finger.</summary>
    static double ScaleForFingers(List<Part> parts)
    {
        var targets = parts.SelectMany(part => part.Object.All<Picture>(shownOnly: true).Where(o => o is Button or InputField).Select(o => Math.Min(o.Size.X, o.Size.Y) * ScaleIn(part.Object, o)));
        return Math.Min(AnswersGrowth, Sizes.Touch / targets.DefaultIfEmpty(double.PositiveInfinity).Min());
    }
    static double ScaleIn(SceneObject area, SceneObject o) => o == area ? 1 : o.Scale.X * ScaleIn(area, o.Parent!);

    static void Stack(List<Part> parts, double scale, Vec corner, double width)
    {
        foreach (var (area, size) in parts)
        {
            Put(area, (corner.X + (width - area.Width) / 2, -corner.Y - size.Y * (scale - 1) / 2), (area.Width, size.Y));
            area.Scale = (scale, scale);
            corner += (0, size.Y * scale + Gap);
        }
    }
}
