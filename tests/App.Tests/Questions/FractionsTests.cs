/*
 * Checks the arithmetic, formatting, rounding and sorting of Fractions, and the operands that
 * AngouriFraction produces. Parse and Format translate between short texts such as "1 2/3" and
 * fraction objects, so the tables of cases stay readable. Because Format writes the parts as they
 * are stored, the expected texts also fix whether a result is reduced: 3/6 and 1/2 are different
 * outcomes here.
 */
namespace Vantoq.App.Tests;

public class FractionsTests
{
    /// <summary>Reads "1 2/3", "2/3", "2.5" and "-1/2".</summary>
    static Fractions Parse(string text)
    {
        var parts = text.Split(' ');
        var part = parts[^1].Split('/');
        // A text without a slash becomes the whole part beside the fraction 0/1, even if it is a
        // decimal such as 2.5. The minus sign of "-1/2" stays in the numerator, and the sign
        // argument remains 1.
        return part.Length == 1 ? new("0", "1", parts[0], 1) : new(part[0], part[1], parts.Length == 2 ? parts[0] : "0", 1);
    }

    /// <summary>
    /// A whole part of 0 is left out unless the numerator is 0 too, so zero is shown as "0" and not
    /// as an empty fraction.
    /// </summary>
    static string Format(Fractions fraction) =>
        fraction.trueNum == "0" && fraction.num != "0" ? $"{fraction.num}/{fraction.dom}"
        : fraction.num == "0" ? fraction.trueNum
        : $"{fraction.trueNum} {fraction.num}/{fraction.dom}";

    /// <summary>
    /// Results become mixed numbers but aren't reduced: 0.5 + 1/4 is 5/10 + 1/4 = 10/20 + 5/20 =
    /// 15/20. The last row has a denominator above 2^53, which a double couldn't hold exactly.
    /// </summary>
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
    public void Arithmetic_keeps_the_common_denominator(string left, string operation, string right, string result) =>
        Assert.Equal(result, Format(Calculate(left, operation, right, useSign: false)));

    [Theory]
    [InlineData("-1/4", "-", "-3/4", "2/4")]
    [InlineData("-0.5", "+", "1", "5/10")]
    [InlineData("-3/4", "/", "-1/2", "1 2/4")]
    [InlineData("-3/2", "*", "1", "-1 1/2")]
    public void Signs_are_considered_on_request(string left, string operation, string right, string result) =>
        Assert.Equal(result, Format(Calculate(left, operation, right, useSign: true)));

    /// <summary>
    /// Any operation other than +, - and * is treated as division, so a mistyped operator in a row
    /// isn't reported as such.
    /// </summary>
    static Fractions Calculate(string left, string operation, string right, bool useSign) =>
        operation switch
        {
            "+" => Fractions.sum(Parse(left), Parse(right), useSign),
            "-" => Fractions.minus(Parse(left), Parse(right), useSign),
            "*" => Fractions.multy(Parse(left), Parse(right), useSign),
            _ => Fractions.dive(Parse(left), Parse(right), useSign),
        };

    [Fact]
    public void Typical_mistakes_of_pupils_can_be_calculated()
    {
        // The denominators are multiplied although they are equal already: 4/16 + 4/16 = 8/16.
        Assert.Equal("8/16", Format(Fractions.sumWithoutSimply(Parse("1/4"), Parse("1/4"))));
        // Whole numbers and fractions are multiplied separately, 1 * 2 and 1/2 * 1/3, which gives
        // 2 1/6 instead of the correct 3 1/2.
        Assert.Equal("2 1/6", Format(Fractions.WrongMultyWithOutSimply(Parse("1 1/2"), Parse("2 1/3"))));
    }

    [Fact]
    public void Formulas_show_the_sign_exactly_once()
    {
        var negative = new Fractions("-1", "3", "2", 1);
        const string formula = @"- 2 \ \frac{ \ \ 1 \ }{ \ \ 3 \ }";
        Assert.Equal(formula, negative.getFrac(true, false, 45));
        // The repeated call is deliberate: it fails if the first call changes the fraction's
        // stored sign or numerator.
        Assert.Equal(formula, negative.getFrac(true, false, 45));
        Assert.Equal(@"\fontsize{45} \frac{ \ \ 3 \ }{ \ \ 4 \ }", Parse("3/4").getFrac(false, true, 45));
        // getFrac2 writes 5/1 as a whole number, while getFrac keeps the denominator 1.
        Assert.Equal("5", Parse("5/1").getFrac2(false, false, 45));
        Assert.Equal(@"\frac{ \ \ 5 \ }{ \ \ 1 \ }", Parse("5/1").getFrac(false, false, 45));
    }

