/*
 * Builds Grade 2 questions on shaded parts, solid and flat shapes, and picking a shape by letter.
 * Each entry maps a question id and an answer mode to a lambda, so the values and options are put
 * together when the lambda is called, not when the static table is filled. Simple makes one
 * question from a text key, a right answer and wrong ones, and Variants groups several such
 * questions under one id.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// The picture decides which option is right, so picture and correct answer must change
    /// together: in 2290 picture 943 goes with A and 33923 with B, under the same text. Ids 4343 to
    /// 4348 share the text q4343 and differ by picture and options. A square is also a rectangle,
    /// so the square question leaves out rectangle and the rectangle question leaves out square;
    /// adding either would give two defensible answers.
    /// </summary>
    static readonly Section Grade2FractionsAndShapes = new()
    {
        // Colouring fractions
        [4175, Shade] = () => ShadedPart("q4175", [L(61), L(6)], correct: "1"),
        [4176, Shade] = () => ShadedPart("q4176", [L(62), L(5)], correct: "1"),
        [4224, Shade] = () => ShadedPart("q4224", [L(63), L(9)], correct: "1"),
        [4225, Shade] = () => ShadedPart("q4225", [L(64), L(8)], correct: "1"),

        // Solid shapes
        [4260, Choose] = () => Simple("q4260", [], correct: Word("pyramid"), wrong: [Word("cylinder"), Word("sphere"), Word("cone")], picture: 1946),

        // Flat shapes
        [4343, Choose] = () => Simple("q4343", [], correct: Word("triangle"), wrong: [Word("square"), Word("hexagon"), Word("pentagon")], picture: 2030),
        [4344, Choose] = () => Simple("q4343", [], correct: Word("square"), wrong: [Word("triangle"), Word("hexagon"), Word("pentagon")], picture: 2031),
        [4345, Choose] = () => Simple("q4343", [], correct: Word("hexagon"), wrong: [Word("triangle"), Word("rectangle"), Word("pentagon")], picture: 2032),
        [4346, Choose] = () => Simple("q4343", [], correct: Word("pentagon"), wrong: [Word("triangle"), Word("rectangle"), Word("hexagon")], picture: 2033),
        [4347, Choose] = () => Simple("q4343", [], correct: Word("circle"), wrong: [Word("triangle"), Word("square"), Word("pentagon")], picture: 2034),
        [4348, Choose] = () => Simple("q4343", [], correct: Word("rectangle"), wrong: [Word("triangle"), Word("circle"), Word("pentagon")], picture: 2035),

        // Choosing the shape
        [2290, Either] = () => Variants(
            Simple("q2290", [], correct: "##A", wrong: ["##B"], picture: 943),
            Simple("q2290", [], correct: "##B", wrong: ["##A"], picture: 33923)),
        [2291, Either] = () => Variants(
            Simple("q2291", [], correct: "##A", wrong: ["##B"], picture: 944),
            Simple("q2291", [], correct: "##B", wrong: ["##A"], picture: 33924)),
        [2292, Either] = () => Simple("q2292", [], correct: "##B", wrong: ["##A"], picture: 945),
        [2293, Either] = () => Variants(
            Simple("q2293", [], correct: "##A", wrong: ["##B"], picture: 946),
            Simple("q2293", [], correct: "##B", wrong: ["##A"], picture: 33925)),
        [2294, Either] = () => Simple("q2294", [], correct: "##B", wrong: ["##A"], picture: 947),
        [2295, Either] = () => Simple("q2295", [], correct: "##B", wrong: ["##A"], picture: 948),
        [2296, Choose] = () => Simple("q2296", [], correct: "##A", wrong: ["##B", "##C", Neither], picture: 949),
        [2297, Choose] = () => Variants(
            Simple("q2297", [], correct: "##C", wrong: ["##B", "##A", Neither], picture: 950),
            Simple("q2297", [], correct: "##A", wrong: ["##B", "##C", Neither], picture: 33926)),
        [2298, Choose] = () => Simple("q2298", [], correct: "##D", wrong: ["##B", "##A", "##C"], picture: 951),
        [2299, Choose] = () => Simple("q2299", [], correct: "##C", wrong: ["##B", "##A", "##D"], picture: 952),
    };
}
