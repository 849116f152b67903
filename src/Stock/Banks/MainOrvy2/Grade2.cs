/*
 * Builds second-grade questions on multiplication, division, shapes, place value and subtraction,
 * each behind a lambda keyed by id and format. A row lists random ranges and values derived with
 * Is, then refers to them by position as x0, x1 and so on; labels can combine them further and are
 * referred to as l0, l1. Groups serves the multiplication and division rows: it sets x0 to the
 * number of groups, x1 to the size of each and x2 to their product, takes the first fact as the
 * right answer and the rest as wrong ones. With 4 groups of 3, the right fact reads 4 × 3 = 12.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// Order carries meaning here. Row 6355 pairs its ninth-long size list with pictures 3073 to
    /// 3081 by index, so inserting a size shifts later pictures. Row 4377 swaps rectangle for
    /// pentagon when the answer is square or triangle, then drops the answer, leaving three wrong
    /// shapes. Subtraction rows derive the second number's tens as x2 + x3, which forces a borrow:
    /// 726 - 254 = 472. Boxes rows split results with remainders: 472 gives 2, then (72 - 2) / 10 =
    /// 7, then (472 - 72) / 100 = 4. Answers name labels by index, so keep the label order.
    /// </summary>
    static readonly Section Grade2 = new()
    {
        // Rows and columns
        [4331, Choose, Write] = () => Variants(
            Simple("q4331", [], correct: "#3*4#", wrong: ["#2*4#", "#3*3#", "#4*4#"], picture: 2002),
            Simple("q4331", [], correct: "#2*9#", wrong: ["#2*11#", "#1*10#", "#10*2#"], picture: 2003),
            Simple("q4331", [], correct: "#6*2#", wrong: ["#7*2*2#", "#8*2#", "#7*2#"], picture: 2004)),

        // Multiplying by 3
        [6354, Choose] = () => Variants(
            [.. Enumerable.Range(3067, 6).Select(
                    picture => Groups(picture, L(2, 7), each: 3, labels: ["#(@x0@+1)*@x0@#", "#(@x0@+2)*@x0@#"],
                        "@x0@ × @x1@ = @x2@", "#@x0@+1# × @x1@ = @l0@", "#@x0@+2# × @x1@ = @l1@", "6 × 3 = 9"))]),

        // Division practice
        [6355, Choose] = () => Variants(
            [.. new[] { 2, 2, 2, 3, 3, 5, 5, 4, 4 }.Select(
                    (each, i) => Groups(3073 + i, L(3, 6), each, labels: ["#@x1@+1#", "#@x0@*(@x1@+1)#"],
                        "@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "@x2@ ÷ @x1@ = @x0@\n@x0@ × @l0@ = @l1@",
                        "@x2@ ÷ @x1@ = #@x2@-@x1@#\n@x0@ × @l0@ = @l1@", "@x2@ ÷ @x1@ = @x0@\n@x0@ × @l0@ = #@x2@-1#"))]),

        // Mass
        [4335, Fill] = () => new Lesson1Q25("q4335", "746", ["q4335_1", "q4335_2", "q4335_3", "q4335_4", "q4335_5", "q4335_6", "q4335_7", "q4335_8"]),

        // Is it this shape?
        [4377, Choose] = () => Variants(
            [.. new[] { "circle", "rectangle", "triangle", "square" }.Select((shape, i) => Simple("q4377", [L(i)],
                        correct: Word(shape),
                        wrong: [.. new[] { "circle", shape is "square" or "triangle" ? "pentagon" : "rectangle", "triangle", "square" }
                            .Where(other => other != shape).Select(Word)],
                        picture: 2093))]),

        // Even and odd numbers
        [5541, Choose] = () => Simple("q5541", [L(100, 900, 2), Is("@x0@+2"), Is("@x1@+2"), Is("@x2@+2"),
                Is("@x3@+2"), Is("@x4@+2"), Is("(@x0@+1)"), Is("@x6@+2"), Is("@x7@+2"), Is("@x8@+2"), Is("@x9@+2")],
            correct: "##@x1@, @x2@, @x3@, @x4@", wrong: ["##@x2@, @x3@, @x4@, @x5@", "##@x1@, @x7@, @x8@, @x9@", "##@x7@, @x8@, @x9@, @x10@"]),
        [5542, Choose] = () => Simple("q5542", [L(100, 900, 2), Is("@x0@+2"), Is("@x1@+2"), Is("@x2@+2"), Is("@x3@+2"),
                Is("@x4@+2"), Is("(@x0@+1)"), Is("@x6@+2"), Is("@x7@+2"), Is("@x8@+2"), Is("@x9@+2"), Is("@x10@+2")],
            correct: "##@x7@, @x8@, @x9@, @x10@", wrong: ["##@x1@, @x2@, @x3@, @x4@", "##@x7@, @x3@, @x4@, @x5@", "##@x8@, @x9@, @x10@, @x11@"]),

        // Just before and just after
        [5538, Choose, Write] = () => Simple("q5538", [L(100, 900)],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"], picture: 2548, labels: ["#@x0@ - 1#", "#@x0@ + 1#"]),
        [5539, Choose] = () => Simple("q5539", [L(100, 900)],
            correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+2#", "#@x0@-2#"], picture: 2550, labels: ["#@x0@ + 1#"]),
        [5540, Choose] = () => Simple("q5540", [L(100, 900)],
            correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+1#", "#@x0@-2#"], picture: 2549, labels: ["#@x0@ - 1#"]),

        // The number line
        [4901, Choose] = () => Simple("q4901", [L(30, 43), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+4"), Is("@x0@+5"), Is("@x0@+6")],
            correct: "##@x3@, @x4@, @x5@", wrong: ["##@x4@, @x5@, @x6@", "##@x3@, @x4@, @x6@", "##@x2@, @x3@, @x4@"], picture: 2551),
        [4903, Choose] = () => Simple("q4903", [L(30, 43), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+4"), Is("@x0@+5"), Is("@x0@+6")],
            correct: "##@x3@, @x2@, @x1@", wrong: ["##@x3@, @x1@, @x0@", "##@x3@, @x2@, @x0@", "##@x2@, @x1@, @x0@"], picture: 2552),

        // Hundreds, tens and ones
        [5535, Choose, Write] = () => new NumberOfShapesSimpleQuestion(Template("q3337", [L(6, 10), L(6, 10), Is("@x0@+@x1@")], "##@x0@",
            ["#@x0@-1#", "#@x0@+2#", "#@x0@+1#"], picture: 2544), countVarIndex: [0, 1]),
        [5536, Choose, Write] = () => Simple("q5536", [L(100, 1000)],
            correct: "#@x0@#", wrong: ["#(@l4@*100)+(@l3@*10)+@l5@#", "#(@l4@*100)+(@l5@*10)+@l3@#", "#(@l3@*100)+(@l5@*10)+@l4@#"],
            picture: 2546, labels: [.. Words("q1477", "1 2 3"), Digit("@x0@", 100), Digit("@x0@", 10), "#@x0@%10#"]),
        [5537, Choose, Write] = () => Simple("q3339", [L(100, 1000)],
            correct: "#@x0@#", wrong: ["#(@l4@*100)+(@l3@*10)+@l5@#", "#(@l4@*100)+(@l5@*10)+@l3@#", "#(@l3@*100)+(@l5@*10)+@l4@#"],
            picture: 2547, labels: [.. Words("q1477", "1 2 3"), Digit("@x0@", 100), Digit("@x0@", 10), "#@x0@%10#"]),
        [5733, Either] = () => Simple("q1466", [L(100, 1000, 100), L(10, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@")],
            correct: Word("q1466_2"), wrong: [Word("q1466_1")], picture: 585, labels: ["#@x0@#", "#@x1@/10#", "#@x2@#", "#@x3@#"]),

        // Adding in your head
        [5767, Either] = () => Variants(
            Simple("q5767", [L(400, 601, 100), L(100, 301, 100), L(5, 10), L(1, 5), L(1, 5), L(5, 10)], correct: Yes, wrong: [No],
                labels: ["#(@x0@+(@x2@*10)+@x4@)#", "#(@x1@+(@x3@*10)+@x5@)#", "#(@x0@+(@x3@*10)+@x5@)#", "#(@x1@+(@x2@*10)+@x4@)#"]),
            Simple("q5767", [L(400, 601, 100), L(100, 301, 100), L(5, 10), L(1, 5), L(1, 5), L(5, 10)], correct: No, wrong: [Yes],
                labels: ["#(@x0@+(@x2@*10)+@x4@)#", "#(@x1@+(@x3@*10)+@x5@)#", "#(@x0@+(@x3@*10)+@x5@)#", "#(@x1@+(@x4@*10)+@x2@)#"])),

        // Subtracting with regrouping
        [3754, Choose, Write] = () => Simple("q1779",
            [L(600, 999, 100), L(100, 401, 100), L(10, 60, 10), L(10, 50, 10), Is("@x2@+@x3@"), L(4, 9), L(1, 4), Is("@x5@-@x6@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"],
            picture: 715, labels: ["#@x0@+@x2@+@x5@#", "#@x1@+@x4@+@x7@#", "#(@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@)#"]),
        [3755, Fill] = () => Boxes("q1908", 280, [L(600, 999, 100), L(100, 401, 100), L(10, 51, 10), L(10, 50, 10),
                Is("@x3@+@x2@"), L(1, 6), L(1, 4), Is("@x5@+@x6@"), Is("@x0@+@x2@+@x5@"), Is("@x1@+@x4@+@x7@")],
            answers: ["#@l9@#", "#@l10@#", "#@l11@#"],
            labels: ["#(@x8@)%10#", "#(((@x8@)%100)-((@x8@)%10))/10#", "#((@x8@)-((@x8@)%100))/100#", "#(@x9@)%10#",
                "#(((@x9@)%100)-((@x9@)%10))/10#", "#(((@x9@))-((@x9@)%100))/100#", Word("ones"), Word("tens"), Word("hundreds"),
                "#((@x8@)-(@x9@))%10#", "#((((@x8@)-(@x9@))%100)-(((@x8@)-(@x9@))%10))/10#", "#(((@x8@)-(@x9@))-(((@x8@)-(@x9@))%100))/100#"]),
        [3756, Fill] = () => Boxes("q1908", 295,
            [L(500, 999, 100), L(10, 51, 10), L(10, 50, 10), Is("@x1@+@x2@"), L(5, 10), L(1, 4), Is("@x4@-@x5@"), Is("@x0@+@x1@+@x4@"), Is("@x3@+@x6@")],
            answers: ["#@l8@#", "#@l9@#", "#@l10@#"],
            labels: ["#(@x7@)%10#", "#(((@x7@)%100)-((@x7@)%10))/10#", "#(((@x7@))-((@x7@)%100))/100#", "#(@x8@)%10#",
                "#(((@x8@)%100)-((@x8@)%10))/10#", Word("ones"), Word("tens"), Word("hundreds"), "#(@x7@-@x8@)%10#",
                "#(((@x7@-@x8@)%100)-((@x7@-@x8@)%10))/10#", "#(((@x7@-@x8@))-(((@x7@)-(@x8@))%100))/100#"]),
        [3757, Choose, Write] = () => Simple("q1903",
            [L(600, 999, 100), L(100, 401, 100), L(10, 60, 10), L(10, 50, 10), Is("@x2@+@x3@"), L(4, 9), L(1, 4), Is("@x5@-@x6@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"],
            picture: 756, labels: ["#@x0@+@x2@+@x5@#", "#@x1@+@x4@+@x7@#", "#(@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@)#"]),
        [3758, Choose, Write] = () => Simple("q1903",
            [L(600, 999, 100), L(100, 401, 100), L(10, 50, 10), L(10, 40, 10), Is("@x2@+@x3@"), L(1, 6), L(1, 4), Is("@x5@+@x6@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"],
            picture: 716, labels: ["#@x0@+@x2@+@x5@#", "#@x1@+@x4@+@x7@#", "#(@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@)#"]),
        [3759, Fill] = () => Boxes("q1721", 296,
            [L(600, 999, 100), L(100, 401, 100), L(10, 50, 10), L(10, 40, 10), Is("@x2@+@x3@"), L(1, 6), L(1, 4), Is("@x5@+@x6@")],
            answers: ["#@l0@#", "#@l1@#", "#@l8@#"],
            labels: ["#(@x0@+@x2@+@x5@)%10#", "#(((@x0@+@x2@+@x5@)%100)-((@x0@+@x2@+@x5@)%10))/10#", "#((@x0@+@x2@+@x5@)-((@x0@+@x2@+@x5@)%100))/100#",
                "#(@x1@+@x4@+@x7@)%10#", "#(((@x1@+@x4@+@x7@)%100)-((@x1@+@x4@+@x7@)%10))/10#", "#((@x1@+@x4@+@x7@)-((@x1@+@x4@+@x7@)%100))/100#",
                "#((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10#", "#((((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100)-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10))/10#",
                "#(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100))/100#"]),
        [3760, Fill] = () => Boxes("q1721", 297,
            [L(600, 999, 100), L(100, 401, 100), L(10, 60, 10), L(10, 50, 10), Is("@x2@+@x3@"), L(4, 9), L(1, 4), Is("@x5@-@x6@")],
            answers: ["##@l1@", "##@l3@", "##@l8@"],
            labels: ["#(@x0@+@x2@+@x5@)%10#", "#(((@x0@+@x2@+@x5@)%100)-((@x0@+@x2@+@x5@)%10))/10#", "#((@x0@+@x2@+@x5@)-((@x0@+@x2@+@x5@)%100))/100#",
                "#(@x1@+@x4@+@x7@)%10#", "#(((@x1@+@x4@+@x7@)%100)-((@x1@+@x4@+@x7@)%10))/10#", "#((@x1@+@x4@+@x7@)-((@x1@+@x4@+@x7@)%100))/100#",
                "#((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10#", "#((((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100)-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10))/10#",
                "#(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100))/100#"]),
    };

    /// <summary>Which facts fit a picture of equal groups? The first answer is right. The labels are numbers for the wrong ones.</summary>
    static NumberOfShapesSimpleQuestion Groups(int picture, Limitation groups, int each, string[] labels, params string[] facts) =>
        new(Template("q6354", [groups, L(each), Is("@x0@*@x1@")], facts[0], facts[1..], picture: picture, labels: labels), countVarIndex: [0]);
}
