namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>
    /// Where boxes is set, it is one more than the list of further answers: row [0, 3, 1, 2]
    /// expects 3, 1, 2 in three boxes. Ids 6611 and 6612, like 6640 and 6641, rank the same widgets
    /// in opposite orders, rank r becoming 4 - r, so edit them together. In 6681 and 6683 x1 is the
    /// position of the larger label, in 6680, 6682, 6684 and 6686 of the smaller: in 6683, x2 = 70
    /// gives x3 = 7 and answer 0. In 6674, x1 = 7 and x2 = 2 give 5, against 7, 4 and 9.
    /// </summary>
    static readonly Section Grade1Measuring = new()
    {
        // Length
        [6604, Either] = () => Variants(
            Simple("q6604_2", [L(1, 2)], correct: Word("q6604_4"), wrong: [Word("q6604_3")], picture: 3243),
            Simple("q6604_2", [L(1, 2)], correct: Word("q6604_3"), wrong: [Word("q6604_4")], picture: 3244)),
        [6607, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6607", OneOf([0, 1], [1, 0], [2, 0], [3, 0], [4, 1], [5, 1]), "#@x1@#", [],
            widget: 1040), Index: 0),
        [6608, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6608", OneOf([0, 0], [1, 1], [2, 1], [3, 1], [4, 0], [5, 0]), "#@x1@#", [],
            widget: 1040), Index: 0),
        [6609, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6609", OneOf([0, 1], [1, 0], [2, 0], [3, 0], [4, 1], [5, 1]), "#@x1@#", [],
            widget: 1041), Index: 0),
        [6610, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6610", OneOf([0, 0], [1, 1], [2, 1], [3, 1], [4, 0], [5, 0]), "#@x1@#", [],
            widget: 1041), Index: 0),
        [6611, Fill] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6611_1", OneOf([0, 3, 1, 2], [1, 2, 1, 3], [2, 1, 3, 2], [3, 3, 2, 1]), "#@x1@#",
                ["#@x2@#", "#@x3@#"], widget: 1042, boxes: 3), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6611_2", OneOf([0, 3, 1, 2], [1, 2, 1, 3], [2, 1, 3, 2], [3, 3, 2, 1]), "#@x1@#",
                ["#@x2@#", "#@x3@#"], widget: 1043, boxes: 3), Index: 0)),
        [6612, Fill] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6612_1", OneOf([0, 1, 3, 2], [1, 2, 3, 1], [2, 3, 1, 2], [3, 1, 2, 3]), "#@x1@#",
                ["#@x2@#", "#@x3@#"], widget: 1042, boxes: 3), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6612_2", OneOf([0, 1, 3, 2], [1, 2, 3, 1], [2, 3, 1, 2], [3, 1, 2, 3]), "#@x1@#",
                ["#@x2@#", "#@x3@#"], widget: 1043, boxes: 3), Index: 0)),
        [6616, Either] = () => Variants(
            IsTrue("q6616_1", [L(2, 7)], answer: true, picture: 3251),
            IsTrue("q6616_2", [L(2, 7)], answer: false, picture: 3250)),
        [6617, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6617_1", OneOf([0, 0], [1, 1], [2, 0], [3, 1]), "#@x1@#", [], widget: 1044), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6617_2", OneOf([0, 1], [1, 0], [2, 1], [3, 0]), "#@x1@#", [], widget: 1044), Index: 0)),
        [6618, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6618_1", OneOf([0, 0], [1, 1], [2, 0], [3, 1]), "#@x1@#", [], widget: 1045), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6618_2", OneOf([0, 1], [1, 0], [2, 1], [3, 0]), "#@x1@#", [], widget: 1045), Index: 0)),
        [6619, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6619_1", OneOf([0, 0], [1, 1]), "#@x1@#", [], widget: 1046), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6619_2", OneOf([0, 1], [1, 0]), "#@x1@#", [], widget: 1046), Index: 0)),
        [6620, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6620_1", OneOf([0, 0], [1, 1]), "#@x1@#", [], widget: 1047), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6620_2", OneOf([0, 1], [1, 0]), "#@x1@#", [], widget: 1047), Index: 0)),
        [6621, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6621_1", OneOf([0, 0], [1, 1]), "#@x1@#", [], widget: 1048), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6621_2", OneOf([0, 1], [1, 0]), "#@x1@#", [], widget: 1048), Index: 0)),
        [6624, Choose, Write] = () => Variants(
            new ImageChangerSimpleQuestion(Template("q6624_1", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3252), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6624_2", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3254), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6624_3", [L(0, 13), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3255), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6624_4", [L(0, 13), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3256), Index: 0)).Pictured("clip"),
        [6626, Choose, Write] = () => Variants(
            new ImageChangerSimpleQuestion(Template("q6626_1", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3257), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6626_2", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3258), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6626_3", [L(0, 12), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3259), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6626_4", [L(0, 12), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3260), Index: 0)).Pictured("brick"),
        [6627, Choose, Write] = () => Variants(
            new ImageChangerSimpleQuestion(Template("q6627_1", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3261), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6627_2", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3262), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6627_3", [L(0, 13), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3263), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6627_4", [L(0, 13), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3264), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6627_5", [L(0, 13), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3270), Index: 0)).Pictured("tile"),
        [6628, Choose, Write] = () => Variants(
            new ImageChangerSimpleQuestion(Template("q6628_1", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3265), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6628_2", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3266), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6628_3", [L(0, 12), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3267), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6628_4", [L(0, 12), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3268), Index: 0),
            new ImageChangerSimpleQuestion(Template("q6628_5", [L(0, 6), L(3, 8)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3269), Index: 0)).Pictured("button"),
        [6631, Choose] = () => new ImageChangerSimpleQuestion(Template("q6631", [L(2, 6), L(2, 4), Is("@x0@+@x1@")], Word("q6631_1"),
            [Word("q6631_2"), Word("q6631_3"), Word("q6631_4")]), Index: 0),
        [6632, Either] = () => Variants(
            Simple("q6632_1", [L(0, 6)], correct: Word("q6632_12"), wrong: [Word("q6632_11")], picture: 3272, labels: Words("q6632", "13 14 15")),
            Simple("q6632_2", [L(0, 6)], correct: Word("q6632_13"), wrong: [Word("q6632_11")], picture: 3273, labels: Words("q6632", "12 14 15")),
            Simple("q6632_3", [L(0, 6)], correct: Word("q6632_14"), wrong: [Word("q6632_15")], picture: 3274, labels: Words("q6632", "11 12 13"))),

        // Mass
        [6638, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6638_1", OneOf([0, 0], [1, 1], [2, 1], [3, 0], [4, 1], [5, 0]), "#@x1@#", [],
                widget: 1051), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6638_2", OneOf([0, 1], [1, 1], [2, 0], [3, 0], [4, 1], [5, 1]), "#@x1@#", [],
                widget: 1052), Index: 0)),
        [6639, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6639_1", OneOf([0, 1], [1, 0], [2, 0], [3, 1], [4, 0], [5, 1]), "#@x1@#", [],
                widget: 1051), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6639_2", OneOf([0, 0], [1, 0], [2, 1], [3, 1], [4, 0], [5, 0]), "#@x1@#", [],
                widget: 1052), Index: 0)),
        [6640, Fill] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6640_1", OneOf([0, 3, 1, 2], [1, 2, 1, 3], [2, 1, 3, 2], [3, 2, 1, 3], [4, 3, 1, 2], [5, 1, 3, 2]),
                "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 1053, boxes: 3), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6640_2", OneOf([0, 3, 1, 2], [1, 2, 1, 3], [2, 1, 3, 2], [3, 2, 1, 3], [4, 3, 1, 2], [5, 1, 3, 2]),
                "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 1054, boxes: 3), Index: 0)),
        [6641, Fill] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6641_1", OneOf([0, 1, 3, 2], [1, 2, 3, 1], [2, 3, 1, 2], [3, 2, 3, 1], [4, 1, 3, 2], [5, 3, 1, 2]),
                "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 1053, boxes: 3), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6641_2", OneOf([0, 1, 3, 2], [1, 2, 3, 1], [2, 3, 1, 2], [3, 2, 3, 1], [4, 1, 3, 2], [5, 3, 1, 2]),
                "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 1054, boxes: 3), Index: 0)),
        [6642, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6642_1", OneOf([0, 1], [1, 0], [2, 1], [3, 0], [4, 0], [5, 1]), "#@x1@#", [],
                widget: 1055), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6642_2", OneOf([0, 0], [1, 1], [2, 0], [3, 1], [4, 1], [5, 0]), "#@x1@#", [],
                widget: 1055), Index: 0)),
        [6643, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6643_1", OneOf([0, 0, 1], [1, 0, 3], [2, 1, 2], [3, 0, 3], [4, 1, 2], [5, 0, 1]), "#@x1@#",
                ["#@x2@#"], widget: 1056, boxes: 2), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6643_2", OneOf([0, 2, 3], [1, 1, 2], [2, 0, 3], [3, 1, 2], [4, 0, 3], [5, 2, 3]), "#@x1@#",
                ["#@x2@#"], widget: 1056, boxes: 2), Index: 0)),
        [6645, Either] = () => Variants(
            IsTrue("q6645_1", [L(2, 7)], answer: true, picture: 3292),
            IsTrue("q6645_2", [L(2, 7)], answer: false, picture: 3292)),
        [6656, Either] = () => Variants(
            Simple("q6656_1", [L(2, 7)], correct: Word("q6656_11"), wrong: [Word("q6656_12")], picture: 3301),
            Simple("q6656_2", [L(2, 7)], correct: Word("q6656_12"), wrong: [Word("q6656_11")], picture: 3301)),
        [6657, Either] = () => Variants(
            Simple("q6657_1", [L(2, 7)], correct: Word("q6657_11"), wrong: [Word("q6657_12")], picture: 3302),
            Simple("q6657_2", [L(2, 7)], correct: Word("q6657_12"), wrong: [Word("q6657_11")], picture: 3302)),
        [6671, Choose, Write] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6671", [L(0, 4), L(4, 9)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"],
            picture: 3311), Index: 0, countVarIndex: [1]).Pictured("cube"),
        [6672, Choose, Write] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6672", [L(0, 4), L(5, 11)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"],
            picture: 3312), Index: 0, countVarIndex: [1]).Pictured("cube"),
        [6673, Choose, Write] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6673", [L(0, 4), L(2, 5)], "#@x1@#", ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"],
            picture: 3313), Index: 0, countVarIndex: [1]).Pictured("cube"),
        [6674, Choose, Write] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6674", [L(0, 4), L(5, 10), L(1, 4)], "#@x1@-@x2@#",
            ["#@x1@#", "#@x1@-@x2@-1#", "#@x1@+@x2@#"], picture: 3314), Index: 0, countVarIndex: [1, 2]).Pictured("cube"),
        [6675, Either] = () => Variants(
            new ShapeAddAndChangeSimpleQuestion(Template("q6675_1", [L(0, 11), L(3, 8)], Word("q6675_11"), [Word("q6675_12")],
                picture: 3316), Index: 0, countVarIndex: [1]),
            new ShapeAddAndChangeSimpleQuestion(Template("q6675_2", [L(0, 11), L(5, 9)], Word("q6675_12"), [Word("q6675_11")],
                picture: 3315), Index: 0, countVarIndex: [1])),
        [6676, Fill] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6676", [L(0, 10), L(2, 5)], "#@x1@#", [],
            widget: 1065), Index: 0, countVarIndex: [1]).Pictured("cube"),
        [6677, Fill] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6677", [L(0, 13), L(2, 5)], "#@x1@#", [],
            widget: 1066), Index: 0, countVarIndex: [1]).Pictured("cube"),
        [6678, Shade] = () => ShadedPart("q6678",
            OneOf([L(141), L(16), Is("1+2+3")], [L(142), L(16), Is("2+3")], [L(143), L(16), Is("1+3")], [L(144), L(16), Is("1+2")]),
            correct: "#@x2@#"),
        [6679, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6679", OneOf([L(0, 10), L(0), L(5, 9), L(20, 30)], [L(0, 10), L(1), L(1), L(5, 9)]),
            "#@x1@#", [], labels: ["##@x2@", "##@x3@"], widget: 1067), Index: 0),
        [6680, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6680", OneOf([L(0, 8), L(0), L(1), L(7, 21)], [L(0, 9), L(1), L(7, 21), L(1)]),
            "#@x1@#", [], labels: ["##@x2@", "##@x3@"], widget: 1068), Index: 0),
        [6681, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6681", OneOf([L(0, 6), L(0), L(20, 31, 5), L(1, 7)],
                [L(0, 6), L(1), L(1, 7), L(20, 31, 5)], [L(0, 6), L(0), L(20, 31, 5), L(1, 7)], [L(0, 6), L(1), L(1, 7), L(20, 31, 5)]),
            "#@x1@#", [], labels: ["##@x2@", "##@x3@"], picture: 6681, widget: 1069), Index: 0),
        [6682, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6682", OneOf([L(0, 5), L(0), L(10, 16), L(50, 91, 10)],
                [L(0, 5), L(1), L(50, 91, 10), L(10, 16)], [L(0, 5), L(0), L(10, 16), L(50, 91, 10)], [L(0, 5), L(1), L(50, 91, 10), L(10, 16)]),
            "#@x1@#", [], labels: ["##@x2@", "##@x3@"], picture: 6682, widget: 1070), Index: 0),
        [6683, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6683", OneOf([L(0, 2), L(0), L(60, 91, 10), Is("@x2@/10")],
                [L(0, 2), L(1), L(6, 10), Is("@x2@*10")], [L(0, 2), L(0), L(60, 91, 10), Is("@x2@/10")], [L(0, 2), L(1), L(6, 10), Is("@x2@*10")]),
            "#@x1@#", [], labels: ["##@x2@", "##@x3@"], picture: 6683, widget: 1071), Index: 0),
        [6684, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6684",
            OneOf([L(0, 8), L(0), L(3, 7), L(20, 30)], [L(0, 8), L(1), L(20, 30), L(3, 7)]), "#@x1@#", [], labels: ["##@x2@", "##@x3@"], picture: 6684, widget: 1072),
            Index: 0),
        [6685, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6685", OneOf([0, 1, 0], [1, 3, 1], [2, 2, 0]), "#@x1@#", [],
            widget: 1073), Index: 0),
        [6686, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6686",
            OneOf([L(0, 5), L(0), L(2, 5), L(10, 20)], [L(0, 5), L(1), L(10, 20), L(2, 5)]), "#@x1@#", [], labels: ["##@x2@", "##@x3@"], picture: 6686, widget: 1074),
            Index: 0),

        // Capacity
        [6658, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6658_1", OneOf([0, 0], [1, 1], [2, 0], [3, 1], [4, 0]), "#@x1@#", [],
                widget: 1058), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6658_2", OneOf([0, 0], [1, 1], [2, 0], [3, 1], [4, 0], [5, 1]), "#@x1@#", [],
                widget: 1059), Index: 0)),
        [6659, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6659_1", OneOf([0, 1], [1, 0], [2, 1], [3, 0], [4, 1]), "#@x1@#", [],
                widget: 1058), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6659_2", OneOf([0, 1], [1, 0], [2, 1], [3, 0], [4, 1], [5, 0]), "#@x1@#", [],
                widget: 1059), Index: 0)),
        [6660, Fill] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6660_1", OneOf([0, 1, 3, 2], [1, 2, 3, 1], [2, 3, 1, 2]),
                "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 1060, boxes: 3), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6660_2", OneOf([0, 3, 1, 2], [1, 2, 1, 3], [2, 1, 3, 2]),
                "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 1060, boxes: 3), Index: 0)),
        [6661, Either] = () => Variants(
            IsTrue("q6661_1", [L(2, 7)], answer: false, picture: 3309),
            IsTrue("q6661_2", [L(2, 7)], answer: true, picture: 3309)),
        [6662, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6662_1", OneOf([0, 0, 1], [1, 1, 0], [2, 0, 1], [3, 1, 0], [4, 0, 1], [5, 1, 0]), "#@x1@#", [],
                widget: 1061), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6662_2", OneOf([0, 0, 1], [1, 1, 0], [2, 0, 1], [3, 1, 0], [4, 0, 1], [5, 1, 0]), "#@x2@#", [],
                widget: 1061), Index: 0)),
        [6663, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6663_1", OneOf([0, 0, 1], [1, 1, 0], [2, 0, 1], [3, 1, 0], [4, 0, 1], [5, 1, 0]), "#@x1@#", [],
                widget: 1062), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6663_2", OneOf([0, 0, 1], [1, 1, 0], [2, 0, 1], [3, 1, 0], [4, 0, 1], [5, 1, 0]), "#@x2@#", [],
                widget: 1062), Index: 0)),
        [6664, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6664_1", OneOf([0, 0, 1], [1, 1, 2], [2, 2, 1], [3, 2, 0], [4, 1, 0], [5, 0, 2]), "#@x1@#", [],
                widget: 1063), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6664_2", OneOf([0, 0, 1], [1, 1, 2], [2, 2, 1], [3, 2, 0], [4, 1, 0], [5, 0, 2]), "#@x2@#", [],
                widget: 1063), Index: 0)),
        [6665, Fill] = () => new ImageChangerListSimpleQuestion2(Template("q6665",
            OneOf([0, 4, 2, 3, 1], [1, 2, 3, 1, 4], [2, 1, 4, 3, 2], [3, 3, 1, 4, 2], [4, 2, 4, 1, 3], [5, 1, 3, 4, 2]), "#@x1@#",
            ["#@x2@#", "#@x3@#", "#@x4@#"], widget: 1064, boxes: 4), Index: 0),
        [6670, Either] = () => Variants(
            Simple("q6670_1", [L(2, 7)], correct: Word("q6670_11"), wrong: [Word("q6670_12")], picture: 3309),
            Simple("q6670_2", [L(2, 7)], correct: Word("q6670_12"), wrong: [Word("q6670_11")], picture: 3309)),
        [6687, Choose, Write] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6687", [L(5, 11), Is("@x0@*2")], "#@x1@#",
            ["#@x0@#", "#@x0@+2#", "#@x1@+2#"], picture: 3317), Index: 0, countVarIndex: [1]).Pictured("cup"),
        [6688, Either] = () => new ShapeAddAndChangeSimpleQuestion(Template("q6688", [L(50), L(2)], "#@x0@#", ["#@x1@#"],
            picture: 3309), Index: 0, countVarIndex: [1]).Pictured("cup"),
    };
}
