/*
 * Fills the section of geometry questions, mapping a question number and its answer modes to a
 * function that builds the question. Most entries are fixed: they pass an empty variable list and
 * a picture number, so the right answer is a fact about that picture and nothing is calculated.
 * AngleKind builds the entries that ask for one of four kinds, Compare and IsTrue serve the
 * comparison and true-or-false entries, and the few remaining ones create their own question
 * types. Since only functions are stored, the words for the answers are looked up when a question
 * is built.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Text, picture and right answer must be changed together, because nothing here can check one
    /// against another. One text often serves several pictures: q684 is used with pictures 237 to
    /// 243 and its answer ranges from 0 to 6. One picture can also serve several texts: 661 to 663
    /// share picture 226, and the right answer of each is a wrong answer in the other two. The
    /// Simple entries marked Either have exactly one wrong answer, and those that also allow Write
    /// have a plain number as their answer. Numbers follow the topic, not a sequence, so 42 stands
    /// among the 700s.
    /// </summary>
    static readonly Section Grade4Geometry = new()
    {
        // Kinds of angles
        [627, Choose] = () => AngleKind("q627", "q627_d", 197),
        [628, Choose] = () => AngleKind("q627", "q627_a", 198),
        [629, Choose] = () => AngleKind("q629", "q627_c", 199),
        [630, Choose] = () => AngleKind("q629", "q627_a", 200),
        [631, Choose] = () => AngleKind("q629", "q627_d", 201),
        [632, Choose] = () => AngleKind("q629", "q627_a", 202),
        [633, Choose] = () => AngleKind("q629", "q627_c", 203),
        [634, Choose] = () => AngleKind("q629", "q627_a", 204),
        [635, Choose] = () => AngleKind("q629", "q627_c", 205),
        [636, Choose] = () => AngleKind("q629", "q627_a", 206),
        [637, Choose] = () => AngleKind("q629", "q627_b", 207),
        [638, Choose] = () => AngleKind("q629", "q627_b", 208),
        [639, Choose] = () => AngleKind("q629", "q627_c", 209),
        [640, Choose] = () => AngleKind("q629", "q627_a", 210),
        [641, Choose] = () => AngleKind("q629", "q627_c", 211),
        [642, Choose] = () => Compare("q642", [], "<", picture: 216),
        [643, Choose] = () => Compare("q642", [], "<", picture: 217),
        [644, Choose] = () => Simple("q644", [], correct: "##ACBD", wrong: ["##ABCD", "##DCBA", "##CABD"], picture: 218), // not DBCA, which is right if read from right to left
        [645, Choose] = () => AngleKind("q645", "q627_b", 213),
        [646, Choose] = () => AngleKind("q645", "q627_d", 214),
        [647, Choose] = () => AngleKind("q645", "q627_c", 215),
        [648, Either] = () => IsTrue("q648", [], answer: true),
        [649, Either] = () => IsTrue("q649", [], answer: false),
        [650, Either] = () => IsTrue("q650", [], answer: false),

        // Lines and angles
        [651, Choose] = () => Simple("q651", [], correct: Word("q651_a"), wrong: [Word("q651_c"), Word("q651_b"), Neither], picture: 219),
        [652, Choose] = () => Simple("q652", [], correct: Word("q652_b"), wrong: [Word("q652_c"), Word("q652_a"), Neither], picture: 220),
        [653, Choose] = () => Simple("q652", [], correct: Word("q652_a"), wrong: [Word("q652_c"), Word("q652_b"), Neither], picture: 221),
        [654, Choose] = () => Simple("q652", [], correct: Word("q652_c"), wrong: [Word("q652_a"), Word("q652_b"), Neither], picture: 222),
        [655, Choose] = () => Simple("q655", [], correct: Word("q652_b"), wrong: [Word("q652_a"), Word("q652_c"), Neither], picture: 223),
        [656, Choose] = () => Simple("q655", [], correct: Word("q652_c"), wrong: [Word("q652_a"), Word("q652_b"), Neither], picture: 224),
        [657, Choose] = () => Simple("q655", [], correct: Word("q652_a"), wrong: [Word("q652_c"), Word("q652_b"), Neither], picture: 225),
        [658, Either] = () => IsTrue("q658", [], answer: false),
        [659, Either] = () => IsTrue("q659", [], answer: true),
        [660, Either] = () => IsTrue("q660", [], answer: false),
        [661, Choose] = () => Simple("q661", [], correct: "##DAB", wrong: ["##ABC", "##BCD", "##CDA"], picture: 226),
        [662, Choose] = () => Simple("q662", [], correct: "##BCD", wrong: ["##DAB", "##ABC", "##CDA"], picture: 226),
        [663, Choose] = () => Simple("q663", [], correct: "##ABC", wrong: ["##DAB", "##BCD", "##CDA"], picture: 226),
        [664, Either] = () => Simple("q664", [], correct: Word("q664_m"), wrong: [Word("q664_s")], picture: 227),

        // Polygons
        [665, Either] = () => Simple("q665", [], correct: Word("q665_open"), wrong: [Word("q665_close")], picture: 228),
        [666, Either] = () => Simple("q666", [], correct: Word("q666_a"), wrong: [Word("q666_b")], picture: 229),
        [667, Choose, Write] = () => Simple("q667", [], correct: "8", wrong: ["10", "14", "12", "6", "4"], picture: 229),
        [668, Choose, Write] = () => Simple("q668", [], correct: "6", wrong: ["10", "8", "7", "3", "4"], picture: 229),
        [669, Choose, Write] = () => Simple("q669", [], correct: "12", wrong: ["10", "8", "14", "16", "18"], picture: 229),
        [670, Either] = () => Simple("q666", [], correct: Word("q666_b"), wrong: [Word("q666_a")], picture: 230),
        [671, Choose, Write] = () => Simple("q667", [], correct: "8", wrong: ["10", "14", "12", "6", "4"], picture: 230),
        [672, Choose, Write] = () => Simple("q668", [], correct: "6", wrong: ["10", "8", "7", "3", "4"], picture: 230),
        [673, Choose, Write] = () => Simple("q669", [], correct: "12", wrong: ["10", "8", "14", "16", "18"], picture: 230),
        [674, Either] = () => Simple("q666", [], correct: Word("q666_a"), wrong: [Word("q666_b")], picture: 231),
        [675, Choose, Write] = () => Simple("q667", [], correct: "8", wrong: ["10", "14", "12", "6", "4"], picture: 231),
        [676, Choose, Write] = () => Simple("q668", [], correct: "6", wrong: ["10", "8", "7", "3", "4"], picture: 231),
        [677, Choose, Write] = () => Simple("q669", [], correct: "12", wrong: ["10", "8", "14", "16", "18"], picture: 231),
        [678, Either] = () => Simple("q678", [], correct: "##b", wrong: ["##a"], picture: 232),
        [679, Either] = () => Simple("q679", [], correct: "##a", wrong: ["##b"], picture: 232),
        [680, Either] = () => Simple("q680", [], correct: "##b", wrong: ["##a"], picture: 233),
        [681, Either] = () => Simple("q681", [], correct: Word("q681_personA"), wrong: [Word("q681_personB")], picture: 234),
        [682, Choose] = () => Simple("q682", [], correct: "##z", wrong: ["##w", "##x", "##y"], picture: 235),
        [683, Either] = () => Simple("q683", [], correct: Word("q683_open"), wrong: [Word("q683_close")], picture: 236),

        // Lines of symmetry
        [684, Choose, Write] = () => Simple("q684", [], correct: "2", wrong: ["0", "1", "3"], picture: 237),
        [685, Choose, Write] = () => Simple("q684", [], correct: "6", wrong: ["3", "4", "5"], picture: 238),
        [686, Choose, Write] = () => Simple("q684", [], correct: "0", wrong: ["1", "2", "3"], picture: 239),
        [687, Choose, Write] = () => Simple("q684", [], correct: "1", wrong: ["0", "2", "3"], picture: 240),
        [688, Choose, Write] = () => Simple("q684", [], correct: "1", wrong: ["0", "2", "3"], picture: 241),
        [689, Choose, Write] = () => Simple("q684", [], correct: "3", wrong: ["0", "2", "1"], picture: 242),
        [690, Choose, Write] = () => Simple("q684", [], correct: "2", wrong: ["1", "4", "3"], picture: 243),
        [691, Either] = () => Simple("q691", [], correct: No, wrong: [Yes], picture: 244),
        [692, Either] = () => Simple("q691", [], correct: No, wrong: [Yes], picture: 245),
        [693, Choose] = () => Simple("q693", [], correct: "##d", wrong: ["##a", "##b", "##c"], picture: 246),
        [694, Either] = () => Simple("q694", [], correct: Word("personA"), wrong: [Word("personB")], picture: 247),
        [695, Choose] = () => Simple("q695", [], correct: "##D", wrong: ["##G", "##L", "##R"], picture: 248),

        // Reflection
        [42, Choose] = () => new Eng877(),
        [700, Choose, Write] = () => Simple("q700", [], correct: "2", wrong: ["1", "0", "3"], picture: 254),
        [701, MoveShape] = () => new Reflect1(),
        [702, Either] = () => new Reflect2(),
    };

    /// <summary>
    /// Takes the right kind by its word key and makes the other three kinds the wrong answers, so
    /// an entry can't list its own right answer as wrong. For q627_d the wrong answers are the
    /// words for q627_a, q627_b and q627_c, in that order. The filter compares keys, before Word
    /// turns them into text, so two kinds with the same wording would still count as different. The
    /// kind has to be one of the four keys in the array: any other key removes nothing and leaves
    /// four wrong answers, without an error here.
    /// </summary>
    static SimpleQuestion AngleKind(string text, string kind, int picture) =>
        Simple(text, [], Word(kind), [.. new[] { "q627_a", "q627_b", "q627_c", "q627_d" }.Where(other => other != kind).Select(Word)], picture);
}
