/*
 * Pairs two question numbers with lambdas that build a new question object per call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    static readonly Section Equations = new()
    {
        [4250, Choose] = () => new EquationBasedOnImage(),
        [6808, Choose] = () => new EquationBasedOnImageSolvedOneOrange(),
    };
}
