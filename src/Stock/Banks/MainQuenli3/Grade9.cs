namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    /// <summary>
    /// In 6942 each set gives three corners of a parallelogram in x0 to x5, and x6, x7 is the
    /// fourth, first + third - second: (2, 2), (5, 2), (4, 5) give (1, 5). A new set must keep
    /// this, with the wrong points in x8 to x13. In 6566 the index i runs over four parts twice, i
    /// % 4 being the part and i &gt; 3 asking for the complement. In 6574 the five single sectors
    /// are followed by the ten pairs with one &lt; other; for one = 4 the inner range is empty.
    /// </summary>
    static readonly Section Grade9 = new()
    {
        // Shapes on a coordinate grid
        [6942, Choose] = () => Simple("q6942", OneOf([2, 2, 5, 2, 4, 5, 1, 5, 0, 7, 0, 5, 3, 3], [0, 0, 4, 0, 5, 3, 1, 3, 1, 0, 5, 0, 9, 3],
                [-2, 1, 2, 1, 3, -2, -1, -2, 7, -2, -1, 2, 0, 0], [1, 1, 1, 4, 5, 6, 5, 3, 4, 3, 1, 6, 5, 9], [-3, 0, 0, 4, 5, 4, 2, 0, 5, 0, 2, 4, -8, 0],
                [2, -1, 6, -1, 4, 2, 0, 2, 4, -1, 0, -1, 8, 2], [0, 0, 3, 2, 3, 5, 0, 3, 3, 0, 3, 3, 0, 5], [-1, -1, 3, -1, 1, 4, -3, 4, 1, -1, -3, -1, 5, 4],
                [4, 2, 7, 2, 5, -2, 2, -2, 8, -2, 5, 2, 2, 2], [-4, 3, -1, 3, 0, 6, -3, 6, 3, 6, 0, 3, -3, 3]),
            correct: "##(@x6@, @x7@)", wrong: ["##(@x8@, @x9@)", "##(@x10@, @x11@)", "##(@x12@, @x13@)"], picture: 3606),

        // Solving right-angled triangles
        [6965, ChooseFormula] = () => Simple("q6965", OneOf([2, 2, 3, 2, 2, 6, 6], [5, 5, 3, 5, 2, 15, 15], [10, 10, 3, 10, 2, 30, 30], [4, 4, 3, 4, 2, 10, 10],
                [6, 6, 3, 6, 2, 15, 15], [3, 3, 3, 3, 2, 6, 6], [7, 7, 3, 7, 2, 21, 21], [8, 8, 3, 8, 2, 26, 26], [9, 9, 3, 9, 2, 29, 29]),
            correct: "##@x1@\\sqrt{@x2@}", wrong: ["##@x3@\\sqrt{@x4@}", "##\\sqrt{@x5@}", "##@x6@"], picture: 3489),

        // Venn diagrams
        [6591, ChooseFormula] = () => Variants(
            OfAsked("q6591", "@x3@-@x1@", "@x3@", "@x3@+@x1@", "@x3@+@x1@+@x2@"),
            OfAsked("q6591_1", "@x4@-@x1@", "@x3@-@x1@", "@x3@+@x1@", "@x3@+@x1@+@x2@"),
            OfAsked("q6591_2", "@x1@", "@x3@-@x1@", "@x3@+@x1@", "@x3@+@x1@+@x2@")),
        [6592, ChooseFormula] = () => Variants([.. Enumerable.Range(0, 5).Select(ShadedSet)]),
        [6593, FillWhere] = () => Variants(InVenn("q6593", 1033)),
        [6594, FillWhere] = () => Variants(
            BoxesWhere("q6594", 1034, boxes: 4, TwoSports, condition: "##@b0@=@x7@!@b1@=@x6@!@b2@=@x8@!@b3@=@x10@", example: "##@x7@!@x6@!@x8@!@x10@"),
            Chance("q6594_1", 1035, TwoSports, "@x9@", "@x0@"),
            Chance("q6594_2", 1035, TwoSports, "@x7@", "@x0@"),
            Chance("q6594_3", 1035, TwoSports, "@x10@", "@x0@"),
            Chance("q6594_4", 1035, TwoSports, "@x8@", "@x0@")),
        [6595, FillWhere] = () => Variants(InVenn("q6595", 1036, first: "C", second: "D")),
        [6596, Choose, Write] = () => Simple("q6596",
            [FullDecimal(1, 5, 1), FullDecimal(1, 5, 1), Is("#1-(@x0@+@x1@)#"), Is("#@x2@-0.1#"), Is("#@x2@+0.1#"), Is("#@x2@+0.2#")],
            correct: "##@x2@", wrong: ["##@x3@", "##@x4@", "##@x5@"], picture: 3239),
        [6597, ChooseFormula] = () => Variants(
            Simple("q6597", [], correct: "##M \\cap N \\cap O", wrong: ["##M \\cup N \\cup O", "##M \\cup N \\cap O", "##M \\cap N \\cup O"], picture: 3240),
            Simple("q6597", [], correct: "##M \\cup N \\cup O", wrong: ["##M \\cap N \\cap O", "##M \\cup N \\cap O", "##M \\cap N \\cup O"], picture: 3241)),
        [6598, FillWhere] = () => Variants(InVenn("q6598", 1037, few: true, first: "X", second: "Y")),
        [6599, FillWhere] = () => Variants(
            Chance("q6599", 1035, TwoDrinks, "@x6@", "@x0@"),
            Chance("q6599_1", 1035, TwoDrinks, "@x8@", "@x0@"),
            Chance("q6599_2", 1035, TwoDrinks, "@x10@", "@x0@")),
        [6600, ChooseFormula] = () => Variants(
            OnShelf("q6600", "0", "@x1@", "@x2@", "@x1@+@x2@"),
            OnShelf("q6600_1", "@x1@+@x2@", "@x1@", "@x2@", "@x0@"),
            OnShelf("q6600_2", "@x0@+@x2@", "@x1@", "@x2@", "@x0@"),
            OnShelf("q6600_3", "@x0@+@x1@", "@x1@", "@x2@", "@x0@")),
        [6603, FillWhere] = () => Chance("q6603", 1039,
            OneOf([L(2), L(4), L(3), L(6), L(5, 10), .. AroundBoth],
                [L(2), L(4), L(4), L(8), L(7, 10), .. AroundBoth], [L(3), L(6), L(4), L(8), L(7, 10), .. AroundBoth]),
            "@x6@", "@x7@"),

        // Geometric probability
        [6563, ChooseFormula] = () => Simple("q6563", [L(7, 10), L(5, 7), L(2, 5), Is("#@x0@^2#"), Is("#@x1@*@x2@#"), Is("#@x3@-@x4@#")],
            correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"],
            picture: 3223, labels: [OutOf("@x4@", "@x3@"), OutOf("@x5@", "@x3@"), OutOf("@x1@", "@x3@"), OutOf("@x2@", "@x3@")]),
        [6565, ChooseFormula] = () => Variants(
            [.. new[] { "q6565", "q6565_1" }.SelectMany(text => Enumerable.Range(0, 3).Select(place => OnSegment(text, place)))]),
        [6566, Fill] = () => Variants([.. Enumerable.Range(0, 8).Select(i => OnLongSegment(i % 4, not: i > 3))]).InThisForm(),
        [6572, Choose] = () => Variants(InTarget("q6572", "@x0@"), InTarget("q6572_1", "@x1@")),
        [6573, ChooseFormula] = () => Variants([.. Enumerable.Range(0, 4).Select(OneOfFour), .. Enumerable.Range(0, 6).Select(TwoOfFour)]),
        [6574, Fill] = () => Variants(
            [.. Enumerable.Range(0, 5).Select(colour => OfFive(colour)),
                .. Enumerable.Range(0, 5).SelectMany(one => Enumerable.Range(one + 1, 4 - one).Select(other => OfFive(one, other)))]).InThisForm(),
        [6588, ChooseFormula] = () => Variants(
            Simple("q6588", ThreeParts, correct: "##@l2@", wrong: ["##@l3@", "##@l4@", "##@l5@"],
                picture: 3230, labels: ["##QT", "##QS", OutOf("@x4@", "@x3@"), OutOf("@x5@", "@x3@"), OutOf("@x6@", "@x3@"), OutOf("@x0@", "@x3@")]),
            Simple("q6588", ThreeParts, correct: "##@l2@", wrong: ["##@l3@", "##@l4@", "##@l5@"],
                picture: 3230, labels: ["##QT", "##RT", OutOf("@x6@", "@x3@"), OutOf("@x4@", "@x3@"), OutOf("@x5@", "@x3@"), OutOf("@x0@", "@x3@")]),
            Simple("q6588_1", ThreeParts, correct: "##@l3@", wrong: ["##@l4@", "##@l5@", "##@l6@"],
                picture: 3230, labels: ["##QT", "##QR", "##ST", OutOf("@x5@", "@x3@"), OutOf("@x4@", "@x3@"), OutOf("@x6@", "@x3@"), OutOf("@x0@", "@x3@")])),
        [6601, FillWhere] = () => Variants(
            OnNumberLine("q6601", "@x3@-@x2@", "WX"),
            OnNumberLine("q6601", "@x4@-@x3@", "XY"),
            OnNumberLine("q6601", "@x5@-@x4@", "YZ"),
            OnNumberLine("q6601", "@x4@-@x2@", "WY"),
            OnNumberLine("q6601", "@x5@-@x3@", "XZ"),
            OnNumberLine("q6601_1", "(@x3@-@x2@)+(@x5@-@x4@)", "WX", "YZ"),
            OnNumberLine("q6601_2", "@x6@-(@x3@-@x2@)", "WX"),
            OnNumberLine("q6601_2", "@x6@-(@x4@-@x3@)", "XY"),
            OnNumberLine("q6601_2", "@x6@-(@x5@-@x4@)", "YZ")),
        [6602, Choose, Write] = () => Simple("q6602", [Decimal(2, 10, 1), L(10, 51, 10), Is("#@x0@*@x1@#"), Is("#@x2@+5#"), Is("#@x2@+1#"), Is("#@x2@-1#")],
            correct: "##@x2@", wrong: ["#@x2@+2#", "##@x4@", "##@x5@"], labels: ["##AZ", "##TS"]),
    };

    // ---- chances

    const string SameFraction = "##@b0@isInt!@b1@isInt!(@b0@/@b1@)=";
    /// <summary>Any fraction with this value is right.</summary>
    static SimpleQuestion Chance(string text, int widget, Variables vars, string part, string all)
        => BoxesWhere(text, widget, boxes: 2, vars, condition: $"{SameFraction}({part}/{all})", example: $"##{part}!{all}");
    static string OutOf(string part, string all) => $"##(\\frac{{{part}}}{{{all}}}) simply";

    /// <summary>x0 people were asked; x3 like the first thing, x4 the second, x1 both.</summary>
    static SimpleQuestion OfAsked(string text, string correct, params string[] wrong)
    {
        // The right numerator goes first, so it becomes label l0 and the wrong ones l1 to l3.
        // Callers must pass three wrong numerators, as the answers below name just these labels.
        string[] parts = [correct, .. wrong];
        // x0 and x1 are both multiples of 10, so half their difference is whole. With x0 = 100, x1
        // = 10 and x2 = 5, x3 is 50 and x4 is 40. The labels work out the numerators, and the
        // answers set them over x0 without reducing the fraction.
        return Simple(text, [L(100, 200, 10), L(10, 21, 10), L(5, 16, 5), Is("#((@x0@-@x1@)/2)+@x2@#"), Is("#((@x0@-@x1@)/2)-@x2@#")],
            correct: "##\\frac{@l0@}{@x0@}", wrong: ["##\\frac{@l1@}{@x0@}", "##\\frac{@l2@}{@x0@}", "##\\frac{@l3@}{@x0@}"], picture: 3233,
            labels: [.. parts.Select(part => $"#{part}#")]);
    }
    /// <summary>
    /// Asks which formula fits a shaded diagram; which runs from 0 to 4 and picks both the formula
    /// and the picture.
    /// </summary>
    static SimpleQuestion ShadedSet(int which)
    {
        // The order must follow the pictures, as entry 0 belongs to picture 3234 and entry 4 to
        // picture 3238.
        string[] shaded = ["##X \\cup \\overline{Y}", "##\\overline{X \\cup Y}", "##\\overline{X} \\cup Y", "##\\overline{X \\cap Y}", "##Y - X"];
        // Entry i is the one to leave out when shaded[i] is right. Entry 3 matters most: by De
        // Morgan's law it is the same set as shaded[3], so offering both would give two right
        // answers. Entry 0 is a wrong formula that is simply dropped for the first picture.
        string[] others = ["##\\overline{Y}", shaded[1], shaded[2], "##\\overline{X} \\cup \\overline{Y}", shaded[4], "##X \\cap Y"];
        // Dropping one of the six entries leaves five wrong answers. The last, X ∩ Y, has no
        // matching picture and so is always among them.
        return Simple("q6592", [], correct: shaded[which], wrong: [.. others.Where((_, i) => i != which)], picture: 3234 + which);
    }
    /// <summary>The numbers from 1 to x1 lie in the circles A and B: x2 in A alone, x3 in both, x4 in B alone, x5 in neither.</summary>
    static Question[] InVenn(string text, int widget, bool few = false, string first = "A", string second = "B")
    {
        // x5 is what remains of x1 after the three regions inside the circles, and x6 is the count
        // for the asked event. With x1 = 13, x2 = 3, x3 = 1 and x4 = 3, x5 is 6. The ranges must
        // leave x1 larger than x2 + x3 + x4, which is why few lowers them all together. The
        // indices 2 to 5 point at the four region counts, so they must move with those variables.
        Question Of(string asked, string count) => new FinShapesTexSimpleQuestion(Template(text, [L(1), few ? L(7, 10) : L(13, 16), few ? L(1, 3) : L(3, 6),
            few ? L(1) : L(1, 3), few ? L(2, 4) : L(3, 6), Is("#@x1@-(@x2@+@x3@+@x4@)#"), Is($"#{count}#")], SameFraction + "(@x6@/@x1@)", ["##@x6@!@x1@"],
            labels: [$"##P({asked})"], widget: widget, boxes: 2), textsVarsCountIndecies: [2, 3, 4, 5]) { First = first, Second = second };
        // For first = "A" this gives \overline{A}, ready to stand inside P(...) or a longer
        // formula.
        string notFirst = $"\\overline{{{first}}}", notSecond = $"\\overline{{{second}}}";
        // Each event is counted by adding regions that don't overlap, so nothing is counted twice.
        // A ∪ not B, for example, is all but B alone: x2 + x3 + x5 = 3 + 1 + 6 = 10 of 13 with the
        // numbers above.
        return [Of(second, "@x3@+@x4@"), Of(notSecond, "@x2@+@x5@"), Of($"{first} \\cap {second}", "@x3@"), Of(first, "@x2@+@x3@"), Of(notFirst, "@x4@+@x5@"),
            Of($"{first} \\cup {second}", "@x2@+@x3@+@x4@"), Of($"{notFirst} \\cup {second}", "@x3@+@x4@+@x5@"),
            Of($"{first} \\cup {notSecond}", "@x2@+@x3@+@x5@"), Of($"{first} - {second}", "@x2@"), Of($"{second} - {first}", "@x4@")];
    }
    /// <summary>Of x0 members x3 do one sport, x4 another, x6 both; so x7 and x8 do only one of them, x9 at least one, x10 none.</summary>
    static Variables TwoSports => [L(30, 100, 10), L(1, 3), L(3, 6), Is("#(@x0@/2)+@x1@#"), Is("#(@x0@/2)-@x2@#"), L(1, 4), Is("#(@x0@-(@x3@+@x4@))+@x5@#"),
        .. OnlyOne];
    /// <summary>
    /// Plays the same roles as TwoSports: x3 and x4 are the two groups and x6 is their overlap. x0
    /// / 2 and x1 are multiples of 10, so x3 is too and halves evenly. With x0 = 300, x1 = 10, x2 =
    /// 10 and x5 = 1, x3 is 140, x4 is 150 and x6 is 69, leaving 71 and 81 in only one group and 79
    /// in none.
    /// </summary>
    static Variables TwoDrinks => [L(300, 600, 20), L(10, 40, 10), L(10, 21), Is("#(@x0@/2)-@x1@#"), Is("#@x3@+@x2@#"), L(1, 10), Is("#(@x3@/2)-@x5@#"),
        .. OnlyOne];
    /// <summary>
    /// Must follow exactly seven variables, so that its own entries become x7 to x10, and needs x0,
    /// x3, x4 and x6 among them. For x0 = 30, x3 = 16, x4 = 12 and x6 = 3 it gives 13, 9, 25 and 5.
    /// </summary>
    static Variables OnlyOne => [Is("#@x3@-@x6@#"), Is("#@x4@-@x6@#"), Is("#@x7@+@x8@+@x6@#"), Is("#@x0@-(@x7@+@x8@+@x6@)#")];
    /// <summary>x1 books of poems, x2 of science and x0 others.</summary>
    static SimpleQuestion OnShelf(string text, string correct, params string[] wrong)
    {
        // As in OfAsked, the right part comes first to become l0, and three wrong parts must
        // follow.
        string[] parts = [correct, .. wrong];
        // An impossible event is answered with a plain 0 instead of a fraction over x3; the test
        // is on the exact text "0". x2 is x1 + 1, so the two smaller shelves never give the same
        // fraction. With x0 = 20 and x1 = 2, x2 is 3 and x3 is 25, so q6600_1 has 5 over 25 as its
        // answer.
        return Simple(text, [L(20, 50, 5), L(2, 6), Is("#@x1@+1#"), Is("#@x0@+@x1@+@x2@#")], correct: correct == "0" ? "##0" : "##\\frac{@l0@}{@x3@}",
            wrong: ["##\\frac{@l1@}{@x3@}", "##\\frac{@l2@}{@x3@}", "##\\frac{@l3@}{@x3@}"], picture: 3242, labels: [.. parts.Select(part => $"#{part}#")]);
    }

    /// <summary>Two rectangles, x0 × x1 and x2 × x3, inside a large one, x4 × x5.</summary>
    static Variables AroundBoth => [Is("#@x4@+1#"), Is("#(@x0@*@x1@)+(@x2@*@x3@)#"), Is("#@x4@*@x5@#")];
    /// <summary>The probability that a point on a segment with three parts lies in one of them, or doesn't.</summary>
    static SimpleQuestion OnSegment(string text, int place)
    {
        // letters and parts run in step: CD has the length x0, BC x1 and AB x2. others keeps the
        // two lengths that weren't asked for.
        string[] letters = ["CD", "BC", "AB"], parts = ["@x0@", "@x1@", "@x2@"], others = [.. parts.Where((_, i) => i != place)];
        // The text key alone decides whether the complement is asked, so a renamed key must be
        // changed here too.
        var not = text == "q6565_1";
        // x4 is the sum of the two other parts. Label l2 is always the right fraction and l3 its
        // complement; not just swaps these two, and the single other parts follow as l4 and l5.
        // For lengths 1, 4 and 8 and place 0, the answer is 1/13, or 12/13 when the complement is
        // asked.
        return Simple(text, [L(1, 3), L(4, 6), L(8, 10), Is("#@x0@+@x1@+@x2@#"), Is($"#{string.Join('+', others)}#")], correct: "##@l2@", wrong: ["##@l3@",
            "##@l4@", "##@l5@"], picture: 3224, labels: ["##AD", "##" + letters[place], .. new List<string>([not ? "@x4@" : parts[place],
            not ? parts[place] : "@x4@", .. others]).Select(part => OutOf(part, "@x3@"))]);
    }
    /// <summary>
    /// Each F fills three variables, so the part lengths are x0, x3, x6 and x9, and f4 is their
    /// sum. The complement first takes the part from the whole, which adds a step and moves the
    /// final result from r1 to r2. The slice of VWXYZ names the ends of the part: place 1 gives WX,
    /// and place may be at most 3. Lengths 1, 3, 5 and 7 make 16, so WX has 3/16 and its complement
    /// 13/16.
    /// </summary>
    static FractionQuestion2 OnLongSegment(int place, bool not) => new(Template(not ? "q6566_1" : "q6566", [],
        not ? $"#@f4@ ds- @f{place}@,r0 / @f4@,r1 simply r1,r2 impfrac r2#" : $"#@f{place}@ / @f4@,r0 simply r0,r1 impfrac r1#", [],
        labels: ["##@x0@", "##@x3@", "##@x6@", "##@x9@", "##VZ", "##" + "VWXYZ"[place..(place + 2)]], widget: 1031, boxes: 2,
        fractions: [F(1..3, 0, 1), F(3..5, 0, 1), F(5..7, 0, 1), F(7..10, 0, 1), F(Is("#@x0@+@x3@+@x6@+@x9@#"), 0, 1)]));
    /// <summary>
    /// The parts lie on QT in the order x0, x1, x2, followed by the whole in x3 and the sums of two
    /// parts in x4 to x6. QS is thus x4, RT is x6, and QR with ST is x5. Parts of 1, 7 and 4 give
    /// 12, then 8, 5 and 11.
    /// </summary>
    static Variables ThreeParts => [L(1, 4), L(7, 10), L(4, 7), Is("#@x0@+@x1@+@x2@#"), Is("#@x0@+@x1@#"), Is("#@x0@+@x2@#"), Is("#@x1@+@x2@#")];
    /// <summary>Two circles with the radii x0 and x1 in a square with the side x2.</summary>
    static SimpleQuestion InTarget(string text, string radius) => Simple(text,
        [L(5, 16, 5), Is("#@x0@+5#"), L(40, 60, 10), L(3.14), Is($"#(@x3@*{radius}*{radius})/(@x2@*@x2@)##Round(0.01)").RoundedUp(),
            Is("#@x4@+0.02#"), Is("#@x4@+0.2#"), Is("#(@x3@*@x0@*@x1@)/(@x2@*@x2@)##Round(0.01)").RoundedUp(),
            Is("#360*@x0@/@x2@#"), Is("200-@x8@"), Is("#360*@x1@/@x2@#"), Is("200-@x10@")],
        correct: "##@x4@", wrong: ["##@x5@", "##@x6@", "##@x7@"], picture: 3228, labels: ["##\\pi \\approx @x3@"]);

    // ---- wheels with sectors of some degrees

    static string Colour(int place) => Word($"q6573_{place + 1}");
    /// <summary>
    /// In each set x0 + x1 is 200 and x2 + x3 is 160, so the wheel closes at 360 degrees. The
    /// ranges of x2 keep the order x0 &gt; x2 &gt; x1 &gt; x3, so no two of the answers are equal.
    /// Label l0 holds the colour, which puts the fraction for sector n at l(n + 1).
    /// </summary>
    static SimpleQuestion OneOfFour(int which) => Simple("q6573", OneOf([L(130), L(70), L(102, 120, 2), Is("#160-@x2@#")],
            [L(140), L(60), L(102, 130, 2), Is("#160-@x2@#")], [L(150), L(50), L(112, 140, 2), Is("#160-@x2@#")]),
        correct: $"##@l{which + 1}@", wrong: [.. Others(4, which).Select(other => $"##@l{other + 1}@")],
        picture: 3229, labels: [Colour(which), .. Enumerable.Range(0, 4).Select(place => OutOf($"@x{place}@", "360"))]);
    /// <summary>
    /// Asks for the chance of either of two colours. which, from 0 to 5, indexes pairs, and the
    /// sums and the fraction labels must keep the order of that list.
    /// </summary>
    static SimpleQuestion TwoOfFour(int which)
    {
        (int One, int Other)[] pairs = [(0, 1), (0, 3), (0, 2), (1, 3), (1, 2), (2, 3)];
        // Follows the four sector sizes in each set, so the sums become x4 to x9. Pair (0, 1) is
        // x4, always 200, and pair (2, 3) is x9, always 160.
        IEnumerable<Limitation> Sums() => pairs.Select(pair => Is($"#@x{pair.One}@+@x{pair.Other}@#"));
        // x2 has narrower ranges than in OneOfFour because x0 + x3 and x1 + x2 must differ. In the
        // first set both would be 180 at x2 = 110; in the other sets they would meet at 120 and
        // 130. Two colours come before the fractions here, so the offset of the answers is 2.
        return Simple("q6573_6", OneOf([L(130), L(70), L(102, 110, 2), Is("#160-@x2@#"), .. Sums()], [L(140), L(60), L(102, 120, 2), Is("#160-@x2@#"),
            .. Sums()], [L(150), L(50), L(112, 130, 2), Is("#160-@x2@#"), .. Sums()]), correct: $"##@l{which + 2}@", wrong: [.. Others(6,
            which).Select(other => $"##@l{other + 2}@")], picture: 3229, labels: [Colour(pairs[which].One), Colour(pairs[which].Other), .. Enumerable.Range(4,
            6).Select(place => OutOf($"@x{place}@", "360"))]);
    }
    /// <summary>
    /// Gives the places from 0 up to count without which, in rising order: Others(4, 1) is 0, 2, 3.
    /// </summary>
    static IEnumerable<int> Others(int count, int which) => Enumerable.Range(0, count).Where(place => place != which);
    /// <summary>
    /// Steps by three because each F in OfFive takes up three variables and its size is the first
    /// of them.
    /// </summary>
    static string[] Degrees => ["##@x0@", "##@x3@", "##@x6@", "##@x9@", "##@x12@"];
    /// <summary>
    /// Without other it asks for one sector, otherwise for one or the other; the two places must
    /// differ. The colours come from Colour, which reads q6573_1 to q6573_5 here. A sixth sector
    /// would reach q6573_6, the key that TwoOfFour uses for its question text.
    /// </summary>
    static FractionQuestion2 OfFive(int one, int other = -1)
    {
        // The first two sectors make a half circle, and the last takes what remains, so the five
        // always add up to 360. With x0 = 90 and x6 = 70, x3 is 90, x9 is (360 - 250) / 2 + 10 =
        // 65 and x12 is 45.
        List<List<Limitation>> sectors = [F(L(90, 111, 10), 0, 1), F(Is("#180-@x0@#"), 0, 1), F(L(70, 81, 10), 0, 1), F(Is("#((360-(@x0@+@x3@+@x6@))/2)+10#"),
            0, 1), F(Is("#360-(@x0@+@x3@+@x6@+@x9@)#"), 0, 1)];
        // For one sector f5 is the full 360. For two, their sum is put in as f5 and the 360 moves
        // to f6, so the formulas differ. Sectors 0 and 2 with 90 and 70 degrees give 160/360,
        // which is 4/9; sector 0 alone gives 1/4.
        return other < 0
            ? new(Template("q6574", [], $"#@f{one}@ / @f5@,r0 simply r0,r1 impfrac r1#", [], labels: [.. Degrees, Colour(one)], widget: 1032, boxes: 2,
                fractions: [.. sectors, F(360, 0, 1)]))
            : new(Template("q6574_1", [], "#@f5@ / @f6@,r0 simply r0,r1 impfrac r1#", [], labels: [.. Degrees, Colour(one), Colour(other)], widget: 1032,
                boxes: 2, fractions: [.. sectors, F(Is($"#@x{3 * one}@+@x{3 * other}@#"), 0, 1), F(360, 0, 1)]));
    }

    /// <summary>
    /// The line runs from x0 = 0 to x1 = 9, and W and Z repeat these ends as x2 and x5 so that all
    /// four letters have an index. length may use x0 to x6 only, as it becomes x7 itself. With X at
    /// 2 and Y at 7, WX or YZ gives (2 - 0) + (9 - 7) = 4 of 9, and a point outside WX gives 9 - 2
    /// = 7 of 9.
    /// </summary>
    static ProbabilityUsingNumberLineTexSimpleQuestion OnNumberLine(string text, string length, params string[] parts) => new(Template(text, [L(0), L(9), L(0),
        L(1, 6), L(6, 9), L(9), Is("#@x1@-@x0@#"), Is($"#{length}#")], SameFraction + "(@x7@/@x6@)", ["##@x7@!@x6@"], labels: ["##", "##WZ",
        .. parts.Select(part => "##" + part)], widget: 1038, boxes: 2), startAndEndIndecies: [0, 1], lettersIndecies: [2, 3, 4, 5],
        letters: ["W", "X", "Y", "Z"]);
}
