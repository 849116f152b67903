namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>
    /// OneOf rows keep a picture state and its answers together, so a row must be edited as a unit.
    /// In 6461 the row [3, 1, 2, 5, 7] gives state 3 through Index 0, the first answer 1 and the
    /// further answers 2, 5 and 7, which fill the four boxes. In 6462 the row [2, 3] gives state 2,
    /// the right answer 3 and the wrong ones 4, 2 and 5. The upper bound of L is left out, so L(2,
    /// 5, 2) yields 2 or 4. Entries 6502 and 6509 use the same four pictures, as choice and as
    /// boxes.
    /// </summary>
    static readonly Section Grade1Shapes = new()
    {
        // Flat shapes
        [6460, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6460", OneOf([0, 0, 0], [1, 1, 1], [2, 0, 0], [3, 1, 1], [4, 0, 0], [5, 1, 1]),
            "#@x1@#", [], widget: 996), Index: 0),
        [6461, Circle] = () => new ImageColoring2ListSimpleQuestion2(Template("q6461",
            OneOf([0, 0, 2, 5, 7], [1, 1, 2, 5, 6], [2, 0, 3, 4, 5], [3, 1, 2, 5, 7], [4, 2, 3, 5, 6], [5, 0, 2, 5, 6]), "#@x1@#",
            ["#@x2@#", "#@x3@#", "#@x4@#"], widget: 997, boxes: 4), Index: 0, ColorIndex: 2),
        [6462, Choose, Write] = () => new ImageChangerSimpleQuestion2(Template("q6462", OneOf([0, 2], [1, 2], [2, 3], [3, 4]), "#@x1@#",
            ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3151, labels: ["##"]), Index: 0),
        [6466, Choose, Write] = () => new ImageChangerSimpleQuestion2(Template("q6466", OneOf([0, 4], [1, 3], [2, 2], [3, 3]), "#@x1@#",
            ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 3152, labels: ["##"]), Index: 0),
        [6468, Circle] = () => new ImageColoring2ListSimpleQuestion2(Template("q6468", OneOf([0, 0], [1, 1], [2, 2], [3, 1]), "#@x1@#", [],
            widget: 999), Index: 0, ColorIndex: 0),

        // Half and quarter
        [6459, Either] = () => Variants(
            Simple("q6459_1", [L(3, 11)], correct: Yes, wrong: [No], picture: 3149, labels: ["##"]),
            Simple("q6459_2", [L(3, 11)], correct: No, wrong: [Yes], picture: 3150, labels: ["##"])),
        [6475, Choose] = () => Simple("q6475", [L(3, 11)],
            correct: Word("q6475_1"), wrong: [Word("q6475_2"), Word("q6475_3"), Word("q6475_4")], picture: 3162, labels: ["##"]),
        [6482, Choose] = () => Simple("q6482", [L(3, 11)],
            correct: Word("q6482_1"), wrong: [Word("q6482_2"), Word("q6482_3"), Word("q6482_4")], picture: 3164, labels: ["##"]),
        [6483, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6483", OneOf([0, 2, 0], [1, 0, 1], [2, 1, 1], [3, 2, 1], [4, 1, 0], [5, 0, 1]),
            "#@x1@#", [], widget: 1000), Index: 0),
        [6484, Fill] = () => new ImageChangerSimpleQuestion(Template("q6484", [L(0, 4), L(1), L(2)], "#@x1@#", ["#@x2@#"],
            labels: ["##"], widget: 1001, boxes: 2), Index: 0),
        [6485, Shade] = () => ShadedPart("q6485", [L(123, 128), L(2), L(1)], correct: "#@x2@#"),
        [6486, Choose] = () => Simple("q6486", [L(3, 11)],
            correct: Word("q6486_1"), wrong: [Word("q6486_2"), Word("q6486_3"), Word("q6486_4")], picture: 3165, labels: ["##"]),
        [6487, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6487", OneOf([0, 2, 0], [1, 0, 1], [2, 1, 1], [3, 1, 1], [4, 2, 0]), "#@x1@#", [],
            widget: 1002), Index: 0),
        [6488, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6488",
            OneOf([0, 1, 4, 5, 7], [1, 0, 2, 4, 7], [2, 1, 3, 5, 6], [3, 0, 2, 4, 6], [4, 1, 3, 5, 6]), "#@x1@#", ["#@x2@#", "#@x3@#", "#@x4@#"],
            widget: 1003, boxes: 4), Index: 0),
        [6489, Choose] = () => Simple("q6489", [L(3, 11)],
            correct: Word("q6489_1"), wrong: [Word("q6489_2"), Word("q6489_3"), Word("q6489_4")], picture: 3166, labels: ["##"]),
        [6491, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6491", OneOf([0, 0], [1, 1], [2, 2], [3, 1], [4, 2], [5, 0]), "#@x1@#", [],
            widget: 1004), Index: 0),
        [6492, Either] = () => Variants(
            Simple("q6492_1", [L(3, 11)], correct: Yes, wrong: [No], picture: 3169, labels: ["##"]),
            Simple("q6492_2", [L(3, 11)], correct: No, wrong: [Yes], picture: 3168, labels: ["##"])),
        [6495, Fill] = () => new ImageChangerSimpleQuestion(Template("q6495", [L(0, 4), L(1), L(4)], "#@x1@#", ["#@x2@#"],
            labels: ["##"], widget: 1007, boxes: 2), Index: 0),
        [6496, ChooseFormula] = () => new ImageChangerSimpleQuestion(Template("q6496", [L(0, 4), L(1), L(2)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"],
            picture: 3172, labels: ["##\\frac{1}{2}", "##\\frac{1}{4}", "##\\frac{3}{4}", "##\\frac{2}{1}"], boxes: 2), Index: 0),
        [6497, ChooseFormula] = () => new ImageChangerSimpleQuestion(Template("q6497", [L(0, 4), L(1), L(2)], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"],
            picture: 3173, labels: ["##\\frac{1}{4}", "##\\frac{1}{2}", "##\\frac{3}{4}", "##\\frac{4}{1}"], boxes: 2), Index: 0),
        [6498, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6498", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 2]), "#@x1@#", [],
            widget: 1008), Index: 0),
        [6499, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6499",
            OneOf([0, 1, 4, 5], [1, 0, 2, 4], [2, 1, 3, 5], [3, 0, 2, 4], [4, 1, 3, 5]), "#@x1@#", ["#@x2@#", "#@x3@#"], widget: 1009, boxes: 3), Index: 0),
        [6500, Shade] = () => ShadedPart("q6500", [L(128, 131), L(4), L(1)], correct: "#@x2@#"),
        [6501, ChooseFormula] = () => UnitFraction("q6501", 3174),
        [6502, ChooseFormula] = () => Variants(
            UnitFraction("q6502", 3175),
            UnitFraction("q6502", 3176),
            UnitFraction("q6502", 3177),
            UnitFraction("q6502", 3178)),
        [6509, Fill] = () => Variants(
            UnitFractionInBoxes("q6509", 3175),
            UnitFractionInBoxes("q6509", 3176),
            UnitFractionInBoxes("q6509", 3177),
            UnitFractionInBoxes("q6509", 3178)),
        [6517, ChooseFormula] = () => Variants(
            UnitFraction("q6517", 3183),
            UnitFraction("q6517", 3184),
            UnitFraction("q6517", 3185),
            UnitFraction("q6517", 3186)),
        [6518, Fill] = () => Variants(
            UnitFractionInBoxes("q6518", 3183),
            UnitFractionInBoxes("q6518", 3184),
            UnitFractionInBoxes("q6518", 3185),
            UnitFractionInBoxes("q6518", 3186)),
        [6519, ChooseFormula] = () => Variants(
            UnitFraction("q6519", 3187),
            UnitFraction("q6519", 3188),
            UnitFraction("q6519", 3189),
            UnitFraction("q6519", 3190),
            UnitFraction("q6519", 3191)),
        [6520, Fill] = () => Variants(
            UnitFractionInBoxes("q6520", 3187),
            UnitFractionInBoxes("q6520", 3188),
            UnitFractionInBoxes("q6520", 3189),
            UnitFractionInBoxes("q6520", 3190),
            UnitFractionInBoxes("q6520", 3191)),
        [6521, Shade] = () => ShadedPart("q6521", [L(131, 135), L(2, 5, 2), L(1)], correct: "#@x2@#"),
        [6522, Shade] = () => ShadedPart("q6522", [L(135, 139), L(2, 5, 2), L(1)], correct: "#@x2@#"),
        [6523, Circle] = () => new NumberOfShapesSimpleQuestion2(Template("q6523", OneOf([1, 4, 2, 2, 0], [1, 2, 4, 2, 1], [1, 2, 2, 4, 2]), "#@x4@#", [],
            widget: 1014), countVarIndex: [1, 0, 2, 0, 3, 0]),
    };

    // ---- one of two or four equal parts

    static NumberOfShapesSimpleQuestion2 UnitFraction(string text, int picture) =>
        new(Template(text, HalfOrQuarter, "##@l0@", ["##@l1@", "##@l2@", "##@l3@"],
            picture: picture, labels: ["##\\frac{1}{@x0@}", "##\\frac{1}{@x1@}", "##\\frac{1}{@x2@}", "##\\frac{@x3@}{@x0@}"]), countVarIndex: [0, 4]);
    static NumberOfShapesSimpleQuestion2 UnitFractionInBoxes(string text, int picture) =>
        new(Template(text, HalfOrQuarter, "##@x4@", ["##@x0@"], picture: picture, widget: 1010, boxes: 2), countVarIndex: [0, 4]);
    /// <summary>
    /// Two rows that differ in their first two values; the rest is worked out from those, so the
    /// order must hold. The first row gives 2, 4, 3, 5, 1, from which UnitFraction makes 1/2 as the
    /// answer and 1/4, 1/3 and 5/2 as wrong choices. The second gives 4, 2, 5, 3, 1, hence 1/4
    /// against 1/2, 1/5 and 3/4. Both helpers read positions 0 and 4, so moving a value means
    /// changing them too. Being a computed property, it runs OneOf again on each read and does not
    /// depend on static initialisation order.
    /// </summary>
    static Variables HalfOrQuarter => OneOf([L(2), L(4), Is("@x0@+1"), Is("#@x1@+1#"), L(1)], [L(4), L(2), Is("@x0@+1"), Is("#@x1@+1#"), L(1)]);
}
