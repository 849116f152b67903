namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>Grade 9, lines in a triangle.</summary>
    static readonly Section Grade9LinesInATriangle = new()
    {
        // Proportional segments
        [5937, ChooseFormula] = () => Variants(
            Simple("q5937", [L(2, 5), L(2, 4), L(5, 7), Is("@x1@ * @x2@")], correct: "@l3@ = #@x0@ * @x1@#", wrong: ["@l3@ = #@x0@ * (@x1@ - 1)#",
                "@l3@ = #@x0@ * (@x1@ + 1)#", "@l3@ = #@x0@ * @x3@#"], picture: 2713, labels: ["##$\\bf ΔABC$", "##$\\bf \\overline{DE} || \\overline{BC}$",
                "##$\\bf BD$=@x0@, $\\bf EA$=@x3@, $\\bf CE$=@x2@, ", "##$\\bf DA$", "##@x0@", "##@x3@", "##@x2@"], formulas: true),
            Simple("q5937", [L(2, 4), L(2, 4), L(4, 6), Is("@x1@ * @x2@")], correct: "@l3@ = #@x0@ * @x1@#", wrong: ["@l3@ = #@x0@ * (@x1@ - 1)#",
                "@l3@ = #@x0@ * (@x1@ + 1)#", "@l3@ = #@x0@ * @x3@#"], picture: 2714, labels: ["##$\\bf ΔPQR$", "##$\\bf \\overline{QP} || \\overline{ST}$",
                "$\\bf QS$=@x0@, $\\bf PR$=#@x2@+@x3@#, $\\bf PT$=@x2@, ", "##$\\bf SR$", "##@x0@", "##@x3@", "##@x2@"], formulas: true)),
        [5938, Either] = () => Variants(
            Simple("q5938", [L(2, 5), L(2, 4), L(2, 5), Is("@x1@ * @x2@"), Is("@x0@ * @x1@")], correct: Yes, wrong: [No], picture: 2715,
                labels: ["##$\\bf ΔABC$", "##$\\bf BD$=@x3@, $\\bf DC$=@x2@, $\\bf AE$=@x0@, $\\bf EB$=@x4@, ", "##$\\bf \\overline{DE} || \\overline{AC}$"],
                formulas: true),
            Simple("q5938", [L(2, 5), L(2, 4), L(2, 5), Is("@x1@ * @x2@"), Is("@x0@ * @x1@+2")], correct: No, wrong: [Yes], picture: 2716,
                labels: ["##$\\bf ΔABC$", "##$\\bf AD$=@x3@, $\\bf DC$=@x2@, $\\bf AE$=@x0@, $\\bf EB$=@x4@, ", "##$\\bf \\overline{DE} || \\overline{BC}$"],
                formulas: true)),
        [5939, ChooseFormula] = () => Variants(
            Simple("q5939", [L(30, 50), L(80, 100, 2), L(60, 80)], correct: "#@x0@ * 2#", wrong: ["#@x0@#", "#@x0@ / 2#", "#@x0@ * 3#"], picture: 2717,
                labels: ["##  $\\bf \\overline{AB}$ " + Term("q5939_1"), "##@x0@", "##@x1@", "##@x2@^\\circ"], formulas: true),
            Simple("q5939", [L(30, 50), L(80, 100, 2), L(60, 80)], correct: "#@x1@ / 2#", wrong: ["#@x1@#", "#@x1@ * 2#", "#@x1@ * 3#"], picture: 2717,
                labels: ["##  $\\bf \\overline{XY}$ " + Term("q5939_1"), "##@x0@", "##@x1@", "##@x2@^\\circ"], formulas: true),
            Simple("q5939", [L(30, 50), L(80, 100, 2), L(60, 80)], correct: "#@x2@#", wrong: ["#@x2@ / 2#", "#@x2@ * 2#", "#@x2@ * 3#"], picture: 2717,
                labels: ["##  $\\bf \\angle XYZ$ " + Term("q5939_2"), "##@x0@", "##@x1@", "##@x2@^\\circ"], formulas: true)),
        [5945, ChooseFormula] = () => Variants(
            Simple("q5945", [L(30, 50), L(80, 100, 2), L(60, 80)], correct: "#@x0@ * 2#", wrong: ["#@x0@#", "#@x0@ / 2#", "#@x0@ * 3#"], picture: 2718,
                labels: ["##  $\\bf \\overline{KL}$ " + Term("q5945_1"), "##@x0@", "##@x1@", "##@x2@^\\circ"], formulas: true),
            Simple("q5945", [L(30, 50), L(80, 100, 2), L(60, 80)], correct: "#@x1@ / 2#", wrong: ["#@x1@#", "#@x1@ * 2#", "#@x1@ * 3#"], picture: 2718,
                labels: ["##  $\\bf \\overline{NP}$ " + Term("q5945_1"), "##@x0@", "##@x1@", "##@x2@^\\circ"], formulas: true),
            Simple("q5945", [L(30, 50), L(80, 100, 2), L(60, 80)], correct: "#@x2@#", wrong: ["#@x2@ / 2#", "#@x2@ * 2#", "#@x2@ * 3#"], picture: 2718,
                labels: ["##  $\\bf \\angle JMN$ " + Term("q5945_2"), "##@x0@", "##@x1@", "##@x2@^\\circ"], formulas: true)),
        [5946, ChooseFormula] = () => Variants(
            Simple("q5946", [L(60, 100, 2), L(60, 80, 2), L(3, 6)], correct: "#((@x0@ + @x1@) / 2) * @x2@#", wrong: ["#@x0@ + @x1@#", "#@x0@ / 2#",
                "#((@x0@ + @x1@) / 2)#", "#@x1@ / 2#"], picture: 2723, labels: ["## $\\bf \\overline{WV}$", "## $\\bf \\overline{VT}$", "## @x2@ JD",
                "##@x0@ m", "##@x1@ m"], formulas: true),
            Simple("q5946", [L(4), L(3), L(3, 6)], correct: "#((@x0@ + @x1@) / 2) * @x2@#", wrong: ["#@x0@ + @x1@#", "#@x0@ / 2#", "#((@x0@ + @x1@) / 2)#",
                "#@x1@ / 2#"], picture: 2724, labels: ["## $\\bf \\overline{WV}$", "## $\\bf \\overline{VT}$", "## @x2@ JD", "##@x0@ km", "##5 km"],
                formulas: true),
            Simple("q5946", [L(8), L(6), L(3, 6)], correct: "#((@x0@ + @x1@) / 2) * @x2@#", wrong: ["#@x0@ + @x1@#", "#@x0@ / 2#", "#((@x0@ + @x1@) / 2)#",
                "#@x1@ / 2#"], picture: 2724, labels: ["## $\\bf \\overline{WV}$", "## $\\bf \\overline{VT}$", "## @x2@ JD", "##@x0@ km", "##10 km"],
                formulas: true)),

        // Bisectors and medians
        [5999, ChooseFormula] = () => Variants(
            Simple("q5999", [L(2, 4), L(2, 5), Is("@x0@ + 1"), L(1, 8)], correct: "#@l3@#", wrong: ["#@x2@ * (@x1@ + @x3@) + @x3@#", "#@x1@ + @x3@#",
                "#@x2@ * (@x1@ + @x3@)#"], picture: 2754, labels: ["##  $\\bf \\overline{AB}$ " + Term("q5999_1"), "##$\\large \\bf @x0@x + @x1@$",
                "##$\\large \\bf @x2@x - @x3@$", "#@x2@ * (@x1@ + @x3@) - @x3@#"], formulas: true),
            Simple("q5999", [L(2, 8)], correct: "#@x0@ * 2#", wrong: ["#@x0@ * 2 + 1#", "#@x0@ * 3#", "#@x0@#"], picture: 2755,
                labels: ["##  $\\bf \\overline{NO}$ " + Term("q5999_1"), "##@x0@"], formulas: true)),
        [6000, ChooseFormula] = () => Variants(
            Simple("q6000", [L(2, 4), L(2, 5), Is("@x0@ + 1"), L(1, 8), L(3, 8)], correct: "#@l4@#", wrong: ["#@l4@ *  -1#", "#@x1@ + @x3@#",
                "#@x2@ * (@x1@ + @x3@)#"], picture: 2756, labels: ["##  $\\bf \\overline{KH}$ " + Term("q6000_1"), "##@x4@", "##$\\large \\bf @x0@x + @x1@$",
                "##$\\large \\bf @x2@x - @x3@$", "#@x2@ * (@x1@ + @x3@) - @x3@#"], formulas: true),
            Simple("q6000", [L(2, 4), L(2, 5), Is("@x0@ + 1"), L(1, 8), L(3, 8)], correct: "#@x4@ * 2#", wrong: ["#@x4@ * 2 + 1#", "#@x4@ * 3#", "#@x4@#"],
                picture: 2756, labels: ["##  $\\bf \\overline{KJ}$ " + Term("q5999_1"), "##@x4@", "##$\\large \\bf @x0@x + @x1@$",
                "##$\\large \\bf @x2@x - @x3@$"], formulas: true)),
        [6001, ChooseFormula] = () => Simple("q6001", [L(5, 8), L(-2, 0), Is("@x0@ * 2"), Is("@x0@ + 1"), Is("@x2@ - @x3@"), Is("@x1@ * 2"), Is("@x1@ - 2"),
            Is("@x5@ - @x6@"), Is("((@x3@ - @x4@)) / (@x6@ - @x7@) * -1")], correct: "$\\large \\bf y$ = @x8@$\\large \\bf x$ - #@x8@ * @x0@ - @x1@#",
            wrong: ["$\\large \\bf y$ = @x8@$\\large \\bf x$ - #@x8@ * @x0@ + @x1@#", "$\\large \\bf y$ = @x8@$\\large \\bf x$ + #@x8@ * @x0@ + @x1@#",
            "$\\large \\bf y$ = @x8@$\\large \\bf x$ + #@x8@ * @x0@ - @x1@#"], labels: ["## $\\bf \\overline{XZ}$", "##$\\bf X$(@x3@,@x6@)",
            "##$\\bf Z$(@x4@,@x7@)"], formulas: true),
        [6002, ChooseFormula] = () => Variants(
            Simple("q6002", [L(6, 12), L(5, 10)], correct: "#@x0@#", wrong: ["#@x0@  - 1#", "#@x1@ + @x0@#", "#@x1@ + @x0@ + 1#"], picture: 2757,
                labels: ["##  $\\bf X$ ", "##  $\\bf ΔSRT$ ", "##  $\\bf \\overline{XR}$ " + Term("q6000_1"), "## @x0@", "## @x1@"], formulas: true),
            Simple("q6002", [L(10), L(8)], correct: "##6", wrong: ["##10", "##8", "##9"], picture: 2757, labels: ["##  $\\bf X$ ", "##  $\\bf ΔSRT$ ",
                "##  $\\bf \\overline{XN}$ " + Term("q6000_1"), "## @x0@", "## @x1@"], formulas: true)),
        [6003, ChooseFormula] = () => Variants(
            Simple("q6003", [L(6, 9), L(3, 6), L(9, 12)], correct: "#@x2@#", wrong: ["#@x2@ *  -1#", "#@x1@ + @x2@#", "#@x1@ + @x2@ + 1#"], picture: 2758,
                labels: ["##  $\\bf G$ ", "##  $\\bf ΔABC$ ", "##  $\\bf \\overline{GC}$ " + Term("q6000_1"), "## @x0@", "## @x1@", "## @x2@"],
                formulas: true),
            Simple("q6003", [L(3), L(2), L(5)], correct: "##4", wrong: ["##5", "##2", "##3"], picture: 2758, labels: ["##  $\\bf G$ ", "##  $\\bf ΔABC$ ",
                "##  $\\bf \\overline{GX}$ " + Term("q6000_1"), "## @x0@", "## @x1@", "## @x2@"], formulas: true),
            Simple("q6003", [L(3), L(5), L(13)], correct: "##12", wrong: ["##13", "##5", "##3"], picture: 2758, labels: ["##  $\\bf G$ ", "##  $\\bf ΔABC$ ",
                "##  $\\bf \\overline{ZC}$ " + Term("q6000_1"), "## @x0@", "## @x1@", "## @x2@"], formulas: true)),
        [6004, ChooseFormula] = () => Simple("q6004", [L(2, 4), L(2, 5), Is("@x0@ + 1"), L(1, 8)], correct: "#@l3@#", wrong: ["#@x1@ + @x3@#",
            "#@x1@ + @x3@ + 1#", "#@x2@ * (@x1@ + @x3@)#"], picture: 2759, labels: ["##  $\\bf m\\angle HGK$ ", "##$\\large \\bf @x0@x + @x1@$",
            "##$\\large \\bf @x2@x - @x3@$", "#@x2@ * (@x1@ + @x3@) - @x3@#"], formulas: true),
        [6005, ChooseFormula] = () => Variants(
            Simple("q6005", [L(13), L(5)], correct: "##12", wrong: ["##13", "##10", "##17"], picture: 2760, labels: ["##  $\\bf SZ$ ", "## @x0@", "## @x1@"],
                formulas: true),
            Simple("q6005", [L(10), L(6)], correct: "##8", wrong: ["##10", "##6", "##14"], picture: 2760, labels: ["##  $\\bf SZ$ ", "## @x0@", "## @x1@"],
                formulas: true)),
        [6021, ChooseFormula] = () => Variants(
            Simple("q6021", [L(5, 20, 5), Is("@x0@ * 3")], correct: "#@x0@*2#", wrong: ["#@x0@/5 * 2#", "#@x0@*3#", "#@x0@#"], picture: 2787,
                labels: ["##$\\bf Q$", "##  $\\bf ΔXYZ$ ", "##  $\\bf YR$ = @x1@", "##  $\\bf \\overline{YQ}$ " + Term("q6000_1")], formulas: true),
            Simple("q6021", [L(5, 20, 5), Is("@x0@ * 3")], correct: "#@x0@#", wrong: ["#@x0@*2#", "#@x0@/5 * 2#", "#@x0@*3#"], picture: 2787,
                labels: ["##$\\bf Q$", "##  $\\bf ΔXYZ$ ", "##  $\\bf YR$ = @x1@", "##  $\\bf \\overline{QR}$ " + Term("q6000_1")], formulas: true),
            Simple("q6021", [L(5, 20, 5), Is("@x0@ * 3")], correct: "#@x0@*2#", wrong: ["#@x0@/5 * 2#", "#@x0@*3#", "#@x0@#"], picture: 2788,
                labels: ["##$\\bf P$", "##  $\\bf ΔABC$ ", "##  $\\bf AQ$ = @x1@", "##  $\\bf \\overline{AP}$ " + Term("q6000_1")], formulas: true),
            Simple("q6021", [L(5, 20, 5), Is("@x0@ * 3")], correct: "#@x0@#", wrong: ["#@x0@*2#", "#@x0@/5 * 2#", "#@x0@*3#"], picture: 2788,
                labels: ["##$\\bf P$", "##  $\\bf ΔABC$ ", "##  $\\bf AQ$ = @x1@", "##  $\\bf \\overline{PQ}$ " + Term("q6000_1")], formulas: true)),
        [6025, ChooseFormula] = () => Variants(
            Simple("q6025", [L(1, 3), Is("@x0@")], correct: "## (@l4@, @l9@)", wrong: ["## (@l3@, @l9@)", "## (@l4@, @l8@)", "## (@l5@, @l10@)"],
                picture: 2789, labels: ["##  $\\bf ΔMLN$ ", "#@x0@#", "#@x0@ * 2#", "#@x0@ * 3#", "#@x0@ * 4#", "#@x0@ * 5#", "#@x0@ * 6#", "#@x1@#",
                "#@x1@ * 2#", "#@x1@ * 3#", "#@x1@ * 4#", "#@x1@ * 5#"], formulas: true),
            Simple("q6025", [L(1, 3), Is("@x0@")], correct: "## (@l2@, @l8@)", wrong: ["## (@l5@, @l8@)", "## (@l1@, @l9@)", "## (@l2@, @l10@)"],
                picture: 2790, labels: ["##  $\\bf ΔPRS$ ", "-#@x0@#", "-#@x0@ * 2#", "-#@x0@ * 3#", "-#@x0@ * 4#", "-#@x0@ * 5#", "#@x1@#", "#@x1@ * 2#",
                "#@x1@ * 3#", "#@x1@ * 4#", "#@x1@ * 5#"], formulas: true)),
        [6026, ChooseFormula] = () => Variants(
            Simple("q6026", [L(0), L(0), L(3), L(12), L(10), L(5)], correct: "## (6, 6)", wrong: ["## (4, 6)", "## (3, 5)", "## (6, 7)"], picture: 2791,
                labels: ["## $\\bf R$(@x0@, @x1@), $\\bf P$(@x2@, @x3@), $\\bf S$(@x4@, @x5@)", "##  $\\bf ΔPRS$ ", "##@x2@", "##@x3@", "##@x4@", "##@x5@"],
                formulas: true),
            Simple("q6026", [L(-5), L(-1), L(-2), L(4), L(3), L(-1)], correct: "## (-2, 2)", wrong: ["## (2, 2)", "## (2, -2)", "## (-1, 1)"],
                labels: ["## $\\bf X$(@x0@, @x1@), $\\bf Y$(@x2@, @x3@), $\\bf Z$(@x4@, @x5@)", "##  $\\bf ΔXYZ$ ", "##@x2@", "##@x3@", "##@x4@", "##@x5@"],
                formulas: true),
            Simple("q6026", [L(0), L(0), L(0), L(7), L(5), L(5)], correct: "## (2, 5)", wrong: ["## (2, 3)", "## (5, 3)", "## (5, 2)"],
                labels: ["## $\\bf A$(@x0@, @x1@), $\\bf B$(@x2@, @x3@), $\\bf C$(@x4@, @x5@)", "##  $\\bf ΔABC$ "], formulas: true),
            Simple("q6026", [L(2), L(1), L(7), L(11), L(14), L(4)], correct: "## (8, 7)", wrong: ["## (7, 8)", "## (6, 7)", "## (7, 5)"],
                labels: ["## $\\bf A$(@x0@, @x1@), $\\bf B$(@x2@, @x3@), $\\bf C$(@x4@, @x5@)", "##  $\\bf ΔABC$ "], formulas: true)),
        [6044, ChooseFormula] = () => Simple("q6044", [L(20, 65, 5), Is("@x0@ * 3")], correct: "#@x0@# m", wrong: ["#@x0@*2# m", "#@x0@/5 * 2# m",
            "#@x0@*3# m"], picture: 2792, labels: ["##$\\bf P$", "##  $\\bf X$ ", "##  $\\bf S$ ", "## @x1@ m"], formulas: true),
    };
}
