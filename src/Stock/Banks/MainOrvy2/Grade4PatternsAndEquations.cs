using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    static readonly Section Grade4PatternsAndEquations = new()
    {
        // Number patterns
        [4150, Order] = () =>
        {
            // three rows of numbers, named by the variables they begin with, and a rule for each
            static AscendingAndDeAscendingQuestions Ask(Variables vars, int[] rows, int[] ranks, int[] items, string[] rules) =>
                Sort("q4150", 711, vars, ranks, items, rules, labels: [.. rows.SelectMany(first => Enumerable.Range(first, 3)).Select(i => $"##@x{i}@")]);
            // Variables for the variants that add x0, multiply by x1 and subtract x2, where x0, x1
            // and x2 are successive numbers. The rows begin at x3 (sums), x6 (products) and x9
            // (differences), and those indexes are what the rows argument names. With x0 = 2, x3 =
            // 10 and x9 = 20 the rows are 10, 12, 14, then 3, 9, 27, then 20, 16, 12. The product
            // row starts at x1 itself, because its first number is 1 * x1.
            static Variables SumsFirst() => [L(1, 4), Is("@x0@+1"), Is("@x1@+1"), L(10, 25), Is("@x3@+@x0@"), Is("@x4@+@x0@"),
                Is("1*@x1@"), Is("@x6@*@x1@"), Is("@x7@*@x1@"), L(14, 31), Is("@x9@-@x2@"), Is("@x10@-@x2@")];
            return Variants(
                Ask([L(2, 5), Is("@x0@+1"), Is("@x1@+1"), Is("1*@x0@"), Is("@x3@*@x0@"), Is("@x4@*@x0@"),
                        L(10, 25), Is("@x6@+@x1@"), Is("@x7@+@x1@"), L(14, 31), Is("@x9@-@x2@"), Is("@x10@-@x2@")],
                    rows: [9, 3, 6], ranks: [2, 0, 1], items: [1, 2, 0], ["##+ @x1@", "##- @x2@", "##× @x0@"]),
                Ask(SumsFirst(), rows: [6, 9, 3], ranks: [1, 2, 0], items: [0, 1, 2], ["##+ @x0@", "##× @x1@", "##- @x2@"]),
                Ask(SumsFirst(), rows: [3, 6, 9], ranks: [0, 1, 2], items: [2, 0, 1], ["##- @x2@", "##+ @x0@", "##× @x1@"]));
        },
        [4151, Fill] = () => Variants(
            Gaps("q4151_1", 451, Pattern(L(20, 35), '+', L(10, 20)), shown: [0, 1, 2], missing: [3, 4, 5]),
            Gaps("q4151_2", 451, Pattern(L(1800, 2500, 10), '-', L(100, 400, 100)), shown: [0, 1, 2], missing: [3, 4, 5]),
            Gaps("q4151_3", 451, Pattern(L(2, 5), '*', L(2, 6)), shown: [0, 1, 2], missing: [3, 4, 5])),
        [4152, Choose, Write] = () => Simple("q4152", [L(200, 350, 10), L(10, 51, 5), Is("@x0@+@x1@"), Is("@x2@+@x1@"), L(4, 11), Is("@x0@+((@x4@-1)*@x1@)")],
            correct: "##@x5@", wrong: ["#@x0@+(@x4@*@x1@)#", "#@x5@-@x1@#", "#@x0@*@x4@#"], picture: 589, labels: ["##@x0@ JD", "##@x2@ JD", "##@x3@ JD"]),
        [4153, Fill] = () => Variants(
            Gaps("q4153_1", 451, Pattern(L(2, 5), '*', L(2, 6)), shown: [0, 1, 2], missing: [3, 4, 5]),
            Gaps("q4153_2", 712, Pattern(L(1, 5), '*', L(2, 6)), shown: [1, 2, 3], missing: [0, 4, 5]),
            Gaps("q4153_3", 713, Pattern(L(2000, 3001, 10), '-', L(100, 400, 100), numbers: 7), shown: [2, 3, 4, 6], missing: [0, 1, 5])),
        [4154, Fill] = () => Variants(
            Gaps("q4154_1", 714, Pattern(L(10, 26, 5), '*', L(2, 5)), shown: [0, 1], missing: [2, 3, 4]),
            Gaps("q4154_2", 714, Pattern(L(100, 1001, 100), '+', L(100, 701, 100)), shown: [0, 1], missing: [2, 3, 4]),
            Gaps("q4154_3", 714, Pattern(L(2, 7), '*', L(2, 6)), shown: [4, 3], missing: [2, 1, 0]),
            Gaps("q4154_4", 714, Pattern(L(1000, 5001, 1000), '+', L(100, 701, 100)), shown: [4, 3], missing: [2, 1, 0])),
        [4155, Fill] = () => Variants(
            Gaps("q4155_1", 715, Pattern(L(10, 26, 5), '*', L(2, 5)), shown: [0], missing: [1, 2, 3]),
            Gaps("q4155_2", 715, Pattern(L(100, 1001, 100), '+', L(100, 701, 100)), shown: [0], missing: [1, 2, 3]),
            Gaps("q4155_3", 715, Pattern(L(2, 7), '*', L(2, 6)), shown: [4], missing: [3, 2, 1]),
            Gaps("q4155_4", 715, Pattern(L(1000, 5001, 1000), '+', L(100, 201, 50)), shown: [4], missing: [3, 2, 1])),
        [4156, Fill] = () => Variants(
            Gaps("q4156_1", 716, Pattern(L(10, 26, 5), '*', L(2, 5)), shown: [1, 3], missing: [0, 2, 4]),
            Gaps("q4156_2", 716, Pattern(L(100, 1001, 100), '+', L(100, 701, 100)), shown: [1, 3], missing: [0, 2, 4]),
            Gaps("q4156_3", 716, Pattern(L(2, 7), '*', L(2, 6)), shown: [3, 1], missing: [4, 2, 0]),
            Gaps("q4156_4", 716, Pattern(L(1000, 5001, 1000), '-', L(100, 201, 50)), shown: [1, 3], missing: [0, 2, 4])),
        [4157, Fill] = () => Variants(
            Gaps("q4157_1", 717, Pattern(L(10, 26, 5), '*', L(2, 5)), shown: [2], missing: [0, 1, 3]),
            Gaps("q4157_2", 717, Pattern(L(100, 1001, 100), '+', L(100, 701, 100)), shown: [2], missing: [0, 1, 3]),
            Gaps("q4157_3", 717, Pattern(L(2, 11), '*', L(2, 6)), shown: [2], missing: [4, 3, 1]),
            Gaps("q4157_4", 717, Pattern(L(1000, 5001, 1000), '-', L(100, 201, 50)), shown: [2], missing: [0, 1, 3])),
        [4158, Choose] = () =>
        {
            static SimpleQuestion Ask(Variables vars, params int[] rules) => WhichRule("q4158", 1382, vars, rules, ["##@x0@", "##@x2@", "##@x3@", "##@x4@"]);
            // The first rule number has to agree with the sign of the pattern, since WhichRule
            // takes it as the right answer: 1 goes with adding, 2 with subtracting, 3 with
            // multiplying and 4 with dividing. The division starts from a multiple of 16 because
            // it is halved three times and has to stay whole: 48 gives 24, 12 and 6, and the
            // smallest start, 16, still ends at 2.
            return Variants(
                Ask(Pattern(L(1000, 8001, 25), '+', L(25, 101, 25), numbers: 5), 1, 2, 3, 4),
                Ask(Pattern(L(2, 6), '*', L(2, 6), numbers: 4), 3, 2, 1, 4),
                Ask(Pattern(L(4000, 8001), '-', L(100, 401, 100), numbers: 4), 2, 1, 3, 4),
                Ask(Pattern(L(16, 97, 16), '/', L(2), numbers: 4), 4, 2, 1, 3));
        },
        [4159, Fill] = () => Gaps("q4159", 718, Pattern(L(1000, 4001, 25), '+', L(25, 151, 25), numbers: 7), shown: [0, 1, 2, 3, 6], missing: [4, 5]),
        [4160, Fill] = () => Boxes("q4160", 719, Pattern(L(2000, 5001, 25), '-', L(100, 301, 100), numbers: 7),
            answers: ["##@x5@", "##@x6@", "#@x7@#"], labels: ["#@x0@#", "#@x2@#", "#@x3@#", "#@x4@#"]),
        [4161, FillWhere] = () => OwnPattern("q4161", L(1000, 4001, 5), '+'),
        [4162, FillWhere] = () => OwnPattern("q4162", L(1500, 5001, 5), '-'),
        [4177, Choose, Write] = () => new Patterns_Coloring("q4177", "1883", 2, L(6, 21, 2), false),
        [4178, Choose] = () => new Patterns_Coloring("q4178", "1884", 1, null, false),
        [4179, Choose, Write] = () => new Patterns_Coloring("q4179", "1885", 2, L(6, 11, 2), true),
        [4180, Choose] = () => new Patterns_Coloring("q4180", "1886", 1, L(6, 11, 2), false),
        [4206, Choose, Write] = () => Simple("q4206", [L(1, 5), L(1), Is("1+@x0@"), Is("@x2@+@x0@"), Is("@x3@+@x0@"), Is("@x4@+@x0@"),
                Is("@x5@+@x0@"), Is("@x6@+@x0@"), Is("@x7@+@x0@"), Is("@x8@+@x0@"), Is("@x1@+@x2@+@x3@+@x4@+@x5@+@x6@+@x7@+@x8@+@x9@"),
                Is("@x1@+@x2@+@x3@+@x4@+@x5@+@x6@+@x7@+@x8@"), Is("@x2@+@x3@+@x4@+@x5@+@x6@+@x7@+@x8@+@x9@"), Is("@x0@*9")],
            correct: "##@x10@", wrong: ["##@x11@", "##@x12@", "##@x13@"], picture: 1890, labels: Values(1..5)),

        // Pattern tables
        [4164, Fill] = () => Boxes("q4164", 721, [L(1, 6), L(1, 4), Is("@x0@+@x1@"), L(1, 4), Is("@x2@+@x3@"), L(14, 18), L(1, 4), Is("@x5@+@x6@"), L(1000)],
            answers: ["#@x4@#", "#@x5@#", "#@x7@#"],
            labels: ["##", Word("q4164_1"), Word("q4164_2"), "#@x0@*1000#", "#@x0@#", "#@x2@*1000#", "#@x2@#", "#@x4@*1000#", "#@x5@*1000#", "#@x7@*1000#"]),
        [4166, Fill] = () => Boxes("q4166", 721,
            [L(1, 3), L(1, 3), Is("@x0@"), Is("(@x0@+@x1@)"), Is("(@x3@+@x1@)"), Is("(@x4@+@x1@)"), Is("(@x5@+@x1@)"), L(3, 7)],
            answers: ["#@x4@*@x7@#", "#@x5@*@x7@#", "#@x6@*@x7@#"],
            labels: ["##", Word("q4166_1"), Word("q4166_2"), "#@x2@#", "#@x2@*@x7@#", "#@x3@#", "#@x3@*@x7@#", "#@x4@#", "#@x5@#", "#@x6@#"]),
        [4167, Fill] = () => Boxes("q4167", 722,
            [L(1, 3), L(1, 3), L(4, 9), Is("(@x0@+@x1@)"), Is("(@x3@+@x1@)"), Is("(@x4@+@x1@)"), Is("(@x5@+@x1@)"), L(2, 6)],
            answers: ["#(@x4@*@x7@)+@x2@#", "#(@x5@*@x7@)+@x2@#", "#(@x6@*@x7@)+@x2@#"],
            labels: ["##", Word("q4167_1"), Word("q4167_2"), "#@x0@#", "#(@x0@*@x7@)+@x2@#", "#@x3@#", "#(@x3@*@x7@)+@x2@#", "#@x4@#", "#@x5@#", "#@x6@#"]),
        [4168, Fill] = () => Boxes("q4168", 723, [L(1000, 2000, 100), L(1), L(2), L(3), L(8, 13)], answers: ["#@x2@*@x0@#", "#@x3@*@x0@#", "#@x4@*@x0@#"],
            labels: [Word("q4168_1"), Word("q4168_2"), "#@x1@#", "#@x1@*@x0@#", "#@x2@#", "#@x3@#", "##.....", "#@x4@#"]),
        [4170, Fill] = () => Boxes("q4170", 724, [L(5, 11, 5), L(1, 5), Is("@x1@+1"), Is("@x1@+2"), L(10, 16), Is("@x4@+1"), Is("@x4@+2")],
            answers: ["#@x1@#", "#@x4@#", "#@x5@*@x0@#", "#@x6@*@x0@#"],
            labels: ["##", Word("q4170_1"), Word("q4170_2"), "#@x1@*@x0@#", "#@x2@*@x0@#",
                "#@x2@#", "#@x3@*@x0@#", "#@x3@#", "#@x4@*@x0@#", "#@x5@#", "#@x6@#"]),
        [4171, Choose] = () =>
        {
            // two rows of three successive numbers, and the numbers that a rule makes of them
            static SimpleQuestion Ask(Limitation first, Limitation by, Limitation second, int[] rules, int[] heads, string[] numbers) =>
                WhichRule("q4171", 1880, [first, by, Is("@x0@+1"), Is("@x0@+2"), second, Is("@x4@+1"), Is("@x4@+2")],
                    rules, ["##", .. heads.Select(head => Word($"q4171_{head}")), .. numbers]);
            // Eight labels in the fixed order in which the question shows them, after the empty
            // label and the two heads. Some places hold a number, others the result of the rule.
            // With x0 = 3, x1 = 10, x4 = 12 and '+' they are 3, 4, 14, 5, 15, 12, 23, 24. The
            // results for x0 and x4 are left out, and so are the numbers x5 and x6 that belong to
            // the last two results.
            static string[] Beside(char sign) => ["#@x0@#", "#@x2@#", $"#@x2@{sign}@x1@#",
                "#@x3@#", $"#@x3@{sign}@x1@#", "#@x4@#", $"#@x5@{sign}@x1@#", $"#@x6@{sign}@x1@#"];
            // The first rule again has to match the sign given to Beside. Subtraction has higher
            // first numbers so that results stay positive: even 21 - 15 leaves 6. Division does
            // not use Beside, because a quotient such as 4 / 10 would not be whole. It multiplies
            // to get the number that is divided and shows the plain number as the quotient: with
            // x0 = 3, x1 = 10 and x4 = 12 the labels are 30, 40, 4, 50, 5, 120, 13, 14.
            return Variants(
                Ask(L(1, 8), L(10, 51, 10), L(10, 16), rules: [1, 2, 3, 4], heads: [11, 12], Beside('+')),
                Ask(L(1, 8), L(10, 51, 10), L(10, 16), rules: [3, 2, 1, 4], heads: [11, 12], Beside('*')),
                Ask(L(20, 36), L(5, 16), L(40, 58), rules: [2, 1, 3, 4], heads: [12, 11], Beside('-')),
                Ask(L(1, 8), L(10, 51, 10), L(10, 16), rules: [4, 1, 3, 2], heads: [12, 11],
                    ["#@x1@*@x0@#", "#@x2@*@x1@#", "#@x2@#", "#@x3@*@x1@#", "#@x3@#", "#@x4@*@x1@#", "#@x5@#", "#@x6@#"]));
        },

        // The missing number
        [4110, Fill] = () => UnknownBefore("q4110", [L(3, 11), L(30, 70)], "+", "@x0@", "@x1@"),
        [4113, Fill] = () => UnknownBefore("q4113", [L(3, 8), L(15, 40)], "−", "@x0@", "@x1@"),
        [4116, Fill] = () => UnknownBefore("q4116", [L(10, 20), L(3, 11), Is("@x1@+@x0@")], "+", "@x1@", "@x2@"),
        [4117, Fill] = () => UnknownBefore("q4117", [L(6, 11), L(3, 11), Is("@x1@+@x0@")], "+", "@x1@", "@x2@"),

        // Expressions
        [4181, Choose, Write] = () => Worth("q4181", [L(2, 8), L(2, 11), Is("@x0@*@x1@")], "z ÷ @x0@", "z = @x2@",
            right: "@x1@", wrong: ["@x2@+@x0@", "@x2@*@x0@", "@x2@-@x0@"]),
        [4182, Choose, Write] = () => Worth("q4182", [L(3, 11), L(3, 15), Is("@x0@+@x1@")], "a - @x0@", "a = @x2@ ",
            right: "@x1@", wrong: ["@x2@+@x0@", "@x2@*@x0@", "@x2@/@x0@"]),
        [4183, Choose, Write] = () => Worth("q4183", [L(2, 8), L(2, 11), Is("@x0@*@x1@")], "d ÷ @x0@", "d = @x2@",
            right: "@x1@", wrong: ["@x0@+@x1@", "@x2@*@x0@", "@x2@-@x0@"]),
        [4184, Choose] = () => Variants(
            Simple("q4184_1", [L(1, 5), L(1, 6), Is("@x0@+@x1@")], correct: "##@x2@ - @x1@", wrong: ["##@x2@ + @x1@", "##@x1@ - @x2@", "##@x2@ ÷ @x1@"]),
            Simple("q4184_2", [L(10, 21), L(1, 8), Is("@x0@+@x1@")], correct: "##@x0@ + @x1@", wrong: ["##@x0@ - @x1@", "##@x0@ × @x1@", "##@x0@ ÷ @x1@"]),
            Simple("q4184_3", [L(2, 9), L(2, 9), Is("@x0@*@x1@")], correct: "##y ÷ @x1@", wrong: ["##y - @x1@", "##@x1@ ÷ y", "##y × @x1@"]),
            Simple("q4184_4", [L(10, 50), L(2, 10)], correct: "##@x0@ × d", wrong: ["##@x0@ + d", "##@x0@ - d", "##@x0@ ÷ d"])),
        [4185, Choose] = () => Variants(
            Simple("q4185_1", [L(11, 50), L(2, 10)], correct: "##@x0@ × X", wrong: ["##@x0@ + X", "##@x0@ - X", "##@x0@ ÷ X"]),
            Simple("q4185_2", [L(4, 10), L(3, 10), Is("@x0@+@x1@")], correct: "##@x2@ - z", wrong: ["##@x2@ + z", "##z - @x2@", "##@x2@ ÷ z"]),
            Simple("q4185_3", [L(10, 21), L(1, 8), Is("@x0@+@x1@")], correct: "##w + @x1@", wrong: ["##w - @x1@", "##w × @x1@", "##w ÷ @x1@"]),
            Simple("q4185_4", [L(1, 5), L(1, 6), Is("@x0@+@x1@")], correct: "##y - k", wrong: ["##k - y", "##y + k", "##k ÷ y"])),
        [4186, ChooseFormula] = () => Simple("q4186", [L(2, 6), L(2, 10)],
            correct: "##\\frac{1}{@x0@}y", wrong: ["##\\frac{1}{@x0@} ÷ y", "##\\frac{@x0@}{y}", "##@x0@ × y"],
            labels: ["##", "##@l@x0@@", .. Words("q4186", "2 3 4 5")]),
        [4187, Choose, Write] = () => Worth("q4187", [L(2, 7), L(8, 21, 2)], "d × @x1@", "d = @x0@",
            right: "@x1@*@x0@", wrong: ["@x1@+@x0@", "@x1@-@x0@", "@x1@/@x0@"]),
        [4188, Choose, Write] = () => Worth("q4188", [L(2, 8), L(2, 11), Is("@x0@*@x1@")], "a ÷ @x0@", "a = @x2@",
            right: "@x1@", wrong: ["@x2@+@x0@", "@x2@*@x0@", "@x2@-@x0@"]),
        [4189, Choose, Write] = () => Worth("q4189", [L(2, 11), L(2, 15), Is("@x0@+@x1@")], "z - f", "z = @x2@, f = @x0@",
            right: "@x1@", wrong: ["@x0@+@x1@", "@x1@+2", "@x1@*@x0@"]),
        [4190, Choose, Write] = () => Worth("q4190", [L(2, 8), L(2, 11), Is("@x0@*@x1@")], "\\frac{f}{@x0@}", "f = @x2@",
            right: "@x1@", wrong: ["@x0@+@x1@", "@x0@*@x1@+2", "@x1@*@x0@"]),
        [4191, Choose, Write] = () => Worth("q4191", [L(4, 16), L(4, 16), Is("@x0@+@x1@")], "z - @x0@", "z = @x2@ ",
            right: "@x1@", wrong: ["@x0@+@x1@", "@x1@+2", "@x1@*@x0@"]),
        [4192, Choose, Write] = () => Worth("q4192", [L(2, 11), L(2, 15), Is("@x0@+@x1@")], "@x2@ - r", "r = @x0@ ",
            right: "@x1@", wrong: ["@x0@+@x1@", "@x1@+2", "@x1@*@x0@"]),
        [4193, Choose, Write] = () => Worth("q4193", [L(2, 10), L(3, 11), Is("@x0@*@x1@")], "@x2@ ÷ n ", "n = @x0@",
            right: "@x1@", wrong: ["@x0@+@x1@", "@x2@*@x0@", "@x2@-@x0@"]),
        [4194, Choose, Write] = () => Worth("q4194", [L(2, 7), L(2, 7), L(2, 7), Is("(@x0@+@x1@)*@x2@"), Is("@x3@-@x0@")], "(h + @x0@) ÷ @x2@", "h = @x4@ ",
            right: "@x3@/@x2@", wrong: ["@x4@+(@x0@/@x2@)", "(@x4@-@x0@)/@x2@", "@x3@/@x2@+@x0@"]),
        [4195, Choose] = () => Simple("q4195", [L(3, 11), L(3, 12), Is("@x0@+@x1@")],
            correct: "##n - @x0@", wrong: ["##n + @x0@", "##@x0@ - n", "##n ÷ @x0@"], picture: 1888),
        [4196, Choose, Write] = () => Worth("q4196", [L(4, 11), L(4, 16), Is("@x0@+@x1@")], "a - @x0@", "a = @x2@ ",
            right: "@x1@", wrong: ["@x0@+@x1@", "@x1@+2", "@x1@*@x0@"], picture: 1888),
        [4198, Choose] = () => Simple("q4198", [L(4, 10), L(3, 10), Is("@x0@+@x1@")], correct: "##@x2@ - f", wrong: ["##@x2@ + f", "##f - @x2@", "##@x2@ ÷ f"]),
        [4200, Choose, Write] = () => Worth("q4200", [L(3, 8), L(8, 15), Is("@x0@+@x1@")], "a + @x0@", "a = @x1@ ",
            right: "@x2@", wrong: ["@x1@-@x0@", "@x1@*@x0@", "@x1@/@x0@"]),

        // Equations
        [4197, Order] = () =>
        {
            // Both variants share the widget and these six variables, and differ in their text and
            // in the order of the words. With x0 = 3 and x1 = 4 the variables that follow are 12,
            // 7, 9 and 5. The letter m stays a letter in the words; only x0 is filled in.
            static AscendingAndDeAscendingQuestions Ask(string text, int[] ranks, int[] items, string[] words) => Sort(text, 727,
                [L(2, 10), L(3, 10), Is("@x0@*@x1@"), Is("@x0@+@x1@"), Is("@x0@+@x1@+2"), Is("@x1@+1")], ranks, items, words);
            // Each operation keeps its item number in both variants: ÷ has 1, × has 2, + has 3 and
            // - has 5. The second list of words is in another order, so its items are reordered in
            // the same way, from 1, 2, 3, 5 to 5, 2, 1, 3. The ranks are set for each variant
            // separately.
            return Variants(
                Ask("q4197_1", ranks: [3, 2, 1, 0], items: [1, 2, 3, 5], ["##m ÷ @x0@", "##m × @x0@", "##m + @x0@", "##m - @x0@"]),
                Ask("q4197_2", ranks: [2, 0, 1, 3], items: [5, 2, 1, 3], ["##m - @x0@", "##m × @x0@", "##m ÷ @x0@", "##m + @x0@"]));
        },
        [4213, Choose] = () => Variants(
            WhichEquation("q4213_1", [L(2, 11), L(2, 11), Is("@x0@+@x1@")], Added("X")),
            WhichEquation("q4213_2", [L(2, 11), L(13, 26), Is("@x0@+@x1@")], ["b - @x2@ = @x0@", "@x2@ - b = @x0@", "@x2@b = @x0@", "@x2@ ÷ b = @x0@"]),
            WhichEquation("q4213_3", [L(2, 6), L(6, 11), Is("@x0@*@x1@")], ["@x1@k = @x2@", "@x1@ ÷ k = @x2@", "k + @x1@ = @x2@", "@x1@ - k = @x2@"]),
            WhichEquation("q4213_4", [L(2, 6), L(6, 11), Is("@x0@*@x1@")], DividedEvenly)),
        [4214, Choose] = () => Variants(
            WhichEquation("q4214_1", [L(2, 14), L(2, 14), Is("@x0@+@x1@")], Added("X"), picture: 1895),
            WhichEquation("q4214_2", [L(2, 11), L(13, 30), Is("@x0@+@x1@")], TakenFrom("b"), picture: 1895),
            WhichEquation("q4214_3", [L(2, 11), L(10, 21), Is("@x0@*@x1@")], Multiplied("y"), picture: 779),
            WhichEquation("q4214_4", [L(2, 10), L(11, 91), Is("@x0@*@x1@")], DividedEvenly, picture: 779)),
        [4215, Choose] = () => Variants(
            WhichEquation("q4215_1", [L(3, 11), L(11, 21), Is("@x0@+@x1@")], Added("b"), picture: 3021),
            WhichEquation("q4215_2", [L(2, 11), L(4, 21), Is("@x0@+@x1@")], TakenFrom("m"), picture: 4215),
            WhichEquation("q4215_3", [L(2, 11), L(10, 21), Is("@x0@*@x1@")], Multiplied("n"), picture: 930),
            WhichEquation("q4215_4", [L(2, 5), L(5, 11), Is("@x0@*@x1@")], Divided("f"), picture: 4215)),
        [4216, Choose] = () => Variants(
            WhichEquation("q4216_1", [L(2, 14), L(10, 21), Is("@x0@+@x1@")], Added("X")),
            WhichEquation("q4216_2", [L(10, 40), L(10, 25), Is("@x0@+@x1@")], TakenFrom("b")),
            WhichEquation("q4216_3", [L(2, 11), L(10, 21), Is("@x0@*@x1@")], Multiplied("y")),
            WhichEquation("q4216_4", [L(2, 5), L(5, 11), Is("@x0@*@x1@")], Divided("m")),
            WhichEquation("q4216_5", [L(10, 91, 10), L(2, 11), Is("@x0@*@x1@")], Multiplied("f"), picture: 779)),
        [4217, Choose] = () => WhichEquation("q4217", [L(5, 14), L(10, 21), Is("@x0@+@x1@")], Added("X"), label: "@x2@", picture: 1892),
        [4218, Choose] = () => WhichEquation("q4218", [L(20, 35), L(2, 6), Is("@x0@*@x1@"), L(2, 15), Is("@x2@+@x3@")],
            ["y = @x4@ - @x3@", "y = @x4@ ÷ @x1@ - @x3@", "y = @x4@ × @x1@ + @x3@", "y - @x3@ = @x4@ "], label: "@x2@"),
        [4219, Choose] = () => WhichEquation("q4219", [L(2, 10), L(8, 20), Is("@x0@*@x1@")],
            ["@x0@ × n + @x1@ = y", " n = @x0@ × @x1@", "@x0@ × n = y + @x1@", "n = @x0@ + @x1@"], picture: 1893),
        [4221, Choose] = () => Simple("q4221", [L(4, 11), L(3, 11), Is("@x0@*@x1@")],
            correct: "##@x1@ × f = @x2@, @x2@ ÷ f = @x1@",
            wrong: ["##@x2@ × f = @x1@, @x2@ ÷ f = @x1@", "##@x1@ × f = @x2@, @x1@ ÷ f = @x2@", "##@x1@ × f = @x2@, f ÷ @x2@ = @x1@"],
            picture: 1894, labels: ["##@x2@", "##@x1@"]),
    };

    /// <summary>A pattern: its first number, the number that each step adds, subtracts or multiplies by, and the numbers that follow.</summary>
    static Variables Pattern(Limitation first, char sign, Limitation by, int numbers = 6) =>
        [first, by, .. Enumerable.Range(0, numbers - 1).Select(place => Is($"{InPattern(place)}{sign}@x1@"))];
    /// <summary>
    /// Turns a place in the pattern into the variable that holds it. The step sits in x1, between
    /// the first number and the rest, so place 0 is x0, but place 1 is x2 and place 2 is x3.
    /// Pattern uses this to build each number from the one before: a start of 2 with '*' and 3
    /// gives 2, 6, 18, 54, 162, 486. The place is not checked here, so callers must keep it below
    /// the count of numbers, which is 0 to 5 for a pattern of default length.
    /// </summary>
    static string InPattern(int place) => $"@x{(place == 0 ? 0 : place + 1)}@";

    /// <summary>Some numbers of a pattern are shown, others are missing: their places, from 0, in the order of the widget.</summary>
    static SimpleQuestion Gaps(string text, int widget, Variables pattern, int[] shown, int[] missing) =>
        Boxes(text, widget, pattern, answers: [.. missing.Select(place => $"##{InPattern(place)}")],
            labels: [.. shown.Select(place => $"#{InPattern(place)}#")]);

    /// <summary>Pupils write a pattern of their own with a given rule.</summary>
    static SimpleQuestion OwnPattern(string text, Limitation first, char sign) =>
        BoxesWhere(text, 720, boxes: 4, Pattern(first, sign, L(100, 501, 100), numbers: 4),
            example: "##@x0@!@x2@!@x3@!@x4@", condition: $"##@b0@isInt!@b0@>999!@b1@=(@b0@{sign}@x1@)!@b2@=(@b0@{sign}(@x1@*2))!@b3@=(@b0@{sign}(@x1@*3))");

    /// <summary>Rule 1 has the text "q2228_1", and so on. The right rule comes first.</summary>
    static SimpleQuestion WhichRule(string text, int picture, Variables vars, int[] rules, string[] labels)
    {
        // Rules 3, 2, 1, 4 make "q2228_3" the right answer and the texts of 2, 1 and 4 the wrong
        // ones, in that order. There must be at least one rule, because words[0] throws on an
        // empty array. Questions 4158 and 4171 both take their choices from these texts, so a
        // change to one text shows in both.
        string[] words = [.. rules.Select(rule => Word($"q2228_{rule}"))];
        return Simple(text, vars, correct: words[0], wrong: words[1..], picture, labels);
    }

    /// <summary>What is an expression worth when its letter is known? Wrong quotients are rounded down.</summary>
    static SimpleQuestion Worth(string text, Variables vars, string expression, string letter, string right, string[] wrong, int picture = 938) =>
        Simple(text, vars, correct: "##@l2@", wrong: ["##@l3@", "##@l4@", "##@l5@"], picture,
            labels: [$"##{expression}", $"##{letter}", $"#{right}#", .. wrong.Select(value => $"#{value}##DF")]);

    /// <summary>Which equation says the same as a text? The right one comes first.</summary>
    static SimpleQuestion WhichEquation(string text, Variables vars, string[] equations, string label = "", int picture = 0) =>
        Simple(text, vars, correct: "##@l1@", wrong: ["##@l2@", "##@l3@", "##@l4@"], picture,
            labels: [$"##{label}", .. equations.Select(equation => $"##{equation}")]);

    // Choices for WhichEquation. The first one is right, and adds to the letter, subtracts from it, multiplies or divides it.
    static string[] Added(string letter) => [$"@x0@ + {letter} = @x2@", $"@x2@ + {letter} = @x0@", $"@x0@{letter} = @x2@", $"@x2@ ÷ {letter} = @x1@"];
    /// <summary>
    /// The right equation is solved by x0 + x1. With x0 = 3, x1 = 15 and the letter b it reads b -
    /// 15 = 3, so b is 18. The wrong ones swap the two sides of the subtraction or put × or ÷ in
    /// its place. WhichEquation refers to four choices by position, so each of these lists needs
    /// exactly four, with the right one in front.
    /// </summary>
    static string[] TakenFrom(string letter) => [$"{letter} - @x1@ = @x0@", $"@x1@ - {letter} = @x0@", $"@x1@ × {letter} = @x0@", $"{letter} ÷ @x1@ = @x0@"];
    /// <summary>
    /// Here x2 must be the product of x0 and x1, as it is wherever this is used; with a sum in x2
    /// the first equation would no longer be solved by x0. With x0 = 3, x1 = 12 and the letter y it
    /// reads 12y = 36, so y is 3. The others are solved by 36, 24 and -24.
    /// </summary>
    static string[] Multiplied(string letter) => [$" @x1@{letter} = @x2@", $"{letter} ÷ @x0@ = @x1@", $"{letter} + @x1@ = @x2@", $"@x1@ - {letter} = @x2@"];
    /// <summary>
    /// The letter stands for the number that is divided, so the right equation is solved by x0 *
    /// x1: with x0 = 3, x1 = 7 and the letter f it is f ÷ 3 = 7, and f is 21. The wrong ones put
    /// the letter in second place, after a minus or as the divisor. Only x0 and x1 are quoted, so
    /// the product in x2 does not show in the choices.
    /// </summary>
    static string[] Divided(string letter) => [$"{letter} ÷ @x0@ = @x1@", $"@x0@ - {letter} = @x1@", $"@x0@ ÷ {letter} = @x1@", $"@x1@ ÷ {letter} = @x0@"];
    /// <summary>
    /// Differs from Divided in its fixed letter k and in one wrong choice, which multiplies by k
    /// instead of subtracting it. Nothing here tests for a remainder: k is whole because it equals
    /// x0 * x1, for instance 36 for x0 = 4 and x1 = 9. A new array is made each time the property
    /// is read.
    /// </summary>
    static string[] DividedEvenly => ["k ÷ @x0@ = @x1@", "@x0@ ÷ k = @x1@", "@x1@ ÷ k = @x0@", "@x0@ × k = @x1@"];

    /// <summary>How many were there before some came or went? The equation and its solution, in one variant with the calculation that leads to it.</summary>
    static MultiQuestions UnknownBefore(string text, Variables vars, string sign, string change, string after)
    {
        // The way back is the opposite operation: subtract what came, add what went. Only "+" is
        // tested, and any other sign counts as taking away; the callers pass the typographic "−",
        // which is fit for the label but is not the same character as "-". That is why the
        // calculation gets its own plain sign in back instead of reusing sign. The widget chosen
        // here serves the second variant only.
        var (back, widget) = sign == "+" ? ("-", 1134) : ("+", 1135);
        // With "−", a change of 5 and 20 left, this is 20 + 5, so X is 25. With "+" the number
        // after must not be smaller than the change; the callers see to that with a much higher
        // range or by making it a sum. The order of the answers follows the boxes: the first
        // variant asks for the equation and X, as in 5, 20, 25, and the second puts the
        // calculation between them, as in 5, 20, 20, 5, 25.
        string before = $"{after} {back} {change}";
        string[] labels = ["##X", $"##X {sign} "];
        return Variants(
            Boxes(text, 703, vars, answers: [change, after, before], labels),
            Boxes(text, widget, vars, answers: [change, after, after, change, before], labels));
    }
}
