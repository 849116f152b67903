using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 7, statistics and probability.</summary>
    static readonly Section Grade7StatisticsAndProbability = new()
    {
        // Probability
        [5392, ChooseFormula] = () => new Possibilities("q5392", 2484, L(1, 9), 18, 0, 3, ["red2", "green2", "yellow2"], 1, 1, 1, null),
        [5393, FillWhere] = () => new Possibilities("q5393", 872, L(1, 9), 18, 2, 3, ["red2", "green2", "yellow2"], 3, 1, 1, null),
        [5394, ChooseFormula] = () => new Possibilities("q5394", 2484, L(1, 9), 18, 0, 3, ["red2", "green2", "yellow2"], 1, 2, 1, null),
        [5395, FillWhere] = () => new Possibilities("q5395", 872, L(1, 9), 18, 2, 3, ["red2", "green2", "yellow2"], 3, 2, 2, null),
        [5396, ChooseFormula] = () => Simple("q5396", OneOf([L(4, 8), L(1, 4), Is("@x1@+@x0@"), Is("#@x0@-@x2@#"), Is("#@x2@-@x0@#")], [L(6, 10), Is("#0#"),
            L(10), Is("#@x0@-@x2@#"), Is("#@x2@-@x0@#")]), correct: "##@l1@", wrong: ["##@l2@", "##\\frac{@x0@}{@x2@}", "##@l3@"], picture: 2485,
            labels: ["##\\frac{@x0@}{@x2@}", "##(\\frac{@x4@}{@x2@}) simply", "##(\\frac{@x3@}{@x2@}) simply", "##(\\frac{@x2@}{@x4@}) simply"],
            formulas: true),
        [5397, ChooseFormula, Write] = () => Simple("q5397", [Decimal(1, 5, 1), Is("1-@x0@"), Decimal(2, 8, 1)], correct: "##@x1@", wrong: ["##@x0@",
            "#@x1@-0.1#", "##1"], picture: 2488),
        [5398, ChooseFormula] = () => new Circular_sectorSimpleQuestion2(Template("q5398", OneOf([L(1), L(1, 3), Is("3-@x1@"), L(1, 4), Is("1+@x3@"),
            Is("1+@x4@"), L(1, 3), Is("@x5@+@x6@"), L(0, 3)], [L(1, 3), Is("3-@x0@"), L(1), L(1, 4), Is("1+@x3@"), Is("1+@x4@"), L(1, 3), Is("@x5@+@x6@"),
            L(0, 3)]), "##@l13@", ["##@l14@", "##@l15@", "##@l16@"], picture: 2489, labels: [Word("yellow2"), Word("blue1"), Word("pink1"), "##@l@x8@@",
            "##@x3@", "##@x4@", "##@x5@", "##@x7@", "##@x@x8@@", "##@l8@", "##@l9@+1", "##@l9@-1", "##@l9@+2", "##(\\frac{@l9@}{4}) simply",
            "##(\\frac{@l10@}{4}) simply", "##(\\frac{@l11@}{4}) simply", "##(\\frac{@l12@}{4}) simply"]), countVarIndex: [0, 1, 2]),
        [5399, ChooseFormula] = () => new Circular_sectorSimpleQuestion2(Template("q5399", OneOf([L(1), L(1, 3), Is("3-@x1@"), L(1, 4), Is("1+@x3@"),
            Is("1+@x4@"), L(1, 3), Is("@x5@+@x6@"), Is("@x3@"), L(3)], [L(1, 3), Is("3-@x0@"), L(1), L(1, 4), Is("1+@x3@"), Is("1+@x4@"), L(1, 3),
            Is("@x5@+@x6@"), Is("@x4@"), L(2)], [L(1, 3), Is("3-@x0@"), L(1), L(1, 4), Is("1+@x3@"), Is("1+@x4@"), L(1, 3), Is("@x5@+@x6@"), Is("@x5@"),
            L(1)]), "##@l13@", ["##@l14@", "##@l15@", "##@l16@"], picture: 2489, labels: [Word("yellow2"), Word("blue1"), Word("pink1"), "## ", "##@x3@",
            "##@x4@", "##@x5@", "##@x7@", "##@x8@", "#@x9@-1#", "#@x9@+1#", "#@x9@+2#", "#@x9@+2#", "##(\\frac{@x9@}{4}) simply",
            "##(\\frac{@l9@}{4}) simply", "##(\\frac{@l10@}{4}) simply", "##(\\frac{@l11@}{4}) simply"]), countVarIndex: [0, 1, 2]),
        [5400, ChooseFormula, Write] = () => Simple("q5400", [Decimal(1, 5, 1), Is("1-@x0@"), Is("@x1@-0.1")], correct: "##@x1@", wrong: ["##@x0@",
            "#@x1@-0.1#", "##1"], picture: 2513),
        [5413, Choose, Write] = () => Variants(
            new NumberOfShapesSimpleQuestion(Template("q5413_1", [L(2)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 2496, labels: ["#@x0@*@x0@#",
                "#@x0@*3#", "#@x0@*4#", "#2#"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q5413_2", [L(2), L(3)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 2496,
                labels: ["#@x0@*@x0@*@x0@#", "#@x0@*3#", "#@x0@*5#", "#3#"]), countVarIndex: [1]),
            new NumberOfShapesSimpleQuestion(Template("q5413_3", [L(2), L(1)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 2496, labels: ["#@x0@*@x0@#",
                "#@x0@*3#", "#@x0@*4#", "#2#"]), countVarIndex: [1]),
            new NumberOfShapesSimpleQuestion(Template("q5413_4", [L(2), L(1)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 2496,
                labels: ["#@x0@*@x0@*@x0@#", "#@x0@*3#", "#@x0@*5#", "#3#"]), countVarIndex: [1])),
        [5414, Choose, Write] = () => Variants(
            Simple("q5414_1", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3")], correct: "#2*4#", wrong: ["#4*3#", "#4*4#", "#4#"], picture: 2497,
                labels: ["##@x0@, @x1@, @x2@, @x3@", "##@x0@", "##@x1@", "##@x2@", "##@x3@"]),
            Simple("q5414_2", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3")], correct: "#2*3#", wrong: ["#4*3#", "#3*3#", "#3#"], picture: 2498,
                labels: ["##@x0@, @x1@, @x2@ ", "##@x0@", "##@x1@", "##@x2@"]),
            Simple("q5414_3", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+4")], correct: "#2*5#", wrong: ["#4*5#", "#3*5#", "#5#"],
                picture: 2499, labels: ["##@x0@, @x1@, @x2@, @x3@, @x4@", "##@x0@", "##@x1@", "##@x2@", "##@x3@", "##@x4@"])),
        [5415, Choose, Write] = () => Simple("q5415", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3")], correct: "#6*2#", wrong: ["#3*6#", "#6#", "#8#"],
            picture: 2500, labels: ["##@x0@", "##@x1@", "##@x2@", "##@x3@"]),
        [5416, Choose, Write] = () => Variants(
            Simple("q5416_1", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3")], correct: "#6*4#", wrong: ["#6*3#", "#6*6#", "#12#"], picture: 2504,
                labels: ["##@x0@, @x1@, @x2@, @x3@", "##@x0@", "##@x1@", "##@x2@", "##@x3@"]),
            Simple("q5416_2", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3")], correct: "#6*3#", wrong: ["#4*3#", "#6*6#", "#9#"], picture: 2505,
                labels: ["##@x0@, @x1@, @x2@ ", "##@x0@", "##@x1@", "##@x2@"]),
            Simple("q5416_3", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+4")], correct: "#6*5#", wrong: ["#4*6#", "#3*6#", "#11#"],
                picture: 2506, labels: ["##@x0@, @x1@, @x2@, @x3@, @x4@", "##@x0@", "##@x1@", "##@x2@", "##@x3@", "##@x4@"])),
        [5417, ChooseFormula] = () => Variants(
            Simple("q5417_1", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3")], correct: "##\\frac{1}{4}", wrong: ["##\\frac{1}{16}", "#16#", "#4#"],
                picture: 2507, labels: ["##A", "##B", "##C", "##D", "##A, B, C, D"]),
            Simple("q5417_2", [L(1, 5), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3")], correct: "##\\frac{1}{3}", wrong: ["##\\frac{1}{9}", "#3#", "#9#"],
                picture: 2508, labels: ["##A", "##B", "##C", "##D", "##A, B, C "])),
        [5418, ChooseFormula] = () => new NumberOfShapesSimpleQuestion2(Template("q5418", OneOf([L(1), L(1), L(1), L(1), L(0, 2), L(1), L(1), Is("1-@x4@"),
            Is("4*3"), L(3)], [L(1), L(1), L(1), L(1), L(1), L(1), L(1), L(1), Is("4*4"), L(4)]), "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 2509,
            labels: ["##(\\frac{@x9@}{@x8@}) simply", "##\\frac{3}{4}", "##\\frac{2}{12}", "##\\frac{1}{2}"]), countVarIndex: [0, 1, 2, 3, 4, 5, 6, 7]),
        [5419, ChooseFormula] = () => new NumberOfShapesSimpleQuestion2(Template("q5419", OneOf([L(1), L(1), L(1), L(1), L(0, 2), L(1), L(1), Is("1-@x4@"),
            Is("4*3"), Is("@x8@-3")], [L(1), L(1), L(1), L(1), L(1), L(1), L(1), L(1), Is("4*4"), Is("@x8@-4")]), "##@l0@", ["##@l1@", "##@l2@", "##@l3@"],
            picture: 2509, labels: ["##(\\frac{@x9@}{@x8@}) simply", "##\\frac{1}{4}", "##\\frac{2}{12}", "##\\frac{1}{2}"]), countVarIndex: [0, 1, 2, 3, 4,
            5, 6, 7]),
        [5420, ChooseFormula] = () => new ProbabilityCalculatorSimpleQuestion(Template("q5420", [L(1, 4), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"),
            Is("@x0@+4"), Is("@x0@+5"), Is("@x0@+6"), Is("(@x0@+1)+1"), Is("(@x0@+1)+2"), Is("(@x0@+1)+3"), Is("(@x0@+1)+4"), Is("(@x0@+1)+5"),
            Is("(@x0@+1)+6"), Is("(@x0@+2)+1"), Is("(@x0@+2)+2"), Is("(@x0@+2)+3"), Is("(@x0@+2)+4"), Is("(@x0@+2)+5"), Is("(@x0@+2)+6"), L(2, 6),
            Is("(@x0@+@x19@)")], "##(\\frac{greater_than[@x20@]}{18}) simply", ["##(\\frac{equal_to[@x20@]}{18}) simply",
            "##(\\frac{less_than[@x20@]}{18}) simply", "##(\\frac{@x2@}{20}) simply"], picture: 2510, labels: ["#@x0@#", "#@x0@+1#", "#@x0@+2#",
            "##@l0@, @l1@, @l2@"]), countVarIndex: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18]),
        [5421, ChooseFormula] = () => new ProbabilityCalculatorSimpleQuestion(Template("q5421", [L(1, 4), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"),
            Is("@x0@+4"), Is("@x0@+5"), Is("@x0@+6"), Is("(@x0@+1)+1"), Is("(@x0@+1)+2"), Is("(@x0@+1)+3"), Is("(@x0@+1)+4"), Is("(@x0@+1)+5"),
            Is("(@x0@+1)+6"), Is("(@x0@+2)+1"), Is("(@x0@+2)+2"), Is("(@x0@+2)+3"), Is("(@x0@+2)+4"), Is("(@x0@+2)+5"), Is("(@x0@+2)+6"), L(2, 6),
            Is("(@x0@+@x19@)")], "##(\\frac{equal_to[@x20@]}{18}) simply", ["##(\\frac{greater_than[@x20@]}{18}) simply",
            "##(\\frac{less_than[@x20@]}{18}) simply", "##(\\frac{@x2@}{20}) simply"], picture: 2510, labels: ["#@x0@#", "#@x0@+1#", "#@x0@+2#",
            "##@l0@, @l1@, @l2@"]), countVarIndex: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18]),
    };
}
