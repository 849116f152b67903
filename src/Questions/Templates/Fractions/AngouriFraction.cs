namespace Vantoq.Questions;

/// <summary>A fraction with its decimal value. Its numerator is "num", its denominator "dom", and its whole part "trueNum".</summary>
public class AngouriFraction : Fractions
{
    public double decimalVal;

    /// <summary>Computes the decimal value, and then replaces the parts by those of the decimal: 1/4 becomes 25/100.</summary>
    public AngouriFraction(string numerator, string denominator, string wholePart, int sign)
        : base(numerator, denominator, wholePart, sign) => fixFracAndGetDec();

    public AngouriFraction(string numerator, string denominator, string wholePart, int sign, double decimalValue)
        : base(numerator, denominator, wholePart, sign) => decimalVal = decimalValue;

    static double ParseOrZero(string text) => NumberText.ParseOrNull(text) ?? 0;

    /// <summary>Computes the decimal value from the parts, and the parts from this value. Texts that aren't numbers count as 0.</summary>
    public void fixFracAndGetDec()
    {
        if (ParseOrZero(dom) == 0)
            dom = "1";
        decimalVal = (IsNegative ? -1 : 1) * (Math.Abs(ParseOrZero(trueNum)) + Math.Abs(ParseOrZero(num) / ParseOrZero(dom)));
        fixFracFromDecimalVal();
    }

    /// <summary>Computes the sign and the parts from the decimal value: 0.25 becomes 25/100.</summary>
    public void fixFracFromDecimalVal()
    {
        var parts = ((decimal)Math.Abs(decimalVal)).ToString(NumberText.Culture).Split('.');
        sign = decimalVal < 0 ? -1 : 1;
        trueNum = parts[0];
        (num, dom) = parts.Length == 1 ? ("0", "1") : (parts[1].TrimStart('0'), "1" + new string('0', parts[1].Length));
    }

    /// <summary>Returns the fraction in TeX, as a mixed number if it is greater than 1. The parameters are ignored.</summary>
    public override string getFrac(bool useSign, bool editFracSize, double newFracSize)
    {
        var (numeratorText, denominatorText, wholeText) = (num == "" ? "0" : num, dom == "" ? "1" : dom, trueNum);
        if (
            long.TryParse(numeratorText, out var numerator)
            && long.TryParse(denominatorText, out var denominator)
            && long.TryParse(wholeText, out var wholePart)
            && denominator > 0
            && numerator > denominator
        )
            (wholeText, numeratorText) = (
                NumberText.Format(wholePart + numerator / denominator),
                NumberText.Format(numerator % denominator)
            );
        if (sign < 0)
            wholeText = wholeText == "0" && numeratorText != "0" ? "-" : "-" + wholeText.TrimStart('-');
        return numeratorText == "0" ? wholeText : FractionTex(numeratorText, denominatorText, wholeText);
    }

    /// <summary>Returns the fraction as an operand of a calculation, such as "(1+2/3)".</summary>
    public string getFracForOperations()
    {
        if (decimalVal == 0)
            return "0";
        var minusSign = sign < 0 ? "-" : "";
        var wholePart = ParseOrZero(trueNum) > 0 ? minusSign + trueNum : "";
        var fractionPart =
            ParseOrZero(num) > 0 && ParseOrZero(dom) != 0 ? $"{(minusSign != "" ? "-" : wholePart != "" ? "+" : "")}{num}/{dom}" : "";
        return $"({wholePart}{fractionPart})";
    }
}
