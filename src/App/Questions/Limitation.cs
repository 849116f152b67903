namespace Vantoq.App;

/// <summary>How one variable of a question is drawn, and how its value is written in texts.</summary>
public partial class Limitation(int minInt, int maxInt, int minFracCount = 0, int maxFracCount = 0, int multiPlayer = 1, bool domin = false)
{
    /// <summary>Minimum included, maximum excluded.</summary>
    public int minInt = minInt, maxInt = maxInt;
    /// <summary>How many decimal places. A drawn count is written back, so that sorting questions can read it.</summary>
    public int minFracCount = minFracCount, maxFracCount = maxFracCount;
    /// <summary>Only multiples of this are drawn.</summary>
    public int multiPlayer = multiPlayer;
    /// <summary>Draws the number of decimal places, too.</summary>
    public bool domin = domin;
    public double lastNoGenerated;

    /// <summary>The forms of a counted noun: after 2, after 3 to 10, above 10, after 0, after 1.</summary>
    public List<string> coutableTexts = [];
    public bool isCountable, giveOneAndTwoNumWithText, isWord, isConvertToWord, dontFixText;

    public virtual Limitation getCopy() => new(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);
    public virtual double getNo(List<double>? limitations) => throw new NotImplementedException();
    public virtual void setRoundRule(MidpointRounding rule) { }

    public virtual void setCountableTexts(string twoText, string underTenText, string UperTenText, bool giveOneAndTwoNumWithText, string zeroText, string oneTxt)
    {
        (isCountable, this.giveOneAndTwoNumWithText) = (true, giveOneAndTwoNumWithText);
        coutableTexts = [twoText, underTenText, UperTenText, zeroText == "" ? UperTenText : zeroText, oneTxt == "" ? UperTenText : oneTxt];
    }
    public virtual void setWordTexts(Limitation number) => isWord = true;
    public virtual void setWordTexts(Limitation number, bool dontFixText) => (isWord, this.dontFixText) = (true, dontFixText);
    public virtual void setWord(Limitation number) => isConvertToWord = true;
}

/// <summary>Keeps the last decimal place from being 0.</summary>
public class LimitationDecimal(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
    : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

public class LimitationPrime(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
    : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin);

public class LimitationFixed : Limitation
{
    public double num;
    /// <summary>Draws like a plain limitation instead of giving the number.</summary>
    public bool isLimit;

    public LimitationFixed(double num) : base((int)num, (int)num) => this.num = num;
    public LimitationFixed(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin)
        : base(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin) => isLimit = true;
}

/// <summary>A formula over the variables drawn before.</summary>
public partial class LimitationLabel(string label) : Limitation(0, 0)
{
    public string label = label;
    public MidpointRounding midpointRounding = MidpointRounding.ToEven;
}

public class LimitationBasedOnOthers(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin, List<Limitation>? limitations)
    : Limitation(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin)
{
    public List<Limitation>? limitations = limitations;
}

/// <summary>The last value of another variable plus a draw of its own.</summary>
public class LimitationAdditional(int minInt, int maxInt, int minFracCount, int maxFracCount, int multiPlayer, bool domin, List<Limitation>? limitations)
    : LimitationBasedOnOthers(minInt, maxInt, minFracCount, maxFracCount, multiPlayer, domin, limitations);
