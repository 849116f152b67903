namespace Vantoq.Questions;

/// <summary>A fraction that knows its decimal value and writes itself as an operand of a calculation.</summary>
public class AngouriFraction : Fractions
{
    public double decimalVal;

    /// <summary>Takes the value from the parts, and then the parts from the value.</summary>
    public AngouriFraction(string n, string d, string trueNum, int sign)
        : base(n, d, trueNum, sign) => fixFracAndGetDec();

    public AngouriFraction(string n, string d, string trueNum, int sign, double readyDecimalVal)
        : base(n, d, trueNum, sign) => decimalVal = readyDecimalVal;

    static double Number(string text) => NumberText.Read(text) ?? 0;

    /// <summary>A text that is no number counts as 0.</summary>
    public void fixFracAndGetDec()
    {
        if (Number(dom) == 0)
            dom = "1";
        decimalVal = (IsNegative ? -1 : 1) * (Math.Abs(Number(trueNum)) + Math.Abs(Number(num) / Number(dom)));
        fixFracFromDecimalVal();
    }

    public void fixFracFromDecimalVal()
    {
        var parts = ((decimal)Math.Abs(decimalVal)).ToString(NumberText.Culture).Split('.');
        sign = decimalVal < 0 ? -1 : 1;
        trueNum = parts[0];
        (num, dom) = parts.Length == 1 ? ("0", "1") : (parts[1].TrimStart('0'), "1" + new string('0', parts[1].Length));
    }

    /// <summary>The fraction as a formula. The parameters change nothing: the minus comes from the value, and the size from the display.</summary>
    public override string getFrac(bool useSign, bool editFracSize, double newFracSize)
    {
        var (n, d, whole) = (num == "" ? "0" : num, dom == "" ? "1" : dom, trueNum);
        if (
            long.TryParse(n, out var top)
            && long.TryParse(d, out var bottom)
            && long.TryParse(whole, out var ones)
            && bottom > 0
            && top > bottom
        )
            (whole, n) = (NumberText.Of(ones + top / bottom), NumberText.Of(top % bottom));
        if (sign < 0)
            whole = whole == "0" && n != "0" ? "-" : "-" + whole.TrimStart('-');
        return n == "0" ? whole : Tex(n, d, whole);
    }

    public string getFracForOperations()
    {
        if (decimalVal == 0)
            return "0";
        var minus = sign < 0 ? "-" : "";
        var whole = Number(trueNum) > 0 ? minus + trueNum : "";
        var part = Number(num) > 0 && Number(dom) != 0 ? $"{(minus != "" ? "-" : whole != "" ? "+" : "")}{num}/{dom}" : "";
        return $"({whole}{part})";
    }
}
