namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    static readonly Section Grade7RationalNumbers = new()
    {
        // What is a rational number?
        [4360, ChooseFormula] = () => Variants(
            AsFraction("q4360", F(1..10, 1..10, 10), negative: true),
            AsPercentage("q4360_2", L(15, 100, 5)),
            MixedAsFraction("q4360"),
            AsFraction("q4360", F(0, L(2, 100, 2), 100)),
            AsFraction("q4360", F(2..10, 0, 1), negative: true),
            AsPercentage("q4360_2", L(10, 100, 10))),
        [4365, MarkOnLine] = () => Variants(
            Simple("q4365", [L(1, 10)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Line(1, 10, 1, "3,6")),
            Simple("q4365", [Decimal(-19, 0, 1)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Tenths(from: -2, to: 0)),
            Simple("q4365", [Decimal(30, 50, 1)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Tenths(from: 3, to: 5)),
            Simple("q4365", [Decimal(-39, -19, 1)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Tenths(from: -4, to: -2))),
        [4366, ChooseFormula] = () => Variants(
            AsFraction("q4366_1", F(11..30, 0, 1)),
            MixedAsFraction("q4366_1"),
            AsFraction("q4366_1", F(0, 1..10, 100)),
            AsFraction("q4366_1", F(101..200, 0, 1)),
            MixedAsFraction("q4366_1", negative: true),
            AsPercentage("q4366_2", L(15, 50, 5))),
        [4367, MarkOnLine] = () => Variants(
            Simple("q4365", [Decimal(11, 30, 1)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Tenths(from: 1, to: 3)),
            Simple("q4367", [L(1), L(1, 5), L(5), Is("#(@x2@*@x0@+@x1@)/@x2@#")], correct: "#@x3@#", wrong: [],
                labels: ["##@x0@\\frac{@x1@}{@x2@}"]).On(MarkOnLine, Tenths(from: 1, to: 3)),
            Simple("q4367", [L(0), L(6, 10), L(5), Is("#-@x1@/@x2@#")], correct: "#@x3@#", wrong: [],
                labels: ["##- \\frac{@x1@}{@x2@}"]).On(MarkOnLine, Tenths(from: -2, to: 0)),
            Simple("q4367", [Decimal(51, 70, 2), Is("#@x0@*100#")], correct: "#@x0@#", wrong: [], labels: ["##@x1@%"])
                .On(MarkOnLine, Line(0.5, 0.7, 0.01, "5,10,15", decimals: true))),
        [4368, ChooseFormula] = () => Variants(WaterLevel(0), WaterLevel(1), WaterLevel(2), WaterLevel(3)),
        [4369, Choose] = () => new NumberLineSimpleQuestion(Template("q4369", [Decimal(1, 20, 1)], "#@x0@#", ["#@x0@ - 0.1#", "#@x0@ + 0.1#", "#@x0@ - 0.05#"]),
            properties: Line(0, 2, 0.1, "10", point: 0, decimals: true)),
        [4370, MarkOnLine] = () => new NumberLineSimpleQuestion(Template("q4370", [Decimal(21, 30, 1, 2)], "#@x0@#",
            ["#@x0@ - 0.01#", "#@x0@ + 0.01#", "#@x0@ - 0.05#"]), properties: Line(2, 3, 0.1, "5", decimals: true)),
        [4371, Fill] = () => ShownFractions("q4371", "#@f0@ impfrac @f0@,@r0@ simply @r0@,@r1@ impfrac @r1@#", [],
            labels: ["\\frac{a}{b}", "@f0@ fractodic @f0@"], widget: 401, boxes: 2, fractions: [F(1, L(5, 100, 5), 100)]).InThisForm(),
        [4372, FillWhere] = () => BoxesWhere("q4372", 725, boxes: 1,
            [L(0, 10), Is("#@x0@+1#"), Is("#@x1@-0.5#")], condition: "##@b0@>@x0@!@b0@<@x1@", example: "##@x2@"),
        [4482, Choose] = () => Simple("q4482", [L(10, 20, 2), Is("#@x0@+1#"), L(2, 5, 2)],
            correct: Word("q4482_1"), wrong: [Word("q4482_2"), Word("q4482_3"), Word("q4482_4")],
            picture: 2119, labels: ["##\\frac{@x1@}{@x2@}"]),

        // Adding rational numbers
        [4447, ChooseFormula] = () => Fraction("q4447", [Quarters(0), Thirds(0), F(0, Is("#@x1@+@x4@#"), Is("#@x2@+@x5@#")),
                F(0, Is("#@x1@+@x4@#"), Is("#@x2@*@x5@#")), F(0, Is("#@x1@*@x4@#"), Is("#@x2@*@x5@#"))],
            correct: "#@f0@ + @f1@,@r0@ impfrac @r0@# m", wrong: ["#@f2@ simply @f2@# m", "#@f3@ simply @f3@# m", "#@f4@ simply @f4@# m"],
            picture: 2114, simplified: true),
        [4448, ChooseFormula] = () => Variants(
            Signed("q4448_1", Quarters(0), Thirds(0), Difference, Sum, negative: true),
            Signed("q4448_2", Quarters(0), Thirds(0), Sum, Difference, negative: true),
            Signed("q4448_3", F(0, 1..10, 10), F(1, L(25, 100, 25), 100), Difference, Sum, form: "fractodic"),
            Signed("q4448_4", Thirds(0), Quarters(0), Difference, Sum),
            Signed("q4448_5", Thirds(0), Quarters(0), Sum, Difference, negative: true),
            Signed("q4448_6", F(0, 1..10, 10), F(1, 1, 4), Difference, Sum, negative: true, form: "fractodic")),
        [4455, ChooseFormula] = () => Variants(
            Signed("q4455_1", Quarters(1..4), Thirds(1..4), Difference, Sum, negative: true, form: "mixfracSigned"),
            Signed("q4455_2", Quarters(1..4), Thirds(1..4), Sum, Difference, negative: true, form: "mixfracSigned"),
            Signed("q4455_3", Thirds(1..4), Quarters(1..4), Difference, Sum, form: "mixfracSigned"),
            Signed("q4455_4", Thirds(1..4), Quarters(1..4), Sum, Difference, negative: true, form: "mixfracSigned")),
        [4456, ChooseFormula] = () => Variants(
            Signed("q4456_1", F(1..4, 1..10, 10), F(4..7, 1, L(2, 6, 2)), Difference, Sum, form: "fractodic"),
            Signed("q4456_2", [Quarters(1..4), Thirds(1..4), F(5..10, 1, 2)], $"{Sum},@r0@ -Signed @f2@", $"{Sum},@r0@ +Signed @f2@"),
            Signed("q4456_3", F(1..4, 1..10, 10), F(4..7, 1..10, 10), Difference, Sum, negative: true, form: "fractodic"),
            Signed("q4456_4", [F(1..7, 1..4, 4), F(7..9, 1..10, 10), F(1..7, 1..4, 4)], $"{Difference},@r0@ -Signed @f2@", $"{Difference},@r0@ +Signed @f2@",
                form: "fractodic"),
            Signed("q4456_5", F(1..4, 1..10, 10), F(4..7, 1..10, 10), Sum, Difference, negative: true, form: "fractodic")),
        [4457, Choose, Write] = () => Signed("q4457", F(5..15, 1..10, 10), F(1..5, 1..10, 10), Sum, Difference, form: "fractodic", picture: 2115),
        [4461, ChooseFormula] = () => Signed("q4461", Quarters(0), Thirds(0), Sum, Difference, negative: true),
        [4463, ChooseFormula] = () => Variants(
            Signed("q4463_1", F(0, 1..10, 10), F(1..3, 1..10, 10), Difference, Sum, negative: true, form: "fractodic"),
            Signed("q4463_2", F(0, 1..3, 7), F(0, 3..7, 7), Sum, Difference, negative: true),
            Signed("q4463_3", F(2..4, 1..3, 7), F(0, 3..7, 7), Difference, Sum),
            Signed("q4463_4", F(0, 1..10, 10), F(2..4, 1..10, 10), Difference, Sum, form: "fractodic"),
            Signed("q4463_5", F(0, 1..4, 9), F(0, 4..9, 9), Sum, Difference, negative: true)),
        [4467, Choose, Write] = () => Signed("q4467", F(101..1000, 1..10, 10), F(1001..4000, 1..100, 100), Sum, Difference, form: "fractodic", picture: 2117),
        [4469, Fill] = () => new FractionQuestion2(Template("q4469", [], "#@f0@ -Signed @f1@,r0 mixfrac r0#", [],
            widget: 752, boxes: 3, fractions: [F(6..10, 3..5, Prime(5, 12)), F(1..5, 1..3, Is("#@x2@#"))]),
            limitDigits: true) { mustSimplify = true, useSign = true }.InThisForm(),
        [4470, Fill] = () => new FractionQuestion2(Template("q4470", [], "#@f0@ +Signed @f1@,r0 impfracSigned r0#", [],
            widget: 753, boxes: 2, fractions: [Thirds(0), F(0, 1, L(2, 5, 2))]), limitDigits: true) { mustSimplify = true, useSign = true }.InThisForm(),
        [4471, ChooseFormula] = () => Variants(
            Signed("q4471_1", [F(1..6, 1..10, 10), F(1..5, Is("#@x2@-@x1@#"), Is("#@x2@#")), F(11..20, 0, 1)], $"{Sum},@r0@ -Signed @f2@",
                $"{Sum},@r0@ +Signed @f2@", form: "fractodic"),
            Signed("q4471_2", [F(0, 1, 2), F(0, 1..8, 8), F(2..6, 1..4, 4)], $"{Sum},@r0@ -Signed @f2@", $"{Sum},@r0@ +Signed @f2@",
                negative: true, form: "fractodic")),
        [4472, ChooseFormula] = () => Variants(
            Signed("q4472_1", Quarters(1..3), Thirds(3..5), Difference, Sum, form: "mixfracSigned"),
            Signed("q4472_2", Quarters(0), Thirds(0), Sum, Difference, negative: true),
            Signed("q4472_3", F(10..100, 1..10, 10), F(1..10, 1..10, 10), Sum, Difference, form: "fractodic"),
            Signed("q4472_4", [Thirds(0), F(0, L(25, 100, 25), 100)], $"{Difference},@r0@ abs @r0@", Sum)),
        [4474, Either] = () => Variants(
            IsTrue("q4474", OneOf([4, 8, 2, 4, 2, 12, 1, 6], [6, 8, 2, 4, 4, 12, 1, 3], [6, 8, 4, 4, 2, 12, 1, 6],
                    [3, 6, 1, 2, 2, 8, 1, 4], [3, 6, 1, 4, 2, 10, 1, 5], [4, 6, 2, 4, 2, 10, 1, 5]),
                answer: false, picture: 1803, labels: [$"{SignedSum} = \\frac{{@x0@-@x2@}}{{@x1@+@x3@}} = \\frac{{@x4@}}{{@x5@}} = \\frac{{@x6@}}{{@x7@}}"]),
            IsTrue("q4474", OneOf([7, 8, 1, 4, 5, 8, 2], [7, 8, 1, 2, 3, 8, 4], [5, 8, 1, 4, 3, 8, 2], [5, 6, 2, 3, 1, 6, 4]),
                answer: true, picture: 1803, labels: [$"{SignedSum} = \\frac{{@x0@-@x6@}}{{@x1@}} = \\frac{{@x4@}}{{@x5@}}"])),
        [4476, Either] = () => Variants(
            Simple("q4476_1", [], correct: Yes, wrong: [No]),
            Simple("q4476_2", [], correct: No, wrong: [Yes])),
        [4477, Fill] = () => new FractionQuestion2(Template("q4477", [], $"#{Difference},@r0@ -Signed @f2@,@r1@ impfracSigned @r1@#", [],
            widget: 754, boxes: 2, fractions: [F(2..5, 1..10, 10), F(0, Prime(3, 20), 20), F(0, 1..10, 10)]),
            limitDigits: true) { mustSimplify = true, mustSimplifyQusNumbers = true, useSign = true }.InThisForm(),
        [4478, Fill] = () => new FractionQuestion2(Template("q4478", [], $"#{Difference},@r0@ -Signed @f2@,@r1@ impfracSigned @r1@#", [],
            widget: 755, boxes: 2, fractions: [F(6..10, 1, 3), F(1..3, 1, 2), F(1..3, 1, 4..7)]),
            limitDigits: true) { mustSimplify = true, useSign = true }.InThisForm(),
        // the digits make this difference in one way only
        [4479, Fill] = () => new SimpleQuestion2(Template("q4479", OneOf([5, 3, 4, 2, 1, 8, 3, 5, 8], [6, 5, 8, 3, 1, 2, 3, 1, 8], [8, 5, 6, 1, 2, 3, 7, 1, 6],
                [7, 2, 3, 1, 5, 6, 5, 5, 6], [7, 5, 8, 1, 3, 4, 5, 7, 8], [8, 3, 4, 5, 1, 2, 3, 1, 4], [7, 1, 2, 4, 5, 6, 2, 2, 3]),
            "@x0@!@x1@!@x2@!@x3@!@x4@!@x5@", [],
            labels: ["##@x6@", "##@x7@", "##@x8@", "##@x2@, @x3@, @x1@, @x4@, @x0@, @x5@"], widget: 756, boxes: 6)).InThisForm(),

        // Multiplying rational numbers
        [4484, Choose, Write] = () => Variants(Speed(L(30, 91, 30), quarters: 3), Speed(L(10, 46, 5), quarters: 2), Speed(L(10, 26, 5), quarters: 1)),
        [4488, ChooseFormula] = () => Variants(
            Unsigned("q4488_1", Quarters(0), Thirds(0), Product, Quotient),
            Signed("q4488_2", Quarters(0), Thirds(0), Product, Quotient, negative: true),
            Signed("q4488_3", Quarters(1..3), Thirds(1..3), Product, Quotient, negative: true),
            Signed("q4488_4", Thirds(0), Quarters(0), Product, Quotient, negative: true),
            Signed("q4488_5", Thirds(0), Quarters(0), Product, Quotient),
            Unsigned("q4488_6", F(2..4, 0, 1), Thirds(1..4), Product, Quotient),
            Signed("q4488_7", Thirds(1..4), Quarters(1..4), Product, Quotient)),
        [4489, Choose] = () => Variants(
            Signed("q4489_1", F(1..3, 1..10, 10), F(2..10, 0, 1), Product, Sum, form: "fractodic"),
            Signed("q4489_2", F(1..3, 1..10, 10), F(1..3, 1..10, 10), Product, Sum, negative: true, form: "fractodic"),
            Signed("q4489_3", F(1..5, 1..10, 10), F(1..3, 1, L(2, 6, 2)), Product, Sum, negative: true, form: "fractodic"),
            Signed("q4489_4", F(2..5, 1..10, 10), F(2..10, 0, 1), Product, Sum, negative: true, form: "fractodic"),
            Signed("q4489_5", F(2..5, 1..10, 10), F(0, 11..100, 100), Product, Sum, form: "fractodic"),
            Signed("q4489_6", F(5..10, 1..10, 10), F(2..4, 1, L(2, 6, 2)), Product, Sum, form: "fractodic")),
        [4497, ChooseFormula] = () => Variants(
            Unsigned("q4497_1", Quarters(0), Thirds(0), Quotient, Product),
            Signed("q4497_2", F(4..7, 0, 1), Thirds(1..4), Quotient, Product, negative: true, form: "mixfracSigned"),
            Signed("q4497_3", F(2..10, 0, 1), Thirds(0), Quotient, Product),
            Signed("q4497_4", F(0, L(1, 10, 2), 10), Thirds(0), Quotient, Product, negative: true),
            Unsigned("q4497_5", Quarters(1..10), Thirds(0), Quotient, Product, form: "mixfracSigned")),
        [4498, Choose] = () => Variants(
            Signed("q4498_1", F(1..5, 1..10, 10), F(0, 1, L(2, 6, 2)), Quotient, Product, form: "fractodic"),
            Signed("q4498_2", F(2..10, 1..10, 10), F(L(2, 6, 2), 0, 1), Quotient, Product, negative: true, form: "fractodic"),
            Signed("q4498_3", F(10..50, 1..10, 10), F(2, 5, 10), Quotient, Product, form: "fractodic"),
            Signed("q4498_4", F(50..100, 1..10, 10), F(5, 0, 1), Quotient, Product, negative: true, form: "fractodic")),
        [4499, Choose, Write] = () => Simple("q4499", [L(110, 200, 10), L(10, 50, 10)],
            correct: "#@x0@*@x1@/100#", wrong: ["#@x0@*(100-@x1@)/100#", "#@x0@-@x1@#", "#@x0@*@x1@/10#"], picture: 2129, labels: ["##@x1@%"]),
        [4500, Choose, Write] = () => Fraction("q4500", [F(1..3, 1..10, 10), F(10..15, 0, 1), F(1, 0, 1)],
            correct: "#@l1@ fractodic @l1@#",
            wrong: ["#@l1@ + @f2@,r0 fractodic r0#", "#@l1@ - @f2@,r0 fractodic r0#", "#@l1@ - @f2@,r0 - @f2@,r1 fractodic r1#"],
            picture: 2130, labels: ["#@f0@ fractodic @f0@#", "#@f1@ / @f0@,r0 ≈ r0#"], asTexts: true),
        [4520, Either] = () => Variants(
            IsTrue("q4520", OneOf([-3, 3, 8, -4, 1, 3, 12, 1, 8], [-1, 4, 7, -2, 3, 4, 2, 3, 7],
                    [-2, 2, 5, -3, 1, 2, 6, 1, 5], [-4, 3, 4, -1, 1, 3, 4, 1, 4], [-2, 5, 8, -1, 3, 5, 2, 3, 8]),
                answer: false, picture: 1803, labels: [MixedProduct]),
            IsTrue("q4520", OneOf([-3, 3, 8, -4, 1, 3, 14, 5, 8], [-1, 4, 7, -2, 3, 4, 4, 9, 28],
                    [-2, 2, 5, -3, 1, 2, 8, 2, 5], [-4, 3, 4, -1, 1, 3, 6, 1, 3], [-2, 5, 8, -1, 3, 5, 4, 1, 5]),
                answer: true, picture: 1803, labels: [MixedProduct])),
        [4521, FillWhere] = () => BoxesWhere("q4521", 764, boxes: 4, [L(0.5), L(1), L(1), L(2), L(3), L(2)],
            condition: "##(@b0@/@b1@)*(@b2@/@b3@)>@x0@!(@b0@/@b1@)*(@b2@/@b3@)<@x1@", example: "##@x2@!@x3@!@x4@!@x5@"),
        [4522, Fill] = () => new FractionQuestion2(Template("q4522", [], "#@f1@ impfrac @f1@#", [],
            labels: ["##@f0@ impfrac @f0@ \\times", "##= #@f0@ * @f1@,@r0@ impfrac @r0@"], widget: 765, boxes: 2,
            fractions: [F(0, 1..10, 2..10), F(0, 1..10, 2..10)],
            rules: [Greater("0,2", "0,1"), Greater("1,2", "1,1")])) { mustSimplify = true, mustSimplifyQusNumbers = true }.InThisForm(),
        [4526, Choose, Write] = () => new FractionQuestion2(Template("q4526", [], "#@f2@ fractodic @f2@#",
            ["#@f2@ - @f3@,r0 fractodic r0#", "#@f2@ - @f3@,r0 - @f3@#", "#@f2@ + @f3@,r0 fractodic r0#"],
            picture: 2146, labels: ["#@f2@ / @f1@,r0 mixfrac r0#", "#@f1@ fractodic @f1@"], boxes: 2,
            fractions: [F(L(10, 20, 2), 0, 1), F(3..10, 0, 1), F(Is("#@x0@+1#"), 0, 1), F(0, 1, 1)],
            rules: [Greater("0,2", "0,1")])) { mustSimplify = true, mustSimplifyQusNumbers = true },
    };

    // ---- fractions that never equal one another

    static List<Limitation> Quarters(Part whole) => F(whole, 1..4, 4);
    /// <summary>Thirds, fifths or sevenths.</summary>
    static List<Limitation> Thirds(Part whole) => F(whole, 1..3, Prime(3, 8));

    // ---- numbers as fractions

    /// <summary>A whole number or a decimal is to be written as a fraction. Wrong answers have a zero or two too many in the denominator, or are turned over.</summary>
    static FractionQuestion AsFraction(string text, List<Limitation> number, bool negative = false) =>
        AsFraction(text, number, negative, "fractodic", Over("@x2@*10"), Over("@x2@*100"), F(0, Is("#@x2@#"), Is("#@x0@*@x2@+@x1@#")));

    /// <summary>
    /// The wrong answers multiply the whole part by the numerator, subtract the numerator instead
    /// of adding it, or turn the fraction over. For 2 3/5 the right answer is 13/5, and the wrong
    /// ones are 6/5, 7/5 and 5/13. Check for equal answers before widening the ranges: 4 4/5 would
    /// make the first two wrong answers both 16/5.
    /// </summary>
    static FractionQuestion MixedAsFraction(string text, bool negative = false) =>
        AsFraction(text, F(1..4, 1..5, Prime(5, 8)), negative, "mixfracSigned", F(0, Is("#@x0@*@x1@#"), Is("#@x2@#")),
            F(0, Is("#@x0@*@x2@-@x1@#"), Is("#@x2@#")), F(0, Is("#@x2@#"), Is("#@x0@*@x2@+@x1@#")));

    static FractionQuestion AsPercentage(string text, Limitation percent) =>
        AsFraction(text, F(0, percent, 100), negative: false,
            "*Signed @f5@,@r1@ fractodic", Over("@x2@*10"), Over("@x2@/10"), F(0, 100, Is("#@x1@#")), F(100, 0, 1));

    static List<Limitation> Over(string denominator) => F(0, Is("#@x0@*@x2@+@x1@#"), Is($"#{denominator}#"));

    /// <summary>Label 0 is the number in the form <paramref name="shown"/>.</summary>
    static FractionQuestion AsFraction(string text, List<Limitation> number, bool negative, string shown, params List<Limitation>[] others)
    {
        string With(int fraction, string form) => $"#@f{fraction}@ *Signed @f1@,@r0@ {form} @r0@#";
        return new(Template(text, [], With(0, "impfracSigned"), [With(2, "impfracSigned"), With(3, "impfracSigned"), With(4, "impfracSigned")],
            labels: [With(0, shown)], fractions: [number, F(0, negative ? -1 : 1, 1), .. others])) { useSign = true };
    }

    /// <summary>How the water in a reservoir rose and fell on four days; one of them is asked for.</summary>
    static FractionQuestion WaterLevel(int day)
    {
        // The texts of all four days are made first, so that one array yields both the right
        // answer and the wrong ones. For day 2 the right answer is entry 2, and entries 0, 1 and 3
        // are wrong. The day serves as an index and has to be from 0 to 3. The falls get their
        // minus from the drawn numerator, as in -6 over 10, and not from a separate factor.
        string[] changes = [.. Enumerable.Range(0, 4).Select(i => $"#@f{i}@ impfracSigned @f{i}@,@r0@ simplySigned @r0@#")];
        return new(Template($"q4368_{day}", [], changes[day], [.. changes.Where((_, i) => i != day)], picture: 2387,
            labels: [.. Enumerable.Range(0, 4).Select(i => $"@f{i}@ fractodic @f{i}@")],
            fractions: [F(1, 1..10, 10), F(0, L(-9, -5), 10), F(0, 1..10, 10), F(0, L(-5, 0), 10)])) { useSign = true };
    }

    /// <summary>
    /// The callers here pass ends that lie two units apart, which makes 20 steps of 0.1, and the
    /// fixed list "5,10,15" goes with that length. A line of one unit has only 10 steps; question
    /// 4370 calls Line with a list of its own for that.
    /// </summary>
    static NumberLineAnswerProperties Tenths(float from, float to) => new(start: from, end: to, step: 0.1f,
        whatToShow: "5,10,15", numberLineSliderHasImage: false, isFracture: true, isNormalFracture: false);

    // ---- calculations whose text shows the signs

    const string Sum = "@f0@ +Signed @f1@", Difference = "@f0@ -Signed @f1@", Product = "@f0@ *Signed @f1@", Quotient = "@f0@ /Signed @f1@";

    /// <summary>
    /// The right result and that of another operation are offered, each with both signs, and for fractions also the one part by part.
    /// Labels are the drawn numbers as decimals.
    /// </summary>
    static FractionQuestion Signed(string text, List<Limitation>[] fractions, string right, string other, bool negative = false,
        string form = "impfracSigned", int picture = 0)
    {
        // Extends a calculation by two steps: one multiplies its result by 1 or -1, the other
        // writes it in the wanted form. The sign is thus applied after the whole calculation, and
        // -1/4 - 2/3 can be worked out as -(1/4 + 2/3).
        string Times(string steps, int sign)
        {
            var last = steps.Count(step => step == ',');
            return $"#{steps},@r{last}@ *Signed @f{fractions.Length + (sign < 0 ? 1 : 0)}@,@r{last + 1}@ {form} @r{last + 1}@#";
        }
        // A negative question has the opposite of the plain calculation as its right answer. In
        // q4448_2, drawing 1/4 and 2/3 makes -11/12 right, and offers 11/12, 5/12, -5/12 and -3/7
        // as wrong.
        var sign = negative ? -1 : 1;
        // Decimal answers and plain quotients get no part by part result and so have three wrong
        // answers instead of four. The quotient is recognised by comparing the whole string. A
        // longer calculation with a division in it would pass this test, and PartByPart knows only
        // plus, minus and times.
        List<Limitation>[] mistaken = form == "fractodic" || right == Quotient ? [] : [PartByPart(right)];
        var (place, shown) = (fractions.Length + 2, right.Contains("abs") ? "abs" : "show");
        return new(Template(text, [], Times(right, sign),
            [Times(right, -sign), Times(other, sign), Times(other, -sign), .. mistaken.Select(_ => Times($"@f{place}@ {shown} @f{place}@", sign))], picture,
            labels: [.. fractions.Select((_, i) => $"@f{i}@ fractodic @f{i}@")], fractions: [.. fractions, F(0, 1, 1), F(0, -1, 1), .. mistaken]))
            { mustSimplifyQusNumbers = true, useSign = true, ignoreDomIfOne = true };
    }
    /// <summary>
    /// Most entries have two operands and come through here. The defaults are repeated from the
    /// overload above and always passed on, so a default changed there has no effect on these calls
    /// until it is changed here too.
    /// </summary>
    static FractionQuestion Signed(string text, List<Limitation> first, List<Limitation> second, string right, string other, bool negative = false,
        string form = "impfracSigned", int picture = 0) => Signed(text, [first, second], right, other, negative, form, picture);

    /// <summary>
    /// Whole parts, numerators and denominators are each added or subtracted by themselves, as some pupils do by mistake, even in products:
    /// 1/4 + 2/3 = 3/7.
    /// </summary>
    static List<Limitation> PartByPart(string steps)
    {
        string All(int part) =>
            "0" + string.Concat(steps.Replace('*', '+').Where("+-".Contains).Prepend('+').Select((sign, i) => $"{sign}@x{3 * i + part}@"));
        // Denominators are added even in a subtraction. In q4463_3 both are 7, and subtracting
        // them would leave 0 under the line. So 3/4 - 2/3 becomes 1/7.
        var denominator = All(2).Replace('-', '+');
        // The combined whole part is moved into the numerator: 2 2/3 - 1 1/4 has wholes 1,
        // numerators 1 and denominators 7, which gives (1*7+1)/7 = 8/7. The brackets are needed
        // because the wholes and the denominator are sums themselves.
        return F(0, Is($"({All(0)})*({denominator})+{All(1)}"), Is(denominator));
    }

    /// <summary>
    /// The text has no signs. Besides that of another operation, the results of adding and of dividing the wrong way round are offered, and for products
    /// also the one part by part.
    /// </summary>
    static FractionQuestion Unsigned(string text, List<Limitation> first, List<Limitation> second, string right, string other, string form = "impfracSigned")
    {
        List<Limitation>[] mistaken = right == Product ? [PartByPart(right)] : [];
        // For 1/4 times 2/3 the right answer is 1/6, and the wrong ones are 3/8, 11/12, 8/3 and
        // 3/7. Sum is always among the wrong answers, so it must not be passed as the right one.
        // The operands must also differ: equal ones would make both quotients 1, and pairing
        // quarters with thirds, fifths or sevenths rules that out.
        return Fraction(text, [first, second, .. mistaken], Result(right),
            [Result(other), Result(Sum), Result("@f1@ /Signed @f0@"), .. mistaken.Select(_ => Result("@f2@ show @f2@"))], simplified: true);
        string Result(string steps) => $"#{steps},@r0@ simplySigned @r0@,@r1@ {form} @r1@#";
    }

    const string SignedSum = "##\\frac{@x0@}{@x1@} + \\left( - \\frac{@x2@}{@x3@} \\right)";
    /// <summary>
    /// Each row of question 4520 holds three mixed numbers of three values, and the minus sits on
    /// the whole part. The false rows multiply wholes and fractions separately: -3 3/8 times -4 1/3
    /// is given as 12 1/8. The true row with the same factors has 14 5/8, since 27/8 times 13/3 is
    /// 117/8. A new row has to keep to the list it is put in, because the answer is set for the
    /// whole list.
    /// </summary>
    const string MixedProduct = "##@x0@ \\frac{@x1@}{@x2@} \\times \\left( @x3@ \\frac{@x4@}{@x5@} \\right) = @x6@ \\frac{@x7@}{@x8@}";

    /// <summary>Asks for the speed of something that goes a distance in one, two or three quarters of an hour.</summary>
    static SimpleQuestion Speed(Limitation way, int quarters) =>
        Simple($"q4484_{quarters}", [way, L(quarters), Is("#@x1@/4#"), Is("#@x0@/@x2@#")],
            correct: "##@x3@", wrong: ["#@x3@+10#", "#@x0@*@x2@#", "##@x0@"], picture: 2120);
}
