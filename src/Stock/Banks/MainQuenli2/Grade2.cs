/*
 * Maps ids of second-grade ordering questions to lambdas that build them on demand. Each question
 * wraps a Template, which carries the text key, the variables, the correct and wrong codes, the
 * widget and the number of boxes, and adds an Index of variable positions. The number of boxes,
 * the length of Index and the count of correct and wrong codes together must agree. Variables that
 * Index leaves out can still feed formulas, as the single digits do in 5454 to 5458.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>
    /// Index picks variables by position and isn't a sorted order: 5451 has rising ranges but lists
    /// 1, 0, 2. Text q5447 goes with the correct code "00", while q5449 takes the last code, "02"
    /// for three boxes and "03" for four. In 5454 the digits come from ranges that at most touch,
    /// which keeps the built numbers apart: 2, 5 and 8 give x3 = 258, x4 = 528, x5 = 285 and x6 =
    /// 852, listed as 528, 852, 285, 258. In 5456, x5 has a zero in the tens, so 6, 3 and 8 give
    /// 638, 683 and 603.
    /// </summary>
    static readonly Section Grade2 = new()
    {
        // Ordering numbers
        [5447, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447", [L(500, 700), L(200, 350), L(350, 500)], "00", ["01", "02"],
            widget: 881, boxes: 3), Index: [1, 2, 0]),
        [5448, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447", [L(500, 700), L(200, 350), L(350, 500)], "00", ["01", "02"],
            widget: 882, boxes: 3), Index: [1, 2, 0]),
        [5449, Order] = () => new FracAndSimpleSortingQuestions(Template("q5449", [L(500, 700), L(200, 350), L(350, 500)], "02", ["01", "00"],
            widget: 883, boxes: 3), Index: [1, 2, 0]),
        [5450, Order] = () => new FracAndSimpleSortingQuestions(Template("q5449", [L(600, 900), L(100, 300), L(300, 600)], "02", ["01", "00"],
            widget: 884, boxes: 3), Index: [1, 2, 0]),
        [5451, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q5447", [L(100, 200), L(200, 500), L(500, 901)], "00", ["01", "02"],
                widget: 882, boxes: 3), Index: [1, 0, 2]),
            new FracAndSimpleSortingQuestions(Template("q5447", [L(100, 300), L(300, 600), L(600, 901)], "00", ["01", "02"],
                widget: 882, boxes: 3), Index: [1, 0, 2]),
            new FracAndSimpleSortingQuestions(Template("q5447", [L(100, 250), L(250, 700), L(700, 901)], "00", ["01", "02"],
                widget: 882, boxes: 3), Index: [1, 0, 2])),
        [5452, Order] = () => new FracAndSimpleSortingQuestions(Template("q5449", [L(100, 900), L(100, 900), L(100, 900), L(100, 900)], "03",
            ["02", "01", "00"], widget: 886, boxes: 4), Index: [1, 3, 2, 0]),
        [5453, Order] = () => new FracAndSimpleSortingQuestions(Template("q5453", [L(100, 900), L(100, 900), L(100, 900), L(100, 900), L(100, 900)], "00",
            ["01", "02", "03", "04"], widget: 887, boxes: 5), Index: [1, 3, 2, 4, 0]),
        [5454, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447", [L(1, 4), L(4, 7), L(7, 9), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"),
                Is("(@x0@*10)+(@x1@*100)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*1)+(@x1@*10)+(@x2@*100)")],
            "00", ["01", "02", "03"], widget: 875, boxes: 4), Index: [4, 6, 5, 3]),
        [5455, Order] = () => new FracAndSimpleSortingQuestions(Template("q5449", [L(1, 4), L(4, 7), L(7, 9), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"),
                Is("(@x0@*10)+(@x1@*100)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*1)+(@x1@*10)+(@x2@*100)")],
            "03", ["02", "01", "00"], widget: 876, boxes: 4), Index: [4, 6, 5, 3]),
        [5456, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447",
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], "00",
            ["01", "02"], widget: 881, boxes: 3), Index: [5, 4, 3]),
        [5457, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447",
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], "00",
            ["01", "02"], widget: 882, boxes: 3), Index: [4, 5, 3]),
        [5458, Order] = () => new FracAndSimpleSortingQuestions(Template("q5449",
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], "02",
            ["01", "00"], widget: 883, boxes: 3), Index: [3, 5, 4]),
        [5469, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q5469", [L(100, 200), L(200, 500), L(500, 901), L(5, 26)], "02", ["01", "00"],
                widget: 888, boxes: 3), Index: [1, 0, 2]),
            new FracAndSimpleSortingQuestions(Template("q5469", [L(100, 300), L(300, 600), L(600, 901), L(5, 26)], "02", ["01", "00"],
                widget: 888, boxes: 3), Index: [1, 0, 2]),
            new FracAndSimpleSortingQuestions(Template("q5469", [L(100, 250), L(250, 700), L(700, 901), L(5, 26)], "02", ["01", "00"],
                widget: 888, boxes: 3), Index: [1, 0, 2])),
    };
}
