namespace Vantoq.Stock;

public sealed partial class MainTarsk2
{
    /// <summary>Grade 3.</summary>
    static readonly Section Grade3 = new()
    {
        // Picture graphs
        [6587, Choose] = () => Variants(
            new NumberOfShapesSimpleQuestion(Template("q6587_1", [L(2, 8), L(2, 8), L(2, 8), L(2, 8), L(2, 8)], "#@x0@*10#", ["#(@x0@-1)*10#",
                "#(@x0@+1)*10#", "#(@x0@-2)*10#"], picture: 3231, labels: [Word("saturday"), Word("sunday"), Word("monday"), Word("tuesday"),
                Word("wednesday"), Word("q6587_key1"), Word("q6587_key2")]), countVarIndex: [0, 1, 2, 3, 4]),
            new NumberOfShapesSimpleQuestion(Template("q6587_2", [L(2, 8), L(2, 8), L(2, 8), L(2, 8), L(2, 8)], "#@x1@*10#", ["#(@x1@-1)*10#",
                "#(@x1@+1)*10#", "#(@x1@-2)*10#"], picture: 3231, labels: [Word("saturday"), Word("sunday"), Word("monday"), Word("tuesday"),
                Word("wednesday"), Word("q6587_key1"), Word("q6587_key2")]), countVarIndex: [0, 1, 2, 3, 4]),
            new NumberOfShapesSimpleQuestion(Template("q6587_3", [L(2, 8), L(2, 8), L(2, 8), L(2, 8), L(2, 8)], "#@x2@*10#", ["#(@x2@-1)*10#",
                "#(@x2@+1)*10#", "#(@x2@-2)*10#"], picture: 3231, labels: [Word("saturday"), Word("sunday"), Word("monday"), Word("tuesday"),
                Word("wednesday"), Word("q6587_key1"), Word("q6587_key2")]), countVarIndex: [0, 1, 2, 3, 4]),
            new NumberOfShapesSimpleQuestion(Template("q6587_4", [L(2, 8), L(2, 8), L(2, 8), L(2, 8), L(2, 8)], "#@x3@*10#", ["#(@x3@-1)*10#",
                "#(@x3@+1)*10#", "#(@x3@-2)*10#"], picture: 3231, labels: [Word("saturday"), Word("sunday"), Word("monday"), Word("tuesday"),
                Word("wednesday"), Word("q6587_key1"), Word("q6587_key2")]), countVarIndex: [0, 1, 2, 3, 4]),
            new NumberOfShapesSimpleQuestion(Template("q6587_5", [L(2, 8), L(2, 8), L(2, 8), L(2, 8), L(2, 8)], "#@x4@*10#", ["#(@x4@-1)*10#",
                "#(@x4@+1)*10#", "#(@x4@-2)*10#"], picture: 3231, labels: [Word("saturday"), Word("sunday"), Word("monday"), Word("tuesday"),
                Word("wednesday"), Word("q6587_key1"), Word("q6587_key2")]), countVarIndex: [0, 1, 2, 3, 4])),
        [6606, Choose] = () => Variants(
            new NumberOfShapesSimpleQuestion(Template("q6606_1_1", [L(2, 9), L(2, 9), L(2, 9), L(2, 9), L(2, 9)], "#@x0@*2#", ["#@x0@*2+2#", "#@x0@*2-2#",
                "#@x0@*2+4#"], picture: 3245, labels: [Word("q6606_3"), Word("q6606_4"), Word("q6606_5"), Word("q6606_6"), Word("q6606_1"), Word("q6606_2")]),
                countVarIndex: [0, 1, 2, 3]),
            new NumberOfShapesSimpleQuestion(Template("q6606_1_2", [L(2, 9), L(2, 9), L(2, 9), L(2, 9), L(2, 9)], "#@x1@*2#", ["#@x1@*2+2#", "#@x1@*2-2#",
                "#@x1@*2+4#"], picture: 3245, labels: [Word("q6606_3"), Word("q6606_4"), Word("q6606_5"), Word("q6606_6"), Word("q6606_1"), Word("q6606_2")]),
                countVarIndex: [0, 1, 2, 3]),
            new NumberOfShapesSimpleQuestion(Template("q6606_1_3", [L(2, 9), L(2, 9), L(2, 9), L(2, 9), L(2, 9)], "#@x2@*2#", ["#@x2@*2+2#", "#@x2@*2-2#",
                "#@x2@*2+4#"], picture: 3245, labels: [Word("q6606_3"), Word("q6606_4"), Word("q6606_5"), Word("q6606_6"), Word("q6606_1"), Word("q6606_2")]),
                countVarIndex: [0, 1, 2, 3]),
            new NumberOfShapesSimpleQuestion(Template("q6606_1_4", [L(2, 9), L(2, 9), L(2, 9), L(2, 9), L(2, 9)], "#@x3@*2#", ["#@x3@*2+2#", "#@x3@*2-2#",
                "#@x3@*2+4#"], picture: 3245, labels: [Word("q6606_3"), Word("q6606_4"), Word("q6606_5"), Word("q6606_6"), Word("q6606_1"), Word("q6606_2")]),
                countVarIndex: [0, 1, 2, 3])),
    };
}
