/*
 * Maps ids of four third-grade ordering questions to lambdas; their numbers are computed from one
 * drawn number and a drawn step.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>
    /// With x0 = 5000 and x1 = 300, x2 is 4700 and x3 is 5300. Since x0 starts at 1500 and x1 ends
    /// at 1001, the difference stays positive, and a nonzero step keeps x2, x0 and x3 distinct.
    /// </summary>
    static readonly Section Grade3 = new()
    {
        // Ordering numbers
        [5470, Order] = () => new FracAndSimpleSortingQuestions(Template("q5470", [L(1500, 9000), L(100, 1001), Is("#@x0@-@x1@#"), Is("#@x0@+@x1@#")], "00",
            ["01", "02"], widget: 882, boxes: 3), Index: [3, 0, 2]),
        [5471, Order] = () => new FracAndSimpleSortingQuestions(Template("q5471", [L(1500, 9000), L(100, 1001), Is("#@x0@-@x1@#"), Is("#@x0@+@x1@#")], "02",
            ["01", "00"], widget: 883, boxes: 3), Index: [0, 2, 3]),
        [5472, Order] = () => new FracAndSimpleSortingQuestions(Template("q5472",
            [L(1500, 8000), L(100, 1001), Is("#@x0@-@x1@#"), Is("#@x0@+@x1@#"), Is("#@x0@+(2*@x1@)#")], "00", ["01", "02", "03"], widget: 889, boxes: 4),
            Index: [0, 1, 3, 2]),
        [5473, Order] = () => new FracAndSimpleSortingQuestions(Template("q5473",
            [L(1500, 9000), L(100, 1001), Is("#@x0@-@x1@#"), Is("#@x0@+@x1@#"), Is("#@x0@+(2*@x1@)#")], "03", ["02", "01", "00"], widget: 890, boxes: 4),
            Index: [0, 1, 3, 2]),
    };
}
