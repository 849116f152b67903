/*
 * Holds questions on algebra, ratio, angles and frequency tables, together with the helpers that
 * build the table questions. Each section entry is a function, so its question is put together
 * when the entry is called. The helpers lay out a flat list of variables, first the table and then
 * the computed answers, and refer to them by position. Mean and AboutTable leave the arithmetic to
 * formulas over drawn numbers, while AboutData and Counting work from fixed tables and compute in
 * C#.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    static readonly Section Grade7 = new()
    {
        // Recurring decimals
        [6793, ChooseFormula] = () => Simple("q6793", [L(4, 6), L(2, 4), Is("(@x0@*@x1@)"), Is("(@x2@-1)"), Is("(@x2@+1)"), Is("(@x2@+2)")],
            correct: "##@l2@", wrong: ["##@l3@", "##@l4@", "##@l5@"],
            labels: ["##\\frac{a}{b}", "##0.\\overline{@x0@} × 0.\\overline{@x1@}", "##(\\frac{@x2@}{81}) simply",
                "##(\\frac{@x3@}{81}) simply", "##(\\frac{@x4@}{81}) simply", "##(\\frac{@x5@}{81}) simply"]),

        // Equation problems
        [6906, Write] = () => Simple("q6906", [L(4, 10), L(2, 10, 2), Is("(@x0@*2)+@x1@")],
            correct: "#@x0@#", wrong: [], picture: 3467, labels: ["##y", "##y + @x1@", "##@x2@"]),
        [6907, Write] = () => Simple("q6907", [L(10, 20), L(4, 10, 2), Is("@x0@+@x1@"), Is("@x0@+@x1@/2")],
            correct: "#@x3@#", wrong: [], picture: 3468, labels: ["##@x0@ cm", "##@x2@ cm"]),
        [6922, Write] = () => Variants(
            Simple("q6922_1", [L(7, 15), L(5, 10), Is("@x0@*@x0@-@x1@")], correct: "@x0@", wrong: [], picture: 3469),
            Simple("q6922_2", [L(7, 15), L(5, 10), Is("@x0@*2-1")], correct: "@x0@", wrong: [], picture: 3470),
            Simple("q6922_3", [L(7, 15), L(1, 3), Is("@x0@*3-@x1@")], correct: "@x0@", wrong: [], picture: 3471),
            Simple("q6922_4", [L(7, 15), L(1, 4), Is("@x0@*4-@x1@")], correct: "@x0@", wrong: [], picture: 3472),
            Simple("q6922_5", [L(7, 15), L(1, 5), Is("@x0@*5-@x1@")], correct: "@x0@", wrong: [], picture: 3473)),

        // Function rules
        [6968, Fill] = () => Boxes("q6968", 1129, [L(5, 10), Is("#@x0@-1#"), L(2, 6), L(6, 10), L(20, 26), L(26, 30),
                Is("#@x2@*@x0@+@x1@#"), Is("#@x3@*@x0@+@x1@#"), Is("#@x4@*@x0@+@x1@#"), Is("#@x5@*@x0@+@x1@#")],
            answers: ["##@x9@"], labels: Values(2..9)),

        // Parallel lines cut by a third
        [6946, Write] = () => Simple("q6946", OneOf([L(10), L(3, 6), L(2, 5), L(70, 90, 10), Is("#(360-((@x0@*@x1@+@x3@)*2))/2-(@x2@*@x0@)#")],
                [L(20), L(3), L(2), L(60), L(20)], [L(20), L(3), L(2), L(50), L(30)], [L(20), L(4), L(2), L(50), L(10)], [L(20), L(4), L(2), L(40), L(20)],
                [L(20), L(4), L(3), L(30), L(10)], [L(20), L(5), L(2), L(30), L(10)], [L(30), L(3), L(2), L(20), L(10)]),
            correct: "##@x0@", wrong: [], picture: 3478),

        // Sharing in a ratio: an eighth is given away first
        [6969, Write] = () => Variants(
            Simple("q6969_1", [L(3500), L(1, 4), Is("#@x0@*@x1@*5*8/7#"), Is("#@x0@*@x1@#")], correct: "##@x3@", wrong: []),
            Simple("q6969_2", [L(3500), L(1, 4), Is("#@x0@*@x1@*3*8/7#"), Is("#@x0@*@x1@#")], correct: "##@x3@", wrong: [])),
        [6970, Write] = () => Simple("q6970", [L(2, 9), L(10, 20, 2), L(3, 6), Is("#@x0@*@x2@#"), Is("#@x1@*@x2@#"), Is("#@x0@+@x3@#")],
            correct: "##@x0@", wrong: [], labels: ["##\\frac{f}{@x5@ - f} = \\frac{@x1@}{@x4@}"]),
        [6971, Fill] = () => new SimpleQuestion2(Template("q6971", OneOf([90, 4, 5, 40, 50], [100, 3, 2, 60, 40], [70, 4, 3, 40, 30], [50, 2, 3, 20, 30]),
            "@x4@!@x3@", [], labels: [Word("q6971_2"), Word("q6971_1")], widget: 1130, boxes: 2)),

        // Enlargement
        [6950, Write] = () => Simple("q6950", [L(2, 10), L(3, 10), L(1, 5), Is("#@x1@*@x0@#"), Is("#@x2@*@x0@#")], correct: "##@x0@", wrong: []),

        // Frequency tables
        [6613, Choose, Write] = () => Mean("q6613", 3247, [L(1, 4), L(4, 7), L(7, 10), L(10, 13)], places: 1),
        [6614, Choose, Write] = () => Mean("q6614", 3248, [L(10, 13), L(13, 16), L(16, 19), L(19, 22), L(22, 25), L(25, 28)], places: 2),
        [6615, Choose, Write] = () => Mean("q6615", 3249, [L(0, 2), L(2, 4), L(4, 6), L(6, 8), L(8, 10)], places: 2),
        [6651, Choose, Write] = () => Simple("q6651", [L(3, 7), L(6, 11), L(12, 16), L(20, 25), L(18, 23), Is("#100-(@x0@+@x1@+@x2@+@x3@+@x4@)#"),
                Is("#(0*@x0@)+(1*@x1@)+(2*@x2@)+(3*@x3@)+(4*@x4@)+(5*@x5@)#"), Is("#@x6@/100#"), Is("#@x6@/10#"), Is("#@x7@-1#"), Is("#@x7@+1#")],
            correct: "##@x7@", wrong: ["##@x8@", "##@x9@", "##@x10@"], picture: 3297),
        [6652, Fill] = () => Variants(
            Counting(3, 7, 6, 4),
            Counting(6, 4, 8, 2),
            Counting(7, 4, 3, 6),
            Counting(6, 3, 5, 4),
            Counting(2, 6, 6, 4),
            Counting(8, 2, 3, 5),
            Counting(5, 3, 6, 2),
            Counting(4, 3, 4, 5),
            Counting(3, 6, 2, 5)),
        [6653, Choose, Write] = () => AboutTable("q6653", 3298, [L(13, 17), L(17, 20), L(20, 24), L(24, 27), L(27, 30)]),
        [6654, Choose, Write] = () => AboutTable("q6654", 3299, [L(20, 25), L(25, 30), L(30, 35), L(35, 40)]),
        [6655, Choose, Write] = () => Variants(
            AboutData("q6655_1", 3300, first: 1, Mode, [5, 3, 1, 2, 4], [1, 5, 3, 4, 2], [2, 4, 5, 3, 1], [4, 2, 3, 5, 1], [3, 4, 1, 2, 5]),
            AboutData("q6655_2", 3300, first: 1, Median, [5, 3, 1, 2, 4], [1, 5, 3, 4, 2], [2, 3, 1, 4, 5]),
            AboutData("q6655_3", 3300, first: 1, Average, [5, 3, 1, 2, 4], [1, 5, 4, 3, 2], [2, 4, 5, 3, 1], [4, 3, 3, 5, 1], [4, 4, 1, 2, 5])),
        [6666, Choose, Write] = () => Variants(
            AboutData("q6666_1", 3305, first: 0, Mode, Goals),
            AboutData("q6666_2", 3305, first: 0, Median, Goals),
            AboutData("q6666_3", 3305, first: 0, Average, Goals)),
        [6667, Choose, Write] = () => Variants(
            AboutData("q6667_1", 3306, first: 1, Mode, Throws),
            AboutData("q6667_2", 3306, first: 1, Average, Throws)),
        [6668, Either] = () => Variants(
            AboutData("q6668", 3307, first: 5, data => [Math.Round(data.Average(), 2)], Marks, correct: Yes, wrong: [No],
                labels: [.. Enumerable.Range(0, 5).Select(i => $"#{5 + i}*@x{i}@#"), "#@x0@+@x1@+@x2@+@x3@+@x4@#"]),
            AboutData("q6668_2", 3307, first: 5, data => [data.Distinct().Average()], Marks, correct: No, wrong: [Yes])),
        [6669, Choose, Write] = () => Variants(
            AboutData("q6669_1", 3308, first: 1, Mode, Books),
            AboutData("q6669_2", 3308, first: 1, data => [data.Length, data.Length - 5, data.Length + 5, data.Length + 10], Books),
            AboutData("q6669_3", 3308, first: 1, Average, Books)),
    };

    // ---- frequency tables: the variables are the values from small to great, then how often each occurs

    /// <summary>The mean of the data, among means that forget how often the values occur or how many there are.</summary>
    static SimpleQuestion Mean(string text, int picture, Limitation[] values, int places)
    {
        var n = values.Length;
        // Writes a sum as formula text with one term for each value; nothing is added up here,
        // because the numbers aren't drawn yet.
        string Sum(Func<int, string> part) => string.Join("+", Enumerable.Range(0, n).Select(part));
        // The brackets make the division apply to the whole sum and not just its last term. Any
        // places other than 1 rounds to hundredths.
        Limitation Rounded(string sum, string count) => Is($"#({sum})/({count})##Round({(places == 1 ? "0.1" : "0.01")})").RoundedUp();
        string all = Sum(i => $"@x{i}@*@x{n + i}@"), count = Sum(i => $"@x{n + i}@");
        // The order of the four results fixes which is right: 2n is the mean, then come the plain
        // mean of the values, the mean frequency, and the full sum divided by n. Values 2, 5, 8,
        // 11 occurring 2, 4, 2, 2 times give 62/10 = 6.2, then 26/4 = 6.5, 10/4 = 2.5 and 62/4 =
        // 15.5.
        return Simple(text, [.. values, .. values.Select(_ => L(2, 9)), Rounded(all, count), Rounded(Sum(i => $"@x{i}@"), $"{n}"), Rounded(count, $"{n}"),
            Rounded(all, $"{n}")], $"#@x{2 * n}@#", [$"#@x{2 * n + 1}@#", $"#@x{2 * n + 2}@#", $"#@x{2 * n + 3}@#"], picture);
    }

    /// <summary>Asks for a missing frequency, for the mode, or for how many values are at least a certain one, or below one.</summary>
    static MultiQuestions AboutTable(string text, int picture, Limitation[] values)
    {
        // As in Mean, frequency i is variable n+i; the five entries from answers follow from 2n
        // on.
        var n = values.Length;
        string Value(int i) => $"@x{i}@";
        // Adds the frequencies from index from up to but not including to. Equal bounds would give
        // an empty formula, which the ranges of places below avoid.
        string Times(int from, int to) => string.Join("+", Enumerable.Range(from, to - from).Select(i => $"@x{n + i}@"));
        // Part 2 puts "0" first only to keep the right answer in second place, and its three wrong
        // values wrap round the table, so it needs at least four values. Part 3 runs from 1 to n-2
        // and part 4 from 2 to n-1, so that no sum is empty or passes the end. For frequencies 4,
        // 2, 10, 5, 3 and from = 2, part 3 gives 18 as right, then 8 for more than, 6 for below
        // and 16 for at most.
        return Variants(
            Ask(1, [n - 2], _ => [Times(0, n), Times(n - 2, n - 1), $"{Times(n - 2, n - 1)}+1", $"{Times(n - 2, n - 1)}+2", Times(0, n - 2)], missing: n - 2),
            Ask(2, Enumerable.Range(0, n), most => ["0", Value(most), .. Enumerable.Range(1, 3).Select(i => Value((most + i) % n))]),
            Ask(3, Enumerable.Range(1, n - 2), from => [Value(from), Times(from, n), Times(from + 1, n), Times(0, from), Times(0, from + 1)]),
            Ask(4, Enumerable.Range(2, n - 2), below => [Value(below), Times(0, below), Times(0, below + 1), Times(below, n), Times(0, below - 1)]));

        // one value has the highest frequency; the variables after the table are a number for the text, the right answer and three wrong ones
        SimpleQuestion Ask(int part, IEnumerable<int> places, Func<int, string[]> answers, int missing = -1) =>
            Simple($"{text}_{part}", OneOf([.. places.Select<int, Variables>(most =>
                [.. values, .. Enumerable.Range(0, n).Select(i => i == most ? L(9, 13) : L(2, 8)), .. answers(most).Select(answer => Is($"#{answer}#"))])]),
                $"#@x{2 * n + 1}@#", [.. Enumerable.Range(2, 3).Select(i => $"#@x{2 * n + i}@#")], picture,
                labels: [.. Enumerable.Range(0, n).Select(i => i == missing ? "##◻" : $"##@x{n + i}@")]);
    }

    /// <summary>Tables of a few successive values: the variables say how often each occurs, then come the right answer and the wrong ones.</summary>
    static SimpleQuestion AboutData(string text, int picture, int first, Func<int[], double[]> answers, params int[][] tables) =>
        AboutData(text, picture, first, answers, tables, $"#@x{tables[0].Length}@#", [.. Enumerable.Range(1, 3).Select(i => $"#@x{tables[0].Length + i}@#")]);

    /// <summary>
    /// Each table is written out as a list in rising order, which Median relies on: first = 1 with
    /// 5, 3, 1, 2, 4 becomes five ones, three twos and so on, 15 items. The answers are put after
    /// the frequencies. The other overload takes their positions from the first table, so its
    /// tables need equal lengths and answers must return at least four numbers.
    /// </summary>
    static SimpleQuestion AboutData(string text, int picture, int first, Func<int[], double[]> answers, int[][] tables, string correct, string[] wrong,
        string[]? labels = null) =>
        Simple(text,
            OneOf([.. tables.Select(times => (double[]) [.. times, .. answers([.. times.SelectMany((count, i) => Enumerable.Repeat(first + i, count))])])]),
            correct, wrong, picture, labels);

    /// <summary>
    /// Only one value can win, so a table used here needs a single highest frequency.
    /// </summary>
    static double[] Mode(int[] data) => Among(data, data.GroupBy(value => value).MaxBy(group => group.Count())!.Key);
    /// <summary>
    /// Needs sorted data. With an even count this takes the upper of the two middle items, which is
    /// the median only if both are equal: in the first row of Goals, 20 items, those at index 9 and
    /// 10 are both 3.
    /// </summary>
    static double[] Median(int[] data) => Among(data, data[data.Length / 2]);
    /// <summary>
    /// Puts the right value first and then the three nearest others, the smaller first at equal
    /// distance: 2 among 1 to 5 gives 2, 1, 3, 4. With fewer than four distinct values the list
    /// would be too short for the wrong answers.
    /// </summary>
    static double[] Among(int[] data, int right) =>
        [right, .. data.Distinct().Where(value => value != right).OrderBy(value => Math.Abs(value - right)).Take(3)];
    static double[] Average(int[] data)
    {
        // Halves go up, as in school rounding, where the default would go to the even digit: the
        // last row of Books gives 138/40 = 3.45, so 3.5 and not 3.4.
        var mean = Math.Round(data.Average(), 1, MidpointRounding.AwayFromZero);
        // The fixed distances keep the four choices different whatever the mean is.
        return [mean, mean - 0.5, mean + 0.5, mean + 1];
    }

    /// <summary>
    /// Position is the number of goals, counted from 0. Rows serve Mode, Median and Average alike,
    /// so a new one must meet the conditions of all three.
    /// </summary>
    static int[][] Goals => [[1, 2, 5, 6, 2, 4], [2, 3, 1, 4, 3, 6], [2, 5, 3, 4, 1, 1], [5, 3, 1, 3, 6, 2], [6, 4, 2, 5, 1, 3], [1, 2, 6, 1, 5, 4]];
    /// <summary>Of sixty throws, each number comes about ten times.</summary>
    static int[][] Throws => [[15, 11, 8, 12, 6, 8], [8, 14, 9, 7, 12, 10], [9, 7, 15, 11, 8, 10], [12, 9, 7, 14, 11, 7], [7, 10, 12, 8, 15, 8],
        [10, 6, 9, 11, 8, 16]];
    /// <summary>
    /// Frequencies of the marks 5 to 9. Each must be above zero and the true mean must not be 7,
    /// because 6668_2 offers the mean of the distinct marks, 7, as a wrong claim; the first row
    /// gives 145/20 = 7.25.
    /// </summary>
    static int[][] Marks => [[2, 5, 3, 6, 4], [3, 4, 8, 2, 7], [4, 6, 5, 3, 2], [8, 7, 2, 5, 3]];
    /// <summary>
    /// Frequencies of the values 1 to 5. The row total is itself an answer in 6669_2, beside totals
    /// 5 less, 5 more and 10 more.
    /// </summary>
    static int[][] Books => [[12, 5, 4, 7, 2], [3, 18, 5, 8, 1], [3, 4, 14, 2, 7], [4, 9, 3, 15, 9], [7, 8, 2, 6, 17]];

    /// <summary>Pupils count the zeros, ones, twos and threes in a list.</summary>
    static SimpleQuestion2 Counting(params int[] times)
    {
        // The position in times is the number to be counted: 3, 7, 6, 4 becomes three zeros, seven
        // ones, six twos and four threes.
        int[] data = [.. times.SelectMany((count, value) => Enumerable.Repeat(value, count))];
        // steps of seven reach each item once, as 7 has no common factor with 16, 18 and 20
        string[] mixed = [.. data.Select((_, i) => $"{data[i * 7 % data.Length]}")];
        // The frequencies themselves are the answer, one box for each, in the order 0 to 3. Half
        // the length as chunk size gives two rows because the totals are even; an odd total would
        // leave a third row with one item.
        return new(Template("q6652", [], string.Join("!", times), [], labels: [.. mixed.Chunk(data.Length / 2).Select(row => "##" + string.Join(", ", row))],
            widget: 1057, boxes: times.Length));
    }
}
