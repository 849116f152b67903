using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    static readonly Section Grade3 = new()
    {
        // Adding a three-digit number
        [3753, Choose, Write] = () => Simple("q3753", [L(1100, 1500, 100), L(100, 600, 100), L(96, 100), Is("@x1@+@x2@")],
            correct: "#@x0@ + @x3@#", wrong: ["#@x0@ + @x3@ - 100#", "#@x0@ + @x3@ + 10#", "@x0@ + @x3@ + 100"], picture: 504, labels: ["#@x0@#", "#@x3@#"]),

        // Showing numbers
        [1644, Choose, Write] = () => new BoxesClass3Unit1Lesson1(),
        [1645, Choose, Write] = () => new CounterClass3Unit1Lesson1(false, 0),
        [1654, Choose, Write] = () => new ForkClass3Unit1Lesson1(false, 0),
        [3354, Either] = () => Variants(
            new FormQuestions(Template("q3354_1", [L(1, 3), L(3, 5), L(1, 5), L(1, 6)], Word("smallWrong"), [Word("smallCorrect")],
                picture: 1632, labels: ["(@x0@*100)+(@x1@*1000)+(@x2@*10)+@x3@"])),
            new FormQuestions(Template("q3354_2", [L(1, 3), L(3, 5), L(1, 5), L(1, 6)], Word("smallCorrect"), [Word("smallWrong")],
                picture: 1632, labels: ["(@x0@*1000)+(@x1@*100)+(@x2@*10)+@x3@"]))),
        [3380, Choose, Write] = () => new FormQuestions(Template("q3380", [L(1, 7)], "#@x0@*100#", ["#@x0@*1000#", "#@x0@*10#", "#(@x0@+1)*100#"],
            picture: 1645)),

        // Place value
        [3299, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3299", [L(1000), L(900), L(30, 61, 10), L(7, 10), Is("@x0@+@x1@+@x2@+@x3@")],
            "#@x0@+@x1@+@x2@+@x3@#", ["#@x0@+@x1@+(@x2@/10)+(@x3@*10)#", "#(@x0@/10)+(@x1@*10)+@x2@+@x3@#", "#(@x0@/10)+(@x1@*10)+(@x2@/10)+(@x3@*10)#"])),
        [3300, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3300",
            [L(6000, 9001, 1000), L(100, 501, 100), L(10, 51, 10), L(6, 10), Is("@x0@+@x1@+@x2@+@x3@")], "#@x0@+@x1@+@x2@+@x3@#",
            ["#@x0@+@x1@+(@x2@/10)+(@x3@*10)#", "#(@x0@/10)+(@x1@*10)+@x2@+@x3@#", "#(@x0@/10)+(@x1@*10)+(@x2@/10)+(@x3@*10)#"])),
        [3355, Write] = () => Simple("q3355", [L(2000, 10000)], correct: "@x0@", wrong: ["@x0@+1", "@x0@+2", "@x0@+3"]),

        // Comparing numbers
        [3356, Choose] = () => Variants(
            Simple("q3356_1", [L(2000, 10000)], correct: "@x0@+1", wrong: ["@x0@-1", "@x0@-10", "@x0@-11"], picture: 1633, labels: ["@x0@"]),
            Simple("q3356_2", [L(2000, 10000)], correct: "@x0@-1", wrong: ["@x0@+1", "@x0@+10", "@x0@+11"], picture: 1634, labels: ["@x0@"])),

        // Two ways to write digits
        [1684, Choose] = () => new indianNumbersClass3Unit1Lesson7(),
        [1743, Choose] = () => new ArabicNumbersClass3Unit1Lesson7(),

        // Multiplying by 2
        [3884, Choose, Write] = () => Simple("q3884", [L(1, 7).Counted("q3884_two", "q3884_more", "q3884_one")],
            correct: "#@x0@*2#", wrong: ["#(@x0@+1)*2#", "#(@x0@+2)*2#", "#(@x0@+3)*2#"], picture: 3884),

        // Multiplying by 10
        [3690, Choose] = () => Variants(
            Simple("q3690_1", [], correct: "##3 + 10", wrong: ["##3 × 10", "##10 + 10 + 10", Neither], picture: 732),
            Simple("q3690_2", [], correct: "##4 + 10", wrong: ["##4 × 10", "##10 + 10 + 10 + 10", Neither], picture: 732),
            Simple("q3690_3", [], correct: "##5 + 10", wrong: ["##5 × 10", "##10 + 10 + 10 + 10 + 10", Neither], picture: 732),
            Simple("q3690_4", [], correct: "##6 + 10", wrong: ["##6 × 10", "##10 + 10 + 10 + 10 + 10 + 10", Neither], picture: 732)),
        [3699, Fill] = () => new ForkQuestions(Template("q3699", [L(1, 8)], "@x0@", ["@x0@*10"], picture: 1680, widget: 547, boxes: 2)),

        // Splitting to multiply
        [2233, Fill] = () => new Lesson3_1(),
        [2234, Choose] = () => new Lesson3_2(),
        [2246, Choose, Write] = () => Simple("q2246", [L(3, 10), L(11, 25)],
            correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#@x1@ - @x0@#", "#(@x0@ - 1) * @x1@#"], picture: 3083),
        [2247, Choose, Write] = () => Simple("q2247", [L(3, 10), L(11, 25)],
            correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#@x1@ - @x0@#", "#(@x0@ - 1) * @x1@#"], picture: 3084),
        [2248, Choose, Write] = () => Simple("q2248", [L(3, 10), L(11, 25)],
            correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#@x1@ - @x0@#", "#(@x0@ - 1) * @x1@#"], picture: 3085),

        // Parts of a whole
        [4253, Choose] = () => Variants(
            Simple("q4253_1", [], correct: "##C", wrong: ["##B", "##A", Neither], picture: 1917),
            Simple("q4253_2", [], correct: "##A", wrong: ["##B", "##C", Neither], picture: 1918),
            Simple("q4253_3", [], correct: "##B", wrong: ["##A", "##C", Neither], picture: 1919)),
        [4254, Choose] = () => Variants(
            Simple("q4254_1", [], correct: "##B", wrong: ["##C", "##A", Neither], picture: 1920),
            Simple("q4254_2", [], correct: "##A", wrong: ["##B", "##C", Neither], picture: 1921),
            Simple("q4254_3", [], correct: "##C", wrong: ["##A", "##B", Neither], picture: 1922)),
        [4255, Choose] = () => Variants(
            Simple("q4255_1", [], correct: "##D", wrong: ["##C", "##A", "##B"], picture: 1923),
            Simple("q4255_2", [], correct: "##C", wrong: ["##B", "##A", "##D"], picture: 1924),
            Simple("q4255_3", [], correct: "##B", wrong: ["##A", "##C", "##D"], picture: 1925),
            Simple("q4255_4", [], correct: "##A", wrong: ["##C", "##B", "##D"], picture: 1926)),
        [4258, Choose] = () => Variants(
            Simple("q4258_1", [], correct: "##C", wrong: ["##D", "##A", "##B"], picture: 1929),
            Simple("q4258_2", [], correct: "##D", wrong: ["##B", "##A", "##C"], picture: 1930),
            Simple("q4258_3", [], correct: "##B", wrong: ["##A", "##C", "##D"], picture: 1931),
            Simple("q4258_4", [], correct: "##A", wrong: ["##C", "##B", "##D"], picture: 1932)),
        [4259, Fill] = () => Boxes("q4259", 732, [L(3, 9)], answers: ["1", "#@x0@+1#"]),

        // Pictograms
        [3636, Fill] = () => Boxes("q3636", 223, [L(2, 10, 2)], answers: ["#@l0@+@l1@+@l2@#", "#@x0@#", "#(@l0@+@l1@+@l2@)/@l2@#"],
            labels: ["#@x0@*100/2#", "#@x0@*10#", "#@x0@#", "#@x0@#"]),
        [3936, Choose, Write] = () => Variants(HatsSold("q3936_1", "@x0@"), HatsSold("q3936_2", "@x1@"), HatsSold("q3936_3", "@x2@")),
    };
    /// <summary>Each hat of the graph stands for four.</summary>
    static FormQuestions HatsSold(string text, string hats) =>
        new(Template(text, [L(1, 6), L(1, 6), L(1, 6)], $"{hats}*4", [$"{hats}*3", $"{hats}*2", $"{hats}*5"],
            picture: 1766, labels: [.. Words("q3936", "day a b c"), Word("q3636_key1")]));
}
