namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>Grade 1, units with few questions.</summary>
    static readonly Section Grade1More = new()
    {
        // Doubles
        [6886, Choose, Write] = () => Simple("q6886", [L(2, 10), Is("@x0@")],
            correct: "#@x0@+@x0@#", wrong: ["#@x0@+@x0@+1#", "#@x0@+@x0@+2#", "#@x0@+@x0@-1#"], picture: 2372, labels: ["##@x0@ + @x1@ = ـ"]),

        // Tens and ones
        [6764, Choose] = () => new FruitCountSimpleQuestion(Template("q6764", [L(30, 71, 10)], "#@x0@#", ["#@x0@+10#", "#@x0@-10#", "#@x0@/10#"],
            picture: 3364), countVarIndex: 0),
        [6765, Choose] = () => new FruitCountSimpleQuestion(Template("q6765", [L(20, 51, 10)], "#@x0@#", ["#@x0@+10#", "#@x0@-10#", "#@x0@/10#"],
            picture: 3365), countVarIndex: 0),
        [6766, Choose] = () => new FruitCountSimpleQuestion(Template("q6766", [L(20, 51, 10)], "#@x0@#", ["#@x0@+10#", "#@x0@-10#", "#@x0@/10#"],
            picture: 3366), countVarIndex: 0),
        [6767, Either] = () => new FruitCountSimpleQuestion(Template("q6767", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@+(@x0@*10)#")], "##@x2@",
            ["##@x3@"], picture: 2323), countVarIndex: 2),
        [6768, Fill] = () => new FruitCountSimpleQuestion(Template("q6768", [L(5, 10), L(2, 5), Is("#@x0@+(@x1@*10)#")], "##@x2@", [],
            picture: 3369, labels: [Word("q6768_1")], widget: 1091), countVarIndex: 2),
        [6769, Fill] = () => Boxes("q6769", 803, [L(2, 10), L(20, 81, 10), Is("#@x0@+@x1@#"), Is("#@x2@-10#"), Is("#@x2@-1#"), Is("#@x2@+1#"), Is("#@x2@+10#")],
            answers: ["##@x3@", "##@x4@"], labels: ["##@x2@", "##@x5@", "##@x6@"]),
        [6770, Choose] = () => Simple("q6770", OneOf([L(2, 6), L(1, 4), L(1), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@*10)+(@x2@*100)"),
                    Is("@x2@+(@x1@*10)+(@x0@*100)"), Is("@x0@+(@x1@*10)+((@x2@+1)*100)"), Is("(@x0@+@x2@)+(@x1@*10)*10")],
                [L(1, 3), L(2, 6), L(1, 3), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@*10)+(@x2@*100)"),
                    Is("@x2@+(@x1@*10)+(@x0@*100)"), Is("@x0@+(@x1@*10)+((@x2@+1)*100)"), Is("(@x0@+@x2@)+(@x1@*10)*10")],
                [L(1, 3), L(1, 3), L(2, 6), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@*10)+(@x2@*100)"),
                    Is("@x2@+(@x1@*10)+(@x0@*100)"), Is("@x0@+(@x1@*10)+((@x2@+1)*100)"), Is("(@x0@+@x2@)+(@x1@*10)*10")]),
            correct: "#@x4@#", wrong: ["#@x5@#", "#@x6@#", "#@x7@#"]),
    };
}