    /// <summary>
    /// The code is 2 if the result ends in a half, 1 if it was rounded up to a whole number and 0
    /// if down. The midpoint 2 1/4 goes up to 2 1/2.
    /// </summary>
    [Theory]
    [InlineData("2 1/4", "2 1/2", 2)]
    [InlineData("2 4/5", "3", 1)]
    [InlineData("2 1/5", "2", 0)]
    public void Wrong_answers_for_rounding_to_halves_differ_from_the_fraction(string original, string expected, double code)
    {
        var fraction = Parse(original);
        // getrounded changes the fraction itself, so the checks below compare the wrong answers
        // with the rounded value and not with the original.
        fraction.getrounded();
        Assert.Equal((expected, code), (Format(fraction), fraction.trueAnsNum));
        Assert.DoesNotContain(fraction.getFrac(false, false, 45), fraction.getWrongFrac());
        Assert.Equal(3, fraction.getWrongFrac().Distinct().Count());
    }

    /// <summary>
    /// Midpoints go to the even digit: 2.25 becomes 2.2, and 3.5 becomes 4. A small negative number
    /// gives "0" without a minus sign.
    /// </summary>
    [Theory]
    [InlineData("-2 1/2", 0, "-2")]
    [InlineData("3.5", 0, "4")]
    [InlineData("2.25", 1, "2.2")]
    [InlineData("2 1/3", 2, "2.33")]
    [InlineData("-1/4", 0, "0")]
    public void Fractions_are_rounded_to_decimals(string original, int digits, string expected) =>
        Assert.Equal(expected, Fractions.round(Parse(original), digits).trueNum);

    /// <summary>
    /// 1/2 and 2/4 have the same value. The descending order is therefore not simply the ascending
    /// one reversed, as 1/2 must come before 2/4 in both.
    /// </summary>
    [Fact]
    public void Sorting_keeps_equal_fractions_in_their_order()
    {
        List<Fractions> mixed = [Parse("1/2"), Parse("-3"), Parse("2/4"), Parse("0"), Parse("12000"), Parse("-0.5")];
        Assert.Equal([mixed[1], mixed[5], mixed[3], mixed[0], mixed[2], mixed[4]], Fractions.sortMin(mixed));
        Assert.Equal([mixed[4], mixed[0], mixed[2], mixed[3], mixed[5], mixed[1]], Fractions.sortMax(mixed));
    }

    [Fact]
    public void The_error_names_the_text_that_isnt_a_number() =>
        Assert.Contains("abc", Assert.Throws<FormatException>(() => Fractions.sum(Parse("abc/2"), Parse("1/2"), false)).Message);

    [Theory]
    [InlineData("3", "4", "0", 1, .75, "(3/4)")]
    [InlineData("0", "1", "2", -1, -2, "(-2)")]
    [InlineData("1", "2", "2", 1, 2.5, "(2+5/10)")]
    [InlineData("1", "4", "2", -1, -2.25, "(-2-25/100)")]
    [InlineData("0", "1", "0", 1, 0, "0")]
    public void Operands_in_calculations_have_the_value_of_the_fraction(
        string numerator,
        string denominator,
        string whole,
        int sign,
        double value,
        string operand
    )
    {
        Assert.Equal(value, new AngouriFraction(numerator, denominator, whole, sign).decimalVal);
        // Fractions with only one part are built with their decimal value passed in, mixed numbers
        // without it, so both constructors are covered. The sign applies to both parts of a mixed
        // number: -2.25 becomes (-2-25/100).
        if (whole == "0" || numerator == "0")
            Assert.Equal(operand, new AngouriFraction(numerator, denominator, whole, sign, value).getFracForOperations());
        else
            Assert.Equal(operand, new AngouriFraction(numerator, denominator, whole, sign).getFracForOperations());
    }
}
