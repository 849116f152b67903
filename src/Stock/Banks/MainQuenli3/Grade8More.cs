namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    /// <summary>Grade 8, units with few questions.</summary>
    static readonly Section Grade8More = new()
    {
        // Using square roots
        [6792, Choose, Write] = () => Variants(
            Simple("q4443", [L(2, 10), L(1, 5), Decimal(1, 10, 1), Is("#@x0@^2#"), Is("#@x3@+@x1@+@x2@#"),
                    Is("#@x4@^(0.5)##Round").RoundedUp(), Is("#(@x4@^(0.5))+1##Round(0.1)").RoundedUp(), Is("#@x5@-1#"), Is("#@x5@+1#")],
                correct: "##@x5@", wrong: ["#@x5@+2#", "##@x7@", "##@x8@"], picture: 2100, labels: ["##\\sqrt{@x4@}"]),
            Simple("q4443", [L(4, 16), L(1, 9), Decimal(1, 10, 1), Is("#@x0@^2#"), Is("#@x3@+@x1@+@x2@#"),
                    Is("#@x4@^(0.5)##Round").RoundedUp(), Is("#(@x4@^(0.5))+1##Round(0.1)").RoundedUp(), Is("#@x5@-1#"), Is("#@x5@+1#")],
                correct: "##@x5@", wrong: ["#@x5@+2#", "##@x7@", "##@x8@"], picture: 2100, labels: ["##\\sqrt{@x4@}"])),

        // Calculating with roots
        [6924, Write] = () => Simple("q1706", [L(2, 13, 2), Is("#@x0@*@x0@#"), Is("#@x1@*2#"), Is("@x0@*3"), Is("@x0@/2")],
            correct: "##@x0@", wrong: ["##@x1@", "##@x3@", "##@x4@"], picture: 2100, labels: ["##\\sqrt{@x2@} = ◻ \\times \\sqrt{2}"]),
        [6925, Choose] = () => Simple("q1722", [L(2, 13, 2), Is("#@x0@*@x0@#"), Is("#@x1@*2#"), Is("@x0@*3"), Is("@x0@/2")],
            correct: "##@x0@", wrong: ["##@x1@", "##@x3@", "##@x4@"], picture: 2100, labels: ["##\\sqrt{@x2@} = ◻ \\times \\sqrt{2}"]),

        // Rational powers
        [6923, Fill] = () => Boxes("q4394", 1132,
            OneOf([L(1), L(27), L(2), L(3), Is("(@x2@/@x3@)")], [L(1), L(125), L(2), L(3), Is("(@x2@/@x3@)")], [L(1), L(243), L(2), L(5), Is("(@x2@/@x3@)")],
                [L(1), L(32), L(4), L(5), Is("(@x2@/@x3@)")], [L(1), L(1000), L(2), L(3), Is("(@x2@/@x3@)")], [L(1), L(128), L(2), L(7), Is("(@x2@/@x3@)")],
                [L(1), L(343), L(2), L(3), Is("(@x2@/@x3@)")], [L(1), L(216), L(2), L(3), Is("(@x2@/@x3@)")], [L(1), L(64), L(2), L(3), Is("(@x2@/@x3@)")]),
            answers: ["#@x0@^@x4@#", "#(@x1@^@x4@+0.5)-(@x1@^@x4@+0.5)%1#"],
            labels: ["##\\left( - \\frac{@x0@}{@x1@} \\right)^{\\frac{@x2@}{@x3@}}"]),

        // Percentage change
        [6967, Write] = () => Simple("q6967",
            [L(10, 19), Is("#@x0@+1#"), Is("#@x1@*5#"), L(10, 20, 2), Is("#@x3@*20#"), Is("#100-@x2@#"), Is("#@x4@*@x2@/100#")], correct: "##@x4@", wrong: [],
            picture: 2243),

        // Trinomials
        [6927, Choose] = () => Simple("q4800",
            [L(2, 5), L(6, 10), Is("#@x1@-@x0@#"), Is("#@x0@*@x1@#"), L(5, 10), Is("@x1@+@x4@"), Is("@x4@-@x0@"), Is("@x5@-1"), Is("@x6@+1")],
            correct: "##(y-@x5@)(y-@x6@)", wrong: ["##(y-@x7@)(y-@x6@)", "##(y-@x5@)(y-@x8@)", "##(y-@x7@)(y-@x8@)"],
            picture: 2100, labels: ["##\\left(y - @x4@\\right)^2 - @x2@\\left(y - @x4@\\right) - @x3@"]),
        [6931, Choose] = () => Simple("q6931",
            OneOf([L(2, 11, 2), Is("@x0@*@x0@"), Is("#@x0@/2#"), Is("#@x0@#")], [L(2, 10, 2), Is("(@x0@+1)*(@x0@+1)"), Is("#@x0@-1#"), Is("#@x0@+1#")]),
            correct: "##n - @x3@", wrong: ["##n - @x2@", "##n - @x1@", "##n + @x1@"], picture: 2100, labels: ["##n^2 - @x1@"]),

        // Difference of squares
        [6932, Write] = () => Simple("q6932", [L(10, 20), L(2, 6), Is("#@x1@*@x0@#")], correct: "##@x0@", wrong: ["##@x0@"],
            picture: 2511, labels: ["##x^2 - y^2 = @x2@", "##x - y = @x1@", "##x + y"]),

        // Algebraic fractions
        [6929, Fill] = () => new TexSimpleQuestion(Template("q6929",
            [L(2, 5), L(6, 10), Is("#(@x1@+@x0@)*(-1)#"), Is("#@x0@*@x1@*(-1)#"), Is("@x0@*@x0@*(-1)")], "@x2@!@x3@!@x4@", [],
            labels: ["##\\frac{x^2 + bx - c}{x^2 + d}", "##\\frac{x - @x1@}{x + @x0@}"], widget: 1128, boxes: 3)),
        [6930, ChooseFormula] = () => Simple("q4445", [L(2, 11), L(1), Is("#@x1@+@x0@#"), Is("#@x0@*@x1@#")],
            correct: "##\\frac{a - b}{a + @x0@b}", wrong: ["##\\frac{a - 1}{a + @x0@}", "##\\frac{a - b}{a + b}", "##\\frac{a - 1}{a + @x1@}"],
            picture: 2100, labels: ["##\\frac{a^2 - b^2}{a^2 + @x2@ab + @x3@b^2}"]),

        // Linear equations
        [6949, Choose] = () => Variants(
            Simple("q6949_1", [], correct: Word("q6949_a"), wrong: [Word("q6949_b"), Word("q6949_c"), Neither]),
            Simple("q6949_2", [], correct: Word("q6949_b"), wrong: [Word("q6949_a"), Word("q6949_c"), Neither])),

        // Gradient
        [6934, Either] = () => Variants(
            Simple("q6934", OneOf([1, 2, 2, 4, 3, 6], [-2, 2, 0, 0, 2, -2], [1, 4, 2, 5, 3, 6], [-3, 1, 0, 1, 4, 1], [2, -4, 2, 0, 2, 5]),
                correct: Yes, wrong: [No], picture: 2100, labels: ["##A(@x0@, @x1@)", "##B(@x2@, @x3@)", "##C(@x4@, @x5@)"]),
            Simple("q6934", OneOf([1, 1, 2, 2, 3, 5], [0, 2, 1, 4, 2, 7], [-1, -1, 0, 0, 1, 2], [2, 3, 4, 6, 5, 7], [-2, 1, 0, 2, 2, 4]),
                correct: No, wrong: [Yes], picture: 2100, labels: ["##A(@x0@, @x1@)", "##B(@x2@, @x3@)", "##C(@x4@, @x5@)"])),
        [6935, Write] = () => Simple("q6935",
            OneOf([L(4, 10, 2), Is("#@x0@-1#"), Is("@x0@*(-1)"), Is("@x0@")], [L(4, 10, 2), Is("#@x0@-1#"), Is("(@x0@+1)*(-1)"), Is("@x0@+1")]),
            correct: "@x2@", wrong: [], picture: 2511, labels: ["##@x1@y + bx = @x0@", "##\\frac{@x3@}{@x1@}"]),
        [6937, Write] = () => Simple("q6937", [L(-6, -2), L(-5, 0), L(1), Prime(3, 6), Is("@x3@-@x2@"), Is("@x0@*@x3@+(@x1@*-1)"),
                Is("(@x0@*@x3@+(@x1@*-1))*-1"), Is("@x0@*@x3@+(@x1@*-1)+1"), Is("(@x0@*@x3@+(@x1@*-1)+1)*-1")],
            correct: "##@x5@", wrong: [], picture: 2511, labels: ["##(@x1@, w), (@x4@w, @x0@)", "##\\frac{-@x2@}{@x3@}"]),

        // Gradient and intercept
        [6938, Write] = () => Simple("q6938", [L(2, 6), L(2, 6), L(1, 10), Is("#@x0@*@x1@+@x2@#")],
            correct: "##@x2@", wrong: [], picture: 2511, labels: ["##y = @x0@x + b", "##(@x1@, @x3@)"]),

        // Parallel and perpendicular
        [6909, ChooseFormula] = () => Simple("q6909", [L(2, 10), L(11, 20), L(1, 10), L(1, 10)],
            correct: "##y = @x0@x + @x1@", wrong: ["##y = -@x0@x + @x2@", "##y = \\frac{1}{@x0@}x + @x3@", "##y = - \\frac{1}{@x0@}x + @x3@"],
            picture: 2100, labels: ["##y - @x0@x = @x3@"]),
        [6936, Write] = () => Simple("q6936", [L(2, 10), L(2, 6), Is("@x0@*(@x1@-1)"), L(5, 10), L(1, 5)],
            correct: "@x0@", wrong: [], picture: 2511, labels: ["##@x1@y = (a+@x2@)x - @x3@", "##y = ax + @x4@"]),

        // Using congruence
        [6951, Write] = () => Simple("q6951", [L(40, 60), Is("180-(@x0@*2)")], correct: "##@x1@", wrong: [], picture: 3480),
        [6956, Write] = () => Simple("q6956", [L(75, 86), L(40, 51), Is("#180-(@x0@+@x1@)#")], correct: "##@x0@", wrong: [], picture: 3484),

        // Longer inequalities
        [6896, Write] = () => Simple("q6896", [L(6, 10), Is("#@x0@*(-1)#"), L(2, 6), L(0)],
            correct: "##@x3@", wrong: ["##@x3@"], picture: 2100, labels: ["##@x1@y < @x2@"]),
        [6897, ChooseFormula] = () => Simple("q6897", [L(1), L(2, 9), Is("@x1@+1"), Is("@x1@"), Is("@x1@*@x1@")],
            correct: "##n \\leq @x2@", wrong: ["##n \\leq - @x2@", "##n \\leq \\frac{@x4@}{@x2@}", "##n \\leq \\frac{@x2@}{@x4@}"],
            picture: 2100, labels: ["##- \\frac{@x0@}{@x1@} n \\geq - \\frac{@x2@}{@x3@}"]),
        [6898, ChooseFormula] = () => Simple("q6898", [L(4, 10, 2), Is("@x0@*2"), Is("0.5*@x0@+@x0@"), Is("0.5*@x0@"), Is("0.5*@x0@*(@x0@-1)+@x0@*(@x0@-1)")],
            correct: "##@x2@x \\leq @x4@", wrong: ["##@x0@x \\leq @x4@", "##@x1@x \\leq @x4@", "##@x3@x \\leq @x4@"],
            picture: 3465, labels: ["##@x0@ cm", "##x", "##@x1@ cm"]),
        [6899, ChooseFormula] = () => Simple("q6899", [L(2, 10), L(3, 10), Is("@x0@+@x1@")],
            correct: "##z > @x1@", wrong: ["##z \\geq @x1@", "##z < @x1@", "##z \\leq @x1@"], picture: 3466, labels: ["##@x0@ + z cm", "##@x2@ cm"]),
        [6900, ChooseFormula] = () => Simple("q6897", [L(2, 5), Prime(5, 10), L(2, 5), Is("@x0@*@x2@"), Is("@x1@*@x2@*-1"), L(1, 5), Is("@x4@-@x5@")],
            correct: "##m \\leq @x4@", wrong: ["##m \\geq @x4@", "##m > @x4@", "##m < @x4@"], picture: 2100, labels: ["##- \\frac{@x0@}{@x1@} m \\geq @x3@"]),
        [6901, ChooseFormula] = () => Simple("q6897", OneOf([L(10), L(3), L(2), L(15), L(2), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")],
                [L(12), L(5), L(3), L(20), L(3), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")],
                [L(5), L(2), L(3), L(15), L(6), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")],
                [L(17), L(5), L(4), L(35), L(8), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")],
                [L(30), L(3), L(2), L(40), L(4), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")],
                [L(11), L(2), L(5), L(25), L(10), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")],
                [L(10), L(5), L(2), L(31), L(6), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")],
                [L(24), L(3), L(5), L(40), L(10), Is("@x4@-1"), Is("@x4@+1"), Is("@x4@+2")]),
            correct: "##n > @x4@", wrong: ["##n > @x5@", "##n > @x6@", "##n > @x7@"], picture: 2100, labels: ["##@x0@ + \\frac{@x1@n}{@x2@} > @x3@ - n"]),
        [6902, ChooseFormula] = () => Simple("q6897", OneOf([L(5), L(2), L(8), L(1), L(4), L(3), L(31), L(22), Is("@x6@+3"), Is("@x6@+1"), Is("@x6@+2")],
                [L(7), L(3), L(10), L(2), L(5), L(3), L(9), L(5), Is("@x6@+3"), Is("@x6@+1"), Is("@x6@+2")],
                [L(9), L(4), L(6), L(1), L(2), L(5), L(22), L(29), Is("@x6@+3"), Is("@x6@+1"), Is("@x6@+2")],
                [L(7), L(2), L(3), L(3), L(4), L(4), L(3), L(10), Is("@x6@+3"), Is("@x6@+1"), Is("@x6@+2")],
                [L(8), L(3), L(2), L(1), L(3), L(6), L(5), L(26), Is("@x6@+3"), Is("@x6@+1"), Is("@x6@+2")],
                [L(5), L(4), L(1), L(3), L(4), L(2), L(1), L(13), Is("@x6@+3"), Is("@x6@+1"), Is("@x6@+2")]),
            correct: "##k \\leq - \\frac{@x6@}{@x7@}",
            wrong: ["##k \\leq - \\frac{@x8@}{@x7@}", "##k \\leq - \\frac{@x9@}{@x7@}", "##k \\leq - \\frac{@x10@}{@x7@}"],
            picture: 2100, labels: ["##\\frac{@x0@k}{@x1@} + @x2@ \\leq \\frac{@x3@}{@x4@} - @x5@k"]),

        // Solving a system
        [6908, Fill] = () => new SimpleQuestion2(Template("q6908",
            OneOf([28, 1, 5, 9], [32, 2, 6, 10], [40, 4, 8, 12], [50, 5, 10, 15], [50, 8, 11, 14], [16, 1, 3, 5], [48, 3, 9, 15], [56, 2, 10, 18]), "@x2@!@x3@",
            [], widget: 1120, boxes: 2)),
        [6972, Fill] = () => new SimpleQuestion(Template("q6972", [L(3, 5), L(2, 5), Is("@x0@*@x1@"), L(2, 5), Is("@x2@-@x3@"), Is("@x1@+1"),
                L(5, 8), L(5, 8), Is("@x6@*@x7@"), Is("@x8@-(@x4@+@x0@)"), Is("@x6@+2"), Is("@x0@-2"), Is("@x6@+1"), Is("@x0@-1")],
            "@x6@!@x0@", [], labels: ["##@x5@y - @x3@", "##y + @x4@", "##@x7@x - @x9@"], widget: 1131, boxes: 2)),

        // Solutions and problems
        [6894, Fill] = () => new SimpleQuestion2(Template("q6894",
            OneOf([L(2, 5), L(5, 8), L(1, 10), L(1, 10), Is("@x2@*(-1)"), Is("@x3@"), Is("#(@x0@*@x4@)+(@x1@*@x5@)#"), Is("#(@x0@*@x4@)-(@x1@*@x5@)#")],
                [L(5, 8), L(2, 5), L(1, 10), L(1, 10), Is("@x2@"), Is("@x3@*(-1)"), Is("#(@x0@*@x4@)+(@x1@*@x5@)#"), Is("#(@x0@*@x4@)-(@x1@*@x5@)#")]),
            "@x0@!@x1@", [], labels: ["##(@x4@, @x5@)", "##ax + by = @x6@", "##ax − by = @x7@", "##a =", "##b ="], widget: 1119, boxes: 2)),
        [6895, Choose] = () => Simple("q6895", OneOf([L(2), L(1), L(1), L(3), L(5), L(10), L(2), L(3), Is("@x6@+1"), Is("@x7@+1")],
                [L(2), L(1), L(1), L(3), L(5), L(13), L(2), L(4), Is("@x6@+1"), Is("@x7@+1")],
                [L(2), L(-1), L(1), L(4), L(9), L(17), L(5), L(4), Is("@x6@+1"), Is("@x7@+1")],
                [L(3), L(1), L(2), L(5), L(13), L(32), L(4), L(6), Is("@x6@+1"), Is("@x7@+1")],
                [L(2), L(-4), L(1), L(3), L(10), L(16), L(7), L(5), Is("@x6@+1"), Is("@x7@+1")],
                [L(3), L(-4), L(2), L(2), L(14), L(16), L(6), L(7), Is("@x6@+1"), Is("@x7@+1")],
                [L(4), L(-7), L(3), L(1), L(25), L(7), L(8), L(4), Is("@x6@+1"), Is("@x7@+1")],
                [L(2), L(-7), L(1), L(2), L(11), L(11), L(9), L(5), Is("@x6@-1"), Is("@x7@-1")],
                [L(3), L(-8), L(1), L(4), L(10), L(37), L(6), L(9), Is("@x6@-1"), Is("@x7@-1")],
                [L(4), L(-12), L(1), L(3), L(8), L(22), L(5), L(7), Is("@x6@-1"), Is("@x7@-1")]),
            correct: "##@x6@x + y = @x4@, x + @x7@y = @x5@",
            wrong: ["##@x8@x + y = @x4@, x - @x7@y = @x5@", "##@x6@x - y = @x4@, x + @x9@y = @x5@", "##@x8@x - y = @x4@, x - @x9@y = @x5@"],
            labels: ["##(@x0@, @x1@)", "##(@x2@, @x3@)"]),
        [6915, Choose] = () => Simple("q6915", [L(2, 5), L(2, 5), L(5, 10), Is("@x0@*@x1@"), Is("@x2@*@x1@"), L(1, 6),
                L(6, 10), L(4, 10, 2), Is("@x7@/2"), L(1, 6), L(6, 10), L(5, 10), Is("@x11@-2"), L(5, 10), L(10, 20)],
            correct: "##@l0@, @l1@", wrong: ["##@l2@, @l3@", "##@l4@, @l5@", "##@l6@, @l7@"],
            labels: ["##@x0@x - y = @x2@", "##-@x1@y = -@x3@x + @x4@", "##x + y = @x5@", "##x - y = @x6@",
                "##@x8@y = @x7@x + @x9@", "##x - @x8@y = @x10@", "##@x11@x = y + @x13@", "##-x + @x12@y = @x14@"]),
        [6916, Choose] = () => Simple("q6916", [L(2, 9, 2), L(2, 4), Is("@x0@*@x1@"), Is("@x0@*@x1@*@x1@"), Is("@x0@+@x0@/2"), Is("@x1@*@x1@")],
            correct: "##x + @x1@y = @x5@", wrong: ["##x + y = @x5@", "##@x1@x + y = @x5@", "##@x5@x + @x1@y = @x4@"],
            picture: 2100, labels: ["##@x0@x + @x2@y = @x3@"]),
        [6918, Fill] = () => new SimpleQuestion2(Template("q5422", OneOf([1, 2, 1, 3, 5, 6, 1, 5, 1, 2, 7, 10, 1, 1],
                [2, 3, 1, 2, 1, 6, 2, 5, 1, 3, 1, 15, 1, -1], [4, 5, 2, 3, 2, 3, 1, 2, 3, 7, 3, 7, 0, 1], [1, 3, 1, 2, 2, 3, 1, 5, 1, 4, 2, 5, 2, 0],
                [1, 2, 3, 4, 1, 4, 2, 7, 1, 3, 1, 21, -1, 1], [1, 4, 2, 5, 1, 4, 3, 8, 1, 3, 3, 8, 1, 0], [1, 4, 1, 3, 1, 6, 2, 5, 1, 2, 3, 10, 2, -1]),
            "@x12@!@x13@", [],
            labels: ["##\\frac{@x0@}{@x1@}x + \\frac{@x2@}{@x3@}y = \\frac{@x4@}{@x5@}",
                "##\\frac{@x6@}{@x7@}x + \\frac{@x8@}{@x9@}y = \\frac{@x10@}{@x11@}", "##x =", "##y ="],
            widget: 1121, boxes: 2)),
        [6919, Fill] = () => new SimpleQuestion(Template("q6919", [L(5, 10), L(10, 16), Is("@x0@+@x1@"), Is("(4*@x0@)+(2*@x1@)")], "@x0@!@x1@", [],
            labels: ["", Word("q6919_1"), Word("q6919_2")], widget: 1122, boxes: 2)),
        [6920, FillWhere] = () => BoxesWhere("q6920", 1123, boxes: 1, [L(2, 5), L(10, 51, 10), Is("@x0@+(@x1@/10)"), Is("@x0@+((@x1@/10)*2)"), Is("@x0@+@x1@")],
            condition: "##@b0@<100!@b0@isInt!(@b0@.IndexOf(0))+(@b0@.IndexOf(1))=@x2@!(@b0@.IndexOf(0)*2)+(@b0@.IndexOf(1))=@x3@", example: "##@x4@"),

        // Parallelograms
        [6943, Write] = () => Simple("q6943", [L(10, 20), L(1, 6), L(2, 6), Is("#@x2@*@x0@+(@x0@-@x1@)#"),
                L(2, 6), L(2, 6), L(1, 10), Is("#(@x4@*@x5@+@x6@)-@x4@#"), Is("#2*((@x4@+@x7@)+(@x0@-@x1@))#")],
            correct: "##@x8@", wrong: [],
            picture: 3494, labels: ["##ABCD", "##AB = @x5@y + @x6@", "##BC = x - @x1@", "##DC = y + @x7@", "##AD = -@x2@x + @x3@"]),
        [6944, ChooseFormula] = () => Simple("q6944", [L(120, 141), Is("#180-@x0@#"), L(100, 120), Is("#180-@x2@#")],
            correct: "##\\overline{WX} \\parallel \\overline{ZY}",
            wrong: ["##\\overline{WZ} \\parallel \\overline{YX}", "##\\overline{WY} \\parallel \\overline{XZ}", "##\\overline{WZ} \\parallel \\overline{ZY}"],
            picture: 3495),

        // Similar triangles
        [6948, Choose] = () => Simple("q6948", [L(1), L(2, 10), Is("#@x0@+@x1@#"), Is("#@x0@*@x0@#"), Is("#@x2@*@x2@#"), Is("#@x0@*2#"), Is("#@x2@*2#")],
            correct: "##@x3@:@x4@", wrong: ["##@x5@:@x6@", "##@x3@:@x6@", "##@x0@:@x2@"], labels: ["##@x0@:@x2@"]),
        [6952, Write] = () => Simple("q6952", [L(2, 9, 2), Is("#@x0@+2#"), FullDecimal(15, 30, 1, 5), Is("#@x0@*@x2@#"), Is("#@x1@*@x2@#")],
            correct: "##@x3@", wrong: [], picture: 3481),
        [6954, Write] = () => Simple("q6954", [L(2, 9), Is("#@x0@+1#"), L(2, 4), Is("#@x0@*@x2@#"), Is("#@x1@*@x2@#"),
                L(40, 46), L(95, 101), Is("#@x6@-@x5@#"), Is("#180-(@x6@)#"), Is("#@x1@+1#"), Is("#@x9@*@x2@#")],
            correct: "##@x3@", wrong: [], picture: 3482),
        [6955, Write] = () => Variants(
            Simple("q6955_1", [L(3, 6), L(2, 9), Is("#@x1@+1#"), Is("#@x0@*@x1@#"), Is("#@x0@*@x2@#")], correct: "##@x3@", wrong: []),
            Simple("q6955_2", [L(3, 6), L(2, 9), Is("#@x1@+1#"), Is("#@x0@*@x1@#"), Is("#@x0@*@x2@#")], correct: "##@x4@", wrong: [])),
    };
}
