namespace Vantoq.Questions;

/// <summary>
/// The marks of a number line, counted from 0: what each of them stands for, and which of them are labelled.
/// With a denominator the line shows fractions, and a mark's number is the numerator.
/// </summary>
public sealed record NumberScale(decimal Start, decimal Step, int Parts, int Denominator, IReadOnlyCollection<int> Labelled)
{
    const int MostParts = 40;

    /// <summary>Stands behind each label.</summary>
    string Behind { get; init; } = "";

    /// <summary>The end of a line from 0 to 1 says how many parts make the whole.</summary>
    public bool ShowsWhole { get; init; }
    bool ShowsDecimals { get; init; }
    const float NotGiven = -10;

    public static NumberScale Of(NumberLineAnswerProperties line)
    {
        var (isOldForm, step) = (line.end == NotGiven, line.step == 0 ? 1 : (decimal)line.step);
        var end = isOldForm ? step * 20 : (decimal)line.end;
        var isFraction = line is { isNormalFracture: true, isFracture: false };
        var parts = isFraction ? (int)end : (int)Math.Round((end - (decimal)line.start) / step);
        if (parts < 1)
            throw new FormatException($"A number line can't run from {line.start} to {end} in steps of {step}.");
        parts = Math.Min(parts, MostParts);
        var labelled = LabelledMarks(isOldForm && line.whatToShow == "" ? OldLabels(line.labelsStep) : line.whatToShow, parts);
        return new((decimal)line.start, step, parts, isFraction ? (int)end : 0, labelled)
        {
            Behind = line.unit,
            ShowsWhole = line.numberLineSliderHasImage,
            ShowsDecimals = line.showsDecimals,
        };
    }

    /// <summary>"a" labels all marks, "e" the even ones, "o" the odd ones; otherwise the marks are listed. The ends always have labels.</summary>
    public static IReadOnlyCollection<int> LabelledMarks(string whatToShow, int parts)
    {
        var between = Enumerable.Range(1, Math.Max(0, parts - 1));
        var shown = whatToShow.ToLowerInvariant() switch
        {
            "a" => between,
            var text when text.Contains('e') => between.Where(mark => mark % 2 == 0),
            var text when text.Contains('o') => between.Where(mark => mark % 2 == 1),
            var text => text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(mark => int.Parse(mark, NumberText.Culture)),
        };
        return [.. shown.Append(0).Append(parts).Distinct().Order()];
    }

    static string OldLabels(int step)
    {
        if (step is > 0 and < 4)
            return "aeo"[step - 1].ToString();
        List<int> doubled = [];
        for (; step is > 3 and < 20; step *= 2)
            doubled.Add(step);
        return string.Join(',', doubled);
    }

    // ---- values

    decimal Unit => Denominator > 0 ? 1m / Denominator : Step;

    /// <summary>Fractions are compared with two decimals, so that 0.33 names the third.</summary>
    decimal Rounded(decimal value) => Denominator > 0 ? Math.Round(value, 2) : value;

    public string ValueAt(int mark) => NumberText.Of(Rounded(Start + mark * Unit));

    /// <summary>The value as people read it below the mark; a formula for fractions that aren't shown as decimals.</summary>
    public string LabelAt(int mark)
    {
        if (Denominator == 0 || ShowsDecimals)
            return ValueAt(mark).Replace('-', '−') + Behind;
        var numerator = Start * Denominator + mark;
        if (ShowsWhole && numerator == Denominator)
            return $@"1 = \frac{{{Denominator}}}{{{Denominator}}}";
        return numerator % Denominator == 0
            ? NumberText.Of(numerator / Denominator)
            : $@"\frac{{{NumberText.Of(numerator)}}}{{{Denominator}}}";
    }

    /// <summary>A text for each mark, empty where it has no label.</summary>
    public List<string> Labels => [.. Enumerable.Range(0, Parts + 1).Select(mark => Labelled.Contains(mark) ? LabelAt(mark) : "")];

    /// <summary>Where a value stands, in marks; between two of them for a value that no mark has.</summary>
    public double? PlaceOf(string value)
    {
        if (!decimal.TryParse(value, System.Globalization.NumberStyles.Float, NumberText.Culture, out var number))
            return null;
        var place = (number - Start) / Unit;
        return IsRight((int)Math.Round(place), value) ? (double)Math.Round(place) : (double)place;
    }

    public bool IsRight(int mark, string correct) =>
        decimal.TryParse(correct, System.Globalization.NumberStyles.Float, NumberText.Culture, out var number)
        && Rounded(number) == Rounded(Start + mark * Unit);
}
