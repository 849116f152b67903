using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 5, units with few questions.</summary>
    static readonly Section Grade5More = new()
    {
        // Thousandths
        [3889, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3889", [Decimal(3001, 4000, 3)], "#@x0@#", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"])),

        // Ordered pairs
        [3797, MarkPoints] = () => new ClickPoint1(),

        // Dividing without a remainder
        [3735, Choose, Write] = () => Simple("q3735", [L(3, 10), L(35, 111), Is("@x0@*@x1@").Counted("q3735_two", "q3735_more", "q3735_over10")],
            correct: "#@x1@#", wrong: ["#@x1@+5#", "#10+@x1@#", "#@x1@-10#"], picture: 33003, labels: ["#(@x0@*@x1@)#", "#@x0@#"]),

        // Prime factors
        [3376, FillInAnyOrder] = () => new PrimeFactorsQuestion(Template("q3376", [L(100, 900, 2)], "@x0@", [], widget: 512)),
        [3377, Choose, Write] = () => Simple("q3377", [L(100, 900, 2)], correct: "30", wrong: ["24", "12", "6"]),

        // Squares and square roots
        [3378, Choose] = () => Variants(
            Simple("q3378_1", [L(100, 900, 2)],
                correct: Word("q3378_b"), wrong: [Word("q3378_a"), Word("q3378_c"), Word("q3378_d"), Word("q3378_e"), Word("q3378_f")], picture: 1640),
            Simple("q3378_2", [L(100, 900, 2)],
                correct: Word("q3378_c"), wrong: [Word("q3378_a"), Word("q3378_b"), Word("q3378_d"), Word("q3378_e"), Word("q3378_f")], picture: 1641),
            Simple("q3378_3", [L(100, 900, 2)],
                correct: Word("q3378_d"), wrong: [Word("q3378_g"), Word("q3378_b"), Word("q3378_c"), Word("q3378_e"), Word("q3378_f")], picture: 1642),
            Simple("q3378_4", [L(100, 900, 2)],
                correct: Word("q3378_e"), wrong: [Word("q3378_g"), Word("q3378_h"), Word("q3378_c"), Word("q3378_d"), Word("q3378_f")], picture: 1643),
            Simple("q3378_5", [L(100, 900, 2)],
                correct: Word("q3378_f"), wrong: [Word("q3378_g"), Word("q3378_h"), Word("q3378_c"), Word("q3378_d"), Word("q3378_e")], picture: 1644)),
    };
}
