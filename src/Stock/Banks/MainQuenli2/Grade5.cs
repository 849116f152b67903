/*
 * Maps ids of fifth-grade questions to lambdas: one on the middle of a list of numbers, the others
 * on ordering large numbers. The ordering entries hand a Template and an Index of variable
 * positions to the sorting question, and Index has one entry for each box.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>
    /// In 5543 the ranges rise, so the middle variable is the median by position: x2 of five, x3 of
    /// seven. The label of the second variant lists the seven out of order to hide this. From 5463
    /// on, sums and differences stand beside x0: 2000000 and 300000 give 2300000 and 1700000, and
    /// x1 stays below the least x0, which keeps the difference positive. Their positions vary: 5465
    /// has the sum at x2 and the difference at x3, 5466 the reverse, though both use Index 2, 3, 0.
    /// </summary>
    static readonly Section Grade5 = new()
    {
        // Median and mode
        [5543, Choose] = () => Variants(
            Simple("q5543_1", [L(1, 4), L(4, 8), L(8, 12), L(12, 16), L(16, 21)], correct: "##@x2@", wrong: ["##@x0@", "##@x1@", "##@x3@", "##@x4@"]),
            Simple("q5543_2", [L(1, 4), L(4, 8), L(8, 12), L(12, 16), L(16, 20), L(20, 24), L(24, 28)],
                correct: "##@x3@", wrong: ["##@x0@", "##@x1@", "##@x2@", "##@x4@", "##@x5@"], labels: ["##@x6@, @x0@, @x4@, @x1@, @x5@, @x2@, @x3@"])),

        // Comparing and ordering
        [5437, Order] = () => new FracAndSimpleSortingQuestions(Template("q5437", [L(30000, 70000), L(30000, 70000), L(3000, 7000), L(30000, 70000)], "00",
            ["01", "02", "03"], widget: 875, boxes: 4), Index: [1, 3, 0, 2]),
        [5438, Order] = () => new FracAndSimpleSortingQuestions(Template("q5438", [L(800000, 900000), L(80000, 90000), L(800000, 900000), L(800000, 900000)],
            "03", ["02", "01", "00"], widget: 876, boxes: 4), Index: [1, 3, 0, 2]),
        [5439, Order] = () => new FracAndSimpleSortingQuestions(Template("q5439", [L(10000, 100000), L(10000, 100000), L(10000, 100000)], "00", ["01", "02"],
            widget: 877, boxes: 3), Index: [0, 2, 1]),
        [5440, Order] = () => new FracAndSimpleSortingQuestions(Template("q5440", [L(100000, 400000), L(100000, 400000), L(100000, 400000)], "02", ["01", "00"],
            widget: 878, boxes: 3), Index: [1, 0, 2]),
        [5441, Order] = () => new FracAndSimpleSortingQuestions(Template("q5441", [L(500000, 900000), L(500000, 900000), L(500000, 900000), L(500000, 900000)],
            "00", ["01", "02", "03"], widget: 879, boxes: 4), Index: [1, 3, 2, 0]),
        [5442, Order] = () => new FracAndSimpleSortingQuestions(Template("q5442", [L(30000, 80000), L(30000, 80000), L(100000, 400000), L(30000, 80000)], "03",
            ["02", "01", "00"], widget: 880, boxes: 4), Index: [1, 3, 2, 0]),
        [5463, Order] = () => new FracAndSimpleSortingQuestions(Template("q5463",
            [L(1000000, 9999999), L(10000, 999999), L(2014, 2019), Is("#@x0@+@x1@#"), Is("#@x0@-@x1@#")], "02", ["01", "00"], widget: 888, boxes: 3),
            Index: [3, 0, 4]),
        [5464, Order] = () => new FracAndSimpleSortingQuestions(Template("q5464",
            [L(1000000, 9999999), L(100000, 999999), Is("#@x0@+@x1@#"), Is("#@x0@-@x1@#")], "00", ["01", "02"], widget: 882, boxes: 3), Index: [3, 0, 2]),
        [5465, Order] = () => new FracAndSimpleSortingQuestions(Template("q5465",
            [L(1000000, 9999999, 1000), L(10000, 999999, 10000), Is("#@x0@+@x1@#"), Is("#@x0@-@x1@#")], "00", ["01", "02"], widget: 891, boxes: 3),
            Index: [2, 3, 0]),
        [5466, Order] = () => new FracAndSimpleSortingQuestions(Template("q5466",
            [L(1000000, 9999999, 10), L(10000, 999999, 10000), Is("#@x0@-@x1@#"), Is("#@x0@+@x1@#")], "02", ["01", "00"], widget: 888, boxes: 3),
            Index: [2, 3, 0]),
    };
}
