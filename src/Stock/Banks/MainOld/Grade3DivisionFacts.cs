/*
 * Registers division questions in a static Section, from the meaning of dividing through repeated
 * subtraction to 0, 1 and remainders. Several entries work backwards: they draw the quotient and
 * the divisor, show the product as a label and take the quotient as the answer, so no drawn pair
 * can give an uneven division. Labels, correct answer and wrong answers are formulas over the same
 * variables, evaluated for a question that is built only when its lambda is called.
 */
namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade3DivisionFacts = new()
    {
        // What dividing means
        [363, Choose, Write] = () => Simple("q363", [L(3, 10), L(3, 10)],
            correct: "#@x0@#", wrong: ["#(@x0@)+2#", "#(@x0@)+1#", "(@x0@)-1"], picture: 113, labels: ["#(@x0@*@x1@)#", "#@x0@#"]),
        [365, Choose, Write] = () => Simple("q365", [L(3, 10), L(3, 10)],
            correct: "#@x0@#", wrong: ["#(@x0@)+2#", "#(@x0@)+1#", "(@x0@)-1"], picture: 114, labels: ["#(@x0@*@x1@)#", "#@x0@#"]),
        [367, Choose, Write] = () => Simple("q367", [L(7, 21, 4)],
            correct: "#@x0@/4#", wrong: ["#(@x0@/4)+2#", "#(@x0@/4)+1#", "(@x0@/4)-1", "#@x0@#", "#(@x0@/4)+3#"], picture: 115),
        [368, Choose, Write] = () => Simple("q368", [L(5, 22, 3).Counted("q368_two", "q368_more", "q368_over10")],
            correct: "#@x0@/3#", wrong: ["#(@x0@/3)+3#", "#(@x0@/3)+1#", "#(@x0@/3)-1#", "#(@x0@/3)+2#", "@x0@"], picture: 116),
        [458, Choose, Write] = () => Simple("q458", [L(2, 9), L(3, 9)],
            correct: "@x0@", wrong: ["@x0@ + 1", "@x0@ - 1", "@x0@ + 2", "@x0@ + 3", "@x0@ + 4"], picture: 123, labels: ["@x0@*@x1@"]),

        // Repeated subtraction
        [385, Choose, Write] = () => Simple("q385", [L(3, 10), L(3, 10)],
            correct: "#@x0@#", wrong: ["#(@x0@)+2#", "#(@x0@)+1#", "(@x0@)-1"], picture: 117, labels: ["#(@x0@*@x1@)#", "#@x0@#"]),
        [386, Fill] = () => Boxes("q386", 308, [L(2, 8), L(2, 6)], answers: ["#@x1@#"],
            labels: ["#0#", "#@x0@#", "#@x0@*2#", "#@x0@*3#", "#@x0@*4#", "#@x0@*5#", "#@x0@*6#", "#@x1@*@x0@#", "#@x0@#", "#@x1@#"]),

        // Multiplying and dividing
        [388, Choose, Write] = () => Simple("q388", [L(3, 9), L(3, 9)],
            correct: "#@x0@#", wrong: ["#(@x0@)+2#", "#(@x0@)+1#", "(@x0@)-1"], picture: 118, labels: ["#(@x0@*@x1@)#", "#@x0@#"]),

        // Dividing with 0 and 1
        [396, Choose, Write] = () => Simple("q396", [L(3, 10), L(1, 3)], correct: "1", wrong: ["2", "3", "4"], picture: 120, labels: ["#(@x0@)#"]),
        [397, Either] = () => Simple("q397", [L(2, 20)], correct: No, wrong: [Yes]),
        [401, Choose, Write] = () => Simple("q401", [L(1, 11), L(1)], correct: "@x0@", wrong: ["#@x0@+1#", "#@x0@-1#", "@x0@+2"]),
        [402, Choose, Write] = () => Simple("q402", [L(0), L(1, 11)], correct: "0", wrong: ["1", "2", "3", "4", "5"]),
        [403, Choose, Write] = () => Simple("q403", [L(1, 11)], correct: "1", wrong: ["2", "0", "3", "4", "5"]),

        // Dividing with a remainder
        [404, Choose, Write] = () => Simple("q404", [L(11, 25, 2)],
            correct: "(@x0@/2)+1", wrong: ["(@x0@/2)-2", "(@x0@/2)-1", "@x0@", "(@x0@/2)+2", "(@x0@/2)+3"], picture: 121, labels: ["@x0@+1"]),
    };
}
