namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Questions 6105 to 6110 offer the same four angle names, and only the picture decides which
    /// is correct. The later ones solve for x. In 6111, x0 = 50 gives x1 = 55, so 2x + 5 = 55 and x
    /// = 50/2 = 25. In 6116 the two angles add up to 180: values 20, 50 and 2 give x3 = 22 and x4 =
    /// 52, so x = (52 - 22 + 180)/5 = 42, and 106 + 74 = 180. In 6117 they are equal, and the
    /// coefficients sum to 10, hence the division by 10: 170 - 2x = 8x - 30 gives x = 20.
    /// </summary>
    static readonly Section Grade7AnglesAndPolygons = new()
    {
        // Parallel lines cut by a third
        [6105, ChooseFormula] = () => Simple("q6105", [],
            correct: Word("alternateExteriorAngles"), wrong: [Word("twoAlliedAngles"), Word("alternateInteriorAngles"), Word("correspondingAngles")],
            picture: 2864),
        [6106, ChooseFormula] = () => Simple("q6106", [],
            correct: Word("alternateExteriorAngles"), wrong: [Word("twoAlliedAngles"), Word("alternateInteriorAngles"), Word("correspondingAngles")],
            picture: 2865),
        [6107, ChooseFormula] = () => Simple("q6107", [],
            correct: Word("alternateInteriorAngles"), wrong: [Word("twoAlliedAngles"), Word("alternateExteriorAngles"), Word("correspondingAngles")],
            picture: 2866),
        [6108, ChooseFormula] = () => Simple("q6108", [],
            correct: Word("correspondingAngles"), wrong: [Word("twoAlliedAngles"), Word("alternateExteriorAngles"), Word("alternateInteriorAngles")],
            picture: 2867),
        [6109, ChooseFormula] = () => Simple("q6109", [],
            correct: Word("alternateInteriorAngles"), wrong: [Word("twoAlliedAngles"), Word("alternateExteriorAngles"), Word("correspondingAngles")],
            picture: 2868),
        [6110, ChooseFormula] = () => Simple("q6110", [],
            correct: Word("correspondingAngles"), wrong: [Word("twoAlliedAngles"), Word("alternateExteriorAngles"), Word("alternateInteriorAngles")],
            picture: 2869),
        [6111, ChooseFormula] = () => Simple("q6111", [L(40, 71, 10), Is("@x0@+5")], correct: "#@x0@/2#", wrong: ["#(@x1@+5)/2#", "#@x0@#", "#(@x1@+5)#"],
            picture: 2870, labels: ["##m", "##n", "##(2x + 5)^\\circ", "##@x1@^\\circ"]),
        [6112, ChooseFormula] = () => Simple("q6112", [L(110, 141, 10), Is("@x0@+5")],
            correct: "#(@x1@-15)/2#", wrong: ["#(@x1@+15)/2#", "#@x1@-15#", "#@x1@+15#"],
            picture: 2871, labels: ["##m", "##n", "##(2x + 15)^\\circ", "##@x1@^\\circ"]),
        [6113, ChooseFormula] = () => Simple("q6113", [], correct: "#60#", wrong: ["#20#", "#40#", "#110#"],
            picture: 2872, labels: ["##m", "##n", "##(2x - 10)^\\circ", "##(x + 50)^\\circ"]),
        [6114, ChooseFormula] = () => Simple("q6114", [L(120, 161, 20)], correct: "#@x0@/2#", wrong: ["#@x0@#", "#@x0@/2+10#", "#@x0@/2-10#"],
            picture: 2873, labels: ["##m", "##n", "##(2x)^\\circ", "##@x0@^\\circ"]),
        [6115, ChooseFormula] = () => Simple("q6115", [L(10, 21, 10)], correct: "#@x0@#", wrong: ["#@x0@+10#", "#@x0@-10#", "#@x0@/5#"],
            picture: 2874, labels: ["##m", "##n", "##(2x + @x0@)^\\circ", "##3x^\\circ"]),
        [6116, ChooseFormula] = () => Simple("q6116", [L(20, 41, 10), L(50, 71, 10), L(2, 10), Is("@x0@+@x2@"), Is("@x1@+@x2@")],
            correct: "#(@x4@-@x3@+180)/5#", wrong: ["#((@x4@-@x3@+180)/5)+4#", "#((@x4@-@x3@+180)/5)+8#", "#((@x4@-@x3@+180)/5)-4#"],
            picture: 2875, labels: ["##m", "##n", "##(2x + @x3@)^\\circ", "##(3x - @x4@)^\\circ"]),
        [6117, ChooseFormula] = () => Simple("q6117", [L(2, 5), Is("10-@x0@"), L(170, 210, 10), L(30, 51, 10), Is("@x2@-@x0@*(@x2@+@x3@)/10")],
            correct: "#(@x2@+@x3@)/10#", wrong: ["#((@x2@+@x3@)/10)+1#", "#((@x2@+@x3@)/10)+2#", "#((@x2@+@x3@)/10)-1#"],
            picture: 2876, labels: ["##m", "##n", "##(@x2@ - @x0@x)^\\circ", "##(@x1@x - @x3@)^\\circ"]),
    };
}
