/*
 * Maps question numbers and answer forms to lambdas that build second-grade questions on unit
 * fractions, solid shapes and flat shapes. The fraction entries largely rely on OneOf rows, where
 * the first value selects the picture state and the following ones supply the right and wrong
 * denominators. The shape-naming entries draw a row number instead, and use it both for the
 * picture and for a table of words. The last four entries draw nothing: their answers are fixed
 * numbers tied to a fixed picture, with picture 3459 going with 0 and picture 3460 with 8 under
 * both question texts.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>
    /// In 6861 the row [1, 3, 2, 4, 5] shows state 1 with 1/3 as the answer and 1/2, 1/4 and 1/5 as
    /// wrong choices; a new row needs four different denominators. In 6865 a draw of 3 gives 1/4
    /// against 1/3, 1/2 and 1/5, and starting at 3 keeps 1/1 out. In 6887 IndexLabel and indexPic
    /// both read variable 1, so a draw of 3 takes the fourth picture state and the row led by
    /// cylinder. The first word of a row is the answer, so row order must match the picture states,
    /// and the range L(0, 6) must match the row count.
    /// </summary>
    static readonly Section Grade2FractionsAndShapes = new()
    {
        // Unit fractions
        [6861, ChooseFormula] = () => new ImageChangerSimpleQuestion2(Template("q6861",
            OneOf([0, 10, 9, 8, 11], [1, 3, 2, 4, 5], [2, 6, 5, 4, 7], [3, 6, 5, 4, 7], [4, 9, 8, 10, 7]), "##\\frac{1}{@x1@}",
            ["##\\frac{1}{@x2@}", "##\\frac{1}{@x3@}", "##\\frac{1}{@x4@}"], picture: 3436), Index: 0),
        [6862, ChooseFormula] = () => new ImageChangerSimpleQuestion2(Template("q6861", OneOf([0, 2, 3, 4, 1], [1, 3, 2, 4, 5],
                [2, 4, 3, 5, 2], [3, 5, 4, 6, 3], [4, 6, 5, 4, 7], [5, 7, 6, 9, 8], [6, 8, 7, 6, 9], [7, 9, 8, 7, 6], [8, 10, 9, 8, 11]),
            "##\\frac{1}{@x1@}", ["##\\frac{1}{@x2@}", "##\\frac{1}{@x3@}", "##\\frac{1}{@x4@}"], picture: 3437), Index: 0),
        [6863, ChooseFormula] = () => new ImageChangerSimpleQuestion2(Template("q6861",
            OneOf([0, 6, 5, 4, 7], [1, 4, 2, 3, 5], [2, 3, 4, 5, 6], [3, 4, 3, 5, 6], [4, 5, 6, 4, 7], [5, 8, 6, 9, 7], [6, 7, 8, 6, 9]), "##\\frac{1}{@x1@}",
            ["##\\frac{1}{@x2@}", "##\\frac{1}{@x3@}", "##\\frac{1}{@x4@}"], picture: 3438), Index: 0),
        [6864, ChooseFormula] = () => new ImageChangerSimpleQuestion2(Template("q6861", OneOf([0, 7, 8, 6, 9], [1, 7, 4, 5, 6],
                [2, 6, 5, 4, 7], [3, 4, 5, 6, 7], [4, 6, 5, 3, 4], [5, 4, 5, 3, 6], [6, 5, 6, 4, 3], [7, 3, 2, 5, 4], [8, 5, 4, 3, 6]),
            "##\\frac{1}{@x1@}", ["##\\frac{1}{@x2@}", "##\\frac{1}{@x3@}", "##\\frac{1}{@x4@}"], picture: 3439), Index: 0),
        [6865, ChooseFormula] = () => Simple("q6861", [L(3, 9), Is("@x0@+1"), Is("@x0@-1"), Is("@x0@+2")],
            correct: "##\\frac{1}{@x1@}", wrong: ["##\\frac{1}{@x0@}", "##\\frac{1}{@x2@}", "##\\frac{1}{@x3@}"], picture: 3440),
        [6866, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6866", OneOf([0, 0], [1, 3]), "#@x1@#", [],
            labels: ["#@x0@*2+4#"], widget: 1109), Index: 0),
        [6867, Circle] = () => Boxes("q6866", 1110, OneOf([5, 5, 8, 0], [1, 1, 0, 1], [0, 0, 0, 2]), answers: ["##@x3@"], labels: ["#@x3@+3#"]),
        [6868, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6868", OneOf([0, 0, 3], [1, 0, 1], [2, 1, 3], [3, 1, 2]), "#@x1@#", ["#@x2@#"],
            widget: 1111, boxes: 2), Index: 0),

        // Solid shapes
        [6887, Choose] = () => new ImageChangerLabelSimpleQuestion(Template("q4260", [L(0), L(0, 6)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3456),
            IndexLabel: 1, AllLabels: [[Word("sphere"), Word("cylinder"), Word("cube"), Word("cone"), Word("pyramid"), Word("rectangular prism")],
                [Word("cone"), Word("sphere"), Word("cylinder"), Word("pyramid"), Word("cube"), Word("rectangular prism")],
                [Word("cube"), Word("sphere"), Word("cylinder"), Word("pyramid"), Word("cone"), Word("rectangular prism")],
                [Word("cylinder"), Word("cone"), Word("rectangular prism"), Word("pyramid"), Word("sphere"), Word("cube")],
                [Word("pyramid"), Word("cylinder"), Word("rectangular prism"), Word("sphere"), Word("cone"), Word("cube")],
                [Word("rectangular prism"), Word("cube"), Word("pyramid"), Word("cylinder"), Word("cone"), Word("sphere")]],
            indexPic: 1),
        [6888, Choose] = () => new ImageChangerLabelSimpleQuestion(Template("q6888", [L(0), L(0, 6)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3457),
            IndexLabel: 1, AllLabels: [[Word("sphere"), Word("cylinder"), Word("cube"), Word("cone"), Word("pyramid"), Word("rectangular prism")],
                [Word("cone"), Word("sphere"), Word("cylinder"), Word("pyramid"), Word("cube"), Word("rectangular prism")],
                [Word("cube"), Word("sphere"), Word("cylinder"), Word("pyramid"), Word("cone"), Word("rectangular prism")],
                [Word("cylinder"), Word("cone"), Word("rectangular prism"), Word("pyramid"), Word("sphere"), Word("cube")],
                [Word("pyramid"), Word("cylinder"), Word("rectangular prism"), Word("sphere"), Word("cone"), Word("cube")],
                [Word("rectangular prism"), Word("cube"), Word("pyramid"), Word("cylinder"), Word("cone"), Word("sphere")]],
            indexPic: 1),

        // Flat shapes
        [6889, Choose] = () => new ImageChangerLabelSimpleQuestion(Template("q4343", [L(0), L(0, 4)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3458),
            IndexLabel: 1, AllLabels: [[Word("square"), Word("triangle"), Word("circle"), Word("pentagon")],
                [Word("triangle"), Word("square"), Word("circle"), Word("pentagon")], [Word("circle"), Word("square"), Word("triangle"), Word("rectangle")],
                [Word("rectangle"), Word("square"), Word("triangle"), Word("circle")]],
            indexPic: 1),
        [6890, Choose, Write] = () => Simple("q517", [], correct: "0", wrong: ["3", "5", "6", "1", "4"], picture: 3459),
        [6891, Choose, Write] = () => Simple("q517", [], correct: "8", wrong: ["3", "5", "6", "1", "4"], picture: 3460),
        [6892, Choose, Write] = () => Simple("q518", [], correct: "0", wrong: ["3", "5", "6", "1", "4"], picture: 3459),
        [6893, Choose, Write] = () => Simple("q518", [], correct: "8", wrong: ["3", "5", "6", "1", "4"], picture: 3460),
    };
}
