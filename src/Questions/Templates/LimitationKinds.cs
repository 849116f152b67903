namespace Vantoq.Questions;

/// <summary>
/// Draws decimals that don't end in 0 (if the range allows), so that they really have the intended number of decimal places. If this number is
/// random, only whole numbers are avoided.
/// </summary>
public class LimitationDecimal(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
    : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin)
{
    public override Limitation getCopy() => new LimitationDecimal(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

    public override double getNo(List<double>? previousValues)
    {
        if (multiPlayer == 0)
        {
            multiPlayer = 1;
            Log.Error("Multiplier equals zero!!!");
        }
        if (minInt > maxInt)
        {
            (minInt, maxInt) = (maxInt, minInt);
            Log.Error(
                $"Wrong limitation the minInt value is greater than the maxInt value = {minInt} , max = {maxInt}, multiplayer ={multiPlayer}"
            );
        }
        if (maxFracCount != 0 && maxFracCount != minFracCount)
            maxFracCount = RandomSource.NextInteger(minFracCount, maxFracCount + 1);
        var number = DrawMultiple();
        if (number < minInt || number > maxInt)
            Log.Error($"Wrong limitation the multiPlayer out of Rang! maxInt value = {maxInt}, min = {minInt}, multiplayer ={multiPlayer}");
        if (EndsInZero(number))
            number = NeighbouringMultiple(number);
        return lastNoGenerated = number / Math.Pow(10, maxFracCount);
    }

    bool EndsInZero(int number) => maxFracCount > 0 && (minFracCount == maxFracCount ? number % 10 == 0 : IsWholeWhenScaled(number));

    bool IsWholeWhenScaled(int number) => number % Math.Pow(10, maxFracCount) == 0;

    int NeighbouringMultiple(int number)
    {
        var neighbour = number + (number + multiPlayer < maxInt ? multiPlayer : -multiPlayer);
        return IsWholeWhenScaled(neighbour) || neighbour < minInt ? number : neighbour;
    }
}

/// <summary>Draws integers without the digit 0, except the zeros that the step causes. With the step 10, 340 is possible, but 300 isn't.</summary>
public class LimitationFilled(int minInt, int maxInt, int multiPlayer) : Limitation(minInt, maxInt, multiPlayer: multiPlayer)
{
    public override Limitation getCopy() => new LimitationFilled(minInt, maxInt, multiPlayer);

    public override double getNo(List<double>? previousValues) =>
        RandomSource.GenerateUntilValid(
            () => base.getNo(previousValues),
            number => !NumberText.Format(number / multiPlayer).Contains('0'),
            $"A number without zeros from {minInt} to {maxInt}"
        );
}

/// <summary>Draws a prime below 100, or a negative prime if the range allows. The step (multiPlayer) is ignored.</summary>
public class LimitationPrime(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
    : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin)
{
    public static readonly int[] primeNums = [.. Enumerable.Range(2, 98).Where(n => !Enumerable.Range(2, n - 2).Any(d => n % d == 0))];

    public override Limitation getCopy() => new LimitationPrime(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

    public override double getNo(List<double>? previousValues)
    {
        if (domin && maxFracCount != 0)
            maxFracCount = RandomSource.NextInteger(minFracCount, maxFracCount);
        var exclusiveMaximum = Math.Max(maxInt, minInt + 1);
        var primesInRange = primeNums
            .SelectMany(prime => (int[])[prime, -prime])
            .Where(number => number >= minInt && number < exclusiveMaximum)
            .ToList();
        if (primesInRange.Count == 0)
            throw NoValidValue("There is no prime within the bounds.");
        return lastNoGenerated = RandomSource.Pick(primesInRange) / Math.Pow(10, maxFracCount);
    }
}

/// <summary>A variable with a fixed value.</summary>
public class LimitationFixed : Limitation
{
    public double num;

    /// <summary>Whether a random value is drawn from the range instead of returning the fixed number.</summary>
    public bool isLimit;

    public LimitationFixed(double num)
        : base((int)num, (int)num) => this.num = num;

    public LimitationFixed(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
        : base(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin) => isLimit = true;

    public override double getNo(List<double>? previousValues) => isLimit ? base.getNo(previousValues) : lastNoGenerated = num;
}

/// <summary>The base class for variables that depend on other variables.</summary>
public class LimitationBasedOnOthers(
    int minInt,
    int maxInt,
    int minFracCount,
    int maxFracCount,
    int multiPlayer,
    bool domin,
    List<Limitation>? limitations
) : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin)
{
    public List<Limitation>? limitations = limitations;
}

/// <summary>
/// The current value of another variable plus a random number. A <see cref="SimpleQuestion"/> draws such variables after all others.
/// </summary>
public class LimitationAdditional(
    int minInt,
    int maxInt,
    int minFracCount,
    int maxFracCount,
    int multiPlayer,
    bool domin,
    List<Limitation>? limitations
) : LimitationBasedOnOthers(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin, limitations)
{
    public override double getNo(List<double>? previousValues) =>
        (limitations?.FirstOrDefault()?.lastNoGenerated ?? 0) + base.getNo(previousValues);
}

/// <summary>
/// A variable that is computed from the variables before it, with the functions of the <see cref="Calculator"/>: "round(@x0@ / 3, 0.01)".
/// Older formulas have "#" and a tag instead: "#@x0@ / 3##Round(0.01)".
/// </summary>
public class LimitationLabel(string label) : Limitation(0, 0)
{
    /// <summary>The value of the variable if its formula is empty or no other variables are given.</summary>
    const double ValueWithoutFormula = .02468;

    /// <summary>The formula of the variable.</summary>
    public string label = label;
    public MidpointRounding midpointRounding = MidpointRounding.ToEven;

    public override Limitation getCopy() => new LimitationLabel(label) { midpointRounding = midpointRounding };

    public override void setRoundRule(MidpointRounding rule) => midpointRounding = rule;

    public override double getNo(List<double>? previousValues)
    {
        if (label == "" || previousValues == null)
            return ValueWithoutFormula;
        var text = FillVariables(label);
        if (!text.Contains('#'))
        {
            if (!Arithmetic.TryEvaluate(text, out var result, allowPowers: true))
                return Calculator.EvaluateNumber(label, FillVariables).AsDouble;
            text = result;
        }
        else
        {
            var parts = text.Split('#');
            if (parts.Length < 3)
                throw new FormatException($"\"{label}\" has a formula without an end.");
            var value = Arithmetic.Evaluate(parts[1]);
            if (parts.Length == 4)
                (value, text) = (ApplyTag(parts[3], value), text.Replace("#" + parts[3], " "));
            text = text.Replace($"#{parts[1]}#", value);
        }
        return NumberText.ParseOrNull(text) ?? throw new FormatException($"\"{label}\" gives \"{text}\", which is no number.");

        string FillVariables(string formula) =>
            Placeholders.Fill(formula, (kind, i) => kind == 'x' && i < previousValues.Count ? NumberText.Format(previousValues[i]) : null);
    }

    string ApplyTag(string tag, string value)
    {
        var number = NumberText.ParseOrNull(value) ?? throw new FormatException($"\"{label}\" gives \"{value}\", which is no number.");
        if (tag.Contains("Round"))
            return NumberText.Format(RoundNumber(tag, number));
        return tag switch
        {
            "DF" or "Floor" => NumberText.Format(Math.Floor(number)),
            "Ceiling" => NumberText.Format(Math.Ceiling(number)),
            "DT" => FormulaNotation.DecimalDigits(value),
            "SIN" or "COS" or "TAN" or "INVSIN" or "INVCOS" or "INVTAN" => NumberText.Format(
                FormulaNotation.EvaluateTrigonometry(tag, number)
            ),
            _ => value,
        };
    }

    /// <summary>Rounds as the tag says: "Round" to an integer, "Round(0.01)" to two decimal places, "Round(10)" to a multiple of 10.</summary>
    public double RoundNumber(string tag, double number)
    {
        var argument = tag.Replace(")", "").Split('(').ElementAtOrDefault(1) ?? "";
        if (argument == "")
            return Math.Round(number, MidpointRounding.AwayFromZero);
        if (argument.IndexOf('.') is >= 0 and var pointIndex)
            return (double)Math.Round((decimal)number, argument.Length - pointIndex - 1, midpointRounding);
        // a number below the step is rounded to its own first digit: 47 with the step 100 becomes 50
        var firstDigitPlaceValue = Math.Pow(10, NumberText.Format(number).Split('.')[0].Length - 1);
        var step = Math.Min(firstDigitPlaceValue, int.Parse(argument));
        return Math.Round(number / step) * step;
    }
}
