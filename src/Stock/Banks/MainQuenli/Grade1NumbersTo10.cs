/*
 * Pairs one picture-counting question and a tracing question for each number from 0 to 10 with the
 * lambdas that build them.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// In 4708 the wrong answers add 1, 2 and 3 to x0, so they can't match the right one. Tracing
    /// entries have no wrong answers and name their number before !Fill; 5058 takes its 5 from x0
    /// instead, so its variable list must not be emptied.
    /// </summary>
    static readonly Section Grade1NumbersTo10 = new()
    {
        // Counting to 10
        [4708, Choose, Write] = () => new FruitCountSimpleQuestion(Template("q4708", [L(1, 6)], "##@x0@", ["#@x0@+1#", "#@x0@+2#", "#@x0@+3#"],
            picture: 2222), countVarIndex: 0),

        // Writing numbers
        [5051, Trace] = () => Simple("q5051", [], correct: "2!Fill", wrong: []),
        [5053, Trace] = () => Simple("q5053", [], correct: "0!Fill", wrong: []),
        [5057, Trace] = () => Simple("q5057", [], correct: "3!Fill", wrong: []),
        [5058, Trace] = () => Simple("q5058", [L(5)], correct: "@x0@!Fill", wrong: []),
        [5059, Trace] = () => Simple("q5059", [], correct: "6!Fill", wrong: []),
        [5060, Trace] = () => Simple("q5060", [], correct: "7!Fill", wrong: []),
        [5061, Trace] = () => Simple("q5061", [], correct: "9!Fill", wrong: []),
        [5074, Trace] = () => Simple("q5074", [], correct: "4!Fill", wrong: []),
        [5075, Trace] = () => Simple("q5075", [], correct: "1!Fill", wrong: []),
        [5076, Trace] = () => Simple("q5076", [], correct: "10!Fill", wrong: []),
        [5255, Trace] = () => Simple("q5255", [], correct: "8!Fill", wrong: []),
    };
}
