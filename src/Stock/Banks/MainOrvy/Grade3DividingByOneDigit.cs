/*
 * Supplies the questions on dividing by a one-digit number, from whole tens through remainders to
 * deciding whether a division comes out exactly. Each lambda, when invoked, either constructs a
 * topic class or calls Simple, Boxes or Compare with variables and templates. The templates mostly
 * work backwards: the divisor and quotient are drawn first and the dividend shown is computed from
 * them, which keeps the answer whole without a check. Variants gathers versions of one question
 * that need different correct answers.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// Dividing tens starts from the quotient. In 2079, x0=4 and x1=7 give the label 280 and the
    /// correct answer 70, against 80, 60 and 65. In 2083 the same factors appear twice, so x0=6 and
    /// x1=5 ask for 30÷6 and then 300÷6, with answers 5 and 50. Labels and answers must keep using
    /// the same factors, since nothing here compares them.
    /// </summary>
    static readonly Section Grade3DividingByOneDigit = new()
    {
        // Dividing tens
        [2079, Choose, Write] = () => Simple("q2079", [L(3, 7), L(3, 10, 2)],
            correct: "#@x1@*10#", wrong: ["#@x1@*10+10#", "#@x1@*10-10#", "#@x1@*10-5#"], picture: 839, labels: ["#@x0@*@x1@*10#"]),
        [2080, Choose, Write] = () => Simple("q2080", [L(2, 10), L(3, 10, 2)],
            correct: "#@x1@*10#", wrong: ["#@x1@*10+10#", "#@x1@*10-10#", "#@x1@*10-5#"], picture: 838, labels: ["#@x0@*@x1@*10#", "#@x0@#"]),
        [2081, Fill] = () => Boxes("q2081", 331, [L(2, 10), L(3, 10, 2)], answers: ["#@x1@*10#"], labels: ["#@x0@*@x1@*10#", "#@x0@#"]),
        [2082, Choose, Write] = () => Simple("q2082", [L(3, 10), L(3, 6)],
            correct: "#@x1@*10#", wrong: ["#@x1@*10+10#", "#@x1@*10-10#", "#@x1@*10-5#"], picture: 840, labels: ["#@x0@*@x1@*10#"]),
        [2083, Fill] = () => Boxes("q2083", 332, [L(2, 10), L(3, 10, 2)], answers: ["#@x1@#", "#@x1@*10#"],
            labels: ["#@x0@*@x1@#", "#@x0@#", "#@x0@*@x1@*10#", "#@x0@#"]),
        [2219, Fill] = () => Boxes("q2219", 350, [L(10, 100), L(2, 8)], answers: ["##@l2@ ", "##10"],
            labels: ["#@x0@#", "#@x1@*10#", "#@x0@*10#", "#10#", "#@x0@#"]),
        [2220, Fill] = () => Boxes("q2220", 351, [L(10, 100), L(2, 8)], answers: ["##@x0@"],
            labels: ["#@x0@*10#", "#10#", "#@x1@*10#", "#@x0@#", "#@x1@#", "#@x1@+10#"]),
        [2221, Choose] = () => Simple("q2221", [L(10, 100), L(2, 8)],
            correct: "##÷", wrong: ["##+", "##×", "##−"], picture: 916, labels: ["#@x0@*10#", "#10#", "#@x0@#"]),

        // Quotient and remainder
        [2084, Choose, Write] = () => new Division(),
        [2085, Fill] = () => Boxes("q2085", 333, [L(3, 10), L(3, 10), L(1), L(0, 3, 2)], answers: ["#@l2@#", "#@l3@#", "#@l4@#"],
            labels: ["#(@x0@*@x1@)+(@x2@*(@x3@-1))#", "#@x0@#", "#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"]),
        [2087, Choose, Write] = () => Simple("q2087", [L(3, 10), L(3, 10), L(1), L(0, 3, 2)], correct: "#@l4@#", wrong: ["#@l4@+2#", "#@l4@+1#", "#@l4@-1#"],
            picture: 842, labels: ["#(@x0@*@x1@)+(@x2@*(@x3@-1))#", "#@x0@#", "#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"]),
        [2088, Choose, Write] = () => new Division1(),
        [2089, Choose, Write] = () => new Division2(),
        [2090, Choose, Write] = () => new Division3(),

        // Estimating quotients
        [2091, Choose, Write] = () => Simple("q2091", [L(3, 6), L(10, 20)],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 846, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"]),
        [2092, Choose, Write] = () => Simple("q2092", [L(3, 6), L(10, 20)],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 846, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"]),
        [2093, Choose, Write] = () => Simple("q2093", [L(3, 6), L(10, 20)],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 848, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"]),
        [2094, Choose] = () => Variants(
            Compare("q2094_1", [L(10, 16), L(2, 4), L(1, 3)], ">", picture: 849, labels: ["#@x1@*@x0@#", "#@x1@#", "#(@x1@+@x2@)*(@x0@-1)#", "#(@x1@+@x2@)#"]),
            Compare("q2094_2", [L(10, 16), L(2, 4), L(1, 3)], "<", picture: 849, labels: ["#(@x1@+@x2@)*(@x0@-1)#", "#(@x1@+@x2@)#", "#@x1@*@x0@#", "#@x1@#"])),
        [2095, Choose] = () => Variants(
            Compare("q2095_1", [L(10, 15), L(2, 5)], "<", picture: 849, labels: ["#(@x1@+2)*(@x0@-1)#", "#(@x1@+2)#", "#@x1@*@x0@#", "#@x1@#"]),
            Compare("q2095_2", [L(10, 15), L(2, 5)], ">", picture: 849, labels: ["#@x1@*@x0@#", "#@x1@#", "#(@x1@+2)*(@x0@-1)#", "#(@x1@+2)#"])),
        [2096, Choose, Write] = () => Simple("q2096", [L(4, 7), L(11, 17)],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 850, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"]),

        // Dividing two-digit numbers
        [2099, Either] = () => new Division_yes_no(L(4, 10), "q2099", "qImg_851", 2, "yes"),
        [2100, Fill] = () => new Division5(),
        [2115, Choose, Write] = () => new Divisions(L(2, 10), "q2115", "qImg_858", 2, "product", 1, "no"),
        [2116, Choose, Write] = () => new Divisions(L(2, 10), "q2116", "qImg_858", 2, "mod", 1, "no"),
        [2214, Either] = () => new Division_yes_no(L(4, 10), "q2214", "qImg_914", 2, "no"),

        // Division practice
        [2117, Choose, Write] = () => new Divisions(L(3, 10), "q2117", "qImg_859", 1, "product", 1, "no"),
        [2132, Fill] = () => new Division12(),
        [2213, Either] = () => new Division_yes_no(L(4, 10), "q2213", "qImg_913", 2, "yes"),
        [2215, Either] = () => new Division_yes_no(L(3, 10), "q2215", "qImg_915", 1, "no"),
        [2216, Choose] = () => Simple("q2216", [L(3, 8), L(3, 10), L(8, 10), L(3, 8), Is("@x0@+2"), Is("@x0@-1"), L(3, 10), L(7, 10)],
            correct: "#(@x0@*@x1@)# ÷ @x0@", wrong: ["#(@x2@*@x3@)+(@x2@-1)# ÷ @x2@", "#(@x4@*@x1@)+2# ÷ @x4@", "#(@x5@*@x6@)+(@x5@+1)# ÷ @x5@"]),

        // What the remainder tells
        [2101, Choose, Write] = () => new Div(),
        [2102, Either] = () => Variants(
            Simple("q2102_1", [L(4, 7), L(10, 17), L(1, 3)], correct: No, wrong: [Yes], picture: 852, labels: ["#(@x0@*@x1@)-@x2@#", "#@x0@#", "#@x1@#"]),
            Simple("q2102_2", [L(4, 7), L(10, 17), L(1, 3)], correct: Yes, wrong: [No], picture: 852, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"])),
        [2104, Choose, Write] = () => new Div1(),
        [2105, Choose, Write] = () => new Div2(),
        [2106, Either] = () => Variants(
            Simple("q2106_1", [L(3, 7), L(10, 17), L(1, 3)], correct: Word("no_2106"), wrong: [Word("yes_2106")],
                picture: 855, labels: ["#(@x0@*@x1@)+@x2@#", "#@x0@#", "#@x1@#"]),
            Simple("q2106_2", [L(3, 7), L(10, 17), L(1, 3)], correct: Word("yes_2106"), wrong: [Word("no_2106")],
                picture: 855, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"])),
        [2108, Either] = () => Variants(
            Simple("q2108_1", [L(3, 7), L(10, 17), L(1, 3)], correct: No, wrong: [Yes], picture: 856, labels: ["#(@x0@*@x1@)+@x2@#", "#@x0@#", "#@x1@#"]),
            Simple("q2108_2", [L(5, 9), L(10, 13), L(1, 3)], correct: Yes, wrong: [No], picture: 856, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"])),
        [2110, Either] = () => Variants(
            Simple("q2110_1", [L(3, 7), L(11, 17), L(1, 3)], correct: No, wrong: [Yes], picture: 857, labels: ["#(@x0@*@x1@)+@x2@#", "#@x0@#", "#@x1@#"]),
            Simple("q2110_2", [L(5, 9), L(7, 11), L(1, 3)], correct: Yes, wrong: [No], picture: 857, labels: ["#(@x0@*@x1@)#", "#@x0@#", "#@x1@#"])),
        [2112, Choose, Write] = () => new Div3(),
        [2119, Choose, Write] = () => new Divisions(L(3, 10), "q2119", "qImg_860", 0, "product", 1, "yes"),
        [2120, Choose, Write] = () => new Divisions(L(3, 10), "q2120", "qImg_861", 0, "product", 1, "yes"),
        [2121, Choose, Write] = () => new Divisions(L(3, 10), "q2121", "qImg_862", 0, "product", 1, "yes"),
    };
}
