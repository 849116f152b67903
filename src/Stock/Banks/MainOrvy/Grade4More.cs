namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>Grade 4, units with few questions.</summary>
    static readonly Section Grade4More = new()
    {
        // Estimating products
        [3472, Choose] = () => Variants(
            Simple("q3472", [L(100, 1000, 100), L(1, 50), Is("@x0@+@x1@"), L(2, 9)],
                correct: Word("q3472_11"), wrong: [Word("q3472_12"), Word("twoISCorrect"), Word("twoIsWrong")],
                picture: 1669, labels: ["", "", "#@x0@*@x3@#", "#(@x0@+100)*@x3@#"]),
            Simple("q3472", [L(100, 1000, 100), L(1, 50), Is("@x0@+@x1@"), L(2, 9)],
                correct: Word("q3472_12"), wrong: [Word("q3472_11"), Word("twoISCorrect"), Word("twoIsWrong")],
                picture: 1669, labels: ["", "", "#(@x0@+100)*@x3@#", "#@x0@*@x3@#"]),
            Simple("q3472", [L(200, 1000, 100), L(1, 50), Is("@x0@+@x1@"), L(2, 9)],
                correct: Word("twoIsWrong"), wrong: [Word("q3472_11"), Word("q3472_12"), Word("twoISCorrect")],
                picture: 1669, labels: ["", "", "#(@x0@+100)*@x3@#", "#(@x0@-100)*@x3@#"])),

        // Multiplying by one digit
        [3473, Choose] = () => Simple("q3473", [L(2), Is("@x0@"), Is("5-@x0@"), L(2, 5), Is("@x0@*@x2@*10"), Is("@x1@*@x3@"),
                Is("@x0@*10"), Is("@x2@*@x3@*@x1@"), Is("@x3@*@x2@*10"), Is("@x0@*@x1@"), Is("@x2@*10"), Is("@x0@*@x1@*(@x3@-1)")],
            correct: "##@l3@", wrong: ["##@l1@", "##@l0@", "##@l2@"],
            labels: ["##@x4@ × @x5@", "##@x7@ × @x6@", "##@x9@ × @x8@", "##@x10@ × @x11@", "#@x4@*@x5@#"]),
        [3474, Fill] = () => Boxes("q3474", 538, [L(100, 801, 100), L(10, 91, 10), L(1, 10), Is("@x0@+@x1@+@x2@"), L(2, 9)],
            answers: ["#@x3@#", "#@x0@*@x4@#", "#@x1@*@x4@#", "#@x2@*@x4@#", "@x3@*@x4@"], labels: ["#@x4@#", "#@x0@#", "#@x1@#", "#@x2@#", "#@x4@#"]),
        [3475, Either] = () => Variants(
            IsTrue("q3475",
                [L(2, 10), L(2, 10), L(2, 10), L(5, 10), Is("(@x2@*@x3@)%10"), Is("(@x1@*@x3@)%10"), Is("(@x0@*@x3@)%10"), Is("((@x0@*@x3@)-@x6@)/10")],
                answer: false, picture: 1671, labels: ["#@x2@#", "#@x1@#", "#@x0@#", .. Values(3..8)]),
            IsTrue("q3475", [L(2, 10), L(2, 10), L(2, 10), L(5, 10), Is("((@x0@*100)+(@x1@*10)+@x2@)*@x3@"), Is("digit(@x4@, 1)"),
                    Is("digit(@x4@, 10)"), Is("digit(@x4@, 100)"), Is("floor(@x4@ / 1000)")],
                answer: true, picture: 1671, labels: ["#@x2@#", "#@x1@#", "#@x0@#", "#@x3@#", .. Values(5..9)])),
        [3477, Choose] = () => Simple("q3477", [L(5, 9), L(2), L(3, 6), Is("1+@x1@"), Is("1+@x2@"), Is("2+@x2@"), Is("@x0@*@x1@"), Is("@x4@*@x2@*@x3@"),
                Is("@x0@*@x3@"), Is("@x4@*@x2@*@x1@"), Is("@x2@*@x3@*@x0@"), Is("@x1@*@x4@"), Is("@x0@*@x5@"), Is("@x3@*@x4@*@x1@")],
            correct: "##@l3@", wrong: ["##@l1@", "##@l0@", "##@l2@"],
            labels: ["##@x6@ × @x7@", "##@x9@ × @x8@", "##@x10@ × @x11@", "##@x13@ × @x12@", "#@x6@*@x7@#"]),
        [3479, Choose] = () => Simple("q3479", [L(100, 801, 100), L(10, 91, 10), L(1, 10), Is("@x0@+@x1@+@x2@"), L(2, 9)],
            correct: "##@l0@ + @l1@ + @l2@", wrong: ["##@l0@ + @l1@ + @x2@", "##@x0@ + @x1@ + @l2@", "##@l0@ + @x1@ + @x2@"],
            labels: ["#@x0@*@x4@#", "#@x1@*@x4@#", "#@x2@*@x4@#"]),

        // Multiplying by two digits
        [3476, Fill] = () => Boxes("q3476", 539, [L(20, 91, 10), L(10, 91, 10), L(2, 10), L(2, 10)],
            answers: ["#@x0@*@x1@#", "#@x0@*@x3@#", "#@x1@*@x2@#", "#@x3@*@x2@#"], labels: [.. Values(0..4), "#@x0@+@x2@#", "#@x1@+@x3@#"]),
        [3478, Choose] = () => Simple("q3478", [L(10, 31, 10), L(40, 71, 10), L(1, 7), L(1, 4), Is("@x2@+@x3@")],
            correct: "##@l4@ × @l5@ = @l6@", wrong: ["##@l7@ × @l8@ = @l9@", "##@l10@ × @l11@ = @l12@", "##@x0@ × @x1@ = @l13@"],
            picture: 1672, labels: ["#@x0@#", "#@x1@#", "#@x2@#", "#@x4@#", "#@x0@+@x2@#", "#@x1@+@x4@#", "#(@x1@+@x4@)*(@x0@+@x2@)#", "#@x0@+@x1@#",
                "#@x2@+@x4@#", "#(@x1@+@x0@)*(@x4@+@x2@)#", "#@x0@+@x4@#", "#@x1@+@x2@#", "#(@x0@+@x4@)*(@x1@+@x2@)#", "#@x0@*@x1@#"]),

        // Multiples
        [3659, Choose] = () => Simple("q3659", [L(6, 45)], correct: "#@x0@ * 3#", wrong: ["#(@x0@ * 3) + 1#", "#(@x0@ * 3) - 1#", "#(@x0@ * 3) + 2#"],
            labels: ["#@x0@ * 3 - 2#", "#@x0@ * 3 + 2#"]),
        [3664, Choose] = () => Simple("q3664", [L(3, 10), L(4, 11)],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*@x1@-@x0@#", "#@x0@*@x1@+(@x0@/2)##DF", "#@x0@*@x1@+@x0@#"], labels: ["#@x0@*@x1@-1#"]),
    };
}
