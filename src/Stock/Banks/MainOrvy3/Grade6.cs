namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>
    /// The ranges here carry the answers. In the first form of 6741 the lowest values give 2 + 3 -
    /// 7 + 3 = 1, so the total stays positive and "winner" holds. In 6754 the labels run from -9 to
    /// 1, and the lowest sum, -5 - 4, is just -9; wider ranges need more labels. In 6759 the right
    /// choice is the odd product: x0 = 2 gives -8 × 4 = -32 while the others give -36. In 6964, x0
    /// = 20 and x1 = 10 give 50%, 0.48 and 7/20, so the first type is largest; the other forms
    /// raise 0.48 to 0.52 or 7/20 to 13/20.
    /// </summary>
    static readonly Section Grade6 = new()
    {
        // Circumference
        [6776, ChooseFormula] = () => Simple("q6776", [L(4, 11, 2), Is("2*@x0@"), Is("#(@x0@)^2#"), Is("@x0@")],
            correct: "##@x1@\\pi", wrong: ["##@x2@\\pi", "##@x3@\\pi", "##\\frac{1}{@x1@}\\pi"], labels: ["##\\pi"]),

        // Area of a circle
        [6777, ChooseFormula] = () => Simple("q6777", [L(4, 20, 2), Is("#(@x0@)^2#"), Is("2*@x0@"), Is("@x0@")],
            correct: "##@x1@\\pi", wrong: ["##@x2@\\pi", "##@x3@\\pi", "##\\frac{1}{@x0@}\\pi"],
            picture: 3373, labels: ["#@x0@*2# cm", "##\\pi"]),

        // Comparing integers
        [6753, Order] = () => new FracAndSimpleSortingQuestions(Template("q6753", [L(0, 1), L(-4, 0), L(-8, -4), L(2, 10), L(10, 16)], "04",
            ["03", "02", "01", "00"], widget: 1085, boxes: 5), Index: [2, 0, 4, 1, 3]),
        [6761, Order] = () => new FracAndSimpleSortingQuestions(Template("q6761", [L(70, 101, 10), L(-30, 0, 10), L(-60, -39, 10)], "00", ["01", "02"],
            widget: 1088, boxes: 3), Index: [1, 0, 2]),
        [6762, Order] = () => new FracAndSimpleSortingQuestions(Template("q6762", [L(-9, -5), L(3, 7), L(7, 11), Is("@x0@-1"), L(-18, -12), L(0, 4)], "00",
            ["01", "02", "03", "04", "05"], widget: 873, boxes: 6), Index: [1, 3, 5, 4, 0, 2]),

        // Adding integers
        [6741, Choose] = () => Variants(
            Simple("q6741", [L(2, 8), L(3, 10), L(-7, -1), L(3, 11), Is("#@x0@+@x1@+@x2@+@x3@#"), Is("#@x0@+@x1@+(@x2@*-1)+@x3@#")],
                correct: "##@x4@, " + Term("winner"), wrong: ["##@x4@, " + Term("Loser"), "##@x5@, " + Term("winner"), "##@x5@, " + Term("Loser")],
                picture: 1667, labels: [Word("q3441_5"), "##+@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##@x2@ m", Word("q3441_8"), "##+@x3@ m"]),
            Simple("q6741", [L(-10, -5), L(1, 5), L(-12, -5), L(1, 5), Is("#@x0@+@x1@+@x2@+@x3@#"), Is("#@x1@+@x4@+(@x0@*-1)+(@x2@*-1)#")],
                correct: "##@x4@, " + Term("Loser"), wrong: ["##@x4@, " + Term("winner"), "##@x5@, " + Term("winner"), "##@x5@, " + Term("Loser")],
                picture: 1667, labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##@x2@ m", Word("q3441_8"), "##+@x3@ m"])),
        [6742, Choose] = () => Simple("q6742", [L(200, 800, 100), L(10, 50, 4), L(10, 50, 4), L(10, 50, 4), L(10, 50, 4)],
            correct: "#(-1*@x1@)+@x2@+@x3@+(-1*@x4@)#",
            wrong: ["#@x1@+@x2@+@x3@+@x4@#", "#@x0@-((-1*@x1@)+@x2@+@x3@+(-1*@x4@))#", "#@x0@+((-1*@x1@)+@x2@+@x3@+(-1*@x4@))#"], picture: 3356),
        [6752, Choose] = () => new PicSwapQus(Template("q6752",
            OneOf([L(0), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(11), L(12), L(13), L(14)],
                [L(1), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(21), L(22), L(23), L(24)],
                [L(2), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(31), L(32), L(33), L(34)]),
            "##@x4@", ["##@x3@", "##@x5@", "##@x6@"],
            picture: 3358, labels: [Word("q6747_1"), "##@x6@", "##@x5@", "##@x2@", "##@x3@", "##@x4@", "##q6747_@x10@"]),
            Index: 0, getTerminChoice: false, getTerminInLabel: true, IndexLabel: 6),
        [6754, Choose, Write] = () => new FruitCountSimpleQuestion(Template("q6754", [L(-5, 0), L(-4, -1), L(1)], "#@x0@+@x1@#",
            ["#@x0@-@x1@#", "#(@x0@+@x1@)*(-1)#", "#@x1@-@x0@#"],
            picture: 3361, labels: ["#@x2@-10#", "#@x2@-9#", "#@x2@-8#", "#@x2@-7#", "#@x2@-6#",
                "#@x2@-5#", "#@x2@-4#", "#@x2@-3#", "#@x2@-2#", "#@x2@-1#", "#@x2@#", "##@x0@ + (@x1@)"]),
            countVarIndex: 0),
        [6755, Choose, Write] = () => new FruitCountSimpleQuestion(Template("q6755", [L(4, 8), L(-4, 0), Is("@x0@")], "#@x0@+@x1@#",
            ["#@x0@-@x1@#", "#(@x0@+@x1@)*(-1)#", "#@x1@-@x0@#"],
            picture: 3361, labels: ["#@x2@-9#", "#@x2@-8#", "#@x2@-7#", "#@x2@-6#", "#@x2@-5#",
                "#@x2@-4#", "#@x2@-3#", "#@x2@-2#", "#@x2@-1#", "#@x2@#", "#@x2@+1#", "##@x0@ + (@x1@)"]),
            countVarIndex: 0),
        [6756, Fill] = () => new FruitCountSimpleQuestion(Template("q6756",
            [L(1, 3), L(0), Is("@x0@*(-1)"), L(3, 5), Is("@x1@-(@x0@+@x3@)"), Is("@x1@-(@x2@+@x3@)"), Is("@x5@*(-1)"), Is("@x3@*(-1)"), Is("@x4@*(-1)")],
            "#@x4@#", ["#@x6@#", "#@x5@#", "#@x7@#", "#@x8@#"], labels: ["##+@x0@", "##@x1@", "##@x2@", "##+@x3@"], widget: 1086, boxes: 5), countVarIndex: 0),
        [6757, Choose] = () => Variants(
            Simple("q6757_1", [L(30, 71, 10), Is("@x0@*-1")], correct: Word("q6757_11"), wrong: [Word("q6757_12"), Word("q6757_13"), Word("q6757_14")]),
            Simple("q6757_2", [L(30, 71, 10), Is("@x0@*-1")], correct: Word("q6757_21"), wrong: [Word("q6757_22"), Word("q6757_23"), Word("q6757_24")])),
        [6758, Choose] = () => Variants(
            Simple("q6758_1", [L(3, 10), L(14, 19), Is("@x0@+@x1@"), Is("@x1@-@x0@"), Is("@x0@+(@x1@*(-1))"), Is("@x1@-@x0@+2")],
                correct: "##@x1@ + (-@x0@) = @x3@", wrong: ["##@x0@ + (+@x1@) = @x2@", "##@x1@ + (+@x0@) = @x5@", "##@x0@ + (-@x1@) = @x4@"]),
            Simple("q6758_2", [L(3, 10), L(14, 19), Is("@x0@+@x1@"), Is("@x1@-@x0@"), Is("@x0@+(@x1@*(-1))"), Is("@x1@-@x0@+2")],
                correct: "##@x0@ + (+@x1@) = @x2@", wrong: ["##@x1@ + (-@x0@) = @x3@", "##@x1@ + (+@x0@) = @x5@", "##@x0@ + (-@x1@) = @x4@"])),

        // Multiplying and dividing integers
        [6759, Choose] = () => Simple("q6759", [L(2, 5, 2), Is("@x0@+1"), Is("@x1@*2"), Is("@x1@*2*(-1)"),
                Is("4*(-1)"), Is("@x1@*@x1@"), Is("@x1@"), Is("@x1@*4*(-1)"), Is("@x2@-2"), Is("@x3@-2")],
            correct: "##@l1@", wrong: ["##@l2@", "##@l3@", "##@l4@"],
            labels: ["##@x2@ × (@x3@)", "##@x9@ × @x8@", "##@x3@ × @x2@", "##@x5@ × (@x4@)", "##@x7@ × @x6@", "#@x5@*@x4@#"]),

        // Powers
        [6786, Choose, Write] = () => Simple("q6786", OneOf([Prime(2, 3), Is("#(@x0@)^3#"), Prime(3, 8), Is("#@x0@*@x2@#")],
                [Prime(3, 4), Is("#(@x0@)^3#"), Prime(5, 8), Is("#@x0@*@x2@#")], [Prime(3, 4), Is("#(@x0@)^3#"), Prime(2, 3), Is("#@x0@*@x2@#")]),
            correct: "#@x1@*@x2@#", wrong: ["#@x3@#", "#(@x1@*@x2@)/@x0@#", "#@x1@#"], picture: 3378),

        // Percentage of a number
        [6964, Choose] = () => Variants(
            Simple("q6964", [L(20, 26, 5), L(5, 16), Is("#@x1@/@x0@*100#"), Is("#(@x1@/@x0@)-0.02#"), Is("#@x1@-3#")],
                correct: "##@l0@", wrong: ["##@l1@", "##@l2@", Neither],
                picture: 3488,
                labels: [Word("Type1"), Word("Type2"), Word("Type3"), "##@x2@\\%", "##@x3@", "##\\frac{@x4@}{@x0@}", Word("FoodTypes"), Word("FatContent")]),
            Simple("q6964", [L(20, 26, 5), L(5, 16), Is("#@x1@/@x0@*100#"), Is("#(@x1@/@x0@)+0.02#"), Is("#@x1@-3#")],
                correct: "##@l1@", wrong: ["##@l0@", "##@l2@", Neither],
                picture: 3488,
                labels: [Word("Type1"), Word("Type2"), Word("Type3"), "##@x2@\\%", "##@x3@", "##\\frac{@x4@}{@x0@}", Word("FoodTypes"), Word("FatContent")]),
            Simple("q6964", [L(20, 26, 5), L(5, 16), Is("#@x1@/@x0@*100#"), Is("#(@x1@/@x0@)-0.02#"), Is("#@x1@+3#")],
                correct: "##@l2@", wrong: ["##@l1@", "##@l0@", Neither],
                picture: 3488,
                labels: [Word("Type1"), Word("Type2"), Word("Type3"), "##@x2@\\%", "##@x3@", "##\\frac{@x4@}{@x0@}", Word("FoodTypes"), Word("FatContent")])),
        [6966, Choose] = () => new NumberOfShapesSimpleQuestion2(Template("q6966",
            OneOf([L(10, 19, 4), L(40, 41, 10), Is("@x1@-@x0@"), Is("@x0@/(@x0@+@x2@)"), Is("@x2@/(@x0@+@x2@)")],
                [L(24, 35, 4), L(40, 41, 10), Is("@x1@-@x0@"), Is("@x0@/(@x0@+@x2@)"), Is("@x2@/(@x0@+@x2@)")],
                [L(10, 15, 3), L(30, 31, 10), Is("@x1@-@x0@"), Is("@x0@/(@x0@+@x2@)"), Is("@x2@/(@x0@+@x2@)")]),
            "#@x3@*100#%", ["#@x4@*100#%", "#@x3@#%", "#@x3@*100+5#%"], picture: 3490), countVarIndex: [0, 2]),

        // Translation
        [6941, Choose] = () => Simple("q6941", OneOf([L(3, 6), L(6, 10), L(-5, 0), L(-10, -5), Is("@x0@+@x2@"), Is("@x1@+@x3@"),
                    Is("@x0@+@x3@"), Is("@x1@+@x2@"), Is("@x0@-@x2@"), Is("@x1@-@x3@"), Is("@x0@-@x3@"), Is("@x1@-@x2@")],
                [L(3, 6), L(6, 10), L(1, 4), L(4, 7), Is("@x0@+@x2@"), Is("@x1@+@x3@"), Is("@x0@+@x3@"),
                    Is("@x1@+@x2@"), Is("@x0@-@x2@"), Is("@x1@-@x3@"), Is("@x0@-@x3@"), Is("@x1@-@x2@")]),
            correct: "##(@x4@, @x5@)", wrong: ["##(@x10@, @x11@)", "##(@x6@, @x7@)", "##(@x8@, @x9@)"]),
    };
}
