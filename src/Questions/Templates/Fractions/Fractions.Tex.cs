namespace Vantoq.Questions;

public partial class Fractions
{
    /// <summary>The fraction as a formula. With a sign, the minus stands before the whole; without one, the texts appear as they are.</summary>
    public virtual string getFrac(bool useSign, bool editFracSize, double newFracSize) =>
        Written(useSign, editFracSize, newFracSize, wholeOverOne: false);

    /// <summary>The fraction as a formula in which 5/1 is written 5.</summary>
    public virtual string getFrac2(bool useSign, bool editFracSize, double newFracSize) =>
        Written(useSign, editFracSize, newFracSize, wholeOverOne: true);

    string Written(bool useSign, bool editFracSize, double newFracSize, bool wholeOverOne)
    {
        if (num == "")
            num = "0";
        if (dom == "")
            dom = "0";
        var negative = useSign && IsNegative;
        if (negative)
        {
            DropSigns();
            sign = -1;
        }
        var text =
            num == "0" ? Signed(negative && trueNum != "0", "-", trueNum)
            : wholeOverOne && trueNum == "0" && dom == "1" ? Signed(negative, "-", num)
            : Signed(negative, "- ", Tex(num, dom, trueNum));
        return editFracSize ? $@"\fontsize{{{NumberText.Of(newFracSize)}}} {text}" : text;
    }

    static string Signed(bool negative, string minus, string text) => negative ? minus + text : text;

    /// <summary>The blanks give the fraction line some length.</summary>
    protected static string Tex(string num, string dom, string trueNum) =>
        (trueNum == "0" ? "" : trueNum + @" \ ") + $@"\frac{{ \ \ {num} \ }}{{ \ \ {dom} \ }}";
}
