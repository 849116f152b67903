namespace Vantoq.Questions;

/// <summary>Keeps decimals from ending in 0, so that all of them have as many places as they should.</summary>
public class LimitationDecimal(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
    : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin)
{
    public override Limitation getCopy() => new LimitationDecimal(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

    public override double getNo(List<double>? limitations)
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
            maxFracCount = Chance.Integer(minFracCount, maxFracCount + 1);
        var number = Multiple();
        if (number < minInt || number > maxInt)
            Log.Error($"Wrong limitation the multiPlayer out of Rang! maxInt value = {maxInt}, min = {minInt}, multiplayer ={multiPlayer}");
        if (EndsInZero(number))
            number = Neighbour(number);
        return lastNoGenerated = number / Math.Pow(10, maxFracCount);
    }

    bool EndsInZero(int number) => maxFracCount > 0 && (minFracCount == maxFracCount ? number % 10 == 0 : IsWhole(number));

    bool IsWhole(int number) => number % Math.Pow(10, maxFracCount) == 0;

    int Neighbour(int number)
    {
        var other = number + (number + multiPlayer < maxInt ? multiPlayer : -multiPlayer);
        return IsWhole(other) || other < minInt ? number : other;
    }
}

/// <summary>Draws numbers without the digit 0, but for the zeros that come from the step: with a step of 10, it can be 340 but not 300.</summary>
public class LimitationFilled(int minInt, int maxInt, int multiPlayer) : Limitation(minInt, maxInt, multiPlayer: multiPlayer)
{
    public override Limitation getCopy() => new LimitationFilled(minInt, maxInt, multiPlayer);

    public override double getNo(List<double>? limitations) =>
        Chance.Draw(
            () => base.getNo(limitations),
            number => !NumberText.Of(number / multiPlayer).Contains('0'),
            $"A number without zeros from {minInt} to {maxInt}"
        );
}

/// <summary>Draws primes below 100, also as negative numbers. The multiplier is ignored.</summary>
public class LimitationPrime(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
    : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin)
{
    public static readonly int[] primeNums = [.. Enumerable.Range(2, 98).Where(n => !Enumerable.Range(2, n - 2).Any(d => n % d == 0))];

    public override Limitation getCopy() => new LimitationPrime(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

    public override double getNo(List<double>? limitations)
    {
        if (domin && maxFracCount != 0)
            maxFracCount = Chance.Integer(minFracCount, maxFracCount);
        var end = Math.Max(maxInt, minInt + 1);
        var fitting = primeNums.SelectMany(p => (int[])[p, -p]).Where(n => n >= minInt && n < end).ToList();
        if (fitting.Count == 0)
            throw Unfit("There is no prime within the bounds.");
        return lastNoGenerated = Chance.One(fitting) / Math.Pow(10, maxFracCount);
    }
}

public class LimitationFixed : Limitation
{
    public double num;

    /// <summary>Draws like a plain limitation instead of giving the number.</summary>
    public bool isLimit;

    public LimitationFixed(double num)
        : base((int)num, (int)num) => this.num = num;

    public LimitationFixed(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
        : base(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin) => isLimit = true;

    public override double getNo(List<double>? limitations) => isLimit ? base.getNo(limitations) : lastNoGenerated = num;
}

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

/// <summary>The last value of another variable plus a draw of its own. Questions draw these after all others.</summary>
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
    public override double getNo(List<double>? drawn) => (limitations?.FirstOrDefault()?.lastNoGenerated ?? 0) + base.getNo(drawn);
}

/// <summary>
/// A formula over the variables drawn before, with all the words of the <see cref="Calculator"/>: "round(@x0@ / 3, 0.01)". Older ones have "#" and a tag:
/// "#@x0@ / 3##Round(0.01)".
/// </summary>
public class LimitationLabel(string label) : Limitation(0, 0)
{
    /// <summary>The value of a formula that has no text, or no variables to work with.</summary>
    const double Nothing = .02468;

    public string label = label;
    public MidpointRounding midpointRounding = MidpointRounding.ToEven;

    public override Limitation getCopy() => new LimitationLabel(label) { midpointRounding = midpointRounding };

    public override void setRoundRule(MidpointRounding rule) => midpointRounding = rule;

    public override double getNo(List<double>? drawn)
    {
        if (label == "" || drawn == null)
            return Nothing;
        var text = Filled(label);
        if (!text.Contains('#'))
        {
            if (!Arithmetic.TryEvaluate(text, out var result, withPowers: true))
                return Calculator.Number(label, Filled).AsDouble;
            text = result;
        }
        else
        {
            var parts = text.Split('#');
            if (parts.Length < 3)
                throw new FormatException($"\"{label}\" has a formula without an end.");
            var value = Arithmetic.Evaluate(parts[1]);
            if (parts.Length == 4)
                (value, text) = (Tagged(parts[3], value), text.Replace("#" + parts[3], " "));
            text = text.Replace($"#{parts[1]}#", value);
        }
        return NumberText.Read(text) ?? throw new FormatException($"\"{label}\" gives \"{text}\", which is no number.");

        string Filled(string formula) =>
            Placeholders.Fill(formula, (kind, i) => kind == 'x' && i < drawn.Count ? NumberText.Of(drawn[i]) : null);
    }

    string Tagged(string tag, string value)
    {
        var number = NumberText.Read(value) ?? throw new FormatException($"\"{label}\" gives \"{value}\", which is no number.");
        if (tag.Contains("Round"))
            return NumberText.Of(RoundNumber(tag, number));
        return tag switch
        {
            "DF" or "Floor" => NumberText.Of(Math.Floor(number)),
            "Ceiling" => NumberText.Of(Math.Ceiling(number)),
            "DT" => FormulaNotation.Decimals(value),
            "SIN" or "COS" or "TAN" or "INVSIN" or "INVCOS" or "INVTAN" => NumberText.Of(FormulaNotation.Angle(tag, number)),
            _ => value,
        };
    }

    /// <summary>"Round" gives whole numbers, "Round(0.01)" decimal places, "Round(10)" multiples, but none above the number's first place.</summary>
    public double RoundNumber(string text, double number)
    {
        var argument = text.Replace(")", "").Split('(').ElementAtOrDefault(1) ?? "";
        if (argument == "")
            return Math.Round(number, MidpointRounding.AwayFromZero);
        if (argument.IndexOf('.') is >= 0 and var point)
            return (double)Math.Round((decimal)number, argument.Length - point - 1, midpointRounding);
        var firstPlace = Math.Pow(10, NumberText.Of(number).Split('.')[0].Length - 1);
        var step = Math.Min(firstPlace, int.Parse(argument));
        return Math.Round(number / step) * step;
    }
}
