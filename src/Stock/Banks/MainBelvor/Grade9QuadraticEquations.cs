/*
 * Holds a table of questions on quadratic equations and some of higher degree, solved by
 * factorising, by completing the square or by taking roots. Nearly all are built backwards: the
 * variables set the roots or the brackets, and Is entries derive the coefficients that are shown,
 * so no equation is ever solved here. The shared variable lists feed TwoRoots and Factors, which
 * pair them with an equation template and with the formulas of the roots or the signs of the
 * brackets. Nothing compares these parts, so a change to a list must be carried into each equation
 * and root that uses its positions.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    static readonly Section Grade9QuadraticEquations = new()
    {
        // Solving by factorising
        [5546, ChooseFormula] = () => Variants(
            ZeroAnd("q5546", [L(2, 10)], "##x^2 = @x0@x", "@x0@"),
            ZeroAnd("q5546", [L(3, 17)], "##x^2 - @x0@x = 0", "@x0@"),
            Simple("q5546", [L(2), L(4, 22, 2)], correct: Roots("0", "@l1@"), wrong: [Roots("0", "-@x0@"), Roots("@x1@", "@x0@"), Roots("@l1@")],
                labels: ["##@x0@x^2 = @x1@x", "#@x1@/@x0@#"]),
            ZeroAnd("q5546", [L(-9, -2)], "##x^2 = @x0@x", "@x0@")),
        [5547, ChooseFormula] = () => Variants(
            PlusMinus("q5547", [L(3, 10)], "x^2 - #@x0@*@x0@# = 0"),
            PlusMinus("q5547", [L(3, 8), L(2, 4)], "@x1@x^2 - #@x0@*@x0@*@x1@# = 0"),
            PlusMinus("q5547", [L(3, 11), L(2, 4)], "@x1@x^2 = #@x0@*@x0@*@x1@#")),
        [5548, ChooseFormula] = () => Variants(
            TwoRoots("q5548", RootsWithSum, "##x^2 + @x2@x + @x3@ = 0", "0-@x0@", "0-@x1@"),
            TwoRoots("q5548", RootsWithSum, "##x^2 - @x2@x + @x3@ = 0", "@x0@", "@x1@"),
            TwoRoots("q5548", RootsWithDifference, "##x^2 + @x2@x - @x3@ = 0", "@x0@", "0-@x1@")),
        [5549, ChooseFormula] = () => Variants(
            Simple("q5549", [L(2, 4), L(3, 10), Is("@x0@ * @x0@"), Is("@x0@ * 2")],
                correct: Roots("-\\frac{1}{@x0@}"), wrong: [Roots("-\\frac{1}{@x3@}"), Roots("@x0@"), Roots("-\\frac{1}{@x0@}", "\\frac{1}{@x0@}")],
                labels: ["##@x2@x^2 + @x3@x + 1 = 0"]),
            Simple("q5549", [L(2, 8), L(3, 10), Is("@x0@ * @x0@")],
                correct: Roots("@l1@", "@l2@"), wrong: [Roots("@l1@"), Roots("@l2@"), Roots("@x0@", "-@x0@")],
                labels: ["##(x - @x1@)^2 = @x2@", "#@x1@ - @x0@#", "#@x1@ + @x0@#"])),
        [5550, ChooseFormula] = () => Simple("q5550", [L(2, 5), L(5)], correct: "##@x0@", wrong: ["##@x0@, -@x0@", "##0, @x0@", "#@x0@ * @x0@#"],
            picture: 2553, labels: ["h(t) = #@x0@*@x0@*@x1@# - @x1@t^2"]),
        [5595, ChooseFormula] = () => Variants(
            Factors("q5595", [L(3), L(2, 5, 2), L(1, 6, 2), L(3), .. Multiplied], "##@x4@x^2 + @x5@x + @x6@", "+", "+"),
            Factors("q5595", [L(3), L(2, 5, 2), L(1, 6, 2), L(3), .. Multiplied], "##@x4@x^2 - @x5@x + @x6@", "-", "-"),
            Factors("q5595",
                [L(2, 5), L(1), Prime(5, 8), L(1, 8), L(3, 6), Is("(@x0@ * @x1@) * @x4@"),
                    Is("(@x0@ * @x3@ + @x1@ * @x2@) * @x4@"), Is("(@x2@ * @x3@) * @x4@")],
                "##@x5@x^2 - @x6@x + @x7@", "-", "-", "@x4@", "x")),
        [5596, ChooseFormula] = () => Factors("q5596", [L(4, 6), L(1), L(3), L(3, 10), Is("@x0@ * @x1@"), Is("@x0@ * @x3@ - @x1@ * @x2@"), Is("@x2@ * @x3@")],
            "##@x4@x^2 - @x5@x - @x6@", "+", "-", other: "x"),
        [5597, ChooseFormula] = () => Variants(
            TwoRoots("q5597", [L(2), L(1), L(2, 9, 2), L(6, 10), .. Multiplied], "##@x4@x^2 + @x5@x + @x6@ = 0", "0-@x2@/@x0@", "0-@x3@/@x1@", OneOther),
            TwoRoots("q5597", [L(3), L(2), L(3, 10, 3), L(8, 15, 2), .. Multiplied], "##@x4@x^2 - @x5@x + @x6@ = 0", "@x2@/@x0@", "@x3@/@x1@", OneOther),
            TwoRoots("q5597", [L(3), L(2), L(3, 10, 3), L(8, 15, 2), .. Multiplied], "##@x4@x^2 - @x5@x = -@x6@", "@x2@/@x0@", "@x3@/@x1@", OneOther)),
        [5598, ChooseFormula] = () => Variants(
            HowManyRoots([L(1), L(3, 8), L(1, 3), Is("@x1@ - @x2@")], "ThereAreTwoRealSolutions"),
            HowManyRoots([L(1), L(3, 6), L(2, 4), Is("@x1@ + @x2@")], "ItHasNoRealSolutions"),
            HowManyRoots([L(1), L(2), L(1, 4), L(1)], "ThereIsOnlyOneSolution")),
        [5599, ChooseFormula] = () => Variants(
            TwoRoots("q5599", [L(2), L(1), L(1, 7, 2), L(4, 8), .. Multiplied], "##@x4@x^2 + @x5@x = -@x6@", "0-@x2@/@x0@", "0-@x3@/@x1@", ZeroToo),
            TwoRoots("q5599", [L(2), L(1), L(1, 7, 2), L(4, 8), .. Multiplied], "##@x4@x^2 - @x5@x = -@x6@", "@x2@/@x0@", "@x3@/@x1@", ZeroToo),
            TwoRoots("q5599",
                [L(3), L(2), L(3, 7, 3), L(6, 11, 2), L(3, 6), Is("(@x0@ * @x1@) * @x4@"),
                    Is("(@x0@ * @x3@ + @x1@ * @x2@) * @x4@"), Is("(@x2@ * @x3@) * @x4@")],
                "##@x5@x^2 - @x6@x + @x7@ = 0", "@x2@/@x0@", "@x3@/@x1@", ZeroToo),
            TwoRoots("q5599", [L(2), L(1), L(1, 4), L(3, 10), Is("@x0@ * @x1@"), Is("@x0@ * (@x3@*-1) + @x1@ * @x2@"), Is("@x2@ * @x3@")],
                "@x4@x^2 - #@x5@*-1#x = @x6@", "0-@x2@/@x0@", "@x3@/@x1@", ZeroToo)),
        [5620, ChooseFormula] = () => Simple("q5620", [L(2), L(-4), L(12, 25, 2), L(10, 21, 4), .. Multiplied],
            correct: Roots("@l1@"), wrong: [Roots("@l2@"), Roots("-@l1@"), Roots("-@l2@")],
            labels: ["8x^2 + #@x5@*-1#x = @x6@", "#@x3@/4#", "#@x2@/@x0@#"]),
        [5898, ChooseFormula] = () => Variants(
            TwoRoots("q5898", RootsWithSum, "##x^2 + @x2@x + @x3@ = 0", "0-@x0@", "0-@x1@"),
            TwoRoots("q5898", RootsWithSum, "##x^2 - @x2@x = -@x3@", "@x0@", "@x1@"),
            TwoRoots("q5898", RootsWithDifference, "##x^2 + @x2@x = @x3@", "@x0@", "0-@x1@"),
            TwoRoots("q5898", RootsWithSum, "##x^2 + @x3@ = @x2@x", "@x0@", "@x1@")),
        [5899, ChooseFormula] = () => Variants(
            PlusMinus("q5899", [L(2, 6)], "x^2 - #@x0@*@x0@# = 0"),
            PlusMinus("q5899", [L(2, 8), L(2, 4)], "@x1@x^2 - #@x0@*@x0@*@x1@# = 0"),
            PlusMinus("q5899", [L(3, 11), L(2, 4)], "@x1@x^2 = #@x0@*@x0@*@x1@#")),
        [5900, ChooseFormula] = () => Variants(
            Simple("q5900", [], correct: Roots("1", "-1"), wrong: [Roots("2", "-2"), Roots("-2"), Roots("0")], picture: 2530),
            Simple("q5900", [], correct: Roots("2", "-2"), wrong: [Roots("1", "-1"), Roots("4"), Roots("0")], picture: 2531),
            Simple("q5900", [], correct: Roots("2", "4"), wrong: [Roots("2", "-2"), Roots("-1"), Roots("3")], picture: 2533),
            Simple("q5900", [], correct: Roots("2"), wrong: [Roots("2", "4"), Roots("2", "-2"), Roots("4")], picture: 2534),
            Simple("q5900", [], correct: Word("ItHasNoRealSolutions"), wrong: [Roots("2", "4"), Roots("2", "-2"), Roots("4")], picture: 2542)),

        // Completing the square
        [5569, ChooseFormula] = () => Variants(
            Simple("q5569", [L(6, 35, 2)],
                correct: "x^2 + @x0@x + #@x0@*@x0@/4#", wrong: ["x^2 + @x0@x - #@x0@*@x0@/4#", "x^2 + @x0@x + #@x0@*@x0@#", "x^2 + @x0@x + #@x0@/2#"],
                labels: ["##x^2 + @x0@x"]),
            Simple("q5569", [L(6, 35, 2)],
                correct: "x^2 - @x0@x + #@x0@*@x0@/4#", wrong: ["x^2 + @x0@x + #@x0@*@x0@/4#", "x^2 - @x0@x - #@x0@*@x0@/4#", "x^2 + @x0@x - #@x0@/2#"],
                labels: ["##x^2 - @x0@x"])),
        [5570, ChooseFormula] = () => TwoRoots("q5570", SquareCompleted, "##x^2 + @x3@x - @x5@ = 0", "0-@x0@-@x2@", "@x1@", OneOnly),
        [5571, ChooseFormula] = () => TwoRoots("q5571", [.. SquareCompleted, L(2, 4), Is("@x5@ * @x6@")],
            "@x6@x^2 + #@x3@*@x6@#x - @x7@ = 0", "0-@x0@-@x2@", "@x1@", OneOnly),
        [5572, ChooseFormula] = () => Simple("q5572", [L(1, 6), L(2, 6), Is("@x0@ + @x1@"), Is("@x0@ * 2"), Is("@x0@ * @x0@"), Is("@x4@ + @x1@")],
            correct: Word("ItHasNoRealSolutions"), wrong: [Roots("@l1@", "@x1@"), Roots("@l1@"), Roots("@x0@", "-@x0@")],
            labels: ["##x^2 + @x3@x + @x5@ = 0", "#0 - @x0@ - @x2@#"]),
        [5589, ChooseFormula] = () => Simple("q5589", [L(2, 4), L(5, 10), Is("@x0@ + @x1@"), Is("@x0@ + @x2@"), Is("@x0@ * @x2@")],
            correct: "##@x1@", wrong: ["#@x1@ - 1#", "##@x2@", "#@x0@ + @x2@#"], picture: 2575, labels: ["##y = -x^2 + @x3@x - @x4@"]),
        [5600, ChooseFormula] = () => Variants(
            TwoRoots("q5600", SquareCompleted, "##x^2 + @x3@x = @x5@", "0-@x0@-@x2@", "@x1@", OneOnly),
            TwoRoots("q5600",
                [L(2), L(1), L(2, 7, 2), L(7, 9), L(3, 6), Is("(@x0@ * @x1@) * @x4@"), Is("(@x0@ * @x3@ + @x1@ * @x2@) * @x4@"), Is("(@x2@ * @x3@) * @x4@")],
                "##@x5@x^2 - @x6@x = -@x7@", "@x2@/@x0@", "@x3@", OneOnly),
            TwoRoots("q5600", SquareCompleted, "##x^2 + @x3@x - @x5@ = 0", "0-@x0@-@x2@", "@x1@", OneOnly)),
        [5623, ChooseFormula] = () => Simple("q5623", [L(2, 10)],
            correct: "#@x0@ * @x0@#", wrong: ["#@x0@ * @x0@ * @x0@#", "#@x0@ * 2#", "##@x0@"], picture: 2591),
        [5624, ChooseFormula] = () => Simple("q5624", [L(2, 10)],
            correct: "##x^2 + @l0@x + @l1@", wrong: ["x^2 + @l1@x + #@l1@ + 1#", "##x^2 + @l1@x", "##x^2 + @l0@x - @l1@"],
            picture: 2591, labels: ["#@x0@ + @x0@#", "#@x0@ * @x0@#"]),

        // Higher powers
        [5601, ChooseFormula] = () => Variants(
            Simple("q5601", [L(6, 10), L(1, 5), Is("@x0@ - @x1@"), Is("@x0@ * @x1@")],
                correct: Roots("0", "-@x0@", "@x1@"), wrong: [Roots("-@x0@", "@x1@"), Roots("0"), Roots("@x0@", "-@x0@")],
                labels: ["##x^3 + @x2@x^2 - @x3@x = 0"]),
            Simple("q5601", [L(2, 4), L(2, 6), Is("@x1@ * @x1@ * @x0@")],
                correct: Roots("0", "@x1@", "-@x1@"), wrong: [Roots("@x1@", "-@x1@"), Roots("0"), Roots("@x0@", "-@x0@")],
                labels: ["##@x0@x^3 = @x2@x"])),
        [5602, ChooseFormula] = () => Variants(
            Simple("q5602", [L(1), L(5, 9), L(2, 5), Is("@x2@ * @x2@"), Is("@x0@ * @x1@"), Is("@x3@ * @x1@")],
                correct: Roots("@x1@"), wrong: [Roots("@x1@", "-@x1@"), Roots("-@x1@", "@x2@", "-@x2@"), Roots("-@x1@")],
                labels: ["##x^3 - @x4@x^2 + @x3@x - @x5@ = 0"]),
            Simple("q5602", [L(2, 4), Is("@x0@ * @x0@"), L(3, 7), L(2), Is("@x0@ * @x3@"), Is("@x4@ * @x4@"), Is("@x1@ * @x2@"), Is("@x5@ * @x2@")],
                correct: Roots("2", "-2", "-@x2@"), wrong: [Roots("2", "-2", "@x2@", "-@x2@"), Roots("0"), Roots("2", "-@x2@")],
                labels: ["##@x1@x^3 + @x6@x^2 - @x5@x - @x7@ = 0"])),
        [5603, ChooseFormula] = () => Variants(
            CubeRoot(L(2, 6), "##x^3 + @x1@ = 0", "-@x0@", "@x0@"),
            CubeRoot(L(2, 6), "##x^3 - @x1@ = 0", "@x0@", "-@x0@"),
            Simple("q5603", [L(2, 6), Is("@x0@ * @x0@ * @x0@")],
                correct: Roots("0", "@x0@"), wrong: [Roots("@x0@", "-@x0@"), Roots("@x0@"), Roots("\\sqrt{@x1@}")],
                labels: ["2x^5 - #@x1@*2#x^2 = 0"]),
            CubeRoot(L(10), "##x^3 + @x1@ = 0", "-@x0@", "@x0@")),
        [5604, ChooseFormula] = () => Variants(
            Simple("q5604", [L(3, 5), L(1, 3), Is("@x0@ * @x0@ * @x0@"), Is("@x1@ * @x1@ * @x1@"), Is("(@x2@ - @x3@)"), Is("@x2@ * @x3@")],
                correct: Roots("@x0@", "-@x1@"), wrong: [Roots("0", "@x0@", "-@x1@"), Roots("0"), Roots("@x0@", "-@x0@")],
                labels: ["##x^6 - @x4@x^3 - @x5@ = 0"]),
            Simple("q5604", [L(2, 6), Is("@x0@ * @x0@ * @x0@ * @x0@")],
                correct: Roots("@x0@", "-@x0@"), wrong: [Roots("0", "@x0@", "-@x0@"), Roots("@x0@"), Roots("-@x0@")],
                labels: ["##x^4 - @x1@ = 0"])),
        [5605, ChooseFormula] = () => Simple("q5605", [L(20, 50, 10), L(60, 100, 10), Is("@x0@ + @x1@"), Is("@x0@ * @x1@"), Is("@x2@ * @x3@")],
            correct: Roots("@x2@"), wrong: [Roots("@x1@"), Roots("@x0@"), Roots("@x3@")], picture: 2592),
    };

    // ---- quadratic equations

    static string Roots(params string[] values) => "##" + string.Join(", ", values.Select(value => $"x = {value}"));

    /// <summary>Two roots, their sum and their product.</summary>
    static Variables RootsWithSum => [L(1, 5), L(5, 10), Is("@x0@ + @x1@"), Is("@x0@ * @x1@")];
    /// <summary>
    /// Roots of opposite sign, x0 and -x1, for equations of the form x^2 + x2 · x - x3 = 0. The
    /// first range ends below the start of the second, so x2 is positive and the plus sign in the
    /// templates holds. For example, 3 and 8 give x^2 + 5x - 24 = 0 with roots 3 and -8.
    /// </summary>
    static Variables RootsWithDifference => [L(1, 6), L(7, 10), Is("@x1@ - @x0@"), Is("@x0@ * @x1@")];
    /// <summary>(x0 · x + x2) · (x1 · x + x3), multiplied.</summary>
    static Variables Multiplied => [Is("@x0@ * @x1@"), Is("@x0@ * @x3@ + @x1@ * @x2@"), Is("@x2@ * @x3@")];
    /// <summary>x² + x3 · x = x5, which is (x + x0)² = x2².</summary>
    static Variables SquareCompleted => [L(1, 6), L(1, 3), Is("@x0@ + @x1@"), Is("@x0@ * 2"), Is("@x0@ * @x0@"), Is("(@x2@ * @x2@) - @x4@")];

    /// <summary>
    /// For equations without a constant term, where x can be factored out and 0 is one root. Label
    /// 1 is the other root and label 2 its opposite. The brackets around root keep the sign right
    /// when it is negative: for -5, label 2 is 0-(-5) = 5. The root must not be 0, or both labels
    /// would be equal and the wrong answers would repeat the right one. Thus x^2 = 7x has the
    /// answer 0 and 7, against 0 and -7, 7 and -7, or 7 alone.
    /// </summary>
    static SimpleQuestion ZeroAnd(string text, Variables vars, string equation, string root) => Simple(text, vars,
        correct: Roots("0", "@l1@"), wrong: [Roots("0", "@l2@"), Roots("@l1@", "@l2@"), Roots("@l1@")],
        labels: [equation, $"#{root}#", $"#0-({root})#"]);
    /// <summary>
    /// x0 must be the positive root, and the equation must contain its square, multiplied by x1 if
    /// there is a leading coefficient. With 5 and 3 this is 3x^2 - 75 = 0, with roots 5 and -5. The
    /// equations passed in have no leading ##, as they hold a part between # signs that is to be
    /// computed.
    /// </summary>
    static SimpleQuestion PlusMinus(string text, Variables vars, string equation) => Simple(text, vars,
        correct: Roots("@x0@", "-@x0@"), wrong: [Roots("0", "-@x0@"), Roots("0", "@x0@"), Roots("@x0@")], labels: [equation]);
    /// <summary>By default, the wrong answers are the roots with other signs.</summary>
    static SimpleQuestion TwoRoots(string text, Variables vars, string equation, string first, string second, string[]? wrong = null) => Simple(text, vars,
        correct: Roots("@l1@", "@l2@"), wrong: wrong ?? [Roots("@l3@", "@l4@"), Roots("@l1@", "@l4@"), Roots("@l3@", "@l2@")],
        labels: [equation, $"#{first}#", $"#{second}#", $"#0-({first})#", $"#0-({second})#"]);
    /// <summary>Wrong answers in which one of the two roots is right.</summary>
    static string[] OneOther => [Roots("@l3@", "@l2@"), "x = #@l1@ - 1#, x = @l2@", Roots("@l1@", "@l4@")];
    /// <summary>Wrong answers: the roots with other signs, the roots and 0, or the numbers in the brackets.</summary>
    static string[] ZeroToo => [Roots("@l3@", "@l4@"), Roots("0", "@l1@", "@l2@"), Roots("@x2@", "-@x3@")];
    /// <summary>Wrong answers: only one of the roots, or the number in the brackets with both signs.</summary>
    static string[] OneOnly => [Roots("@l1@"), Roots("@l2@"), Roots("@x0@", "-@x0@")];
    /// <summary>
    /// The cube x1 is derived from the root, so the solution is whole. A cube has one real root,
    /// and its sign depends on the equation: with 3, x^3 + 27 = 0 gives -3 and x^3 - 27 = 0 gives
    /// 3. The caller must therefore pass correct and other with opposite signs to suit its
    /// equation. The remaining wrong answers treat the power as a square: both signs, or the square
    /// root of 27.
    /// </summary>
    static SimpleQuestion CubeRoot(Limitation root, string equation, string correct, string other) => Simple("q5603", [root, Is("@x0@ * @x0@ * @x0@")],
        correct: Roots(correct), wrong: [Roots("@x0@", "-@x0@"), Roots(other), Roots("\\sqrt{@x1@}")], labels: [equation]);
    /// <summary>
    /// The caller must choose variables that make its answer true, as nothing is checked here. Only
    /// x1 and x3 appear in the equation, so vars needs four entries, and the sign of x1 * x1 - 4 *
    /// x3 decides. With x1 = 5 and x2 = 2, x3 = 5 - 2 = 3 gives 25 - 12 = 13, two solutions. With 4
    /// and 3, x3 = 4 + 3 = 7 gives 16 - 28 = -12, no real solution. The fixed 2 and 1 give 4 - 4 =
    /// 0, one solution.
    /// </summary>
    static SimpleQuestion HowManyRoots(Variables vars, string answer)
    {
        // These are keys for Word, and answer must be spelled exactly like one of them. Otherwise
        // nothing is filtered out below, and the question gets four wrong answers instead of
        // three. The calls in the table never pass the third key, so it serves only as a wrong
        // answer.
        string[] answers = ["ThereAreTwoRealSolutions", "ThereIsOnlyOneSolution", "ThereAreInfiniteNumberOfSolutions", "ItHasNoRealSolutions"];
        // The right answer is removed by its key, before Word is applied, and the other three keep
        // the order of the array.
        return Simple("q5598", vars, Word(answer), [.. answers.Where(other => other != answer).Select(Word)], labels: ["##x^2 - @x1@x + @x3@ = 0"]);
    }
    /// <summary>Asks for the factors of an expression. Wrong answers have other signs, or another first bracket.</summary>
    static SimpleQuestion Factors(string text, Variables vars, string expression, string first, string second, string before = "", string other = "@x1@x")
    {
        // Any sign but "+" turns into "+", so callers should pass only "+" or "-".
        static string Other(string sign) => sign == "+" ? "-" : "+";
        string Product(string one, string two) => $"##{before}(@x0@x {one} @x2@)({other} {two} @x3@)";
        // The first wrong answer flips both signs: (5x - 3)(x + 7) in the example above. The other
        // two ignore the signs passed in and become (5x + 4)(x - 7) and (x - 4)(x - 7). Adding 1
        // to x2 matters: without it, the second would be the right answer whenever the signs are
        // "+" and "-". They are not made by Product because its text starts with ##, while they
        // hold a part to compute.
        string[] wrong = [Product(Other(first), Other(second)), .. new[] { "@x0@x +", "x -" }.Select(one => $"{before}({one} #@x2@ + 1#)({other} - @x3@)")];
        // The signs must agree with the expression: two minus signs go with a negative middle term
        // and a positive last one, while "+" and "-" go with a negative last term.
        return Simple(text, vars, Product(first, second), wrong, labels: [expression]);
    }
}
