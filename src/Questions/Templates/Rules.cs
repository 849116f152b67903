namespace Vantoq.Questions;

/// <summary>
/// A rule between the random parts of a question's fractions, such as "the first number is greater than the second". A rule draws valid values, and
/// then fixes the limitations to these values.
/// </summary>
public class Rules
{
    public enum VarRules
    {
        Greater,
        Subtract,
        dicemal,
    }

    /// <summary>
    /// Names a part of a fraction: "1,2" is the denominator of fraction 1. (0 is the whole part, 1 the numerator, 2 the denominator.) For the rule
    /// "Subtract", it names a whole fraction, such as "1", or is empty.
    /// </summary>
    public string index1 = "",
        index2 = "";
    public VarRules varRules;

    public Rules(VarRules varRules) => this.varRules = varRules;

    public Rules(string index1, string index2, VarRules varRules) => (this.index1, this.index2, this.varRules) = (index1, index2, varRules);

    /// <summary>
    /// Draws two values, the first greater than the second, and fixes the limitations to these values. For rules other than "Greater", both values
    /// are -1.
    /// </summary>
    public void doRule(Limitation firstLimitation, Limitation secondLimitation)
    {
        int greaterValue = -1,
            smallerValue = -1;
        if (varRules == VarRules.Greater)
        {
            (greaterValue, smallerValue) = (convertlimtodoub(firstLimitation), convertlimtodoub(secondLimitation));
            if (greaterValue <= smallerValue)
            {
                (firstLimitation.minInt, firstLimitation.maxInt) = (
                    smallerValue + Math.Max(1, firstLimitation.multiPlayer),
                    firstLimitation.maxInt + firstLimitation.multiPlayer
                );
                greaterValue = firstLimitation.DrawMultiple();
            }
        }
        FixValue(firstLimitation, greaterValue);
        FixValue(secondLimitation, smallerValue);
        firstLimitation.multiPlayer = secondLimitation.multiPlayer = 1;
    }

    /// <summary>
    /// Draws two fractions for a subtraction whose result isn't negative. Each list holds a whole part, a numerator and a denominator.
    /// </summary>
    public void doRule(List<Limitation> firstLimitations, List<Limitation> secondLimitations, bool mustBeSimplified)
    {
        if (varRules != VarRules.Subtract)
            return;
        var (firstFraction, secondFraction) = RandomSource.GenerateUntilValid(
            () => (DrawParts(firstLimitations), DrawParts(secondLimitations)),
            fractions => CanBeSubtracted(fractions.Item1, fractions.Item2, mustBeSimplified),
            "Two fractions to subtract"
        );
        foreach (
            var (fraction, (wholePart, numerator, denominator)) in new[]
            {
                (firstLimitations, firstFraction),
                (secondLimitations, secondFraction),
            }
        )
        {
            FixValue(fraction[0], wholePart);
            FixValue(fraction[1], numerator);
            FixValue(fraction[2], denominator);
        }
    }

    static (int WholePart, int Numerator, int Denominator) DrawParts(List<Limitation> fraction) =>
        (convertlimtodoub(fraction[0]), convertlimtodoub(fraction[1]), convertlimtodoub(fraction[2]));

    static bool CanBeSubtracted(
        (int WholePart, int Numerator, int Denominator) a,
        (int WholePart, int Numerator, int Denominator) b,
        bool mustBeSimplified
    ) =>
        a.Numerator < a.Denominator
        && b.Numerator < b.Denominator
        && a.Denominator != b.Denominator
        && (a.WholePart * (long)a.Denominator + a.Numerator) * b.Denominator
            >= (b.WholePart * (long)b.Denominator + b.Numerator) * a.Denominator
        && !(mustBeSimplified && (CanBeReduced(a.Numerator, a.Denominator) || CanBeReduced(b.Numerator, b.Denominator)));

    static bool CanBeReduced(int numerator, int denominator) =>
        System.Numerics.BigInteger.GreatestCommonDivisor(numerator, denominator) > 1;

    static void FixValue(Limitation limitation, int value) => limitation.minInt = limitation.maxInt = value;

    /// <summary>
    /// Draws an integer from a limitation's range. If the range has a single value, this value is returned, even if it isn't a multiple of the step.
    /// </summary>
    public static int convertlimtodoub(Limitation limitation) =>
        limitation.maxInt - limitation.minInt <= 1
            ? limitation.minInt
            : new Limitation(
                limitation.minInt,
                limitation.maxInt,
                multiPlayer: limitation.multiPlayer == 0 ? 1 : limitation.multiPlayer
            ).tryGetNum();
}
