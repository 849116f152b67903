/*
 * Holds a table of questions on proportional segments, midpoints, bisectors and medians in a
 * triangle. Each entry maps a question number and a kind of task to a lambda, so the question or
 * its variants are built only when that lambda is called. A lambda either calls Simple directly or
 * goes through BetweenMiddles, AlongMiddles or OnMedian, which turn a few arguments into the
 * templates that Simple takes. Some entries fix their numbers and write the answer as a constant,
 * such as 10 and 8 with answer 6 in 6002, so there the numbers and the answer must be changed
 * together.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    static readonly Section Grade9LinesInATriangle = new()
    {
        // Proportional segments
        [5937, ChooseFormula] = () => Variants(
            Simple("q5937", [L(3, 6), L(2, 4), L(5, 7), Is("@x1@ * @x2@")],
                correct: "#@x0@ * @x1@#", wrong: ["#@x0@ * (@x1@ - 1)#", "#@x0@ * (@x1@ + 1)#", "#@x0@ * @x3@#"],
                picture: 2713, labels: ["##DE", "##BC", "##DA"]),
            Simple("q5937", [L(3, 5), L(2, 4), L(4, 6), Is("@x1@ * @x2@")],
                correct: "#@x0@ * @x1@#", wrong: ["#@x0@ * (@x1@ - 1)#", "#@x0@ * (@x1@ + 1)#", "#@x0@ * @x3@#"],
                picture: 2714, labels: ["##ST", "##QP", "##SR"])),
        [5938, Either] = () => Variants(
            Simple("q5938", [L(2, 5), L(2, 4), L(2, 5), Is("@x1@ * @x2@"), Is("@x0@ * @x1@")],
                correct: Yes, wrong: [No], picture: 2715, labels: ["##DE", "##AC"]),
            Simple("q5938", [L(2, 5), L(2, 4), L(2, 5), Is("@x1@ * @x2@"), Is("@x0@ * @x1@+2")],
                correct: No, wrong: [Yes], picture: 2716, labels: ["##DE", "##BC"])),
        [5939, ChooseFormula] = () => Variants(BetweenMiddles(2717, ["X", "Y", "Z"], ["AB", "XY", "XYZ"])),
        [5945, ChooseFormula] = () => Variants(BetweenMiddles(2718, ["M", "N", "P"], ["KL", "NP", "JMN"])),
        [5946, ChooseFormula] = () => Variants(
            AlongMiddles([L(60, 100, 2), L(60, 80, 2), L(3, 6)], 2723),
            AlongMiddles([L(4), L(3), L(3, 6)], 2724, 5),
            AlongMiddles([L(8), L(6), L(3, 6)], 2724, 10)),

        // Bisectors and medians
        [5999, ChooseFormula] = () => Variants(
            Simple("q5999", [L(2, 4), L(2, 5), Is("@x0@ + 1"), L(1, 8)],
                correct: "#@x2@ * (@x1@ + @x3@) - @x3@#", wrong: ["#@x2@ * (@x1@ + @x3@) + @x3@#", "#@x1@ + @x3@#", "#@x2@ * (@x1@ + @x3@)#"],
                picture: 2754, labels: ["##@x0@x + @x1@", "##@x2@x - @x3@"]),
            Simple("q5999_1", [L(2, 8)], correct: "#@x0@ * 2#", wrong: ["#@x0@ * 2 + 1#", "#@x0@ * 3#", "##@x0@"], picture: 2755)),
        [6000, ChooseFormula] = () => Variants(
            Simple("q6000", [L(2, 4), L(2, 5), Is("@x0@ + 1"), L(1, 5), L(5, 8)],
                correct: "#@l3@#", wrong: ["#@l3@ * 2#", "#@x1@ + @x3@#", "#@x2@ * (@x1@ + @x3@)#"],
                picture: 2756, labels: ["##KH", "##@x0@x + @x1@", "##@x2@x - @x3@", "#@x2@ * (@x1@ + @x3@) - @x3@#"]),
            Simple("q6000", [L(2, 4), L(2, 5), Is("@x0@ + 1"), L(1, 5), L(5, 8)], correct: "#@x4@ * 2#", wrong: ["#@x4@ * 2 + 1#", "#@x4@ * 3#", "##@x4@"],
                picture: 2756, labels: ["##KJ", "##@x0@x + @x1@", "##@x2@x - @x3@"])),
        [6001, ChooseFormula] = () => Simple("q6001", [L(5, 8), L(-2, 0), Is("@x0@ * 2"), Is("@x0@ + 1"), Is("@x2@ - @x3@"),
                Is("@x1@ * 2"), Is("@x1@ - 2"), Is("@x5@ - @x6@"), Is("((@x3@ - @x4@)) / (@x6@ - @x7@) * -1")],
            correct: "y = @x8@x - #@x8@ * @x0@ - @x1@#",
            wrong: ["y = @x8@x - #@x8@ * @x0@ + @x1@#", "y = @x8@x + #@x8@ * @x0@ + @x1@#", "y = @x8@x + #@x8@ * @x0@ - @x1@#"],
            labels: ["##X(@x3@, @x6@)", "##Z(@x4@, @x7@)"]),
        [6002, ChooseFormula] = () => Variants(
            Simple("q6002", [L(19, 22), L(15, 18)], correct: "##@x0@", wrong: ["#@x0@ - 1#", "#@x1@ + @x0@#", "#@x1@ + @x0@ + 1#"],
                picture: 2757, labels: ["##XR"]),
            Simple("q6002", [L(10), L(8)], correct: "##6", wrong: ["##10", "##8", "##9"], picture: 2757, labels: ["##XN"])),
        [6003, ChooseFormula] = () => Variants(
            Simple("q6003", [L(6, 9), L(3, 6), L(9, 12)],
                correct: "##@x2@", wrong: ["##@x0@", "#@x1@ + @x2@#", "#@x1@ + @x2@ + 1#"], picture: 2758, labels: ["##GC"]),
            Simple("q6003", [L(3), L(2), L(5)], correct: "##4", wrong: ["##5", "##2", "##3"], picture: 6003, labels: ["##GX"]),
            Simple("q6003", [L(11), L(5), L(13)], correct: "##12", wrong: ["##13", "##5", "##11"], picture: 2758, labels: ["##ZC"])),
        [6004, ChooseFormula] = () => Simple("q6004", [L(3, 5), L(2, 5), Is("@x0@ + 1"), L(8, 13)],
            correct: "#@x2@ * (@x1@ + @x3@) - @x3@#", wrong: ["#@x1@ + @x3@#", "#@x1@ + @x3@ + 1#", "#@x2@ * (@x1@ + @x3@)#"],
            picture: 2759, labels: ["##@x0@x + @x1@", "##@x2@x - @x3@"]),
        [6005, ChooseFormula] = () => Variants(
            Simple("q6005", [L(13), L(5)], correct: "##12", wrong: ["##13", "##10", "##17"], picture: 2760),
            Simple("q6005", [L(10), L(6)], correct: "##8", wrong: ["##10", "##6", "##14"], picture: 6005)),
        [6021, ChooseFormula] = () => Variants(
            OnMedian(2787, "Q", "XYZ", "YR", "YQ", 2),
            OnMedian(2787, "Q", "XYZ", "YR", "QR", 1),
            OnMedian(2788, "P", "ABC", "AQ", "AP", 2),
            OnMedian(2788, "P", "ABC", "AQ", "PQ", 1)),
        [6025, ChooseFormula] = () => Variants(
            Simple("q6025", [], correct: "##(4, 3)", wrong: ["##(3, 3)", "##(4, 2)", "##(5, 4)"], picture: 2789),
            Simple("q6025", [], correct: "##(-2, 3)", wrong: ["##(-5, 3)", "##(-1, 4)", "##(-2, 5)"], picture: 2790)),
        [6026, ChooseFormula] = () => Variants(
            Simple("q6026", [L(0), L(0), L(3), L(12), L(10), L(5)], correct: "##(6, 6)", wrong: ["##(4, 6)", "##(3, 5)", "##(6, 7)"],
                picture: 2791, labels: ["##R(@x0@, @x1@), P(@x2@, @x3@), S(@x4@, @x5@)"]),
            Simple("q6026", [L(-5), L(-1), L(-2), L(4), L(3), L(-1)], correct: "##(-2, 2)", wrong: ["##(2, 2)", "##(2, -2)", "##(-1, 1)"],
                labels: ["##X(@x0@, @x1@), Y(@x2@, @x3@), Z(@x4@, @x5@)"]),
            Simple("q6026", [L(0), L(0), L(0), L(7), L(5), L(5)], correct: "##(2, 5)", wrong: ["##(2, 3)", "##(5, 3)", "##(5, 2)"],
                labels: ["##A(@x0@, @x1@), B(@x2@, @x3@), C(@x4@, @x5@)"]),
            Simple("q6026", [L(2), L(1), L(7), L(11), L(14), L(4)], correct: "##(8, 7)", wrong: ["##(7, 8)", "##(6, 7)", "##(7, 5)"],
                labels: ["##A(@x0@, @x1@), B(@x2@, @x3@), C(@x4@, @x5@)"])),
        [6044, ChooseFormula] = () => Simple("q6044", [L(20, 65, 5), Is("@x0@ * 3")],
            correct: "##@x0@", wrong: ["#@x0@ * 2#", "#@x0@ / 5 * 2#", "#@x0@ * 3#"], picture: 2792),
    };

    // ---- lines in a triangle

    /// <summary>A triangle with the midpoints of its sides. Asks for a side, a line between two midpoints, and an angle.</summary>
    static SimpleQuestion[] BetweenMiddles(int picture, string[] middles, string[] asked)
    {
        // The three questions share one list of variables, though each answer uses only one of
        // them. The second range goes in steps of 2 from 80, so half of x1 is whole. The labels
        // are the names of the three midpoints followed by the one thing asked, which makes the
        // latter label 3.
        SimpleQuestion Ask(string text, int which, string correct, params string[] wrong) => Simple(text, [L(36, 45), L(80, 100, 2), L(65, 75)], correct, wrong,
            picture: picture, labels: [.. middles.Append(asked[which]).Select(letters => "##" + letters)]);
        // The order of asked is fixed: a side, a line between midpoints, an angle. The line
        // between midpoints is half the side parallel to it, so 40 gives a side of 80, and a side
        // of 90 gives 45. The angle is equal to the given one. From 65 to 75, 180 - x2 can match
        // neither x2 (at 90) nor x2 * 2 (at 60), so the wrong answers stay distinct.
        return [Ask("q5939_1", 0, "#@x0@ * 2#", "##@x0@", "#@x0@ / 2#", "#@x0@ * 3#"), Ask("q5939_1", 1, "#@x1@ / 2#", "##@x1@", "#@x1@ * 2#", "#@x1@ * 3#"),
            Ask("q5939_2", 2, "##@x2@", "#@x2@ / 2#", "#@x2@ * 2#", "#180 - @x2@#")];
    }
    /// <summary>
    /// Needs three variables: two lengths and a factor. Lengths 80 and 70 with factor 4 give (80 +
    /// 70) / 2 * 4 = 300. The factor must stay above 2, since 1 or 2 would make the right answer
    /// equal to the wrong ones without it. When longest is given, it replaces x1 in the labels
    /// while x1 still counts in the answer: with 4 and 5 shown, x1 must be 3, the other leg of the
    /// right triangle.
    /// </summary>
    static SimpleQuestion AlongMiddles(Variables vars, int picture, int longest = 0) => Simple("q5946", vars,
        correct: "#((@x0@ + @x1@) / 2) * @x2@#", wrong: ["#@x0@ + @x1@#", "#@x0@ / 2#", "#((@x0@ + @x1@) / 2)#", "#@x1@ / 2#"],
        picture: picture, labels: ["##@x2@ JD", "##@x0@ m", longest > 0 ? $"##{longest} m" : "##@x1@ m"]);
    static SimpleQuestion OnMedian(int picture, string point, string triangle, string median, string asked, int parts) => Simple("q6021",
        [L(5, 20, 5), Is("@x0@ * 3")], correct: $"#@x0@ * {parts}#", wrong: [$"#@x0@ * {3 - parts}#", "#@x0@ / 5 * 2#", "#@x0@ * 3#"],
        picture: picture, labels: ["##" + point, "##" + triangle, $"##{median} = @x1@", "##" + asked]);
}
