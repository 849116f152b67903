namespace Vantoq.Stock;

public sealed partial class MainBelvor2
{
    /// <summary>Grade 9.</summary>
    static readonly Section Grade9 = new()
    {
        // Variance, standard deviation
        [6392, ChooseFormula] = () => Variants(
            Simple("q6392", [L(15, 25), Is("@x0@ - 4"), Is("@x0@ - 1"), Is("@x0@ + 3"), Is("@x0@ + 2")],
                correct: "##6", wrong: ["##\\sqrt{6}", "##7", "##\\sqrt{8}"], labels: ["##@x1@, @x3@, @x0@, @x2@, @x4@"], formulas: true),
            Simple("q6392", [L(15, 25), Is("@x0@ - 2"), Is("@x0@ - 2"), Is("@x0@ + 1"), Is("@x0@ + 3")],
                correct: "##3", wrong: ["##\\sqrt{3}", "##4", "##\\sqrt{2}"], labels: ["##@x1@, @x3@, @x0@, @x2@, @x4@, @x0@"], formulas: true)),
        [6393, ChooseFormula] = () => Variants(
            Simple("q6393", [L(15, 25), Is("@x0@ - 4"), Is("@x0@ - 1"), Is("@x0@ + 3"), Is("@x0@ + 2")],
                correct: "##\\sqrt{6}", wrong: ["##6", "##7", "##\\sqrt{8}"], labels: ["##@x1@, @x3@, @x0@, @x2@, @x4@"], formulas: true),
            Simple("q6393", [L(15, 25), Is("@x0@ - 2"), Is("@x0@ - 2"), Is("@x0@ + 1"), Is("@x0@ + 3")],
                correct: "##\\sqrt{3}", wrong: ["##3", "##4", "##\\sqrt{2}"], labels: ["##@x1@, @x3@, @x0@, @x2@, @x4@, @x0@"], formulas: true)),
        [6394, ChooseFormula] = () => Simple("q6394",
            [L(5, 20), L(5, 20), L(5, 20), L(5, 20), L(5, 20), Is("#((@x0@ + @x1@ + @x2@ + @x3@ + @x4@)/5)##Round(0.01)"), Is("#@x5@^2##Round(0.01)"),
                Is("#@x0@^2#"), Is("#@x1@^2#"), Is("#@x2@^2#"), Is("#@x3@^2#"), Is("#@x4@^2#"), Is("#((@x7@ + @x8@ + @x9@ + @x10@ + @x11@)/5)##Round(0.01)"),
                Is("#@x12@ - @x6@##Round(0.01)"), Is("#((@x0@ + @x1@ + @x2@ + @x3@ + @x4@)/5)##Round(0.01)"), Is("#@x12@ - @x14@##Round(0.01)"),
                Is("#@x6@ - @x14@##Round(0.01)"), Is("#@x12@ + @x6@##Round(0.01)")],
            correct: "##@x13@", wrong: ["##@x17@", "##@x15@", "##@x16@"], labels: ["##@x1@, @x3@, @x0@, @x2@, @x4@"], formulas: true),
        [6395, ChooseFormula] = () => Simple("q6395", [L(5, 9), L(9, 13), L(16, 20), Is("16-(@x0@+@x1@+@x2@)%4"),
                Is("#((@x0@ + @x1@ + @x2@ + @x3@ )/4)##Round(0.01)"), Is("#@x4@^2#"), Is("#@x0@^2#"), Is("#@x1@^2#"), Is("#@x2@^2#"), Is("#@x3@^2#"),
                Is("#((@x6@ + @x7@ + @x8@ + @x9@)/4)##Round(0.01)"), Is("#@x10@ - @x5@##Round(0.01)"), Is("#((@x0@ + @x1@ + @x2@ + @x3@)/4)##Round(0.01)"),
                Is("#@x10@ - @x12@##Round(0.01)"), Is("#@x5@ - @x12@##Round(0.01)"), Is("#@x10@ + @x5@##Round(0.01)")],
            correct: "##\\sqrt{@x11@}", wrong: ["##\\sqrt{@x14@}", "##\\sqrt{@x15@}", "##\\sqrt{@x13@}"], labels: ["##@x1@, @x3@, @x0@, @x2@"], formulas: true),
        [6396, ChooseFormula] = () => Simple("q6396", [L(1, 4), L(10, 18), L(40, 50), L(100, 120),
                Is("#(@x0@+@x1@*2+@x2@*3+@x3@*4)/(@x0@+@x1@+@x2@+@x3@)#"), Is("#(@x0@+@x1@*4+@x2@*9+@x3@*16)/(@x0@+@x1@+@x2@+@x3@)#"), Is("#@x4@^2#"),
                Is("#@x5@-@x6@##Round(0.01)").RoundedUp(), Is("#@x5@+@x6@##Round(0.01)").RoundedUp(),
                Is("#@x5@-@x4@##Round(0.01)").RoundedUp(), Is("#@x5@+@x4@##Round(0.01)").RoundedUp()],
            correct: "##@x7@", wrong: ["##@x8@", "##@x9@", "##@x10@"],
            picture: 3093, labels: ["##", Word("q6396_1"), Word("q6396_2"), "##1", "##@x0@", "##2", "##@x1@", "##3", "##@x2@", "##4", "##@x3@"],
            formulas: true),
        [6398, ChooseFormula] = () => Variants(
            Simple("q6398_1", [L(15, 25, 2), L(20, 25, 2), L(26, 35, 2), L(35, 43, 2), L(45, 50, 2), L(2, 3, 2),
                    Is("#(@x0@ + @x1@)/@x5@#"), Is("#(@x0@ + @x2@)/@x5@#"), Is("#(@x0@ + @x3@)/@x5@#"), Is("#(@x0@ + @x4@)/@x5@#"),
                    Is("#(@x1@+@x2@+@x3@+@x4@)/4#"), Is("#@x10@^2#"), Is("#@x1@^2#"), Is("#@x2@^2#"), Is("#@x3@^2#"), Is("#@x4@^2#"),
                    Is("#(@x12@+@x13@+@x14@+@x15@)/4 - @x11@#"), Is("#@x16@-@x11@##Round(0.01)"), Is("#@x16@+@x11@##Round(0.01)")],
                correct: "##@x10@", wrong: ["##@x16@", "#@x10@+@x0@#", "#(@x10@+@x0@)/@x5@#"],
                labels: ["##@x6@, @x7@, @x8@, @x9@", "##y = @x5@x - @x0@"], formulas: true),
            Simple("q6398_2", [L(15, 25, 2), L(20, 25, 2), L(26, 35, 2), L(35, 43, 2), L(45, 50, 2), L(2, 3, 2),
                    Is("#(@x0@ + @x1@)/@x5@#"), Is("#(@x0@ + @x2@)/@x5@#"), Is("#(@x0@ + @x3@)/@x5@#"), Is("#(@x0@ + @x4@)/@x5@#"),
                    Is("#(@x1@+@x2@+@x3@+@x4@)/4#"), Is("#@x10@^2#"), Is("#@x1@^2#"), Is("#@x2@^2#"), Is("#@x3@^2#"), Is("#@x4@^2#"),
                    Is("#(@x12@+@x13@+@x14@+@x15@)/4 - @x11@#"), Is("#@x16@-@x11@##Round(0.01)"), Is("#@x16@+@x11@##Round(0.01)")],
                correct: "##\\sqrt{@x16@}", wrong: ["##@x10@", "##@x16@", "##\\sqrt{@x18@}"],
                labels: ["##@x6@, @x7@, @x8@, @x9@", "##y = @x5@x - @x0@"], formulas: true)),
        [6399, ChooseFormula] = () => Variants(
            Simple("q6399_1", [L(15, 25, 4), L(20, 25, 4), L(26, 35, 4), L(35, 43, 4), L(45, 53, 4), L(2, 3, 2),
                    Is("#(@x0@ + @x1@)/@x5@#"), Is("#(@x0@ + @x2@)/@x5@#"), Is("#(@x0@ + @x3@)/@x5@#"), Is("#(@x0@ + @x4@)/@x5@#"),
                    Is("#(@x6@+@x7@+@x8@+@x9@)/4#"), Is("#@x10@^2#"), Is("#@x6@^2#"), Is("#@x7@^2#"), Is("#@x8@^2#"), Is("#@x9@^2#"),
                    Is("#(@x12@+@x13@+@x14@+@x15@)/4 - @x11@#"), Is("#@x16@-@x11@##Round(0.01)"), Is("#@x16@+@x11@##Round(0.01)")],
                correct: "##@x10@", wrong: ["##@x16@", "#@x10@*@x5@#", "#@x10@*@x5@-@x0@#"],
                labels: ["##@x3@, @x1@, @x4@, @x2@", "##y = @x5@x - @x0@"], formulas: true),
            Simple("q6399_2", [L(15, 25, 4), L(20, 25, 4), L(26, 35, 4), L(35, 43, 4), L(45, 53, 4), L(2, 3, 2),
                    Is("#(@x0@ + @x1@)/@x5@#"), Is("#(@x0@ + @x2@)/@x5@#"), Is("#(@x0@ + @x3@)/@x5@#"), Is("#(@x0@ + @x4@)/@x5@#"),
                    Is("#(@x6@+@x7@+@x8@+@x9@)/4#"), Is("#@x10@^2#"), Is("#@x6@^2#"), Is("#@x7@^2#"), Is("#@x8@^2#"), Is("#@x9@^2#"),
                    Is("#(@x12@+@x13@+@x14@+@x15@)/4 - @x11@#"), Is("#@x16@-@x11@##Round(0.01)"), Is("#@x16@+@x11@##Round(0.01)")],
                correct: "##\\sqrt{@x16@}", wrong: ["##@x16@", "##@x10@", "##\\sqrt{@x18@}"],
                labels: ["##@x3@, @x1@, @x4@, @x2@", "##y = @x5@x - @x0@"], formulas: true)),
        [6400, ChooseFormula] = () => Simple("q6400", [L(2, 6), L(3, 7), Is("@x0@ * @x1@"), L(40, 75, 5), L(200, 280),
                Is("#(-@x0@/@x2@) + @x3@##Round(0.01)"), Is("#(@x0@/@x2@) + @x3@##Round(0.01)"), Is("#@x3@-@x0@#"), Is("#(-@x0@/@x2@)##Round(0.01)")],
            correct: "@x5@", wrong: ["@x6@", "@x7@", "@x8@"], labels: ["##@x2@", "##km/h", "##y = x - @x3@", "##(-@x0@)"], formulas: true),
        [6401, ChooseFormula] = () => Simple("q6401", [L(2, 5), L(5), Is("@x0@ * @x1@"), L(40, 75, 5), L(300, 481, 60), Is("#(-@x0@/@x2@)#"), Is("#@x5@^2#"),
                Is("#(@x4@/@x2@) - @x6@##Round(0.01)"), Is("#(-@x4@/@x2@) - @x6@##Round(0.01)"), Is("#(@x4@/@x2@) + @x6@##Round(0.01)"), Is("#@x4@/@x2@#")],
            correct: "\\sqrt{@x7@}", wrong: ["\\sqrt{@x10@}", "@x7@", "@x10@"], labels: ["##@x2@", "##km/h", "##y = x - @x3@", "##(-@x0@)"], formulas: true),
    };
}
