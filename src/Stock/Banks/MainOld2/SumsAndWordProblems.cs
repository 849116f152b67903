/*
 * Sets questions on large sums and differences, patterns in stories, and doubling and halving,
 * with the arithmetic written in templates that refer to variables and labels by position. Lambdas
 * stored under the question numbers build them on demand, and the MainOld2 constructor hands the
 * section to Bank with the others. Most entries are complete in themselves, but 1040 calls
 * OddProduct four times, once for each place the right answer can take, and offers the results as
 * variants. OddProduct assembles its list of products first, because the labels and the spoken
 * description are both drawn from that one list and have to agree with the marked place.
 */
namespace Vantoq.Stock;

/// <summary>Grade 5: adding and subtracting millions, word problems, doubling and halving.</summary>
public sealed partial class MainOld2
{
    /// <summary>
    /// Several answers are labels or undo one: 1018 shows 7000000 - 2000000 = 5000000 and asks for
    /// 7000000 - 5000000. In 1022 the blanks are labels 3, 6 and 8, so a label inserted before them
    /// moves the answers. 1015 and 1016 repeat the right answer as their wrong ones and allow only
    /// Write; adding Choose calls for real distractors first. In 1029, 2 gives 4, and 4 * 3 / 2 =
    /// 6. Starting at 35 in steps of 2 keeps 1037 odd, so halves end in .5, while 1043 stays even.
    /// 1044 and 1045 never blank both a number and its partner.
    /// </summary>
    static readonly Section SumsAndWordProblems = new()
    {
        // Adding and subtracting numbers in the millions
        [1015, Write] = () => Simple("q1015", [L(1000000, 5000000), L(1000000, 5000000)],
            correct: "#@x0@+@x1@#", wrong: ["#@x0@+@x1@#", "#@x0@+@x1@#", "#@x0@+@x1@#"]),
        [1016, Write] = () => Simple("q1016", [L(6000000, 10000000), L(1000000, 4000000)],
            correct: "#@x0@-@x1@#", wrong: ["#@x0@-@x1@#", "#@x0@-@x1@#", "#@x0@-@x1@#"]),
        [1017, Choose, Write] = () => Simple("q1017", [L(1000000, 9999999), L(1000000, 9999999), L(1000000, 9999999)],
            correct: "#@x0@+@x1@+@x2@#", wrong: ["#@x0@-100#", "#@x0@+@x1@#", "#@x0@+@l0@+ 10#"], labels: ["#@x0@#"]),
        [1018, Choose, Write] = () => Simple("q1018", [L(6000000, 9999999, 1000), L(1000000, 5000000, 1000)],
            correct: "#@x0@-@l0@#", wrong: ["#@x0@-@l0@-1000#", "#@x0@-@l0@-10#", "#@x0@-@l0@+1000#"], labels: ["#@x0@-@x1@#"]),
        [1019, Choose, Write] = () => Simple("q1019", [L(100000, 999999), L(100000, 999999), L(100000, 999999)],
            correct: "#@x0@+@x1@+@x2@#", wrong: ["#@x0@+@x1@+@x2@+100#", "#@x0@+@x1@#", "#@x0@+@x1@+@x2@+ 10#"], labels: ["#@x0@#", "#@x0@+@x0@+@x2@#"]),
        [1020, Choose, Write] = () => Simple("q1020", [L(1000000, 9999999, 100), L(10000000, 99999999, 1000)],
            correct: "#@x1@-@x0@#", wrong: ["#@x1@-@x0@+100#", "#@x1@-@x0@+500#", "#@x1@-@x0@+ 300#"]),
        [1021, Fill] = () => Boxes("q1021", widget: 46, [L(1000000, 999999999), L(1000, 9999)],
            answers: ["#@x0@-@x1@#"], labels: ["#@x0@#", "#@x0@-(@x0@-@x1@)#"]),
        [1022, Fill] = () => Boxes("q1022", widget: 48, [L(6000000, 10000000), L(1000000, 5000000)], answers: ["#@l3@#", "#@l6@#", "#@l8@#"],
            labels: ["#@x0@-@x1@##SN", "#@x1@%10#", Digit("@x1@", 10), Digit("@x1@", 100), Digit("@x1@", 1000),
                Digit("@x1@", 10000), Digit("@x1@", 100000), Digit("@x1@", 1000000), "#@x0@%10#", "#(@x0@-(@x0@%10))/10##SN"]),
        [1023, Either] = () => Simple("q1023", [L(1000000, 9999999), L(1000000, 9999999)],
            correct: Word("q1023_1"), wrong: [Word("q1023_2"), Word("twoISCorrect"), Word("twoIsWrong")],
            picture: 431, labels: [Word("q1023_1"), Word("q1023_2"), "#@x0@#", "#@x1@#", "#@x0@+@x1@#", "#@x0@#", "#@x1@#", "#@x0@+@x1@+10000#"]),
        [1024, Either] = () => Simple("q1024", [L(1000000, 9999999), L(1000000, 9999999)],
            correct: Word("q1024_1"), wrong: [Word("q1024_2"), Word("twoISCorrect"), Word("twoIsWrong")],
            picture: 431, labels: [Word("q1024_1"), Word("q1024_2"), "#@x0@#", "#@x1@#", "#@x0@+@x1@#", "#@x0@#", "#@x1@#", "#@x0@+@x1@+10000#"]),
        [1025, Fill] = () => Boxes("q1025", widget: 50, [L(555555, 999999), L(555555, 999999)], answers: ["#@x0@#"], labels: ["#@x1@#", "#@x0@+@x1@#"]),
        [1148, Choose] = () => Table("q1148", [F(L(10000000, 20000000, 100000), 0, 1), F(2015..2017, 0, 1),
                F(L(30000000, 40000000, 100000), 0, 1), F(2017..2019, 0, 1), F(1000000, 0, 1), F(10000000, 0, 1)],
            heads: [Term("q1148_2"), Term("q1148_1")], rows: [["@f1@", "@f0@"], ["@f3@", "@f2@"]],
            correct: "#@f2@ - @f0@#", wrong: ["#@f2@ - @f0@,@r0@ + @f4@#", "#@f2@ - @f0@,@r0@ + @f5@#", "#@f2@ + @f0@#"]),

        // Stories with a pattern in them
        [1026, Choose, Write] = () => Simple("q1026",
            [L(3, 9), L(3, 8), Is("@x1@-1").Counted("q1026_2", "q1026_3", "q1026_1"), Is("@x0@*@x1@").Counted("q1026_2", "q1026_3", "q1026_1")],
            correct: "#@x0@*@x2@#", wrong: ["#(@x0@-1)*@x2@#", "#(@x0@+2)*@x2@#", "#(@x0@+1)*@x2@#"], picture: 432),
        [1027, Choose, Write] = () => Simple("q1027",
            [L(3, 9), L(3, 8), Is("@x1@-1").Counted("q1027_2", "q1027_3", "q1027_1"), Is("@x0@*@x1@").Counted("q1027_2", "q1027_3", "q1027_1")],
            correct: "#@x0@*@x2@#", wrong: ["#(@x0@-1)*@x2@#", "#(@x0@+2)*@x2@#", "#(@x0@+1)*@x2@#"], picture: 433),
        [1028, Choose, Write] = () => Simple("q1028", [L(2, 6).Counted("q1028_2", "q1028_3", "q1028_1"), L(2, 7).Counted("q1028_5", "q1028_6", "q1028_4")],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*@x1@+ 3#", "#@x0@*@x1@+ 2#", "#@x0@*@x1@+1#"], picture: 434),
        [1029, Choose, Write] = () => Simple("q1029", [L(1, 4), Is("@x0@+2")],
            correct: "#@x1@*(@x1@-1)/2#", wrong: ["#(@x1@+1)*(@x1@+1-1)/2#", "#(@x1@-1)*(@x1@-1-1)/2#", "#(@x1@-2)*(@x1@-2-1)/2#"], picture: 435),
        [1030, Choose, Write] = () => Simple("q1030",
            [L(3, 9), L(2, 10), Is("@x1@-1").Counted("q1030_2", "q1030_3", "q1030_1"), Is("@x0@*@x1@").Counted("q1030_2", "q1030_3", "q1030_1")],
            correct: "#@x2@*@x0@#", wrong: ["#@x0@*@x1@#", "#@x2@*@x0@+1#", "#@x0@*@x1@+1#"], picture: 436),
        [1031, Choose, Write] = () => Simple("q1031", [L(1).Counted("q1031_2", "q1031_3", "q1031_1"),
                L(1, 4).Counted("q1031_2", "q1031_3", "q1031_1"), L(5, 16).Counted("q1031_5", "q1031_6", "q1031_4"), L(3, 9)],
            correct: "#@l1@#", wrong: ["#@l1@-1#", "#@l1@-2#", "#@l1@+1#"], picture: 437, labels: ["#@x3@*@x2@#", "#@x3@*(@x0@+@x1@)#"]),
        [1032, Choose, Write] = () => Simple("q1032", [L(6, 11)], correct: "#@l0@*2#", wrong: ["#@l0@*3#", "#@l0@+1#", "#@l1@#"],
            picture: 438, labels: ["#@x0@-2#", "#@x0@-2#", "#@x0@-1#", "#@x0@-1#", "#@x0@#", "#@x0@#"]),
        [1033, Choose, Write] = () => Simple("q1033", [L(6, 11)], correct: "#@l4@*2#", wrong: ["#@l4@+3#", "#@l4@+1#", "#@l3@#"],
            picture: 438, labels: ["#@x0@-2#", "#@x0@-2#", "#@x0@-1#", "#@x0@-1#", "#@x0@#", "#@x0@#"]),
        [1034, Choose, Write] = () => Simple("q1034", [L(9, 13)], correct: "##6", wrong: ["##5", "##4", "##3"], picture: 439),
        [1035, Choose, Write] = () => Simple("q1035", [L(13, 18)],
            correct: "#18-@x0@#", wrong: ["#18-@x0@ + 1#", "#18-@x0@ - 1#", "#18-@x0@ + 2#"], picture: 439),

        // Doubling and halving
        [1036, Choose, Write] = () => Simple("q1036", [L(30, 98)], correct: "#2*@x0@#", wrong: ["#2*@x0@-2#", "#2*@x0@+5#", "#3*@x0@#"]),
        [1037, Choose, Write] = () => Simple("q1037", [L(35, 98, 2)], correct: "#@l0@/2#", wrong: ["#@x0@#", "#@x0@*2+10#", "#@x0@*2#"], labels: ["#@x0@#"]),
        [1038, Choose, Write] = () => Simple("q1038", [L(12, 30, 2), L(14, 36, 5)],
            correct: "#@l0@*@x0@#", wrong: ["#@l0@*@x0@-10#", "#(@l0@*@x0@)-@x0@#", "#@l0@*@x0@+10#"], labels: ["##@x1@"]),
        [1039, Fill] = () => Variants(
            Boxes("q1039_1", widget: 52, [L(2, 10, 2), Is("(@x0@)*2*2*2"), Is("(@x0@+1)*2*2")],
                answers: ["#@x1@*@x2@#"], labels: ["#@x1@#", "#@x2@#"]).About("@x1@ * @x2@"),
            Boxes("q1039_2", widget: 52, [L(2, 10, 2), Is("(@x0@)*2*2"), Is("(@x0@+1)*2*2")],
                answers: ["#@x1@*@x2@#"], labels: ["#@x1@#", "#@x2@#"]).About("@x1@ * @x2@")),
        [1040, Choose] = () => Variants(OddProduct(2), OddProduct(1), OddProduct(3), OddProduct(4)),
        [1041, Choose, Write] = () => Simple("q1041", [L(20, 41), L(100, 221, 2)],
            correct: "#@l1@*2#", wrong: ["#@l1@#", "#@l1@*3#", "#@x1@*2#"], picture: 441, labels: ["#@x0@*2#", "#@x0@+@x1@#"]),
        [1042, Choose, Write] = () => Simple("q1042", [L(30, 98)], correct: "#2*@x0@#", wrong: ["#2*@x0@-2#", "#2*@x0@+5#", "#3*@x0@#"]),
        [1043, Choose, Write] = () => Simple("q1043", [L(30, 98, 2)],
            correct: "#@l0@/2#", wrong: ["#@l0@/2-1#", "#@l0@/2+10#", "#@l0@/2+1#"], labels: ["#@x0@#"]),
        [1044, Fill] = () => Boxes("q1044", widget: 54,
            [L(10000, 15000, 100), L(13000, 16000, 200), L(1200, 2000, 10), L(2500, 4000, 100), L(4000, 6000, 200), L(3000, 4000, 200), L(120, 200, 2)],
            answers: ["#@x2@#", "#@x5@#", "#@x0@/2#", "#@x1@/2#", "#@x3@/2#", "#@x4@/2#"],
            labels: [.. Values(0..7), "#@x0@/2#", "#@x1@/2#", "#@x2@/2#", "#@x3@/2#", "#@x4@/2#", "#@x5@/2#", "#@x6@/2#"])
            .About("أعداد تُقسم كلها على 2؛ الفراغات: #@x2@# ، #@x5@# ، #@x0@/2# ، #@x1@/2# ، #@x3@/2# ، #@x4@/2#"),
        [1045, Fill] = () => Boxes("q1045", widget: 56,
            [L(7000, 9000, 150), L(8000, 9000, 100), L(500, 800, 15), L(600, 800, 10), L(30, 80), L(30, 98), L(30, 80)],
            answers: ["#@x4@#", "#@x6@#", "#@x0@*2#", "#@x1@*2#", "#@x2@*2#", "#@x5@*2#"],
            labels: [.. Values(0..7), "#@x0@*2#", "#@x1@*2#", "#@x2@*2#", "#@x3@*2#", "#@x4@*2#", "#@x5@*2#", "#@x6@*2#"])
            .About("أعداد تُضرب كلها في 2؛ الفراغات: #@x4@# ، #@x6@# ، #@x0@*2# ، #@x1@*2# ، #@x2@*2# ، #@x5@*2#"),
    };

    /// <summary>Four products below one another; the one in this place has only odd numbers.</summary>
    static SimpleQuestion OddProduct(int place)
    {
        List<string[]> products = [["#@x0@#", "#@x1@*2#"], .. new[] { "3 4", "5 6" }.Select(pair => pair.Split(' ').Select(i => $"#@x{i}@#").ToArray())];
        products.Insert(place - 1, ["#@x2@-1#", "#@x2@-1#"]);
        // The seven variables must keep this order, since the products above name them by
        // position. The right answer is the place itself and the wrong ones are the other three,
        // so place 2 leaves 1, 3 and 4. Flattening the four pairs gives eight labels, two for each
        // product from top to bottom, and place 2 puts the odd factors in labels 2 and 3, counted
        // from 0. The description joins the same list, with a star inside a product and a comma
        // between products, so it follows the order of the labels.
        return Simple("q1040", [L(20, 100), L(5, 9), L(20, 80, 2), L(20, 100, 2), L(20, 100, 2), L(20, 100, 2), L(20, 100, 2)],
            correct: $"#{place}#", wrong: [.. Enumerable.Range(1, 4).Where(other => other != place).Select(other => $"#{other}#")], picture: 440,
            labels: [.. products.SelectMany(product => product)]).About(string.Join(" , ", products.Select(product => string.Join(" * ", product))));
    }
}
