namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    static readonly Section Grade2Multiplication = new()
    {
        // Equal groups
        [6831, Choose] = () => new ImageChangerLabelRepetSimpleQuestion(Template("q6354", [L(0, 7), L(2, 5)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"],
            picture: 3412), IndexPicLabel: 0, AllLabels: [["##3"], ["##3"], ["##4"], ["##2"], ["##5"], ["##3"], ["##4"]], index: 1, useRowCount: false),

        // Repeated addition
        [6809, Choose] = () => new ImageChangerLabelRepetSimpleQuestion(Template("q6354", [L(0, 13), L(2, 5)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"],
            picture: 3390),
            IndexPicLabel: 0, AllLabels: [["##3"], ["##3"], ["##5"], ["##2"], ["##4"], ["##3"], ["##3"], ["##3"], ["##3"], ["##3"], ["##5"], ["##5"], ["##4"]],
            index: 1, useRowCount: true),
        [6810, Choose] = () => new ImageLabelListSimpleQuestion(Template("q6354", [L(0, 3), L(2, 5)], "##@l5@", ["##@l6@", "##@l7@", "##@l8@"], picture: 3391),
            indexLabel: 0, AllLabels: [["##+2", "##+2", "##+2", "##+2", "##+2", "##2+2+2+2+2 = 10\n5 × 2 = 10",
                    "##2+2+2+2 = 8\n4 × 2 = 8", "##2+2+2+2+2+2 = 12\n6 × 2 = 12", "##2+2+2 = 6\n3 × 2 = 6"],
                ["##+2", "##+2", "##+2", "##+2", "##", "##2+2+2+2 = 8\n4 × 2 = 8",
                    "##2+2+2 = 6\n3 × 2 = 6", "##2+2 = 4\n2 × 2 = 4", "##2+2+2+2+2 = 10\n5 × 2 = 10"],
                ["##+2", "##+2", "##+2", "##", "##", "##2+2+2 = 6\n3 × 2 = 6", "##2+2 = 4\n2 × 2 = 4",
                    "##2+2+2+2+2 = 10\n5 × 2 = 10", "##2+2+2+2 = 8\n4 × 2 = 8"]],
            IndexPic: 0),

        // Rows and columns
        [6800, FillWhere] = () => new ImageGridRepeaterSimpleQuestion(Template("q3814", [L(2, 5), L(2, 8), Is("@x0@*@x1@")],
            "##(@b0@=@x0@)or(@b0@=@x1@)!(@b1@=@x0@)or(@b1@=@x1@)!(@b0@*@b1@)=@x2@!@b2@=@x2@", ["##@x0@!@x1@!@x2@"], widget: 1093, boxes: 3),
            rowNum: 0, columnNum: 1),
        [6801, FillWhere] = () => new ImageGridRepeaterSimpleQuestion(Template("q3814", [L(2, 5), L(3, 10), Is("@x0@*@x1@")],
            "##(@b0@=@x0@)or(@b0@=@x1@)!(@b1@=@x0@)or(@b1@=@x1@)!(@b0@*@b1@)=@x2@!@b2@=@x2@", ["##@x0@!@x1@!@x2@"], widget: 1094, boxes: 3),
            rowNum: 0, columnNum: 1),
        [6802, FillWhere] = () => new ImageGridRepeaterSimpleQuestion(Template("q3814", [L(2, 5), L(4, 10), Is("@x0@*@x1@")],
            "##(@b0@=@x0@)or(@b0@=@x1@)!(@b1@=@x0@)or(@b1@=@x1@)!(@b0@*@b1@)=@x2@!@b2@=@x2@", ["##@x0@!@x1@!@x2@"], widget: 1095, boxes: 3),
            rowNum: 0, columnNum: 1),
        [6814, Choose] = () => new ImageGridRepeaterSimpleQuestion(Template("q6354", [L(2, 6), L(2, 6), Is("@x0@*@x1@"), Is("(@x0@+1)*@x1@"), Is("@x0@+1")],
            "##@x0@ × @x1@ = @x2@", ["##@x0@ × @x1@ = @x3@", "##@x4@ × @x1@ = @x3@", "##@x4@ × @x1@ = @x2@"], picture: 3393), rowNum: 0, columnNum: 1),
        [6815, Either] = () => Simple("q6815", [L(3, 11)], correct: No, wrong: [Yes], picture: 3392),
        [6816, Either] = () => Variants(
            new ImageGridRepeaterSimpleQuestion(Template("q6816", [L(2, 6), L(2, 6), Is("@x0@*@x1@")], Word("wrong"), [Word("correct")],
                picture: 3395, labels: ["##@x0@ × @x2@ = @x1@"]), rowNum: 0, columnNum: 1),
            new ImageGridRepeaterSimpleQuestion(Template("q6816", [L(2, 6), L(2, 6), Is("@x0@*@x1@")], Word("correct"), [Word("wrong")],
                picture: 3395, labels: ["##@x0@ × @x1@ = @x2@"]), rowNum: 0, columnNum: 1)),
        [6817, Choose, Write] = () => new ImageGridRepeaterSimpleQuestion(Template("q6817",
            [L(2, 6), L(2, 6), Is("@x0@*@x1@"), Is("(@x0@+1)*@x1@"), Is("@x0@*@x1@-1"), Is("@x0@*@x1@+2")], "##@x2@", ["##@x3@", "##@x4@", "##@x5@"],
            picture: 3396), rowNum: 0, columnNum: 1),

        // Multiplying by 2
        [6818, Choose, Write] = () => Simple("q6817", [L(2, 7), L(2), Is("@x0@*@x1@")],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@+1)*@x1@#", "#(@x0@-1)*@x1@#", "#(@x0@*@x1@+1)#"], picture: 3397),

        // Multiplying by 5
        [6819, Choose] = () => new NumberOfShapesSimpleQuestion(FactFor(3399, L(2, 6), each: 5), countVarIndex: [2]),
        [6820, Choose] = () => new DuplicateObjectSimpleQuestion(FactFor(3400, L(2, 5), each: 5), countVarIndex: [0]),
        [6821, Choose, Write] = () => Simple("q6817", [L(2, 5), L(5), Is("@x0@*@x1@")],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@+1)*@x1@#", "#(@x0@-1)*@x1@#", "#(@x0@*@x1@+1)#"], picture: 3401),

        // Multiplying by 3
        [6822, Choose] = () => new NumberOfShapesSimpleQuestion(FactFor(3403, L(2, 6), each: 3), countVarIndex: [2]),
        [6823, Choose] = () => new DuplicateObjectSimpleQuestion(FactFor(3404, L(2, 5), each: 3), countVarIndex: [0]),
        [6824, Choose, Write] = () => Simple("q6817", [L(2, 5), L(3), Is("@x0@*@x1@")],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@+1)*@x1@#", "#(@x0@-1)*@x1@#", "#(@x0@*@x1@+1)#"], picture: 3405),

        // Multiplying by 4
        [6825, Choose] = () => new NumberOfShapesSimpleQuestion(FactFor(3406, L(2, 6), each: 4), countVarIndex: [2]),
        [6826, Choose] = () => new DuplicateObjectSimpleQuestion(FactFor(3407, L(2, 5), each: 4), countVarIndex: [0]),
        [6827, Choose, Write] = () => Simple("q6817", [L(2, 5), L(4), Is("@x0@*@x1@")],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@+1)*@x1@#", "#(@x0@-1)*@x1@#", "#(@x0@*@x1@+1)#"], picture: 3408),
    };

    /// <summary>Which multiplication fits a picture of equal groups? In the wrong ones, the number of groups is another, or the answer.</summary>
    static Template FactFor(int picture, Limitation groups, int each) => Template("q6354", [groups, L(each), Is("@x0@*@x1@")], "##@x0@ × @x1@ = @x2@",
        ["#@x0@+1# × @x1@ = @l0@", "#@x0@-1# × @x1@ = @l1@", "@x1@ × @x0@ = #@x2@+5#"], picture: picture, labels: ["#@x0@*(@x1@+1)#", "#@x0@*(@x1@-1)#"]);
}
