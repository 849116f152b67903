using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Fills a question's numbers into its worked solution. The stored text has steps, separated by <see cref="Separators.SolutionStep"/>, with
/// placeholders such as "@x0@", formulas to evaluate such as "#@x0@ + 1#", and the answer such as "**12**". A step can begin with a condition,
/// "[if …]", or with a named result for later steps, "[let …]" (see <see cref="WorkedSolutions"/>).
/// </summary>
public static partial class SolutionText
{
    const string ColourStart = @"\color{#",
        EscapedColourStart = "\\color{\u0001"; // replaces ColourStart while formulas are evaluated, because formulas begin with "#" as well

    /// <summary>Returns the solution's steps with this question's numbers, ready to be shown.</summary>
    public static List<string> CreateSteps(string storedText, Question question) =>
        [
            .. FillInSteps(storedText, question)
                .Select(NumberPrimeFactorsSolutionSteps.ReplaceFactorisations)
                // splitting returns other text and matches of the pattern in turn, so parts with an odd index are the matches, which stay unchanged
                .Select(step =>
                    string.Concat(
                        UngroupedDigitsPattern().Split(step).Select((part, i) => i % 2 == 1 ? part : NumberText.GroupDigits(part))
                    )
                )
                .Select(step => question.answerMethodIds.Contains(AnswerMethods.Order) ? StackAnswers(step) : step)
                .Select(step => AnswerPattern().Replace(step, answer => ColourAnswer(answer.Groups[1].Value)))
                .Select(step => LineBreakOrColourPattern().Replace(step, ToTextMarkup)),
        ];

    /// <summary>Makes an answer green. Each line gets its own colour command, because lines with formulas are later shown separately.</summary>
    static string ColourAnswer(string answer) =>
        string.Join('\n', answer.Split('\n').Select(line => $@"\color{{{Colours.ForText(Colours.Green)}}}{{{line}}}"));

    static string ToTextMarkup(Match match) =>
        match.Groups["colour"] is { Success: true, Value: var colour } ? $"<color={colour}>{match.Groups["words"]}</color>"
        : match.Value == @"\\" ? "\n"
        : match.Value;

    /// <summary>
    /// Matches line breaks, "\\", and coloured passages such as "\color{#FF0000}{12}". It also matches tables and other TeX commands as a whole, so
    /// that line breaks and colours inside them aren't matched.
    /// </summary>
    [GeneratedRegex(
        @"\\begin\{array\}.*?\\end\{array\}|\\\\|\\(?:color\{(?<colour>#[^}]*)\}|[a-z]+(?:\[[^\]]*\])?)(?:\{(?<words>(?:\\.|[^{}\\]|\{(?:[^{}]|\{[^{}]*\})*\})*)\})+",
        RegexOptions.Singleline
    )]
    private static partial Regex LineBreakOrColourPattern();

    /// <summary>
    /// Matches parts in which large numbers aren't written as groups of digits: colour codes, and column arithmetic with its aligned digits.
    /// </summary>
    [GeneratedRegex(@"(\\color\{\#[^}]*\}|\\begin\{array\}\{r\}.*?\\end\{array\})")]
    private static partial Regex UngroupedDigitsPattern();

    /// <summary>Returns the answers that are marked with "**" in the last step, one for each answer box.</summary>
    public static List<string> AnswersIn(string lastStep) =>
        [.. AnswerPattern().Matches(lastStep).Select(answer => answer.Groups[1].Value)];

    [GeneratedRegex(@"\*\*(.+?)\*\*", RegexOptions.Singleline)]
    private static partial Regex AnswerPattern();

    /// <summary>Writes the items of a sorted list below each other, because Arabic readers could read a row from the wrong end.</summary>
    static string StackAnswers(string step) =>
        AnswerPattern().Replace(step, match => match.Value.Replace(", ", "**\n**")).Replace("**, **", "**\n**");

    public static string RemoveAnswerMarkers(string step) => AnswerPattern().Replace(step, "$1");

    /// <summary>Returns the steps with the question's numbers, but still with markup such as "**" around the answer.</summary>
    public static List<string> FillInSteps(string storedText, Question question)
    {
        List<string> steps = [.. ApplicableSteps(storedText, question).Select(part => part.Step)];
        for (int i = 0; i < steps.Count - 1; i++)
            // "**" marks the question's answer only in the last step, so it is removed from all others
            steps[i] = RemoveAnswerMarkers(steps[i]);
        return steps;
    }

