using System.Text.RegularExpressions;

namespace Vantoq.Questions;

// On which side of the right number the wrong ones stand.
public partial class SimpleQuestion
{
    /// <summary>Which of the three wrong numbers stand on the other side than their formula has them, as bits. It is stored; older rows have none.</summary>
    int? turned;

    /// <summary>Stored rows say which wrong answers were offered. Otherwise these are always the same.</summary>
    protected virtual bool StoresChoices => true;

    protected override bool ComparesValues => !formCounts && !AsksWhichOfThese;

    List<string> OnBothSides(List<string> choices)
    {
        if (!StoresChoices || !OffersChoices || Shades || ChoiceSides.Read(choices) is not { } numbers)
            return choices;
        return ChoiceSides.Write(choices, numbers, turned ??= DrawSides(numbers, choices));
    }

    protected virtual int DrawSides(List<decimal> numbers, List<string> choices)
    {
        if (AsksWhichOfThese || AnswerWay is MultibleChoice || ChoiceSides.AreIn(questionText, numbers))
            return 0; // another wrong number could be right, too
        int[] formulas = [rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3];
        var knowsNegative = numbers[0] < 0 || variables.Any(value => value < 0) || questionText.AsSpan().IndexOfAny('-', '−') >= 0;
        return ChoiceSides.Draw(
            numbers,
            place => !IsRightWithStep(WrongFormulas[formulas[place - 1]], numbers[place] - numbers[0]),
            MostIn(choices),
            knowsNegative,
            ChoiceSides.AreTerms(choices)
        );
    }

    /// <summary>The formula is the right one with this number added or taken away.</summary>
    bool IsRightWithStep(string formula, decimal step)
    {
        string right = Expanded(trueAnswer),
            wrong = Expanded(formula);
        return wrong.StartsWith(right, StringComparison.Ordinal) && Is(wrong.AsSpan(right.Length))
            || wrong.EndsWith("+" + right, StringComparison.Ordinal) && Is(wrong.AsSpan(0, wrong.Length - right.Length - 1));
        bool Is(ReadOnlySpan<char> written) => Arithmetic.TryRead(written, out var number) && number == step;
    }

    /// <summary>With the formulas of computed variables and labels in their places. Brackets don't matter here.</summary>
    string Expanded(string formula, int depth = 0)
    {
        const int deepest = 8;
        return Brackets().Replace(Placeholders.Fill(formula, FormulaOf), "");

        string? FormulaOf(char kind, int i) =>
            kind switch
            {
                _ when depth == deepest => null,
                'x' when variablesLimitations.ElementAtOrDefault(i) is LimitationLabel computed => Expanded(computed.label, depth + 1),
                'l' when labels?.ElementAtOrDefault(i) is { } label => Expanded(label, depth + 1),
                _ => null,
            };
    }

    [GeneratedRegex(@"[#() ]")]
    private static partial Regex Brackets();
}
