/*
 * Lists the expression and equation questions of MainOld, keyed by number and answer kinds. Nearly
 * every entry just creates a topic class, which holds the question's own logic; only 568 spells
 * out its values and answers here. Creation waits inside the lambdas, so filling the table does
 * not depend on the order in which the class's static fields are initialised.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// In 568 the second range starts at 30, well above the first, so the difference stays
    /// positive: 8 and 50 give 42, against 50, 8, 58, 43 and 57. Widening either range until they
    /// meet could produce zero, negative or repeated answers.
    /// </summary>
    static readonly Section Grade5ExpressionsAndEquations = new()
    {
        // Expressions
        [11, Choose, Write] = () => new Equations717(),
        [12, Choose] = () => new Equations716(),
        [13, Choose] = () => new Equations719(),
        [14, Choose] = () => new Equations7118(),
        [15, Choose] = () => new Equations714(),
        [16, Choose] = () => new Equations7110(),

        // Equations with + and −
        [17, Choose] = () => new Equations727(),
        [19, Choose] = () => new Equations7213(),
        [21, Choose] = () => new Equations728(),
        [22, Choose] = () => new Equations724(),

        // Equations with × and ÷
        [24, Choose] = () => new Equations735(),
        [25, Choose, Write] = () => new Equations736(),
        [26, Choose] = () => new Equations7314(),
        [27, Choose] = () => new Equations739(),

        // Equation problems
        [28, Choose] = () => new Equations743(),
        [29, Choose] = () => new Equations744(),
        [568, Choose, Write] = () => Simple("q568", [L(3, 13), L(30, 70)],
            correct: "@x1@ - @x0@", wrong: ["@x1@", "@x0@", "@x1@ + @x0@", "@x1@ - @x0@+1", "@x1@ + @x0@-1"], picture: 1611),
    };
}
