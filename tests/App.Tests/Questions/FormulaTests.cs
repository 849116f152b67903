/*
 * Pins down the text that Arithmetic and FormulaNotation return for given inputs. Arithmetic
 * calculates a bare expression, while FormulaNotation reads # marks that decide which parts of a
 * text are calculated and which are kept. Results are compared as strings, so their written form
 * matters as much as their value.
 */
namespace Vantoq.App.Tests;

public class FormulaTests
{
    /// <summary>
    /// A sign binds more tightly than a power: 5--3^2 is 5 - (-3)^2 = -4. A remainder takes the
    /// sign of the dividend, so -5%3 is -2.
    /// </summary>
    [Theory]
    [InlineData("5--3", "8")]
    [InlineData("2*-3", "-6")]
    [InlineData("12.3-12", "0.3")]
    [InlineData("10/3*3", "10")]
    [InlineData("1E-05*2", "0.00002")]
    [InlineData("3000000*3000000", "9000000000000")]
    [InlineData("7/2%2", "1.5")]
    [InlineData("-5%3", "-2")]
    [InlineData("5--3^2", "-4")]
    [InlineData("-3^2", "9")]
    [InlineData("(2+7)^0.5+2^-1", "3.5")]
    [InlineData("0*-1", "0")]
    [InlineData(" ", "")]
    [InlineData("'3 × (-2)'", "3 × (-2)")]
    public void Arithmetic_expressions_are_evaluated(string expression, string result) =>
        Assert.Equal(result, Arithmetic.Evaluate(expression));

    /// <summary>
    /// The inputs with a million characters would overflow the stack of a parser with unlimited
    /// recursion, and .NET ends the process then instead of failing one test.
    /// </summary>
    [Fact]
    public void Invalid_expressions_are_rejected_at_once()
    {
        string[] invalidExpressions =
        [
            .. "x, 12 cm, 1 2, 3(4), (1+2, 1+2), 5/0, 5%0, 5%0.0000000000000001, 1..2, ., -, (), 1=1".Split(", "),
            .. "sqrt(4), 9^9^9^9, (-8)^0.5, 1e999999999".Split(", "),
            new('(', 1_000_000),
            new('-', 1_000_000),
            "1" + string.Concat(Enumerable.Repeat("^1", 500_000)) + "x",
        ];
        // Powers are allowed here so that samples such as 9^9^9^9 aren't rejected merely for
        // containing a power.
        Assert.All(invalidExpressions, text => Assert.False(Arithmetic.TryEvaluate(text, out _, allowPowers: true)));
        Assert.False(Arithmetic.TryEvaluate("3^2", out _)); // powers are evaluated only on request
    }

    /// <summary>
    /// Results are cut to four places, so 2/3 gives 0.6666, yet 1/20000 keeps its fifth place
    /// instead of becoming 0. Angles are in degrees.
    /// </summary>
    [Theory]
    [InlineData("z = #3 + 4#", "z = 7")]
    [InlineData("##3 + 4", "3 + 4")]
    [InlineData("##3^2", "3^2")]
    [InlineData("3 + 4", "7")]
    [InlineData("3^2", "3^2")]
    [InlineData("12 cm", "12 cm")]
    [InlineData(".", ".")]
    [InlineData("1+1,2+2", "2,4")]
    [InlineData("(3+1,4*2)", "(4,8)")]
    [InlineData("2*3:8/2", "6:4")]
    [InlineData("yes, no", "yes, no")]
    [InlineData("#2/3#", "0.6666")]
    [InlineData("#1/20000#", "0.00005")]
    [InlineData("#(3*1000)/7##DF", "428 ")]
    [InlineData("#3-8##ABS", "5 ")]
    [InlineData("#50##SIN", "0.766 ")]
    [InlineData("#1/2##INVSIN", "30 ")]
    [InlineData("#2.25##Round1", "2.2 ")]
    [InlineData("##Round(5.5,0)", "6")]
    [InlineData("#RoundToNearest(4567)#", "5000")]
    [InlineData("#RoundToNearest(4467)#", "4000")]
    [InlineData("#37##SN#DC4", "0 0 3 7  ")]
    [InlineData("#5##AZ", "05 ")]
    [InlineData("#3.05##DT", "5 ")]
    [InlineData(@"##\fontsize{65}1.5E-07##OF", @"\fontsize{65}0.00000015")]
    public void The_notation_of_formulas_is_evaluated(string formula, string result) =>
        Assert.Equal(result, FormulaNotation.Evaluate(formula, decimalPlaces: 4, out _));

    /// <summary>
    /// Unlike the unmarked "12 cm", marked text must be calculable and have its closing mark.
    /// </summary>
    [Theory]
    [InlineData("#3 + x#")]
    [InlineData("#3 + 4")]
    public void Invalid_formulas_cause_an_error(string formula) =>
        Assert.Throws<FormatException>(() => FormulaNotation.Evaluate(formula, 4, out _));

    /// <summary>
    /// Digits are cut, not rounded: 3.14159265 gives 3.1415, not 3.1416.
    /// </summary>
    [Theory]
    [InlineData("2.500", 4, "2.5")]
    [InlineData("7.000", 4, "7")]
    [InlineData("3.14159265", 4, "3.1415")]
    [InlineData("1.20003", 2, "1.20")]
    [InlineData("120", 2, "120")]
    public void Additional_decimal_places_are_cut_off(string number, int maxPlaces, string expected) =>
        Assert.Equal(expected, FormulaNotation.TruncateDecimals(number, maxPlaces));
}
