using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// A worked solution as the server keeps it, for all instances of a question: steps with <see cref="Separators.SolutionStep"/> between them. They have places
/// such as "@x0@", formulas between # that are worked out, the answer between **, formulas to show, coloured passages, and prime factors.
/// A step can stand under a condition, and results can have names for the steps behind them (see <see cref="WorkedSolutions"/>).
/// </summary>
public static partial class SolutionText
{
    const string ColourStart = @"\color{#",
        Kept = "\\color{\u0001"; // hides the # of colours, which encloses no formula

    /// <summary>The steps for the instance on the screen.</summary>
    public static List<string> Steps(string stored, Question question) =>
        [
            .. Written(stored, question)
                .Select(NumberPrimeFactorsSolutionSteps.Write)
                .Select(step => string.Concat(Ungrouped().Split(step).Select((part, i) => i % 2 == 1 ? part : NumberText.Grouped(part))))
                .Select(step => question.ways.Contains(AnswerMethods.Order) ? FromTopToBottom(step) : step)
                .Select(step => Answer().Replace(step, answer => Coloured(answer.Groups[1].Value)))
                .Select(step => LineOrColour().Replace(step, AsMark)),
        ];

    /// <summary>Colours each line by itself, as some of them stand large.</summary>
    static string Coloured(string answer) =>
        string.Join('\n', answer.Split('\n').Select(line => $@"\color{{{Colours.Ink(Colours.Green)}}}{{{line}}}"));

    static string AsMark(Match found) =>
        found.Groups["colour"] is { Success: true, Value: var colour } ? $"<color={colour}>{found.Groups["words"]}</color>"
        : found.Value == @"\\" ? "\n"
        : found.Value;

    /// <summary>A line break or a coloured passage. Tables and other formulas are matched as a whole, and keep theirs.</summary>
    [GeneratedRegex(
        @"\\begin\{array\}.*?\\end\{array\}|\\\\|\\(?:color\{(?<colour>#[^}]*)\}|[a-z]+(?:\[[^\]]*\])?)(?:\{(?<words>(?:\\.|[^{}\\]|\{(?:[^{}]|\{[^{}]*\})*\})*)\})+",
        RegexOptions.Singleline
    )]
    private static partial Regex LineOrColour();

    /// <summary>Where digits aren't grouped: in colours, and in written arithmetic, in which each digit has to stand below another.</summary>
    [GeneratedRegex(@"(\\color\{\#[^}]*\}|\\begin\{array\}\{r\}.*?\\end\{array\})")]
    private static partial Regex Ungrouped();

    /// <summary>What the last step gives as the answer, box by box.</summary>
    public static List<string> Answers(string lastStep) => [.. Answer().Matches(lastStep).Select(answer => answer.Groups[1].Value)];

    [GeneratedRegex(@"\*\*(.+?)\*\*", RegexOptions.Singleline)]
    private static partial Regex Answer();

    /// <summary>Writes a sorted list from top to bottom, as on the screen. In a row, whoever reads from the right would begin with the last one.</summary>
    static string FromTopToBottom(string step) =>
        Answer().Replace(step, order => order.Value.Replace(", ", "**\n**")).Replace("**, **", "**\n**");

    public static string WithoutMarks(string step) => Answer().Replace(step, "$1");

    /// <summary>The steps with the instance's numbers filled in, still with the writers' marks.</summary>
    public static List<string> Written(string stored, Question question)
    {
        List<string> steps = [.. Holding(stored, question).Select(part => part.Step)];
        for (int i = 0; i < steps.Count - 1; i++)
            steps[i] = WithoutMarks(steps[i]); // a step that questions share can mark an answer, which counts only at the end
        return steps;
    }

    /// <summary>Which steps the instance has, to tell it apart from instances with other ones.</summary>
    public static string Way(string stored, Question question) => string.Join(' ', Holding(stored, question).Select(part => part.Place));

    static IEnumerable<(int Place, string Step)> Holding(string stored, Question question)
    {
        Dictionary<string, string> named = new()
        {
            ["@text@"] = question.ShownText.Replace('\u00A0', ' '),
            ["@values@"] = string.Join(", ", question.Values.Select(NumberText.Of)),
            ["@choices@"] = string.Join(", ", question.solution1, question.solution2, question.solution3, question.solution4),
        };
        foreach (var (place, part) in stored.Replace(@"\\", @"\").Replace(@"\times", "×").Split(Separators.SolutionStep).Index())
        {
            var step = part;
            if (Bracket(ref step, WorkedSolutions.Let) is { } definition)
            {
                var name = definition.Split('=', 2);
                named[$"@{name[0].Trim()}@"] = Calculator.Evaluate(name[1], Place);
            }
            else if (Bracket(ref step, WorkedSolutions.If) is { } condition && !Calculator.Holds(condition, Place))
                continue;
            step = LineBreaksAround().Replace(Filled(step, question, Place), "");
            if (step != "")
                yield return (place, step);
        }

        string Place(string place) => named.TryGetValue(place, out var value) ? value : question.Filled(WithDrawn(place, question));
    }

    /// <summary>"@v0@" is the first drawn number, whatever the question's own text makes of it.</summary>
    static string WithDrawn(string text, Question question) =>
        Placeholders.Fill(text, (kind, i) => kind == 'v' && i < question.Values.Count ? NumberText.Of(question.Values[i]) : null);

    /// <summary>Takes a bracket off the beginning of a step, and returns what stands in it. Null if there is none.</summary>
    static string? Bracket(ref string step, string beginning)
    {
        if (!step.StartsWith(beginning, StringComparison.Ordinal))
            return null;
        var end = step.IndexOf(WorkedSolutions.End, StringComparison.Ordinal);
        var inside = step[beginning.Length..end];
        step = step[(end + 1)..];
        return inside;
    }

    [GeneratedRegex(@"^(\s|\\\\)+|(\s|\\\\)+$")]
    private static partial Regex LineBreaksAround();

    /// <summary>Fills in a step's numbers, and works out the formulas between two #, which are every second part.</summary>
    static string Filled(string step, Question question, Func<string, string> place)
    {
        string Words(string part) => question.Filled(WithDrawn(Name().Replace(part, name => place(name.Value)), question));
        var parts = BareCommand().Replace(step, @"\$0").Replace(ColourStart, Kept).Split('#');
        var filled = parts.Select((part, i) => i % 2 == 1 ? WorkedOut(part, question, place) : Words(part));
        return string.Concat(filled).Replace(Kept, ColourStart);
    }

    [GeneratedRegex("@[a-zA-Z]+@")]
    private static partial Regex Name();

    [GeneratedRegex(@"@r\d+@")]
    private static partial Regex StepOfFractions();

    /// <summary>Fraction questions have a notation of their own for several steps in a row: "@f0@ + @f1@,@r0@ simply @r0@".</summary>
    static string WorkedOut(string formula, Question question, Func<string, string> place) =>
        StepOfFractions().IsMatch(formula) ? question.doOperatorAndFillVars($"#{formula}#") : Calculator.Evaluate(formula, place);

    /// <summary>Authors leave the backslash out now and then.</summary>
    [GeneratedRegex(@"(?<!\\)(?:\b(?:infty|leq|geq|gtr|mathbb)\b|(?:frac|sqrt)(?=[\[{]))")]
    private static partial Regex BareCommand();
}
