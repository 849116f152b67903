namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>Grade 6, units with few questions.</summary>
    static readonly Section Grade6More = new()
    {
        // Comparing integers
        [5435, Order] = () => new FracAndSimpleSortingQuestions(Template("q5435", [L(-99, -66), L(1, 33), L(-66, -33), L(33, 66), L(-33, 0), L(66, 90)], "05",
            ["04", "03", "02", "01", "00"], widget: 873, boxes: 6), Index: [1, 3, 5, 2, 4, 0]),
        [5436, Order] = () => new FracAndSimpleSortingQuestions(Template("q5436", [L(-90, -45), L(1, 45), L(-45, 0), L(45, 90)], "00", ["01", "02", "03"],
            widget: 874, boxes: 4), Index: [1, 3, 0, 2]),

        // Percentage of a number
        [5568, Choose, Write] = () => Simple("q5568", [L(10, 95, 5), L(20, 80, 20)],
            correct: "#(@x0@ * @x1@)/100#", wrong: ["#(@x0@ * (@x1@ + 20))/100#", "#(@x0@ * (@x1@ + 40))/100#", "#((@x0@+10) * @x1@)/100#"],
            labels: ["##@x0@%"]),
    };
}
