namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    /// <summary>Grade 1, units with few questions.</summary>
    static readonly Section Grade1More = new()
    {
        // Mass
        [6630, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6630", OneOf([0, 0], [1, 1], [2, 0]), "#@x1@#", [], widget: 1049), Index: 0),
        [6633, Choose, Write] = () => Variants(
            Simple("q6633", [L(9)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 3275),
            Simple("q6633", [L(6)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 3276),
            Simple("q6633", [L(10)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 3277)),
        [6634, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6634", OneOf([0, 1], [1, 0]), "#@x1@#", [], widget: 1050), Index: 0),
    };
}
