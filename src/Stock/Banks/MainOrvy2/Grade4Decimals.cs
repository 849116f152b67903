using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 4, decimals.</summary>
    static readonly Section Grade4Decimals = new()
    {
        // Tenths
        [3809, ShadeColumns] = () => ShadedPart("q3809", [L(49), L(1, 10)], part: "@x0@", answers: ["#@x1@#"], labels: ["#@x1@/10#"]),
        [3810, ShadeColumns] = () => ShadedPart("q3810", [L(49), L(1, 10)], part: "@x0@", answers: ["#@x1@#"], labels: ["#@x1@/10#"]),
        [3811, Choose] = () => Variants(Tenths("q3811", 2, 3344), Tenths("q3811", 1, 3345), Tenths("q3811", 3, 3346)),
        [3812, ShadeColumns] = () => ShadedPart("q3812", [L(49), L(1, 10)], part: "@x0@", answers: ["#@x1@#"], labels: ["#@x1@/10#"]),
        [3813, Choose] = () => Variants(Tenths("q3813", 2, 3349), Tenths("q3813", 1, 3350), Tenths("q3813", 3, 3351)),
        [3821, ShadeColumns] = () => ShadedPart("q3821", [L(49), L(2, 10)], part: "@x0@", answers: ["#10-@x1@#"]),
        [3822, Choose] = () => Variants(Tenths("q3822", 2, 3352), Tenths("q3822", 1, 3353), Tenths("q3822", 3, 3354)),

        // Decimal places
        [4142, Either] = () => Variants(
            Simple("q4142", [L(1, 9), Decimal(1, 5, 1), Decimal(1, 5, 2), Is("@x0@+@x1@+@x2@"), Is("@x1@-0.1"), Decimal(5, 9, 2), Is("@x0@+@x4@+@x5@")],
                correct: Yes, wrong: [No], labels: ["##@x4@"]),
            Simple("q4142", [L(1, 9), Decimal(1, 5, 1), Decimal(1, 5, 2), Is("@x0@+@x1@+@x2@"), Is("@x1@-0.1"), Decimal(1, 5, 2), Is("@x0@+@x4@+@x5@")],
                correct: No, wrong: [Yes], labels: ["##@x4@"])),
        [4143, Choose, Write] = () => Variants(
            Simple("q4143", [L(1, 9), Decimal(1, 9, 1), Decimal(5, 9, 2), Is("@x0@+@x1@+@x2@")], correct: "#@x0@+@x1@+0.1#", wrong: ["#@x0@+@x1@#",
                "#@x0@#", "#@x0@+1#"], picture: 1743, labels: ["##@x3@"]),
            Simple("q4143", [L(1, 9), Decimal(1, 9, 1), Decimal(1, 5, 2), Is("@x0@+@x1@+@x2@")], correct: "#@x0@+@x1@#", wrong: ["#@x0@+@x1@+0.1#",
                "#@x0@#", "#@x0@+1#"], picture: 1743, labels: ["##@x3@"])),
        [4375, Fill] = () => Variants(
            Boxes("q4375", 601, [L(1, 10), L(1, 10), L(0), L(1, 10), Is("(@x1@/10)"), Is("(@x2@/100)"), Is("(@x3@/1000)"),
                Is("@x0@+(@x1@/10)+(@x2@/100)+(@x3@/1000)")], answers: ["##@x0@", "#(@x4@+@x5@+@x6@)*1000#", "##1000"], labels: ["##@x0@ + @x4@ + @x6@"],
                formulas: true),
            Boxes("q4375", 601, [L(1, 10), L(0), L(1, 10), L(1, 10), Is("(@x1@/10)"), Is("(@x2@/100)"), Is("(@x3@/1000)"),
                Is("@x0@+(@x1@/10)+(@x2@/100)+(@x3@/1000)")], answers: ["##@x0@", "#(@x4@+@x5@+@x6@)*1000#", "##1000"], labels: ["##@x0@ + @x5@ + @x6@"],
                formulas: true),
            Boxes("q4375", 602, [L(0), L(1, 10), L(1, 10), L(1, 10), Is("(@x1@/10)"), Is("(@x2@/100)"), Is("(@x3@/1000)"),
                Is("@x0@+(@x1@/10)+(@x2@/100)+(@x3@/1000)")], answers: ["#(@x4@+@x5@+@x6@)*1000#", "#1000#"], labels: ["##@x4@ + @x5@ + @x6@"],
                formulas: true),
            Boxes("q4375", 601, [L(10, 41, 10), L(1, 10), L(1, 10), L(0), Is("(@x2@/1000)"), Is("(@x3@/100)"), Is("(@x3@/10)"),
                Is("@x0@+@x1@+(@x2@/1000)")], answers: ["#@x0@+@x1@#", "##@x2@", "#1000#"], labels: ["##@x0@ + @x1@ + @x4@"], formulas: true)),
        [4376, FillWhere] = () => BoxesWhere("q4376", 601, boxes: 3, [L(10, 41, 10), L(1, 10), L(1, 10), L(0), Is("(@x2@/10)"), Is("(@x3@/100)"),
            Is("(@x3@/1000)"), Is("@x0@+@x1@+(@x2@/10)"), Is("(@x2@/10)"), Is("@x0@+@x1@")],
            condition: "##@b0@=@x9@!(@b1@/@b2@)=@x8@!ModZero,@b2@,10!@b0@isInt!@b1@isInt!@b2@isInt", example: "##@x9@!@x2@!10",
            labels: ["##@x0@ + @x1@ + @x4@"], formulas: true),

        // Fractions and decimals
        [4378, Choose, Write] = () => new Decimals438(),

        // Comparing decimals
        [4122, Choose] = () =>
        {
            SimpleQuestion Ask(string correct, string[] wrong, string[] labels) => Simple("q4122", [FullDecimal(110, 180, 2), FullDecimal(180, 230, 2),
                Is("@x1@"), FullDecimal(230, 270, 2), Is("@x3@"), FullDecimal(270, 350, 2), Is("@x5@"), L(200, 401)], correct, wrong, picture: 1860, labels);
            return Variants(
                Ask(correct: "##@l6@", wrong: ["##@l4@", "##@l8@", "##@l2@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x4@#",
                    Word("q4122_14"), "#@x2@#", Word("q4122_15"), "#@x0@#", Word("q4122_16"), "#@x6@#"]),
                Ask(correct: "##@l2@", wrong: ["##@l4@", "##@l8@", "##@l6@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x0@#",
                    Word("q4122_14"), "#@x2@#", Word("q4122_15"), "#@x4@#", Word("q4122_16"), "#@x6@#"]),
                Ask(correct: "##@l8@", wrong: ["##@l4@", "##@l2@", "##@l6@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x6@#",
                    Word("q4122_14"), "#@x2@#", Word("q4122_15"), "#@x4@#", Word("q4122_16"), "#@x0@#"]),
                Ask(correct: "##@l4@", wrong: ["##@l8@", "##@l2@", "##@l6@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x6@#",
                    Word("q4122_14"), "#@x0@#", Word("q4122_15"), "#@x4@#", Word("q4122_16"), "#@x2@#"]));
        },
        [4123, Choose] = () =>
        {
            SimpleQuestion Ask(string correct, string[] wrong, string[] labels) => Simple("q4123", [FullDecimal(110, 180, 2), FullDecimal(180, 230, 2),
                Is("@x1@"), FullDecimal(230, 270, 2), Is("@x3@"), FullDecimal(270, 350, 2), Is("@x5@"), L(200, 401)], correct, wrong, picture: 1860, labels);
            return Variants(
                Ask(correct: "##@l6@", wrong: ["##@l4@", "##@l8@", "##@l2@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x4@#",
                    Word("q4122_14"), "#@x0@#", Word("q4122_15"), "#@x2@#", Word("q4122_16"), "#@x6@#"]),
                Ask(correct: "##@l2@", wrong: ["##@l4@", "##@l8@", "##@l6@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x2@#",
                    Word("q4122_14"), "#@x0@#", Word("q4122_15"), "#@x4@#", Word("q4122_16"), "#@x6@#"]),
                Ask(correct: "##@l8@", wrong: ["##@l4@", "##@l2@", "##@l6@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x6@#",
                    Word("q4122_14"), "#@x0@#", Word("q4122_15"), "#@x4@#", Word("q4122_16"), "#@x2@#"]),
                Ask(correct: "##@l4@", wrong: ["##@l8@", "##@l2@", "##@l6@"], labels: [Word("q4122_11"), Word("q4122_12"), Word("q4122_13"), "#@x6@#",
                    Word("q4122_14"), "#@x2@#", Word("q4122_15"), "#@x4@#", Word("q4122_16"), "#@x0@#"]));
        },
        [4124, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4124", [FullDecimal(110, 180, 2), FullDecimal(180, 230, 2), Is("@x1@"), FullDecimal(230, 270, 2),
                Is("@x3@"), FullDecimal(270, 350, 2), Is("@x5@"), L(200, 401)], "00", ["01", "02", "03"], labels: [Word("q4122_11"), Word("q4122_12"),
                Word("q4122_13"), "#@x4@#", Word("q4122_14"), "#@x0@#", Word("q4122_15"), "#@x2@#", Word("q4122_16"), "#@x6@#"], picture: 1860, widget: 705,
                boxes: 4), Index: [4, 0, 2, 6], strings: [Word("q4122_13"), Word("q4122_14"), Word("q4122_15"), Word("q4122_16")]),
            new AscendingAndDeAscendingQuestions(Template("q4124", [FullDecimal(110, 180, 2), FullDecimal(180, 230, 2), Is("@x1@"), FullDecimal(230, 270, 2),
                Is("@x3@"), FullDecimal(270, 350, 2), Is("@x5@"), L(200, 401)], "00", ["01", "02", "03"], labels: [Word("q4122_11"), Word("q4122_12"),
                Word("q4122_13"), "#@x6@#", Word("q4122_14"), "#@x0@#", Word("q4122_15"), "#@x4@#", Word("q4122_16"), "#@x2@#"], picture: 1860, widget: 705,
                boxes: 4), Index: [6, 0, 4, 2], strings: [Word("q4122_13"), Word("q4122_14"), Word("q4122_15"), Word("q4122_16")]),
            new AscendingAndDeAscendingQuestions(Template("q4124", [FullDecimal(110, 180, 2), FullDecimal(180, 230, 2), Is("@x1@"), FullDecimal(230, 270, 2),
                Is("@x3@"), FullDecimal(270, 350, 2), Is("@x5@"), L(200, 401)], "00", ["01", "02", "03"], labels: [Word("q4122_11"), Word("q4122_12"),
                Word("q4122_13"), "#@x4@#", Word("q4122_14"), "#@x6@#", Word("q4122_15"), "#@x0@#", Word("q4122_16"), "#@x2@#"], picture: 1860, widget: 705,
                boxes: 4), Index: [6, 0, 4, 2], strings: [Word("q4122_14"), Word("q4122_15"), Word("q4122_13"), Word("q4122_16")])),
        [4125, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4125", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91,
                2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@")], "00", ["01", "02", "03"], widget: 682, boxes: 4), Index: [4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4125", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91,
                2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@")], "00", ["01", "02", "03"], widget: 682, boxes: 4), Index: [6, 4, 2, 0])),
        [4126, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4126", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91,
                2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@")], "03", ["02", "01", "00"], widget: 681, boxes: 4), Index: [4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4126", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91,
                2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@")], "03", ["02", "01", "00"], widget: 681, boxes: 4), Index: [6, 4, 2, 0])),
        [4127, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4127", [FullDecimal(1610, 1700, 2), FullDecimal(1700, 1770, 2), Is("@x1@"), FullDecimal(1770,
                1840, 2), Is("@x3@"), FullDecimal(1840, 1895, 2), Is("@x5@"), FullDecimal(1895, 2001, 2), Is("@x7@")], "00", ["01", "02", "03", "04"],
                widget: 679, boxes: 5), Index: [8, 4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4127", [FullDecimal(1610, 1700, 2), FullDecimal(1700, 1770, 2), Is("@x1@"), FullDecimal(1770,
                1840, 2), Is("@x3@"), FullDecimal(1840, 1895, 2), Is("@x5@"), FullDecimal(1895, 2001, 2), Is("@x7@")], "00", ["01", "02", "03", "04"],
                widget: 679, boxes: 5), Index: [6, 4, 2, 8, 0])),
        [4128, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4128", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91,
                2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@"), FullDecimal(1, 91, 2), Is("@x0@+@x7@")], "04", ["03", "02", "01", "00"],
                widget: 680, boxes: 5), Index: [8, 4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4128", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91,
                2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@"), FullDecimal(1, 91, 2), Is("@x0@+@x7@")], "04", ["03", "02", "01", "00"],
                widget: 680, boxes: 5), Index: [6, 4, 2, 8, 0])),
        [4129, Either] = () => Variants(
            Simple("q4129_1", [L(2, 10), Is("@x0@*10"), Is("@x0@/10")], correct: No, wrong: [Yes], labels: ["##@x1@ > @x0@", "##@x2@0 > @x2@"]),
            Simple("q4129_2", [L(2, 10), Is("@x0@*10"), Is("@x0@/10")], correct: Yes, wrong: [No], labels: ["##@x1@ > @x0@", "##@x2@0 = @x2@"])),
        [4130, Choose] = () => Variants(
            Simple("q4130_1", [L(2, 41), Decimal(1, 10, 2), Decimal(10, 100, 2), Is("@x0@+@x1@"), Is("@x0@+@x2@")], correct: "##>", wrong: ["##<", "##=",
                Neither], picture: 1863, labels: ["##@x4@", "##@x3@"], formulas: true),
            Simple("q4130_2", [L(2, 41), Decimal(1, 10, 2), Decimal(10, 100, 2), Is("@x0@+@x1@"), Is("@x0@+@x2@")], correct: "##<", wrong: ["##>", "##=",
                Neither], picture: 1863, labels: ["##@x3@", "##@x4@"], formulas: true),
            Simple("q4130_3", [L(10, 26), L(2, 10), Decimal(1, 10, 2), Decimal(10, 100, 2), Is("@x0@+@x2@"), Is("@x1@+@x3@")], correct: "##>", wrong: ["##<",
                "##=", Neither], picture: 1863, labels: ["##@x4@", "##@x5@"], formulas: true),
            Simple("q4130_4", [L(10, 26), L(2, 10), Decimal(1, 10, 2), Decimal(10, 100, 2), Is("@x0@+@x2@"), Is("@x1@+@x3@")], correct: "##<", wrong: ["##>",
                "##=", Neither], picture: 1863, labels: ["##@x5@", "##@x4@"], formulas: true),
            Simple("q4130_5", [L(0, 4), Decimal(1, 10, 1), Decimal(1, 7, 2), Is("@x0@+@x1@+@x2@"), Decimal(1, 4, 2), Is("@x3@+@x4@")], correct: "##>",
                wrong: ["##<", "##=", Neither], picture: 1863, labels: ["##@x5@", "##@x3@"], formulas: true),
            Simple("q4130_6", [L(0, 4), Decimal(1, 10, 1), Decimal(1, 7, 2), Is("@x0@+@x1@+@x2@"), Decimal(1, 4, 2), Is("@x3@+@x4@")], correct: "##<",
                wrong: ["##>", "##=", Neither], picture: 1863, labels: ["##@x3@", "##@x5@"], formulas: true)),
        [4131, FillWhere] = () => Variants(
            BoxesWhere("q4131_1", 706, boxes: 2, [FullDecimal(5, 10, 1), FullDecimal(1, 9, 2), Is("@x0@+@x1@"), FullDecimal(1, 5, 1), FullDecimal(1, 9, 2),
                Is("@x3@+@x4@")], condition: "##((@b0@/100)+@x0@)>((@b1@/10)+@x4@)!@b0@isInt!@b1@isInt!@b0@<10!@b1@<10", example: "##(@x1@*100)!(@x3@*10)",
                labels: ["##@x0@", "## ", "##>", "##0.", "#@x4@*100#"], formulas: true),
            BoxesWhere("q4131_2", 706, boxes: 2, [FullDecimal(1, 5, 1), FullDecimal(1, 9, 2), Is("@x0@+@x1@"), FullDecimal(5, 10, 1), FullDecimal(1, 9, 2),
                Is("@x3@+@x4@")], condition: "##((@b0@/100)+@x0@)<((@b1@/10)+@x4@)!@b0@isInt!@b1@isInt!@b0@<10!@b1@<10", example: "##(@x1@*100)!(@x3@*10)",
                labels: ["##@x0@", "## ", "##<", "##0.", "#@x4@*100#"], formulas: true)),
        [4132, FillWhere] = () => Variants(
            BoxesWhere("q4132_1", 706, boxes: 2, [FullDecimal(5, 10, 1), FullDecimal(1, 9, 2), Is("@x0@+@x1@"), FullDecimal(1, 5, 1), FullDecimal(1, 9, 2),
                Is("@x3@+@x4@")], condition: "##((@b0@/10)+@x1@)>((@b1@/10)+@x4@)!@b0@isInt!@b1@isInt!@b0@<10!@b1@<10", example: "##@x0@*10!@x3@*10",
                labels: ["##0.", "#@x1@*100#", "##>", "##0.", "#@x4@*100#"], formulas: true),
            BoxesWhere("q4132_2", 706, boxes: 2, [FullDecimal(1, 5, 1), FullDecimal(1, 9, 2), Is("@x0@+@x1@"), FullDecimal(5, 10, 1), FullDecimal(1, 9, 2),
                Is("@x3@+@x4@")], condition: "##((@b0@/10)+@x1@)<((@b1@/10)+@x4@)!@b0@isInt!@b1@isInt!@b0@<10!@b1@<10", example: "##@x0@*10!@x3@*10",
                labels: ["##0.", "#@x1@*100#", "##<", "##0.", "#@x4@*100#"], formulas: true)),
        [4133, FillWhere] = () => Variants(
            BoxesWhere("q4133_1", 707, boxes: 1, [FullDecimal(100, 1000, 2), L(0.1), Is("@x0@-@x1@")], condition: "##@x0@>@b0@!@b0@isNotInt",
                example: "##@x2@", labels: ["##@x0@", "##>"]),
            BoxesWhere("q4133_2", 707, boxes: 1, [FullDecimal(100, 1000, 2), L(0.1), Is("@x0@+@x1@")], condition: "##@x0@<@b0@!@b0@isNotInt",
                example: "##@x2@", labels: ["##@x0@", "##<"]),
            BoxesWhere("q4133_3", 707, boxes: 1, [FullDecimal(100, 1000, 2), FullDecimal(1, 20, 2), Is("@x0@")], condition: "##@x0@=@b0@!@b0@isNotInt",
                example: "##@x2@", labels: ["##@x0@0", "##="])),
        [4134, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4134", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2), Is("@x1@+@x0@"), FullDecimal(10, 71,
                2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)], "00", ["01", "02", "03"], labels: [Word("q4134_11"),
                Word("q4134_12"), Word("q4134_13"), "#@x4@#", Word("q4134_14"), "#@x0@#", Word("q4134_15"), "#@x2@#", Word("q4134_16"), "#@x6@#"],
                picture: 1860, widget: 908, boxes: 4), Index: [4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4134", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2), Is("@x1@+@x0@"), FullDecimal(10, 71,
                2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)], "00", ["01", "02", "03"], labels: [Word("q4134_11"),
                Word("q4134_12"), Word("q4134_13"), "#@x6@#", Word("q4134_14"), "#@x0@#", Word("q4134_15"), "#@x4@#", Word("q4134_16"), "#@x2@#"],
                picture: 1860, widget: 908, boxes: 4), Index: [6, 0, 4, 2])),
        [4135, Either] = () => Variants(
            Simple("q4135_1", [L(2, 10), L(2, 10), Is("@x0@+(@x1@/100)"), L(2, 10), Is("@x0@+(@x3@/10)")], correct: No, wrong: [Yes]),
            Simple("q4135_2", [L(2, 10), L(2, 10), Is("@x0@+(@x1@/100)"), L(2, 10), Is("@x0@+(@x3@/10)")], correct: Yes, wrong: [No])),
        [4136, Either] = () => Variants(
            Simple("q4136", [L(2, 10), L(6, 10), L(2, 10), L(1, 6), Is("@x0@+(@x1@/10)+(@x0@/100)"), Is("(@x0@*10)+@x3@+(@x0@/10)")],
                correct: Word("q1310_1"), wrong: [Word("q1310_2")], picture: 1862, labels: ["##@x4@", "##<", "##@x5@"], formulas: true),
            Simple("q4136", [L(2, 10), L(6, 10), L(2, 10), L(1, 6), Is("@x0@+(@x1@/10)+(@x0@/100)"), Is("(@x0@*10)+@x3@+(@x0@/10)")],
                correct: Word("q1310_2"), wrong: [Word("q1310_1")], picture: 1862, labels: ["##@x4@", "##>", "##@x5@"], formulas: true),
            Simple("q4136", [L(1, 10), L(1, 5), L(1, 5), Is("@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x3@/100)"), Is("@x0@+(@x3@/10)+(@x1@/100)")],
                correct: Word("q1310_1"), wrong: [Word("q1310_2")], picture: 1862, labels: ["##@x4@", "##<", "##@x5@"], formulas: true),
            Simple("q4136", [L(1, 10), L(1, 5), L(1, 5), Is("@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x3@/100)"), Is("@x0@+(@x3@/10)+(@x1@/100)")],
                correct: Word("q1310_2"), wrong: [Word("q1310_1")], picture: 1862, labels: ["##@x4@", "##>", "##@x5@"], formulas: true),
            Simple("q4136", [L(20, 60), Is("@x0@-10"), FullDecimal(1, 10, 2), FullDecimal(1, 10, 2), Is("@x0@+@x2@+@x3@"), Is("@x1@+@x2@+@x3@")],
                correct: Word("q1310_1"), wrong: [Word("q1310_2")], picture: 1862, labels: ["##@x4@", "##>", "##@x5@"], formulas: true),
            Simple("q4136", [L(20, 60), Is("@x0@-10"), FullDecimal(1, 10, 2), FullDecimal(1, 10, 2), Is("@x0@+@x2@+@x3@"), Is("@x1@+@x2@+@x3@")],
                correct: Word("q1310_2"), wrong: [Word("q1310_1")], picture: 1862, labels: ["##@x4@", "##<", "##@x5@"], formulas: true),
            Simple("q4136", [L(10, 20), FullDecimal(1, 10, 1), FullDecimal(1, 7, 2), FullDecimal(1, 4, 2), Is("(@x0@+@x1@+@x2@)*10"),
                Is("(@x0@+@x1@+@x2@+@x3@)")], correct: Word("q1310_1"), wrong: [Word("q1310_2")], picture: 1862, labels: ["##@x4@", "##>", "##@x5@"],
                formulas: true),
            Simple("q4136", [L(10, 20), FullDecimal(1, 10, 1), FullDecimal(1, 7, 2), FullDecimal(1, 4, 2), Is("(@x0@+@x1@+@x2@)*10"),
                Is("(@x0@+@x1@+@x2@+@x3@)")], correct: Word("q1310_2"), wrong: [Word("q1310_1")], picture: 1862, labels: ["##@x4@", "##<", "##@x5@"],
                formulas: true)),
        [4137, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4137", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2), Is("@x1@+@x0@"), FullDecimal(10, 71,
                2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)], "00", ["01", "02", "03"], labels: [Word("q4137_11"),
                Word("q4137_12"), Word("q4137_13"), "#@x4@#", Word("q4137_14"), "#@x0@#", Word("q4137_15"), "#@x2@#", Word("q4137_16"), "#@x6@#"],
                picture: 1860, widget: 705, boxes: 4), Index: [4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4137", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2), Is("@x1@+@x0@"), FullDecimal(10, 71,
                2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)], "00", ["01", "02", "03"], labels: [Word("q4137_11"),
                Word("q4137_12"), Word("q4137_13"), "#@x6@#", Word("q4137_14"), "#@x0@#", Word("q4137_15"), "#@x4@#", Word("q4137_16"), "#@x2@#"],
                picture: 1860, widget: 705, boxes: 4), Index: [6, 0, 4, 2])),
        [4138, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4138", [FullDecimal(10, 401, 2), FullDecimal(1, 51, 2), Is("@x1@+@x0@"), FullDecimal(1, 51, 2),
                Is("@x2@+@x3@"), FullDecimal(1, 51, 2), Is("@x4@+@x5@"), FullDecimal(1, 51, 2), Is("@x6@+@x7@")], "00", ["01", "02", "03", "04"], widget: 679,
                boxes: 5), Index: [8, 4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4138", [FullDecimal(10, 401, 2), FullDecimal(1, 51, 2), Is("@x1@+@x0@"), FullDecimal(1, 51, 2),
                Is("@x2@+@x3@"), FullDecimal(1, 51, 2), Is("@x4@+@x5@"), FullDecimal(1, 51, 2), Is("@x6@+@x7@")], "00", ["01", "02", "03", "04"], widget: 679,
                boxes: 5), Index: [6, 4, 2, 8, 0])),
        [4139, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4139", [FullDecimal(10, 401, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91, 2),
                Is("@x2@+@x3@"), FullDecimal(1, 91, 2), Is("@x4@+@x5@"), FullDecimal(1, 91, 2), Is("@x6@+@x7@")], "04", ["03", "02", "01", "00"], widget: 680,
                boxes: 5), Index: [8, 4, 0, 2, 6]),
            new AscendingAndDeAscendingQuestions(Template("q4139", [FullDecimal(10, 401, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91, 2),
                Is("@x2@+@x3@"), FullDecimal(1, 91, 2), Is("@x4@+@x5@"), FullDecimal(1, 91, 2), Is("@x6@+@x7@")], "04", ["03", "02", "01", "00"], widget: 680,
                boxes: 5), Index: [6, 4, 2, 8, 0])),

        // Rounding decimals
        [4144, Choose, Write] = () => Variants(
            Simple("q4144", [L(1, 4), Decimal(5, 9, 1), Decimal(1, 9, 2), Is("@x0@+@x1@+@x2@")], correct: "#@x0@+1#", wrong: ["#@x0@+@x1@+0.1#",
                "#@x0@+@x1@#", "#@x0@#"], picture: 1874, labels: ["##@x3@"]),
            Simple("q4144", [L(1, 3), Decimal(1, 5, 1), Decimal(1, 9, 2), Is("@x0@+@x1@+@x2@")], correct: "#@x0@#", wrong: ["#@x0@+@x1@#",
                "#@x0@+@x1@+0.1#", "#@x0@+1#"], picture: 1874, labels: ["##@x3@"])),
        [4145, Either] = () => Variants(
            Simple("q4145", [L(1, 3), Decimal(5, 9, 1), Decimal(1, 9, 2), Is("@x0@+@x1@+@x2@"), Decimal(8, 10, 1), Decimal(5, 9, 2),
                Is("(@x0@-1)+@x4@+@x5@")], correct: Word("q4145_12"), wrong: [Word("q4145_11")], labels: ["##@x0@", "##@x3@", "##@x6@"]),
            Simple("q4145", [L(1, 3), Decimal(8, 10, 1), Decimal(5, 9, 2), Is("(@x0@-1)+@x1@+@x2@"), Decimal(5, 9, 1), Decimal(1, 9, 2),
                Is("@x0@+@x4@+@x5@")], correct: Word("q4145_11"), wrong: [Word("q4145_12")], labels: ["##@x0@", "##@x3@", "##@x6@"])),
        [4146, Choose] = () =>
        {
            SimpleQuestion Ask(string correct, string[] wrong, string label) => Simple("q4146", [L(1), Decimal(1, 6, 1), Decimal(1, 5, 2),
                Is("@x0@+@x1@+@x2@"), Decimal(1, 2, 1), Decimal(1, 5, 2), Is("@x0@+(@x1@+@x4@)+@x5@"), Decimal(1, 3, 1), Decimal(5, 9, 2),
                Is("@x0@+(@x1@+@x4@+@x7@)+@x8@"), Decimal(1, 2, 1), Decimal(5, 9, 2), Is("@x0@+(@x1@+@x4@+@x7@+@x10@)+@x11@")], correct, wrong, picture: 1860,
                labels: [Word("q4146_11"), Word("q4146_12"), "##A", "##@x12@ m", "##B", "##@x6@ m", "##C", "##@x3@ m", "##D", "##@x9@ m", label]);
            return Variants(
                Ask(correct: "##C", wrong: ["##B", "##A", "##D"], label: "#@x0@+@x1@#"),
                Ask(correct: "##B", wrong: ["##A", "##C", "##D"], label: "#@x0@+(@x1@+@x4@)#"),
                Ask(correct: "##D", wrong: ["##A", "##C", "##B"], label: "#@x0@+(@x1@+@x4@+@x7@)+0.1#"),
                Ask(correct: "##A", wrong: ["##D", "##C", "##B"], label: "#@x0@+(@x1@+@x4@+@x7@+@x10@)+0.1#"));
        },
        [4147, Fill] = () => Boxes("q4147", 710, [L(1, 9), Decimal(1, 9, 1), Decimal(1, 9, 2), Is("@x0@+@x1@+@x2@")], answers: ["#@x0@#", "#@x0@+1#"],
            labels: ["##@x3@"]),
        [4148, Choose] = () => Variants(
            Simple("q4148", [L(1, 9), Decimal(1, 5, 1), Decimal(1, 9, 2), Is("@x0@+@x1@+@x2@")], correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@+@x1@#",
                "#@x0@+@x1@+0.1#"], picture: 1743, labels: ["##@x3@"]),
            Simple("q4148", [L(1, 9), Decimal(5, 9, 1), Decimal(1, 9, 2), Is("@x0@+@x1@+@x2@")], correct: "#@x0@+1#", wrong: ["#@x0@#", "#@x0@+@x1@#",
                "#@x0@+@x1@+0.1#"], picture: 1743, labels: ["##@x3@"])),
        [4149, Choose, Write] = () => Variants(
            new NumberLineSimpleQuestion(Template("q4149", [L(3, 5), FullDecimal(1, 5, 1), Is("@x0@+@x1@")], "#@x0@#", ["#@x0@+1#", "#@x0@-1#",
                "#@x0@+@x1@+0.1#"], picture: 1743, labels: ["##@x2@"]), properties: new NumberLineAnswerProperties(3, 5, 0.1f, "0,10,20", false, true, false,
                2, false)),
            new NumberLineSimpleQuestion(Template("q4149", [L(3, 5), FullDecimal(6, 10, 1), Is("@x0@+@x1@")], "#@x0@+1#", ["#@x0@#", "#@x0@-1#",
                "#@x0@+@x1@+0.1#"], picture: 1743, labels: ["##@x2@"]), properties: new NumberLineAnswerProperties(3, 5, 0.1f, "0,10,20", false, true, false,
                2, false)),
            new NumberLineSimpleQuestion(Template("q4149", [L(2, 4), FullDecimal(6, 10, 1), Is("@x0@+@x1@")], "#@x0@+1#", ["#@x0@#", "#@x0@-1#",
                "#@x0@+@x1@+0.1#"], picture: 1743, labels: ["##@x2@"]), properties: new NumberLineAnswerProperties(2, 4, 0.1f, "0,10,20", false, true, false,
                2, false)),
            new NumberLineSimpleQuestion(Template("q4149", [L(2, 4), FullDecimal(1, 5, 1), Is("@x0@+@x1@")], "#@x0@#", ["#@x0@+1#", "#@x0@-1#",
                "#@x0@+@x1@+0.1#"], picture: 1743, labels: ["##@x2@"]), properties: new NumberLineAnswerProperties(2, 4, 0.1f, "0,10,20", false, true, false,
                2, false))),
    };

    /// <summary>So many tenths in a picture.</summary>
    static SimpleQuestion Tenths(string text, int tenths, int picture) =>
        Simple(text, [], correct: $"##0.{tenths}", wrong: [$"##0.{tenths + 1}", $"##0.0{tenths}", $"##{tenths}"], picture);
}
