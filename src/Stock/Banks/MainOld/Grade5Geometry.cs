/*
 * Supplies the geometry questions of MainOld, on polygons, triangles, quadrilaterals and
 * translation, as functions stored under a number and an answer kind. Drawn or computed shapes are
 * left to topic classes, some of which take a number that selects a form, as Eng816 does for 39
 * and 2805. The true-or-false questions are written out here with a fixed text, one correct word
 * and one wrong word. Where Variants is used, its candidate questions are all constructed before
 * it is called, so each must be valid by itself.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade5Geometry = new()
    {
        // Regular polygons
        [23, Either] = () => new Eng812(1),
        [39, Choose] = () => new Eng816(1),
        [40, Choose] = () => new Eng818(),
        [589, Either] = () => Simple("q589", [], correct: Word("q589_1"), wrong: [Word("q589_2")], picture: 168),
        [2803, Either] = () => Variants(
            new ImageChangerSimpleQuestion(Template("q2803", [L(0, 2)], Word("no12"), [Word("yes12")], picture: 3461), Index: 0),
            new ImageChangerSimpleQuestion(Template("q2803", [L(0, 2)], Word("no12"), [Word("yes12")], picture: 3462), Index: 0),
            new ImageChangerSimpleQuestion(Template("q2803", [L(0, 2)], Word("yes12"), [Word("no12")], picture: 3463), Index: 0),
            new ImageChangerSimpleQuestion(Template("q2803", [L(0, 2)], Word("yes12"), [Word("no12")], picture: 3464), Index: 0)),
        [2805, Choose] = () => new Eng816(2),

        // Triangles and their sides
        [34, Choose] = () => new Eng829(),
        [35, Choose] = () => new Eng827(),
        [41, Either] = () => new Eng826(),
        [43, Choose] = () => new Eng8212(),
        [44, Choose] = () => new Eng8215(),
        [49, Choose] = () => new Eng828(),
        [50, Choose] = () => new Eng8210(),
        [51, Choose] = () => new Eng8211(),
        [52, Choose, Write] = () => new Eng825(),

        // Triangles and their angles
        [46, Choose] = () => new Eng838(),
        [47, Choose] = () => Variants(new Eng834(1), new Eng834(2)),
        [48, Choose] = () => new Eng839(),
        [583, Either] = () => Simple("q583", [], correct: Yes, wrong: [No], picture: 167),
        [584, Either] = () => Simple("q584", [], correct: Word("wrong0"), wrong: [Word("correct0")]),
        [585, Either] = () => Simple("q585", [], correct: Word("correct0"), wrong: [Word("wrong0")]),
        [586, Either] = () => Simple("q586", [], correct: Word("correct0"), wrong: [Word("wrong0")]),
        [587, Either] = () => Simple("q587", [], correct: Yes, wrong: [No]),
        [588, Either] = () => Simple("q588", [L(20, 45), Is("#89 - @x0@#")], correct: Word("q588_2"), wrong: [Word("q588_1")]),

        // Quadrilaterals
        [30, Choose] = () => new Eng844(),
        [31, Choose] = () => new Eng846(),
        [32, Choose] = () => new Eng854(),
        [33, Choose] = () => new Eng856(),
        [36, Choose] = () => new Eng8510(),

        // Translation
        [37, Choose] = () => new Eng8612(),
        [38, Choose] = () => new Eng866(),
        [594, MoveShape] = () => new EngShift1(),
        [595, Either] = () => Simple("q595", [L(5, 9), L(3), L(1, 5), L(3, 8)],
            correct: Word("wrong0"), wrong: [Word("correct0")], labels: ["#@x2@ + 2#", "#@x3@#", "#@x2@#", "#@x3@#"]),
    };
}
