/*
 * Holds the Grade 4 questions on units of time, length, mass and capacity, and on perimeter and
 * area, each built by a lambda when its entry is invoked. Unit questions multiply or divide one
 * variable by a conversion factor, and their wrong answers apply other factors to the same
 * variable. Perimeter and area questions offer each other's formulas as wrong answers. Three
 * perimeter questions go through BoxesWhere, which is given a condition and an example in place of
 * a fixed answer.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Questions 3132 and 3134 divide, so x0 has to be a multiple of 100 or 1000 for a whole
    /// result: 700 gives 7 and 95000 gives 95. In 3145 the label with x0 * 4 changes place between
    /// the variants, and the correct pupil changes with it. The examples in 3150 to 3152 have to
    /// meet their own conditions, as 16 does between 14 and 18. In 3155 and 3156 x0 is the longer
    /// side, but in 3158 it is the shorter, so the subtraction is turned round to stay positive.
    /// The answer to 3161 is a fixed 10 that uses neither variable.
    /// </summary>
    static readonly Section Grade4Measurement = new()
    {
        // Units of time
        [3138, Choose, Write] = () => Simple("q3138", [L(3, 10)], correct: "@x0@ * 60", wrong: ["(@x0@ * 12)", "(@x0@ * 24)", "(@x0@ * 7)"]),
        [3139, Choose, Write] = () => Simple("q3139", [L(3, 10)], correct: "@x0@ * 7", wrong: ["(@x0@ * 12)", "(@x0@ * 24)", "(@x0@ * 60)"], picture: 1434),

        // Units of length
        [3132, Choose, Write] = () => Simple("q3132", [L(100, 1000, 100)],
            correct: "@x0@ / 100", wrong: ["@x0@ * 10", "@x0@ * 1000", "@x0@ / 10", "@x0@ * 100", "@x0@ / 1000"]),
        [3134, Choose, Write] = () => Simple("q3134", [L(90000, 120000, 1000)],
            correct: "@x0@ / 1000", wrong: ["@x0@ * 10", "@x0@ * 1000", "@x0@ / 10", "@x0@ * 100", "@x0@ / 100"], picture: 1430),

        // Units of mass
        [3136, Choose, Write] = () => Simple("q3136", [L(1, 6)],
            correct: "@x0@ * 1000", wrong: ["@x0@ * 10", "@x0@ / 1000", "@x0@ / 10", "@x0@ * 100", "@x0@ / 100"], picture: 1432),

        // Units of capacity
        [3137, Choose, Write] = () => Simple("q3137", [L(2, 8)],
            correct: "@x0@ * 1000", wrong: ["@x0@ * 10", "@x0@ / 1000", "@x0@ / 10", "@x0@ * 100", "@x0@ / 100"], picture: 1433),

        // Perimeter
        [3145, Either] = () => Variants(
            Simple("q3145_1", [L(20, 70, 10)], correct: Word("pupilName5"), wrong: [Word("pupilName6")],
                picture: 1436, labels: ["#@x0@# cm", "#@x0@ * 4#", "#@x0@ * 2#"]),
            Simple("q3145_2", [L(20, 70, 10)], correct: Word("pupilName6"), wrong: [Word("pupilName5")],
                picture: 1436, labels: ["#@x0@# cm", "#@x0@ * 2#", "#@x0@ * 4#"])),
        [3148, Choose, Write] = () => Simple("q3148", [L(20, 40)],
            correct: "#@x0@ * 4#", wrong: ["#@x0@ * 2#", "#@x0@#", "#@x0@ * 6#"], picture: 1437, labels: ["#@x0@# cm"]),
        [3150, FillWhere] = () => BoxesWhere("q3150", 463, boxes: 1, [L(16)], condition: "##@b0@ >= 14!@b0@ <= 18", example: "##@x0@"),
        [3151, FillWhere] = () => BoxesWhere("q3151", 464, boxes: 1, [L(20)], condition: "##@b0@ >= 19!@b0@ <= 22", example: "##@x0@"),
        [3152, FillWhere] = () => BoxesWhere("q3152", 465, boxes: 1, [L(18)], condition: "##@b0@ >= 16!@b0@ <= 19", example: "##@x0@"),
        [3153, Choose, Write] = () => Simple("q3153", [L(25, 45), L(10, 25)],
            correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#(@x0@ * 4) + (@x1@ * 4)#", "#@x0@ * @x1@#", "#@x0@ + @x1@#"],
            picture: 1441, labels: ["#@x0@# cm", "#@x1@# cm"]),

        // Area
        [3154, Choose, Write] = () => Simple("q3154", [L(50, 100, 5)],
            correct: "#(@x0@ * @x0@)#", wrong: ["#(@x0@ * 2)#", "#@x0@ * 4#", "#(@x0@ * @x0@) + @x0@#"], picture: 1442),
        [3155, Choose, Write] = () => Simple("q3155", [L(5, 9), L(2, 5)],
            correct: "#(@x0@ * @x1@)#", wrong: ["#(@x0@ * 2) + (@x1@ * 2)#", "#@x0@ + @x1@#", "#@x0@ - @x1@#"],
            picture: 1445, labels: ["#@x0@# cm", "#@x1@# cm"]),
        [3156, Choose, Write] = () => Simple("q3156", [L(5, 9), L(2, 5)],
            correct: "#(@x0@ * @x1@)#", wrong: ["#(@x0@ * 2) + (@x1@ * 2)#", "#@x0@ + @x1@#", "#@x0@ - @x1@#"],
            picture: 1446, labels: ["#@x0@# cm", "#@x1@# cm"]),
        [3157, Choose, Write] = () => Simple("q3157", [L(3, 10)],
            correct: "#(@x0@ * @x0@)#", wrong: ["#(@x0@ * 4)#", "#@x0@ * 2#", "#@x0@ * 6#"], picture: 1447, labels: ["#@x0@# cm"]),
        [3158, Choose, Write] = () => Simple("q3158", [L(2, 5), L(5, 9)],
            correct: "#(@x0@ * @x1@)#", wrong: ["#(@x0@ * 2) + (@x1@ * 2)#", "#@x0@ + @x1@#", "#@x1@ - @x0@#"],
            picture: 1448, labels: ["#@x0@# cm", "#@x1@# cm"]),
        [3161, Choose, Write] = () => Simple("q3161", [L(2, 5), L(5, 9)], correct: "10", wrong: ["9", "11", "12"], picture: 1451),
    };
}
