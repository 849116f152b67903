namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 7, proportion.</summary>
    static readonly Section Grade7Proportion = new()
    {
        // Showing proportion
        [5339, ChooseFormula, Write] = () => Simple("q5339", [L(5, 11), L(4, 11), Is("#@x1@/@x0@##Round(0.01)"), Is("#@x0@/2##Round")], correct: "#@x1@#",
            wrong: ["#@x2@#", "#@x0@*@x1@#", "##\\frac{1}{@x1@}"], picture: 2457, labels: ["##x", "##y", "##2", "##3", "##4", "##@x0@", "#2*@x1@#",
            "#3*@x1@#", "#4*@x1@#", "##a"]),
        [5345, ChooseFormula] = () => Simple("q5345", [L(5, 11), L(4, 11), Is("#@x1@/@x0@##Round(0.01)"), Is("#@x0@/2##Round")], correct: "##y = @x1@x",
            wrong: ["##x = @x1@y", "##y = \\frac{1}{@x1@}x", "##\\frac{x}{y} = @x0@"], picture: 2457, labels: ["##x", "##y", "##1", "##2", "##3", "##@x0@",
            "#1*@x1@#", "#2*@x1@#", "#3*@x1@#", "##a"]),
        [5346, Choose, Write] = () => Simple("q5346", [L(5, 11), L(4, 11), Is("#@x1@/@x0@##Round(0.01)"), Is("#@x0@/2##Round")], correct: "#@x0@*@x1@#",
            wrong: ["#@x2@#", "#@x0@*(@x1@-1)#", "#@x0@*(@x1@+1)#"], picture: 2457, labels: ["##x", "##y", "##1", "##2", "##3", "##@x0@", "#1*@x1@#",
            "#2*@x1@#", "#3*@x1@#", "##a"]),
        [5360, ChooseFormula] = () => Simple("q5360", [L(5, 11), L(3, 11), Is("#@x1@/@x0@##Round(0.01)"), Is("#@x1@/2##Round")],
            correct: "##\\frac{1}{@x1@}", wrong: ["#@x1@#", "#(2*@x1@)-2#", "##\\frac{1}{@x3@}"], picture: 2457, labels: ["##x", "##y", "#1*@x1@#",
            "#2*@x1@#", "#3*@x1@#", "#@x0@*@x1@#", "##1", "##2", "##3", "##a"]),
        [5361, ChooseFormula] = () => Simple("q5361", [L(5, 11), L(3, 11), Is("#@x1@/@x0@##Round(0.01)"), Is("#@x0@/2##Round")],
            correct: "##y = \\frac{1}{@x1@}x", wrong: ["##y = @x1@x", "##y = x + @x1@", "##y = \\frac{@x1@}{x}"], picture: 2457, labels: ["##x", "##y",
            "#1*@x1@#", "#2*@x1@#", "#3*@x1@#", "#@x0@*@x1@#", "##1", "##2", "##3", "##a"]),
        [5362, Choose, Write] = () => Simple("q5362", [L(5, 11), L(3, 11), Is("#@x1@/@x0@##Round(0.01)"), Is("#@x0@/2##Round")], correct: "#@x0@#",
            wrong: ["#@x1@#", "#@x0@-1#", "#@x0@+1#"], picture: 2457, labels: ["##x", "##y", "#1*@x1@#", "#2*@x1@#", "#3*@x1@#", "#@x0@*@x1@#", "##1",
            "##2", "##3", "##a"]),
        [5363, Choose] = () => Variants(
            Simple("q5363_1", [Prime(3, 7), L(1, 3), Is("#@x1@/@x0@#"), Is("#@x0@/2##Round")], correct: Word("q5363_12"), wrong: [Word("q5363_11"),
                Word("q5363_13"), Word("q5363_14")], picture: 2475, labels: ["##x", "##y", "#2*@x1@#", "#2*(@x1@+1)#", "#2*(@x1@+2)#", "#(2*@x1@)*(@x0@/2)#",
                "#(2*(@x1@+1))*(@x0@/2)#", "#(2*(@x1@+2))*(@x0@/2)#"]),
            Simple("q5363_2", [L(2, 6), L(2, 6), Is("#@x1@/@x0@#"), Is("#@x0@/2##Round")], correct: Word("q5363_12"), wrong: [Word("q5363_11"),
                Word("q5363_13"), Word("q5363_14")], picture: 2475, labels: ["##x", "##y", "#@x0@#", "#(@x0@+1)#", "#(@x0@+2)#", "#@x0@*@x1@#",
                "#(@x0@+1)*@x1@#", "#(@x0@+2)*@x1@#"]),
            Simple("q5363_3", [L(2, 6), L(2, 6), L(1, 4), Is("#@x0@/2##Round")], correct: Word("q5363_11"), wrong: [Word("q5363_12"), Word("q5363_13"),
                Word("q5363_14")], picture: 2475, labels: ["##x", "##y", "#@x0@#", "#(@x0@+1)#", "#(@x0@+2)#", "#@x0@*@x1@-@x2@#", "#(@x0@+1)*@x1@-@x2@#",
                "#(@x0@+2)*@x1@-@x2@#"]),
            Simple("q5363_4", [L(3, 6), L(1, 3), Is("#@x1@/@x0@#"), Is("#@x0@/2##Round")], correct: Word("q5363_11"), wrong: [Word("q5363_12"),
                Word("q5363_13"), Word("q5363_14")], picture: 2475, labels: ["##x", "##y", "#2*@x1@#", "#2*(@x1@+1)#", "#2*(@x1@+2)#",
                "#(2*@x1@)*((@x0@)/2)#", "#(2*(@x1@+1))*((@x0@+1)/2)#", "#(2*(@x1@+2))*((@x0@-1)/2)#"])),
        [5372, ChooseFormula] = () => Variants(
            Simple("q5372_1", [Prime(3, 7), L(1, 3), Is("#@x1@/@x0@#"), Is("#@x0@/2##Round")], correct: "##\\frac{@x0@}{2}", wrong: ["##@x0@",
                "##\\frac{2}{@x0@}", Word("q5372_11")], picture: 2475, labels: ["##x", "##y", "#2*@x1@#", "#2*(@x1@+1)#", "#2*(@x1@+2)#",
                "#(2*@x1@)*(@x0@/2)#", "#(2*(@x1@+1))*(@x0@/2)#", "#(2*(@x1@+2))*(@x0@/2)#"]),
            Simple("q5372_2", [L(2, 6), L(2, 6), Is("#@x1@/@x0@#"), Is("#@x0@/2##Round")], correct: "##@x1@", wrong: ["#@x1@+@x0@#", Word("q5372_11"),
                "##\\frac{1}{@x0@}"], picture: 2475, labels: ["##x", "##y", "#@x0@#", "#(@x0@+1)#", "#(@x0@+2)#", "#@x0@*@x1@#", "#(@x0@+1)*@x1@#",
                "#(@x0@+2)*@x1@#"]),
            Simple("q5372_3", [L(2, 6), L(2, 6), L(1, 4), Is("#@x0@/2##Round")], correct: Word("q5372_11"), wrong: ["#@x1@ - @x2@#", "##@x1@",
                "##\\frac{1}{@x0@}"], picture: 2475, labels: ["##x", "##y", "#@x0@#", "#(@x0@+1)#", "#(@x0@+2)#", "#@x0@*@x1@-@x2@#", "#(@x0@+1)*@x1@-@x2@#",
                "#(@x0@+2)*@x1@-@x2@#"]),
            Simple("q5372_4", [L(3, 6), L(1, 3), Is("#@x1@/@x0@#"), Is("#@x0@/2##Round")], correct: Word("q5372_11"), wrong: ["##\\frac{@x0@}{2}", "##@x0@",
                "##\\frac{2}{@x0@}"], picture: 2475, labels: ["##x", "##y", "#2*@x1@#", "#2*(@x1@+1)#", "#2*(@x1@+2)#", "#(2*@x1@)*((@x0@)/2)#",
                "#(2*(@x1@+1))*((@x0@+1)/2)#", "#(2*(@x1@+2))*((@x0@-1)/2)#"])),

        // Inverse proportion
        [5376, ChooseFormula, Write] = () => Simple("q5376", [L(2, 4), L(5, 7), Is("#@x0@*@x0@*@x1@*@x1@#"), Is("#@x0@/2##Round")], correct: "#@x2@#",
            wrong: ["#@x1@*@x1@#", "#@x0@*@x0@#", "##\\frac{1}{@x2@}"], picture: 2480, labels: ["##x", "##y", "#@x0@#", "#@x0@*@x0@#", "#@x1@*@x1@#",
            "#@x0@*@x0@*@x1@#", "#@x0@*@x1@*@x1@#", "#@x1@*@x1@#", "#@x0@*@x0@#", "##a"]),
        [5377, ChooseFormula] = () => Simple("q5377", [L(2, 4), L(5, 7), Is("#@x0@*@x0@*@x1@*@x1@#"), Is("#@x0@/2##Round")],
            correct: "##y =\\frac{@x2@}{x}", wrong: ["##y = @x2@x", "##x = @x2@y", "##x =\\frac{y}{@x2@}", "##y =\\frac{x}{@x2@}"], picture: 2480,
            labels: ["##x", "##y", "#@x0@#", "#@x0@*@x0@#", "#@x1@*@x1@#", "#@x0@*@x0@*@x1@#", "#@x0@*@x1@*@x1@#", "#@x1@*@x1@#", "#@x0@*@x0@#", "##a"]),
        [5378, Choose, Write] = () => Simple("q5378", [L(2, 4), L(5, 7), Is("#@x0@*@x0@*@x1@*@x1@#"), Is("#@x0@/2##Round")], correct: "#@x1@#",
            wrong: ["#@x0@*@x1@#", "#@x2@#", "#@x0@#"], picture: 2480, labels: ["##x", "##y", "#@x0@#", "#@x0@*@x0@#", "#@x1@*@x1@#", "#@x0@*@x0@*@x1@#",
            "#@x0@*@x1@*@x1@#", "#@x1@*@x1@#", "#@x0@*@x0@#", "##a"]),
        [5391, Choose] = () => Variants(
            Simple("q5391_1", [L(4, 16, 2)], correct: Word("q5363_13"), wrong: [Word("q5363_11"), Word("q5363_12"), Word("q5363_14")], picture: 2483,
                labels: ["##xy = @x0@"]),
            Simple("q5391_2", [L(4, 16, 2)], correct: Word("q5363_12"), wrong: [Word("q5363_11"), Word("q5363_13"), Word("q5363_14")], picture: 2483,
                labels: ["##y - x = 0"]),
            Simple("q5391_3", [L(4, 16, 2)], correct: Word("q5363_12"), wrong: [Word("q5363_11"), Word("q5363_13"), Word("q5363_14")], picture: 2483,
                labels: ["##x - y = 0"]),
            Simple("q5391_4", [L(4, 16)], correct: Word("q5363_11"), wrong: [Word("q5363_12"), Word("q5363_13"), Word("q5363_14")], picture: 2483,
                labels: ["##y = x + @x0@ "])),
    };
}
