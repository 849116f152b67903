namespace Vantoq.Questions;

/// <summary>How one variable of a question is drawn, and how its value is written in texts.</summary>
public class Limitation(int minInt, int maxInt, int minFracCount = 0, int maxFracCount = 0, int multiPlayer = 1, bool domin = false)
{
    /// <summary>Minimum included, maximum excluded.</summary>
    public int minInt = minInt,
        maxInt = maxInt;

    /// <summary>How many decimal places. A drawn count is written back, so that sorting questions can read it.</summary>
    public int minFracCount = minFracCount,
        maxFracCount = maxFracCount;

    /// <summary>Only multiples of this are drawn.</summary>
    public int multiPlayer = multiPlayer;

    /// <summary>Draws the number of decimal places, too.</summary>
    public bool domin = domin;
    public double lastNoGenerated;

    /// <summary>The forms of a counted noun: after 2, after 3 to 10, above 10, after 0, after 1.</summary>
    public List<string> coutableTexts = [];
    public bool isCountable,
        giveOneAndTwoNumWithText,
        isWord,
        isConvertToWord;

    public virtual Limitation getCopy() => new(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

    /// <summary>Draws a value. The ones drawn before it matter only to formulas.</summary>
    public virtual double getNo(List<double>? limitations)
    {
        if (multiPlayer == 0)
            throw Unfit("Multiplayer is 0! cannot evalute the number.");
        if (domin && maxFracCount != 0)
            maxFracCount = Chance.Integer(minFracCount, maxFracCount);
        return lastNoGenerated = tryGetNum() / Math.Pow(10, maxFracCount);
    }

    /// <summary>A multiple within the bounds.</summary>
    public int tryGetNum()
    {
        var number = Multiple();
        return number >= minInt && number <= Math.Max(minInt, maxInt)
            ? number
            : throw Unfit("Wrong limitation the multiPlayer out of Rang!");
    }

    internal int Multiple()
    {
        if (minInt > maxInt)
            throw Unfit("The range runs from the larger number down to the smaller one.");
        var step = Math.Abs(multiPlayer);
        return step <= 1 ? Chance.Integer(minInt, maxInt) : Chance.Integer(Steps(minInt), Steps(maxInt)) * step;
        int Steps(int bound) => (int)Math.Ceiling(bound / (double)step);
    }

    protected NothingFitsException Unfit(string why) =>
        new($"{why} min={minInt},max={maxInt},fracmin={minFracCount},fracmax={maxFracCount},multiplayer={multiPlayer}");

    public virtual void setRoundRule(MidpointRounding rule) { }

    public virtual void setCountableTexts(
        string twoText,
        string underTenText,
        string UperTenText,
        bool giveOneAndTwoNumWithText,
        string zeroText,
        string oneTxt
    )
    {
        (isCountable, this.giveOneAndTwoNumWithText) = (true, giveOneAndTwoNumWithText);
        coutableTexts = [twoText, underTenText, UperTenText, zeroText == "" ? UperTenText : zeroText, oneTxt == "" ? UperTenText : oneTxt];
    }

    public virtual void setWordTexts(Limitation number, bool dontFixText = false) => isWord = true;

    public virtual void setWord(Limitation number) => isConvertToWord = true;
}
