namespace Vantoq.App;

/// <summary>
/// Shares out the middle of the exercise screen: the question with its figures on a card, the ways to answer below it.
/// Everything stands as large as the room allows. It works anew whenever a part comes, goes or grows, so nobody has to ask for it.
/// </summary>
public sealed class QuestionLayout : Group
{
    public const double LargestText = 66;
    /// <summary>Only what stands on a single line is larger than that.</summary>
    const double LargestLine = 110, SmallestText = 30, TextStep = 4, Gap = 40;
    /// <summary>How much larger than drawn they may stand.</summary>
    const double FiguresGrowth = 1.5, AnswersGrowth = 1.35;
    /// <summary>What a text may take of the card when there is a figure too, and what answers may take of the screen, beside a figure or without one.</summary>
    const double TextPart = .28, AnswersPart = .56, AnswersPartWithFigure = .42;
    /// <summary>How much of the room that nobody needs stays inside the card; the rest lies below the answers.</summary>
    const double AirInside = .7;

    public Picture card = null!;
    /// <summary>The text of the question; only one of them says something.</summary>
    public Text text = null!;
    public FormulaText formula = null!;
    /// <summary>From top to bottom, on the card and below it.</summary>
    public List<SceneObject> figures = [], answers = [];

    sealed record Part(SceneObject Object, Vec Size);

    protected override double Run(Vec size, bool place)
    {
        if (!place || size.Y <= 0) return size.Y;
        double edge = Math.Min(44, size.Y * .035), width = size.X - 2 * edge;
        List<Part> shown = Filled(figures), below = Filled(answers);
        double answersScale = Scale(below, size.X, size.Y * (shown.Count > 0 ? AnswersPartWithFigure : AnswersPart), AnswersGrowth), answersHeight = Height(below, answersScale);

        var room = size.Y - answersHeight - (below.Count > 0 ? Gap : 0) - 2 * edge;
        var textHeight = FitText(width, shown.Count == 0 ? room : Math.Max(room * TextPart, room - Height(shown, 1) - Gap));
        var between = textHeight > 0 && shown.Count > 0 ? Gap : 0;
        var figuresScale = Scale(shown, width, room - textHeight - between, FiguresGrowth);
        var spare = Math.Max(0, room - textHeight - between - Height(shown, figuresScale));

        var inside = below.Count > 0 ? spare * AirInside : spare;
        Put(card, (0, 0), (size.X, room + 2 * edge - spare + inside));
        var y = edge + inside / 2;
        foreach (var line in new SceneObject[] { text, formula }) Put(line, (edge, -y), (width, textHeight));
        Stack(shown, figuresScale, size.X, y + textHeight + between);
        Stack(below, answersScale, size.X, card.Height + Gap);
        return size.Y;
    }

    // ---- text

    bool HasText => text.Value != "" || formula.Value != "";

    /// <summary>The largest letters with which the text keeps to its room.</summary>
    double FitText(double width, double room)
    {
        if (!HasText) return 0;
        var isFormula = formula.Value != "";
        for (var letters = LargestLine; ; letters -= TextStep)
        {
            if (isFormula) formula.FontSize = letters; else text.FontSize = letters;
            var height = (isFormula ? formula : (SceneObject)text).Wanted(width).Y;
            if ((height > room || (letters > LargestText && height > letters * 2)) && letters > SmallestText) continue;
            text.Align = height > letters * 4 ? Side.AtStart : Align.Centre; // long texts read better from a straight edge
            return height;
        }
    }

    // ---- figures and answers

    static List<Part> Filled(List<SceneObject> areas) => [.. areas.Where(area => area.Active).Select(area => new Part(area, Natural(area))).Where(part => part.Size is { X: > 0, Y: > 0 })];
    /// <summary>An area is as wide as its widest child, unless it arranges them in a grid.</summary>
    static Vec Natural(SceneObject area)
        => (area.Get<Grid>() is { Enabled: true } ? area.Width : area.Children.Where(child => child.Active).Select(child => child.Width).DefaultIfEmpty().Max(), area.Wanted(area.Width).Y);

    static double Height(List<Part> parts, double scale) => parts.Sum(part => part.Size.Y) * scale + Gap * Math.Max(0, parts.Count - 1);
    static double Scale(List<Part> parts, double width, double height, double mostGrowth)
        => parts.Count == 0 ? 1 : Math.Max(.1, Math.Min(mostGrowth, Math.Min(width / parts.Max(part => part.Size.X), (height - Height(parts, 0)) / parts.Sum(part => part.Size.Y))));

    static void Stack(List<Part> parts, double scale, double width, double y)
    {
        foreach (var (area, size) in parts)
        {
            Put(area, ((width - area.Width) / 2, -y - size.Y * (scale - 1) / 2), (area.Width, size.Y));
            area.Scale = (scale, scale);
            y += size.Y * scale + Gap;
        }
    }
}
