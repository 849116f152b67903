/*
 * Registers questions on fractions, solid shapes and flat shapes in one static Section by
 * assigning through its indexer. The index holds the question number and one or two answer modes;
 * the value is a lambda, so words, variables and picture numbers are put together only when that
 * lambda is called, and anew on each call. Each lambda hands a text key, variables and answers to
 * a builder such as Simple, Boxes, ShadedPart or Fraction, and Variants groups two built questions
 * under one number. Entries with Either give exactly one wrong answer, those with Choose or
 * ChooseFormula three or five.
 */
namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// The answers are written by hand and have to agree with the picture and with one another.
    /// Picture 139 is the pyramid in 480 and has the counts 5, 5 and 8 in 491, 497 and 503, the
    /// same numbers that 508 gives for the word pyramid. The text key need not match the number:
    /// 484 uses q480, so a change to that text reaches several entries. In 473 both variants keep
    /// picture 133 and the denominator decides: 5 is correct, and 6..10 never contains 5. Adding
    /// rectangular prism to the wrong words of 486 would offer a second true answer, as a cube is
    /// one.
    /// </summary>
    static readonly Section Grade2FractionsAndShapes = new()
    {
        // Unit fractions
        [467, Shade] = () => ShadedPart("q467", [L(1), L(8)], correct: "1"),
        [468, Shade] = () => ShadedPart("q468", [L(2), L(4)], correct: "1"),
        [469, Shade] = () => ShadedPart("q469", [L(3), L(7)], correct: "1"),
        [470, Fill] = () => Boxes("q470", 363, [], answers: ["1", "10"]),
        [471, Fill] = () => Boxes("q471", 364, [], answers: ["1", "3"]),
        [472, Fill] = () => Boxes("q472", 365, [], answers: ["1", "6"]),
        [473, Either] = () => Variants(
            Fraction("q473", [F(0, 1, 5)], correct: Word("correct"), wrong: [Word("wrong")], picture: 133),
            Fraction("q473", [F(0, 1, 6..10)], correct: Word("wrong"), wrong: [Word("correct")], picture: 133)),
        [474, ChooseFormula] = () => Fraction("q474", [F(0, 1, 8), F(0, 1, 7), F(0, 1, 6), F(0, 1, 5), F(0, 1, 9), F(0, 1, 10)],
            correct: "@f0@", wrong: ["@f1@", "@f2@", "@f3@", "@f4@", "@f5@"], picture: 134),
        [771, Fill] = () => Boxes("q470", 366, [], answers: ["1", "6"]),
        [772, Fill] = () => Boxes("q470", 367, [], answers: ["1", "9"]),

        // Colouring fractions
        [465, Shade] = () => ShadedPart("q465", [L(2), L(3, 10)], correct: "1"),
        [475, Shade] = () => ShadedPart("q475", [L(4), L(3, 11)], correct: "1"),
        [476, Fill] = () => Boxes("q476", 368, [], answers: ["1", "6"]),
        [477, Fill] = () => Boxes("q476", 369, [], answers: ["1", "8"]),
        [478, Fill] = () => Boxes("q476", 370, [], answers: ["1", "5"]),
        [479, ChooseFormula] = () => Fraction("q476", [F(0, 1, 4), F(0, 1, 3), F(0, 1, 5), F(0, 1, 6), F(0, 1, 7), F(0, 1, 8)],
            correct: "@f5@", wrong: ["@f1@", "@f2@", "@f3@", "@f4@", "@f0@"], picture: 138),
        [773, Shade] = () => ShadedPart("q475", [L(5), L(3, 11)], correct: "1"),
        [774, Shade] = () => ShadedPart("q475", [L(6), L(3, 11)], correct: "1"),
        [775, Shade] = () => ShadedPart("q475", [L(7), L(3, 11)], correct: "1"),
        [776, Shade] = () => ShadedPart("q475", [L(8), L(3, 11)], correct: "1"),
        [777, Shade] = () => ShadedPart("q475", [L(9), L(3, 11)], correct: "1"),

        // Solid shapes
        [480, Choose] = () => Simple("q480", [],
            correct: Word("pyramid"), wrong: [Word("sphere"), Word("cone"), Word("rectangular prism"), Word("cylinder"), Word("cube")], picture: 139),
        [481, Choose] = () => Simple("q480", [],
            correct: Word("cone"), wrong: [Word("sphere"), Word("pyramid"), Word("rectangular prism"), Word("cylinder"), Word("cube")], picture: 140),
        [482, Choose] = () => Simple("q480", [],
            correct: Word("cylinder"), wrong: [Word("sphere"), Word("pyramid"), Word("rectangular prism"), Word("cone"), Word("cube")], picture: 141),
        [483, Choose] = () => Simple("q480_1", [],
            correct: Word("cylinder"), wrong: [Word("sphere"), Word("pyramid"), Word("rectangular prism"), Word("cone"), Word("cube")], picture: 142),
        [484, Choose] = () => Simple("q480", [],
            correct: Word("sphere"), wrong: [Word("rectangular prism"), Word("pyramid"), Word("cylinder"), Word("cone"), Word("cube")], picture: 143),
        [485, Choose] = () => Simple("q480", [],
            correct: Word("rectangular prism"), wrong: [Word("sphere"), Word("pyramid"), Word("cylinder"), Word("cone"), Word("cube")], picture: 144),
        [486, Choose] = () => Simple("q480", [], correct: Word("cube"), wrong: [Word("sphere"), Word("pyramid"), Word("cylinder")], picture: 145),
        [487, Either] = () => Simple("q487", [], correct: Word("q487_curved"), wrong: [Word("q487_flat")], picture: 146),
        [488, Either] = () => Simple("q487", [], correct: Word("q487_curved"), wrong: [Word("q487_flat")], picture: 147),
        [489, Either] = () => Simple("q487", [], correct: Word("q487_flat"), wrong: [Word("q487_curved")], picture: 148),
        [778, Choose] = () => Simple("q778", [], correct: Word("sphere"), wrong: [Word("cube"), Word("pyramid"), Word("cone")], picture: 297),
        [779, Choose] = () => Simple("q779", [], correct: Word("cone"), wrong: [Word("cube"), Word("pyramid"), Word("sphere")], picture: 297),

        // Faces, edges and corners
        [490, Choose, Write] = () => Simple("q490", [], correct: "2", wrong: ["0", "1", "3", "6", "5"], picture: 149),
        [491, Choose, Write] = () => Simple("q490", [], correct: "5", wrong: ["0", "1", "3", "6", "2"], picture: 139),
        [492, Choose, Write] = () => Simple("q490", [], correct: "1", wrong: ["0", "2", "3", "6", "5"], picture: 140),
        [493, Choose, Write] = () => Simple("q490", [], correct: "0", wrong: ["1", "2", "3", "6", "5"], picture: 143),
        [494, Choose, Write] = () => Simple("q490", [], correct: "6", wrong: ["1", "2", "3", "0", "5"], picture: 144),
        [495, Choose, Write] = () => Simple("q490", [], correct: "6", wrong: ["1", "2", "3", "0", "5"], picture: 145),
        [496, Choose, Write] = () => Simple("q491", [], correct: "0", wrong: ["2", "1", "3", "8", "5"], picture: 149),
        [497, Choose, Write] = () => Simple("q491", [], correct: "5", wrong: ["0", "1", "3", "8", "2"], picture: 139),
        [498, Choose, Write] = () => Simple("q491", [], correct: "1", wrong: ["0", "2", "3", "8", "5"], picture: 140),
        [499, Choose, Write] = () => Simple("q491", [], correct: "0", wrong: ["1", "2", "3", "8", "5"], picture: 143),
        [500, Choose, Write] = () => Simple("q491", [], correct: "8", wrong: ["1", "2", "3", "0", "5"], picture: 144),
        [501, Choose, Write] = () => Simple("q491", [], correct: "8", wrong: ["1", "2", "3", "0", "5"], picture: 145),
        [502, Choose, Write] = () => Simple("q492", [], correct: "0", wrong: ["2", "1", "3", "8", "4"], picture: 149),
        [503, Choose, Write] = () => Simple("q492", [], correct: "8", wrong: ["0", "1", "3", "5", "2"], picture: 139),
        [504, Choose, Write] = () => Simple("q492", [], correct: "0", wrong: ["1", "2", "3", "8", "4"], picture: 140),
        [505, Choose, Write] = () => Simple("q492", [], correct: "0", wrong: ["1", "2", "3", "8", "4"], picture: 143),
        [506, Choose, Write] = () => Simple("q492", [], correct: "12", wrong: ["8", "16", "10", "14", "4"], picture: 144),
        [507, Choose, Write] = () => Simple("q492", [], correct: "12", wrong: ["8", "16", "10", "14", "4"], picture: 145),
        [508, Choose] = () => Simple("q508", [L(5), L(5), L(8)],
            correct: Word("pyramid"), wrong: [Word("sphere"), Word("cube"), Word("cylinder"), Word("cone"), Word("rectangular prism")]),
        [509, Choose] = () => Simple("q508", [L(1), L(1), L(0)],
            correct: Word("cone"), wrong: [Word("sphere"), Word("cube"), Word("cylinder"), Word("pyramid"), Word("rectangular prism")]),
        [510, Choose] = () => Simple("q508", [L(0), L(0), L(0)],
            correct: Word("sphere"), wrong: [Word("cone"), Word("cube"), Word("cylinder"), Word("pyramid"), Word("rectangular prism")]),

        // Is it this shape?
        [511, Either] = () => Variants(
            Simple("q511", [], correct: Yes, wrong: [No], picture: 150),
            Simple("q511", [], correct: No, wrong: [Yes], picture: 33927)),
        [512, Either] = () => Variants(
            Simple("q511", [], correct: Yes, wrong: [No], picture: 151),
            Simple("q511", [], correct: Yes, wrong: [No], picture: 33928)),
        [513, Either] = () => Simple("q511", [], correct: Yes, wrong: [No], picture: 152),
        [514, Either] = () => Simple("q511", [], correct: No, wrong: [Yes], picture: 153),
        [515, Either] = () => Simple("q511", [], correct: No, wrong: [Yes], picture: 154),
        [516, Either] = () => Simple("q511", [], correct: No, wrong: [Yes], picture: 155),
        [780, Either] = () => Simple("q511", [], correct: Yes, wrong: [No], picture: 298),
        [781, Either] = () => Simple("q781", [], correct: No, wrong: [Yes], picture: 299),
        [782, Either] = () => Simple("q511", [], correct: Yes, wrong: [No], picture: 300),
        [783, Either] = () => Simple("q781", [], correct: Yes, wrong: [No], picture: 301),

        // Flat shapes
        [517, Choose, Write] = () => Simple("q517", [], correct: "0", wrong: ["3", "5", "6", "1", "4"], picture: 156),
        [518, Choose, Write] = () => Simple("q517", [], correct: "8", wrong: ["3", "5", "6", "1", "4"], picture: 157),
        [519, Choose, Write] = () => Simple("q517", [], correct: "5", wrong: ["3", "8", "6", "1", "4"], picture: 158),
        [520, Choose, Write] = () => Simple("q517", [], correct: "3", wrong: ["5", "8", "6", "1", "4"], picture: 159),
        [521, Choose, Write] = () => Simple("q517", [], correct: "4", wrong: ["5", "8", "6", "1", "3"], picture: 160),
        [522, Choose, Write] = () => Simple("q517", [], correct: "4", wrong: ["5", "8", "6", "1", "3"], picture: 161),
        [523, Choose, Write] = () => Simple("q518", [], correct: "0", wrong: ["3", "5", "6", "1", "4"], picture: 156),
        [524, Choose, Write] = () => Simple("q518", [], correct: "8", wrong: ["3", "5", "6", "1", "4"], picture: 157),
        [525, Choose, Write] = () => Simple("q518", [], correct: "5", wrong: ["3", "8", "6", "1", "4"], picture: 158),
        [526, Choose, Write] = () => Simple("q518", [], correct: "3", wrong: ["5", "8", "6", "1", "4"], picture: 159),
        [527, Choose, Write] = () => Simple("q518", [], correct: "4", wrong: ["5", "8", "6", "1", "3"], picture: 160),
        [528, Choose, Write] = () => Simple("q518", [], correct: "4", wrong: ["5", "8", "6", "1", "3"], picture: 161),
        [529, Choose] = () => Simple("q529", [L(0), L(0)],
            correct: Word("circle"), wrong: [Word("square"), Word("rectangle"), Word("hexagon"), Word("pentagon"), Word("triangle")]),
        [530, Choose] = () => Simple("q529", [L(5), L(5)],
            correct: Word("pentagon"), wrong: [Word("square"), Word("rectangle"), Word("hexagon"), Word("circle"), Word("triangle")]),
        [531, Either] = () => Variants(
            Simple("q531_1", [], correct: Yes, wrong: [No]),
            Simple("q531_2", [], correct: No, wrong: [Yes])),
    };
}
