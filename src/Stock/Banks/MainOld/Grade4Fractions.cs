/*
 * Fills the section of fraction questions by mapping a question number and its answer modes to a
 * function that creates a question object. The work of drawing numbers and forming answers lies in
 * the question types, so this table only decides which type and which modes belong to a number.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// The lambdas create a new object on each call, so one question's state is not carried over to
    /// the next. The mode beside the number has to suit the answers its type produces.
    /// </summary>
    static readonly Section Grade4Fractions = new()
    {
        // Equivalent fractions
        [308, Either] = () => new Fraction414(),
        [309, ChooseFormula] = () => new Fraction415(),
        [310, ChooseFormula] = () => new Fraction416(),
        [311, ChooseFormula] = () => new Fraction418(),
        [312, ChooseFormula] = () => new Fraction419(),

        // Adding and subtracting fractions
        [329, ChooseFormula] = () => new Fraction424(),
        [330, ChooseFormula] = () => new Fraction425(),
        [331, ChooseFormula] = () => new Fraction426(),

        // Mixed numbers
        [332, ChooseFormula] = () => new Fraction434(),
        [333, ChooseFormula] = () => new Fraction436(),
        [334, Choose, Write] = () => new Fraction437(),

        // Rounding fractions
        [337, ChooseFormula] = () => new Fraction444(),
        [338, ChooseFormula] = () => new Fraction445(),
        [339, Either] = () => new Fraction446(),
        [340, ChooseFormula] = () => new Fraction447(),

        // Comparing fractions
        [341, Either] = () => new Fraction454(),
        [342, Choose] = () => new Fraction455(),
        [343, ChooseFormula] = () => new Fraction456(),
    };
}
