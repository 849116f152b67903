namespace Vantoq.App.Tests;

public class FractionsTests
{
    /// <summary>Reads "1 2/3", "2/3", "2.5" and "-1/2".</summary>
    static Fractions F(string text)
    {
        var parts = text.Split(' ');
        var part = parts[^1].Split('/');
        return part.Length == 1 ? new("0", "1", parts[0], 1) : new(part[0], part[1], parts.Length == 2 ? parts[0] : "0", 1);
    }

    static string Text(Fractions f) =>
        f.trueNum == "0" && f.num != "0" ? $"{f.num}/{f.dom}"
        : f.num == "0" ? f.trueNum
        : $"{f.trueNum} {f.num}/{f.dom}";

    [Theory]
    [InlineData("1/6", "+", "1/3", "3/6")]
    [InlineData("3/4", "+", "3/4", "1 2/4")]
    [InlineData("0", "+", "1/2", "1/2")]
    [InlineData("0.5", "+", "1/4", "15/20")]
    [InlineData("1/2", "-", "0", "1/2")]
    [InlineData("1/4", "-", "3/4", "-2/4")]
    [InlineData("1 1/2", "*", "2", "3")]
    [InlineData("3/4", "/", "1/2", "1 2/4")]
    [InlineData("1/123456789", "*", "1/987654321", "1/121932631112635269")]
    public void Arithmetic_keeps_the_common_denominator(string a, string sign, string b, string result) =>
        Assert.Equal(result, Text(Calculated(a, sign, b, useSign: false)));

    [Theory]
    [InlineData("-1/4", "-", "-3/4", "2/4")]
    [InlineData("-0.5", "+", "1", "5/10")]
    [InlineData("-3/4", "/", "-1/2", "1 2/4")]
    [InlineData("-3/2", "*", "1", "-1 1/2")]
    public void Signs_count_when_asked(string a, string sign, string b, string result) =>
        Assert.Equal(result, Text(Calculated(a, sign, b, useSign: true)));

    static Fractions Calculated(string a, string sign, string b, bool useSign) =>
        sign switch
        {
            "+" => Fractions.sum(F(a), F(b), useSign),
            "-" => Fractions.minus(F(a), F(b), useSign),
            "*" => Fractions.multy(F(a), F(b), useSign),
            _ => Fractions.dive(F(a), F(b), useSign),
        };

    [Fact]
    public void Mistakes_of_pupils()
    {
        Assert.Equal("8/16", Text(Fractions.sumWithoutSimply(F("1/4"), F("1/4"))));
        Assert.Equal("2 1/6", Text(Fractions.WrongMultyWithOutSimply(F("1 1/2"), F("2 1/3"))));
    }

    [Fact]
    public void Formulas_show_the_sign_once_and_every_time()
    {
        var negative = new Fractions("-1", "3", "2", 1);
        const string formula = @"- 2 \ \frac{ \ \ 1 \ }{ \ \ 3 \ }";
        Assert.Equal(formula, negative.getFrac(true, false, 45));
        Assert.Equal(formula, negative.getFrac(true, false, 45));
        Assert.Equal(@"\fontsize{45} \frac{ \ \ 3 \ }{ \ \ 4 \ }", F("3/4").getFrac(false, true, 45));
        Assert.Equal("5", F("5/1").getFrac2(false, false, 45));
        Assert.Equal(@"\frac{ \ \ 5 \ }{ \ \ 1 \ }", F("5/1").getFrac(false, false, 45));
    }

    [Theory]
    [InlineData("2 1/4", "2 1/2", 2)]
    [InlineData("2 4/5", "3", 1)]
    [InlineData("2 1/5", "2", 0)]
    public void Rounding_to_halves_offers_other_answers(string from, string to, double code)
    {
        var fraction = F(from);
        fraction.getrounded();
        Assert.Equal((to, code), (Text(fraction), fraction.trueAnsNum));
        Assert.DoesNotContain(fraction.getFrac(false, false, 45), fraction.getWrongFrac());
        Assert.Equal(3, fraction.getWrongFrac().Distinct().Count());
    }

    [Theory]
    [InlineData("-2 1/2", 0, "-2")]
    [InlineData("3.5", 0, "4")]
    [InlineData("2.25", 1, "2.2")]
    [InlineData("2 1/3", 2, "2.33")]
    [InlineData("-1/4", 0, "0")]
    public void Decimals(string from, int digits, string to) => Assert.Equal(to, Fractions.round(F(from), digits).trueNum);

    [Fact]
    public void Sorting_keeps_equal_ones_in_their_order()
    {
        List<Fractions> mixed = [F("1/2"), F("-3"), F("2/4"), F("0"), F("12000"), F("-0.5")];
        Assert.Equal([mixed[1], mixed[5], mixed[3], mixed[0], mixed[2], mixed[4]], Fractions.sortMin(mixed));
        Assert.Equal([mixed[4], mixed[0], mixed[2], mixed[3], mixed[5], mixed[1]], Fractions.sortMax(mixed));
    }

    [Fact]
    public void What_is_no_number_is_named() =>
        Assert.Contains("abc", Assert.Throws<FormatException>(() => Fractions.sum(F("abc/2"), F("1/2"), false)).Message);

    [Theory]
    [InlineData("3", "4", "0", 1, .75, "(3/4)")]
    [InlineData("0", "1", "2", -1, -2, "(-2)")]
    [InlineData("1", "2", "2", 1, 2.5, "(2+5/10)")]
    [InlineData("1", "4", "2", -1, -2.25, "(-2-25/100)")]
    [InlineData("0", "1", "0", 1, 0, "0")]
    public void Operands_for_calculations_have_the_value(string n, string d, string whole, int sign, double value, string operand)
    {
        Assert.Equal(value, new AngouriFraction(n, d, whole, sign).decimalVal);
        if (whole == "0" || n == "0")
            Assert.Equal(operand, new AngouriFraction(n, d, whole, sign, value).getFracForOperations());
        else
            Assert.Equal(operand, new AngouriFraction(n, d, whole, sign).getFracForOperations());
    }
}
