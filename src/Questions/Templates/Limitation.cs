namespace Vantoq.Questions;

/// <summary>Defines the random values of one question variable, and how a value is written in texts.</summary>
public class Limitation(int minInt, int maxInt, int minFracCount = 0, int maxFracCount = 0, int multiPlayer = 1, bool domin = false)
{
    /// <summary>
    /// The range of the random number, without its decimal point: with two places, 125 is 1.25. The minimum is included, the maximum excluded.
    /// </summary>
    public int minInt = minInt,
        maxInt = maxInt;

    /// <summary>
    /// The number of decimal places. If it is random, each draw overwrites maxFracCount with the drawn number, which sorting questions read. Later
    /// draws can't have more places.
    /// </summary>
    public int minFracCount = minFracCount,
        maxFracCount = maxFracCount;

    /// <summary>Random numbers, without their decimal point, are multiples of this step.</summary>
    public int multiPlayer = multiPlayer;

    /// <summary>Whether the number of decimal places is random. <see cref="LimitationDecimal"/> ignores this.</summary>
    public bool domin = domin;

    /// <summary>The value that was drawn last.</summary>
    public double lastNoGenerated;

    /// <summary>
    /// The grammatical forms of a counted noun, by index: 0 for two things, 1 for 3 to 10, 2 for 11 to 99, 3 for none and for 100 to 102, 4 for one.
    /// Above 102, the last two digits decide.
    /// </summary>
    public List<string> coutableTexts = [];

    /// <summary>
    /// isCountable: whether the number has a counted noun. giveOneAndTwoNumWithText: whether the numbers 1 and 2 are written with the noun, and not
    /// replaced by it. The other two have no effect.
    /// </summary>
    public bool isCountable,
        giveOneAndTwoNumWithText,
        isWord,
        isConvertToWord;

    public virtual Limitation getCopy() => new(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

    /// <summary>
    /// Draws a random value. The parameter holds the values of the variables before this one. Only variables with a formula use it.
    /// </summary>
    public virtual double getNo(List<double>? previousValues)
    {
        if (multiPlayer == 0)
            throw NoValidValue("Multiplayer is 0! cannot evalute the number.");
        if (domin && maxFracCount != 0)
            maxFracCount = RandomSource.NextInteger(minFracCount, maxFracCount);
        return lastNoGenerated = tryGetNum() / Math.Pow(10, maxFracCount);
    }

    /// <summary>Draws a multiple of the step; throws if no multiple lies in the range.</summary>
    public int tryGetNum()
    {
        var number = DrawMultiple();
        return number >= minInt && number <= Math.Max(minInt, maxInt)
            ? number
            : throw NoValidValue("Wrong limitation the multiPlayer out of Rang!");
    }

    internal int DrawMultiple()
    {
        if (minInt > maxInt)
            throw NoValidValue("The range runs from the larger number down to the smaller one.");
        var step = Math.Abs(multiPlayer);
        return step <= 1 ? RandomSource.NextInteger(minInt, maxInt) : RandomSource.NextInteger(StepsTo(minInt), StepsTo(maxInt)) * step;
        int StepsTo(int bound) => (int)Math.Ceiling(bound / (double)step);
    }

    protected NoValidValueException NoValidValue(string reason) =>
        new($"{reason} min={minInt},max={maxInt},fracmin={minFracCount},fracmax={maxFracCount},multiplayer={multiPlayer}");

    public virtual void setRoundRule(MidpointRounding rule) { }

    public virtual void setCountableTexts(
        string twoText,
        string underTenText,
        string overTenText,
        bool giveOneAndTwoNumWithText,
        string zeroText,
        string oneText
    )
    {
        (isCountable, this.giveOneAndTwoNumWithText) = (true, giveOneAndTwoNumWithText);
        coutableTexts =
        [
            twoText,
            underTenText,
            overTenText,
            zeroText == "" ? overTenText : zeroText,
            oneText == "" ? overTenText : oneText,
        ];
    }

    public virtual void setWordTexts(Limitation number, bool dontFixText = false) => isWord = true;

    public virtual void setWord(Limitation number) => isConvertToWord = true;
}
