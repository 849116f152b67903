namespace Vantoq.Stock;

public sealed partial class MainBelvor2
{
    /// <summary>
    /// The fixed heights 3, 5, 6 and 1 in 6605 must agree with the data in its labels: x5 to x7 are
    /// drawn from 3 to 20, x8 to x12 from 21 to 40, x13 to x18 from 41 to 60, and x19 from 61 to
    /// 80. Moving a range into another band, or adding a value, makes a height wrong. In 6910 the
    /// sides are 10 * x0 and 10 * x1, so x0 = 2 gives x1 = 4, a perimeter of 120 in the label and
    /// an area of 800 as the answer.
    /// </summary>
    static readonly Section Grade7 = new()
    {
        // Algebraic expressions
        [6812, ChooseFormula] = () => Simple("q6812", [], correct: "##xy", wrong: ["##x^y", "##x + y", "##y^x"], picture: 3394),

        // Equation problems
        [6911, Choose] = () => Simple("q6911", [L(2, 6), Is("@x0@+1"), L(2, 6), L(6, 10), L(10, 16), Is("@x3@+1"), Is("#@x2@*@x0@#"),
                Is("#@x3@*@x0@#"), Is("#@x4@*@x0@#"), Is("#@x5@*@x1@#"), Is("#@x6@-@x2@#"), Is("#@x7@-@x3@#"), Is("#@x8@-@x4@#"), Is("#@x9@-@x5@#")],
            correct: "##@x9@ JD, @x13@ JD", wrong: ["##@x8@ JD, @x12@ JD", "##@x7@ JD, @x11@ JD", "##@x6@ JD, @x10@ JD"]),
        [6912, Write] = () => Simple("q6912", [L(1000, 1900, 300), L(5)],
            correct: "#@x0@ / (@x1@*60)#", wrong: ["#@x0@ / (@x1@*2)#", "#@x0@ / (@x1@)#", "#@x0@ / (@x1@*60*60)#"],
            labels: ["##@x0@ m", "##@x1@"]),
        [6914, Write] = () => Simple("q6914", [L(2, 4), L(5, 7), Is("@x0@ + @x1@"), L(10, 14), Is("@x2@ * @x3@")],
            correct: "#@x3@ * @x0@#", wrong: ["#@x1@ * @x0@#", "#@x1@ + @x0@#", "#@x3@ * @x1@#"],
            labels: ["##@x4@ m^2", "##@x0@ m^2", "##@x1@ m^2"]),

        // Ratio and proportion
        [6829, Choose, Write] = () => Simple("q6829", [L(4, 7), Is("@x0@ - 1"), L(3, 5), Is("@x0@ * @x2@")],
            correct: "#(@x1@ * @x2@)#", wrong: ["#(@x1@ * @x2@)-1#", "#(@x1@ * @x2@)*2#", "#(@x0@ * @x2@)#"], picture: 3411),
        [6830, Choose, Write] = () => Simple("q6830", [L(1, 4), L(5, 8), L(5, 12)],
            correct: "#@x2@ * @x0@#", wrong: ["#@x2@ * @x1@#", "#@x2@ * (@x0@ + 1)#", "#@x2@ * (@x1@ + 1)#"],
            labels: ["#(@x0@ + @x1@) * @x2@#", "##@x0@ : @x1@"]),
        [6835, Choose, Write] = () => Simple("q6835", [L(3, 6), L(2, 6), Is("#(@x0@ + 1) * @x1@#")],
            correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#(@x0@ + @x1@) * 2#", "#(@x0@ + 1) * @x1@#"], picture: 3415),
        [6836, Choose] = () => Variants([.. WrongInTables(corrected: false), .. WrongInTables(corrected: true)]),

        // Rates
        [6834, Choose] = () => Simple("q6834", [], correct: Word("q6834_1"), wrong: [Word("q6834_2"), Word("q6834_3"), Word("q6834_4")]),
        [6903, Choose] = () => Simple("q6903", [], correct: Word("q6903_1"), wrong: [Word("q6903_2"), Neither, Word("all-correct")],
            labels: ["##\\frac{x(JD)}{y kg}", "##x", "##y"]),
        [6904, Choose] = () => Simple("q6904", [], correct: Word("q6904_2"), wrong: [Word("q6904_1"), Neither, Word("all-correct")],
            labels: ["##\\frac{x(JD)}{y kg}", "##x", "##y"]),
        [6905, Write] = () => Simple("q6905_2", [L(20, 61, 20), L(4, 6), L(8), Is("@x0@ / @x1@")], correct: "##@x3@", wrong: ["##@x3@"], picture: 3491),

        // Money and percentages
        [6910, Write] = () => Simple("q6910", [L(2, 5), Is("#@x0@+2#"), Is("#@x0@*10 * 2 + @x1@*10 * 2#")],
            correct: "#@x0@*10 * @x1@*10#", wrong: ["#@x0@*10 + @x1@*10#", "#@x0@*10#", "#@x1@*10#"], labels: ["##@x0@:@x1@", "#@x2@# m"]),
        [6913, Write] = () => Simple("q6913", [L(10, 50, 10), L(600, 900, 100)],
            correct: "#@x1@ - (@x0@/100 * @x1@)#", wrong: ["#@x0@/10 * @x1@#", "#@x0@/10 * @x1@*2#", "#@x0@ * @x1@#"],
            labels: ["##@x0@\\%", "##@x1@ JD"]),

        // Choosing a graph
        [6605, ShadeColumns] = () => ShadedColumns("q6605", [L(139), L(3), L(5), L(6), L(1), L(3, 7), L(8, 14), L(15, 20), L(21, 25),
                L(25, 28), L(28, 32), L(32, 36), L(36, 40), L(41, 43), L(43, 46), L(46, 50), L(51, 54), L(54, 57), L(57, 60), L(61, 80)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"],
            labels: ["##@x12@, @x6@, @x14@, @x18@, @x9@", "##@x11@, @x5@, @x13@, @x7@, @x15@", "##@x16@, @x17@, @x8@, @x19@, @x10@"]),
        [6625, ShadeColumns] = () => ShadedColumns("q6625", [L(140), L(1, 3), L(4, 7), L(6, 9), L(2, 7)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], above: 3296, labels: [.. Values(1..5), "##1-10", "##11-20", "##21-30", "##31-40"]),
    };

    /// <summary>A table in which each number is x2 times the one before, except for one of x3 to x6. Pupils find this one, or also correct it.</summary>
    static SimpleQuestion WrongInTable(bool corrected, Limitation start, Limitation factor, Limitation a, Limitation b, Limitation c, Limitation d, int wrong)
    {
        // The table cells are items 3 to 6, so leaving out the wrong one gives the three correct
        // cells in ascending order; wrong = 5 gives 3, 4 and 6. All three become wrong options
        // when pupils only find the number, but just the first two are used when they also correct
        // it.
        int[] others = [.. Enumerable.Range(3, 4).Where(i => i != wrong)];
        if (!corrected)
            return Simple("q6836", [start, Is("#@x0@ + 1#"), factor, a, b, c, d],
                correct: $"##@x{wrong}@", wrong: [.. others.Select(i => $"##@x{i}@")], picture: 3416);
        // Correct values for cells 3 to 6, in that order, which is why the lookup below subtracts
        // 3. They are computed from the starting numbers x0 and x1 and the factor x2, never from
        // another cell, so the faulty cell can't spoil them. The table has two chains, x0 to x3 to
        // x5 and x1 to x4 to x6. A wrong index outside 3 to 6 makes the lookup throw.
        string[] right = ["@x0@*@x2@", "@x1@*@x2@", "@x0@*@x2@*@x2@", "@x1@*@x2@*@x2@"];
        // Each option pairs a cell with its replacement. The seven items before them make the
        // added ones x7 to x10: the right value, that value plus the factor, and two correct cells
        // shifted by the factor. With start 2, factor 3 and wrong = 5, the cells are 6, 9, 12 and
        // 27; the answer is 12 replaced by 18, and the wrong pairs are 12 with 21, 6 with 9, and 9
        // with 6. Adding an item ahead of these breaks the numbering.
        return Each("q6836_all", [start, Is("#@x0@ + 1#"), factor, a, b, c, d,
                Is(right[wrong - 3]), Is("@x7@+@x2@"), Is($"@x{others[0]}@+@x2@"), Is($"@x{others[1]}@-@x2@")],
            ["q6836_wrong", "q6836_right"], [$"@x{wrong}@", "@x7@"],
            wrong: [[$"@x{wrong}@", "@x8@"], [$"@x{others[0]}@", "@x9@"], [$"@x{others[1]}@", "@x10@"]], picture: 3416);
    }

    /// <summary>
    /// Gives one question for each position of the fault, which comes from multiplying by x2 - 1
    /// instead of x2. The wrong argument must name the cell that has this formula. When the fault
    /// is in the upper cell of a chain, x3 or x4, the cell below it is computed straight from x0 or
    /// x1 times x2 twice; building it on the faulty cell would carry the error down and leave the
    /// table with no single wrong number.
    /// </summary>
    static SimpleQuestion[] WrongInTables(bool corrected) =>
    [
        WrongInTable(corrected, L(2, 9), L(3, 5), Is("#@x0@ * @x2@#"), Is("#@x1@ * @x2@#"), Is("#@x3@ * (@x2@ - 1)#"), Is("#@x4@ * @x2@#"), wrong: 5),
        WrongInTable(corrected, L(4, 9), L(3, 5), Is("#@x0@ * @x2@#"), Is("#@x1@ * @x2@#"), Is("#@x3@ * @x2@#"), Is("#@x4@ * (@x2@ - 1)#"), wrong: 6),
        WrongInTable(corrected, L(2, 9), L(3, 5), Is("#@x0@ * (@x2@ - 1)#"), Is("#@x1@ * @x2@#"), Is("#@x0@ * @x2@ * @x2@#"), Is("#@x4@ * @x2@#"), wrong: 3),
        WrongInTable(corrected, L(5, 9), L(5), Is("#@x0@ * @x2@#"), Is("#@x1@ * (@x2@ - 1)#"), Is("#@x3@ * @x2@#"), Is("#@x1@ * @x2@ * @x2@#"), wrong: 4),
    ];
}
