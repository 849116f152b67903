/*
 * Builds questions on algebra, equations, sequences, angles, ratios, rates, percentages, views of
 * solids and volumes, again as a table from question number and answer modes to a creating
 * function. Number questions derive later values from earlier ones, so the right answer and the
 * wrong ones come from one set of values. Box questions add a condition that an answer has to
 * meet, plus an example that meets it. Cube questions wrap a Template in a class that also
 * receives a block size, view names and positions of cube counts, so these arguments must stay in
 * step with the value list. One group of view questions is generated from a list of pairs.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>
    /// In 6926, x0 = 5, x1 = 6, x3 = 2 and x5 = 4 give boxes 28, 2, 10, 4, and (28 + 2)/(10 - 4) =
    /// 5; the first two may swap. In 6780, 8y - 15 = 3y + 5 gives y = 4, and rounding 0.75*x4 only
    /// moves the split, since x5 + x6 stays x4. In 6445 the picture is 3124 plus the pair's
    /// position, so reordering pairs mismatches pictures; dropping the right shape from four leaves
    /// three wrong ones. In 6540 and 6547, x8 is the position of x0+1 among x5 to x7. In 6960,
    /// 800/50 = 16.
    /// </summary>
    static readonly Section Grade7 = new()
    {
        // Order of operations
        [6926, FillWhere] = () => BoxesWhere("q6926", 1127, boxes: 4,
            [L(4, 8), L(4, 8), Is("#@x0@*@x1@#"), L(1, 4), Is("#@x2@-@x3@#"), L(3, 6), Is("#@x5@+@x1@#")],
            condition: "##(@b0@=@x3@)or(@b0@=@x4@)!(@b1@=@x3@)or(@b1@=@x4@)!@b0@<>@b1@!@b2@=@x6@!@b3@=@x5@", example: "##@x4@!@x3@!@x6@!@x5@",
            labels: ["##@x0@", "##@x4@, @x6@, @x3@, @x5@"]),

        // Algebraic expressions
        [6928, Choose] = () => Variants(
            Simple("q6928_1", [L(4, 8)], correct: "##AB", wrong: ["##A + 2B", "##2AB", "##A + B"], picture: 3474),
            Simple("q6928_2", [L(4, 8)], correct: "##2A", wrong: ["##A + 2B", "##2AB", "##A + B"], picture: 3474),
            Simple("q6928_3", [L(4, 8)], correct: "##A + 4", wrong: ["##4A", "##4AB", "##4A + B"], picture: 3474)),
        [6939, Choose, Write] = () => Simple("q6939", [L(2, 5), L(4, 7), L(2, 5), Is("@x0@*@x2@"), Is("@x1@*@x2@")],
            correct: "#@x4@#", wrong: ["#@x0@*@x2@*@x1@#", "#@x1@+@x2@#", "#(@x1@*@x2@)+@x1@#"], picture: 3475),
        [6947, Choose] = () => Simple("q6947", [L(3, 7), L(2, 4), Is("@x1@+2"), Is("(@x0@*@x1@)+@x0@"), Is("(@x0@*@x1@)"), Is("(@x1@*@x0@)+@x0@")],
            correct: "##@x2@y + @x3@", wrong: ["##@x2@y + @x4@", "##2y + @x3@", "##@x5@y"], picture: 3479),

        // Solving equations
        [6953, Choose] = () => Simple("q6953", [L(2, 6), L(1, 6), L(6, 10)],
            correct: Word("TheEquationHasNoSolution"), wrong: ["x = #@x1@-@x2@#", "##x = @l1@", Word("TheEquationHasInfiniteNumberOfSolutions")],
            labels: ["##@x0@x + @x2@ = @x0@x + @x1@", "#(@x2@+@x1@)/@x0@##DF"]),
        [6957, Choose] = () => Simple("q6957", [L(2, 6), L(7, 13), L(30, 66, 5), Is("@x0@ + (@x2@*@x1@)"), Is("@x0@+@x1@"), Is("@x4@+@x1@")],
            correct: "#@x2@+1#", wrong: ["#@x2@#", "#@x1@#", "#@x2@-1#"]),
        [6958, Choose, Write] = () => Simple("q6958",
            [L(4, 9), L(4, 9), FullDecimal(11, 26, 1), Is("(@x0@*@x2@)-@x1@"), Is("(@x0@*@x2@)+@x1@"), Is("(@x2@-@x1@)"), Is("(@x0@*@x1@)-@x2@")],
            correct: "#@x3@#", wrong: ["#@x4@#", "#@x5@#", "#@x6@#"], labels: ["##y = @x0@x - @x1@", "##x = @x2@", "##y = @x3@"]),
        [6959, Choose, Write] = () => Simple("q6959", [L(4, 9), L(4, 9), L(3, 15), Is("(@x0@*@x2@)-@x1@"), Is("@x2@-1"), Is("@x2@-@x1@"), Is("#@x2@/@x0@##DF")],
            correct: "#@x2@#", wrong: ["#@x4@#", "#@x0@*@x2@#", "#@x6@#"], labels: ["##y = @x0@x - @x1@", "##x = @x2@", "##y = @x3@"]),

        // Equation problems
        [6780, Choose] = () => Simple("q6780", [L(7, 13), L(2, 6), Is("#@x0@-@x1@#"), L(2, 6), Is("#@x2@*@x3@#"), Is("#@x4@*0.75##Round"), Is("#@x4@-@x5@#")],
            correct: "##y = @x3@", wrong: ["##y = @l2@", "##y = @l3@", "##y = @l4@"],
            picture: 3375, labels: ["##@x0@y - @x5@", "##@x1@y + @x6@", "#(@x6@-@x5@)/(@x0@-@x1@)##DF", "#(@x6@+@x5@)/(@x0@+@x1@)##DF", "#@x3@+1#"]),
        [6781, Choose] = () => Simple("q6781", [L(7, 13), L(2, 6), Is("#@x0@-@x1@#"), L(2, 6), Is("#@x2@*@x3@#"), Is("#@x4@*0.75##Round"), Is("#@x4@-@x5@#")],
            correct: "##y = @x3@", wrong: ["##y = @l2@", "##y = @l3@", "##y = @l4@"],
            picture: 3376, labels: ["##@x0@y - @x5@", "##@x1@y + @x6@", "#(@x6@-@x5@)/(@x0@-@x1@)##DF", "#(@x6@+@x5@)/(@x0@+@x1@)##DF", "#@x3@+1#"]),

        // Sequences
        [6974, Write] = () => Variants(
            Simple("q6974_1",
                [L(1, 20), L(5, 10), Is("(@x0@-(@x1@*7))"), Is("(@x0@-(@x1@*2))"), Is("(@x0@-(@x1@*4))"), Is("(@x0@-(@x1@*1))"), Is("(@x0@-(@x1@*5))")],
                correct: "##@x3@", wrong: ["##@x4@", "##@x6@", "##@x5@"]),
            Simple("q6974_2",
                [L(1, 20), L(5, 10), Is("(@x0@+(@x1@*8))"), Is("(@x0@+(@x1@*3))"), Is("(@x0@+(@x1@*4))"), Is("(@x0@+(@x1@*2))"), Is("(@x0@+(@x1@*5))")],
                correct: "##@x3@", wrong: ["##@x4@", "##@x6@", "##@x5@"])),

        // Pairs of angles
        [6779, Choose] = () => Simple("q6779", [L(2, 5), L(20, 41, 10), Is("#@x0@*@x1@#"), Is("#180/@x0@#"), Is("#90/@x0@#"), Is("#360-@x2@#")],
            correct: "#@x1@#", wrong: ["#@x3@#", "#@x2@#", "#@x5@#"], picture: 3374, labels: ["##@x2@^\\circ", "##(@x0@x)^\\circ"]),

        // Ratio and proportion
        [6790, FillWhere] = () => BoxesWhere("q6790", 555, boxes: 3,
            [L(3, 6), L(2, 4), Is("@x0@*@x1@"), L(2, 6), L(1, 3), Is("@x3@+@x4@"), Is("@x0@"), Is("(@x4@*@x1@)-@x4@")],
            condition: "##@b0@ = @x3@!(@b1@/@b2@) = (@x4@/@x2@)", example: "##@x3@!@x4@!@x2@",
            labels: ["##@x5@", "##@x4@", "##@x0@", "##@x4@", "##@x7@", "##@x2@"]),
        [6940, Choose, Write] = () => Simple("q6940",
            [L(11, 17), L(1, 3), L(3, 6), Is("@x0@*@x1@"), Is("@x0@*@x2@"), Is("@x0@*(@x1@+@x2@)"), Is("#@x5@/2##DF")],
            correct: "#@x3@#", wrong: ["#@x4@#", "#@x0@*@x2@*@x1@#", "#@x6@#"], picture: 3476, labels: ["##@x1@ : @x2@"]),
        [6945, Write] = () => Simple("q6945",
            [L(1, 4), L(4, 6), L(2, 6), Is("@x1@*@x2@"), Is("@x0@*@x2@"), Is("#@x0@*(@x1@/@x0@)*@x2@##DF"), Is("#@x3@-@x0@#"), Is("#@x3@+@x0@#")],
            correct: "#@x4@#", wrong: ["#@x5@#", "#@x6@#", "#@x7@#"], picture: 3477, labels: ["##\\frac{@x0@}{@x1@}", "## @x3@ cm"]),

        // Rates
        [6961, Choose] = () => Variants(
            Simple("q6961", [L(2, 5), L(1, 3), Is("@x0@+@x1@"), L(5, 8), Is("@x0@*@x3@"), L(2, 5), Is("@x2@*@x5@")],
                correct: "##@x2@ kg", wrong: ["##@x0@ kg", Word("BothOffersHaveTheSamePrice"), Word("NoneOfTheAbove")], picture: 3486),
            Simple("q6961", [L(2, 5), L(1, 3), Is("@x0@+@x1@"), L(2, 5), Is("@x0@*@x3@"), L(5, 8), Is("@x2@*@x5@")],
                correct: "##@x0@ kg", wrong: ["##@x2@ kg", Word("BothOffersHaveTheSamePrice"), Word("NoneOfTheAbove")], picture: 3486),
            Simple("q6961", [L(2, 5), L(1, 3), Is("@x0@+@x1@"), L(2, 5), Is("@x0@*@x3@"), Is("@x3@"), Is("@x2@*@x5@")],
                correct: Word("BothOffersHaveTheSamePrice"), wrong: ["##@x0@ kg", "##@x2@ kg", Word("NoneOfTheAbove")], picture: 3486)),

        // Money and percentages
        [6963, Choose, Write] = () => Simple("q6963", [L(1200, 2501, 10), L(10, 60, 10)],
            correct: "#@x0@ - (@x0@ * @x1@)/100#",
            wrong: ["#(@x0@ * @x1@)/100#", "#(@x0@ - 10) - ((@x0@-10) * @x1@)/100#", "#(@x0@ + 10) - ((@x0@+10) * @x1@)/100#"], picture: 3487),

        // Views of solids
        [6445, Choose] = () => Variants([.. new (string View, string Shape)[] { ("top", "circle"), ("front", "rectangle"), ("front", "triangle"), ("top",
            "circle"), ("top", "triangle"), ("top", "hexagon"), ("front", "triangle"), ("top", "square"), ("front", "circle"), ("front",
            "rectangle") }.Select((seen, i) => Simple($"q6445_{seen.View}", [], correct: Word($"q6445_{seen.Shape}"), wrong: [.. new[] { "circle",
            "triangle", "hexagon", seen.Shape == "rectangle" ? "rectangle" : "square" } .Where(shape => shape != seen.Shape).Select(shape =>
            Word($"q6445_{shape}"))], picture: 3124 + i))]),
        [6448, Choose, Write] = () => Variants(
            Simple("q6448_1", [L(3, 11)], correct: "#3#", wrong: ["#9#", "#4#", "#6#"], picture: 3136, labels: ["##"]),
            Simple("q6448_2", [L(3, 11)], correct: "#4#", wrong: ["#5#", "#3#", "#6#"], picture: 3137, labels: ["##"]),
            Simple("q6448_3", [L(3, 11)], correct: "#7#", wrong: ["#6#", "#8#", "#5#"], picture: 3138, labels: ["##"]),
            Simple("q6448_4", [L(3, 11)], correct: "#9#", wrong: ["#10#", "#8#", "#6#"], picture: 3139, labels: ["##"]),
            Simple("q6448_5", [L(3, 11)], correct: "#6#", wrong: ["#5#", "#7#", "#8#"], picture: 3140, labels: ["##"]),
            Simple("q6448_6", [L(3, 11)], correct: "#2#", wrong: ["#3#", "#5#", "#8#"], picture: 3141, labels: ["##"]),
            Simple("q6448_7", [L(3, 11)], correct: "#2#", wrong: ["#3#", "#5#", "#8#"], picture: 3142, labels: ["##"])),
        [6450, Choose, Write] = () => new Questions3DShapes(Template("q6450", [L(3, 4), L(3, 4), L(3, 4), L(2, 8),
                Is("#@x0@*@x1@*@x2@#"), Is("#@x4@-@x3@#"), Is("#@x4@-(@x3@-1)#"), Is("#@x4@-(@x3@+1)#"), Is("#@x4@-(@x3@+2)#")],
            "##@x5@", ["#@x6@#", "#@x7@#", "#@x8@#"], picture: 3144), cube_SxFxT: "3*3*3", countVarIndex: [3], View: "Side"),
        [6451, Choose, Write] = () => new Questions3DShapes(Template("q6451", [L(3, 4), L(3, 4), L(3, 4), L(2, 8),
                Is("#@x0@*@x1@*@x2@#"), Is("#@x4@-@x3@#"), Is("#@x4@-(@x3@-1)#"), Is("#@x4@-(@x3@+1)#"), Is("#@x4@-(@x3@+2)#")],
            "##@x5@", ["#@x6@#", "#@x7@#", "#@x8@#"], picture: 3145), cube_SxFxT: "3*3*3", countVarIndex: [3], View: "Side"),
        [6452, Circle] = () => Variants(
            new Questions3DShapes(Template("q6452_1",
                [L(3, 4), L(3, 4), L(3, 4), L(4, 7), Is("#(@x0@*@x1@*@x2@)#"), Is("#@x3@#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#(@x3@-1)#")], "#0#", [],
                widget: 994), cube_SxFxT: "3*3*3", countVarIndex: [5, 6, 7, 8], View: "Top!Top!Side!Top", ColoringCube: true),
            new Questions3DShapes(Template("q6452_2",
                [L(3, 4), L(3, 4), L(3, 4), L(4, 7), Is("#(@x0@*@x1@*@x2@)#"), Is("#@x3@#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#(@x3@-1)#")], "#2#", [],
                widget: 994), cube_SxFxT: "3*3*3", countVarIndex: [5, 7, 8, 6], View: "Top!Top!Front!Top", ColoringCube: true)),
        [6453, Choose, Write] = () => new Questions3DShapes(Template("q6453", [L(3, 4), L(2, 3), L(2, 3), L(1, 4),
                Is("#@x0@*@x1@*@x2@#"), Is("#@x4@-@x3@#"), Is("#@x4@-(@x3@-1)#"), Is("#@x4@-(@x3@+1)#"), Is("#@x4@-(@x3@+2)#")],
            "##@x5@", ["#@x6@#", "#@x7@#", "#@x8@#"], picture: 3146), cube_SxFxT: "3*2*2", countVarIndex: [3], View: "Top"),
        [6454, Circle] = () => Variants(
            new Questions3DShapes(Template("q6454_1",
                [L(3, 4), L(2, 3), L(2, 3), L(1, 4), Is("#(@x0@*@x1@*@x2@)#"), Is("#@x3@#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#(@x3@-1)#")], "#0#", [],
                widget: 995), cube_SxFxT: "3*2*2", countVarIndex: [5, 6, 7, 8], View: "Top!Top!Side!Top", ColoringCube: true),
            new Questions3DShapes(Template("q6454_2",
                [L(3, 4), L(2, 3), L(2, 3), L(1, 4), Is("#(@x0@*@x1@*@x2@)#"), Is("#@x3@#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#(@x3@-1)#")], "#1#", [],
                widget: 995), cube_SxFxT: "3*3*3", countVarIndex: [5, 7, 6, 8], View: "Top!Front!Top!Top", ColoringCube: true)),
        [6540, Circle] = () => new Questions3DShapes2(Template("q6540",
            OneOf([L(3, 7, 3), L(1, 2), L(1, 2), L(1, 4), Is("@x0@-@x3@"), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), L(0)],
                [L(3, 7, 3), L(1, 2), L(1, 2), L(1, 4), Is("@x0@-@x3@"), Is("@x0@+2"), Is("@x0@+1"), Is("@x0@+3"), L(1)],
                [L(3, 7, 3), L(1, 2), L(1, 2), L(1, 4), Is("@x0@-@x3@"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+1"), L(2)]),
            "##@x8@", [], widget: 1023),
            cube_SxFxT: "3*3*3", View: "Front!Front!Front!Front", countVarIndex: [5, 6, 7], ColoringCube: true, NumberOfItems: 0, item: 4),
        [6547, Circle] = () => new Questions3DShapes2(Template("q6547",
            OneOf([L(4, 13, 4), L(1, 2), L(1, 2), L(1, 5), Is("@x0@-@x3@"), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), L(0)],
                [L(4, 13, 4), L(1, 2), L(1, 2), L(1, 5), Is("@x0@-@x3@"), Is("@x0@+2"), Is("@x0@+1"), Is("@x0@+3"), L(1)],
                [L(4, 13, 4), L(1, 2), L(1, 2), L(1, 5), Is("@x0@-@x3@"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+1"), L(2)]),
            "##@x8@", [], widget: 1024),
            cube_SxFxT: "4*4*4", View: "Front!Front!Front!Front", countVarIndex: [5, 6, 7], ColoringCube: true, NumberOfItems: 0, item: 4),
        [6552, Circle] = () => Variants(
            new SimpleQuestionCubeGrid(Template("q6552_1", [L(1, 6)], "##0", [], labels: ["##@x0@"], widget: 1027), Index: 0, View: "Top!Front!Side"),
            new SimpleQuestionCubeGrid(Template("q6552_2", [L(1, 6)], "##1", [], labels: ["##@x0@"], widget: 1027), Index: 0, View: "Top!Front!Side"),
            new SimpleQuestionCubeGrid(Template("q6552_3", [L(1, 6)], "##2", [], labels: ["##@x0@"], widget: 1027), Index: 0, View: "Front!Top!Side")),
        [6553, Circle] = () => Variants(
            new SimpleQuestionCubeGrid(Template("q6553_1", [L(1, 6)], "##2", [], labels: ["##@x0@"], widget: 1028), Index: 0, View: "Front!Side!Top"),
            new SimpleQuestionCubeGrid(Template("q6553_2", [L(1, 6)], "##0", [], labels: ["##@x0@"], widget: 1028), Index: 0, View: "Front!Top!Side"),
            new SimpleQuestionCubeGrid(Template("q6553_3", [L(1, 6)], "##1", [], labels: ["##@x0@"], widget: 1028), Index: 0, View: "Front!Side!Top")),
        [6554, Circle] = () => new SimpleQuestion2CubeGrid(Template("q6554", OneOf([L(1, 2), L(2, 4), L(4, 6), L(0, 3)], [L(2, 3), L(1, 2), L(4, 6), L(0, 3)],
                [L(3, 4), L(1, 3), L(4, 6), L(0, 3)], [L(4, 5), L(5, 6), L(1, 3), L(0, 3)], [L(5, 6), L(3, 5), L(1, 3), L(0, 3)]),
            "#@x3@#", [], labels: [Word("Front view"), Word("Top view"), Word("Side view")], widget: 1100),
            CubeNumber: [0, 1, 2], whereCube: 3, View: "Front!Top!Side"),
        [6561, Circle] = () => new SimpleQuestion2CubeGrid(Template("q6561", OneOf([L(1, 2), L(2, 4), L(4, 6), L(0, 3)], [L(2, 3), L(1, 2), L(4, 6), L(0, 3)],
                [L(3, 4), L(1, 3), L(4, 6), L(0, 3)], [L(4, 5), L(5, 6), L(1, 3), L(0, 3)], [L(5, 6), L(3, 5), L(1, 3), L(0, 3)]),
            "#@x3@#", [], labels: [Word("Front view"), Word("Top view"), Word("Side view")], widget: 1030),
            CubeNumber: [0, 1, 2], whereCube: 3, View: "Front!Top!Side"),

        // Volume of prisms and cylinders
        [6960, Choose, Write] = () => Simple("q6960",
            OneOf([L(4, 10, 2), L(10, 31, 10), L(10, 21, 10), Is("@x1@+@x2@"), Is("@x0@*@x1@*@x3@"), L(5, 11, 5), L(2), Is("@x6@"), L(10, 21, 10),
                    Is("(1/2)*@x5@*@x7@*@x8@"), Is("#@x4@/@x9@##DF"), Is("#(@x4@/@x9@)*2##Round"), Is("#(@x4@/@x9@)/@x8@##Round"), Is("#@x10@+1#")],
                [L(6, 13, 3), L(10, 31, 10), L(20, 41, 20), Is("@x2@"), Is("@x0@*@x1@*@x3@"), L(3), L(5, 11, 5), Is("@x6@"), L(10, 21, 10),
                    Is("(1/2)*@x5@*@x7@*@x8@"), Is("#@x4@/@x9@##DF"), Is("#(@x4@/@x9@)*2##Round"), Is("#(@x4@/@x9@)/@x8@##Round"), Is("#@x10@+1#")],
                [L(4, 11, 2), L(10, 31, 10), L(10, 21, 10), Is("@x1@+@x2@"), Is("@x0@*@x1@*@x3@"), L(2), L(5, 11, 5), Is("@x6@"), L(10, 21, 10),
                    Is("(1/2)*@x5@*@x7@*@x8@"), Is("#@x4@/@x9@##DF"), Is("#(@x4@/@x9@)*2##Round"), Is("#(@x4@/@x9@)/@x8@##Round"), Is("#@x10@+1#")]),
            correct: "#@x10@#", wrong: ["#@x11@#", "#@x10@/2##DF", "#@x13@#"],
            picture: 3485, labels: ["##@x5@ cm", "##@x7@ cm", "##@x8@ cm", "##@x0@ cm, @x1@ cm, @x3@ cm"]),
    };
}
