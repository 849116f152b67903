namespace Vantoq.App;

/// <summary>
/// Shares out the middle of the exercise screen: the question with its figures on a card, the ways to answer below it.
/// Everything stands as large as the room allows. It works anew whenever a part comes, goes or grows, so nobody has to ask for it.
/// </summary>
public sealed class QuestionLayout : Group
{
    public const double LargestText = 66;
    /// <summary>Only what stands on a single line is larger than that.</summary>
    const double LargestLine = 110, ComfortableText = 46, SmallestText = 30, TextStep = 4, Gap = 40, Edge = 44;
    /// <summary>How much larger than drawn they may stand.</summary>
    const double FiguresGrowth = 1.5, AnswersGrowth = 1.35;
    /// <summary>What a text may take of the card beside a figure, with large letters or with comfortable ones, and what answers may take of the screen.</summary>
    const double TextPart = .28, LongTextPart = .55, AnswersPart = .56, AnswersPartWithFigure = .42;
    /// <summary>Where this part of the screen is lower than that, figures stand beside the text.</summary>
    const double LowScreen = 1000;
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
        List<Part> shown = Filled(figures), below = Filled(answers);
        double answersScale = Scale(below, size.X, size.Y * (shown.Count > 0 ? AnswersPartWithFigure : AnswersPart), AnswersGrowth), answersHeight = Height(below, answersScale);

        double edge = Math.Min(Edge, size.Y * .035), width = size.X - 2 * Edge, room = size.Y - answersHeight - (below.Count > 0 ? Gap : 0) - 2 * edge;
        var question = size.Y < LowScreen && HasText && shown.Count > 0 && AreLargerBeside(shown, width, room) && Beside(shown, width, room) is var beside && beside.Height <= room
            ? beside : Below(shown, width, room);
        var spare = Math.Max(0, room - question.Height);
        var inside = below.Count > 0 ? spare * AirInside : spare;
        Put(card, (0, 0), (size.X, question.Height + inside + 2 * edge));
        question.Place((Edge, edge + inside / 2));
        Stack(below, answersScale, (0, card.Height + Gap), size.X);
        return size.Y;
    }

    // ---- text and figures; y is counted from the top

    readonly record struct Arranged(double Height, Action<Vec> Place);

    Arranged Below(List<Part> shown, double width, double room)
    {
        var textHeight = shown.Count == 0 ? FitText(width, room, room) : FitText(width, Math.Max(room * TextPart, room - Height(shown, 1) - Gap), room * LongTextPart);
        var top = textHeight + (textHeight > 0 && shown.Count > 0 ? Gap : 0);
        var scale = Scale(shown, width, room - top, FiguresGrowth);
        return new(top + Height(shown, scale), corner =>
        {
            PutText(corner, (width, textHeight));
            Stack(shown, scale, corner + (0, top), width);
        });
    }
    /// <summary>Wide figures, such as number lines, rather stand below the text.</summary>
    static bool AreLargerBeside(List<Part> shown, double width, double room) => Scale(shown, Half(width), room, FiguresGrowth) > Scale(shown, width, room * (1 - LongTextPart), FiguresGrowth);
    static double Half(double width) => (width - Gap) / 2;
    /// <summary>The text stands where reading begins.</summary>
    Arranged Beside(List<Part> shown, double width, double room)
    {
        var half = Half(width);
        double textHeight = FitText(half, room, room), scale = Scale(shown, half, room, FiguresGrowth), height = Math.Max(textHeight, Height(shown, scale));
        var (textX, figureX) = Language.IsArabic ? (half + Gap, 0.0) : (0.0, half + Gap);
        return new(height, corner =>
        {
            PutText(corner + (textX, (height - textHeight) / 2), (half, textHeight));
            Stack(shown, scale, corner + (figureX, (height - Height(shown, scale)) / 2), half);
        });
    }

    // ---- text

    void PutText(Vec corner, Vec size) { foreach (var line in new SceneObject[] { text, formula }) Put(line, (corner.X, -corner.Y), size); }
    bool HasText => text.Value != "" || formula.Value != "";
    /// <summary>A line of its own without words.</summary>
    bool HasCalculation => text.Value.Split('\n').Any(line => line != "" && !line.Any(char.IsLetter));

    /// <summary>The largest letters with which the text keeps to its room. A long one takes more before its letters become small.</summary>
    double FitText(double width, double room, double most)
    {
        if (!HasText) return 0;
        var isFormula = formula.Value != "";
        for (var letters = LargestLine; ; letters -= TextStep)
        {
            if (isFormula) formula.FontSize = letters; else text.FontSize = letters;
            var height = (isFormula ? formula : (SceneObject)text).Wanted(width).Y;
            if (letters > LargestText && height > letters * 2) continue;
            if (letters > SmallestText && height > (letters > ComfortableText ? room : Math.Max(room, most))) continue;
            text.Align = height > letters * 4 && !HasCalculation ? Side.AtStart : Align.Centre; // long texts read better from a straight edge
            return height;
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
