namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 2, fractions and shapes.</summary>
    static readonly Section Grade2FractionsAndShapes = new()
    {
        // Colouring fractions
        [4175, Shade] = () => ShadedPart("q4175", [L(61), L(6)], part: "@x0@", whole: "@x1@", answers: ["1", "2", "2", "2", "2", "2"]),
        [4176, Shade] = () => ShadedPart("q4176", [L(62), L(5)], part: "@x0@", whole: "@x1@", answers: ["1", "2", "2", "2", "2", "2"]),
        [4224, Shade] = () => ShadedPart("q4224", [L(63), L(9)], part: "@x0@", whole: "@x1@", answers: ["1", "2", "2", "2", "2", "2"]),
        [4225, Shade] = () => ShadedPart("q4225", [L(64), L(8)], part: "@x0@", whole: "@x1@", answers: ["1", "2", "2", "2", "2", "2"]),

        // Solid shapes
        [4260, Choose] = () => Simple("q4260", [], correct: Word("pyramid"), wrong: [Word("cylinder"), Word("sphere"), Word("cone")], picture: 1946),

        // Flat shapes
        [4343, Choose] = () => Simple("q4343", [], correct: Word("q4343_3"), wrong: [Word("q4343_4S"), Word("q4343_6"), Word("q4343_5")], picture: 2030),
        [4344, Choose] = () => Simple("q4344", [], correct: Word("q4343_4S"), wrong: [Word("q4343_3"), Word("q4343_6"), Word("q4343_5")], picture: 2031),
        [4345, Choose] = () => Simple("q4345", [], correct: Word("q4343_6"), wrong: [Word("q4343_3"), Word("q4343_4R"), Word("q4343_5")], picture: 2032),
        [4346, Choose] = () => Simple("q4346", [], correct: Word("q4343_5"), wrong: [Word("q4343_3"), Word("q4343_4R"), Word("q4343_6")], picture: 2033),
        [4347, Choose] = () => Simple("q4347", [], correct: Word("q4343_1"), wrong: [Word("q4343_3"), Word("q4343_4S"), Word("q4343_5")], picture: 2034),
        [4348, Choose] = () => Simple("q4348", [], correct: Word("q4343_4R"), wrong: [Word("q4343_3"), Word("q4343_1"), Word("q4343_5")], picture: 2035),

        // Choosing the shape
        [2290, Either] = () => Simple("q2290", [], correct: "##A", wrong: ["##B"], picture: 943),
        [2291, Either] = () => Simple("q2291", [], correct: "##A", wrong: ["##B"], picture: 944),
        [2292, Either] = () => Simple("q2292", [], correct: "##B", wrong: ["##A"], picture: 945),
        [2293, Either] = () => Simple("q2293", [], correct: "##A", wrong: ["##B"], picture: 946),
        [2294, Either] = () => Simple("q2294", [], correct: "##B", wrong: ["##A"], picture: 947),
        [2295, Either] = () => Simple("q2295", [], correct: "##B", wrong: ["##A"], picture: 948),
        [2296, Choose] = () => Simple("q2296", [], correct: "##A", wrong: ["##B", "##C", Neither], picture: 949),
        [2297, Choose] = () => Simple("q2297", [], correct: "##C", wrong: ["##B", "##A", Neither], picture: 950),
        [2298, Choose] = () => Simple("q2298", [], correct: "##D", wrong: ["##B", "##A", "##C"], picture: 951),
        [2299, Choose] = () => Simple("q2299", [], correct: "##C", wrong: ["##B", "##A", "##D"], picture: 952),
    };
}
