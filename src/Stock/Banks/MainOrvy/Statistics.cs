/*
 * Registers statistics questions by id and answer format, with a lambda as the value of each
 * entry. Filling the field therefore creates no question; calling a lambda creates a new one from
 * the arguments written in its row. Rows with two formats, such as Choose and Write, share one
 * lambda, so a change to its arguments affects both.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// Several rows reuse one chart setup and differ only in the question key and the sixth
    /// argument: 2625 to 2628 share 1129, the range and the q2625 labels, with 2, 1, 6 and 4 in
    /// that place. A change to a shared range or label list has to be repeated in the sibling rows
    /// to keep them alike. Row 2636 borrows the q2629 labels too, although its numbers are 425 and
    /// 2.
    /// </summary>
    static readonly Section Statistics = new()
    {
        [2624, Choose] = () => new Diagrams("q2624", 1127, 1, L(2, 8), ["q2624_1", "q2624_2", "q2624_3", "q2624_4"], 1, "q2624_5", false),
        [2625, Choose] = () => new Diagrams("q2625", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 2, "q2625_5", false),
        [2626, Choose] = () => new Diagrams("q2626", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 1, "q2625_5", false),
        [2627, Choose] = () => new Diagrams("q2627", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 6, "q2625_5", false),
        [2628, Choose, Write] = () => new Diagrams("q2628", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 4, "q2625_5", false),
        [2629, Choose, Write] = () => new Diagrams("q2629", 1128, 1, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 7, "q2629_5", false),
        [2630, Choose, Write] = () => new Diagrams("q2630", 1128, 1, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 3, "q2629_5", false),
        [2631, Choose, Write] = () => new Diagrams("q2631", 1128, 1, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 5, "q2629_5", false),
        [2632, Choose] = () => new Diagrams("q2632", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 1, "q2632_1", true),
        [2633, Choose, Write] = () => new Diagrams("q2633", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 3, "q2632_1", true),
        [2634, Choose, Write] = () => new Diagrams("q2634", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 5, "q2632_1", true),
        [2635, Choose, Write] = () => new Diagrams("q2635", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 4, "q2632_1", true),
        [2636, Fill] = () => new Diagrams("q2636", 425, 2, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 9, "q2629_5", false),
        [2642, Fill] = () => new Signals("q2642", 426, 2, 4, L(2, 11), "q2642_1", ["q2642_2", "q2642_3", "q2642_4", "q2642_5"]),
        [2643, Fill] = () => new Signals("q2643", 426, 2, 4, L(2, 11), "q2643_1", ["q2643_2", "q2643_3", "q2643_4", "q2643_5"]),
        [3186, Choose, Write] = () => new Statistics109(),
    };
}
