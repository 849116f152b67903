namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 7, units with few questions.</summary>
    static readonly Section Grade7More = new()
    {
        // Surface area of prisms and cylinders
        [6365, Choose, Write] = () => Simple("q6365",
            [FullDecimal(0, 10, 1), L(2), FullDecimal(11, 20, 1), Is("#@x1@-@x2@#"), FullDecimal(0, 10, 1), Is("#(@x0@+@x0@)*2*@x0@ + (@x0@*@x0@)*2#"),
                Is("#@x1@*2*@x4@ + (@x2@*@x3@)*2#"), Is("#(2*(@x0@+@x0@)*@x0@)+(2*@x2@*@x4@)#"), Is("#@x0@*@x0@+@x2@*@x3@#")],
            correct: "#@x5@+@x6@#", wrong: ["##@x7@", "##@x8@", "#@x7@+@x8@#"],
            picture: 3087, labels: ["##@x0@  m", "##@x0@  m", "##@x0@  m", "##@x2@  m", "##@x3@  m", "##@x4@  m"]),
    };
}
