namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>Grade 8.</summary>
    static readonly Section Grade8 = new()
    {
        // Rational powers
        [6215, ChooseFormula] = () => Variants(
            Simple("q6215", [L(2, 5), L(3, 7), L(1), L(3, 5), L(2, 5), L(3, 5)], correct: "##@l1@$\\large \\bf r$^{@l2@}$\\large \\bf y$^{@l3@}",
                wrong: ["##@l4@$\\large \\bf r$^{@l2@}$\\large \\bf y$^{@l3@}", "##@l1@$\\large \\bf r$^{@l5@}$\\large \\bf y$^{@l6@}",
                "##@l4@$\\large \\bf r$^{@l5@}$\\large \\bf y$^{@l6@}"],
                labels: ["##(@x0@$\\large \\bf r$$\\large \\bf y$^{@x4@})(@x1@$\\large \\bf r$^{@x3@}$\\large \\bf y$^{@x5@})", "#@x0@ * @x1@#",
                "#@x2@ + @x3@#", "#@x4@ + @x5@#", "#@x0@ + @x1@#", "#@x2@ * @x3@#", "#@x4@ * @x5@#"], formulas: true),
            Simple("q6215", [L(2, 4), L(3, 5), L(5, 8)], correct: "##$\\large \\bf x$^{@l1@}", wrong: ["##$\\large \\bf x$^{@l2@}",
                "##$\\large \\bf x$^{@l3@}", "##$\\large \\bf x$^{@l4@}", "##$\\large \\bf x$^{@l5@}", "##$\\large \\bf x$^{@l6@}"],
                labels: ["##(($\\large \\bf x$^{@x0@})^{@x1@})^{@x2@}", "#@x0@ * @x1@ * @x2@#", "#@x0@ + @x1@ + @x2@#", "#@x0@ * @x1@ + @x2@#",
                "#@x0@ + @x1@ * @x2@#", "#@x0@ * @x1@#", "#@x1@ * @x2@#"], formulas: true)),
        [6216, ChooseFormula] = () => Variants(
            Simple("q6216", [L(-5, -2), L(3, 7), L(2, 5), Is("#@x0@^@x2@#")], correct: "##@x3@$\\large \\bf a$^{@l1@}$\\large \\bf b$^{@l2@}",
                wrong: ["#@x3@*-1#$\\large \\bf a$^{@l1@}$\\large \\bf b$^{@l2@}", "##@l3@$\\large \\bf a$^{@l1@}$\\large \\bf b$^{@l2@}",
                "#@l3@*-1#$\\large \\bf a$^{@l4@}$\\large \\bf b$^{@l2@}"], labels: ["##(@x0@$\\large \\bf a$^{@x1@}$\\large \\bf b$)^{@x2@}",
                "#@x1@ * @x2@#", "@x2@", "#@x0@ * @x2@#", "#@x1@ + @x2@#"], formulas: true),
            Simple("q6216", [L(2, 5), L(-4, -2), L(4, 9), L(3, 5), L(2, 4), L(2, 4), Is("#@x0@ * @x1@^@x5@#")],
                correct: "##@x6@$\\large \\bf m$^{@l1@}$\\large \\bf n$^{@l2@}", wrong: ["##@l3@$\\large \\bf m$^{@l1@}$\\large \\bf n$^{@l2@}",
                "##@x6@$\\large \\bf m$^{@l4@}$\\large \\bf n$^{@l4@}", "#@x6@*-1#$\\large \\bf m$^{@l1@}$\\large \\bf n$^{@l2@}"],
                labels: ["##(@x0@$\\large \\bf m$^{@x2@}$\\large \\bf n$^{@x3@})(@x1@$\\large \\bf m$$\\large \\bf n$^{@x4@})^{@x5@}", "#@x2@ + @x5@#",
                "#@x3@ + (@x5@ * @x4@)#", "#@x0@ * @x1@#", "#@x2@ * @x5@#", "#@x3@ * (@x5@ * @x4@)#"], formulas: true),
            Simple("q6216", [L(2, 5), L(1), L(4, 9), L(3, 5), L(2, 4), L(2, 5), Is("#@x0@ * @x1@^@x5@#")],
                correct: "##@x6@$\\large \\bf m$^{@l1@}$\\large \\bf n$^{@l2@}", wrong: ["##@l3@$\\large \\bf m$^{@l1@}$\\large \\bf n$^{@l2@}",
                "##@x6@$\\large \\bf m$^{@l4@}$\\large \\bf n$^{@l4@}", "#@x6@*-1#$\\large \\bf m$^{@l1@}$\\large \\bf n$^{@l2@}"],
                labels: ["##(@x0@$\\large \\bf m$^{@x2@}$\\large \\bf n$^{@x3@})($\\large \\bf m$$\\large \\bf n$^{@x4@})^{@x5@}", "#@x2@ + @x5@#",
                "#@x3@ + (@x5@ * @x4@)#", "#@x0@ + @x1@#", "#@x2@ * @x5@#", "#@x3@ * (@x5@ * @x4@)#"], formulas: true)),
        [6217, ChooseFormula] = () => Variants(
            Simple("q6217", [L(2, 5), L(1), L(2), L(2, 5), Is("@x0@ + @x2@"), Is("@x1@ + @x3@")], correct: "##$\\Large \\bf r^{@x0@}y",
                wrong: ["##$\\Large \\bf r^{@l1@}y^{@l2@}", "##$\\Large \\bf r^{@l1@}y", "##$\\Large \\bf r^{@x0@}y^{@l2@}"],
                labels: ["##\\frac{$\\large \\bf r$^{@x4@}$\\large \\bf y$^{@x5@}} {$\\large \\bf r$^{@x2@}$\\large \\bf y$^{@x3@}}", "#@x4@ * @x2@#",
                "#@x5@ * @x3@#"], formulas: true),
            Simple("q6217", [L(-4, -2), L(2, 4), L(5, 7), L(4, 7), L(2, 4), Is("@x2@ - @x1@"), Is("#@x0@^@x4@#")],
                correct: "##$\\Large \\bf \\frac{@x6@}{x^{@l1@}y^{@l2@}}", wrong: ["##$\\Large \\bf \\frac{@l3@}{x^{@l1@}y^{@l2@}}",
                "##$\\Large \\bf \\frac{@x6@}{x^{@l4@}y^{@l5@}}", "##$\\Large \\bf \\frac{@l3@}{x^{@l4@}y^{@l5@}}"],
                labels: ["##\\left(\\frac{@x0@$\\large \\bf x$^{@x5@}} {$\\large \\bf x$^{@x2@}$\\large \\bf y$^{@x3@}}\\right)^{@x4@}", "#@x1@ * @x4@#",
                "#@x3@ * @x4@#", "#@x6@*-1#", "#@x1@ * (@x4@-1)#", "#@x3@ * (@x4@-1)#"], formulas: true),
            Simple("q6217", [L(2, 5), L(2, 4), L(2), L(0), Is("@x0@ + @x2@"), Is("@x1@ + @x3@")], correct: "##$\\Large \\bf r^{@x0@}y^{@x1@}",
                wrong: ["##$\\Large \\bf r^{@l1@}y^{@x1@}", "##$\\Large \\bf r^{@l1@}y", "##$\\Large \\bf r^{@x0@}y^{@l2@}"],
                labels: ["##\\frac{$\\large \\bf r$^{@x4@}$\\large \\bf y$^{@x5@}} {$\\large \\bf r$^{@x2@}$\\large \\bf y$^{@x3@}}", "#@x4@ * @x2@#",
                "#@x5@ * @x3@#"], formulas: true)),
        [6218, ChooseFormula] = () => Variants(
            Simple("q6218", [L(2, 5), L(4, 6), L(2), L(2, 4), Is("@x0@ + @x2@"), Is("@x1@ + @x3@"), L(4, 7, 2), L(2)],
                correct: "##$\\Large \\bf \\frac{@l1@x^{@x0@}} {y^{@l3@}}", wrong: ["##$\\Large \\bf \\frac{@l1@x^{@l2@}} {y^{@x1@}}",
                "##$\\Large \\bf \\frac{x^{@x0@}} {y^{@x1@}}", "##$\\Large \\bf @l1@x^{@x0@}y^{@x1@}"],
                labels: ["\\frac{@x6@$\\large \\bf x$^{@x4@}$\\large \\bf y$^{#-1*@x5@#}} {@x7@$\\large \\bf x$^{@x2@}$\\large \\bf y$^{@x3@}}",
                "#@x6@ / @x7@#", "#@x2@ + @x4@#", "#@x3@ + @x5@#"], formulas: true),
            Simple("q6218", [L(-4, -2), L(1, 4), L(2, 4), L(4, 7), L(2, 4), Is("@x1@ + @x2@"), Is("#@x0@^@x4@#")],
                correct: "##$\\Large \\bf \\frac{@x6@x^{@l1@}}{y^{@l2@}}", wrong: ["##$\\Large \\bf \\frac{@x6@}{x^{@l1@}y^{@l2@}}",
                "##$\\Large \\bf \\frac{@x6@x^{@l2@}}{y^{@l5@}}", "##$\\Large \\bf \\frac{@l3@x^{@l2@}}{y^{@l5@}}"],
                labels: ["##\\left(\\frac{@x0@$\\large \\bf x$^{@x5@}} {$\\large \\bf x$^{@x2@}$\\large \\bf y$^{@x3@}}\\right)^{@x4@}", "#@x1@ * @x4@#",
                "#@x3@ * @x4@#", "#@x6@ *-1#", "#@x1@ * (@x4@-1)#", "#@x3@ * (@x4@-1)#"], formulas: true)),
    };
}
