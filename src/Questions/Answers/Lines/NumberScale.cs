namespace Vantoq.Questions;

/// <summary>
/// The numbers at the ticks of a number line, and which ticks have labels. Ticks are counted from 0. If the denominator isn't 0, the line shows
/// fractions with this denominator.
/// </summary>
public sealed record NumberScale(decimal Start, decimal Step, int PartCount, int Denominator, IReadOnlyCollection<int> LabelledTicks)
{
    const int MaxParts = 40;

    /// <summary>A text behind each label, such as "%". It is left out on a line whose labels are fractions.</summary>
    string LabelSuffix { get; init; } = "";

    /// <summary>Whether the 1 of a line of fractions is labelled as a fraction, too, such as "1 = 4/4".</summary>
    public bool ShowsWholeAsFraction { get; init; }
    bool ShowsDecimals { get; init; }

    /// <summary>In settings of the older form, "end" has this value, because they don't say where the number line ends.</summary>
    const float NoEnd = -10;

    public static NumberScale FromSettings(NumberLineAnswerProperties settings)
    {
        var (isOldForm, step) = (settings.end == NoEnd, settings.step == 0 ? 1 : (decimal)settings.step);
        // Settings of the older form have no end. The line then ends at 20 times the step.
        var end = isOldForm ? step * 20 : (decimal)settings.end;
        var isFraction = settings is { isNormalFracture: true, isFracture: false };
        var partCount = isFraction ? (int)end : (int)Math.Round((end - (decimal)settings.start) / step);
        if (partCount < 1)
            throw new FormatException($"A number line can't run from {settings.start} to {end} in steps of {step}.");
        partCount = Math.Min(partCount, MaxParts);
        var labelledTicks = ParseLabelledTicks(
            isOldForm && settings.whatToShow == "" ? ConvertLabelsStep(settings.labelsStep) : settings.whatToShow,
            partCount
        );
        return new((decimal)settings.start, step, partCount, isFraction ? (int)end : 0, labelledTicks)
        {
            LabelSuffix = settings.unit,
            ShowsWholeAsFraction = settings.numberLineSliderHasImage,
            ShowsDecimals = settings.showsDecimals,
        };
    }

    /// <summary>
    /// Reads which ticks have labels: "a" means all, "e" those with even numbers, "o" those with odd numbers, and "2,5" these two. The first and the
    /// last tick always have labels.
    /// </summary>
    public static IReadOnlyCollection<int> ParseLabelledTicks(string whatToShow, int partCount)
    {
        var innerTicks = Enumerable.Range(1, Math.Max(0, partCount - 1));
        var labelledTicks = whatToShow.ToLowerInvariant() switch
        {
            "a" => innerTicks,
            var text when text.Contains('e') => innerTicks.Where(tick => tick % 2 == 0),
            var text when text.Contains('o') => innerTicks.Where(tick => tick % 2 == 1),
            var text => text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(tick => int.Parse(tick, NumberText.Culture)),
        };
        return [.. labelledTicks.Append(0).Append(partCount).Distinct().Order()];
    }

    /// <summary>
    /// Converts the older setting labelsStep to a text for whatToShow. 1, 2 and 3 become "a", "e" and "o". A greater number is doubled again and
    /// again: 4 becomes "4,8,16".
    /// </summary>
    static string ConvertLabelsStep(int labelsStep)
    {
        if (labelsStep is > 0 and < 4)
            return "aeo"[labelsStep - 1].ToString();
        List<int> ticks = [];
        for (; labelsStep is > 3 and < 20; labelsStep *= 2)
            ticks.Add(labelsStep);
        return string.Join(',', ticks);
    }

    // ---- the numbers at the ticks

    decimal TickInterval => Denominator > 0 ? 1m / Denominator : Step;

    /// <summary>Rounds fractions to two decimal places before they are compared, because answers have 0.33 for 1/3.</summary>
    decimal RoundForComparison(decimal value) => Denominator > 0 ? Math.Round(value, 2) : value;

    public string ValueAt(int tick) => NumberText.Format(RoundForComparison(Start + tick * TickInterval));

    /// <summary>The label below a tick: a number, or the formula of a fraction.</summary>
    public string LabelAt(int tick)
    {
        if (Denominator == 0 || ShowsDecimals)
            return ValueAt(tick).Replace('-', '−') + LabelSuffix;
        var numerator = Start * Denominator + tick;
        if (ShowsWholeAsFraction && numerator == Denominator)
            return $@"1 = \frac{{{Denominator}}}{{{Denominator}}}";
        return numerator % Denominator == 0
            ? NumberText.Format(numerator / Denominator)
            : $@"\frac{{{NumberText.Format(numerator)}}}{{{Denominator}}}";
    }

    /// <summary>The labels of all ticks; "" for a tick without a label.</summary>
    public List<string> Labels => [.. Enumerable.Range(0, PartCount + 1).Select(tick => LabelledTicks.Contains(tick) ? LabelAt(tick) : "")];

    /// <summary>
    /// The position of a number on the line, counted in ticks. It isn't whole for a number between two ticks; null if the text is no number.
    /// </summary>
    public double? PositionOf(string value)
    {
        if (!decimal.TryParse(value, System.Globalization.NumberStyles.Float, NumberText.Culture, out var number))
            return null;
        var position = (number - Start) / TickInterval;
        return IsRight((int)Math.Round(position), value) ? (double)Math.Round(position) : (double)position;
    }

    public bool IsRight(int tick, string correctAnswer) =>
        decimal.TryParse(correctAnswer, System.Globalization.NumberStyles.Float, NumberText.Culture, out var number)
        && RoundForComparison(number) == RoundForComparison(Start + tick * TickInterval);
}
