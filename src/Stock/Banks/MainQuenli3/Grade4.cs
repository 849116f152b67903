/*
 * Builds factories for questions on fractions, Venn diagrams and numbers up to a million. Each
 * entry's lambda makes one question or a set of Variants, mostly through Simple, whose formulas
 * refer to earlier variables by position, so a derived value must come after those it uses. InVenn
 * offers the other three of A to D as wrong answers, and its fixed ones digit and tens range must
 * suit the chosen picture: with 1943, tens of 1 to 4 go with B and C, 5 to 9 with A and D.
 * MissingNumber shares one set of variables among four forms of an equation.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    /// <summary>
    /// The ranges, whose upper bounds are exclusive, decide which answer is right, so change them
    /// together with the formulas. In 6733, 230000 gives 233999 as correct, while 235000, 224999
    /// and 239000 round to other ten thousands. In 6731, 501 to 999 times 100 stays below 100 to
    /// 499 times 1000, which keeps that comparison false. In 6763 the example must meet its own
    /// condition: with a difference of 3, the thousands digit is 9 - 3 = 6 beside a fixed hundreds
    /// digit of 9, as in 236945, and steps of 20 keep the tens digit even.
    /// </summary>
    static readonly Section Grade4 = new()
    {
        // Fractions and decimals
        [6689, Fill] = () => Variants(
            new FractionQuestion2(Template("q6689", [L(10, 100), L(2, 10, 2), L(10)], "#@f0@ simply @f0@,r0 mixfrac r0#", [],
                labels: ["#@f0@ fractodic @f0@#"], widget: 1075, boxes: 3, fractions: [F(10..100, L(2, 10, 2), 10)])),
            new FractionQuestion2(Template("q6689", [L(10, 100), L(10, 50, 2), L(100)], "#@f0@ simply @f0@,r0 mixfrac r0#", [],
                labels: ["#@f0@ fractodic @f0@#"], widget: 1075, boxes: 3, fractions: [F(10..100, L(10, 50, 2), 100)]))).InThisForm(),

        // Venn diagrams
        [6622, Choose] = () => Variants(
            InVenn("q6622", 1942, "B", [L(1, 10), L(0), Is("@x0@*10+@x1@")]),
            InVenn("q6622", 1942, "A", [L(1, 10), L(4), Is("@x0@*10+@x1@")]),
            InVenn("q6622", 1943, "B", [L(1, 5), L(9), Is("@x0@*10+@x1@")]),
            InVenn("q6622", 1943, "C", [L(1, 5), L(6), Is("@x0@*10+@x1@")])),
        [6623, Choose] = () => Variants(
            InVenn("q6622", 1942, "C", [L(1, 10), L(5), Is("@x0@*10+@x1@")]),
            InVenn("q6622", 1942, "D", [L(1, 10), L(3), Is("@x0@*10+@x1@")]),
            InVenn("q6622", 1943, "A", [L(5, 10), L(1), Is("@x0@*10+@x1@")]),
            InVenn("q6622", 1943, "D", [L(5, 10), L(8), Is("@x0@*10+@x1@")])),

        // Place value
        [6730, Choose, Write] = () => Variants(
            Simple("q6730", [L(3, 10), L(3, 10), L(3, 10), L(3, 10)],
                correct: "#(@x3@*100000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#", wrong: ["#(@x3@*1000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#",
                    "#(@x3@*10000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#", "#(@x3@*100000)+(@x2@*10000)+(@x1@*10)+(@x0@*1)#"]),
            Simple("q6730_1", [L(3, 10), L(3, 10), L(3, 10), L(3, 10)],
                correct: "#(@x3@*1000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#", wrong: ["#(@x3@*100000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#",
                    "#(@x3@*10000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#", "#(@x3@*100000)+(@x2@*10000)+(@x1@*10)+(@x0@*1)#"]),
            Simple("q6730_2", [L(3, 10), L(3, 10), L(3, 10), L(3, 10)],
                correct: "#(@x3@*10000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#", wrong: ["#(@x3@*100000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#",
                    "#(@x3@*1000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#", "#(@x3@*100000)+(@x2@*10000)+(@x1@*10)+(@x0@*1)#"]),
            Simple("q6730_3", [L(3, 10), L(3, 10), L(3, 10), L(3, 10)],
                correct: "#(@x3@*100000)+(@x2@*10000)+(@x1@*10)+(@x0@*1)#", wrong: ["#(@x3@*100000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#",
                    "#(@x3@*1000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#", "#(@x3@*10000)+(@x2@*100)+(@x1@*10)+(@x0@*1)#"])),
        [6763, FillWhere] = () => BoxesWhere("q6763", 1090, boxes: 1,
            [L(1, 9), L(100000, 1000000, 100000), L(10000, 100000, 10000), L(1, 10), L(20, 100, 20),
                Is("#(9-@x0@)*1000#"), Is("#9*100#"), Is("#@x1@+@x2@+@x3@+@x4@+@x5@+@x6@#")],
            condition: "##@b0@isInt!@b0@>100000 and @b0@ < 1000000!(@b0@.IndexOf(4)%2) = 0!@b0@.IndexOf(3)-@b0@.IndexOf(2) = @x0@", example: "##@x7@"),

        // Comparing numbers
        [6731, Choose] = () => Variants(
            Simple("q6731", [L(501, 1000), L(100, 500), Is("#@x0@*10000#"), Is("#@x1@*10000#"), Is("#@x0@*1000#"), Is("#@x1@*1000#"),
                    Is("#@x0@*100#"), Is("#(((@x1@-(@x1@%100))/10)+(((@x1@%100)-(@x1@%10))*10)+(@x1@%10))*1000#")],
                correct: "##@x4@ > @x5@", wrong: ["##@x4@ < @x5@", "##@x2@ = @x3@", "##@x6@ > @x5@"]),
            Simple("q6731_2", [L(501, 1000), L(100, 500), Is("#@x0@*10000#"), Is("#@x1@*10000#"), Is("#@x0@*1000#"),
                    Is("#@x1@*1000#"), Is("#@x0@*100#"), Is("#((@x1@-(@x1@%100))+(((@x1@%100)-(@x1@%10))/10)+((@x1@%10)*10))*1000#")],
                correct: "##@x5@ < @x3@", wrong: ["##@x4@ > @x3@", "##@x2@ < @x3@", "##@x5@ = @x3@"]),
            Simple("q6731", [L(501, 1000), L(100, 500), Is("#@x0@*10000#"), Is("#@x1@*10000#"), Is("#@x0@*1000#"), Is("#@x1@*1000#"),
                    Is("#@x0@*100#"), Is("#((@x1@-(@x1@%100))+(((@x1@%100)-(@x1@%10))/10)+((@x1@%10)*10))*1000#")],
                correct: "##@x5@ < @x4@", wrong: ["##@x2@ = @x3@", "##@x7@ > @x4@", "##@x6@ > @x5@"])),
        [6734, Choose] = () => Simple("q6734", [L(70000, 99000), L(100000, 200000), L(200000, 300000), L(700000, 1000000)],
            correct: "##@x0@", wrong: ["##@x1@", "##@x2@", "##@x3@"], labels: ["#@x0@-500#", "#@x0@+500#"]),
        [6735, Choose] = () => Variants(
            Simple("q6735", [L(1000, 10000, 100), Is("#@x0@#"), Is("#@x0@#")], correct: "##=", wrong: ["##<", "##>", Neither]),
            Simple("q6735", [L(1000, 10000, 100), L(100, 1000, 10), Is("#@x0@+@x1@#")], correct: "##<", wrong: ["##=", "##>", Neither]),
            Simple("q6735", [L(1000, 10000, 100), L(100, 1000, 10), Is("#@x0@-@x1@#")], correct: "##>", wrong: ["##=", "##<", Neither])),
        [6736, Either] = () => Variants(
            Simple("q6736", [L(1, 6), L(1, 6), L(6, 10), L(6, 10), L(1, 10), L(1, 10)], correct: Word("q6736_1"), wrong: [Word("q6736_2")],
                picture: 3341, labels: ["#@x5@*100000 + @x4@*10000 + @x3@*1000 + @x2@*100 + @x1@*10 + @x0@#",
                    "#@x5@*100000 + @x4@*10000 + @x0@*1000 + @x1@*100 + @x2@*10 + @x3@#"]),
            Simple("q6736", [L(1, 6), L(1, 6), L(6, 10), L(6, 10), L(1, 10), L(1, 10)], correct: Word("q6736_2"), wrong: [Word("q6736_1")],
                picture: 3341, labels: ["#@x5@*100000 + @x4@*10000 + @x0@*1000 + @x1@*100 + @x2@*10 + @x3@#",
                    "#@x5@*100000 + @x4@*10000 + @x3@*1000 + @x2@*100 + @x1@*10 + @x0@#"])),
        [6737, Either] = () => Simple("q6737", [L(1, 6), L(6, 10)], correct: Word("q6737_1"), wrong: [Word("q6737_2")],
            picture: 3342, labels: ["#@x0@*1000 + @x1@*100 + @x1@*10#", "##@x1@"]),

        // Rounding numbers
        [6733, Choose] = () => Simple("q6733", [L(110000, 1000000, 10000), Is("#@x0@+3999#"), Is("#@x0@+5000#"), Is("#@x0@-5001#"), Is("#@x0@+9000#")],
            correct: "##@x1@", wrong: ["##@x2@", "##@x3@", "##@x4@"]),

        // Subtracting large numbers
        [6738, Choose, Write] = () => Simple("q6738", [L(1, 6), L(1, 6), L(6, 10), L(1, 6)],
            correct: "#@l0@-@l1@#", wrong: ["#(@l0@-@l1@)+100#", "#(@l0@-@l1@)-50#", "#(@l0@-@l1@)+200#"],
            picture: 3343, labels: ["#@x3@*10000 + @x2@*1000 + @x1@*100 + @x0@*10#", "#@x3@*10000 + @x0@*1000 + @x1@*100 + @x2@*10#"]),

        // The missing number
        [6732, Choose, Write] = () => Variants(
            MissingNumber("@x5@ + @x4@ = ◻ − @x1@", "@x0@", "#@x0@+100000#", "#@x0@-50000#", "@x3@"),
            MissingNumber("@x5@ + @x4@ = @x0@ − ◻", "@x1@", "#@x1@+50000#", "#@x1@+100000#", "#@x1@-50000#"),
            MissingNumber("@x5@ + ◻ = @x0@ − @x1@", "@x4@", "#@x4@-50000#", "#@x4@+100000#", "@x3@"),
            MissingNumber("◻ + @x4@ = @x0@ − @x1@", "@x5@", "#@x5@-50000#", "#@x5@+100000#", "@x3@")),
    };

    /// <summary>
    /// Both sides of the equation equal variable 3, because variable 5 is variable 3 minus variable
    /// 4. For example, 800000, 200000 and 30000 give 600000, 230000 and 370000, so 370000 + 230000
    /// = 800000 − 200000. Callers replace one term with the box and pass that same variable as
    /// correct. The smallest variable 5 is 650000 - 250000 - 290000 = 110000, so taking 50000 off a
    /// term still leaves a positive wrong answer. Variable 2 starts at 10000, which keeps variable
    /// 4 above 100000 and so stops variable 3 from matching the wrong answer variable 5 + 100000.
    /// </summary>
    static SimpleQuestion MissingNumber(string equation, string correct, params string[] wrong) =>
        Simple("q6732", [L(650000, 1000000, 50000), L(100000, 300000, 50000), L(10000, 50000, 10000), Is("#@x0@-@x1@#"), Is("#@x1@+@x2@#"), Is("#@x3@-@x4@#")],
            correct, wrong, labels: [$"##{equation}"]);

    /// <summary>In which part of a Venn diagram is variable 2?</summary>
    static SimpleQuestion InVenn(string key, int picture, string part, Variables vars)
        => Simple(key, vars, correct: $"##{part}", wrong: [.. new[] { "A", "B", "C", "D" }.Except([part]).Select(other => $"##{other}")], picture: picture);
}
