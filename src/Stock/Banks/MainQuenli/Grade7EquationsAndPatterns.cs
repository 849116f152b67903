namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Grade 7, equations and patterns.</summary>
    static readonly Section Grade7EquationsAndPatterns = new()
    {
        // Solving equations
        [5142, Choose] = () => Variants(
            Simple("q5142_1",
                [L(2, 10), L(1, 10), L(3, 10), L(1, 10), L(4, 10), Is("#@x0@*(@x4@+@x1@)#"), Is("#@x2@*@x4@-@x3@#"), Is("#@x5@-1#"), Is("#@x6@-1#")],
                correct: "##a = @x5@, b = @x6@", wrong: ["##a = @x5@, b = @x8@", "##a = @x7@, b = @x6@", "##a = @x7@, b = @x8@"],
                labels: ["##a = @x0@(x + @x1@)", "##b = @x2@x - @x3@", "##x = @x4@"], formulas: true),
            Simple("q5142_2", [L(4, 10), L(2, 4), L(2, 5), L(7, 10), Is("#(@x3@*@x0@)-(@x1@*(@x0@+@x2@))#"), Is("#@x0@-1#"), Is("#@x0@-2#"), Is("#@x0@+1#")],
                correct: "##@x0@", wrong: ["##@x5@", "##@x6@", "##@x7@"], labels: ["##a = @x1@(x + @x2@)", "##b = @x3@x - @x4@", "##a = b"], formulas: true)),
        [5143, Choose] = () => Simple("q5143",
            [L(2, 5), L(2, 6), L(2, 6), L(2, 6), Is("#@x0@*(@x1@*@x3@+@x2@)#"), Is("#@x3@-1#"), Is("#@x3@+1#"), Is("#@x3@+2#")],
            correct: "##x = @x3@", wrong: ["##x = @x5@", "##x = @x6@", "##x = @x7@"], labels: ["##@x0@(@x1@x + @x2@) = @x4@"]),
        [5144, ChooseFormula] = () => Simple("q5144", [L(6, 10), L(2, 10), L(2, 10), L(2, 6), L(-120, -90),
                Is("#(@x0@*@x2@+@x3@)+@x4@#"), Is("#@x0@*@x1@#"), Is("#(@x0@*@x2@+@x3@)*(-1)+@x4@#"), Is("#@x5@+1#"), Is("#@x5@-1#")],
            correct: "##x = @l1@", wrong: ["##x = @l2@", "##x = @l3@", "##x = @l4@"],
            labels: ["##@x0@\\left(@x1@x - @x2@ \\frac{@x3@}{@x0@}\\right) = @x4@",
                .. "5789".Select(i => $"##(\\frac{{@x{i}@}}{{@x6@}}) simplySigned")], formulas: true),
        [5160, Choose] = () => Simple("q5160", OneOf([L(2), L(5), L(7), L(-16), L(-5), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")],
                [L(4), L(3), L(5), L(-36), L(-12), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")],
                [L(5), L(2), L(4), L(-30), L(-4), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")],
                [L(7), L(6), L(2), L(-28), L(-12), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")],
                [L(4), L(5), L(2), L(-20), L(-15), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")],
                [L(5), L(4), L(3), L(-25), L(-8), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")],
                [L(6), L(4), L(3), L(-30), L(-8), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")],
                [L(9), L(2), L(7), L(-27), L(8), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")]),
            correct: "##x = @x4@", wrong: ["##x = @x5@", "##x = @x6@", "##x = @x7@"],
            labels: ["##@x0@\\left(\\frac{x}{@x1@} - @x2@\\right) = @x3@"], formulas: true),
        [5163, Choose] = () => Simple("q5163", [L(1, 4), Is("#@x0@*-1#"), L(4, 7), Is("#-1*(@x2@+@x1@)#"),
                Is("#@x3@*-1#"), Is("#-1*(@x1@-@x2@)#"), Is("#@x1@-1#"), Is("#@x1@+1#"), Is("#@x1@+2#")],
            correct: "##x = @x1@", wrong: ["##x = @x6@", "##x = @x7@", "##x = @x8@"], labels: ["##\\frac{@x4@}{@x5@}(x - @x2@) = -(@x2@ + x)"], formulas: true),
        [5164, Choose] = () => Simple("q5164", [L(1, 5), L(2, 5), L(1, 4), L(1, 4), Is("#(-1*@x1@)*(@x0@+@x2@)-@x3@#"),
                Is("#(-1*@x4@)/@x0@+1##Round"), Is("#@x4@+(@x5@*@x0@)#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+2#")],
            correct: "##b = @x0@", wrong: ["##b = @x7@", "##b = @x8@", "##b = @x9@"], labels: ["##@x6@ - @x5@b = -@x1@(b + @x2@) - @x3@"], formulas: true),
        [5178, Fill] = () => new SimpleQuestion(Template("q5178",
            [L(2, 6), L(2, 5), L(1, 10), Is("#2*(@x0@*@x1@)+@x2@#"), Is("#@x3@-(@x1@*@x0@)#"), Is("#@x4@-(@x0@*@x1@)#"), Is("#@x1@*2#"), Is("#@x3@-@x5@#")],
            "5!3!7!4!2!6!1", [],
            labels: ["##@x6@x = @x7@", "##@x6@x + @x5@ = @x3@", "##x = @x0@", "##- @x5@", "##+ @x1@x", "##÷ @x6@", "##@x1@x + @x5@ = @x3@ - @x1@x"],
            widget: 849, boxes: 7)),

        // Equation problems
        [5165, Choose] = () => Simple("q5165",
            [L(2, 6), L(4, 6), L(10, 20, 2), L(3), Is("#@x1@*@x0@+@x2@#"), Is("#@x4@-(@x3@*@x0@)#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+2#")],
            correct: "##x = @x0@", wrong: ["##x = @x6@", "##x = @x7@", "##x = @x8@"], picture: 2392),
        [5173, Choose] = () => Simple("q5173", [L(2, 10), L(28, 35), L(2, 5), Is("#(@x0@+@x1@)-(@x2@*@x0@)#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+2#")],
            correct: "##x = @x0@", wrong: ["##x = @x4@", "##x = @x5@", "##x = @x6@"]),
        [5174, Choose] = () => Simple("q5174",
            [L(10, 20), L(1, 10), Is("#@x0@-@x1@+@x0@#"), Is("#(2*@x0@)+(@x2@)#"), Is("#@x0@-@x1@#"), Is("#@x0@#"), Is("#2*@x0@#")],
            correct: "#@x5@#", wrong: ["#@x4@#", "#@x6@#", "#@x5@+1#"], picture: 2396),
        [5182, Choose] = () => Variants(
            Simple("q5182_1", [L(2, 10), L(4, 7), L(2, 4), Is("#2*(@x0@+@x1@)+2*(@x0@+@x2@)#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+2#")],
                correct: "##x = @x0@", wrong: ["##x = @x4@", "##x = @x5@", "##x = @x6@"], picture: 2406, labels: ["##x + @x1@", "##x + @x2@"]),
            Simple("q5182_2", [L(2, 10), L(4, 7), L(2, 4), Is("#2*(@x0@+@x1@)+2*(@x0@+@x2@)#"), Is("#@x0@+@x1@#"), Is("#@x0@+@x2@#")],
                correct: "#@x4@#", wrong: ["#@x5@#", "#@x4@+1#", "#2*@x4@#"], picture: 2406, labels: ["##x + @x1@", "##x + @x2@"])),
    };
}
