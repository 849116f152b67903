namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 6, units with few questions.</summary>
    static readonly Section Grade6More = new()
    {
        // Multiplying fractions
        [5534, ChooseFormula] = () => Fraction("q5534", [F(1, 1..4, L(4, 9, 2)), F(1..4, L(1, 3, 2), 3..5), F(1, 1, 2)],
            correct: "#@f0@ * @f1@,@r0@ mixfrac @r0@#",
            wrong: ["#@f0@ + @f1@,@r0@ mixfrac @r0@#", "#@f0@ wr* @f1@,@r0@ impfrac @r0@#", "#@f0@ wr* @f1@,@r0@ simply @r0@#"], simplified: true),

        // Percentages and decimals
        [5513, Choose, Write] = () => Simple("q5513", [L(3, 90)], correct: "#@x0@ / 100#", wrong: ["#@x0@#", "#@x0@ / 10#", "#@x0@ / 1000#"]).AsDecimal(),
        [5514, Choose] = () => Simple("q5514", [L(3, 90)],
            correct: "#@x0@#%", wrong: ["#@x0@/100#%", "#@x0@ * 10#%", "#@x0@ / 10#%"], labels: ["#@x0@ / 100#"]),

        // Percentage of a number
        [5515, Choose, Write] = () => Simple("q5515", [L(10, 95, 5), L(20, 180, 10)],
            correct: "#(@x0@ * @x1@)/100#", wrong: ["#@x1@+(@x0@/100)#", "#(@x0@ * @x1@)/1000#", "#(@x0@ * @x1@)/10#"]),
    };
}
