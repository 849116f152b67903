/*
 * Maps question numbers to factories for division questions, together with the answer forms each
 * may be asked in. The initializer stores lambdas only, so a question object is built when its
 * lambda is invoked.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// The twenty entries here also stand, with the same numbers, forms and arguments, in
    /// Grade3DividingByOneDigit, so a change usually belongs in both. The two import different
    /// topics namespaces, so one class name need not mean the same type in each. The field can
    /// share its name with the class Division because a name after new is looked up as a type only.
    /// </summary>
    static readonly Section Division = new()
    {
        [2084, Choose, Write] = () => new Division(),
        [2088, Choose, Write] = () => new Division1(),
        [2089, Choose, Write] = () => new Division2(),
        [2090, Choose, Write] = () => new Division3(),
        [2099, Either] = () => new Division_yes_no(L(4, 10), "q2099", "qImg_851", 2, "yes"),
        [2100, Fill] = () => new Division5(),
        [2101, Choose, Write] = () => new Div(),
        [2104, Choose, Write] = () => new Div1(),
        [2105, Choose, Write] = () => new Div2(),
        [2112, Choose, Write] = () => new Div3(),
        [2115, Choose, Write] = () => new Divisions(L(2, 10), "q2115", "qImg_858", 2, "product", 1, "no"),
        [2116, Choose, Write] = () => new Divisions(L(2, 10), "q2116", "qImg_858", 2, "mod", 1, "no"),
        [2117, Choose, Write] = () => new Divisions(L(3, 10), "q2117", "qImg_859", 1, "product", 1, "no"),
        [2119, Choose, Write] = () => new Divisions(L(3, 10), "q2119", "qImg_860", 0, "product", 1, "yes"),
        [2120, Choose, Write] = () => new Divisions(L(3, 10), "q2120", "qImg_861", 0, "product", 1, "yes"),
        [2121, Choose, Write] = () => new Divisions(L(3, 10), "q2121", "qImg_862", 0, "product", 1, "yes"),
        [2132, Fill] = () => new Division12(),
        [2213, Either] = () => new Division_yes_no(L(4, 10), "q2213", "qImg_913", 2, "yes"),
        [2214, Either] = () => new Division_yes_no(L(4, 10), "q2214", "qImg_914", 2, "no"),
        [2215, Either] = () => new Division_yes_no(L(3, 10), "q2215", "qImg_915", 1, "no"),
    };
}
