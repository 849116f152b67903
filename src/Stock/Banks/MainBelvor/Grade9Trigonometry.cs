namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>Grade 9, trigonometry.</summary>
    static readonly Section Grade9Trigonometry = new()
    {
        // Sine, cosine, tangent
        [6055, ChooseFormula] = () => Variants(
            Simple("q6055", [L(3), L(4), L(5)], correct: "##\\frac {@x0@}{@x2@}", wrong: ["##\\frac {@x1@}{@x2@}", "##\\frac {@x0@}{@x1@}",
                "##\\frac {@x2@}{@x0@}"], picture: 2815, labels: ["##sin $\\bf Z$", "##@x2@", "##@x0@"], formulas: true),
            Simple("q6055", [L(6), L(8), L(10)], correct: "##\\frac {@x1@}{@x2@}", wrong: ["##\\frac {@x0@}{@x2@}", "##\\frac {@x0@}{@x1@}",
                "##\\frac {@x2@}{@x0@}"], picture: 2815, labels: ["##cos $\\bf Z$", "##@x2@", "##@x0@"], formulas: true),
            Simple("q6055", [L(3, 6), L(9, 13)], correct: "##\\frac {@x0@}{@l3@}", wrong: ["##\\frac {@x1@}{@l3@}", "##\\frac {@x0@}{@x1@}",
                "##\\frac {@l3@}{@x0@}"], picture: 2815, labels: ["##tan $\\bf Z$", "##@x1@", "##@x0@", "\\sqrt{#(@x1@ * @x1@) - (@x0@ * @x0@)#}"],
                formulas: true),
            Simple("q6055", [L(12), L(5), L(13)], correct: "##\\frac {@x1@}{@x2@}", wrong: ["##\\frac {@x0@}{@x2@}", "##\\frac {@x0@}{@x1@}",
                "##\\frac {@x2@}{@x0@}"], picture: 2816, labels: ["##cos $\\bf A$", "##@x2@", "##@x1@"], formulas: true),
            Simple("q6055", [L(12), L(5), L(13)], correct: "##\\frac {@x0@}{@x2@}", wrong: ["##\\frac {@x1@}{@x2@}", "##\\frac {@x0@}{@x1@}",
                "##\\frac {@x2@}{@x0@}"], picture: 2816, labels: ["##sin $\\bf A$", "##@x2@", "##@x1@"], formulas: true),
            Simple("q6055", [L(4, 6), L(7, 10)], correct: "##\\frac {@l3@}{@x1@}", wrong: ["##\\frac {@l3@}{@x0@}", "##\\frac {@x0@}{@l3@}",
                "##\\frac {@x1@}{@l3@}"], picture: 2816, labels: ["##sin $\\bf A$", "##@x1@", "##@x0@", "\\sqrt{#(@x1@ * @x1@) - (@x0@ * @x0@)#}"],
                formulas: true)),
        [6056, ChooseFormula] = () => Variants(
            Simple("q6056", [L(20, 85)], correct: "#@x0@##SIN", wrong: ["#@x0@##COS", "#@x0@##TAN", "#@x0@+1##SIN"], labels: ["##sin @x0@"], formulas: true),
            Simple("q6056", [L(20, 85)], correct: "#@x0@##COS", wrong: ["#@x0@##SIN", "#@x0@##TAN", "#@x0@+1##SIN"], labels: ["##cos @x0@"], formulas: true),
            Simple("q6056", [L(20, 85)], correct: "#@x0@##TAN", wrong: ["#@x0@##COS", "#@x0@##SIN", "#@x0@+1##SIN"], labels: ["##tan @x0@"], formulas: true)),
        [6057, ChooseFormula] = () => Variants(
            Simple("q6057", [L(1, 4), L(5, 7), Is("@x0@ + @x1@")], correct: "#@l2@##Round1", wrong: ["#@l5@##Round1", "#@l3@##Round1", "#@l4@##Round1"],
                labels: ["##$\\angle A$", "##sin $\\bf A$ = \\frac {@x0@}{@x1@}", "#@x0@ / @x1@##INVSIN", "#@x0@ / @x1@##SIN", "#@x0@ / @x1@##INVCOS",
                "#@x0@ / @x1@##INVTAN"], formulas: true),
            Simple("q6057", [L(1, 4), L(5, 7), Is("@x0@ + @x1@")], correct: "#@l2@##Round1", wrong: ["#@l5@##Round1", "#@l3@##Round1", "#@l4@##Round1"],
                labels: ["##$\\angle A$", "##cos $\\bf A$ = \\frac {@x0@}{@x1@}", "#@x0@ / @x1@##INVCOS", "#@x0@ / @x1@##INVSIN", "#@x0@ / @x1@##COS",
                "#@x0@ / @x1@##INVTAN"], formulas: true),
            Simple("q6057", [L(1, 4), L(5, 7), Is("@x0@ + @x1@")], correct: "#@l2@##Round1", wrong: ["#@l5@##Round1", "#@l3@##Round1", "#@l4@##Round1"],
                labels: ["##$\\angle A$", "##tan $\\bf A$ = \\frac {@x0@}{@x1@}", "#@x0@ / @x1@##INVTAN", "#@x0@ / @x1@##INVCOS", "#@x0@ / @x1@##INVSIN",
                "#@x0@ / @x1@##TAN"], formulas: true)),
        [6058, ChooseFormula] = () => Variants(
            Simple("q6058", [L(3, 6), Is("@x0@ * @x0@"), L(1, 3), Is("(@x0@ - @x2@)"), Is("@x3@ * @x3@"), Is("@x1@ - @x4@")],
                correct: "##\\frac {\\sqrt{@x5@}}{@x0@}", wrong: ["##\\frac {@x5@}{@x1@}", "##\\frac {@x5@}{\\sqrt{@x0@}}",
                "##\\frac {\\sqrt{@x5@}}{\\sqrt{@x0@}}"], picture: 2817, labels: ["##sin $\\bf T$ = \\frac {@x3@}{@x0@}", "##cos $\\bf T$"], formulas: true),
            Simple("q6058", [L(3, 6), Is("@x0@ * @x0@"), L(1, 3), Is("(@x0@ - @x2@)"), Is("@x3@ * @x3@"), Is("@x1@ - @x4@")],
                correct: "##\\frac {\\sqrt{@x5@}}{@x0@}", wrong: ["##\\frac {@x5@}{@x1@}", "##\\frac {@x5@}{\\sqrt{@x0@}}",
                "##\\frac {\\sqrt{@x5@}}{\\sqrt{@x0@}}"], picture: 2818, labels: ["##sin $\\bf T$ = \\frac {@x3@}{@x0@}", "##sin $\\bf B$"], formulas: true)),
        [6059, ChooseFormula] = () => Variants(
            Simple("q6059", [L(30, 60), Is("90 - @x0@"), Is("#@x0@##SIN"), Is("#@x2@##Round(0.001)")], correct: "#@x3@#", wrong: ["#1-@x3@#", "#@x3@-1#",
                "#2-@x3@#"], labels: ["##sin @x0@ = @x3@", "##cos @x1@"], formulas: true),
            Simple("q6059", [L(30, 60), Is("90 - @x0@"), Is("#@x0@##COS"), Is("#@x2@##Round(0.001)")], correct: "#@x3@#", wrong: ["#1-@x3@#", "#@x3@-1#",
                "#2-@x3@#"], labels: ["##cos @x0@ = @x3@", "##sin @x1@"], formulas: true)),

        // Solving right triangles
        [6154, ChooseFormula] = () => Simple("q6154", [L(20, 60, 5), Decimal(20, 60, 1), Is("#@x1@##SIN"), Is("#@x0@ / @x2@##Round"), Is("#@x1@##COS"),
            Is("#@x0@ / @x4@##Round")], correct: "#@x3@#m", wrong: ["#@x5@#m", "#@x3@-10#m", "#@x5@-10#m"], picture: 2923, labels: ["##@x0@ m",
            "##@x1@^\\circ"], formulas: true),
        [6155, ChooseFormula] = () => Simple("q6155", [L(3, 10), L(60, 80), Is("#@x1@##TAN"), Is("#@x0@ * @x2@##Round"), Is("#@x1@##SIN"),
            Is("#@x0@ / @x4@##Round")], correct: "#@x3@#", wrong: ["#@x5@#", "#@x3@-5#", "#@x5@-2#"], picture: 2924, labels: ["##@x0@ m", "##@x1@^\\circ"],
            formulas: true),
        [6156, ChooseFormula] = () => Variants(
            Simple("q6156", [L(5, 12), L(2, 4), Is("#@x0@ - @x1@#"), Is("#@x2@ / @x0@##INVSIN"), Is("#@x3@##Round(0.1)"), Is("#@x2@ / @x0@##INVCOS"),
                Is("#@x5@##Round(0.1)"), Is("#@x2@ / @x0@##INVTAN"), Is("#@x7@##Round(0.1)")], correct: "#@x4@#^\\circ", wrong: ["#@x4@-5#^\\circ",
                "#@x6@#^\\circ", "#@x8@#^\\circ"], picture: 2925, labels: ["##\\angle $\\bf C$", "##@x0@", "##@x2@"], formulas: true),
            Simple("q6156", [L(5, 12), L(2, 4), Is("#@x0@ - @x1@#"), Is("#@x2@ / @x0@##INVCOS"), Is("#@x3@##Round(0.1)"), Is("#@x2@ / @x0@##INVSIN"),
                Is("#@x5@##Round(0.1)"), Is("#@x2@ / @x0@##INVTAN"), Is("#@x7@##Round(0.1)")], correct: "#@x4@#^\\circ", wrong: ["#@x4@-5#^\\circ",
                "#@x6@#^\\circ", "#@x8@#^\\circ"], picture: 2926, labels: ["##\\angle $\\bf C$", "##@x0@", "##@x2@"], formulas: true),
            Simple("q6156", [L(5, 12), L(2, 4), Is("#@x0@ - @x1@#"), Is("#@x2@ / @x0@##INVTAN"), Is("#@x3@##Round(0.1)"), Is("#@x2@ / @x0@##INVSIN"),
                Is("#@x5@##Round(0.1)"), Is("#@x2@ / @x0@##INVCOS"), Is("#@x7@##Round(0.1)")], correct: "#@x4@#^\\circ", wrong: ["#@x4@-5#^\\circ",
                "#@x6@#^\\circ", "#@x8@#^\\circ"], picture: 2927, labels: ["##\\angle $\\bf S$", "##@x2@", "##@x0@"], formulas: true)),
        [6157, ChooseFormula] = () => Variants(
            Simple("q6157", [L(70, 121, 10)], correct: "#@x0@ / 2#\\sqrt{3}", wrong: ["#@x0@ * 2#\\sqrt{3}", "#@x0@#\\sqrt{3}", "#@x0@ / 2#"], picture: 2928,
                labels: ["##$\\large \\bf x$", "##30^\\circ", "##@x0@"], formulas: true),
            Simple("q6157", [L(5, 12)], correct: "#@x0@ * 2#", wrong: ["#@x0@ * 4#", "#@x0@#", "#@x0@ * 3#"], picture: 2929, labels: ["##$\\large \\bf x$",
                "##45^\\circ", "##@x0@\\sqrt{2}"], formulas: true)),
        [6158, ChooseFormula] = () => Simple("q6158", [L(20, 50, 10), L(30, 50), Is("#@x1@##TAN"), Is("#@x0@ / @x2@##Round"), Is("#@x1@##COS"),
            Is("#@x0@ / @x4@##Round")], correct: "#@x3@# m", wrong: ["#@x3@-1# m", "#@x3@+2# m", "#@x3@+5# m"], picture: 2930, labels: ["##@x1@^\\circ",
            "##@x0@ m"], formulas: true),
        [6159, ChooseFormula] = () => Simple("q6159", [Decimal(20, 50, 1, 10), L(30, 50), Is("#@x1@##TAN"), Is("#@x2@ * @x0@##Round"), Is("#@x1@##COS"),
            Is("#@x0@ * @x4@##Round")], correct: "#@x3@# km", wrong: ["#@x3@-1# km", "#@x3@+1# km", "#@x3@+2# km"], picture: 2931, labels: ["##@x1@^\\circ",
            "##@x0@ km"], formulas: true),
    };
}
