/*
 * Holds the lessons on solids, in which a solid is circled on a widget. They share one question
 * type and differ in text key, widget and, for 6411, the answer table.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Each pair holds a choice x0 and its answer x1, so the pairs must match what the widget
    /// shows. In most lessons x1 is the remainder of x0 divided by 3: 4 gives 1. Lesson 6411 uses
    /// the remainder by 4 instead, so 3 gives 3 and 4 gives 0. Copying a table between lessons
    /// would therefore mark wrong answers as right.
    /// </summary>
    static readonly Section Grade1 = new()
    {
        // Solids
        [6373, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6373", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 962), Index: 0),
        [6374, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6374", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 963), Index: 0),
        [6375, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6375", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 964), Index: 0),
        [6376, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6376", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 965), Index: 0),
        [6377, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6377", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 966), Index: 0),
        [6408, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6408", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 971), Index: 0),
        [6409, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6409", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 972), Index: 0),
        [6410, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6410", OneOf([0, 0], [1, 1], [2, 2], [3, 0], [4, 1], [5, 2]), "#@x1@#", [],
            widget: 973), Index: 0),
        [6411, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6411", OneOf([0, 0], [1, 1], [2, 2], [3, 3], [4, 0], [5, 1]), "#@x1@#", [],
            widget: 974), Index: 0),
    };
}
