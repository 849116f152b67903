namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 7, statistics and probability.</summary>
    static readonly Section Grade7StatisticsAndProbability = new()
    {
        // The mean
        [5364, Choose] = () => Simple("q5364", [L(20, 30), Is("@x0@*5"), L(15, 24), L(15, 24), L(2, 7), L(15, 24), Is("@x1@-@x2@-@x3@-@x4@-@x5@")],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@+2#", "#@x0@-2#", "#@x0@+3#"], labels: ["##@x2@, @x3@, @x4@, @x5@, @x6@"]),
        [5365, Choose] = () => Simple("q5365", [L(90, 120), L(90, 120), L(90, 120), L(90, 120), L(20, 30), L(90, 120), L(90, 120), L(90, 120), L(90, 120)],
            correct: "#@x4@#", wrong: ["#@x5@#", "#@x0@#", "#@x1@#", "#@x6@#", "#@x7@#"], labels: ["##@x0@, @x1@, @x2@, @x3@, @x4@, @x5@, @x6@, @x7@, @x8@"]).AmongThese(),
        [5366, Choose] = () => Simple("q5366", [L(80, 100), L(80, 100), L(10, 20), L(80, 100), L(80, 100), L(80, 100), L(80, 100), L(80, 100)],
            correct: "#@x2@#", wrong: ["#@x5@#", "#@x0@#", "#@x1@#", "#@x6@#", "#@x7@#"], labels: ["##@x0@, @x1@, @x2@, @x3@, @x4@, @x5@, @x6@, @x7@"]).AmongThese(),
        [5367, Choose] = () => Simple("q5367", [L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(80, 100), L(1, 10), L(1, 10)],
            correct: "#@x5@#", wrong: ["#@x2@#", "#@x0@#", "#@x1@#", "#@x6@#", "#@x7@#"], picture: 2476, labels: [Word("q5367_length"), .. Values(0..8)]).AmongThese(),

        // Median, mode and range
        [5368, Write] = () => new FractionQuestion2(Template("q5368", [], "#@f1@ med @f14@#", ["#@f1@ med @f13@#", "#@f1@ med @f12@#", "#@f1@ med @f11@#"],
            fractions: [F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1),
                F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1)])),
        [5370, Choose] = () => new FractionQuestion2(Template("q5370", [], "#@f0@ mod @f13@#",
            ["#@f0@ show @f0@#", "#@f1@ show @f1@#", "#@f2@ show @f2@#"],
            fractions: [F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1),
                F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1..10, 0, 1), F(1, 0, 1), F(2, 0, 1), F(4, 0, 1)])),
        [5371, Write] = () => Simple("q5371",
            [L(3, 8), L(3, 8), L(3, 8), L(1, 3), L(3, 8), L(3, 8), L(3, 8), L(3, 8), L(3, 8), L(3, 8), L(8, 10), L(3, 8), L(3, 8), L(3, 8)],
            correct: "#@x10@-@x3@#", wrong: ["#@x10@-@x2@#", "#@x10@-@x5@#", "#@x10@-@x7@#"]),

        // Choosing a graph
        [4319, ShadeColumns] = () => ShadedColumns("q4319", [L(89), L(19, 21), L(4, 7), L(5, 8), L(3, 6), Is("@x1@-(@x2@+@x3@+@x4@)")],
            heights: ["#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#"], above: 1993, labels: [.. Values(2..6), "##1-3", "##4-6", "##7-9", "##10-12"]),
        [4332, ShadeColumns] = () => ShadedColumns("q4332", [L(90), L(3, 9), L(3, 9), L(3, 9), L(3, 9)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], above: 2005, labels: [.. Values(1..5), "##0-8", "##9-17", "##18-26", "##27-35"]),
        [4333, ShadeColumns] = () => ShadedColumns("q4333", [L(91), L(3, 9), L(3, 9), L(3, 9), L(3, 9)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], above: 2006, labels: [.. Values(1..5), "##0-4", "##5-9", "##10-14", "##15-19"]),
        [4334, ShadeColumns] = () => ShadedColumns("q4334", [L(92), L(2, 7), L(2, 7), L(2, 7), L(2, 7)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], above: 2007, labels: [.. Values(1..5), "##8<x≤10", "##10<x≤12", "##12<x≤14", "##14<x≤16"]),
    };
}
