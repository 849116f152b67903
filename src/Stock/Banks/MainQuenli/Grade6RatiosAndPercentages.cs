/*
 * Supplies the grade 6 questions on ratios, proportions, percentages, decimals and percentages of
 * a number. The section maps a question number and its answer kinds to a lambda that builds the
 * question when called. Where several versions differ only in wording, direction or the winning
 * option, the lambda calls a helper below the section or a local function, and Variants collects
 * the results. The helpers keep the numbers, the labels and the correct answer in step, so a
 * change to a range, sign or label order has to be checked against the answer that the callers
 * pass in.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// In 3957 the strings after the answers become x3 to x6, and the answers are the wrong number
    /// and its replacement: 2 with factor 3 gives 6, then 12 where 18 belongs. In 3976, starting
    /// from 20 keeps percentages whole: 3 and 7 give 21/60 = 35%, with 30, 40 and 45 as wrong
    /// options. The ranges in 3973 follow one another, so its six numbers come in rising order. In
    /// 4001 the example is the midpoint between x2 and x0, times 100: if x0 is 0.5 and x1 is 0.04,
    /// x2 is 0.46 and the example 48.
    /// </summary>
    static readonly Section Grade6RatiosAndPercentages = new()
    {
        // Ratios
        [3937, Either] = () => Variants(
            BetterOffer("q3937_1", 1773),
            BetterOffer("q3937_1", 1773, swapped: true),
            BetterOffer("q3937_3", 1774),
            BetterOffer("q3937_3", 1774, swapped: true),
            BetterOffer("q3937_5", 1775, swapped: true),
            BetterOffer("q3937_5", 1775),
            BetterOffer("q3937_7", 1770, wantsMore: true),
            BetterOffer("q3937_7", 1770, wantsMore: true, swapped: true),
            BetterOffer("q3937_9", 1771, wantsMore: true),
            BetterOffer("q3937_9", 1771, wantsMore: true, swapped: true)),

        // Proportions
        [3957, Fill] = () => Variants(
            WrongNumber(answers: ["#@x5@#", "#@x3@*@x2@#"], "#@x0@*@x2@#", "#@x1@*@x2@#", "#@x3@*(@x2@-1)#", "#@x4@*@x2@#"),
            WrongNumber(answers: ["#@x6@#", "#@x4@*@x2@#"], "#@x0@*@x2@#", "#@x1@*@x2@#", "#@x3@*@x2@#", "#@x4@*(@x2@-1)#"),
            WrongNumber(answers: ["#@x3@#", "#@x0@*@x2@#"], "#@x0@*(@x2@-1)#", "#@x1@*@x2@#", "#@x0@*@x2@*@x2@#", "#@x4@*@x2@#"),
            WrongNumber(answers: ["#@x4@#", "#@x1@*@x2@#"], "#@x0@*@x2@#", "#@x1@*(@x2@-1)#", "#@x3@*@x2@#", "#@x1@*@x2@*@x2@#")),
        [3958, Choose, Write] = () => Simple("q3958",
            [L(1), L(2, 6, 2), Is("#@x1@ / 2#"), L(1, 6), L(2, 10).Counted("q3958_4", "q3958_5", "q3958_3"), Is("#@x4@*@x1@/@x2@*@x3@#")],
            correct: "#@x5@#", wrong: ["#@x4@*@x3@#", "#@x5@+@x3@#", "#@x5@-@x3@#"], picture: 1777),
        [3959, Fill] = () => Variants(
            Boxes("q3959_1", 621, [L(2, 11), L(11, 20), L(2, 6), Is("#@x0@ * @x2@#"), Is("#@x1@ * @x2@#")],
                answers: ["#@x4@#"], labels: ["#@x3@#", "#@x1@#", "#@x0@#"]),
            Boxes("q3959_2", 622, [L(2, 11), L(11, 20), L(2, 6), Is("#@x0@ * @x2@#"), Is("#@x1@ * @x2@#")],
                answers: ["#@x3@#"], labels: ["#@x4@#", "#@x1@#", "#@x0@#"]),
            Boxes("q3959_3", 623, [L(2, 11), L(11, 20), L(2, 6), Is("#@x0@ * @x2@#"), Is("#@x1@ * @x2@#")],
                answers: ["#@x1@#"], labels: ["#@x4@#", "#@x3@#", "#@x0@#"]),
            Boxes("q3959_4", 624, [L(2, 11), L(11, 20), L(2, 6), Is("#@x0@ * @x2@#"), Is("#@x1@ * @x2@#")],
                answers: ["#@x0@#"], labels: ["#@x4@#", "#@x3@#", "#@x1@#"])),
        [3966, Fill] = () => Boxes("q3966", 625, [L(1, 10), L(1, 10), L(2, 6), Is("#(@x0@+@x1@) * @x2@#")],
            answers: ["#@x0@*@x2@#", "#@x1@*@x2@#"], labels: [Word("q3966_2"), Word("q3966_1"), "##@x0@ kg", "##@x1@ kg"]),

        // Percentages
        [3967, Choose] = () => Variants(
            new ShapesColoredPartsPercentage("qImg_1782", "q3967", "%", "0779AC", 12),
            new ShapesColoredPartsPercentage("qImg_1783", "q3967", "%", "F4AAC7", 10),
            new ShapesColoredPartsPercentage("qImg_1784", "q3967", "%", "A6529A", 5),
            new ShapesColoredPartsPercentage("qImg_1785", "q3967", "%", "B89CCA", 4),
            new ShapesColoredPartsPercentage("qImg_1786", "q3967", "%", "69727A", 25),
            new ShapesColoredPartsPercentage("qImg_1787", "q3967", "%", "F8D039", 12),
            new ShapesColoredPartsPercentage("qImg_1788", "q3967", "%", "E73A33", 4),
            new ShapesColoredPartsPercentage("qImg_1789", "q3967", "%", "EE7231", 10)),
        [3975, Fill] = () => Variants(
            Boxes("q3975_1", 626, [L(2, 50)], answers: ["#@x0@#"]),
            Boxes("q3975_2", 626, [L(20), L(1, 5), L(2, 20), Is("#@x0@ * @x1@#"), Is("#@x2@ * @x1@#")], answers: ["#@x4@/@x3@*100#"]),
            Boxes("q3975_3", 626, [L(51, 100)], answers: ["#@x0@#"]),
            Boxes("q3975_4", 626, [L(20, 81)], answers: ["##100"])),
        [3976, Choose] = () => Variants(
            Simple("q3976_1", [L(20), L(1, 6), L(2, 19), Is("#@x0@ * @x1@#"), Is("#@x2@ * @x1@#")],
                correct: "##@l0@%", wrong: ["##@l1@%", "##@l2@%", "##@l3@%"],
                picture: 3435, labels: ["#@x4@/@x3@*100#", "#(@x4@-@x1@)/@x3@*100#", "#(@x4@+@x1@)/@x3@*100#", "#(@x4@+@x1@+@x1@)/@x3@*100#"]),
            Simple("q3976_2", [L(20), L(1, 6), L(2, 19), Is("#@x0@ * @x1@#"), Is("#@x2@ * @x1@#")],
                correct: "##@l0@%", wrong: ["##@l1@%", "##@l2@%", "##@l3@%"],
                picture: 3435, labels: ["#100 - (@x4@/@x3@*100)#", "#100 - ((@x4@-@x1@)/@x3@*100)#",
                    "#100 - ((@x4@+@x1@)/@x3@*100)#", "#100 - ((@x4@+@x1@+@x1@)/@x3@*100)#"])),
        [3977, Choose] = () => Simple("q3977_1", [L(20), L(1, 6), L(2, 19), Is("#@x0@ * @x1@#"), Is("#@x2@ * @x1@#")],
            correct: "##@l0@%", wrong: ["##@l1@%", "##@l2@%", "##@l3@%"],
            picture: 1790, labels: ["#@x4@/@x3@*100#", "#(@x4@-@x1@)/@x3@*100#", "#(@x4@+@x1@)/@x3@*100#", "#(@x4@+@x1@+@x1@)/@x3@*100#"]),
        [3978, Either] = () => Variants(
            Simple("q3978", [L(10, 21), Is("#@x0@*3#"), Is("#@x1@ / 60 * 100#")], correct: Yes, wrong: [No], labels: ["##@x2@%"]),
            Simple("q3978", [L(10, 21), Is("#@x0@*3#"), Is("#(@x1@-3) / 60 * 100#")], correct: No, wrong: [Yes], labels: ["##@x2@%"])),
        [3979, Either] = () => Variants(AsPercentage("correct", "wrong", shown: "@x5@"), AsPercentage("wrong", "correct", shown: "#@x5@/100#")),
        [3980, Either] = () => Variants(
            Simple("q3980", [L(4, 10), L(1, 3), Is("#@x0@ - 3#"), Is("#@x0@ * @x1@#"), Is("#@x2@ * @x1@#")],
                correct: Word("q3980_4"), wrong: [Word("q3980_5")], picture: 1792, labels: ["@x0@", "@x2@"]),
            Simple("q3980", [L(4, 10), L(1, 3), Is("#@x0@ - 3#"), Is("#@x0@ * @x1@#"), Is("#@x2@ * @x1@#")],
                correct: Word("q3980_5"), wrong: [Word("q3980_4")], picture: 1792, labels: ["@x2@", "@x0@"])),

        // Percentages and decimals
        [3968, Choose] = () => Variants(
            Compare("q3968_1", [L(2, 10), L(20)], "<", picture: 1795, labels: ["##\\frac{@x0@}{@x1@}", "#@x0@ * 6#", "##\\%"]),
            Compare("q3968_2", [L(2, 10), L(20)], ">", picture: 1795, labels: ["##\\frac{@x0@}{@x1@}", "#@x0@ * 4#", "##\\%"]),
            Compare("q3968_3", [L(2, 10), L(20)], "=", picture: 1795, labels: ["##\\frac{@x0@}{@x1@}", "#@x0@ * 5#", "##\\%"])),
        [3969, Either] = () => Variants(
            LargerDiscount("q3969_1", above: false, "childName1", "childName2"),
            LargerDiscount("q3969_1", above: true, "childName2", "childName1"),
            LargerDiscount("q3969_2", above: true, "childName2", "childName3"),
            LargerDiscount("q3969_2", above: false, "childName3", "childName2"),
            LargerDiscount("q3969_3", above: true, "childName1", "childName3"),
            LargerDiscount("q3969_3", above: false, "childName3", "childName1")),
        [3970, Either] = () => Variants(
            LargerPart("q3970_1", above: true, "childName3", "childName4"),
            LargerPart("q3970_1", above: false, "childName4", "childName3"),
            LargerPart("q3970_2", above: false, "childName3", "childName5"),
            LargerPart("q3970_2", above: true, "childName5", "childName3"),
            LargerPart("q3970_3", above: true, "childName3", "childName6"),
            LargerPart("q3970_3", above: false, "childName6", "childName3"),
            LargerPart("q3970_4", above: false, "childName4", "childName5"),
            LargerPart("q3970_4", above: true, "childName5", "childName4"),
            LargerPart("q3970_5", above: true, "childName4", "childName6"),
            LargerPart("q3970_5", above: false, "childName6", "childName4"),
            LargerPart("q3970_6", above: true, "childName5", "childName6"),
            LargerPart("q3970_6", above: false, "childName6", "childName5")),
        [3971, ChooseFormula] = () => Greatest("q3971", 1798, Word("childName7"), Word("childName8"), Word("childName9")),
        [3972, ChooseFormula] = () => Greatest("q3972", 1799, "##A", "##B", "##C"),
        [3973, Fill] = () => Boxes("q3973", 637, [L(2, 17), L(17, 34), L(34, 51), L(51, 78), L(78, 85), L(85, 99),
                Is("#@x0@/100#"), Is("#@x1@/100#"), Is("#@x2@/100#"), Is("#@x3@/100#"), Is("#@x4@/100#"), Is("#@x5@/100#")],
            answers: ["#@x0@#", "#@x9@#"], labels: [.. Values(1..9), "@x10@", "@x11@"]).AsDecimal(),
        [3974, Either] = () => Variants(
            IsTrue("q3974_1", [L(2, 100), Is("#@x0@ / 100#")], answer: true, picture: 1800, labels: ["##@x0@\\%", "##=", "##@x1@"]),
            IsTrue("q3974_2", [L(2, 100), Is("#@x0@ / 100#")], answer: false, picture: 1800, labels: ["##@x0@\\%", "##=", "#@x1@ / 10#"])),
        [3996, Choose] = () => Variants(
            Compare("q3996_1", [L(20, 100, 10), Is("#@x0@ / 100#")], ">", picture: 1795, labels: ["##@x1@", "#@x0@ - 1#", "##\\%"]),
            Compare("q3996_2", [L(20, 100, 10), Is("#@x0@ / 100#")], "<", picture: 1795, labels: ["##@x1@", "#@x0@ + 1#", "##\\%"]),
            Compare("q3996_3", [L(20, 100, 10), Is("#@x0@ / 100#")], "=", picture: 1795, labels: ["##@x1@", "#@x0@#", "##\\%"]),
            Compare("q3996_4", [L(2, 9), Is("#@x0@ / 100#")], ">", picture: 1795, labels: ["##@x1@", "#@x0@ - 1#", "##\\%"]),
            Compare("q3996_5", [L(2, 9), Is("#@x0@ / 100#")], "<", picture: 1795, labels: ["##@x1@", "#@x0@ + 1#", "##\\%"]),
            Compare("q3996_6", [L(2, 9), Is("#@x0@ / 100#")], "=", picture: 1795, labels: ["##@x1@", "#@x0@#", "##\\%"])),
        [4001, FillWhere] = () => BoxesWhere("q4001", 642, boxes: 1,
            [FullDecimal(2, 10, 1), FullDecimal(2, 10, 2, 2), Is("#@x0@-@x1@#"), Is("#((@x1@/2)+@x2@)*100#")],
            condition: "##@b0@/100>@x2@!@b0@/100<@x0@", example: "##@x3@"),
        [4002, Choose, Write] = () =>
        {
            // Takes x0 percent off x1. With 25 and 400 the answer is 400 - 100 = 300, and the
            // wrong options use 30, 20 and 35 percent, giving 280, 320 and 260. Because x1 is a
            // multiple of 100, the results are whole. The percentage runs from 10 to 75, so even 5
            // less or 10 more stays between 0 and 100 and no option becomes negative.
            SimpleQuestion Ask(string text, int picture) => Simple(text, [L(10, 76, 5), L(300, 1000, 100)],
                correct: "#@x1@ - (@x0@ * @x1@)/100#",
                wrong: ["#@x1@ - ((@x0@+5) * @x1@)/100#", "#@x1@ - ((@x0@-5) * @x1@)/100#", "#@x1@ - ((@x0@+10) * @x1@)/100#"], picture);
            // The three versions share ranges and formulas and differ in text and picture, so a
            // text used here has to ask for what is left after the reduction, not for the
            // reduction itself.
            return Variants(Ask("q4002_1", picture: 1903), Ask("q4002_2", picture: 1904), Ask("q4002_3", picture: 1905));
        },

        // Percentage of a number
        [4003, Choose, Write] = () => Variants(
            Simple("q4003_1", [L(4000, 9000, 500), L(10, 80, 10)],
                correct: "#(@x0@ * @x1@)/100#", wrong: ["#((@x0@+500) * @x1@)/100#", "#((@x0@-500) * @x1@)/100#", "#((@x0@-1000) * @x1@)/100#"]),
            Simple("q4003_2", [L(4000, 9000, 500), FullDecimal(11, 50, 1)],
                correct: "#(@x0@ * @x1@)/100#", wrong: ["#((@x0@+500) * @x1@)/100#", "#((@x0@-500) * @x1@)/100#", "#((@x0@-1000) * @x1@)/100#"]),
            Simple("q4003_3", [L(4000, 9000, 500), FullDecimal(1, 10, 1)],
                correct: "#(@x0@ * @x1@)/100#", wrong: ["#((@x0@+500) * @x1@)/100#", "#((@x0@-500) * @x1@)/100#", "#((@x0@-1000) * @x1@)/100#"])),
        [4004, Choose, Write] = () =>
        {
            // Takes x1 percent of x0, where x1 is 25, 50 or 75. With 300 and 50 the answer is 150,
            // and the wrong options take the same percentage of 400, 200 and 500, giving 200, 100
            // and 250. The amount is a multiple of 100, which keeps the results whole, and starts
            // at 200, so the option with 100 less stays above zero.
            SimpleQuestion Ask(string text) => Simple(text, [L(200, 800, 100), L(25, 76, 25)],
                correct: "#(@x0@ * @x1@)/100#", wrong: ["#((@x0@+100) * @x1@)/100#", "#((@x0@-100) * @x1@)/100#", "#((@x0@+200) * @x1@)/100#"]);
            // Six wordings of one calculation. They share the formula in Ask, so each text must
            // ask for the percentage itself and not for the amount left over or the new total.
            return Variants(Ask("q4004_1"), Ask("q4004_2"), Ask("q4004_3"), Ask("q4004_4"), Ask("q4004_5"), Ask("q4004_6"));
        },
        [4005, Fill] = () => Boxes("q4005", 643, [L(10, 90, 5), L(10, 16), Is("#@x0@*@x1@/100#"), Is("#@x2@*@x1@#")],
            answers: ["#@x2@#", "#@x3@#"], labels: ["##@x1@ m", Word("q4005_1"), Word("q4005_2")]),
        [4007, Choose, Write] = () => Simple("q4007", [L(10, 90, 5), L(100, 900, 100), Is("#@x0@*@x1@/100#")],
            correct: "#@x2@#", wrong: ["#@x0@*@x1@/1000#", "#@x2@/@x0@#", "#@x0@*@x1@#"], picture: 1802),
        [4008, Fill] = () => Boxes("q4008", 644, [L(100, 501, 100), L(25, 76, 25), Is("#@x0@*@x1@/100#"), Is("#@x2@+@x0@#")],
            answers: ["#@x2@#", "#@x3@#"], labels: ["##", Word("q4008_1"), Word("q4008_2")], picture: 4008),
        [4009, Either] = () => Variants(
            IsTrue("q4009", [L(100, 9999, 100), L(20, 100, 10), Is("#@x1@/100#"), Is("#@x0@*@x2@#")],
                answer: true, picture: 1803, labels: ["##@x0@ × @x2@ = @x3@"]),
            IsTrue("q4009", [L(100, 1000, 100), L(20, 100, 10), Is("#@x1@/1000#"), Is("#@x0@*@x2@#")],
                answer: false, picture: 1803, labels: ["##@x0@ × @x2@ = @x3@"])),
        [4010, Choose, Write] = () => Simple("q4010", [L(15, 50, 5), L(10, 100), Is("#@x0@*2#"), Is("#@x1@*2#")],
            correct: "#@x3@#", wrong: ["#@x3@+@x1@#", "#@x3@-(@x1@/2)#", "#@x3@+(@x1@*2)#"]),
        [4011, Choose, Write] = () => Simple("q4011", [L(25, 51, 25), L(2, 10), Is("#@x1@*100/@x0@#")],
            correct: "#@x2@#", wrong: ["#@x0@*@x1@#", "#@x2@*2#", "#@x2@+@x1@#"]),
        [4012, Fill] = () => Boxes("q4012", 645, [L(100, 999, 100), Is("#@x0@*50/100#"), Is("#@x0@*25/100#"), Is("#@x0@*75/100#")],
            answers: ["#@x1@#", "#@x2@#", "#@x3@#"], labels: ["##@x0@"]),
        [4013, FillWhere] = () => BoxesWhere("q4013", 647, boxes: 4, [L(1000, 4999, 100), L(30, 61, 30), L(0, 2), Is("#15+(@x2@*@x1@)#"),
                Is("#5+(@x2@*(10*@x1@/30))#"), Is("#@x4@*2#"), Is("#@x0@*@x5@/100#"), Is("#@x6@+(@x0@*@x4@/100)#")],
            condition: "##@b0@=@x6@!@b1@/@b2@=@x6@/2!@b3@=@x7@", example: "##@x6@!@x6@!2!@x7@", labels: ["##@x5@%", "##@x4@%", "##@x3@%"]),
    };

    /// <summary>The first offer has the lower price or pay for one item, unless the offers are swapped.</summary>
    static SimpleQuestion BetterOffer(string text, int picture, bool wantsMore = false, bool swapped = false)
    {
        // The labels form two pairs, a count followed by its total: x0 with x4, then x1 with x5.
        // Swapping moves whole pairs, which keeps a count beside its own total. The offer names
        // stay in place, since only the numbers behind them change sides.
        string[] offers = [Word("firstOffer"), Word("secondOffer")], labels = ["@x0@", "@x4@", "@x1@", "@x5@"];
        // The pair with the lower unit value stands first unless swapped. Wanting less therefore
        // picks index 0 when unswapped and 1 when swapped, and wanting more turns both round. The
        // comparison covers the four cases: false and false give 0, false and true give 1, true
        // and false give 1, true and true give 0.
        var best = wantsMore == swapped ? 0 : 1;
        // The unit values x2 and x3 come from ranges that do not overlap, 15 to 19 and 20 to 30,
        // so there is no tie and the first pair is lower whatever is drawn. For example, 4 items
        // at 16 make 64, and 12 items at 25 make 300. Only counts and totals are shown, so the
        // unit value has to be worked out by dividing. Letting the two ranges meet would break the
        // choice of the best offer.
        return Simple(text, [L(3, 6), L(11, 16), L(15, 19), L(20, 30), Is("@x0@*@x2@"), Is("@x1@*@x3@")], correct: offers[best], wrong: [offers[1 - best]],
            picture, labels: swapped ? [.. labels[2..], .. labels[..2]] : labels);
    }

    /// <summary>Two rows of three numbers. Each is the one before times the same factor, except for one number.</summary>
    static SimpleQuestion WrongNumber(string[] answers, params string[] others) =>
        Boxes("q3957", 620, [L(2, 9), Is("#@x0@ + 1#"), L(3, 5), .. others.Select(Is)], answers, labels: ["@x0@", "@x3@", "@x5@", "@x1@", "@x4@", "@x6@"]);

    /// <summary>
    /// Shows a fraction being widened to hundredths and then a final result, which the caller makes
    /// right or wrong through the last label. The denominator x2 is 25 times x0, and x1 is the
    /// factor that brings it to 100. With x0 = 2 and x3 = 7 the fraction is 14/50, the factor 2 and
    /// x5 = 28. The caller that passes x5 shows 28 and expects "correct"; the one that passes
    /// x5/100 shows 0.28 and expects "wrong". The shown text and the two words must therefore be
    /// changed together.
    /// </summary>
    static SimpleQuestion AsPercentage(string correct, string wrong, string shown) =>
        Simple("q3979", [L(1, 3), Is("#100/(25*@x0@)#"), Is("#@x0@ * 25#"), L(1, 25), Is("#@x3@ * @x0@#"), Is("#@x4@ * @x1@#")],
            correct: Word(correct), wrong: [Word(wrong)],
            picture: 1791, labels: ["##\\frac{@x4@}{@x2@}", "##\\frac{@x4@×@x1@}{@x2@×@x1@}", "##\\frac{@x5@}{100}", shown]);

    /// <summary>A fraction, a percentage that is a little more, and a decimal that is as much less, or the other way round.</summary>
    static SimpleQuestion LargerDiscount(string text, bool above, string who, string other)
    {
        // One flag sets both signs, so the percentage and the decimal lie on opposite sides of the
        // fraction and the three values never tie.
        var (more, less) = above ? ('+', '-') : ('-', '+');
        // With above set, 5/20 is 25%, the percentage becomes 27% and the decimal 0.23; without it
        // they are 23% and 0.27. The smallest fraction, 1/25, is 4%, so taking off 2 points still
        // leaves a positive number. The method does not work out who wins: the caller names the
        // winner for the given direction. The calls in 3969 agree with childName1 having the
        // fraction, childName2 the percentage and childName3 the decimal.
        return Simple(text, [L(20, 26, 5), L(1, 20), Is($"#(@x1@/@x0@*100){more}2#"), Is($"#(@x1@/@x0@){less}0.02#")], correct: Word(who), wrong: [Word(other)],
            picture: 1794, labels: ["##\\frac{@x1@}{@x0@}", "##@x2@%", "@x3@"]);
    }

    /// <summary>A percentage, and beside it a decimal and a fraction that are less and another percentage that is greater, or the other way round.</summary>
    static SimpleQuestion LargerPart(string text, bool above, string who, string other)
    {
        // Here the second percentage takes one sign, while the decimal and the fraction share the
        // other, so the flag turns the whole ranking round.
        var (more, less) = above ? ('+', '-') : ('-', '+');
        // With above set, 10 and 20 give 50%, 0.48, 52% and 7/20, which is 35%; without it, 50%,
        // 0.52, 48% and 13/20, which is 65%. Changing the numerator by 3 moves the fraction 12 or
        // 15 points, well past the 2 points of the decimal, so those two never tie either. Since
        // x1 runs from 5 to 16, the numerator stays above zero and below the denominator. The
        // winners passed by 3970 fit childName3 to childName6 taking the four labels in order.
        return Simple(text, [L(20, 26, 5), L(5, 16), Is("#@x1@/@x0@*100#"), Is($"#(@x1@/@x0@){less}0.02#"), Is($"#(@x1@/@x0@*100){more}2#"),
            Is($"#@x1@{less}3#")], correct: Word(who), wrong: [Word(other)], picture: 1797,
            labels: ["##@x2@%", "@x3@", "##@x4@%", "##\\frac{@x5@}{@x0@}"]);
    }

    /// <summary>A percentage, a decimal and a fraction: each of them is the greatest once.</summary>
    static MultiQuestions Greatest(string text, int picture, params string[] names)
    {
        // The index counts the labels in order: 0 for the percentage, 1 for the decimal, 2 for the
        // fraction, and names must follow that order. The percentage stays fixed while the others
        // are raised only when their index is asked for. With 10 and 20, index 0 gives 50%, 0.48
        // and 7/20, index 1 raises the decimal to 0.52, and index 2 raises the fraction to 13/20.
        // Wrong options are filtered by text, so equal names would drop out together. The inner
        // parentheses are needed because a bare colon would start a format in an interpolated
        // string.
        SimpleQuestion Of(int greatest) =>
            Simple(text, [L(20, 26, 5), L(5, 16), Is("#@x1@/@x0@*100#"), Is($"#(@x1@/@x0@){(greatest == 1 ? '+' : '-')}0.02#"),
                Is($"#@x1@{(greatest == 2 ? '+' : '-')}3#")], correct: names[greatest], wrong: [.. names.Where(name => name != names[greatest]), Neither],
                picture, labels: ["##@x2@%", "@x3@", "##\\frac{@x4@}{@x0@}"]);
        // Needs at least three names, as a shorter array fails on the index when the question is
        // built. A fourth name would only ever appear among the wrong options.
        return Variants(Of(0), Of(1), Of(2));
    }
}