    /// <summary>
    /// Returns the positions of the steps that apply to this question's numbers, such as "0 2 3". Steps whose condition is false are missing.
    /// </summary>
    public static string StepPositionsOf(string storedText, Question question) =>
        string.Join(' ', ApplicableSteps(storedText, question).Select(part => part.Position));

    static IEnumerable<(int Position, string Step)> ApplicableSteps(string storedText, Question question)
    {
        Dictionary<string, string> namedValues = new()
        {
            ["@text@"] = question.ShownText.Replace('\u00A0', ' '),
            ["@values@"] = string.Join(", ", question.Values.Select(NumberText.Format)),
            ["@choices@"] = string.Join(", ", question.solution1, question.solution2, question.solution3, question.solution4),
        };
        foreach (var (position, part) in storedText.Replace(@"\\", @"\").Replace(@"\times", "×").Split(Separators.SolutionStep).Index())
        {
            var step = part;
            if (ExtractBracket(ref step, WorkedSolutions.ResultStart) is { } definition)
            {
                var nameAndFormula = definition.Split('=', 2);
                namedValues[$"@{nameAndFormula[0].Trim()}@"] = Calculator.Evaluate(nameAndFormula[1], ValueOf);
            }
            else if (ExtractBracket(ref step, WorkedSolutions.ConditionStart) is { } condition && !Calculator.IsTrue(condition, ValueOf))
                continue;
            step = OuterLineBreaksPattern().Replace(FillInNumbers(step, question, ValueOf), "");
            if (step != "")
                yield return (position, step);
        }

        string ValueOf(string placeholder) =>
            namedValues.TryGetValue(placeholder, out var value)
                ? value
                : question.FillPlaceholders(FillQuestionValues(placeholder, question));
    }

    /// <summary>Replaces placeholders such as "@v0@", which stands for the first of the question's random numbers.</summary>
    static string FillQuestionValues(string text, Question question) =>
        Placeholders.Fill(text, (kind, i) => kind == 'v' && i < question.Values.Count ? NumberText.Format(question.Values[i]) : null);

    /// <summary>
    /// Removes a bracket such as "[if …]" from the beginning of a step, and returns its content. Returns null if the step doesn't begin with one.
    /// </summary>
    static string? ExtractBracket(ref string step, string opening)
    {
        if (!step.StartsWith(opening, StringComparison.Ordinal))
            return null;
        var closingIndex = step.IndexOf(WorkedSolutions.BracketEnd, StringComparison.Ordinal);
        var content = step[opening.Length..closingIndex];
        step = step[(closingIndex + 1)..];
        return content;
    }

    [GeneratedRegex(@"^(\s|\\\\)+|(\s|\\\\)+$")]
    private static partial Regex OuterLineBreaksPattern();

    /// <summary>Fills the question's numbers into a step, and evaluates the formulas between "#" signs.</summary>
    static string FillInNumbers(string step, Question question, Func<string, string> valueOf)
    {
        string FillInText(string part) =>
            question.FillPlaceholders(FillQuestionValues(PlaceholderPattern().Replace(part, name => valueOf(name.Value)), question));
        var parts = MissingBackslashPattern().Replace(step, @"\$0").Replace(ColourStart, EscapedColourStart).Split('#');
        var filledParts = parts.Select((part, i) => i % 2 == 1 ? Evaluate(part, question, valueOf) : FillInText(part));
        return string.Concat(filledParts).Replace(EscapedColourStart, ColourStart);
    }

    [GeneratedRegex("@[a-zA-Z]+@")]
    private static partial Regex PlaceholderPattern();

    [GeneratedRegex(@"@r\d+@")]
    private static partial Regex FractionStepPattern();

    /// <summary>
    /// Evaluates a formula. The notation of fraction questions, such as "@f0@ + @f1@,@r0@ simply @r0@", is evaluated by the question itself.
    /// </summary>
    static string Evaluate(string formula, Question question, Func<string, string> valueOf) =>
        FractionStepPattern().IsMatch(formula) ? question.doOperatorAndFillVars($"#{formula}#") : Calculator.Evaluate(formula, valueOf);

    /// <summary>Matches TeX commands whose backslash the author has forgotten, such as "frac{1}{2}".</summary>
    [GeneratedRegex(@"(?<!\\)(?:\b(?:infty|leq|geq|gtr|mathbb)\b|(?:frac|sqrt)(?=[\[{]))")]
    private static partial Regex MissingBackslashPattern();
}
