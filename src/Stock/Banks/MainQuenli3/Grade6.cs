/*
 * Builds one question that asks for the height of a trapezium, from rows chosen so that the height
 * is whole.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    static readonly Section Grade6 = new()
    {
        // Area of a trapezium
        [6649, Choose, Write] = () => Simple("q6649", OneOf([L(54), L(45), L(55, 66), Is("#135-@x2@#"), Is("#(@x0@*@x1@*2)/(@x2@+@x3@)#")],
                [L(50), L(27), L(60, 71), Is("#150-@x2@#"), Is("#(@x0@*@x1@*2)/(@x2@+@x3@)#")],
                [L(35), L(30), L(55, 66), Is("#140-@x2@#"), Is("#(@x0@*@x1@*2)/(@x2@+@x3@)#")],
                [L(44), L(36), L(50, 61), Is("#132-@x2@#"), Is("#(@x0@*@x1@*2)/(@x2@+@x3@)#")],
                [L(62), L(54), L(87, 91), Is("#186-@x2@#"), Is("#(@x0@*@x1@*2)/(@x2@+@x3@)#")]),
            correct: "##@x4@", wrong: ["##@x0@", "#@x4@*2#", "#@x0@*2#"],
            picture: 3295, labels: ["##@x0@ cm", "##@x1@ cm", "##@x2@ cm", "##h cm", "##@x3@ cm"]),
    };
}
