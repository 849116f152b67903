namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 6, area and volume.</summary>
    static readonly Section Grade6AreaAndVolume = new()
    {
        // Angles of quadrilaterals
        [2503, Choose, Write] = () => Simple("q2503", [L(95, 106), L(80, 90), L(120, 130)], correct: "#360 - (@x0@ + @x1@ + @x2@)#",
            wrong: ["#370 - (@x0@ + @x1@ + @x2@)#", "#350 - (@x0@ + @x1@ + @x2@)#", "#340 - (@x0@ + @x1@ + @x2@)#"], picture: 1029, labels: ["#@x0@#",
            "#@x1@#", "#@x2@#"]),
        [2504, Choose, Write] = () => Simple("q2504", [L(35, 66)], correct: "#@x0@#", wrong: ["#@x0@ + 5#", "#@x0@ - 5#", "#90 - @x0@#"], picture: 1030,
            labels: ["#@x0@#", "##\\angle WZY"], formulas: true),
        [2505, Choose, Write] = () => Simple("q2505", [L(120, 136), L(70, 81)], correct: "#360 - (@x0@ + @x1@ + 90)#", wrong: ["#370 - (@x0@ + @x1@ + 90)#",
            "#350 - (@x0@ + @x1@ + 90)#", "#340 - (@x0@ + @x1@ + 90)#"], picture: 1031, labels: ["#@x0@#", "#@x1@#"]),
        [2506, Choose, Write] = () => Simple("q2506", [L(40, 71)], correct: "#360 - (@x0@ + 90 + 90)#", wrong: ["#370 - (@x0@ + 90 + 90)#",
            "#350 - (@x0@ + 90 + 90)#", "#340 - (@x0@ + 90 + 90)#"], picture: 1032, labels: ["#@x0@#"]),
        [2507, Choose, Write] = () => Simple("q2507", [L(110, 126), L(150, 166), L(60, 71)], correct: "#360 - ((180 - @x0@) + @x1@ + @x2@)#",
            wrong: ["#370 - (@x0@ + @x1@ + @x2@)#", "#350 - ((180 - @x0@) + @x1@ + @x2@)#", "#340 - ((180 - @x0@) + @x1@ + @x2@)#"], picture: 1033,
            labels: ["#@x0@#", "#@x1@#", "#@x2@#"]),
        [2508, Choose, Write] = () => Simple("q2508", [L(40, 56), L(130, 151), L(50, 66)], correct: "#360 - ((180 - @x0@) + @x1@ + @x2@)#",
            wrong: ["#370 - (@x0@ + @x1@ + @x2@)#", "#350 - ((180 - @x0@) + @x1@ + @x2@)#", "#340 - ((180 - @x0@) + @x1@ + @x2@)#"], picture: 1034,
            labels: ["#@x0@#", "#@x1@#", "#@x2@#"]),
        [2509, Choose] = () => Simple("q2509", [L(20, 36), L(35, 51), L(120, 141)], correct: "x = #@l3@#\ny = @l6@", wrong: ["x = #@l3@#\ny = @l7@",
            "x = #@l5@#\ny = @l8@", "x = #@l5@#\ny = @l4@"], picture: 1035, labels: ["#@x0@#", "#@x1@#", "#@x2@#", "#180 - @x2@#", "#180 - @x0@#",
            "#360 - ((180 - @x0@) + @x1@ + @x2@)#", "#360 - ((180 - @x2@) + @x1@ + (180 - @x0@))#", "#180 - ((180 - @x2@) + @x1@ + @x0@)#",
            "#180 - (360 - ((180 - @x0@) + @x1@ + @x2@))#"]),
        [2510, Choose] = () => Simple("q2510", [L(120, 136), L(40, 56), L(120, 136)], correct: "x = #@l4@#\ny = @l3@", wrong: ["x = #@l3@#\ny = @l4@",
            "x = #@l5@#\ny = @l3@", "x = #@l4@#\ny = @l6@"], picture: 1036, labels: ["#@x0@#", "#@x1@#", "#@x2@#", "#180 - @x0@#",
            "#360 - (@x0@ + @x1@ + @x2@)#", "#360 - (@x0@ + @x1@ + @x2@ + 10)#", "#180 - (@x0@ + 10)#"]),
        [2511, Choose] = () => Simple("q2511", [L(100, 116), L(120, 136), L(60, 76)], correct: "a = #@l3@#\nb = @l4@", wrong: ["a = #@l4@#\nb = @l3@",
            "a = #@l5@#\nb = @l6@", "a = #@l6@#\nb = @l5@"], picture: 1037, labels: ["#@x0@#", "#@x1@#", "#@x2@#", "#180 - ((180 - @x0@) + (180 - @x1@))#",
            "#360 - (@x0@ + @x1@ + @x2@)#", "#180 - ((180 - @x0@) + (180 - @x1@) - 10)#", "#360 - (@x0@ + @x1@ + @x2@ + 5)#"]),
        [2512, Choose, Write] = () => Simple("q2512", [L(91, 100, 2), L(20, 36, 2)], correct: "#(360 - (@x0@ + @x1@)) / 2#", wrong: ["#360 - (@x0@ + @x1@)#",
            "#(360 - (@x0@ + @x1@)) / 2 + 10#", "#(360 - (@x0@ + @x1@)) / 2 - 10#"], picture: 1038, labels: ["#@x0@#", "#@x1@#"]),

        // Area of compound shapes
        [2584, Choose, Write] = () => Simple("q2584", [L(2, 10), L(10, 31)], correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#(@x0@ + 1) * @x1@#",
            "#@x0@ * @x1@ * 2#"], picture: 1098, labels: ["#@x0@# cm", "#@x1@# cm"]),
        [2585, Choose, Write] = () => Simple("q2585", [L(10, 31), L(31, 51)], correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#(@x0@ + 1) * @x1@#",
            "#@x0@ * @x1@ * 2#"], picture: 1099, labels: ["#@x0@# cm", "#@x1@# cm"]),
        [2586, Choose, Write] = () => Simple("q2586", [L(2, 6), L(6, 10)], correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#(@x0@ + 1) * @x1@#",
            "#@x0@ * @x1@ * 2#"], picture: 1100, labels: ["#@x0@# m", "#@x1@# m"]),
        [2587, Choose, Write] = () => Simple("q2587", [L(10, 31), L(2, 10)], correct: "#@x0@ * @x1@#", wrong: ["#@x0@ + @x1@#", "#(@x0@ + 1) * @x1@#",
            "#@x0@ * @x1@ * 2#"], picture: 1101, labels: ["#@x0@# m", "#@x1@# m"]),
        [2588, Choose, Write] = () => Simple("q2588", [L(2, 6), L(6, 10)], correct: "#(@x0@ * @x1@) + (@x1@ * @x1@)#", wrong: ["#@x0@ + @x1@ + @x0@ + @x0@#",
            "#@x0@ * @x1@#", "#@x0@ * @x1@ * 2#"], picture: 1102, labels: ["#@x0@# cm", "#@x1@# cm"]),
        [2589, Choose, Write] = () => Simple("q2589", [L(15, 21), L(21, 31), L(10, 15), L(2, 10)], correct: "#(@x0@ * @x1@) - (@x2@ * @x3@)#",
            wrong: ["#@x0@ + @x1@ - (@x2@ + @x3@)#", "#(@x0@ * @x1@) + (@x2@ * @x3@)#", "#@x0@ * @x1@#"], picture: 1103, labels: ["#@x0@# cm", "#@x1@# cm",
            "#@x2@# cm", "#@x3@# cm"]),
        [2590, Choose, Write] = () => Simple("q2590", [Decimal(3, 8, 1), Decimal(4, 10, 1)], correct: "#@x1@#", wrong: ["#@l0@#", "#@x1@ + 0.2#",
            "#@x1@ - 0.2#"], picture: 1104, labels: ["#@x0@ * @x1@#"]),
        [2591, Choose, Write] = () => Simple("q2591", [L(40, 81, 10), L(40, 81, 10), L(10, 31, 10)], correct: "#@x2@ * @x0@#", wrong: ["#@x2@ * @x1@#",
            "#@x1@ * @x0@#", "#(@x0@ + @x1@) * @x2@#"], picture: 1105, labels: ["#@x2@# cm", "#@x0@# cm", "#@x1@# cm"]),
        [2592, Choose, Write] = () => Simple("q2592", [L(60, 91, 10), L(20, 41, 10)], correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 10) * @x1@#",
            "#(@x0@ - 10) * @x1@#", "#(@x0@ + 20) * @x1@#"], picture: 1106),
        [2593, Choose] = () => Simple("q2593", [L(2, 4), Decimal(32, 40, 1), Decimal(20, 28, 1)], correct: "x = #@l3@#\ny = @l4@",
            wrong: ["x = #@l5@#\ny = @l6@", "x = #@l4@#\ny = @l3@", "x = #@l6@#\ny = @l5@"], picture: 1107, labels: ["#@x0@# m", "#@x1@# m", "#@x2@# m",
            "#@x0@ * @x1@#", "#(@x1@ * 2) + (@x2@ * 2)#", "#@x0@ * @x1@#", "#(@x1@) + (@x2@)#"]),
    };
}
