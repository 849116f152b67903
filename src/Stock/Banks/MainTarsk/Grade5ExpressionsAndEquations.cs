/*
 * Defines grade 5 questions on expressions and simple equations, keyed by a question number and
 * the answer modes allowed for it. Each value is a lambda, so initialising the section builds no
 * question; that happens when an entry is invoked.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    static readonly Section Grade5ExpressionsAndEquations = new()
    {
        // Expressions
        [2820, Either] = () => IsTrue("q2820", [L(3, 10)], answer: false),
        [2821, Either] = () => IsTrue("q2821", [L(3, 10)], answer: true),
        [2822, Either] = () => Variants(
            Simple("q2822_1", [L(3, 10), L(2, 9), Is("@x1@+1")], correct: Yes, wrong: [No]),
            Simple("q2822_2", [L(3, 10), L(2, 9), Is("@x1@+1")], correct: No, wrong: [Yes])),
        [2823, Either] = () => Simple("q2823", [L(3, 10)], correct: No, wrong: [Yes]),

        // Equations with + and −
        [2824, Either] = () => Simple("q2824", [L(30, 40), L(10, 30)], correct: Word("wrong0"), wrong: [Word("correct0")], labels: ["#@x0@ + @x1@#"]),
        [2825, Either] = () => Simple("q2825", [L(30, 40), L(10, 30)], correct: Word("correct0"), wrong: [Word("wrong0")], labels: ["#@x0@ - @x1@#"]),
        [2826, Choose, Write] = () => Simple("q2826", [L(30, 40), L(10, 30)],
            correct: "#@x0@ - @x1@#", wrong: ["#@x0@ + @x1@#", "#(@x0@- @x1@)+5#", "#@x0@ * @x1@#"]),

        // Equation problems
        [2217, Choose, Write] = () => Simple("q2217", [L(3, 8), L(15, 40)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ - @x0@#", "#@x0@ + @x1@ + 2#", "#@x0@ + @x1@ - 2#", "#@x1@ - @x0@ + 1#", "#@x1@ - @x0@ - 1#"],
            picture: 1610),
        [2218, Choose, Write] = () => Simple("q2218", [L(25, 35), L(3, 6)],
            correct: "#@l0@ * @x1@#", wrong: ["#@l0@ * (@x1@ + 1)#", "#@l0@ * (@x1@ - 1)#", "#@l0@ * (@x1@ + 2)#"], picture: 1612, labels: ["#@x0@ * @x1@#"]),
        [2827, Choose, Write] = () => Simple("q2827", [L(3, 8), L(4, 8)],
            correct: "#@x1@#", wrong: ["#@l0@ * @x0@#", "#@l0@ + @x0@#", "#@l0@ - @x0@#"], picture: 2084, labels: ["#@x0@ * @x1@#"]),
    };
}
