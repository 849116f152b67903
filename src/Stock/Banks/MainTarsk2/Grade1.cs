/*
 * Supplies first-grade shape questions in two forms, keyed by question number and way of
 * answering. The Circle questions use widgets and take their answer from a fixed row of values,
 * while the Choose questions show a picture with answers written out as plain text. Nothing is
 * computed from the picture or widget, so its number and the answer beside it must be changed
 * together. Questions 6412 to 6420 each group two versions under the same text key, differing in
 * widget and answer.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk2
{
    /// <summary>
    /// Widgets run in pairs: question n uses 975 + 2 * (n - 6412) for answer 0 and the next number
    /// for answer 1, so 6415 uses 981 and 982. Question 6436 stands outside the pairs, with widget
    /// 993 and answer 2. Each row repeats its number, so position 0, named by Index, and position
    /// 1, read by the answer formula, agree; changing just one of them would split the two. The
    /// wrong list is empty because no alternatives are supplied for circling. From 6437 on, the
    /// three wrong answers are literals and must stay different from the correct one.
    /// </summary>
    static readonly Section Grade1 = new()
    {
        // Flat shapes
        [6412, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6412", OneOf([0, 0]), "#@x1@#", [], widget: 975), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6412", OneOf([1, 1]), "#@x1@#", [], widget: 976), Index: 0)),
        [6413, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6413", OneOf([0, 0]), "#@x1@#", [], widget: 977), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6413", OneOf([1, 1]), "#@x1@#", [], widget: 978), Index: 0)),
        [6414, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6414", OneOf([0, 0]), "#@x1@#", [], widget: 979), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6414", OneOf([1, 1]), "#@x1@#", [], widget: 980), Index: 0)),
        [6415, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6415", OneOf([0, 0]), "#@x1@#", [], widget: 981), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6415", OneOf([1, 1]), "#@x1@#", [], widget: 982), Index: 0)),
        [6416, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6416", OneOf([0, 0]), "#@x1@#", [], widget: 983), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6416", OneOf([1, 1]), "#@x1@#", [], widget: 984), Index: 0)),
        [6417, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6417", OneOf([0, 0]), "#@x1@#", [], widget: 985), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6417", OneOf([1, 1]), "#@x1@#", [], widget: 986), Index: 0)),
        [6418, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6418", OneOf([0, 0]), "#@x1@#", [], widget: 987), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6418", OneOf([1, 1]), "#@x1@#", [], widget: 988), Index: 0)),
        [6419, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6419", OneOf([0, 0]), "#@x1@#", [], widget: 989), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6419", OneOf([1, 1]), "#@x1@#", [], widget: 990), Index: 0)),
        [6420, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6420", OneOf([0, 0]), "#@x1@#", [], widget: 991), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6420", OneOf([1, 1]), "#@x1@#", [], widget: 992), Index: 0)),
        [6436, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6436", OneOf([2, 2]), "#@x1@#", [], widget: 993), Index: 0),
        [6437, Choose] = () => Simple("q6437", [], correct: "3", wrong: ["4", "0", "2"], picture: 3116),
        [6438, Choose] = () => Simple("q6438", [], correct: "3", wrong: ["4", "0", "2"], picture: 3117),
        [6439, Choose] = () => Simple("q6439", [], correct: "0", wrong: ["4", "1", "3"], picture: 3118),
        [6440, Choose] = () => Simple("q6440", [], correct: "0", wrong: ["4", "1", "3"], picture: 3119),
        [6441, Choose] = () => Simple("q6441", [], correct: "4", wrong: ["0", "1", "3"], picture: 3120),
        [6442, Choose] = () => Simple("q6442", [], correct: "4", wrong: ["0", "1", "3"], picture: 3121),
        [6443, Choose] = () => Simple("q6443", [], correct: "4", wrong: ["0", "1", "3"], picture: 3122),
        [6444, Choose] = () => Simple("q6444", [], correct: "4", wrong: ["0", "1", "3"], picture: 3123),
    };
}
