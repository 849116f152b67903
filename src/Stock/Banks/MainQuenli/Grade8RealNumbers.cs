/*
 * Builds grade 8 questions on rational and irrational numbers, roots, rational powers, scientific
 * notation and percentage change. A static table maps each question id and its answer modes to a
 * function, so a question is put together only when its entry is called. An entry draws or
 * computes a list of numbered variables, then names the right answer, the wrong ones and the
 * labels as templates over those numbers. Variants groups several such questions under one id. The
 * helpers after the table fix one variable layout for a family of questions, so a helper's
 * templates and its callers' variable lists have to change together.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    static readonly Section Grade8RealNumbers = new()
    {
        // Rational or not?
        [4590, Either] = () => Variants(
            Simple("q4590", [L(2, 10), L(20, 30)], correct: Word("q4590_1"), wrong: [Word("q4590_2")], picture: 2100, labels: ["##\\frac{@x0@}{@x1@}"]),
            Simple("q4590", [L(1, 20), Is("#@x0@*@x0@#")], correct: Word("q4590_1"), wrong: [Word("q4590_2")], picture: 2100, labels: ["##\\sqrt{@x1@}"]),
            Simple("q4590", [L(20, 30), L(2, 10)], correct: Word("q4590_1"), wrong: [Word("q4590_2")], picture: 2100, labels: ["##- \\frac{@x0@}{@x1@}"]),
            Simple("q4590", [L(1), L(11, 100)], correct: Word("q4590_1"), wrong: [Word("q4590_2")], picture: 2100, labels: ["#@x1@/100#"]),
            Simple("q4590", OneOf([3], [5], [7], [11], [13], [15], [17], [19], [21], [23], [27]),
                correct: Word("q4590_2"), wrong: [Word("q4590_1")], picture: 2100, labels: ["##\\sqrt{@x0@}"]),
            Simple("q4590", OneOf([2], [6], [8], [10], [12], [14], [18], [20], [22], [24], [26]),
                correct: Word("q4590_2"), wrong: [Word("q4590_1")], picture: 2100, labels: ["##\\sqrt{@x0@}"]),
            Simple("q4590", [L(1, 5), L(5, 10), L(1, 10)], correct: Word("q4590_1"), wrong: [Word("q4590_2")],
                picture: 2100, labels: ["##- @x2@ \\frac{@x0@}{@x1@}"])),
        [4591, Choose] = () => Variants(
            Compare("q3487", OneOf([L(3), L(2, 5), Is("#@x1@*(@x0@^(0.5))##Round"), Is("#(@x2@ - 0.5) * 2#")],
                    [L(5), L(2, 5), Is("#@x1@*(@x0@^(0.5))##Round"), Is("#(@x2@ - 0.5) * 2#")],
                    [L(7), L(2, 5), Is("#@x1@*(@x0@^(0.5))##Round"), Is("#(@x2@ - 0.5) * 2#")],
                    [L(6), L(2, 5), Is("#@x1@*(@x0@^(0.5))##Round"), Is("#(@x2@ - 0.5) * 2#")],
                    [L(8), L(2, 5), Is("#@x1@*(@x0@^(0.5))##Round"), Is("#(@x2@ - 0.5) * 2#")]),
                ">", picture: 2420, labels: ["##@x1@\\sqrt{@x0@}", "##\\frac{@x3@}{2}"]),
            Compare("q3487", OneOf([L(3), Is("#@x0@^(0.5)##Round"), Is("#(@x1@ - 0.5) * 2#")],
                    [L(5), Is("#@x0@^(0.5)##Round"), Is("#(@x1@ - 0.5) * 2#")], [L(7), Is("#@x0@^(0.5)##Round"), Is("#(@x1@ - 0.5) * 2#")],
                    [L(2), Is("#@x0@^(0.5)##Round"), Is("#(@x1@ - 0.5) * 2#")], [L(6), Is("#@x0@^(0.5)##Round"), Is("#(@x1@ - 0.5) * 2#")]),
                ">", picture: 2420, labels: ["##-\\frac{@x2@}{2}", "##-\\sqrt{@x0@}"]),
            Compare("q3487", [L(1, 5), Is("#@x0@+0.5#"), Is("#@x1@*@x1@#"), Is("#@x1@*2#")], "=",
                picture: 2420, labels: ["##\\frac{@x3@}{2}", "##\\sqrt{@x2@}"]),
            Compare("q3487", [FullDecimal(1, 5, 1), Is("#@x0@^(0.5)##Round(0.1)"), Decimal(1, 3, 1), Is("#@x1@+@x2@#")], "<",
                picture: 2420, labels: ["##\\sqrt{@x0@}", "#@x3@#"]),
            Compare("q3487", OneOf([4, 6], [9, 11], [16, 18], [25, 27], [36, 38], [49, 51], [64, 66], [81, 83], [100, 102], [121, 123]), ">",
                picture: 2420, labels: ["##- \\sqrt{@x0@}", "##- \\sqrt{@x1@}"])),
        [4593, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q5447", [L(6, 11, 2), Is("#(@x0@^(0.5))*4#"), Is("#@x1@##Round"),
                    Is("#@x2@-1##Round(0.1)"), L(3), L(1), L(2, 4), Is("#(@x6@^(0.5))-@x5@##Round(0.1)"), Is("#@x3@/@x4@#"),
                    Is("#@x1@/4#"), Is("#(@x6@^(0.5))*-1#"), Is("#(@x7@*10/9+1)*-1#"), Is("#@x7@*10##Round")],
                "00", ["01", "02", "03"], widget: 767, boxes: 4),
                Index: [10, 11, 8, 9], strings: ["##- \\sqrt{@x6@}", "##-@x5@.\\overline{@x12@}", "##\\frac{@x3@}{@x4@}", "##\\sqrt{@x0@}"]),
            new AscendingAndDeAscendingQuestions(Template("q5447",
                [L(6, 11, 2), Is("#(@x0@^(0.5))*-1#"), Is("#@x1@+1##Round(0.1)"), L(4, 9, 2), Is("#@x3@+1##Round(0.1)"),
                    Is("#@x4@-2##Round(0.1)"), Is("#@x4@/@x5@#"), Is("#(@x6@)^2##Round"), Is("#@x7@^(0.5)#")],
                "00", ["01", "02", "03"], widget: 767, boxes: 4),
                Index: [6, 8, 1, 2], strings: ["##\\frac{@x4@}{@x5@}", "##\\sqrt{@x7@}", "##- \\sqrt{@x0@}", "##@x2@"]),
            new AscendingAndDeAscendingQuestions(Template("q5447",
                [L(5, 9), Is("#(@x0@^(0.5))*-1#"), Is("#@x1@+0.5##Round"), L(9), L(0, 2, 2), Is("#@x3@-@x4@##Round(0.1)"),
                    Is("#@x5@-4##Round(0.1)"), Is("#@x5@/@x6@#"), Is("#(@x7@)^2##Round"), Is("#@x8@^(0.5)#")],
                "00", ["01", "02", "03"], widget: 767, boxes: 4),
                Index: [1, 7, 2, 9], strings: ["##- \\sqrt{@x0@}", "##\\frac{@x5@}{@x6@}", "##@x2@", "##\\sqrt{@x8@}"])),
        [4601, Order] = () => new AscendingAndDeAscendingQuestions(Template("q5449",
            [L(26, 30), Is("#@x0@^(0.5)#"), Is("#@x1@##Round(0.1)"), Is("#@x2@-0.2#"), L(2, 5), Is("#@x3@*@x4@##Round"), Is("#@x2@##Round"),
                Is("#@x6@-1##Round(0.1)"), Is("#@x2@+0.2##Round(0.1)"), Is("#(@x8@-@x6@)*10##Round(0.1)"), Is("#@x5@/@x4@##Round(0.1)")],
            "03", ["02", "01", "00"], widget: 859, boxes: 4),
            Index: [1, 7, 10, 8], strings: ["##\\sqrt{@x0@}", "##@x7@", "##\\frac{@x5@}{@x4@}", "##@x6@.\\overline{@x9@}"]),
        [4605, Either] = () => Variants(
            IsTrue("q4605_1", [], answer: false),
            IsTrue("q4605_2", [], answer: false),
            IsTrue("q4605_3", [], answer: true)),
        [5036, Either] = () => Variants(
            IsTrue("q5036", [L(2, 8, 2), Is("#@x0@+1#"), L(1)], answer: false, picture: 2100, labels: ["##\\sqrt{@x1@} = \\frac{\\sqrt{@x1@}}{@x2@}"]),
            IsTrue("q5036", [L(1, 10), Is("#@x0@^2#"), L(1)], answer: true, picture: 2100, labels: ["##\\sqrt{@x1@} = \\frac{@x0@}{@x2@}"])),

        // Calculating with roots
        [4409, ChooseFormula] = () => Simple("q4409", OneOf([2, 2, 5, 4, 3, 6], [3, 3, 5, 6, 2, 6], [2, 2, 10, 6, 3, 11], [4, 4, 5, 8, 5, 6]),
            correct: "##@x1@\\sqrt{@x2@}", wrong: ["##@x4@\\sqrt{@x2@}", "##@x1@\\sqrt{@x5@}", "##@x4@\\sqrt{@x5@}"],
            picture: 7052, labels: ["##@x0@ cm", "##@x3@ cm"]),
        [4440, ChooseFormula] = () => Simple("q4445", OneOf([L(2), L(2, 6), L(7, 11), Is("#@x2@^2#"), Is("#@x3@*@x0@#"), Is("#@x2@-@x1@#")],
                [L(3), L(2, 4), L(5, 9), Is("#@x2@^2#"), Is("#@x3@*@x0@#"), Is("#@x2@-@x1@#")],
                [L(5), L(2, 6), L(7, 11), Is("#@x2@^2#"), Is("#@x3@*@x0@#"), Is("#@x2@-@x1@#")]),
            correct: "##@x5@\\sqrt{@x0@}", wrong: ["##@x5@\\sqrt{@x3@}", "##@x5@\\sqrt{@x0@ + 1}", "##@x5@\\sqrt{@x3@ + 1}"],
            picture: 2100, labels: ["##\\sqrt{@x4@} - @x1@\\sqrt{@x0@}"]),
        [4595, Choose, Write] = () => Simple("q4595",
            OneOf([L(2, 5, 2), Is("#@x0@+1#"), Is("#180/@x1@#"), Is("#75/@x1@#"), Is("#3600/@x1@#"), Is("#(@x2@*@x3@/@x4@)^(0.5)#"), Is("#@x5@##Round(0.1)")],
                [L(3, 7, 3), Is("#@x0@#"), Is("#72/@x0@#"), Is("#30/@x0@#"), Is("#1440/@x0@#"),
                    Is("#(@x2@*@x3@/@x4@)^(0.5)##Round(0.1)"), Is("#@x5@##Round(0.1)")]),
            correct: "##@x6@", wrong: ["#@x6@-0.1#", "#@x6@+0.1#", "#@x6@-0.2#"], picture: 2100, labels: ["##S = \\sqrt{\\frac{h \\times m}{@x4@}}"]),
        [4602, ChooseFormula] = () => Variants(
            Simple("q4602", [L(2, 30), Is("#@x0@*2#")],
                correct: "##@x0@\\sqrt{2}", wrong: ["##@x1@\\sqrt{2}", "##@x0@\\sqrt{3}", "##@x1@"], picture: 2182, labels: ["##@x0@"]),
            Simple("q4602", [L(3, 30), Is("#@x0@^2#")], correct: "##@x0@", wrong: ["##@x0@\\sqrt{2}", "##@x1@", "#@x0@*2#"],
                picture: 2182, labels: ["##\\frac{@x0@}{\\sqrt{2}}"]),
            Diagonal([L(2, 30), Is("#@x0@*2#")], side: "##@x0@", correct: ("q4590_2", "@x0@\\sqrt{2}"),
                wrong: [("q4590_1", "@x0@\\sqrt{2}"), ("q4590_1", "@x1@\\sqrt{2}"), ("q4590_2", "@x1@\\sqrt{2}")]),
            Diagonal([L(3, 30), Is("#@x0@^2#")], side: "##\\frac{@x0@}{\\sqrt{2}}", correct: ("q4590_1", "@x0@"),
                wrong: [("q4590_2", "@x0@"), ("q4590_1", "@x1@"), ("q4590_2", "@x1@")])),
        [4604, Either] = () => Variants(
            Simple("q4604", OneOf([L(2, 7, 2), Is("#@x0@+1#"), FullDecimal(2, 10, 1, 2), Is("#@x2@+0.1#"), L(1, 10), Is("#@x4@+0.5#")],
                    [L(10, 20, 2), Is("#@x0@+1#"), FullDecimal(2, 10, 1, 2), Is("#@x2@+0.1#"), L(1, 10), Is("#@x4@+0.5#")]),
                correct: Word("q4590_2"), wrong: [Word("q4590_1")], picture: 2100, labels: ["##@x3@\\sqrt{@x1@x^2}"]),
            Simple("q4604", [L(2, 10), Is("#@x0@^2#"), FullDecimal(2, 10, 1, 2), Is("#@x2@+0.1#"), L(1, 10), Is("#@x4@+0.5#")],
                correct: Word("q4590_1"), wrong: [Word("q4590_2")], picture: 2100, labels: ["##@x3@\\sqrt{@x1@x^2}"])),

        // Rational powers
        [4442, Choose] = () => Simple("q4394",
            OneOf([L(2), L(2, 8), Is("#(@x0@)^(@x1@)#"), Is("#@x0@^(@x1@ - 1)#"), Is("#@x0@^(@x1@ - 2)#"), Is("#@x0@^(@x1@ + 1)#")],
                [L(3), L(2, 7), Is("#@x0@^(@x1@)#"), Is("#@x0@^(@x1@ - 1)#"), Is("#@x0@^(@x1@ - 2)#"), Is("#@x0@^(@x1@ + 1)#")],
                [L(4), L(2, 5), Is("#@x0@^(@x1@)#"), Is("#@x0@^(@x1@ - 1)#"), Is("#@x0@^(@x1@ - 2)#"), Is("#@x0@^(@x1@ + 1)#")],
                [L(10, 16), L(2), Is("#@x0@^(@x1@)#"), Is("#@x0@^(@x1@ - 1)#"), Is("#@x0@^(@x1@ - 2)#"), Is("#@x0@^(@x1@ + 1)#")]),
            correct: "##@x0@", wrong: ["##@x3@", "##@x4@", "##@x5@"], picture: 2100, labels: ["##\\left( @x2@\\right)^\\frac{1}{@x1@}"]),
        [4606, Choose, Write] = () => Simple("q4606", [L(2, 10), Is("#@x0@^3#"), FullDecimal(2, 9, 1), Is("#(@x2@*@x1@)^(1/3)#")],
            correct: "#@x0@*@x2@#", wrong: ["#@x0@*@x2@*2#", "#@x0@*(@x2@+0.1)#", "#@x0@*(@x2@-0.1)#"], picture: 2100, labels: ["##h = @x2@x^\\frac{1}{3}"]),
        [4609, ChooseFormula] = () => Variants(
            Simple("q4609", [L(2, 10)],
                correct: "##\\sqrt[@x0@]{y}", wrong: ["##\\sqrt{y^{@x0@}}", "##\\sqrt{\\frac{y}{@x0@}}", "##\\sqrt{\\left(\\frac{y}{@x0@}\\right)^{@x0@}}"],
                picture: 2100, labels: ["##y^{\\frac{1}{@x0@}}"]),
            Simple("q4609", [L(2, 10)],
                correct: "##w^{\\frac{1}{@x0@}}", wrong: ["##w^{@x0@}", "##w^{\\frac{2}{@x0@}}", "##\\left(\\frac{1}{w}\\right)^{@x0@}"],
                picture: 2100, labels: ["##\\sqrt[@x0@]{w}"]),
            Simple("q4609", [L(2, 11), L(11, 50)],
                correct: "##\\sqrt[@x0@]{@x1@}", wrong: ["##\\sqrt[@x1@]{@x0@}", "##\\sqrt{@x1@^{@x0@}}", "##\\sqrt{@x0@^{@x1@}}"],
                picture: 2100, labels: ["##@x1@^{\\frac{1}{@x0@}}"]),
            Simple("q4609", [Prime(3, 10), L(-49, -1)],
                correct: "##(@x1@)^{\\frac{1}{@x0@}}",
                wrong: ["##@x0@^{\\frac{1}{@x1@}}", "##\\left(\\frac{1}{@x1@}\\right)^{@x0@}", "##\\left(\\frac{1}{@x0@}\\right)^{@x1@}"],
                picture: 2100, labels: ["##\\sqrt[@x0@]{@x1@}"])),
        [4610, Fill] = () => Variants(
            Boxes("q4394", 748, [L(2, 15), Is("#@x0@^2#")], answers: ["##@x0@"], labels: ["##@x1@^{\\frac{1}{2}}"]),
            Boxes("q4394", 748, [L(-9, -1), Is("#@x0@^3#")], answers: ["##@x0@"], labels: ["##(@x1@)^{\\frac{1}{3}}"]),
            Boxes("q4394", 748, [L(2, 4), Is("#@x0@^6#")], answers: ["##@x0@"], labels: ["##(@x1@)^{\\frac{1}{6}}"]),
            Boxes("q4394", 748, [L(-3, -1), Is("#@x0@^5#")], answers: ["##@x0@"], labels: ["##(@x1@)^{\\frac{1}{5}}"]),
            Boxes("q4394", 748, OneOf([2, 128, 7], [-2, -128, 7]), answers: ["##@x0@"], labels: ["##(@x1@)^{\\frac{1}{@x2@}}"])),
        [4611, ChooseFormula] = () =>
        {
            // The meaning of a label comes from its position: label 0 is the formula to rewrite,
            // label 1 is an equal form and therefore the right answer, and labels 2 to 4 are the
            // wrong ones. A caller must keep that order and supply all five, since nothing here
            // checks that labels 0 and 1 agree. With x0 = 3 and x1 = 7 the first call gives
            // x^(3/7) as label 0 and the seventh root of x^3 as label 1. The labels argument is
            // passed by position after named ones, which compiles only while those named arguments
            // stand in their own places in Simple's parameter list.
            SimpleQuestion Ask(Variables vars, string[] labels) => Simple("q4609", vars,
                correct: "##@l1@", wrong: ["##@l2@", "##@l3@", "##@l4@"], picture: 2100, labels);
            // In the first four calls x0 is the power and x1 the root, and in the last four they
            // change places. Within each half the calls alternate between showing the fraction
            // power and asking for the root, and showing the root and asking for the fraction
            // power. The fourth and eighth calls take a negative base x2, so the root must be odd
            // to have a real value: that is why the fourth draws x1 with Prime, starting from 5,
            // and the eighth fixes x0 at 3. Widening either to even numbers would ask for
            // something like the fourth root of -20. The brackets around x2 keep the minus sign
            // inside the power.
            return Variants(
                Ask([L(3, 5), L(5, 10)],
                    labels: ["##x^{\\frac{@x0@}{@x1@}}", "##\\sqrt[@x1@]{x^{@x0@}}", "##\\sqrt{x^{@x1@}}",
                        "##\\frac{@x0@}{@x1@}\\sqrt{x}", "##\\frac{@x1@}{@x0@}\\sqrt{x}"]),
                Ask([L(2, 5), L(5, 10)],
                    labels: ["##\\sqrt[@x1@]{b^{@x0@}}", "##b^{\\frac{@x0@}{@x1@}}", "##b^{\\frac{@x1@}{@x0@}}",
                        "##\\left(\\frac{b}{@x1@}\\right)^{@x0@}", "##\\left(\\frac{b}{@x0@}\\right)^{@x1@}"]),
                Ask([L(3, 5), L(5, 10), L(2, 50)],
                    labels: ["##@x2@^{\\frac{@x0@}{@x1@}}", "##\\sqrt[@x1@]{@x2@^{@x0@}}", "##\\sqrt[@x0@]{@x2@^{@x1@}}",
                        "##\\frac{@x0@}{@x1@}\\sqrt{@x2@}", "##\\frac{@x1@}{@x0@}\\sqrt{@x2@}"]),
                Ask([L(2, 5), Prime(5, 12), L(-49, -1)],
                    labels: ["##\\sqrt[@x1@]{(@x2@)^{@x0@}}", "##(@x2@)^{\\frac{@x0@}{@x1@}}", "##(@x2@)^{\\frac{@x1@}{@x0@}}",
                        "##\\left(\\frac{@x2@}{@x1@}\\right)^{@x0@}", "##\\left(\\frac{@x2@}{@x0@}\\right)^{@x1@}"]),
                Ask([L(3, 5), L(5, 10)],
                    labels: ["##d^{\\frac{@x1@}{@x0@}}", "##\\sqrt[@x0@]{d^{@x1@}}", "##\\sqrt[@x1@]{d^{@x0@}}",
                        "##\\frac{@x1@}{@x0@}\\sqrt{d}", "##\\frac{@x0@}{@x1@}\\sqrt{d}"]),
                Ask([L(3, 5), L(5, 10)],
                    labels: ["##\\sqrt[@x0@]{h^{@x1@}}", "##h^{\\frac{@x1@}{@x0@}}", "##h^{\\frac{@x0@}{@x1@}}",
                        "##\\left(\\frac{h}{@x1@}\\right)^{@x0@}", "##\\left(\\frac{h}{@x0@}\\right)^{@x1@}"]),
                Ask([L(3, 5), L(5, 10), L(2, 50)],
                    labels: ["##@x2@^{\\frac{@x1@}{@x0@}}", "##\\sqrt[@x0@]{@x2@^{@x1@}}", "##\\sqrt[@x1@]{@x2@^{@x0@}}",
                        "##\\frac{@x0@}{@x1@}\\sqrt{@x2@}", "##\\frac{@x1@}{@x0@}\\sqrt{@x2@}"]),
                Ask([L(3), L(5, 10), L(-49, -1)],
                    labels: ["##\\sqrt[@x0@]{(@x2@)^{@x1@}}", "##(@x2@)^{\\frac{@x1@}{@x0@}}", "##(@x2@)^{\\frac{@x0@}{@x1@}}",
                        "##\\left(\\frac{@x2@}{@x1@}\\right)^{@x0@}", "##\\left(\\frac{@x2@}{@x0@}\\right)^{@x1@}"]));
        },
        [4612, Fill] = () => Variants(
            Boxes("q4394", 748, [L(-4, -1), L(2, 5, 2), Is("#@x0@^3#"), Is("#@x0@^@x1@#")], answers: ["##@x3@"], labels: ["##(@x2@)^{\\frac{@x1@}{3}}"]),
            new SimpleQuestion2(Template("q4394", OneOf([L(2, 6), Is("#@x0@+1#"), Is("#@x0@^2#"), Is("#@x1@^2#"), L(4), Is("#@x0@^@x4@#"), Is("#@x1@^@x4@#")],
                    [L(2, 4), Is("#@x0@+1#"), Is("#@x0@^2#"), Is("#@x1@^2#"), L(5), Is("#@x0@^@x4@#"), Is("#@x1@^@x4@#")]),
                "##@x5@!@x6@", [], labels: ["##\\left(\\frac{@x2@}{@x3@}\\right)^{\\frac{@x4@}{2}}"], widget: 1132, boxes: 2)),
            Boxes("q4394", 748, [L(2, 4), L(2, 5), Is("#@x0@^5#"), Is("#@x0@^@x1@#")], answers: ["##@x3@"], labels: ["##@x2@^{\\frac{@x1@}{5}}"]),
            new TexSimpleQuestion(Template("q4394",
                [L(-8, -1), Is("#(@x0@-1)*-1#"), Is("#@x0@^3#"), Is("#@x1@^3#"), L(2), Is("#@x0@^@x4@#"), Is("#@x1@^@x4@#")], "##@x5@!@x6@", [],
                labels: ["##\\left(\\frac{@x2@}{@x3@}\\right)^{\\frac{@x4@}{3}}"], widget: 1132, boxes: 2))),
        [4615, Choose, Write] = () => Simple("q4615", [L(2, 7), Is("#@x0@^3#"), FullDecimal(500, 5600, 1), FullDecimal(600, 1000, 1),
                Is("#((@x0@*@x2@)+@x3@)/1000#"), Is("#@x4@*100##Round(0.001)"), Is("#@x4@*1000##Round(0.0001)"), Is("#@x4@*1000##Round(0.01)")],
            correct: "##@x4@", wrong: ["##@x5@", "##@x6@", "#@x4@*10#"], picture: 2100, labels: ["##@x2@\\sqrt[3]{t}+@x3@"]),
        [4617, Choose, Write] = () => Simple("q4617", [L(2, 7), Is("#@x0@^3#"), L(2, 100), L(100, 1000, 10), L(1, 3), Is("#(@x0@^@x4@)*@x2@+@x3@#")],
            correct: "##@x5@", wrong: ["#@x5@-100#", "#@x5@-200#", "#@x5@+100#"], picture: 2100, labels: ["##@x2@(n)^{\\frac{@x4@}{3}}+@x3@"]),
        [4618, ChooseFormula] = () => Simple("q4618", [L(5, 8), L(2, 5), L(2, 10), Is("#@x1@^2#"), Is("#@x0@*@x3@#"), Is("#@x4@*@x2@#")],
            correct: "##@x1@\\sqrt{@x0@}", wrong: ["##\\sqrt{@x5@}", "##\\sqrt{@x0@}", "##@x0@\\sqrt{@x0@}"], picture: 2188, labels: ["##@x2@ cm", "##@x5@ \\pi cm^{3}"]),
        [4620, Choose, Write] = () => Simple("q4620", [L(2, 4), Is("#@x0@^4#"), FullDecimal(11, 100, 1), Is("#@x1@/@x0@*@x2@#")],
            correct: "##@x3@", wrong: ["#@x3@*10#", "#@x3@/10#", "#@x3@*100#"], picture: 2100, labels: ["##R = @x2@\\sqrt[4]{M^{3}}"]),
        [4621, Choose, Write] = () => Simple("q4621",
            [Decimal(2, 5, 1), Is("#@x0@^3#"), Is("#@x1@^2#"), Is("#@x2@^(1/3)##Round(0.01)"), L(11, 100), Is("#@x1@*@x4@##Round(0.001)")],
            correct: "##@x5@", wrong: ["#@x5@/100#", "#@x5@*10#", "#@x5@/10#"], picture: 2100, labels: ["##w = @x4@(d)^{\\frac{3}{2}}"]),
        [4628, Either] = () => Variants(
            IsTrue("q4410", [L(2, 9), Is("#@x0@^3#"), Is("#@x0@^2#")], answer: true, picture: 2100, labels: ["##@x1@^{\\frac{2}{3}} = (@x1@^{\\frac{1}{3}})^2", "##= @x0@^2 = @x2@"]),
            IsTrue("q4410", [L(2, 9), Is("#@x0@^3#"), Is("#@x0@^2#"), Is("#@x2@^2#")], answer: false, picture: 2100, labels: ["##@x1@^{\\frac{2}{3}} = (@x1@^{\\frac{1}{3}})^2", "##= @x2@^2 = @x3@"])),
        [4629, ChooseFormula] = () => Simple("q4445", [L(2, 7, 2), L(2, 5, 2), Is("#@x0@+1#"), Is("#@x1@+1#"),
                Is("#(@x2@^(@x1@/2))-1#"), Is("#(@x2@^@x1@)-1#"), Is("#(@x2@^(@x1@+1))-1#"), Is("#(@x2@^(@x1@/2))-1#")],
            correct: "##@x4@\\sqrt{@x2@}", wrong: ["##@x5@\\sqrt{@x2@}", "##@x6@\\sqrt{@x2@}", "##@x4@\\sqrt{@x7@}"],
            picture: 2100, labels: ["##\\sqrt{@x2@^{@x3@}} - \\sqrt{@x2@}"]),
        [4630, Choose, Write] = () => Simple("q4630", [L(2, 10), L(2, 10), L(2, 4), Is("#@x0@^@x2@#"), Is("#@x0@*@x1@#")],
            correct: "##@x4@", wrong: ["#@x4@+1#", "#@x4@-1#", "#@x4@+2#"], picture: 2100, labels: ["##v = @x1@h^{\\frac{1}{@x2@}}"]),
        [4632, Choose, Write] = () => Simple("q4632", [FullDecimal(20, 60, 1), FullDecimal(11, 100, 2), L(2, 4), Is("#@x0@^@x2@#"), Is("#@x0@*@x1@#")],
            correct: "##@x4@", wrong: ["#@x4@*10#", "#@x4@/10#", "#@x4@/100#"], picture: 2100, labels: ["##b = @x1@V^{\\frac{1}{@x2@}}"]),
        [4634, ChooseFormula] = () => Variants(
            Simple("q4634_1",
                OneOf([1, 2, 1, 4, 1, 3, 13, 12, 11, 12], [1, 3, 1, 5, 1, 15, 3, 5, 4, 5], [1, 4, 1, 4, 1, 3, 5, 6, 7, 6], [1, 5, 1, 5, 1, 2, 9, 10, 11, 10]),
                correct: "##x^{\\frac{@x6@}{@x7@}}", wrong: ["##x^{\\frac{@x7@}{@x6@}}", "##x^{\\frac{@x8@}{@x9@}}", "##x^{\\frac{@x9@}{@x8@}}"],
                picture: 2192, labels: ["##x^{\\frac{@x0@}{@x1@}}", "##x^{\\frac{@x2@}{@x3@}}", "##x^{\\frac{@x4@}{@x5@}}"]),
            Simple("q4634_2",
                OneOf([1, 2, 1, 4, 1, 3, 4096, 3328], [1, 4, 1, 2, 3, 2, 16, 784], [1, 4, 1, 4, 1, 3, 4096, 640], [1, 5, 1, 5, 1, 2, 1024, 544, 11, 10]),
                correct: "##@x7@", wrong: ["#@x7@-100#", "#@x7@-200#", "#@x7@+100#"],
                picture: 2192, labels: ["##x^{\\frac{@x0@}{@x1@}}", "##x^{\\frac{@x2@}{@x3@}}", "##x^{\\frac{@x4@}{@x5@}}", ""])),
        [4635, ChooseFormula] = () => Variants(
            Simple("q4445", OneOf([L(2, 4), Is("#@x0@^6#"), L(1), L(5), L(4), L(5), Is("#@x1@^(@x2@/@x3@)#"), Is("#@x0@^(@x4@/@x5@)#"),
                        Is("#@x6@*@x7@##Round"), Is("#@x6@*@x7@/@x0@##Round"), Is("#@x6@*@x7@*@x0@##Round"), Is("#@x6@*@x7@*@x0@*2##Round")],
                    [L(2, 4), Is("#@x0@^5#"), L(1), L(4), L(3), L(4), Is("#@x1@^(@x2@/@x3@)#"), Is("#@x0@^(@x4@/@x5@)#"),
                        Is("#@x6@*@x7@##Round"), Is("#@x6@*@x7@/@x0@##Round"), Is("#@x6@*@x7@*@x0@##Round"), Is("#@x6@*@x7@*@x0@*2##Round")],
                    [L(2, 6), Is("#@x0@^4#"), L(1), L(3), L(2), L(3), Is("#@x1@^(@x2@/@x3@)#"), Is("#@x0@^(@x4@/@x5@)#"),
                        Is("#@x6@*@x7@##Round"), Is("#@x6@*@x7@/@x0@##Round"), Is("#@x6@*@x7@*@x0@##Round"), Is("#@x6@*@x7@*@x0@*2##Round")]),
                correct: "##@x8@", wrong: ["##@x9@", "##@x10@", "##@x11@"],
                picture: 2100, labels: ["##(@x1@)^{\\frac{@x2@}{@x3@}} \\times (@x0@)^{\\frac{@x4@}{@x5@}}"]),
            Simple("q4445", [L(2, 10), Is("#@x0@^3#"), L(6), L(3)], correct: "##@x1@", wrong: ["#@x1@/@x1@#", "#@x1@*@x1@#", "#@x1@*2#"],
                picture: 2100, labels: ["##\\sqrt[@x3@]{@x1@ \\times @x0@^{@x2@}}"]),
            Simple("q4445", [Prime(2, 6), Is("#@x0@^4#"), L(3, 5), Is("#@x2@*2#"), Is("#@x0@^2#")],
                correct: "##\\sqrt[@x2@]{@x0@}", wrong: ["##2\\sqrt[@x2@]{@x0@}", "##\\sqrt[@x2@]{@x4@}", "##2\\sqrt[@x2@]{@x4@}"],
                picture: 2100, labels: ["##\\frac{\\sqrt[@x3@]{@x1@}}{\\sqrt[@x2@]{@x0@}}"]),
            Simple("q4445",
                [L(2, 9), Is("#@x0@+1#"), Is("#@x0@^3#"), Is("#@x1@^3#"), L(2), L(3), Is("#@x0@^2#"), Is("#@x1@^2#"), Is("#@x6@*2#"), Is("#@x7@*2#")],
                correct: "##\\frac{@x7@}{@x6@}", wrong: ["##\\frac{@x6@}{@x7@}", "##\\frac{@x0@}{@x1@}", "##\\frac{@x1@}{@x0@}"],
                picture: 2100, labels: ["##\\left(\\frac{@x2@}{@x3@}\\right)^{- \\frac{@x4@}{@x5@}}"]),
            Simple("q4445", [L(2, 4), Is("#@x0@^5#"), L(1), L(4), L(3), Is("#@x0@^3#"), Is("#@x0@^2#"), Is("#@x5@^4##Round")],
                correct: "##@x5@", wrong: ["##@x6@", "##@x7@", "##@x0@"],
                picture: 2100, labels: ["##(@x1@)^{\\frac{@x2@}{@x4@}} \\times (@x0@)^{\\frac{@x3@}{@x4@}}"]),
            Simple("q4445",
                [L(2, 5), Is("#@x0@+1#"), Is("#@x1@^4#"), L(4), L(4), Is("#@x0@*@x1@#"), Is("#@x0@*@x0@#"), Is("#@x1@*@x1@#"), Is("#(@x0@^@x1@)*@x0@#")],
                correct: "##@x5@", wrong: ["##@x6@", "##@x7@", "##@x8@"], picture: 2100, labels: ["##\\sqrt[@x4@]{@x2@ \\times @x0@^{@x3@}}"]),
            Simple("q4445", [L(2, 5), Is("#@x0@^5#"), Is("#@x0@^2#"), L(3), Is("#@x0@*@x1@#")],
                correct: "##@x0@", wrong: ["##@x1@", "##@x2@", "##\\sqrt[@x3@]{@x0@}"],
                picture: 2100, labels: ["##\\frac{\\sqrt[@x3@]{@x1@}}{\\sqrt[@x3@]{@x2@}}"]),
            Simple("q4445", OneOf([L(2), Is("#@x0@+1#"), Is("#@x0@^4#"), Is("#@x1@^4#"), L(5), L(4),
                        Is("#@x0@^@x4@#"), Is("#@x1@^@x4@#"), Is("#@x0@^@x5@#"), Is("#@x1@^@x5@#")],
                    [L(2, 5), Is("#@x0@+1#"), Is("#@x0@^3#"), Is("#@x1@^3#"), L(4), L(3),
                        Is("#@x0@^@x4@#"), Is("#@x1@^@x4@#"), Is("#@x0@^@x5@#"), Is("#@x1@^@x5@#")],
                    [L(4, 9), Is("#@x0@+1#"), Is("#@x0@^2#"), Is("#@x1@^2#"), L(3), L(2),
                        Is("#@x0@^@x4@#"), Is("#@x1@^@x4@#"), Is("#@x0@^@x5@#"), Is("#@x1@^@x5@#")]),
                correct: "##\\frac{@x7@}{@x6@}", wrong: ["##\\frac{@x6@}{@x7@}", "##\\frac{@x9@}{@x8@}", "##\\frac{@x8@}{@x9@}"],
                picture: 2100, labels: ["##\\left(\\frac{@x2@}{@x3@}\\right)^{- \\frac{@x4@}{@x5@}}"])),
        [4651, ChooseFormula] = () => Variants(
            Simple("q4445", [L(1, 8), Is("#@x0@+3#"), Is("#@x0@+@x1@#")],
                correct: "##y", wrong: ["##(y)^{\\frac{@x2@}{3}}", "##(y)^{- \\frac{@x2@}{3}}", "##\\frac{1}{y}"],
                picture: 2100, labels: ["##(y)^{- \\frac{@x0@}{3}} \\times (y)^{\\frac{@x1@}{3}}"]),
            Simple("q4445", [L(2, 6), Is("#@x0@+0.5#"), Is("#@x1@*2#"), Is("#@x2@-@x0@#")],
                correct: "##(w)^{\\frac{1}{2}}", wrong: ["##(w)^{\\frac{@x3@}{2}}", "##(w)^{- \\frac{1}{2}}", "##w"],
                picture: 2100, labels: ["##\\frac{(w)^{\\frac{@x2@}{2}}}{(w)^@x0@}"]),
            Simple("q4445", [L(2, 5), L(5, 10), Is("#(@x1@^2)+@x0@#"), Is("#@x0@+@x1@#"), Is("#@x0@*@x1@#")],
                correct: "##b^{@x0@}", wrong: ["##b^{\\frac{@x2@}{@x1@}}", "##b^{\\frac{@x3@}{@x1@}}", "##b^{@x3@}"],
                picture: 2100, labels: ["##\\left(b^{\\frac{@x0@}{@x1@}}\\right)^@x1@"]),
            Simple("q4445", [L(1, 6), Is("#@x0@+5#"), Is("#@x0@+@x1@#")],
                correct: "##\\frac{1}{y}", wrong: ["##(y)^{\\frac{@x2@}{5}}", "##(y)^{- \\frac{@x2@}{5}}", "##y"],
                picture: 2100, labels: ["##(y)^{\\frac{@x0@}{5}} \\times (y)^{- \\frac{@x1@}{5}}"]),
            Simple("q4445", [L(1, 5), Is("#@x0@+0.5#"), Is("#@x0@+1#"), Is("#@x1@*2#"), Is("#@x3@-@x0@#")],
                correct: "##(u)^{\\frac{1}{2}}", wrong: ["##(u)^{- \\frac{1}{2}}", "##(u)^{2}", "##u"],
                picture: 2100, labels: ["##\\frac{(u)^{- \\frac{@x3@}{2}}}{(u)^{- @x2@}}"]),
            Simple("q4445", [L(1, 3), L(3, 5), Is("#@x1@*2#"), Is("#@x0@*2#"), Is("#(@x0@*@x2@)+@x0@#"), Is("#@x0@+@x2@+2#"), Is("#@x0@*@x2@#")],
                correct: "##\\frac{1}{d^{@x3@}}", wrong: ["##d^{\\frac{@x4@}{@x1@}}", "d^{- \\frac{#@x0@+@x2@#}{@x1@}}", "##d^{\\frac{@x6@}{@x1@}}"],
                picture: 2100, labels: ["##\\left(d^{- \\frac{@x0@}{@x1@}}\\right)^@x2@"])),
        [4653, Choose, Write] = () => Simple("q4653",
            [FullDecimal(11, 100, 1), FullDecimal(125, 1000, 2, 25), Is("#@x0@^(2/3)#"), L(100), Is("#@x1@*@x2@*@x3@##Round")],
            correct: "##@x4@", wrong: ["#@x4@*10#", "#@x4@/10#", "#@x4@/100#"],
            picture: 2100, labels: ["##S = @x1@m^{\\frac{2}{3}} ", "##m = @x0@ \\times 10^3"]),
        [4654, Choose, Write] = () => Simple("q4654",
            [L(2, 10), L(4, 10), Is("#@x0@^2#"), L(3.1415927410125732), Is("#(@x1@*@x3@)^(1/3)#"), Is("#@x4@*@x2@##Round")],
            correct: "##@x5@", wrong: ["#@x5@*10#", "#@x5@/10#", "#@x5@/100#"],
            picture: 2100, labels: ["##A = (@x1@\\pi)^{\\frac{1}{3}} (@x0@V)^{\\frac{2}{3}}"]),
        [4655, Choose, Write] = () => Variants(
            Simple("q4394", [L(2, 10), Is("#@x0@^2#"), Is("#@x0@^3#"), Is("#@x0@*@x2@#")], correct: "##@x2@", wrong: ["##@x1@", "##@x0@", "##@x3@"],
                picture: 2100, labels: ["##\\frac{@x1@^{\\frac{5}{2}}}{@x2@^{\\frac{2}{3}}}"]),
            Simple("q4394", [L(2, 10), Is("#@x0@^2#"), Is("#@x0@^3#"), Is("#@x0@^4#"), Is("#@x0@*2#")],
                correct: "##@x3@", wrong: ["##@x1@", "##@x2@", "##@x4@"], picture: 2100, labels: ["##\\frac{\\sqrt[3]{@x2@}}{(@x1@)^{- \\frac{3}{2}}}"])),
        [4657, ChooseFormula] = () => Variants(
            Simple("q4445", [L(1, 8), Is("#@x0@+8#"), Is("#@x0@+@x1@#")],
                correct: "##y^2", wrong: ["##(y)^{\\frac{@x2@}{4}}", "##(y)^{- \\frac{@x2@}{4}}", "##\\frac{1}{y^2}"],
                picture: 2100, labels: ["##(y)^{- \\frac{@x0@}{4}} \\times (y)^{\\frac{@x1@}{4}}"]),
            Simple("q4445", OneOf([L(1), Is("#9-@x0@#"), Is("#9-@x0@-1#"), Is("#9-@x0@+2#")], [L(2), Is("#9-@x0@#"), Is("#9-@x0@+1#"), Is("#9-@x0@-2#")],
                    [L(4), Is("#9-@x0@#"), Is("#9-@x0@+2#"), Is("#9-@x0@-1#")], [L(5), Is("#9-@x0@#"), Is("#9-@x0@+1#"), Is("#9-@x0@-2#")],
                    [L(7), Is("#9-@x0@#"), Is("#9-@x0@-1#"), Is("#9-@x0@+2#")], [L(8), Is("#9-@x0@#"), Is("#9-@x0@+1#"), Is("#9-@x0@+3#")]),
                correct: "##(u)^{\\frac{@x1@}{3}}", wrong: ["##(u)^{\\frac{@x2@}{3}}", "##(u)^{\\frac{@x3@}{3}}", "##u"],
                picture: 2100, labels: ["##\\frac{(u)^{- \\frac{@x0@}{3}}}{(u)^{- 3}}"]),
            Simple("q4445", [L(2, 5, 2), L(7, 10), Is("#@x0@+1#"), Is("#@x1@-@x2@#"), Is("#@x3@+1#")],
                correct: "##y^{@x3@}", wrong: ["##y^{\\frac{1}{@x3@}}", "##y^{@x4@}", "##y^{\\frac{1}{@x4@}}"],
                picture: 2100, labels: ["##y^{@x1@} \\left(y^{\\frac{@x2@}{2}}\\right)^{- 2}"]),
            Simple("q4445", [L(2, 5), L(4, 10), L(6, 10, 3), Is("#(-1*@x0@)+(@x1@*(@x2@/3))#"), Is("#@x3@+1#"), Is("#@x3@-1#"), Is("#@x3@+2#")],
                correct: "##\\frac{n^{@x3@}}{y^{@x0@}}",
                wrong: ["##\\frac{n^{@x4@}}{y^{@x0@}}", "##\\frac{n^{@x5@}}{y^{@x0@}}", "##\\frac{n^{@x6@}}{y^{@x0@}}"],
                picture: 2100, labels: ["##\\frac{1}{n^{@x0@}} y^{- @x0@}\\left(n^{\\frac{@x1@}{3}}\\right)^{@x2@}"]),
            Simple("q4445", OneOf([1, 3, 2], [2, 4, 3], [3, 5, 4], [4, 6, 5], [5, 7, 6], [6, 8, 7], [7, 9, 8], [8, 10, 9]),
                correct: "##\\frac{1}{d^2}", wrong: ["##d^{2}", "##\\frac{1}{d}", "##d"],
                picture: 2100, labels: ["##(d)^{- \\frac{@x0@}{@x2@}} \\times (d)^{- \\frac{@x1@}{@x2@}}"])),
        [4658, ChooseFormula] = () => Variants(
            Simple("q4658_1", [L(2, 10), L(2, 10), L(3), L(2), Is("#@x2@+(@x3@*@x1@)#"), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@-2#")],
                correct: "##@x0@x^{\\frac{@x4@}{2}}", wrong: ["##@x0@x^{\\frac{@x5@}{2}}", "##@x0@x^{\\frac{@x6@}{2}}", "##@x0@x^{\\frac{@x7@}{2}}"],
                picture: 2204, labels: ["##x^{@x1@}", "##@x0@x^{\\frac{3}{2}}"]),
            Simple("q4658_2", [L(2, 10), L(2, 10, 2), Is("#@x1@+1#"), L(2), Is("#@x2@*2#"), Is("#@x4@-1#"), Is("#@x0@^4#"), Is("#@x0@^3#")],
                correct: "##@l1@", wrong: ["##@x6@\\pi u^{@x5@}", "##@x7@\\pi u^{@x4@}", "##@x7@\\pi u^{@x5@}"],
                picture: 2205, labels: ["##\\left(@x0@u^{\\frac{@x2@}{2}}\\right)^{2}", "##@x6@\\pi u^{@x4@}"])),
        [4659, Either] = () => Variants(
            IsTrue("q4410", [L(2, 10), Is("#@x0@^4#"), L(3), L(4), Is("#@x0@^3#")],
                answer: true, picture: 2100, labels: ["##@x1@^{\\frac{@x2@}{@x3@}} = (@x1@^{\\frac{1}{@x3@}})^@x2@", "##= @x0@^@x2@ = @x4@"]),
            IsTrue("q4410", [L(2, 10), Is("#@x0@^4#"), L(3), L(4), Is("#@x0@^3#")], answer: false,
                picture: 2100, labels: ["##(-@x1@)^{\\frac{@x2@}{@x3@}} = ((-@x1@)^{\\frac{1}{@x3@}})^@x2@", "##= (-@x0@)^@x2@ = -@x4@"]),
            IsTrue("q4410", [L(2, 4), L(4, 7), Is("#@x1@+1#"), L(3), Is("#(@x0@*@x3@)+@x2@#")], answer: true,
                picture: 2100, labels: ["##w^{-@x0@} \\times w^{-\\frac{@x2@}{@x3@}}", "##= w^{-@x0@ + (-\\frac{@x2@}{@x3@})} = w^{-\\frac{@x4@}{@x3@}}"]),
            IsTrue("q4410", [L(3), L(4, 7), Is("#@x1@+1#"), L(3), Is("#(@x0@*@x3@)+@x2@#")], answer: false,
                picture: 2100, labels: ["##w^{-@x0@} \\times w^{-\\frac{@x2@}{@x3@}}", "##= w^{-@x0@ \\times (-\\frac{@x2@}{@x3@})} = w^{@x2@}"])),
        [4660, ChooseFormula] = () => Simple("q4660",
            OneOf([L(3), L(4), L(5), L(2, 5), Is("#@x0@+@x1@+@x2@#"), Is("#@x4@+@x0@#"), Is("#@x4@+@x1@#"), Is("#@x4@-@x2@#")],
                [L(5), L(12), L(13), L(2, 5), Is("#@x0@+@x1@+@x2@#"), Is("#@x4@+@x0@#"), Is("#@x4@+@x1@#"), Is("#@x4@-@x2@#")],
                [L(6), L(8), L(10), L(2, 5), Is("#@x0@+@x1@+@x2@#"), Is("#@x4@+@x0@#"), Is("#@x4@+@x1@#"), Is("#@x4@-@x2@#")],
                [L(7), L(24), L(25), L(2, 5), Is("#@x0@+@x1@+@x2@#"), Is("#@x4@+@x0@#"), Is("#@x4@+@x1@#"), Is("#@x4@-@x2@#")],
                [L(8), L(15), L(17), L(2, 5), Is("#@x0@+@x1@+@x2@#"), Is("#@x4@+@x0@#"), Is("#@x4@+@x1@#"), Is("#@x4@-@x2@#")],
                [L(9), L(12), L(15), L(2, 5), Is("#@x0@+@x1@+@x2@#"), Is("#@x4@+@x0@#"), Is("#@x4@+@x1@#"), Is("#@x4@-@x2@#")],
                [L(12), L(16), L(20), L(2, 5), Is("#@x0@+@x1@+@x2@#"), Is("#@x4@+@x0@#"), Is("#@x4@+@x1@#"), Is("#@x4@-@x2@#")]),
            correct: "##@x4@x^{\\frac{1}{@x3@}}", wrong: ["##@x5@x^{\\frac{1}{@x3@}}", "##@x6@x^{\\frac{1}{@x3@}}", "##@x7@x^{\\frac{1}{@x3@}}"],
            picture: 2206, labels: ["##@x0@x^{\\frac{1}{@x3@}}", "##@x1@x^{\\frac{1}{@x3@}}"]),
        [4661, ChooseFormula] = () => Simple("q4661",
            [L(4, 10, 2), Is("#@x0@+1#"), L(2, 10), L(2, 10, 2), Is("#@x2@*(@x3@/2)#"), Is("#@x1@+2#"), Is("#@x4@*2#"), Is("#@x5@-1#")],
            correct: "##@x4@x^{\\frac{@x5@}{6}}", wrong: ["##@x6@x^{\\frac{@x5@}{6}}", "##@x4@x^{\\frac{@x7@}{6}}", "##@x6@x^{\\frac{@x7@}{6}}"],
            picture: 2206, labels: ["##@x2@x^{\\frac{1}{3}}", "##@x3@x^{\\frac{@x1@}{6}}"]),

        // Standard form
        [4678, ChooseFormula] = () => Variants(
            ToScientific([L(101, 1000), L(5, 10)], "#@x0@/(10^@x1@)#", "#@x0@/100#", "2-@x1@"),
            ToScientific([L(101, 1000), L(4, 7)], "#@x0@*(10^@x1@)#", "#@x0@/100#", "@x1@+2"),
            ToScientific([L(1001, 10000), L(3)], "#@x0@#", "#@x0@/1000#", "@x1@"),
            ToScientific([Decimal(10001, 100000, 1), L(3)], "#@x0@#", "#@x0@/1000#", "@x1@"),
            ToScientific([L(2, 10), L(3, 6)], "#@x0@/(10^@x1@)#", "#@x0@#", "-@x1@")),
        [4681, Choose, Write] = () => Variants(
            FromScientific([L(101, 1000), L(3, 6)], "#@x0@/100#", "@x1@+2"),
            FromScientific([L(11, 100), L(5, 7)], "#@x0@/10#", "-@x1@"),
            FromScientific([L(1001, 10000), L(3, 5)], "#@x0@/1000#", "@x1@+3"),
            FromScientific([L(101, 1000), L(2, 5)], "#@x0@/100#", "-@x1@"),
            FromScientific([L(2, 10), L(3, 7)], "#@x0@#", "@x1@"),
            FromScientific([L(2, 10), L(3, 7)], "#@x0@#", "-@x1@")).AsDecimal(),
        [4683, ChooseFormula] = () => Variants(
            Simple("q4683", [FullDecimal(35, 100, 1), L(2, 5), L(6, 10), L(5, 10), Is("#((-1*@x1@)+@x3@)+1#"),
                    Is("#(@x0@*@x2@)/10#"), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@-2#")],
                correct: "##@x5@ \\times 10^{@x4@}", wrong: ["##@x5@ \\times 10^{@x6@}", "##@x5@ \\times 10^{@x7@}", "##@x5@ \\times 10^{@x8@}"],
                picture: 2100, labels: ["##(@x0@ \\times 10^{-@x1@}) (@x2@ \\times 10^{@x3@})"]),
            Simple("q4683", [FullDecimal(2, 6, 1), FullDecimal(12, 50, 1, 2), Is("#@x0@*@x1@#"), L(2, 5), L(5, 10),
                    Is("#((-1*@x3@)-@x4@)-1#"), Is("#@x5@-1#"), Is("#@x5@+1#"), Is("#@x5@-2#"), Is("#@x0@*10#")],
                correct: "##@x9@ \\times 10^{@x5@}", wrong: ["##@x9@ \\times 10^{@x6@}", "##@x9@ \\times 10^{@x7@}", "##@x9@ \\times 10^{@x8@}"],
                picture: 2100, labels: ["##(@x2@ \\times 10^{-@x3@}) \\div (@x1@ \\times 10^{@x4@})"]),
            Simple("q4683", [FullDecimal(31, 60, 1), L(11, 15), FullDecimal(35, 60, 1), L(15, 20),
                    Is("#(@x1@+(-1*@x3@))+1#"), Is("#(@x0@*@x2@)/10#"), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@-2#")],
                correct: "##@x5@ \\times 10^{@x4@}", wrong: ["##@x5@ \\times 10^{@x6@}", "##@x5@ \\times 10^{@x7@}", "##@x5@ \\times 10^{@x8@}"],
                picture: 2100, labels: ["##(@x0@ \\times 10^{@x1@}) (@x2@ \\times 10^{-@x3@})"]),
            Simple("q4683", [FullDecimal(6, 10, 1), FullDecimal(12, 50, 1, 2), Is("#@x0@*@x1@#"), L(2, 5), L(5, 10),
                    Is("#@x3@-@x4@-1#"), Is("#@x5@-1#"), Is("#@x5@+1#"), Is("#@x5@-2#"), Is("#@x0@*10#")],
                correct: "##@x9@ \\times 10^{@x5@}", wrong: ["##@x9@ \\times 10^{@x6@}", "##@x9@ \\times 10^{@x7@}", "##@x9@ \\times 10^{@x8@}"],
                picture: 2100, labels: ["##(@x2@ \\times 10^{@x3@}) \\div (@x1@ \\times 10^{@x4@})"])),
        [4695, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q5447", [FullDecimal(11, 50, 1), Is("#@x0@+0.1#"), FullDecimal(61, 100, 1),
                    L(2, 5), Is("#@x3@+1#"), Is("#@x0@*(10^@x4@)#"), Is("#@x1@*(10^@x4@)#"), Is("#@x2@*(10^@x3@)#")],
                "00", ["01", "02"], widget: 775, boxes: 3),
                Index: [5, 7, 6], strings: ["##@x0@ \\times 10^{@x4@}", "##@x2@ \\times 10^{@x3@}", "##@x1@ \\times 10^{@x4@}"]),
            new AscendingAndDeAscendingQuestions(Template("q5447", [FullDecimal(51, 100, 1), Is("#@x0@+0.1#"), FullDecimal(11, 51, 1),
                    L(4, 7), Is("#@x3@-1#"), Is("#@x0@/(10^@x4@)#"), Is("#@x1@/(10^@x4@)#"), Is("#@x2@/(10^@x3@)#")],
                "00", ["01", "02"], widget: 775, boxes: 3),
                Index: [5, 7, 6], strings: ["##@x0@ \\times 10^{-@x4@}", "##@x2@ \\times 10^{-@x3@}", "##@x1@ \\times 10^{-@x4@}"])),
        [4696, ChooseFormula] = () => Variants(
            Simple("q4696",
                [L(5000000, 10000000, 1000000), L(2, 5), Is("#1/(10^@x1@)#"), Is("#@x0@/1000000#"), Is("#6-@x1@#"), Is("#@x4@+1#"), Is("#@x4@+2#"), Is("#@x4@-1#")],
                correct: "##@x3@ \\times 10^{@x4@}", wrong: ["##@x3@ \\times 10^{@x5@}", "##@x3@ \\times 10^{@x6@}", "##@x3@ \\times 10^{@x7@}"]),
            Simple("q4696_all",
                [
                    L(5000000, 10000000, 1000000), L(2, 5), Is("#1/(10^@x1@)#"), Is("#@x0@/1000000#"), Is("#6-@x1@#"), Is("#@x4@+1#"), Is("#@x4@-1#"),
                    Is("#@x1@+1#"), Is("#@x1@+6#"),
                ],
                correct: "##@x3@ \\times 10^6, 1 \\times 10^{-@x1@}, @x3@ \\times 10^{@x4@}",
                wrong:
                [
                    "##@x3@ \\times 10^6, 1 \\times 10^{-@x7@}, @x3@ \\times 10^{@x6@}", "##@x3@ \\times 10^7, 1 \\times 10^{-@x1@}, @x3@ \\times 10^{@x5@}",
                    "##@x3@ \\times 10^6, 1 \\times 10^{-@x1@}, @x3@ \\times 10^{@x8@}",
                ])),
        [4699, Order] = () => new AscendingAndDeAscendingQuestions(Template("q5447",
            [FullDecimal(61, 90, 1), Is("#@x0@-0.05#"), FullDecimal(11, 30, 1), FullDecimal(31, 50, 1), FullDecimal(111, 500, 1), L(1, 3), L(5, 7),
                L(3, 5), Is("#@x0@/(10^@x5@)#"), Is("#@x1@/(10^@x5@)#"), Is("#@x2@*(10^@x6@)#"), Is("#@x3@*(10^@x6@)#"), Is("#@x4@/(10^@x7@)#")],
            "00", ["01", "02", "03", "04"], widget: 777, boxes: 5),
            Index: [10, 8, 12, 9, 11],
            strings: ["##@x2@\\times10^{@x6@}", "##@x0@\\times10^{-@x5@}", "##@x4@\\times10^{-@x7@}", "##@x1@\\times10^{-@x5@}", "##@x3@\\times10^{@x6@}"]),
        [4701, ChooseFormula] = () => Variants(
            Simple("q4394", [L(2, 10), L(2, 6), L(3), Is("#@x0@^@x2@#"), Is("#@x1@*@x2@#"), Is("#(-1*@x1@)+@x2@#")],
                correct: "##@x3@ \\times 10^{-@x4@}", wrong: ["##@x3@ \\times 10^{@x5@}", "##@x0@ \\times 10^{-@x4@}", "##@x0@ \\times 10^{@x5@}"],
                picture: 2100, labels: ["##\\left(@x0@ \\times 10^{-@x1@}\\right)^{@x2@}"]),
            Simple("q4394", [L(2, 10), L(2, 10, 2), Is("#@x0@^2#"), Is("#(@x1@/2)*-1#")],
                correct: "##@x0@ \\times 10^{@x3@}", wrong: ["##@x2@ \\times 10^{@x3@}", "##@x0@ \\times 10^{@x1@}", "##@x2@ \\times 10^{@x1@}"],
                picture: 2100, labels: ["##\\sqrt{@x2@ \\times 10^{-@x1@}}"])),
        [4702, Either] = () => Simple("q4702", [L(10), L(2, 5), Is("#@x0@^@x1@#")], correct: "##10^{@x2@}", wrong: ["##@x2@^{10}"]),
        [4703, Either] = () => Variants(
            Simple("q4703", [FullDecimal(11, 100, 2), L(2, 10), L(2, 10), L(2, 10), Is("#@x0@*@x1@#"),
                    Is("#(-1*@x2@)-@x3@#"), Is("#((-1*@x2@)-@x3@)-1#"), Is("#@x0@*10#"), Is("#((-1*@x2@)-@x3@)+1#")],
                correct: "##@l0@", wrong: ["##@l2@"],
                picture: 2219, labels: [Word("childName1"), "##@x0@\\times10^{@x5@} = @x7@\\times10^{@x6@}",
                    Word("childName2"), "##@x0@\\times10^{@x5@} = @x7@\\times10^{@x8@}"]),
            Simple("q4703", [FullDecimal(11, 100, 2), L(2, 10), L(2, 10), L(2, 10), Is("#@x0@*@x1@#"),
                    Is("#(-1*@x2@)-@x3@#"), Is("#((-1*@x2@)-@x3@)-1#"), Is("#@x0@*10#"), Is("#((-1*@x2@)-@x3@)+1#")],
                correct: "##@l2@", wrong: ["##@l0@"],
                picture: 2219, labels: [Word("childName1"), "##@x0@\\times10^{@x5@} = @x7@\\times10^{@x8@}",
                    Word("childName2"), "##@x0@\\times10^{@x5@} = @x7@\\times10^{@x6@}"])),
        [4706, ChooseFormula] = () =>
        {
            // Callers supply nine variables in a fixed order: x0 and x2 are the factor and power
            // of y, x1 and x3 those of z, x4 is the factor of the result, x5 its right power and
            // x6 to x8 wrong powers. Power x3 is stored without its sign, because the label for z
            // writes the minus itself. Labels 2 to 5 are the four answers, and the correct and
            // wrong templates only point at them, so a label inserted before them would shift the
            // right answer. The caller's own label comes last, as label 6, and says what to
            // calculate.
            SimpleQuestion Ask(Variables vars, string label, int picture = 2216) => Simple("q4706", vars,
                correct: "##@l2@", wrong: ["##@l3@", "##@l4@", "##@l5@"], picture,
                labels: ["##y = @x0@\\times10^{@x2@}", "##z = @x1@\\times10^{-@x3@}", "##@x4@\\times10^{@x5@}",
                    "##@x4@\\times10^{@x6@}", "##@x4@\\times10^{@x7@}", "##@x4@\\times10^{@x8@}", label]);
            // Take y = 6.2 × 10^6 and z = 3.1 × 10^-3. The product has factor 6.2 * 3.1 / 10 =
            // 1.922 and power 6 - 3 + 1 = 4; the double has 2 * 6.2 / 10 = 1.24 and power 6 + 1 =
            // 7; the quotient has 6.2 / 3.1 = 2 and power 6 + 3 = 9. Dividing by 10 and adding 1
            // to the power belong together, and they suit products from 10 up to 100 only. If y
            // could be as small as 4, its double would come out as 0.8, which is not a standard
            // form factor. The quotient needs no such shift.
            return Variants(
                Ask([FullDecimal(51, 100, 1, 2), Is("@x0@/2"), L(5, 8), L(2, 5), Is("#@x0@*@x1@/10#"),
                        Is("#@x2@-@x3@+1#"), Is("#@x5@-1#"), Is("#@x5@+1#"), Is("#@x5@+2#")],
                    "##z × y"),
                Ask([FullDecimal(51, 100, 1, 2), Is("@x0@/2"), L(5, 8), L(2, 5), Is("#2*@x0@/10#"),
                        Is("#@x2@+1#"), Is("#@x5@-1#"), Is("#@x5@+1#"), Is("#@x5@-2#")],
                    "##2 × y", picture: 4706),
                Ask([FullDecimal(51, 100, 1, 2), Is("@x0@/2"), L(5, 8), L(2, 5), Is("#@x0@/@x1@#"),
                        Is("#@x2@+@x3@#"), Is("#@x5@-1#"), Is("#@x5@+1#"), Is("#@x5@-2#")],
                    "##y ÷ z"));
        },
        [4710, ChooseFormula] = () => Variants(
            Simple("q4710_1", [FullDecimal(20, 60, 1), FullDecimal(11, 16, 1), FullDecimal(31, 41, 1),
                    FullDecimal(41, 51, 1), Is("#@x2@*@x3@/10#"), Is("#@x0@*@x1@#"), Is("#@x0@*@x2@#"), Is("#@x0@*@x3@#")],
                correct: "##@x4@\\times10^{10}", wrong: ["##@x5@\\times10^{10}", "##@x6@\\times10^{10}", "##@x7@\\times10^{10}"],
                picture: 2100, labels: ["##@x3@\\times10^{5}, @x1@\\times10^{3}, @x0@\\times10^{2}, @x2@\\times10^{4}"]),
            Simple("q4710_2", [FullDecimal(20, 60, 1), FullDecimal(11, 16, 1), FullDecimal(31, 41, 1),
                    FullDecimal(41, 51, 1), Is("#@x0@*@x1@#"), Is("#@x2@*@x3@/10#"), Is("#@x0@*@x2@#"), Is("#@x0@*@x3@#")],
                correct: "##@x4@\\times10^{5}", wrong: ["##@x5@\\times10^{5}", "##@x6@\\times10^{5}", "##@x7@\\times10^{5}"],
                picture: 2100, labels: ["##@x3@\\times10^{5}, @x1@\\times10^{3}, @x0@\\times10^{2}, @x2@\\times10^{4}"])),

        // Percentage change
        [4716, Choose] = () => Simple("q4716", [L(2000), Is("#@x0@+1#"), L(11, 30), L(111, 120), Is("#@x3@/100#"), Is("#@x2@*@x4@#")],
            correct: "##@x5@", wrong: ["#@x5@*10#", "#@x5@*100#", "#@x5@/10#"], picture: 2224),
        [4717, Choose, Write] = () => Variants(
            PartOf([L(2, 10, 2), Is("#@x0@+1#"), L(150, 300, 50), Is("#@x2@/100#"), Is("#@x1@*@x3@#")], "@x2@", "@x1@", "@x4@"),
            PartOf([L(2000, 5000, 1000), FullDecimal(5, 10, 1), Is("#@x1@/100#"), Is("#@x0@*@x2@#")], "@x1@", "@x0@", "@x3@"),
            PartOf([L(10, 20, 2), L(150, 1000, 50), Is("#@x1@/100#"), Is("#@x0@*@x2@#")], "@x1@", "@x0@", "@x3@"),
            PartOf([L(5000, 10000, 1000), FullDecimal(1, 5, 1), Is("#@x1@/100#"), Is("#@x0@*@x2@#")], "@x1@", "@x0@", "@x3@")),
        [4718, Choose, Write] = () => Raised("q4718", L(150, 1000, 50), L(12, 30, 2), picture: 2515),
        [4719, Choose, Write] = () => Reduced("q4719", L(1500, 10000, 500), L(5, 30, 5), picture: 2225),
        [4720, Choose, Write] = () => Raised("q4720", L(20, 100, 20), L(25, 100, 25), picture: 2226),
        [4722, Choose, Write] = () => Reduced("q4722", L(300, 901, 100), L(5, 31, 5), picture: 2228),
        [4725, Choose] = () => Simple("q4725", [L(20, 50, 10), L(5, 10), Is("#10*@x1@#"), Is("#@x1@*(@x0@/10)#"), Is("#@x3@+@x2@#")],
            correct: "##@x0@%", wrong: ["#@x0@+100#%", "#@x0@/100#%", "##@x3@%"], picture: 2229),
        [4726, Choose] = () => Simple("q4726", [L(20, 60), L(10, 40), Is("#@x0@+@x1@#"), Is("#@x1@/@x2@#"), Is("#@x3@*100##Round"),
                Is("#@x1@/@x0@*100##Round"), Is("#@x4@/100#")],
            correct: "##@x4@%", wrong: ["##@x5@%", "##@x6@%", "##@x1@%"], picture: 2230),
        [4732, Choose] = () => Simple("q4732", [L(100, 900, 100), L(1, 9), Is("#@x1@/10#"), Is("#@x0@+(@x0@*@x2@)#"), Is("#@x2@*100#")],
            correct: "##@x4@%", wrong: ["#@x4@+100#%", "##@x2@%", "#@x4@/2#%"], picture: 2231),
        [4733, Choose] = () => Simple("q4733", [L(100, 500, 10), L(10, 50, 10), Is("#@x0@*(100-@x1@)/100#")],
            correct: "##@x1@%", wrong: ["#100-@x1@#%", "#@x1@/100#%", "#@x1@/2#%"], picture: 2232),
        [4734, Choose, Write] = () => Simple("q4734", [L(10, 51, 10), L(2, 10), Is("#@x1@*(100+@x0@)#"), Is("#@x1@*100#")],
            correct: "##@x3@", wrong: ["#@x2@-@x0@#", "#@x2@*(100-@x0@)/100#", "#@x2@*(100+@x0@)/100#"], picture: 2235),
        [4735, Choose, Write] = () => BeforeReduced("q4735", L(300, 901, 100), L(5, 31, 5), picture: 2236),
        [4737, Choose, Write] = () => BeforeRaised("q4737", L(450, 1001, 50), L(12, 30, 2), picture: 2237),
        [4738, Choose, Write] = () => BeforeReduced("q4738", L(300, 901, 100), L(5, 31, 5), picture: 2238),
        [4739, Choose, Write] = () => Raised("q4739", L(150, 1000, 50), L(10, 60, 10), picture: 2239),
        [4740, Choose] = () => Simple("q4740",
            [L(20000, 30000, 2000), L(1000, 6000, 1000), Is("#@x0@+1000#"), Is("#@x2@+@x1@#"), Is("#@x1@/@x2@#"), Is("#@x4@*100##Round(0.1)"),
                Is("#(@x1@/@x3@)*100##Round(0.1)"), Is("#(@x2@/@x3@)*100##Round(0.1)"), Is("#(@x3@+@x1@)/@x2@*100##Round(0.1)")],
            correct: "##@x5@%", wrong: ["##@x6@%", "##@x7@%", "##@x8@%"], picture: 2240),
        [4744, Choose] = () => Simple("q4744", [L(15, 61, 15), L(2, 6, 2), Is("#@x1@*10#"), Is("#@x0@/(@x1@*6)#")],
            correct: "##@x3@%", wrong: ["#@x3@+1#%", "#@x3@/2#%", "#@x3@*2#%"], picture: 2516),
        [4745, Either] = () => Variants(
            Simple("q4745", [L(11, 20), L(2, 5), Is("#@x0@+2#"), Is("#@x1@+3#"), Is("#@x0@+@x1@#"), Is("#@x2@+@x3@#")],
                correct: Word("q4745_4"), wrong: [Word("q4745_3")], picture: 2241, labels: ["", "", "", "##@x0@", "##@x4@", "", "##@x2@", "##@x5@"]),
            Simple("q4745", [L(11, 20), L(2, 5), Is("#@x0@+2#"), Is("#@x1@+3#"), Is("#@x0@+@x1@#"), Is("#@x2@+@x3@#")],
                correct: Word("q4745_3"), wrong: [Word("q4745_4")], picture: 2241, labels: ["", "", "", "##@x2@", "##@x5@", "", "##@x0@", "##@x4@"])),
        [4746, Choose, Write] = () => BeforeReduced("q4746", L(300, 601, 100), L(4, 19), picture: 2243),
        [4747, Choose, Write] = () => BeforeRaised("q4747", L(1050, 10000, 50), L(12, 30, 2), picture: 2244),
        [4748, Choose, Write] = () => BeforeReduced("q4748", L(300, 901, 100), L(5, 31, 5), picture: 2245),
        [4749, Either] = () => Variants(
            IsTrue("q4749", [L(11, 20), L(11, 20), FullDecimal(21, 30, 1), Is("#@x2@-0.2#"), Is("#@x0@+(@x0@*@x2@)#"), Is("#@x1@+(@x1@*@x3@)#")],
                answer: true, picture: 2246, labels: ["", "", "##@x0@", "##@x4@", "", "", "##@x1@", "##@x5@"]),
            IsTrue("q4749", [L(11, 20), L(11, 20), FullDecimal(21, 30, 1), Is("#@x2@-0.2#"), Is("#@x0@+(@x0@*@x2@)#"), Is("#@x1@+(@x1@*@x3@)#")],
                answer: false, picture: 2246, labels: ["", "", "##@x1@", "##@x5@", "", "", "##@x0@", "##@x4@"])),
        [4750, Choose, Write] = () => Simple("q4750", [L(11050, 20000, 50), L(30, 50, 2), Is("#(100-@x1@)/100#"), Is("#@x0@*@x2@#"), Is("#@x0@-@x3@#")],
            correct: "##@x4@", wrong: ["##@x3@", "#@x4@/10#", "#@x0@+@x4@#"], picture: 2247),
        [4751, Choose, Write] = () => Simple("q4751", [L(20, 101, 20), L(10, 51, 10), Is("#@x0@-10#"), Is("#@x1@-5#"), Is("#@x2@-(@x2@*(@x3@/100))#")],
            correct: "##@x4@", wrong: ["#@x4@+5#", "#@x4@-5#", "#@x4@+10#"], picture: 2248),
        [4752, Choose] = () => Simple("q4752", [L(60, 100, 10), L(20, 61, 10), Is("#@x0@+5#"), Is("#@x1@-5#"), Is("#@x3@/@x2@*100##Round(0.1)")],
            correct: "##@x4@%", wrong: ["#@x4@+0.1#%", "#@x4@-0.1#%", "#@x4@+0.2#%"], picture: 2250),
        [4753, Choose, Write] = () => Simple("q4753", [L(400, 1000, 100), L(5, 50, 5), Is("#100+@x1@#"), Is("#@x0@*(@x2@/100)#"), Is("#@x0@+@x3@#")],
            correct: "##@x4@", wrong: ["#@x0@+(@x0@*@x2@)#", "#@x0@+(@x0@*((200-@x2@)/100))#", "#@x0@+(@x0@*(200-@x2@))#"], picture: 2251),
        [4754, Choose] = () => Variants(Growth("256000/@x1@", "@x5@", "@x6@"), Growth("501000/@x1@", "@x5@", "@x7@"), Growth("245000/@x2@", "@x6@", "@x7@")),
        [4768, Choose, Write] = () => Simple("q4768", [.. Less(L(300, 601, 100), L(4, 19))],
            correct: "##@x0@", wrong: ["#@x4@*@x3@#", "#@x4@+@x4@*@x1@/100#", "#@x4@*@x1@/100#"], picture: 2256),
        [4769, Choose, Write] = () => Reduced("q4769", L(1500, 10000, 500), L(5, 30, 5), picture: 2257),
    };

    // A number rises or falls by a percentage: "@x0@" is the number before, "@x1@" the percentage, and the last variable the number after.

    static Limitation[] Less(Limitation before, Limitation percent) => [before, percent, Is("#100-@x1@#"), Is("#@x2@/100#"), Is("#@x0@*@x3@#")];
    /// <summary>
    /// Two given values become four: x0 before, x1 the percentage, x2 the factor and x3 the number
    /// after. With 200 and 14, x2 is (14 + 100) / 100 = 1.14 and x3 is 200 * 1.14 = 228. Less needs
    /// one step more to reach its factor, so there the number after is x4 and the factor is x3.
    /// Raised and BeforeRaised are written for this shorter list, Reduced and BeforeReduced for the
    /// longer one; with the lists exchanged, their templates would point at a factor or at a
    /// variable that does not exist.
    /// </summary>
    static Limitation[] More(Limitation before, Limitation percent) => [before, percent, Is("#(@x1@+100)/100#"), Is("#@x0@*@x2@#")];
    /// <summary>How long is a square's diagonal, and is that rational? Each answer is a kind of number with a length.</summary>
    static SimpleQuestion Diagonal(Variables vars, string side, (string Kind, string Length) correct, (string Kind, string Length)[] wrong)
    {
        static string Choice((string Kind, string Length) answer) => $"{Word(answer.Kind)}: {answer.Length}";
        // A diagonal is the side times the root of 2. A side of 5 gives 5√2, which goes with
        // q4590_2, the word used in [4590] for roots of numbers that are not squares. A side of
        // 7/√2 gives exactly 7, which goes with q4590_1, the word used there for fractions and
        // roots of squares. In both calls the four answers are the pairings of two kinds with two
        // lengths, so half of the answer alone does not settle the question. Nothing here compares
        // the pairs, so a caller must keep the correct one out of wrong.
        return Simple("q4602_kind", vars, Choice(correct), [.. wrong.Select(Choice)], picture: 2182, labels: [side]);
    }
    /// <summary>
    /// With 2000 and 15, Less gives x2 = 85, x3 = 0.85 and x4 = 1700, the right answer. The wrong
    /// ones are 1985, where the percentage is taken off as a plain number; 300, the reduction
    /// itself; and 2300, the reduction added instead of taken away. Choose ranges that keep these
    /// apart from the answer: a number before of 100 makes x0 - x1 equal to x4, and a percentage of
    /// 50 makes x0 - x4 equal to it. The ranges of the present callers start well above 100 and
    /// stop well below 50 percent.
    /// </summary>
    static SimpleQuestion Reduced(string text, Limitation before, Limitation percent, int picture) =>
        Simple(text, [.. Less(before, percent)], correct: "##@x4@", wrong: ["#@x0@-@x1@#", "#@x0@-@x4@#", "#@x0@*2-@x4@#"], picture);
    /// <summary>
    /// Works backwards: the number before is the given value and the number after is computed from
    /// it, so the answer is exactly x0 and no division can leave it with a long decimal. With 400
    /// and 20, x4 is 320 and the answer is 400. The wrong answers are 256, reduced a second time;
    /// 340, the percentage added as a plain number; and 384, which adds 20 percent of 320 instead
    /// of 20 percent of 400. A number before of 100 must stay out of the range, as x4 + x1 would
    /// then be 100 as well. Callers use multiples of 100, so a whole percentage gives a whole x4.
    /// </summary>
    static SimpleQuestion BeforeReduced(string text, Limitation before, Limitation percent, int picture) =>
        Simple(text, [.. Less(before, percent)], correct: "##@x0@", wrong: ["#@x4@*@x3@#", "#@x4@+@x1@#", "#@x4@+@x4@*@x1@/100#"], picture);
    /// <summary>
    /// The answer is x3, the last variable from More, and not x4 as in Reduced. With 200 and 14 it
    /// is 228. The wrong answers are 214, where the percentage is added as a plain number; 28, the
    /// rise without the number it belongs to; and 172, which takes the rise away, since x0 * 2 - x3
    /// is the same as x0 - (x3 - x0). The picture is passed by position after named arguments, so
    /// correct and wrong must keep their places in Simple's parameter list for this to compile.
    /// </summary>
    static SimpleQuestion Raised(string text, Limitation before, Limitation percent, int picture) =>
        Simple(text, [.. More(before, percent)], correct: "##@x3@", wrong: ["#@x0@+@x1@#", "#@x3@-@x0@#", "#@x0@*2-@x3@#"], picture);
    /// <summary>
    /// As in BeforeReduced, the answer x0 is the given value and the number after follows from it,
    /// so the answer stays a plain number. With 500 and 20, x2 is 1.2 and x3 is 600. The wrong
    /// answers are 400, where the original is reduced by 20 percent; 480, where 20 percent of 600
    /// is taken off; and 720, raised a second time. The middle one lies closest, because lowering
    /// by the same percentage does not undo a rise: only dividing 600 by 1.2 leads back to 500. A
    /// percentage of 0 would make all four answers equal, so ranges must start above it.
    /// </summary>
    static SimpleQuestion BeforeRaised(string text, Limitation before, Limitation percent, int picture) =>
        Simple(text, [.. More(before, percent)], correct: "##@x0@", wrong: ["#@x0@-@x0@*@x1@/100#", "#@x3@-@x3@*@x1@/100#", "#@x3@*@x2@#"], picture);

    static SimpleQuestion PartOf(Variables vars, string percent, string number, string part) =>
        Simple("q4717", vars, correct: "##" + part, wrong: [$"#{part}*10#", $"#{part}/10#", $"#{part}*2#"], labels: [$"##{percent}%", "##" + number]);
    /// <summary>The growth between two of three years, as a percentage.</summary>
    static SimpleQuestion Growth(string part, string from, string to) =>
        Simple("q4754",
            [L(1000, 100000, 1000), Is("#10000000+@x0@#"), Is("#@x1@+256000#"), Is("#@x2@+245000#"), Is($"#{part}*100##Round(0.1)"), L(2015), L(2016), L(2017)],
            correct: "##@x4@%", wrong: ["#@x4@+1#%", "#@x4@*10#%", "#@x4@/2#%"],
            picture: 2252, labels: ["", "", "##@x5@", "##@x1@", "##@x6@", "##@x2@", "##@x7@", "##@x3@", "", "", "", "", "##" + from, "##" + to]);

    /// <summary>Numbers as small as 0.00000001 are shown in full.</summary>
    const int AllPlaces = 10;

    /// <summary>Wrong answers have other powers of ten, close to the right one.</summary>
    static SimpleQuestion ToScientific(Limitation[] vars, string number, string factor, string power)
    {
        string Power(int place) => $"##@x2@ \\times 10^{{@x{3 + place}@}}";
        var question = Simple("q4678", [.. vars, Is(factor), .. new[] { "", "-1", "+1", "-2" }.Select(more => Is($"#{power}{more}#"))], Power(0),
            [Power(1), Power(2), Power(3)], labels: [number]);
        // The label is the reason for this call, since the small number appears there in full.
        // With x0 = 345 and x1 = 9 it is 0.000000345, which takes nine places; with x1 = 10 it
        // would take all ten. If a caller's range for x1 goes further, AllPlaces has to grow with
        // it, or the last digits that the learner needs for the factor no longer fit. The setting
        // is made on each question separately, before it is handed to Variants.
        question.setNumOfDecimalPlaces(AllPlaces);
        return question;
    }

    /// <summary>In wrong answers the decimal point stands elsewhere.</summary>
    static SimpleQuestion FromScientific(Limitation[] vars, string factor, string power)
    {
        string Number(string more) => $"#@x2@*(10^(@x3@{more}))#";
        // The factor becomes x2 and the power x3; power arrives without # marks and gets them
        // here, while factor brings its own. With x0 = 345 and x1 = 4 in the first call, the
        // factor is 3.45 and the power 6, so the label shows 3.45 × 10^6 and the answer is
        // 3450000, against 345000, 34500 and 34500000. Only one power variable is needed, because
        // the wrong answers shift it inside their own formulas, whereas ToScientific has to show
        // each wrong power and so keeps a variable for it.
        var question = Simple("q4681", [.. vars, Is(factor), Is($"#{power}#")], Number(""), [Number("-1"), Number("-2"), Number("+1")], picture: 2100,
            labels: ["##@x2@ \\times 10^{@x3@}"]);
        // Here the answers need the places, not the label. With x0 = 47 and x1 = 6 in the second
        // call the right answer is 0.0000047, and the wrong answer two powers lower is
        // 0.000000047, which takes nine places. When a range for x1 is widened, count the places
        // for that lowest wrong answer and not just for the right one, because small answers cut
        // to fewer places could look alike or turn into 0.
        question.setNumOfDecimalPlaces(AllPlaces);
        // The [4681] entry calls AsDecimal on the result of Variants, so that step comes after the
        // places have been set on every question in the group.
        return question;
    }
}
