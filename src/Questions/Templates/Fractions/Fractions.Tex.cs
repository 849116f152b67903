namespace Vantoq.Questions;

public partial class Fractions
{
    /// <summary>Returns the fraction in TeX. With useSign, a minus is written before the whole fraction, and not inside its parts.</summary>
    public virtual string getFrac(bool useSign, bool editFracSize, double newFracSize) =>
        ToTex(useSign, editFracSize, newFracSize, omitsDenominatorOne: false);

    /// <summary>Returns the fraction in TeX. Unlike <see cref="getFrac"/>, writes 5/1 as 5.</summary>
    public virtual string getFrac2(bool useSign, bool editFracSize, double newFracSize) =>
        ToTex(useSign, editFracSize, newFracSize, omitsDenominatorOne: true);

    string ToTex(bool useSign, bool editFracSize, double newFracSize, bool omitsDenominatorOne)
    {
        if (num == "")
            num = "0";
        if (dom == "")
            dom = "0";
        var isNegative = useSign && IsNegative;
        if (isNegative)
        {
            RemoveMinusSigns();
            sign = -1;
        }
        var text =
            num == "0" ? AddMinus(isNegative && trueNum != "0", "-", trueNum)
            : omitsDenominatorOne && trueNum == "0" && dom == "1" ? AddMinus(isNegative, "-", num)
            : AddMinus(isNegative, "- ", FractionTex(num, dom, trueNum));
        return editFracSize ? $@"\fontsize{{{NumberText.Format(newFracSize)}}} {text}" : text;
    }

    static string AddMinus(bool isNegative, string minus, string text) => isNegative ? minus + text : text;

    /// <summary>Returns a fraction or mixed number in TeX. The blanks ("\ ") make the fraction line longer.</summary>
    protected static string FractionTex(string num, string dom, string trueNum) =>
        (trueNum == "0" ? "" : trueNum + @" \ ") + $@"\frac{{ \ \ {num} \ }}{{ \ \ {dom} \ }}";
}
