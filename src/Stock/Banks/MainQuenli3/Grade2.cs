/*
 * Builds a table of question factories on measuring and on splitting numbers into hundreds, tens
 * and ones. Calling an entry's lambda builds its question, and the missing-part entry picks among
 * three variants made by MissingPart. That helper keeps the three digits in separate bands, 1 to
 * 3, 4 to 6 and 7 to 9, so wrong answers that borrow another part's digit differ from the right
 * one: with 700, 40 and 3, the missing 700 competes with 7000, 300 and 400.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    /// <summary>
    /// Placeholders count from zero, so inserting a variable or label shifts later references. In
    /// 6719 the wrong answers reuse labels 1 to 3, the hundreds, tens and ones digits: 352 gives
    /// 532, 325 and 235.
    /// </summary>
    static readonly Section Grade2 = new()
    {
        // Mass
        [6629, Either] = () => Simple("q6629", [], correct: "##kg", wrong: ["##g"], picture: 3271),

        // Hundreds, tens and ones
        [6718, FillInAnyOrder] = () => Boxes("q6718", 1079, [L(1, 10), L(10, 100, 10), L(100, 1000, 100), Is("#@x0@+@x1@+@x2@#")],
            answers: ["##@x2@", "##@x1@", "##@x0@"], labels: ["##@x3@"]),
        [6719, Choose, Write] = () => Simple("q6719", [L(100, 1000)],
            correct: "#@x0@#", wrong: ["#(@l2@*100)+(@l1@*10)+@l3@#", "#(@l1@*100)+(@l3@*10)+@l2@#", "#(@l3@*100)+(@l1@*10)+@l2@#"],
            labels: ["#@x0@#", "#(@x0@-(@x0@%100))/100#", "#((@x0@%100)-(@x0@%10))/10#", "#@x0@%10#", "#((@x0@-(@x0@%100))/100)+(@x0@%10)#"]),
        [6720, Choose, Write] = () => Variants(
            MissingPart("◻ + @x1@ + @x0@", "@x2@", "#@x2@*10#", "#@x0@*100#", "#@x1@*10#"),
            MissingPart("@x2@ + ◻ + @x0@", "@x1@", "#@x1@*10#", "#@x2@/10#", "#@x0@*10#"),
            MissingPart("@x2@ + @x1@ + ◻", "@x0@", "#@x0@*10#", "#@x2@/100#", "#@x1@/10#")),
        [6721, FillInAnyOrder] = () => Boxes("q6718", 1079, [L(1, 10), L(10, 100, 10), L(100, 1000, 100), Is("#@x0@+@x1@+@x2@#")],
            answers: ["##@x2@", "##@x1@", "##@x0@"], labels: ["##@x3@"]),
        [6723, Choose, Write] = () => new CounterClass3Unit1Lesson1(true, 1),
        [6724, Choose, Write] = () => new ForkClass3Unit1Lesson1(true, 2),
    };

    /// <summary>Ones, tens and hundreds, all with different digits.</summary>
    static SimpleQuestion MissingPart(string sum, string correct, params string[] wrong) =>
        Simple("q6720", OneOf([L(1, 4), L(40, 70, 10), L(700, 1000, 100), Is("#@x0@+@x1@+@x2@#")],
                [L(4, 7), L(10, 40, 10), L(700, 1000, 100), Is("#@x0@+@x1@+@x2@#")], [L(7, 10), L(40, 70, 10), L(100, 400, 100), Is("#@x0@+@x1@+@x2@#")]),
            correct, wrong, labels: [$"##@x3@ = {sum}"]);
}
