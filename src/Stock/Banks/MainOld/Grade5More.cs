using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>Grade 5, units with few questions.</summary>
    static readonly Section Grade5More = new()
    {
        // Place value
        [6, Choose] = () => new SymbolicValue(),
        [10, Choose] = () => new AnalyticValue(),

        // Negative numbers
        [2, Choose] = () => new NumbersLine(),

        // First review
        [804, Choose] = () => Simple("q804", [], correct: "(-3,3)", wrong: ["(3,-3)", "(-3,-3)", "(3,3)"], picture: 326),
        [878, Either] = () => Simple("q878", [], correct: "3", wrong: ["1"], picture: 347),

        // Whole numbers times fractions
        [369, ChooseFormula] = () => Fraction("q369", [F(L(10000, 70000, 10000), 0, 1), F(0, 1, 4), F(100, 0, 1), F(200, 0, 1), F(300, 0, 1)],
            correct: "#@f0@ * @f1@# JD", wrong: ["#@f0@ * @f1@,r0 + @f2@# JD", "#@f0@ * @f1@,r0 - @f2@# JD",
                "#@f0@ * @f1@,r0 + @f3@# JD", "#@f0@ * @f1@,r0 - @f3@# JD", "#@f0@ * @f1@,r0 + @f4@# JD"]),
        [370, Choose] = () => Simple("q370", [L(200, 500, 4)],
            correct: "#3 * (@x0@ / 4)# mL",
            wrong: ["#3 * (@x0@ / 4) + 5# mL", "#3 * (@x0@ / 4) - 5# mL", "#3 * (@x0@ / 4) + 3# mL", "#3 * (@x0@ / 4) + 2# mL", "#3 * (@x0@ / 4) - 2# mL"],
            picture: 109),
        [371, Choose, Write] = () => Simple("q371", [L(11, 30, 6)],
            correct: "#4 * (@x0@ / 6)#",
            wrong: ["#4 * (@x0@ / 6) + 1#", "#4 * (@x0@ / 6) - 1#", "#4 * (@x0@ / 6) + 2#", "#4 * (@x0@ / 6) - 2#", "#4 * (@x0@ / 6) - 3#"]),
        [372, Choose] = () => Simple("q372", [L(80, 161, 10)],
            correct: "#2 * (@x0@ / 10)# cm", wrong: ["#2 * (@x0@ / 10) + 5# cm", "#2 * (@x0@ / 10) - 5# cm",
                "#2 * (@x0@ / 10) + 2# cm", "#2 * (@x0@ / 10) - 2# cm", "#2 * (@x0@ / 10) - 3# cm"]),
        [373, Choose] = () => Simple("q373", [L(2, 10)],
            correct: "#3 * ((@x0@ * 1000) / 10)# m", wrong: ["#3 * ((@x0@ * 100) / 10)# m", "#3 * ((@x0@ * 10) / 10)# m",
                "#2 * ((@x0@ * 1000) / 10)# m", "#2 * ((@x0@ * 100) / 10)# m", "#5 * ((@x0@ * 1000) / 10)# m"]),
        [374, Choose] = () => Simple("q374", [L(60, 150, 6)],
            correct: "#(4 * (@x0@ / 6)) * (2 * (@x0@ / 6))# cm²", wrong: ["#(4 * (@x0@ / 6) + 5) * (2 * (@x0@ / 6))# cm²",
                "#(4 * (@x0@ / 6)) * (2 * (@x0@ / 6) - 2)# cm²", "#(4 * (@x0@ / 6)) * (2 * (@x0@ / 6) + 2)# cm²",
                "#(4 * (@x0@ / 6) - 2) * (2 * (@x0@ / 6))# cm²", "#(4 * (@x0@ / 6)) * (2 * (@x0@ / 6) + 3)# cm²"]),
        [391, Choose] = () => Fraction("q391", [F(L(10000, 70000, 10000), 0, 1), F(0, 1, 4), F(100, 0, 1), F(200, 0, 1), F(300, 0, 1)],
            correct: "#@f0@ * @f1@,r0 * @f1@# JD", wrong: ["#@f0@ * @f1@,r0 * @f1@,r1 + @f2@# JD", "#@f0@ * @f1@,r0 * @f1@,r1 - @f2@# JD",
                "#@f0@ * @f1@,r0 * @f1@,r1 - @f3@# JD", "#@f0@ * @f1@,r0 * @f1@,r1 + @f3@# JD", "#@f0@ * @f1@,r0 * @f1@,r1 + @f4@# JD"]),
        [393, Choose] = () => Fraction("q393", [F(L(200, 400, 3), 0, 1), F(0, 1, 6), F(0, 1, 3), F(1, 0, 1), F(2, 0, 1), F(3, 0, 1)],
            correct: "#@f1@ + @f2@,@f0@ / r0,r1 * @f2@# g", wrong: ["#@f1@ + @f2@,@f0@ / r0,r1 * @f2@,r2 + @f3@# g",
                "#@f1@ + @f2@,@f0@ / r0,r1 * @f2@,r2 - @f3@# g", "#@f1@ + @f2@,@f0@ / r0,r1 * @f2@,r2 - @f4@# g",
                "#@f1@ + @f2@,@f0@ / r0,r1 * @f2@,r2 + @f4@# g", "#@f1@ + @f2@,@f0@ / r0,r1 * @f2@,r2 + @f5@# g"]),
        [394, Choose] = () => Fraction("q394", [F(L(2000, 5000, 8), 0, 1), F(0, 1, 3), F(0, 1, 2), F(0, 1, 2), F(10, 0, 1), F(20, 0, 1), F(30, 0, 1)],
            correct: "#@f1@ + @f2@,r0 + @f3@,@f0@ / r1,r2 * @f2@# JD", wrong: ["#@f1@ + @f2@,r0 + @f3@,@f0@ / r1,r2 * @f2@,r3 + @f4@# JD",
                "#@f1@ + @f2@,r0 + @f3@,@f0@ / r1,r2 * @f2@,r3 - @f4@# JD", "#@f1@ + @f2@,r0 + @f3@,@f0@ / r1,r2 * @f2@,r3 + @f5@# JD",
                "#@f1@ + @f2@,r0 + @f3@,@f0@ / r1,r2 * @f2@,r3 - @f5@# JD", "#@f1@ + @f2@,r0 + @f3@,@f0@ / r1,r2 * @f2@,r3 + @f6@# JD"]),
    };
}
